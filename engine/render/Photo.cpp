/*
 * Takes pictures of what cameras draw and of single sprites. A snapped photo is handed out at once
 * as a texture and noted in a list; a hook in the draw step fills it from the screen, and another
 * at the end of the frame has the camera draw those still waiting. The functions for rows and
 * sprites don't use that list but draw or copy right away.
 */
#include "engine/render/Photo.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/render/Camera.h"
#include "engine/render/DrawList.h"
#include "engine/render/Graphics.h"
#include "engine/render/gl/ScenePainter.h"
#include "engine/render/gl/Session.h"
#include "engine/scene/Frame.h"

namespace engine {
namespace {

struct Snap {
  Ref<Camera> camera;
  TexturePtr photo;
  int left, bottom;  // on the screen
};

// Never deleted, so the list can still be used while other static objects are destroyed at exit.
std::vector<Snap>& Wanted() {
  static auto* wanted = new std::vector<Snap>();
  return *wanted;
}

// Scaling it on the card would cost more: software drawing compiles shaders for that.
Image ReadScreen(int left, int bottom, int side) {
  Image image(side, side);
  glBindFramebuffer(GL_FRAMEBUFFER, gl::ScreenPicture()->Frame());
  glReadPixels(left, bottom, side, side, GL_RGBA, GL_UNSIGNED_BYTE, image.pixels.data());
  // OpenGL reads from the bottom row upwards, while the image begins at the top. With an odd side
  // the middle row stays in place.
  for (int y = 0; y < side / 2; ++y)
    std::swap_ranges(image.At(0, y), image.At(0, y) + side * 4, image.At(0, side - 1 - y));
  return image;
}

void Develop() {
  // Empties the list as it takes it, so that the hook at the end of the frame finds only what was
  // not developed here.
  for (const Snap& snap : std::exchange(Wanted(), {})) {
    if (snap.photo->Handle())
      snap.photo->Update(ReadScreen(snap.left, snap.bottom, snap.photo->Width()), 0, 0);
  }
}

// Not every frame is drawn.
void DrawForgotten() {
  for (const Snap& snap : std::exchange(Wanted(), {})) {
    const int side = snap.photo->Width();
    // The camera may be gone by then, and in that case its photo stays unfilled.
    if (snap.camera && snap.photo->Handle()) snap.photo->Update(snap.camera->TakePicture(side, side), 0, 0);
  }
}

const FrameHook developHook(FrameStep::Draw, Develop, 50);  // after the cameras, before the interface
const FrameHook forgottenHook(FrameStep::EndOfFrame, DrawForgotten);

}  // namespace

TexturePtr SnapPhoto(Camera& camera) {
  const Rect seen = camera.PixelRect();
  const int side = static_cast<int>(std::min(seen.width, seen.height));
  // Centres the square: of 1920 by 1080 pixels it takes 1080, beginning 420 from the left.
  const Vector2 corner = seen.Min() + (seen.Size() - Vector2(1, 1) * static_cast<float>(side)) * 0.5f;
  TexturePtr photo = Texture::Sheet(side, side);
  if (Graphics::IsOpen())
    Wanted().push_back({&camera, photo, static_cast<int>(corner.x), static_cast<int>(corner.y)});
  return photo;
}

void PrepareShadows(const Camera& camera) {
  if (!Graphics::IsOpen()) return;
  DrawList::Refresh();
  gl::ScenePainter::PaintShadows(camera.GetView());
}

Image TakeRows(const Camera& camera, int width, int height, int top, int rows) {
  constexpr int kLensReaches = 32;  // rows beyond those that it paints
  Image taken(width, rows);
  if (!Graphics::IsOpen()) return taken;
  DrawList::Refresh();
  // The strip is drawn with rows to spare on both sides, so effects that reach across rows find
  // their neighbours, but never beyond the picture.
  const int first = std::max(top - kLensReaches, 0), last = std::min(top + rows + kLensReaches, height);
  Texture picture(width, last - first);
  View view = camera.GetView();
  // Shifts the whole picture down until the strip falls on the small texture. With height 1000,
  // top 100 and 100 rows, rows 68 to 232 are drawn and the picture begins at -768.
  view.pixels = {0, static_cast<float>(last - height), static_cast<float>(width), static_cast<float>(height)};
  gl::ScenePainter::Paint(camera, view, picture, true);
  const Image seen = picture.Read();
  // Skips the spare rows above, 32 in that example, and the copied size leaves out those below.
  std::copy_n(seen.At(0, top - first), taken.pixels.size(), taken.pixels.begin());
  return taken;
}

Image TakeOut(const Sprite& sprite) {
  const auto left = static_cast<int>(sprite.area.x), bottom = static_cast<int>(sprite.area.y),
             width = static_cast<int>(sprite.area.width), height = static_cast<int>(sprite.area.height);
  const Texture alone(width, height);
  if (Graphics::IsOpen()) {
    glBindFramebuffer(GL_READ_FRAMEBUFFER, sprite.texture->Frame());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, alone.Frame());
    glBlitFramebuffer(left, bottom, left + width, bottom + height, 0, 0, width, height, GL_COLOR_BUFFER_BIT,
                      GL_NEAREST);
    // Later drawing expects the screen's framebuffer, which the copy has unbound.
    glBindFramebuffer(GL_FRAMEBUFFER, gl::ScreenPicture()->Frame());
  }
  return alone.Read();
}

}  // namespace engine
