/*
 * Shows one tile of the puzzle and reports taps and swipes; what they mean is decided by whoever
 * listens. Place puts the tile down at once and ends all that was moving, while the other calls
 * start short tasks. Each kind of movement has its own handle, so a new one can replace the old
 * one without disturbing the rest. angle_ is what is seen and wanted_ is where the turning is to
 * end.
 */
#include "minigames/jigsaw/JigsawPuzzlePieceController.h"

#include "core/Engine.h"
#include "engine/ui/RectTransform.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(JigsawPuzzlePieceController) {
  Field("picture", &JigsawPuzzlePieceController::picture);
  Field("edge", &JigsawPuzzlePieceController::edge);
  Field("Shade", &JigsawPuzzlePieceController::Shade);
  Field("Wood", &JigsawPuzzlePieceController::Wood);
  Field("shape", &JigsawPuzzlePieceController::shape);
}

namespace {

constexpr float kGlideTime = 0.12f, kQuarter = 90, kQuarterTime = 0.14f, kLifted = 1.12f, kPressed = 0.94f,
                kFlash = 0.7f, kJump = 0.11f;
constexpr Vector2 kShade = {8, -24}, kSide = {0, -14};
constexpr Color kEdge = {1, 0.95f, 0.82f, 0.55f};  // where the light catches it

}  // namespace

void JigsawPuzzlePieceController::Place(const Vector2& position, int turns) {
  // A task still running would overwrite what is set below. As it may have been stopped halfway,
  // scale and edge are put back as well.
  StopAllTasks();
  RectTransform::Of(*this)->SetAnchoredPosition(position);
  angle_ = wanted_ = kQuarter * static_cast<float>(turns);
  ShowAngle();
  GetTransform()->SetLocalScale({1, 1, 1});
  edge->SetColor(kEdge);
}

// However it lies, one sees its lower side, and its shadow falls to the right.
void JigsawPuzzlePieceController::ShowAngle() {
  GetTransform()->SetLocalEuler({0, 0, -angle_});
  const float turn = Radians(angle_);
  auto Seen = [turn](const Vector2& way) {
    return Vector2{way.x * std::cos(turn) - way.y * std::sin(turn),
                   way.x * std::sin(turn) + way.y * std::cos(turn)};
  };
  Shade->SetAnchoredPosition(Seen(kShade));
  Wood->SetAnchoredPosition(Seen(kSide));
}

void JigsawPuzzlePieceController::MoveTo(const Vector2& position) {
  StopTask(glide_);
  glide_ = StartTask(Glide(position));
}

// Takes its target by value, as the task outlives the call. It sets out from where the tile is
// now, and the square slows it down: after half of the time a quarter of the way is left.
Task JigsawPuzzlePieceController::Glide(Vector2 to) {
  RectTransform& here = *RectTransform::Of(*this);
  const Vector2 from = here.AnchoredPosition();
  for (float time = 0; time < kGlideTime; time += Clock::Delta()) {
    const float left = 1 - time / kGlideTime;
    here.SetAnchoredPosition(to + (from - to) * (left * left));
    co_await NextFrame();
  }
  // The loop ends short of the target, so the exact place is set here.
  here.SetAnchoredPosition(to);
}

void JigsawPuzzlePieceController::Cut(const PieceShape::Sides& sides, float gap) {
  // Reckoned from the final angle, so the cut is right when a turn that is still running ends.
  // After one quarter clockwise the tile's own top is seen at the right, so the right side goes to
  // index 1. Full rounds drop out through the remainder.
  const auto turns = static_cast<size_t>(std::lround(wanted_ / kQuarter));
  PieceShape::Sides own = {};
  for (size_t side = 0; side < own.size(); ++side) own[(side + turns) % own.size()] = sides[side];
  for (const Ref<PieceShape>& part : shape) part->Cut(own, gap);
}

void JigsawPuzzlePieceController::Turn() {
  // A running Rotate reads wanted_ anew in each frame, so quick taps add up in one task: two of
  // them make 180 degrees in 0.28 seconds. The tile comes to the front because it grows over its
  // neighbours while it turns.
  wanted_ += kQuarter;
  Owner()->SetAsLastSibling();
  if (!rotation_.IsRunning()) rotation_ = StartTask(Rotate());
}

Task JigsawPuzzlePieceController::Rotate() {
  GetTransform()->SetLocalScale({kLifted, kLifted, 1});
  while (angle_ < wanted_) {
    angle_ = std::min(wanted_, angle_ + kQuarter * Clock::Delta() / kQuarterTime);
    ShowAngle();
    co_await NextFrame();
  }
  GetTransform()->SetLocalScale({1, 1, 1});
}

void JigsawPuzzlePieceController::Refuse() {
  // Shares its handle with Join, since both change the scale and must not run at once.
  StopTask(pop_);
  pop_ = StartTask(DoRefuse());
}

Task JigsawPuzzlePieceController::DoRefuse() {
  co_await AnimationUtils::LerpScale(GetTransform(), 1, kPressed, kJump / 2);
  co_await AnimationUtils::LerpScale(GetTransform(), kPressed, 1, kJump);
}

void JigsawPuzzlePieceController::Flash(const Color& color) {
  StopTask(flash_);
  flash_ = StartTask(AnimationUtils::LerpColor(edge, color, kEdge, kFlash));
}

void JigsawPuzzlePieceController::Join(float delay) {
  StopTask(flash_);
  StopTask(pop_);
  pop_ = StartTask(DoJoin(delay));
}

Task JigsawPuzzlePieceController::DoJoin(float delay) {
  co_await Seconds(delay);
  // Not awaited, so the edge fades while the tile jumps, and both take 0.22 seconds. It starts
  // from the present colour, as Join may have stopped a flash halfway.
  flash_ = StartTask(AnimationUtils::LerpColor(edge, edge->GetColor(), {1, 1, 1, 0}, 2 * kJump));
  co_await AnimationUtils::LerpScale(GetTransform(), 1, kLifted, kJump);
  co_await AnimationUtils::LerpScale(GetTransform(), kLifted, 1, kJump);
}

// Who moves his finger back again has changed his mind.
void JigsawPuzzlePieceController::OnPointerUp(const PointerEvent& event) {
  if (event.IsCancelled()) return;
  // Must be stored before the events are raised, because the listener reads it to find out which
  // tile was seen under the finger.
  pressedAt_ = event.PressPosition();
  event.IsDragging() ? swiped.Raise(event.Position() - event.PressPosition()) : tapped.Raise();
}

}  // namespace casmora
