#pragma once
#include "core/Engine.h"

namespace casmora {

// The rooms of the partner's shop.
class RavurerLandmarkInteriorUIScript : public Component {
 public:
  enum class RavurerInteriorLocation { NONE, LOBBY, DECOR, OWNED_PROPS, FUTURE_PROPS, PHYGITAL_PROPS };

  static inline RavurerInteriorLocation defaultEntryLocation = RavurerInteriorLocation::NONE;
};

}  // namespace casmora
