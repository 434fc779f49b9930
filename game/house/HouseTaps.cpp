#include "house/HouseTaps.h"

#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/RenovationType.h"
#include "engine/render/Camera.h"
#include "engine/scene/Layers.h"
#include "house/HouseHighlight.h"
#include "house/HouseScene.h"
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

}  // namespace

void HouseTaps::Click(Vector2 screenPosition) {
  static const uint32_t kLayers = Layers::Mask({"Floor", "Wall", "Furniture", "Roof"});
  const Camera* camera = Camera::Main();
  auto hit = camera ? Physics::Raycast(camera->ScreenToRay(screenPosition), kReach, kLayers) : std::nullopt;
  if (!hit || TapSpecial(*hit->HitObject()) || Screen().GameSelectionUIActive()) return;
  HouseScene::S()->highlight->HideHighlighted();
  if (HouseFlights::IsFlying() || !MayRenovate()) return;
  if (auto target = FindTarget(*hit)) Open(*target);
}

// What stands in the house without being a part of it.
bool HouseTaps::TapSpecial(Object& object) {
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

std::optional<HouseTaps::Target> HouseTaps::FindTarget(const RayHit& hit) {
  Object& object = *hit.HitObject();
  const int room = Screen().CurrentRoom();
  if (const auto* wall = object.Get<Wall>()) {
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
  screen.currentSetType = target.set;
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
