#pragma once
#include "engine/render/Texture.h"
#include "ui/hud/SceneScreen.h"

namespace casmora {
enum class HudMenu;
}

namespace casmora::Landmarks {

// The four buildings of every city that lead to a menu.
inline constexpr int kCount = static_cast<int>(LandmarkType::Count);

HudMenu MenuOf(LandmarkType landmark);
engine::SpritePtr IconOf(LandmarkType landmark);
bool IsLandmarkUnlocked(LandmarkType landmark);  // and there is something to open
void GoToLandmark(LandmarkType landmark);        // the camera flies there, its menu opens

}  // namespace casmora::Landmarks
