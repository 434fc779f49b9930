#pragma once

namespace casmora::HudSharing {

// Both ask the player first whether the game may post in his name.
void PostMessageToFacebook();  // tells in his feed whether it might before
void PostPNGToFacebook();      // only the question: the picture comes from where it is taken

}  // namespace casmora::HudSharing
