/*
 * Plays the build-up of a panel for 0.43 seconds, moving its parts only while the frame is drawn.
 * Come enters the component in the shared list moving_; its late update then finds the parts once
 * and advances built_. Two hooks on the draw step walk the list: Move displaces the parts and
 * notes their true state in lifted_ and bars_, PutBack restores it. The list must stay the same
 * between the two hooks, or a part would keep a displaced place as its own.
 */
#include "ui/effects/PanelParts.h"

#include <ranges>

#include "engine/base/Curve.h"
#include "engine/render/Texture.h"
#include "engine/scene/Frame.h"
#include "engine/ui/Button.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Mask.h"

namespace casmora {

DESCRIBE(PanelParts) {}

namespace {

// The panel gives way under the roof in the kit's Panel_PopIn.
const Curve kRoofFalls({{0, 64}, {0.1f, 0, Easing::In}, {0.14f, 7, Easing::Out}, {0.18f, 0, Easing::In}});
// Shares of the true size: the panel overshoots, settles and ends at 1, where Grow has nothing
// left to do.
const Curve kPanelGrows({{0, 0.8f}, {0.1f, 1.045f, Easing::Out}, {0.16f, 0.99f, Easing::InOut}, {0.21f, 1}});
const Curve kCardGrows({{0, 0.62f}, {0.11f, 1.06f, Easing::Out}, {0.18f, 1, Easing::InOut}});
const Curve kBarsFill({{0.1f, 0}, {0.34f, 1, Easing::Out}});
const Curve kGoldenHops({{0.3f, 0}, {0.36f, 22, Easing::Out}, {0.42f, 0, Easing::In}});
// kBuilt must lie behind the last key of all curves. The last card starts before 0.15 and needs
// 0.18, so it is done before 0.33; the golden hop ends at 0.42.
constexpr float kFirstCard = 0, kBetween = 0.04f, kAllCards = 0.15f, kBuilt = 0.43f;  // seconds

constexpr const char* kRoof[] = {
    "Header", "Roof", "CloseButton", "Close", "CancelButton", "guidePanelCloseButton", "closeButton"};

bool IsRoof(const Object& part) {
  return std::ranges::find(kRoof, part.name) != std::end(kRoof);
}

// Golden is told by the sprite that shows, so a button that can't be pressed at the time of the
// search doesn't count.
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
  // Leaves the list first, so that a second call starts the build-up over instead of entering the
  // panel twice and lifting its parts twice in a frame.
  Rest();
  built_ = 0;
  isFound_ = false;
  if (Child("Panel")) moving_.push_back(this);
}

void PanelParts::Rest() {
  std::erase(moving_, this);
}

void PanelParts::OnLateUpdate() {
  if (std::ranges::find(moving_, this) == moving_.end()) return;
  if (!std::exchange(isFound_, true)) FindParts();  // it has filled itself by now
  built_ += Clock::UnscaledDelta();
  if (built_ >= kBuilt) Rest();
}

void PanelParts::FindParts() {
  Object& panel = *Child("Panel");
  cards_.clear();
  FindCards(panel, *RectTransform::Of(&panel), nullptr);
  bars_.clear();
  for (UIImage* image : panel.GetAllInChildren<UIImage>()) {
    // The 0 only holds the place: Move reads the true amount before it changes the bar.
    if (image->GetFill() == UIImage::Fill::Horizontal) bars_.push_back({image, 0});
  }
  const std::vector<Button*> buttons = panel.GetAllInChildren<Button>();
  const auto golden = std::ranges::find_if(buttons, [](const Button* button) { return IsGolden(*button); });
  golden_ = golden != buttons.end() ? RectTransform::Of(**golden) : nullptr;
}

// Rows stay; what stands on them moves. What lies beyond the edge of a list would keep the others waiting.
void PanelParts::FindCards(const Object& ground, const RectTransform& walls, const RectTransform* window) {
  // The innermost mask above a part is the window that it must overlap to count as a card.
  if (ground.Get<Mask>()) window = RectTransform::Of(&ground);
  for (Object* part : ground.Children()) {
    const RectTransform* place = RectTransform::Of(part);
    if (!place || !part->IsActiveSelf() || IsRoof(*part)) continue;
    const bool isRow = part->Get<LayoutGroup>() && !part->Get<Graphic>() && !part->Get<Button>();
    const float width = place->Width() / walls.Width(), height = place->Height() / walls.Height();
    // Shares of the panel: in one of 1000 by 1000, a part of 500 by 300 covers 0.15 and is a card.
    // One 980 wide counts as ground, and the search goes on inside it. A card isn't searched
    // further, as its children move along with it.
    const bool isCard = !isRow && width < 0.96f && width * height < 0.4f;
    if (!isCard) {
      FindCards(*part, walls, window);
    } else if (!window || place->RectIn(*window).Overlaps(window->GetRect())) {
      cards_.push_back({RectTransform::Of(part)});
    }
  }
}

void PanelParts::Move() {
  for (const char* name : kRoof) {
    Lift(RectTransform::Of(Child(std::string("Panel/") + name)), kRoofFalls.At(built_));
  }
  Lift(golden_.Get(), kGoldenHops.At(built_));
  // Many cards come closer together: 3 cards follow each other by 0.04, 10 cards by 0.015, so that
  // the tenth starts at 0.135.
  const float between = std::min(kBetween, kAllCards / static_cast<float>(cards_.size()));
  float age = built_ - kFirstCard;
  for (const Ref<RectTransform>& card : cards_) {
    Grow(card.Get(), kCardGrows.At(age));
    age -= between;
  }
  Grow(RectTransform::Of(Child("Panel")), kPanelGrows.At(built_));
  for (Bar& bar : bars_) {
    if (!bar.image) continue;
    // Read anew in each frame, which PutBack makes possible, so a bar that the game changes
    // meanwhile fills to its new amount.
    bar.amount = bar.image->FillAmount();
    bar.image->SetFillAmount(bar.amount * kBarsFill.At(built_));
  }
}

// The last first: some parts have been lifted twice.
void PanelParts::PutBack() {
  for (const Lifted& one : lifted_ | std::views::reverse) {
    if (!one.part) continue;
    one.part->SetAnchoredPosition(one.place);
    one.part->SetLocalScale(one.scale);
  }
  lifted_.clear();
  for (const Bar& bar : bars_) {
    if (bar.image) bar.image->SetFillAmount(bar.amount);
  }
}

void PanelParts::Lift(RectTransform* part, float height) {
  if (!part || height == 0) return;
  lifted_.push_back({part, part->AnchoredPosition(), part->LocalScale()});
  part->SetAnchoredPosition(part->AnchoredPosition() + Vector2{0, height});
}

// Out of its middle.
void PanelParts::Grow(RectTransform* part, float share) {
  if (!part || share == 1) return;
  const Vector2 place = part->AnchoredPosition(), middle = part->GetRect().Center();
  const Vector3 scale = part->LocalScale();
  lifted_.push_back({part, place, scale});
  part->SetLocalScale(scale * share);
  // Scaling works from the pivot, so the place makes up for the shift of the middle. With the
  // middle 50 right of the pivot, scale 1 and share 0.8, it would slip to 40; the part moves 10 to
  // the right.
  part->SetAnchoredPosition(place + Vector2{middle.x * scale.x, middle.y * scale.y} * (1 - share));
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
