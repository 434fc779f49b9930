#pragma once
#include <algorithm>
#include <vector>

namespace casmora {

// Of a table by city or neighbourhood. Its last entry holds for all later places, too.
template <typename Value>
Value ByPlace(const std::vector<Value>& values, int place, Value otherwise) {
  if (values.empty()) return otherwise;
  return values[std::min(static_cast<size_t>(std::max(place, 0)), values.size() - 1)];
}

}  // namespace casmora
