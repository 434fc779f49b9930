/*
 * Runs the game of pairs on top of the shared level loop. PrepareLevel settles the clock,
 * StartLevel deals and lays out the cards, and DealCards lets the clock run once the hosts have
 * spoken; until then taps are ignored. A tap goes through CardClicked to the board, and
 * ComparePair shows the outcome and completes the level when the board is cleared. OnUpdate lets
 * the time pass and fails the level when it is up. The board keeps the rules, and the cards just
 * show them, under the same indexes.
 */
#include "minigames/concentration/ConcentrationController.h"

#include "core/Engine.h"
#include "core/The.h"
#include "hub/UISoundType.h"
#include "minigames/MiniGamesManager.h"
#include "minigames/frame/MiniGameAudioManager.h"
#include "minigames/frame/MiniGameRoundOverRoundController.h"

namespace casmora {

DESCRIBE(ConcentrationController) {
  Field("iconNames", &ConcentrationController::iconNames);
  Field("Board", &ConcentrationController::Board);
  Field("grid", &ConcentrationController::grid);
  Field("hollows", &ConcentrationController::hollows);
  Field("card", &ConcentrationController::card);
  Field("hollow", &ConcentrationController::hollow);
  Field("levelClock", &ConcentrationController::levelClock);
}

namespace {

using Sound = MiniGameAudioManager::UISoundType;

constexpr int kCovers = 3;  // each level has backs of one colour
constexpr float kLargest = 376, kRim = 84;
constexpr float kDealStep = 0.04f, kLook = 0.125f, kIdleTime = 10, kWiggle = 12;

// Each thing has a colour, and those that only look like it have another one and rays behind them.
constexpr std::array<std::string_view, 8> kGrounds = {"#7CC8F0", "#FFC552", "#FF9FAE", "#9D84E0",
                                                      "#FF9C6B", "#52C4B2", "#5AA2EA", "#FFE07A"};

void ShowPicture(CardController& card, const std::string& name, const std::vector<std::string>& icons) {
  const size_t end = name.rfind('_');
  // The wild card's name has no underscore, so its icon and look are fixed here instead of being
  // read from the name.
  const std::string icon = name == ConcentrationBoard::WILD_CARD ? "star" : name.substr(0, end);
  const size_t look = icon == "star" ? 1 : static_cast<size_t>(name[end + 1] - '0');
  const auto first = static_cast<size_t>(std::ranges::find(icons, icon) - icons.begin());
  card.icon->SetSprite(Assets::FindSprite("UI/Sprites/Things/" + icon));
  // Looks 2 to 5 move the colour on by 3, 5, 7 or 9 places of 8, which is never a full round, so a
  // similar pair never shares the ground of its icon. Icon 2 with look 3 gets ground 7; with look
  // 5 it gets 11 % 8 = 3.
  card.ground->SetColor(*Color::Parse(kGrounds[(first + (look > 1 ? 2 * look - 1 : 0)) % kGrounds.size()]));
  card.ground->Child("rays")->SetActive(look > 1);
}

}  // namespace

const std::map<int, int>& ConcentrationController::BuiltInTimeBonuses() {
  static const std::map<int, int> bonuses = {{1, 10}, {2, 12}, {3, 14}, {4, 16}, {5, 18},
                                             {6, 22}, {7, 30}, {8, 40}, {9, 50}, {10, 60}};
  return bonuses;
}

void ConcentrationController::SetUp() {
  // The bonuses come from the game's data when it runs, and from the built-in table when this
  // scene is played alone.
  timeBonuses_ = GameRuns() ? The<MiniGamesManager>().ConcentrationTimeBonuses : BuiltInTimeBonuses();
  clock_.remaining = kBaseDuration;
  card.Fill(0, [](auto&, size_t) {});
  hollow.Fill(0, [](auto&, size_t) {});
}

void ConcentrationController::PrepareLevel(int level) {
  card.Fill(0, [](auto&, size_t) {});
  if (clock_.remaining <= 0) {
    // A lost level is played again with the seconds it began with, and without a second bonus.
    clock_.remaining = timeAtStart_;
  } else if (auto bonus = timeBonuses_.find(std::min(level - 1, MaxLevel())); bonus != timeBonuses_.end()) {
    // The bonus belongs to the level just won: level 2 adds the entry of level 1, and levels past
    // the last keep adding the last one's. Level 1 looks up 0, which the built-in table doesn't
    // have.
    clock_.remaining += static_cast<float>(bonus->second);
    levelClock->ShowBonus(bonus->second);
  }
  // Kept after the bonus: 23 seconds left plus 10 make 33, and a retry starts at 33 again.
  timeAtStart_ = clock_.remaining;
}

void ConcentrationController::StartLevel(int level) {
  // Deal shuffles its own copy of iconNames, so the order here, from which ShowPicture takes the
  // colours, stays as it is.
  board_.Deal(std::min(level, MaxLevel()), iconNames, Random::Shuffles());
  const ConcentrationBoard::Layout& layout = ConcentrationBoard::LayoutOf(std::min(level, MaxLevel()));
  FitCards(layout.columns, layout.rows);
  const SpritePtr back =
      Assets::FindSprite(fmt::format("UI/Sprites/Things/gamecard_cover_{}", (level - 1) % kCovers));
  card.Fill(board_.Cards().size(), [this, &back](CardController& one, size_t id) {
    one.Owner()->name = "card" + std::to_string(id);
    ShowPicture(one, board_.Cards()[id], iconNames);
    one.cover->Get<UIImage>()->SetSprite(back);
    // ShowPicture has set the sprite already; Deal gets it back and adds the delay, so card 14
    // appears after 0.56 seconds.
    one.Deal(one.icon->GetSprite(), kDealStep * static_cast<float>(id));
    SetTap(*one.button, [this, id] { CardClicked(static_cast<int>(id)); });
  });
  StartTask(DealCards());
}

// As large as they fit, but there is always something of the room beside them.
void ConcentrationController::FitCards(int columns, int rows) {
  const RectTransform& area = *RectTransform::Of(*grid);
  const Vector2 gaps = grid->Spacing();
  const auto across = static_cast<float>(columns), down = static_cast<float>(rows);
  // Five cards across have four gaps between them: 1000 wide with gaps of 20 gives (1000 - 80) / 5
  // = 184. The smaller of both directions wins, up to 376.
  const float side = std::min({(area.Width() - gaps.x * (across - 1)) / across,
                               (area.Height() - gaps.y * (down - 1)) / down, kLargest});
  for (const Ref<GridLayout>& all : {grid, hollows}) {
    all->SetColumns(columns);
    all->SetCellSize({side, side});
  }
  hollow.Fill(static_cast<size_t>(columns * rows), [](Object&, size_t) {});
  Board->SetSizeDelta({(side + gaps.x) * across + kRim, (side + gaps.y) * down + kRim});
}

Task ConcentrationController::DealCards() {
  // One sound for two cards, in step with their delays of 0.04 seconds each.
  for (size_t i = 0; i < card.size(); i += 2) {
    MiniGameAudioManager::Play(Sound::CARD_HOVER);
    co_await Seconds(2 * kDealStep);
  }
  idle_ = 0;
  co_await Teach();
  // Last of all, so that neither dealing nor talking costs time and no card can be turned before.
  clock_.isRunning = true;
}

// What the hosts say before a level.
Task ConcentrationController::Teach() {
  using enum Host;
  using enum Mood;
  const int level = CurrentLevel();
  // The first lesson stays due over several levels, since TeachPairs completes it at the end; the
  // later ones complete themselves here.
  if (IsLessonDue(0, 0) && level == 1) {
    co_await Say(Corvane, EXPLAINING, "miniGame_staging_tutorial1_1");
    co_await Say(Lisendra, EXPLAINING, "miniGame_staging_tutorial1_2");
  } else if (IsLessonDue(0, 0) && level == 2) {
    co_await Say(Lisendra, WORRIED, "miniGame_staging_tutorial1_5");
  } else if (IsLessonDue(1, 1) && level == 3) {
    co_await Say(Lisendra, EXCITED, "miniGame_staging_tutorial2_1");
    co_await Say(Corvane, EXCITED, "miniGame_staging_tutorial2_2");
    CompleteTutorial();
  } else if (IsLessonDue(2, 2) && level == 5) {
    co_await Say(Lisendra, SERIOUS, "miniGame_staging_similarPairs_1");
    CompleteTutorial();
  } else if (IsLessonDue(3, MaxTier()) && level == MaxLevel() + 1) {
    co_await Say(Lisendra, EXCITED, "miniGame_highScore_unlocked");
    CompleteTutorial();
  }
}

// And after the first two cards that were no pair, the first pair, and the last one.
Task ConcentrationController::TeachPairs(bool isPair) {
  using enum Host;
  using enum Mood;
  if (!IsLessonDue(0, 0)) co_return;
  bool& isKnown = isPair ? knowsPairs_ : knowsMistakes_;
  // Marked as known before the first wait, so another pair compared meanwhile doesn't bring the
  // same words again.
  if (!std::exchange(isKnown, true)) {
    co_await Seconds(0.6f);
    co_await Say(isPair ? Corvane : Lisendra, isPair ? TRIUMPH : EXPLAINING,
                 isPair ? "miniGame_staging_tutorial1_4" : "miniGame_staging_tutorial1_3");
  }
  if (!board_.IsCleared() || CurrentLevel() < MaxLevel()) co_return;
  co_await Say(Corvane, TRIUMPH, "miniGame_staging_tutorial1_6");
  CompleteTutorial();
}

// ---- Play

void ConcentrationController::CardClicked(int id) {
  // Even a tap that turns no card counts as a sign of life.
  idle_ = 0;
  // Turn also refuses a third card, so ComparePair starts once for each choice.
  if (!clock_.isRunning || !board_.Turn(id)) return;
  card[static_cast<size_t>(id)]->Turn(true);
  MiniGameAudioManager::Play(Sound::CARD_HOVER);
  if (board_.IsChosen()) StartTask(ComparePair());
}

Task ConcentrationController::ComparePair() {
  // A copy, because Compare empties the board's list and Refuse still needs these cards.
  const std::vector<int> turned = board_.Turned();
  // 0.425 seconds: the second card finishes its turn and is seen for a moment. The board takes no
  // other card until Compare.
  co_await Seconds(CardController::kTurnTime + kLook);
  const std::vector<int> found = board_.Compare();
  float delay = 0;
  // The cards shine after 0, 0.06 and, with the wild card, 0.12 seconds.
  for (int id : found) card[static_cast<size_t>(id)]->Find(std::exchange(delay, delay + 0.06f));
  if (found.empty())
    for (int id : turned) card[static_cast<size_t>(id)]->Refuse();
  MiniGameAudioManager::Play(found.empty() ? Sound::WRONG_GUESS : Sound::JIGSAW_SOLVED);
  co_await TeachPairs(!found.empty());
  // The clock may have stopped during the words. CompleteLevel stops it too, so a second task
  // waiting here can't complete the level again.
  if (board_.IsCleared() && clock_.isRunning) CompleteLevel();
}

// First the cards hop, one after the other.
void ConcentrationController::Celebrate(uint64_t wonTime) {
  constexpr float kWave = 0.3f, kSeen = 0.55f;
  for (size_t i = 0; i < card.size(); ++i)
    card[i]->Cheer(kWave * static_cast<float>(i) / static_cast<float>(card.size()));
  RoundOverRoundController->isTimeOnItsWay = true;
  // With 30 cards the last one starts at 0.29 and hops for 0.26 seconds, so the confetti comes as
  // it lands.
  CallLater(kSeen, [this, wonTime] { MiniGameController::Celebrate(wonTime); });
}

void ConcentrationController::OnUpdate() {
  if (clock_.isRunning) {
    idle_ += Clock::Delta();
    if (idle_ > kIdleTime) WiggleCards();
  }
  // A pair that was turned in time still counts.
  const bool isDeciding = board_.IsChosen() && clock_.remaining <= PlayTime();
  // While a chosen pair holds the clock on its last frame, Pass isn't called; once Compare has
  // emptied the choice, time goes on and can run out.
  if (!isDeciding && clock_.Pass(PlayTime())) FailLevel();
  levelClock->Show(clock_.remaining, kBaseDuration);
}

// Whoever waits for long is reminded of the cards.
void ConcentrationController::WiggleCards() {
  idle_ = 0;
  wiggleDirection_ = -wiggleDirection_;
  // Wiggle would break off the turn of a card that is being looked at, so turned cards are left
  // out along with the found ones.
  for (size_t i = 0; i < card.size(); ++i)
    if (!board_.IsFound(static_cast<int>(i)) && !std::ranges::count(board_.Turned(), static_cast<int>(i)))
      card[i]->Wiggle(kWiggle * wiggleDirection_);
}

}  // namespace casmora
