#include "houseui/menu/GameSelectionUIScript.h"

#include "core/GameTextManager.h"
#include "core/SkillIds.h"
#include "data/SkillColor.h"
#include "engine/ui/CanvasGroup.h"
#include "house/GameManagerScript.h"
#include "houseui/GameUIScript.h"
#include "hub/Abilities.h"
#include "hub/AssetManager.h"
#include "hub/AudioManager.h"
#include "hub/ManagerScript.h"
#include "hub/PlayerRecords.h"
#include "ui/BackButtonManager.h"
#include "ui/CMAnimUIObjectScript.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(GameSelectionUIScript) {
  Field("menuTitle", &GameSelectionUIScript::menuTitle);
  Field("backButton", &GameSelectionUIScript::backButton);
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
  Action("Cancel", &GameSelectionUIScript::Cancel);
}

namespace {

constexpr const char* kBackKey = "GameSelectionUIScript_Cancel";
constexpr size_t kCategoryLetters = 3;
constexpr int kStoreShelfOfSkills = 4;

GameUIScript& Screen() {
  return *GameUIScript::S();
}
const Template& Layout() {
  return *GameManagerScript::S()->currentTemplate;
}

std::string NameOfAbility(const std::string& id, std::string_view otherwise = "") {
  const Ability* ability = FindAbility(id);
  return ability ? ability->AbilityName() : std::string(otherwise);
}

}  // namespace

void GameSelectionUIScript::OnCreate() {
  stagingMenu->stepped.Add([] { BackButtonManager::S()->QueueBackButton(kBackKey); }, this);
}

void GameSelectionUIScript::OnEnable() {
  closing_ = false;
  Get<CanvasGroup>()->interactable = true;
  // It covers what the house leaves free.
  RectTransform::Of(*this)->SetAnchorMax({ViewportShift::FullShift(), 1});
  AudioManager::Play(AudioManager::UISoundType::SIDEBAR_RENOVATE);
  Get<CMAnimUIObjectScript>()->PlayObjectAppearAnim();
  if (auto* back = BackButtonManager::S())
    back->AddBackButton(
        kBackKey, [this] { Cancel(); }, this);
}

// ---- Skills

void GameSelectionUIScript::DoSetupTechSelection(ConstructionState state, const std::string& filterSkill) {
  if (state == ConstructionState::Prop) return ShowDecor();
  if (state != ConstructionState::Staging || !Screen().CurrentRoomHasStaging())
    return ShowAbilities(filterSkill);
  ShowPanel(nullptr);
  stagingMenu->Open();
}

void GameSelectionUIScript::ShowDecor() {
  level_ = RenovationUILevel::Tech;
  filter_.clear();
  menuTitle->SetText(GameTextManager::GetTextStatic("prop_inventory_header", "EXTERIOR DECOR"));
  backButton->SetActive(false);
  mutualCostPanel->SetActive(false);
  ShowPanel(propSelection.Get());
  propSelection->Show();
}

void GameSelectionUIScript::ShowAbilities(const std::string& filterSkill) {
  level_ = RenovationUILevel::Tech;
  filter_ = filterSkill;
  const std::string title = GameTextManager::GetTextStatic("construction", "Construction");
  menuTitle->SetText(filter_.empty() ? title : NameOfAbility(filter_ + "00000", title));
  backButton->SetActive(!filter_.empty());
  mutualCostPanel->SetActive(false);
  ShowPanel(techSelectionScrollPanel.Get());
  UpdateSkillNotifications();
  techButtons.Fill(FindRoomAbilities(*Screen().currentSaveState, Layout(), Screen().CurrentRoom(), filter_),
                   [this](SelectionTabScript& tab, const RoomAbility& ability) {
                     tab.Owner()->name = ability.ability->id;
                     tab.Setup(ability);
                     SetTap(*tab.button, [this, ability] { ChooseAbility(ability); });
                   });
  techSelectionScrollPanel->SetVerticalPosition(1);
  KeepBackKey();
}

void GameSelectionUIScript::ChooseAbility(const RoomAbility& ability) {
  if (Screen().ChoosingTech()) return;
  Screen().LatchChoosingTech();
  AudioManager::Play(AudioManager::UISoundType::SIDEBAR_SWAP_TECHNOLOGY);
  if (ability.IsCategory()) return ShowAbilities(ability.ability->id.substr(0, kCategoryLetters));
  if (!ability.isOwned)
    return ManagerUIScript::S()->ToggleStore(kStoreShelfOfSkills, GameUtility::SkillOf(ability.ability->id));
  Screen().currentSetType = ability.place.set;
  SetupRenovation(ability.place.room, {.collection = ability.style}, ability.place.type);
}

// ---- Styles and materials

void GameSelectionUIScript::SetupRenovation(int room, const Direct& direct, int type) {
  const bool isFurniture = static_cast<RenovatedElement>(type) == RenovatedElement::Furniture;
  Screen().currentCollectionType = type;
  place_ = {.room = room, .type = type, .set = isFurniture ? Screen().currentSetType : -1};
  backButton->SetActive(true);
  mutualCostPanel->SetActive(true);
  ShowPanel(renoSelectionScrollPanel.Get());
  GameManagerScript::S()->highlight->HighlightCollection(type, room, place_.set);
  if (direct.collection >= 0 && !isFurniture) {
    hasStyles_ = false;
    ShowMaterials(direct.collection);
    if (direct.card >= 0 && direct.card < static_cast<int>(choices_.size()))
      ChooseCard(static_cast<size_t>(direct.card));
  } else {
    ShowStyles();
  }
}

