/*
 * Walks through complete houses and checks the camera in its different views, the flights between
 * them, and the screen around them: store, menus, dialogs and the sale. Tests go in with Enter,
 * choose a view with LookFrom, which waits for the flight to end, and turn or zoom the orbit
 * directly. Camera::Main gives the position that is judged. To get from one house to another,
 * Leave has to come before the next Enter, as that needs the neighborhood again.
 */
#include "core/The.h"
#include "engine/input/Gestures.h"
#include "engine/physics/Physics.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Layers.h"
#include "house/HouseScene.h"
#include "house/camera/HouseFlights.h"
#include "houseui/GameUIScript.h"
#include "houseui/HouseViewControls.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "showcase/VotingManager.h"
#include "tests/game/world/City.h"
#include "ui/UIDialog.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/HudStore.h"
#include "ui/hud/Trips.h"
#include "world/NeighborhoodManagerScript.h"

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
    // A fatal failure in a helper ends the helper alone; the test itself goes on after it.
    ASSERT_TRUE(Until([] { return GameUIScript::S() && GameUIScript::S()->IsReady(); }, 20)) << plan;
  }
  void Leave() {
    GameUIScript::S()->controls->Back();
    ASSERT_TRUE(Until(
        [] { return NeighborhoodManagerScript::S() && NeighborhoodManagerScript::S()->IsSetupComplete(); },
        20));
  }
  void Pass(float seconds) {
    // The condition is never met, so this simply runs until the time is up.
    Until([] { return false; }, seconds);
  }
  void Swipe() {
    const Vector2 from = Graphics::Size() * 0.6f;
    Fingers::Down(0, from);
    // Ten moves of 20 pixels, the first at the starting point, so the finger travels 180 in all.
    // The short pauses let frames see the finger on its way.
    for (float way = 0; way < 200; way += 20) {
      Fingers::Move(0, from + Vector2(way, 0));
      Pass(0.02f);
    }
    Fingers::Up(0);
    Pass(0.1f);
  }
  bool Arrive() {
    return Until([] { return !HouseFlights::IsFlying(); });
  }
  void LookFrom(UIState view) {
    // Views of a room need a room to be entered first, here room 1. The second flight is asked for
    // without waiting for the first.
    if (TraitsOf(view).part == HousePart::Room) Flights().EnterRoom(1);
    Flights().GoTo(view);
    EXPECT_TRUE(Arrive());
    EXPECT_EQ(Flights().View(), view);
  }
  static HouseFlights& Flights() { return *HouseScene::S()->flights; }
  static HouseCamera& Orbit() { return *HouseScene::S()->houseCamera; }
  static Vector3 Place() { return Camera::Main()->GetTransform()->Position(); }

  static bool IsInWall() {
    // Hidden walls count as well: the camera must not stand in a wall just because it isn't drawn
    // at that moment.
    return !Physics::InSphere(Place(), 0.05f, Layers::Mask({"Wall", "HiddenWall", "Roof"})).empty();
  }
  // A room as large as its floor.
  static Vector3 MiddleOf(const HouseRoom& room) {
    // The first tile stands for the whole floor. The point is raised by half a storey to the
    // middle of the room's height.
    Bounds ground = room.tiles.front()->Get<BoxCollider>()->WorldBounds();
    return ground.Center() + Vector3(0, kFloorHeight / 2, 0);
  }
};

TEST_F(WalkTest, TheHouseStaysInReachOnTheWayOutOfAnyView) {
  Enter("House01");
  for (UIState view : kViews) {
    LookFrom(view);
    Flights().GoTo(UIState::Interior);
    // Checks in mid-flight, as a wrong path shows itself there and not at the end.
    Pass(0.3f);
    EXPECT_LT((Place() - MiddleOf(HouseScene::S()->house.rooms[1])).Length(), 100) << static_cast<int>(view);
    EXPECT_TRUE(Arrive());
  }
}

TEST_F(WalkTest, WhoComesDownFromBehindStandsBeforeTheHouse) {
  constexpr float kBehind = 250, kFront = 12;
  Enter("House01");
  // RotateCamera turns by a difference, so subtracting the current bearing leads to exactly 250,
  // which is behind the house.
  Orbit().RotateCamera(kBehind - Orbit().Bearing());
  LookFrom(UIState::Exterior_Eye);
  EXPECT_GT(Place().z, kFront);
  LookFrom(UIState::Exterior);
  EXPECT_NEAR(Orbit().Bearing(), kBehind, 0.1f) << "and goes back to where he was";
}

