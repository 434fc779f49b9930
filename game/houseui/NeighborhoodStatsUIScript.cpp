/*
 * Shows a button with a caption, an icon and a text, and a popup that tells more. The Show methods
 * let Enter switch the state and then write the new content; Enter turns down a state that is
 * shown already, so repeated calls don't replay the animation. The popup and its back key entry go
 * together: what opens or closes the one queues or removes the other. Disabling forgets the state,
 * so the next Show call starts afresh.
 */
#include "houseui/NeighborhoodStatsUIScript.h"

#include <array>

#include "core/Engine.h"
#include "core/GameText.h"
#include "engine/assets/Assets.h"
#include "houseui/HouseScreen.h"
#include "houseui/staging/StagingDetailsUIScript.h"
#include "hub/Atlas.h"
#include "hub/Place.h"
#include "hub/UISoundType.h"
#include "ui/BackKey.h"

namespace casmora {

DESCRIBE(NeighborhoodStatsUIScript) {
  Field("buttonBase", &NeighborhoodStatsUIScript::buttonBase);
  Field("popupBase", &NeighborhoodStatsUIScript::popupBase);
  Field("buttonImage", &NeighborhoodStatsUIScript::buttonImage);
  Field("captionText", &NeighborhoodStatsUIScript::captionText);
  Field("buttonText", &NeighborhoodStatsUIScript::buttonText);
  Field("popupText", &NeighborhoodStatsUIScript::popupText);
  Action("OnButtonTapped", &NeighborhoodStatsUIScript::OnButtonTapped);
  Action("TogglePopupPanel", &NeighborhoodStatsUIScript::TogglePopupPanel);
}

namespace {

constexpr const char* kBackKey = "NeighborhoodStatsUIScript_TogglePopupPanel";

// The name is matched against the neighbourhood's data; the tooltip is the key of the popup's
// text.
struct Class {
  std::string_view name;
  const char* tooltip;
};
constexpr std::array<Class, 5> kBudgets = {{
    {"veryLowBudget", "veryLowTooltip"},
    {"lowBudget", "lowTooltip"},
    {"mediumBudget", "mediumTooltip"},
    {"highBudget", "highTooltip"},
    {"veryHighBudget", "veryHighTooltip"},
}};
constexpr std::array<Class, 5> kTastes = {{
    {"classic", "classicTooltip"},
    {"americanVintage", "americanVintageTooltip"},
    {"contemporary", "contemporaryTooltip"},
    {"european", "europeanTooltip"},
    {"eastAsianEssential", "eastAsianEssentialTooltip"},
}};

// Of the neighbourhood that the player is in; null when its buyers are of no known class.
const Class* Find(const std::array<Class, 5>& classes, std::string Neighborhood::*characteristic) {
  auto here = Atlas::Neighborhoods().find(Place::NeighborhoodID());
  if (here == Atlas::Neighborhoods().end()) return nullptr;
  // Compares the rows' names with the chosen characteristic. The result points into the table
  // itself, which lets callers work out its index.
  const auto* found = std::ranges::find(classes, here->second.*characteristic, &Class::name);
  return found == classes.end() ? nullptr : found;
}

}  // namespace

void NeighborhoodStatsUIScript::OnEnable() {
  BackKey::Add(
      kBackKey, [this] { TogglePopupPanel(); }, this);
}

void NeighborhoodStatsUIScript::OnDisable() {
  currentState_ = STATE::HIDDEN;
  popupBase->SetActive(false);
  BackKey::Dequeue(kBackKey);
}

bool NeighborhoodStatsUIScript::Enter(STATE state) {
  if (std::exchange(currentState_, state) == state) return false;
  popupBase->SetActive(false);
  BackKey::Dequeue(kBackKey);
  buttonBase->SetActive(true);
  buttonBase->PlayObjectAppearAnim();
  return true;
}

void NeighborhoodStatsUIScript::ShowAvgIncome() {
  const Class* budget = Find(kBudgets, &Neighborhood::charJobStr);
  // The lookup comes first: without a known class the state and the old content stay as they are.
  if (!budget || !Enter(STATE::INCOME)) return;
  captionText->SetText(GameText("neighborhoodIncome_label"));
  // The row's place in the table is the number of the kind: mediumBudget gives 2. Reordering the
  // rows would change what is shown.
  ShowBuyers(BuyerKind::Budget(static_cast<int>(budget - kBudgets.begin())), GameText(budget->tooltip));
}

void NeighborhoodStatsUIScript::ShowArchitecture() {
  const Class* taste = Find(kTastes, &Neighborhood::charAestheticsStr);
  if (!taste || !Enter(STATE::ARCHITECTURE)) return;
  captionText->SetText(GameText("stagingDetails_style"));
  ShowBuyers(BuyerKind::Style(static_cast<int>(taste - kTastes.begin())), GameText(taste->tooltip));
}

void NeighborhoodStatsUIScript::ShowBuyers(const BuyerKind& kind, const std::string& tooltip) {
  buttonImage->SetSprite(kind.icon);
  buttonText->SetText(kind.text);
  popupText->SetText(tooltip);
}

void NeighborhoodStatsUIScript::ShowItems(int numItems, int itemCap) {
  const bool isOverfull = numItems > itemCap;  // whole sets may have more than one can place by oneself
  // Written before Enter, as the count may change while the state stays ITEMS. With a cap of 5, 3
  // pieces read 3/5 and 7 read just 7.
  buttonText->SetText(isOverfull ? std::to_string(numItems) : fmt::format("{}/{}", numItems, itemCap));
  if (!Enter(STATE::ITEMS)) return;
  captionText->SetText(GameText("stagingDetails_items"));
  buttonImage->SetSprite(Assets::FindSprite("UI/Sprites/Misc/icon_staging"));
}

void NeighborhoodStatsUIScript::OnButtonTapped() {
  PlayUISound(UISoundType::SELECT_ALT);
  currentState_ == STATE::ITEMS ? HouseScreen::S()->stagingDetails->ShowHide(true) : TogglePopupPanel();
}

// Also the handler of the back key, which is queued while the popup is open, so that there it
// closes the popup.
void NeighborhoodStatsUIScript::TogglePopupPanel() {
  if (popupBase->Owner()->IsActiveSelf()) {
    BackKey::Dequeue(kBackKey);
    popupBase->SetActive(false);
  } else {
    BackKey::Queue(kBackKey);
    popupBase->SetActive(true);
    popupBase->PlayObjectAppearAnim();
  }
}

}  // namespace casmora
