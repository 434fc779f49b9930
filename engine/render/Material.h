#pragma once
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>

#include "engine/base/Math.h"
#include "engine/render/Texture.h"

namespace engine {

// How a surface looks. Shared: a change shows on all who use it; a Renderer has its own overrides beside it.
class Material {
 public:
  enum class Shader { Lit, Unlit, Sprite, UI, Effect, Hidden };

  explicit Material(Shader shader = Shader::Lit) : shader(shader) {}

  // Properties by name: "_Color", "_MainTex", "_LutTexture", "_RimColor" (alpha = strength), "_EmissionColor" ...
  void SetColor(std::string_view property, const Color& color);
  void SetFloat(std::string_view property, float value);
  void SetVector(std::string_view property, const Vector4& value);
  void SetTexture(std::string_view property, TexturePtr texture);
  Color GetColor(std::string_view property) const;  // white when it was never set
  float GetFloat(std::string_view property) const;
  Vector4 GetVector(std::string_view property) const;
  TexturePtr GetTexture(std::string_view property) const;
  bool Has(std::string_view property) const;

  // Named switches such as "_EMISSION" or "DISSOLVE_ON".
  void Switch(std::string_view keyword, bool on);
  bool IsOn(std::string_view keyword) const;

  std::string name;
  Shader shader;

 private:
  friend class MaterialState;
  std::map<std::string, Vector4, std::less<>> values_;
  std::map<std::string, TexturePtr, std::less<>> textures_;
  std::set<std::string, std::less<>> keywords_;
};

using MaterialPtr = std::shared_ptr<Material>;

}  // namespace engine
