#include "ui/effects/PanelParts.h"

#include "engine/base/Curve.h"
#include "engine/scene/Frame.h"
#include "engine/ui/Button.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LayoutGroup.h"

namespace casmora {

DESCRIBE(PanelParts) {}

namespace {

// The knock on the walls stands in the kit's Panel_PopIn.
const Curve kRoofFalls(
    {{0.08f, 34}, {0.17f, 0, Easing::In}, {0.22f, 9, Easing::Out}, {0.28f, 0, Easing::In}});
const Curve kRoofPresses({{0, 0}, {0.07f, -20, Easing::Out}, {0.14f, 0, Easing::InOut}});
const Curve kJump({{0, 0.96f}, {0.08f, 1.03f, Easing::Out}, {0.14f, 1, Easing::InOut}});
constexpr float kFirst = 0.07f, kBetween = 0.018f, kOver = 0.34f;
constexpr size_t kLast = 7;  // all others come with it

constexpr const char* kRoof[] = {"Header", "Roof",         "CloseButton",
                                 "Close",  "CancelButton", "guidePanelCloseButton"};

bool IsRoof(const Object& part) {
  return std::ranges::find(kRoof, part.name) != std::end(kRoof);
}

}  // namespace

PanelParts& PanelParts::Of(Object& panel) {
  auto* parts = panel.Get<PanelParts>();
  return parts ? *parts : *panel.Add<PanelParts>();
}

void PanelParts::Begin(Way way) {
  std::erase(moving_, this);
  cards_.clear();
  way_ = way;
  age_ = 0;
  if (way != Way::None && Child("Panel")) moving_.push_back(this);
}

void PanelParts::OnLateUpdate() {
  if (way_ == Way::None) return;
  if (way_ == Way::In && age_ == 0) {
    const Object* panel = Child("Panel");
    if (panel) FindCards(*panel, RectTransform::Of(panel)->GetRect().Size());
  }
  age_ += Clock::UnscaledDelta();
  if (age_ >= kOver) Begin(Way::None);
}

// Grounds and rows stay; what stands on them jumps.
void PanelParts::FindCards(const Object& ground, const Vector2& walls) {
  for (Object* part : ground.Children()) {
    const RectTransform* place = RectTransform::Of(part);
    if (!place || !part->IsActiveSelf() || IsRoof(*part)) continue;
    const bool isRow = part->Get<LayoutGroup>() && !part->Get<Graphic>() && !part->Get<Button>();
    const float width = place->Width() / walls.x, height = place->Height() / walls.y;
    if (!isRow && width < 0.96f && width * height < 0.4f) {
      cards_.push_back({part, place->LocalScale()});
    } else {
      FindCards(*part, walls);
    }
  }
}

void PanelParts::Move() {
  LiftRoof((way_ == Way::In ? kRoofFalls : kRoofPresses).At(age_));
  for (size_t i = 0; i < cards_.size(); ++i) {
    if (!cards_[i].object) continue;
    Transform& place = *cards_[i].object->GetTransform();
    cards_[i].scale = place.LocalScale();
    const float age = age_ - kFirst - kBetween * static_cast<float>(std::min(i, kLast));
    place.SetLocalScale(cards_[i].scale * kJump.At(age));
  }
}

void PanelParts::PutBack() {
  LiftRoof(0);
  for (const Card& card : cards_) {
    if (card.object) card.object->GetTransform()->SetLocalScale(card.scale);
  }
}

void PanelParts::LiftRoof(float height) {
  const Vector2 way{0, height - std::exchange(roof_, height)};
  for (const char* name : kRoof) {
    RectTransform* part = RectTransform::Of(Child(std::string("Panel/") + name));
    if (part) part->SetAnchoredPosition(part->AnchoredPosition() + way);
  }
}

void PanelParts::MoveAll() {
  for (PanelParts* parts : moving_) parts->Move();
}

void PanelParts::PutAllBack() {
  for (PanelParts* parts : moving_) parts->PutBack();
}

struct PanelPartsHooks {
  FrameHook before{FrameStep::Draw, PanelParts::MoveAll, -200};
  FrameHook after{FrameStep::Draw, PanelParts::PutAllBack, 200};
} panelPartsHooks;

}  // namespace casmora
