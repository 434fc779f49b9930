/*
 * Places two pieces of furniture side by side in a fresh scene, runs a few frames and checks
 * whether the script has shown the joint mesh between them. Joining needs equal names and a small
 * enough difference in yaw: 45 degrees still joins, 90 does not. One of the pair shows its joint,
 * so the mesh is not drawn twice.
 */
#include <gtest/gtest.h>

#include "engine/scene/Frame.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "house/FurnitureReplacementScript.h"

namespace casmora {
namespace {

TEST(FurnitureReplacementTest, EqualNeighborsAreJoinedOnce) {
  auto piece = [](const char* name, float x, float yaw) {
    Object* object = Object::Create(name);
    object->GetTransform()->SetPosition({x, 0, 0});
    object->GetTransform()->SetEuler({0, yaw, 0});
    object->Add<BoxCollider>()->size = {2, 2, 2};
    object->Add<Body>();
    auto* script = object->Add<FurnitureReplacementScript>();
    script->mesh = Object::Create("Joint", object)->Add<Renderer>();
    // The joint starts hidden, so a visible one later can be the script's doing alone.
    script->mesh->Owner()->SetActive(false);
    return script;
  };
  struct {
    const char* neighbor;
    float yaw;
    bool joined;
  } cases[] = {{"Sofa", 0, true}, {"Sofa", 45, true}, {"Sofa", 90, false}, {"Chair", 0, false}};
  for (const auto& [neighbor, yaw, joined] : cases) {
    World::Activate(std::make_unique<Scene>("Room"));
    auto *left = piece("Sofa", 0, 0), *right = piece(neighbor, 1.5f, yaw);
    for (int frame = 0; frame < 3; ++frame) RunFrame(0.05f);
    EXPECT_EQ(left->mesh->IsActiveAndEnabled(), joined) << neighbor << " " << yaw;
    EXPECT_FALSE(right->mesh->IsActiveAndEnabled());
    // The joint lies midway between the pieces: (0 + 1.5) / 2 = 0.75. Unjoined, it stays at its
    // owner's place, x = 0.
    EXPECT_NEAR(left->mesh->GetTransform()->Position().x, joined ? 0.75f : 0, 1e-4);
    World::Clear();
  }
}

}  // namespace
}  // namespace casmora