void GameSelectionUIScript::ShowStyles() {
  std::vector<RenovationChoice> styles = ChoicesHere().Styles();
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
  CloseCard();
  renoButtons.Fill(choices_.size(), [this](SelectionButtonScript& card, size_t index) {
    card.Owner()->name = choices_[index].abilityID;
    card.Setup(choices_[index]);
    SetTap(*card.button, [this, index] { ChooseCard(index); });
  });
  renoSelectionScrollPanel->SetVerticalPosition(1);
  KeepBackKey();
  if (choices_.empty()) return;
  menuTitle->SetText(NameOfAbility(GameUtility::SkillOf(choices_[0].abilityID) + "000"));
  mutualCostPanel->Setup(choices_[0]);
}

void GameSelectionUIScript::ChooseCard(size_t card) {
  if (Screen().ChoosingTech() || static_cast<int>(card) == chosen_) return;
  AudioManager::Play(AudioManager::UISoundType::SIDEBAR_SWAP_CATEGORY);
  const RenovationChoice choice = choices_[card];
  if (choice.hasChoice) {
    Screen().LatchChoosingTech();
    return ShowMaterials(choice.Style());
  }
  CloseCard();
  chosen_ = static_cast<int>(card);
  mutualCostPanel->Setup(choice);
  confirmStyleUIScript->Setup(choice);
  SelectionButtonScript& shown = *renoButtons[card];
  shown.ShowColors([this, &shown](int color) {
    confirmStyleUIScript->UpdateColorIndex(color);
    shown.ShowPotentialValue(confirmStyleUIScript->PendingRenovation()->look);
  });
  confirmRow->SetActive(true);
  confirmRow->Owner()->SetAsLastSibling();
  confirmRow->Owner()->SetSiblingIndex(shown.Owner()->SiblingIndex() + 1);
  confirmRow->Setup(choice, ChoicesHere().RunningSlot());
  renoSelectionScrollPanel->ScrollTo(*RectTransform::Of(*confirmRow));
}

// Back from its colours; the room looks as before.
void GameSelectionUIScript::CloseCard() {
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
  if (auto* back = BackButtonManager::S()) std::erase(back->CurrentBackButtonQueue, kBackKey);
}

// ---- The way back

GameSelectionUIScript::RenovationUILevel GameSelectionUIScript::Level() const {
  return chosen_ >= 0 ? RenovationUILevel::Color : level_;
}

GameSelectionUIScript::Direct GameSelectionUIScript::Page() const {
  if (level_ != RenovationUILevel::Material || choices_.empty()) return {};
  return {.collection = choices_[0].Style(), .card = chosen_};
}

void GameSelectionUIScript::Cancel() {
  if (closing_) return;
  if (stagingMenu->Owner()->IsActiveSelf()) return StepBackFromStaging();
  BackButtonManager::S()->DequeueBackButton(kBackKey);
  switch (Level()) {
    case RenovationUILevel::Color:
      CloseCard();
      Screen().PreviewJobs(true);
      return KeepBackKey();
    case RenovationUILevel::Material:
      if (hasStyles_) return ShowStyles();
      [[fallthrough]];
    case RenovationUILevel::Renovation:
      GameManagerScript::S()->highlight->HideHighlighted();
      return ShowAbilities(filter_);
    case RenovationUILevel::Tech:
      return filter_.empty() ? Screen().Cancel() : ShowAbilities("");
  }
}

// It may ask first; that question's back key then lies over this one.
void GameSelectionUIScript::StepBackFromStaging() {
  if (stagingMenu->IsAtStart()) return Screen().Cancel();
  BackButtonManager::S()->QueueBackButton(kBackKey);
  stagingMenu->StepBack();
  if (stagingMenu->IsAtStart()) BackButtonManager::S()->DequeueBackButton(kBackKey);
}

void GameSelectionUIScript::Close(std::function<void()> closed) {
  if (std::exchange(closing_, true)) return;
  BackButtonManager::S()->DequeueBackButton(kBackKey);
  Get<CanvasGroup>()->interactable = false;
  CloseCard();
  Get<CMAnimUIObjectScript>()->PlayObjectDisappearAnim(std::move(closed));
}

// On the first page the key is the house screen's.
void GameSelectionUIScript::KeepBackKey() const {
  if (Level() != RenovationUILevel::Tech || !filter_.empty())
    BackButtonManager::S()->QueueBackButton(kBackKey);
}

void GameSelectionUIScript::ShowPanel(const Component* panel) {
  stagingMenu->Close();
  neighborhoodInfo->ShowAvgIncome();
  neighborhoodInfo->SetActive(panel != propSelection.Get());
  for (Component* one : std::initializer_list<Component*>{
           techSelectionScrollPanel.Get(), renoSelectionScrollPanel.Get(), propSelection.Get()})
    one->SetActive(one == panel);
}

// ---- News

bool GameSelectionUIScript::UpdateSkillNotifications() {
  const auto& news = NewSkillColors().NewSkillColors();
  const std::vector<std::string> skills = Screen().GetCurrentRoomConstructionSkills();
  const bool isAnyNew = std::ranges::any_of(news, [&](const SkillColorPtr& color) {
    return !color->IsStaging() && std::ranges::find(skills, color->skillName) != skills.end();
  });
  const int room = Screen().CurrentRoom();
  const std::string kind = room > 0 ? Layout().roomTypes.at(static_cast<size_t>(room) - 1).roomType : "";
  const bool isStagingNew = std::ranges::any_of(news, [&](const SkillColorPtr& color) {
    return color->IsStaging() && !kind.empty() && color->room == kind;
  });
  Screen().renovationNotification->ToggleNotificationIcon(isAnyNew);
  Screen().stagingNotification->ToggleNotificationIcon(isStagingNew);
  return isAnyNew || isStagingNew;
}

}  // namespace casmora
