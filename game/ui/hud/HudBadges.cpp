/*
 * Decides when the HUD's buttons and the landmarks carry a mark. The reasons for the missions mark
 * and the state of each landmark are kept here, so a caller changes one of them and the icon, or
 * the landmarkChanged event, follows from what is stored. Squad chat reports through the squad's
 * own event, to which OnStart listens only if the game runs, while the voting mark is worked out
 * afresh whenever UpdateVotingLandmark is called.
 */
#include "ui/hud/HudBadges.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "engine/storage/Preferences.h"
#include "hub/PlayerProgress.h"
#include "progression/PersistentDailyMissionManager.h"
#include "showcase/VotingManager.h"
#include "squads/ChatManager.h"
#include "squads/Squad.h"
#include "store/PrimeManager.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(HudBadges) {
  Field("missionsNotification", &HudBadges::missionsNotification);
  Field("eventsNotification", &HudBadges::eventsNotification);
  Field("inventoryNotification", &HudBadges::inventoryNotification);
  Field("newCityNotification", &HudBadges::newCityNotification);
  Field("storeNotification", &HudBadges::storeNotification);
  Field("amazonNotification", &HudBadges::amazonNotification);
  Field("squadsNotification", &HudBadges::squadsNotification);
  Field("amazonButton", &HudBadges::amazonButton);
  Field("eventsIcon", &HudBadges::eventsIcon);
  Field("eventIcons", &HudBadges::eventIcons);
}

DESCRIBE(HudScreenButton) {
  Field("screen", &HudScreenButton::screen);
}

void HudBadges::OnStart() {
  if (GameRuns()) {
    PlayerSquad().GuildEventSystem.StartListening(Squad::GuildEvents::ChatNotificationUpdate, this,
                                                  &HudBadges::OnGuildChatNotificationUpdate);
  }
}

void HudBadges::OnGuildChatNotificationUpdate() {
  const Squad& squads = PlayerSquad();
  // Two counts add up, the squad's own and the chat manager's: 7 and 5 make 12, which the badge
  // shows as "9+".
  const int unread =
      squads.guildChatUnreadMessageCount + The<ChatManager>().GuildChatCurrentUnreadChatChannelMessageCount();
  ToggleLandmarkNotification(LandmarkType::guildLandmark, unread > 0 || squads.isNewSeason);
  squadsNotification->SetText(unread > 9 ? "9+" : std::to_string(unread));
  squadsNotification->ToggleNotificationIcon(unread > 0 || squads.isNewSeason,
                                             unread > 0 ? IconType::Text : IconType::Notification);
  // A new season sets both marks without any message, but only unread messages nudge the badge and
  // raise squadWrote.
  if (unread == 0) return;
  squadsNotification->PlayNotificationNudgeAnim();
  squadWrote.Raise();
}

void HudBadges::ToggleEventIcon(bool show, EventType eventType) {
  // The type is the index, so the list needs a sprite for each type in the order of the enum, and
  // one more at its end.
  eventsIcon->SetSprite(show ? eventIcons.at(static_cast<size_t>(eventType)) : eventIcons.back());
}

void HudBadges::UpdatePartnerButton() {
  amazonButton->SetActive(Hud::Exists(HudMenu::PrimeRewards) && The<PrimeManager>().isAmazonEnabled);
}

void HudBadges::HideMissionNotification(bool hide, IconType iconType) {
  missionsWait_ = !hide;
  missionsIcon_ = iconType;
  ShowMissions();
}

void HudBadges::HideAchievementNotification(bool hide) {
  achievementsWait_ = !hide;
  ShowMissions();
}

void HudBadges::ShowMissions() {
  // Achievements win the icon. Once they are hidden, the icon last given for the missions returns
  // if those still wait.
  missionsNotification->ToggleNotificationIcon(missionsWait_ || achievementsWait_,
                                               achievementsWait_ ? IconType::Heart : missionsIcon_);
}

void HudBadges::ToggleLandmarkNotification(LandmarkType landmark, bool show, IconType iconType) {
  LandmarkBadge& badge = landmarks_.at(static_cast<size_t>(landmark));
  // Listeners hear of a landmark only when its mark or icon really changes, so callers may repeat
  // themselves.
  if (badge.show == show && badge.iconType == iconType) return;
  badge = {show, iconType};
  landmarkChanged.Raise(landmark);
}

void HudBadges::UpdateVotingLandmark() {
  if (!GameRuns()) return;
  ToggleLandmarkNotification(LandmarkType::votingLandmark, VotesWait() || ShowcaseWaits());
}

// The votes on one of the player's own houses are in.
bool HudBadges::ShowcaseWaits() {
  return PlayerProgress::IsShowcaseFeatureUnlocked() &&
         The<VotingManager>().earliestSubmittedHouseTime < GameClock::Now();
}

// Today's votes are a daily mission, and the way to learn voting.
bool HudBadges::VotesWait() {
  if (!PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::pollingPlace)) return false;
  const VotingManager& voting = The<VotingManager>();
  const auto& missions = The<PersistentDailyMissionManager>().persistentDailyMissions;
  // With the mission there and 5 of 5 sets voted, the mark stays until the reward is collected.
  if (missions.contains(PersistentDailyMission::ID::DLY00004) &&
      voting.dailyVoteSetsCount >= voting.maxDailyVoteSets) {
    return !voting.dailyVoteSetRewardCollected;
  }
  // Otherwise only a day without a single set counts, and only once the stored number is above 0:
  // after 2 of 5 sets there is no mark.
  return voting.dailyVoteSetsCount < 1 && Preferences::GetInt("IG_MS_Voting") > 0;
}

void HudScreenButton::OnCreate() {
  SetActive(Hud::TemplateExists(screen));
}

}  // namespace casmora
