/*
 * Signs the player in to Facebook, posts for him and looks up profiles, all through the services
 * of Outside. A post passes through three steps, each begun in the callback of the one before: a
 * signed-in account, a refreshed token, and the permission to publish, which is asked for when it
 * is missing. The account is read anew at each check, so no sign-in state is kept here.
 */
#include "backend/operations/Social.h"

#include <algorithm>

#include "backend/CMServerCalls.h"
#include "core/GameText.h"
#include "engine/crypto/Encoding.h"
#include "engine/platform/Outside.h"
#include "ui/Dialogs.h"

namespace casmora::CloudStorageDataManager {
namespace {

constexpr const char* kPublish = "publish_actions";

bool MayPublish(const JSONObject& account) {
  auto permissions = account.Get<std::vector<std::string>>("permissions");
  return std::ranges::find(permissions, kPublish) != permissions.end();
}

void ShowError(const char* textId, const std::string& reason = "") {
  Dialogs::ShowDialog(DialogType::Error, GameText(textId) + reason);
}

struct Message {
  std::string path;
  JSONObject fields;
};

void Post(const Message& message) {
  Outside::Ask(Service::AskSocial, {{"path", message.path}, {"method", "POST"}, {"fields", message.fields}});
}

// Asks the player for the permission when he has not given it yet.
void PostWhenPermitted(const Message& message, bool tellsWhy) {
  // An empty account means that nobody is signed in. The dialog is shown and the message is
  // dropped, so the player has to post again afterwards.
  if (SocialAccount().Count() == 0) {
    Dialogs::ShowDialog(DialogType::Facebook);
    return;
  }
  auto refuse = [](const std::string&) { ShowError("publishPermissionFailed"); };
  // The callbacks hold their own copies of the message, because the callers pass a temporary that
  // is gone when the answer comes.
  RefreshToken(
      [=](const JSONObject& account) {
        if (MayPublish(account)) return Post(message);
        // tellsWhy matters only here. A failed refresh runs refuse in either case.
        LoginFacebookOnly(
            {kPublish}, false, [message] { Post(message); }, tellsWhy ? Error(refuse) : Error());
      },
      refuse);
}

// Builds the query by hand: user "42" with the fields "id,name" gives "/42?fields=id,name".
void AskAbout(const std::string& userID, const char* fields,
              std::function<void(const JSONObject&)> callback) {
  Outside::Ask(Service::AskSocial, {{"path", "/" + userID + "?fields=" + fields}, {"method", "GET"}},
               std::move(callback));
}

}  // namespace

JSONObject SocialAccount() {
  return Outside::Read(Service::SignedIn, {{"account", "social"}});
}

int64_t TokenExpireTime() {
  return SocialAccount().Get<int64_t>("expires");
}

// The expiry is compared as UTC milliseconds. A token that expires at 5000 still counts as valid
// at 5000, and as expired from 5001 on.
bool IsFacebookTokenExpired() {
  return TokenExpireTime() < Clock::UtcMilliseconds();
}

void LoginFacebookOnly(const std::vector<std::string>& permissions, bool isReadPermission, Success success,
                       Error error) {
  JSONObject request = {{"account", "social"}, {"permissions", permissions}, {"publish", !isReadPermission}};
  Outside::Ask(Service::SignIn, request, [=](const JSONObject& answer) {
    // Both tests are needed: a player who was signed in before keeps his account even when the new
    // permission is refused, and then only "error" shows it.
    if (SocialAccount().Count() > 0 && !answer.Has("error")) return success(answer);
    if (error) error("FacebookNotLoggedIn");
    // A failed login for reading shows the plain text; one for publishing adds the reason from the
    // answer.
    if (isReadPermission) return ShowError("facebookLoginFailed");
    ShowError("facebookLoginFailed", answer.Text("error"));
  });
}

void RefreshToken(Success success, Error error) {
  Outside::Ask(Service::RefreshSignIn, {{"account", "social"}}, [success, error](const JSONObject& answer) {
    // An answer without a token counts as a failure even when it names no error; the caller then
    // gets whatever text "error" yields.
    if (!answer.Has("error") && answer.Has("token")) return success(answer);
    log::Info("token refresh failed");
    if (error) error(answer.Text("error"));
  });
}

void PostMessageToFacebook(const std::string& message) {
  PostWhenPermitted({"/me/feed", {{"message", message}}}, true);
}

void PostPNGToFacebook(const Image& picture) {
  // JSON can't hold raw bytes, so the PNG travels as Base64 text.
  JSONObject file = {{"name", "CasmoraScreenshot.png"}, {"base64", ToBase64(EncodePng(picture))}};
  PostWhenPermitted({"/me/photos", {{"image", file}}}, false);
}

void GetFacebookProfile(const std::string& userID, std::function<void(const JSONObject&)> callback) {
  AskAbout(userID, "id,picture.type(square).height(64).width(64)", std::move(callback));
}

void GetFacebookName(const std::string& userID, std::function<void(const JSONObject&)> callback) {
  AskAbout(userID, "id,name", std::move(callback));
}

void UnlinkFacebook() {
  CMServerCalls::UnlinkFacebookAccount();
}

}  // namespace casmora::CloudStorageDataManager
