#include "partnerui/RavurerLandmarkInteriorDisplayBoxUI.h"

#include <algorithm>
#include <cmath>

#include "engine/physics/BoxCollider.h"
#include "store/AnchoredPropSystem.h"

namespace casmora {

using Box = RavurerLandmarkInteriorDisplayBoxUI;

DESCRIBE(RavurerLandmarkInteriorDisplayBoxUI) {
  Field("PropParent", &Box::PropParent);
  Field("light", &Box::light);
  Field("furnitureOnly", &Box::furnitureOnly);
  Field("decorOnly", &Box::decorOnly);
  Field("PropType", &Box::PropType);
}

void Box::AssignProp(const std::string& propId) {
  const PropProperties* prop = propId.empty() ? nullptr : AnchoredPropSystem::FindProp(propId);
  // A copy of a box that was in use has a piece too.
  for (Object* piece : PropParent->Owner()->Children()) Destroy(piece);
  propID_ = prop ? propId : "";
  SetActive(prop != nullptr);
  if (!prop) return;
  propItem_ = Instantiate(*prop->Owner(), PropParent->Owner());
  // Large enough to look at, and not over the edge while it turns.
  constexpr float kLarge = 1.5f, kRoom = 3.3f;
  const auto* box = propItem_->Get<BoxCollider>();
  const float across = box ? std::hypot(box->size.x, box->size.z) : 0;
  PropParent->SetLocalScale(Vector3::One() * std::min(kLarge, kRoom / std::max(across, 0.1f)));
  turn_ = 0;
  propItem_->GetTransform()->SetLocalPosition({});
  propItem_->GetTransform()->SetLocalRotation({});
  const bool isDecor = AnchoredPropSystem::S()->PropExists(propId);
  for (const auto& part : furnitureOnly) part->SetActive(!isDecor);
  for (const auto& part : decorOnly) part->SetActive(isDecor);
}

const PropProperties* Box::Properties() const {
  return propItem_ ? propItem_->Get<PropProperties>() : nullptr;
}

Vector3 Box::OverPiece() const {
  constexpr float kAir = 0.1f, kUsual = 2;
  const auto* box = propItem_ ? propItem_->Get<BoxCollider>() : nullptr;
  const float top = box ? box->center.y + box->size.y / 2 : kUsual;
  return PropParent->Position() + Vector3::Up() * (top * PropParent->LocalScale().y + kAir);
}

void Box::TurnLight(bool on) {
  light->SetActive(on);
}

// It swings to both sides, as far as one still sees its front, and in the dark it goes back to the middle.
void Box::OnUpdate() {
  constexpr float kAside = 24, kPace = 0.8f, kTurnsBy = 30;
  const float wish = light->IsActiveSelf() ? kAside * std::sin(kPace * float(Clock::Seconds())) : 0;
  if (turn_ == wish) return;
  turn_ += std::clamp(wish - turn_, -kTurnsBy * Clock::Delta(), kTurnsBy * Clock::Delta());
  PropParent->SetLocalEuler({0, 180 + turn_, 0});
}

}  // namespace casmora
