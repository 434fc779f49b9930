// Pop-ups of the HUD that bring something new.
#include "backend/CloudStorageDataManager.h"
#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"
#include "liveops/NotificationManager.h"
#include "renovation/ProfileManager.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {
namespace {

struct Words {
  const char *headerKey, *header, *bodyKey, *body;
};

std::string Text(const char* key, const char* fallback) {
  return GameTextManager::GetTextStatic(key, fallback);
}

constexpr const char* kNewMission =
    "You unlocked a mission to win FREE Hearts! Don't forget your team of Contractors can do more than one "
    "job at a "
    "time!";
constexpr Words kOptIn = {
    "showcaseTutorial_OptIn_header", "Win Free Hearts!", "showcaseTutorial_OptIn",
    "First, finish your newest mission to learn how to vote. FREE Hearts are waiting ahead!"};
constexpr Words kDaily = {"dailyTutorial_Reminder_header", "Mission Unlocked!", "dailyTutorial_Reminder",
                          "You've unlocked Daily Missions!"};
constexpr Words kVoting = {"votingTutorial_Reminder_header", "CONGRATS!", "votingTutorial_Reminder",
                           kNewMission};
constexpr Words kShowcase = {"showcaseTutorial_Reminder_header", "CONGRATS!", "showcaseTutorial_Reminder",
                             kNewMission};

constexpr Words kSquadColor = {"winter2021_seasonalSwatch_squadEvent_header", "HOLIDAY BONUS!",
                               "winter2021_seasonalSwatch_squadEvent_body",
                               "Congratulations on finishing the Squad Event! As a special thanks, you are "
                               "awarded an exclusive Swatch with "
                               "festive effects!"};
constexpr Words kGiftColor = {"winter2021_seasonalSwatch_gift_header", "MERRY CHRISTMAS!",
                              "winter2021_seasonalSwatch_gift_body",
                              "On this festive occasion, we would like to gift you a limited edition Swatch! "
                              "Have a happy and safe holiday!"};

void TakeSeasonalColor(const JSONObject& color, const JSONObject& answer) {
  ManagerScript& hub = *ManagerScript::S();
  bool isMultiLevel = color.Get<bool>("isMultiLevel");
  auto taken = std::make_shared<SkillColor>(SkillColor::OfLevel(color.Text("skill"), color.Get<int>("level"),
                                                                color.Get<int>("colorIndex"), isMultiLevel));
  hub.profileManager->UpdateSkills(answer);
  hub.newSkillColors.AddNewSkillColor(taken);
  if (auto* notifications = NotificationManager::Instance()) {
    notifications->Cancel(NotificationID::WinterSwatchReminder);
    notifications->Cancel(NotificationID::WinterSwatchFinalReminder);
  }
  ManagerUIScript& hud = *ManagerUIScript::S();
  hud.doingAction = HudActions::Get().showGiftbox(taken, !isMultiLevel);
}

}  // namespace

void ManagerUIScript::ShowMissionWorkerReminder(bool optIn, bool voting, bool persistentDailyMission) {
  const Words& words = optIn ? kOptIn : persistentDailyMission ? kDaily : voting ? kVoting : kShowcase;
  DialogManager::S()
      ->CreateGenericDialog(Text(words.headerKey, words.header), Text(words.bodyKey, words.body), "", {},
                            Assets::FindSprite("UI/Sprites/HUD/missions"))
      ->ShowHide(true);
  AudioManager::Play(UISoundType::FANFARE_GENERIC_01);
}

void ManagerUIScript::ShowSeasonalColorPopup(const JSONObject& seasonalColor, bool guildEvent) {
  const Words& words = guildEvent ? kSquadColor : kGiftColor;
  Ref<UIDialog> popup = DialogManager::S()->CreateGenericDialog(
      Text(words.headerKey, words.header), Text(words.bodyKey, words.body),
      Text("claim_now_button", "CLAIM NOW"), {}, ManagerScript::S()->assetManager->GetLargeImages("giftbox"));
  popup->SetButtonListener([popup, color = seasonalColor.Clone()] {
    popup->SetButtonInteractable(false);
    CloudStorageDataManager::CM_CollectSeasonalColor(
        color,
        [popup, color](const JSONObject& answer) {
          if (popup) popup->ShowHide(false, [color, answer] { TakeSeasonalColor(color, answer); });
        },
        [popup](const std::string&) {
          if (popup) popup->SetButtonInteractable(true);
        });
  });
  popup->ShowHide(true);
}

}  // namespace casmora
