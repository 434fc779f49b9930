/*
 * Registers the fields that carry decor and product ids by name.
 */
#include "store/PropProperties.h"

namespace casmora {

DESCRIBE(PropProperties) {
  Field("ID", &PropProperties::ID);
}

DESCRIBE(RavurerPropProperties) {
  Field("ProductId", &RavurerPropProperties::ProductId);
}

}  // namespace casmora
