#include "engine/render/gl/ScenePainter.h"

#include <epoxy/gl.h>

#include <map>

#include "engine/render/Camera.h"
#include "engine/render/DrawList.h"
#include "engine/render/Light.h"
#include "engine/render/gl/PostEffects.h"
#include "engine/render/gl/Program.h"
#include "engine/render/gl/QuadPainter.h"
#include "engine/render/gl/Session.h"
#include "engine/render/gl/Shaders.h"
#include "engine/render/gl/ShadowMap.h"
#include "engine/render/gl/VisibleThings.h"
#include "engine/scene/Transform.h"

namespace engine::gl {
namespace {

constexpr int kSamples = 4;

// As the shaders' block "Frame" has it.
struct FrameBlock {
  Matrix worldToClip, worldToShadow;
  Vector4 eye, sun, sunColor, sky, ground, fogColor, fog;
};

std::vector<ScenePainter::Painter>& Painters() {
  static auto* painters = new std::vector<ScenePainter::Painter>();
  return *painters;
}

Vector4 Squared(const Color& c, float factor, float w) {
  return {c.r * c.r * factor, c.g * c.g * factor, c.b * c.b * factor, w};
}

// Where there is no rig: a friendly noon.
struct Lighting {
  Quaternion direction = Quaternion::FromEuler({48, 35, 0});
  Color sunColor{1, 0.957f, 0.878f, 1};
  float intensity = 1, shadow = 0.8f;
  Color sky = Ambience().sky, ground = Ambience().ground, fogColor;
  float fogStart = 0, fogEnd = 0;

  Lighting() {
    if (const auto* sun = DirectionalLight::Current()) {
      direction = sun->GetTransform()->Rotation();
      sunColor = sun->color;
      intensity = sun->intensity;
      shadow = sun->shadow;
    }
    if (const auto* air = Ambience::Current()) {
      sky = air->sky;
      ground = air->ground;
      fogColor = air->fogColor;
      fogStart = air->fogStart;
      fogEnd = air->fogEnd;
    }
  }
  bool HasFog() const { return fogEnd > fogStart; }
};

void UploadFrame(const View& view, const Lighting& light) {
  static int session = 0;
  static GLuint buffer = 0;
  if (session != Session()) {
    session = Session();
    glGenBuffers(1, &buffer);
  }
  Vector3 eye = view.orthographic ? -(view.rotation * Vector3::Forward()) : view.position;
  Vector3 sun = -(light.direction * Vector3::Forward());
  FrameBlock block{view.WorldToClip(),
                   ShadowMap::WorldToTexture(),
                   {eye.x, eye.y, eye.z, view.orthographic ? 0.0f : 1.0f},
                   {sun.x, sun.y, sun.z, light.shadow},
                   Squared(light.sunColor, light.intensity * 0.68f, ShadowMap::kSize),
                   Squared(light.sky, 1, ShadowMap::Texel() * 1.5f),
                   Squared(light.ground, 1, 0),
                   {light.fogColor.r, light.fogColor.g, light.fogColor.b, 1},
                   {light.fogStart, light.HasFog() ? 1 / (light.fogEnd - light.fogStart) : 0, 0, 0}};
  glBindBuffer(GL_UNIFORM_BUFFER, buffer);
  glBufferData(GL_UNIFORM_BUFFER, sizeof block, &block, GL_STREAM_DRAW);
  glBindBufferBase(GL_UNIFORM_BUFFER, 0, buffer);
}

Program& MeshProgram(const Surface& surface, bool shadow, bool fog) {
  static std::map<unsigned, Program> programs;
  const std::pair<bool, const char*> switches[] = {
      {surface.texture != 0, "TEXTURED"},
      {surface.texture && surface.lut, "LUT"},
      {surface.unlit, "UNLIT"},
      {surface.twoSided, "TWOSIDED"},
      {surface.texture && surface.cutout, "CUTOUT"},
      {surface.mirrored, "MIRRORED"},
      {surface.blended, "BLENDED"},
      {shadow && !surface.unlit, "SHADOW"},
      {fog && !surface.unlit, "FOG"},
      {surface.glossy && !surface.unlit, "GLOSS"},
  };
  unsigned key = 0;
  for (size_t i = 0; i < std::size(switches); ++i) key |= static_cast<unsigned>(switches[i].first) << i;
  auto found = programs.find(key);
  if (found == programs.end()) {
    std::string defines;
    for (auto [on, name] : switches) {
      if (on) defines += std::string("#define ") + name + "\n";
    }
    found = programs.emplace(key, Program(kMeshVertexShader, kMeshFragmentShader, defines)).first;
  }
  return found->second;
}

void DrawBatch(const Instances& instances, const Instances::Batch& batch, bool shadow, bool fog) {
  const Surface& surface = DrawList::GetSurface(batch.item->surface);
  Program& program = MeshProgram(surface, shadow, fog);
  program.Use();
  program.Set("picture", 0);
  program.Set("lut", 1);
  program.Set("shadowMap", 2);
  program.Set("tiling", Vector4{surface.tiling[0], surface.tiling[1], surface.tiling[2], surface.tiling[3]});
  if (surface.lut) {
    glActiveTexture(GL_TEXTURE1);
    glBindTexture(GL_TEXTURE_2D, surface.lut);
    glActiveTexture(GL_TEXTURE0);
  }
  if (surface.texture) glBindTexture(GL_TEXTURE_2D, surface.texture);
  surface.twoSided ? glDisable(GL_CULL_FACE) : glEnable(GL_CULL_FACE);
  glFrontFace(surface.mirrored ? GL_CCW : GL_CW);
  instances.Draw(batch);
}

void DrawScene(const Camera& camera, const View& view) {
  static VisibleThings seen;
  Lighting light;
  seen.Collect(camera, view);
  UploadFrame(view, light);
  glVertexAttrib4f(3, 1, 1, 1, 1);  // for meshes without colours
  glActiveTexture(GL_TEXTURE2);
  glBindTexture(GL_TEXTURE_2D, ShadowMap::Texture());
  glActiveTexture(GL_TEXTURE0);
  glEnable(GL_DEPTH_TEST);
  glDepthFunc(GL_LEQUAL);
  if (!seen.opaque.IsEmpty()) {
    seen.opaque.Upload();
    for (const auto& batch : seen.opaque.Batches()) {
      DrawBatch(seen.opaque, batch, light.shadow > 0, light.HasFog());
    }
  }
  if (!seen.blended.IsEmpty()) {
    seen.blended.Upload();
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDepthMask(GL_FALSE);
    for (const auto& batch : seen.blended.Batches()) {
      DrawBatch(seen.blended, batch, light.shadow > 0, light.HasFog());
    }
    glDepthMask(GL_TRUE);
    glDisable(GL_BLEND);
  }
  if (seen.quads.empty()) return;
  std::vector<QuadBatch> batches;
  for (const QuadDrawable* drawable : seen.quads) drawable->AddQuads(camera, batches);
  PaintQuads(batches, view.WorldToClip(), true);
}

struct PixelRect {
  int x, y, width, height;

