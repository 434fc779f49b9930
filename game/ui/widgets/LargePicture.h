#pragma once
#include "core/Engine.h"

namespace casmora {

// Shows one of the content's large pictures, which aren't packed with the program, on its image.
class LargePicture : public Component {
 public:
  std::string picture;

 protected:
  void OnEnable() override;
};

}  // namespace casmora
