/*
 * Deals the table of a game and keeps it in the preferences, so that a game left halfway can be
 * resumed. items gives the picture of each place, tiles the place of each card, and picks the
 * cards taken so far, in order. What is read back counts only if it belongs to the current play
 * time and is whole.
 */
#include "minigames/houserush/HouseRushTable.h"

#include <algorithm>
#include <numeric>

#include "core/Engine.h"
#include "core/GameClock.h"
#include "data/Profile.h"
#include "engine/base/Random.h"
#include "engine/json/JSONObject.h"
#include "engine/storage/Preferences.h"
#include "hub/PlayerRecords.h"
#include "minigames/houserush/HouseRushBoard.h"

namespace casmora {
namespace {

constexpr const char* kKey = "HouseRushTable";

std::vector<int> AllInOrder() {
  std::vector<int> all(HouseRushBoard::kTiles);
  std::iota(all.begin(), all.end(), 0);
  return all;
}

bool IsWhole(const HouseRushTable& table) {
  // Each number from 0 to 24 must occur exactly once in items and in tiles, since the controller
  // uses them as indices unchecked.
  const std::vector<int> all = AllInOrder();
  return std::ranges::is_permutation(table.items, all) && std::ranges::is_permutation(table.tiles, all) &&
         std::ranges::all_of(table.picks, [&all](size_t card) { return card < all.size(); });
}

}  // namespace

void HouseRushTable::Deal() {
  // The earlier reward and the watched advert stay as they are, so a second game still knows of
  // both.
  items = tiles = AllInOrder();
  Random::Shuffles().Shuffle(items);
  Random::Shuffles().Shuffle(tiles);
  picks.clear();
}

// Games are told apart by the time when the next one is due.
void HouseRushTable::Keep() const {
  const JSONObject kept{{"nextPlayTime", PlayerProfile().houseRushNextPlayTime},
                        {"items", items},
                        {"tiles", tiles},
                        {"picks", picks},
                        {"previousWinRewardAmount", previousWinRewardAmount},
                        {"isAdWatched", isAdWatched}};
  Preferences::SetText(kKey, kept.ToText());
}

void HouseRushTable::Forget() {
  Preferences::Delete(kKey);
}

std::optional<HouseRushTable> HouseRushTable::Waiting() {
  const uint64_t next = PlayerProfile().houseRushNextPlayTime;
  const std::optional<JSONObject> kept = JSONObject::TryParse(Preferences::GetText(kKey));
  // A table kept for 5000 is refused once the profile says 9000.
  if (!kept || next <= GameClock::Now() || kept->Get<uint64_t>("nextPlayTime") != next) return std::nullopt;
  HouseRushTable table{.items = kept->Get<std::vector<int>>("items"),
                       .tiles = kept->Get<std::vector<int>>("tiles"),
                       .picks = kept->Get<std::vector<size_t>>("picks"),
                       .previousWinRewardAmount = kept->Get<int>("previousWinRewardAmount"),
                       .isAdWatched = kept->Get<bool>("isAdWatched")};
  if (!IsWhole(table)) return std::nullopt;
  return table;
}

}  // namespace casmora
