// The player's friends elsewhere: sign-in, and posts in his name.
#pragma once
#include "backend/operations/Operation.h"
#include "engine/render/Image.h"

namespace casmora::CloudStorageDataManager {

JSONObject SocialAccount();  // id, token and permissions; without members when the player is signed out
bool IsFacebookTokenExpired();
void LoginFacebookOnly(const std::vector<std::string>& permissions, bool isReadPermission,
                       Success success = {}, Error error = {});
void RefreshToken(Success success = {}, Error error = {});
int64_t TokenExpireTime();  // UTC milliseconds; 0 without a token
void PostMessageToFacebook(const std::string& message);
void PostPNGToFacebook(const Image& picture);
// {"id", "picture"}: a small square one; and {"id", "name"}.
void GetFacebookProfile(const std::string& userID, std::function<void(const JSONObject&)> callback);
void GetFacebookName(const std::string& userID, std::function<void(const JSONObject&)> callback);
void UnlinkFacebook();

}  // namespace casmora::CloudStorageDataManager
