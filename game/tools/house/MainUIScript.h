#pragma once
#include <string>
#include <vector>

#include "engine/render/Renderer.h"
#include "engine/ui/DropDown.h"
#include "tools/PickList.h"
#include "tools/SnapshotCamera.h"
#include "tools/ToolInput.h"

namespace casmora {

// The window of the house editor: build/casmora --scene BuildTool. On the left what is being edited, on the
// right the pieces to place, below what is seen and what a click does.
class MainUIScript : public Component, public ITool {
 public:
  // What a click on the house does.
  enum class ClickMode { None, AssigningSides, DeletingObjects, PlacingMultiple };
  void ToggleClickMode(ClickMode mode);

  void New();
  void Load();
  void Save();
  void SaveAs();
  void MoveFloor(int step);
  void RoomTool(bool isNew);
  void ShowRoomSet();  // ready furniture for a room of that kind and size
  void NewSet();
  void RenameSet();
  void DeleteSet();
  void NewCollection();
  void RenameCollection();
  void DeleteCollection();
  void MoveAll();
  void ClearSelectedWalls();  // assigns the faces that were picked
  void NeighborhoodTool();    // the editor of cities
  void ExportIcons();         // of the pieces of the chosen staging set

  void OnMouseMove(Vector2 pointer) override;
  void OnMouseClick(Vector2 pointer) override;
  void OnRightClick(Vector2 pointer) override;
  void OnTurn() override;
  void OnToggleSnap() override;
  void OnChangeHeight(float by) override;
  void OnCancel() override;

  Ref<Text> currentTemplate, floorLevel, hint;
  Ref<PickList> rooms, sets, collections, pieces;
  Ref<DropDown> collectionType, pieceKind;
  Ref<Object> loadedFurniture;  // a line of the file dialog: which level of it is seen at first
  Ref<InputField> furnitureLevel;
  Ref<SnapshotCamera> snapshotCamera;
  Ref<Button> snap, applySides;
  Ref<Button> lowerFloors, roof, exterior, grid, highContrast, openings;  // green while it is seen
  std::vector<Ref<Button>> clickModes;                                    // in their order, without None

 protected:
  void OnStart() override;

 private:
  Task WaitForContent();
  Task ShowChosenAfterIcons();
  void Show();
  void ShowSwitches();
  void ShowSets();
  void ShowPieces();
  void ShowChosen();
  void ShowSelectedWalls();
  void HideChosen();
  TexturePtr PictureOf(const std::string& piece);
  void Pick(const std::string& piece);
  void Inspect(Vector2 pointer);
  void PickSide(size_t wall, size_t side);
  void InspectWall(size_t wall);
  void InspectTile(int room, size_t tile);
  void InspectSets(int room, int set);
  void DeleteLook(int room, int set);

  struct SelectedWall {
    Vector3 wall;  // as it is stored
    size_t side;
    int room;
  };

  ClickMode clickMode_ = ClickMode::None;
  std::vector<SelectedWall> selectedWalls_;
  std::vector<Ref<Renderer>> chosen_;  // that are brighter now
  std::string shownPieces_;            // of which kind, for which room
};

}  // namespace casmora
