#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/ui/ScrollView.h"
#include "houseui/menu/ConfirmStyleUIScript.h"
#include "houseui/staging/RoomFurniture.h"
#include "ui/Rows.h"

namespace casmora {

// What could stand in the place of one piece of furniture. The room shows what the player tries.
class StagingAlternatives : public Component {
 public:
  void Show(const RoomFurniture& furniture, const RoomPiece& piece);
  const RoomPiece& Piece() const { return piece_; }
  bool StopTrying();                // false when nothing is being tried
  std::function<void()> WayBack();  // to what is being tried
  Event<Overwrites> decided;        // the room's pieces from now on

  // ---- Buttons
  void PlacePiece();  // the one that the player tries
  void RemovePiece();

  Ref<ScrollView> list;
  Ref<ConfirmStyleUIScript> confirmStyleUIScript;
  Rows<StagingItemButton> alternativeButtons;
  Ref<Button> removeItemButton;

 protected:
  void OnEnable() override { removeItemButton->SetActive(true); }
  void OnDisable() override;

 private:
  void Choose(size_t index, int color = -1);  // −1: the one that it has
  int PresentColor(const std::string& name) const;
  Overwrites With(const std::string& name, int color) const;  // in the piece's place; empty: nothing
  void Try(int color);

  const RoomFurniture* furniture_ = nullptr;
  RoomPiece piece_;
  std::vector<std::string> names_;
  std::optional<size_t> tried_;  // of these
  int triedColor_ = 0;
};

}  // namespace casmora
