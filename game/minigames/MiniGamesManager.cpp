/*
 * Keeps the tuning tables and the player's progress for the mini-games, picks the game that
 * belongs to a skill, and reports a won level for a renovation job to the server. The two setup
 * methods fill the tables, the ticket packs and the player's records, and the getters answer from
 * these. Play checks the job and the tickets, leaves the job in the shared MiniGameDataStorage and
 * then changes the scene. ReduceRenovationDeadline sends the result, and the server's answer sets
 * the job's deadline and the ticket balance.
 */
#include "minigames/MiniGamesManager.h"

#include "backend/operations/Purchaser.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/Record.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/SceneChange.h"
#include "liveops/PowerUpManager.h"
#include "minigames/MiniGameDataStorage.h"
#include "renovation/JobReminders.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

// The names in the table are level numbers written as text. As int keys they sort by value, so 10
// comes after 9, which lookups by nearest level rely on. A name that doesn't start with a number
// makes std::stoi throw.
template <typename Value>
std::map<int, Value> ReadLevels(const JSONObject& table) {
  std::map<int, Value> levels;
  for (const std::string& level : table.Names()) levels[std::stoi(level)] = table.Get<Value>(level);
  return levels;
}

// What counts for the first level counts for the entry before it too.
std::map<int, int> ReadSeconds(const JSONObject& game, std::string_view table) {
  std::map<int, int> seconds = ReadLevels<int>(game.Object(table));
  // The check comes first because operator[] would otherwise add a level 1 of zero seconds.
  if (seconds.contains(1)) seconds[0] = seconds[1];
  return seconds;
}

// Tiers are read from timerReductions0 upwards until a name is missing. With 0, 1 and 3 present,
// the result has two tiers and 3 is not reached.
std::vector<LevelShares> ReadReductions(const JSONObject& game) {
  std::vector<LevelShares> tiers;
  for (int tier = 0; game.Has("timerReductions" + std::to_string(tier)); ++tier) {
    tiers.push_back(ReadLevels<float>(game.Object("timerReductions" + std::to_string(tier))));
    tiers.back()[0] = RushLevels::kEntryShare;
  }
  return tiers;
}

// A type without a case of its own, none included, leads to the paint mixing scene.
const char* SceneOf(MiniGameType type) {
  switch (type) {
    case MiniGameType::concentration:
      return "Concentration";
    case MiniGameType::circuit:
      return "Circuit";
    case MiniGameType::jigsaw:
      return "JigsawPuzzle";
    case MiniGameType::carpentry:
      return "Carpentry";
    case MiniGameType::landscaping:
      return "Landscaping";
    default:
      return "PaintMixing";
  }
}

}  // namespace

void MiniGamesManager::SetupTitleData(const JSONObject& miniGameData) {
  // Packs are appended below, so without this a second setup would leave the old levels in front
  // of the new ones.
  tickets_.clear();
  for (const JSONValue& level : miniGameData.Get<std::vector<JSONValue>>("tickets")) {
    std::vector<MiniGameTicketData>& packs = tickets_.emplace_back();
    for (const JSONValue& pack : level.Items())
      packs.push_back(ReadRecord<MiniGameTicketData>(pack.As<JSONObject>()));
  }
  // The names at this level are not just games: "tickets" is among them. ParseEnum sorts out what
  // is no game type.
  for (const std::string& name : miniGameData.Names()) {
    if (auto type = ParseEnum<MiniGameType>(name))
      TitleDataTimerReductions[*type] = ReadReductions(miniGameData.Object(name));
  }
  ConcentrationTimeBonuses = ReadSeconds(miniGameData.Object("concentration"), "timeBonuses");
  CircuitLevelDurations = ReadSeconds(miniGameData.Object("circuit"), "levelDurations");
  const JSONObject carpentry = miniGameData.Object("carpentry");
  CarpentryLevels = {ReadLevels<int>(carpentry.Object("levelThresholds")),
                     ReadLevels<float>(carpentry.Object("speedMultipliers")),
                     ReadLevels<float>(carpentry.Object("milestoneSpeedMultipliers"))};
  JigsawLevelDurations = ReadSeconds(miniGameData.Object("jigsaw"), "levelDurations");
}

void MiniGamesManager::SetupMiniGamesData(const JSONObject& miniGameData) {
  Balances::Set(Currency::Tickets, miniGameData.Get<int>("tickets"));
  JSONObject games = miniGameData.Object("miniGames");
  for (const std::string& name : games.Names()) {
    // A game that the data doesn't name keeps the record it had, as the map isn't cleared.
    if (auto type = ParseEnum<MiniGameType>(name))
      MiniGames[*type] = ReadRecord<MiniGameData>(games.Object(name));
  }
}

int MiniGamesManager::MaxDailyTicketCount() const {
  return PlayerProgress::GetTotalWorkersCount();
}

