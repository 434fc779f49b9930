/*
 * Registers the component's id as a field named "id".
 */
#include "house/FloorTypeID.h"

namespace casmora {

DESCRIBE(FloorTypeID) {
  Field("id", &FloorTypeID::id);
}

}  // namespace casmora
