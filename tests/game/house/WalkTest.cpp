#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "house/GameManagerScript.h"
#include "houseui/GameUIScript.h"
#include "tests/game/world/City.h"

namespace casmora {
namespace {

constexpr int kPlans = 7;
constexpr UIState kViews[] = {UIState::Exterior,     UIState::Interior,         UIState::Room,
                              UIState::Exterior_Eye, UIState::Interior_TopDown, UIState::Room_Eye,
                              UIState::Room_Inner,   UIState::Room_Person};

class WalkTest : public CityTest {
 protected:
  void Enter(const std::string& plan) {
    NeighborhoodManagerScript::S()->GotoDebug(plan);
    ASSERT_TRUE(Until([] { return GameUIScript::S() && GameUIScript::S()->IsReady(); }, 20)) << plan;
  }
  void Leave() {
    GameUIScript::S()->controls->Back();
    ASSERT_TRUE(Until(
        [] { return NeighborhoodManagerScript::S() && NeighborhoodManagerScript::S()->IsSetupComplete(); }, 20));
  }
  bool Arrive() {
    return Until([] { return !HouseFlights::IsFlying(); });
  }
  void LookFrom(UIState view) {
    if (TraitsOf(view).part == HousePart::Room) Flights().EnterRoom(1);
    Flights().GoTo(view);
    EXPECT_TRUE(Arrive());
    EXPECT_EQ(GameUIScript::S()->currentUIState, view);
  }
  static HouseFlights& Flights() { return *GameManagerScript::S()->flights; }
  static HouseCamera& Orbit() { return *GameManagerScript::S()->houseCamera; }
  static Vector3 Place() { return Camera::Main()->GetTransform()->Position(); }

  static bool IsInWall() {
    return !Physics::InSphere(Place(), 0.05f, Layers::Mask({"Wall", "HiddenWall", "Roof"})).empty();
  }
  // A room as large as its floor.
  static Vector3 MiddleOf(const HouseRoom& room) {
    Bounds ground = room.tiles.front()->Get<BoxCollider>()->WorldBounds();
    return ground.Center() + Vector3(0, kFloorHeight / 2, 0);
  }
};

TEST_F(WalkTest, EveryRoomCanBeEnteredFromEveryViewAndLeftAgain) {
  size_t turn = 0;
  for (int plan = 1; plan <= kPlans; ++plan) {
    Enter(fmt::format("House{:02}", plan));
    const auto& rooms = GameManagerScript::S()->house.rooms;
    for (size_t room = 1; room < rooms.size(); ++room) {
      if (!rooms[room].type->linkedToRoom.empty()) continue;
      UIState from = kViews[turn++ % std::size(kViews)];
      SCOPED_TRACE(fmt::format("plan {}, room {} from view {}", plan, room, static_cast<int>(from)));
      Orbit().RotateCamera(static_cast<float>(turn) * 47);
      LookFrom(from);
      Flights().EnterRoom(static_cast<int>(room));
      ASSERT_TRUE(Arrive());
      EXPECT_EQ(GameUIScript::S()->CurrentRoom(), static_cast<int>(room));
      Seen middle = Camera::Main()->WorldToViewport(MiddleOf(rooms[room]));
      EXPECT_NEAR((middle.point - Vector2{0.5f, 0.5f}).Length(), 0, 0.01f);

      Flights().GoTo(UIState::Room_Inner);
      ASSERT_TRUE(Arrive());
      for (int i = 0; i < 12; ++i) {
        EXPECT_FALSE(IsInWall()) << "at bearing " << Orbit().Bearing();
        Orbit().RotateCamera(30);
      }
      GameUIScript::S()->controls->ToggleViewPanel();
      ASSERT_TRUE(Arrive());
      EXPECT_EQ(GameUIScript::S()->currentUIState, UIState::Interior);
      EXPECT_NEAR(Camera::Main()->fieldOfView, MAIN_CAMERA_FOV, 0.01f);
    }
    Leave();
  }
}

TEST_F(WalkTest, PinchingOutLeavesAViewOnlyFromItsLimit) {
  Enter("House01");
  Flights().GoTo(UIState::Interior);
  ASSERT_TRUE(Arrive());
  Orbit().canZoomOut = true;
  EXPECT_FALSE(Orbit().ZoomCamera(-30));
  EXPECT_FALSE(Orbit().ZoomCamera(-5000)) << "the same pinch stops there";
  float highest = Place().y;
  Orbit().canZoomOut = true;
  EXPECT_FALSE(Orbit().ZoomCamera(-40)) << "too hesitant";
  EXPECT_TRUE(Orbit().ZoomCamera(-60));
  EXPECT_NEAR(Place().y, highest, 0.001f);
}

}  // namespace
}  // namespace casmora
