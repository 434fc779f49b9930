/*
 * Keeps a mesh with its materials and answers which value of a property counts for a part. Lookups
 * go from the properties of one part to those of the whole renderer and then to the shared
 * material. Changes of mesh, close-up or materials raise version_, while changes to own properties
 * do not. Own properties are read from scene data by the type of each value.
 */
#include "engine/render/Renderer.h"

#include <nlohmann/json.hpp>
#include <stdexcept>

#include "engine/assets/Assets.h"

namespace engine {
namespace {

// What shows where nobody chose a material.
constexpr Color kPlain{0.90f, 0.88f, 0.85f, 1};

}  // namespace

DESCRIBE(Renderer) {
  Field("mesh", &Renderer::GetMesh, &Renderer::SetMesh);
  Field("closeUp", &Renderer::GetCloseUp, &Renderer::SetCloseUp);
  Field("materials", &Renderer::Materials, &Renderer::SetMaterials);
  Field("own", &Renderer::GetOwn, &Renderer::SetOwn);
  Field("ownOfEach", &Renderer::GetOwnOfEach, &Renderer::SetOwnOfEach);
  Field("castsShadow", &Renderer::castsShadow);
}

void Renderer::SetMesh(MeshPtr mesh) {
  // Setting the same mesh again must not raise version_, which stands for a real change.
  if (mesh_ == mesh) return;
  mesh_ = std::move(mesh);
  ++version_;
}

void Renderer::SetCloseUp(MeshPtr mesh) {
  if (closeUp_ == mesh) return;
  closeUp_ = std::move(mesh);
  ++version_;
}

void Renderer::SetMaterials(std::vector<MaterialPtr> materials) {
  if (materials_ == materials) return;
  materials_ = std::move(materials);
  ++version_;
}

MaterialPtr Renderer::GetMaterial(size_t index) const {
  // With three materials, index 5 takes materials_[2]. The check for an empty list comes first, as
  // size() - 1 would wrap around there.
  return materials_.empty() ? nullptr : materials_[std::min(index, materials_.size() - 1)];
}

void Renderer::SetMaterial(MaterialPtr material, size_t index) {
  // Works on a copy, so that SetMaterials can compare it with the old list and raise version_ just
  // when they differ.
  auto materials = materials_;
  if (materials.size() <= index) materials.resize(index + 1, GetMaterial());
  materials[index] = std::move(material);
  SetMaterials(std::move(materials));
}

MaterialProperties& Renderer::Own(size_t index) {
  // Growing may move the entries: a reference from an earlier call must not be kept across a call
  // with a higher index.
  if (ownOfEach_.size() <= index) ownOfEach_.resize(index + 1);
  return ownOfEach_[index];
}

const MaterialProperties* Renderer::FindOwner(std::string_view property, size_t index) const {
  if (index < ownOfEach_.size() && ownOfEach_[index].Has(property)) return &ownOfEach_[index];
  if (own_.Has(property)) return &own_;
  // The temporary pointer may go at once, since materials_ still holds the material. The result is
  // good until the owner is removed or moved.
  const Material* material = GetMaterial(index).get();
  return material && material->Has(property) ? material : nullptr;
}

Color Renderer::GetColor(std::string_view property, size_t index) const {
  if (const MaterialProperties* owner = FindOwner(property, index)) return owner->GetColor(property);
  // Nobody has the property here. The plain colour stands in for "_Color" alone, and just where
  // the part has no material.
  return property == "_Color" && !GetMaterial(index) ? kPlain : own_.GetColor(property);
}

bool Renderer::IsOn(std::string_view keyword, size_t index) const {
  MaterialPtr material = GetMaterial(index);
  // Keywords add up, unlike values: one that the material has on cannot be turned off by the
  // renderer's own properties.
  return own_.IsOn(keyword) || (index < ownOfEach_.size() && ownOfEach_[index].IsOn(keyword)) ||
         (material && material->IsOn(keyword));
}

MaterialProperties FieldKind<MaterialProperties>::Read(const Json& value, const ReadContext& context) {
  if (!value.is_object()) throw std::invalid_argument("properties by name expected");
  MaterialProperties properties;
  for (const auto& [name, item] : value.items()) {
    if (name == "keywords") {
      for (const Json& keyword : item) properties.Switch(keyword.get<std::string>(), true);
    } else if (item.is_number()) {
      properties.SetFloat(name, item.get<float>());
    } else if (item.is_array()) {
      // Strings are tried as a colour first and are read as a texture when that fails.
      properties.SetVector(name, FieldKind<Vector4>::Read(item, context));
    } else if (auto color = Color::Parse(item.is_string() ? item.get<std::string>() : "")) {
      properties.SetColor(name, *color);
    } else {
      properties.SetTexture(name, FieldKind<TexturePtr>::Read(item, context));
    }
  }
  return properties;
}

}  // namespace engine
