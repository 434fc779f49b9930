/*
 * Decides whether a hint would help the player at this moment. HintCondition::Of looks up a hint's
 * type in a table that pairs a check with the seconds for which it has to hold; HintManager runs
 * the checks about once a second and does the counting. The checks keep no state of their own and
 * read the place, balances, records and managers afresh at each call. The When helpers turn plain
 * checks into table entries and add guards that several hints share, such as an unlocked feature.
 */
#include "liveops/HintConditions.h"

#include <ranges>

#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "data/SkillColor.h"
#include "data/SkillTreeRow.h"
#include "engine/scene/SceneLoader.h"
#include "engine/storage/Preferences.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "liveops/PowerUpManager.h"
#include "progression/MissionManager.h"
#include "showcase/EventManager.h"
#include "showcase/VotingManager.h"
#include "squads/Squad.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {
namespace {

using GameConstants::Feature;

// Holds while the player is in the city that the hint's category names and at least one of its
// landmarks is not among those visited. A negative city index means no city, and it has to be
// ruled out before it is cast to an unsigned index.
bool HasUnseenLandmark(const std::string& category) {
  const int here = Place::CityID();
  if (here < 0 || Cities::cityNameIds.at(static_cast<size_t>(here)) != category) return false;
  const auto& visited = PlayerProfile().landmarksVisited;
  return std::ranges::any_of(Cities::landmarks[static_cast<size_t>(here)], [&](const std::string& landmark) {
    return std::ranges::find(visited, landmark) == visited.end();
  });
}

// Needs a present house, the price in hearts and a free place for a worker: 500 hearts and two
// workers will do, while 499 hearts or three workers won't.
bool CanAffordContractor() {
  constexpr int64_t kPrice = 500;
  constexpr size_t kEnough = 3;
  HousePtr house = Place::PresentHouse();
  return house && Balances::Hearts() >= kPrice && house->workers.size() < kEnough;
}

// A deadline of 0 counts as none, so such a job isn't taken for one that ended long ago.
bool IsJobWaiting() {
  HousePtr house = Place::PresentHouse();
  return house && std::ranges::any_of(house->workers, [&](const JobPtr& job) {
           return job->deadline > 0 && job->deadline < GameClock::Now();
         });
}

// Multiplies instead of dividing, so that no fraction is lost: with a maximum of 200, a balance of
// 19 is under a tenth (190 < 200) and 20 is not.
bool IsSweatWaiting() {
  const auto* city = NeighborhoodManagerScript::S();
  return city && city->IsSoftCurrencyCollectable() && Balances::Sweat() * 10 < Balances::MaxSweat();
}

// Without the test for a maximum above 0, an empty balance with no maximum would count as full,
// since 0 >= 0.
bool IsSweatFull() {
  return PlayerProgress::IsFeatureUnlocked(Feature::renovationStation) && Balances::MaxSweat() > 0 &&
         Balances::Sweat() >= Balances::MaxSweat();
}

bool CanPlayHouseRush() {
  return PlayerProgress::IsFeatureUnlocked(Feature::houseRush) && SceneLoader::Exists("HouseRush") &&
         GameClock::Now() >= PlayerProfile().houseRushNextPlayTime;
}

// An empty slot is in the list of houses too, so the size of the list would count too many. The
// city with index 0 is left out, and a player without any house passes as well.
bool HasRoomForSecondHouse() {
  auto isOwned = [](const HousePtr& house) { return !house->IsEmptySlot(); };
  return Place::CityID() > 0 && std::ranges::count_if(PlayerHouses().Houses(), isOwned) < 2;
}

// Fits a check without arguments to the table by dropping the category. With 0 seconds the hint
// comes up at the first check that holds.
HintCondition When(std::function<bool()> holds, float seconds = 0) {
  return {seconds, [holds = std::move(holds)](const std::string&) { return holds(); }};
}

// The feature is tested first, so the voting manager isn't asked before the polling place is
// unlocked. The parameter is a plain function pointer, so a lambda given here can't capture
// anything.
HintCondition WhenVoting(bool (*holds)(const VotingManager&)) {
  return When([holds] {
    return PlayerProgress::IsFeatureUnlocked(Feature::pollingPlace) && holds(The<VotingManager>());
  });
}

// There may be no active event, so the pointer is tested before its details are read.
HintCondition WhenLadder(const char* status) {
  return When([status] {
    const auto& ladder = The<EventManager>().activeEvent;
    return ladder && ladder->eventDetails.eventStatus == status &&
           ladder->eventDetails.eventType == EventType::profitLadderEvent;
  });
}

// One submitted house that passes is enough; with none submitted the hint doesn't hold.
HintCondition WhenShown(bool (*holds)(const SubmittedHouse&)) {
  return When([holds] {
    return PlayerProgress::IsFeatureUnlocked(Feature::pollingPlace) &&
           std::ranges::any_of(The<VotingManager>().submittedHouseData | std::views::values, holds);
  });
}

// A skill opens another one at its third level. Later that is old news.
HintCondition WhenOpenedBy(std::vector<std::string> skills) {
  // The level has to be exactly 3: at 2 the other skill is still closed, and at 4 the hint goes
  // away again. One of the listed skills is enough, and a skill that the player doesn't have is
  // passed over.
  return When([skills = std::move(skills)] {
    return std::ranges::any_of(skills, [&](const std::string& name) {
      constexpr int kLevel = 3;
      auto skill = PlayerSkills().find(name);
      return skill != PlayerSkills().end() && skill->second.skillTreeGlobalInfo.currentLevel == kLevel;
    });
  });
}

}  // namespace