TEST_F(WalkTest, EveryRoomCanBeEnteredFromEveryViewAndLeftAgain) {
  size_t turn = 0;
  for (int plan = 1; plan <= kPlans; ++plan) {
    Enter(fmt::format("House{:02}", plan));
    const auto& rooms = HouseScene::S()->house.rooms;
    for (size_t room = 1; room < rooms.size(); ++room) {
      // Rooms linked to another are not entered on their own.
      if (!rooms[room].type->linkedToRoom.empty()) continue;
      // The counter runs on through all plans, so the rooms take turns with the eight views and
      // not every plan starts with the same one.
      UIState from = kViews[turn++ % std::size(kViews)];
      SCOPED_TRACE(fmt::format("plan {}, room {} from view {}", plan, room, static_cast<int>(from)));
      Orbit().RotateCamera(static_cast<float>(turn) * 47);
      LookFrom(from);
      Orbit().ZoomCamera(300);
      Flights().EnterRoom(static_cast<int>(room));
      Pass(0.25f);
      // A quarter of a second into the flight the room's middle must be on the screen, unless the
      // flight began in a view of a single room, where the target may be out of sight.
      Seen middle = Camera::Main()->WorldToViewport(MiddleOf(rooms[room]));
      const bool sawOneRoom = TraitsOf(from).part == HousePart::Room;
      EXPECT_TRUE(sawOneRoom || Rect(0, 0, 1, 1).Contains(middle.point)) << "lost on the way";
      ASSERT_TRUE(Arrive());
      EXPECT_EQ(GameUIScript::S()->CurrentRoom(), static_cast<int>(room));
      constexpr float kNothingStands = 0.45f;  // so near to the edge of the floor
      // For a floor 8 wide, the corners checked lie 4 - 0.45 = 3.55 from the middle.
      const Vector3 half = rooms[room].tiles.front()->Get<BoxCollider>()->WorldBounds().Size() * 0.5f -
                           Vector3(kNothingStands, 0, kNothingStands);
      for (float x : {-half.x, half.x})
        for (float z : {-half.z, half.z}) {
          // Takes back the half storey that MiddleOf added, which puts the corner on the floor.
          const Vector3 corner = MiddleOf(rooms[room]) + Vector3(x, -kFloorHeight / 2, z);
          EXPECT_TRUE(Rect(0, 0, 1, 1).Contains(Camera::Main()->WorldToViewport(corner).point))
              << "furniture may stand there";
        }

      Flights().GoTo(UIState::Room_Inner);
      ASSERT_TRUE(Arrive());
      // 90 steps of 4 degrees make a full circle inside the room.
      for (int i = 0; i < 90; ++i) {
        Vector3 before = Place();
        Orbit().RotateCamera(4);
        EXPECT_FALSE(IsInWall()) << "at bearing " << Orbit().Bearing();
        // The camera may slide along walls while it turns, but a longer step would be seen as a
        // jerk.
        EXPECT_LT((Place() - before).Length(), 0.4f) << "a jump at bearing " << Orbit().Bearing();
      }
      GameUIScript::S()->controls->ToggleViewPanel();
      ASSERT_TRUE(Arrive());
      EXPECT_EQ(Flights().View(), UIState::Interior);
      // A view from inside may use another field of view, so the way out has to restore the usual
      // one.
      EXPECT_NEAR(Camera::Main()->fieldOfView, MAIN_CAMERA_FOV, 0.01f);
    }
    Leave();
  }
}

