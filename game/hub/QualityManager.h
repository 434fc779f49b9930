#pragma once

namespace casmora {

// Fits pictures, frame rate and memory to the device.
class QualityManager {
 public:
  static void DetermineAndSetQualityLevel();
  static void SetQualityLevel(int level);  // 0..5
  static void SetHighFPS(bool isHigh);     // 60 frames a second instead of 30; remembered
  static bool IsHighFPSPossible();

  static inline int qualityLevel = 0;
  static inline int maxPossibleQualityLevel = 2;  // by the device's memory
  static inline bool isHighFPS = false;
  static inline bool wasLowMemoryTriggered = false;

 private:
  static void DetermineQualityLevel();
};

}  // namespace casmora
