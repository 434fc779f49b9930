/*
 * Keeps a surface's values, textures and keywords by name and numbers their changes, so that a
 * user can compare versions instead of contents. Colours, floats and tilings are all a Vector4 in
 * one map and share its names; textures have a map of their own. Setting what is already there
 * leaves the version alone, and getters answer with a default for a name that was never set.
 */
#include "engine/render/Material.h"

namespace engine {
namespace {

template <typename Values>
const typename Values::mapped_type* Find(const Values& values, std::string_view name) {
  auto found = values.find(name);
  return found == values.end() ? nullptr : &found->second;
}

// Nothing glows unless it is told to.
bool IsLight(std::string_view property) {
  return property == "_RimColor" || property == "_EmissionColor";
}

// One counter for all sets of properties: while it stands still, none of them has changed.
unsigned latestVersion = 0;

// The tiling of "_MainTex" is thus the plain vector "_MainTex_ST", which SetVector and GetVector
// reach as well.
std::string TilingOf(std::string_view texture) {
  return std::string(texture) + "_ST";
}

}  // namespace

void MaterialProperties::Changed() {
  version_ = ++latestVersion;
}
unsigned MaterialProperties::LatestVersion() {
  return latestVersion;
}

// The first setting counts as a change even if it equals the default, since Has answers
// differently from then on.
void MaterialProperties::SetVector(std::string_view property, const Vector4& v) {
  auto found = values_.find(property);
  if (found == values_.end()) {
    values_.emplace(property, v);
  } else {
    Vector4& old = found->second;
    if (old.x == v.x && old.y == v.y && old.z == v.z && old.w == v.w) return;
    old = v;
  }
  Changed();
}

void MaterialProperties::SetColor(std::string_view property, const Color& c) {
  SetVector(property, {c.r, c.g, c.b, c.a});
}

void MaterialProperties::SetFloat(std::string_view property, float value) {
  SetVector(property, {value});
}

void MaterialProperties::SetTexture(std::string_view property, TexturePtr texture) {
  auto found = textures_.find(property);
  // Compares pointers, so new contents in the same texture go unnoticed here. A null texture is
  // kept as an entry, and Has stays true until Remove.
  if (found != textures_.end() && found->second == texture) return;
  textures_.insert_or_assign(std::string(property), std::move(texture));
  Changed();
}

void MaterialProperties::SetTiling(std::string_view texture, Vector2 scale, Vector2 offset) {
  SetVector(TilingOf(texture), {scale.x, scale.y, offset.x, offset.y});
}

// The default belongs to the getter: an unset "_Color" is white here, but Vector4() from
// GetVector.
Color MaterialProperties::GetColor(std::string_view property) const {
  const Vector4* value = Find(values_, property);
  if (value) return {value->x, value->y, value->z, value->w};
  return IsLight(property) ? Color::Clear() : Color::White();
}

float MaterialProperties::GetFloat(std::string_view property) const {
  return GetVector(property).x;
}

Vector4 MaterialProperties::GetVector(std::string_view property) const {
  const Vector4* value = Find(values_, property);
  return value ? *value : Vector4();
}

TexturePtr MaterialProperties::GetTexture(std::string_view property) const {
  const TexturePtr* texture = Find(textures_, property);
  return texture ? *texture : nullptr;
}

Vector4 MaterialProperties::GetTiling(std::string_view texture) const {
  const Vector4* value = Find(values_, TilingOf(texture));
  return value ? *value : Vector4{1, 1, 0, 0};
}

bool MaterialProperties::Has(std::string_view property) const {
  return Find(values_, property) || Find(textures_, property);
}

// Takes the name out of both maps, but leaves keywords and the tiling, which has its own name. The
// version rises even if nothing was found.
void MaterialProperties::Remove(std::string_view property) {
  auto value = values_.find(property);
  auto texture = textures_.find(property);
  if (value != values_.end()) values_.erase(value);
  if (texture != textures_.end()) textures_.erase(texture);
  Changed();
}

void MaterialProperties::Switch(std::string_view keyword, bool on) {
  if (IsOn(keyword) == on) return;
  if (on) {
    keywords_.emplace(keyword);
  } else {
    // The early return above makes sure that the keyword is found; erasing end() would be
    // undefined.
    keywords_.erase(keywords_.find(keyword));
  }
  Changed();
}

bool MaterialProperties::IsOn(std::string_view keyword) const {
  return keywords_.contains(keyword);
}

}  // namespace engine
