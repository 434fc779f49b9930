/*
 * Turns what the profile and the mini games have counted into earned levels, and pays hearts for
 * them once the player claims them. An id such as "HSLD0002" is four letters of type, one digit of
 * tier and three of level, and the code cuts it apart by position. The earned list lives in the
 * profile as plain text, and AllEarned reads it afresh on each call, so no second copy can go
 * stale. CheckAchievements adds to the list and Claim takes the mark off an entry; both then call
 * AnnounceChange, which updates the Hud and raises the event.
 */
#include "progression/AchievementManager.h"

#include <algorithm>
#include <optional>
#include <set>

#include "backend/OperationLog.h"
#include "backend/operations/Account.h"
#include "backend/operations/Reward.h"
#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/Profile.h"
#include "data/Record.h"
#include "engine/assets/Assets.h"
#include "hub/Atlas.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "minigames/MiniGamesManager.h"
#include "ui/hud/Hud.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

constexpr size_t kHead = 5;  // type and tier
constexpr size_t kType = 4;
// Levels with this many stars stay in CurrentGoals even after their hearts are taken.
constexpr int kStarsOfLast = 3;

MiniGameType GameOf(std::string_view type) {
  constexpr std::pair<std::string_view, MiniGameType> kGames[] = {{"PMXL", MiniGameType::paintMixing},
                                                                  {"CARL", MiniGameType::carpentry},
                                                                  {"CONL", MiniGameType::concentration},
                                                                  {"CIRL", MiniGameType::circuit},
                                                                  {"PUZL", MiniGameType::jigsaw}};
  for (const auto& [name, game] : kGames) {
    if (name == type) return game;
  }
  return MiniGameType::none;
}

// What the types count. Others earn nothing.
std::optional<uint64_t> CounterOf(std::string_view type) {
  const Profile& profile = PlayerProfile();
  const MiniGamesManager& games = The<MiniGamesManager>();
  if (type == "OPNV") return profile.openHousesVisited;
  if (type == "HSLD") return profile.numHousesFlipped;
  if (type == "LANV") return profile.landmarksVisited.size();
  if (type == "COLL") return profile.lifeTimeSoft;
  if (type == "NETW") return profile.lifeTimeEarnings;
  // Counts no further than there are cities, however high the level climbs.
  if (type == "CITY")
    return std::min(PlayerProgress::NeighborhoodLvl(), static_cast<int>(Atlas::Cities().size()));
  if (type == "QFXP") {
    uint64_t plays = 0;
    for (const auto& [game, record] : games.MiniGames) plays += static_cast<uint64_t>(record.playCount);
    return plays;
  }
  MiniGameType game = GameOf(type);
  if (game == MiniGameType::none) return std::nullopt;
  // A negative score becomes 0, since the cast would turn it into a huge count that meets every
  // target.
  return static_cast<uint64_t>(std::max(0, games.GetMiniGameHighestAchievementScore(game)));
}

std::vector<std::string>& Kept() {
  return PlayerProfile().achievements;
}

}  // namespace

// A level that the player has reached. His profile keeps it as its id, with a "u" behind it until its hearts
// are taken.
struct AchievementManager::Earned {
  std::string id;
  bool isUnclaimed = false;

  std::string Kept() const { return isUnclaimed ? id + 'u' : id; }
};

std::vector<AchievementManager::Earned> AchievementManager::AllEarned() {
  std::vector<Earned> all;
  for (const std::string& kept : Kept()) {
    // "HSLD0002u" becomes the id "HSLD0002" with isUnclaimed set; without the mark the text is the
    // id itself.
    const bool isUnclaimed = kept.ends_with('u');
    all.push_back({kept.substr(0, kept.size() - (isUnclaimed ? 1 : 0)), isUnclaimed});
  }
  return all;
}

void AchievementManager::InitializeTableAchievement(const JSONObject& table) {
  for (const std::string& id : table.Names()) {
    auto achievement =
        table.IsObject(id) ? TryReadRecord<Achievement>(table.Object(id), "achievement " + id) : std::nullopt;
    // A row needs characters behind the head, because the level is read from there. One bad row is
    // dropped and the others still load.
    if (!achievement || id.size() <= kHead) continue;
    achievement->id = id;
    tableAchievement[id] = *achievement;
  }
}

bool AchievementManager::CheckAchievements(const std::string& type, bool showPopup) {
  if (!Hud::IsProfileLoaded()) return false;
  const Achievement* next = NextOf(type);
  auto counter = CounterOf(std::string_view(type).substr(0, kType));
  // The exact number is enough: with an amount of 10, a counter of 10 earns the level and 9 does
  // not.
  if (!next || !counter || *counter < static_cast<uint64_t>(next->amount)) return false;

  if (showPopup) {
    Hud::ShowFanfare(Assets::FindSprite("UI/Sprites/Store Icons/icon_heartDirty"), next->Name(),
                     GameText("achievementRewardedHeader"));
  }
  const std::string city = Replace(Place::CityName(), ",", "");
  Analytics::LogDesignEvent(fmt::format("achievement:{}:{}", next->id, city.empty() ? "On startup" : city));
  Analytics::SendFactsEvent("achievement_reached", next->id);
  Analytics::SendAttributionEvent("achievement_unlocked", {{"achievement", next->id}});
  // The entry must be in the list before AnnounceChange, which looks there for unclaimed hearts,
  // and before the save, which sends the whole list.
  Kept().push_back(Earned{next->id, true}.Kept());
  AnnounceChange();
  SaveAchievementsToCloud();
  return true;
}

