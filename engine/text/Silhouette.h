#pragma once
#include "engine/render/Image.h"
#include "engine/text/TextLayout.h"

namespace engine {

// What outlines and shadows are drawn with: the letters of a text as one white shape, so that thickened
// neighbours melt together.
struct Silhouette {
  Image image;
  Rect area;  // in the space of the text
};

struct SilhouetteLook {
  float thickness = 0;      // added on all sides, in units
  float softness = 0;       // width of the edge
  float pixelsPerUnit = 1;  // on the screen

  friend bool operator==(const SilhouetteLook&, const SilhouetteLook&) = default;
};

// Of the first characters. Empty when they have no ink.
Silhouette DrawSilhouette(const TextLayout& layout, int characters, const SilhouetteLook& look);

}  // namespace engine
