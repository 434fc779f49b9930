/*
 * Drives the main window of the house editor: buttons, lists, mouse and keys become calls to
 * GridSystemScript, which holds the house. The way back is its changed event, on which Show
 * redraws the whole window from the core's state. Kept here are the click mode, the picked wall
 * faces and the renderers that glow, so methods that change the first two call Show themselves.
 * Nothing is connected until WaitForContent has seen the content loaded. Choices are mostly asked
 * through ToolWindow, and their callbacks run after the asking method has returned, so they
 * capture by value what they need.
 */
#include "tools/house/MainUIScript.h"

#include "core/GamePhase.h"
#include "core/The.h"
#include "engine/input/Keys.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneLoader.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/UIImage.h"
#include "house/camera/CameraOrbit.h"
#include "hub/AssetManager.h"
#include "tools/DesignerFiles.h"
#include "tools/Draft.h"
#include "tools/FileDialog.h"
#include "tools/ToolWindow.h"
#include "tools/house/GridPlane.h"
#include "tools/house/GridSystemScript.h"
#include "tools/house/IconTool.h"
#include "tools/house/PieceIndex.h"
#include "tools/house/RoomEditor.h"
#include "world/CameraManagerScript.h"

namespace casmora {

namespace {

GridSystemScript& Core() {
  return *GridSystemScript::S();
}
ToolWindow& Window() {
  return *ToolWindow::S();
}

// The position in this table is also the index in the drop-down collectionType.
constexpr std::pair<const char*, RenovatedElement> kCollectionTypes[] = {
    {"Furniture", RenovatedElement::Furniture},
    {"Walls", RenovatedElement::Walls},
    {"Floor", RenovatedElement::Floors}};

// Empty for the exterior, which is room 0, and when no room is chosen. ShowPieces also remembers
// the result, to tell whether its list still fits the room.
std::string RoomForPieces() {
  return Core().CurrentRoom() > 0 ? Core().RoomName(Core().CurrentRoom()) : "";
}

// One entry of the drop-down pieceKind: list gives the names to choose from, pick is what the core
// does with a chosen name, and model finds the object to take a picture of, null where there is
// none.
struct PieceKind {
  const char* name;
  std::vector<std::string> (*list)();
  bool (GridSystemScript::*pick)(const std::string& piece);
  Object* (AssetManager::*model)(std::string_view name);
};
// Furniture has to stay first: Show takes index 0 for the kind whose list depends on the room.
const PieceKind kPieceKinds[] = {
    {"Furniture", [] { return PieceIndex::Furniture(RoomForPieces()); }, &GridSystemScript::Spawn,
     &AssetManager::GetFurnitures},
    {"Walls", PieceIndex::Walls, &GridSystemScript::SpawnWall, &AssetManager::GetWalls},
    {"Floor tiles", PieceIndex::FloorTiles, &GridSystemScript::AssignRoom, &AssetManager::GetFloorTiles},
    {"Materials", PieceIndex::Structures, &GridSystemScript::SwapMaterials, nullptr}};

// As the click modes have them, with None first.
constexpr const char* kHints[] = {"Click on something to move or delete it",
                                  "Click on wall faces that look into the chosen room, then Apply",
                                  "Click on what is to go", "Each click puts down another one"};
constexpr const char* kHintAtFirst = "Load a house, or add the first room";
constexpr const char* kHintInHand = "Click to put it down; R turns it, Escape puts it away";
// The first two tint buttons, the other two are emission colors for surfaces in the scene.
constexpr Color kPlain{1, 1, 1, 1}, kOn{0.45f, 0.9f, 0.5f, 1}, kGlow{0, 0.5f, 0.45f, 1},
    kPicked{0.9f, 0.4f, 0, 1};

Ray RayAt(Vector2 pointer) {
  return Camera::Main()->ScreenToRay(pointer);
}

}  // namespace

DESCRIBE(MainUIScript) {
  Field("currentTemplate", &MainUIScript::currentTemplate);
  Field("floorLevel", &MainUIScript::floorLevel);
  Field("hint", &MainUIScript::hint);
  Field("rooms", &MainUIScript::rooms);
  Field("sets", &MainUIScript::sets);
  Field("collections", &MainUIScript::collections);
  Field("pieces", &MainUIScript::pieces);
  Field("collectionType", &MainUIScript::collectionType);
  Field("pieceKind", &MainUIScript::pieceKind);
  Field("loadedFurniture", &MainUIScript::loadedFurniture);
  Field("furnitureLevel", &MainUIScript::furnitureLevel);
  Field("snapshotCamera", &MainUIScript::snapshotCamera);
  Field("snap", &MainUIScript::snap);
  Field("applySides", &MainUIScript::applySides);
  Field("lowerFloors", &MainUIScript::lowerFloors);
  Field("roof", &MainUIScript::roof);
  Field("exterior", &MainUIScript::exterior);
  Field("grid", &MainUIScript::grid);
  Field("highContrast", &MainUIScript::highContrast);
  Field("openings", &MainUIScript::openings);
  Field("clickMode", &MainUIScript::clickModes);
  Action("New", &MainUIScript::New);
  Action("Load", &MainUIScript::Load);
  Action("Save", &MainUIScript::Save);
  Action("SaveAs", &MainUIScript::SaveAs);
  Action("MoveFloor", &MainUIScript::MoveFloor);
  Action("RoomTool", &MainUIScript::RoomTool);
  Action("ShowRoomSet", &MainUIScript::ShowRoomSet);
  Action("NewSet", &MainUIScript::NewSet);
  Action("RenameSet", &MainUIScript::RenameSet);
  Action("DeleteSet", &MainUIScript::DeleteSet);
  Action("NewCollection", &MainUIScript::NewCollection);
  Action("RenameCollection", &MainUIScript::RenameCollection);
  Action("DeleteCollection", &MainUIScript::DeleteCollection);
  Action("MoveAll", &MainUIScript::MoveAll);
  Action("ClearSelectedWalls", &MainUIScript::ClearSelectedWalls);
  Action("OnToggleSnap", &MainUIScript::OnToggleSnap);
  Action("NeighborhoodTool", &MainUIScript::NeighborhoodTool);
  Action("ExportIcons", &MainUIScript::ExportIcons);
}

void MainUIScript::OnStart() {
  StartTask(WaitForContent());
}

Task MainUIScript::WaitForContent() {
  Window().Say("Loading the content …");
  // The lists and pictures below draw on loaded content, so filling them and listening to the core
  // wait for this.
  co_await Until([] { return GameRuns() && The<GamePhase>().setupComplete; });
  std::vector<std::string> types, kinds;
  for (const auto& [name, type] : kCollectionTypes) types.push_back(name);
  for (const PieceKind& kind : kPieceKinds) kinds.push_back(kind.name);
  collectionType->SetOptions(types);
  collectionType->onChange.Add([](int index) { Core().ChooseCollectionType(kCollectionTypes[index].second); },
                               this);
  pieceKind->SetOptions(kinds);
  pieceKind->onChange.Add([this](int) { ShowPieces(); }, this);
  // Modes count from 1, as None is 0: the button at index 1 stands for mode 2.
  for (size_t mode = 0; mode < clickModes.size(); ++mode)
    SetTap(*clickModes[mode], [this, mode] { ToggleClickMode(static_cast<ClickMode>(mode + 1)); });
  // Connected before ResetTemplate below, so that changes it announces are drawn too.
  Core().changed.Add(
      [this] {
        Window().Say("");  // it was about the step before
        Show();
      },
      this);
  Core().refused.Add([](const std::string& reason) { Window().Say(reason); }, this);
  pieces->picture = [this](const std::string& piece) { return PictureOf(piece); };
  Window().Say("");
  ShowPieces();
  // The first lot size, as in New. It comes before the Draft, so that unsaved work taken up there
  // isn't replaced by an empty house.
  Core().ResetTemplate(0);
  GridSystemScript* house = &Core();  // which ends after this window
  Owner()->Add<Draft>()->Keep(
      "house", [house] { return house->Unsaved(); },
      [house](const std::string& unsaved) { return house->TakeUp(unsaved); });
}

// ---- What is shown

void MainUIScript::Show() {
  const GridSystemScript& core = Core();
  const std::string file = core.CurrentFileName();
  currentTemplate->SetText(file.empty() ? "New house" : file + ": " + core.House().houseName);
  floorLevel->SetText("Floor Level: " + std::to_string(core.CurrentFloor()));
  // Room 0, the exterior, is there from the start, so a single room means that none has been added
  // yet.
  const bool isEmpty = file.empty() && core.House().rooms.size() == 1;
  // A piece in hand goes before all else, then the hint for an empty house, then the one for the
  // click mode.
  hint->SetText(core.CurrentEditMode() != GridSystemScript::EditMode::none ? kHintInHand
                : isEmpty                                                  ? kHintAtFirst
                          : kHints[static_cast<int>(clickMode_)]);
  std::vector<std::string> names;
  for (size_t room = 0; room < core.House().rooms.size(); ++room)
    names.push_back(core.RoomName(static_cast<int>(room)));
  rooms->Show(names, [](size_t room) { Core().ChooseCollectionRoom(static_cast<int>(room)); },
              {core.CurrentRoom()});
  ShowSets();
  ShowChosen();
  // Has to follow ShowChosen, which begins by taking all glow away. It also lets the color of a
  // picked face win over that of the chosen room.
  ShowSelectedWalls();
  // Not on every change, because ShowPieces empties the filter, and what was typed there would be
  // lost with each click. Lists of the other kinds don't depend on the room.
  if (shownPieces_ != RoomForPieces() && pieceKind->Value() == 0) ShowPieces();
  applySides->SetActive(!selectedWalls_.empty());
  ShowSwitches();
}

void MainUIScript::ShowSwitches() {
  auto show = [](const Ref<Button>& button, bool isOn) {
    button->TargetGraphic()->SetColor(isOn ? kOn : kPlain);
  };
  const GridSystemScript::View& view = Core().GetView();
  show(lowerFloors, view.lowerFloors);
  show(roof, view.roof);
  show(exterior, view.exterior);
  show(highContrast, view.brightFloors);
  // The grid and the openings have no flag in the View: their renderers are asked whether they are
  // on.
  show(grid, World::FindFirst<GridPlane>()->Get<Renderer>()->IsEnabled());
  show(openings, World::FindFirst<OpeningPointers>()->Get<Renderer>()->IsEnabled());
  show(snap, Core().snapsToGrid);
  for (size_t mode = 0; mode < clickModes.size(); ++mode)
    show(clickModes[mode], static_cast<size_t>(clickMode_) == mode + 1);
}

void MainUIScript::ShowSets() {
  const GridSystemScript& core = Core();
  std::vector<std::string> names;
  // Walls and floors have collections but no sets, so for them the list is shown empty.
  const bool hasSets = core.CurrentType() == RenovatedElement::Furniture && core.CurrentRoom() >= 0;
  if (hasSets) {
    for (const FurnitureTypeSet& set : core.House().rooms.at(static_cast<size_t>(core.CurrentRoom())).props)
      names.push_back(set.setType);
  }
  sets->Show(names, [](size_t set) { Core().ChooseSet(static_cast<int>(set)); }, {core.CurrentSet()});
  // Looks up the index of the core's current type. It is set silently, as onChange would hand the
  // type back to the core as if someone had just chosen it.
  for (size_t type = 0; type < std::size(kCollectionTypes); ++type)
    if (kCollectionTypes[type].second == core.CurrentType())
      collectionType->SetValueSilently(static_cast<int>(type));
  collections->Show(core.CollectionNames(),
                    [](size_t one) { Core().ChooseCollection(static_cast<int>(one)); },
                    {core.CurrentCollection()});
}

// The chosen set is brighter in the scene, or else the floor of the chosen room.
void MainUIScript::ShowChosen() {
  // First of all, so that the early return below also leaves nothing glowing from the choice
  // before.
  HideChosen();
  const BuiltHouse& house = Core().Built();
  // The exterior doesn't glow as a whole. The second test covers a chosen room that isn't among
  // the built ones.
  if (Core().CurrentRoom() < 1 || static_cast<size_t>(Core().CurrentRoom()) >= house.rooms.size()) return;
  const HouseRoom& room = house.rooms[static_cast<size_t>(Core().CurrentRoom())];
  if (Core().CurrentSet() < 0) {
    chosen_ = Core().SurfacesOf(Core().CurrentRoom(), RenovatedElement::Floors);
  } else if (const auto& piece = room.sets.at(static_cast<size_t>(Core().CurrentSet())).piece) {
    for (Renderer* renderer : piece->GetAllInChildren<Renderer>()) chosen_.push_back(renderer);
  }
  // While sides are assigned, the walls of the room matter more than its set or floor, so they
  // take the place of what was gathered above.
  if (clickMode_ == ClickMode::AssigningSides)
    chosen_ = Core().SurfacesOf(Core().CurrentRoom(), RenovatedElement::Walls);
  for (const Ref<Renderer>& renderer : chosen_) renderer->Own().SetColor("_EmissionColor", kGlow);
}

void MainUIScript::ShowSelectedWalls() {
  for (const SelectedWall& picked : selectedWalls_) {
    // The house data has its height in z, the scene in y: a wall stored at (3, 5, 1) stands at (3,
    // 1, 5).
    const Vector3 place{picked.wall.x, picked.wall.z, picked.wall.y};
    for (const Ref<Wall>& wall : Core().Built().walls) {
      const Ref<Renderer>& face = wall->wallpaper.at(picked.side);
      // Positions are compared exactly. Sides without a face have nothing to color.
      if (!face || !(wall->GetTransform()->Position() == place)) continue;
      face->Own().SetColor("_EmissionColor", kPicked);
      // Joins the others in chosen_, so that HideChosen takes this color off as well.
      chosen_.push_back(face);
    }
  }
}

void MainUIScript::HideChosen() {
  // A renderer may be gone by now, so each reference is tested before use. The property removed
  // must be the one that ShowChosen and ShowSelectedWalls set.
  for (const Ref<Renderer>& renderer : chosen_)
    if (renderer) renderer->Own().Remove("_EmissionColor");
  chosen_.clear();
}

TexturePtr MainUIScript::PictureOf(const std::string& piece) {
  // Null for Materials, which therefore have no picture. A name without a model gives none either.
  const auto find = kPieceKinds[pieceKind->Value()].model;
  const Object* model = find ? (The<AssetManager>().*find)(piece) : nullptr;
  return model ? snapshotCamera->PictureOf(*model) : nullptr;
}

void MainUIScript::ShowPieces() {
  shownPieces_ = RoomForPieces();
  pieces->filter->SetTextSilently("");
  const std::vector<std::string> names = kPieceKinds[pieceKind->Value()].list();
  // The callback keeps its own copy of the names, so that an index means the same piece as when
  // the list was shown, even after this method has returned.
  pieces->Show(names, [this, names](size_t index) { Pick(names[index]); });
}

void MainUIScript::Pick(const std::string& piece) {
  // What is still in hand is put away before the next piece is taken up.
  Core().Cancel();
  (Core().*kPieceKinds[pieceKind->Value()].pick)(piece);
}

void MainUIScript::ToggleClickMode(ClickMode mode) {
  Core().Cancel();
  // Choosing the mode that is on turns it off: from 2, mode 2 leads to None and mode 3 to 3.
  clickMode_ = clickMode_ == mode ? ClickMode::None : mode;
  // The core has its own flag for this, which must follow the mode: leaving PlacingMultiple by way
  // of another button clears it too.
  Core().placesMultiple = clickMode_ == ClickMode::PlacingMultiple;
  // Picks that weren't applied are dropped with every change of mode.
  selectedWalls_.clear();
  Show();
}

void MainUIScript::MoveFloor(int step) {
  Core().MoveToFloor(Core().CurrentFloor() + step);
}

// ---- Files

void MainUIScript::New() {
  // The index of the answer is the number of the template: "2x4" is third and gives
  // ResetTemplate(2). The second question comes last, so backing out of either keeps the house.
  Window().AskChoice("Size of the lot", {"2x2", "2x3", "2x4", "2x5"}, [](size_t size) {
    Window().Ask("New template?\n Unsaved changes will be lost!",
                 [size] { Core().ResetTemplate(static_cast<int>(size)); });
  });
}

void MainUIScript::Load() {
  FileDialog::Load(DesignerFiles::kTemplates, [this](const std::string& name) {
    // Read when a file is chosen, not when the dialog opens, so the level can still be typed in
    // between. "-1" is a number but is refused like plain text.
    const auto level = ParseNumber<int>(furnitureLevel->GetText());
    return level && *level >= 0 ? Core().LoadTemplate(name, *level) : "the level of furniture is a number";
  });
  loadedFurniture->SetActive(true);
}

void MainUIScript::Save() {
  const std::string& name = Core().CurrentFileName();
  // A house that was neither loaded nor saved has no name yet and needs the dialog.
  if (name.empty()) return SaveAs();
  // Puts away what is in hand before the house is written.
  Core().Cancel();
  // The callback copies the name, which here is a mere reference to the core's string.
  FileDialog::SaveAgain(DesignerFiles::kTemplates, name, [name] {
    const auto failure = Core().SaveTemplate(name);
    Window().Say(failure ? "Not saved: " + *failure : "Saved " + name);
  });
}

void MainUIScript::SaveAs() {
  Core().Cancel();
  FileDialog::Save(DesignerFiles::kTemplates, Core().CurrentFileName(),
                   [](const std::string& name) { return Core().SaveTemplate(name); });
  // Load turns this on; saving has no use for a furniture level.
  loadedFurniture->SetActive(false);
}

// ---- Rooms, sets and collections

void MainUIScript::RoomTool(bool isNew) {
  // A new room needs no choice, but Setup works on the current room, and the exterior doesn't
  // count as one.
  if (!isNew && Core().CurrentRoom() < 1) return Window().Say("Choose a room first");
  auto& form = *Window().Open("Room").Get<RoomToolUIScript>();
  isNew ? form.New() : form.Setup();
}

// Gathers the rooms of all saved houses whose names begin with the same size and kind, then
// furnishes the current room like the one picked.
void MainUIScript::ShowRoomSet() {
  const int room = Core().CurrentRoom();
  if (room < 1) return Window().Say("Cannot choose sets for exterior");
  const auto [size, kind] = PieceIndex::KindOfRoom(Core().RoomName(room));
  struct Found {
    Template house;
    int room;
  };
  // Shared, so that the loaded houses outlive this method and copies of the callback don't copy
  // them.
  auto found = std::make_shared<std::vector<Found>>();
  std::vector<std::string> names;
  for (const std::string& file : DesignerFiles::Names(DesignerFiles::kTemplates)) {
    const auto house = DesignerFiles::Load<Template>(DesignerFiles::kTemplates, file);
    for (size_t other = 0; house && other < house->roomTypes.size(); ++other) {
      const std::string& name = house->roomTypes[other].roomName;
      // The last underscore keeps longer kinds out: "Small_Bath_" fits "Small_Bath_2" but not
      // "Small_Bathhouse_1".
      if (!name.starts_with(size + "_" + kind + "_")) continue;
      // roomTypes leaves out the exterior, so its entry 0 is room 1.
      found->push_back({*house, static_cast<int>(other) + 1});
      names.push_back(file + ": " + name);
    }
  }
  if (names.empty())
    return Window().Say("No sets found for this particular room type and size: " + size + " " + kind);
  Window().AskChoice("Furnish it like", names, [found, room](size_t index) {
    Core().Furnish(room, found->at(index).house, found->at(index).room);
  });
}

void MainUIScript::NewSet() {
  // The exterior passes here, unlike in ShowRoomSet: room 0 can have sets of its own.
  if (Core().CurrentRoom() < 0) return Window().Say("Choose a room first");
  Window().AskName("New set", "", [](const std::string& name) { Core().NewSetFurniture(name); });
}

void MainUIScript::RenameSet() {
  if (Core().CurrentSet() < 0) return Window().Say("Choose a set first");
  Window().AskName("Name of the set", Core().GetSet(Core().CurrentRoom(), Core().CurrentSet()).setType,
                   [](const std::string& name) { Core().RenameSet(name); });
}

void MainUIScript::DeleteSet() {
  if (Core().CurrentSet() < 0) return Window().Say("Choose a set first");
  Window().Ask("Delete set?", [] { Core().DeleteSet(); });
}

void MainUIScript::NewCollection() {
  if (!Core().HasCollections()) return Window().Say("Choose a room and a set first");
  Window().AskName("New collection", "", [](const std::string& name) { Core().NewCollection(name); });
}

void MainUIScript::RenameCollection() {
  const int chosen = Core().CurrentCollection();
  if (chosen < 0) return Window().Say("No collection selected!");
  Window().AskName("Name of the collection", Core().CollectionNames().at(static_cast<size_t>(chosen)),
                   [](const std::string& name) { Core().RenameCollection(name); });
}

void MainUIScript::DeleteCollection() {
  if (Core().CurrentCollection() < 0) return Window().Say("No collection selected!");
  Window().Ask("Delete collection?", [] { Core().DeleteCollection(); });
}

void MainUIScript::MoveAll() {
  Window().AskChoice("Move", {"Interior", "Exterior", "Interior one floor up", "Interior one floor down"},
                     [](size_t choice) {
                       // The first two answers move everything inside or outside, the third gives
                       // one floor up (1), the last one down (-1). The cast drops the result of
                       // MoveInterior, so that both branches are void.
                       choice < 2 ? Core().MoveEverything(choice == 1)
                                  : void(Core().MoveInterior(choice == 2 ? 1 : -1));
                     });
}

void MainUIScript::NeighborhoodTool() {
  // The promise in this text rests on the Draft set up in WaitForContent.
  Window().Ask("Go to the city editor?\nWhat isn't saved waits until you come back.",
               [] { SceneLoader::Load("NeighborhoodTool"); });
}

void MainUIScript::ExportIcons() {
  const BuiltHouse& house = Core().Built();
  const int room = Core().CurrentRoom(), set = Core().CurrentSet();
  // Without a chosen set the room isn't looked up at all, as it may be -1.
  const Object* piece =
      set < 0 ? nullptr
              : house.rooms.at(static_cast<size_t>(room)).sets.at(static_cast<size_t>(set)).piece.Get();
  if (!piece ||
      house.rooms[static_cast<size_t>(room)].sets[static_cast<size_t>(set)].layout->setType != "Staging")
    return Window().Say("Choose a room's set Staging first");
  // Before the panel opens, because that takes the first snapshot at once and the glow would be in
  // the icon.
  HideChosen();
  StagingIconToolUIScript::Show(*snapshotCamera, *piece);
  // Started once the panel is open. Any earlier, the wait would end at once and bring the glow
  // back into the pictures.
  StartTask(ShowChosenAfterIcons());
}

Task MainUIScript::ShowChosenAfterIcons() {
  co_await Until([] { return !Window().IsOpen(); });
  Show();
}

// ---- Mouse and keys

void MainUIScript::OnMouseMove(Vector2 pointer) {
  // The house sets off where the pointer comes out of the menu, not where it chose to move it.
  const bool movesAll = Core().CurrentEditMode() == GridSystemScript::EditMode::placingEverything;
  if (movesAll && PointerInput::IsOverUI(pointer)) return;
  // What is in hand moves on the plane of the current floor, whatever the pointer is over: on
  // floor 2 the ray is cut at twice kFloorHeight.
  const float floor = static_cast<float>(Core().CurrentFloor()) * kFloorHeight;
  Core().PointAt(OnLevel(RayAt(pointer), floor));
}

void MainUIScript::OnMouseClick(Vector2 pointer) {
  // With nothing in hand a click asks about what is there; otherwise it puts the piece down.
  if (Core().CurrentEditMode() == GridSystemScript::EditMode::none) return Inspect(pointer);
  // When the click comes to nothing the line is left alone, so that a reason given for it can
  // still be read.
  if (Core().Click()) Window().Say("");
}

void MainUIScript::Inspect(Vector2 pointer) {
  const auto found = Core().FindAt(RayAt(pointer));
  if (!found) return;
  const bool deletes = clickMode_ == ClickMode::DeletingObjects;
  // In this mode clicks on floors and furniture do nothing, so a near miss opens no menu.
  if (clickMode_ == ClickMode::AssigningSides) {
    if (found->wall) PickSide(*found->wall, found->side);
  } else if (found->wall) {
    deletes ? Core().DeleteWall(*found->wall) : InspectWall(*found->wall);
  } else if (found->tile) {
    deletes ? Core().DeleteTile(found->room, *found->tile) : InspectTile(found->room, *found->tile);
  } else {
    InspectSets(found->room, found->set);
  }
}

// A second click takes it back.
void MainUIScript::PickSide(size_t wall, size_t side) {
  if (Core().CurrentRoom() < 0) return Window().Say("Choose a room first");
  // The place is kept rather than the index, which may belong to another wall once some have been
  // deleted.
  const Vector3& place = Core().House().wallLocations.at(wall);
  const auto isSame = [&](const SelectedWall& one) { return one.wall == place && one.side == side; };
  // Nothing erased means that the face wasn't picked yet. The room is stored with it, so one round
  // of picks can serve several rooms.
  if (std::erase_if(selectedWalls_, isSame) == 0)
    selectedWalls_.push_back({place, side, Core().CurrentRoom()});
  Show();
}

void MainUIScript::ClearSelectedWalls() {
  // Gives each picked face to the room it was picked for. The list is emptied before the loop, so
  // that a Show set off by an assignment no longer colors the picks.
  for (const SelectedWall& picked : std::exchange(selectedWalls_, {})) {
    const auto& walls = Core().House().wallLocations;
    const auto wall = std::ranges::find(walls, picked.wall);
    // A wall that has gone from its place since it was picked is passed over.
    if (wall != walls.end())
      Core().AssignWallSide(static_cast<size_t>(wall - walls.begin()), picked.side, picked.room);
  }
  Show();
}

void MainUIScript::InspectWall(size_t wall) {
  const Vector4& sides = Core().House().wallConnectedRooms.at(wall);
  std::vector<std::string> actions{"Move", "Delete"};
  std::vector<size_t> faces;
  // The four sides hold room numbers as floats; below zero means that no room has the side.
  const float rooms[] = {sides.x, sides.y, sides.z, sides.w};
  // With 4 on side 0 and -1 on side 2 the menu reads Move, Delete, "Side 0: " with the name of
  // room 4, and "Side 2: Unassigned".
  for (size_t side : {0, 2}) {  // the others are its ends
    const int room = static_cast<int>(rooms[side]);
    actions.push_back(fmt::format("Side {}: {}", side, room < 0 ? "Unassigned" : Core().RoomName(room)));
    faces.push_back(side);
  }
  Window().AskChoice(Core().House().wallID.at(wall), actions, [wall, faces](size_t action) {
    if (action == 0) return Core().SelectWall(wall);
    if (action == 1) return Core().DeleteWall(wall);
    std::vector<std::string> names{"Unassigned"};
    for (size_t room = 0; room < Core().House().rooms.size(); ++room)
      names.push_back(Core().RoomName(static_cast<int>(room)));
    // Move and Delete come before the sides: action 3 is entry 1 of faces, which is side 2.
    const size_t side = faces.at(action - 2);
    Window().AskChoice("Side: " + std::to_string(side), names, [wall, side](size_t room) {
      // "Unassigned" heads the list, so each room is one further down: answer 0 gives -1, answer 1
      // the exterior.
      Core().AssignWallSide(wall, side, static_cast<int>(room) - 1);
    });
  });
}

void MainUIScript::InspectTile(int room, size_t tile) {
  // Comes first because RoomTool and ShowRoomSet work on the current room, not on the one clicked.
  Core().ChooseCollectionRoom(room);
  Window().AskChoice("Floor of " + Core().RoomName(room), {"Move", "Delete", "Edit room", "Furnish"},
                     [this, room, tile](size_t action) {
                       if (action == 0) Core().SelectTile(room, tile);
                       if (action == 1) Core().DeleteTile(room, tile);
                       if (action == 2) RoomTool(false);
                       if (action == 3) ShowRoomSet();
                     });
}

// All that stands in the cell, as one thing often hides another; what was clicked on comes first.
void MainUIScript::InspectSets(int room, int set) {
  // Who clicks beside the house seldom means its lawn.
  if (room == 0 && Core().CurrentRoom() != 0 && Core().GetSet(room, set).setType == "Ground") return;
  // Pairs of room and set, as things of several rooms can share a cell.
  auto all = Core().SetsInCell(Core().GetSet(room, set).setLocation);
  // Stable, so the rest keep their order: with (1, 3) clicked, (1, 0), (1, 3), (2, 1) become (1,
  // 3), (1, 0), (2, 1).
  std::ranges::stable_partition(all, [&](const auto& one) { return one == std::pair(room, set); });
  // Settled at the click, so that the title and the deed agree even if the mode changes while the
  // menu is open.
  const bool deletes = clickMode_ == ClickMode::DeletingObjects;
  std::vector<std::string> names;
  for (const auto& [otherRoom, other] : all)
    names.push_back(Core().RoomName(otherRoom) + ": " + Core().GetSet(otherRoom, other).setType);
  Window().AskChoice(deletes ? "Delete" : "Move", names, [this, all, deletes](size_t index) {
    const auto& [otherRoom, other] = all.at(index);
    deletes ? DeleteLook(otherRoom, other) : Core().SelectProp(otherRoom, other);
  });
}

// The others still stand in the game, so their set is chosen, ready to be deleted.
void MainUIScript::DeleteLook(int room, int set) {
  Core().DeleteProp(room, set);
  // Counts the collections of the set that still have furniture. If two of three do after the
  // deletion, "2 more are left" is said; with none left there is nothing to explain.
  const auto left = std::ranges::count_if(Core().GetSet(room, set).collections,
                                          [](const auto& look) { return !look.furnitureIndex.empty(); });
  if (left == 0) return;
  // The room goes first, since a set is chosen by its number within the current room.
  Core().ChooseCollectionRoom(room);
  Core().ChooseSet(set);
  // Said last: the handler of changed blanks this line, and the calls above may set it off.
  Window().Say(
      fmt::format("Only this look is gone, {} more are left. Delete on the left takes the whole set", left));
}

// With Control on a floor: that room alone; with Shift too: all but that one. Elsewhere: all rooms again.
void MainUIScript::OnRightClick(Vector2 pointer) {
  if (!Keys::IsDown(Key::Control)) return;
  const auto found = Core().FindAt(RayAt(pointer));
  if (!found || !found->tile) return Core().ShowAllRooms();
  Keys::IsDown(Key::Shift) ? Core().HideRoom(found->room) : Core().HideAllRoomsExcept(found->room);
}

void MainUIScript::OnTurn() {
  Core().Turn();
}

void MainUIScript::OnToggleSnap() {
  Core().snapsToGrid = !Core().snapsToGrid;
  // Needed here, as snapsToGrid is a plain field of the core and setting it announces nothing.
  Show();
  Window().Say(Core().snapsToGrid ? "Furniture snaps to the grid" : "Furniture stands where you point");
}

void MainUIScript::OnChangeHeight(float by) {
  Core().ChangeHeight(by);
}

void MainUIScript::OnCancel() {
  // One key gives up picked faces, the piece in hand and the open panel together, but the click
  // mode stays. Show is called just when there were picks whose color has to go.
  if (!std::exchange(selectedWalls_, {}).empty()) Show();
  Core().Cancel();
  Window().Cancel();
}

}  // namespace casmora
