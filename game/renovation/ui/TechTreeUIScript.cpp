/*
 * Runs the station's screen, which switches between the stats and the skill tree and opens the
 * swatch menu. SelectTab fills the tree: SkillsOf gives the tab's skills, NearnessOf picks the one
 * for the hero icon, and the others go to the rows. A tap on an owned skill opens its swatches,
 * while one on another skill leads to the store and is remembered in wanted_, so that OnShow can
 * return to it. The landmark navigation is shown and hidden in step with the screen and the swatch
 * menu.
 */
#include "renovation/ui/TechTreeUIScript.h"

#include "core/Engine.h"
#include "core/SkillIds.h"
#include "data/ProgressionTables.h"
#include "data/SkillTreeRow.h"
#include "engine/ui/Arrival.h"
#include "hub/Abilities.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "liveops/InterfaceAnalytics.h"
#include "renovation/SkillProgress.h"
#include "renovation/SwatchSlots.h"
#include "ui/BackButtonManager.h"
#include "ui/BackKey.h"
#include "ui/hud/Menus.h"
#include "world/LandmarkPickerScript.h"

namespace casmora {

DESCRIBE(TechTreeUIScript) {
  Field("stats", &TechTreeUIScript::stats);
  Field("techTree", &TechTreeUIScript::techTree);
  Field("techTreeScrollRect", &TechTreeUIScript::techTreeScrollRect);
  Field("ConstructionTab", &TechTreeUIScript::ConstructionTab);
  Field("StagingTab", &TechTreeUIScript::StagingTab);
  Field("swatchMenuUIScript", &TechTreeUIScript::swatchMenuUIScript);
  Field("hero", &TechTreeUIScript::hero);
  Field("icon", &TechTreeUIScript::icons);
  Action("ShowTechTree", &TechTreeUIScript::ShowTechTree);
  Action("SelectTab", &TechTreeUIScript::SelectTab);
}

namespace {

constexpr const char* kBackKey = "TechTreeUIScript_ShowTechTree";
constexpr int kStoreShelfOfSkills = 4;

// To its next level. One with a place for a new colour comes before all others.
float NearnessOf(const std::string& skill) {
  const auto& owned = PlayerSkills();
  const auto row = owned.find(skill);
  // The values rank the skills for SelectTab: -2 if not owned, -1 at the highest level, otherwise
  // the fill of the progress bar, and 1 for a free swatch slot.
  if (row == owned.end()) return -2;
  if (std::ranges::any_of(row->second.skillTreeLevelInfo, [](const SkillTreeLevelInfoItem& level) {
        return SwatchSlots::FreeSlots(level) > 0;
      }))
    return 1;
  const SkillProgress progress = SkillProgress::Of(skill);
  return progress.isMax ? -1 : progress.Fill();
}

}  // namespace

void TechTreeUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  BackKey::Add(
      kBackKey, [this] { ShowTechTree(false); }, this);
  swatchMenuUIScript->AddHideListener([this] {
    if (!IsLeaving()) LandmarkNavigationUI::Setup(LandmarkType::renovationStation, *this);
  });
}

void TechTreeUIScript::ShowHide(bool show, Callback animAction) {
  HudMenuScript::ShowHide(show, std::move(animAction));
  // The navigation comes back only if the swatch menu isn't staying open; otherwise it is hidden,
  // as in ShowSwatches.
  if (show && swatchMenuUIScript->IsLeaving())
    return LandmarkNavigationUI::Setup(LandmarkType::renovationStation, *this);
  LandmarkNavigationUI::Hide();
  if (!show) BackKey::Dequeue(kBackKey);
}

void TechTreeUIScript::OnShow() {
  stats->SetActive(true);
  techTree->SetActive(false);
  // OnIconTapped leaves the skill here before the store opens. Taking it out and clearing it at
  // once means that a later show starts at the stats again.
  if (const std::string skill = std::exchange(wanted_, ""); !skill.empty()) ScrollToSkill(skill, false);
}

void TechTreeUIScript::ShowTechTree(bool show) {
  auto* back = BackButtonManager::S();
  stats->SetActive(!show);
  techTree->SetActive(show);
  Arrival::Of(show ? *techTree : *stats->Owner()).Come();
  PlayUISound(show ? UISoundType::SELECT_ALT : UISoundType::CLOSE_BACK);
  if (back) show ? back->QueueBackButton(kBackKey) : back->DequeueBackButton(kBackKey);
  if (!show) return;
  InterfaceAnalytics::RegisterSkillTreeOpen();
  SelectTab(TechTreeTabType::CONSTRUCTION);
}

