/*
 * Compares the furniture that a room shows now with what stood there when the object was made. The
 * constructor notes the names of the visible pieces, so it must run before the player tries
 * anything out; StatusOf then checks a piece against those notes. The set itself is looked up in
 * the house at each call and not held, so the answers follow its present state.
 */
#include "houseui/staging/RoomFurniture.h"

#include "core/Engine.h"
#include "core/GameUtility.h"
#include "core/StringExtensions.h"
#include "house/HouseScene.h"
#include "hub/PlayerProgress.h"
#include "renovation/StagingOverwrites.h"

namespace casmora {
namespace {

std::string KeyOf(const OriginalItemInfo& piece) {
  // The index keeps equal items apart, as in chair|0 and chair|1.
  return fmt::format("{}|{}", piece.itemName, piece.itemIndex);
}

}  // namespace

RoomFurniture::RoomFurniture(const IRenovation& place, bool isInWork)
    : room_(place.room), set_(place.set), isInWork_(isInWork) {
  const RenovationMaterialRoot* root = Root();
  if (!root) return;
  root->DoActionPerItem([this](const Object* piece, const OriginalItemInfo& original) {
    if (piece->IsActiveSelf()) before_[KeyOf(original)] = piece->name;
  });
}

const RenovationMaterialRoot* RoomFurniture::Root() const {
  const Object* set = HouseScene::S()->house.FindPiece(room_, set_);
  return set ? set->Get<RenovationMaterialRoot>() : nullptr;
}

Object* RoomFurniture::ObjectOf(const RoomPiece& piece) const {
  // Needs a room that has a set, so callers test Root first. A number outside the set throws from
  // at().
  const StagingItem& item = Root()->stagingItems.at(piece.item);
  return (piece.decor < 0 ? item.baseItem : item.decorItems.at(static_cast<size_t>(piece.decor))).Get();
}

const OriginalItemInfo& RoomFurniture::OriginalOf(const RoomPiece& piece) const {
  const StagingItem& item = Root()->stagingItems.at(piece.item);
  return piece.decor < 0 ? item.originalBaseItemInfo
                         : item.originalDecorItemInfos.at(static_cast<size_t>(piece.decor));
}

RoomFurniture::Status RoomFurniture::StatusOf(const RoomPiece& piece) const {
  if (!IsThere(piece)) return Status::None;
  if (isInWork_) return Status::InProgress;
  auto before = before_.find(KeyOf(OriginalOf(piece)));
  // If sofa|0 was noted as Sofa_A, a visible sofa_a there is Completed, while sofa_b is
  // PreSelected. A place that was empty has no note, so whatever stands there now is PreSelected.
  const bool isOld = before != before_.end() && EqualIgnoringCase(before->second, ObjectOf(piece)->name);
  return isOld ? Status::Completed : Status::PreSelected;
}

int RoomFurniture::ColorOf(const RoomPiece& piece, const IRenovation& look) const {
  const OriginalItemInfo& original = OriginalOf(piece);
  const auto chosen = GameUtility::GetOverwriteItem(look.overwrites, original.itemName, original.itemIndex);
  return chosen ? chosen->colorIndex : GameUtility::ExtractCollectionMaterialColor(look.collection).color;
}

RenovationMaterialRoot::ItemCount RoomFurniture::Count() const {
  const RenovationMaterialRoot* root = Root();
  if (!root) return {};
  RenovationMaterialRoot::ItemCount count = root->GetNumberOfStagingItems();
  // Only the total is cut, not the number of active pieces. In a set of 8 with a cap of 5, 6
  // active pieces count as 6 of 5, which is why IsFull compares with >= and not with ==.
  count.all = std::min(count.all, PlayerProgress::GetCurrentStagingItemCap());
  return count;
}

bool RoomFurniture::IsFull() const {
  const auto count = Count();
  return count.active >= count.all;
}

}  // namespace casmora
