/*
 * Teaches the player to turn a bedroom into a playroom, give it the modern style and look at a
 * product of the partner. The small functions find buttons and the rug in the menu as it stands,
 * and the steps call them as they run, because each press may change what is shown. Where the rug
 * or its product view is missing, the steps that need it pass on. AccountLesson records the lesson
 * at the end.
 */
#include "tutorial/ingame/IG_MS_RoomSwap.h"

#include "core/GameConstants.h"
#include "core/The.h"
#include "data/Profile.h"
#include "houseui/HouseScreen.h"
#include "houseui/menu/GameSelectionUIScript.h"
#include "hub/Catalogue.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "partnershop/RavurerManager.h"
#include "tutorial/ingame/Furnishing.h"
#include "tutorial/ingame/Places.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(IG_MS_RoomSwap) {}

namespace {

using namespace furnishing;

constexpr const char *kPlayroom = "playroom", *kModern = "SCO01", *kRug = "PR_Rug_B_002";

// Follows the pointers without checking them, so it may be called only in the house scene, with
// its screen present.
StagingMenu& Menu() {
  return *HouseScreen::S()->gameSelectionUIScript->stagingMenu;
}

// The skill must be owned and its room info must include the playroom; a missing skill gives
// false.
bool HasModernPlayroom() {
  const auto& skills = PlayerSkills();
  const auto modern = skills.find(kModern);
  return modern != skills.end() && modern->second.skillTreeRoomInfo.contains(kPlayroom);
}

// The last button in the list as it is at the time of the call. Steps 3 and 4 use it, and steps 8
// and 9 ask again.
Ref<Button> LastKind() {
  const auto& kinds = Menu().roomTypeButtons;
  return kinds.empty() ? nullptr : kinds[kinds.size() - 1]->button;
}

Ref<Button> ModernStyle() {
  const auto& styles = Menu().styleButtons;
  // The button's own object carries the style in its name, so the start of the name is enough to
  // match.
  for (size_t i = 0; i < styles.size(); ++i)
    if (styles[i]->Owner()->name.starts_with(kModern)) return styles[i]->button;
  return nullptr;
}

// Searches the furniture of the look now shown. Null if the room has no root or the rug isn't
// among its items, which showRug and ShowProduct both allow for.
Object* Rug() {
  const RoomFurniture furniture(Page().ShownLook(), false);
  if (!furniture.Root()) return nullptr;
  for (const StagingItem& item : furniture.Root()->stagingItems)
    if (item.baseItem && item.baseItem->name == kRug) return item.baseItem.Get();
  return nullptr;
}

void ShowProduct() {
  const MetaDataPropRow* row = Catalogue::GetMetaDataProp(kRug);
  // Needs both the rug in the room and its row in the catalogue; otherwise nothing opens, and
  // IsProductShown tells the later steps so.
  if (Rug() && row) RavurerManager::OpenProduct(row->propID, "room-swap-tutorial");
}
bool IsProductShown() {
  return Hud::IsShowing<ProductView>();
}

}  // namespace

IG_MS_RoomSwap::IG_MS_RoomSwap()
    : AccountLesson(&Profile::stagingRoomSwapTutorial, "stagingRoomSwapTutorial") {}

bool IG_MS_RoomSwap::CheckMilestoneStart() {
  // The order matters: Menu() reaches into the house screen, so the scene is tested before it.
  return !IsKnown() && IsIn("House") && OwnsHouseHere() &&
         PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::houseRush) && Menu().IsAtStart() &&
         IsBedroom() && HasModernPlayroom() && IsUntouched();
}

TutorialMilestone::Script IG_MS_RoomSwap::Steps() {
  const auto showRug = [this] {
    // PointAt only makes the action, and the second pair of brackets runs it. Without a rug there
    // is nothing to tap, so the lesson moves on by itself.
    Rug() ? PointAt(Rug)() : IncreaseStep();  // the partner may sell another one
  };
  constexpr const char* kClose = "RavurerNativeCheckout/Panel/CloseButton";
  return {
      /* 0 */ {Say(Lisendra, EXCITED, "tutorial_roomSwap_1")},
      /* 1 */ {Say(Corvane, HAPPY, "tutorial_roomSwap_2")},
      /* 2 */ {Say(Lisendra, HAPPY, "tutorial_roomSwap_3")},
      /* 3 */ {PointAt(LastKind)},
      /* 4 */ {Press(LastKind), Freeze(1)},
      /* 5 */ {Say(Lisendra, HAPPY, "tutorial_roomSwap_4")},
      /* 6 */ {Say(Corvane, HAPPY, "tutorial_roomSwap_6")},
      /* 7 */ {Say(Lisendra, HAPPY, "tutorial_roomSwap_8")},
      /* 8 */ {PointAt(LastKind)},
      /* 9 */ {Press(LastKind), Freeze(0.5f)},
      /* 10 */ {Say(Lisendra, HAPPY, "tutorial_roomSwap_11")},
      /* 11 */ {PointAt(ModernStyle)},
      /* 12 */ {Press(ModernStyle), Confetti(), Freeze(1.5f)},
      /* 13 */ {Say(Corvane, HAPPY, "tutorial_roomSwap_12")},
      /* 14 */ {Say(Lisendra, HAPPY, "tutorial_roomSwap_13")},
      /* 15 */ {Say(Lisendra, EXCITED, "tutorial_roomSwap_16")},
      /* 16 */ {showRug},
      /* 17 */ {ShowProduct, Freeze(1.5f)},
      /* 18 */ {Say(Lisendra, HAPPY, "tutorial_roomSwap_17")},
      /* 19 */ {[this] { IsProductShown() ? PointAt(kClose)() : IncreaseStep(); }},
      /* 20 */
      {[] {
         // Step 19 also passes when no product is shown, so the close button is pressed only if
         // the view is there.
         if (IsProductShown()) Press(kClose)();
       },
       Freeze(1)},
      /* 21 */ {Say(Corvane, EXCITED, "tutorial_roomSwap_18")},
      /* 22 */ {Remember()},
  };
}

}  // namespace casmora
