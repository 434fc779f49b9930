#include <algorithm>

#include "backend/operations/Social.h"
#include "core/GameTextManager.h"
#include "engine/platform/Outside.h"
#include "ui/DialogManager.h"

namespace casmora::CloudStorageDataManager {
namespace {

constexpr const char* kPublish = "publish_actions";

bool MayPublish(const JSONObject& account) {
  auto permissions = account.Get<std::vector<std::string>>("permissions");
  return std::ranges::find(permissions, kPublish) != permissions.end();
}

void ShowError(const char* textId, const char* fallback, const std::string& reason = "") {
  if (auto* dialogs = DialogManager::S()) {
    dialogs->ShowDialog(DialogUIScript::DialogType::Error,
                        GameTextManager::GetTextStatic(textId, fallback) + reason);
  }
}

void ShowNotPermitted() {
  ShowError("publishPermissionFailed", "Get Publish Permission Failed");
}

void Post(const std::string& message) {
  Outside::Ask(Service::AskSocial,
               {{"path", "/me/feed"}, {"method", "POST"}, {"fields", JSONObject{{"message", message}}}});
}

}  // namespace

JSONObject SocialAccount() {
  return Outside::Read(Service::SignedIn, {{"account", "social"}});
}

bool IsFacebookTokenExpired() {
  return SocialAccount().Get<int64_t>("expires") < Clock::UtcMilliseconds();
}

void LoginFacebookOnly(const std::vector<std::string>& permissions, bool isReadPermission, Success success,
                       Error error) {
  JSONObject request = {{"account", "social"}, {"permissions", permissions}, {"publish", !isReadPermission}};
  Outside::Ask(Service::SignIn, request, [=](const JSONObject& answer) {
    if (SocialAccount().Count() > 0 && !answer.Has("error")) return success(answer);
    if (error) error("FacebookNotLoggedIn");
    if (isReadPermission) return ShowError("facebookLoginFailed", "Facebook login Failed!");
    ShowError("facebookLoginFailed", "Facebook login Failed:", answer.Text("error"));
  });
}

void RefreshToken(Success success, Error error) {
  Outside::Ask(Service::RefreshSignIn, {{"account", "social"}}, [success, error](const JSONObject& answer) {
    if (!answer.Has("error") && answer.Has("token")) return success(answer);
    log::Info("token refresh failed");
    if (error) error(answer.Text("error"));
  });
}

void PostMessageToFacebook(const std::string& message) {
  if (SocialAccount().Count() == 0) {
    if (auto* dialogs = DialogManager::S()) dialogs->ShowDialog(DialogUIScript::DialogType::Facebook);
    return;
  }
  RefreshToken(
      [message](const JSONObject& account) {
        if (MayPublish(account)) return Post(message);
        LoginFacebookOnly(
            {kPublish}, false, [message] { Post(message); }, [](const std::string&) { ShowNotPermitted(); });
      },
      [](const std::string&) { ShowNotPermitted(); });
}

}  // namespace casmora::CloudStorageDataManager
