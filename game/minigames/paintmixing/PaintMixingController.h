#pragma once
#include "minigames/frame/MiniGameController.h"
#include "minigames/paintmixing/ColorGuessCardScript.h"
#include "minigames/paintmixing/PaintMixture.h"
#include "minigames/paintmixing/PaintTub.h"
#include "minigames/paintmixing/PieChartUI.h"

namespace casmora {

// Watch the paints as they are poured, and choose the card with the colour that they make.
class PaintMixingController : public MiniGameController {
 public:
  enum class GameState { None, Initializing, Mixing, Guessing, ColorSelected, AnswerRevealed, Finished };
  enum class GameStateEvent { GameStateChanged };

  MiniGameType GetMiniGameType() const override { return MiniGameType::paintMixing; }
  const char* GetAchievementKey() const override { return "PMXL"; }
  Hosts::Outfit GetOutfit() const override { return Hosts::Outfit::PaintMixing; }

  GameState CurrentGameState() const { return currentGameState; }
  int GuessIndex() const { return guessIndex; }  // −1: none yet
  int CorrectColorIndex() const { return correctColorIndex; }
  void MakeGuess(int index);  // counts until the tub is opened; the last one does
  void ReturnSelectedCardToHand();

  CMEventSystem::EventSystemWithParam<GameStateEvent, GameState> GameStateEventSystem;

  Ref<Transform> stage;  // comes closer while paint is poured
  Ref<PaintTub> paintTub;
  Ref<PieChartUI> PercentagesPieChart;
  Ref<CMTextUIHelper> PercentagesTitleText, PercentagesText;
  Ref<Object> GuessTitleParent;
  Ref<RectTransform> hand;
  Rows<ColorGuessCardScript> GuessCard;
  Ref<RectTransform> SelectedCardSlot;
  Ref<Animator> result;  // the card that comes out of the tub
  Ref<UIImage> BucketResultCardColor;
  Ref<Button> hurry;      // behind all the rest
  Ref<Object> hurrySign;  // tells that a tap makes time go faster

 protected:
  void SetUp() override;
  void PrepareLevel(int level) override;
  void StartLevel(int level) override;
  void StopPlay() override;
  void Celebrate(uint64_t) override {}  // it was done when the tub was opened
  void OnUpdate() override;

 private:
  void UpdateGameState(GameState state);
  Task Mix();
  Task TeachMixing();
  Task CorrectGuess(int index);
  Task Pour(PaintMixture::Portion portion);
  void DealCards();
  Task Reveal();
  void ShowAnswer();
  Task Pass(float seconds);
  float Passed() const;  // seconds in this frame

  PaintMixture mixture_;
  GameState currentGameState = GameState::None;
  int guessIndex = -1, correctColorIndex = -1;
  TaskHandle show_;
  bool isHurried_ = false;  // by a tap, until the state changes
  bool isClose_ = false;
};

}  // namespace casmora
