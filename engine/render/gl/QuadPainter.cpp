/*
 * Draws batches of quads from one shared vertex buffer, with one call for each group that shows.
 * PaintQuads has them grouped, Upload puts all vertices in a row, and SetLook sets program,
 * texture, blending and stencil before each call. Groups must be drawn in the order of their
 * upload, as a running count of indices finds their place. Masks take the same path, but write
 * only the stencil.
 */
#include "engine/render/gl/QuadPainter.h"

#include <epoxy/gl.h>

#include <map>

#include "engine/base/Clock.h"
#include "engine/render/gl/Program.h"
#include "engine/render/gl/QuadGroups.h"
#include "engine/render/gl/Session.h"
#include "engine/render/gl/Shaders.h"

namespace engine {

void DrawQuads(const std::vector<QuadBatch>& batches, const Matrix& viewProjection) {
  gl::PaintQuads(batches, viewProjection, false);
}

namespace gl {
namespace {

struct Buffers {
  int session = 0;
  GLuint array = 0, vertices = 0, indices = 0;
  size_t quads = 0;  // that the indices suffice for
};

// Needs an open session: with Session() at 0 the blank struct would match, and its zero names
// would be returned. Names of an older session are dropped without being deleted.
Buffers& Prepared() {
  static Buffers buffers;
  if (buffers.session == Session()) return buffers;
  buffers = {.session = Session()};
  glGenVertexArrays(1, &buffers.array);
  glGenBuffers(1, &buffers.vertices);
  glGenBuffers(1, &buffers.indices);
  glBindVertexArray(buffers.array);
  // The vertex array remembers this binding, so it must be bound first; Upload relies on that when
  // it fills the indices.
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers.indices);
  glBindBuffer(GL_ARRAY_BUFFER, buffers.vertices);
  for (GLuint i = 0; i < 3; ++i) glEnableVertexAttribArray(i);
  glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(QuadVertex), nullptr);
  glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, sizeof(QuadVertex),
                        reinterpret_cast<const void*>(offsetof(QuadVertex, uv)));
  glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(QuadVertex),
                        reinterpret_cast<const void*>(offsetof(QuadVertex, color)));
  return buffers;
}

void Upload(const QuadGroups& groups) {
  Buffers& buffers = Prepared();
  size_t count = groups.VertexCount();
  glBindVertexArray(buffers.array);
  glBindBuffer(GL_ARRAY_BUFFER, buffers.vertices);
  // Fresh storage each time lets the driver keep the old one for draws still under way, instead of
  // waiting for them.
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(count * sizeof(QuadVertex)), nullptr, GL_STREAM_DRAW);
  GLintptr offset = 0;
  for (const QuadGroup& group : groups) {
    auto size = static_cast<GLsizeiptr>(group.vertices.size() * sizeof(QuadVertex));
    glBufferSubData(GL_ARRAY_BUFFER, offset, size, group.vertices.data());
    offset += size;
  }
  if (buffers.quads >= count / 4) return;
  // The indices depend only on the number of quads, so they are kept, and grow at least twofold:
  // with room for 100 and 120 needed, room for 200 is made.
  buffers.quads = std::max(count / 4, buffers.quads * 2);
  std::vector<uint32_t> indices;
  // Both triangles share the diagonal from corner 0 to corner 2; the second quad gets 4, 5, 6 and
  // 4, 6, 7.
  for (uint32_t i = 0; i < buffers.quads * 4; i += 4) {
    indices.insert(indices.end(), {i, i + 1, i + 2, i, i + 2, i + 3});
  }
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(uint32_t)),
               indices.data(), GL_STATIC_DRAW);
}

struct EffectKeyword {
  const char* keyword;
  const char* map;  // the texture that it needs, if any
};

constexpr EffectKeyword kEffects[] = {
    {"DESATURATE_ON", nullptr},   {"MASK_ON", "_MaskMap"},         {"PANNING_ON", nullptr},
    {"WARP_ON", "_WarpMap"},      {"DISSOLVE_ON", "_DissolveMap"}, {"COLORSCREEN_ON", nullptr},
    {"COLOROVERLAY_ON", nullptr}, {"ALPHAPREMULT_ON", nullptr},    {"ALPHACUTOFF_ON", nullptr},
    {"ALPHADITHER_ON", nullptr},
};

