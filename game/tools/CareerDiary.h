#pragma once
#include <cstdint>
#include <deque>
#include <set>
#include <string>

namespace casmora {

// What somebody who plays a career has done lately, and the table of his days.
class CareerDiary {
 public:
  CareerDiary();

  void Tap(const std::string& control);  // its path
  void Learn(const std::string& what);   // news if he hears of it for the first time, also in earlier tours
  void Sell(const std::string& profit) { profits_ += " " + profit; }
  void Wait(uint64_t milliseconds) { waited_ += milliseconds; }

  void EndDay();
  std::string LastSteps() const;

 private:
  void CountPanel(const std::string& panel);

  std::deque<std::string> steps_;
  std::set<std::string> known_;  // panels, lessons and features
  std::string news_, profits_;   // of this day
  uint64_t waited_ = 0;
  // What comes up by itself when he is back in town, before he opens anything.
  std::set<std::string> greeting_;
  bool isInTown_ = false, isGreeted_ = false;
  size_t longestGreeting_ = 0;
};

}  // namespace casmora
