// What the rest of the game asks of showcases.
#pragma once

namespace casmora {

// A house on the screen behaves differently while one of these holds.
bool IsVotingOnHouses();   // of other players
bool IsSubmittingHouse();  // the player frames pictures of his own

bool IsSharedHouseInShowcase();  // that of the player and his squad partner

}  // namespace casmora
