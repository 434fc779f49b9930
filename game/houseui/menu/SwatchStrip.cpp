/*
 * Shows the colours of one material and turns the player's taps into a chosen colour. Setup keeps
 * the place and fills the rows, and taps then go through Select, which moves the marks and reports
 * the colour to chosen_. Two numbers steer the display: slot_ is the slot whose colour is in use,
 * or -1 for a colour outside the slots, and openSlot_ is the slot whose options are unfolded, or
 * -1. OnPickTapped joins the two by putting the tried colour into the open slot. While enabled,
 * the strip also refills its slots when the profile reports a change to its skill or item.
 */
#include "houseui/menu/SwatchStrip.h"

#include <algorithm>

#include "core/DebugMode.h"
#include "core/GameText.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/SkillColor.h"
#include "engine/ui/Arrival.h"
#include "engine/ui/ScrollView.h"
#include "hub/Atlas.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleData.h"
#include "hub/TitleTables.h"
#include "hub/UISoundType.h"
#include "renovation/ProfileManager.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(SwatchStrip) {
  Field("slot", &SwatchStrip::slots);
  Field("seasonColor", &SwatchStrip::seasonColors);
  Field("color", &SwatchStrip::colors);
  Field("colorOptions", &SwatchStrip::colorOptions);
  Field("noColors", &SwatchStrip::noColors);
  Field("storeButton", &SwatchStrip::storeButton);
  Field("pickButton", &SwatchStrip::pickButton);
  Field("pickText", &SwatchStrip::pickText);
  Action("OnPickTapped", &SwatchStrip::OnPickTapped);
  Action("OnStoreTapped", &SwatchStrip::OnStoreTapped);
}

namespace {

using ProfileEvent = ProfileManager::ProfileEvent;

constexpr int kSnowWhite = 7;   // a season's colour that belongs to cities with snow
constexpr int kCrateShelf = 6;  // of the store

// A city that isn't in the atlas counts as one without snow.
bool AllowsSnow() {
  auto city = Atlas::Cities().find(Place::CityName());
  return city != Atlas::Cities().end() && city->second.allowSnow;
}

}  // namespace

void SwatchStrip::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  for (ProfileEvent change : {ProfileEvent::SkillUpdated, ProfileEvent::StagingPropUpdated})
    The<ProfileManager>().SkillTreeEventSystem.StartListening(change, this, &SwatchStrip::OnSkillUpdated);
}

void SwatchStrip::OnDisable() {
  if (!GameRuns()) return;
  for (ProfileEvent change : {ProfileEvent::SkillUpdated, ProfileEvent::StagingPropUpdated})
    The<ProfileManager>().SkillTreeEventSystem.StopListening(change, this, &SwatchStrip::OnSkillUpdated);
}

void SwatchStrip::OnSkillUpdated(const std::string& id) {
  // The incoming id is compared as it is, while the item's own id is lowered first. Only the slots
  // are filled again; the season's colours and the unfolded options stay as they are.
  if (id == place_.skillId || id == ToLower(place_.itemId)) ShowSlots();
}

void SwatchStrip::Setup(const SwatchSlots& place, int colorCount, Chosen chosen, int present) {
  place_ = place;
  colorCount_ = colorCount;
  chosen_ = std::move(chosen);
  // The rows are filled before Select, which sets its marks on the buttons that exist by then.
  // With no present colour the first slot is selected, and if that is empty too, Select marks it
  // but reports nothing.
  ShowSlots();
  ShowSeasonColors();
  ShowOptions(-1);
  const int slot = present < 0 ? 0 : place_.SlotOf(present);
  Select(slot, present < 0 ? place_.ColorIn(0) : present);
}

void SwatchStrip::ShowSlots() {
  int count = 0;
  const TitleTables& tables = The<TitleTables>();
  const int usual = place_.roomType.empty() ? tables.maxSwatchSlots : tables.maxRoomSwatchSlots;
  // With 10 colours and a usual limit of 4, at most 4 slots appear; the debug switch raises that
  // to 10. The loop after this stops at the first hidden slot, so one behind it isn't shown
  // whatever its state.
  const int most = DebugUtils::ShowsAllColors() ? colorCount_ : std::min(colorCount_, usual);
  while (count < most && place_.StateOf(count) != SwatchSlots::Slot::Hidden) ++count;
  slots.Fill(static_cast<size_t>(count), [this](SwatchSlotButtonScript& button, size_t slot) {
    button.Setup(place_, static_cast<int>(slot), [this](int tapped) { OnSlotTapped(tapped); });
    button.SetSelected(IsMarked(static_cast<int>(slot)));
  });
}

