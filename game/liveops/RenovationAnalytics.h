#pragma once
#include <cstdint>
#include <map>
#include <string>

namespace casmora {

// How the player came to a renovation, told with its start.
struct RenovationAnalytics {
  uint64_t selectRenoTime = 0;  // when he chose it
  int colorSwatchClickCount = 0;
  int selectColorIndex = -1;  // none yet
  bool inCheckList = false;
  bool blitzActive = false;  // the house has three stars
  int renovationLevel = 0;
  std::string roomType;
  std::string skillId;
  std::map<std::string, std::string> overwrites;

  // A tap sends two clicks, the first one only one.
  int ActualColorSwatchClickCount() const { return (colorSwatchClickCount + 1) / 2; }
};

}  // namespace casmora
