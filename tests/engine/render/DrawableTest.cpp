// What is known of drawn things without drawing.
#include <gtest/gtest.h>

#include "engine/render/Camera.h"
#include "engine/render/MeshBuilder.h"
#include "engine/render/Particles.h"
#include "engine/render/Renderer.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

constexpr Color kRed{1, 0, 0, 1}, kBlue{0, 0, 1, 1};

class DrawableTest : public testing::Test {
 protected:
  DrawableTest() { World::Activate(std::make_unique<Scene>("Test")); }

  // All boxes share one mesh, built at the first call. It reaches 0.5 from its middle to each
  // side.
  static Renderer* MakeBox(const Vector3& place) {
    static const MeshPtr box = MeshBuilder().Box({}, {1, 1, 1}).Build();
    auto* renderer = Object::Create("box")->Add<Renderer>();
    renderer->SetMesh(box);
    renderer->GetTransform()->SetPosition(place);
    return renderer;
  }
};

TEST_F(DrawableTest, OwnPropertiesTintNoNeighbourAndOutliveTheMaterial) {
  auto paint = std::make_shared<Material>(), wallpaper = std::make_shared<Material>();
  Renderer *mine = MakeBox({}), *neighbour = MakeBox({});
  mine->SetMaterials({paint, wallpaper});
  neighbour->SetMaterial(paint);
  paint->SetColor("_Color", kRed);
  EXPECT_EQ(mine->GetColor("_Color"), kRed);
  EXPECT_EQ(neighbour->GetColor("_Color"), kRed);
  // A colour that nobody has set reads as clear, but "_Color" reads as white, as the check after
  // the change of material shows.
  EXPECT_EQ(mine->GetColor("_RimColor"), Color::Clear());

  // Own() counts for the whole renderer and Own(1) for its second material alone. Neither may
  // write into the shared material, or the neighbour would change colour too.
  mine->Own().SetColor("_RimColor", kBlue);
  mine->Own(1).SetColor("_Color", kBlue);
  // Only one material is left now, yet the properties of the second place have to survive for a
  // material that may come later.
  mine->SetMaterial(wallpaper);
  EXPECT_EQ(mine->GetColor("_RimColor"), kBlue);
  EXPECT_EQ(mine->GetColor("_Color", 0), Color::White());
  EXPECT_EQ(mine->GetColor("_Color", 1), kBlue);
  EXPECT_EQ(neighbour->GetColor("_RimColor"), Color::Clear());

  // The copy takes the renderer's own properties along but not by reference: turning the first one
  // red afterwards leaves the copy blue.
  Renderer* copy = Instantiate(*mine->Owner())->Get<Renderer>();
  mine->Own().SetColor("_RimColor", kRed);
  EXPECT_EQ(copy->GetColor("_RimColor"), kBlue);
  EXPECT_EQ(copy->GetColor("_Color", 1), kBlue);
}

TEST_F(DrawableTest, ComesIntoViewAndLeavesIt) {
  Object::Create("camera")->Add<Camera>();
  Renderer* box = MakeBox({0, 0, 10});
  int came = 0, left = 0;
  box->onCameIntoView.Add([&] { ++came; });
  box->onLeftView.Add([&] { ++left; });
  EXPECT_FALSE(box->IsVisible());  // nobody has looked yet
  RunFrame(0.1f);
  EXPECT_TRUE(box->IsVisible());

  // The steps build on each other, so their order counts. The one without a camera has to be last,
  // because Enabled() no longer holds the camera that the others reach for.
  struct {
    const char* what;
    std::function<void()> change;
    bool visible;
  } steps[] = {
      {"behind",
       [&] {
         box->GetTransform()->SetPosition({0, 0, -10});
       },
       false},
      {"back",
       [&] {
         box->GetTransform()->SetPosition({0, 0, 10});
       },
       true},
      {"other layer", [&] { Camera::Enabled()[0]->layers = ~1u; }, false},
      {"its layer", [&] { Camera::Enabled()[0]->layers = 1; }, true},
      {"no camera", [&] { Camera::Enabled()[0]->SetEnabled(false); }, false},
  };
  for (const auto& step : steps) {
    step.change();
    RunFrame(0.1f);
    EXPECT_EQ(box->IsVisible(), step.visible) << step.what;
  }
  // In view at the start, after "back" and after "its layer"; out of it after "behind", "other
  // layer" and "no camera".
  EXPECT_EQ(came, 3);
  EXPECT_EQ(left, 3);
}

