/*
 * Runs a picture puzzle whose square tiles are slid through one gap and, on some levels, also
 * turned by taps. The board knows where each tile lies and how it is turned; the pieces show it,
 * so a move changes the board first, then the piece, the gap and the cuts. StartLevel mixes,
 * measures and fills the board, and Begin slides it in, lets the hosts teach and starts the clock.
 * Taps and swipes pass MayMove and end in CheckSolved, which starts Finish. Meanwhile OnUpdate
 * moves the time and the goal.
 */
#include "minigames/jigsaw/JigsawPuzzleController.h"

#include "core/Engine.h"
#include "core/The.h"
#include "hub/Pictures.h"
#include "minigames/MiniGamesManager.h"
#include "minigames/frame/MiniGameAudioManager.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(JigsawPuzzleController) {
  Field("sprites", &JigsawPuzzleController::sprites);
  Field("frame", &JigsawPuzzleController::frame);
  Field("goalFrame", &JigsawPuzzleController::goalFrame);
  Field("goal", &JigsawPuzzleController::goal);
  Field("gap", &JigsawPuzzleController::gap);
  Field("gapShape", &JigsawPuzzleController::gapShape);
  Field("missing", &JigsawPuzzleController::missing);
  Field("sheen", &JigsawPuzzleController::sheen);
  Field("alive", &JigsawPuzzleController::alive);
  Field("life", &JigsawPuzzleController::life);
  Field("piece", &JigsawPuzzleController::piece);
  Field("levelClock", &JigsawPuzzleController::levelClock);
}

namespace {

using Sound = MiniGameAudioManager::UISoundType;

// Pieces and gap are made smaller than a cell by kGap, and the same number goes to CutPieces, so
// that the knobs keep that distance too.
constexpr float kRim = 64, kGap = 12, kGoalWidth = 440, kGoalRim = 68, kGoalCloser = 1.9f,
                kBeside = 352,  // free to the right of the board
    kFootOfLesson = 84,         // below the board; there the hints lie
    kGoalPace = 14, kJumpStep = 0.05f, kSettle = 0.2f, kAdmire = 0.8f, kCloser = 1.06f, kJumps = 0.12f;

// The hosts have boards of their own, where they know what to do first.
struct Lesson {
  int level, missing;
  std::vector<int> slides;  // of cells
  int turned;               // a tile that one more turn puts right
};
// After the slides of the first lesson the four cells hold tile 1, the gap, tile 0 and tile 3.
// Tile 1 and then tile 0 therefore go home, which is the order in which Teach asks for them.
// Whoever changes the slides must change Teach as well. In the second lesson tile 1 keeps its own
// cell and is merely turned.
const std::array<Lesson, 2> kLessons = {{{1, 2, {0, 1}, -1}, {6, 0, {3, 4, 7}, 1}}};

SpritePtr PictureOf(const std::string& name) {
  return GameRuns() ? Pictures::GetLargeImages(name) : Assets::FindSprite(name);
}

}  // namespace

void JigsawPuzzleController::SetUp() {
  // Shuffled once for the visit; StartLevel then walks through the list, so no entry comes again
  // before all others were shown.
  Random::Shuffles().Shuffle(sprites);
  SetTap(*goalFrame->Get<Button>(), [this] { isGoalClose_ = !isGoalClose_; });
  PrepareLevel(1);
}

// Sets the clock to the full time without starting it, so that the level's time can be seen before
// play. The alert and the close goal of the level before are taken back here.
void JigsawPuzzleController::PrepareLevel(int level) {
  if (frame->Owner()->IsActiveSelf()) StartTask(SlideOut(frame, {-Away(), 0}));
  goalFrame->SetActive(false);
  isGoalClose_ = isAlerted_ = false;
  level = std::min(level, MaxLevel());
  duration_ = static_cast<float>(SlidingBoard::LayoutOf(level).seconds);
  if (GameRuns()) {
    // While the game runs, the manager's duration replaces that of the layout; a level that it
    // doesn't list keeps the layout's.
    const auto& seconds = The<MiniGamesManager>().JigsawLevelDurations;
    if (auto found = seconds.find(level); found != seconds.end())
      duration_ = static_cast<float>(found->second);
  }
  clock_.remaining = duration_;
}

