#include "minigames/jigsaw/JigsawPuzzleController.h"

#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"
#include "minigames/frame/MiniGameAudioManager.h"

namespace casmora {

DESCRIBE(JigsawPuzzleController) {
  Field("sprites", &JigsawPuzzleController::sprites);
  Field("frame", &JigsawPuzzleController::frame);
  Field("goalFrame", &JigsawPuzzleController::goalFrame);
  Field("goal", &JigsawPuzzleController::goal);
  Field("piece", &JigsawPuzzleController::piece);
  Field("levelClock", &JigsawPuzzleController::levelClock);
}

namespace {

using Sound = MiniGameAudioManager::UISoundType;

constexpr float kTap = 10, kRim = 48, kGap = 6, kGoalWidth = 232, kGoalRim = 28, kAdmire = 0.5f;

SpritePtr PictureOf(const std::string& name) {
  auto* hub = ManagerScript::S();
  return hub ? hub->assetManager->GetAnnouncementSprites(name) : Assets::FindSprite(name);
}

}  // namespace

void JigsawPuzzleController::PrepareLevel(int level) {
  frame->SetActive(false);
  goalFrame->SetActive(false);
  level = std::min(level, MaxLevel());
  duration_ = static_cast<float>(SlidingBoard::LayoutOf(level).seconds);
  if (auto* hub = ManagerScript::S()) {
    const auto& seconds = hub->miniGamesManager->JigsawLevelDurations;
    if (auto found = seconds.find(level); found != seconds.end())
      duration_ = static_cast<float>(found->second);
  }
  clock_.remaining = duration_;
}

void JigsawPuzzleController::StartLevel(int level) {
  level = std::min(level, MaxLevel());
  hasTurned_ = SlidingBoard::LayoutOf(level).turned > 0;
  board_.Mix(level, Random::Shuffles());
  frame->SetActive(true);
  goalFrame->SetActive(true);
  FitBoard();
  piece.Fill(static_cast<size_t>(board_.Size()), [this](JigsawPuzzlePieceController& one, size_t index) {
    const int tile = static_cast<int>(index);
    one.Owner()->name = "tile" + std::to_string(tile);
    one.SetActive(tile != board_.TileAt(board_.Empty()));
    RectTransform::Of(one)->SetSizeDelta({side_ - kGap, side_ - kGap});
    one.Place(PlaceOf(board_.CellOf(tile)), board_.Turns(tile));
    one.released.RemoveAll();
    one.released.Add([this, tile](const Vector2& movement) { Released(tile, movement); });
  });
  ShowPicture(PictureOf(sprites[texIndex++ % sprites.size()]));
  MiniGameAudioManager::Play(Sound::WOOD_LANDING);
  StartTask(Begin());
}

// What the hosts say before a level.
Task JigsawPuzzleController::Begin() {
  using enum HostTalk::Host;
  using enum HostTalk::Mood;
  if (IsLessonDue(0, 0)) {
    co_await Say(Lisendra, EXPLAINING, "miniGame_jigsawPuzzle_tutorial1_1");
    co_await Say(Corvane, EXPLAINING, "miniGame_jigsawPuzzle_tutorial1_2");
    co_await Say(Lisendra, HAPPY, "miniGame_jigsawPuzzle_tutorial1_3");
    co_await Say(Corvane, EXPLAINING, "miniGame_jigsawPuzzle_tutorial1_4");
  } else if (IsLessonDue(1, 0) && hasTurned_) {
    co_await Say(Lisendra, SERIOUS, "miniGame_jigsawPuzzle_rotatingPieces_1");
    co_await Say(Corvane, SERIOUS, "miniGame_jigsawPuzzle_rotatingPieces_2");
    CompleteTutorial();
  }
  clock_.isRunning = true;
}

void JigsawPuzzleController::FitBoard() {
  const RectTransform& area = *frame->ParentRect();
  const auto across = static_cast<float>(board_.Columns()), down = static_cast<float>(board_.Rows());
  side_ = std::floor(std::min((area.Width() - kRim) / across, (area.Height() - kRim) / down));
  frame->SetSizeDelta({side_ * across + kRim, side_ * down + kRim});
  goalFrame->SetSizeDelta({kGoalWidth + kGoalRim, kGoalWidth * down / across + kGoalRim});
}

// The middle of the picture, as wide as the board is.
void JigsawPuzzleController::ShowPicture(const SpritePtr& picture) {
  if (!picture) return log::Error("There is no picture for the puzzle");
  const Vector2 sheet = {static_cast<float>(picture->texture->Width()),
                         static_cast<float>(picture->texture->Height())};
  const auto across = static_cast<float>(board_.Columns()), down = static_cast<float>(board_.Rows());
  const float tile = std::min(picture->area.width / across, picture->area.height / down);
  const float left = picture->area.x + (picture->area.width - tile * across) / 2;
  const float bottom = picture->area.y + (picture->area.height - tile * down) / 2;
  auto part = [&](float column, float row, float width, float height) {
    return Rect{(left + column * tile) / sheet.x, (bottom + row * tile) / sheet.y, width * tile / sheet.x,
                height * tile / sheet.y};
  };
  goal->SetTexture(picture->texture);
  goal->SetPart(part(0, 0, across, down));
  for (int i = 0; i < board_.Size(); ++i) {
    RawImage& image = *piece[static_cast<size_t>(i)]->picture;
    image.SetTexture(picture->texture);
    image.SetPart(part(static_cast<float>(i % board_.Columns()),
                       down - 1 - static_cast<float>(i / board_.Columns()), 1, 1));
  }
}

Vector2 JigsawPuzzleController::PlaceOf(int cell) const {
  const auto column = static_cast<float>(cell % board_.Columns()),
             row = static_cast<float>(cell / board_.Columns());
  return {(column + 0.5f - static_cast<float>(board_.Columns()) / 2) * side_,
          (static_cast<float>(board_.Rows()) / 2 - row - 0.5f) * side_};
}

// ---- Play

// A tap turns a tile where tiles are turned, and else slides it. A swipe slides it towards the gap.
void JigsawPuzzleController::Released(int tile, const Vector2& movement) {
  if (!clock_.isRunning) return;
  if (movement.Length() >= kTap) {
    const Vector2 way = PlaceOf(board_.Empty()) - PlaceOf(board_.CellOf(tile));
    const bool isAcross = std::abs(movement.x) > std::abs(movement.y);
    if ((isAcross ? movement.x * way.x : movement.y * way.y) > 0) Slide(tile);
  } else if (hasTurned_) {
    board_.Turn(tile);
    piece[static_cast<size_t>(tile)]->Turn();
    MiniGameAudioManager::Play(Sound::JIGSAW_ROTATE);
  } else {
    Slide(tile);
  }
  if (board_.IsSolved()) StartTask(Finish());
}

void JigsawPuzzleController::Slide(int tile) {
  const int gap = board_.Empty();
  if (!board_.Slide(board_.CellOf(tile))) return;
  piece[static_cast<size_t>(tile)]->MoveTo(PlaceOf(gap));
  MiniGameAudioManager::Play(Sound::SLIDE);
}

// The missing tile completes the picture.
Task JigsawPuzzleController::Finish() {
  clock_.isRunning = false;
  co_await Seconds(kAdmire / 2);
  JigsawPuzzlePieceController& last = *piece[static_cast<size_t>(board_.TileAt(board_.Empty()))];
  last.SetActive(true);
  last.Place(PlaceOf(board_.Empty()), 0);
  for (size_t i = 0; i < piece.size(); ++i) RectTransform::Of(*piece[i])->SetSizeDelta({side_, side_});
  MiniGameAudioManager::Play(Sound::JIGSAW_SOLVED);
  co_await Seconds(kAdmire);
  if (IsLessonDue(0, 0)) {
    co_await Say(HostTalk::Host::Corvane, HostTalk::Mood::TRIUMPH, "miniGame_jigsawPuzzle_tutorial1_6");
    CompleteTutorial();
  }
  CompleteLevel();
}

void JigsawPuzzleController::OnUpdate() {
  if (clock_.Pass(PlayTime())) FailLevel();
  levelClock->Show(clock_.remaining, duration_);
}

}  // namespace casmora
