#pragma once
#include <map>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/PlayerFacts.h"
#include "data/RoadProgress.h"
#include "data/SkillColor.h"

namespace casmora {

struct CloudStorageUserAccountInfo;

// The player's account: who he is, what he has bought, and the counters that achievements watch.
class Account : public Component, public PlayerFacts {
 public:
  void Setup(const CloudStorageUserAccountInfo& login);

  bool monetizer = false;  // has ever bought something
  float MonetizerTotal = 0, MonetizerLast28Days = 0;

  NewSkillColorData newSkillColors;
  std::map<std::string, HouseProgressionRoadUserTierInfo> houseProgressionRoadUserData;
  HouseProgressionRoadUserGeneralInfo houseProgressionRoadUserGeneralInfo;
  std::map<std::string, CityUnlockProgressionUserTierInfo> cityUnlockProgressionUserData;

  void SetNumHousesFlipped(int count);
  void AddLifeTimeEarnings(int64_t profit);
  void AddLifeTimeSoft(int64_t amount);
  void VisitLandmark(const std::string& landmark);
  void VisitOpenHouse();

 private:
  void CountPurchases(const CloudStorageUserAccountInfo& login);
};

}  // namespace casmora
