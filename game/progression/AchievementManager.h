#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "data/ProgressionTables.h"

namespace casmora {

// Rewards for long play: each type has levels, and each level a target.
class AchievementManager : public Component {
 public:
  void InitializeTableAchievement(const JSONObject& table);

  // Earns the next level of a type and tier ("HSLD0") when its target is reached. One level a call.
  bool CheckAchievements(const std::string& type, bool showPopup = true);
  void CheckAll();  // what was reached unseen
  bool HasUnclaimed() const;
  void Claim(const std::string& id);  // pays its hearts
  void SaveAchievementsToCloud();

  // What the player works on now, or could claim: one level of each type and tier that is open to him.
  struct Goal {
    const Achievement* achievement;
    uint64_t progress;
    bool isEarned, isUnclaimed;
  };
  std::vector<Goal> CurrentGoals() const;
  int CountCompleted() const;  // from 1 on; higher levels count for more
  Event<> changed;

  std::map<std::string, Achievement> tableAchievement;

 private:
  struct Earned;
  static std::vector<Earned> AllEarned();
  const Achievement* NextOf(const std::string& type) const;
  bool IsOpen(const Achievement& achievement) const;
  void AnnounceChange();

  std::string claiming_;
};

}  // namespace casmora
