/*
 * Sends house records to SharedHouseManager over a RealtimeLink made in the test, and checks that
 * an update keeps the mark on a renovation the player has not seen yet. An event group that names
 * the house is announced first, then come two values for the same house, with the mark set in
 * between.
 */
#include "squads/SharedHouseManager.h"

#include "backend/RealtimeDBManager.h"
#include "backend/SignedIn.h"
#include "data/HouseData.h"
#include "squads/Squad.h"
#include "tests/game/renovation/OwnHouse.h"

namespace casmora {
namespace {

// Also while the player is elsewhere.
TEST_F(OwnHouseTest, PartnersWorkLeavesWhatThePlayerHasNotSeenDone) {
  constexpr const char* kHouse = "g1-house";
  std::vector<RealtimeLink::Event> events;
  auto link = std::make_shared<RealtimeLink>();
  link->goOnline = [](const auto&, const auto&) { return "client"; };
  link->goOffline = [](const auto&) {};
  // Hands over the waiting events and leaves the list empty, so that each is delivered once.
  link->take = [&](const auto&) { return std::exchange(events, {}); };
  link->publishAnswered = [] {};
  // The link is exchanged while offline, so that going online again runs through the new one.
  RealtimeDBManager::GoOffline();
  RealtimeDBManager::Use(link);
  RealtimeDBManager::GoOnline();
  const auto& houses = The<SharedHouseManager>().sharedHouses;
  const auto hear = [&](const JSONObject& house) {
    events.push_back({fmt::format("Value sharedHouses/{}", kHouse), kHouse, house});
    // An update puts a new house object into the map, so a changed pointer tells that the value
    // has been taken in.
    const HousePtr known = houses.contains(kHouse) ? houses.at(kHouse) : nullptr;
    return Until([&] { return houses.contains(kHouse) && houses.at(kHouse) != known; });
  };

  GuildEventGroupData group;
  group.houseUniqueId = kHouse;
  group.groupMembers = {PlayerCode()};
  PlayerSquad().GuildEventGroupEventSystem.TriggerEvent(Squad::GuildEvents::EventGroupAdded, group);
  JSONObject house = WriteRecord(*House());
  house.Set("houseUniqueId", kHouse);
  ASSERT_TRUE(hear(house));

  // Only renovation 1 is marked, on the house the game holds now. The next value replaces that
  // object, and the mark has to turn up in the new one, at 1 and not at 0.
  Renovation& done = *houses.at(kHouse)->renovations.at(1);
  done.renovated = done.recentlyRenovated = true;
  house = WriteRecord(*houses.at(kHouse));
  house.Set("originalPrice", 1);
  ASSERT_TRUE(hear(house));
  EXPECT_TRUE(houses.at(kHouse)->renovations.at(1)->recentlyRenovated);
  EXPECT_FALSE(houses.at(kHouse)->renovations.at(0)->recentlyRenovated);
}

}  // namespace
}  // namespace casmora
