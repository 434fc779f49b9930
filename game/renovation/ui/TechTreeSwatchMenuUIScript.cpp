/*
 * Lists the materials of one skill by level and puts the chosen one on the large card.
 * SetupMaterialCards builds the list from the player's skill row and the catalogue, fills the
 * level buttons from it and makes the first choice; later choices come from taps, through Select.
 * Buttons and materials share one index, so the two have to be filled together. The free reset
 * timer is independent of this and is refreshed on update.
 */
#include "renovation/ui/TechTreeSwatchMenuUIScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/MetaData.h"
#include "data/PlayerFacts.h"
#include "data/SkillTreeRow.h"
#include "hub/Abilities.h"
#include "hub/Catalogue.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(TechTreeSwatchMenuUIScript) {
  Field("titleText", &TechTreeSwatchMenuUIScript::titleText);
  Field("freeResetTimerText", &TechTreeSwatchMenuUIScript::freeResetTimerText);
  Field("freeResetInfoParent", &TechTreeSwatchMenuUIScript::freeResetInfoParent);
  Field("card", &TechTreeSwatchMenuUIScript::card);
  Field("levelList", &TechTreeSwatchMenuUIScript::levelList);
  Field("level", &TechTreeSwatchMenuUIScript::levels);
}

namespace {

// Some lists begin with "nothing", which belongs to no level; a list of one serves them all.
std::optional<size_t> MaterialAt(const std::vector<std::string>& materials, size_t level) {
  if (materials.empty()) return std::nullopt;
  // With {"", "a", "b"}, level 0 gives place 1 and level 1 gives place 2, while level 2 would need
  // place 3 and gets nothing.
  if (materials.size() == 1) return 0;
  size_t place = level + (materials.front().empty() ? 1 : 0);
  return place < materials.size() ? std::optional(place) : std::nullopt;
}

}  // namespace

std::vector<SkillMaterial> TechTreeSwatchMenuUIScript::MaterialsOf(const std::string& skillName) {
  std::vector<SkillMaterial> materials;
  const auto& skills = PlayerSkills();
  auto skill = skills.find(skillName);
  const MetaDataRow* row = Catalogue::FindMatchingMetaData(skillName);
  if (skill == skills.end() || !row) return materials;
  for (size_t level = 0; level < skill->second.skillTreeLevelInfo.size(); ++level) {
    const int number = static_cast<int>(level) + 1;
    const MetaDataType* type = Catalogue::GetDefaultCollection(*row, skillName, number);
    if (!type) {
      log::Warning("Failed to get default collection for abilityID {}",
                   GameUtility::AbilityOf(skillName, number));
      continue;
    }
    auto index = MaterialAt(type->materialTypes, level);
    // Levels without a type or a matching required ID are left out, so an index into the result
    // can be lower than the level it stands for. skillLevel carries the real number, counted from
    // 1.
    if (!index || *index >= type->requiredIDs.size()) continue;
    materials.push_back({{.skillId = skillName, .skillLevel = number},
                         type,
                         *index,
                         RenovationType::Size::XLarge,
                         row->renovationCapability});
  }
  return materials;
}

void TechTreeSwatchMenuUIScript::SetupMaterialCards(const std::string& skillName) {
  const auto& abilities = Abilities();
  auto root = abilities.find(skillName + "000");
  titleText->SetText(root == abilities.end() ? "" : root->second.AbilityName());
  materials_ = MaterialsOf(skillName);
  // The first locked material is the next to reach, and the one before it gets selected: if index
  // 3 is the first locked, index 2 is chosen. If index 0 is locked, -1 is raised to 0; if none is
  // locked, next is the end and the last one is chosen.
  const auto next = std::ranges::find_if(materials_, &SkillMaterial::IsLocked);
  levels.Fill(materials_.size(), [this, next](SkillLevelButton& level, size_t index) {
    level.Setup(materials_[index], next == materials_.begin() + static_cast<ptrdiff_t>(index));
    SetTap(*level.button, [this, index] {
      PlayUISound(UISoundType::SELECT_ALT);
      Select(index);
    });
  });
  // The best one that he has.
  if (!materials_.empty()) Select(static_cast<size_t>(std::max<ptrdiff_t>(next - materials_.begin() - 1, 0)));
}

void TechTreeSwatchMenuUIScript::Select(size_t index) {
  card->Setup(materials_[index]);
  for (size_t i = 0; i < levels.size(); ++i) levels[i]->selection->SetActive(i == index);
  levelList->ScrollTo(*RectTransform::Of(*levels[index]));
}

void TechTreeSwatchMenuUIScript::OnUpdate() {
  if (!GameRuns()) return;  // drawn by itself
  const uint64_t end = ThisPlayer().swatchSeasonFreeResetEndTime, now = GameClock::Now();
  freeResetInfoParent->SetActive(now < end);
  // The times are unsigned, so the difference is taken only while the end lies ahead.
  if (now < end) freeResetTimerText->SetText(GameUtility::FormatTime(end - now));
}

}  // namespace casmora
