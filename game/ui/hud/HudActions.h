#pragma once
#include <functional>
#include <string>

#include "data/Announcement.h"
#include "data/HouseData.h"
#include "data/SkillColor.h"
#include "store/Offers.h"

namespace casmora {

// What the HUD needs of areas above the interface. Each area puts its own part here; until then these hold.
struct HudActions {
  std::function<void(const HousePtr& house)> setupChecklist = [](const HousePtr&) {};
  std::function<int()> checklistStars = [] { return 0; };  // of the house in view, 0 to 3

  std::function<void(int shelf, const std::string& itemId)> showStoreShelf = [](int, const std::string&) {};
  // A style that the store has newly on offer. True when it is on its way to the screen.
  std::function<bool(const ShopOffer&)> showDeal = [](const ShopOffer&) { return false; };
  // A reminder that the player tapped may lead to an offer. True when its pop-up has opened.
  std::function<bool()> openClickedNotification = [] { return false; };

  std::function<void()> showSquadRanking = [] {};  // in the squad menu
  // A present opens with the colour in it. True when it is on its way to the screen.
  std::function<bool(const SkillColorPtr& color, bool showLevel)> showGiftbox = [](const SkillColorPtr&,
                                                                                   bool) { return false; };

  std::function<void(bool isFirstTime, bool checkMaxSweat)> voteOnHouses = [](bool, bool) {};
  // True when it is on its way to the screen.
  std::function<bool(Announcement::Type)> showAnnouncement = [](Announcement::Type) { return false; };

  static HudActions& Get() {
    static HudActions actions;
    return actions;
  }
};

}  // namespace casmora
