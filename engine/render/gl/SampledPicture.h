#pragma once
#include <cstdint>
#include <vector>

#include "engine/render/gl/Lighting.h"

namespace engine {
class Texture;
}

namespace engine::gl {

class Lens;

// How a picture was taken. The things in it are watched apart.
struct Shot {
  FrameBlock frame;
  Rect part;  // of the target, in pixels
  Color background;
  uint32_t layers = 0;
  int width = 0, height = 0;

  bool Equals(const Shot& other) const;
};

// A picture with several samples a pixel, for smooth edges. It is kept, so that a new one from the same place
// is drawn only where something has changed. What hovers in the world, such as smoke, isn't on it: that
// changes all the time.
namespace SampledPicture {

void Bind(int width, int height);
// Since the last call. If so, nothing of it can be kept, as after a change of the camera.
bool IsAllChanging(const Shot& shot);
std::vector<Rect> ChangedParts(const Shot& shot);  // likewise, in pixels
void Resolve(const std::vector<Rect>& parts);      // after they were drawn
// Within an area. The parts are those that were drawn. The target is bound then, with the depth of the
// picture.
void CopyTo(const Texture& target, const Rect& area, const Lens& lens, const std::vector<Rect>& parts);

}  // namespace SampledPicture
}  // namespace engine::gl
