#pragma once
#include "data/HousePtr.h"
#include "squads/GuildData.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// The house that two members of a squad renovate together: how long it still stands, and what becomes of it.
class SharedHouseUIScript : public Component {
 public:
  Ref<Object> sharedHouseTimer;
  Ref<CMTextUIHelper> timeText;

 protected:
  void OnStart() override;
  void OnDestroy() override;

 private:
  Task FollowPartner();
  void OnSecond();
  void EndVisit();
  void ShowPartnersSale(const HousePtr& house, int64_t profit);
  void OnGuildEventGroupChanged(const GuildEventGroupData& group);

  uint64_t seasonEnd_ = 0;  // of the season for which the house stands
};

}  // namespace casmora
