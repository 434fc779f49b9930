/*
 * Adds shade and blur to a finished picture, in the frame that was bound on entry. The changed
 * parts are widened and merged, then shade and out-of-focus colours are drawn into small pictures,
 * blurred twice and combined with the sharp picture at full size. The small pictures are shared by
 * all lenses and keep their contents between calls, so what lies outside the parts is still there
 * from before.
 */
#include "engine/render/gl/Lens.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <memory>

#include "engine/render/Camera.h"
#include "engine/render/Texture.h"
#include "engine/render/gl/Parts.h"
#include "engine/render/gl/PostEffects.h"
#include "engine/render/gl/Program.h"
#include "engine/render/gl/Session.h"
#include "engine/render/gl/Shaders.h"

namespace engine::gl {
namespace {

constexpr int kSmaller = 4;     // shade and softness need few pixels
constexpr float kReach = 0.5f;  // of the shade
constexpr float kAround = 96;   // pixels that a change reaches: the shade at most 80, which is softened then

// Each is kept, so that only a part of it has to be drawn anew.
enum Part { Soft, SoftOnce, SoftTwice, Shade, ShadeOnce, ShadeTwice, kParts };

const std::array<std::unique_ptr<Texture>, kParts>& SmallPictures(int width, int height) {
  static std::array<std::unique_ptr<Texture>, kParts> small;
  // The first stands for all six, since they are replaced together. A picture of 1280 x 720 gets
  // small ones of 320 x 180.
  if (!small[0] || !small[0]->Handle() || small[0]->Width() != width || small[0]->Height() != height)
    for (auto& one : small) one = std::make_unique<Texture>(width, height);
  return small;
}

void Bind(int unit, GLuint texture) {
  glActiveTexture(GL_TEXTURE0 + static_cast<GLenum>(unit));
  glBindTexture(GL_TEXTURE_2D, texture);
}

}  // namespace

// Keeps references, so the camera and the view must outlive the lens.
Lens::Lens(const Camera& camera, const View& view, float share)
    : camera_(camera), view_(view), share_(share) {}

bool Lens::ChangesAnything() const {
  return share_ > 0 && !view_.orthographic && (camera_.creases > 0 || camera_.focus > 0);
}

Lens::Look Lens::GetLook() const {
  return {share_, camera_.creases, camera_.focus, camera_.sharp};
}

void Lens::Paint(const Texture& picture, unsigned depth, const std::vector<Rect>& parts) const {
  if (parts.empty()) return;
  static Program soft(kScreenVertexShader, kOutOfFocusFragmentShader, kDepthFunctions);
  static Program shade(kScreenVertexShader, kCreasesFragmentShader, kDepthFunctions);
  static Program lens(kScreenVertexShader, kLensFragmentShader, kDepthFunctions);

  const float near = view_.nearPlane, far = view_.farPlane;
  // How many pixels one unit covers at distance 1: a height of 720 at 60 degrees gives about 624.
  const float size = view_.pixels.height / (2 * std::tan(Radians(view_.fieldOfView) / 2));
  const float sharp = camera_.sharp, focused = camera_.focus > 0 ? share_ : 0;
  const Vector2 pixel{1 / static_cast<float>(picture.Width()), 1 / static_cast<float>(picture.Height())};
  const auto use = [&](Program& program) {
    program.Use();
    program.Set("depths", 1);
    // With a depth d of 0..1, near * far / (far - d * (far - near)) is the distance: near at 0,
    // far at 1.
    program.Set("planes", Vector4{near * far, far, far - near, size});
    // The lower bound keeps a sharp range of 0 from dividing by zero; the factor is then 100.
    program.Set("focus", Vector4{camera_.focus, sharp, 1 / std::max(sharp * 3, 0.01f), focused});
    program.Set("pixel", pixel);
  };

  const Rect all{0, 0, static_cast<float>(picture.Width()), static_cast<float>(picture.Height())};
  std::vector<Rect> wide;
  // A change spreads through shade and blur, so its surroundings are drawn too. A part from x = 10
  // to 30 grows to -86..126 and is cut to 0..126.
  for (const Rect& part : parts)
    wide.push_back(Shared(
        {part.x - kAround, part.y - kAround, part.width + 2 * kAround, part.height + 2 * kAround}, all));
  wide = Merged(wide, all);
  const auto eachPart = [&](float share, const auto& draw) {
    for (const Rect& part : wide) {
      // The extra pixel makes up for fractions that are cut off. At a quarter, x = 10 and width 10
      // become 2.5 and 3.5, so pixels 2 to 4 are drawn; without it, pixel 4 would be left out.
      SetScissor({part.x * share, part.y * share, part.width * share + 1, part.height * share + 1});
      draw();
    }
  };
  const auto& small = SmallPictures(picture.Width() / kSmaller, picture.Height() / kSmaller);
  const auto blur = [&](Part from, Part to, float reach) {
    eachPart(1.0f / kSmaller, [&] { Blur(*small[from], *small[to], reach); });
  };
  // Drawing into the small pictures binds other frames, so the caller's is remembered and bound
  // again for the last step.
  GLint frame = 0;
  glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &frame);
  Bind(1, depth);
  // Unit 0 comes last because the blur binds its source to the unit that is active.
  Bind(0, picture.Handle());
  if (focused > 0) {
    use(soft);
    eachPart(1.0f / kSmaller, [&] { DrawInto(*small[Soft]); });
  }
  use(shade);
  shade.Set("creases", Vector2{kReach, camera_.creases * share_});
  eachPart(1.0f / kSmaller, [&] { DrawInto(*small[Shade]); });
  // Blurring replaces the picture on unit 0, so it waits until both first passes have read it.
  if (focused > 0) {
    blur(Soft, SoftOnce, 0.5f);
    blur(SoftOnce, SoftTwice, 1.5f);
  }
  blur(Shade, ShadeOnce, 0.5f);
  blur(ShadeOnce, ShadeTwice, 1.5f);

  glBindFramebuffer(GL_FRAMEBUFFER, static_cast<GLuint>(frame));
  glViewport(0, 0, picture.Width(), picture.Height());
  // Uniforms belong to one program, so the common ones are set again here.
  use(lens);
  lens.Set("around", 2);
  lens.Set("shades", 3);
  lens.Set("share", share_);
  Bind(3, small[ShadeTwice]->Handle());
  Bind(2, small[SoftTwice]->Handle());
  Bind(0, picture.Handle());
  eachPart(1, [] { DrawOverAll(); });
  // Ends with unit 0 active, as the other effects expect.
  for (int unit : {3, 2, 1, 0}) Bind(unit, 0);
}

}  // namespace engine::gl
