/*
 * Runs a whole house scene and checks what renovations do to its surfaces and furniture, how walls
 * and lamps give way to the camera, and how one house replaces another. A test describes a change
 * with Job, hands it to LoadCollections and reads the effect back through Seen or from the pieces
 * themselves. With the flags true, false the new look is there at once and ResetCollection takes
 * it back; with false, true it arrives over time. Collection numbers pack three parts: collection
 * * 10000 + material * 100 + colour. Flights take time, so tests wait for them with Until before
 * they look.
 */
#include "house/RenovationLooks.h"

#include <set>

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "data/City.h"
#include "data/Template.h"
#include "engine/render/Material.h"
#include "house/GameManagerScript.h"
#include "house/HouseBuilder.h"
#include "house/HouseTaps.h"
#include "house/HouseVisibility.h"
#include "house/RenovationMaterialRoot.h"
#include "house/camera/HouseFlights.h"
#include "houseui/GameUIScript.h"
#include "hub/Catalogue.h"
#include "hub/SceneChange.h"
#include "renovation/ui/TimeHoverUIScript.h"
#include "tests/game/world/City.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {
namespace {

constexpr int kBedroom = 5;  // of the colonial, upstairs

class LooksTest : public CityTest {
 protected:
  void SetUp() override {
    CityTest::SetUp();
    NeighborhoodManagerScript::S()->GotoDebug("House03");
    // The house is loaded over many frames. If it isn't ready within the limit, this fatal failure
    // in SetUp keeps the test body from running on a null screen.
    ASSERT_TRUE(Until([] { return GameUIScript::S() && GameUIScript::S()->IsReady(); }, 20));
  }
  // The floor is chosen first and then shown. Tests that compare looks without flying into the
  // room call this beforehand.
  void ShowFloorOf(int room) {
    Scene().visibility->SetFloor(House().FindRoom(room)->floor);
    Scene().visibility->ShowFloor();
  }
  // Looked up at each call and not kept, because a change of scene brings a new instance.
  // References taken from House() should not outlive such a change either.
  static GameManagerScript& Scene() { return *GameManagerScript::S(); }
  static BuiltHouse& House() { return Scene().house; }

