/*
 * Carries a request from its terms to one of three ends: success, a handler for a special status,
 * or a failure. Ask fills a ServerCallData for CMServerClient, and its two callbacks sort what
 * comes back. Refused and lost calls both become a Failure, which is announced through callFailed
 * and, unless the error is an ending one, handed to the caller.
 */
#include "backend/operations/Operation.h"

#include "backend/CMServerClient.h"
#include "backend/CallAnswered.h"
#include "core/GameText.h"

namespace casmora::CloudStorageDataManager {
namespace {

constexpr const char* kSuccess = "_SUCCESS";

// What a failed call tells the player and the caller.
struct Failure {
  Code code;
  std::string description;  // for the makers
  std::string errorType;    // "admin", "udid" or nothing
  std::string message;      // for the caller
  const char* text;         // for the player
};

// Without saysWhy the player sees the bare code; otherwise a text stands before it, with the
// apology of the terms preferred to the general one.
std::string DialogText(const Terms& terms, const Failure& failure) {
  std::string code = GameConstants::ToDescription(failure.code);
  if (!terms.saysWhy) return code;
  return GameText(*terms.apology ? terms.apology : failure.text) + " " + code;
}

void Tell(const Terms& terms, const Failure& failure) {
  const Panel panel = failure.errorType.empty() ? terms.panel : Panel::Disconnect;
  callFailed.Raise({failure.code, failure.description, failure.errorType, panel, DialogText(terms, failure)});
}

// Another device plays on, support works on the account, or nothing more can be stored.
std::string EndingError(const Terms& terms, const JSONObject& answer) {
  // "storage" counts for every call, the other two only with saysWhy. Without it, "admin" gives an
  // empty type, and the caller's error function runs as usual.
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
    Tell(terms, failure);
    log::Error("{} failed: {}", name, failure.message);
    if (error && failure.errorType.empty()) error(failure.message);
  };
  ServerCallData call;
  call.type = terms.type;
  call.functionName = terms.path;
  call.request = request;
  call.timeout = terms.send == Send::AgainWhenNoAnswer;
  call.isNeeded = terms.panel == Panel::Disconnect;
  call.resultCallBack = [terms, success = std::move(success), others, fail](const JSONObject& answer) {
    std::string status = answer.Text("status");
    // Terms that need no field accept any answer as whole.
    bool isWhole = !*terms.needs || answer.Has(terms.needs);
    if (status == kSuccess && isWhole) {
      callAnswered.Raise(answer);
      return success(answer);
    }
    // Such a handler ends the call without callAnswered and without a dialog.
    if (auto other = others.find(status); other != others.end()) return other->second(answer);
    std::string message = answer.Text("message");
    // An incomplete success needs its own words: with "player" missing, the message is "the answer
    // has no player".
    if (status == kSuccess) message = std::string("the answer has no ") + terms.needs;
    fail({terms.code, terms.saysWhy ? status : "", EndingError(terms, answer), message, "serverError"});
  };
  call.errorCallback = [terms, fail](const std::string& reason) {
    fail({terms.lost, "CONNECTION", "", reason, "lostConnectionDescription"});
  };
  if (terms.send == Send::Now) return client->MakeServerCallNow(std::move(call));
  client->MakeServerCall(std::move(call));
}

}  // namespace casmora::CloudStorageDataManager
