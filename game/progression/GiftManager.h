#pragma once
#include <cstdint>
#include <functional>
#include <limits>
#include <map>
#include <string>

#include "core/Engine.h"

namespace casmora {

struct DailyGift {
  std::string rewardType;  // "capital", "elbowgrease" or "hearts"
  int rewardAmount = 0;
  bool completed = false;

  template <typename Members>
  void List(Members& members) {
    members("rewardType", rewardType);
    members("rewardAmount", rewardAmount);
    members("completed", completed);
  }
};

// The free gifts of the hearts landmark, and the day's free tickets. One request at a time.
class GiftManager : public Component {
 public:
  using SuccessCallbackJSON = std::function<void(const JSONObject&)>;
  using ErrorCallback = std::function<void()>;

  // All three give false while another request is under way.
  bool GetDailyGifts();
  // The next one of the day, which the server chooses. It flies from the given point of the screen.
  bool CollectGift(Vector2 from, std::function<void()> answered = {});
  bool CollectDailyTickets(SuccessCallbackJSON success = {}, ErrorCallback error = {});

  int CollectedToday() const;
  bool IsGiftReady(uint64_t now) const;

  std::map<std::string, DailyGift> currentDailyGifts = {{"capital", {}}, {"elbowgrease", {}}, {"hearts", {}}};
  uint64_t dailyGiftEndTime =
      std::numeric_limits<uint64_t>::max();  // no day has ended before the first answer
  uint64_t nextGiftTime = 0;
  uint64_t coolDownInterval = 0;
  bool dailyTicketsCollected = false;
  bool gotDailyGifts = false;

 private:
  bool Begin();
  void TakeGifts(const JSONObject& landmark);
  void TakeReward(const JSONObject& answer, Vector2 from);
  void RemindOfNextGift() const;

  bool gettingDailyGifts_ = false;
};

}  // namespace casmora
