#pragma once

namespace casmora {

// The server can't be reached, and what the player has done waits for it.
bool IsCutOff();
void TryAgain();  // at once; the game does so by itself now and then

}  // namespace casmora
