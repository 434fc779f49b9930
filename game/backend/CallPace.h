#pragma once

namespace casmora {

// Since when the server knows all that the player has done; 0 while something is on its way.
double SecondsIdle();

}  // namespace casmora
