// Seasons of the league, and what a division gives to its squads.
#include "backend/operations/Guild.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "liveops/NotificationManager.h"
#include "liveops/PowerUpManager.h"
#include "squads/GuildManager.h"
#include "squadui/GuildMenuUIScript.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

using GuildLeague = GuildManager::GuildLeague;

// Marks the squad's own entry among the active power-ups: the old one is found and erased by this
// id before a new one is added.
constexpr const char* kBenefits = "permanent_guild_benefits";
constexpr uint64_t kNoticeOfEnd = 2 * GameConstants::DayMS;

}  // namespace

void GuildManager::CheckAndUpdateSeasonInfo(bool forceShowImmediately, SuccessCallbackJSON success,
                                            ErrorCallback error) {
  // Stays false for the time of the request. TakeSeason sets it again when an answer comes; the
  // error handler leaves it as it is.
  doneCheckingSeasonInfo = false;
  // The answer works on this manager, hence the WhileAlive around it. The error handler captures
  // nothing but its callback and does without.
  CloudStorageDataManager::CM_CheckAndUpdateSeasonInfo(currentGuild.guildId,
                                                       WhileAlive(this,
                                                                  [=, this](const JSONObject& answer) {
                                                                    // Comes before success, so the caller's callback
                                                                    // already finds the new season in place.
                                                                    TakeSeason(answer, forceShowImmediately);
                                                                    success(answer);
                                                                  }),
                                                       [error](const std::string&) {
                                                         if (error) error();
                                                       });
}

// Apart from isBucketingSystemLive each part of the answer may be missing, and what it would have
// set then keeps its former value. The season must be taken before the reminders, which are
// reckoned from its end, and the event goes out last so that listeners find the whole answer
// applied.
void GuildManager::TakeSeason(const JSONObject& answer, bool forceShowImmediately) {
  doneCheckingSeasonInfo = true;
  isBucketingSystemLive = answer.Get<bool>("isBucketingSystemLive");
  if (answer.Has("unsoldHouse")) SetupUnsoldHouseDialog(answer.Object("unsoldHouse").Text("houseUniqueId"));
  if (answer.Has("seasonInfo")) {
    currentGuild.UpdateSeasonInfo(answer.Object("seasonInfo"));
    ShowSeasonEnd(forceShowImmediately);
  }
  if (answer.Has("eventInfo")) {
    eventHouseTemplate = answer.Object("eventInfo").Text("template");
    eventHouseNeighborhoodId = answer.Object("eventInfo").Get<int>("neighborhood");
  }
  if (answer.Has("divisionsConstants")) SetupGuildDivisionConstants(answer.Objects("divisionsConstants"));
  UpdateGuildNotifications();
  GuildEventSystem.TriggerEvent(GuildEvents::SeasonInfoUpdated);
}

// The first season that this device sees has nothing before it, nor has one after a clock that was ahead.
void GuildManager::ShowSeasonEnd(bool forceShowImmediately) {
  constexpr auto kSeen = LocalPrefsType::STATE_GUILD_LEAGUE_SEASON_END_TIME;
  // Marking the season makes the next check return. With 500 stored and a season ending at 300,
  // 300 is stored and nothing is shown; with 300 stored and a season ending at 500 the code goes
  // on to the fanfare.
  if (!LocalPrefsUtil::HasKey(kSeen) || LocalPrefsUtil::GetULong(kSeen) > currentGuild.currentSeasonEndTime)
    MarkSeasonSeen();
  if (LocalPrefsUtil::GetULong(kSeen) == currentGuild.currentSeasonEndTime) return;
  // Without a Hud, or with the squad's menu closed and nothing forced, the fanfare has to wait and
  // the flag below stands for it. Neither way stores the season as seen here; that is left to
  // MarkSeasonSeen.
  if (Hud::Exists() && (forceShowImmediately || Hud::IsOpen(HudMenu::Guild)))
    return Hud::EnqueuePriorityAction([] { GuildMenuUIScript::S()->ToggleGuildLeagueEndFanfare(true); },
                                      true);
  isNewSeason = true;
  GuildEventSystem.TriggerEvent(GuildEvents::ChatNotificationUpdate);
}

// ---- Divisions

void GuildManager::SetupGuildDivisionConstants(const std::vector<JSONObject>& constants) {
  for (const JSONObject& division : constants) {
    // A row that can't be read, or whose divisionId names no league, is passed over, and constants
    // held for a league from before stay.
    auto read = TryReadRecord<GuildDivisionConstants>(division);
    auto league = read ? ParseEnum<GuildLeague>(read->divisionId) : std::nullopt;
    if (league) guildDivisionConstants[*league] = *read;
  }
  // The benefits hold copies of the division's figures, so a changed table reaches them only
  // through this call.
  UpdatePermanentGuildBenefits();
}

// Every member sells a little better and wins a little more clout.
void GuildManager::UpdatePermanentGuildBenefits() {
  PowerUpManager& powerUps = The<PowerUpManager>();
  // Erasing first lets this run as often as needed and still leave a single entry.
  std::erase_if(powerUps.activePowerUps, [](const PowerUp& one) { return one.powerUpId == kBenefits; });
  powerUps.squadBenefits.clear();
  // For a player without a squad the clearing above is the whole work: it takes back what the
  // former squad gave.
  if (!isInGuild) return;
  PowerUp benefits;
  benefits.quantity = 1;
  benefits.status = "Active";
  benefits.consumableType = "Permanent";
  benefits.powerUpRarity = "common";
  benefits.powerUpType = "multiplePowerUps";
  benefits.powerUpId = kBenefits;
  // If the table has no row for the league, squadBenefits stays empty, though the power-up itself
  // is still added.
  if (const GuildDivisionConstants* division = GetCurrentGuildDivisionConstants()) {
    powerUps.squadBenefits = {{"offerPowerUps", division->guildBasedOfferPowerUp},
                              {"cloutPowerUps", division->guildBasedCloutPowerUp}};
  }
  powerUps.activePowerUps.push_back(benefits);
}

// ---- Reminders

void GuildManager::UpdateGuildNotifications() {
  auto* notifications = NotificationManager::Instance();
  const auto* texts = GameTextManager::Instance();
  if (!notifications) return;
  uint64_t now = GameClock::Now(), end = currentGuild.currentSeasonEndTime;
  // Once the season is over, both reminders go. The test of now against end also protects the
  // unsigned subtraction below, which would wrap to a huge delay.
  if (!texts || !texts->TextLoaded() || !isInGuild || now >= end) {
    notifications->Cancel(NotificationID::GuildLeagueEnding);
    notifications->Cancel(NotificationID::GuildLeagueStart);
    return;
  }
  uint64_t left = end - now;
  // With five days left the ending is announced after three and the new season after five. With
  // one day left only the second is scheduled, since the difference would wrap below zero.
  if (left > kNoticeOfEnd)
    notifications->ScheduleLocalNotification(NotificationID::GuildLeagueEnding, left - kNoticeOfEnd);
  notifications->ScheduleLocalNotification(NotificationID::GuildLeagueStart, left);
}

}  // namespace casmora
