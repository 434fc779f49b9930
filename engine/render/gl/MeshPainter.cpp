/*
 * Draws batches of mesh instances, each with a shader variant made for its surface and the light.
 * Painting uploads the instances, binds the shadow map, and then changes program, textures,
 * blending and culling where the surface changes. Variants and samplers are kept in statics for
 * later frames.
 */
#include "engine/render/gl/MeshPainter.h"

#include <epoxy/gl.h>
#include <fmt/format.h>

#include <map>

#include "engine/render/gl/Program.h"
#include "engine/render/gl/Session.h"
#include "engine/render/gl/Shaders.h"
#include "engine/render/gl/ShadowMap.h"

namespace engine::gl {
namespace {

// Each switch is one bit of the key: a surface with just a texture and a cutout gives 1 + 8 = 9,
// if it is unlit 256 more. Unlit surfaces ignore gloss, shadow and fog, so a change of light needs
// no new variant for them.
Program& ProgramFor(const Surface& surface, const Lighting& light) {
  static std::map<unsigned, Program> programs;
  const std::pair<bool, const char*> switches[] = {
      {surface.texture && !surface.palette, "TEXTURED"},
      {surface.texture && surface.palette, "PALETTE"},
      {surface.texture && surface.lut, "LUT"},
      {surface.texture && surface.cutout, "CUTOUT"},
      {surface.twoSided, "TWOSIDED"},
      {surface.mirrored, "MIRRORED"},
      {surface.blended, "BLENDED"},
      {surface.light, "LIGHT"},
      {surface.unlit, "UNLIT"},
      {!surface.unlit && surface.glossy, "GLOSS"},
      {!surface.unlit && light.shadow > 0, "SHADOW"},
      {!surface.unlit && light.HasFog(), "FOG"},
      {!surface.unlit && light.shadow > 0 && light.isBrief, "BRIEF"},
  };
  unsigned key = 0;
  for (size_t i = 0; i < std::size(switches); ++i) key |= static_cast<unsigned>(switches[i].first) << i;
  auto found = programs.find(key);
  if (found == programs.end()) {
    // The size of the shadow map is written into the source as a float, hence the ".0".
    std::string defines = fmt::format("#define SHADOW_PIXELS {}.0\n", ShadowMap::kSize);
    for (auto [on, name] : switches) {
      if (on) defines += std::string("#define ") + name + "\n";
    }
    found = programs.emplace(key, Program(kMeshVertexShader, kMeshFragmentShader, defines)).first;
  }
  return found->second;
}

void Bind(int unit, unsigned texture) {
  glActiveTexture(GL_TEXTURE0 + static_cast<GLenum>(unit));
  glBindTexture(GL_TEXTURE_2D, texture);
}

// For a frame that is gone at once: how textures are read then.
struct BriefSamplers {
  int session = 0;
  GLuint tiles = 0;    // from one of their sizes, not from two
  GLuint shadows = 0;  // smoothly with one look
};

// A bound sampler replaces all the sampling settings of the texture itself. The shadow sampler
// must therefore repeat the clamping and the depth comparison, while the one for tiles relies on
// the default, which is to repeat.
const BriefSamplers& Samplers() {
  static BriefSamplers samplers;
  if (samplers.session == Session()) return samplers;
  samplers.session = Session();
  glGenSamplers(1, &samplers.tiles);
  glSamplerParameteri(samplers.tiles, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
  glGenSamplers(1, &samplers.shadows);
  glSamplerParameteri(samplers.shadows, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glSamplerParameteri(samplers.shadows, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glSamplerParameteri(samplers.shadows, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  glSamplerParameteri(samplers.shadows, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
  return samplers;
}

// The bound texture: only those that repeat are read from two sizes otherwise.
bool IsTiled() {
  // Asks about the texture on the active unit, so it has to be called right after binding to unit
  // 0.
  GLint filter = 0;
  glGetTexParameteriv(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, &filter);
  return filter == GL_LINEAR_MIPMAP_LINEAR;
}

void Use(const Surface& surface, const Lighting& light) {
  Program& program = ProgramFor(surface, light);
  program.Use();
  program.Set("picture", 0);
  program.Set("lut", 1);
  program.Set("shadowMap", 2);
  // The lookup texture goes first, so that unit 0 is active afterwards and IsTiled looks at the
  // picture.
  if (surface.lut) Bind(1, surface.lut);
  if (surface.texture) Bind(0, surface.texture);
  if (light.isBrief) glBindSampler(0, surface.texture && IsTiled() ? Samplers().tiles : 0);
  if (surface.light) {
    // A source of 0.5 leaves the colour below as it is, darker ones darken and brighter ones
    // brighten. The alpha of the target is kept.
    glBlendFuncSeparate(GL_DST_COLOR, GL_SRC_COLOR, GL_ZERO, GL_ONE);  // twice the product of both
  } else if (surface.blended) {
    // Expects colours already multiplied by their alpha. This picks the function alone; blending
    // itself is not switched on here.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  }
  surface.twoSided ? glDisable(GL_CULL_FACE) : glEnable(GL_CULL_FACE);
  // Mirroring reverses the winding of triangles, so the front is then counter-clockwise. Otherwise
  // culling would remove the wrong side.
  glFrontFace(surface.mirrored ? GL_CCW : GL_CW);
}

}  // namespace

void PaintMeshes(Instances& instances, const Lighting& light) {
  if (instances.IsEmpty()) return;
  instances.Upload();
  // The value applies wherever a mesh has no array enabled at place 3, and it belongs to the
  // context, so once is enough for all batches.
  glVertexAttrib4f(3, 1, 1, 1, 1);  // for meshes without colours
  Bind(2, ShadowMap::Texture());
  if (light.isBrief) glBindSampler(2, Samplers().shadows);
  // Batches that follow each other with one surface share its setup, so sorting them by surface
  // saves state changes.
  int used = -1;
  for (const Instances::Batch& batch : instances.Batches()) {
    if (batch.surface != used) Use(DrawList::GetSurface(batch.surface), light);
    used = batch.surface;
    instances.Draw(batch);
  }
  // Samplers stay bound to their unit and would override the textures of whatever is drawn next.
  for (GLuint unit : {0u, 2u}) glBindSampler(unit, 0);
  glActiveTexture(GL_TEXTURE0);
}

}  // namespace engine::gl
