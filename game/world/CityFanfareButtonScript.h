#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

// Shows a city's welcome once more. A badge invites the player until he has seen it.
class CityFanfareButtonScript : public Component {
 public:
  enum class FanfareLocalPrefs { FanfareAsia };

  void OnButtonTapped();  // bound in the template

  std::string cityFanfareName;
  FanfareLocalPrefs localPrefsKey = FanfareLocalPrefs::FanfareAsia;
  Ref<UINotification> notification;

 protected:
  void OnStart() override;
};

}  // namespace casmora
