/*
 * Runs a level as a chain of states: paints are poured one by one, cards are dealt, a card is
 * chosen and the tub is opened. StartLevel starts Mix, which ends by dealing the cards; the first
 * accepted guess starts Reveal, which ends the level. show_ holds the task that is running, and it
 * is stopped before the next one replaces it. The tasks set flags and the state, while OnUpdate
 * moves the stage and the hand towards what these ask for. guessIndex and correctColorIndex link
 * the guess to the dealt cards.
 */
#include "minigames/paintmixing/PaintMixingController.h"

#include "core/GetProfileCurrency.h"
#include "hub/UISoundType.h"
#include "minigames/frame/MiniGameAudioManager.h"

namespace casmora {

DESCRIBE(PaintMixingController) {
  using Game = PaintMixingController;
  Field("stage", &Game::stage);
  Field("paintTub", &Game::paintTub);
  Field("PercentagesPieChart", &Game::PercentagesPieChart);
  Field("PercentagesTitleText", &Game::PercentagesTitleText);
  Field("PercentagesText", &Game::PercentagesText);
  Field("GuessTitleParent", &Game::GuessTitleParent);
  Field("hand", &Game::hand);
  Field("GuessCard", &Game::GuessCard);
  Field("SelectedCardSlot", &Game::SelectedCardSlot);
  Field("result", &Game::result);
  Field("BucketResultCardColor", &Game::BucketResultCardColor);
  Field("hurry", &Game::hurry);
  Field("hurrySign", &Game::hurrySign);
}

namespace {

using Sound = MiniGameAudioManager::UISoundType;
using GuessState = ColorGuessCardScript::GuessState;

// As many patterns as cards, so the four cards of a hand all differ in pattern. DealCards centres
// the hand with 1.5, which is half of kCards − 1 and has to change with it.
constexpr int kCards = 4, kPatterns = 4;
constexpr float kCardStep = 256, kHandAway = -640;
// kWholePour is the time for a full tub: a paint of 30 percent takes 1.8 seconds.
constexpr float kWholePour = 6, kGlug = 0.42f;  // seconds
constexpr float kCloser = 1.5f, kHurry = 6;

SpritePtr PatternAt(int number) {
  // Wraps around, so a hand that begins at pattern 3 goes on with 0, 1 and 2.
  return Assets::FindSprite("UI/Sprites/Things/swatch_" + std::to_string(number % kPatterns));
}

}  // namespace

void PaintMixingController::SetUp() {
  SetTap(*hurry, [this] {
    isHurried_ = true;
    hurrySign->SetActive(false);
  });
  // PrepareLevel doesn't look at the number.
  PrepareLevel(1);
  UpdateGameState(GameState::Initializing);
}

void PaintMixingController::PrepareLevel(int) {
  // Both go back to −1 together with the cards, because ReturnSelectedCardToHand uses any
  // guessIndex from 0 up as a place in GuessCard.
  guessIndex = correctColorIndex = -1;
  paintTub->Clear();
  PercentagesPieChart->Clear();
  GuessCard.Fill(0, [](auto&, size_t) {});
  GuessTitleParent->SetActive(false);
  result->SetActive(false);
  hand->SetAnchoredPosition({0, kHandAway});
}

void PaintMixingController::StartLevel(int level) {
  // Has to come before Mix, which reads the portions from mixture_.
  mixture_.Choose(level, Random::Shuffles());
  show_ = StartTask(Mix());
}

void PaintMixingController::StopPlay() {
  // Stopped first, so that the show can't deal cards or open the tub after the end of play.
  StopTask(show_);
  ReturnSelectedCardToHand();
  isClose_ = false;
  UpdateGameState(GameState::Finished);
}

void PaintMixingController::UpdateGameState(GameState state) {
  // A tap hurries only the state in which it came: one during the pouring doesn't shorten the wait
  // for the answer.
  isHurried_ = false;
  hurrySign->SetActive(state == GameState::Mixing || state == GameState::ColorSelected);
  currentGameState = state;
  // Sent last, so that a listener that asks for CurrentGameState already gets the new state.
  GameStateEventSystem.TriggerEvent(GameStateEvent::GameStateChanged, state);
}

// ---- The paints

Task PaintMixingController::Mix() {
  UpdateGameState(GameState::Mixing);
  co_await TeachMixing();
  const bool tellsShares = GetProfileCurrency::showPaintPercentages;
  std::string shares;
  for (const auto& [paint, percent] : mixture_.Portions())
    shares +=
        fmt::format("{}{}: {}", shares.empty() ? "" : "\n", paint.name, FormatNumber(percent / 100.0, "P0"));
  PercentagesText->SetText(shares);
  PercentagesText->SetActive(tellsShares);
  // Either the shares or the title is shown, never both.
  PercentagesTitleText->SetActive(!tellsShares);
  co_await Pass(2);
  // Only sets the flag; OnUpdate brings the stage closer during the two seconds that follow.
  isClose_ = true;
  co_await Pass(2);
  // One after the other, since each paint starts at the level that the one before has reached.
  for (const PaintMixture::Portion& portion : mixture_.Portions()) co_await Pour(portion);
  co_await Pass(1);
  paintTub->Close();
  isClose_ = false;
  co_await Pass(2);
  DealCards();
  // The cards can be chosen while this is said. The first choice then stops the talk along with
  // this task.
  if (IsLessonDue(0, 0)) co_await Say(Host::Lisendra, Mood::SERIOUS, "miniGame_paintMixing_tutorial1_3");
}

// What the hosts say before a level.
Task PaintMixingController::TeachMixing() {
  using enum Host;
  using enum Mood;
  // The branches exclude each other, so at most one lesson is told before a level. The first one
  // isn't completed here, because Mix, MakeGuess and Reveal still ask for it; Reveal completes it
  // after the answer.
  const int level = CurrentLevel();
  if (IsLessonDue(0, 0)) {
    co_await Say(Corvane, EXPLAINING, "miniGame_paintMixing_tutorial1_1");
    co_await Say(Lisendra, EXPLAINING, "miniGame_paintMixing_tutorial1_2");
  } else if (IsLessonDue(1, 1) && level == 1) {
    co_await Say(Corvane, EXCITED, "miniGame_paintMixing_tutorial2_1");
    CompleteTutorial();
  } else if (IsLessonDue(2, 2) && level == 4) {
    co_await Say(Lisendra, SURPRISED, "miniGame_paintMixing_additionalComplexity_1");
    CompleteTutorial();
  } else if (IsLessonDue(3, MaxTier()) && level == MaxLevel() + 1) {
    co_await Say(Lisendra, EXCITED, "miniGame_highScore_unlocked");
    CompleteTutorial();
  }
}

// Nobody loses his first game.
Task PaintMixingController::CorrectGuess(int index) {
  GuessCard[static_cast<size_t>(index)]->ReturnHome();
  const auto right = [this] { return GuessCard[static_cast<size_t>(correctColorIndex)]->card; };
  co_await Explain(right, Host::Corvane, Mood::NERVOUS, "miniGame_paintMixing_tutorial1_incorrect");
  co_await Guide(right, {}, nullptr, [this] { return currentGameState != GameState::Guessing; });
}

Task PaintMixingController::Pour(PaintMixture::Portion portion) {
  // The level is read before the new paint joins the chart, as the tub goes on filling from there.
  const float share = static_cast<float>(portion.percent) * 0.01f, before = PercentagesPieChart->Filled();
  paintTub->StartPour(portion.paint.color);
  PercentagesPieChart->AddColorPercentage(portion.paint.color);
  float untilGlug = 0;
  // A share of 0 skips the loop, and with it the division by share.
  for (float poured = 0; poured < share; poured += Passed() / kWholePour) {
    paintTub->Fill(before + poured, poured / share);
    PercentagesPieChart->Fill(poured);
    // Counts real time and not Passed, so the sound keeps its pace when the pouring is hurried. It
    // starts at 0, which makes the first glug come at once.
    if ((untilGlug -= Clock::Delta()) <= 0) {
      untilGlug = kGlug;
      MiniGameAudioManager::Play(Sound::PAINT_FLOW);
    }
    co_await NextFrame();
  }
  // The last step usually overshoots and ends the loop without being shown, so the exact end is
  // set here.
  paintTub->Fill(before + share, 1);
  PercentagesPieChart->Fill(share);
  paintTub->StopPour();
  co_await Pass(1);
}

// ---- The cards

void PaintMixingController::DealCards() {
  std::vector<Color> colors = mixture_.GenerateWrongColors(kCards - 1, Random::Shuffles());
  correctColorIndex = Random::Shuffles().Int(0, kCards);
  // Put in among the three wrong ones: with index 2 the hand is wrong, wrong, right, wrong.
  colors.insert(colors.begin() + correctColorIndex, mixture_.GetCorrectCombinedColor());
  const int firstPattern = Random::Shuffles().Int(0, kPatterns);
  GuessCard.Fill(colors.size(), [&](ColorGuessCardScript& card, size_t place) {
    const int index = static_cast<int>(place);
    // The four places are −384, −128, 128 and 384, even around the middle of the hand.
    RectTransform::Of(card)->SetAnchoredPosition({(static_cast<float>(index) - 1.5f) * kCardStep, 0});
    card.Setup(index, colors[place], PatternAt(firstPattern + index));
    // If a card is used again, a listener left from an earlier hand would guess a second time.
    card.chosen.RemoveAll();
    card.chosen.Add([this, index] { MakeGuess(index); });
    SetTap(*card.letter, [this, index] { MakeGuess(index); });
  });
  GuessTitleParent->SetActive(true);
  MiniGameAudioManager::Play(Sound::SLIDE);
  // Comes last, because MakeGuess turns every choice away until the state is Guessing.
  UpdateGameState(GameState::Guessing);
}

// The first choice starts Reveal. Later ones, as long as the state is ColorSelected, only swap the
// card while the wait in Reveal runs on.
void PaintMixingController::MakeGuess(int index) {
  const bool isFirst = currentGameState == GameState::Guessing;
  if (!isFirst && currentGameState != GameState::ColorSelected) return;
  if (isFirst) StopTask(show_);  // a card that was in his hand already may still come while the hosts talk
  // In the first lesson a wrong card never becomes the guess, not even in exchange for the right
  // one.
  if (IsLessonDue(0, 0) && index != correctColorIndex) {
    if (isFirst) show_ = StartTask(CorrectGuess(index));
    return;
  }
  // Must come before guessIndex changes, as that is how the earlier card is found.
  ReturnSelectedCardToHand();
  guessIndex = index;
  ColorGuessCardScript& card = *GuessCard[static_cast<size_t>(index)];
  card.SetGuessState(GuessState::Guess);
  card.MoveTo(SelectedCardSlot->Position());
  MiniGameAudioManager::Play(Sound::CARD_HOVER);
  if (isFirst) show_ = StartTask(Reveal());
}

void PaintMixingController::ReturnSelectedCardToHand() {
  // Nothing has been chosen yet. guessIndex itself is kept here and reset in PrepareLevel.
  if (guessIndex < 0) return;
  ColorGuessCardScript& card = *GuessCard[static_cast<size_t>(guessIndex)];
  card.SetGuessState(GuessState::None);
  card.ReturnHome();
}

// The paint is stirred behind its lid, so that nobody sees the colour before it counts.
Task PaintMixingController::Reveal() {
  UpdateGameState(GameState::ColorSelected);
  GuessTitleParent->SetActive(false);
  paintTub->Shake();
  // The time left to change the guess. A tap at the start cuts it to about 0.9 seconds.
  co_await Pass(5.5f);
  // From here on MakeGuess refuses, so guessIndex is final before ShowAnswer and the verdict below
  // use it.
  UpdateGameState(GameState::AnswerRevealed);
  ShowAnswer();
  co_await Pass(5);
  if (IsLessonDue(0, 0)) {
    co_await Say(Host::Lisendra, Mood::TRIUMPH, "miniGame_paintMixing_tutorial1_4");
    CompleteTutorial();
  }
  guessIndex == correctColorIndex ? CompleteLevel() : FailLevel();
}

void PaintMixingController::ShowAnswer() {
  // Colour and pattern are taken from the right card itself, so the card out of the tub matches
  // it.
  const UIImage& paint = GuessCard[static_cast<size_t>(correctColorIndex)]->Paint();
  paintTub->Open(paint.GetColor());
  BucketResultCardColor->SetColor(paint.GetColor());
  BucketResultCardColor->SetSprite(paint.GetSprite());
  result->SetActive(true);
  MiniGameAudioManager::Play(Sound::LID_OPEN);
  PlayUISound(UISoundType::FANFARE_GENERIC_01);
  GuessCard[static_cast<size_t>(correctColorIndex)]->SetGuessState(GuessState::Correct);
  if (guessIndex == correctColorIndex) return confetti->Play();
  GuessCard[static_cast<size_t>(guessIndex)]->SetGuessState(GuessState::Wrong);
  MiniGameAudioManager::Play(Sound::WRONG_GUESS);
}

// ---- Time

Task PaintMixingController::Pass(float seconds) {
  // Asks for Passed in every frame, so a tap also shortens a wait that has begun: with 1 second
  // left, another sixth of a second remains.
  for (; seconds > 0; seconds -= Passed()) co_await NextFrame();
}

float PaintMixingController::Passed() const {
  return Clock::Delta() * (isHurried_ ? kHurry : 1);
}

void PaintMixingController::OnUpdate() {
  // Makes the glide independent of the frame rate. At 60 frames a second it goes 0.14 of the way
  // each time; at 30 it goes about 0.26, as far as two of the shorter steps.
  const float glide = 1 - std::pow(0.86f, 60 * Clock::Delta());
  const float size = stage->LocalScale().x, wanted = isClose_ ? kCloser : 1;
  if (std::abs(size - wanted) > 0.001f) {
    const float next = Lerp(size, wanted, glide);
    stage->SetLocalScale({next, next, 1});
  }
  // The hand comes out as soon as there are cards and slides away when play is finished.
  const bool isHandOut = !GuessCard.empty() && currentGameState != GameState::Finished;
  hand->SetAnchoredPosition({0, Lerp(hand->AnchoredPosition().y, isHandOut ? 0 : kHandAway, glide)});
}

}  // namespace casmora
