/*
 * Works out how far a skill has come from the player's stored row and the experience tables. Of
 * copies the level, FindNeeded looks up what that level asks and whether it is the last, and only
 * then is the gained experience counted back from what is missing. NextLevel reuses the lookup for
 * one level further.
 */
#include "renovation/SkillProgress.h"

#include <algorithm>

#include "core/GameText.h"
#include "core/SkillIds.h"
#include "data/ProgressionTables.h"
#include "data/SkillTreeRow.h"
#include "hub/Abilities.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"

namespace casmora {

// Level 1 of a tier 2 skill reads row 4, unless it is a staging skill, which reads row 1.
int SkillProgress::FirstRow(const Ability& ability) {
  return !GameUtility::IsStaging(ability.id) && ability.tier >= 2 ? 3 : 0;
}

SkillProgress SkillProgress::Of(const std::string& abilityId) {
  SkillProgress progress{.skillId = GameUtility::SkillTrainedBy(abilityId)};
  const auto& skills = PlayerSkills();
  auto known = skills.find(progress.skillId);
  if (known == skills.end()) return progress;
  const SkillTreeGlobalInfo& info = known->second.skillTreeGlobalInfo;
  progress.level = info.currentLevel;
  progress.FindNeeded();
  progress.isMax |= info.expToNextLevel >= kMaxed;
  // With 200 needed and 130 missing, 70 are gained. The floor of 0 covers a row that has more
  // missing than the table asks.
  if (!progress.isMax) progress.experience = std::max<int64_t>(progress.needed - info.expToNextLevel, 0);
  return progress;
}

SkillProgress SkillProgress::NextLevel() const {
  SkillProgress next{.skillId = skillId, .level = level + 1};
  next.FindNeeded();
  return next;
}

void SkillProgress::FindNeeded() {
  const auto& abilities = Abilities();
  auto ability = abilities.find(GameUtility::AbilityOf(skillId, level));
  isMax = ability == abilities.end();
  if (isMax) return;
  const auto& table = PlayerProgress::TableLevelExpOf(ability->second);
  int row = level + FirstRow(ability->second);
  isMax = row >= static_cast<int>(table.size()) - kRowsOfMax;
  // At least 1, because Fill divides by it.
  if (!isMax) needed = std::max<int64_t>(table[static_cast<size_t>(row)].expNeeded, 1);
}

float SkillProgress::Fill() const {
  if (isMax) return 1;
  return std::min(static_cast<float>(experience) / static_cast<float>(needed), 1.0f);
}

std::string SkillProgress::Label() const {
  if (level == 0) return GameText("locked");
  if (isMax) return GameText("maxText");
  return fmt::format("{} {}", GameText("level"), level);
}

}  // namespace casmora
