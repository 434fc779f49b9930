/*
 * Checks the way between world and screen, first on plain View values and then through cameras in
 * a scene. A View needs only a place, a rotation and a rectangle of pixels, so those tests do
 * without World and Graphics. The camera tests put a new scene in place first, because the cameras
 * of the active scene and the size of Graphics decide their results.
 */
#include "engine/render/View.h"

#include <gtest/gtest.h>

#include <cmath>

#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

constexpr float kWidth = 1280, kHeight = 720;

// The bits of i choose the larger side for x, y and z: i = 5 gives the largest x, the smallest y
// and the largest z.
std::vector<Vector3> Corners(std::initializer_list<Bounds> boxes) {
  std::vector<Vector3> corners;
  for (const Bounds& box : boxes) {
    for (int i = 0; i < 8; ++i) {
      corners.emplace_back(i & 1 ? box.max.x : box.min.x, i & 2 ? box.max.y : box.min.y,
                           i & 4 ? box.max.z : box.min.z);
    }
  }
  return corners;
}

// How the game finds a place from which all of a house is in view: step back until every corner is on the
// screen.
struct Fit {
  const char* name;
  Vector3 from, towards;
  std::vector<Vector3> points;
  // In pixels on each side. A negative margin asks for room: -0.1 x 1280 keeps the points 128
  // pixels inside the left and right edges.
  Vector2 margin;  // that the points may lie outside of the screen
  int steps;
  Vector3 place;
};

TEST(ViewTest, HousesFitTheScreenFromWhereTheyShould) {
  const Bounds house{{0, 0, 0}, {16, 3, 12}}, roof{{-1, 3, -1}, {17, 6, 13}};
  const Bounds foundation{{0, -0.5f, 0}, {16, 0, 12}}, room{{0, 0, 0}, {8, 3, 6}};
  // A direction that climbs at 25 degrees above the ground. For (4, 3) the way along the ground is
  // 5, so y is 5 x 0.466 = 2.33.
  auto raised = [](float x, float z) { return Vector3(x, std::hypot(x, z) * std::tan(Radians(25)), z); };
  const Fit fits[] = {
      {"exterior",
       {8, 2.75f, 6},
       raised(9, 7),
       Corners({house, roof, foundation}),
       {0.3f * kWidth, 0.3f * kHeight},
       34,
       {32.323f, 17.119f, 24.918f}},
      {"interior", {8, 1.5f, 6}, raised(8, 6), Corners({house}), {320, 180}, 30, {29.751f, 14.179f, 22.314f}},
      {"floor plan",
       {8, 1.5f, 6},
       {0, 1, 0},
       Corners({house}),
       {-0.1f * kWidth, -0.1f * kHeight},
       45,
       {8, 46.5f, 6}},
      {"room", {4, 1.5f, 3}, raised(4, 3), Corners({room}), {0, 0}, 24, {21.401f, 11.643f, 16.051f}},
  };
  for (const Fit& fit : fits) {
    View view{.fieldOfView = 20, .pixels = {0, 0, kWidth, kHeight}};
    auto isInView = [&](const Vector3& point) {
      Seen seen = view.ToScreen(point);
      // Being in front is asked first, since a point behind the eye can also get a place within
      // the screen.
      return seen.IsInFront() && seen.point.x > -fit.margin.x && seen.point.x < kWidth + fit.margin.x &&
             seen.point.y > -fit.margin.y && seen.point.y < kHeight + fit.margin.y;
    };
    int steps = 0;
    // Each step is one unit, as the direction is normalized. From 1.5 the floor plan's 45 steps
    // lead to 46.5. The limit turns a view that never fits into a failed check instead of an
    // endless loop.
    for (; steps < 500; ++steps) {
      view.position = fit.from + fit.towards.Normalized() * static_cast<float>(steps);
      view.rotation = Quaternion::LookAlong(fit.from - view.position);
      if (std::all_of(fit.points.begin(), fit.points.end(), isInView)) break;
    }
    EXPECT_EQ(steps, fit.steps) << fit.name;
    EXPECT_LT((view.position - fit.place).Length(), 0.002f) << fit.name;
  }
}

