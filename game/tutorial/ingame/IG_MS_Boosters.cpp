/*
 * Leads the player from a reward on the road to the inventory and through the use of a booster.
 * After the road steps, the script finds the rows for kind and rarity by the names in the first
 * owned power-up. These are looked up by function, so they follow what the player owns when a step
 * runs and not when the script is built.
 */
#include "core/The.h"
#include "liveops/PowerUpManager.h"
#include "tutorial/ingame/Places.h"
#include "tutorial/ingame/RoadLesson.h"
#include "ui/hud/Menus.h"
#include "ui/menus/InventoryMenuUIScript.h"
#include "ui/menus/PowerUpUsePromptUI.h"

namespace casmora {

// The first booster, and where it waits.
class IG_MS_Boosters : public RoadLesson {
 public:
  IG_MS_Boosters() : RoadLesson("firstBooster") {}

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_Boosters) {}

namespace {

using namespace places;

InventoryMenuUIScript& Inventory() {
  return *Hud::Get(HudMenu::Inventory)->Get<InventoryMenuUIScript>();
}

PowerUp FirstOwned() {
  const auto& owned = The<PowerUpManager>().ownedPowerUps;
  // An entry may remain with quantity 0, so its presence alone proves nothing. With a rare one at
  // 0 and a common one at 2, the common one is taken.
  const auto first = std::ranges::find_if(owned, [](const PowerUp& powerUp) { return powerUp.quantity > 0; });
  // With nothing in stock, a fixed kind and rarity still give the script two names to look for.
  return first == owned.end() ? PowerUp{.powerUpRarity = "common", .powerUpType = "elbowGreasePowerUps"}
                              : *first;
}

template <typename Row>
Ref<Button> ButtonNamed(const Rows<Row>& rows, const std::string& name) {
  // The row objects must bear the type or rarity as their name; without a match the reference is
  // null.
  for (size_t i = 0; i < rows.size(); ++i)
    if (rows[i]->Owner()->name == name) return rows[i]->button;
  return nullptr;
}

Ref<Button> Kind() {
  return ButtonNamed(Inventory().kinds, FirstOwned().powerUpType);
}
// Looked for among the rarities, after step 8 has pressed the kind and waited a second.
Ref<Button> Booster() {
  return ButtonNamed(Inventory().rarities, FirstOwned().powerUpRarity);
}

}  // namespace

TutorialMilestone::Script IG_MS_Boosters::Steps() {
  return {
      /* 0 */ {ReportUnlock("first_boosters_start"), Say(Lisendra, HAPPY, "tutorial_booster_1")},
      /* 1 */ FindRoad(),
      /* 2 */ OpenRoad(),
      /* 3 */ FindReward(),
      /* 4 */ TakeReward(),
      /* 5 */ OpenBox(),
      /* 6 */
      {ReportUnlock("first_boosters_collect"), CloseRoad, Say(Corvane, EXPLAINING, "tutorial_booster_2")},
      /* 7 */ {Frame("LeftButtons/Inventory")},
      /* 8 */ {Press("LeftButtons/Inventory"), Press(Kind), Freeze(1)},
      /* 9 */ {ReportUnlock("first_boosters_ui_open"), Frame(Booster)},
      /* 10 */ {Press(Booster), Freeze(1.5f)},
      /* 11 */ {Say(Lisendra, EXPLAINING, "tutorial_booster_3")},
      /* 12 */
      {[] {
         // The script opened these itself, so it closes them too: first the prompt, then the
         // inventory beneath.
         Hud::GetPopup<PowerUpUsePromptUI>("UI/UsePowerUp")->ShowHide(false);
         Hud::Toggle(HudMenu::Inventory, false);
       },
       ReportUnlock("first_boosters_complete")},
  };
}

}  // namespace casmora
