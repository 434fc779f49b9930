/*
 * Fills and empties a single decor place. PropParent holds the piece that the house record names,
 * while Preview holds a copy of the piece the player is choosing, and at any moment one of the two
 * is shown. Both are filled from a prop id in the same way, by clearing the children and making a
 * fresh copy. The PropAnchors functions apply this to the places of a whole room.
 */
#include "store/AnchorProperties.h"

#include "house/HouseScene.h"
#include "store/AnchoredPropSystem.h"

namespace casmora {

DESCRIBE(AnchorProperties) {
  Field("ID", &AnchorProperties::ID);
  Field("PropParent", &AnchorProperties::PropParent);
  Field("Area", &AnchorProperties::Area);
  Field("Preview", &AnchorProperties::Preview);
  Field("SpawnVFX", &AnchorProperties::SpawnVFX);
}

namespace {

void Place(Object& parent, const std::string& propId) {
  for (Object* old : parent.Children()) Destroy(old);
  // An empty id, or one that the content doesn't have, leaves the parent without children, which
  // ChildProp() reports as a free place.
  const Object* model = propId.empty() ? nullptr : AnchoredPropSystem::S()->TryGetProp(propId);
  if (model) Instantiate(*model, &parent);
}

}  // namespace

void AnchorProperties::SpawnCurrentHouseProps(const HouseDataInstance& house) {
  auto prop = house.anchoredProps.find(ID);
  Place(*PropParent, prop == house.anchoredProps.end() ? "" : prop->second);
}

PropProperties* AnchorProperties::ChildProp() const {
  return PropParent->GetInChildren<PropProperties>(true);
}

void AnchorProperties::HighlightProp(const std::string& propId) {
  Place(*Preview->Owner(), propId);
  Area->SetActive(!propId.empty());
  // An occupied place keeps showing its own piece, though its area lights up too. With an empty id
  // both conditions fail, so PropParent comes back.
  ShowPreview(!propId.empty() && !ChildProp());
}

void AnchorProperties::SelectAnchor(bool selected) {
  if (selected) ShowPreview(true);
  Preview->SetTrigger(selected ? "Slam" : "Lift");
  // Once deselected, an occupied place gets its own piece back, and a free one keeps the hovering
  // preview.
  if (!selected) ShowPreview(!ChildProp());
  if (selected) PlayEffect();
}

void AnchorProperties::ShowPreview(bool show) {
  Preview->SetActive(show);
  PropParent->SetActive(!show);
}

void AnchorProperties::PlayEffect() {
  SpawnVFX->Clear();
  SpawnVFX->Play();
}

namespace PropAnchors {

std::vector<AnchorProperties*> In(int room) {
  const HouseRoom* found = HouseScene::S()->house.FindRoom(room);
  if (!found || !found->object) return {};
  return found->object->GetAllInChildren<AnchorProperties>(true);
}

void Highlight(int room, const std::string& propId) {
  for (AnchorProperties* anchor : In(room)) anchor->HighlightProp(propId);
}

void Load(const HouseDataInstance& house) {
  for (AnchorProperties* anchor : In(0)) anchor->SpawnCurrentHouseProps(house);
}

}  // namespace PropAnchors

}  // namespace casmora
