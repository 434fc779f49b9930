// How a style ends what rises above the rest: the backs of beds, chairs and sofas, mirrors, tall cupboards.
// They are of a kind, so that one knows a room's style by its outlines.
#pragma once
#include "contentbuilder/Craft.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::furniture {

// Looks towards +z.
struct Back {
  float half, low, high, z, thick = 0.08f;
  bool isSoft = true;  // has a pad in the player's colour, where the style has one at all
};
void AddBackrest(Shape& shape, const Back& back, const Craft& craft);

// On a cupboard or bookcase; some styles leave their tops free.
bool AddCrown(Shape& shape, float half, float height, float back, float front, const Craft& craft);

Shape Painting(const Craft& craft);       // of hills below a sun
Shape DresserMirror(const Craft& craft);  // from its foot, leaning at the wall

// Lies or stands, round and with its rings at both ends.
void AddLog(Shape& shape, const Vector3& from, const Vector3& to, float radius);

}  // namespace content::furniture
