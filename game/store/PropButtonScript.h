#pragma once
#include <string>

#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

// A piece of decor: the player's, or one that he can have for hearts.
class PropButtonScript : public Component {
 public:
  void Setup(const std::string& propId, bool isChosen);

  Ref<Button> button, infoButton;
  Ref<UIImage> icon;
  Ref<CMTextUIHelper> techName, price;
  Ref<Object> chosen, lockedBackground;
  Ref<UINotification> notification;
};

// A shelf of the store: all decor that the player hasn't got.
class StorePropShelf : public Component {
 public:
  Rows<PropButtonScript> props;

 protected:
  void OnCreate() override;

 private:
  void Refresh();
};

}  // namespace casmora
