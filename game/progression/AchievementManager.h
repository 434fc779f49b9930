#pragma once
#include <map>
#include <string>
#include <vector>

#include "data/ProgressionTables.h"

namespace casmora {

// Rewards for long play: each type has levels, and each level a target.
class AchievementManager : public Component {
 public:
  static constexpr char kUnclaimed = 'u';  // ends an earned level's id until its hearts are taken

  void InitializeTableAchievement(const JSONObject& table);

  // Earns the next level of a type and tier ("HSLD0") when its target is reached. One level a call.
  bool CheckAchievements(const std::string& type, bool showPopup = true);
  bool HasUnclaimed() const;

  std::vector<std::string>& achievements() const;  // the profile's
  std::map<std::string, Achievement> tableAchievement;

 private:
  const Achievement* NextOf(const std::string& type) const;
};

}  // namespace casmora
