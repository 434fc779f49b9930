#include "minigames/circuit/CircuitController.h"

#include "backend/CloudStorageDataManager.h"
#include "core/WhileAlive.h"
#include "hub/ManagerScript.h"
#include "minigames/frame/MiniGameAudioManager.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(CircuitController) {
  Field("grid", &CircuitController::grid);
  Field("frame", &CircuitController::frame);
  Field("piece", &CircuitController::piece);
  Field("levelClock", &CircuitController::levelClock);
}

namespace {

using Sound = MiniGameAudioManager::UISoundType;

constexpr float kSlide = 0.45f, kShineStep = 0.03f, kRim = 48;

}  // namespace

float CircuitController::DurationOf(int level) const {
  if (auto* hub = ManagerScript::S()) {
    const auto& seconds = hub->miniGamesManager->CircuitLevelDurations;
    if (auto found = seconds.find(level); found != seconds.end()) return static_cast<float>(found->second);
  }
  return static_cast<float>(CircuitBoard::LevelAt(level).seconds);
}

void CircuitController::PrepareLevel(int level) {
  frame->SetActive(false);
  duration_ = clock_.remaining = DurationOf(std::min(level, MaxLevel()));
}

// The backend chooses the board; the game has one of its own for each level.
void CircuitController::StartLevel(int level) {
  level = std::min(level, MaxLevel());
  const CircuitBoard::Level& own = CircuitBoard::LevelAt(level);
  auto build = [this, &own](const JSONObject& answer) {
    if (!board_.Build(answer.Get<int>("r"), answer.Get<int>("c"), answer.Text("board"))) {
      if (ManagerScript::S()) log::Error("Did not receive board string");
      board_.Build(own.rows, own.columns, own.pieces);
    }
    board_.Scatter(Random::Shuffles());
    ShowBoard();
  };
  if (!ManagerScript::S()) return build({});
  CloudStorageDataManager::CM_GetCircuitMiniGameBoard(level, WhileAlive(this, build));
}

void CircuitController::ShowBoard() {
  frame->SetActive(true);
  FitPieces();
  piece.Fill(static_cast<size_t>(board_.Size()), [this](CircuitPieceController& one, size_t index) {
    const int cell = static_cast<int>(index);
    one.Owner()->name = "piece" + std::to_string(cell);
    one.Setup(board_.At(cell), board_.Turns(cell));
    SetTap(*one.button, [this, cell] { PieceTapped(cell); });
  });
  ShowPower();
  StartTask(SlideIn());
}

void CircuitController::FitPieces() {
  const RectTransform& area = *frame->ParentRect();
  const auto across = static_cast<float>(board_.Columns()), down = static_cast<float>(board_.Rows());
  const float side = std::floor(std::min((area.Width() - kRim) / across, (area.Height() - kRim) / down));
  grid->SetColumns(board_.Columns());
  grid->SetCellSize({side, side});
  frame->SetSizeDelta({side * across + kRim, side * down + kRim});
}

Task CircuitController::SlideIn() {
  MiniGameAudioManager::Play(Sound::SLIDE);
  const float from = frame->ParentRect()->Height() * 1.5f;
  for (float time = 0; time < kSlide; time += Clock::Delta()) {
    const float left = 1 - time / kSlide;
    frame->SetAnchoredPosition({0, from * left * left * left});
    co_await NextFrame();
  }
  frame->SetAnchoredPosition({0, 0});
  MiniGameAudioManager::Play(Sound::WOOD_LANDING);
  clock_.isRunning = true;
}

// ---- Play

void CircuitController::PieceTapped(int cell) {
  if (!clock_.isRunning || !board_.CanTurn(cell)) return;
  board_.Turn(cell);
  piece[static_cast<size_t>(cell)]->Turn();
  ShowPower();
  MiniGameAudioManager::Play(Sound::CIRCUIT_ROTATE);
  if (board_.IsPowered(cell)) MiniGameAudioManager::Play(Sound::CIRCUIT_FLOW);
  if (board_.IsSolved()) StartTask(Solve());
}

void CircuitController::ShowPower() {
  for (int cell = 0; cell < board_.Size(); ++cell)
    piece[static_cast<size_t>(cell)]->ChargeWire(board_.IsPowered(cell));
}

// The light runs from the source to the bulbs.
Task CircuitController::Solve() {
  clock_.isRunning = false;
  int farthest = 0;
  for (int cell = 0; cell < board_.Size(); ++cell) {
    if (!board_.IsPowered(cell)) continue;
    piece[static_cast<size_t>(cell)]->Shine(kShineStep * static_cast<float>(board_.Distance(cell)));
    farthest = std::max(farthest, board_.Distance(cell));
  }
  co_await Seconds(kShineStep * static_cast<float>(farthest));
  MiniGameAudioManager::Play(Sound::CIRCUIT_SOLVED);
  CompleteLevel();
}

void CircuitController::OnUpdate() {
  if (clock_.Pass(Clock::Delta())) FailLevel();
  levelClock->Show(clock_.remaining, duration_);
}

}  // namespace casmora