bool AchievementManager::HasUnclaimed() const {
  return std::ranges::any_of(AllEarned(), &Earned::isUnclaimed);
}

const Achievement* AchievementManager::NextOf(const std::string& type) const {
  int level = 1;
  // The last fitting entry decides, so the list must keep the order in which levels were earned.
  // After "HSLD0001" and "HSLD0002u" the level is 3, and the table is asked for "HSLD0003".
  for (const Earned& earned : AllEarned()) {
    if (earned.id.starts_with(type) && earned.id.size() > kHead)
      level = ParseNumber<int>(std::string_view(earned.id).substr(kHead, 3)).value_or(0) + 1;
  }
  auto next = tableAchievement.find(fmt::format("{}{:03}", type, level));
  return next == tableAchievement.end() ? nullptr : &next->second;
}

// A tier opens with the last level of the one before.
bool AchievementManager::IsOpen(const Achievement& achievement) const {
  if (achievement.GetTier() == 0) return true;
  // Tier 1 of "HSLD" is open once "HSLD0003" is in the list, whether or not its hearts are taken.
  std::string before = fmt::format("{}{}003", achievement.GetAchievementType(), achievement.GetTier() - 1);
  const std::vector<Earned> all = AllEarned();
  return std::ranges::find(all, before, &Earned::id) != all.end();
}

void AchievementManager::CheckAll() {
  std::set<std::string> heads;
  for (const auto& [id, achievement] : tableAchievement) {
    if (IsOpen(achievement)) heads.insert(id.substr(0, kHead));
  }
  for (const std::string& head : heads) {
    // Several targets may have been passed at once, and a call earns only one. Each success
    // lengthens the list, so NextOf moves on until a target is out of reach or the table has no
    // further level.
    while (CheckAchievements(head, false)) {
    }
  }
}

std::vector<AchievementManager::Goal> AchievementManager::CurrentGoals() const {
  const std::vector<Earned> all = AllEarned();
  std::vector<Goal> goals;
  std::string shown;  // the table has all levels of a type and tier together
  for (const auto& [id, achievement] : tableAchievement) {
    std::string head = id.substr(0, kHead);
    auto counter = CounterOf(std::string_view(head).substr(0, kType));
    if (head == shown || !counter || !IsOpen(achievement)) continue;
    auto earned = std::ranges::find(all, id, &Earned::id);
    const bool isEarned = earned != all.end(), isUnclaimed = isEarned && earned->isUnclaimed;
    // Levels with fewer than three stars are passed over once they are paid, so the goal is the
    // first one still to claim or to reach. With "HSLD0001" paid and "HSLD0002u" waiting, the
    // second is shown.
    if (isEarned && !isUnclaimed && achievement.stars < kStarsOfLast) continue;
    goals.push_back({&achievement, *counter, isEarned, isUnclaimed});
    shown = head;
  }
  // What can be taken comes first, then what is nearest, and last what is done for good.
  std::ranges::stable_sort(goals, std::greater(), [](const Goal& goal) {
    if (goal.isEarned) return goal.isUnclaimed ? 2.0 : -1.0;
    // The share stays between the 2.0 and -1.0 above: 30 of 40 gives 0.75 and comes before 10 of
    // 40 with 0.25. An amount of 0 is raised to 1, so nothing is divided by zero.
    return std::min(1.0, static_cast<double>(goal.progress) / std::max(1, goal.achievement->amount));
  });
  return goals;
}

int AchievementManager::CountCompleted() const {
  int completed = 1;
  // Levels 1, 2 and 3 of one tier make 1 + 1 + 2 + 3 = 7. The start is held to the length of the
  // id, because substr throws when it begins beyond the end.
  for (const Earned& earned : AllEarned())
    completed += ParseNumber<int>(std::string_view(earned.id).substr(std::min(earned.id.size(), kHead), 3))
                     .value_or(0);
  return completed;
}

void AchievementManager::Claim(const std::string& id) {
  const std::string entry = Earned{id, true}.Kept();
  // One claim runs at a time, and the entry must still carry its "u", so a level that is paid or
  // not yet earned does nothing here.
  if (!claiming_.empty() || std::ranges::count(Kept(), entry) == 0) return;
  claiming_ = id;
  CloudStorageDataManager::CM_GrantAchievementReward(
      entry,
      WhileAlive(this,
                 [this, entry](int64_t hearts) {
                   // The exchange puts the plain id in place of the marked entry and empties
                   // claiming_ in one go, which lets the next claim begin.
                   std::ranges::replace(Kept(), entry, std::exchange(claiming_, ""));
                   Analytics::SendFactsEvent("achievement_collected", std::to_string(hearts));
                   Analytics::LogHeartsEarned(hearts, "reward", "achievement");
                   Balances::Add(Currency::Hearts, hearts);
                   CheckAll();
                   AnnounceChange();
                 }),
      WhileAlive(this, [this](const std::string&) {
        log::Error("Operation failed");
        // The entry keeps its "u", so the same level can be claimed again.
        claiming_.clear();
        AnnounceChange();
      }));
}

void AchievementManager::AnnounceChange() {
  Hud::HideAchievementNotification(!HasUnclaimed());
  changed.Raise();
}

void AchievementManager::SaveAchievementsToCloud() {
  // A level earned meanwhile stays in the profile, and a later save sends it along with the rest.
  if (!CloudStorageDataManager::serverLoggedIn) return;
  CloudStorageDataManager::CM_UpdateUserAchievements(PlayerProfile().achievements, LogSuccess, LogFailure);
}

}  // namespace casmora
