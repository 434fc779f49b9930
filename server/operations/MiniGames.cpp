/*
 * Records progress in the mini games and hands out circuit boards. Updates and completions look up
 * the stored game by the requested type and pass the score through RaiseScore, which accepts a new
 * record only when there was time for it. A completion may also return a paid ticket, judged by
 * what the account's private section holds about the payment and the play.
 */
#include <algorithm>
#include <array>

#include "server/account/Missions.h"
#include "server/account/Pace.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

std::optional<JSONObject> FindGame(const Call& call) {
  JSONObject games = call.account.Section("miniGameData").Object("miniGames");
  std::string name = call.request.Text("miniGameType");
  // A type the account doesn't have gives nothing instead of a new entry, and both callers then
  // store no score.
  if (!games.Has(name)) return std::nullopt;
  return games.Object(name);
}

// Each point takes its time, and each game begins with a job to shorten.
void RaiseScore(const Call& call, JSONObject game, int64_t score) {
  constexpr int64_t kPiecesALevel = 5;  // that are sawn meanwhile
  int64_t more = score - game.Get<int64_t>("highestAchievementScore");
  // In carpentry the gain is turned into steps before time is asked for: 12 points more count as
  // 12 / 5 + 1 = 3.
  if (call.request.Text("miniGameType") == "carpentry") more = more / kPiecesALevel + 1;
  if (game.Get<int>("playCount") > 0 && more > 0 && HadTimeFor(call, Pastime::WinLevel, more))
    game.Set("highestAchievementScore", score);
}

void Raise(JSONObject game, std::string_view member, int64_t value) {
  // The higher value stays, so a repeated or late update can't lower what is stored.
  game.Set(member, std::max(game.Get<int64_t>(member), value));
}

// The lost level itself is the game's own affair.
JSONObject PlayAgainForAdvert(const Call& call) {
  JSONObject answer = Success();
  if (HadTimeFor(call, Pastime::WatchAdvert)) CountAdvert(call, answer);
  return answer;
}

JSONObject UpdateMiniGame(Call& call) {
  // Only these members can be written; any other key, apart from "advert", is answered with
  // success and changes nothing.
  constexpr std::array<std::string_view, 3> kMembers{"tutorial", "tier", "highestScore"};
  std::optional<JSONObject> game = FindGame(call);
  std::string member = call.request.Text("updateKey");
  if (member == "advert") return PlayAgainForAdvert(call);
  if (!game || !std::ranges::count(kMembers, member)) return Success();
  auto value = call.request.Get<int64_t>("updateValue");
  Raise(*game, member, value);
  if (member == "highestScore") RaiseScore(call, *game, value);
  return Success();
}

// Whoever has done the whole job and then beats his record gets the ticket back.
bool WinsTicketBack(const Call& call, const JSONObject& game) {
  const std::string name = call.request.Text("miniGameType");
  const JSONObject paid = call.account.Private().Object("paidMiniGame"),
                   play = call.account.Private().Object("miniGame"),
                   levels = call.content.title.Object("MiniGameData")
                                .Object(name)
                                .Object("timerReductions" + play.Text("tier"));
  // With 10 timer reductions in the tier, the play must have reached 10 levels, the reported score
  // must be 11 or more, and the record must lie above the number kept with the payment.
  return paid.Has(name) && play.Get<size_t>("levels") >= levels.Count() &&
         call.request.Get<size_t>("score") > levels.Count() &&
         game.Get<int>("highestAchievementScore") > paid.Get<int>(name);
}

JSONObject CompleteMiniGame(Call& call) {
  JSONObject answer = Success();
  std::optional<JSONObject> game = FindGame(call);
  if (!game) return answer;
  // The record is raised before the ticket is judged, because WinsTicketBack compares the stored
  // record and not the reported score.
  RaiseScore(call, *game, call.request.Get<int64_t>("score"));
  if (WinsTicketBack(call, *game)) {
    JSONObject games = call.account.Section("miniGameData");
    Increase(games, "tickets");
    answer.Set("tickets", games.Get<int>("tickets"));
    // Without the payment Has fails the next time, so one payment returns one ticket at most.
    call.account.Private().Object("paidMiniGame").Clear();
  }
  return answer;
}

JSONObject GetCircuitBoard(Call& call) {
  JSONObject boards = call.content.title.Object("MiniGameData").Object("circuit").Object("boards");
  int last = static_cast<int>(boards.Names().size());
  // Boards are looked up by number from 1 on: with 20 boards, level 0 gives the first and level 25
  // the twentieth.
  JSONObject board = boards.Object(std::to_string(std::clamp(call.request.Get<int>("level"), 1, last)));
  return Success({{"board", board.Text("board")}, {"r", board.Get<int>("r")}, {"c", board.Get<int>("c")}});
}

constexpr Operation kRows[] = {
    {"miniGames/updateMiniGame", Panel::Disconnect, UpdateMiniGame},
    {"miniGames/completeMiniGame", Panel::Disconnect, CompleteMiniGame},
    {"miniGames/getCircuitMiniGameBoard", Panel::Disconnect, GetCircuitBoard},
};

}  // namespace

const Area kMiniGames(kRows);

}  // namespace server
