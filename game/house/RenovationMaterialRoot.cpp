/*
 * Keeps the order and the original names of a set's pieces and answers questions about them. On
 * creation the pieces get numbers, which stay as they are when pieces are exchanged later, so a
 * choice made for a name and a number still finds its place. Counting, pricing and indexing all
 * walk through DoActionPerItem, which decides what is visited and how often.
 */
#include "house/RenovationMaterialRoot.h"

#include <map>
#include <set>

#include "core/GameUtility.h"
#include "core/The.h"
#include "renovation/StagingOverwrites.h"
#include "selling/Prices.h"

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

bool StagingItem::Contains(const Object* item) const {
  return baseItem == item || std::find(decorItems.begin(), decorItems.end(), item) != decorItems.end();
}

void RenovationMaterialRoot::OnCreate() {
  SetupOriginalItemInfo();
}

void RenovationMaterialRoot::SetupOriginalItemInfo() {
  std::map<std::string, int> counts;
  // The number is handed out before it is raised, so three pieces of one name get 0, 1 and 2. Base
  // pieces and decor share the count.
  auto infoOf = [&counts](const Object& item) { return OriginalItemInfo{counts[item.name]++, item.name}; };
  for (StagingItem& item : stagingItems) {
    if (!item.baseItem) continue;
    item.originalBaseItemInfo = infoOf(*item.baseItem);
    item.originalDecorItemInfos.clear();
    for (const auto& decor : item.decorItems) item.originalDecorItemInfos.push_back(infoOf(*decor));
  }
}

void RenovationMaterialRoot::DoActionPerItem(const ItemAction& action, bool allBaseItemsFirst,
                                             bool processEachGroupedItem) const {
  std::set<std::string> done;
  auto visit = [&](const Ref<Object>& item, const OriginalItemInfo& info) {
    // Groups are remembered by original name, so they hold together even after a piece has been
    // exchanged for one with another name.
    if (!item || (!processEachGroupedItem && done.contains(info.itemName))) return;
    action(item.Get(), info);
    if (GameUtility::IsItemGrouped(info.itemName)) done.insert(info.itemName);
  };
  auto visitDecor = [&](const StagingItem& item) {
    // Goes by the infos, which must stay in step with the decor. An item that had no base piece at
    // setup has none, so its decor is passed over.
    for (size_t i = 0; i < item.originalDecorItemInfos.size(); ++i)
      visit(item.decorItems[i], item.originalDecorItemInfos[i]);
  };
  for (const StagingItem& item : stagingItems) {
    visit(item.baseItem, item.originalBaseItemInfo);
    if (!allBaseItemsFirst) visitDecor(item);
  }
  if (allBaseItemsFirst) std::ranges::for_each(stagingItems, visitDecor);
}

RenovationMaterialRoot::ItemCount RenovationMaterialRoot::GetNumberOfStagingItems() const {
  ItemCount count;
  DoActionPerItem([&count](const Object* item, const OriginalItemInfo&) {
    ++count.all;
    if (item->IsActiveSelf()) ++count.active;
  });
  return count;
}

int RenovationMaterialRoot::GetTotalRenoPrice() const {
  int price = 0;
  DoActionPerItem([&price](const Object* item, const OriginalItemInfo&) {
    if (item->IsActiveSelf()) price += StagingItemPrice(item->name);
  });
  return price;
}

int RenovationMaterialRoot::GetStagingItemIndex(const Object& item) const {
  std::string kind = GameUtility::GetFurnitureBaseName(item.name);
  int index = 0;
  bool isFound = false;
  auto count = [&](const Object* one, const OriginalItemInfo&) {
    // Counting stops at the piece itself, which isn't counted. The third of its kind gets 2, and a
    // piece outside the set gets the number of all of that kind.
    isFound |= one == &item;
    if (!isFound && GameUtility::GetFurnitureBaseName(one->name) == kind) ++index;
  };
  DoActionPerItem(count, false, true);
  return index;
}

}  // namespace casmora
