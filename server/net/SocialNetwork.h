#pragma once
#include <string>

namespace server {

// Whom the friends' network takes the bearer of this token for: its own id of the player, which stays when
// the token is renewed. Empty for nobody, and when the network can't be asked.
std::string AskWhoHas(const std::string& token, const std::string& address);

}  // namespace server
