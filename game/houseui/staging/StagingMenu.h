#pragma once
#include "houseui/NeighborhoodStatsUIScript.h"
#include "houseui/menu/SelectionTabScript.h"
#include "houseui/staging/RoomTypeButton.h"
#include "houseui/staging/StagingPage.h"

namespace casmora {

// The half of the renovation menu that furnishes a room: what kind of room it is, and in which style.
class StagingMenu : public Component {
 public:
  void Open();  // a room that is furnished, or about to be, opens with its style
  void StepBack();
  bool IsAtStart() const { return page_ == Page::Styles; }
  void Close();
  std::function<void()> WayBack();                                           // to the present page
  const IRenovation& ShownLook() const { return stagingPage->ShownLook(); }  // of the room's furniture
  Event<> stepped;  // into a page from which a way leads back

  Ref<CMTextUIHelper> menuTitle;
  Ref<Object> backButton, mutualCostPanel;
  Ref<Object> stylesPanel;
  Rows<RoomTypeButton> roomTypeButtons;
  Rows<SelectionTabScript> styleButtons;
  Ref<StagingPage> stagingPage;
  Ref<NeighborhoodStatsUIScript> neighborhoodInfo;

 protected:
  void OnCreate() override;

 private:
  enum class Page { Styles, RoomTypes, Staging };

  void Show(Page page);
  void ShowStyles();
  void ShowStaging(const RoomAbility& style);
  void ShowCurrentRoomType();
  void ShowRoomTypes();
  void ChooseRoomType(const std::string& id);
  RoomTypeButton::Status StatusOf(const std::string& roomType) const;

  Page page_ = Page::Styles;
  IRenovation place_;  // of the room's furniture
};

}  // namespace casmora
