#include "engine/render/gl/PostEffects.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <memory>

#include "engine/render/Texture.h"
#include "engine/render/gl/Program.h"
#include "engine/render/gl/Session.h"
#include "engine/render/gl/Shaders.h"

namespace engine::gl {
namespace {

constexpr int kSmaller = 4;  // a soft picture needs few pixels

void DrawOverAll() {
  static int session = 0;
  static GLuint array = 0;
  if (session != Session()) {
    session = Session();
    glGenVertexArrays(1, &array);
  }
  glBindVertexArray(array);
  glDisable(GL_DEPTH_TEST);
  glDisable(GL_CULL_FACE);
  glDrawArrays(GL_TRIANGLES, 0, 3);
  ++Calls();
}

void Blend() {
  glEnable(GL_BLEND);
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
}

}  // namespace

void Soften(const Texture& picture, float strength) {
  static Program program(kScreenVertexShader, kSoftenFragmentShader);
  static std::unique_ptr<Texture> small[2];
  int width = std::max(picture.Width() / kSmaller, 1), height = std::max(picture.Height() / kSmaller, 1);
  if (!small[0] || !small[0]->Handle() || small[0]->Width() != width || small[0]->Height() != height) {
    for (auto& one : small) one = std::make_unique<Texture>(width, height);
  }
  glBindFramebuffer(GL_READ_FRAMEBUFFER, picture.Frame());
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, small[0]->Frame());
  glBlitFramebuffer(0, 0, picture.Width(), picture.Height(), 0, 0, width, height, GL_COLOR_BUFFER_BIT,
                    GL_LINEAR);
  program.Use();
  program.Set("strength", 1.0f);
  glViewport(0, 0, width, height);
  auto pass = [&](const Texture& from, float reach) {
    glBindTexture(GL_TEXTURE_2D, from.Handle());
    program.Set("reach", Vector2{reach / static_cast<float>(width), reach / static_cast<float>(height)});
    DrawOverAll();
  };
  int from = 0;
  for (float reach : {0.5f, 1.5f, 2.5f, 3.5f}) {
    glBindFramebuffer(GL_FRAMEBUFFER, small[1 - from]->Frame());
    pass(*small[from], reach);
    from = 1 - from;
  }
  glBindFramebuffer(GL_FRAMEBUFFER, picture.Frame());
  glViewport(0, 0, picture.Width(), picture.Height());
  program.Set("strength", std::min(strength, 1.0f));
  Blend();
  pass(*small[from], 0.5f);
  glDisable(GL_BLEND);
}

void DarkenCorners(float strength) {
  static Program program(kScreenVertexShader, kVignetteFragmentShader);
  program.Use();
  program.Set("strength", std::min(strength, 1.0f));
  Blend();
  DrawOverAll();
  glDisable(GL_BLEND);
}

}  // namespace engine::gl
