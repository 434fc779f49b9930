#pragma once
#include <map>
#include <string>

#include "data/HouseData.h"

namespace casmora {

// The contractors' jobs.
class RenovationManager : public Component {
 public:
  void ParseTitleDataJSON(const std::map<std::string, std::string>& titleData);

  // Looks after one contractor's slot; true when that was work enough for a frame.
  bool CheckRenovations(HouseDataInstance& house, int slotIndex);
  bool RenovationReadyToCollect() const { return renovationReadyToCollect_; }
  void SetRenovationReadyToCollect(bool ready);

  // The slot that is busy longest; -1 when none is.
  int GetLatestDeadlineWorker() const;

  Event<bool> OnRenovationReadyToCollectChanged;
  std::map<int, int> tableAdRushRenovation;  // city → how much an advert saves
  int lastStartedRenovationIndex = -1;

 private:
  bool renovationReadyToCollect_ = false;
};

}  // namespace casmora
