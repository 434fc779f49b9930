/*
 * Runs the carpentry game: boards travel over the stack on a crane, and the player lets them go by
 * releasing a press. BoardStack holds the rules and the count, boards_ the visible boards, and the
 * two must stay in step. StartLevel brings either a normal board or a milestone board, which is
 * followed by a normal one. OnUpdate moves the current board while isTravelling_ is set; the
 * release clears it and starts CutCarpentryBoard, which asks the stack for the result, plays it,
 * and then brings the next board or ends the level. Lost levels are undone at the next StartLevel.
 */
#include "minigames/carpentry/CarpentryController.h"

#include "core/Engine.h"
#include "core/GetProfileCurrency.h"
#include "core/The.h"
#include "engine/base/Random.h"
#include "hub/UISoundType.h"
#include "minigames/MiniGamesManager.h"
#include "minigames/frame/MiniGameAudioManager.h"

namespace casmora {

DESCRIBE(CarpentryController) {
  using Game = CarpentryController;
  Field("site", &Game::site);
  Field("saw", &Game::saw);
  Field("sky", &Game::sky);
  Field("cloud", &Game::cloud);
  Field("board", &Game::board);
  Field("goalLine", &Game::goalLine);
  Field("goalFlag", &Game::goalFlag);
  Field("dust", &Game::dust);
  Field("sawdust", &Game::sawdust);
  Field("goalText", &Game::goalText);
  Field("CounterText", &Game::CounterText);
  Field("tapIndicatorText", &Game::tapIndicatorText);
  Field("tapIndicator", &Game::tapIndicator);
}

namespace {

using Sound = MiniGameAudioManager::UISoundType;
using Light = CarpentryBoardController::CraneLight;

// A board hangs 2.2 board heights, or 140.8 units, above the place where it will lie.
constexpr float kHeight = CarpentryBoardController::kHeight, kDrop = 2.2f * kHeight;
constexpr float kGround = 184, kEyeLevel = 450;  // of the stack's top, from the lower edge of the screen
constexpr float kFlagInSight = 700;              // above the lower edge at most
constexpr float kNear = 1.2f;  // first widths from the stack; only there a board can be dropped
constexpr int kWoods = 5;
constexpr int kCoached = 3;  // boards of the very first game
constexpr float kCoachedOverlap = 0.7f;
constexpr float kSuperSpeed = 4.2f;

std::string Wood(int kind) {
  return "board_" + std::to_string(kind % kWoods);
}

float MiddleOf(int index) {
  constexpr float kTopOfBoard = 20;
  // Index 0 lies on the ground with its middle at 42; each further board is 64 higher, so index 5
  // is at 362.
  return kHeight * (static_cast<float>(index) + 0.5f) + kTopOfBoard / 2;
}

}  // namespace

// ---- Levels

std::string CarpentryController::ScoreWords(int score) const {
  // Each counted board stands for 10 cm: the four at the start read "40cm".
  return std::to_string(10 * score) + "cm";
}

void CarpentryController::SetUp() {
  tables_ = BoardStack::Levels::BuiltIn();
  // The built-in tables stay in use when the game runs without thresholds from the server, so
  // there is always a goal.
  if (GameRuns() && !The<MiniGamesManager>().CarpentryLevels.thresholds.empty())
    tables_ = The<MiniGamesManager>().CarpentryLevels;
  // One more than the starting count, because the board at index 0 is the base and isn't counted.
  // From here on, the top board has the index stack_.Count(). The last offset is 0, where the
  // stack's first top has its center.
  constexpr std::array<float, BoardStack::StartingBoardsCount + 1> kWidths = {2.6f, 1.3f, 1.2f, 1.2f, 1};
  constexpr std::array<float, kWidths.size()> kOffsets = {0, 0, 5, -5, 0};
  for (size_t i = 0; i < kWidths.size(); ++i) {
    const float width = kWidths[i] * kFirstWidth;
    AddBoard(static_cast<int>(i), kOffsets[i], width, Wood(static_cast<int>(i)))
        .shade->SetWidth(width - 4 * std::abs(kOffsets[i]));  // only where a board lies below it
  }
  boards_.front()->shade->SetActive(false);           // the ground has its own
  cloud.Fill(7, [this](UIImage& one, size_t index) {  // one in each part of the sky
    Random& random = Random::Effects();
    clouds_.push_back({-1100 + 314 * static_cast<float>(index) + random.Float(0, 240),
                       200 * static_cast<float>(index * 3 % 7) + random.Float(0, 160)});
    const float size = random.Float(140, 300);
    RectTransform::Of(one)->SetSizeDelta({size, size});
  });
  CounterText->SetText(ScoreWords(stack_.Count()));
}

void CarpentryController::StartLevel(int level) {
  speed_ = kBaseSpeed * tables_.Speed(level);
  if (GetProfileCurrency::superCarpentry) speed_ *= kSuperSpeed;
  // Has to be read before the next line clears isLost_. A level that was lost is not new, even if
  // the stack is back at its starting count.
  const bool isNew = stack_.Count() == BoardStack::StartingBoardsCount && !isLost_;
  if (std::exchange(isLost_, false)) Restore();
  looksBack_ = false;
  const int goal = tables_.Goal(level);
  // One is added for the uncounted base. With a goal of 10 the line is at 704, near the upper edge
  // of board 10, whose middle is at 682.
  goalLine->SetAnchoredPosition({0, kHeight * static_cast<float>(goal + 1)});
  goalText->SetText(ScoreWords(goal));
  woodVariety_ = Random::Effects().Int(0, kWoods);
  // After a loss, Restore has removed the milestone board as well, so it is laid again here.
  StartTask(isNew ? AddCarpentryBoard(false) : AddMilestoneBoard());
}

void CarpentryController::StopPlay() {
  // Without a travelling board, OnUpdate moves nothing and presses are ignored. Clearing heldDown_
  // also makes the release of a press that is still held count for nothing.
  isTravelling_ = heldDown_ = false;
  tapIndicator->SetActive(false);
}

// What was built since the last milestone is gone.
void CarpentryController::Restore() {
  stack_.RestoreMilestone();
  // The base adds one: a count of 12 leaves 13 boards, index 0 to 12.
  const auto left = static_cast<size_t>(stack_.Count()) + 1;
  for (size_t i = left; i < boards_.size(); ++i)
    if (boards_[i]) boards_[i]->Blink();
  boards_.resize(left);
  CounterText->SetText(ScoreWords(stack_.Count()));
}

// ---- Boards

CarpentryBoardController& CarpentryController::AddBoard(int index, float center, float width,
                                                        const std::string& material) {
  auto* added = Instantiate(*board->Owner(), board->Owner()->Parent())->Get<CarpentryBoardController>();
  added->SetActive(true);
  added->Place({center, MiddleOf(index)}, width, material);
  // Cuts the list to exactly this length, so that the new board gets the index it was asked for.
  boards_.resize(static_cast<size_t>(index));
  boards_.emplace_back(added);
  return *added;
}

// It comes from one side, then from the other, high enough to fall.
CarpentryBoardController& CarpentryController::HangBoard(int index, float width,
                                                         const std::string& material) {
  // The sign is turned first, then the board starts on the side it is moving away from. With
  // direction 1 it begins at the left edge.
  direction_ = -direction_;
  CarpentryBoardController& hung = AddBoard(index, -direction_ * EdgeFor(width), width, material);
  RectTransform& place = *RectTransform::Of(hung);
  place.SetAnchoredPosition(place.AnchoredPosition() + Vector2{0, kDrop});
  hung.ShowCrane();
  return hung;
}

float CarpentryController::EdgeFor(float width) const {
  // Half the window, less the sideways shift of the site, plus half the board. In a window 1920
  // wide with a shift of 200, a board of 300 turns up at 960 - 200 + 150 = 910 from the site's
  // middle.
  return site->ParentRect()->Width() / 2 - std::abs(site->AnchoredPosition().x) + width / 2;
}

Task CarpentryController::AddCarpentryBoard(bool isFirstOfLevel) {
  // The hosts finish talking before the board appears.
  co_await Teach(isFirstOfLevel);
  // The board isn't counted until it is dropped, hence the + 1. The wood alternates between two
  // neighbours within a level: variety 4 gives board_4 and board_0.
  current_ = &HangBoard(stack_.Count() + 1, stack_.Top().width, Wood(woodVariety_ + stack_.Count() % 2));
  // Set last, because OnUpdate and the pointer methods use current_ as soon as this is true.
  isTravelling_ = true;
}

// The crane lays it down by itself.
Task CarpentryController::AddMilestoneBoard() {
  // The stack counts the board before it is seen, so its index is Count() here, without the + 1 of
  // a normal board. isTravelling_ stays false, which keeps the player from dropping it.
  stack_.AddMilestone();
  CarpentryBoardController& wide = HangBoard(stack_.Count(), stack_.Top().width, "board_milestone");
  wide.SetCraneLight(Light::Red);
  constexpr float kOver = 0.12f;  // hangs over on each side, and throws no shadow there
  wide.shade->SetAnchors({kOver, 0}, {1 - kOver, 0});
  const float center = stack_.Top().center, speed = kBaseSpeed * tables_.MilestoneSpeed(CurrentLevel());
  // Stops when no more than one frame's step is left, so the board can't overshoot; the rest is
  // closed by setting the center.
  while ((center - wide.Center()) * direction_ > speed * Clock::Delta()) {
    wide.SetCenter(wide.Center() + direction_ * speed * Clock::Delta());
    co_await NextFrame();
  }
  wide.SetCenter(center);
  wide.MoveCraneAway(direction_);
  co_await wide.Fall(MiddleOf(stack_.Count()));
  Landed(wide);
  StartTask(AddCarpentryBoard(true));
}

float CarpentryController::Away() const {
  // Measured in first widths, not in the width of the present board, so the zone for dropping
  // stays the same size when boards get narrow.
  return std::abs(current_->Center() - stack_.Top().center) / kFirstWidth;
}

// Fast until it comes near the stack; the wider the window, the faster, so that nobody waits longer for it.
void CarpentryController::MoveBoard() {
  const float wide = site->ParentRect()->Width() / 1920;
  // At a width of 1920 the factor is 1 up to a distance of 1.2, 2.25 at 1.45, and 3.5 from 1.7 on.
  // The window's width enters squared: at 3840 it reaches 11.
  const float hurry = 1 + 2.5f * wide * wide * std::clamp(2 * (Away() - kNear), 0.0f, 1.0f);
  float x = current_->Center() + direction_ * speed_ * hurry * Clock::Delta();
  const float edge = EdgeFor(current_->Width());
  // Past the far edge it starts again at the other one, still in the same direction.
  if (x * direction_ > edge) x = -direction_ * edge;
  current_->SetCenter(x);
}

void CarpentryController::OnPointerDown(const PointerEvent&) {
  if (!isTravelling_) return;
  heldDown_ = true;
  current_->SetCraneLight(Light::Yellow);
}

void CarpentryController::OnPointerUp(const PointerEvent& event) {
  // A release counts only after a press that was accepted while a board travelled.
  if (!std::exchange(heldDown_, false)) return;
  // A cancelled or far too early release costs nothing: the board travels on. In the first game
  // the same goes for an overlap below 0.7, so a beginner can't miss.
  if (event.IsCancelled() || Away() > kNear ||
      (IsFirstGame() && stack_.Overlap(current_->Center()) < kCoachedOverlap))
    return current_->SetCraneLight(Light::Green);
  // Cleared before the task starts, so that the board stands still and a second press can't drop
  // it again.
  isTravelling_ = false;
  tapIndicator->SetActive(false);
  current_->SetCraneLight(Light::Red);
  PlayUISound(UISoundType::TASK_CONFIRM_ALT);
  StartTask(CutCarpentryBoard());
}

Task CarpentryController::CutCarpentryBoard() {
  CarpentryBoardController& dropped = *current_;
  // A copy, because Drop replaces the top, and both the snap and the saw need the old one.
  const BoardStack::Board below = stack_.Top();
  if (GetProfileCurrency::superCarpentry) dropped.SetCenter(below.center);
  // The height is taken before Drop raises the count; afterwards the same formula would be one
  // board too high.
  const float center = dropped.Center(), height = MiddleOf(stack_.Count() + 1);
  const BoardStack::Landing landing = stack_.Drop(center);
  dropped.MoveCraneAway(direction_);
  if (landing == BoardStack::Landing::Missed) {
    // A miss hasn't changed the stack, so this is still the overlap with the old top. A board that
    // touches it lands first and then tips off; one beside it goes straight down.
    if (stack_.Overlap(center) > 0) co_await dropped.Fall(height);
    dropped.DropBoard(center > below.center ? 260 : -260);
    co_await Lose();
    co_return;
  }
  // The stack keeps the old center for a perfect landing, so the visible board is moved there too,
  // or small errors would show.
  if (landing == BoardStack::Landing::Perfect) dropped.SetCenter(below.center);
  co_await dropped.Fall(height);
  Landed(dropped);
  if (landing == BoardStack::Landing::Perfect) {
    dropped.ShowPerfectLanding();
    MiniGameAudioManager::Play(Sound::JIGSAW_SOLVED);
    PlayUISound(UISoundType::TASK_COMPLETE);
  } else {
    SawOff(dropped, below);
  }
  // The count already includes this board, so reaching the goal exactly wins the level.
  if (stack_.Count() < tables_.Goal(CurrentLevel())) {
    StartTask(AddCarpentryBoard(false));
    co_return;
  }
  if (IsLessonDue(0, 0)) {
    co_await Say(Host::Lisendra, Mood::EXCITED, "miniGame_carpentry_tutorial1_3");
    CompleteTutorial();
  }
  looksBack_ = CurrentLevel() == MaxLevel();
  CompleteLevel();
}

void CarpentryController::Landed(CarpentryBoardController& landed) {
  // MoveCamera lets this fade out and shakes the site with it.
  shake_ = 1;
  const Vector2 at = RectTransform::Of(landed)->AnchoredPosition();
  RectTransform::Of(*dust)->SetAnchoredPosition(at - Vector2{0, kHeight / 2});
  // The dust is as wide as the board on landing, before SawOff makes it narrower.
  dust->shapeSize.x = landed.Width();
  dust->Play();
  MiniGameAudioManager::Play(Sound::WOOD_LANDING);
  CounterText->SetText(ScoreWords(stack_.Count()));
}

// What hangs over falls off.
void CarpentryController::SawOff(CarpentryBoardController& landed, const BoardStack::Board& below) {
  const BoardStack::Board& kept = stack_.Top();
  const bool isRight = landed.Center() > below.center;
  // Both boards have the same width, so what hangs over on one side equals what the cut took away.
  // For a board of 200 dropped 50 to the right, the edge is at 100, the waste is 50 and the piece
  // has its center at 125.
  const float edge = isRight ? below.Right() : below.Left(), side = isRight ? 1.0f : -1.0f,
              waste = below.width - kept.width;
  landed.CutTo(kept.center, kept.width);
  auto* piece = Instantiate(*board->Owner(), board->Owner()->Parent())->Get<CarpentryBoardController>();
  piece->SetActive(true);
  const float height = RectTransform::Of(landed)->AnchoredPosition().y;
  piece->Place({edge + side * waste / 2, height}, waste, landed.Material());
  // The piece never enters boards_; it tumbles away and destroys itself.
  piece->DropBoard(side * 150);
  StartTask(PlaySaw({edge, height}));
}

Task CarpentryController::PlaySaw(Vector2 at) {
  constexpr float kTime = 0.42f, kLarge = 1, kTurns = 1400;
  RectTransform::Of(*sawdust)->SetAnchoredPosition(at);
  sawdust->Play();
  MiniGameAudioManager::Play(Sound::SLIDE);
  saw->SetActive(true);
  for (float time = 0; time < kTime; time += Clock::Delta()) {
    const float share = time / kTime, size = kLarge * (1 - share * share);
    // The saw comes down from about 90 units above the cut to 125 below it, and passes the height
    // of the cut after about 0.18 seconds.
    saw->SetAnchoredPosition(at + Vector2{0, 1.4f * kHeight * (1 - 2.4f * share)});
    saw->SetLocalEuler({0, 0, -kTurns * time});
    saw->SetLocalScale({size, size, 1});
    co_await NextFrame();
  }
  saw->SetActive(false);
}

Task CarpentryController::Lose() {
  MiniGameAudioManager::Play(Sound::WRONG_GUESS);
  co_await Seconds(0.5f);
  // The camera starts down only now, and the two seconds that follow leave time to see the stack
  // before the level is failed. isLost_ waits for the next StartLevel.
  isLost_ = looksBack_ = true;
  co_await Seconds(2);
  FailLevel();
}

// ---- For beginners

// What the hosts say before a board comes.
Task CarpentryController::Teach(bool isFirstOfLevel) {
  using enum Host;
  using enum Mood;
  // Counts what was laid since the start of the game, milestone boards included. The branches
  // exclude each other, so at most one line is spoken before a board.
  const int level = CurrentLevel(), boards = stack_.Count() - BoardStack::StartingBoardsCount;
  if (IsLessonDue(0, 0) && boards == 0) {
    co_await Say(Lisendra, SERIOUS, "miniGame_carpentry_tutorial1_1");
  } else if (IsLessonDue(0, 0) && boards == kCoached) {
    co_await Say(Corvane, TRIUMPH, "miniGame_carpentry_tutorial1_2");
  } else if (IsLessonDue(1, 1) && boards == 0) {
    co_await Say(Corvane, WOW, "miniGame_carpentry_tutorial2_1");
  } else if (isFirstOfLevel && IsLessonDue(1, 1) && level == 2) {
    co_await Say(Lisendra, TRIUMPH, "miniGame_carpentry_tutorial2_2");
    CompleteTutorial();
  } else if (isFirstOfLevel && IsLessonDue(2, 2) && level == 4) {
    co_await Say(Corvane, TRIUMPH, "miniGame_carpentry_increasedSpeed_1");
    CompleteTutorial();
  } else if (isFirstOfLevel && IsLessonDue(3, MaxTier()) && level == MaxLevel() + 1) {
    co_await Say(Lisendra, EXCITED, "miniGame_highScore_unlocked");
    CompleteTutorial();
  }
}

bool CarpentryController::IsFirstGame() const {
  // True at counts of 4, 5 and 6, that is, for the first three boards.
  return Record() && CurrentTier() == 0 && stack_.Count() < BoardStack::StartingBoardsCount + kCoached;
}

void CarpentryController::Coach() {
  constexpr float kCount = 0.5f;  // seconds
  const float overlap = stack_.Overlap(current_->Center());
  const float way =
      (stack_.Top().center - current_->Center()) * direction_ - (1 - kCoachedOverlap) * stack_.Top().width;
  // Counts down in half seconds, rounded up: 1.2 seconds to go give 2.4 and show 3.
  const int count = static_cast<int>(std::ceil(way / speed_ / kCount));
  std::string words;
  if (!heldDown_) {
    words = GameText("pressAndHold");
  } else if (overlap >= kCoachedOverlap) {
    words = GameText("release");
  } else if (count > 0 && count <= 3) {
    words = std::to_string(count);
  }
  tapIndicator->SetActive(!words.empty());
  // The text is set only when it differs, as this runs in each frame of the first boards.
  if (tapIndicatorText->GetText() != words) tapIndicatorText->SetText(words);
}

// ---- Each frame

void CarpentryController::OnUpdate() {
  if (isTravelling_) {
    MoveBoard();
    if (IsFirstGame()) Coach();
  }
  // Runs before the flag is placed, which needs this frame's camera_.
  MoveCamera();
  // Its flag is in sight before the goal itself is.
  goalFlag->SetAnchoredPosition({0, std::min(goalLine->AnchoredPosition().y, camera_ + kFlagInSight)});
}

// Up with the stack. At the end it goes down again, for a last look at all of it.
void CarpentryController::MoveCamera() {
  constexpr float kFollow = 4, kSettle = 7, kSky = 8000, kRound = 1600, kFar = 0.3f;
  constexpr Color kLow{0.66f, 0.87f, 0.95f, 1}, kHigh{0.36f, 0.45f, 0.80f, 1};
  // Keeps the stack's top at 450 above the lower edge once it is that high. Ten boards give 184 +
  // 682 - 450 = 416.
  const float wanted = looksBack_ ? 0 : std::max(0.0f, kGround + MiddleOf(stack_.Count()) - kEyeLevel);
  if (camera_ == wanted && shake_ == 0) return;
  camera_ += (wanted - camera_) * std::min(1.0f, kFollow * Clock::Delta());
  // The camera covers a share of the remaining way each frame and would hardly ever arrive. The
  // last half unit is skipped, so that the early return above can take effect.
  if (std::abs(wanted - camera_) < 0.5f) camera_ = wanted;
  // The shake runs from 1 to 0 in a seventh of a second and lowers the site by 7 units at most.
  shake_ = std::max(0.0f, shake_ - kSettle * Clock::Delta());
  site->SetAnchoredPosition({site->AnchoredPosition().x, kGround - camera_ - 7 * shake_});
  sky->SetColor(Lerp(kLow, kHigh, std::min(1.0f, camera_ / kSky)));
  for (size_t i = 0; i < cloud.size(); ++i) {
    // Clouds move at 0.3 of the camera's pace and come in again at the top after 1600 units. The
    // 100 rounds are added because std::fmod keeps the sign, and a negative height would break the
    // cycle.
    const float height = std::fmod(clouds_[i].y - kFar * camera_ + 100 * kRound, kRound);
    RectTransform::Of(*cloud[i])->SetAnchoredPosition({clouds_[i].x, height - 120});
  }
}

}  // namespace casmora
