/*
 * Account calls to the game's server. Each function packs its callbacks into one request for the
 * shared client; failures in linking and unlinking are also logged and announced through
 * callFailed before the caller hears of them, except where linking fails for an expected reason.
 */
#include "backend/CMServerCalls.h"

#include "backend/CMServerClient.h"
#include "backend/CallFailed.h"
#include "core/ErrorCode.h"
#include "data/Record.h"

namespace casmora::CMServerCalls {
namespace {

using GameConstants::ErrorCode;

// Only the pointer `task` is kept, so the text has to outlive the request, as a literal does. The
// caller's own callback may be empty.
CM_ErrorCallback WithDialog(const char* task, ErrorCode code, CM_ErrorCallback error) {
  return [=, error = std::move(error)](const std::string& reason) {
    log::Error("Failed to {} Facebook account {}", task, reason);
    callFailed.Raise({code});
    if (error) error(reason);
  };
}

}  // namespace

void GetUserAccountInfo(std::function<void(const CMUserAccountInfo&)> success, CM_ErrorCallback error) {
  auto take = [success = std::move(success)](const JSONObject& answer) {
    auto info = TryReadRecord<CMUserAccountInfo>(answer, "CMUserAccountInfo");
    // The answer reaches the caller only once it has been read as a record.
    if (info && success) success(*info);
  };
  CMServerClient::Instance()->MakeServerCall({.type = CMServerCallType::UserAccountInfo,
                                              .resultCallBack = std::move(take),
                                              .errorCallback = std::move(error)});
}

void UnlinkFacebookAccount(CM_SuccessCallbackJSON success, CM_ErrorCallback error) {
  CMServerClient::Instance()->MakeServerCall(
      {.type = CMServerCallType::UnlinkFacebook,
       .resultCallBack = std::move(success),
       .errorCallback = WithDialog("unlink", ErrorCode::E117, std::move(error))});
}

void LinkFacebookAccount(CM_SuccessCallbackJSON success, CM_ErrorCallback error) {
  // The callback is held twice, as either path may need it. withDialog calls it too, hence the
  // return below: without that the caller would be told twice.
  auto fail = [error, withDialog = WithDialog("link", ErrorCode::E118, error)](const std::string& reason) {
    // An account that is already linked is for the caller to handle, so these two reasons, matched
    // exactly, skip the log and callFailed.
    bool isLinked = reason == "AccountAlreadyLinked" || reason == "LinkedAccountIsAlreadyClaimed";
    if (!isLinked) return withDialog(reason);
    if (error) error(reason);
  };
  CMServerClient::Instance()->MakeServerCall({.type = CMServerCallType::LinkFacebook,
                                              .resultCallBack = std::move(success),
                                              .errorCallback = std::move(fail)});
}

}  // namespace casmora::CMServerCalls
