#include "ui/effects/PanelParts.h"

#include "engine/base/Curve.h"
#include "engine/render/Texture.h"
#include "engine/scene/Frame.h"
#include "engine/ui/Button.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Mask.h"

namespace casmora {

// Shows a part of a panel's ground, whose edges and corners keep their form.
class PanelWall : public Component, public IQuadModifier {
 public:
  void Show(float bottom, float top) {  // shares of its height
    if (bottom == bottom_ && top == top_) return;
    bottom_ = bottom;
    top_ = top;
    Get<Graphic>()->Redraw();
  }

  void ModifyQuads(std::vector<Quad>& quads) override {
    const Rect wall = RectTransform::Of(*this)->GetRect();
    for (Quad& quad : quads) {
      for (QuadCorner& corner : quad.corners) {
        corner.position.y += (corner.position.y > wall.Center().y ? top_ - 1 : bottom_) * wall.height;
      }
    }
  }

 private:
  float bottom_ = 0, top_ = 1;
};

DESCRIBE(PanelWall) {}
DESCRIBE(PanelParts) {}

namespace {

// The panel gives way under the roof in the kit's Panel_PopIn, and flies off in its Panel_PopOut.
const Curve kWallGrows({{0, 0.3f}, {0.08f, 1, Easing::Out}});
const Curve kRoofFalls({{0, 150}, {0.16f, 0, Easing::In}, {0.2f, 9, Easing::Out}, {0.24f, 0, Easing::In}});
const Curve kCardPops({{0, 0.5f}, {0.08f, 1.06f, Easing::Out}, {0.14f, 1, Easing::InOut}});
const Curve kBarsFill({{0.2f, 0}, {0.42f, 1, Easing::Out}});
const Curve kGoldenHops({{0.32f, 0}, {0.38f, 22, Easing::Out}, {0.44f, 0, Easing::In}});
constexpr float kFirst = 0.06f, kBetween = 0.04f, kAllCards = 0.24f, kBuilt = 0.45f;

const Curve kCardsFold({{0, 1}, {0.06f, 0, Easing::In}});
const Curve kWallRolls({{0.03f, 0}, {0.1f, 0.8f, Easing::In}});

constexpr float kUnseen = 1e-5f;  // so narrow, but not low: texts would get small glyphs

constexpr const char* kRoof[] = {
    "Header", "Roof", "CloseButton", "Close", "CancelButton", "guidePanelCloseButton", "closeButton"};

bool IsRoof(const Object& part) {
  return std::ranges::find(kRoof, part.name) != std::end(kRoof);
}

bool IsGolden(const Button& button) {
  const Ref<Graphic> ground = button.TargetGraphic();
  auto* image = dynamic_cast<UIImage*>(ground.Get());
  return button.IsInteractable() && image && image->ShownSprite() &&
         image->ShownSprite()->name == "button_gold";
}

}  // namespace

PanelParts& PanelParts::Of(Object& panel) {
  auto* parts = panel.Get<PanelParts>();
  return parts ? *parts : *panel.Add<PanelParts>();
}

void PanelParts::Come() {
  built_ = left_ = 0;
  isLeaving_ = false;
  Begin();
}

void PanelParts::Go() {
  isLeaving_ = true;
  Begin();
}

void PanelParts::Begin() {
  Rest();
  isFound_ = false;
  if (Child("Panel")) moving_.push_back(this);
}

void PanelParts::Rest() {
  if (std::erase(moving_, this) && wall_) wall_->Show(0, 1);
}

void PanelParts::OnLateUpdate() {
  if (std::ranges::find(moving_, this) == moving_.end()) return;
  if (!std::exchange(isFound_, true)) FindParts();  // it has filled itself by now
  (isLeaving_ ? left_ : built_) += Clock::UnscaledDelta();
  if (!isLeaving_ && built_ >= kBuilt) Rest();
}

void PanelParts::FindParts() {
  Object& panel = *Child("Panel");
  if (!wall_ && panel.Get<UIImage>()) wall_ = panel.Add<PanelWall>();
  grounds_.clear();
  cards_.clear();
  FindCards(panel, *RectTransform::Of(&panel), nullptr);
  std::ranges::stable_sort(cards_, std::greater(), [](const Ref<Object>& card) {
    const RectTransform* place = RectTransform::Of(card.Get());
    return place->Width() * place->Height();
  });
  bars_.clear();
  for (UIImage* image : panel.GetAllInChildren<UIImage>()) {
    if (image->GetFill() == UIImage::Fill::Horizontal) bars_.push_back({image, 0});
  }
  const std::vector<Button*> buttons = panel.GetAllInChildren<Button>();
  const auto golden = std::ranges::find_if(buttons, [](const Button* button) { return IsGolden(*button); });
  golden_ = golden != buttons.end() ? RectTransform::Of(**golden) : nullptr;
}

// Rows stay; what stands on them moves. What lies beyond the edge of a list would keep the others waiting.
void PanelParts::FindCards(const Object& ground, const RectTransform& walls, const RectTransform* window) {
  if (ground.Get<Mask>()) window = RectTransform::Of(&ground);
  for (Object* part : ground.Children()) {
    const RectTransform* place = RectTransform::Of(part);
    if (!place || !part->IsActiveSelf() || IsRoof(*part)) continue;
    const bool isRow = part->Get<LayoutGroup>() && !part->Get<Graphic>() && !part->Get<Button>();
    const float width = place->Width() / walls.Width(), height = place->Height() / walls.Height();
    const bool isCard = !isRow && width < 0.96f && width * height < 0.4f;
    if (!isCard) {
      if (part->Get<Graphic>()) grounds_.push_back({part});
      FindCards(*part, walls, window);
    } else if (!window || place->RectIn(*window).Overlaps(window->GetRect())) {
      cards_.push_back({part});
    }
  }
}

void PanelParts::Resize(Object* part, float size) {
  if (!part) return;
  Transform& place = *part->GetTransform();
  resized_.push_back({part, place.LocalScale()});
  place.SetLocalScale(place.LocalScale() *
                      Vector3(std::max(size * kCardsFold.At(left_), kUnseen), size > 0 ? size : 1, 1));
}

void PanelParts::Move() {
  if (wall_) wall_->Show(kWallRolls.At(left_), kWallGrows.At(built_));
  for (const char* name : kRoof) {
    Lift(RectTransform::Of(Child(std::string("Panel/") + name)), kRoofFalls.At(built_));
  }
  Lift(golden_.Get(), kGoldenHops.At(built_));
  for (const Ref<Object>& ground : grounds_) Resize(ground.Get(), built_ < kFirst ? 0 : 1);
  const float between = std::min(kBetween, kAllCards / static_cast<float>(cards_.size()));
  float age = built_ - kFirst;
  for (const Ref<Object>& card : cards_) {
    Resize(card.Get(), age < 0 ? 0 : kCardPops.At(age));
    age -= between;
  }
  for (Bar& bar : bars_) {
    if (!bar.image) continue;
    bar.amount = bar.image->FillAmount();
    bar.image->SetFillAmount(bar.amount * kBarsFill.At(built_));
  }
}

void PanelParts::PutBack() {
  for (const Lifted& one : lifted_) {
    if (one.part) one.part->SetAnchoredPosition(one.place);
  }
  lifted_.clear();
  for (const Resized& one : resized_) {
    if (one.part) one.part->GetTransform()->SetLocalScale(one.scale);
  }
  resized_.clear();
  for (const Bar& bar : bars_) {
    if (bar.image) bar.image->SetFillAmount(bar.amount);
  }
}

void PanelParts::Lift(RectTransform* part, float height) {
  if (!part || height == 0) return;
  lifted_.push_back({part, part->AnchoredPosition()});
  part->SetAnchoredPosition(part->AnchoredPosition() + Vector2{0, height});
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