void SwatchStrip::ShowSeasonColors() {
  const std::string season = ReadTitleDataText("Season");
  std::vector<int> shown;
  if (const SkillTreeLevelInfoItem* owned = place_.Find()) {
    auto found =
        std::ranges::find(owned->seasonalColors, season, &std::pair<std::string, std::vector<int>>::first);
    if (found != owned->seasonalColors.end()) shown = found->second;
  }
  // Taken out of the local copy, so the player's record keeps the colour for a city that has snow.
  if (!AllowsSnow()) std::erase(shown, kSnowWhite);
  seasonColors.Fill(shown, [&](SwatchColorButtonScript& button, int color) {
    button.Setup(place_, color, season);
    // The tap runs after this function has returned, so it holds its own copy of the colour. Slot
    // -1 tells Select that the colour is in none of the slots.
    SetTap(*button.button, [this, color] {
      ShowOptions(-1);
      Select(-1, color);
    });
  });
}

void SwatchStrip::OnSlotTapped(int slot) {
  PlayUISound(UISoundType::SIDEBAR_SWAP_TECHNOLOGY);
  const int color = place_.ColorIn(slot);
  // Say slot 1 holds a colour and is selected: a tap opens its options and the next tap folds
  // them. If a colour was tried in between, slot_ is -1, so the tap on slot 1 folds the options
  // and returns to the colour of the slot. An empty slot opens at the first tap.
  const bool isAgain = slot == slot_ || color < 0;
  ShowOptions(isAgain && slot != openSlot_ ? slot : -1);
  if (color >= 0) {
    Select(slot, color);
  } else if (openSlot_ < 0 && slot_ < 0) {
    Select(0, place_.ColorIn(0));  // what he has only tried isn't in a slot
  }
}

void SwatchStrip::ShowOptions(int slot) {
  // Set before MarkSlot, because an open slot takes the mark from the selected one. With -1 the
  // mark goes back to slot_, and the function ends before the list of colours is touched.
  openSlot_ = slot;
  MarkSlot();
  colorOptions->SetActive(slot >= 0);
  if (unfolded) unfolded(slot >= 0);
  if (slot < 0) return;
  const bool isFilled = place_.ColorIn(slot) >= 0;
  pickText->SetText(isFilled ? GameText("replace_button") : GameText("add_button"));
  // Nothing has been tried for this slot yet; a tap on one of the colours below enables it.
  pickButton->SetInteractable(false);
  const SkillTreeLevelInfoItem* owned = place_.Find();
  // Compares counts only: with 3 colours owned and 3 equipped, none is left for this slot. If the
  // material has 5, more can still be found and the store is offered; with all 5 owned and
  // equipped, only the text remains.
  const bool hasNone = !owned || owned->equipped.size() >= owned->color.size();
  const bool areMoreToCome = !owned || static_cast<int>(owned->color.size()) < colorCount_;
  noColors->SetActive(hasNone);
  noColors->SetText(areMoreToCome ? GameText("swatch_missing_color_description")
                                  : GameText("swatch_no_available_color_description"));
  storeButton->SetActive(hasNone && areMoreToCome);
  pickButton->SetActive(!hasNone);
  colors.Fill(static_cast<size_t>(colorCount_), [this](SwatchColorButtonScript& button, size_t color) {
    button.Owner()->name = "color" + std::to_string(color);
    button.Setup(place_, static_cast<int>(color));
    SetTap(*button.button, [this, color] {
      Select(-1, static_cast<int>(color));
      pickButton->SetInteractable(true);
    });
  });
  if (ScrollView* list = GetInParents<ScrollView>()) list->ScrollTo(*colorOptions->Get<RectTransform>());
}

void SwatchStrip::MarkSlot() {
  for (size_t i = 0; i < slots.size(); ++i) slots[i]->SetSelected(IsMarked(static_cast<int>(i)));
}

void SwatchStrip::Select(int slot, int color) {
  slot_ = slot;
  color_ = color;
  MarkSlot();
  for (const auto* list : {&seasonColors, &colors}) {
    // A colour button is marked only while no slot is selected, so the same colour isn't marked in
    // a slot and in the list at once.
    for (size_t i = 0; i < list->size(); ++i)
      (*list)[i]->selection->SetActive(slot < 0 && (*list)[i]->ColorIndex() == color);
  }
  // An empty slot can be selected, but has no colour to report. Past this point chosen_ is called
  // unchecked, so Setup must have been given a callable.
  if (color < 0) return;
  chosen_(color);
  place_.MarkAsSeen(color);
}

void SwatchStrip::OnPickTapped() {
  // Both are copied because the answer may come later, when another tap has changed the members,
  // and because ShowOptions(-1) clears openSlot_ before Select needs the slot.
  const int slot = openSlot_, color = color_;
  place_.Equip(slot, color, WhileAlive(this, [this, slot, color] {
                 ShowOptions(-1);
                 Select(slot, color);
                 if (ScrollView* list = GetInParents<ScrollView>()) Arrival::Of(*list->Owner()).Come();
               }));
}

void SwatchStrip::OnStoreTapped() {
  Hud::ToggleStore(kCrateShelf);
}

}  // namespace casmora
