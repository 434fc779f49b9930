/*
 * Turns operations on the game's server into calls for CMServerClient and sorts what comes back.
 * Call is the common way out; ExecuteCloudscript and SpecialEvent wrap the caller's callbacks
 * before they use it. An answer whose status is "_SUCCESS" goes to the success callback, another
 * answer is a refusal, and a failure reported by the client counts as a lost connection. For the
 * latter two a dialog is shown, the reason is logged, and the caller's error callback, where there
 * is one, usually comes last.
 */
#include "backend/CloudStorageDataManager.h"

#include "core/GameTextManager.h"
#include "ui/DialogManager.h"

namespace casmora {
namespace {

constexpr const char* kSuccess = "_SUCCESS";

std::string FailureText(const CloudStorageDataManager::Failure& failure, const char* textId,
                        const char* fallback) {
  // A text given with the failure wins over the one looked up by textId; the error code's
  // description is added in both cases.
  std::string text = failure.text.empty() ? GameTextManager::GetTextStatic(textId, fallback) : failure.text;
  return text + " " + GameConstants::ToDescription(failure.code);
}

void ShowDisconnect(GameConstants::ErrorCode code, const std::string& description,
                    const std::string& errorType = "") {
  if (auto* dialogs = DialogManager::S()) dialogs->ShowDisconnectPopup(code, description, errorType);
}

void Refuse(const std::string& functionName, const CloudStorageDataManager::Failure& failure,
            const JSONObject& answer, const CM_ErrorCallback& error) {
  std::string errorType = answer.Text("errorType"), message = answer.Text("message");
  // Another device plays on, or support works on the account: only a restart helps.
  if (errorType == "admin" || errorType == "udid")
    return ShowDisconnect(failure.code, answer.Text("status"), errorType);
  // Reached only for other error types: "admin" and "udid" have returned above, without a log
  // entry or the caller's error callback.
  if (failure.panel == CloudStorageDataManager::Panel::Disconnect) {
    ShowDisconnect(failure.code, answer.Text("status"));
  } else if (auto* dialogs = DialogManager::S()) {
    dialogs->ShowDialog(failure.panel, FailureText(failure, "serverError",
                                                   "There was a server error, please try again later."));
  }
  log::Error("{} failed: {}", functionName, message);
  if (error) error(message);
}

void Lose(const std::string& functionName, const CloudStorageDataManager::Failure& failure,
          const std::string& reason, const CM_ErrorCallback& error) {
  if (failure.panel == CloudStorageDataManager::Panel::Disconnect) {
    // There is no answer to take a status from here, so a fixed description stands in its place.
    ShowDisconnect(failure.code, "CONNECTION");
  } else if (auto* dialogs = DialogManager::S()) {
    dialogs->ShowDialog(
        failure.panel,
        FailureText(failure, "lostConnectionDescription",
                    "Connection with our server is lost. Please check your connection and try again."));
  }
  log::Error("{} failed: {}", functionName, reason);
  if (error) error(reason);
}

}  // namespace

void CloudStorageDataManager::Init() {
  log::Info("Initializing CloudStorageDataManager...");
  serverLoggedIn = false;
}

void CloudStorageDataManager::Call(CMServerCallType type, const std::string& functionName,
                                   const JSONObject& request, std::function<void(const JSONObject&)> answered,
                                   Error failed, Send send) {
  CMServerClient* client = CMServerClient::Instance();
  // Neither callback is called in this case.
  if (!client) return log::Error("CMServerClient is null");
  // Filled by position, so the order has to follow the members of ServerCallData.
  ServerCallData call{
      type, functionName, request, std::move(answered), std::move(failed), send == Send::RetryOnTimeout};
  // RetryOnTimeout still waits its turn in the queue; Now goes beside it.
  if (send == Send::Now) return client->MakeServerCallNow(std::move(call));
  client->MakeServerCall(std::move(call));
}

void CloudStorageDataManager::ExecuteCloudscript(const std::string& functionName, const JSONObject& request,
                                                 const Failure& failure, Success success, Error error,
                                                 Send send) {
  // success is moved into the first callback, its one user, while error is copied because either
  // callback may need it. failure is copied too, as the answer comes after this function has
  // returned.
  Call(
      CMServerCallType::ExecuteCloudscript, functionName, request,
      [functionName, failure, success = std::move(success), error](const JSONObject& answer) {
        if (answer.Text("status") == kSuccess) return success(answer);
        Refuse(functionName, failure, answer, error);
      },
      [functionName, failure, error](const std::string& reason) {
        Lose(functionName, failure, reason, error);
      },
      send);
}

void CloudStorageDataManager::ExecuteCloudscript(const std::string& functionName, const JSONObject& request,
                                                 const Failure& failure, Success success, Error error) {
  ExecuteCloudscript(functionName, request, failure, std::move(success), std::move(error), Send::InTurn);
}

void CloudStorageDataManager::Disconnect(Code code, const std::string& operation, const JSONObject& answer,
                                         const Error& error) {
  // Doesn't look at the status or errorType, so it suits an answer already judged to be a failure.
  ShowDisconnect(code, "");
  log::Error("{} error: {}", operation, answer.Text("message"));
  if (error) error(answer.Text("message"));
}

CM_ErrorCallback CloudStorageDataManager::Unreachable(Code code, const std::string& operation, Error error) {
  // Nothing is shown yet: this builds the callback, and its dialog appears when the client reports
  // a failure. The code and the operation are copied, since they are used after this returns.
  return [code, operation, error = std::move(error)](const std::string& reason) {
    ShowDisconnect(code, "CONNECTION");
    log::Error("{} error: {}", operation, reason);
    if (error) error(reason);
  };
}

void CloudStorageDataManager::SpecialEvent(const std::string& functionName, Code code, Success success,
                                           Error error) {
  Call(
      CMServerCallType::SpecialEvents, functionName, {},
      [functionName, code, success = std::move(success), error](const JSONObject& answer) {
        if (answer.Text("status") == kSuccess) return success(answer);
        // A refusal here leads to the disconnect dialog whatever the error type; "admin" and
        // "udid" are merely passed on to it.
        ShowDisconnect(code, answer.Text("status"), answer.Text("errorType"));
        log::Error("{} failed: {}", functionName, answer.Text("message"));
        if (error) error(answer.Text("message"));
      },
      Unreachable(code, functionName, error));
}

}  // namespace casmora
