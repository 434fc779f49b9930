#pragma once
#include <cstdint>
#include <set>
#include <string>

#include "data/HousePtr.h"
#include "houseui/menu/RenovationChoices.h"
#include "renovation/RenovationChecklist.h"

namespace casmora {

// What somebody who plays a career knows of the work on his house: what is left, and what he has given up.
class CareerWork {
 public:
  static HousePtr House();  // in the present city; null without one
  static const std::optional<RenovationChoice>& ChosenLook();

  bool HasWork() const;
  bool HasFreeHands() const;  // and elbow grease for them
  bool IsOver() const;        // nobody works there, and nothing is left

  bool Begin(const ChecklistCard& card);
  bool BeginMore();  // than the checklist asks for
  bool CanPay();
  bool CanFetchGrease() const;  // for the next job, from the market in town
  void GiveUp();

  uint64_t NextEvent() const;  // a job, an offer, or grease that has grown; 0: nothing

  bool isCareless = false;  // sells every fifth house as it is

 private:
  bool IsToDo(const ChecklistCard& card) const;

  std::set<std::string> impossible_;  // jobs and houses for which he lacks the skill or the money
  std::string job_;
  int64_t grease_ = 0;  // for the next one
};

}  // namespace casmora