// The order matters: the board must be mixed before FitBoard can read its rows and columns, and
// side_ must be known before the pieces are sized and placed. The cuts need the angles that Place
// has set.
void JigsawPuzzleController::StartLevel(int level) {
  level = std::min(level, MaxLevel());
  hasTurned_ = SlidingBoard::LayoutOf(level).turned > 0;
  Mix(level);
  sheen->SetActive(false);
  alive->SetActive(false);
  goalFrame->SetActive(true);
  FitBoard();
  // A piece stands for the same tile all through the level, whatever its cell. The one whose
  // number lies in the empty cell is hidden until Finish.
  piece.Fill(static_cast<size_t>(board_.Size()), [this](JigsawPuzzlePieceController& one, size_t index) {
    const int tile = static_cast<int>(index);
    one.Owner()->name = "tile" + std::to_string(tile);
    one.SetActive(tile != board_.TileAt(board_.Empty()));
    RectTransform::Of(one)->SetSizeDelta({side_ - kGap, side_ - kGap});
    one.Place(PlaceOf(board_.CellOf(tile)), board_.Turns(tile));
    // The pieces may have served a level before; without the removal one tap would be answered
    // twice.
    one.tapped.RemoveAll();
    one.tapped.Add([this, tile] { Tapped(SeenUnderFinger(tile)); });
    one.swiped.RemoveAll();
    one.swiped.Add([this, tile](const Vector2& movement) { Swiped(SeenUnderFinger(tile), movement); });
  });
  CutPieces(kGap);
  // The list must not be empty, as the index is taken modulo its size. The same name also chooses
  // the child of life that belongs to the picture.
  const std::string& picture = sprites[texIndex++ % sprites.size()];
  ShowPicture(PictureOf(picture));
  for (Object* part : life->Owner()->Children())
    if (part->name.starts_with("puzzle_")) part->SetActive(part->name == picture);
  StartTask(Begin());
}

// Whether the hosts play along.
bool JigsawPuzzleController::IsLesson(size_t number) const {
  return IsLessonDue(static_cast<int>(number), 0) && CurrentLevel() == kLessons[number].level;
}

// A due lesson lays its fixed board and leaves the dice alone; its slides name cells, not tiles.
void JigsawPuzzleController::Mix(int level) {
  for (size_t number = 0; number < kLessons.size(); ++number) {
    if (!IsLesson(number)) continue;
    const Lesson& lesson = kLessons[number];
    board_.Lay(level, lesson.missing);
    for (int cell : lesson.slides) board_.Slide(cell);
    // Three quarter turns, so that the one the player adds makes four, which counts as none. With
    // -1 the loop doesn't run.
    for (int turns = 0; lesson.turned >= 0 && turns < 3; ++turns) board_.Turn(lesson.turned);
    return;
  }
  board_.Mix(level, Random::Shuffles());
}

Task JigsawPuzzleController::Begin() {
  co_await SlideIn(frame, {Away(), 0});
  co_await Teach();
  // The last guided move of the first lesson solves the board and has started Finish already, so
  // the clock must not be set going again here.
  clock_.isRunning = !board_.IsSolved();  // the first lesson goes on to the end
}

// What the hosts say before a level.
Task JigsawPuzzleController::Teach() {
  using enum Host;
  using enum Mood;
  if (IsLesson(0)) {
    co_await Say(Lisendra, EXPLAINING, "miniGame_jigsawPuzzle_tutorial1_1");
    co_await Explain("goal/missing", Corvane, EXPLAINING, "miniGame_jigsawPuzzle_tutorial1_2");
    co_await Explain("levelClock/hourglass", Lisendra, HAPPY, "miniGame_jigsawPuzzle_tutorial1_3");
    co_await Say(Corvane, EXPLAINING, "miniGame_jigsawPuzzle_tutorial1_4");
    co_await LetMove(1, "miniGame_jigsawPuzzle_label1");
    co_await Say(Corvane, EXCITED, "miniGame_jigsawPuzzle_tutorial1_5");
    co_await LetMove(0, "miniGame_jigsawPuzzle_label2");
  } else if (IsLesson(1)) {
    const int turned = kLessons[1].turned;
    co_await Say(Lisendra, SERIOUS, "miniGame_jigsawPuzzle_rotatingPieces_1");
    // The other tiles are darkened to half while the player looks for the turned one, and get
    // their full light back afterwards.
    Dim(turned, 0.5f);
    co_await LetMove(turned, "miniGame_jigsawPuzzle_label3");
    Dim(turned, 1);
    co_await Say(Corvane, SERIOUS, "miniGame_jigsawPuzzle_rotatingPieces_2");
    CompleteTutorial();
  }
}

// All tiles but one.
void JigsawPuzzleController::Dim(int bright, float light) {
  for (int tile = 0; tile < board_.Size(); ++tile)
    if (tile != bright) piece[static_cast<size_t>(tile)]->picture->SetColor({light, light, light, 1});
}

