/*
 * Full-screen passes: blur, copy, mixing of samples and dark corners. Each sets a program and
 * draws one triangle over the viewport. The soft picture is made in steps: fill the small picture,
 * soften it, spread it over the large one; Soften does all three. The passes that read one texture
 * bind it to the active unit, which should be unit 0.
 */
#include "engine/render/gl/PostEffects.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <array>
#include <memory>

#include "engine/render/Texture.h"
#include "engine/render/gl/Program.h"
#include "engine/render/gl/Session.h"
#include "engine/render/gl/Shaders.h"

namespace engine::gl {
namespace {

constexpr int kSmaller = 4;  // a soft picture needs few pixels

// Two, to draw from one into the other.
const std::array<std::unique_ptr<Texture>, 2>& SmallPictures(const Texture& of) {
  static std::array<std::unique_ptr<Texture>, 2> small;
  // At least one pixel, since a height of 3 would give 3 / 4 = 0.
  int width = std::max(of.Width() / kSmaller, 1), height = std::max(of.Height() / kSmaller, 1);
  // One pair serves all pictures. Asking for another size replaces it, which loses its contents
  // and ends earlier references, so the steps for one picture must not be interrupted by a picture
  // of another size.
  if (!small[0] || !small[0]->Handle() || small[0]->Width() != width || small[0]->Height() != height) {
    for (auto& one : small) one = std::make_unique<Texture>(width, height);
  }
  return small;
}

void Blend() {
  glEnable(GL_BLEND);
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
}

// Each pixel becomes the mean of four that lie around it.
void PaintSoftly(const Texture& from, const Texture& to, float reach, float strength, float sunlight = 0) {
  static Program program(kScreenVertexShader, kSoftenFragmentShader);
  program.Use();
  // Turns pixels of the source into texture coordinates: 0.5 at a width of 320 is about 0.0016.
  program.Set("reach",
              Vector2{reach / static_cast<float>(from.Width()), reach / static_cast<float>(from.Height())});
  program.Set("strength", strength);
  program.Set("sunlight", sunlight);
  glBindTexture(GL_TEXTURE_2D, from.Handle());
  DrawInto(to);
}

}  // namespace

// No vertex data is bound, so the vertex shader has to derive the three corners by itself. Culling
// and, unless asked for, the depth test are left switched off for whoever draws next.
void DrawOverAll(bool withDepth) {
  static int session = 0;
  static GLuint array = 0;
  if (session != Session()) {
    session = Session();
    glGenVertexArrays(1, &array);
  }
  glBindVertexArray(array);
  withDepth ? glEnable(GL_DEPTH_TEST) : glDisable(GL_DEPTH_TEST);
  glDisable(GL_CULL_FACE);
  glDrawArrays(GL_TRIANGLES, 0, 3);
  ++Calls();
}

// Leaves its frame and viewport set; a caller that goes on elsewhere must set its own, as
// Lens::Paint does.
void DrawInto(const Texture& picture) {
  glBindFramebuffer(GL_FRAMEBUFFER, picture.Frame());
  glViewport(0, 0, picture.Width(), picture.Height());
  DrawOverAll();
}

void Blur(const Texture& from, const Texture& to, float reach) {
  PaintSoftly(from, to, reach, 1);
}

const Texture& SmallPicture(const Texture& of) {
  return *SmallPictures(of)[0];
}

void Soften(const Texture& picture, float strength) {
  const Texture& small = SmallPicture(picture);
  glBindFramebuffer(GL_READ_FRAMEBUFFER, picture.Frame());
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, small.Frame());
  // Shrinks the picture straight into the first small one, where the softening expects it.
  glBlitFramebuffer(0, 0, picture.Width(), picture.Height(), 0, 0, small.Width(), small.Height(),
                    GL_COLOR_BUFFER_BIT, GL_LINEAR);
  SoftenSmallPicture(picture);
  SpreadSmallPicture(picture, strength);
}

// Reading and drawing the same texture at once is undefined, so the passes go back and forth.
// Their number is even, which brings the result back to the first picture, the one SmallPicture
// returns. The growing reach gives a wide blur from few samples.
void SoftenSmallPicture(const Texture& of) {
  const auto& small = SmallPictures(of);
  PaintSoftly(*small[0], *small[1], 0.5f, 1);
  PaintSoftly(*small[1], *small[0], 1.5f, 1);
  PaintSoftly(*small[0], *small[1], 2.5f, 1);
  PaintSoftly(*small[1], *small[0], 3.5f, 1, 1);  // far behind a panel the day is bright and warm
}

// Blends into the frame of the large picture, which stays bound.
void SpreadSmallPicture(const Texture& over, float strength) {
  Blend();
  PaintSoftly(SmallPicture(over), over, 0.5f, std::min(strength, 1.0f));
  glDisable(GL_BLEND);
}

// Draws into whichever frame is bound, with a viewport of the source's size.
void CopyPicture(const Texture& from) {
  static Program program(kScreenVertexShader, kCopyFragmentShader);
  program.Use();
  glViewport(0, 0, from.Width(), from.Height());
  glBindTexture(GL_TEXTURE_2D, from.Handle());
  DrawOverAll();
}

void MixSamples(unsigned colors, unsigned depths) {
  // Multisample textures can be read in shaders from version 310 on.
  static Program program(kScreenVertexShader, kMixSamplesFragmentShader, "", 310);
  program.Use();
  program.Set("colors", 0);
  program.Set("depths", 1);
  // Colours come last, so that unit 0 is active at the end.
  for (const auto& [unit, texture] : {std::pair{GL_TEXTURE1, depths}, {GL_TEXTURE0, colors}}) {
    glActiveTexture(static_cast<GLenum>(unit));
    glBindTexture(GL_TEXTURE_2D_MULTISAMPLE, texture);
  }
  // Depth is written only while the depth test is on, so the test stays on but lets everything
  // pass. Afterwards the usual comparison is put back.
  glDepthFunc(GL_ALWAYS);
  DrawOverAll(true);
  glDepthFunc(GL_LEQUAL);
}

// Works on the present frame and viewport, and switches blending off at the end.
void DarkenCorners(float strength) {
  static Program program(kScreenVertexShader, kVignetteFragmentShader);
  program.Use();
  program.Set("strength", std::min(strength, 1.0f));
  Blend();
  DrawOverAll();
  glDisable(GL_BLEND);
}

}  // namespace engine::gl