TEST_F(DrawableTest, BoundsFollowPlaceTurnAndDrawSize) {
  Renderer* box = MakeBox({5, 0, 0});
  box->GetTransform()->SetLocalScale({2, 1, 4});
  box->GetTransform()->SetEuler({0, 90, 0});
  // Scaled, the box reaches 1, 0.5 and 2 to its sides. The quarter turn about y swaps x and z, so
  // x runs from 5 - 2 to 5 + 2 and z from -1 to 1.
  EXPECT_EQ(box->WorldBounds().min, Vector3(3, -0.5f, -1));
  EXPECT_EQ(box->WorldBounds().max, Vector3(7, 0.5f, 1));

  auto* picture = Object::Create("picture")->Add<SpriteRenderer>();
  picture->sprite = std::make_shared<Sprite>(Sprite{.area = {0, 0, 300, 100}, .pivot = {0, 0}});
  // 300 by 100 pixels make 3 by 1 units, a hundred pixels each. With the pivot in the corner, all
  // of it lies on the positive side.
  EXPECT_EQ(picture->WorldBounds().max, Vector3(3, 1, 0));
  // A size of 0 keeps the sprite's own measure. Doubled by the scale, the width is 0.5 * 2 = 1 and
  // the height 1 * 2 = 2.
  picture->size = {0.5f, 0};
  picture->GetTransform()->SetLocalScale({2, 2, 2});
  EXPECT_EQ(picture->WorldBounds().max, Vector3(1, 2, 0));
}

TEST_F(DrawableTest, ParticlesAreBornLiveAndObey) {
  auto* system = Object::Create("particles")->Add<ParticleSystem>();
  // Only the calls of Advance below move the time on, which makes the counts exact.
  system->byHand = true;
  system->bursts = {{.time = 0.2f, .min = 7, .max = 7}};
  system->rate = 10;
  system->life = {2, 2};
  system->speed = {0, 0};
  system->colors = {kRed, kRed.WithAlpha(0)};
  system->Play();
  system->Advance(0.1f);
  EXPECT_EQ(system->particles.size(), 1u);
  system->Advance(0.9f);
  // After one second, 10 particles have come from the rate and 7 from the burst at 0.2. None has
  // gone yet, since each lives for 2 seconds.
  EXPECT_EQ(system->particles.size(), 17u);
  system->Advance(0.5f);
  EXPECT_EQ(system->particles.size(), 17u) << "the round is over";

  Particle& first = system->particles[0];
  first.position = {3, 0, 0};
  // Half of the 2 seconds, so the alpha stands halfway between 1 and 0.
  first.life = 1;
  first.size = 2;
  EXPECT_NEAR(system->ColorOf(first).a, 0.5f, 0.01f);
  // Size 2 around x = 3 reaches from 2 to 4, and from -1 to 1 in height. Corners 0 and 2 lie
  // opposite each other.
  Quad quad = system->FlatQuads()[0];
  EXPECT_EQ(quad.corners[0].position, Vector3(2, -1, 0));
  EXPECT_EQ(quad.corners[2].position, Vector3(4, 1, 0));
  // Two more seconds outlast each particle's life, and the finished round brings no new ones.
  system->Advance(2);
  EXPECT_FALSE(system->HasParticles());
}

}  // namespace
}  // namespace engine
