/*
 * Shows the state of the Ravurer Rush in the lobby and lets the player claim it or shorten the
 * wait. Once a second Refresh reads the profile and shows one of three states: claimed and ready
 * to use, cooling down, or ready to claim. Claiming and learning more send requests whose answers
 * are written into the profile, where the next Refresh finds them. When the deadline moves closer,
 * RunDown takes over the timer for a while.
 */
#include "partnerui/RavurerLandmarkInteriorLobbyFrontPanelUI.h"

#include "backend/operations/Purchaser.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/PlayerFacts.h"
#include "data/Profile.h"
#include "engine/assets/Assets.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "liveops/NotificationManager.h"
#include "partnershop/RavurerManager.h"
#include "progression/MissionSteps.h"
#include "ui/Dialogs.h"
#include "ui/Rows.h"

namespace casmora {

using Panel = RavurerLandmarkInteriorLobbyFrontPanelUI;

DESCRIBE(RavurerLandmarkInteriorLobbyFrontPanelUI) {
  Field("HeaderText", &Panel::HeaderText);
  Field("TimeLeftTitleText", &Panel::TimeLeftTitleText);
  Field("TimeSavedText", &Panel::TimeSavedText);
  Field("VisitSiteText", &Panel::VisitSiteText);
  Field("progressBar", &Panel::progressBar);
  Field("ClaimButton", &Panel::ClaimButton);
  Field("LinkButton", &Panel::LinkButton);
  Field("FloatingIconVFX", &Panel::FloatingIconVFX);
  Action("ClaimRavurerRush", &Panel::ClaimRavurerRush);
  Action("OnLearnMore", &Panel::OnLearnMore);
}

namespace {

std::string Text(const std::string& key, const char* fallback) {
  return GameTexts::GetTextStatic(key, fallback);
}

// The times are unsigned, so a deadline in the past must be caught before subtracting. A deadline
// of 100 at time 130 gives 0, not a huge number.
uint64_t LeftUntil(uint64_t deadline) {
  const uint64_t now = GameClock::Now();
  return deadline > now ? deadline - now : 0;
}

void Report(const char* event) {
  Analytics::SendFactsEvent(event, ThisPlayer().hasRavurerLinked ? "signed-in" : "not-signed-in");
}

}  // namespace

void Panel::OnUpdate() {
  wait_ -= Clock::Delta();
  // While the game isn't running the wait stays used up, so the panel refreshes in the first frame
  // in which it runs again.
  if (wait_ > 0 || !GameRuns()) return;
  wait_ = 1;
  Refresh();
}

void Panel::Refresh() {
  const Profile& profile = PlayerProfile();
  TimeSavedText->SetText(
      GameText("ravurer_interior_rush_saved", GameUtility::FormatTime(profile.ravurerRushSavings)));
  if (!profile.ravurerRushAvailable) {
    // RunDown writes the same widgets, so the timer is left to it until it ends.
    if (!running_.IsRunning()) UpdateRushTimer(LeftUntil(profile.ravurerRushDeadline));
    return;
  }
  TimeLeftTitleText->SetText(Text("ravurer_interior_rush_readyToUse", "Ready to use!"));
  progressBar->SetText("");
  progressBar->SetFillPercentage(1);
  ClaimButton->SetActive(false);
  LinkButton->SetActive(true);
  Say("visitSite", "SPECIAL DEALS", "Visit Ravurer for exclusive deals!", "LEARN MORE");
}

void Panel::UpdateRushTimer(uint64_t timeLeft) {
  const uint64_t pause = The<RavurerManager>().ravurerRushCoolDownTime;
  // Capped at the whole pause, so the bar can't fall below empty. A pause of 0 makes the time left
  // 0 as well, which counts as ready and so avoids the division by zero below.
  timeLeft = std::min(timeLeft, pause);
  const bool isReady = timeLeft == 0;
  TimeLeftTitleText->SetText(isReady ? Text("ravurer_interior_rush_readyToClaim", "Ready to claim!")
                                     : Text("ravurer_interior_rush_cooldownTimer", "Claim in"));
  progressBar->SetText(isReady ? "" : GameUtility::FormatTime(timeLeft));
  // The bar shows the time already waited: with 25 left of 100 it stands at 0.75.
  progressBar->SetFillPercentage(isReady ? 1 : 1 - static_cast<float>(timeLeft) / static_cast<float>(pause));
  ClaimButton->SetActive(isReady);
  LinkButton->SetActive(!isReady);
  FloatingIconVFX->SetActive(isReady);
  // Claiming hides the link button, so no label for it is passed. The offer to shorten the wait
  // shows only as long as this cooldown hasn't been accelerated.
  if (isReady) {
    Say("claim", "IT'S READY!", "Don't forget to claim your Ravurer Rush!");
  } else if (PlayerProfile().ravurerRushAccelerated) {
    Say("visitSite", "SPECIAL DEALS", "Visit Ravurer for exclusive deals!", "LEARN MORE");
  } else {
    Say("reduceCooldown", "SPEED IT UP!", "Reduce 12 hours of your cooldown by checking out these deals!",
        "GO NOW");
  }
}

void Panel::Say(const char* part, const char* header, const char* details, const char* button) {
  // The part goes into all the keys: "claim" leads to "ravurer_interior_deals_claim_header" and
  // "ravurer_interior_deals_claim_details". The texts passed in are the fallbacks.
  const std::string key = std::string("ravurer_interior_deals_") + part;
  HeaderText->SetText(Text(key + "_header", header));
  VisitSiteText->SetText(Text(key + "_details", details));
  if (button) LinkButton->GetInChildren<CMTextUIHelper>()->SetText(Text(key + "_button", button));
}

// ---- Fetching one

void Panel::ClaimRavurerRush() {
  // Further taps do nothing while a request is under way. Both the success and the failure
  // callback clear the flag, or the button would stay dead after one try.
  if (std::exchange(claimingRavurerRush_, true)) return;
  auto claimed = WhileAlive(this, [this] {
    claimingRavurerRush_ = false;
    PlayerProfile().ravurerRushAvailable = true;
    // Refresh doesn't touch the effect once the rush is available, so it is switched off here.
    FloatingIconVFX->SetActive(false);
    // The next OnUpdate then refreshes at once, not up to a second later.
    wait_ = 0;
    PlayUISound(UISoundType::OFFER_ADDED);
    Dialogs::CreateGenericDialog(
        Text("ravurer_interior_rushClaimed_header", "IT'S YOURS!"),
        Text("ravurer_interior_rushClaimed_body",
             "Tap the timer of a job to use it: your friends from Ravurer finish it at once."),
        "", {}, Assets::FindSprite("UI/Sprites/Things/gift"));
    // The reminder that the cooldown is over has no use after claiming.
    if (auto* notifications = NotificationManager::Instance())
      notifications->Cancel(NotificationID::RavurerRushCooldown);
    Analytics::SendFactsEvent("ravurer_rush_claim");
  });
  CloudStorageDataManager::CM_ClaimRavurerRush(claimed,
                                               WhileAlive(this, [this] { claimingRavurerRush_ = false; }));
}

// ---- Waiting less

void Panel::OnLearnMore() {
  RavurerManager::OpenPage(GameConstants::Setting("PARTNER_PAGES"));
  // The page opens each time, but an accelerated cooldown isn't shortened again. Such a visit is
  // only reported and doesn't reach the mission check.
  if (PlayerProfile().ravurerRushAccelerated) return Report("ravurer_rush_cooldown_learnmore");
  CheckWeeklyMissionProgress("Ravurer");
  CloudStorageDataManager::CM_AccelerateRavurerRush(WhileAlive(this, [this](const JSONObject& answer) {
    PlayerProfile().ravurerRushAccelerated = answer.Get<bool>("ravurerRushAccelerated");
    // A deadline of 0 in the answer is ignored, and the old one stays.
    if (const auto deadline = answer.Get<uint64_t>("ravurerRushDeadline")) TakeDeadline(deadline);
  }));
}

void Panel::TakeDeadline(uint64_t deadline) {
  // The new deadline is stored first, because RunDown reads it from the profile. The old one is
  // kept as the start of the animation.
  const uint64_t before = std::exchange(PlayerProfile().ravurerRushDeadline, deadline);
  // Only an earlier deadline is animated and reported as a speedup. The notification is scheduled
  // anew in either case.
  if (deadline < before) {
    running_ = StartTask(RunDown(before));
    Report("ravurer_rush_cooldown_speedup");
  }
  if (auto* notifications = NotificationManager::Instance())
    notifications->ScheduleNextRavurerRushNotification();
}

// The player sees what he has gained when he is back from the partner's page.
Task Panel::RunDown(uint64_t before) {
  // The task counts as running while it waits here, so Refresh doesn't show the shorter time
  // before the player is back.
  co_await Until([this] { return isInFront_; });
  // Both times are worked out after the wait, so the time spent on the page is already taken off.
  // The run lasts 2 seconds for a whole pause but at least 1: a gain of 36 hours out of 48 takes
  // 1.5 seconds, one of 12 hours takes 1.
  const auto from = static_cast<float>(LeftUntil(before)),
             to = static_cast<float>(LeftUntil(PlayerProfile().ravurerRushDeadline)),
             pause = static_cast<float>(The<RavurerManager>().ravurerRushCoolDownTime),
             seconds = std::max(pause > 0 ? 2 * (from - to) / pause : 0, 1.0f);
  for (float time = 0; time < seconds; time += Clock::Delta()) {
    UpdateRushTimer(static_cast<uint64_t>(Lerp(from, to, time / seconds)));
    co_await NextFrame();
  }
  // The loop stops before its end value and time has gone by meanwhile, so the true rest is shown
  // last. If it is 0, the panel turns to ready here.
  UpdateRushTimer(LeftUntil(PlayerProfile().ravurerRushDeadline));
}

}  // namespace casmora
