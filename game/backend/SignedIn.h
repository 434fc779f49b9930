// Who plays, for those who need nothing else of the sign-in.
#pragma once
#include <string>

namespace casmora {

bool IsSignedIn();                // the whole game waits for it
const std::string& PlayerID();    // empty until he is known
const std::string& PlayerCode();  // by which his squad knows him
bool IsConnectedToFacebook();

void RestartGame();
void FacebookLinkRestartGame(const std::string& oldPlayerId);  // after another account was linked

}  // namespace casmora