// Rooms and the floor plan turn the camera. On the way out it turns back, but for what the player did
// himself.
TEST_F(WalkTest, TheHouseIsSeenFromWhereOneCame) {
  constexpr float kOwnTurn = 30;
  Enter("House03");
  LookFrom(UIState::Interior);
  Orbit().RotateCamera(47);
  const float before = Orbit().Bearing();
  Flights().EnterRoom(5);
  ASSERT_TRUE(Arrive());
  Orbit().RotateCamera(kOwnTurn);
  LookFrom(UIState::Interior);
  // Wrapped keeps the sum within the circle, since before + 30 may pass 360.
  EXPECT_NEAR(Orbit().Bearing(), Wrapped(before + kOwnTurn), 0.1f);
  LookFrom(UIState::Interior_TopDown);
  // The remainder is taken to the nearest multiple, so 359.95 gives -0.05 and still counts as a
  // right angle.
  EXPECT_NEAR(std::remainder(Orbit().Bearing(), 90.0f), 0, 0.1f);
  LookFrom(UIState::Interior);
  EXPECT_NEAR(Orbit().Bearing(), Wrapped(before + kOwnTurn), 0.1f);
}

TEST_F(WalkTest, AHouseWithoutItsShellCanBeWalkedThrough) {
  // Enter would wait until the house is built. Here the renovations have to be changed between the
  // request and the build.
  NeighborhoodManagerScript::S()->GotoDebug("House05");
  // Needs the full name, as the fixture's own Place() hides the namespace.
  for (const RenovationPtr& one : casmora::Place::VisitedHouse()->renovations)
    if (one->room == 0) one->collection = 990000;  // which this house doesn't have
  ASSERT_TRUE(Until([] { return GameUIScript::S() && GameUIScript::S()->IsReady(); }, 20));
  for (UIState view : {UIState::Exterior_Eye, UIState::Interior, UIState::Interior_TopDown, UIState::Room}) {
    LookFrom(view);
    const Seen middle = Camera::Main()->WorldToViewport(MiddleOf(HouseScene::S()->house.rooms[1]));
    // A point behind the camera can be projected into the picture too, so the rectangle alone is
    // not enough.
    EXPECT_TRUE(middle.IsInFront() && Rect(0, 0, 1, 1).Contains(middle.point)) << static_cast<int>(view);
  }
}

TEST_F(WalkTest, PinchingOutLeavesAViewOnlyFromItsLimit) {
  Enter("House01");
  Flights().GoTo(UIState::Interior);
  ASSERT_TRUE(Arrive());
  // Each pinch begins anew here. ZoomCamera returns true when the pinch means to leave the view,
  // which takes one that starts at the limit.
  Orbit().BeginPinch();
  EXPECT_FALSE(Orbit().ZoomCamera(-30));
  EXPECT_FALSE(Orbit().ZoomCamera(-5000)) << "the same pinch stops there";
  float highest = Place().y;
  Orbit().BeginPinch();
  EXPECT_FALSE(Orbit().ZoomCamera(-40)) << "not yet meant";
  // The movement of one pinch adds up: 40 is too little to leave, 80 is enough.
  EXPECT_TRUE(Orbit().ZoomCamera(-40));
  EXPECT_NEAR(Place().y, highest, 0.001f);

  for (UIState view : {UIState::Exterior, UIState::Exterior_Eye, UIState::Room_Inner}) {
    LookFrom(view);
    // The first pinch reaches the limit and the second starts from there, which is when another
    // view would be left.
    for (int pinch = 0; pinch < 2; ++pinch) {
      Orbit().BeginPinch();
      EXPECT_FALSE(Orbit().ZoomCamera(-5000)) << "there is no way out of view " << static_cast<int>(view);
    }
  }
}

TEST_F(WalkTest, AScreenOfAnotherShapeShowsAllOfTheRoom) {
  const Vector2 before = Graphics::Size();
  Enter("House01");
  LookFrom(UIState::Room);
  const float distance = Orbit().Distance();
  // Width and height change places, turning the wide screen into a tall one.
  Graphics::Resize(static_cast<int>(before.y), static_cast<int>(before.x));
  Pass(0.1f);
  EXPECT_GT(Orbit().Distance(), 1.2f * distance) << "a narrow one needs more of a distance";
  Graphics::Resize(static_cast<int>(before.x), static_cast<int>(before.y));
  Pass(0.1f);
  EXPECT_NEAR(Orbit().Distance(), distance, 0.01f);
}

