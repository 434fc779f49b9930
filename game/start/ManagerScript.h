#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/HousePtr.h"

namespace casmora {

struct CloudStorageUserAccountInfo;

// Starts the managers of all areas, wakes them once a second, and ends with them. It begins with the scene
// "MainMenu" and ends with a restart. Nobody else knows this class: what others ask for is The<...>().
class ManagerScript : public Component {
 public:
  ManagerScript();
  ~ManagerScript() override;

  void GetCurrentServerTimeCallback(uint64_t time);

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnApplicationPause(bool paused) override;
  void OnApplicationQuit() override;
  void OnDestroy() override;

 private:
  void AnswerQueries();

  // The start
  Task StartUp();
  Task BecomeTool();
  Task BecomeReady();  // throws when the game can't be played with what the server sent
  bool LoadProfile();  // what the login brought; false when it is broken, which the player has been told
  void SetupAccountInfo(const CloudStorageUserAccountInfo& account);
  void ShowSeasonalColors(const std::vector<JSONObject>& colors);
  void SetupLanguages();
  bool IsAppOutdated() const;
  void ReadAdRushTable();
  static void TakeBundles();
  void TakeContent();
  void CheckContent() const;
  void StopWithUpdateDialog();
  void StopWithRestartDialog();
  void CheckStartupActions();
  Task GotoCity();

  // Each frame and each second
  void AdvanceClock();
  void GetCurrentServerTime();
  bool WasAsleep();
  void Tick();
  Task RenovationsCheck(HousePtr house);
  void UpdateOffers();
  void UpdateOffersOf(int city, HouseDataInstance& house);
  void RollOver(uint64_t time);
  void ScheduleTimingNotifications();

  void ComeBack();
  void TakeUnpause(const std::map<std::string, std::string>& values, uint64_t time);

  struct Running;  // what only the hub's own files know
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
