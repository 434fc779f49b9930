// Numbers and times as players read them, and small rules that many areas share. Rules about skill ids are in
// core/SkillIds.h, those about staged furniture in renovation/StagingOverwrites.h.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"

namespace casmora::GameUtility {

std::string FormatNumber(float value);  // "999", "1.2K", "2.5M"

// Milliseconds as a duration.
std::string FormatTime(uint64_t ms);             // "2d 5h", "3h 12m", "4m 7s", "42s"
std::string FormatTimeBriefly(uint64_t ms);      // "3h 12m", "30m"
std::string FormatTimeWithSeconds(uint64_t ms);  // down to the seconds
std::string FormatTimeLong(uint64_t ms);         // in words

// A moment seen from now: "5 hours ago", "Yesterday", "6:30 PM".
std::string FormatTimeRelativeSimple(uint64_t moment, bool showPreciseTodayTime = false);

bool InBuildTool();
bool IsMiniGameScene(std::string_view sceneName);
bool IsRavurerInteriorScene(std::string_view sceneName);

inline const std::string& GetPlatformKey() {  // of this build in the server's data
  static const std::string key = "Android";
  return key;
}

// What a renovation's collection number packs.
struct CollectionParts {
  int collection, material, color;
};
CollectionParts ExtractCollectionMaterialColor(int packed);

std::string GetFurnitureBaseName(std::string_view name);  // without "_A_001", lower case
std::string GetCollectionFurnitureName(std::string_view name, int collection);  // "_A_001" becomes "_B_002"

inline Vector3 InverseScale(const Vector3& scale) {
  return {1 / scale.x, 1 / scale.y, 1 / scale.z};
}

// Random whole numbers within bounds that add up to the total. Throws when there are none.
std::vector<int> PickNumbersThatAddUp(int count, int total, int lowerBound, int upperBound);

}  // namespace casmora::GameUtility