  explicit PixelRect(const Rect& rect)
      : x(static_cast<int>(rect.x)),
        y(static_cast<int>(rect.y)),
        width(static_cast<int>(rect.width)),
        height(static_cast<int>(rect.height)) {}
};

// Several samples a pixel, for smooth edges.
GLuint SampledFrame(int width, int height) {
  static struct {
    int session = 0, width = 0, height = 0;
    GLuint frame = 0, color = 0, depth = 0;
  } sampled;
  if (sampled.session == Session() && sampled.width == width && sampled.height == height)
    return sampled.frame;
  if (sampled.session != Session()) {
    glGenFramebuffers(1, &sampled.frame);
    glGenRenderbuffers(1, &sampled.color);
    glGenRenderbuffers(1, &sampled.depth);
  }
  sampled.session = Session();
  sampled.width = width;
  sampled.height = height;
  glBindRenderbuffer(GL_RENDERBUFFER, sampled.color);
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, kSamples, GL_RGBA8, width, height);
  glBindRenderbuffer(GL_RENDERBUFFER, sampled.depth);
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, kSamples, GL_DEPTH24_STENCIL8, width, height);
  glBindFramebuffer(GL_FRAMEBUFFER, sampled.frame);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, sampled.color);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, sampled.depth);
  return sampled.frame;
}

void Clear(const Camera& camera) {
  const Color& c = camera.background;
  glClearColor(c.r * c.a, c.g * c.a, c.b * c.a, c.a);
  glClear((camera.clears ? GL_COLOR_BUFFER_BIT : 0) | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

void PaintScene(const Camera& camera, const View& view, const Texture& target, bool first) {
  // What earlier cameras left must stay below, which a picture apart can't have.
  bool apart = camera.antialiased && camera.clears;
  glBindFramebuffer(GL_FRAMEBUFFER, apart ? SampledFrame(target.Width(), target.Height()) : target.Frame());
  PixelRect part(view.pixels);
  if (!first) {
    glEnable(GL_SCISSOR_TEST);
    glScissor(part.x, part.y, part.width, part.height);
  }
  Clear(camera);
  glViewport(part.x, part.y, part.width, part.height);
  DrawScene(camera, view);
  if (apart) {
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, target.Frame());
    glBlitFramebuffer(0, 0, target.Width(), target.Height(), 0, 0, target.Width(), target.Height(),
                      GL_COLOR_BUFFER_BIT, GL_NEAREST);
  }
  glDisable(GL_SCISSOR_TEST);
}

// Nobody can tell how many pixels a fully soft picture was made from.
void PaintSoftScene(const Camera& camera, View view, const Texture& target) {
  const Texture& small = SmallPicture(target);
  float share = static_cast<float>(small.Height()) / static_cast<float>(target.Height());
  view.pixels = {view.pixels.x * share, view.pixels.y * share, view.pixels.width * share,
                 view.pixels.height * share};
  PaintScene(camera, view, small, true);
  SpreadSmallPicture(target, 1);
}

}  // namespace

void ScenePainter::AddPainter(Painter painter) {
  Painters().push_back(std::move(painter));
}

void ScenePainter::Paint(const Camera& camera, const View& view, const Texture& target, bool first) {
  Lighting light;
  if (light.shadow > 0) ShadowMap::Update(light.direction, view.position);
  if (camera.blur >= 1 && camera.clears && first) {
    PaintSoftScene(camera, view, target);
  } else {
    PaintScene(camera, view, target, first);
    if (camera.blur > 0) Soften(target, camera.blur);
  }
  PixelRect part(view.pixels);
  glBindFramebuffer(GL_FRAMEBUFFER, target.Frame());
  glViewport(part.x, part.y, part.width, part.height);
  if (camera.vignette > 0) DarkenCorners(camera.vignette);
  for (const Painter& painter : Painters()) painter(camera, view.WorldToClip());
  glBindFramebuffer(GL_FRAMEBUFFER, ScreenPicture()->Frame());
  glViewport(0, 0, ScreenPicture()->Width(), ScreenPicture()->Height());
}

}  // namespace engine::gl
