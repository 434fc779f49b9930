#include "world/IconUIScript.h"

#include "engine/render/Camera.h"

namespace casmora {

DESCRIBE(IconUIScript) {}

namespace {

constexpr float kRail = 136, kEdge = 8, kHalfSign = 130;  // units of the canvas
constexpr float kTop = 152;                               // the balances, and the keys that hang below them
constexpr float kRoomToReturn = 20, kFade = 5;            // the latter a second

// How far the sign is from what lies over the town: balances, map and landmarks, the player's next step. It
// is below 0 where it would be covered or cut.
float RoomFor(const Rect& sign, const Vector2& screen) {
  constexpr Vector2 kMap{312, 152}, kNext{288, 288};
  const float beside = std::max(sign.x - kMap.x, sign.y - kMap.y);
  const float before = std::max(screen.x - kNext.x - sign.Right(), sign.y - kNext.y);
  return std::min({beside, before, screen.y - kTop - sign.Top(), sign.y - kEdge});
}

}  // namespace

void IconUIScript::OnCreate() {
  iconRect_ = RectTransform::Of(Owner()->Child(0));
  size_ = iconRect_->GetRect().Size();
  iconRect_->SetActive(false);
  group_ = iconRect_->Get<CanvasGroup>();
  if (!group_) group_ = iconRect_->Owner()->Add<CanvasGroup>();
}

void IconUIScript::SetObj(const Object* anchor, const Vector3& offset) {
  if (!anchor) return;
  obj_ = const_cast<Object*>(anchor);
  anchorPosition_ = anchor->GetTransform()->Position() + offset;
  updatePositions_ = true;
}

void IconUIScript::SetObj(const Vector3& position, bool lockToScreen) {
  anchorPosition_ = position;
  lockToScreen_ = lockToScreen;
  updatePositions_ = true;
}

Rect IconUIScript::UnmovedRect() const {
  Rect rect = iconRect_->RectIn(*GetTransform());
  rect.y -= rise;
  return rect;
}

Rect IconUIScript::UnmovedLargeRect() const {
  const Rect rect = UnmovedRect();
  const Vector2 large = Large();
  return {rect.x - iconRect_->Pivot().x * (large.x - rect.width), rect.y, large.x, large.y};
}

void IconUIScript::OnLateUpdate() {
  if (anchorPosition_ == Vector3()) return;
  if (!lockToScreen_ || updatePositions_) Place();
}

void IconUIScript::Place() {
  const Camera* camera = Camera::Main();
  if (!camera) return;
  Seen seen = camera->WorldToViewport(anchorPosition_);
  iconRect_->SetActive(seen.IsInFront());
  if (!seen.IsInFront()) return;
  const Vector2 area = RectTransform::Of(*this)->GetRect().Size(), place = seen.point * area;
  const Vector2 large = Large();
  // Whole, and beside the buttons at the left, even when what it belongs to lies at the edge or below them.
  // From the balances it gives way downwards, as far as it still stands over its house.
  constexpr float kGivesWay = 80;
  const float pivot = iconRect_->Pivot().x, tooHigh = place.y + large.y - (area.y - kTop - kEdge);
  const Vector2 at{std::clamp(place.x, kRail + pivot * large.x, area.x - kEdge - (1 - pivot) * large.x),
                   place.y + rise - std::clamp(tooHigh, 0.0f, kGivesWay)};
  iconRect_->SetAnchoredPosition(at);
  auto roomFor = [&](const Vector2& size, float y) {
    return RoomFor({at.x - pivot * size.x, y, size.x, size.y}, area);
  };
  canGrow_ = roomFor(large, at.y - rise + riseOfLarge) > 0;
  const float room = std::min({roomFor(size_, at.y), place.x - kRail, area.x - kHalfSign - place.x});
  const bool hasRoom = room > (group_->blocksInput ? 0 : kRoomToReturn);
  const float fade = updatePositions_ ? 1 : Clock::Delta() * kFade;
  group_->alpha = std::clamp(group_->alpha + (hasRoom ? fade : -fade), 0.0f, 1.0f);
  group_->blocksInput = hasRoom;
  updatePositions_ = false;
}

}  // namespace casmora
