// The contractors' jobs in the house that the player is in, for those who don't manage them.
#pragma once
#include "core/Engine.h"
#include "data/HousePtr.h"
#include "data/Renovation.h"

namespace casmora {

// What ended a job early.
enum class JobRush { Hearts, Advert, Partner, MiniGame };

struct JobEvents {
  Event<int> jobStarted;                        // slot
  Event<int, JobRush> jobRushed;                // slot
  Event<const RenovationInProgress&> jobShown;  // a room takes this look, with a transition
  Event<const HousePtr&> jobsChanged;           // a job was collected or cancelled
  Event<bool> OnRenovationReadyToCollectChanged;
};
JobEvents& JobNews();

JobPtr FindJob(int slot);  // null when the slot is empty
int FirstJobToEnd();       // these three give its slot, -1 for none
int LastJobToEnd();
int FirstFinishedJob();
void GoToFinishedJob();

}  // namespace casmora
