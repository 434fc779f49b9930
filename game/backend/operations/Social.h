// The player's friends elsewhere: sign-in, and posts in his name.
#pragma once
#include "backend/operations/Operation.h"

namespace casmora::CloudStorageDataManager {

JSONObject SocialAccount();  // id, token and permissions; without members when the player is signed out
bool IsFacebookTokenExpired();
void LoginFacebookOnly(const std::vector<std::string>& permissions, bool isReadPermission,
                       Success success = {}, Error error = {});
void RefreshToken(Success success = {}, Error error = {});
void PostMessageToFacebook(const std::string& message);

}  // namespace casmora::CloudStorageDataManager
