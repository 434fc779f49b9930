/*
 * Passes the screen's picture to gl::Soften, then draws three batches of one quad that open a
 * mask, draw at depth 1 and close it.
 */
#include "engine/render/Rehearsal.h"

#include <utility>
#include <vector>

#include "engine/render/Quads.h"
#include "engine/render/gl/PostEffects.h"
#include "engine/render/gl/Session.h"

namespace engine {

void RehearseMenus() {
  static int rehearsed = 0;
  // Without a session the exchange is not reached. Otherwise it stores the current session and
  // returns the previous one, so a second call in the same session ends here.
  if (!gl::Session() || std::exchange(rehearsed, gl::Session()) == gl::Session()) return;
  gl::Soften(*gl::ScreenPicture(), 1);
  using enum QuadBatch::Mask;
  const TexturePtr sheet = Texture::Sheet(64, 64);  // as sprites and glyphs have it
  std::vector<QuadBatch> batches;
  for (QuadBatch::Mask mask : {Push, None, Pop}) {
    batches.push_back({.texture = sheet, .maskDepth = mask == None ? 1 : 0, .mask = mask, .quads = {Quad()}});
  }
  DrawQuads(batches, Matrix(1));
}

}  // namespace engine
