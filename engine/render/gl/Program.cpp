/*
 * Builds shader programs and sets their uniforms. The constructor just puts the source together;
 * Use translates it when the session has changed and makes the program current. Use must come
 * before Set, because uniforms go to the program in use. Failures to compile or link are thrown as
 * exceptions.
 */
#include "engine/render/gl/Program.h"

#include <glm/gtc/type_ptr.hpp>
#include <stdexcept>
#include <vector>

#include "engine/render/gl/Session.h"

namespace engine::gl {
namespace {

GLuint Compile(GLenum kind, const std::string& source) {
  GLuint shader = glCreateShader(kind);
  const char* text = source.c_str();
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  GLint done = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &done);
  if (!done) {
    std::vector<char> message(4096);
    glGetShaderInfoLog(shader, static_cast<GLsizei>(message.size()), nullptr, message.data());
    throw std::runtime_error(std::string("shader: ") + message.data());
  }
  return shader;
}

}  // namespace

// Needs no graphics context, so programs may be made early. The version has to be the first line
// of a shader, so the defines come after it.
Program::Program(std::string vertex, std::string fragment, std::string defines, int version) {
  const std::string head =
      "#version " + std::to_string(version) + " es\nprecision highp float;\nprecision highp int;\n" + defines;
  vertex_ = head + vertex;
  fragment_ = head + fragment;
}

void Program::Build() {
  session_ = Session();
  // Locations belong to one linked program, so those of the last session no longer count.
  uniforms_.clear();
  program_ = glCreateProgram();
  for (GLuint shader : {Compile(GL_VERTEX_SHADER, vertex_), Compile(GL_FRAGMENT_SHADER, fragment_)}) {
    glAttachShader(program_, shader);
    // An attached shader is merely marked here; it goes away together with the program.
    glDeleteShader(shader);
  }
  glLinkProgram(program_);
  GLint done = 0;
  glGetProgramiv(program_, GL_LINK_STATUS, &done);
  if (!done) throw std::runtime_error("shaders do not fit together");
  GLuint frame = glGetUniformBlockIndex(program_, "Frame");
  // Point 0 is where FrameBlock::Upload binds its buffer. Programs without that block, which
  // report an invalid index, are left as they are.
  if (frame != GL_INVALID_INDEX) glUniformBlockBinding(program_, frame, 0);
}

void Program::Use() {
  if (session_ != Session()) Build();
  glUseProgram(program_);
}

// Asks the driver once for each name and remembers the answer. A uniform that the shader lacks
// gives -1, which is remembered too and which glUniform ignores, so callers may set "lut" on
// variants that do without it.
GLint Program::Find(std::string_view uniform) {
  auto found = uniforms_.find(uniform);
  if (found != uniforms_.end()) return found->second;
  std::string name(uniform);
  return uniforms_[name] = glGetUniformLocation(program_, name.c_str());
}

void Program::Set(std::string_view uniform, int value) {
  glUniform1i(Find(uniform), value);
}
void Program::Set(std::string_view uniform, float value) {
  glUniform1f(Find(uniform), value);
}
void Program::Set(std::string_view uniform, Vector2 v) {
  glUniform2f(Find(uniform), v.x, v.y);
}
void Program::Set(std::string_view uniform, const Vector4& v) {
  glUniform4f(Find(uniform), v.x, v.y, v.z, v.w);
}
void Program::Set(std::string_view uniform, const Color& c) {
  glUniform4f(Find(uniform), c.r, c.g, c.b, c.a);
}
void Program::Set(std::string_view uniform, const Matrix& value) {
  // Not transposed, since glm stores matrices column by column, as OpenGL reads them.
  glUniformMatrix4fv(Find(uniform), 1, GL_FALSE, glm::value_ptr(value));
}

}  // namespace engine::gl
