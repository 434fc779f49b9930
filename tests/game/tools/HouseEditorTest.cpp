/*
 * Drives the house editor as a designer would: pick or spawn a piece, point at the ground, click,
 * then look at the template that results. The editor is a single object of the BuildTool scene,
 * and its template, the piece being carried and the chosen room are state that the steps of a test
 * build on, so their order matters. Room 0 is the exterior. Saved houses are read back as files to
 * see that loading and saving lose nothing and that damaged files are refused.
 */
#include "tests/game/tools/ToolScene.h"
#include "tools/DesignerFiles.h"
#include "tools/house/GridSystemScript.h"

namespace casmora {
namespace {

using EditMode = GridSystemScript::EditMode;

class HouseEditorTest : public ToolScene {
 protected:
  void SetUp() override {
    ToolScene::SetUp();
    OpenWithContent("BuildTool");
    // The editor reports why it refused something through this event; the tests read the last
    // reason from here.
    Core().refused.Add([this](const std::string& reason) { refusal = reason; });
  }

  static GridSystemScript& Core() { return *GridSystemScript::S(); }
  static const Template& House() { return Core().House(); }
  // The point is on the ground of the scene, as x, 0 and depth. Something must have been spawned
  // or selected before, since the click sets down what is being carried.
  static void PutAt(const Vector3& point) {
    Core().PointAt(point);
    EXPECT_TRUE(Core().Click());
  }
  static Room Named(const std::string& name, const std::string& display) {
    Room room;
    room.roomName = name;
    room.SetDisplayName(display);
    return room;
  }
};

TEST_F(HouseEditorTest, EveryHouseIsSavedAsItWasLoaded) {
  const std::vector<std::string> names = DesignerFiles::Names(DesignerFiles::kTemplates);
  EXPECT_GE(names.size(), 9u);
  for (const std::string& name : names) {
    SCOPED_TRACE(name);
    const std::string before =
        JSONObject::Parse(DesignerFiles::Read(DesignerFiles::kTemplates, name)).ToText();
    ASSERT_EQ(Core().LoadTemplate(name), std::nullopt);
    for (size_t wall : {0, 5}) {  // away and back again
      const Vector3 place = House().wallLocations.at(wall);
      Core().SelectWall(wall);
      PutAt({place.x + 30, 0, place.y + 30});
      // Walls and sets store the depth in y and the height in z, so the point (x, 0, depth)
      // becomes (x, depth, 0).
      EXPECT_EQ(House().wallLocations[wall], (Vector3{place.x + 30, place.y + 30, 0}));
      Core().SelectWall(wall);
      PutAt({place.x, 0, place.y});
    }
    ASSERT_EQ(Core().SaveTemplate(name), std::nullopt);
    // Compared with the file's exact text, so even the layout of what SaveTemplate writes has to
    // match.
    EXPECT_EQ(DesignerFiles::Read(DesignerFiles::kTemplates, name), before);
  }
}

TEST_F(HouseEditorTest, BuildsAHouseOfTwoRooms) {
  Core().ResetTemplate(0);
  EXPECT_EQ(House().rooms.at(0).props.size(), GridSystemScript::kExteriorSetNames.size());
  ASSERT_TRUE(Core().AddRoom(Named("5x6_BDR_01", "bedroom 1")));
  EXPECT_FALSE(Core().AddRoom(Named("5x6_BDR_01", "bedroom 2")));
  EXPECT_EQ(refusal, "There is a room 5x6_BDR_01 already");
  ASSERT_TRUE(Core().AssignRoom("Tile5x6"));
  PutAt({22.6f, 0, 13.2f});
  // The point snaps from 22.6 and 13.2 to 22.5 and 13. A tile 5 wide and 6 deep then spans 20 to
  // 25 and 10 to 16. Unlike walls, tiles keep the axes of the scene.
  EXPECT_EQ(House().rooms[1].roomTiles.at(0), (Vector3{22.5f, 0, 13}));
  ASSERT_TRUE(Core().AddRoom(Named("3x6_BTH_01", "bathroom 1")));
  ASSERT_TRUE(Core().AssignRoom("Tile3x6"));
  PutAt({26.4f, 0, 13});

  ASSERT_TRUE(Core().SpawnWall("HOUSE_DoorWall_06"));
  Core().Turn();
  PutAt({25, 0, 13});
  // The first and third numbers are the rooms on the two sides of the wall, which stands at x = 25
  // where rooms 1 and 2 meet. Unused places hold -1.
  EXPECT_EQ(House().wallConnectedRooms.at(0), (Vector4{2, -1, 1, -1}));
  // One door wall gives both of its rooms the same doorway.
  EXPECT_EQ(House().rooms[1].doorLocations, House().rooms[2].doorLocations);
  EXPECT_EQ(House().rooms[1].doorLocations.size(), 1u);
  ASSERT_TRUE(Core().SpawnWall("HOUSE_PlaneWall_06"));
  Core().PointAt(Vector3(25, 0, 13));
  EXPECT_FALSE(Core().Click());
  EXPECT_EQ(refusal, "Space already occupied");
  // A negative depth and no point at all. The pointer is put on a usable spot before each, so a
  // click that fell back on the last good point would be noticed.
  for (const auto& nowhere : {std::optional(Vector3(25, 0, -0.1f)), std::optional<Vector3>()}) {
    Core().PointAt(Vector3(25, 0, 1));
    Core().PointAt(nowhere);
    EXPECT_FALSE(Core().Click()) << "it would stand where the pointer was before";
  }
  // A spawned wall isn't part of the house until a click succeeds, so only the door wall counts.
  // Cancel then drops the one still carried.
  EXPECT_EQ(House().wallID.size(), 1u);
  Core().Cancel();

  // Furniture finds its set, with all that players can choose there.
  Core().ChooseCollectionRoom(1);
  ASSERT_TRUE(Core().Spawn("BDR_5x6_Staging_North01"));
  PutAt({22.4f, 0, 13});
  ASSERT_EQ(House().rooms[1].props.size(), 1u);
  EXPECT_EQ(House().rooms[1].props[0].setType, "Staging");
  EXPECT_GT(House().rooms[1].props[0].collections.size(), 10u);
  ASSERT_TRUE(Core().Spawn("IN_0_Door_A_02"));
  PutAt({25, 0, 13});
  const auto other = DesignerFiles::Load<Template>(DesignerFiles::kTemplates, "House01");
  // Copies the sets of room 5 of House01 into room 2. One is left out, because the door just
  // placed from room 1 already fills the doorway they share.
  Core().Furnish(2, *other, 5);
  EXPECT_EQ(House().rooms[2].props.size(), other->rooms[5].props.size() - 1) << "the doorway has a door";

  Core().ChooseCollectionRoom(1);
  ASSERT_TRUE(Core().Spawn("IN_0_Lighting_A_01"));  // under the ceiling
  PutAt({22.5f, 0, 13});
  // The height of 3 comes from the editor, as the point was on the ground. Index 2 follows the
  // staging set and the door.
  EXPECT_EQ(House().rooms[1].props.at(2).setLocation, (Vector3{22.5f, 13, 3}));
  Core().ChooseCollectionRoom(0);
  ASSERT_TRUE(Core().Spawn("EX_0_YardProps_H03_01"));  // in its place already
  EXPECT_EQ(House().rooms[0].props.at(6).collections.at(0).furnitureIndex, "EX_0_YardPropsDil_H03_01");

  // A wall takes along what stands in it.
  Core().SelectWall(0);
  // The door, set 1 of the room, moves from 25 to 24 with its wall. At 24 the wall stands inside
  // room 1, so both of its sides name that room.
  PutAt({24, 0, 13});
  EXPECT_EQ(House().rooms[1].props.at(1).setLocation, (Vector3{24, 13, 0}));
  EXPECT_EQ(House().wallConnectedRooms.at(0), (Vector4{1, -1, 1, -1}));
  // Back to the border, so that the removal below starts with a wall between two different rooms.
  Core().SelectWall(0);
  PutAt({25, 0, 13});

  // The rooms behind a removed one move up.
  Core().RemoveRoom(1);
  ASSERT_EQ(House().rooms.size(), 2u);
  // The bathroom moves from 2 to 1, and the side that belonged to the removed room now names the
  // exterior, 0.
  EXPECT_EQ(House().wallConnectedRooms.at(0), (Vector4{1, -1, 0, -1}));
  EXPECT_EQ(House().rooms[1].roomTypeIndex, 0);

  ASSERT_EQ(Core().SaveTemplate("Tiny"), std::nullopt);
  const std::string saved = DesignerFiles::Read(DesignerFiles::kTemplates, "Tiny");
  ASSERT_EQ(Core().LoadTemplate("tiny"), std::nullopt);
  ASSERT_EQ(Core().SaveTemplate("Tiny"), std::nullopt);
  EXPECT_EQ(DesignerFiles::Read(DesignerFiles::kTemplates, "Tiny"), saved);
  EXPECT_TRUE(Core().SaveTemplate("a/b"));
  // A template whose walls and rotations differ in number must be refused on loading.
  Template damaged = House();
  damaged.wallRotations.clear();
  ASSERT_EQ(DesignerFiles::Save(DesignerFiles::kTemplates, "Damaged", damaged), std::nullopt);
  EXPECT_TRUE(Core().LoadTemplate("Damaged"));
  // Written as raw text, because a list in place of a template can't be made by saving one.
  DesignerFiles::Write(DesignerFiles::kTemplates, "Damaged", R"({"Damaged":[]})");
  EXPECT_TRUE(Core().LoadTemplate("Damaged"));
  // The failed loads have left the current house and its file name alone.
  EXPECT_EQ(Core().CurrentFileName(), "Tiny");
}

TEST_F(HouseEditorTest, TheInteriorMovesAsOne) {
  ASSERT_EQ(Core().LoadTemplate("House01"), std::nullopt);
  const Template before = House();
  Core().MoveEverything(false);
  // The first point is where the dragging starts, and the click ends it: from (10, 10) to (12, 9)
  // is a shift of 2 and -1. Walls store the -1 in y, tiles in z.
  Core().PointAt(Vector3(10, 0, 10));
  PutAt({12, 0, 9});
  EXPECT_TRUE(House().wallLocations.at(3) == before.wallLocations.at(3) + Vector3(2, -1, 0));
  EXPECT_TRUE(House().rooms.at(1).roomTiles.at(0) == before.rooms.at(1).roomTiles.at(0) + Vector3(2, 0, -1));
  const Vector3 outside = before.rooms.at(0).props.at(0).setLocation;
  EXPECT_EQ(House().rooms.at(0).props.at(0).setLocation, outside);

  // Nor does it go along with a wall that stands where its place is.
  ASSERT_TRUE(Core().SpawnWall("HOUSE_PlaneWall_06"));
  // The stored place has its depth in y, so it is turned back into a point on the ground.
  PutAt({outside.x, 0, outside.y});
  ASSERT_EQ(House().wallLocations.back(), outside);
  // The wall placed last is the last in the list.
  Core().SelectWall(House().wallID.size() - 1);
  PutAt({30, 0, 30});
  EXPECT_EQ(House().rooms.at(0).props.at(0).setLocation, outside);
}

TEST_F(HouseEditorTest, RebuildingLeavesEmptySetsEmpty) {
  ASSERT_EQ(Core().LoadTemplate("House01", 1), std::nullopt);
  Core().DeleteProp(1, 0);  // other looks of this set are left
  ASSERT_EQ(Core().SaveTemplate("Emptied"), std::nullopt);
  // With another house in the editor, the emptied one is present only as a saved file.
  ASSERT_EQ(Core().LoadTemplate("House02"), std::nullopt);
  EXPECT_FALSE(Core().RebuildCollections(0, 0));
  EXPECT_TRUE(Core().RebuildCollections(1, 0));
}

}  // namespace
}  // namespace casmora
