/*
 * Keeps the record of the player's squad through login, change of squad and end of season.
 * Initialize reads the login data, compares it with the squad id stored on the device and hands
 * the result to SetupGuildData, which replaces currentGuild, rebinds the live handlers and tells
 * the screens. OnUpdate looks from time to time whether the season has ended.
 */
#include "squads/GuildManager.h"
#include "backend/RealtimeDBManager.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GamePhase.h"
#include "core/GameText.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Record.h"
#include "engine/assets/Assets.h"
#include "renovation/ProfileManager.h"
#include "squads/GuildManagerRunning.h"
#include "squads/SharedHouseManager.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

constexpr float kSeasonCheckPause = 5;  // seconds

template <typename Row>
std::vector<Row> ReadRows(const JSONObject& table, const char* name) {
  std::vector<Row> rows;
  for (const JSONObject& row : table.Objects(name)) rows.push_back(ReadRecord<Row>(row));
  return rows;
}

}  // namespace

// Constructor and destructor stand here because Running is complete only in this file; the header
// just declares it.
GuildManager::GuildManager() : running_(std::make_unique<Running>()) {}
GuildManager::~GuildManager() = default;

void GuildManager::SetupTitleData(const JSONObject& guildTitleData) {
  guildLevels = ReadRows<GuildLevelData>(guildTitleData, "guildLevels");
  guildCapitalInvestmentDatas = ReadRows<GuildCapitalInvestmentData>(guildTitleData, "capitalInvestmentData");
}

// ---- The squad

void GuildManager::Initialize(const JSONObject& userData) {
  CheckAndUpdateSeasonInfo(true);
  isInGuild = false;
  if (!userData.Has("guildInfo")) return;
  JSONObject info = userData.Object("guildInfo");
  lastActivatedGuildWorkerTimestamp = info.Get<uint64_t>("lastActivatedGuildWorkerTimestamp");
  lastGuildCapitalInvestmentTimestamp = info.Get<uint64_t>("lastGuildCapitalInvestmentTimestamp");
  // A squad that can't be read counts as none.
  GuildData guild = GuildData::Read(info.Object("guildData")).value_or(GuildData());
  constexpr LocalPrefsType kReadTime = LocalPrefsType::STATE_GUILD_CHAT_READ_TIME;
  const uint64_t login = PlayerProfile().lastLogin;
  // A read time in the future would make new messages count as read. With login at 1000 and 1500
  // stored, a message of 1200 would go unnoticed; so 1000 is stored.
  if (LocalPrefsUtil::GetULong(kReadTime) > login)  // the clock was ahead
    LocalPrefsUtil::SetULong(kReadTime, login);
  // Must come before SetupGuildData, which overwrites the stored GUILD_ID that this compares with.
  NoticeLostGuild(guild.guildId);
  SetupGuildData(guild);
}

// Somebody may have removed the player while he was away.
void GuildManager::NoticeLostGuild(const std::string& newGuildId) {
  std::string known = LocalPrefsUtil::GetString(LocalPrefsType::GUILD_ID);
  if (known.empty() || known == newGuildId) return;
  // Both values belong to the old squad, so they go even when the player is now in another one.
  LocalPrefsUtil::DeleteKey(LocalPrefsType::STATE_GUILD_CHAT_READ_TIME);
  LocalPrefsUtil::DeleteKey(LocalPrefsType::STATE_GUILD_LEAGUE_SEASON_END_TIME);
  if (!newGuildId.empty()) return;
  if (!isPlayerLeavingGuild) {
    Hud::EnqueueAction([] { Dialogs::ShowDialog(DialogType::RemovedFromGuild); });
  }
  GuildMemberEventSystem.TriggerEvent(GuildEvents::MemberRemoved, GuildMemberData::GetFakePlayerMemberData());
}

void GuildManager::SetupGuildData(const GuildData& guild) {
  const std::string previousId = currentGuild.guildId;
  const bool hadGuild = !previousId.empty() && !currentGuild.isDisbanded;
  isInGuild = !guild.guildId.empty() && !guild.isDisbanded;
  // Comes before currentGuild is replaced, so listeners can still read the squad that he is
  // leaving; isInGuild is false by then.
  if (hadGuild && !isInGuild) GuildEventSystem.TriggerEvent(GuildEvents::LeavingGuild);
  currentGuild = guild;
  doneCheckingSeasonInfo = true;
  LocalPrefsUtil::SetString(LocalPrefsType::GUILD_ID, guild.guildId);
  // The same squad in a newer state: its chat and live handlers stay as they are, and
  // SettingsChanged isn't sent.
  if (guild.guildId == previousId) return;

  guildChatMessages.clear();
  guildChatUnreadMessageCount = 0;
  isNewSeason = false;
  GuildEventGroupFullyJoinTime.clear();
  if (The<GamePhase>().starting) {  // a squad may lend a contractor
    Hud::UpdateDisplayWorkers();
    The<ProfileManager>().SetLevel();
  }
  UpdateGuildNotifications();
  UpdatePermanentGuildBenefits();
  // An earlier binding may still wait for the database. Left alone, it would also bind the
  // handlers of whatever squad is current when it wakes.
  StopTask(running_->binding);
  running_->binding = StartTask(BindListeners(previousId));
  GuildEventSystem.TriggerEvent(GuildEvents::ChatNotificationUpdate);
  GuildEventSystem.TriggerEvent(GuildEvents::SettingsChanged);
}

void GuildManager::SetupUnsoldHouseDialog(const std::string& houseUniqueId) {
  // Asked twice, now and when the queued action runs, since the stored house may have changed or
  // been dealt with in between.
  auto isDue = [houseUniqueId] {
    return !houseUniqueId.empty() &&
           LocalPrefsUtil::GetString(LocalPrefsType::STATE_GUILD_EVENT_HOUSE) == houseUniqueId;
  };
  if (!isDue()) return;
  Hud::EnqueueAction([isDue] {
    if (!isDue()) {
      Hud::SetDoingAction(false);
      return;
    }
    Dialogs::CreateGenericDialog(GameText("guildEventHouseNotSold_header"),
                                 GameText("guildEventHouseNotSold_body"), "", {},
                                 Assets::FindSprite("UI/Sprites/Voting/emoji_sad"), true, false);
    // Without the key isDue fails, so the dialog doesn't come again for this house.
    LocalPrefsUtil::DeleteKey(LocalPrefsType::STATE_GUILD_EVENT_HOUSE);
  });
}

// ---- Time

void GuildManager::OnUpdate() {
  running_->sinceSeasonCheck += Clock::Delta();
  if (running_->sinceSeasonCheck < kSeasonCheckPause) return;
  running_->sinceSeasonCheck = 0;
  bool isOver = currentGuild.currentSeasonEndTime < GameClock::Now();
  if (isInGuild && doneCheckingSeasonInfo && isOver) CheckAndUpdateSeasonInfo(false);
}

void GuildManager::OnDestroy() {
  // The handlers hold a plain pointer to this manager and must not outlive it.
  StopListening(currentGuild.guildId);
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
}

Squad& PlayerSquad() {
  return The<GuildManager>();
}

}  // namespace casmora
