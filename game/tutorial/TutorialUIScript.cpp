/*
 * Keeps the lesson's signs on a thing that may move. PointAt stores a function that tells where
 * the thing is; OnLateUpdate asks it anew and hands the spot to Follow, which shows, hides and
 * places hand, frame, ring, darkness and hidden button. When the thing can't be seen they vanish
 * but the function stays, so they come back with it; StopPointing drops the function. IsDeadEnd
 * tells from the same objects whether the player is stuck.
 */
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
  Field("ring", &TutorialUIScript::ring);
  Field("darkness", &TutorialUIScript::darkness);
  Field("hiddenButton", &TutorialUIScript::hiddenButton);
  Field("hint", &TutorialUIScript::hint);
  Field("hintText", &TutorialUIScript::hintText);
  Field("confetti", &TutorialUIScript::confetti);
  Field("hintLiesLow", &TutorialUIScript::hintLiesLow);
}

namespace {

// Of a whole building it shows the middle.
Rect Square(const Rect& pixels) {
  constexpr float kLargest = 0.2f;  // of the screen's height
  // At 1000 pixels of screen height, 300 × 100 gives min(300, 200) = 200, around the same centre.
  const float side = std::min(std::max(pixels.width, pixels.height), kLargest * Graphics::Size().y);
  return {pixels.Center().x - side / 2, pixels.Center().y - side / 2, side, side};
}

}  // namespace

void TutorialUIScript::CoverAll(bool on) {
  Block(on);
  // As last sibling the pane lies over the hidden button and takes its taps too; as first it lies
  // beneath it.
  on ? blockPanel->SetAsLastSibling() : blockPanel->SetAsFirstSibling();
}

