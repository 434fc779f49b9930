/*
 * Shows a build menu as columns in which a chosen entry opens the next one. open_ holds the path
 * as a stack of columns with their entries and the chosen index; an entry has an open function
 * that yields a further column, or a pick that acts on the house through GridSystemScript,
 * MainUIScript or a tool. Choose cuts and extends the stack, Refresh runs the open functions again
 * after the house has changed, and both call Show, which draws from open_. A last column of pieces
 * appears as a strip of pictures instead of a list.
 */
#include "tools/house/BuildMenu.h"

#include "core/The.h"
#include "engine/ui/UIImage.h"
#include "hub/AssetManager.h"
#include "tools/ToolWindow.h"
#include "tools/house/GridSystemScript.h"
#include "tools/house/IconTool.h"
#include "tools/house/MainUIScript.h"
#include "tools/house/PieceIndex.h"
#include "world/LotAppearance.h"

namespace casmora {

DESCRIBE(EditorBuildMenu) {
  Field("buildMenu", &EditorBuildMenu::buildMenu);
  Field("Edited", &EditorBuildMenu::Edited);
  Field("Pieces", &EditorBuildMenu::Pieces);
  Field("column", &EditorBuildMenu::columns);
  Field("strip", &EditorBuildMenu::strip);
  Field("preview", &EditorBuildMenu::previews);
  Field("snapshotCamera", &EditorBuildMenu::snapshotCamera);
  Action("ToggleNewUI", &EditorBuildMenu::ToggleNewUI);
}

namespace {

constexpr Color kPlain{1, 1, 1, 1}, kUsed{0.6f, 0.95f, 0.6f, 1}, kRim{0, 0, 1, 0};
constexpr float kRowHeight = 42, kMargins = 16, kHighest = 700;

GridSystemScript& Core() {
  return *GridSystemScript::S();
}

// One of what players can choose there.
bool IsUsedIn(int room, const std::string& piece) {
  const std::vector<FurnitureTypeSet>& sets = Core().House().rooms.at(static_cast<size_t>(room)).props;
  return std::ranges::any_of(sets, [&](const FurnitureTypeSet& set) {
    return std::ranges::find(set.collections, piece, &FurnitureCollection::furnitureIndex) !=
           set.collections.end();
  });
}

}  // namespace

// How a model is found, and how it is taken.
struct EditorBuildMenu::Kind {
  Object* (AssetManager::*model)(std::string_view name);
  bool (GridSystemScript::*take)(const std::string& piece);

