#pragma once
#include <vector>

#include "world/IconUIScript.h"

namespace casmora {

// For developers: the number of each lot, over its house.
class LotNumbers : public Component {
 public:
  Ref<IconUIScript> label;  // copied for each

 protected:
  void OnUpdate() override;

 private:
  void Make();

  std::vector<Ref<IconUIScript>> labels_;
  bool shown_ = false;
};

}  // namespace casmora
