// A player who does nothing but buy, renovate and sell, from the first house on.
#include <cstdlib>
#include <iostream>
#include <set>

#include "core/Cities.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "data/SkillTreeRow.h"
#include "engine/assets/Archive.h"
#include "engine/base/Random.h"
#include "engine/net/Http.h"
#include "hub/Account.h"
#include "hub/Atlas.h"
#include "hub/Balances.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/SceneChange.h"
#include "progression/ProgressionRoadMenuUIScript.h"
#include "renovation/RenovationManager.h"
#include "selling/OfferManager.h"
#include "server/Backend.h"
#include "tests/game/renovation/OwnHouse.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"
#include "world/HouseManager.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {
namespace {

// Runs the game against a backend in the same process and gives the tests the steps of a career:
// buy, renovate, sell, collect the road's cards, travel. Time is skipped, not waited for. Most
// helpers use ASSERT, which only leaves the helper itself, so callers have to ask HasFatalFailure
// after them.
class CareerTest : public OwnHouseTest {
 protected:
  // The server's clock runs with the game's.
  void SetUp() override {
    // Skips OwnHouseTest's own preparation. The backend from Session is dropped, because the one
    // made here needs a clock that passed_ can move.
    Session::SetUp();
    backend_ = nullptr;
    server::Settings settings;
    settings.data = folder_ / "server";
    settings.seed = 1;
    settings.clock = [this] { return Clock::UtcMilliseconds() + passed_; };
    server_ = std::make_unique<server::Backend>(settings);
    // Handler and resources have to be in place before Arrive, which already runs against this
    // server.
    Http::SetLocalHandler([this](const HttpRequest& request) { return Answer(request); });
    Assets::SetResources(std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources"));
    Arrive();
  }
  void TearDown() override {
    // Taken away first, since it answers with this fixture's server.
    Http::SetLocalHandler({});
    OwnHouseTest::TearDown();
  }
  // Hands a request to the backend and turns its answer into one for the game. For a card,
  // losesNext_ flips at each call: the first answer is lost, the second gets through, the third is
  // lost again. The backend has already handled the request by then, so the game's second try
  // meets a card that is collected.
  HttpAnswer Answer(const HttpRequest& request) {
    // Relies on each address beginning with local:/, as it cuts off that many characters unseen.
    std::string path = request.address.substr(std::string_view("local:/").size());
    HttpHeaders headers = request.headers;
    server::Answer answer = server_->Handle({path, {headers.begin(), headers.end()}, request.body}).answer;
    // Some answers only name a file; its content has to go into the body.
    if (!answer.file.empty()) answer.body = *Files::Read(answer.file);
    // The first answer to each card gets lost.
    if (path.ends_with("/collectCityUnlockProgression") && std::exchange(losesNext_, !losesNext_))
      return {.outcome = HttpAnswer::Outcome::NoConnection, .error = "lost"};
    return {.status = answer.http, .body = answer.body};
  }

  // Moves the server's clock and the game's by the same amount. If only one moved, they would
  // disagree on whether a job is finished. The frames afterwards let the game react to the new
  // time.
  void PassTime(uint64_t milliseconds) {
    passed_ += static_cast<int64_t>(milliseconds);
    Pass(milliseconds);
    RunFrames(5);
  }
  static void RunFrames(int count) {
    for (; count > 0; --count) RunFrame(1.0f / 60);
  }

  // ---- One house
  std::vector<std::pair<int, int>> ForSale() {  // price and lot, the cheapest first
    const City& city = Atlas::Cities().at(Place::CityName());
    std::vector<std::pair<int, int>> houses;
    for (int lot = kFirstForSale; lot < static_cast<int>(city.houses.size()); ++lot) {
      // A price of 0 or less means that the lot isn't for sale.
      const int price = Market().GetPrice(city.houses[static_cast<size_t>(lot)].neighborhoodID, lot);
      if (price > 0) houses.emplace_back(price, lot);
    }
    // Pairs sort by price and then by lot, so equal prices still give the same choice on each run.
    std::ranges::sort(houses);
    return houses;
  }
  void BuyCheapest() {
    const auto houses = ForSale();
    ASSERT_FALSE(houses.empty());
    ASSERT_GE(Balances::OwnCapital(), houses[0].first) << "he can't buy a house any more";
    Buy(houses[0].second);
  }
  void Buy(int lot) {
    const City& city = Atlas::Cities().at(Place::CityName());
    const int neighborhood = city.houses[static_cast<size_t>(lot)].neighborhoodID;
    // The house is set up and entered before it is bought.
    Place::EnterHouse(Market().SetupStartingHouseRenovations(neighborhood, lot));
    bool isBought = false;
    // Listening starts before Buy, so that the result can't be missed, and ends after it, because
    // the listener writes to a local variable.
    const int listener =
        Market().purchaseEnded.Add([&](const HousePurchase& one) { isBought = one.success; });
    ASSERT_TRUE(Market().Buy(lot));
    ASSERT_TRUE(Until([&] { return isBought; }));
    Market().purchaseEnded.Remove(listener);
    Enter();
  }

  // Builds the checklist anew and takes the first card he has the money for, with problem areas
  // before improvements and staging. Elbow grease isn't looked at here; callers compare softCost
  // themselves.
  std::optional<Choice> NextTask() {
    Jobs().checklist.Setup(House());
    for (auto section : {RenovationChecklist::ProblemAreas, RenovationChecklist::NeedsImprovement,
                         RenovationChecklist::Staging}) {
      for (const ChecklistCard& card : Jobs().checklist.sections[section].cards) {
        // Cards that are complete or already have a worker's slot are passed over.
        auto choice = card.complete || card.slot >= 0 ? std::nullopt : ChooseLook(card);
        if (choice && choice->cost <= Balances::OwnCapital()) return choice;
      }
    }
    return std::nullopt;
  }

  // Until nothing on the checklist is left that he can do.
  void Renovate() {
    constexpr int kMostSteps = 1000;
    // Each step does one thing and then looks again: begin a task, wait for elbow grease, skip to
    // the earliest deadline or collect a finished job. The limit keeps a house that makes no
    // progress from running forever.
    for (int step = 0; step < kMostSteps; ++step) {
      std::optional<Choice> task = NextTask();
      const bool isFree = PlayerProgress::GetAvailableWorkersCount() > 0;
      if (task && isFree && task->softCost <= Balances::Sweat()) {
        ASSERT_TRUE(Begin(*task));
        ++jobs_;
        continue;
      }
      int next = Jobs().GetEarliestDeadlineWorker();
      // No job is running and nothing is left that he can pay: the house is done.
      if (next < 0 && !task) return;
      if (next < 0) {
        // A task is there but no job is running, so time alone brings nothing to collect. He takes
        // what elbow grease has gathered and, if that is too little, lets ten minutes pass and
        // counts them in waited_.
        The<ElbowGreaseMarket>().CollectSoftCurrency();
        RunFrames(5);
        if (task->softCost <= Balances::Sweat()) continue;
        PassTime(kWaitForSweat);
        waited_ += kWaitForSweat;
        continue;
      }
      if (const uint64_t ends = Job(next)->deadline; ends > GameClock::Now()) {
        PassTime(ends - GameClock::Now());
        continue;  // the server may have set the clock
      }
      // Only reached when the deadline has passed on the game's clock.
      ASSERT_TRUE(Jobs().CollectRenovation(next));
      RunFrames(5);
    }
    FAIL() << "the house is never finished";
  }

  void Sell() {
    constexpr size_t kEnoughOffers = 4;
    const HousePtr house = House();
    ASSERT_TRUE(Market().ListHouse(Place::HouseID(), Place::NeighborhoodID()));
    // Lets one offer interval pass per round until four offers are there. After 20 rounds he goes
    // on with those that came.
    for (int i = 0; house->offers.size() < kEnoughOffers && i < 20; ++i) {
      PassTime(OfferManager::GetOfferBaseTime(static_cast<int>(CityId())));
      The<OfferManager>().UpdateOffers(static_cast<int>(CityId()), *house);
    }
    std::optional<SoldHouse> sale;
    const int listener = The<OfferManager>().houseSold.Add([&](const SoldHouse& one) { sale = one; });
    // The sale is only known when houseSold is raised, so the profit is read from there and the
    // house is left after that.
    The<OfferManager>().AcceptOffer();
    ASSERT_TRUE(Until([&] { return sale.has_value(); }));
    The<OfferManager>().houseSold.Remove(listener);
    profit_ += sale->profit;
    Place::LeaveHouse();
  }

  // ---- The road
  void CollectCards() {
    // Opens the road anew for each card. The city is kept in a local value, so that the checks
    // stay with this road even when the last card raises HouseLvl.
    while (ProgressionRoad::ToNextCity(static_cast<int>(CityId())).user->IsMilestoneCollectable()) {
      const size_t city = CityId();
      Hud::Open(HudMenu::ProgressionRoad, CityRoad{static_cast<int>(city)});
      auto* road = Hud::Get(HudMenu::ProgressionRoad)->Get<ProgressionRoadMenuUIScript>();
      auto collected = [&] {
        return ProgressionRoad::ToNextCity(static_cast<int>(city)).user->milestonesCollected;
      };
      const int before = collected();
      // The number of collected cards is also the index of the next one: after two cards it is
      // stops[2].
      Button& card = *road->stops[static_cast<size_t>(before)]->card->button;
      card.onClick.Raise();
      card.onClick.Raise();  // an impatient finger
      ASSERT_TRUE(Until([&] { return collected() > before; }));
      // Two taps and a lost answer must still count as one card.
      EXPECT_EQ(collected(), before + 1);
      // This was the road's last card, since the next city is now open.
      if (PlayerProgress::HouseLvl() > static_cast<int>(city)) return;
    }
  }
  // HouseLvl is also the number of the newest city he may enter.
  void Travel() { Travel(PlayerProgress::HouseLvl()); }
  void Travel(int city) {
    Hud::GotoNeighborhood(city, true);
    ASSERT_TRUE(Until([&] { return Place::CityID() == city; }, 60));
    // The city's number alone isn't enough: the scene may still be loading, and the town's manager
    // may be absent or not yet set up.
    ASSERT_TRUE(Until(
        [] {
          const bool isOnWay = Loading::IsLoading();
          const auto* town = NeighborhoodManagerScript::S();
          return !isOnWay && town && town->IsSetupComplete();
        },
        60));
  }
  size_t CityId() { return static_cast<size_t>(Place::CityID()); }

  // Lots 0 to 8 are left out of the search.
  static constexpr int kFirstForSale = 9;
  static constexpr uint64_t kWaitForSweat = 10 * GameConstants::MinuteMS;
  // passed_ is in milliseconds and part of the server's clock, so it must never be reset. The
  // profit and the counters below are set back for each city.
  int64_t passed_ = 0, profit_ = 0;
  uint64_t waited_ = 0;
  int jobs_ = 0;
  bool losesNext_ = true;
  std::unique_ptr<server::Backend> server_;
};

TEST_F(CareerTest, EachCityLeadsToTheNextOne) {
  constexpr int kCities = 3;  // of 22; all of them take half a minute
  for (int city = 0; city < kCities; ++city) {
    const int64_t begun = passed_;
    int houses = 0;
    while (PlayerProgress::HouseLvl() == city) {
      // Ten houses are allowed; needing an eleventh is a failure.
      ASSERT_LT(houses, 10) << Cities::cityNameIds.at(CityId()) << " can't be left";
      BuyCheapest();
      if (HasFatalFailure()) return;
      Renovate();
      if (HasFatalFailure()) return;
      Sell();
      if (HasFatalFailure()) return;
      ++houses;
      CollectCards();
      if (HasFatalFailure()) return;
    }
    // The difference of two readings of passed_, so it is the time in the game and not the time
    // the test takes.
    const double hours = static_cast<double>(passed_ - begun) / static_cast<double>(GameConstants::HourMS);
    std::cout << fmt::format(
        "{:<16}{} houses, {} jobs, {:.1f} hours ({:.1f} of them without elbow grease), profit {}, capital "
        "{}\n",
        Cities::cityNameIds.at(static_cast<size_t>(city)), houses, jobs_, hours,
        static_cast<double>(waited_) / static_cast<double>(GameConstants::HourMS), profit_,
        Balances::OwnCapital());
    jobs_ = 0;
    profit_ = 0;
    waited_ = 0;
    EXPECT_LT(hours, 24);
    Travel();
    if (HasFatalFailure()) return;
  }

  // Lets the last reports reach the server before the game is thrown away.
  Until([] { return false; }, 1);
  const int64_t capital = Balances::OwnCapital(), hearts = Balances::Hearts();
  const auto features = PlayerProfile().featureUnlocks;
  // With the world cleared and entered again, the values below have to come back from what was
  // saved.
  World::Clear();
  Arrive();
  EXPECT_EQ(PlayerProgress::HouseLvl(), kCities);
  EXPECT_EQ(Balances::OwnCapital(), capital);
  EXPECT_EQ(Balances::Hearts(), hearts);
  EXPECT_EQ(PlayerProfile().featureUnlocks, features);

  // The map is open after a start. The city below it wakes up with its camera.
  Hud::ToggleOverworld(false);
  auto place = [] { return Camera::Main()->GetTransform()->Position(); };
  const Vector3 before = place();
  // A turn by 90 degrees has to move the camera by more than 1, which shows that the city's camera
  // is really at work.
  NeighborhoodManagerScript::S()->orbitCamera->RotateCamera_Neighborhood(90);
  EXPECT_GT((place() - before).Length(), 1);
}

// Plays as it comes: any house, some of the work, with hearts, adverts and patience.
class HonestTest : public CareerTest {
 protected:
  void SetUp() override {
    CareerTest::SetUp();
    // Collects log lines that contain one of these phrases. Compare expects none, so one refusal
    // by the server fails the test even if the balances agree.
    listener_ = log::Listen([this](const LogLine& line) {
      constexpr std::string_view kComplaints[] = {" refused", "is too quick", "can't begin", "can't collect",
                                                  "reports a profit"};
      if (std::ranges::any_of(kComplaints,
                              [&](std::string_view c) { return line.text.find(c) != line.text.npos; }))
        complaints_ += line.text + "\n";
    });
  }
  void TearDown() override {
    // Stops first, so that nothing logged while the rest is taken down reaches this object.
    log::StopListening(listener_);
    CareerTest::TearDown();
  }

