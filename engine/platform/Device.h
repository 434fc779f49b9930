#pragma once
#include <string>

namespace engine {

// Found out at the start. Tests, tours and the window may write them.
struct DeviceFacts {
  std::string model;
  std::string platform;  // "Linux"
  std::string language;  // "English", "French", "ChineseSimplified", "ChineseTraditional"
  std::string version = "4.3.0.119745";
  int memoryMegabytes = 0;  // 0: unknown
  float dotsPerInch = 96;
  bool isDebugBuild = false;  // as developers run it, with CASMORA_DEBUG set
};

namespace Device {

DeviceFacts& Facts();
std::string Id();  // belongs to the data folder, so two copies of the game are two devices

}  // namespace Device

}  // namespace engine
