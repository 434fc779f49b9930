/*
 * Draws the preview that the environment variable ZP asks for into a PNG file, and skips itself
 * when ZP isn't set.
 */
#include <fstream>
#include "engine/app/Preview.h"
#include "engine/render/Graphics.h"
#include "tests/game/backend/Screen.h"
#include "tests/game/backend/Session.h"
namespace casmora {
TEST(ZPreview, Draw) {
  if (!getenv("ZP")) GTEST_SKIP();
  Graphics::Open(Graphics::Mode::Offscreen, {"", 1280, 720});
  Screen s;
  std::ofstream("/tmp/backend/p.png", std::ios::binary)
      << EncodePng(engine::DrawPreview(getenv("ZP"), 1280, 720));
}
}  // namespace casmora
