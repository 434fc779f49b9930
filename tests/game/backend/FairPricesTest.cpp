// The server works out what an honest game can send. Where the two disagree, honest players are sent away.
#include <cmath>

#include "core/The.h"
#include "data/HouseData.h"
#include "data/Record.h"
#include "hub/Catalogue.h"
#include "hub/TitleData.h"
#include "renovation/RenovationInfo.h"
#include "selling/AppraiseManager.h"
#include "server/Settings.h"
#include "server/core/PriceBook.h"
#include "tests/game/world/City.h"

namespace casmora {
namespace {

// Goes through the offers of the game's own catalogue and compares each with the server's price
// book. Renovations and furniture are checked apart, because staging is priced by its pieces.
class FairPricesTest : public CityTest {
 protected:
  // Every look that the cards of a house offer; staging aside.
  void ForEachLook(const Template& layout,
                   const std::function<void(const Renovation&, const GameUtility::CollectionInfo&)>& then) {
    constexpr int kSets = 20, kStructures = 12, kMaterials = 8;
    Renovation look;
    for (look.room = 0; look.room < static_cast<int>(layout.rooms.size()); ++look.room) {
      // One number counts through all combinations, material fastest, then structure, set and
      // type. Place 2029 gives material 5, structure 1, set 1 and type 2, and so collection 10500.
      // The limits are generous: combinations that the house does not have yield no info and are
      // skipped.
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

  server::PriceBook Server() {
    // Built from the server's own settings together with the level table that the game reads, so
    // both sides start from the same levels.
    return {server::Settings().packed, {{"Levelexp", ReadTitleData("Levelexp")}}};
  }

  int BestReturn(const MaterialChoice& choice, const Renovation& look, const Template& layout) {
    int best = 0;
    // Covers the 25 pairs of two values from 0 to 4; buyer 13 is {2, 3, 0}. Starting from 0, the
    // result is never negative.
    for (int buyer = 0; buyer < 25; ++buyer) {
      AppraiseManager::Score score{};
      best = std::max(best, The<AppraiseManager>().Appraise(score, choice, {buyer / 5, buyer % 5, 0}, false,
                                                            look, layout));
    }
    return best;
  }
};

TEST_F(FairPricesTest, ServerAndGameAgree) {
  using Size = RenovationType::Size;
  const AppraiseManager& game = The<AppraiseManager>();
  const server::PriceBook server = Server();
  const NeighborhoodLevelRow& timers = game.tableNeighborhoodLevels.at("1");
  // Indexed by the size that the server finds, so the order has to stay small, medium, large,
  // extra large.
  const int seconds[] = {timers.smallRenoTimer, timers.mediumRenoTimer, timers.largeRenoTimer,
                         timers.xLargeRenoTimer};
  int looks = 0;
  for (int number = 1; number <= 9; ++number) {
    const std::string house = fmt::format("House{:02}", number);
    auto layout = Catalogue::Load(house);
    ASSERT_TRUE(layout);
    ForEachLook(*layout, [&](const Renovation& look, const GameUtility::CollectionInfo& info) {
      SCOPED_TRACE(fmt::format("{} {}/{}/{} {}", house, look.room, look.type, look.set, look.collection));
      // Undoes the packing in ForEachLook: 10500 / 100 % 100 is material 5.
      auto material = static_cast<size_t>(look.collection / 100 % 100);
      MaterialChoice choice{info.abilityID, AppraiseManager::SizeOf(look, *info.metadata, *layout),
                            info.metadata->renovationCapability,
                            info.metaDataType->materialTypes.at(material)};
      auto found = server.FindLook(
          house,
          {{"room", look.room}, {"type", look.type}, {"set", look.set}, {"collection", look.collection}});
      // Inside the lambda a failure leaves just this look, and the others are still checked.
      ASSERT_TRUE(found) << "nobody could work on it";
      auto row = game.GetRenoPreferences(choice);
      // Without a row the game has no price to compare, so the look is not counted either.
      if (!row) return;
      EXPECT_EQ(server.Price(*found, found->size), row->capitalCurrency);
      int time = game.GetRenoTime(1, choice.size, choice.abilityID, *layout);
      EXPECT_EQ(
          std::ceil(seconds[found->size] / static_cast<float>(server.RoomsOfTrade(house, found->skill))),
          time);

      // Has to come after the price and time checks, which need the real size.
      if (look.room == 0) choice.size = Size::Small;  // as buyers see it
      const double most = server.Price(*found, static_cast<int>(choice.size)) * server.BestReturn();
      // The server's limit may be above what the game can reach, but below it by no more than 5
      // percent.
      EXPECT_LE(BestReturn(choice, look, *layout), most * 1.05);
      ++looks;
    });
  }
  // Guards against passing with nothing compared, should the catalogue yield no looks.
  EXPECT_GT(looks, 500);
  EXPECT_EQ(server.RoomsLike("House04", 1), std::vector{2}) << "the stairs look like the living room";
}

TEST_F(FairPricesTest, FurnitureCostsWhatItsPiecesCost) {
  const server::PriceBook server = Server();
  const Overwrites choices[] = {{}, {{"22|0", ""}, {"1|0", "1002|3"}, {"14", "14002"}, {"9|0", ""}}};
  int rooms = 0;
  for (const std::string house : {"House01", "House03", "House05", "House07"}) {
    const auto layout = Catalogue::Load(house);
    // Room 0 is left out; the room types start with room 1, hence the - 1 further down.
    for (int room = 1; room < static_cast<int>(layout->rooms.size()); ++room) {
      const auto& sets = layout->rooms[static_cast<size_t>(room)].props;
      auto staging = std::ranges::find(sets, "Staging", &FurnitureTypeSet::setType);
      if (staging == sets.end()) continue;
      RenovationInProgress job;
      job.room = room;
      job.type = static_cast<int>(RenovatedElement::Furniture);
      // The set is known by its index among the room's props, so it is taken from where the search
      // stopped.
      job.set = static_cast<int>(staging - sets.begin());
      for (int look : {10000, 20800}) {
        for (const Overwrites& chosen : choices) {
          job.collection = look;
          job.overwrites = chosen;
          const bool isBedroom = layout->roomTypes[static_cast<size_t>(room) - 1].roomType == "bedroom";
          // Bedrooms get another room type in the jobs without overwrites, so both kinds of job
          // are compared.
          job.roomType = isBedroom && chosen.empty() ? "PLAYROOM002" : "";
          SCOPED_TRACE(fmt::format("{} {} {} {}", house, room, look, chosen.size()));
          const auto game = The<AppraiseManager>().GetStagingAppraisalData(job, *layout);
          // The server sees the job as the record it would be sent, so the writing of records is
          // tested too.
          const auto found = server.FindLook(house, WriteRecord(job));
          ASSERT_TRUE(game && found && found->furniture);
          EXPECT_EQ(*found->furniture, game->price);
          EXPECT_EQ(found->pieces, game->activeItems);
          ++rooms;
        }
      }
    }
  }
  // Counts jobs, not rooms: two looks times two choices make four for each room, so at least 21
  // rooms with staging are needed.
  EXPECT_GT(rooms, 80);
}

}  // namespace
}  // namespace casmora
