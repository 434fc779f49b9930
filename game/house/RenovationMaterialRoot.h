#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// The pieces that appear together at one level of a set.
struct StagingID {
  Ref<Object> enableStaging;
};
struct StagingIDList {
  std::vector<StagingID> idList;
};

// A piece of furniture and the decor that stands on it.
struct StagingItem {
  Ref<Object> baseItem;
  std::vector<Ref<Object>> decorItems;
};

// Marks a renovatable piece whose surfaces take the colours and materials of a renovation, and tells how a
// set of many pieces is put together.
class RenovationMaterialRoot : public Component {
 public:
  std::string requiredUnlockedID;
  std::vector<StagingIDList> stagingIDs;  // by level
  std::vector<StagingItem> stagingItems;  // in the order in which they appear
};

}  // namespace casmora
