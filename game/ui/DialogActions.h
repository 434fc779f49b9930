#pragma once
#include <cstdint>
#include <functional>
#include <string>

namespace casmora {

// Where the buttons of the game's fixed dialogs lead, when that is in an area above the interface. Each area
// puts its own part here; until then these hold.
struct DialogActions {
  using Callback = std::function<void()>;

  // The house screen
  Callback returnHouseToIdle = [] {};      // nothing selected, nothing open; also outside of a house
  Callback offerAdvertAfterStore = [] {};  // closing the store then asks whether to skip the wait
  std::function<void(int slot)> rushByVideo = [](int) {};  // goes to that job's room and plays the advert
  Callback goToFinishedJob = [] {};                        // the room of the first one
  Callback goToBiddingWar = [] {};                         // the offers of the house

  // Squads and showcases
  Callback showSquadRoster = [] {};
  std::function<std::string()> partnerChannel = [] {
    return std::string();
  };                                                                  // of the pair that shares a house
  std::function<int64_t()> minimumWager = [] { return int64_t{0}; };  // on the visited house
  Callback playMiniGame = [] {};  // though there is no room for more elbow grease

  // The partner's shop
  std::function<bool()> leavePartnerShop = [] { return false; };  // true when the player was in it
  Callback openPartnerAccount = [] {};                            // in the browser

  static DialogActions& Get() {
    static DialogActions actions;
    return actions;
  }
};

}  // namespace casmora
