#pragma once
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>

#include "engine/base/Math.h"
#include "engine/render/Texture.h"

namespace engine {

// Properties and switches of a surface, by name. Meshes know:
//   _Color (alpha below 1: see-through), _MainTex, _LutTexture (colours by the brightness of _MainTex),
//   _RimColor (glow; alpha is its strength), _EmissionColor, _Gloss (0..1)
//   _COLOR: the alpha of _Color is how strongly it tints    _TWOSIDED: the back is drawn too
//   _CUTOUT: holes where _MainTex is transparent            _BLENDED: _MainTex is see-through
//   _LIGHT: what is below it is lit by its colours, or darkened where they are less than half bright
//   _PALETTE: _MainTex gives colours to corners, and is not looked at in between; half see-through ones shine
class MaterialProperties {
 public:
  void SetColor(std::string_view property, const Color& color);
  void SetFloat(std::string_view property, float value);
  void SetVector(std::string_view property, const Vector4& value);
  void SetTexture(std::string_view property, TexturePtr texture);
  void SetTiling(std::string_view texture, Vector2 scale, Vector2 offset);
  Color GetColor(std::string_view property) const;  // white when it was never set; no glow, no emission
  float GetFloat(std::string_view property) const;
  Vector4 GetVector(std::string_view property) const;
  TexturePtr GetTexture(std::string_view property) const;
  Vector4 GetTiling(std::string_view texture) const;  // scale, then offset
  bool Has(std::string_view property) const;
  void Remove(std::string_view property);
  bool IsEmpty() const { return values_.empty() && textures_.empty() && keywords_.empty(); }

  // Named switches such as "_EMISSION" or "DISSOLVE_ON".
  void Switch(std::string_view keyword, bool on);
  bool IsOn(std::string_view keyword) const;

  unsigned Version() const { return version_; }  // higher than any before after every change
  static unsigned LatestVersion();               // of all properties

 private:
  void Changed();

  std::map<std::string, Vector4, std::less<>> values_;
  std::map<std::string, TexturePtr, std::less<>> textures_;
  std::set<std::string, std::less<>> keywords_;
  unsigned version_ = 0;
};

// How a surface looks. Shared: a change shows on all who use it; a Renderer has its own overrides beside it.
class Material : public MaterialProperties {
 public:
  enum class Shader { Lit, Unlit, Sprite, UI, Effect, Hidden };

  explicit Material(Shader shader = Shader::Lit) : shader(shader) {}

  std::string name;
  Shader shader;
};

using MaterialPtr = std::shared_ptr<Material>;

}  // namespace engine