// In the order in which designers have put them.
std::vector<std::string> TechTreeUIScript::SkillsOf(TechTreeTabType tab) {
  std::vector<const Ability*> roots;
  for (const auto& [id, ability] : Abilities()) {
    const std::string skill = GameUtility::SkillOf(id);
    // A tab lists root abilities, those of level 0. One whose id is its own categoryID is a group
    // and is left out, except for STG00, the skill that the staging styles train.
    const bool isGroup = id == ability.categoryID && skill != "STG00";
    if (ability.level == 0 && !isGroup && GameUtility::IsStaging(id) == (tab == TechTreeTabType::STAGING))
      roots.push_back(&ability);
  }
  std::ranges::stable_sort(roots, {}, [](const Ability* root) { return root->position.x; });
  std::vector<std::string> skills;
  for (const Ability* root : roots) skills.push_back(GameUtility::SkillOf(root->id));
  const auto& owned = PlayerSkills();
  // Owned skills move to the front, and both halves keep their order by x: A, B, C with B alone
  // owned becomes B, A, C.
  std::ranges::stable_partition(skills, [&](const std::string& skill) { return owned.contains(skill); });
  return skills;
}

void TechTreeUIScript::SelectTab(TechTreeTabType tab) {
  selected_ = tab;
  const bool isStaging = tab == TechTreeTabType::STAGING;
  ConstructionTab->SetSelected(!isStaging);
  StagingTab->SetSelected(isStaging);
  std::vector<std::string> skills = SkillsOf(tab);
  hero->SetActive(!skills.empty());
  if (!skills.empty()) {
    // Among equals max_element takes the first, so the order from SkillsOf decides. The skill is
    // then erased from the list, or it would appear both as the hero and in the rows.
    const auto next = std::ranges::max_element(skills, {}, NearnessOf);
    ShowIcon(*hero, *next);
    skills.erase(next);
  }
  icons.Fill(skills, [this](TechTreeIconScript& icon, const std::string& skill) { ShowIcon(icon, skill); });
  techTreeScrollRect->SetVerticalPosition(1);
  isStaging ? InterfaceAnalytics::RegisterSkillTreeStagingTab()
            : InterfaceAnalytics::RegisterSkillTreeRenovationTab();
}

void TechTreeUIScript::ShowIcon(TechTreeIconScript& icon, const std::string& skill) {
  icon.Setup(skill);
  // The tap reads the skill from the icon when it happens, so it follows a later Setup of the same
  // icon.
  SetTap(*icon.button, [this, &icon] { OnIconTapped(icon); });
}

void TechTreeUIScript::OnIconTapped(const TechTreeIconScript& tapped) {
  const std::string& skill = tapped.SkillID();
  PlayUISound(UISoundType::SELECT_ALT);
  if (selected_ == TechTreeTabType::STAGING) {
    InterfaceAnalytics::RegisterSkillTreeStagingClick(skill);
  } else {
    InterfaceAnalytics::RegisterSkillTreeRenovationClick(skill);
  }
  if (PlayerSkills().contains(skill)) return ShowSwatches(skill);
  wanted_ = skill;
  Hud::ToggleStore(kStoreShelfOfSkills, skill);
}

void TechTreeUIScript::ShowSwatches(const std::string& skill) {
  PlayUISound(UISoundType::SIDEBAR_RENOVATE);
  LandmarkNavigationUI::Hide();  // its card is wider
  swatchMenuUIScript->ShowHide(true);
  swatchMenuUIScript->SetupMaterialCards(skill);
}

void TechTreeUIScript::ScrollToSkill(const std::string& skillId, bool openSwatchMenu) {
  const std::string skill = GameUtility::SkillOf(skillId);
  // ShowTechTree selects the construction tab itself, so it has to run before the wanted tab is
  // selected.
  if (!techTree->IsActiveSelf()) ShowTechTree(true);
  SelectTab(GameUtility::IsStaging(skill) ? TechTreeTabType::STAGING : TechTreeTabType::CONSTRUCTION);
  for (size_t i = 0; i < icons.size(); ++i) {
    if (icons[i]->SkillID() == skill) techTreeScrollRect->ScrollTo(*RectTransform::Of(*icons[i]));
  }
  if (openSwatchMenu) ShowSwatches(skill);
}

}  // namespace casmora
