#include "world/Lamplighter.h"

#include "engine/assets/Assets.h"

namespace casmora {

DESCRIBE(Lamplighter) {}

void Lamplighter::Begin(const Vector3& from, float after) {
  constexpr float kFarther = 0.016f;  // seconds for each unit
  for (const char* paint : {"art/palette_winter", "art/palette_evening"}) {
    const MaterialPtr lit = Assets::FindMaterial(paint),
                      dark = Assets::FindMaterial(std::string(paint) + "_unlit");
    for (Renderer* thing : Owner()->GetAllInChildren<Renderer>()) {
      auto materials = thing->Materials();
      if (std::ranges::find(materials, lit) == materials.end()) continue;
      const float way = (thing->WorldBounds().Center() - from).Length();
      unlit_.push_back({thing, materials, after + kFarther * way});
      std::ranges::replace(materials, lit, dark);
      thing->SetMaterials(std::move(materials));
    }
  }
}

void Lamplighter::OnUpdate() {
  for (Unlit& one : unlit_) {
    one.waits -= Clock::Delta();
    if (one.waits <= 0 && one.thing) one.thing->SetMaterials(std::move(one.lit));
  }
  std::erase_if(unlit_, [](const Unlit& one) { return one.waits <= 0; });
}

}  // namespace casmora
