#include "house/RenovationMaterialRoot.h"

namespace casmora {

DESCRIBE(StagingID) {
  Field("enableStaging", &StagingID::enableStaging);
}
DESCRIBE(StagingIDList) {
  Field("idList", &StagingIDList::idList);
}
DESCRIBE(StagingItem) {
  Field("baseItem", &StagingItem::baseItem);
  Field("decorItems", &StagingItem::decorItems).Optional();
}

DESCRIBE(RenovationMaterialRoot) {
  Field("requiredUnlockedID", &RenovationMaterialRoot::requiredUnlockedID);
  Field("stagingIDs", &RenovationMaterialRoot::stagingIDs);
  Field("stagingItems", &RenovationMaterialRoot::stagingItems);
}

}  // namespace casmora
