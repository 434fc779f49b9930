/*
 * Runs a puzzle against the clock in which taps turn wires until power reaches all bulbs. The
 * state is in board_ and the pieces only show it, so ShowPower has to follow each turn and each
 * new board. StartLevel takes a board from the backend, the built-in table or a lesson, ShowBoard
 * lays it out, and Begin or Teach slides it in and starts the clock. The running clock is also
 * what lets taps count, apart from the one a lesson asks for. Solve stops it, lets the light run
 * and completes the level, while OnUpdate keeps time and moves the sparks.
 */
#include "minigames/circuit/CircuitController.h"

#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "minigames/MiniGamesManager.h"
#include "minigames/frame/MiniGameAudioManager.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(CircuitController) {
  Field("grid", &CircuitController::grid);
  Field("frame", &CircuitController::frame);
  Field("piece", &CircuitController::piece);
  Field("spark", &CircuitController::spark);
  Field("triumph", &CircuitController::triumph);
  Field("levelClock", &CircuitController::levelClock);
}

namespace {

using Sound = MiniGameAudioManager::UISoundType;

constexpr float kShineStep = 0.03f, kRim = 64;
constexpr float kFoot = 36, kFootOfLesson = 276;   // below the board; there the hosts talk
constexpr float kSparkPace = 3.2f, kSparkGap = 2;  // tiles a second; from one spark to the next

constexpr std::array<std::string_view, 2> kTiles = {"#FFF1D6", "#BFF0DF"};  // like a chessboard
constexpr std::string_view kPowered = "#FFEC9C";

// Where a spark is between the middle of a tile and its sides, each of them 0.5 away.
Vector2 OnWire(CircuitBoard::Piece piece, int entry, int exit, float along) {
  // In the order of the board's sides, clockwise from the left, with y upward.
  constexpr std::array<Vector2, 4> kSides = {Vector2{-0.5f, 0}, {0, 0.5f}, {0.5f, 0}, {0, -0.5f}};
  const Vector2 from = entry < 0 ? Vector2() : kSides[static_cast<size_t>(entry)],
                to = kSides[static_cast<size_t>(exit)];
  const float left = 1 - along;
  // A curve that bends toward the middle without touching it: halfway from left to top the spark
  // is at (−0.125, 0.125).
  if (piece == CircuitBoard::Piece::Arc) return from * (left * left) + to * (along * along);
  // Straight to the middle in the first half, then out to the exit. At a source there is no entry,
  // so the spark waits in the middle until along passes 0.5.
  return from * std::max(left - along, 0.0f) + to * std::max(along - left, 0.0f);
}

void SetFoot(RectTransform& area, float height) {
  area.SetOffsetMin({area.OffsetMin().x, height});
}

// The hosts have boards of their own, where one tap shows what a piece is for.
struct Lesson {
  int level;
  CircuitBoard::Level board;
  std::vector<std::pair<int, int>> turns;  // of cells that must not lie by chance
  int cell;                                // to be tapped
  std::vector<std::pair<Hosts::Character, const char*>> lines;
  const char *hint, *praise;
};

const std::vector<Lesson>& Lessons() {
  using enum Hosts::Character;
  // The fixed turns make sure what the tap does. In the first lesson, tapping cell 5 leads power
  // from the source at 10 through 5, 0, 1 and 2. Cell 3 stands upright, so the bulb at 4 stays
  // dark and the player still has a level to solve.
  static const std::vector<Lesson> lessons = {{1,
                                               {4, 5, 30, "LIIIWILIILBILIIIILII"},
                                               {{0, 1}, {1, 0}, {2, 0}, {3, 1}, {5, 0}},
                                               5,
                                               {{Corvane, "miniGame_circuit_tutorial1_1"},
                                                {Lisendra, "miniGame_circuit_tutorial1_2"},
                                                {Corvane, "miniGame_circuit_tutorial1_3"}},
                                               "miniGame_circuit_label1",
                                               "miniGame_circuit_tutorial1_4"},
                                              {5,
                                               {6, 7, 50, "LILITIWILILIIIILILXILCILIIILLIIILIIILIILLI"},
                                               {{4, 3}},
                                               4,
                                               {{Corvane, "miniGame_circuit_additionalEndpoint_1"},
                                                {Lisendra, "miniGame_circuit_additionalEndpoint_2"}},
                                               "miniGame_circuit_label2",
                                               "miniGame_circuit_additionalEndpoint_3"}};
  return lessons;
}

}  // namespace

// The backend's seconds go before those of the built-in table, which also serves levels the
// backend doesn't list.
float CircuitController::DurationOf(int level) const {
  if (GameRuns()) {
    const auto& seconds = The<MiniGamesManager>().CircuitLevelDurations;
    if (auto found = seconds.find(level); found != seconds.end()) return static_cast<float>(found->second);
  }
  return static_cast<float>(CircuitBoard::LevelAt(level).seconds);
}

