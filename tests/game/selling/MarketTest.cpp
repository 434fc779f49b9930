// Sells hundreds of houses in all cities and prints what they bring, so that a changed price or table shows.
#include <numeric>

#include "core/Cities.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "data/SkillTreeRow.h"
#include "engine/base/Random.h"
#include "hub/Atlas.h"
#include "hub/Balances.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "renovation/RenovationManager.h"
#include "selling/AppraiseManager.h"
#include "selling/BiddingWar.h"
#include "selling/OfferMaker.h"
#include "selling/OfferManager.h"
#include "tests/game/renovation/OwnHouse.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

// Sells houses on two paths. On the quick one a house is taken, its records are written as
// renovated without any job being run, offers are made, and the result lands in a Sale or an
// Average. On the slow one BuyIn, WorkThroughChecklist and ListHouse go through the server, which
// must then pay the offer. Choose picks the looks for both. Either way ComeTo has to set the
// skills first, because Choose leaves out looks whose level the player lacks.
class MarketTest : public OwnHouseTest {
 protected:
  static constexpr int kOffers = 12;  // that come within some hours
  enum Care { Untouched, Broken, Checklist, ToTaste, kCares };
  struct Sale {
    int price = 0, work = 0, offer = 0, jobs = 0;
    bool wasWar = false;
    int Profit() const { return offer - price - work; }
  };

  // A player who has come so far has better skills: after thirteen houses his trades have level 4, staging 5.
  void ComeTo(int city) {
    PlayerProfile().houseLvl = city;
    for (auto& [id, row] : PlayerSkills())
      row.skillTreeGlobalInfo.currentLevel = 1 + (GameUtility::IsStaging(id) ? city : city * 2 / 3);
  }

  struct Work {
    int collection = 0, cost = 0, gain = 0, elbowGrease = 0;
  };
  // The cheapest look, or the one that brings most.
  std::optional<Work> Choose(const ChecklistCard& card, const Template& layout, bool toTaste) {
    std::optional<Work> best;
    IRenovation look = card;
    look.overwrites.clear();
    // Tries eight values of the leading digits with eight materials each: choice 19 becomes 2 *
    // 10000 + 3 * 100 = 20300, and its material is 3.
    for (int choice = 0; choice < 8 * 8; ++choice) {
      look.collection = choice / 8 * 10000 + choice % 8 * 100;
      auto info = GameUtility::RetrieveCollectionInfo(look, layout);
      auto material = static_cast<size_t>(choice % 8);
      // The info is tested first because the other two tests read it. A material that this type
      // doesn't have, or a skill that is still too low, rules the look out too.
      if (!info || material >= info->metaDataType->materialTypes.size() ||
          SkillProgress::Of(info->abilityID).level < GameUtility::LevelOf(info->abilityID))
        continue;
      const MetaDataRow& row = *info->metadata;
      const auto size = AppraiseManager::SizeOf(look, row, layout);
      Work work{look.collection, Prices().GetRenoPrice({info->abilityID, size, row.renovationCapability,
                                                        info->metaDataType->materialTypes[material]},
                                                       look, layout)};
      if (work.cost <= 0) continue;
      // The cost is taken off, so a gain can be negative; to taste, the smallest loss is then
      // still chosen.
      work.gain = Prices().GetPredictedGain(look, layout) - work.cost;
      work.elbowGrease = Prices().GetRenoSoftPrice(size, info->abilityID, row.isStaging, layout);
      // Both comparisons are strict, so of equal looks the first one tried stays.
      if (!best || (toTaste ? work.gain > best->gain : work.cost < best->cost)) best = work;
    }
    return best;
  }

