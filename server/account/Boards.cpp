/*
 * Builds the ladders of profit and clout and the list of friends. Board keeps real players in a
 * stored document, where a call renews the caller's own row, and fills up its answer with made-up
 * rows that aren't stored. FriendsBoard stores nothing. Both sort by "overallProfit", which holds
 * clout in the clout ladder.
 */
#include "server/account/Boards.h"

#include <algorithm>

#include "server/account/SamplePlayers.h"

namespace server {
namespace {

constexpr size_t kRows = 100;
constexpr size_t kFriends = 8;

struct Figures {
  int64_t profit, clout;
};

Figures FiguresOf(const Account& account) {
  return {account.Profile().Get<int64_t>("overallProfit"),
          account.Section("voteData").Get<int64_t>("totalReputationPoints")};
}

std::string CityOf(const Call& call) {
  return call.content.cities.at(
      static_cast<size_t>(std::clamp(call.account.HouseLevel(), 0, call.content.LastCity())));
}

JSONObject Row(const JSONObject& player, const std::string& city, int64_t points) {
  // The clone keeps the city and the points out of the object that was passed in.
  JSONObject row = player.Clone();
  row.Set("city", city);
  row.Set("overallProfit", points);
  return row;
}

// Somebody made up has come so far and has earned what one earns on the way.
int SampleCity(const Call& call, size_t number) {
  // Spreads the samples evenly, the first ones in the first cities: with 10 cities and 50 samples,
  // number 4 gives 0 and number 49 gives 9. The number has to be below the count of samples.
  return static_cast<int>(number * call.content.cities.size() / CountSamplePlayers(call.content));
}
Figures SampleFigures(const Call& call, size_t number) {
  const int city = SampleCity(call, number);
  constexpr int64_t kShareOfPrice = 8;  // a house in eight is profit
  constexpr int64_t kClout = 45;
  int64_t prices = 0;
  for (int i = 0; i <= city; ++i) prices += call.content.housePrices[static_cast<size_t>(i) * 3];
  const auto wobble = static_cast<int64_t>(number * 37 % 100);
  // The same number gives the same figures in each call, so samples don't jump about. In city 0
  // with a price of 8000, number 1 has a wobble of 37: 1000 * 3 * 137 / 100 = 4110 profit and 45 *
  // 1 * 2 + 37 = 127 clout.
  return {prices / kShareOfPrice * (3 + city / 4) * (100 + wobble) / 100,
          kClout * (city + 1) * (city + 2) + wobble};
}

void Sort(std::vector<JSONObject>& rows) {
  // Highest first. Equal rows keep their order, so real players stay ahead of samples that are
  // added after them.
  std::ranges::stable_sort(rows, std::greater(),
                           [](const JSONObject& row) { return row.Get<int64_t>("overallProfit"); });
}

JSONObject Board(const Call& call, std::string_view type, int64_t Figures::*figure) {
  JSONObject board = call.documents.FindOrAdd("board", type);
  std::vector<JSONObject> rows = board.Objects("rows");
  std::erase_if(rows, [&call](const JSONObject& row) { return row.Text("playerId") == call.account.Id(); });
  const int64_t points = FiguresOf(call.account).*figure;
  if (points > 0) rows.push_back(Row(PlayerOf(call.account), CityOf(call), points));
  Sort(rows);
  if (rows.size() > kRows) rows.resize(kRows);
  // Stored before the samples join, or they would take places from real players in the next call.
  board.Set("rows", rows);

  // The cut above keeps this difference from going below zero. With 30 real rows, at most 70
  // samples follow.
  const size_t samples = std::min(CountSamplePlayers(call.content), kRows - rows.size());
  for (size_t i = 0; i < samples; ++i)
    rows.push_back(Row(SamplePlayer(call.content, i),
                       call.content.cities[static_cast<size_t>(SampleCity(call, i))],
                       SampleFigures(call, i).*figure));
  Sort(rows);
  return {{"globalLeaderboard", rows}};
}

JSONObject Friend(const JSONObject& player, const std::string& city, const Figures& figures) {
  return {{"playerId", player.Text("playerId")},  {"name", player.Text("username")},
          {"picture", player.Text("avatarName")}, {"city", city},
          {"overallProfit", figures.profit},      {"overallClout", figures.clout}};
}

}  // namespace

JSONObject GlobalBoards(const Call& call) {
  return {{"profitLadderEvent", Board(call, "profitLadderEvent", &Figures::profit)},
          {"cloutLadderEvent", Board(call, "cloutLadderEvent", &Figures::clout)}};
}

std::vector<JSONObject> FriendsBoard(const Call& call) {
  std::vector<JSONObject> friends{Friend(PlayerOf(call.account), CityOf(call), FiguresOf(call.account))};
  for (size_t i = 0; i < kFriends; ++i) {
    friends.push_back(Friend(SamplePlayer(call.content, i),
                             call.content.cities[static_cast<size_t>(SampleCity(call, i))],
                             SampleFigures(call, i)));
  }
  Sort(friends);
  return friends;
}

}  // namespace server
