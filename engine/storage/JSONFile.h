#pragma once
#include <string>

#include "engine/json/JSONObject.h"
#include "engine/storage/Files.h"

namespace engine {

// A record in a file of the data folder. It is read at its first use, and again when another data folder is
// chosen. A broken file is logged, kept aside for a look, and the record starts empty.
class JSONFile {
 public:
  explicit JSONFile(std::string name) : name_(std::move(name)) {}

  const JSONObject& Read();
  JSONObject& Change();  // what is written to it reaches the disk with Save
  bool IsChanged() const { return changed_; }
  void Save();  // only when changed; a failure is logged
  void Reload();

 private:
  std::string name_;
  Files::Path folder_;
  JSONObject values_;
  bool changed_ = false;
};

}  // namespace engine
