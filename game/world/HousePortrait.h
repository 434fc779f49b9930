#pragma once
#include "core/Engine.h"
#include "engine/render/Camera.h"
#include "engine/render/Texture.h"

namespace casmora {

// A photo of a house, from so near that it fills the picture. The bearing is that of the look, in degrees;
// the camera comes back to where it was. With a subject, before which nothing stands, whatever lies behind
// that is out of focus; with a house, whose children are its pieces, all of that is in the picture, however
// far its roof reaches.
SpritePtr TakePortrait(Camera& camera, const Bounds& place, float bearing, const Object* subject,
                       const Object* house);

// The same house small in its garden, a wide picture whose sides may be covered.
SpritePtr TakeGardenView(Camera& camera, const Bounds& place, float bearing);

// How far away all corners of a box are in the picture.
float DistanceTo(const Bounds& box, const Quaternion& look, float fieldOfView, float aspect);

// What is seen of a lot in town: the house, without its garden.
Bounds HouseOn(const Object& lot);

}  // namespace casmora
