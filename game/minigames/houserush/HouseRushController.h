#pragma once
#include "core/GameEvents.h"
#include "engine/animation/Animator.h"
#include "minigames/frame/CardController.h"
#include "minigames/houserush/HouseRushBoard.h"
#include "minigames/houserush/HouseRushTable.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"

namespace casmora {

// The game of luck at the free gifts. Every card of the deck has its picture on the board; full lines there
// bring elbow grease. The first game teaches it and is always won.
class HouseRushController : public Component {
 public:
  std::vector<Ref<UIImage>> picture;  // of the table, named like their files
  Ref<RectTransform> deck;
  std::vector<Ref<Object>> light;  // around each part of the table that hosts talk about
  Rows<CardController> tile;       // of the board, by place
  Rows<CardController> card;       // of the deck
  Rows<Object> place;              // for each of them: a home that wakes up when its card is taken
  Ref<Object> flash;               // lies over a line for a moment
  Ref<CMTextUIHelper> movesLeftText;
  Ref<Object> plusOneEffect;
  std::vector<Ref<CMTextUIHelper>> rewardText;  // for one line, for two
  std::vector<Ref<Object>> rewardWon;

  Ref<Animator> outro;
  Ref<Object> outroBoard, outroRays;
  Ref<CMTextUIHelper> outroHeader, outroText, outroReward, replayReward;
  Ref<Button> exitButton, collectButton, watchAdButton;

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  int TileOf(size_t card) const { return table_.tiles[card]; }
  bool IsPicked(size_t card) const;
  Vector2 PlaceInDeck(size_t card) const;
  float CardSize(size_t card) const;
  Vector2 TileFromDeck(int tile) const;
  Task Play();
  Task DealBoard();
  Task DealDeck();
  Task CountMoves();
  void ShowMoves(int moves);
  void CardClicked(size_t card);
  Task CardDeckToBoard(size_t card);
  Task Fly(size_t card, Vector2 from, Vector2 to, float toSize, float seconds);
  Task WakeHome(size_t card);
  void ShowPrizes();
  void ShowLastOfLines();
  Task ShowLine(HouseRushBoard::Line line);
  Task Teach(int picks);
  void Light(unsigned parts);
  Task Finish();
  Task CardsFallDown();
  void ShowOutro(int lines);
  void WatchAd();
  void OnAdRewarded(const EventParam& reward);
  void PlayAgain();
  void ReturnToHouse();

  HouseRushBoard rules_;
  HouseRushTable table_;
  std::array<int, HouseRushBoard::kMostLines + 1> rewardAmounts_{50, 100, 200};
  float cardSize_ = 100, idle_ = 0;
  bool isPicking_ = false, isLesson_ = false, isLeaving_ = false;
};

}  // namespace casmora
