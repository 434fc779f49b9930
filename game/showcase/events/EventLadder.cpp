/*
 * Fills the leaderboard of an event and the stand of its winners. EventLadder makes a row for each
 * player, with rank, points and gift, and then scrolls to the player's own; EventWinners gives
 * each of its figures a player or hides it. Both take the order of the list as the ranking.
 */
#include "showcase/events/EventLadder.h"

#include <fmt/format.h>

#include "backend/SignedIn.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "hub/Pictures.h"
#include "hub/PlayerRecords.h"

namespace casmora {

DESCRIBE(EventLeaderboardTabScript) {
  Field("giftBase", &EventLeaderboardTabScript::giftBase);
  Field("giftLid", &EventLeaderboardTabScript::giftLid);
}

DESCRIBE(EventLadder) {
  Field("scroll", &EventLadder::scroll);
  Field("player", &EventLadder::eventLeaderboardTabs);
}

DESCRIBE(EventWinner) {
  Field("figure", &EventWinner::figure);
  Field("cup", &EventWinner::cup);
}

DESCRIBE(EventWinners) {
  Field("winners", &EventWinners::winners);
}

void ShowGift(int ranking, UIImage& base, UIImage& lid) {
  const EventManager::GiftBox gift = The<EventManager>().GetGiftBoxSprites(ranking);
  // Changes both sprites or neither, so a box never gets the lid of another gift.
  if (!gift.base || !gift.lid) return;
  base.SetSprite(gift.base);
  lid.SetSprite(gift.lid);
}

void EventLeaderboardTabScript::SetRanking(int ranking) {
  LeaderboardTabScript::SetRanking(ranking);
  ShowGift(ranking, *giftBase, *giftLid);
}

void EventLadder::Show(const std::vector<EventLeaderboardEntry>& players, EventType type, int playerIndex) {
  int rank = 0;
  eventLeaderboardTabs.Fill(players,
                            [&](EventLeaderboardTabScript& row, const EventLeaderboardEntry& player) {
                              // Raised before use, so the first row has rank 1.
                              row.Setup(player, type, ++rank);
                              row.SetPoints(player.eventProfit);
                            });
  // An index of -1, for a player who isn't listed, becomes 0 and shows the top.
  playerRow_ = static_cast<size_t>(std::max(playerIndex, 0));
  if (IsActiveAndEnabled()) StartTask(ScrollToPlayer());
}

// As soon as the list has its height. From its lower end, so that the row comes to the top.
Task EventLadder::ScrollToPlayer() {
  co_await NextFrame();
  // Otherwise a swipe still gliding could carry the list away from the row.
  scroll->StopMovement();
  scroll->SetVerticalPosition(0);
  // An empty list has no such row, and the position stays.
  if (const auto* tab = eventLeaderboardTabs[playerRow_]) scroll->ScrollTo(*RectTransform::Of(*tab));
}

void EventWinner::Show(const std::string& avatarName, size_t place) {
  std::string name = "winner_" + avatarName;
  // The replaced name also picks the cup: place 1 then looks for "winner_avatar_question_cup_1".
  if (!Pictures::GetLargeImages(name)) name = "winner_avatar_question";
  figure->SetSprite(Pictures::GetLargeImages(name));
  cup->SetSprite(Pictures::GetLargeImages(fmt::format("{}_cup_{}", name, place)));
}

void EventWinners::Show(const std::vector<EventLeaderboardEntry>& players) {
  for (size_t i = 0; i < winners.size(); ++i) {
    winners[i]->SetActive(i < players.size());
    // With two players and three figures, the third is hidden and left as it was.
    if (i >= players.size()) continue;
    const bool isPlayer = players[i].playerId == PlayerID();
    // The player's own avatar comes from the local facts, not from the entry in the list.
    winners[i]->Show(isPlayer ? ThisPlayer().avatarName : players[i].avatarName, i + 1);
  }
}

}  // namespace casmora
