/*
 * Dresses a staging set for one look by exchanging, hiding and painting its pieces. In each of
 * these steps a choice made for a single piece, found by its original name and number, goes before
 * the collection, the cap or the common colour. Nothing is kept here between calls, as all changes
 * go into the root's items and their objects. Painting has to come after the exchange, because it
 * goes by the names of the pieces that stand there now and a new piece comes with its model's
 * materials.
 */
#include "house/StagingSet.h"

#include "core/Engine.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/ProgressionTables.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Material.h"
#include "hub/Catalogue.h"
#include "renovation/SkillProgress.h"
#include "renovation/StagingOverwrites.h"

namespace casmora::StagingSet {

namespace {

constexpr size_t kNumberLength = 2;

bool IsKnown(const Object* piece) {
  return piece && Catalogue::GetMetaDataProp(piece->name);
}

// The piece that belongs in the place: the same one when it is taken away, or when there is no other.
Object* Replace(Object& piece, const OriginalItemInfo& original, const Look& look) {
  auto chosen = GameUtility::GetOverwriteItem(look.overwrites, original.itemName, original.itemIndex);
  std::string name =
      chosen ? chosen->name : GameUtility::GetCollectionFurnitureName(original.itemName, look.collection);
  if (name.empty() || EqualIgnoringCase(name, piece.name)) return &piece;
  const Object* model = Catalogue::FindFurniture(name);
  if (!model) return &piece;
  Object* other = Instantiate(*model, piece.Parent());
  // Later steps look pieces up by name, so the copy has to carry the model's own.
  other->name = model->name;
  Transform& place = *other->GetTransform();
  place.SetLocalPosition(piece.GetTransform()->LocalPosition());
  place.SetLocalRotation(piece.GetTransform()->LocalRotation());
  place.SetLocalScale(piece.GetTransform()->LocalScale());
  // The old piece is gone from here on, so callers have to store the returned one in its stead.
  Destroy(&piece);
  return other;
}

// How far it is from there to the side of a box around zero.
float WayOut(const Vector3& half, const Vector3& from, const Vector3& way) {
  constexpr float kAlong = 0.01f;
  float out = std::numeric_limits<float>::max();
  // With a half width of 3 and a start at x 1, it is 2 to the right and 4 to the left. An axis
  // along which the way hardly moves is left out, as the division would run towards infinity. A
  // start beyond the side gives 0.
  if (std::abs(way.x) > kAlong) out = half.x / std::abs(way.x) - from.x / way.x;
  if (std::abs(way.z) > kAlong) out = std::min(out, half.z / std::abs(way.z) - from.z / way.z);
  return std::max(out, 0.0f);
}

// Where a wall is out of the way its light would lie on the lawn.
void KeepLightInside(const Object& lamp, const BoxCollider& room) {
  const Transform& place = *lamp.GetTransform();
  auto Ends = [&](const Vector3& axis, float middle, float length) {
    const Vector3 way = place.LocalRotation() * axis, from = place.LocalPosition() - room.center;
    return std::pair(std::max(middle - length / 2, -WayOut(room.size / 2, from, -way)),
                     std::min(middle + length / 2, WayOut(room.size / 2, from, way)));
  };
  for (Object* glow : lamp.Children()) {
    if (glow->name != "Glow") continue;
    Transform& light = *glow->GetTransform();
    Vector3 at = light.LocalPosition(), scale = light.LocalScale();
    const auto [left, right] = Ends(Vector3::Right(), at.x, scale.x);
    // A light around 0 with length 6, with 4 units free on the left and 2 on the right, reaches
    // from -3 to 2. Its middle moves to -0.5 and its length becomes 5.
    at.x = (left + right) / 2, scale.x = right - left;
    // When its own up axis lies level, the light lies flat, and its height runs along the floor.
    // Only then is it cut from back to front too.
    const bool isOnFloor = std::abs((light.LocalRotation() * Vector3::Up()).y) < 0.5f;
    if (isOnFloor) {
      const auto [back, front] = Ends(Vector3::Forward(), at.z, scale.y);
      at.z = (back + front) / 2, scale.y = front - back;
    }
    light.SetLocalPosition(at);
    light.SetLocalScale(scale);
  }
}

int ItemCap(const Object& set, int level) {
  const auto& levels = StagingLevels();
  // The last levels have no cap.
  const bool isCapped = level + 1 < static_cast<int>(levels.size()) - 2;
  // The cap is read from the entry after the level's own. With six levels, 0 to 2 read entries 1
  // to 3, and from 3 on the number of the set's children serves as the cap.
  return isCapped ? levels[static_cast<size_t>(level) + 1].itemCap : set.ChildCount();
}

// Counts the pieces of a set until there are enough. Those that are always changed together come with the
// first.
class Counter {
 public:
  Counter(const Look& look, int cap) : look_(look), cap_(cap) {}

  void Show(Object* piece, const OriginalItemInfo& original) {
    if (!piece) return;
    const bool isFollower = original.itemIndex > 0 && GameUtility::IsItemGrouped(original.itemName);
    auto chosen = GameUtility::GetOverwriteItem(look_.overwrites, original.itemName, original.itemIndex);
    // The first of a group has been counted already, hence the different comparison. With a cap of
    // 3, a first piece at count 2 is shown and raises it to 3, and a follower right after it
    // passes with 3 <= 3. A choice ignores the cap, and one with an empty name hides the piece.
    piece->SetActive(chosen ? !chosen->name.empty() : isFollower ? count_ <= cap_ : count_ < cap_);
    // Hidden pieces count as well.
    if (!isFollower) ++count_;
  }

