/*
 * Asks whether the game may send notifications. Other code calls Ask, which only notes the kind of
 * question in a static field; the milestone starts later, when no menu is open, words the question
 * by that kind and then shows the request.
 */
#include "tutorial/ingame/IG_MS_PushNotifications.h"

#include "core/Cities.h"
#include "engine/storage/Preferences.h"
#include "houseui/ShownHouse.h"
#include "houseui/rush/RenovationRushUIScript.h"
#include "hub/Place.h"
#include "liveops/NotificationManager.h"
#include "ui/hud/SceneScreen.h"
#include "ui/menus/NotificationSettingsUIScript.h"

namespace casmora {

DESCRIBE(IG_MS_PushNotifications) {}

void IG_MS_PushNotifications::Ask(DialogueType type, const std::string& cause) {
  constexpr std::string_view kTrigger = "PushNotificationTrigger";
  // A trigger joins the city's name and the cause, such as the name followed by
  // _elbowgrease_tutorial, so the same cause counts anew in another city.
  const std::string trigger = Cities::cityNameIds.at(static_cast<size_t>(Place::CityID())) + "_" + cause;
  const bool isDecided =
      NotificationManager::WasNotificationsPromptShown() || NotificationsRequestUIScript::WasAnswered();
  if (isDecided || Preferences::GetText(kTrigger) == trigger) return;
  Preferences::SetText(kTrigger, trigger);
  dialogueType = type;
}

bool IG_MS_PushNotifications::CheckMilestoneStart() {
  const SceneScreen* scene = SceneScreen::S();
  if (IsEndingJobEarly()) return false;
  // Whether the player has decided is checked here again, as he may have done so between Ask and
  // this moment.
  return dialogueType != DialogueType::None && !NotificationsRequestUIScript::WasAnswered() &&
         !NotificationManager::WasNotificationsPromptShown() && scene && !scene->HasOpenMenu() &&
         !MenuUIScript::OpenMenuExists();
}

void IG_MS_PushNotifications::UpdateFinished() {
  Preferences::SetInt(MilestoneKeyString(), NotificationManager::WasNotificationsPromptShown() ? 1 : 0);
}

TutorialMilestone::Script IG_MS_PushNotifications::Steps() {
  const auto question = [] {
    // The number of the enum value is part of the text key: Renovation gives pushNotification1,
    // ElbowGrease pushNotification3. Reordering the enum would change the questions.
    const std::string key = "pushNotification" + std::to_string(static_cast<int>(dialogueType));
    return GameTexts::GetTextStatic(key, key);
  };
  // The question is read in step 0, so the type may be cleared only in step 1. Clearing it keeps
  // the milestone from starting again for the same call.
  return {
      /* 0 */ {SayTogether(Corvane, HAPPY, question)},
      /* 1 */
      {[] { dialogueType = DialogueType::None; }, NotificationsRequestUIScript::Show},
  };
}

}  // namespace casmora
