#pragma once
#include "engine/render/Texture.h"
#include "showcase/HouseViews.h"

namespace casmora {

// Pictures of the house that stands in the scene, taken off the screen.
namespace HousePhotos {

// Puts the main camera where the photographer stood, and shows of the house what he saw.
void Show(HouseCameraType view, const HouseCameraData& pose);
// What the main camera sees, wide enough for a whole house. Some of its rows at a time, it can be spread over
// several frames, after one for the shadows.
inline constexpr int kWidth = 896, kHeight = 640;
void PrepareShadows();
Image Take(int top = 0, int rows = kHeight);
TexturePtr Snap();  // as the player sees it on the screen in this frame

}  // namespace HousePhotos

}  // namespace casmora
