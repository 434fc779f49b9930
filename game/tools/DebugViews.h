#pragma once
#include <deque>
#include <mutex>
#include <string>

namespace casmora {

// Why the last buyers offered what they offered. It collects only while somebody looks.
class OfferDebug {
 public:
  struct OfferValues {  // averages over what the buyer saw, and what all of it has cost
    float budgetMultiplier = 0, stagingMultiplier = 0, familyMultiplier = 0;
    int renoCost = 0;
  };

  OfferDebug();
  ~OfferDebug();
  OfferDebug(const OfferDebug&) = delete;

  void AddOfferData(float budget, float staging, float family, int renoCost);
  void SetValues();  // the offer is complete

  bool showInfo = false;
  std::deque<OfferValues> offerValuesQueue;  // the last six, the oldest first

 private:
  OfferValues sums_;
  int count_ = 0;
  int appraised_, valued_;
};

// The last lines of the log, the newest first. What is secret never reaches the log.
class DebugOutPut {
 public:
  DebugOutPut();
  ~DebugOutPut();
  DebugOutPut(const DebugOutPut&) = delete;

  void Add(const std::string& line);  // from any thread
  std::string Text() const;

 private:
  mutable std::mutex mutex_;
  std::deque<std::string> outputs_;
  int listener_;
};

}  // namespace casmora
