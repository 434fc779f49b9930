#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/ui/ScrollView.h"
#include "house/RenovationMaterialRoot.h"
#include "houseui/NeighborhoodStatsUIScript.h"
#include "houseui/menu/ConfirmRow.h"
#include "houseui/menu/ConfirmStyleUIScript.h"
#include "houseui/menu/MutualCostPanel.h"
#include "houseui/staging/StagingItemButton.h"
#include "ui/Rows.h"

namespace casmora {

// A room in one style, and its furniture piece by piece. The room shows each change at once; it costs nothing
// before the player starts the job.
class StagingPage : public Component {
 public:
  void SetupStaging(const IRenovation& place, int style);
  void StepBack();
  void GoOnWith(const IRenovation& look);  // that the player had chosen before he went to the shop
  Event<> left;                            // back to the styles
  const IRenovation& ShownLook() const;

  // ---- Buttons
  void MixAndMatch();   // opens the list of pieces
  void PlacePiece();    // the one that the player tries
  void RemovePieces();  // the chosen one, or all of them
  void ScrollToTop();

  Ref<CMTextUIHelper> menuTitle;
  Ref<MutualCostPanel> mutualCostPanel;
  Ref<ConfirmStyleUIScript> confirmStyleUIScript;
  Ref<ConfirmRow> confirmRow;
  Ref<ScrollView> stagingSelectionScrollPanel;
  Ref<Object> styleColors;
  Ref<SwatchStrip> styleColorStrip;
  Ref<Button> mixAndMatchCard;
  Ref<Object> mixAndMatchHint, mixAndMatchLock;  // below its name
  Ref<NeighborhoodStatsUIScript> neighborhoodInfo;
  Rows<StagingItemButton> stagingButtons;
  Ref<Object> listEnd;  // buttons below the last row
  Ref<Button> removeStagingButton;
  Ref<CMTextUIHelper> removeStagingButtonText;

 private:
  using Status = StagingItemButton::Status;
  // A piece of furniture by its number in the set, or decor that stands on it.
  struct Piece {
    size_t item;
    int decor = -1;
    bool operator==(const Piece&) const = default;
  };
  struct Row {
    Piece piece;
    bool isSet = false, isPartOfSet = false;
  };

  const RenovationMaterialRoot* Root() const;  // null when the room has no furniture
  Object* ObjectOf(const Piece& piece) const;
  const OriginalItemInfo& OriginalOf(const Piece& piece) const;
  Status StatusOf(const Piece& piece) const;
  bool IsFull() const;
  int ShownColor() const;  // of the whole room

  void RememberFurniture();
  void ShowStyleColors();
  void UpdateStagingTitle();

  void ShowPieces();
  std::vector<Row> FindRows() const;
  StagingItemButton::Content Describe(const Row& row) const;
  void Tap(Row row);
  size_t RowOf(const Piece& piece) const;
  void ScrollTo(size_t row);
  Task ScrollToPieces();

  void ShowAlternatives(const Piece& piece);
  void ChooseAlternative(size_t index);
  void Try(int color);
  void ReturnWith(const Overwrites& overwrites);
  void RemoveAll();

  IRenovation place_;
  int style_ = 0;
  int runningSlot_ = -1;                         // of the contractor who furnishes the room; −1: none
  std::map<std::string, std::string> standing_;  // what was there before: by place in the set
  bool isMixing_ = false;                        // the pieces are listed
  std::vector<Row> rows_;
  std::optional<size_t> openSet_;
  std::optional<Piece> piece_;             // whose alternatives are listed
  std::vector<std::string> alternatives_;  // by name
  std::optional<size_t> tried_;            // of these
  int triedColor_ = 0;
};

}  // namespace casmora