  // Those that he can pay. Their price is only known once he has looked at them.
  std::vector<std::pair<int, int>> Affordable() {
    auto houses = ForSale();
    // Leaves 15 percent to spare: with a capital of 100'000, a house may cost up to 86'956.
    std::erase_if(houses, [](const auto& house) { return house.first * 1.15 > Balances::OwnCapital(); });
    return houses;
  }
  // In his newest city, or where he can afford a house after bad luck.
  void PlayHouse() {
    if (Place::CityID() != PlayerProgress::HouseLvl()) Travel();
    // Goes down one city at a time until he finds a house he can pay, and fails if there is none
    // in city 0 either.
    for (Wait(5); Affordable().empty(); Wait(5)) {
      ASSERT_GT(Place::CityID(), 0) << "he can't buy a house any more";
      Travel(Place::CityID() - 1);
      if (HasFatalFailure()) return;
    }
    const auto houses = Affordable();
    Buy(houses[static_cast<size_t>(luck_.Int(0, static_cast<int>(houses.size())))].second);
    if (HasFatalFailure()) return;
    Wait(5);
    // A limited number of steps, so the house is often sold unfinished. All workers are brought
    // home first.
    for (int steps = luck_.Int(15, 45); steps > 0; --steps) Work();
    while (PlayerProgress::GetAvailableWorkersCount() < PlayerProgress::GetTotalWorkersCount()) Finish();
    Wait(5);
    Sell();
  }
  // One step: begin a task if money, elbow grease and a worker suffice, else bring on the earliest
  // job, else let ten minutes pass.
  void Work() {
    std::optional<Choice> task = NextTask();
    if (task && Balances::Sweat() < task->softCost) The<ElbowGreaseMarket>().CollectSoftCurrency();
    const bool isFree = PlayerProgress::GetAvailableWorkersCount() > 0;
    if (task && isFree && task->softCost <= Balances::Sweat()) {
      ASSERT_TRUE(Begin(*task));
      ++jobs_;
      return Wait(2);
    }
    if (PlayerProgress::GetAvailableWorkersCount() < PlayerProgress::GetTotalWorkersCount()) return Finish();
    PassTime(kWaitForSweat);
  }
  // Needs a running job. While its deadline is ahead, this only shortens or skips the time;
  // collecting is left to a later call, so a job may take two calls or more.
  void Finish() {
    const int slot = Jobs().GetEarliestDeadlineWorker();
    const uint64_t ends = Job(slot)->deadline;
    if (ends > GameClock::Now()) {
      // 0 rushes the job, 1 uses an advert, and 2 or 3 wait for the deadline, which makes waiting
      // as likely as the other two together.
      const int way = luck_.Int(0, 4);
      if (way == 0) Jobs().RushRenovation(slot);
      if (way == 1) {
        Wait(5);
        Jobs().AdRushRenovation(slot, Place::CityID());
      }
      if (way > 1) PassTime(ends - GameClock::Now());
      return RunFrames(5);
    }
    ASSERT_TRUE(Jobs().CollectRenovation(slot));
    RunFrames(5);
  }
  void Wait(int seconds) { PassTime(static_cast<uint64_t>(seconds) * 1000); }

