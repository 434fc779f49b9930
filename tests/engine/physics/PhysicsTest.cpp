/*
 * Places boxes in a fresh scene for each test and asks Physics what rays and spheres meet, then
 * lets bodies move through frames. Queries answer from the present places of the boxes, without a
 * frame in between. Body and Body2D need frames: the first passes through boxes and reports
 * contacts, the second falls, collides and comes to rest.
 */
#include "engine/physics/Physics.h"

#include <gtest/gtest.h>

#include "engine/physics/Body2D.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

// The place is the middle of the box: with the usual size of 2, a box at z = 5 has its front at z
// = 4.
BoxCollider* Box(const char* name, Vector3 at, Vector3 size = {2, 2, 2}, int layer = 0) {
  Object* object = Object::Create(name);
  object->layer = layer;
  object->GetTransform()->SetPosition(at);
  BoxCollider* box = object->Add<BoxCollider>();
  box->size = size;
  return box;
}

class PhysicsTest : public testing::Test {
 protected:
  PhysicsTest() { World::Activate(std::make_unique<Scene>("Physics")); }
};

TEST_F(PhysicsTest, RaysFindTheNearestBoxThatTheyMay) {
  BoxCollider* near = Box("near", {0, 0, 5});
  BoxCollider* far = Box("far", {0, 0, 10});
  Ray ray{{0, 0, 0}, Vector3::Forward()};

  auto hit = Physics::Raycast(ray);
  ASSERT_TRUE(hit);
  EXPECT_EQ(hit->collider, near);
  EXPECT_EQ(hit->point, Vector3(0, 0, 4));
  EXPECT_EQ(hit->normal, Vector3(0, 0, -1));
  // The front is 4 away, just out of reach for 3.9.
  EXPECT_FALSE(Physics::Raycast(ray, 3.9f));
  EXPECT_EQ(Physics::RaycastAll(ray).size(), 2u);
  // Asks one collider alone, so the nearer box in between doesn't count. Its front is at 10 - 1 =
  // 9.
  EXPECT_EQ(Physics::Raycast(*far, ray)->distance, 9);

  near->Owner()->layer = 2;  // ignored by rays
  EXPECT_EQ(Physics::Raycast(ray)->collider, far);
  near->Owner()->layer = 0;
  near->GetTransform()->SetPosition({9, 0, 0});  // seen in the same frame
  EXPECT_EQ(Physics::Raycast(ray)->collider, far);
  far->SetActive(false);
  EXPECT_FALSE(Physics::Raycast(ray));
  EXPECT_FALSE(Physics::Raycast({{9, 0, 0}, Vector3::Right()})) << "a ray from inside hits nothing";
}

TEST_F(PhysicsTest, NormalsAreTheBoxsOwnAxes) {
  BoxCollider* wall = Box("wall", {0, 0, 5}, {4, 3, 0.2f});
  wall->GetTransform()->SetEuler({0, 30, 0});
  auto hit = Physics::Raycast({{0.3f, 0.1f, 0}, Vector3::Forward()});
  ASSERT_TRUE(hit);
  // The wall is turned by 30 degrees, so the normal is the wall's own backward axis and not the
  // world's.
  EXPECT_EQ(hit->normal, -wall->GetTransform()->Forward());
  EXPECT_EQ(Physics::InSphere({0, 0, 5}, 0.1f).size(), 1u);
  EXPECT_TRUE(Physics::InSphere({0, 0, 3}, 0.5f).empty());
}

class Feeler : public Component, public IContacts {
 public:
  int entered = 0, stayed = 0;
  void OnContactEnter(BoxCollider&) override { ++entered; }
  void OnContactStay(BoxCollider&) override { ++stayed; }
};
DESCRIBE(Feeler) {}

TEST_F(PhysicsTest, BodiesMoveAndFeel) {
  Box("wall", {0, 0, 3});
  Object* camera = Box("camera", {}, {0.5f, 0.5f, 0.5f})->Owner();
  Body* body = camera->Add<Body>();
  Feeler* feeler = camera->Add<Feeler>();
  // 2 units a second over 100 frames of 0.02 seconds lead to z = 4, right through the wall that
  // spans 2 to 4. The camera's box touches it from z = 1.75 on and still does at the end, so there
  // is one entry and many stays.
  body->velocity = {0, 0, 2};
  for (int i = 0; i < 100; ++i) RunFrame(0.02f);
  EXPECT_NEAR(camera->GetTransform()->Position().z, 4, 0.1);
  EXPECT_EQ(feeler->entered, 1);
  EXPECT_GT(feeler->stayed, 10);
}

TEST_F(PhysicsTest, FallingBoardsComeToExactRest) {
  auto board = [](const char* name, float y, Body2D::Kind kind) {
    Object* object = Object::Create(name);
    object->GetTransform()->SetPosition({0, y, 0});
    Body2D* body = object->Add<Body2D>();
    body->SetKind(kind);
    body->SetSize({4, 1});
    return body;
  };
  board("floor", 0, Body2D::Kind::Static);
  Body2D* falling = board("board", 3, Body2D::Kind::Dynamic);
  std::vector<std::string> touched;
  falling->onContact.Add([&](Object* other) { touched.push_back(other->name); });
  // Four seconds are enough to fall and settle. Both boards are 1 high, so the upper one rests at
  // 0.5 + 0.5 = 1, with a speed of exactly 0, and the lasting contact is told only once.
  for (int i = 0; i < 200; ++i) RunFrame(0.02f);
  EXPECT_EQ(falling->Velocity().y, 0);
  EXPECT_NEAR(falling->GetTransform()->Position().y, 1, 0.02);
  EXPECT_EQ(touched, std::vector<std::string>{"floor"});
}

}  // namespace
}  // namespace engine
