/*
 * Makes sure of the permission to publish before a message is posted. The token is refreshed, the
 * permissions are read from the account, and a login that requests the missing one follows when
 * needed. The callback is reached through either path, and a failed refresh is only logged.
 */
#include "ui/hud/HudSharing.h"

#include "backend/CloudStorageDataManager.h"
#include "backend/operations/Social.h"

namespace casmora::HudSharing {
namespace {

constexpr const char* kPublish = "publish_actions";

void AskToPublish(std::function<void(bool hadPermission)> permitted) {
  auto check = [permitted](const JSONObject& account) {
    auto permissions = account.Get<std::vector<std::string>>("permissions");
    if (std::ranges::find(permissions, kPublish) != permissions.end()) return permitted(true);
    // False tells that the account didn't list the permission before this login, not that the
    // player refused.
    CloudStorageDataManager::LoginFacebookOnly(
        {kPublish}, false, [permitted](const JSONObject&) { permitted(false); },
        [](const std::string& result) { log::Info("{}", result); });
  };
  CloudStorageDataManager::RefreshToken(check, [](const std::string&) { log::Info("refresh token failed"); });
}

}  // namespace

void PostMessageToFacebook() {
  AskToPublish([](bool hadPermission) {
    CloudStorageDataManager::PostMessageToFacebook(hadPermission ? "Success can post" : "Success can't post");
  });
}

void PostPNGToFacebook() {
  AskToPublish([](bool) {});
}

}  // namespace casmora::HudSharing
