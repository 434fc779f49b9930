#pragma once
#include <memory>
#include <vector>

#include "engine/render/Drawable.h"
#include "engine/render/Material.h"
#include "engine/render/Mesh.h"
#include "engine/scene/Describe.h"

namespace engine {

// Draws a mesh, each part with its material. Further parts take the last material; without any they are
// plain.
class Renderer : public Drawable {
 public:
  const MeshPtr& GetMesh() const { return mesh_; }
  void SetMesh(MeshPtr mesh);

  // Takes its place where it is seen from near. Has as many parts.
  const MeshPtr& GetCloseUp() const { return closeUp_; }
  void SetCloseUp(MeshPtr mesh);

  // Shared: whoever else uses one of them sees a change to it as well.
  const std::vector<MaterialPtr>& Materials() const { return materials_; }
  void SetMaterials(std::vector<MaterialPtr> materials);
  MaterialPtr GetMaterial(size_t index = 0) const;  // null when there is none
  void SetMaterial(MaterialPtr material, size_t index = 0);

  // Own properties win over those of the materials, stay when the materials change, and tint nobody else:
  // renderer->Own().SetColor("_RimColor", blue).
  MaterialProperties& Own() { return own_; }
  MaterialProperties& Own(size_t index);  // of one material only; wins over the above
  const MaterialProperties& GetOwn() const { return own_; }
  void SetOwn(MaterialProperties properties) { own_ = std::move(properties); }
  const std::vector<MaterialProperties>& GetOwnOfEach() const { return ownOfEach_; }
  void SetOwnOfEach(std::vector<MaterialProperties> properties) { ownOfEach_ = std::move(properties); }
  // As it is drawn.
  Color GetColor(std::string_view property, size_t index = 0) const;
  bool IsOn(std::string_view keyword, size_t index = 0) const;
  const MaterialProperties* FindOwner(std::string_view property,
                                      size_t index = 0) const;  // whose value counts

  bool castsShadow = true;

  Bounds LocalBounds() const override { return mesh_ ? mesh_->GetBounds() : Bounds(); }

 private:
  friend class DrawList;
  MeshPtr mesh_, closeUp_;
  std::vector<MaterialPtr> materials_;
  MaterialProperties own_;
  std::vector<MaterialProperties> ownOfEach_;
  unsigned version_ = 0;  // rises when its mesh or materials are others
};

// In scene data: {"_Color": "#FF8800", "_Gloss": 0.5, "_MainTex": "path"}
template <>
struct FieldKind<MaterialProperties> {
  static MaterialProperties Read(const Json& value, const ReadContext& context);
  static MaterialProperties Copied(const MaterialProperties& value, const CopyContext&) { return value; }
};

}  // namespace engine
