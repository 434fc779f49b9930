#include "server/operations/Operations.h"

#include <unordered_map>

namespace server {

std::string_view OperationPath(std::string_view path) {
  constexpr std::string_view kScripts = "cloudscript/";
  path = path.substr(0, path.find('?'));
  while (path.starts_with('/')) path.remove_prefix(1);
  while (path.ends_with('/')) path.remove_suffix(1);
  if (path.starts_with(kScripts)) path.remove_prefix(kScripts.size());
  return path;
}

const Operation* FindOperation(std::string_view path) {
  static const auto all = [] {
    std::unordered_map<std::string_view, const Operation*> byPath;
    for (Operations area : {kApi, kUserData, kAccountInfo, kPurchaser, kPurchaserHearts, kStore, kOffer,
                            kReward, kFreeGifts, kMissions, kPowerUps, kHintsSystem, kMiniGames,
                            kProgressionRoad, kAnnouncements, kNewsFeed, kRealtime, kDebug, kQuietAreas}) {
      for (const Operation& operation : area) byPath[operation.path] = &operation;
    }
    return byPath;
  }();
  auto found = all.find(path);
  return found == all.end() ? nullptr : found->second;
}

}  // namespace server