std::vector<MiniGameTicketData> MiniGamesManager::GetMiniGameTicketsData(int houseLvl) const {
  // Without this the upper bound below would be -1, under the lower one, which std::clamp doesn't
  // allow. With three lists, a house of level 7 gets the list at index 2.
  if (tickets_.empty()) return {};
  return tickets_[static_cast<size_t>(std::clamp(houseLvl, 0, static_cast<int>(tickets_.size()) - 1))];
}

int MiniGamesManager::GetMiniGameHighestAchievementScore(MiniGameType type) const {
  // Looked up with find, since operator[] would add a record and can't be used in a const method.
  // A game not played yet counts as 0.
  auto game = MiniGames.find(type);
  return game == MiniGames.end() ? 0 : game->second.highestAchievementScore;
}

MiniGameType MiniGamesManager::GetMiniGameTypeFromSkillId(std::string_view skillId) {
  auto isOneOf = [&](std::initializer_list<std::string_view> skills) {
    return std::ranges::find(skills, skillId) != skills.end();
  };
  // Staging is decided first and returns either way, so the trade lists below see other skills
  // only. What is in none of them falls to paint mixing.
  if (GameUtility::IsStaging(skillId)) {
    return isOneOf({"SCO01", "SCO03", "SCO04", "SNE01", "SNE02", "SNE03"}) ? MiniGameType::jigsaw
                                                                           : MiniGameType::concentration;
  }
  if (isOneOf({"TIL01", "TIL02", "CAR01", "CAR02", "CAR03", "CAR04"})) return MiniGameType::carpentry;
  if (isOneOf({"ELE01", "ELE02", "ELE03"})) return MiniGameType::circuit;
  return MiniGameType::paintMixing;
}

bool MiniGamesManager::HasGameFor(std::string_view skillId) {
  return SceneLoader::Exists(SceneOf(GetMiniGameTypeFromSkillId(skillId)));
}

bool MiniGamesManager::HasInfiniteTickets() const {
  return !PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::dailyGifts) ||
         The<PowerUpManager>().IsPowerUpActive("time_based_infinite_tickets");
}

bool MiniGamesManager::Play(const HousePtr& house, int slot, const std::string& skillId) {
  const uint64_t now = GameClock::Now();
  // The slot is checked before the cast, because -1 would become a huge index and at() would
  // throw. A job whose deadline is this very moment counts as over.
  if (slot < 0 || now >= house->workers.at(static_cast<size_t>(slot))->deadline) return false;
  if (Balances::Tickets() <= 0 && !HasInfiniteTickets()) {
    Dialogs::ShowDialog(DialogType::MiniGameTickets);
    return false;
  }
  // The job is stored before the scene changes, so that it is there for the game to read.
  The<MiniGameDataStorage>() = {.houseData = house, .renovationIndex = slot, .renovationSkillId = skillId};
  Loading::ChangeScene(SceneOf(GetMiniGameTypeFromSkillId(skillId)));
  return true;
}

void MiniGamesManager::ReduceRenovationDeadline(const HousePtr& house, int slot, const std::string& skillId,
                                                MiniGameType type, int tier, bool useTicket) {
  // The slot has to be a real one here: at() throws for -1 and for one past the end.
  const JobPtr& renovation = house->workers.at(static_cast<size_t>(slot));
  const CloudStorageDataManager::Job job = {.houseIndex = Place::CityID(),
                                            .renovationIndex = slot,
                                            .houseUniqueId = house->houseUniqueId,
                                            .isSharedHouse = house->isSharedHouse,
                                            .name = CloudStorageDataManager::NameOfJob(*renovation)};
  // The lambda copies what it uses, the job pointer included, so a late answer still reaches the
  // job that was in the slot at the time of the call. Whether tickets are free is also settled now
  // and stays the same for a second try.
  const auto report = [=, isFree = HasInfiniteTickets()](CM_ErrorCallback error) {
    CloudStorageDataManager::CM_RushRenovationWithMiniGame(
        *renovation, job, skillId, std::string(EnumName(type)), tier, useTicket, isFree,
        [renovation](const JSONObject& answer) {
          // A field that the answer leaves out changes nothing here.
          if (answer.Has("deadLines")) renovation->deadline = answer.Get<uint64_t>("deadLines");
          if (answer.Has("tickets")) Balances::Set(Currency::Tickets, answer.Get<int64_t>("tickets"));
        },
        std::move(error));
  };
  // Nobody tells the player that a won level hasn't arrived, so it comes again.
  report([report, useTicket](const std::string&) {
    // Only a report without a ticket is repeated, and just once, since the second try gets an
    // empty error callback.
    if (!useTicket) report({});
  });
  UpdateJobReminders();
}

}  // namespace casmora
