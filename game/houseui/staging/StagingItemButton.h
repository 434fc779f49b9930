#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "houseui/menu/ColorChoice.h"
#include "store/SponsorshipUIScript.h"
#include "ui/CMAnimUIObjectScript.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// A row in the list of a room's furniture: a piece, a set that opens into its pieces, or something that could
// stand there instead.
class StagingItemButton : public Component {
 public:
  enum class Status {
    None,         // it doesn't stand there
    PreSelected,  // it will, as soon as the player starts the job
    InProgress,
    Completed,
  };
  struct Content {
    std::string itemName, title;
    int color = 0;
    std::string category;  // a heading above the row
    int cost = 0, highestCost = 0;
    Status status = Status::None;
    bool isSet = false, isOpen = false;
    bool isPartOfSet = false;
    bool isCapped = false;  // there is no room for another piece
  };

  void Setup(const Content& content);
  void ShowColors(const SwatchSlots& place, int colorCount, SwatchStrip::Chosen chosen, int present);
  void ShowPicture(int color);  // until the colours are hidden
  void HideColors();
  void Jiggle() { front->PlayTappedAnimation(); }

  Ref<CMAnimUIObjectScript> front;
  Ref<Button> button;
  Ref<UIImage> iconImage;
  Ref<CMTextUIHelper> categoryText, titleText, costText;
  Ref<Object> setLine, newColorText, setArrow, openArrow;
  Ref<Object> preSelected, inProgress, completed, missing;  // of which one is shown
  Ref<SponsorshipBannerUIScript> sponsorshipBanner;
  Ref<ColorChoice> colors;

 private:
  std::string itemName_;
  int color_ = 0;
};

}  // namespace casmora
