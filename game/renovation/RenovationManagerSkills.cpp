// The experience that jobs give, and what new levels of a skill bring.
#include <limits>

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/ProgressionTables.h"
#include "data/SkillColor.h"
#include "hub/Abilities.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "liveops/AnalyticsManager.h"
#include "progression/MissionSteps.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationManagerRunning.h"
#include "renovation/SkillProgress.h"
#include "ui/hud/Menus.h"

namespace casmora {
namespace {

using GameUtility::AbilityOf;

// The HUD shows one piece of news after the other.
void Tell(const SkillNews& news) {
  Hud::Prepare(news);
}

// False when the level doesn't exist or already has the colour, so callers tell news only for a
// real addition. The place counts from 0.
bool AddSkillColorToLevel(SkillTreeRow& row, size_t place, int color) {
  if (place >= row.skillTreeLevelInfo.size()) return false;
  SkillTreeLevelInfoItem& level = row.skillTreeLevelInfo[place];
  if (std::ranges::find(level.color, color) != level.color.end()) return false;
  level.color.push_back(color);
  bool isEquipped =
      std::ranges::find(level.equipped, color, &SkillTreeEquippedItem::color) != level.equipped.end();
  // A new colour goes straight into a free slot: with 2 unlocked slots and 1 colour equipped it
  // takes the second; with both taken it is only owned.
  if (!isEquipped && static_cast<int>(level.equipped.size()) < level.unlockedSlots)
    level.equipped.push_back({color, true});
  return true;
}

}  // namespace

void RenovationManager::ParseTitleDataJSON(const JSONObject& table) {
  // Colours are appended below, so without this a second load would double them.
  running_->colorUnlocks.clear();
  for (const std::string& skill : table.Names()) {
    JSONObject levels = table.Object(skill);
    for (const std::string& name : levels.Names()) {
      auto level = ParseNumber<int>(name);
      if (!level) continue;
      std::vector<SkillColor>& colors = running_->colorUnlocks[skill][*level];
      for (const JSONObject& color : levels.Object(name).Objects("colors"))
        colors.push_back(ReadRecord<SkillColor>(color));
    }
  }
}

// The work is done on a copy of the skill's row, which is stored once after the last level.
// Without an ability, or for a skill that the player doesn't have, nothing changes and the result
// is empty.
RenovationManager::GainExpData RenovationManager::GainExp(const RenovationInProgress& job,
                                                          const std::string& abilityId) {
  ProfileManager& profiles = The<ProfileManager>();
  const std::string skill = GameUtility::SkillTrainedBy(abilityId);
  auto known = profiles.skillTree.find(skill);
  if (abilityId.empty() || known == profiles.skillTree.end()) return {};
  GainExpData gained{.updateSkillName = skill};
  SkillTreeRow row = known->second;
  SkillTreeGlobalInfo& info = row.skillTreeGlobalInfo;
  const std::string before = AbilityOf(skill, info.currentLevel);
  // expToNextLevel counts down and may fall below 0; the loop then levels up until it is positive
  // again or LevelUp gives up. kMaxed is left alone, as it stands for no need rather than an
  // amount.
  if (info.expToNextLevel < SkillProgress::kMaxed) info.expToNextLevel -= job.exp;
  // Taken before LevelUp adds the next level's need, so the missions see what this job left, which
  // can be negative.
  const int64_t progress = info.expToNextLevel;
  while (info.expToNextLevel < 1 && LevelUp(skill, row, gained)) {
  }
  profiles.SetSkill(skill, row);
  CheckMissionProgress(MissionTrigger::renovation, before + "," + abilityId, progress);
  return gained;
}

// False when there is no higher level to reach.
bool RenovationManager::LevelUp(const std::string& skill, SkillTreeRow& row, GainExpData& gained) const {
  SkillTreeGlobalInfo& info = row.skillTreeGlobalInfo;
  const Ability* before = FindAbility(AbilityOf(skill, info.currentLevel));
  if (!before) {
    info.expToNextLevel = SkillProgress::kMaxed;
    return false;
  }
  const int level = info.currentLevel + 1;
  const std::vector<LevelExpRow>& table = PlayerProgress::TableLevelExpOf(*before);
  const int next = level + SkillProgress::FirstRow(*before);
  // With 10 rows the last one to be reached is row 8: level 8 for FirstRow 0, level 5 for FirstRow
  // 3. SkillProgress reports the maximum at the same row. The check comes before the news, so none
  // goes out for a level beyond the table.
  if (next > static_cast<int>(table.size()) - SkillProgress::kRowsOfMax) return false;

  // GainExp hasn't stored the row yet, so the skill tree still holds the old level when these go
  // out; the new one travels in the parameters.
  AnalyticsManager::RegisterSkillLevelUp(skill, level);
  Tell({.abilityId = before->id, .level = level});
  Raise(Events::SkillLevelUp, {.param1 = skill, .param2 = level});
  UnlockColors(skill, level, before->tier, row);
  const Ability* reached = FindAbility(AbilityOf(skill, level));
  if (!reached) {
    info.expToNextLevel = SkillProgress::kMaxed;
    return false;
  }
  UnlockSkills(*reached, gained);
  // Added and not assigned, so that surplus experience carries over: 30 missing and a job of 100
  // give -70, and a need of 200 leaves 130.
  info.expToNextLevel += table[static_cast<size_t>(next)].expNeeded;
  info.currentLevel = level;
  return true;
}

void RenovationManager::UnlockColors(const std::string& skill, int level, int tier, SkillTreeRow& row) const {
  auto kind = running_->colorUnlocks.find(skill);
  if (kind == running_->colorUnlocks.end())
    kind = running_->colorUnlocks.find(GameUtility::IsStaging(skill) ? "staging" : "construction");
  if (kind == running_->colorUnlocks.end()) return;
  auto colors = kind->second.find(level);
  if (colors == kind->second.end()) return;
  for (const SkillColor& one : colors->second) {
    auto color = std::make_shared<SkillColor>(one);
    color->skillName = skill;
    bool isNew = false;
    if (one.isMultiLevel) {
      for (size_t i = 0; i < row.skillTreeLevelInfo.size(); ++i) {
        // Each level that lacks the colour gets it, but the news names the first. If level 1 has
        // it already and 2 and 3 don't, both receive it and color->level is 2.
        if (!AddSkillColorToLevel(row, i, one.colorIndex) || std::exchange(isNew, true)) continue;
        color->level = static_cast<int>(i) + 1;
      }
    } else if (!one.tier2Plus || tier >= 2) {
      isNew = AddSkillColorToLevel(row, static_cast<size_t>(one.level) - 1, one.colorIndex);
    }
    if (!isNew) continue;
    NewSkillColors().AddNewSkillColor(color);
    Tell({.color = color});
  }
}

// The rows of new skills come with the server's answer.
void RenovationManager::UnlockSkills(const Ability& reached, GainExpData& gained) {
  for (const std::string& id : reached.unlocksID) {
    const std::string skill = GameUtility::SkillOf(id);
    // Skills gained by an earlier level of the same job aren't in the skill tree yet, so the
    // gathered names are searched too.
    bool isKnown = The<ProfileManager>().skillTree.contains(skill) ||
                   std::ranges::find(gained.unlockedSkillNames, skill) != gained.unlockedSkillNames.end();
    if (isKnown || skill == GameUtility::SkillOf(reached.id)) continue;
    if (!ShowNewTreeFanfare(skill)) return;
    gained.unlockedSkillNames.push_back(skill);
  }
}

// True means that the tree may open, not that news was shown: above tier 2 it opens silently.
bool RenovationManager::ShowNewTreeFanfare(const std::string& skill) {
  const Ability* first = FindAbility(AbilityOf(skill, 1));
  if (!first || !PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::tier2Skills)) return false;
  if (first->tier <= 2) Tell({.abilityId = first->id});
  return true;
}

