#pragma once
#include <map>
#include <string>

#include "core/EventSystem.h"
#include "data/HousePtr.h"
#include "squads/GuildData.h"

namespace casmora {

// The houses that the player renovates together with a member of his squad. While he is inside one, whatever
// his partner does there arrives here.
class SharedHouseManager : public Component {
 public:
  enum class SharedHouseEvent { HouseUpdated };

  void Initialize();
  bool IsCurrentlyInSharedHouse() const;

  std::map<std::string, HousePtr> sharedHouses;  // by their own ids
  CMEventSystem::EventSystemWithParam<SharedHouseEvent, std::string> SharedHouseEventSystem;  // with the id

 protected:
  void OnDestroy() override;

 private:
  void OnGuildEventGroupChanged(const GuildEventGroupData& guildEventGroupData);
  void OnSceneLoaded();
  void AddSharedHouseListener(const std::string& houseUniqueId);
  void RemoveSharedHouseListener(const std::string& houseUniqueId);
  void RemoveAllSharedHouseListeners();
  void GetSharedHouseData(const std::string& houseUniqueId);
  void RemoveSharedHouseData(const std::string& houseUniqueId);
  void OnHouseDataChanged(const JSONObject& houseData);
  Task TakeWhenIdle();
  void TakeHouses(const JSONObject& houseData);

  JSONObject latest_;  // that waits to be taken
  TaskHandle taking_;
  bool isInitialized_ = false;
};

}  // namespace casmora
