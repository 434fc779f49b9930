#pragma once
#include <functional>
#include <optional>
#include <vector>

#include "engine/ui/ScrollView.h"
#include "houseui/NeighborhoodStatsUIScript.h"
#include "houseui/menu/ConfirmRow.h"
#include "houseui/menu/ConfirmStyleUIScript.h"
#include "houseui/menu/MutualCostPanel.h"
#include "houseui/staging/RoomFurniture.h"
#include "houseui/staging/StagingAlternatives.h"
#include "houseui/staging/StagingItemButton.h"
#include "ui/Rows.h"

namespace casmora {

// A room in one style, and its furniture piece by piece. The room shows each change at once; it costs nothing
// before the player starts the job.
class StagingPage : public Component {
 public:
  void SetupStaging(const IRenovation& place, int style);
  void StepBack();
  void AskToLeave(std::function<void()> leave);  // if single pieces would be lost
  Event<> left;                                  // back to the styles
  const IRenovation& ShownLook() const;
  std::function<void()> WayBack();  // to the page as it is now, with all that the player has chosen

  // ---- Buttons
  void MixAndMatch();  // opens the list of pieces
  void RemoveAllPieces();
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
  Ref<Object> placedPieces;                      // what stands in the room, at a glance
  Rows<Object> placed;
  Ref<NeighborhoodStatsUIScript> neighborhoodInfo;
  Ref<Object> pieces;
  Rows<StagingItemButton> stagingButtons;
  Ref<Object> listEnd;  // buttons below the last row
  Ref<Button> removeStagingButton;
  Ref<StagingAlternatives> alternatives;

 protected:
  void OnCreate() override;

 private:
  struct Row {
    RoomPiece piece;
    bool isSet = false, isPartOfSet = false;
  };

  int ShownColor() const;  // of the whole room
  void ShowStyleColors();
  void UpdateStagingTitle();

  void ShowPieces();
  void ShowPlaced();
  std::vector<Row> FindRows() const;
  StagingItemButton::Content Describe(const Row& row) const;
  void Tap(Row row);
  void ScrollTo(const RoomPiece& piece);
  size_t RowOf(const RoomPiece& piece) const;
  Task ScrollToPieces();

  void BlockDoubleTap();
  void ShowAlternatives(const RoomPiece& piece);
  void ReturnWith(const Overwrites& overwrites);

  IRenovation place_;
  int style_ = 0;
  int runningSlot_ = -1;  // of the contractor who furnishes the room; −1: none
  RoomFurniture furniture_;
  bool isMixing_ = false;  // the pieces are listed
  std::vector<Row> rows_;
  std::optional<size_t> openSet_;
};

}  // namespace casmora
