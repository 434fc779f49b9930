/*
 * Runs the menu as a chain of pages: abilities, styles, materials, and at last a card opened with
 * its colours. Each page fills a list whose rows lead on when tapped, and level_, filter_, place_
 * and choices_ remember where the player is, so that Cancel can step back and WayBack can rebuild
 * the page. The look being tried lives in confirmStyleUIScript, and CloseCard drops it. Staging
 * and decor have panels of their own, which ShowPanel swaps with the two lists.
 */
#include "houseui/menu/GameSelectionUIScript.h"

#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/SkillColor.h"
#include "engine/render/Graphics.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "house/HouseHighlight.h"
#include "house/HouseScene.h"
#include "house/JobTimers.h"
#include "houseui/GameUIScript.h"
#include "houseui/ViewportShift.h"
#include "houseui/menu/LockedSkills.h"
#include "hub/Abilities.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "store/AnchoredPropSystem.h"
#include "ui/BackKey.h"
#include "ui/CMAnimUIObjectScript.h"

namespace casmora {

DESCRIBE(GameSelectionUIScript) {
  Field("menuTitle", &GameSelectionUIScript::menuTitle);
  Field("backButton", &GameSelectionUIScript::backButton);
  Field("renovationButton", &GameSelectionUIScript::renovationButton);
  Field("stagingButton", &GameSelectionUIScript::stagingButton);
  Field("propButton", &GameSelectionUIScript::propButton);
  Field("renovationNotification", &GameSelectionUIScript::renovationNotification);
  Field("stagingNotification", &GameSelectionUIScript::stagingNotification);
  Field("propNotification", &GameSelectionUIScript::propNotification);
  Field("techSelectionScrollPanel", &GameSelectionUIScript::techSelectionScrollPanel);
  Field("renoSelectionScrollPanel", &GameSelectionUIScript::renoSelectionScrollPanel);
  Field("propSelection", &GameSelectionUIScript::propSelection);
  Field("techButton", &GameSelectionUIScript::techButtons);
  Field("renoButton", &GameSelectionUIScript::renoButtons);
  Field("mutualCostPanel", &GameSelectionUIScript::mutualCostPanel);
  Field("confirmRow", &GameSelectionUIScript::confirmRow);
  Field("confirmStyleUIScript", &GameSelectionUIScript::confirmStyleUIScript);
  Field("stagingMenu", &GameSelectionUIScript::stagingMenu);
  Field("neighborhoodInfo", &GameSelectionUIScript::neighborhoodInfo);
  Action("ShowTab", &GameSelectionUIScript::ShowTab);
  Action("Cancel", &GameSelectionUIScript::Cancel);
  Action("Exit", &GameSelectionUIScript::Exit);
}

namespace {

constexpr const char* kBackKey = "GameSelectionUIScript_Cancel";
constexpr size_t kCategoryLetters = 3;
constexpr float kFlick = 1.5f;  // screen widths a second

GameUIScript& Screen() {
  return *GameUIScript::S();
}
const Template& Layout() {
  return *HouseScene::S()->currentTemplate;
}

// An id that isn't found gives the second text, which is empty unless the caller passes one.
std::string NameOfAbility(const std::string& id, std::string_view otherwise = "") {
  const Ability* ability = FindAbility(id);
  return ability ? ability->AbilityName() : std::string(otherwise);
}

}  // namespace

void GameSelectionUIScript::OnCreate() {
  stagingMenu->stepped.Add([] { BackKey::Queue(kBackKey); }, this);
  Get<GestureListener>()->onDrag.Add([this](const Gesture& gesture) { Swipe(gesture); }, this);
}

void GameSelectionUIScript::OnEnable() {
  // Close leaves the menu marked as closing and deaf to taps; both are undone here for the next
  // opening.
  closing_ = false;
  Get<CanvasGroup>()->interactable = true;
  // It covers what the house leaves free.
  RectTransform::Of(*this)->SetAnchorMax({ViewportShift::FullShift(), 1});
  PlayUISound(UISoundType::SIDEBAR_RENOVATE);
  Get<CMAnimUIObjectScript>()->PlayObjectAppearAnim();
  BackKey::Add(
      kBackKey, [this] { Cancel(); }, this);
}

// ---- Tabs

void GameSelectionUIScript::ShowTab(ConstructionState state) {
  // The whole switch waits in the callback, so nothing changes until the staging page lets go. The
  // back key is dropped before the new tab is set up, because that may queue it again for itself.
  stagingMenu->stagingPage->AskToLeave([this, state] {
    CloseCard();
    HouseScene::S()->highlight->HideHighlighted();
    Screen().PreviewJobs(true);
    BackKey::Dequeue(kBackKey);
    DoSetupTechSelection(state);
  });
}

void GameSelectionUIScript::ShowPanel(const Component* panel) {
  // Null stands for staging: it equals none of the three panels, so the loop below switches them
  // all off. The staging menu is closed in every case, so it must be opened after this call, as
  // DoSetupTechSelection does.
  const bool isStaging = !panel, isDecor = panel == propSelection.Get();
  stagingMenu->Close();
  neighborhoodInfo->ShowAvgIncome();
  neighborhoodInfo->SetActive(!isDecor);
  for (Component* one : std::initializer_list<Component*>{
           techSelectionScrollPanel.Get(), renoSelectionScrollPanel.Get(), propSelection.Get()})
    one->SetActive(one == panel);
  const bool hasStaging = Screen().CurrentRoomHasStaging(), hasDecor = Screen().CurrentRoom() == 0;
  // A lone renovation tab would leave nothing to switch to, so it shows only beside another one.
  renovationButton->SetActive(hasStaging || hasDecor);
  stagingButton->SetActive(hasStaging);
  propButton->SetActive(hasDecor);
  // The tab in use can't be tapped; renovation is in use when neither of the others is.
  renovationButton->SetInteractable(isStaging || isDecor);
  stagingButton->SetInteractable(!isStaging);
  propButton->SetInteractable(!isDecor);
}

// ---- Skills

void GameSelectionUIScript::DoSetupTechSelection(ConstructionState state, const std::string& filterSkill) {
  if (state == ConstructionState::Prop) return ShowDecor();
  // A room without staging falls back on the abilities even when staging was asked for.
  if (state != ConstructionState::Staging || !Screen().CurrentRoomHasStaging())
    return ShowAbilities(filterSkill);
  ShowPanel(nullptr);
  stagingMenu->Open();
}

void GameSelectionUIScript::ShowDecor() {
  // Decor counts as the first level without a filter, so one step back from here leaves the menu.
  level_ = RenovationUILevel::Tech;
  filter_.clear();
  menuTitle->SetText(GameText("prop_inventory_header"));
  backButton->SetActive(false);
  mutualCostPanel->SetActive(false);
  ShowPanel(propSelection.Get());
  propSelection->Show();
}

void GameSelectionUIScript::ShowAbilities(const std::string& filterSkill) {
  level_ = RenovationUILevel::Tech;
  filter_ = filterSkill;
  const std::string title = GameText("construction");
  // The filter "abc" looks up the ability "abc00000"; if there is none, the general title stands.
  menuTitle->SetText(filter_.empty() ? title : NameOfAbility(filter_ + "00000", title));
  backButton->SetActive(!filter_.empty());
  mutualCostPanel->SetActive(false);
  ShowPanel(techSelectionScrollPanel.Get());
  UpdateSkillNotifications();
  techButtons.Fill(FindRoomAbilities(*Screen().currentSaveState, Layout(), Screen().CurrentRoom(), filter_),
                   [this](SelectionTabScript& tab, const RoomAbility& ability) {
                     tab.Owner()->name = ability.ability->id;
                     tab.Setup(ability);
                     // The tap keeps its own copy of the ability, so it doesn't depend on the list
                     // that the rows were filled from.
                     SetTap(*tab.button, [this, ability] { ChooseAbility(ability); });
                   });
  techSelectionScrollPanel->SetVerticalPosition(1);
  KeepBackKey();
}

void GameSelectionUIScript::ChooseAbility(const RoomAbility& ability) {
  // The latch drops further taps for as long as the screen holds it, so that one tap can't open
  // two pages.
  if (Screen().ChoosingTech()) return;
  Screen().LatchChoosingTech();
  PlayUISound(UISoundType::SIDEBAR_SWAP_TECHNOLOGY);
  // The order matters: a category opens whether or not it is owned, by filling this page again
  // under its first three letters. Only then does a missing ability lead to an explanation, and an
  // owned one to its cards.
  if (ability.IsCategory()) return ShowAbilities(ability.ability->id.substr(0, kCategoryLetters));
  if (!ability.isOwned) return ShowWayTo(ability.ability->id, ability.ability->AbilityName());
  SetupRenovation(ability.place, ability.style);
}

// ---- Styles and materials

void GameSelectionUIScript::ShowPlace(const IRenovation& place) {
  // A tap in the house came through no category, so the way back leads to the full list.
  filter_.clear();
  SetupRenovation(place, -1);
}

void GameSelectionUIScript::SetupRenovation(const IRenovation& place, int style) {
  // Stored first, because the highlight and ChoicesHere both read the place from here.
  place_ = place;
  backButton->SetActive(true);
  mutualCostPanel->SetActive(true);
  ShowPanel(renoSelectionScrollPanel.Get());
  HighlightPlace();
  if (style < 0) return ShowStyles();
  // The style was given, so no style page lies behind the materials and Cancel goes straight to
  // the abilities.
  hasStyles_ = false;
  ShowMaterials(style);
}

void GameSelectionUIScript::HighlightPlace() const {
  HouseScene::S()->highlight->HighlightCollection(place_.type, place_.room, place_.set);
}

void GameSelectionUIScript::ShowStyles() {
  std::vector<RenovationChoice> styles = ChoicesHere().Styles();
  // Set before a single style is passed over. With one style the materials open at once, and
  // Cancel must skip the style page, which would only lead forward again.
  hasStyles_ = styles.size() > 1;
  if (styles.size() == 1) return ShowMaterials(styles[0].Style());
  ShowCards(std::move(styles), RenovationUILevel::Renovation);
}

void GameSelectionUIScript::ShowMaterials(int style) {
  ShowCards(ChoicesHere().Materials(style), RenovationUILevel::Material);
}

void GameSelectionUIScript::ShowCards(std::vector<RenovationChoice> choices, RenovationUILevel level) {
  level_ = level;
  choices_ = std::move(choices);
  // The open card has to be closed before the rows are filled again, because chosen_ still counts
  // in the former list.
  CloseCard();
  renoButtons.Fill(choices_.size(), [this](SelectionButtonScript& card, size_t index) {
    card.Owner()->name = choices_[index].abilityID;
    card.Setup(choices_[index]);
    // The tap keeps an index into choices_, so the list and the rows must be replaced together, as
    // they are here.
    SetTap(*card.button, [this, index] { ChooseCard(index); });
  });
  renoSelectionScrollPanel->SetVerticalPosition(1);
  KeepBackKey();
  // Title and costs are taken from the first card, so an empty list leaves both as they were.
  if (choices_.empty()) return;
  menuTitle->SetText(NameOfAbility(GameUtility::SkillOf(choices_[0].abilityID) + "000"));
  mutualCostPanel->Setup(choices_[0]);
}

void GameSelectionUIScript::ChooseCard(size_t card) {
  if (Screen().ChoosingTech() || static_cast<int>(card) == chosen_) return;
  // A locked card is explained and never opened. Of the rest, one with a further choice leads on
  // to its materials, and the others unfold in place.
  if (choices_[card].lock != RenovationChoice::Lock::None) return ExplainLock(choices_[card]);
  PlayUISound(UISoundType::SIDEBAR_SWAP_CATEGORY);
  if (choices_[card].hasChoice) {
    Screen().LatchChoosingTech();
    return ShowMaterials(choices_[card].Style());
  }
  OpenCard(card);
}

void GameSelectionUIScript::OpenCard(size_t card, int color) {
  // Must come before Setup below: it cancels the pending choice and would wipe out the new one.
  CloseCard();
  chosen_ = static_cast<int>(card);
  const RenovationChoice& choice = choices_[card];
  mutualCostPanel->Setup(choice);
  SelectionButtonScript& shown = *renoButtons[card];
  const int runningSlot = ChoicesHere().RunningSlot();
  // While a job runs here nothing is tried out: there is no pending choice and there are no
  // colours, only the row that rushes or collects.
  if (runningSlot < 0) {
    confirmStyleUIScript->Setup(choice);
    ShowColors(shown, color);
  }
  confirmRow->SetActive(true);
  // Moved to the end first, so that the card's index is read without the row before it. With the
  // row at 1 and the card at 3, the card moves up to 2 and the row lands at 3, right below it;
  // otherwise it would land one place too low.
  confirmRow->Owner()->SetAsLastSibling();
  confirmRow->Owner()->SetSiblingIndex(shown.Owner()->SiblingIndex() + 1);
  confirmRow->Setup(choice, runningSlot);
  renoSelectionScrollPanel->ScrollTo(*RectTransform::Of(*confirmRow));
}

// Whoever picks colours for a slot isn't about to start: their list takes the room of the button.
void GameSelectionUIScript::ShowColors(SelectionButtonScript& card, int color) {
  card.colors->colorTypeSample->unfolded = [this](bool isOpen) { confirmRow->SetActive(!isOpen); };
  auto tryColor = [this, &card](int tried) {
    // The colour goes into the pending look first, since the predicted value is read from there.
    // OpenCard has set that choice up before the colours are shown.
    confirmStyleUIScript->UpdateColorIndex(tried);
    card.ShowPotentialValue(confirmStyleUIScript->PendingRenovation()->look);
  };
  card.ShowColors(tryColor, color);
}

// What opens it, or who works there: a finished job is collected.
void GameSelectionUIScript::ExplainLock(const RenovationChoice& choice) {
  if (choice.lock != RenovationChoice::Lock::Busy) return ShowWayTo(choice.abilityID, choice.Name());
  // The slot is looked up before the screen is cancelled, then its timer is tapped as if in the
  // house.
  const int slot = ChoicesHere().RunningSlot();
  Screen().Cancel();
  HouseScene::S()->timers->Tap(slot);
}

// Back from its colours; the room looks as before.
void GameSelectionUIScript::CloseCard() {
  // Works without an open card too: Cancel then finds nothing pending, and chosen_ is −1.
  confirmStyleUIScript->Cancel();
  confirmRow->SetActive(false);
  if (chosen_ >= 0 && renoButtons[static_cast<size_t>(chosen_)])
    renoButtons[static_cast<size_t>(chosen_)]->HideColors();
  chosen_ = -1;
}

RenovationChoices GameSelectionUIScript::ChoicesHere() const {
  return {place_, *Screen().currentSaveState, Layout()};
}

void GameSelectionUIScript::OnDisable() {
  closing_ = false;
  // Its key may lie below that of a menu which has opened meanwhile.
  BackKey::Remove(kBackKey);
}

// ---- The way back

GameSelectionUIScript::RenovationUILevel GameSelectionUIScript::Level() const {
  // Color is never stored in level_; an open card stands for it, so closing the card brings back
  // the level of the page below.
  return chosen_ >= 0 ? RenovationUILevel::Color : level_;
}

std::function<void()> GameSelectionUIScript::WayBack() {
  if (propSelection->Owner()->IsActiveSelf()) return [this] { ShowDecor(); };  // with what was just bought
  if (stagingMenu->Owner()->IsActiveSelf()) {
    // The staging menu's own way back is fetched now, while its page is still known. When it runs,
    // ShowPanel comes first, since that closes the staging menu.
    return [this, goBack = stagingMenu->WayBack()] {
      ShowPanel(nullptr);
      goBack();
    };
  }
  if (Level() == RenovationUILevel::Tech) return [this, filter = filter_] { ShowAbilities(filter); };
  const auto& pending = confirmStyleUIScript->PendingRenovation();
  const int color =
      pending ? GameUtility::ExtractCollectionMaterialColor(pending->look.collection).color : -1;
  // All is captured by value, because the members will have changed by the time this is called.
  // The style comes from the first card, as the cards of a material page share it.
  return [this, place = place_, style = choices_.empty() ? -1 : choices_[0].Style(), level = level_,
          hasStyles = hasStyles_, card = chosen_, color, filter = filter_] {
    filter_ = filter;
    SetupRenovation(place, level == RenovationUILevel::Material ? style : -1);
    // SetupRenovation clears this when it is given a style, so the old value is put back
    // afterwards; without it Cancel would skip the style page.
    hasStyles_ = hasStyles;
    const auto again = static_cast<size_t>(card);
    // With no card chosen, −1 has become a huge unsigned number and fails the size test. The test
    // also covers a list that has grown shorter, and the lock one that has changed meanwhile.
    if (again < choices_.size() && choices_[again].lock == RenovationChoice::Lock::None)
      OpenCard(again, color);
  };
}

void GameSelectionUIScript::Cancel() {
  if (closing_) return;
  if (stagingMenu->Owner()->IsActiveSelf()) return StepBackFromStaging();
  // Taken off before the step; the page that comes next queues it again if it needs it.
  BackKey::Dequeue(kBackKey);
  switch (Level()) {
    case RenovationUILevel::Color:
      CloseCard();
      Screen().PreviewJobs(true);
      HighlightPlace();
      return KeepBackKey();
    case RenovationUILevel::Material:
      // If the style page was passed over, the materials lead back to the abilities just as the
      // styles do.
      if (hasStyles_) return ShowStyles();
      [[fallthrough]];
    case RenovationUILevel::Renovation:
      HouseScene::S()->highlight->HideHighlighted();
      return ShowAbilities(filter_);
    case RenovationUILevel::Tech:
      // A category leads back to the full list, and the full list out of the menu.
      return filter_.empty() ? Screen().Cancel() : ShowAbilities("");
  }
}

void GameSelectionUIScript::Exit() {
  stagingMenu->stagingPage->AskToLeave([] { Screen().Cancel(); });
}

// A flick sends it back over the edge that it came from.
void GameSelectionUIScript::Swipe(const Gesture& gesture) {
  // Compares the movement with what a flick covers in one frame: on a screen 1000 wide, with a
  // frame of 0.02 s, that is 1.5 * 1000 * 0.02 = 30 to the left. It must also be more than twice
  // the vertical movement, so scrolling a list doesn't count.
  const float left = -gesture.movement.x, least = kFlick * Graphics::Size().x * Clock::Delta();
  const bool isFlick = left > least && left > 2 * std::abs(gesture.movement.y);
  if (!isFlick || closing_ || !Screen().IsScreenFree()) return;
  const RectTransform& menu = *RectTransform::Of(*this);
  // What counts is where the drag began, not where the finger is by now.
  const auto start = menu.GetCanvas()->ScreenToLocal(gesture.startPosition, menu);
  if (start && menu.GetRect().Contains(*start)) Exit();
}

// It may ask first; that question's back key then lies over this one.
void GameSelectionUIScript::StepBackFromStaging() {
  if (stagingMenu->IsAtStart()) return Screen().Cancel();
  BackKey::Queue(kBackKey);
  stagingMenu->StepBack();
  if (stagingMenu->IsAtStart()) BackKey::Dequeue(kBackKey);
}

void GameSelectionUIScript::Close(std::function<void()> closed) {
  // Sets the flag and tests its old value in one go: a second call while the menu is closing does
  // nothing, and its callback is dropped.
  if (std::exchange(closing_, true)) return;
  BackKey::Dequeue(kBackKey);
  Get<CanvasGroup>()->interactable = false;
  CloseCard();
  Get<CMAnimUIObjectScript>()->PlayObjectDisappearAnim(std::move(closed));
}

// On the first page the key is the house screen's.
void GameSelectionUIScript::KeepBackKey() const {
  if (Level() != RenovationUILevel::Tech || !filter_.empty()) BackKey::Queue(kBackKey);
}

// ---- News

bool GameSelectionUIScript::UpdateSkillNotifications() {
  const auto& news = NewSkillColors().NewSkillColors();
  const std::vector<std::string> skills = Screen().GetCurrentRoomConstructionSkills();
  // Colours count in two ways: staging ones by the kind of room, all others by whether the room
  // uses their skill.
  const bool isAnyNew = std::ranges::any_of(news, [&](const SkillColorPtr& color) {
    return !color->IsStaging() && std::ranges::find(skills, color->skillName) != skills.end();
  });
  const int room = Screen().CurrentRoom();
  // Room 0 has no entry in roomTypes, so its kind stays empty and staging is never new there.
  const std::string kind = room > 0 ? Layout().roomTypes.at(static_cast<size_t>(room) - 1).roomType : "";
  const bool isStagingNew = std::ranges::any_of(news, [&](const SkillColorPtr& color) {
    return color->IsStaging() && !kind.empty() && color->room == kind;
  });
  const bool isDecorNew = The<AnchoredPropSystem>().newProps.GetNumNewProps() > 0;
  // Each badge exists twice, on the menu's tab and on the house screen, and both must show the
  // same.
  for (const auto& badge : {renovationNotification, Screen().renovationNotification})
    badge->ToggleNotificationIcon(isAnyNew);
  for (const auto& badge : {stagingNotification, Screen().stagingNotification})
    badge->ToggleNotificationIcon(isStagingNew);
  for (const auto& badge : {propNotification, Screen().propNotification})
    badge->ToggleNotificationIcon(isDecorNew);
  return isAnyNew || isStagingNew || isDecorNew;
}

}  // namespace casmora
