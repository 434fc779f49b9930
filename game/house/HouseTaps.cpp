/*
 * Turns a tap on the screen into the selection screen for what was hit. Click casts a ray and
 * first offers the hit to TapSpecial, for things that answer by themselves. If renovating is
 * allowed, FindTarget then works out which wall, floor or furniture set of the current room is
 * meant, and Open shows the matching choice. Room 0 is the outside, where the meshes of the parts
 * decide instead of the hit itself.
 */
#include "house/HouseTaps.h"

#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/RenovationType.h"
#include "engine/render/Camera.h"
#include "engine/scene/Layers.h"
#include "house/HouseHighlight.h"
#include "house/HouseScene.h"
#include "house/RenovationMaterialRoot.h"
#include "house/camera/HouseFlights.h"
#include "houseui/GameUIScript.h"
#include "hub/PlayerRecords.h"
#include "showcase/Showcase.h"
#include "store/AnchorUI.h"
#include "store/PropProperties.h"
#include "ui/ButtonSounds.h"
#include "ui/hud/Menus.h"
#include "ui/layout/SmallHelpers.h"
#include "world/QuillonTreeCollectScript.h"

namespace casmora {

DESCRIBE(HouseTaps) {}

namespace {

constexpr float kReach = 1000;

GameUIScript& Screen() {
  return *GameUIScript::S();
}

// Moves the ray into the part's own space, as its mesh needs it. The direction is the difference
// of two converted points, so the part's position cancels out: with a part at x = 5, unturned and
// unscaled, a ray from x = 7 towards 8 starts at 2 and still points 1 along x. A part without a
// mesh counts as endlessly far and is never picked.
float Meet(const Renderer& part, const Ray& ray) {
  const Transform& place = *part.GetTransform();
  const Vector3 origin = place.ToLocal(ray.origin);
  return part.GetMesh() ? part.GetMesh()->Meet(origin, place.ToLocal(ray.origin + ray.direction) - origin)
                        : Physics::kEndless;
}

// The box of a furniture set fills its room, and each piece in it has one of its own.
std::optional<RayHit> WhatIsAt(const Ray& ray) {
  static const uint32_t kLayers = Layers::Mask({"Floor", "Wall", "Furniture", "Roof"});
  const std::vector<RayHit> hits = Physics::RaycastAll(ray, kReach, kLayers);
  // Skips the box of a set that has staging items, so that the hit falls on one of its pieces or
  // on what lies behind.
  auto hit = std::ranges::find_if(hits, [](const RayHit& one) {
    const auto* set = one.HitObject()->Get<RenovationMaterialRoot>();
    return !set || set->stagingItems.empty();
  });
  return hit == hits.end() ? std::nullopt : std::optional(*hit);
}

// Outside the boxes of roof, walls and windows lie within each other: there the part counts that the finger
// is on. Porches and ivy let taps through to it. Null: the garden.
Object* PartOfHouseAt(const Ray& ray) {
  Object* found = nullptr;
  float nearest = Physics::kEndless;
  for (const HouseSet& set : HouseScene::S()->house.rooms.at(0).sets) {
    const auto* kind = set.piece ? set.piece->Get<RenovationType>() : nullptr;
    // Sets without an unlock ID are passed over here, which is what lets the tap through to the
    // part behind them.
    if (!kind || kind->requiredUnlockedID.empty()) continue;
    for (const Renderer* part : set.piece->GetAllInChildren<Renderer>()) {
      const float distance = Meet(*part, ray);
      if (distance < nearest) nearest = distance, found = set.piece.Get();
    }
  }
  return found;
}

}  // namespace

void HouseTaps::Click(Vector2 screenPosition) {
  const Camera* camera = Camera::Main();
  if (!camera) return;
  const Ray ray = camera->ScreenToRay(screenPosition);
  const auto hit = WhatIsAt(ray);
  // TapSpecial runs before the check for an open selection, so its objects answer even then;
  // whatever it handles ends the tap.
  if (!hit || TapSpecial(*hit->HitObject()) || Screen().GameSelectionUIActive()) return;
  // Even a tap that opens nothing, such as one during a camera flight, takes the old highlight
  // away.
  HouseScene::S()->highlight->HideHighlighted();
  if (HouseFlights::IsFlying() || !MayRenovate()) return;
  if (auto target = FindTarget(*hit, ray)) Open(*target);
}

// What stands in the house without being a part of it.
bool HouseTaps::TapSpecial(Object& object) {
  // An object with this tag uses up the tap even if no AnchorUI is found above it.
  if (object.tag == "AnchoredPropSystem") {
    if (auto* anchor = object.GetInParents<AnchorUI>()) anchor->OnClick();
    return true;
  }
  if (const auto* prop = object.Get<RavurerPropProperties>()) {
    PlaySound_Select();
    Hud::ShowPropDetails(*prop, "staging");
    return true;
  }
  if (auto* surprise = object.Get<EasterEggScript>()) {
    surprise->Click();
    return true;
  }
  auto* tree = object.Get<QuillonTreeCollectScript>();
  if (tree) tree->Collect();
  return tree != nullptr;
}

bool HouseTaps::MayRenovate() {
  const HousePtr house = Screen().currentSaveState;
  const UIState view = HouseScene::S()->flights->View();
  return IsInOwnHouse() && house && !house->isSelling && !IsSubmittingHouse() &&
         TraitsOf(view).part != HousePart::Floor;
}

std::optional<HouseTaps::Target> HouseTaps::FindTarget(const RayHit& hit, const Ray& ray) {
  const int room = Screen().CurrentRoom();
  Object* part = room == 0 ? PartOfHouseAt(ray) : nullptr;
  Object& object = part ? *part : *hit.HitObject();
  if (const auto* wall = object.Get<Wall>()) {
    // A wall has a room on either side, so it counts only if the hit point is on the side of the
    // player's room.
    if (room == 0 || wall->GetRoomFromWallSide(hit.point) != room) return std::nullopt;
    return Target{RenovatedElement::Walls};
  }
  const HouseRoom* present = HouseScene::S()->house.FindRoom(room);
  if (!present) return std::nullopt;
  if (std::ranges::find(present->tiles, &object) != present->tiles.end())
    return Target{RenovatedElement::Floors};
  for (const HouseSet& set : present->sets) {
    if (!set.piece || !object.IsBelow(*set.piece)) continue;
    const auto* kind = set.piece->Get<RenovationType>();
    // A set that is neither staging nor has an unlock ID can't be chosen, and the search ends
    // there.
    if (!kind || (!kind->isStaging && kind->requiredUnlockedID.empty())) return std::nullopt;
    return Target{.element = RenovatedElement::Furniture,
                  .set = static_cast<int>(&set - present->sets.data()),
                  .isStaging = kind->isStaging};
  }
  return std::nullopt;
}

void HouseTaps::Open(const Target& target) {
  using State = GameUIScript::ConstructionState;
  GameUIScript& screen = Screen();
  // Set before any screen opens; for walls and floors it is -1, which replaces the set of an
  // earlier tap.
  screen.currentSetType = target.set;
  // Staging sets are furniture too, so they must be sorted out before the switch.
  if (target.isStaging) return screen.ShowRoomTech(State::Staging);
  switch (target.element) {
    case RenovatedElement::Furniture:
      return screen.ShowFurnitureSelection();
    case RenovatedElement::Walls:
      return screen.ShowRoomTech(State::Construction, "PAM");
    case RenovatedElement::Floors:
      return screen.ShowFloorCollectionSelection();
  }
}

}  // namespace casmora
