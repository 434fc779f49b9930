#pragma once
#include "contentbuilder/art/shapes/Shape.h"

namespace content {

inline constexpr Color kSnow{1, 0.99f, 0.96f, 1};

struct SnowDepth {
  float bare = 0.9f;  // what it leaves free along eaves
  float most = 0.3f;  // and this share of a slope at most
  float thick = 0.36f;
  float step = 0.9f;        // between the corners of its edge
  float wave = 0.09f;       // how far it swings
  float narrowest = 0.35f;  // of the roofs that it lies on
  float steepest = 0.28f;   // how much they look up at least
};

// What lies on roofs and other high places in winter: a soft pillow on each slope.
Shape SnowOn(const Shape& building, const SnowDepth& depth);

// The same for whoever stands before the house.
Shape SnowOnRoof(const Shape& roof);

}  // namespace content