  static const Kind Furniture, RoomSet, Wall, Floor;
};
const EditorBuildMenu::Kind EditorBuildMenu::Kind::Furniture{&AssetManager::GetFurnitures,
                                                             &GridSystemScript::Spawn};
const EditorBuildMenu::Kind EditorBuildMenu::Kind::RoomSet{&AssetManager::GetFurnitures,
                                                           &GridSystemScript::Arrange};
const EditorBuildMenu::Kind EditorBuildMenu::Kind::Wall{&AssetManager::GetWalls,
                                                        &GridSystemScript::SpawnWall};
const EditorBuildMenu::Kind EditorBuildMenu::Kind::Floor{&AssetManager::GetFloorTiles,
                                                         &GridSystemScript::AssignRoom};

void EditorBuildMenu::ToggleNewUI() {
  const bool isNew = !buildMenu->IsActiveSelf();
  buildMenu->SetActive(isNew);
  Edited->SetActive(!isNew);
  Pieces->SetActive(!isNew);
  // The menu starts again at the first column, whichever way it is switched. On closing, Show
  // still has work: its Highlight takes the rim off the room.
  open_ = {{Tags()}};
  Show();
}

void EditorBuildMenu::OnStart() {
  Core().changed.Add([this] { Refresh(); }, this);
}

// A pulsing rim tells which room a piece will be for.
void EditorBuildMenu::OnUpdate() {
  for (const Ref<Renderer>& surface : highlighted_)
    if (surface) surface->Own().SetColor("_RimColor", Pulsing(kRim));
}

void EditorBuildMenu::Highlight() {
  // The old surfaces get the plain rim back before the list is cleared, or they would stay at the
  // colour of their last pulse.
  for (const Ref<Renderer>& surface : highlighted_)
    if (surface) surface->Own().SetColor("_RimColor", kRim);
  highlighted_.clear();
  const int room = Core().CurrentRoom();
  if (!buildMenu->IsActiveSelf() || room < 1 || room >= static_cast<int>(Core().Built().rooms.size())) return;
  highlighted_ = Core().SurfacesOf(room, RenovatedElement::Walls);
  for (const Ref<Renderer>& floor : Core().SurfacesOf(room, RenovatedElement::Floors))
    highlighted_.push_back(floor);
}

// ---- What is in the columns

EditorBuildMenu::Entries EditorBuildMenu::Tags() {
  // Wraps a function of one room as a column of rooms. EachRoom runs only when the entry is
  // opened, so it lists the rooms of that moment. Room 0 is left out unless first is 0, as for
  // what stands there.
  auto ofEachRoom = [](Entries (*open)(int), int first = 1) {
    return [open, first] { return EachRoom(open, first); };
  };
  auto move = [](const char* name, auto how) { return Entry{.name = name, .pick = how}; };
  const Entries ways{move("Interior", [] { Core().MoveEverything(false); }),
                     move("Exterior", [] { Core().MoveEverything(true); }),
                     move("One floor up", [] { Core().MoveInterior(1); }),
                     move("One floor down", [] { Core().MoveInterior(-1); })};
  return {{.name = "Rooms", .open = [this] { return Rooms(); }},
          {.name = "Room sets", .open = ofEachRoom(RoomSetsOf)},
          {.name = "Furniture", .open = ofEachRoom(FurnitureOf)},
          {.name = "Walls", .open = ofEachRoom(WallsFor)},
          {.name = "Floor tiles", .open = ofEachRoom(TilesFor)},
          {.name = "Houses", .open = Houses},
          {.name = "What stands there", .open = ofEachRoom(PlacedIn, 0)},
          {.name = "Move all", .open = [ways] { return ways; }},
          {.name = "Staging icons", .open = [this] { return StagingIcons(); }}};
}

// open may be null only if the caller replaces the open functions of the entries, as Rooms does.
// With four rooms and first 1 the column lists rooms 1, 2 and 3.
EditorBuildMenu::Entries EditorBuildMenu::EachRoom(Entries (*open)(int room), int first) {
  Entries rooms;
  for (int room = first; room < static_cast<int>(Core().House().rooms.size()); ++room)
    rooms.push_back(
        {.name = Core().RoomName(room), .open = [open, room] { return open(room); }, .room = room});
  return rooms;
}

EditorBuildMenu::Entries EditorBuildMenu::PiecesOf(const Kind& kind, const Names& names, int room) {
  Entries pieces;
  for (const std::string& name : names) {
    // kind may be held by reference because its instances are static; the name is copied, as the
    // tap comes after this loop.
    auto take = [&kind, name] {
      Core().Cancel();
      (Core().*kind.take)(name);
    };
    // A name without a model gets no entry, since the strip draws a picture of it.
    if (const Object* model = (The<AssetManager>().*kind.model)(name))
      pieces.push_back({.name = name, .pick = take, .model = model, .isUsed = IsUsedIn(room, name)});
  }
  return pieces;
}

// A further column for each of these parts of their names.
EditorBuildMenu::Entries EditorBuildMenu::ByName(const Names& names, std::vector<size_t> parts,
                                                 const ShowPieces& show) {
  // With parts 0 and 1 the first column groups by part 0; a tap there calls this again with part 1
  // alone, and a tap in that column with none, which shows the pieces.
  if (parts.empty()) return show(names);
  Entries groups;
  const std::vector<size_t> others(parts.begin() + 1, parts.end());
  for (const auto& [name, pieces] : PieceIndex::ByPart(names, parts[0]))
    groups.push_back({.name = name, .open = [pieces, others, show] { return ByName(pieces, others, show); }});
  return groups;
}

EditorBuildMenu::Entries EditorBuildMenu::FurnitureOf(int room) {
  auto show = [room](const Names& pieces) { return PiecesOf(Kind::Furniture, pieces, room); };
  // The room's own pieces need one more column, by part 2; those under "Of other rooms" need
  // three. Both are shown for this room, so that isUsed tells what it offers.
  Entries kinds = ByName(PieceIndex::Furniture(Core().RoomName(room)), {2}, show);
  kinds.push_back({.name = "Of other rooms", .open = [show] {
                     return ByName(PieceIndex::FurnitureOfAllRooms(), {0, 1, 2}, show);
                   }});
  return kinds;
}

EditorBuildMenu::Entries EditorBuildMenu::RoomSetsOf(int room) {
  return PiecesOf(Kind::RoomSet,
                  PieceIndex::ByPart(PieceIndex::Furniture(Core().RoomName(room)), 2)["Staging"], room);
}

EditorBuildMenu::Entries EditorBuildMenu::WallsFor(int room) {
  return ByName(PieceIndex::Walls(), {1},
                [room](const Names& walls) { return PiecesOf(Kind::Wall, walls, room); });
}

EditorBuildMenu::Entries EditorBuildMenu::TilesFor(int room) {
  return PiecesOf(Kind::Floor, PieceIndex::FloorTiles(), room);
}

// The outsides that the game's houses have.
EditorBuildMenu::Entries EditorBuildMenu::Houses() {
  const Names outside = PieceIndex::Furniture("");
  Entries houses;
  for (const auto& [house, pieces] : PieceIndex::ByPart(outside, 3))
    houses.push_back(
        {.name = house, .open = [pieces] { return PiecesOf(Kind::Furniture, pieces, 0); }, .room = 0});
  Names others;
  std::ranges::copy_if(outside, std::back_inserter(others),
                       [](const std::string& piece) { return !piece.starts_with("EX_"); });
  houses.push_back({.name = "Door and tree",
                    .open = [others] { return PiecesOf(Kind::Furniture, others, 0); },
                    .room = 0});
  return houses;
}

EditorBuildMenu::Entries EditorBuildMenu::PlacedIn(int room) {
  Entries placed;
  const std::vector<HouseSet>& sets = Core().Built().rooms.at(static_cast<size_t>(room)).sets;
  for (size_t set = 0; set < sets.size(); ++set) {
    if (!sets[set].piece) continue;
    // The entry keeps the set's own index, not its row: if of sets 0 to 2 only set 1 has no piece,
    // the second row picks up set 2.
    auto pickUp = [room, set] {
      Core().Cancel();
      Core().SelectProp(room, static_cast<int>(set));
    };
    placed.push_back({.name = sets[set].layout->setType, .pick = pickUp});
  }
  return placed;
}

EditorBuildMenu::Entries EditorBuildMenu::Rooms() {
  auto* main = Get<MainUIScript>();
  auto ask = [](int room) {
    ToolWindow::S()->Ask("Delete room " + Core().RoomName(room) + "?", [room] { Core().RemoveRoom(room); });
  };
  Entries rooms{{.name = "Add room", .pick = [main] { main->RoomTool(true); }}};
  for (Entry& room : EachRoom(nullptr)) {
    // The number is copied because the entry itself is moved into the result below. The first two
    // actions get no room; Choose has passed it to ChooseCollectionRoom when the room was tapped.
    room.open = [main, ask, number = room.room] {
      return Entries{{.name = "Rename and link", .pick = [main] { main->RoomTool(false); }},
                     {.name = "Furnish like another", .pick = [main] { main->ShowRoomSet(); }},
                     {.name = "Remove", .pick = [ask, number] { ask(number); }}};
    };
    rooms.push_back(std::move(room));
  }
  return rooms;
}

EditorBuildMenu::Entries EditorBuildMenu::StagingIcons() {
  auto show = [this](const Names& names) {
    Entries pieces;
    for (const std::string& name : names)
      if (const Object* model = The<AssetManager>().GetFurnitures(name))
        pieces.push_back({.name = name,
                          .pick = [this, model] { StagingIconToolUIScript::Show(*snapshotCamera, *model); },
                          .model = model});
    return pieces;
  };
  return ByName(PieceIndex::StagingPieces(), {0, 1}, show);
}

// ---- The columns

void EditorBuildMenu::Choose(size_t column, size_t index) {
  // A copy, because pick runs last and can change the house, whereupon Refresh replaces the
  // entries.
  const Entry entry = open_.at(column).entries.at(index);
  const bool closes = entry.open && open_[column].chosen == static_cast<int>(index);
  // Columns to the right go first. With three open, a tap on row 4 of column 0 leaves that one and
  // adds its new neighbour; the same tap again closes it, with chosen at -1.
  open_.resize(column + 1);
  open_[column].chosen = closes || !entry.open ? -1 : static_cast<int>(index);
  if (entry.open && !closes) open_.push_back({entry.open()});
  // Entries with a negative room leave the room as it is. This comes before Show, where Highlight
  // asks for the current room.
  if (entry.room >= 0) Core().ChooseCollectionRoom(closes ? -1 : entry.room);
  if (open_.back().entries.empty()) ToolWindow::S()->Say("There is nothing for " + entry.name);
  Show();
  if (entry.pick) entry.pick();
}

// Rooms and pieces come and go. What is open stays so as long as the columns are the same.
void EditorBuildMenu::Refresh() {
  if (!buildMenu->IsActiveSelf()) return;
  // The first column is fixed. Every column but the last has a chosen entry with an open function,
  // which is what makes the index and the call below valid.
  for (size_t next = 1; next < open_.size(); ++next) {
    const Column& before = open_[next - 1];
    Entries fresh = before.entries.at(static_cast<size_t>(before.chosen)).open();
    // Only names are compared: with the same ones the chosen index still fits, and the new entries
    // bring fresh models and marks. Otherwise the columns to the right go, as they belonged to a
    // row that may be elsewhere now.
    const bool isSame = std::ranges::equal(fresh, open_[next].entries, {}, &Entry::name, &Entry::name);
    open_[next].entries = std::move(fresh);
    if (isSame) continue;
    open_[next].chosen = -1;
    open_.resize(next + 1);
  }
  Show();
}

void EditorBuildMenu::Show() {
  Highlight();
  const bool hasPieces = open_.back().HasPieces();
  columns.Fill(open_.size() - (hasPieces ? 1 : 0), [this](PickList& list, size_t column) {
    Names names;
    for (const Entry& entry : open_[column].entries) names.push_back(entry.name);
    // No higher than it needs to be: the house lies behind it.
    const float height = kMargins + kRowHeight * static_cast<float>(names.size());
    // Five names take 16 + 5 * 42 = 226; from 17 names on the limit of 700 holds.
    auto* place = RectTransform::Of(list);
    place->SetSizeDelta({place->SizeDelta().x, std::min(height, kHighest)});
    list.Show(names, [this, column](size_t index) { Choose(column, index); }, {open_[column].chosen});
  });
  strip->SetActive(hasPieces);
  if (!hasPieces) return;
  const size_t last = open_.size() - 1;
  previews.Fill(open_[last].entries.size(), [this, last](PickRow& row, size_t index) {
    const Entry& piece = open_[last].entries[index];
    row.Owner()->name = piece.name;
    row.label->SetText(piece.name);
    // The model is used unchecked, so HasPieces may hold only for a column whose entries have one.
    row.icon->SetTexture(snapshotCamera->PictureOf(*piece.model));
    row.Get<UIImage>()->SetColor(piece.isUsed ? kUsed : kPlain);
    SetTap(*row.button, [this, last, index] { Choose(last, index); });
  });
}

}  // namespace casmora
