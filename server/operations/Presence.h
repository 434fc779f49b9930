#pragma once
#include <string>
#include <string_view>

#include "server/core/Call.h"

namespace server {

// A player's online status, or one of its members, as his client wrote it. Returns what others see of it.
Change StorePresence(Documents& documents, const std::string& playerCode, std::string_view path,
                     const JSONValue& value);

}  // namespace server