  // What the server has, and what the game shows.
  void Compare() {
    // The game shows its changes before the server has answered, so a second of frames goes by
    // before the two are compared.
    Until([] { return false; }, 1);
    JSONObject balances = Ask(CloudStorageDataManager::GetUserVirtualCurrency).value_or(JSONObject());
    EXPECT_EQ(balances.Get<int64_t>("ch"), Balances::OwnCapital());
    EXPECT_EQ(balances.Get<int64_t>("sw"), Balances::Sweat());
    EXPECT_EQ(balances.Get<int64_t>("ht"), Balances::Hearts());
    EXPECT_EQ(complaints_, "");
  }
  // How far he is in each of them, and the colours of each level.
  static std::set<std::string> Skills() {
    // Written as plain strings, so that two states can be compared as sets: colour 3 at level 0 of
    // PAI01 becomes "PAI01 0 3". A change in globalInfo gives another string, so even progress
    // there would show up as a loss.
    std::set<std::string> skills;
    for (const auto& [name, row] : PlayerSkills()) {
      const JSONObject written = WriteRecord(row);
      skills.insert(name + written.Object("globalInfo").ToText());
      const std::vector<JSONObject> levels = written.Objects("levelInfo");
      for (size_t level = 0; level < levels.size(); ++level) {
        for (int color : levels[level].Get<std::vector<int>>("color"))
          skills.insert(fmt::format("{} {} {}", name, level, color));
      }
    }
    return skills;
  }

