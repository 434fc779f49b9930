// What the player chose instead of single pieces of a staging set. The key is the piece ("14", or "14|2" for
// the third of its kind), the value the other piece with its colour ("15003|1"). Without another piece it is
// taken away.
#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "data/Renovation.h"

namespace casmora::GameUtility {

struct OverwriteItem {
  std::string name;  // of the other piece; empty: it is taken away
  int colorIndex = 0;
};

// An index below 0 means all pieces of the kind, and some kinds are always changed together.
std::optional<OverwriteItem> GetOverwriteItem(const Overwrites& overwrites, std::string_view itemName,
                                              int itemIndex);
void SetOverwriteItemByName(Overwrites& overwrites, std::string_view itemName, int itemIndex,
                            std::string_view overwriteItemName, int colorIndex);
void SetOverwriteItem(Overwrites& overwrites, const std::string& itemId, int itemIndex,
                      const std::string& overwriteItemId, int colorIndex);
void UpdateSameStagingStyleOverwrites(Overwrites& overwrites, int stagingStyle, int colorIndex);
bool IsThereMixedStagingStyleOverwrites(const Overwrites& overwrites, int stagingStyle);

bool IsItemGrouped(std::string_view itemName);
bool IsItemRestricted(std::string_view roomType, std::string_view itemName);  // it may not stand there

}  // namespace casmora::GameUtility