// The table is built at the first call and lives until the program ends, so callers may keep the
// pointer. Its keys are views of string literals; a key made from a temporary string would dangle.
const HintCondition* HintCondition::Of(std::string_view type) {
  static const std::map<std::string_view, HintCondition> conditions = {
      {"VisitLandmarks", {10, HasUnseenLandmark}},
      {"BuyWorker", When(CanAffordContractor)},
      {"CollectRenovations", When(IsJobWaiting, 120)},
      {"CollectElbowGrease", When(IsSweatWaiting)},
      {"FullElbowGrease", When(IsSweatFull, 180)},
      {"PlayMiniGame", When(CanPlayHouseRush, 240)},
      {"BuyTwoHouses", When(HasRoomForSecondHouse)},
      {"ReturnToWaco", When([] { return Place::CityID() == 1; })},
      {"FirstBooster", When([] {
         // Exactly one kind of booster, and one piece of it: a second piece or a second kind ends
         // the hint.
         const auto& owned = The<PowerUpManager>().ownedPowerUps;
         return owned.size() == 1 && owned.front().quantity == 1;
       })},
      {"DoThingsWhileBoosterActive",
       When([] { return The<PowerUpManager>().NextToExpire() != nullptr; }, 300)},
      {"UseBooster", When([] {
         return !The<PowerUpManager>().ownedPowerUps.empty() &&
                The<EventManager>().IsRunning(EventType::profitLadderEvent);
       })},
      {"PrepareHouseBeforeEvent", WhenLadder(EventManager::WAITING_FOR_EVENT)},
      {"ProfitLadderStart", WhenLadder(EventManager::ACTIVE_EVENT)},
      {"DoubleGreaseStart", When([] { return The<EventManager>().IsRunning(EventType::elbowGreaseEvent); })},
      {"DailyMissions",
       When([] { return !The<MissionManager>().missionProgress.dailyMission.dailyMissionProgress.empty(); })},
      {"CreateGuild", When([] { return Place::CityID() >= 2 && !PlayerSquad().isInGuild; })},
      {"FirstNewColor", When([] { return !NewSkillColors().NewSkillColors().empty(); })},
      {"UnlockRoofing", WhenOpenedBy({"PAM01", "PAM02"})},
      {"UnlockPavement", WhenOpenedBy({"TIL01"})},
      {"UnlockAppliances", WhenOpenedBy({"ELE01"})},
      {"UnlockEntryways", WhenOpenedBy({"CAR01", "CAR02"})},
      {"UnlockLandscaping", WhenOpenedBy({"SPE01"})},
      {"UnlockFrenchCountry", WhenOpenedBy({"SCL01"})},
      {"UnlockMidCenturyModern", WhenOpenedBy({"SCO01"})},
      {"EarnKeys",
       WhenVoting([](const auto& voting) { return voting.currentKeyCount < voting.maxKeyCount; })},
      {"FullKeys",
       WhenVoting([](const auto& voting) { return voting.currentKeyCount >= voting.maxKeyCount; })},
      {"DailyVotingSets", WhenVoting([](const auto& voting) {
         return Preferences::GetInt("IG_MS_Voting") > 0 &&
                voting.dailyVoteSetsCount < voting.maxDailyVoteSets;
       })},
      {"ShowcaseAnotherHouse",
       WhenVoting([](const auto& voting) { return voting.earliestSubmittedHouseTime < GameClock::Now(); })},
      {"ShowcaseBetterHouse", WhenShown([](const auto& house) { return house.avgScore >= 0.5F; })},
      {"VoteAfterViews", WhenShown([](const auto& house) {
         // Twice the initial vote count is taken off before comparing. With an initial count of 5,
         // a total of 30 leaves 20 and passes, while 29 leaves 19 and doesn't.
         constexpr int kVotes = 20;
         return house.votingHouse.total - 2 * The<VotingManager>().initialVoteCount >= kVotes;
       })},
  };
  auto condition = conditions.find(type);
  return condition == conditions.end() ? nullptr : &condition->second;
}

}  // namespace casmora