TEST(ViewTest, ScreenAndWorldGoBothWays) {
  for (bool orthographic : {false, true}) {
    View view{.position = {3, 8, -10},
              .rotation = Quaternion::FromEuler({30, 20, 0}),
              .fieldOfView = 50,
              .orthographic = orthographic,
              .pixels = {300, 0, 700, 600}};
    Vector2 pixel{420, 510};
    Vector3 point = view.ToWorld(pixel, 12);
    Seen seen = view.ToScreen(point);
    EXPECT_NEAR(seen.point.x, pixel.x, 0.01f);
    EXPECT_NEAR(seen.point.y, pixel.y, 0.01f);
    EXPECT_NEAR(seen.depth, 12, 0.001f);
    Ray ray = view.RayThrough(pixel);
    Vector3 off = point - ray.origin;
    // The cross product with a direction of length 1 is the distance of the point from the ray.
    EXPECT_LT(off.Cross(ray.direction.Normalized()).Length(), 0.001f);
    EXPECT_FALSE(view.ToScreen(view.position - view.rotation * Vector3::Forward()).IsInFront());

    glm::vec4 clip = view.WorldToClip() * glm::vec4(point.x, point.y, point.z, 1);  // as it is drawn
    // Clip space runs from -1 to 1 across the view's own pixels, which start at 300 and are 700
    // wide. Column 420 is therefore at 120 / 350 - 1 = -0.66.
    EXPECT_NEAR((clip.x / clip.w + 1) / 2 * 700 + 300, pixel.x, 0.01f);
    EXPECT_NEAR((clip.y / clip.w + 1) / 2 * 600, pixel.y, 0.01f);
  }
}

TEST(ViewTest, AMenuPushesTheViewAside) {
  World::Activate(std::make_unique<Scene>("Test"));
  Graphics::Resize(1000, 500);
  Camera* camera = Object::Create("camera")->Add<Camera>();
  // The view starts at 30 percent of 1000 and ends at the screen's edge, so it covers 300 to 1000.
  // Its middle is 650 and its aspect 700 / 500 = 1.4.
  camera->viewport = {0.3f, 0, 1, 1};
  Seen middle = camera->WorldToScreen({0, 0, 5});
  EXPECT_NEAR(middle.point.x, 650, 0.01f);
  EXPECT_NEAR(camera->Aspect(), 1.4f, 0.001f);
  EXPECT_NEAR(camera->WorldToViewport({0, 0, 5}).point.x, 0.5f, 0.001f);

  camera->fillsSides = true;  // behind the menu the scene goes on, and nothing of it moves
  const View drawn = camera->DrawnView();
  EXPECT_EQ(drawn.pixels.width, 1000);
  for (const Vector3& point : {Vector3{0, 0, 5}, Vector3{-1, 1, 7}}) {
    const glm::vec4 clip = drawn.WorldToClip() * glm::vec4(point.x, point.y, point.z, 1);
    EXPECT_NEAR((clip.x / clip.w + 1) * 500, camera->WorldToScreen(point).point.x, 0.01f);
    EXPECT_NEAR(drawn.ToScreen(point).point.x, camera->WorldToScreen(point).point.x, 0.01f);
    // The camera looks along z from the origin, so a point's z is also its depth.
    EXPECT_LT((drawn.ToWorld(drawn.ToScreen(point).point, point.z) - point).Length(), 0.001f);
  }
  Graphics::Resize(1280, 720);
}

TEST(ViewTest, TheMainCameraIsTheFirstThatIsOn) {
  World::Activate(std::make_unique<Scene>("Test"));
  EXPECT_EQ(Camera::Main(), nullptr);
  // Made first but not marked as main, so it is never the answer, not even when no other camera is
  // left.
  Camera* other = Object::Create("other")->Add<Camera>();
  Camera* first = Object::Create("first")->Add<Camera>();
  Camera* second = Object::Create("second")->Add<Camera>();
  first->isMain = second->isMain = true;
  EXPECT_EQ(Camera::Main(), first);
  // Switching off the camera and switching off its whole object must both take it out of the
  // choice.
  first->SetEnabled(false);
  EXPECT_EQ(Camera::Main(), second);
  second->SetActive(false);
  EXPECT_EQ(Camera::Main(), nullptr);
  EXPECT_EQ(Camera::Enabled(), std::vector<Camera*>{other});
}

}  // namespace
}  // namespace engine
