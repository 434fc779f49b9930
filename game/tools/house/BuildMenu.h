#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/render/Renderer.h"
#include "tools/PickList.h"
#include "tools/SnapshotCamera.h"

namespace casmora {

// The other window of the house editor: a click in one column opens the next beside it, until pieces appear
// as pictures below. It works on the same house as the panels at the sides, which it hides.
class EditorBuildMenu : public Component {
 public:
  void ToggleNewUI();

  Ref<Object> buildMenu, Edited, Pieces;
  Rows<PickList> columns;
  Ref<Object> strip;
  Rows<PickRow> previews;
  Ref<SnapshotCamera> snapshotCamera;

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  struct Entry {
    std::string name;
    std::function<std::vector<Entry>()> open;  // the next column; a second click closes it
    std::function<void()> pick;                // or what happens
    int room = -1;                             // that is the current one then
    const Object* model = nullptr;             // of a piece
    bool isUsed = false;                       // in that room
  };
  using Entries = std::vector<Entry>;
  struct Column {
    Entries entries;
    int chosen = -1;
    bool HasPieces() const { return !entries.empty() && entries[0].model; }
  };

  using Names = std::vector<std::string>;
  using ShowPieces = std::function<Entries(const Names& pieces)>;
  struct Kind;

  static Entries EachRoom(Entries (*open)(int room), int first = 1);
  static Entries PiecesOf(const Kind& kind, const Names& names, int room);
  static Entries ByName(const Names& names, std::vector<size_t> parts, const ShowPieces& show);
  static Entries FurnitureOf(int room);
  static Entries RoomSetsOf(int room);
  static Entries WallsFor(int room);
  static Entries TilesFor(int room);
  static Entries Houses();
  static Entries PlacedIn(int room);
  Entries Tags();
  Entries Rooms();
  Entries StagingIcons();

  void Choose(size_t column, size_t index);
  void Refresh();
  void Show();
  void Highlight();

  std::vector<Column> open_;
  std::vector<Ref<Renderer>> highlighted_;
};

}  // namespace casmora
