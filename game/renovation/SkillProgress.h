#pragma once
#include <algorithm>
#include <cstdint>
#include <limits>
#include <string>
#include <vector>

namespace casmora {

struct Ability;
struct LevelExpRow;

// How far the player is with a skill. "STG00" stands for all staging skills.
struct SkillProgress {
  static constexpr int64_t kMaxed = std::numeric_limits<int32_t>::max();  // experience that nobody needs
  static constexpr int kRowsOfMax = 2;          // at the end of each experience table
  static int FirstRow(const Ability& ability);  // better skills begin further down in that table

  std::string skillId;
  int level = 0;           // 0: he doesn't have it
  int64_t experience = 0;  // in this level
  int64_t needed = 1;      // for the next one
  bool isMax = false;

  static SkillProgress Of(const std::string& abilityId);  // also by the skill's own id
  SkillProgress NextLevel() const;                        // as it begins

  float Fill() const;         // 0 to 1
  std::string Label() const;  // "Level 3", "MAX"

 private:
  void FindNeeded();
};

// What the player's jobs have still to teach him. An ability is a skill with a level, "PAM01003".
struct RequiredExp {
  int64_t missing = 0, total = 0;  // until the ability's level, and from the present level to it
  int64_t Gained() const { return std::max<int64_t>(total - missing, 0); }  // tables may have changed
};
RequiredExp GetRequiredExp(const std::string& ability);

const std::vector<LevelExpRow>& StagingLevels();  // with the pieces that a room may have

}  // namespace casmora