// Keeps one program for each combination of keywords, made on first use. Bit i of the key stands
// for kEffects[i], so MASK_ON and WARP_ON together give 2 + 8 = 10.
Program& UseEffect(const Material& material) {
  static std::map<unsigned, Program> programs;
  unsigned switches = 0;
  std::string defines;
  for (unsigned i = 0; i < std::size(kEffects); ++i) {
    if (!material.IsOn(kEffects[i].keyword)) continue;
    switches |= 1u << i;
    defines += std::string("#define ") + kEffects[i].keyword + "\n";
  }
  auto found = programs.find(switches);
  if (found == programs.end()) {
    found = programs.emplace(switches, Program(kQuadVertexShader, kEffectFragmentShader, defines)).first;
  }
  Program& program = found->second;
  program.Use();
  int unit = 1;
  for (const EffectKeyword& effect : kEffects) {
    if (!effect.map || !material.IsOn(effect.keyword)) continue;
    TexturePtr map = material.GetTexture(effect.map);
    glActiveTexture(GL_TEXTURE0 + static_cast<GLenum>(unit));
    glBindTexture(GL_TEXTURE_2D, map ? map->Handle() : WhiteTexture());
    program.Set(effect.map, unit++);
    program.Set(std::string(effect.map) + "_ST", material.GetTiling(effect.map));
  }
  // The maps took units from 1 up. SetLook binds the main texture without choosing a unit, so unit
  // 0 must be active again.
  glActiveTexture(GL_TEXTURE0);
  Vector4 area = material.GetVector("_MainTex_Rect");
  program.Set("_MainTex_Rect", material.Has("_MainTex_Rect") ? area : Vector4{0, 0, 1, 1});
  // Hours of play would cost the movement its smoothness.
  double time = std::fmod(Clock::Seconds() + material.GetFloat("_TimeOffset"), 10000.0);
  program.Set("time", static_cast<float>(time));
  for (const char* vector : {"_PanningSpeed", "_WarpSpeed", "_DissolveLineColor"}) {
    program.Set(vector, material.GetVector(vector));
  }
  for (const char* number : {"_Dissolve", "_DissolveLineSize"})
    program.Set(number, material.GetFloat(number));
  return program;
}

// By the numbers that materials use.
constexpr GLenum kBlendFactors[] = {
    GL_ZERO,
    GL_ONE,
    GL_DST_COLOR,
    GL_SRC_COLOR,
    GL_ONE_MINUS_DST_COLOR,
    GL_SRC_ALPHA,
    GL_ONE_MINUS_SRC_COLOR,
    GL_DST_ALPHA,
    GL_ONE_MINUS_DST_ALPHA,
    GL_SRC_ALPHA_SATURATE,
    GL_ONE_MINUS_SRC_ALPHA,
};

// Falls back when the property is missing or its number is past the table: 10 gives
// GL_ONE_MINUS_SRC_ALPHA, 11 gives otherwise. Negative numbers count as 0.
GLenum BlendFactor(const Material& material, const char* property, GLenum otherwise) {
  if (!material.Has(property)) return otherwise;
  auto number = static_cast<size_t>(std::max(material.GetFloat(property), 0.0f));
  return number < std::size(kBlendFactors) ? kBlendFactors[number] : otherwise;
}

void SetBlending(const Material* effect) {
  if (!effect) {
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    return;
  }
  GLenum from = BlendFactor(*effect, "_SrcBlend", GL_SRC_ALPHA);
  GLenum to = BlendFactor(*effect, "_DstBlend", GL_ONE_MINUS_SRC_ALPHA);
  // Only what covers makes a transparent picture less so.
  bool covers = to == GL_ONE_MINUS_SRC_ALPHA || to == GL_ZERO;
  // An alpha of 0.5 over 0.5 gives 0.5 + 0.5 * 0.5 = 0.75 when it covers; otherwise the target
  // keeps its alpha.
  glBlendFuncSeparate(from, to, covers ? GL_ONE : GL_ZERO, covers ? GL_ONE_MINUS_SRC_ALPHA : GL_ONE);
}

