#include "engine/render/gl/Lens.h"

#include <epoxy/gl.h>

#include <array>
#include <cmath>
#include <memory>

#include "engine/render/Camera.h"
#include "engine/render/Texture.h"
#include "engine/render/gl/PostEffects.h"
#include "engine/render/gl/Program.h"
#include "engine/render/gl/Session.h"
#include "engine/render/gl/Shaders.h"

namespace engine::gl {
namespace {

constexpr int kSmaller = 4;     // shade and softness need few pixels
constexpr float kReach = 0.5f;  // of the shade

enum Part { Soft, Shade, Spare };

const std::array<std::unique_ptr<Texture>, 3>& SmallPictures(int width, int height) {
  static std::array<std::unique_ptr<Texture>, 3> small;
  if (!small[0] || !small[0]->Handle() || small[0]->Width() != width || small[0]->Height() != height)
    for (auto& one : small) one = std::make_unique<Texture>(width, height);
  return small;
}

void Bind(int unit, GLuint texture) {
  glActiveTexture(GL_TEXTURE0 + static_cast<GLenum>(unit));
  glBindTexture(GL_TEXTURE_2D, texture);
}

}  // namespace

Lens::Lens(const Camera& camera, const View& view, float share)
    : camera_(camera), view_(view), share_(share) {}

bool Lens::ChangesAnything() const {
  return share_ > 0 && !view_.orthographic && (camera_.creases > 0 || camera_.focus > 0);
}

void Lens::Paint(const Texture& picture, unsigned depth) const {
  static Program soft(kScreenVertexShader, kOutOfFocusFragmentShader, kDepthFunctions);
  static Program shade(kScreenVertexShader, kCreasesFragmentShader, kDepthFunctions);
  static Program lens(kScreenVertexShader, kLensFragmentShader, kDepthFunctions);

  const float near = view_.nearPlane, far = view_.farPlane;
  const float size = view_.pixels.height / (2 * std::tan(Radians(view_.fieldOfView) / 2));
  const float sharp = camera_.sharp, all = camera_.focus > 0 ? share_ : 0;
  const Vector2 pixel{1 / static_cast<float>(picture.Width()), 1 / static_cast<float>(picture.Height())};
  const auto use = [&](Program& program) {
    program.Use();
    program.Set("depths", 1);
    program.Set("planes", Vector4{near * far, far, far - near, size});
    program.Set("focus", Vector4{camera_.focus, sharp, 1 / std::max(sharp * 3, 0.01f), all});
    program.Set("pixel", pixel);
  };

  const auto& small = SmallPictures(picture.Width() / kSmaller, picture.Height() / kSmaller);
  GLint frame = 0;
  glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &frame);
  glDisable(GL_SCISSOR_TEST);
  Bind(1, depth);
  Bind(0, picture.Handle());
  if (all > 0) {
    use(soft);
    DrawInto(*small[Soft]);
  }
  use(shade);
  shade.Set("creases", Vector2{kReach, camera_.creases * share_});
  DrawInto(*small[Shade]);
  if (all > 0) {
    Blur(*small[Soft], *small[Spare], 0.5f);
    Blur(*small[Spare], *small[Soft], 1.5f);
  }
  Blur(*small[Shade], *small[Spare], 0.5f);
  Blur(*small[Spare], *small[Shade], 1.5f);

  glBindFramebuffer(GL_FRAMEBUFFER, static_cast<GLuint>(frame));
  glViewport(0, 0, picture.Width(), picture.Height());
  glEnable(GL_SCISSOR_TEST);
  use(lens);
  lens.Set("around", 2);
  lens.Set("shades", 3);
  lens.Set("share", share_);
  Bind(3, small[Shade]->Handle());
  Bind(2, small[Soft]->Handle());
  Bind(0, picture.Handle());
  DrawOverAll();
  for (int unit : {3, 2, 1, 0}) Bind(unit, 0);
}

}  // namespace engine::gl
