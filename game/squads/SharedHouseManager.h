#pragma once
#include <map>
#include <set>
#include <string>

#include "core/EventSystem.h"
#include "data/HousePtr.h"
#include "squads/GuildData.h"

namespace casmora {

// The houses that the player renovates together with a member of his squad. Whatever his partner does there
// arrives here, wherever the player is.
class SharedHouseManager : public Component {
 public:
  enum class SharedHouseEvent { HouseUpdated };

  void Initialize();
  bool IsCurrentlyInSharedHouse() const;
  bool IsUpToDate(const std::string& houseUniqueId) const;  // nothing has happened that isn't known here

  std::map<std::string, HousePtr> sharedHouses;  // by their own ids
  CMEventSystem::EventSystemWithParam<SharedHouseEvent, std::string> SharedHouseEventSystem;  // with the id

 protected:
  void OnDestroy() override;

 private:
  void OnGuildEventGroupChanged(const GuildEventGroupData& guildEventGroupData);
  void Follow(const std::string& houseUniqueId);
  void Forget(const std::string& houseUniqueId);
  void ForgetAll();
  void OnHouseDataChanged(const JSONObject& houseData);
  Task TakeWhenIdle();
  void TakeHouses(const JSONObject& houseData);

  std::set<std::string> followed_;  // ids
  JSONObject latest_;               // that waits to be taken
  TaskHandle taking_;
  bool isInitialized_ = false;
};

}  // namespace casmora