// The old board leaves downward, and the clock is filled but not started, so the full time shows
// before play.
void CircuitController::PrepareLevel(int level) {
  if (frame->Owner()->IsActiveSelf()) StartTask(SlideOut(frame, {0, -Away()}));
  duration_ = clock_.remaining = DurationOf(std::min(level, MaxLevel()));
}

// The backend chooses the board; the game has one of its own for each level.
void CircuitController::StartLevel(int level) {
  level = std::min(level, MaxLevel());
  for (size_t i = 0; i < Lessons().size(); ++i)
    if (IsLessonDue(static_cast<int>(i), 0) && level == Lessons()[i].level) return StartLesson(i);
  const CircuitBoard::Level& own = CircuitBoard::LevelAt(level);
  // Used for an answer, a failed request and a game without backend alike. Build refuses letters
  // that don't fit, say 19 for 4 rows of 5, and then the level's own board takes their place. That
  // one lies in a static table, so the reference outlives this call.
  auto build = [this, &own](const JSONObject& answer) {
    if (!board_.Build(answer.Get<int>("r"), answer.Get<int>("c"), answer.Text("board"))) {
      if (GameRuns()) log::Error("Did not receive board string");
      board_.Build(own.rows, own.columns, own.pieces);
    }
    board_.Scatter(Random::Shuffles());
    ShowBoard();
    StartTask(Begin());
  };
  if (!GameRuns()) return build({});
  CloudStorageDataManager::CM_GetCircuitMiniGameBoard(level, WhileAlive(this, build),
                                                      WhileAlive(this, [build] { build({}); }));
}

void CircuitController::ShowBoard() {
  // Takes away the lamp lights of the level before.
  triumph.Fill(std::vector<Vector2>(), [](Object&, const Vector2&) {});
  FitPieces();
  piece.Fill(static_cast<size_t>(board_.Size()), [this](CircuitPieceController& one, size_t index) {
    const int cell = static_cast<int>(index);
    one.Owner()->name = "piece" + std::to_string(cell);
    one.Setup(board_.At(cell), board_.Turns(cell));
    SetTap(*one.button, [this, cell] { PieceTapped(cell); });
  });
  // Comes after Setup, because ChargeWire looks at the kind of piece that Setup stores.
  ShowPower();
}

void CircuitController::FitPieces() {
  const RectTransform& area = *frame->ParentRect();
  const auto across = static_cast<float>(board_.Columns()), down = static_cast<float>(board_.Rows());
  // The tighter direction decides. An area of 700 by 900 with 5 columns and 4 rows allows 127.2
  // across and 209 down, so tiles are 127 and the frame is 699 by 572.
  const float side = std::floor(std::min((area.Width() - kRim) / across, (area.Height() - kRim) / down));
  grid->SetColumns(board_.Columns());
  grid->SetCellSize({side, side});
  frame->SetSizeDelta({side * across + kRim, side * down + kRim});
}

Task CircuitController::Begin() {
  co_await SlideIn(frame, {0, Away()});
  // Taps are ignored until this is set, so nobody turns a wire on a board that is still sliding.
  clock_.isRunning = true;
}

float CircuitController::Away() const {
  return 1.5f * frame->ParentRect()->Height();
}

void CircuitController::StartLesson(size_t number) {
  const Lesson& lesson = Lessons()[number];
  board_.Build(lesson.board.rows, lesson.board.columns, lesson.board.pieces);
  board_.Scatter(Random::Shuffles());
  // After Scatter, which would undo these turns. They are made one quarter at a time, because Turn
  // is the board's only way to set them and keep the power right.
  for (const auto& [cell, turns] : lesson.turns)
    while (board_.Turns(cell) != turns) board_.Turn(cell);
  SetFoot(*frame->ParentRect(), kFootOfLesson);
  ShowBoard();
  StartTask(Teach(number));
}

Task CircuitController::Teach(size_t number) {
  const Lesson& lesson = Lessons()[number];
  co_await SlideIn(frame, {0, Away()});
  for (const auto& [host, line] : lesson.lines) co_await Say(host, Mood::EXPLAINING, line);
  // Set only after the hosts have spoken, so the cell can't be tapped earlier. PieceTapped puts it
  // back to −1, which ends the wait in Guide.
  lessonCell_ = lesson.cell;
  co_await Guide([&] { return piece[static_cast<size_t>(lesson.cell)]; }, {}, lesson.hint,
                 [this] { return lessonCell_ < 0; });
  co_await Seconds(0.6f);
  co_await Say(Host::Lisendra, Mood::EXCITED, lesson.praise);
  constexpr float kGrows = 0.2f;
  for (float time = 0; time < kGrows; time += Clock::Delta()) {
    // Falls from 1 to 0, and its square makes the board grow fast at first and settle gently.
    // Halfway, 0.25 of the way is left and the foot is 96.
    const float left = 1 - time / kGrows;
    SetFoot(*frame->ParentRect(), Lerp(kFoot, kFootOfLesson, left * left));
    FitPieces();
    co_await NextFrame();
  }
  // The loop stops short of the exact end, so the last size is set here.
  SetFoot(*frame->ParentRect(), kFoot);
  FitPieces();
  CompleteTutorial();
  clock_.isRunning = true;
  // The scattered wires may already be solved after the lesson's tap. PieceTapped didn't call
  // Solve then, as the clock stood still, and without this the player would have to break the
  // board first.
  if (board_.IsSolved()) StartTask(Solve());
}

