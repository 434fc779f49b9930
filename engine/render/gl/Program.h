#pragma once
#include <epoxy/gl.h>

#include <map>
#include <string>
#include <string_view>

#include "engine/base/Math.h"

namespace engine::gl {

// A vertex and a fragment shader, translated at first use in each session.
class Program {
 public:
  // Defines come first: "#define TEXTURED\n".
  Program(std::string vertex, std::string fragment, std::string defines = "", int version = 300);

  void Use();
  void Set(std::string_view uniform, int value);
  void Set(std::string_view uniform, float value);
  void Set(std::string_view uniform, Vector2 value);
  void Set(std::string_view uniform, const Vector4& value);
  void Set(std::string_view uniform, const Color& value);
  void Set(std::string_view uniform, const Matrix& value);

 private:
  void Build();
  GLint Find(std::string_view uniform);

  std::string vertex_, fragment_;
  GLuint program_ = 0;
  int session_ = 0;
  std::map<std::string, GLint, std::less<>> uniforms_;
};

}  // namespace engine::gl
