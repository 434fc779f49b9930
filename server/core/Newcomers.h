#pragma once
#include <cstdint>
#include <string>
#include <unordered_map>
#include <utility>

#include "server/core/Days.h"

namespace server {

// New accounts of each network within the hour. A school class may come at once, but nobody fills the disk.
class Newcomers {
 public:
  bool Admit(const std::string& network, int64_t now) {
    constexpr int kMost = 100;
    if (std::exchange(hour_, now / kHour) != now / kHour) count_.clear();
    return network.empty() || ++count_[network] <= kMost;
  }

 private:
  int64_t hour_ = 0;
  std::unordered_map<std::string, int> count_;
};

}  // namespace server
