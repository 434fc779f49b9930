#pragma once
#include "core/Engine.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// The name of a city below the first sight of it. Buttons and signs come back once it has gone.
class CityWelcome : public Component {
 public:
  void Show(const std::string& name);
  void Hide() { SetActive(false); }  // called by the clip

  Event<> ended;

  Ref<CMTextUIHelper> cityName;

 protected:
  void OnDisable() override;
};

}  // namespace casmora
