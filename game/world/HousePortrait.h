#pragma once
#include "core/Engine.h"
#include "engine/render/Camera.h"
#include "engine/render/Texture.h"

namespace casmora {

// A photo of a house, from so near that it fills the picture. The bearing is that of the look, in degrees;
// the camera comes back to where it was.
SpritePtr TakePortrait(Camera& camera, const Bounds& house, float bearing);

// What is seen of a lot in town: the house, without its garden.
Bounds HouseOn(const Object& lot);

}  // namespace casmora