void SetMask(const QuadGroup& group) {
  bool isMask = group.mask != QuadBatch::Mask::None;
  // Quads at depth 0 are tested too while a mask is open, so that they stay out of its shape.
  if (!isMask && !group.masked && group.maskDepth == 0) {
    glDisable(GL_STENCIL_TEST);
    return;
  }
  glEnable(GL_STENCIL_TEST);
  // A push at depth 0 raises its pixels to 1, quads at depth 1 then pass there, and the pop at
  // depth 1 lowers them again.
  glStencilFunc(GL_EQUAL, group.maskDepth, 255);
  GLenum change = group.mask == QuadBatch::Mask::Push ? GL_INCR : GL_DECR;
  glStencilOp(GL_KEEP, GL_KEEP, isMask ? change : GL_KEEP);
}

void SetLook(const QuadGroup& group, const Matrix& worldToClip) {
  static Program plain(kQuadVertexShader, kQuadFragmentShader);
  static Program shape(kQuadVertexShader, kQuadFragmentShader, "#define SHAPE\n");
  bool isMask = group.mask != QuadBatch::Mask::None;
  const Material* effect = !isMask && group.material && group.material->shader == Material::Shader::Effect
                               ? group.material.get()
                               : nullptr;
  Program& program = effect ? UseEffect(*effect) : isMask ? shape : plain;
  if (!effect) program.Use();
  program.Set("worldToClip", worldToClip);
  TexturePtr texture = group.texture;
  if (!texture && group.material) texture = group.material->GetTexture("_MainTex");
  glBindTexture(GL_TEXTURE_2D, texture && texture->Handle() ? texture->Handle() : WhiteTexture());
  SetBlending(effect);
  SetMask(group);
  GLboolean colors = isMask ? GL_FALSE : GL_TRUE;
  glColorMask(colors, colors, colors, colors);
}

}  // namespace

// One opaque white pixel, which leaves a color unchanged when multiplied with it. It is made again
// once its handle is 0.
unsigned WhiteTexture() {
  static std::unique_ptr<Texture> white;
  if (white && white->Handle()) return white->Handle();
  Image pixel(1, 1);
  pixel.pixels.assign(4, 255);
  white = std::make_unique<Texture>(pixel, Texture::Filter::Sharp);
  return white->Handle();
}

void PaintQuads(const std::vector<QuadBatch>& batches, const Matrix& worldToClip, bool inWorld) {
  if (!Session()) return;
  static QuadGroups groups;
  groups.Fill(batches);
  if (groups.VertexCount() == 0) return;
  Upload(groups);
  glActiveTexture(GL_TEXTURE0);
  glEnable(GL_BLEND);
  glDisable(GL_CULL_FACE);
  glDepthMask(GL_FALSE);
  inWorld ? glEnable(GL_DEPTH_TEST) : glDisable(GL_DEPTH_TEST);
  size_t first = 0;
  for (const QuadGroup& group : groups) {
    // Four vertices become six indices: 3 quads are 12 vertices and 18 indices, so a group after
    // them starts at byte 72.
    size_t count = group.vertices.size() / 4 * 6;
    bool hidden = group.material && group.material->shader == Material::Shader::Hidden;
    if (count > 0 && !hidden) {
      SetLook(group, worldToClip);
      glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(count), GL_UNSIGNED_INT,
                     reinterpret_cast<const void*>(first * sizeof(uint32_t)));
      ++Calls();
    }
    // Hidden groups were uploaded as well, so their indices must be stepped over.
    first += count;
  }
  // The last group may have been a mask, and glClear obeys the color and depth masks, so both are
  // opened again.
  glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
  glDisable(GL_STENCIL_TEST);
  glDisable(GL_BLEND);
  glDepthMask(GL_TRUE);
}

}  // namespace gl
}  // namespace engine