void TutorialUIScript::PointAt(Place place, Sign sign, std::function<void()> onTap) {
  place_ = std::move(place);
  sign_ = sign;
  // Read before onTap is moved away below. Without an action the hidden button stays off, so the
  // empty function is not called.
  takesTap_ = onTap != nullptr;
  SetTap(*hiddenButton->Get<Button>(), [this, onTap = std::move(onTap)] {
    PlayUISound(UISoundType::CLICK_EXTRA_02);
    // Comes before onTap, which may already point at the next thing; the other way round that sign
    // would be lost.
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
  const auto spot = place_ ? place_() : std::nullopt;
  return spot ? std::optional(spot->pixels.Center()) : std::nullopt;
}

bool TutorialUIScript::IsDeadEnd() const {
  if (!hand->GetCanvas()->IsActiveAndEnabled()) return false;
  // Behind the pane the hidden button is the one thing left to tap.
  if (blockPanel->IsActiveInHierarchy()) return !hiddenButton->Owner()->IsActiveInHierarchy();
  // Without the pane, hand and frame are both off just when the target can't be seen. A lesson
  // that points at nothing isn't stuck.
  return place_ && !hand->Owner()->IsActiveSelf() && !frame->Owner()->IsActiveSelf();
}

void TutorialUIScript::OnLateUpdate() {
  hand->GetCanvas()->SetEnabled(!Dialogs::IsDialogActive());
  if (place_) Follow(place_());
  // After Follow, as it asks where the hand is.
  PlaceHint();
}

// In its place there may be the hand.
void TutorialUIScript::PlaceHint() const {
  constexpr float kAside = 0.25f, kHigh = 0.25f;  // of the screen
  const Vector2 screen = Graphics::Size(), tip = hand->WorldCenter().XY();
  // On 1600 × 900 a hand at (900, 200) takes the place: |0.5625 − 0.5| < 0.25 and 200 < 225, so
  // the hint goes to the top.
  const bool isTaken =
      hand->Owner()->IsActiveSelf() && std::abs(tip.x / screen.x - 0.5f) < kAside && tip.y < kHigh * screen.y;
  const bool isLow = hintLiesLow && !isTaken;
  auto& rect = *RectTransform::Of(hint.Get());
  const Vector2 edge{0.5f, isLow ? 0.0f : 1.0f};
  rect.SetAnchors(edge, edge);
  rect.SetAnchoredPosition({0, isLow ? 64.0f : -146.0f});
}

void TutorialUIScript::Follow(const std::optional<Spot>& spot) const {
  constexpr float kFramePadding = 10, kRingPadding = 16, kRingOverName = 0.69f;
  // A framed thing with a tap gets frame, hand and darkness, without a tap the frame alone.
  // Otherwise the hand comes with a ring for round things, a frame for others, and neither for
  // those that glow and aren't round.
  const bool isSeen = spot.has_value(), hasFrame = sign_ == Sign::Frame,
             hasHand = isSeen && (!hasFrame || takesTap_), hadHand = hand->Owner()->IsActiveSelf();
  hand->SetActive(hasHand);
  if (hasHand && !hadHand) hand->Get<Animator>()->Play(sign_ == Sign::HoldingHand ? "Hold" : "Tap");
  const bool isRound = isSeen && spot->isRound;
  frame->SetActive(isSeen && (hasFrame || (!isRound && !spot->glows)));
  ring->SetActive(isRound && !hasFrame);
  darkness->SetActive(isSeen && hasFrame && takesTap_);
  const bool canTap = isSeen && takesTap_, couldTap = hiddenButton->Owner()->IsActiveSelf();
  hiddenButton->SetActive(canTap);
  if (canTap && !couldTap) Arrival::Of(*hiddenButton->Owner()).Come();  // a double tap wasn't meant for it
  if (!isSeen) return;
  const Rect& pixels = spot->pixels;
  PlaceHand(*spot);
  Cover(*frame, spot->outline, kFramePadding);
  Cover(*ring, Square(pixels), kRingPadding);
  ring->GetInChildren<UIImage>(true)->SetFillAmount(spot->hasName ? kRingOverName : 1);
  Cover(*darkness, pixels, kFramePadding);
  Cover(*hiddenButton, pixels, 0);
}

// The fingertip touches a round thing from below, or from beside when it lies low on the screen, and all
// others from beside, so that they stay whole. It is held down in the middle of a room.
void TutorialUIScript::PlaceHand(const Spot& spot) const {
  constexpr float kLow = 0.4f, kLength = 0.19f;  // of the screen's height
  constexpr float kSideways = 102;               // with its other fingers below the one that points
  constexpr Vector2 kRim{0.56f, -0.88f}, kRimBeside{1, -0.24f},
      kRimBelow{1, -0.85f};  // from the middle, of half its size
  const Vector2 screen = Graphics::Size(), middle = spot.pixels.Center();
  const bool isHeld = sign_ == Sign::HoldingHand, isRound = spot.isRound && sign_ != Sign::Frame,
             isBeside = !isRound || isHeld || middle.y < kLow * screen.y;
  const Vector2 half = (isRound ? Square(spot.pixels) : spot.pixels).Size() / 2;
  const Vector2 rim = isHeld ? Vector2() : spot.glows ? kRimBelow : isBeside ? kRimBeside : kRim;
  // On 1600 × 900, a button 100 wide centred at x = 1500 gives 1500 + 50 + 0.19 · 900 = 1721,
  // beyond the edge: side is −1 and the hand comes from the left, touching at 1450.
  const float right = middle.x + rim.x * half.x + kLength * screen.y, side = right > screen.x ? -1.0f : 1.0f;
  hand->SetPosition({middle.x + side * rim.x * half.x, middle.y + rim.y * half.y, 0});
  hand->SetLocalEuler({0, 0, isBeside ? side * kSideways : 0});
  hand->SetLocalScale({isBeside ? -side : side, 1, 1});
}

void TutorialUIScript::Cover(RectTransform& rect, const Rect& pixels, float padding) const {
  const float scale = hand->GetCanvas()->ScaleFactor();
  rect.SetPosition({pixels.Center().x, pixels.Center().y, 0});
  // Pixels become canvas units, to which the padding belongs: 200 pixels at scale 2 with padding
  // 10 give 100 + 20 = 120.
  rect.SetSizeDelta(pixels.Size() / scale + Vector2{2 * padding, 2 * padding});
}

}  // namespace casmora