// While the clock stands, MayMove lets just this tile through. A successful slide or a turn sets
// lessonTile_ to -1, and that ends the guiding; a refused slide leaves it as it is, so the player
// may try again.
Task JigsawPuzzleController::LetMove(int tile, const char* hint) {
  lessonTile_ = tile;
  std::optional<LessonTarget> goal;
  // A gap to point at makes sense only where a tap slides; where it turns, the tile itself is all
  // there is to show.
  if (!hasTurned_) goal = "frame/gap";
  co_await Guide([&] { return piece[static_cast<size_t>(tile)]; }, goal, hint,
                 [this] { return lessonTile_ < 0; });
  co_await Seconds(kAdmire);
}

// One and a half widths of the area: FitBoard never makes the frame wider than the area, so at
// 1000 units a shift of 1500 takes all of it past the edge.
float JigsawPuzzleController::Away() const {
  return 1.5f * frame->ParentRect()->Width();
}

void JigsawPuzzleController::FitBoard() {
  RectTransform& area = *frame->ParentRect();
  // Must come before the height is read below, since the foot kept for the hints makes the board
  // lower. Without a lesson it is set back to 0.
  area.SetOffsetMin({area.OffsetMin().x, IsLesson(0) || IsLesson(1) ? kFootOfLesson : 0});
  const auto across = static_cast<float>(board_.Columns()), down = static_cast<float>(board_.Rows());
  // The tighter of the two directions decides, so tiles stay square; rounding down keeps the frame
  // inside the area.
  side_ = std::floor(std::min((area.Width() - kRim) / across, (area.Height() - kRim) / down));
  // The goal's place counts from the right edge of the area. A frame 100 narrower than the area
  // leaves 50 more on that side: (352 - 50) / 2 = 151, and the goal's picture gets 2 * (352 - 151)
  // - 68 - 30 = 304 units. A frame that fills the area gives 176 and 254.
  frame->SetSizeDelta({side_ * across + kRim, side_ * down + kRim});
  // The goal stands in the middle of what is left on the right.
  goalPlace_ = (kBeside + (frame->Width() - area.Width()) / 2) / 2;
  const float width = std::min(kGoalWidth, 2 * (kBeside - goalPlace_) - kGoalRim - 30);
  goalFrame->SetSizeDelta({width + kGoalRim, width * down / across + kGoalRim});
}

// The middle of the picture, as wide as the board is.
void JigsawPuzzleController::ShowPicture(const SpritePtr& picture) {
  if (!picture) return log::Error("There is no picture for the puzzle");
  const Vector2 sheet = {static_cast<float>(picture->texture->Width()),
                         static_cast<float>(picture->texture->Height())};
  const auto across = static_cast<float>(board_.Columns()), down = static_cast<float>(board_.Rows());
  // The largest square that fits as often as needed; what is left over is cut off evenly on both
  // sides. For two by two tiles, an area of 900 by 600 gives squares of 300 and leaves out 150 at
  // the left and at the right.
  const float tile = std::min(picture->area.width / across, picture->area.height / down);
  const float left = picture->area.x + (picture->area.width - tile * across) / 2;
  const float bottom = picture->area.y + (picture->area.height - tile * down) / 2;
  auto part = [&](float column, float row, float width, float height) {
    return Rect{(left + column * tile) / sheet.x, (bottom + row * tile) / sheet.y, width * tile / sheet.x,
                height * tile / sheet.y};
  };
  goal->SetTexture(picture->texture);
  goal->SetPart(part(0, 0, across, down));
  // The number in the empty cell is the missing tile, and its own cell is where it belongs in the
  // goal. Cells count from the top and anchors from the bottom: tile 2 of two by two gets the
  // anchors 0, 0 to 0.5, 0.5.
  const int home = board_.TileAt(board_.Empty());
  const auto column = static_cast<float>(home % board_.Columns()),
             row = static_cast<float>(home / board_.Columns());
  missing->SetAnchors({column / across, 1 - (row + 1) / down}, {(column + 1) / across, 1 - row / down});
  for (int i = 0; i < board_.Size(); ++i) {
    RawImage& image = *piece[static_cast<size_t>(i)]->picture;
    image.SetTexture(picture->texture);
    // The picture's rows are counted from below too, hence the row is turned round.
    image.SetPart(part(static_cast<float>(i % board_.Columns()),
                       down - 1 - static_cast<float>(i / board_.Columns()), 1, 1));
  }
  // Brings picture pixels to the size of the board: squares of 300 pixels on cells of 150 units
  // give a scale of 0.5.
  life->SetLocalScale(Vector3::One() * (side_ / tile));
  PlaceGap();
}

