#pragma once
#include "data/MetaData.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// A kind of room that a room can be furnished as.
class RoomTypeButton : public Component {
 public:
  enum class ButtonType {
    Current,
    Overwrite
  };  // the room's present kind, which opens the others; one of them
  enum class Status { None, PreSelected, InProgress, Completed };

  void Setup(const MetaDataRoomRow& room, bool isEnabled, ButtonType type, Status status);

  Ref<Button> button;
  Ref<UIImage> iconImage;
  Ref<CMTextUIHelper> titleText, costText, noteText;
  Ref<Object> lockImage, costPanel;
  Ref<Object> preSelected, inProgress, completed;
};

}  // namespace casmora
