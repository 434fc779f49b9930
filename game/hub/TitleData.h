// The server's tables as it sends them, for the feature that reads one for itself.
#pragma once
#include <string>

#include "engine/json/JSONObject.h"

namespace casmora {

engine::JSONObject ReadTitleData(const std::string& key);  // throws when the server has no such table
std::string ReadTitleDataText(const std::string& key);     // empty when there is none

}  // namespace casmora
