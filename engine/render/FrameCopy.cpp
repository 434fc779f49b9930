/*
 * Copies the bound frame into a buffer that stays mapped, by drawing one triangle whose fragment
 * shader reads each pixel and stores it. Take issues that draw and sets a fence; Wait asks the
 * fence, and only then do the rows hold the frame. The shader programs are shared by all copies
 * and made anew for each graphics session.
 */
#include "engine/render/FrameCopy.h"

#include <epoxy/gl.h>

#include <algorithm>

#include "engine/render/gl/Session.h"

namespace engine {
namespace {

// Vertices 0, 1 and 2 land on (-1, -1), (3, -1) and (-1, 3), so one triangle covers the whole view
// and `at` runs from 0 to the size in pixels across it.
const char* const kOverAll = R"(#version 310 es
layout(location = 0) uniform vec2 size;
layout(location = 0) out highp vec2 at;
void main() {
  vec2 corner = vec2(float(gl_VertexID == 1) * 2.0, float(gl_VertexID == 2) * 2.0);
  at = corner * size;
  gl_Position = vec4(corner * 2.0 - 1.0, 0.0, 1.0);
}
)";

// Software drawing stores one pixel after the other; `max` keeps it from working each out by itself too.
const char* const kWriteDown = R"(#version 310 es
#extension GL_EXT_shader_framebuffer_fetch : require
precision highp float;
precision highp int;
layout(std430, binding = 0) writeonly buffer Copy { uint pixels[]; };
layout(location = 0) uniform int width;
layout(location = 0) in highp vec2 at;
layout(location = 0) inout vec4 color;
void main() {
  pixels[max(int(at.y) * width + int(at.x), 0)] = max(packUnorm4x8(color.bgra), 0xFF000000u);
}
)";

struct Writer {
  int session = 0;
  GLuint steps = 0, corners = 0, painter = 0, array = 0;
};

GLuint Translate(GLenum kind, const char* source) {
  const GLuint program = glCreateShaderProgramv(kind, 1, &source);
  GLint done = 0;
  glGetProgramiv(program, GL_LINK_STATUS, &done);
  return done ? program : 0;
}

const Writer& Prepared() {
  static Writer writer;
  if (writer.session == gl::Session()) return writer;
  writer = {.session = gl::Session()};
  writer.corners = Translate(GL_VERTEX_SHADER, kOverAll);
  writer.painter = Translate(GL_FRAGMENT_SHADER, kWriteDown);
  glGenVertexArrays(1, &writer.array);
  glGenProgramPipelines(1, &writer.steps);
  glUseProgramStages(writer.steps, GL_VERTEX_SHADER_BIT, writer.corners);
  glUseProgramStages(writer.steps, GL_FRAGMENT_SHADER_BIT, writer.painter);
  return writer;
}

}  // namespace

bool FrameCopy::IsPossible() {
  // The order matters: the shaders are built only once the extensions they need are known to be
  // there.
  return epoxy_gl_version() >= 31 && epoxy_has_gl_extension("GL_EXT_buffer_storage") &&
         epoxy_has_gl_extension("GL_EXT_shader_framebuffer_fetch") && Prepared().painter;
}

// Made as if for corners: software drawing waits before it writes to any other buffer again.
FrameCopy::FrameCopy(int width, int height) : width_(width), height_(height) {
  // Persistent and coherent, so that the pointer stays valid while the shader writes and needs no
  // new mapping after the fence.
  constexpr GLbitfield use = GL_MAP_READ_BIT | GL_MAP_PERSISTENT_BIT_EXT | GL_MAP_COHERENT_BIT_EXT;
  const GLsizeiptr size = GLsizeiptr{4} * width * height;
  glGenBuffers(1, &buffer_);
  glBindBuffer(GL_ARRAY_BUFFER, buffer_);
  glBufferStorageEXT(GL_ARRAY_BUFFER, size, nullptr, use);
  pixels_ = static_cast<const uint32_t*>(glMapBufferRange(GL_ARRAY_BUFFER, 0, size, use));
}

FrameCopy::~FrameCopy() {
  glDeleteSync(static_cast<GLsync>(taken_));
  glDeleteBuffers(1, &buffer_);
}

void FrameCopy::Take() {
  const Writer& writer = Prepared();
  // A program in use would take precedence over the pipeline.
  glUseProgram(0);
  glBindProgramPipeline(writer.steps);
  glProgramUniform2f(writer.corners, 0, static_cast<float>(width_), static_cast<float>(height_));
  glProgramUniform1i(writer.painter, 0, width_);
  glBindVertexArray(writer.array);
  glBindBufferBase(GL_SHADER_STORAGE_BUFFER, 0, buffer_);
  glViewport(0, 0, width_, height_);
  glDisable(GL_DEPTH_TEST);
  glDisable(GL_CULL_FACE);
  // The shader only reads the colour; masking keeps the frame itself untouched.
  glColorMask(GL_FALSE, GL_FALSE, GL_FALSE, GL_FALSE);
  glDrawArrays(GL_TRIANGLES, 0, 3);
  glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
  glDeleteSync(static_cast<GLsync>(taken_));
  taken_ = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
  // Sends the fence off, so that Wait can do without a flush of its own.
  glFlush();
}

// Zero or negative seconds only ask, without waiting.
bool FrameCopy::Wait(double seconds) {
  const auto most = static_cast<GLuint64>(std::max(seconds, 0.0) * 1e9);
  return glClientWaitSync(static_cast<GLsync>(taken_), 0, most) != GL_TIMEOUT_EXPIRED;
}

}  // namespace engine
