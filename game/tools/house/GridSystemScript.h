#pragma once
#include <array>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "core/Singleton.h"
#include "data/Record.h"
#include "data/Template.h"
#include "engine/physics/Physics.h"
#include "house/BuiltHouse.h"

namespace casmora {

// The house that a designer edits. Its template is the truth: every operation changes that, and the scene is
// put together anew, as the game would do it. Rooms are numbered as everywhere, 0 is the outside; places of
// walls and furniture are stored as x, z, height.
class GridSystemScript : public Singleton<GridSystemScript> {
 public:
  static constexpr float kLotSize = 100;  // both ways, in cells of one unit, for every type of lot
  static constexpr int TEMPLATE_MAX_FLOORS = 4, TEMPLATE_MAX_FURNITURE_SLOTS_PER_FLOOR = 32;
  static constexpr std::array kExteriorSetNames{
      "Initial Set", "Wall",     "Roofing", "Siding", "Pillars_Structure", "Windows",
      "Yard_Props",  "Driveway", "Ground",  "Door",   "Collectible_Tree"};

  const Template& House() const { return house_; }
  Event<> changed;             // the house, or what is chosen in it
  Event<std::string> refused;  // with the reason

  // ---- Documents. Each returns why it didn't work, and then nothing has changed.
  std::optional<std::string> LoadTemplate(const std::string& filename, int propsLevel = 0);
  std::optional<std::string> SaveTemplate(const std::string& filename);
  void ResetTemplate(int lotType);
  const std::string& CurrentFileName() const { return fileName_; }  // empty for a new house
  std::string Unsaved() const;                                      // the document; empty when it is saved
  std::optional<std::string> TakeUp(const std::string& unsaved);
  struct Facts {
    std::string houseName, style;
    int entranceFloor = 0, lotPrice = 0;
    Vector2 startingLevels;
  };
  Facts GetFacts() const;
  void SetFacts(const Facts& facts);

  // ---- What is being edited
  int CurrentRoom() const { return room_; }  // −1: none
  int CurrentSet() const { return set_; }    // of that room; −1: none
  RenovatedElement CurrentType() const { return type_; }
  bool HasCollections() const;           // false until a room, and for furniture a set, is chosen
  int CurrentCollection() const;         // the one that the scene shows; −1: none
  std::string RoomName(int room) const;  // "Exterior" for the outside
  const FurnitureTypeSet& GetSet(int room, int set) const;
  void ChooseCollectionRoom(int room);
  void ChooseCollectionType(RenovatedElement type);
  void ChooseSet(int set);
  void ChooseCollection(int collection);

  // ---- Rooms
  bool AddRoom(const Room& room);
  bool ChangeRoom(int number, const Room& room);
  void RemoveRoom(int number);  // what it bounded faces the outside then

  // ---- The current room's sets, and the collections of the current set, walls or floor
  std::vector<std::string> CollectionNames() const;
  void NewSetFurniture(const std::string& type);
  void RenameSet(const std::string& type);
  void DeleteSet();
  bool NewCollection(const std::string& name);
  void RenameCollection(const std::string& name);
  void DeleteCollection();
  // All that players can choose in other houses where the same piece stands. False when none has it.
  bool RebuildCollections(int room, int set);
  // With what a room of the same size has in another house.
  void Furnish(int room, const Template& other, int otherRoom);

  // ---- Surfaces
  void AssignWallSide(size_t wall, size_t side, int room);  // −1: none
  bool SwapMaterials(const std::string& structure);         // in the current wall or floor collection

  // ---- Placing: something is in hand and follows the pointer until a click puts it down
  enum class EditMode { none, placing, walling, marking, placingEverything };
  EditMode CurrentEditMode() const { return hand_.mode; }
  bool Spawn(const std::string& piece);    // furniture, for the set of its kind in the current room
  bool Arrange(const std::string& piece);  // at once, as it belongs on the current room's floor
  bool SpawnWall(const std::string& wall);
  bool AssignRoom(const std::string& tile);  // a part of the current room's floor
  void SelectProp(int room, int set);
  void SelectWall(size_t wall);
  void SelectTile(int room, size_t tile);
  void MoveEverything(bool exterior);
  bool MoveInterior(int floors);
  void PointAt(const std::optional<Vector3>& point);  // on the floor; none in the sky
  void Turn();                                        // by a quarter
  void ChangeHeight(float by);                        // while it doesn't snap to the grid
  bool Click();                                       // false: it can't stand there
  void Cancel();
  bool placesMultiple = false;  // the same piece again after each click
  bool snapsToGrid = true;

