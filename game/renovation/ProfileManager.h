#pragma once
#include <array>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "core/EventSystem.h"
#include "data/Profile.h"
#include "data/ProgressionTables.h"
#include "data/SkillTreeRow.h"

namespace casmora {

// How far the player has come: profile, skills, and what his house level gives him.
class ProfileManager : public Component {
 public:
  enum class ProfileEvent { SkillUpdated, StagingPropUpdated };

  ProfileManager();
  ~ProfileManager() override;

  // From the login. False when a section can't be read.
  bool SetupSkillTree(const JSONObject& section);
  bool SetupStagingProps(const JSONObject& section);

  void SetSkill(const std::string& key, const SkillTreeRow& row);
  void SetStagingProp(const std::string& key, const SkillTreeLevelInfoItem& prop);
  // Skills and props of a server answer; false when it has none. The colour was just granted, -1 for none.
  bool UpdateSkills(const JSONObject& answer, int newColorIndex = -1);
  void UpdateHighestSkillTierUnlocked();
  int HighestSkillTierUnlocked() const;

  void SetLevel();      // sets contractors and elbow grease by the house level
  void OpenNextCity();  // the next house level, which the server has granted

  CMEventSystem::EventSystemWithParam<ProfileEvent, std::string> SkillTreeEventSystem;  // with the id

  Profile profile;
  std::vector<ProgressionRow> tableProgression;                                      // by house level
  std::vector<LevelExpRow> tableLevelExp, tableLevelExpTier3, tableLevelExpStaging;  // by skill level
  std::map<std::string, SkillTreeRow> skillTree;
  std::map<std::string, SkillTreeLevelInfoItem> stagingProps;
  std::set<std::string> unlockedRoomTypes;
  std::vector<Vector2> soldList;  // neighbourhood and house of each sale since the last level

 private:
  int CheckAndUpdateHighestSkillTierUnlocked(const std::string& skill);
  void DeriveLevelFromSales();
  void AddContractors(int workers, const ProgressionRow& row);
  void SetElbowGrease(int workers, const ProgressionRow& row);

  struct Running;
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