void JigsawPuzzleController::PlaceGap() {
  gap->SetAnchoredPosition(PlaceOf(board_.Empty()));
  gap->SetSizeDelta({side_ - kGap, side_ - kGap});
}

// Wherever a tile lies, its knobs fit those beside it, and the picture's edge is straight.
PieceShape::Sides JigsawPuzzleController::SidesAt(int cell) const {
  using enum PieceShape::Side;
  const int column = cell % board_.Columns(), row = cell / board_.Columns();
  auto IsHome = [this](int at) {
    return board_.TileAt(at) == at && board_.Turns(at) == 0 && at != board_.Empty();
  };
  auto KnobTowards = [&](int way) { return IsHome(cell) && IsHome(cell + way) ? Joint : Knob; };
  return {column + 1 < board_.Columns() ? Hole : Flat, row > 0 ? Hole : Flat,
          column > 0 ? KnobTowards(-1) : Flat,
          row + 1 < board_.Rows() ? KnobTowards(board_.Columns()) : Flat};
}

// Nobody sees any cut once the picture is whole.
void JigsawPuzzleController::CutPieces(float between) {
  for (int tile = 0; tile < board_.Size(); ++tile)
    piece[static_cast<size_t>(tile)]->Cut(between > 0 ? SidesAt(board_.CellOf(tile)) : PieceShape::Sides(),
                                          between);
  for (const Ref<PieceShape>& part : gapShape) part->Cut(SidesAt(board_.Empty()), between);
}

// Counted from the middle of the board, with y upwards. For two by two cells of 100 units, cell 0
// lies at -50, 50 and cell 3 at 50, -50.
Vector2 JigsawPuzzleController::PlaceOf(int cell) const {
  const auto column = static_cast<float>(cell % board_.Columns()),
             row = static_cast<float>(cell / board_.Columns());
  return {(column + 0.5f - static_cast<float>(board_.Columns()) / 2) * side_,
          (static_cast<float>(board_.Rows()) / 2 - row - 0.5f) * side_};
}

// The knobs of the tiles to its right and above it lie over the one that was pressed.
int JigsawPuzzleController::SeenUnderFinger(int pressed) const {
  const int cell = board_.CellOf(pressed), column = cell % board_.Columns(), row = cell / board_.Columns();
  // Measured from the middle of the cell, not of the piece, which may still be gliding.
  const Vector2 at = frame->ToLocal(piece[static_cast<size_t>(pressed)]->PressedAt()).XY() - PlaceOf(cell);
  auto isOnKnob = [&](int neighbour, const Vector2& side) {
    // The knob's middle lies 0.445 of a side from the middle of the cell: with a side of 200 that
    // is 89 units, and its radius is 23. The empty cell is left out, since its tile is hidden.
    const Vector2 knob = side * ((0.5f - PieceShape::kNeck) * side_);
    return neighbour != board_.Empty() && (at - knob).Length() < PieceShape::kKnob * side_;
  };
  if (column + 1 < board_.Columns() && isOnKnob(cell + 1, {1, 0})) return board_.TileAt(cell + 1);
  if (row > 0 && isOnKnob(cell - board_.Columns(), {0, 1})) return board_.TileAt(cell - board_.Columns());
  return pressed;
}

// ---- Play

// A tap turns a tile where tiles are turned, and else slides it.
void JigsawPuzzleController::Tapped(int tile) {
  if (!MayMove(tile)) return;
  if (hasTurned_) {
    lessonTile_ = -1;
    board_.Turn(tile);
    JigsawPuzzlePieceController& turned = *piece[static_cast<size_t>(tile)];
    // The piece must turn before the cuts are made, as it sorts its sides by the angle it is going
    // to have.
    turned.Turn();
    CutPieces(kGap);
    MiniGameAudioManager::Play(Sound::JIGSAW_ROTATE);
    if (board_.Turns(tile) == 0) turned.ShowCorrectRotation();
  } else {
    Slide(tile);
  }
  CheckSolved();
}

// A swipe slides it, if there is room on that side.
void JigsawPuzzleController::Swiped(int tile, const Vector2& movement) {
  if (!MayMove(tile)) return;
  // From the tile to the gap. Only the stronger direction of the swipe counts, and its product
  // with the way must be positive: with the gap at the right, a movement of 30, 5 passes, while
  // one straight up gives 0 and is refused. Whether the gap is next to the tile is left to Slide.
  const Vector2 way = PlaceOf(board_.Empty()) - PlaceOf(board_.CellOf(tile));
  const bool isAcross = std::abs(movement.x) > std::abs(movement.y);
  if ((isAcross ? movement.x * way.x : movement.y * way.y) <= 0)
    return piece[static_cast<size_t>(tile)]->Refuse();
  Slide(tile);
  CheckSolved();
}