  void DeleteProp(int room, int set);  // the set stays, with its other collections
  void DeleteWall(size_t wall);
  void DeleteTile(int room, size_t tile);

  struct Found {
    int room = -1, set = -1;  // of furniture, or of a tile
    std::optional<size_t> wall, tile;
    size_t side = 0;  // of the wall
  };
  std::optional<Found> FindAt(const Ray& ray) const;
  std::vector<std::pair<int, int>> SetsInCell(const Vector3& location) const;  // room and set

  // ---- What is seen
  int CurrentFloor() const { return floor_; }
  struct View {
    bool lowerFloors = true, roof = false, exterior = false, brightFloors = false;
  };
  const View& GetView() const { return view_; }
  void MoveToFloor(int floor);
  void ToggleLowerFloors();
  void HideRoom(int room);
  void HideAllRoomsExcept(int room);
  void ShowAllRooms();
  void ViewHideRoof();
  void ViewHideExterior();
  void ToggleHighContrastFloor();  // in which gaps and overlaps can't be missed
  const BuiltHouse& Built() const { return built_; }
  std::vector<Ref<Renderer>> SurfacesOf(int room, RenovatedElement type) {
    return built_.SurfacesOf(room, type);
  }

 protected:
  void OnCreate() override { ResetTemplate(0); }

 private:
  struct Hand {
    EditMode mode = EditMode::none;
    std::string piece;
    int room = -1, set = -1;
    std::optional<size_t> index;  // of the wall or tile that moves
    Ref<Object> object;
    bool isOverGrid = false;
    float height = 0;              // above the floor
    std::optional<Vector3> start;  // of a group: where the pointer was
    bool exterior = false;
  };
  struct Shown {  // collections
    std::vector<int> sets;
    int walls = 0, floors = 0;
  };

  std::optional<std::string> Edit(Template house, const std::string& filename, int propsLevel);
  std::string ToText() const { return WriteDocument(fileName_, house_); }
  void Changed();  // builds the scene anew
  Task Build();
  void Dress(int room);
  void ShowParts();
  void PaintFloors();
  void ShowFloorOf(int room);
  bool Refuse(const std::string& reason);

  FurnitureTypeSet& SetAt(int room, int set);
  int& ShownCollection();
  std::vector<StructureCollection>& Structures();
  int SetFor(int room, const std::string& piece);         // of its kind; makes one when there is none
  bool HangDoor(FurnitureTypeSet& door, int room) const;  // in a doorway of that room that has none yet
  bool IsNameFree(const Room& room, int except);

  bool Take(Hand hand, const Object* model, const Vector3& location, const Vector4& turn);
  bool PutAtOnce(int room, const std::string& piece, const Vector3& location);
  bool PutFurniture(const Vector3& location, const Vector4& turn);
  bool PutWall(const Vector3& location, const Vector4& turn);
  bool PutTile(const Vector3& location, const Vector4& turn);
  void Shift(const Vector3& by, bool exterior);
  void FaceRooms(size_t wall, int only = 0);  // by the floors beside it: of all rooms, or of one
  void ListOpenings();                        // the windows and doors of each room, from its walls
  int RoomAt(const Vector3& point) const;
  Vector3 Snapped(const Vector3& point) const;
  std::optional<Found> Identify(const RayHit& hit) const;
  Wall* WallObject(size_t index) const;
  Object* TileObject(int room, size_t tile) const;

  Template house_;
  std::string fileName_;
  std::string saved_;         // the document as it was saved or loaded
  std::vector<Shown> shown_;  // by room

  int room_ = -1, set_ = -1;
  RenovatedElement type_ = RenovatedElement::Furniture;
  Hand hand_;

  int floor_ = 0;
  View view_;
  std::set<int> hiddenRooms_;

  BuiltHouse built_;
  const bool isQuick_ = true;
};

}  // namespace casmora
