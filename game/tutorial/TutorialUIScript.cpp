#include "tutorial/TutorialUIScript.h"

#include "engine/animation/Animator.h"
#include "engine/render/Graphics.h"
#include "engine/ui/Arrival.h"
#include "engine/ui/Canvas.h"
#include "hub/UISoundType.h"
#include "ui/Dialogs.h"
#include "ui/Rows.h"

namespace casmora {

DESCRIBE(TutorialUIScript) {
  Field("tutorialMainPanel", &TutorialUIScript::tutorialMainPanel);
  Field("blockPanel", &TutorialUIScript::blockPanel);
  Field("hand", &TutorialUIScript::hand);
  Field("frame", &TutorialUIScript::frame);
  Field("darkness", &TutorialUIScript::darkness);
  Field("hiddenButton", &TutorialUIScript::hiddenButton);
  Field("hint", &TutorialUIScript::hint);
  Field("hintText", &TutorialUIScript::hintText);
  Field("confetti", &TutorialUIScript::confetti);
}

void TutorialUIScript::CoverAll(bool on) {
  Block(on);
  on ? blockPanel->SetAsLastSibling() : blockPanel->SetAsFirstSibling();
}

void TutorialUIScript::PointAt(Place place, Sign sign, std::function<void()> onTap) {
  place_ = std::move(place);
  sign_ = sign;
  takesTap_ = onTap != nullptr;
  SetTap(*hiddenButton->Get<Button>(), [this, onTap = std::move(onTap)] {
    PlayUISound(UISoundType::CLICK_EXTRA_02);
    StopPointing();  // a second tap does nothing
    onTap();
  });
  Follow(place_());
}

void TutorialUIScript::StopPointing() {
  place_ = {};
  Follow(std::nullopt);
}

void TutorialUIScript::ShowHint(const std::string& text) {
  hint->SetActive(!text.empty());
  if (!text.empty()) hintText->SetText(text);
}

std::optional<Vector2> TutorialUIScript::PointsAt() const {
  const auto pixels = place_ ? place_() : std::nullopt;
  return pixels ? std::optional(pixels->Center()) : std::nullopt;
}

bool TutorialUIScript::IsDeadEnd() const {
  if (!hand->GetCanvas()->IsActiveAndEnabled()) return false;
  if (blockPanel->IsActiveInHierarchy()) return !hiddenButton->Owner()->IsActiveInHierarchy();
  return place_ && !hand->Owner()->IsActiveSelf() && !frame->Owner()->IsActiveSelf();
}

void TutorialUIScript::OnLateUpdate() {
  hand->GetCanvas()->SetEnabled(!Dialogs::IsDialogActive());
  if (place_) Follow(place_());
}

void TutorialUIScript::Follow(const std::optional<Rect>& pixels) const {
  constexpr float kFramePadding = 10;
  const bool isSeen = pixels.has_value(), hasFrame = sign_ == Sign::Frame,
             hadHand = hand->Owner()->IsActiveSelf();
  hand->SetActive(isSeen && !hasFrame);
  if (isSeen && !hasFrame && !hadHand)
    hand->Get<Animator>()->Play(sign_ == Sign::HoldingHand ? "Hold" : "Tap");
  frame->SetActive(isSeen && hasFrame);
  darkness->SetActive(isSeen && hasFrame);
  const bool canTap = isSeen && takesTap_, couldTap = hiddenButton->Owner()->IsActiveSelf();
  hiddenButton->SetActive(canTap);
  if (canTap && !couldTap) Arrival::Of(*hiddenButton->Owner()).Come();  // a double tap wasn't meant for it
  if (!isSeen) return;
  PlaceHand(*pixels);
  Cover(*frame, *pixels, kFramePadding);
  Cover(*darkness, *pixels, kFramePadding);
  Cover(*hiddenButton, *pixels, 0);
}

// The fingertip is at the thing's edge, so that the hand lies beside its words; wide buttons have theirs in
// the middle. It comes from the middle of the screen when it would hang over its edge.
void TutorialUIScript::PlaceHand(const Rect& pixels) const {
  constexpr float kRight = 0.85f, kLow = 0.16f, kTall = 0.3f;  // of the screen
  constexpr float kWide = 2, kAside = 0.45f, kToEdge = 0.42f;  // of the thing
  const Vector2 screen = Graphics::Size(), size = pixels.Size();
  Vector2 tip = pixels.Center();
  const bool comesFromAbove = tip.y < kLow * screen.y;
  if (size.x > kWide * size.y) tip.x += kAside * size.x;
  if (size.y < kTall * screen.y && sign_ != Sign::HoldingHand)
    tip.y += (comesFromAbove ? kToEdge : -kToEdge) * size.y;
  hand->SetPosition({tip.x, tip.y, 0});
  hand->SetLocalScale({tip.x > kRight * screen.x ? -1.0f : 1.0f, comesFromAbove ? -1.0f : 1.0f, 1});
}

void TutorialUIScript::Cover(RectTransform& rect, const Rect& pixels, float padding) const {
  const float scale = hand->GetCanvas()->ScaleFactor();
  rect.SetPosition({pixels.Center().x, pixels.Center().y, 0});
  rect.SetSizeDelta(pixels.Size() / scale + Vector2{2 * padding, 2 * padding});
}

}  // namespace casmora
