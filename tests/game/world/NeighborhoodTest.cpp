/*
 * Checks the camera, the signs and the price card in the running city. Camera tests mostly compare
 * the point on the ground that the camera looks at, and not its own position, since turning and
 * panning are defined by what stays in sight. Movements run over frames, so tests either step the
 * frames themselves or wait for the flight to end.
 */
#include "core/Engine.h"
#include "core/OnScreen.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "engine/render/Graphics.h"
#include "hub/Place.h"
#include "tests/game/world/City.h"
#include "world/CameraManagerScript.h"
#include "world/HouseManager.h"
#include "world/NeighborhoodManagerScript.h"
#include "world/SplineFollower.h"

namespace casmora {
namespace {

class NeighborhoodTest : public CityTest {
 protected:
  NeighborhoodManagerScript& Scene() { return *NeighborhoodManagerScript::S(); }
  NeighborhoodCamera& Orbit() { return *Scene().orbitCamera; }
  // The position of the camera. Place::NeighborhoodID() in a test of this class still means the
  // type, because a name before :: is never looked up as a function.
  static Vector3 Place() { return Camera::Main()->GetTransform()->Position(); }
  // Follows the view to level 1, so the camera has to look down for there to be a point.
  static Vector3 Seen() { return *OnLevel({Place(), Camera::Main()->GetTransform()->Forward()}, 1); }
};

TEST_F(NeighborhoodTest, CameraCirclesWithinTheCity) {
  Vector3 before = Seen();
  // 36 steps of 10 degrees make a full circle. Each is compared with the start and not with the
  // step before, so small errors cannot add up unseen.
  for (int i = 0; i < 36; ++i) {
    Orbit().RotateCamera_Neighborhood(-10);
    EXPECT_NEAR((Seen() - before).Length(), 0, 0.05f) << "it keeps looking at the same spot";
  }
  // Far more than the range allows, in both directions, to reach the limits of 86 and 36.
  Orbit().ZoomCamera_Neighborhood(500);
  EXPECT_NEAR(Place().y, 86, 0.01f);
  Orbit().ZoomCamera_Neighborhood(-500);
  EXPECT_NEAR(Place().y, 36, 0.01f);

  // However hard it is pulled, it stops at the edge.
  for (int i = 0; i < 200; ++i) Orbit().PanCamera_Neighborhood(Graphics::Size() * 0.5f, {300, 0}, 0.02f);
  Vector3 edge = Seen();
  // One more pull after 200 must change nothing, which shows that the camera had really reached
  // the edge.
  Orbit().PanCamera_Neighborhood(Graphics::Size() * 0.5f, {300, 0}, 0.02f);
  EXPECT_NEAR((Seen() - edge).Length(), 0, 0.05f);
  EXPECT_LT(std::abs(edge.x), 98);
  EXPECT_LT(std::abs(edge.z), 80);
}

TEST_F(NeighborhoodTest, GroundStaysBelowTheFinger) {
  Vector2 from = Graphics::Size() * 0.5f, movement{40, -60};
  Vector3 held = *OnLevel(Camera::Main()->ScreenToRay(from), 1);
  // The call takes the finger's new position and the movement turned around. The ground point held
  // before must then lie under the new position.
  Orbit().PanCamera_Neighborhood(from + movement, movement * -1, 0.02f);
  Vector3 now = *OnLevel(Camera::Main()->ScreenToRay(from + movement), 1);
  EXPECT_NEAR((now - held).Length(), 0, 0.1f);
}

TEST_F(NeighborhoodTest, FlightsVisitTheHousesForSaleInTurn) {
  std::vector<Vector3> houses = Scene().OpenHousePositions();
  ASSERT_EQ(houses.size(), 3u);
  Orbit().ZoomCamera_Neighborhood(-500);  // from near by every lot can be in the middle
  // One flight more than there are houses: the fourth has i = 3, and 3 % 3 = 0 leads back to the
  // first.
  for (size_t i = 0; i < 4; ++i) {
    Scene().FlyToNextOpenHouse();
    Scene().FlyToNextOpenHouse();  // ignored: the first one is under way
    ASSERT_TRUE(Until([] { return !CameraManagerScript::S()->IsAutoMove(); }));
    Vector3 missed = Seen() - houses[i % houses.size()];
    // Height is left out, since the houses need not lie on the level where the view is measured.
    EXPECT_LT(std::hypot(missed.x, missed.z), 8) << "house " << i;
  }
}

// Which ones are for sale changes from day to day.
TEST_F(NeighborhoodTest, AnyHouseForSaleComesIntoSightOnArrival) {
  // Left, bottom, width and height as shares of the screen: from 0.13 to 0.85 across and from 0.28
  // to 0.72 upwards.
  constexpr Rect kPart{0.13f, 0.28f, 0.72f, 0.44f};
  constexpr float kRounding = 0.02f;
  const Vector3 market = Scene().Building(LandmarkType::renovationStation)->GetTransform()->Position();
  for (const Object* lot : World::FindObject("Lots")->Children()) {
    const Vector3 place = lot->Child("PriceTag_center")->GetTransform()->Position();
    // Each lot starts from the same near view of the market, so the result does not depend on the
    // lot before.
    Orbit().ZoomCamera_Neighborhood(-500);
    Orbit().TeleportToHouse(market);
    Orbit().ShowWithOneOf({market}, {place}, kPart);
    const Vector2 seen = Camera::Main()->WorldToViewport(place).point;
    // Inside the part, clamping changes nothing and the difference is 0. At 0.88 it would give
    // 0.85, and 0.03 is more than the rounding allows.
    EXPECT_NEAR(seen.x, std::clamp(seen.x, kPart.x, kPart.Right()), kRounding) << lot->name;
    EXPECT_NEAR(seen.y, std::clamp(seen.y, kPart.y, kPart.Top()), kRounding) << lot->name;
  }
}

TEST_F(NeighborhoodTest, CameraLeadsThroughAllPointsInTime) {
  auto& cameras = *CameraManagerScript::S();
  auto* follower = Camera::Main()->Owner()->Add<SplineFollower>();
  std::vector<Vector3> points = {{0, 40, 0}, {20, 40, 0}, {20, 40, 20}};
  cameras.FlyThrough(points, {Quaternion::FromEuler({30, 0, 0}), Quaternion::FromEuler({30, 90, 0})});
  // Keeps the smallest distance to each point over the whole flight, starting from 100. At two
  // units a second a frame covers about 0.03, so a camera that passes through a point comes well
  // within 0.2.
  std::vector<float> missed(points.size(), 100);
  double start = Clock::Seconds();
  while (follower->IsUnderWay()) {
    RunFrame(1.0f / 60);
    for (size_t i = 0; i < points.size(); ++i)
      missed[i] = std::min(missed[i], (Place() - points[i]).Length());
  }
  EXPECT_NEAR(Clock::Seconds() - start, 20, 0.1);  // 40 units, two a second
  for (float distance : missed) EXPECT_LT(distance, 0.2f);
  EXPECT_NEAR(Camera::Main()->GetTransform()->Euler().y, 90, 0.1f);
}

TEST_F(NeighborhoodTest, SignsOfOnePlaceStayReadable) {
  // Puts all signs on one spot, where they would cover each other, and then gives them a second to
  // move apart.
  for (const auto& sign : Scene().openHouseSigns) sign->SetObj(Seen(), false);
  for (int i = 0; i < 60; ++i) RunFrame(1.0f / 60);
  std::vector<Rect> shown;
  for (const auto& sign : Scene().openHouseSigns) {
    Rect rect = sign->UnmovedRect();
    // A sign is shown at its unmoved place plus its rise; without the rise the rectangles would
    // overlap here.
    rect.y += sign->rise;
    for (const Rect& other : shown) EXPECT_FALSE(rect.Overlaps(other));
    shown.push_back(rect);
  }
}

// At the edges of the screen, too.
TEST_F(NeighborhoodTest, SignsShowWholeOrNotAtAll) {
  ForSaleSign& sign = *Scene().openHouseSigns[0];
  const Rect screen = RectTransform::Of(sign)->GetRect();
  int shown = 0;
  // 8 steps across and 15 upwards give 120 places, from edge to edge.
  for (float x = 0.03f; x < 1; x += 0.13f)
    for (float y = 0.01f; y < 1; y += 0.07f) {
      sign.SetObj(*OnLevel(Camera::Main()->ScreenToRay(Vector2{x, y} * Graphics::Size()), 1), false);
      for (int i = 0; i < 30; ++i) RunFrame(1.0f / 60);
      // Half a second after it was placed, a sign must have made up its mind: one more frame may
      // not change it.
      const bool calls = sign.IsCalling();
      RunFrame(1.0f / 60);
      EXPECT_EQ(sign.IsCalling(), calls) << "wavers at " << x << " " << y;
      const float alpha = sign.Owner()->Child(0)->Get<CanvasGroup>()->alpha;
      if (alpha == 0) continue;
      ++shown;
      // A sign that is shown at all is fully opaque by now, not halfway through a fade.
      EXPECT_EQ(alpha, 1);
      Rect rect = sign.UnmovedRect();
      rect.y += sign.rise;
      EXPECT_TRUE(screen.Contains(rect.Min()) && screen.Contains({rect.Right(), rect.Top()}))
          << x << " " << y;
    }
  // Signs that always hid would pass all the checks above, so enough of them must have been seen.
  EXPECT_GT(shown, 30);
}

TEST_F(NeighborhoodTest, FirstTapOutsideOnlyClosesTheCard) {
  Scene().OnSignTapped(1);
  EXPECT_TRUE(Scene().HasOpenMenu() && The<OnScreen>().inMenu);
  Scene().Click(Graphics::Size() * 0.5f);
  // The open card is known in two places, the scene and OnScreen, and the tap has to end both.
  EXPECT_FALSE(Scene().HasOpenMenu() || The<OnScreen>().inMenu);
}

TEST_F(NeighborhoodTest, CardTellsTheNewDaysPrice) {
  Scene().OnSignTapped(1);
  // Without its remembered seed the house gets a new one, and with it a new price. The event is
  // raised by hand in place of a real change of day, and the card must stay open and follow.
  PlayerProfile().visitedSeeds.clear();
  The<ServerTime>().rolledOver.Raise();
  ASSERT_TRUE(Scene().HasOpenMenu());
  constexpr int kHouse = 15;  // the second of those that beginners see
  EXPECT_EQ(Scene().openHouseUI->priceText->GetText(),
            FormatNumber(Market().GetPrice(Place::NeighborhoodID(), kHouse), "N0"));
}

}  // namespace
}  // namespace casmora
