#pragma once
#include <functional>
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

// A piece's name in the set as it was made, and how many of that name stand before it.
struct OriginalItemInfo {
  int itemIndex = 0;
  std::string itemName;
};

// A piece of furniture and the decor that stands on it.
struct StagingItem {
  Ref<Object> baseItem;
  std::vector<Ref<Object>> decorItems;
  OriginalItemInfo originalBaseItemInfo;
  std::vector<OriginalItemInfo> originalDecorItemInfos;

  bool Contains(const Object* item) const;
};

// Marks a renovatable piece whose surfaces take the colours and materials of a renovation, and tells how a
// set of many pieces is put together.
class RenovationMaterialRoot : public Component {
 public:
  void SetupOriginalItemInfo();

  // Pieces that are always changed together count once, unless each one is wanted.
  using ItemAction = std::function<void(Object* item, const OriginalItemInfo& info)>;
  void DoActionPerItem(const ItemAction& action, bool allBaseItemsFirst = false,
                       bool processEachGroupedItem = false) const;

  struct ItemCount {
    int active = 0, all = 0;
  };
  ItemCount GetNumberOfStagingItems() const;
  int GetTotalRenoPrice() const;                      // of those that are shown
  int GetStagingItemIndex(const Object& item) const;  // among those of its kind

  std::string requiredUnlockedID;
  std::vector<StagingIDList> stagingIDs;  // by level
  std::vector<StagingItem> stagingItems;  // in the order in which they appear

 protected:
  void OnCreate() override;
};

}  // namespace casmora
