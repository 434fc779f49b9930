#include "backend/operations/Operation.h"

#include "core/GameTextManager.h"
#include "ui/DialogManager.h"

namespace casmora::CloudStorageDataManager {
namespace {

constexpr const char* kSuccess = "_SUCCESS";

// What a failed call tells the player and the caller.
struct Failure {
  Code code;
  std::string description;  // for the makers
  std::string errorType;    // "admin", "udid" or nothing
  std::string message;      // for the caller
  const char *textId, *text;
};

std::string DialogText(const Terms& terms, const Failure& failure) {
  std::string code = GameConstants::ToDescription(failure.code);
  if (!terms.saysWhy) return code;
  std::string text = *terms.apology ? GameTextManager::GetTextStatic("serverError", terms.apology)
                                    : GameTextManager::GetTextStatic(failure.textId, failure.text);
  return text + " " + code;
}

void Show(const Terms& terms, const Failure& failure) {
  auto* dialogs = DialogManager::S();
  if (!dialogs) return;
  if (terms.panel == Panel::Disconnect || !failure.errorType.empty()) {
    return dialogs->ShowDisconnectPopup(failure.code, failure.description, failure.errorType);
  }
  dialogs->ShowDialog(
      terms.panel == Panel::Error ? DialogUIScript::DialogType::Error : DialogUIScript::DialogType::None,
      DialogText(terms, failure));
}

// Another device plays on, support works on the account, or nothing more can be stored.
std::string EndingError(const Terms& terms, const JSONObject& answer) {
  std::string type = answer.Text("errorType");
  bool ends = type == "storage" || (terms.saysWhy && (type == "admin" || type == "udid"));
  return ends ? type : "";
}

}  // namespace

void Ask(const Terms& terms, const JSONObject& request, Success success, Error error,
         const OtherAnswers& others) {
  CMServerClient* client = CMServerClient::Instance();
  if (!client) return log::Error("There is no connection for {}", terms.path);

  std::string name = *terms.path ? terms.path : std::string(EnumName(terms.type));
  auto fail = [terms, error, name](const Failure& failure) {
    Show(terms, failure);
    log::Error("{} failed: {}", name, failure.message);
    if (error && failure.errorType.empty()) error(failure.message);
  };
  ServerCallData call;
  call.type = terms.type;
  call.functionName = terms.path;
  call.request = request;
  call.timeout = terms.send == Send::AgainWhenNoAnswer;
  call.resultCallBack = [terms, success = std::move(success), others, fail](const JSONObject& answer) {
    std::string status = answer.Text("status");
    bool isWhole = !*terms.needs || answer.Has(terms.needs);
    if (status == kSuccess && isWhole) return success(answer);
    if (auto other = others.find(status); other != others.end()) return other->second(answer);
    std::string message = answer.Text("message");
    if (status == kSuccess) message = std::string("the answer has no ") + terms.needs;
    fail({terms.code, terms.saysWhy ? status : "", EndingError(terms, answer), message, "serverError",
          "There was a server error, please try again later."});
  };
  call.errorCallback = [terms, fail](const std::string& reason) {
    fail({terms.lost, "CONNECTION", "", reason, "lostConnectionDescription",
          "Connection with our server is lost. Please check your connection and try again."});
  };
  if (terms.send == Send::Now) return client->MakeServerCallNow(std::move(call));
  client->MakeServerCall(std::move(call));
}

}  // namespace casmora::CloudStorageDataManager
