/*
 * Leads the player through three pages: the styles a room can have, the kinds it can become, and
 * the staging of one style. Open picks the first page from a job or finished record at the room;
 * taps lead on from there and StepBack leads back. The chosen kind lives in the screen's
 * currentRoomType, not in the menu, so ownership and statuses are worked out from it again when
 * the styles are shown. Show switches the panels and runs before a page is filled.
 */
#include "houseui/staging/StagingMenu.h"

#include "core/DebugMode.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/SkillTreeRow.h"
#include "engine/ui/Arrival.h"
#include "house/HouseHighlight.h"
#include "house/HouseScene.h"
#include "houseui/GameUIScript.h"
#include "houseui/menu/LockedSkills.h"
#include "hub/Catalogue.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/ingame/IG_MS_RoomSwap.h"
#include "tutorial/ingame/IG_MS_StagingMixAndMatch.h"
#include "ui/DialogManager.h"
#include "ui/hud/Menus.h"
#include "world/RoomNames.h"

namespace casmora {

DESCRIBE(StagingMenu) {
  Field("menuTitle", &StagingMenu::menuTitle);
  Field("backButton", &StagingMenu::backButton);
  Field("mutualCostPanel", &StagingMenu::mutualCostPanel);
  Field("stylesPanel", &StagingMenu::stylesPanel);
  Field("roomTypeButton", &StagingMenu::roomTypeButtons);
  Field("styleButton", &StagingMenu::styleButtons);
  Field("stagingPage", &StagingMenu::stagingPage);
  Field("neighborhoodInfo", &StagingMenu::neighborhoodInfo);
}

namespace {

using Sound = UISoundType;

constexpr int kStoreShelf = 4;  // of staging
constexpr int kStyle = 10'000;  // in a collection's number

GameUIScript& Screen() {
  return *GameUIScript::S();
}
// What the designers made of the room; null when it stays as it is.
const MetaDataRoomRow* SwappableRoom() {
  const auto& rooms = HouseScene::S()->currentTemplate->roomTypes;
  // Rooms count from 1 and roomTypes from 0, so room 3 reads entry 2. Room 0 would wrap to a huge
  // index, which at() answers with an exception.
  const std::string& name = rooms.at(static_cast<size_t>(Screen().CurrentRoom()) - 1).roomName;
  const MetaDataRoomRow* row = Catalogue::GetMetaDataRoom(RoomTypeOf(name));
  // Ids that the catalogue doesn't know don't count, so a room with nothing but unknown ones can't
  // be changed.
  const bool hasOthers = row && std::ranges::any_of(row->swappableTypes, [](const std::string& id) {
                           return Catalogue::GetMetaDataRoom(id) != nullptr;
                         });
  return hasOthers ? row : nullptr;
}

// A room that has become another kind needs styles for that kind too.
std::vector<RoomAbility> Styles() {
  const std::string& chosen = Screen().currentRoomType;
  std::vector<RoomAbility> styles = FindStagingStyles(
      *Screen().currentSaveState, *HouseScene::S()->currentTemplate, Screen().CurrentRoom(), chosen);
  const MetaDataRoomRow* kind = chosen.empty() ? nullptr : Catalogue::GetMetaDataRoom(chosen);
  for (RoomAbility& style : styles) {
    auto skill = PlayerSkills().find(GameUtility::SkillOf(style.ability->id));
    // Without a chosen kind, or without the skill, isOwned stays as FindStagingStyles set it.
    // Otherwise the skill must list the kind as well.
    if (kind && skill != PlayerSkills().end())
      style.isOwned =
          DebugUtils::ShowsAllColors() || skill->second.skillTreeRoomInfo.contains(kind->roomType);
  }
  // Owned styles come first; the order within both halves stays as it was.
  std::ranges::stable_partition(styles, &RoomAbility::isOwned);
  return styles;
}

// What the store sells to who has the style, but not for this kind of room.
std::string KindForSale(const RoomAbility& style) {
  const std::string skill = GameUtility::SkillOf(style.ability->id);
  const MetaDataRoomRow* kind = Catalogue::GetMetaDataRoom(Screen().currentRoomType);
  // Empty when no known kind is chosen or the player lacks the style itself. The tap in ShowStyles
  // then shows the way to the skill instead of opening the store.
  return kind && PlayerSkills().contains(skill) ? skill + "_" + kind->roomType : "";
}

JobPtr JobAt(const IRenovation& place) {
  const auto& jobs = Screen().currentSaveState->workers;
  // An entry with a deadline of 0 is passed over even when it is at this place.
  auto found =
      std::ranges::find_if(jobs, [&](const JobPtr& job) { return job->deadline != 0 && job->IsAt(place); });
  return found == jobs.end() ? nullptr : *found;
}

RenovationPtr FinishedAt(const IRenovation& place) {
  const auto& records = Screen().currentSaveState->renovations;
  auto found = std::ranges::find_if(records, [&](const RenovationPtr& one) { return one->IsAt(place); });
  // A record that exists but isn't renovated counts as none.
  return found == records.end() || !(*found)->renovated ? nullptr : *found;
}

}  // namespace

void StagingMenu::OnCreate() {
  stagingPage->left.Add([this] { ShowStyles(); }, this);
}

void StagingMenu::Open() {
  SetActive(true);
  const std::vector<RoomAbility> styles = Styles();
  if (styles.empty()) return ShowStyles();
  place_ = styles[0].place;
  const JobPtr job = JobAt(place_);
  const RenovationPtr record = FinishedAt(place_);
  if (!job && !record) return ShowStyles();
  // A running job goes before a finished record, so a room that is being furnished anew opens with
  // its new style.
  const IRenovation& present = job ? static_cast<const IRenovation&>(*job) : *record;
  Screen().currentRoomType = present.roomType;
  // Integer division drops the last four digits: collection 120'003 belongs to style 12. A style
  // that isn't among those found leads to the list instead.
  auto style = std::ranges::find(styles, present.collection / kStyle, &RoomAbility::style);
  style == styles.end() ? ShowStyles() : ShowStaging(*style);
}

void StagingMenu::Close() {
  SetActive(false);
}

// The state is copied now, so the menu may show another page or be closed before the result is
// called, but it must still exist. A staging page is reached through Show and its own way back,
// not ShowStaging, because that way back sets the page up itself.
std::function<void()> StagingMenu::WayBack() {
  std::function<void()> toStaging = page_ == Page::Staging ? stagingPage->WayBack() : nullptr;
  return [this, page = page_, place = place_, roomType = Screen().currentRoomType, toStaging] {
    SetActive(true);
    place_ = place;
    Screen().currentRoomType = roomType;
    if (!toStaging) return page == Page::Styles ? ShowStyles() : ShowRoomTypes();
    Show(page);
    toStaging();
  };
}

void StagingMenu::Show(Page page) {
  page_ = page;
  backButton->SetActive(page != Page::Styles);
  mutualCostPanel->SetActive(page == Page::Staging);
  stylesPanel->SetActive(page != Page::Staging);
  stagingPage->SetActive(page == Page::Staging);
  // The staging page puts its count of pieces here, in ShowPieces; the other pages bring the
  // architecture back.
  if (page != Page::Staging) neighborhoodInfo->ShowArchitecture();
  if (page != Page::Styles) stepped.Raise();
}

void StagingMenu::StepBack() {
  // The staging page may use up the step itself, for instance by closing an open set. When it has
  // nothing more to close it raises left, which OnCreate ties to ShowStyles.
  page_ == Page::Staging ? stagingPage->StepBack() : ShowStyles();
}

// ---- Styles

void StagingMenu::ShowStyles() {
  // Whichever way led here, a style still pending on the staging page is cancelled before the list
  // is built.
  stagingPage->confirmStyleUIScript->Cancel();
  HouseScene::S()->highlight->HideHighlighted();
  Screen().PreviewJobs(true);
  Show(Page::Styles);
  menuTitle->SetText(GameText("staging"));
  ShowCurrentRoomType();
  styleButtons.Fill(Styles(), [this](SelectionTabScript& tab, const RoomAbility& style) {
    tab.Owner()->name = style.ability->id;
    tab.Setup(style);
    SetTap(*tab.button, [this, style] {
      if (Screen().ChoosingTech()) return;
      if (!style.isOwned) {
        const std::string kind = KindForSale(style);
        return kind.empty() ? ShowWayTo(style.ability->id, style.ability->AbilityName())
                            : Hud::ToggleStore(kStoreShelf, kind);
      }
      // A room with a running job opens without a free worker, since the page then shows that job
      // instead of preparing a new one.
      if (!JobAt(style.place) && PlayerProgress::GetAvailableWorkersCount() <= 0)
        return The<RenovationManager>().ShowNotEnoughWorkers();
      // Latched after the ways out to the store and the worker notice, so that those taps don't
      // set it.
      Screen().LatchChoosingTech();
      PlayUISound(Sound::SIDEBAR_SWAP_TECHNOLOGY);
      ShowStaging(style);
    });
  });
  stylesPanel->Get<ScrollView>()->SetVerticalPosition(1);
  if (auto* lessons = InGameTutorialMainManager::S())
    lessons->RunInGameTutorialMilestone<IG_MS_RoomSwap>(true);
}

void StagingMenu::ShowStaging(const RoomAbility& style) {
  place_ = style.place;
  // The chosen kind goes into the copy, because the page builds its choices from this place.
  place_.roomType = Screen().currentRoomType;
  // Show comes before the set-up: if the room has no such choice, SetupStaging raises left, and
  // ShowStyles must be the last to switch pages.
  Show(Page::Staging);
  stagingPage->SetupStaging(place_, style.style);
  if (auto* lessons = InGameTutorialMainManager::S())
    lessons->RunInGameTutorialMilestone<IG_MS_StagingMixAndMatch>(true);
}

// ---- The kind of room

RoomTypeButton::Status StagingMenu::StatusOf(const std::string& roomType) const {
  using Status = RoomTypeButton::Status;
  const JobPtr job = JobAt(place_);
  const RenovationPtr record = FinishedAt(place_);
  // The running job wins over the finished record, and both win over a mere choice. The empty id,
  // the room's own kind, is never PreSelected.
  if (job && job->roomType == roomType) return Status::InProgress;
  if (record && record->roomType == roomType) return Status::Completed;
  return !roomType.empty() && Screen().currentRoomType == roomType ? Status::PreSelected : Status::None;
}

void StagingMenu::ShowCurrentRoomType() {
  const MetaDataRoomRow* own = SwappableRoom();
  const std::string& chosen = Screen().currentRoomType;
  const MetaDataRoomRow* shown = chosen.empty() ? own : Catalogue::GetMetaDataRoom(chosen);
  const bool canSwap = PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::houseRush);
  // One button, or none when the room can't change or the catalogue doesn't know the chosen kind.
  roomTypeButtons.Fill(own && shown ? 1 : 0, [&](RoomTypeButton& room, size_t) {
    room.Owner()->name = "RoomType";
    room.Setup(*shown, canSwap, RoomTypeButton::ButtonType::Current, StatusOf(chosen));
    room.button->SetInteractable(canSwap);
    SetTap(*room.button, [this] { ShowRoomTypes(); });
  });
}