  // Walls and floors belong to the room itself and leave set at -1; furniture needs the index of
  // its set within the room.
  static IRenovation Job(int room, RenovatedElement element, int collection, int set = -1) {
    IRenovation job;
    job.room = room;
    job.type = static_cast<int>(element);
    job.set = set;
    job.collection = collection;
    return job;
  }
  static int SetNamed(int room, std::string_view type) {
    const auto& sets = House().FindRoom(room)->sets;
    auto found = std::ranges::find_if(sets, [&](const HouseSet& set) { return set.layout->setType == type; });
    // If the room has no set of this type, the result is the number of sets, one past the last
    // valid index.
    return static_cast<int>(found - sets.begin());
  }
  // Everything that the place shows: pieces with their materials.
  static std::string Seen(int room, RenovatedElement element, int set = -1) {
    std::string all;
    for (const Ref<Renderer>& surface : House().SurfacesOf(room, element, set)) {
      // Materials are told apart by name, and a surface without one counts as an empty name. Two
      // looks that differ in something other than these names would seem equal here.
      MaterialPtr material = surface->GetMaterial();
      all += surface->Name() + ":" + (material ? material->name : "") + " ";
    }
    return all;
  }
};

// Each case is shown as a preview, must differ from the look before it, and must vanish completely
// on reset. The jobs cover walls, floors and two kinds of furniture.
TEST_F(LooksTest, AfterAPreviewEverythingIsAsBefore) {
  const int staging = SetNamed(kBedroom, "Staging"), lamp = SetNamed(kBedroom, "Lighting");
  struct {
    // To read the numbers: 10203 is collection 1, material 2, colour 3, while 302 is collection 0,
    // material 3, colour 2.
    IRenovation tried;
  } cases[] = {{Job(kBedroom, RenovatedElement::Walls, 10203)},
               {Job(1, RenovatedElement::Walls, 20101)},  // with the stairs that belong to it
               {Job(kBedroom, RenovatedElement::Floors, 302)},
               {Job(kBedroom, RenovatedElement::Furniture, 40001, lamp)},
               {Job(kBedroom, RenovatedElement::Furniture, 20004, staging)}};
  for (const auto& [tried] : cases) {
    ShowFloorOf(tried.room);
    const std::string before = Seen(tried.room, tried.Element(), tried.set);
    // Room 2 is compared in every case, whichever room was tried, so a reset that forgets the
    // stairs is noticed.
    const std::string stairs = Seen(2, tried.Element());
    Scene().looks->LoadCollections(tried, true, false);
    EXPECT_NE(Seen(tried.room, tried.Element(), tried.set), before);
    Scene().looks->ResetCollection(tried.room, tried.type, tried.set);
    EXPECT_EQ(Seen(tried.room, tried.Element(), tried.set), before);
    EXPECT_EQ(Seen(2, tried.Element()), stairs);
  }
}

// Moss, boards and high grass: whatever else the house still waits for.
TEST_F(LooksTest, OldMarksGoWithWhatIsRenewed) {
  for (const char* type : {"Roofing", "Windows", "Yard_Props"}) {
    SCOPED_TRACE(type);
    const int set = SetNamed(0, type);
    const HouseSet& place = House().FindRoom(0)->sets.at(static_cast<size_t>(set));
    // Reads the piece anew at each call, so the answer would follow a piece that was exchanged. It
    // asks for the whole hierarchy, since the mark also disappears when a parent is switched off.
    auto isOld = [&] { return place.piece->Child("Neglect/Worn")->IsActiveInHierarchy(); };
    EXPECT_TRUE(isOld());
    // The same collection that the place has now, with material 0 and colour 2: renewal alone must
    // remove the marks, even without a change of style.
    const int collection = place.look.collection * 10000 + 2;
    Scene().looks->LoadCollections(Job(0, RenovatedElement::Furniture, collection, set), true, false);
    EXPECT_FALSE(isOld());
    Scene().looks->ResetCollection(0, static_cast<int>(RenovatedElement::Furniture), set);
    EXPECT_TRUE(isOld());
  }
}

// Tries each combination in the given range and counts the distinct results of Seen. A material
// that is missing or shared by two combinations lowers the count.
TEST_F(LooksTest, EveryStyleMaterialAndColourLooksDifferent) {
  struct {
    RenovatedElement element;
    int set, first, last, materials;  // collections
    // Floors give 5 * 8 = 40 looks. Lighting has 6 collections, but the first has a single look: 5
    // * 8 + 1 = 41. Staging likewise gives 14 * 8 + 1 = 113.
    size_t looks;                     // run down there is one only
  } cases[] = {{RenovatedElement::Floors, -1, 0, 0, 5, 40},
               {RenovatedElement::Walls, -1, 0, 0, 6, 41},
               {RenovatedElement::Walls, -1, 1, 2, 4, 50},
               {RenovatedElement::Furniture, SetNamed(kBedroom, "Lighting"), 0, 5, 1, 41},
               {RenovatedElement::Furniture, SetNamed(kBedroom, "Staging"), 0, 14, 1, 113}};
  ShowFloorOf(kBedroom);
  for (const auto& one : cases) {
    std::set<std::string> seen;
    for (int collection = one.first; collection <= one.last; ++collection)
      for (int material = 0; material < one.materials; ++material)
        for (int color = 0; color < 8; ++color) {
          Scene().looks->LoadCollections(
              Job(kBedroom, one.element, collection * 10000 + material * 100 + color, one.set), true, false);
          // The set keeps one copy of equal looks, so its size is the number of different ones.
          seen.insert(Seen(kBedroom, one.element, one.set));
        }
    EXPECT_EQ(seen.size(), one.looks) << "type " << static_cast<int>(one.element) << ", set " << one.set;
  }
}

TEST_F(LooksTest, AJobsTimerIsSeenOverItsRoomOnly) {
  auto job = std::make_shared<RenovationInProgress>();
  // Assigns the IRenovation part alone; the fields that RenovationInProgress adds, such as the
  // deadline, keep their values.
  static_cast<IRenovation&>(*job) = Job(kBedroom, RenovatedElement::Floors, 302);
  job->deadline = GameClock::Now() + GameConstants::HourMS;
  auto impossible = std::make_shared<RenovationInProgress>(*job);
  // Collection 99, which the house cannot show. The copy was made after the deadline was set, so
  // the deadline read as 0 further down must have been cleared by the game.
  impossible->collection = 990000;
  auto& workers = GameUIScript::S()->currentSaveState->workers;
  ASSERT_GE(workers.size(), 2u);
  // The slots share ownership with the test, so later changes through job reach the running game.
  workers[0] = job;
  workers[1] = impossible;
  auto timers = [&] {
    Until([] { return !HouseFlights::IsFlying(); });
    // One more frame after the flight, so that the timers can react to the new view before they
    // are counted.
    RunFrame(0.1f);
    return World::FindAll<TimeHoverUIScript>().size();
  };
  Scene().flights->EnterRoom(kBedroom);
  EXPECT_EQ(timers(), 1u);
  EXPECT_EQ(workers[1]->deadline, 0u) << "the house has no such floor";
  Scene().flights->EnterRoom(3);
  EXPECT_EQ(timers(), 0u);
  Scene().flights->GoTo(UIState::Interior);
  EXPECT_EQ(timers(), 0u);

  // One outside is there when the player arrives.
  static_cast<IRenovation&>(*job) = Job(0, RenovatedElement::Furniture, 0, 1);
  // Turns null when the old screen is destroyed. The wait below needs it, because the old screen
  // is ready already and would end the wait at once.
  const Ref<GameUIScript> left = GameUIScript::S();
  Loading::ChangeScene("House");
  ASSERT_TRUE(Until([&] { return !left && GameUIScript::S() && GameUIScript::S()->IsReady(); }, 20));
  EXPECT_EQ(timers(), 1u);
  const Object* contractor = House().FindPiece(0, SetNamed(0, "Ground"))->Child("Contractor");
  EXPECT_TRUE(contractor->IsActiveSelf());
  // A moment long past, so the job is over by the next frame.
  job->deadline = 1;
  RunFrame(0.1f);
  EXPECT_FALSE(contractor->IsActiveSelf()) << "he is done";
}

// Taps the same fireplace three times: in somebody else's house, in one's own, and from the view
// of the whole interior. It may be chosen in the second case alone.
TEST_F(LooksTest, ATapChoosesWhatItHitsInThePlayersRoom) {
  GameUIScript& screen = *GameUIScript::S();
  const int fireplace = SetNamed(1, "Fireplace");
  auto tap = [&] {
    // 99 stands for no choice. If the tap selects nothing it is still there afterwards.
    screen.currentSetType = 99;
    const auto& box = *House().FindPiece(1, fireplace)->Get<BoxCollider>();
    // The centre of the piece's box is projected to the screen anew for each tap, since the camera
    // moves between them.
    Scene().taps->Click(Camera::Main()->WorldToScreen(box.WorldBounds().Center()).point);
    return screen.currentSetType;
  };
  Scene().flights->EnterRoom(1);
  Until([] { return !HouseFlights::IsFlying(); });
  EXPECT_EQ(tap(), 99) << "in somebody else's house";
  SetInOwnHouse(true);
  EXPECT_EQ(tap(), fireplace);
  Scene().flights->GoTo(UIState::Interior);
  Until([] { return !HouseFlights::IsFlying(); });
  EXPECT_EQ(tap(), 99) << "from afar";
}

// Follows a change that runs over time: nothing for the first 0.4 seconds, then some of the walls,
// and after 2.2 seconds more all of them.
TEST_F(LooksTest, ACollectedJobComesAcrossTheRoom) {
  const std::string before = Seen(kBedroom, RenovatedElement::Walls);
  const std::vector<Ref<Renderer>> walls = House().SurfacesOf(kBedroom, RenovatedElement::Walls);
  // The old material is captured here, before the job is loaded. The count is meaningful because
  // the walls start with the same material as the first; otherwise it would be above 0 from the
  // start.
  auto changed = [&, old = walls[0]->GetMaterial()] {
    return std::ranges::count_if(walls,
                                 [&](const Ref<Renderer>& wall) { return wall->GetMaterial() != old; });
  };
  Scene().looks->LoadCollections(Job(kBedroom, RenovatedElement::Walls, 10203), false, true);
  Until([] { return false; }, 0.4f);
  EXPECT_EQ(Seen(kBedroom, RenovatedElement::Walls), before) << "coins still fly over it";
  ASSERT_TRUE(Until([&] { return changed() > 0; }));
  EXPECT_LT(changed(), std::ssize(walls)) << "one after another";
  Until([] { return false; }, 2.2f);
  EXPECT_EQ(changed(), std::ssize(walls));
  // The glow along the edges must have faded completely, or it would stay on the walls after the
  // change.
  for (const Ref<Renderer>& wall : walls) EXPECT_EQ(wall->GetColor("_RimColor").a, 0);
  // The house must also remember the new look: 10203 / 100 % 100 = 2.
  EXPECT_EQ(House().FindLook(kBedroom, RenovatedElement::Walls)->material, 2);
}

// Another style takes over the sizes of the pieces that it replaces.
TEST_F(LooksTest, NewFurnitureGrowsAndIsWholeAsSoonAsThePlayerTriesAnother) {
  const int set = SetNamed(kBedroom, "Staging");
  auto smallest = [&] {
    // Starts at 1, so the result is at most 1, and exactly 1 means that no piece is still smaller
    // than its full height.
    float size = 1;
    for (Object* piece : House().FindPiece(kBedroom, set)->Children())
      if (!piece->name.starts_with("Signature"))  // those are as large as their walls allow
        size = std::min(size, piece->GetTransform()->LocalScale().y);
    return size;
  };
  Scene().flights->EnterRoom(kBedroom);
  Until([] { return !HouseFlights::IsFlying(); });
  Scene().looks->LoadCollections(Job(kBedroom, RenovatedElement::Furniture, 10000, set), false, true);
  // Waits until the growth is under way. Without this the second load would not interrupt
  // anything.
  ASSERT_TRUE(Until([&] { return smallest() < 0.5f; }));
  Scene().looks->LoadCollections(Job(kBedroom, RenovatedElement::Furniture, 20600, set), true, false);
  // No frame runs between the load and this check, so the sizes must be put right within
  // LoadCollections itself.
  EXPECT_EQ(smallest(), 1);
}

// Loads the same set at two levels and compares which base pieces are active. Decor is left out of
// the list.
TEST_F(LooksTest, AStagingSetGrowsWithTheSkillAndTakesWhatThePlayerChose) {
  const int set = SetNamed(kBedroom, "Staging");
  auto pieces = [&] {
    std::vector<std::string> shown;
    for (const StagingItem& item :
         House().FindPiece(kBedroom, set)->Get<RenovationMaterialRoot>()->stagingItems)
      if (item.baseItem->IsActiveSelf()) shown.push_back(item.baseItem->name);
    return shown;
  };
  IRenovation job = Job(kBedroom, RenovatedElement::Furniture, 10000, set);
  Scene().looks->LoadCollections(job, true, false);
  const size_t atFirst = pieces().size();
  EXPECT_EQ(pieces().at(0), "BDR_Bed_A_001");

  // 20600 is collection 2, material 6, colour 0. For staging the middle part acts as the level,
  // which is why more pieces are expected than with 10000.
  job.collection = 20600;  // another style, at a higher level
  job.overwrites = {{"2|0", ""}};
  Scene().looks->LoadCollections(job, true, false);
  EXPECT_GT(pieces().size(), atFirst);
  EXPECT_EQ(pieces().at(0), "BDR_Bed_B_002");
}

TEST_F(LooksTest, WhatIsMissingLeavesAGapAndNothingElse) {
  // A copy, so the damage done below doesn't reach the template of the running scene.
  Template broken = *Scene().currentTemplate;
  broken.wallID[0] = broken.rooms[3].roomTileID[0] = "NoSuchPiece";
  // A wall that names a room the house doesn't have. It is still built: the count below is short
  // by one, for the unknown wall piece.
  broken.wallConnectedRooms[1].x = 99;
  BuiltHouse house;
  const bool quick = true;
  HouseBuilder builder(house, quick);
  // The quick build has to finish within this call, as the results are read with no frame in
  // between.
  Scene().StartTask(builder.Build(broken));
  EXPECT_EQ(house.walls.size(), broken.wallID.size() - 1);
  // The room itself stays in the list even without its floor, so that room numbers keep matching
  // the template.
  EXPECT_TRUE(house.FindRoom(3)->tiles.empty());
  EXPECT_EQ(house.rooms.size(), broken.rooms.size());

  const std::string before = Seen(kBedroom, RenovatedElement::Walls);
  Scene().looks->LoadCollections(Job(kBedroom, RenovatedElement::Walls, 990000), false, false);
  // An unknown collection and then an unknown room, both loaded for good and not as a preview.
  // Neither may touch the walls.
  Scene().looks->LoadCollections(Job(99, RenovatedElement::Floors, 0), false, false);
  EXPECT_EQ(Seen(kBedroom, RenovatedElement::Walls), before);
}

// The lamp starts hidden in the normal room view, appears while it is previewed, hides again on
// reset, and appears once the camera stands inside the room.
TEST_F(LooksTest, ALampIsSeenBelowItsCeilingOrWhileItIsChosen) {
  const int lamp = SetNamed(kBedroom, "Lighting");
  auto isSeen = [&] {
    Until([] { return !HouseFlights::IsFlying(); });
    return House().FindPiece(kBedroom, lamp)->IsActiveSelf();
  };
  Scene().flights->EnterRoom(kBedroom);
  EXPECT_FALSE(isSeen());
  Scene().looks->LoadCollections(Job(kBedroom, RenovatedElement::Furniture, 40001, lamp), true, false);
  EXPECT_TRUE(isSeen());
  Scene().looks->ResetCollection(kBedroom, static_cast<int>(RenovatedElement::Furniture), lamp);
  EXPECT_FALSE(isSeen());
  Scene().flights->GoTo(UIState::Room_Inner);
  EXPECT_TRUE(isSeen());
}

TEST_F(LooksTest, WallsBetweenTheCameraAndTheRoomGiveWay) {
  Scene().flights->EnterRoom(kBedroom);
  Until([] { return !HouseFlights::IsFlying(); });
  // The camera turns by 80 degrees after each check, so the walls are seen from 0, 80, 160 and 240
  // degrees past the start.
  for (int turn = 0; turn < 4; ++turn) {
    const Vector3 eye = Camera::Main()->GetTransform()->Position();
    for (const Ref<Wall>& wall : House().FindRoom(kBedroom)->walls) {
      // A wall stands at full height when the camera is on its bedroom side and doesn't look along
      // it. All others of the room vanish.
      bool isBehindTheRoom = wall->GetRoomFromWallSide(eye) == kBedroom && !wall->IsSeenAlong(eye);
      EXPECT_EQ(wall->GetHeight(), isBehindTheRoom ? Wall::Height::Full : Wall::Height::None);
    }
    Scene().houseCamera->RotateCamera(80);
    // Gives the walls a few frames to follow the camera before the next check.
    Until([] { return false; }, 0.1f);
  }
}

TEST_F(LooksTest, NoWallBetweenRoomsHidesOneOfThem) {
  Scene().flights->GoTo(UIState::Interior);
  Until([] { return !HouseFlights::IsFlying(); });
  for (const Ref<Wall>& wall : House().walls)
    EXPECT_TRUE(!wall->IsActiveAndEnabled() || !wall->IsBetweenRooms() ||
                wall->GetHeight() == Wall::Height::Half);
}

TEST_F(LooksTest, WhatHangsOnAWallIsSeenWithIt) {
  Scene().flights->EnterRoom(kBedroom);
  Until([] { return !HouseFlights::IsFlying(); });
  const Object* web = House().FindPiece(kBedroom, SetNamed(kBedroom, "Staging"))->Child("OldCorner");
  ASSERT_TRUE(web);
  // The renderer is asked and not the object, for hiding with the wall works through the renderer.
  EXPECT_TRUE(web->Get<Renderer>()->IsEnabled());
  // Half a turn brings the wall that was behind the room between it and the camera.
  Scene().houseCamera->RotateCamera(180);
  Until([] { return false; }, 0.1f);
  EXPECT_FALSE(web->Get<Renderer>()->IsEnabled());
}

TEST_F(LooksTest, OnThePlanOnlyWallsAroundTheHouseStandAndNoneBeforeTheEye) {
  Scene().flights->GoTo(UIState::Interior_TopDown);
  Until([] { return !HouseFlights::IsFlying(); });
  const Vector3 eye = Scene().houseCamera->GetTransform()->Position();
  for (const Ref<Wall>& wall : House().walls) {
    if (!wall->IsActiveAndEnabled()) continue;
    // Room 0 is the outside. If the camera is on a wall's outer side, the wall stands before the
    // rooms and must be low; a far wall turns its inner side to the camera and stays full.
    const bool isLow = wall->IsBetweenRooms() || wall->GetRoomFromWallSide(eye) == 0;
    EXPECT_EQ(wall->GetHeight(), isLow ? Wall::Height::Half : Wall::Height::Full);
  }
}

// Starts a slow build, sees that it is still going after half a second, and then lets it finish
// quickly.
TEST_F(LooksTest, AHouseOfAnotherPlayerIsBuiltWhileOneWatches) {
  Task build = Scene().LoadTemplateForVoting("House01", false);
  Scene().StartTask(std::move(build));
  EXPECT_TRUE(Scene().IsLoadingTemplateForVoting());
  Until([] { return false; }, 0.5f);
  EXPECT_TRUE(Scene().IsLoadingTemplateForVoting());
  // The running build has to notice this switch midway, since it was started with false.
  Scene().isQuickLoad = true;
  Until([] { return false; }, 0.1f);
  EXPECT_FALSE(Scene().IsLoadingTemplateForVoting());
  EXPECT_EQ(House().rooms.size(), Scene().currentTemplate->rooms.size());
  EXPECT_EQ(Scene().currentTemplate->houseName, Catalogue::Load("House01")->houseName);

  Scene().StartTask(Scene().LoadTemplateForVoting("NoSuchHouse", true));
  // A house that can't be found must end the loading state at once, or the scene would seem to
  // load forever.
  EXPECT_FALSE(Scene().IsLoadingTemplateForVoting());
}

// The player goes on to the next house at any moment.
TEST_F(LooksTest, ANewHouseClearsAwayOneThatWasHalfBuilt) {
  // Besides one root for each room and the one called EX, these roots belong to the scene. Taken
  // once before the loop, so leftovers of any round would show up in the counts.
  const size_t others = World::Roots().size() - House().rooms.size() - 1;
  for (float seconds : {0.1f, 0.9f, 2.0f, 3.0f}) {
    SCOPED_TRACE(seconds);
    TaskHandle build = Scene().StartTask(Scene().LoadTemplateForVoting("House05", false));
    Until([] { return false; }, seconds);
    // The build is stopped at several stages, as different things exist by then. Stopping must
    // also end the loading state.
    Scene().StopTask(build);
    EXPECT_FALSE(Scene().IsLoadingTemplateForVoting());
    Scene().StartTask(Scene().LoadTemplateForVoting("House01", true));
    Until([] { return false; }, 0.1f);
    // A wall of the abandoned house that is still in the world would make this count larger than
    // the new house's own list.
    EXPECT_EQ(World::FindAll<Wall>(true).size(), House().walls.size());
    EXPECT_EQ(std::ranges::count(World::Roots(), "EX", &Object::name), 1);
    EXPECT_EQ(World::Roots().size(), House().rooms.size() + 1 + others);
  }
}

TEST_F(LooksTest, ANewHouseIsSeenFromOutside) {
  Scene().flights->EnterRoom(kBedroom);
  Until([] { return !HouseFlights::IsFlying(); });
  Scene().flights->GoTo(UIState::Room_Inner);  // and on the way the house is replaced
  Scene().StartTask(Scene().LoadTemplateForVoting("House01", true));
  // Taken right after the quick load. If the interrupted flight went on, the camera would have
  // moved from here a second later.
  const Vector3 place = Scene().houseCamera->GetTransform()->Position();
  Until([] { return false; }, 1);
  EXPECT_EQ(GameManagerScript::S()->flights->View(), UIState::Exterior);
  EXPECT_EQ(GameUIScript::S()->CurrentRoom(), 0);
  EXPECT_FALSE(Scene().interiorLights->IsActiveSelf());
  EXPECT_EQ(Scene().houseCamera->GetTransform()->Position(), place);
}

}  // namespace
}  // namespace casmora
