#pragma once
#include <string>

#include "core/Engine.h"

namespace casmora {

// Large documents of the server that rarely change. The device keeps them with their version and asks again
// only when the server has a newer one.
class StoreFileLocally {
 public:
  enum class InfoType { HouseProgressionRoad, GameText };

  static void ReadInfoFromLocalAndStoreInVariable(InfoType type, const std::string& latestVersion);
  static void WriteInfoToLocalAndStoreInVariable(const JSONObject& content, InfoType type,
                                                 const std::string& version);
  static void DeleteLocalInfo(InfoType type);

 private:
  static bool Apply(const JSONObject& content, InfoType type);
  static void Fetch(InfoType type, const std::string& latestVersion);
};

}  // namespace casmora