TEST_F(WalkTest, TwoQuickTapsOnTheStoreLeaveTheCameraToTheFingers) {
  SkipGreetings();
  Enter("House01");
  SetInOwnHouse(true);
  GameUIScript::S()->ShowRoomTech(GameUIScript::ConstructionState::Construction);
  Pass(1);
  // The second click comes while the store is still on its way in, and must not leave the input
  // blocked.
  Hud::Store()->storeButton->Click();
  Pass(0.1f);
  Hud::Store()->storeButton->Click();
  Pass(1);
  EXPECT_TRUE(GameUIScript::S()->GameSelectionUIActive()) << "as it was before";
  const float bearing = Orbit().Bearing();
  Swipe();
  EXPECT_NE(Orbit().Bearing(), bearing);
}

TEST_F(WalkTest, AMenuIsGoneForGoodWhenThePlayerGoesElsewhere) {
  SkipGreetings();
  Enter("House01");
  SetInOwnHouse(true);
  GameUIScript& screen = *GameUIScript::S();
  screen.ShowRoomTech(GameUIScript::ConstructionState::Construction);
  Pass(1);
  Hud::Store()->storeButton->Click();
  // Leaves while the store covers the menu, so closing the store must not bring the old menu back.
  Flights().GoTo(UIState::Interior);
  ASSERT_TRUE(Arrive());
  Hud::Store()->storeButton->Click();
  EXPECT_FALSE(screen.GameSelectionUIActive()) << "it was about the outside";

  screen.GoToRoom(1, 0);
  screen.ShowRenovationChoice(static_cast<int>(RenovatedElement::Floors), false);
  // Cancelled at once, while the flight to the room is still under way and the choice has yet to
  // open.
  screen.Cancel();
  Pass(1);
  EXPECT_FALSE(screen.GameSelectionUIActive()) << "he has changed his mind on the way";
}

TEST_F(WalkTest, WhoFramesAPictureIsAskedBeforeHeLeaves) {
  Enter("House01");
  The<VotingManager>().inSubmissionState = true;
  auto ask = [] {
    GameUIScript::S()->controls->ToggleViewPanel();
    return World::FindAll<UIDialog>();
  };
  auto dialogs = ask();
  // Exactly one each time: the second request finds no dialog left from the first.
  ASSERT_EQ(dialogs.size(), 1u);
  dialogs[0]->CancelButton->Click();
  Pass(1);
  ASSERT_TRUE(GameUIScript::S());

  dialogs = ask();
  ASSERT_EQ(dialogs.size(), 1u);
  dialogs[0]->Button->Click();
  // The screen goes away with the house, which shows that the player has left.
  EXPECT_TRUE(Until([] { return !GameUIScript::S(); }));
}

TEST_F(WalkTest, AHouseChangesHandsOnItsScreen) {
  Hud::QuickGoto(1, 13);
  ASSERT_TRUE(Until([] { return GameUIScript::S() && GameUIScript::S()->IsReady(); }, 20));
  GameUIScript& screen = *GameUIScript::S();
  EXPECT_FALSE(screen.sale->MayList());
  screen.sale->ToggleBuyHouseUI();
  // Read before Buy, so that the difference is the price alone.
  int64_t before = Balances::Capital();
  screen.sale->Buy();
  ASSERT_TRUE(Until([&] { return screen.fanfares->IsActiveAndEnabled(); }));
  EXPECT_EQ(Balances::Capital(), before - screen.currentSaveState->originalPrice);
  ASSERT_TRUE(Until([&] { return screen.sale->MayList(); })) << "once the fanfare has gone";

  RenovationInProgress& job = *screen.currentSaveState->workers.at(0);
  // This moment is long past, but it isn't 0, so the worker still counts as taken. Neighborhood 1
  // and house 13 are the place visited above.
  job.deadline = 1;
  job.neighborhood = 1;
  job.house = 13;
  EXPECT_FALSE(screen.sale->MayList()) << "somebody works there";
  // A deadline of 0 frees the worker again, and the house may be listed.
  job.deadline = 0;
  Flights().EnterRoom(1);
  screen.sale->ListHouse();
  ASSERT_TRUE(Until([&] { return screen.fanfares->IsActiveAndEnabled(); }));
  EXPECT_TRUE(screen.currentSaveState->isSelling);
  EXPECT_FALSE(screen.sale->MayList());
  // The sale was started from inside a room, so the camera has to fly out by itself.
  EXPECT_TRUE(Until([&] { return Flights().View() == UIState::Exterior; }));
}

}  // namespace
}  // namespace casmora
