/*
 * Asks for a rating in steps: a first question, then a panel for happy or unhappy players, then
 * the review of the device or a talk with support. One stored number remembers whether the player
 * may be asked again. ShowPrompt checks it before it joins the HUD's queue, and rating or
 * declining for good sets it to never.
 */
#include "ui/menus/AppRatingUIScript.h"

#include "core/GameConstants.h"
#include "engine/platform/Outside.h"
#include "engine/storage/Preferences.h"
#include "liveops/InterfaceAnalytics.h"
#include "liveops/SupportDeskManager.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(AppRatingUIScript) {
  Field("promptPanel", &AppRatingUIScript::promptPanel);
  Field("negativePanel", &AppRatingUIScript::negativePanel);
  Field("positivePanel", &AppRatingUIScript::positivePanel);
  Action("RateNow", &AppRatingUIScript::RateNow);
  Action("ShowFeedbackPanel", &AppRatingUIScript::ShowFeedbackPanel);
  Action("DeclineWithReminder", &AppRatingUIScript::DeclineWithReminder);
  Action("DeclineNoReminder", &AppRatingUIScript::DeclineNoReminder);
  Action("Help", &AppRatingUIScript::Help);
}

namespace {

// Under this key, -1 means never again; any other value lets the prompt appear.
constexpr const char* KEY = "rate";
constexpr int NO_REMINDER = -1;

}  // namespace

void AppRatingUIScript::ResetPrompt() {
  Preferences::SetInt(KEY, 0);
}
void AppRatingUIScript::NeverAgain() {
  Preferences::SetInt(KEY, NO_REMINDER);
}
bool AppRatingUIScript::IsWanted() {
  return Preferences::GetInt(KEY) != NO_REMINDER;
}

void AppRatingUIScript::ShowPrompt() {
  if (!IsWanted()) return;
  Hud::EnqueueAction([] {
    auto* prompt = Hud::GetPopup<AppRatingUIScript>("UI/AppRating");
    prompt->ShowPanel(prompt->promptPanel);
    prompt->ShowHide(true);
  });
}

void AppRatingUIScript::ShowPanel(const Ref<Object>& panel) {
  // Exactly the given panel stays visible, the other two go.
  for (const auto& one : {promptPanel, negativePanel, positivePanel}) one->SetActive(one == panel);
}

void AppRatingUIScript::ShowFeedbackPanel(bool isPositive) {
  // The panels are exchanged only after the popup is hidden, so the player doesn't see them jump.
  // The HUD is marked as busy again before the popup returns.
  ShowHide(false, [this, isPositive] {
    Hud::SetDoingAction(true);
    ShowPanel(isPositive ? positivePanel : negativePanel);
    ShowHide(true);
  });
}

void AppRatingUIScript::RateNow() {
  // Set before the review starts, since no result comes back that could decide it later.
  NeverAgain();
  // The task runs on the manager rather than on this popup, which hides in the next step.
  ManagerUIScript::S()->StartTask(AndroidReview());
  ShowHide(false);
  InterfaceAnalytics::PlayerRateUs();
}

void AppRatingUIScript::DeclineNoReminder() {
  NeverAgain();
  ShowHide(false);
}

void AppRatingUIScript::Help() {
  SupportDeskManager::ShowSupportConversation();
  ShowHide(false);
}

// Whether the device really asks, and what the player says there, the game never learns.
Task AppRatingUIScript::AndroidReview() {
  // Launching needs a successful request, so the order counts. An error in either step opens the
  // store's page and ends the task.
  for (Service step : {Service::RequestReview, Service::LaunchReview}) {
    // Shared by the callback and the wait, and new for each step, so the answer to the request
    // can't pass for that of the launch.
    auto answer = std::make_shared<std::optional<JSONObject>>();
    Outside::Ask(step, {}, [answer](const JSONObject& given) { *answer = given; });
    Wait wait = Until([answer] { return answer->has_value(); });
    co_await wait;
    std::string error = (*answer)->Text("error");
    if (error.empty()) continue;
    log::Error("Error {} android system review: {}",
               step == Service::RequestReview ? "requesting" : "launching", error);
    Outside::Ask(Service::OpenAddress, {{"address", GameConstants::Setting("APP_STORE_URL")}});
    co_return;
  }
}

}  // namespace casmora