void StagingMenu::ShowRoomTypes() {
  const MetaDataRoomRow* own = SwappableRoom();
  if (!own) return;
  PlayUISound(Sound::SIDEBAR_SWAP_CATEGORY);
  Show(Page::RoomTypes);
  Arrival::Of(*stylesPanel).Come();
  menuTitle->SetText(GameText("staging_roomTypeSwap_header"));
  // The kinds appear in the same panel as the styles, so the style rows are emptied.
  styleButtons.Fill(0, [](SelectionTabScript&, size_t) {});
  // The empty id stands for the room's own kind and heads the list. Unknown ids are filtered out
  // here, which lets the loop below dereference what the catalogue returns.
  std::vector<std::string> types{""};
  std::ranges::copy_if(own->swappableTypes, std::back_inserter(types),
                       [](const std::string& id) { return Catalogue::GetMetaDataRoom(id) != nullptr; });
  const auto& unlocked = The<ProfileManager>().unlockedRoomTypes;
  roomTypeButtons.Fill(types, [&](RoomTypeButton& button, const std::string& id) {
    const MetaDataRoomRow& room = id.empty() ? *own : *Catalogue::GetMetaDataRoom(id);
    const bool isOpen = DebugUtils::ShowsAllColors() || unlocked.contains(room.roomType);
    button.Owner()->name = room.id;
    button.Setup(room, isOpen, RoomTypeButton::ButtonType::Overwrite, StatusOf(id));
    button.button->SetInteractable(true);
    // The id is copied because types ends with this call, long before a tap.
    SetTap(*button.button, [this, id, isOpen, kind = room.roomType] {
      isOpen ? ChooseRoomType(id) : Hud::ToggleStore(kStoreShelf, kind);
    });
  });
}

void StagingMenu::ChooseRoomType(const std::string& id) {
  PlayUISound(Sound::SIDEBAR_SWAP_TECHNOLOGY);
  // This starts no job. ShowStyles works out ownership from the new kind, and ShowStaging later
  // writes it into the place.
  Screen().currentRoomType = id;
  ShowStyles();
}

}  // namespace casmora