// A skill already in the tree keeps its progress when its row comes again. A new row is stored
// even when the fanfare is refused.
void RenovationManager::UnlockNewTree(const std::string& skill, const JSONObject& row) {
  ProfileManager& profiles = The<ProfileManager>();
  if (profiles.skillTree.contains(skill)) return;
  ShowNewTreeFanfare(skill);
  profiles.SetSkill(skill, ReadRecord<SkillTreeRow>(row));
}

// At level 2 with 40 to go, a target of 4, FirstRow 0 and rows 2 and 3 asking 100 and 150, missing
// is 40 + 150 = 190 and total 100 + 150 = 250, so Gained gives 60. For a skill that the player
// lacks both are 0.
RequiredExp RenovationManager::GetRequiredExp(const std::string& ability) const {
  const auto& skills = The<ProfileManager>().skillTree;
  auto known = skills.find(GameUtility::SkillTrainedBy(ability));
  if (known == skills.end()) return {};
  const SkillTreeGlobalInfo& info = known->second.skillTreeGlobalInfo;
  RequiredExp required{.missing = info.expToNextLevel};
  const int target = GameUtility::LevelOf(ability);
  for (int level = info.currentLevel; level < target; ++level) {
    const Ability* step = FindAbility(AbilityOf(known->first, level));
    if (!step) break;
    const std::vector<LevelExpRow>& table = PlayerProgress::TableLevelExpOf(*step);
    auto next = std::min(static_cast<size_t>(level + 1 + SkillProgress::FirstRow(*step)), table.size() - 1);
    required.total += table[next - 1].expNeeded;
    if (level + 1 < target) required.missing += table[next].expNeeded;
  }
  return required;
}

RequiredExp GetRequiredExp(const std::string& ability) {
  return The<RenovationManager>().GetRequiredExp(ability);
}

}  // namespace casmora