void JigsawPuzzleController::CheckSolved() {
  if (board_.IsSolved()) StartTask(Finish());
}

void JigsawPuzzleController::Slide(int tile) {
  // Kept from before the slide, since afterwards the board's empty cell is the one that the tile
  // has left.
  const int gap = board_.Empty();
  JigsawPuzzlePieceController& moved = *piece[static_cast<size_t>(tile)];
  if (!board_.Slide(board_.CellOf(tile))) return moved.Refuse();
  lessonTile_ = -1;
  moved.MoveTo(PlaceOf(gap));
  PlaceGap();
  CutPieces(kGap);
  MiniGameAudioManager::Play(Sound::SLIDE);
}

// The missing tile completes the picture.
Task JigsawPuzzleController::Finish() {
  // With the clock stopped and lessonTile_ at -1, MayMove lets no further move through. The short
  // wait is longer than a glide (0.12) or a single quarter turn (0.14).
  clock_.isRunning = false;
  co_await Seconds(kSettle);
  JigsawPuzzlePieceController& last = *piece[static_cast<size_t>(board_.TileAt(board_.Empty()))];
  last.SetActive(true);
  last.Place(PlaceOf(board_.Empty()), 0);
  for (int i = 0; i < board_.Size(); ++i) {
    JigsawPuzzlePieceController& one = *piece[static_cast<size_t>(i)];
    RectTransform::Of(one)->SetSizeDelta({side_, side_});
    // The jump runs across the board as a wave: the delay grows with column plus row, so on three
    // by three the far corner starts 4 * 0.05 = 0.2 seconds after the first.
    one.Join(kJumpStep * static_cast<float>(i % board_.Columns() + i / board_.Columns()));
  }
  CutPieces(0);
  alive->SetActive(true);
  alive->SetAsLastSibling();
  sheen->SetActive(true);
  sheen->SetAsLastSibling();
  MiniGameAudioManager::Play(Sound::JIGSAW_SOLVED);
  co_await Seconds(kAdmire);
  if (IsLesson(0)) {
    co_await Say(Host::Corvane, Mood::TRIUMPH, "miniGame_jigsawPuzzle_tutorial1_6");
    CompleteTutorial();
  }
  CompleteLevel();
  co_await AnimationUtils::LerpScale(frame, 1, kCloser, kJumps);
  co_await AnimationUtils::LerpScale(frame, kCloser, 1, kSettle);
}

// Half of the time is over.
void JigsawPuzzleController::AlertWrongRotations() {
  // Set first of all, so that OnUpdate alerts once in a level; PrepareLevel clears it.
  isAlerted_ = true;
  for (int tile = 0; tile < board_.Size(); ++tile)
    if (board_.Turns(tile) != 0) piece[static_cast<size_t>(tile)]->ShowIncorrectRotation();
}

void JigsawPuzzleController::OnUpdate() {
  // The finished picture needs no model, and the prize takes its place.
  const float wanted = alive->IsActiveSelf() ? 0 : isGoalClose_ ? kGoalCloser : 1;
  // Each frame covers a part of what is left, about 0.23 of it at 60 frames a second, so the goal
  // starts fast and settles softly, and may be tapped again halfway.
  const float next = Lerp(goalFrame->LocalScale().x, wanted, kGoalPace * Clock::Delta());
  goalFrame->SetLocalScale({next, next, 1});
  // 0 at the normal size and 1 when fully close. The missing tile's place shows above a scale of
  // 1.45, and the goal moves up to 0.6 * 352 = 211 units to the left, over the board.
  const float closer = std::clamp((next - 1) / (kGoalCloser - 1), 0.0f, 1.0f);
  missing->SetActive(closer > 0.5f || IsLesson(0));
  goalFrame->SetAnchoredPosition({goalPlace_ - kBeside * closer * 0.6f, goalFrame->AnchoredPosition().y});
  if (clock_.Pass(PlayTime())) FailLevel();
  // A level of 50 seconds alerts once less than 25 are left.
  if (clock_.isRunning && !isAlerted_ && clock_.remaining < duration_ / 2) AlertWrongRotations();
  levelClock->Show(clock_.remaining, duration_);
}

}  // namespace casmora
