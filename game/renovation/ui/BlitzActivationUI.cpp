/*
 * Queues a popup about the savings of blitz mode and keeps a reminder of that mode in step with
 * the checklist. Offer puts an action into the HUD's queue; when its turn comes it looks again at
 * where the player is, then either opens the popup or gives the turn back. Which houses were told
 * about is kept in the local preferences, as one string of ids.
 */
#include "renovation/ui/BlitzActivationUI.h"

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "hub/UISoundType.h"
#include "renovation/RenovationChecklist.h"
#include "showcase/Showcase.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(BlitzActivationUI) {
  Field("ElbowGreaseCostModifierText", &BlitzActivationUI::ElbowGreaseCostModifierText);
  Field("TimeCostModifierText", &BlitzActivationUI::TimeCostModifierText);
  Field("HeartsCostText", &BlitzActivationUI::HeartsCostText);
  Field("Group1", &BlitzActivationUI::Group1);
  Field("Group2", &BlitzActivationUI::Group2);
  Field("Group3", &BlitzActivationUI::Group3);
}
DESCRIBE(BlitzPersistent) {
  Field("Content", &BlitzPersistent::Content);
}

namespace {

constexpr const char* kTemplate = "UI/BlitzMode";

// For which of his houses the player has seen it.
bool IsSeen(const std::string& houseUniqueId) {
  return LocalPrefsUtil::GetString(LocalPrefsType::STATE_BLITZ_SEEN).find(houseUniqueId) != std::string::npos;
}

// Builds the string anew from the houses he has now, so the ids of houses that are gone drop out.
// IsSeen still reads the old string in the loop, so the new one is stored last.
void MarkAsSeen(const std::string& houseUniqueId) {
  std::string seen = houseUniqueId;
  for (const HousePtr& own : PlayerHouses().Houses())
    if (IsSeen(own->houseUniqueId)) seen += " " + own->houseUniqueId;
  LocalPrefsUtil::SetString(LocalPrefsType::STATE_BLITZ_SEEN, seen);
}

}  // namespace

void BlitzActivationUI::Offer(const HousePtr& house) {
  // The HUD in which an offer waits: a second call there queues nothing, while a new HUD doesn't
  // match and can queue its own.
  static Ref<Object> waitsIn;
  Object* hud = Hud::Root();
  if (!hud || waitsIn == hud || !house || house->isSelling || IsSeen(house->houseUniqueId)) return;
  waitsIn = hud;
  Hud::EnqueueAction(
      [id = house->houseUniqueId] {
        waitsIn = nullptr;
        const HousePtr present = Place::PresentHouse();
        const bool isThere = SceneLoader::ActiveScene() == "House" && IsInOwnHouse() && present &&
                             present->houseUniqueId == id;
        if (isThere && !IsSubmittingHouse() && !InGameTutorialMainManager::IsInLesson()) {
          MarkAsSeen(id);
          Hud::ShowPopup(kTemplate);
        } else {
          // The house stays unmarked here, so a later Offer can queue it again.
          Hud::SetDoingAction(false);  // another time
        }
      },
      true);
}

void BlitzActivationUI::OnShow() {
  PlayUISound(UISoundType::FANFARE_BUY_HOUSE);
  // The modifier is the part still to be paid: 0.75 gives a saving of 0.25, shown in percent.
  TimeCostModifierText->SetText(GameText("blitzReduceTimerCost_detail",
                                         FormatValue(1 - The<TitleTables>().timeCostModifier).ToText("P0")));
  ElbowGreaseCostModifierText->SetText(
      GameText("blitzReduceEGCost_detail", The<TitleTables>().elbowGreaseCostModifier));
  HeartsCostText->SetText(GameText("blitzReduceHeartsCost_detail", The<TitleTables>().heartsCost));
  // A negative cost hides its group, but 0 shows it; time hides at 1, where nothing is saved.
  Group1->SetActive(The<TitleTables>().elbowGreaseCostModifier >= 0);
  Group2->SetActive(The<TitleTables>().timeCostModifier != 1);
  Group3->SetActive(The<TitleTables>().heartsCost >= 0);
}

void BlitzPersistent::OnCreate() {
  if (!GameRuns()) return;  // drawn by itself
  Checklist().changed.Add([this] { Setup(); }, this);
}

void BlitzPersistent::Setup() {
  if (!GameRuns()) return;
  Content->SetActive(Checklist().IsBlitzActive());
}

}  // namespace casmora
