// The server works out what an honest game can send. Where the two disagree, honest players are sent away.
#include <cmath>

#include "renovation/RenovationInfo.h"
#include "selling/AppraiseManager.h"
#include "server/Settings.h"
#include "server/core/PriceBook.h"
#include "tests/game/world/City.h"

namespace casmora {
namespace {

class FairPricesTest : public CityTest {
 protected:
  // Every look that the cards of a house offer; staging aside.
  void ForEachLook(const Template& layout,
                   const std::function<void(const Renovation&, const GameUtility::CollectionInfo&)>& then) {
    constexpr int kSets = 20, kStructures = 12, kMaterials = 8;
    Renovation look;
    for (look.room = 0; look.room < static_cast<int>(layout.rooms.size()); ++look.room) {
      for (int place = 0; place < 3 * kSets * kStructures * kMaterials; ++place) {
        int material = place % kMaterials, structure = place / kMaterials % kStructures;
        look.set = place / kMaterials / kStructures % kSets;
        look.type = place / kMaterials / kStructures / kSets + 1;
        look.collection = structure * 10000 + material * 100;
        auto info = GameUtility::RetrieveCollectionInfo(look, layout);
        bool isOffered = info && !info->metadata->isStaging && !info->abilityID.empty() &&
                         material < static_cast<int>(info->metaDataType->requiredIDs.size());
        if (isOffered) then(look, *info);
      }
    }
  }

  int BestReturn(const MaterialChoice& choice, const Renovation& look, const Template& layout) {
    int best = 0;
    for (int buyer = 0; buyer < 25; ++buyer) {
      AppraiseManager::Score score{};
      best = std::max(best, Hub().appraiseManager->Appraise(score, choice, {buyer / 5, buyer % 5, 0}, false,
                                                            look, layout));
    }
    return best;
  }
};

TEST_F(FairPricesTest, ServerAndGameAgree) {
  using Size = RenovationType::Size;
  const AppraiseManager& game = *Hub().appraiseManager;
  server::PriceBook server(server::Settings().packed);
  const NeighborhoodLevelRow& timers = game.tableNeighborhoodLevels.at("1");
  const int seconds[] = {timers.smallRenoTimer, timers.mediumRenoTimer, timers.largeRenoTimer,
                         timers.xLargeRenoTimer};
  int looks = 0;
  for (const std::string house : {"House01", "House03", "House05", "House07"}) {
    auto layout = Hub().Load(house);
    ASSERT_TRUE(layout);
    ForEachLook(*layout, [&](const Renovation& look, const GameUtility::CollectionInfo& info) {
      SCOPED_TRACE(fmt::format("{} {}/{}/{} {}", house, look.room, look.type, look.set, look.collection));
      auto material = static_cast<size_t>(look.collection / 100 % 100);
      MaterialChoice choice{info.abilityID, info.metadata->size, info.metadata->renovationCapability,
                            info.metaDataType->materialTypes.at(material)};
      auto row = game.GetRenoPreferences(choice);
      if (!row) return;
      auto found = server.FindLook(
          house,
          {{"room", look.room}, {"type", look.type}, {"set", look.set}, {"collection", look.collection}});
      ASSERT_TRUE(found);
      EXPECT_EQ(server.Price(*found, found->size), row->capitalCurrency);
      int time = game.GetRenoTime(1, choice.size, choice.abilityID, *layout);
      EXPECT_EQ(
          std::ceil(seconds[found->size] / static_cast<float>(server.RoomsOfTrade(house, found->skill))),
          time);

      choice.size = static_cast<Size>(found->roomSize);
      double most = server.Price(*found, found->roomSize) * server.BestReturn();
      EXPECT_LE(BestReturn(choice, look, *layout), most * 1.05);
      ++looks;
    });
  }
  EXPECT_GT(looks, 500);
}

}  // namespace
}  // namespace casmora
