#pragma once
#include "engine/render/Texture.h"
#include "showcase/HouseViews.h"

namespace casmora {

// Pictures of the house that stands in the scene, taken off the screen.
namespace HousePhotos {

// Puts the main camera where the photographer stood, and shows of the house what he saw.
void Show(HouseCameraType view, const HouseCameraData& pose);
// A square out of the middle of what the main camera sees. Some of its rows at a time, it can be spread over
// several frames, after one for the shadows.
inline constexpr int kSide = 512;
void PrepareShadows();
Image Take(int top = 0, int rows = kSide);
TexturePtr Snap();  // as the player sees it on the screen in this frame

}  // namespace HousePhotos

}  // namespace casmora
