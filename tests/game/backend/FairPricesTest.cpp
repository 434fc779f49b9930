#include "data/MetaData.h"
#include "data/Template.h"
#include "renovation/RenovationInfo.h"
#include "selling/AppraiseManager.h"
#include "server/Settings.h"
#include "server/core/PriceBook.h"
#include "tests/game/world/City.h"

namespace casmora {
namespace {

using FairPricesTest = CityTest;

// Or an honest player would be sent away.
TEST_F(FairPricesTest, ServerAndGameAskTheSame) {
  server::PriceBook priceBook(server::Settings().packed);
  int looks = 0;
  for (const std::string name : {"House01", "House03", "House05", "House07"}) {
    auto layout = Hub().Load(name);
    ASSERT_TRUE(layout);
    for (int place = 0; place < static_cast<int>(layout->rooms.size()) * 3 * 20 * 10 * 6; ++place) {
      Renovation look;
      look.room = place / 3600;
      look.type = place / 1200 % 3 + 1;
      look.set = place / 60 % 20;
      int structure = place / 6 % 10, material = place % 6;
      look.collection = structure * 10000 + material * 100;
      auto info = GameUtility::RetrieveCollectionInfo(look, *layout);
      if (!info || info->metadata->isStaging || info->abilityID.empty()) continue;
      if (material >= static_cast<int>(info->metaDataType->requiredIDs.size())) continue;

      SCOPED_TRACE(fmt::format("{} {}/{}/{} {}", name, look.room, look.type, look.set, look.collection));
      const MetaDataRow& part = *info->metadata;
      auto row = Hub().appraiseManager->GetRenoPreferences(
          info->abilityID, part.size, part.renovationCapability,
          info->metaDataType->materialTypes.at(static_cast<size_t>(material)));
      auto found = priceBook.FindLook(
          name,
          {{"room", look.room}, {"type", look.type}, {"set", look.set}, {"collection", look.collection}});
      ASSERT_TRUE(found);
      ASSERT_EQ(priceBook.Price(*found, found->size), row ? row->capitalCurrency : 0);
      if (look.room > 0) {
        const std::string& room = layout->roomTypes.at(static_cast<size_t>(look.room) - 1).roomName;
        ASSERT_EQ(found->roomSize, static_cast<int>(Market().GetRoomSize(room))) << room;
      }
      ++looks;
    }
  }
  EXPECT_GT(looks, 500);
}

}  // namespace
}  // namespace casmora