  // Writes the jobs straight into the house's records and only adds up their costs, without
  // touching balances or waiting. The checklist is built from the house first, and its leading
  // sections are worked through, so the argument must not exceed their number. Cards for which
  // Choose finds nothing stay undone.
  void Renovate(const HousePtr& house, int sections, bool toTaste, Sale& sale) {
    auto layout = Catalogue::Load(house->houseTemplate);
    Jobs().checklist.Setup(house);
    for (int section = 0; section < sections; ++section) {
      for (const ChecklistCard& card : Jobs().checklist.sections[static_cast<size_t>(section)].cards) {
        auto work = Choose(card, *layout, toTaste);
        if (!work) continue;
        ++sale.jobs;
        Renovation& record = *house->renovations[card.renovation];
        record.collection = work->collection;
        record.renovated = true;
        sale.work += work->cost;
        // A problem area holds room, set and type in x, y and z. Where the place of the job
        // matches, the type is negated: 4 becomes -4.
        for (Vector4& area : house->problemAreas) {
          IRenovation place;
          place.room = static_cast<int>(area.x);
          place.set = static_cast<int>(area.y);
          place.type = static_cast<int>(area.z);
          if (record.IsAt(place)) area.z = -area.z;
        }
      }
    }
    // Take has set the investment to the price, so it now holds price and work together.
    house->investment += sale.work;
  }

  // The buyers of some hours; whether they fight for it, each time with other luck, whatever the clock says.
  bool Invite(HouseDataInstance& house, int luck) {
    OfferMaker buyers(house);
    house.offers.clear();
    for (int i = 0; i < kOffers; ++i) house.offers.push_back(buyers.MakeOffer(1, 2));
    std::ranges::sort(house.offers, std::greater(), [](const OfferPtr& offer) { return offer->offerValue; });
    // The sort has put the highest offers first, so the cut drops the lowest. kOffers must not be
    // less than this limit, or resize would append empty offers.
    house.offers.resize(OfferManager::BIDDING_WAR_MAX_TOTAL_OFFERS);
    if (!The<OfferManager>().war.CheckIfWarConditionMet(house)) return false;
    // Set only when there is a war. Sell passes 412 for neighborhood 4 and lot 12, so no two
    // houses share a value, but the four kinds of care for one house do.
    house.biddingWarTime = static_cast<uint64_t>(luck);
    return true;
  }

  static void Fight(HouseDataInstance& house) {
    const BiddingWar& war = The<OfferManager>().war;
    war.EnterBiddingWar(house);
    while (war.BiddingWarProcess(house)) {
    }
  }

  HousePtr Take(int neighborhood, int lot, Sale& sale) {
    HousePtr house = Market().SetupStartingHouseRenovations(neighborhood, lot);
    Place::EnterHouse(house);
    sale.price = house->originalPrice = house->investment = Market().GetPrice(neighborhood, lot);
    return house;
  }

  Sale Sell(int neighborhood, int lot, Care care) {
    // Indexed by Care: Checklist and ToTaste both do three sections and differ only in how Choose
    // picks the look.
    constexpr int kSections[] = {0, 1, 3, 3};
    Sale sale;
    HousePtr house = Take(neighborhood, lot, sale);
    Renovate(house, kSections[care], care == ToTaste, sale);
    Market().DetermineSaveStateCharacteristics(*house);
    house->isSelling = true;
    sale.wasWar = Invite(*house, neighborhood * 100 + lot);
    if (sale.wasWar) Fight(*house);
    sale.offer = house->offers.front()->offerValue;
    return sale;
  }

  // What a kind of player does with a house: sections of its checklist, and minutes that he waits for offers.
  struct Player {
    const char* name;
    int sections;
    bool toTaste;
    int patience;
  };
  struct Average {
    int price = 0, work = 0, jobs = 0, profit = 0, wars = 0, quickWars = 0, asPromised = 0, minutes = 0,
        rushes = 0;
  };

