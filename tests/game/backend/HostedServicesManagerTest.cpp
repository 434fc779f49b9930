/*
 * Checks which destination is read from the address that opened the game, both for a link reported
 * before the manager exists and for links that come while it runs.
 */
#include "backend/HostedServicesManager.h"

#include "tests/game/backend/Session.h"

namespace casmora {
namespace {

using LinkType = HostedServicesManager::DynamicLinkType;
using HostedServicesManagerTest = Session;

// A link that opened the game is there before anybody listens.
TEST_F(HostedServicesManagerTest, LinkTellsWhereToGo) {
  // In the last address the event stands in the path and not behind a question mark, so it leads
  // nowhere.
  const std::pair<const char*, LinkType> links[] = {
      {"https://casmora/?event=hpr&event=squad", LinkType::GuildEvent},
      {"https://casmora/?event=season", LinkType::LootboxSeason},
      {"https://casmora/event=squad", LinkType::None},
  };
  Outside::Report(News::LinkOpened, {{"address", links[0].first}});
  RunFrame(0.1f);
  auto* services = Object::Create("Services")->Add<HostedServicesManager>();
  for (const auto& [address, kind] : links) {
    if (address != links[0].first) Outside::Report(News::LinkOpened, {{"address", address}});
    // Wait for the address first: until it changes, `DynamicLink` may still be that of the link
    // before.
    EXPECT_TRUE(Until([&] { return services->SourceLocation == address; }));
    EXPECT_EQ(services->DynamicLink, kind) << address;
  }
}

}  // namespace
}  // namespace casmora
