#pragma once
#include <cstdint>
#include <string>
#include <unordered_map>
#include <utility>

#include "server/core/Days.h"

namespace server {

// New accounts of each network within the hour: a thousand, and one more each second. A town may share an
// address, but nobody fills the disk.
class Newcomers {
 public:
  bool Admit(const std::string& network, int64_t now) {
    constexpr int64_t kAtOnce = 1000;
    if (std::exchange(hour_, now / kHour) != now / kHour) count_.clear();
    int64_t& count = count_[network];
    if (!network.empty() && count >= kAtOnce + now % kHour / 1000) return false;
    ++count;
    return true;
  }

 private:
  int64_t hour_ = 0;
  std::unordered_map<std::string, int64_t> count_;
};

}  // namespace server
