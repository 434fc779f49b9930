#pragma once
#include "core/Engine.h"
#include "engine/ui/DropDown.h"
#include "engine/ui/InputField.h"

namespace casmora {

// What there is to say of a house as a whole: the panel "House".
class HouseForm : public Component {
 public:
  void Accept();

  Ref<InputField> houseName, price, entrance, least, most;
  Ref<DropDown> style;

 protected:
  void OnEnable() override;
};

}  // namespace casmora
