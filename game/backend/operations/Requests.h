// Records as members of a request.
#pragma once
#include <memory>
#include <vector>

#include "data/Record.h"

namespace casmora::CloudStorageDataManager {

// Turns a list of records into a list of JSON objects in the same order; an empty list stays
// empty.
template <Record T>
std::vector<JSONObject> WriteRecords(const std::vector<T>& records) {
  std::vector<JSONObject> written;
  for (const T& record : records) written.push_back(WriteRecord(record));
  return written;
}

// For lists that hold their records by pointer. None of the pointers may be null.
template <Record T>
std::vector<JSONObject> WriteRecords(const std::vector<std::shared_ptr<T>>& records) {
  std::vector<JSONObject> written;
  for (const auto& record : records) written.push_back(WriteRecord(*record));
  return written;
}

}  // namespace casmora::CloudStorageDataManager