  // A fixed seed, so the same choices come up on each run.
  Random luck_{7};
  std::string complaints_;
  int listener_ = 0;
};

// The server refuses what no honest game sends: this one must not notice.
TEST_F(HonestTest, TheServerAgrees) {
  // Unset, the test plays two cities and leaves each as soon as its road allows. Set to 3, it
  // plays all 22 and holds back the cards until the fourth house. Text that is no number counts as
  // 0.
  const char* wanted = std::getenv("CASMORA_HOUSES");  // in each of so many cities
  const int cities = wanted ? 22 : 2, more = wanted ? std::atoi(wanted) : 0;
  for (int city = 0; city < cities; ++city) {
    SCOPED_TRACE(Cities::cityNameIds.at(CityId()));
    // City 21 is the last and can't be left, so there the number of houses ends the loop.
    for (int houses = 0; PlayerProgress::HouseLvl() == city && (city < 21 || houses <= more); ++houses) {
      PlayHouse();
      if (HasFatalFailure()) return;
      Compare();
      if (houses >= more) CollectCards();
      // Compare uses EXPECT, so other failures have to stop the run too; otherwise one wrong
      // balance would be reported again after each house.
      if (HasFatalFailure() || HasNonfatalFailure()) return;
    }
    if (city < 21) Travel();
    if (HasFatalFailure()) return;
  }
  const auto before = Skills();
  World::Clear();
  Arrive();
  const auto after = Skills();  // maybe more: the house road pays colours when its season ends
  std::vector<std::string> lost;
  // Needs sorted ranges, which sets are. Only what was there before and is gone now counts;
  // additions pass.
  std::ranges::set_difference(before, after, std::back_inserter(lost));
  EXPECT_EQ(lost, std::vector<std::string>());
}

}  // namespace
}  // namespace casmora
