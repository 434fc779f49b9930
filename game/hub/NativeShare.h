#pragma once
#include <string>

namespace casmora {

// Opens the device's share sheet: the text, and a link to the game.
void SetupNativeShare(const std::string& bodyText);

}  // namespace casmora