 private:
  const Look& look_;
  int cap_, count_ = 0;
};

}  // namespace

std::string PieceName(const std::string& furnitureIndex, const std::string& roomType) {
  // Shorter names give 0 here instead of wrapping around below zero.
  const size_t length = furnitureIndex.size() - std::min(furnitureIndex.size(), kNumberLength);
  const bool isBare = ParseNumber<int>(std::string_view(furnitureIndex).substr(length)).value_or(0) == 0;
  // An ending of 00, or one that is no number, leaves the name as it is. "Chair03" becomes
  // "Chair01" without a room type and "Kitchen_Chair" with the type "Kitchen".
  if (isBare) return furnitureIndex;
  const std::string name = furnitureIndex.substr(0, length);
  return roomType.empty() ? name + "01" : roomType + "_" + name;
}

void RemoveRestricted(RenovationMaterialRoot& root, const std::string& roomType) {
  // The whole item goes, with its decor and its infos, so the lists stay in step. The others keep
  // the numbers they have.
  std::erase_if(root.stagingItems, [&](const StagingItem& item) {
    if (!item.baseItem || !GameUtility::IsItemRestricted(roomType, item.baseItem->name)) return false;
    for (const Ref<Object>& decor : item.decorItems) Destroy(decor.Get());
    Destroy(item.baseItem.Get());
    return true;
  });
}

void ReplacePieces(RenovationMaterialRoot& root, const Look& look, const Replaced& replaced) {
  auto replace = [&](Ref<Object>& piece, const OriginalItemInfo& original) {
    if (!IsKnown(piece.Get())) return;
    Object* old = piece.Get();
    piece = Replace(*old, original, look);
    if (piece != old) replaced(old, piece.Get());
  };
  for (StagingItem& item : root.stagingItems) {
    replace(item.baseItem, item.originalBaseItemInfo);
    for (size_t i = 0; i < item.decorItems.size(); ++i)
      replace(item.decorItems[i], item.originalDecorItemInfos.at(i));
  }
  // Comes after the exchange, as a new lamp brings its light at the model's full size.
  if (const auto* room = root.Owner()->Get<BoxCollider>())
    for (const Object* piece : root.Owner()->Children()) KeepLightInside(*piece, *room);
}

void ShowSignatures(Object& piece, const Look& look) {
  for (Object* thing : piece.Children()) {
    if (!thing->name.starts_with("Signature")) continue;
    Object* own = Replace(*thing, {.itemName = thing->name}, look);
    const bool isEmpty = !own->GetInChildren<Renderer>(true);  // few styles dress their walls
    // Collection 0 shows no signatures at all.
    own->SetActive(look.collection > 0 && !isEmpty);
  }
}

void ShowPieces(RenovationMaterialRoot& root, const Look& look) {
  Counter counter(look, ItemCap(*root.Owner(), look.material));
  // All base pieces are counted before any decor, so the cap is spent on furniture first.
  for (StagingItem& item : root.stagingItems) counter.Show(item.baseItem.Get(), item.originalBaseItemInfo);
  for (StagingItem& item : root.stagingItems) {
    for (size_t i = 0; i < item.decorItems.size(); ++i) {
      if (item.baseItem && item.baseItem->IsActiveSelf()) {
        counter.Show(item.decorItems[i].Get(), item.originalDecorItemInfos.at(i));
      } else if (item.decorItems[i]) {
        // Decor without a visible base would float in the air. It is hidden and uses up nothing of
        // the cap.
        item.decorItems[i]->SetActive(false);
      }
    }
  }
}

void Paint(const RenovationMaterialRoot& root, const Look& look) {
  const auto paint = [&](Object* piece, const OriginalItemInfo& original) {
    auto chosen = GameUtility::GetOverwriteItem(look.overwrites, original.itemName, original.itemIndex);
    const auto color = static_cast<size_t>(chosen ? chosen->colorIndex : look.color);
    const MetaDataPropRow* row = Catalogue::GetMetaDataProp(piece->name);
    // A negative colour turns into a huge number with the cast and fails the same check as one
    // that is too large. The piece then keeps its material.
    if (!row || row->renovationMaterialIDs.empty() || color >= row->renovationMaterialIDs[0].size()) return;
    MaterialPtr material = Catalogue::GetMaterials(row->renovationMaterialIDs[0][color], look.dilapidated);
    if (!material) return;
    if (auto* renderer = piece->Get<Renderer>()) renderer->SetMaterial(material);
    for (const Object* part : piece->Children()) {
      auto* renderer = EqualIgnoringCase(part->name, piece->name) ? part->Get<Renderer>() : nullptr;
      if (renderer) renderer->SetMaterial(material);
    }
  };
  // Each piece of a group is wanted here, as otherwise only the first would be painted.
  root.DoActionPerItem(paint, false, true);
  // Pictures and whatever else belongs to no piece.
  MaterialPtr accents = Catalogue::GetMaterials(fmt::format("accents_{:02}", look.collection), false);
  for (const char* name : {"Fixed", "Hung", "Opposite"}) {
    const Object* trimmings = root.Owner()->Child(name);
    auto* renderer = trimmings ? trimmings->Get<Renderer>() : nullptr;
    if (renderer && accents) renderer->SetMaterial(accents);
  }
}

}  // namespace casmora::StagingSet
