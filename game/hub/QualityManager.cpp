#include "hub/QualityManager.h"

#include <algorithm>
#include <array>

#include "core/DebugInfo.h"
#include "engine/app/App.h"
#include "engine/platform/Device.h"
#include "engine/render/Graphics.h"
#include "engine/storage/Preferences.h"
#include "hub/AssetManager.h"

namespace casmora {
namespace {

constexpr std::array kMemoryThresholds = {1400, 2000, 3000,
                                          3400, 5000, 10000};  // MB: below the first is level 0
constexpr int kHighestLevel = static_cast<int>(kMemoryThresholds.size()) - 1;
constexpr const char* kHighFPS = "highFPS";

constexpr std::array<Graphics::Quality, kHighestLevel + 1> kLooks = {{
    {.shadows = false, .smoothEdges = false},
    {.shadows = true, .smoothEdges = false},
    {.shadows = true, .smoothEdges = false},
}};  // all of it from level 3

}  // namespace

void QualityManager::DetermineAndSetQualityLevel() {
  DetermineQualityLevel();
  SetQualityLevel(maxPossibleQualityLevel);
}

void QualityManager::DetermineQualityLevel() {
  int memory = Device::Facts().memoryMegabytes;
  if (memory == 0) {
    log::Warning("System memory returned 0.");
    return;
  }
  auto above = std::ranges::upper_bound(kMemoryThresholds, memory);
  maxPossibleQualityLevel = std::min(static_cast<int>(above - kMemoryThresholds.begin()), kHighestLevel);
  bool highByDefault = maxPossibleQualityLevel >= kHighestLevel - 1;
  SetHighFPS(Preferences::GetInt(kHighFPS, highByDefault ? 1 : 0) > 0);
}

void QualityManager::SetQualityLevel(int level) {
  AssetManager::SetPoolSizes(level < 3 ? 32 : 64);
  log::Info("{}", DebugInfo::ColorString(fmt::format("Setting Quality Level {} with {} MB RAM", level,
                                                     Device::Facts().memoryMegabytes),
                                         DebugInfo::Orange));
  qualityLevel = std::clamp(level, 0, kHighestLevel);
  Graphics::SetQuality(kLooks[static_cast<size_t>(qualityLevel)]);
}

void QualityManager::SetHighFPS(bool isHigh) {
  isHighFPS = isHigh;
  SetTargetFrameRate(isHigh ? 60 : 30);
  Preferences::SetInt(kHighFPS, isHigh ? 1 : 0);
}

bool QualityManager::IsHighFPSPossible() {
  return maxPossibleQualityLevel >= kHighestLevel - 2;
}

}  // namespace casmora
