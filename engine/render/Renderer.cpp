#include "engine/render/Renderer.h"

#include "engine/assets/Assets.h"

namespace engine {

DESCRIBE(Renderer) {
  Field("mesh", &Renderer::GetMesh, &Renderer::SetMesh);
  Field("materials", &Renderer::Materials, &Renderer::SetMaterials);
  Field("own", &Renderer::own);
  Field("castsShadow", &Renderer::castsShadow);
}

void Renderer::SetMesh(MeshPtr mesh) {
  if (mesh_ == mesh) return;
  mesh_ = std::move(mesh);
  ++version_;
}

void Renderer::SetMaterials(std::vector<MaterialPtr> materials) {
  if (materials_ == materials) return;
  materials_ = std::move(materials);
  ++version_;
}

MaterialPtr Renderer::GetMaterial(size_t index) const {
  return materials_.empty() ? nullptr : materials_[std::min(index, materials_.size() - 1)];
}

void Renderer::SetMaterial(MaterialPtr material, size_t index) {
  auto materials = materials_;
  if (materials.size() <= index) materials.resize(index + 1, GetMaterial());
  materials[index] = std::move(material);
  SetMaterials(std::move(materials));
}

}  // namespace engine