  // Buyers come one by one, as they do in the game.
  void Sell(int city, int lot, const Player& player, Average& sum) {
    constexpr uint64_t kStep = 2'000, kQuick = 3 * 60'000;
    OfferManager& offers = The<OfferManager>();
    Sale sale;
    // Five lots belong to each neighborhood, counted from lot 9: in city 1, lot 13 lies in
    // neighborhood 4, lot 15 in 5 and lot 23 in 6.
    HousePtr house = Take(city * 3 + 1 + (lot - 9) / 5, lot, sale);
    Renovate(house, player.sections, player.toTaste, sale);
    Jobs().checklist.Setup(house);
    // Taken before any buyer comes, as the promise that the offer is measured against later.
    const PriceRange range = Prices().AppraiseListingMinMax(*house);
    Market().DetermineSaveStateCharacteristics(*house);
    house->isSelling = true;
    const uint64_t start = GameClock::Now();
    house->listExpiration = start + HouseManager::HOUSE_LIST_EXPIRATION_TIME;
    auto waited = [&] { return GameClock::Now() - start; };
    // The body runs at least once, so even a player with patience 0 gets one update before the
    // front offer is read. A patience of 4 minutes allows 240,000 / 2,000 = 120 passes unless a
    // war begins sooner.
    do {
      const uint64_t next = house->offerSchedule.offerReleaseTime;
      offers.UpdateOffers(city, *house);
      // A release time that was set and has now changed counts as one offer that came by schedule;
      // the first scheduling, from 0, isn't counted.
      if (next != 0 && next != house->offerSchedule.offerReleaseTime) ++sum.rushes;
      The<ServerTime>().currentTime += kStep;
    } while (house->biddingWarCurrentStatus == BiddingWar::Status::PreWar &&
             waited() < static_cast<uint64_t>(player.patience) * 60'000);
    sale.offer = house->offers.front()->offerValue;
    // Measured before the war is fought, since its bids could lift the offer out of the promised
    // range.
    if (sale.offer >= range.low && sale.offer <= range.high) ++sum.asPromised;
    if (house->biddingWarCurrentStatus != BiddingWar::Status::PreWar) {
      ++sum.wars;
      if (waited() <= kQuick) ++sum.quickWars;
      Fight(*house);
      sale.offer = house->offers.front()->offerValue;
    }
    sum.minutes += static_cast<int>(waited() / 6'000);  // tenths
    sum.price += sale.price;
    sum.work += sale.work;
    sum.jobs += sale.jobs;
    sum.profit += sale.Profit();
  }

  static double DearestIn(int city) {
    constexpr double kSpread = 1.07;
    return kSpread * Atlas::Neighborhoods().at(city * 3 + 3).maxHousePrice;
  }

  // With the server, as a rich player who has come as far as the newest city.
  void BuyIn(int city, int newest) {
    constexpr int kLot = 15, kRich = 90'000'000;
    // These calls change the account on the server, so the world is cleared and entered again
    // afterwards to start from the new state.
    for (const auto& [change, with] : std::initializer_list<std::pair<const char*, JSONObject>>{
             {"unlockSkills", {}},
             {"setHouseLevel", {{"level", newest}}},
             {"removeHouse", {}},
             {"setBalances", {{"ch", kRich}, {"sw", kRich}, {"ht", kRich}}}})
      ASSERT_TRUE(Ask(CloudStorageDataManager::CallDebugFunction, change, with));
    World::Clear();
    Arrive();
    ComeTo(newest);
    // ComeTo has changed the skills only in the game's own records. The same levels are patched
    // into the account, so that server and game reckon with equal skills.
    JSONObject skills;
    for (const auto& [id, row] : PlayerSkills())
      skills.Set(id, JSONObject{{"globalInfo", WriteRecord(row).Object("globalInfo")}});
    const JSONObject trained{{"patch", JSONObject{{"userData", JSONObject{{"skillTree", skills}}}}}};
    ASSERT_TRUE(Ask(CloudStorageDataManager::CallDebugFunction, "patchAccount", trained));
    Place::TravelTo(city, {});
    Place::EnterHouse(Market().SetupStartingHouseRenovations(city * 3 + 1, kLot));
    ASSERT_TRUE(Market().Buy(kLot));
    ASSERT_TRUE(Until([&] {
      HousePtr own = Place::CurrentCityHouse();
      return own && !own->houseUniqueId.empty();
    }));
    Enter();
  }

  void WorkThroughChecklist() {
    auto layout = Catalogue::Load(House()->houseTemplate);
    const auto sections = Jobs().checklist.sections;  // each job changes them
    for (const auto& section : sections) {
      for (const ChecklistCard& card : section.cards) {
        auto work = Choose(card, *layout, true);
        if (!work) continue;
        IRenovation look = card;
        look.collection = work->collection;
        ASSERT_TRUE(Jobs().SetRenovation(look, work->cost, work->elbowGrease, 3600, 0, {}));
        ASSERT_TRUE(Jobs().RushRenovation(0));
        Jobs().CollectRenovation(0);
        Until([] { return false; }, 3);  // nobody chooses more quickly
      }
    }
  }
};

TEST_F(MarketTest, EveryCityPaysForCare) {
  constexpr int kFirstLot = 9, kHouses = 15, kStart = 85'000;
  const int kLast = Cities::HIGHEST_AVAILABLE_CITY_ID;
  Ask(CloudStorageDataManager::CallDebugFunction, "unlockSkills", JSONObject());
  World::Clear();
  Arrive();
  Random::SeedAll(1);
  int64_t capital = kStart;
  fmt::print(
      "city    price    work  untouched   broken  checklist  to taste  wars of 15    capital  ratio\n");
  for (int city = 0; city <= kLast; ++city) {
    SCOPED_TRACE(fmt::format("city {}", city + 1));
    ComeTo(city);
    std::array<int, kCares> profit{}, wars{};
    int price = 0, work = 0;
    // One loop covers 15 houses with four kinds of care: i = 27 is house 6 with care 3, which in
    // city 0 means lot 15 in neighborhood 2.
    for (int i = 0; i < kHouses * kCares; ++i) {
      const int house = i / kCares, care = i % kCares, neighborhood = city * 3 + 1 + house / 5;
      Sale sale = Sell(neighborhood, kFirstLot + house, static_cast<Care>(care));
      // Each sale is divided before it is added, which keeps the sum small enough for an int;
      // rounding can shift the mean by less than 15.
      profit.at(static_cast<size_t>(care)) += sale.Profit() / kHouses;
      wars.at(static_cast<size_t>(care)) += sale.wasWar ? 1 : 0;
      if (care != Checklist) continue;
      price += sale.price / kHouses;
      work += sale.work / kHouses;
    }
    EXPECT_LT(profit[Untouched], 0);
    EXPECT_GT(profit[Checklist], std::max(profit[Untouched], price / 25));
    EXPECT_GT(profit[ToTaste], profit[Checklist] * 3 / 4) << "but for luck";
    EXPECT_LT(profit[ToTaste], price) << "he would never need to save again";
    EXPECT_GE(capital, price + work) << "the city can't be left";
    // He works with sense, but does not look for every profit.
    capital += int64_t{profit[Checklist] + 2 * profit[ToTaste]} / 3 *
               The<TitleTables>().reqCMforNeighborhood.at(city + 1);
    // Compares the savings with the dearest house of the next city. The last city has no next one
    // and is compared with itself.
    const double ratio = static_cast<double>(capital) / DearestIn(std::min(city + 1, kLast));
    fmt::print("{:4} {:8} {:7} {:10} {:8} {:10} {:9}   {:2} and {:2}  {:9} {:6.2f}\n", city + 1, price, work,
               profit[Untouched], profit[Broken], profit[Checklist], profit[ToTaste], wars[Checklist],
               wars[ToTaste], capital, ratio);
    EXPECT_GE(ratio, city < 3 ? 1.1 : 1.5) << "the next city comes too early";
    EXPECT_LE(ratio, 3) << "money has lost its worth";
  }
}

// As many houses in the first three cities as open the next one. Rushes: offers that he would have to buy for
// a war at once.
TEST_F(MarketTest, FirstHoursPayForCare) {
  constexpr Player kPlayers[] = {
      {"careful", 3, true, 20}, {"average", 2, false, 4}, {"careless", 0, false, 0}};
  constexpr int kLots[] = {13, 15, 23}, kCityOf[] = {0, 0, 1, 1, 1, 2, 2, 2}, kTimes = 30,
                kSales = kTimes * 3;
  constexpr int64_t kStart = 85'000, kLeast = 70'000;
  Random::SeedAll(1);
  fmt::print(
      "player    house   price   work  jobs  profit  wars %  in 3 min %  minutes  rushes  as promised %  "
      "capital\n");
  for (const Player& player : kPlayers) {
    int64_t capital = kStart;
    for (int number = 0; number < std::ssize(kCityOf); ++number) {
      SCOPED_TRACE(fmt::format("{}, house {}", player.name, number + 1));
      const int city = kCityOf[number];
      ComeTo(city);
      PlayerProfile().numHousesFlipped = number;
      Average sum;
      for (int i = 0; i < kSales; ++i) Sell(city, kLots[i % 3], player, sum);
      const int price = sum.price / kSales, work = sum.work / kSales, profit = sum.profit / kSales;
      const bool isCareful = player.sections == 3, isCareless = player.sections == 0;
      // The third house is the first one in city 1. The careless player must be unable to pay for
      // it, and his run ends there, so the checks below see only his two houses in city 0.
      if (isCareless && city == 1) {
        EXPECT_LT(capital, price) << "nobody gets on without work";
        break;
      }
      EXPECT_GE(capital, price);
      // The mean profit carries over to the next house, but the capital doesn't fall below 70,000,
      // the same floor that OfferManagerTest expects after a sale.
      capital = std::max(kLeast, capital + profit);
      fmt::print("{:8} {:6} {:7} {:6} {:5} {:7} {:7} {:11} {:8.1f} {:7.1f} {:14} {:8}\n", player.name,
                 number + 1, price, work, sum.jobs / kSales, profit, sum.wars * 100 / kSales,
                 sum.quickWars * 100 / kSales, sum.minutes / 10.0 / kSales, 1.0 * sum.rushes / kSales,
                 sum.asPromised * 100 / kSales, capital);
      EXPECT_GE(sum.asPromised, kSales * 8 / 10);
      if (isCareful) {
        EXPECT_GT(profit, price / 10);
        // For his first house 72 of the 90 sales must come to a war within three minutes; for
        // later houses nothing is asked.
        EXPECT_GE(sum.quickWars, number == 0 ? kSales * 8 / 10 : 0);
      } else if (isCareless) {
        EXPECT_LT(profit, -price / 25);
      }
    }
  }
}

// It works out for itself what a house can bring, and pays no more than that.
TEST_F(MarketTest, ServerPaysWhatHonestWorkBrings) {
  const int kLast = Cities::HIGHEST_AVAILABLE_CITY_ID;
  for (auto [city, newest] : {std::pair{0, 0}, {2, 15}, {kLast, kLast}}) {
    SCOPED_TRACE(fmt::format("cities {} and {}", city, newest));
    BuyIn(city, newest);
    WorkThroughChecklist();
    ASSERT_TRUE(Market().ListHouse(Place::HouseID(), Place::NeighborhoodID()));
    if (Invite(*House(), 1)) {
      The<OfferManager>().EnterBiddingWar(*House());  // the server hears of it while all buyers are there
      Fight(*House());
    }
    // Both are read before the sale, which takes the house and its offers away. The exact
    // comparison below shows if the server pays any other sum.
    const int64_t offer = House()->offers.front()->offerValue, before = Balances::OwnCapital();
    The<OfferManager>().AcceptOffer();
    EXPECT_TRUE(Until([&] { return Balances::OwnCapital() != before; }));
    EXPECT_EQ(Balances::OwnCapital() - before, offer);
  }
}

}  // namespace
}  // namespace casmora
