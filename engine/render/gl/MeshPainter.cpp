#include "engine/render/gl/MeshPainter.h"

#include <epoxy/gl.h>
#include <fmt/format.h>

#include <map>

#include "engine/render/gl/Program.h"
#include "engine/render/gl/Shaders.h"
#include "engine/render/gl/ShadowMap.h"

namespace engine::gl {
namespace {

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

void Use(const Surface& surface, const Lighting& light) {
  Program& program = ProgramFor(surface, light);
  program.Use();
  program.Set("picture", 0);
  program.Set("lut", 1);
  program.Set("shadowMap", 2);
  if (surface.lut) Bind(1, surface.lut);
  if (surface.texture) Bind(0, surface.texture);
  surface.twoSided ? glDisable(GL_CULL_FACE) : glEnable(GL_CULL_FACE);
  glFrontFace(surface.mirrored ? GL_CCW : GL_CW);
}

}  // namespace

void PaintMeshes(Instances& instances, const Lighting& light) {
  if (instances.IsEmpty()) return;
  instances.Upload();
  glVertexAttrib4f(3, 1, 1, 1, 1);  // for meshes without colours
  Bind(2, ShadowMap::Texture());
  for (const Instances::Batch& batch : instances.Batches()) {
    Use(DrawList::GetSurface(batch.surface), light);
    instances.Draw(batch);
  }
  glActiveTexture(GL_TEXTURE0);
}

}  // namespace engine::gl