// ---- Play

void CircuitController::PieceTapped(int cell) {
  // Outside a lesson lessonCell_ is −1 and matches no cell, so only the clock lets taps through.
  if (!(clock_.isRunning || cell == lessonCell_) || !board_.CanTurn(cell)) return;
  lessonCell_ = -1;
  board_.Turn(cell);
  piece[static_cast<size_t>(cell)]->Turn();
  ShowPower();
  MiniGameAudioManager::Play(Sound::CIRCUIT_ROTATE);
  if (board_.IsPowered(cell)) MiniGameAudioManager::Play(Sound::CIRCUIT_FLOW);
  if (board_.IsSolved() && clock_.isRunning) StartTask(Solve());
}

void CircuitController::ShowPower() {
  for (int cell = 0; cell < board_.Size(); ++cell) {
    CircuitPieceController& one = *piece[static_cast<size_t>(cell)];
    // Row plus column, odd or even: cell 7 of 5 columns is in row 1, column 2, and gets the second
    // color.
    const auto kind = static_cast<size_t>(cell / board_.Columns() + cell % board_.Columns()) % kTiles.size();
    one.ChargeWire(board_.IsPowered(cell));
    one.tile->SetColor(*Color::Parse(board_.IsPowered(cell) ? kPowered : kTiles[kind]));
  }
}

// They run from the source as far as the power comes.
void CircuitController::ShowSparks() {
  std::vector<Vector2> places;  // in tiles, from the upper left corner
  for (int cell = 0; cell < board_.Size(); ++cell) {
    if (!board_.IsPowered(cell)) continue;
    // Each tile finds its own spark from the time and its distance. If the sparks have run 5.5
    // tiles, distance 3 gives 1.25 and along 0.5, while distance 4 gives 0.75 and along 1.5, which
    // is past its tile. Rounding down keeps this right for tiles farther away than the sparks have
    // run.
    const double way = (kSparkPace * Clock::Seconds() - board_.Distance(cell)) / kSparkGap;
    const auto along = static_cast<float>(kSparkGap * (way - std::floor(way)));
    if (along >= 1) continue;
    const Vector2 middle = {static_cast<float>(cell % board_.Columns()) + 0.5f,
                            -static_cast<float>(cell / board_.Columns()) - 0.5f};
    for (int side = 0; side < 4; ++side)
      if (side != board_.Entry(cell) && board_.IsOpen(cell, side))
        places.push_back(middle + OnWire(board_.At(cell), board_.Entry(cell), side, along));
  }
  spark.Fill(places, [this](Object& one, const Vector2& place) {
    RectTransform::Of(&one)->SetAnchoredPosition(place * grid->CellSize().x);
  });
}

// The light runs from the source to the bulbs.
Task CircuitController::Solve() {
  // First of all, so that no tap can change the board while the light runs.
  clock_.isRunning = false;
  int farthest = 0;
  for (int cell = 0; cell < board_.Size(); ++cell) {
    if (!board_.IsPowered(cell)) continue;
    piece[static_cast<size_t>(cell)]->Shine(kShineStep * static_cast<float>(board_.Distance(cell)));
    farthest = std::max(farthest, board_.Distance(cell));
  }
  // Waits until the farthest powered tile begins to shine, dead ends included: 0.36 seconds for a
  // distance of 12.
  co_await Seconds(kShineStep * static_cast<float>(farthest));
  MiniGameAudioManager::Play(Sound::CIRCUIT_SOLVED);
  ShowTriumph();
  CompleteLevel();
}

// Each lamp lights the board and the room from its tile.
void CircuitController::ShowTriumph() {
  const float side = grid->CellSize().x;
  std::vector<Vector2> places;
  for (int cell = 0; cell < board_.Size(); ++cell)
    if (board_.At(cell) == CircuitBoard::Piece::End)
      places.push_back(Vector2{static_cast<float>(cell % board_.Columns()) + 0.5f,
                               -static_cast<float>(cell / board_.Columns()) - 0.5f} *
                       side);
  triumph.Fill(places, [side](Object& one, const Vector2& place) {
    RectTransform::Of(&one)->SetAnchoredPosition(place);
    RectTransform::Of(&one)->SetSizeDelta({side, side});
  });
}

void CircuitController::OnUpdate() {
  if (clock_.Pass(PlayTime())) FailLevel();
  levelClock->Show(clock_.remaining, duration_);
  // Sparks move with time and are placed anew each frame; the wires change only when ShowPower is
  // called.
  ShowSparks();
}

}  // namespace casmora
