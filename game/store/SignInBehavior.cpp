/*
 * Links the player's Amazon account and records whether he has Prime. A tap sends a request
 * through the browser member, whose reply reaches OnAuthReply and, if accepted, updates the
 * player's facts and triggers an event in PrimeManager. The flag isWaiting_ allows one request at
 * a time; it is cleared by the reply or, after a return to the app, by a short timeout.
 */
#include "store/SignInBehavior.h"

#include "backend/CMServerClient.h"
#include "backend/CloudStorageDataManager.h"
#include "backend/SignedIn.h"
#include "core/ErrorCode.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/PlayerFacts.h"
#include "hub/PlayerRecords.h"
#include "store/PrimeManager.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

std::string StatusIn(const std::string& reply) {
  // From "a=1&status=_SUCCESS" this takes "_SUCCESS". A member that doesn't split into exactly two
  // parts is skipped.
  for (const std::string& member : Split(reply, "&")) {
    std::vector<std::string> parts = Split(member, "=");
    if (parts.size() == 2 && EqualIgnoringCase(parts[0], "status")) return parts[1];
  }
  return "";
}

// Where there is no page of the retailer, our own server makes the link. Only the player's device can ask it
// to.
constexpr CloudStorageDataManager::Operation kLink{CloudStorageDataManager::Terms{
    "weblwa", GameConstants::ErrorCode::E6, CloudStorageDataManager::Panel::None}};

void LinkWithoutPage(const std::string&, const std::function<void(BrowserResult)>& back) {
  kLink(
      [back](const JSONObject&) {
        // Builds the same kind of reply that a page would give, so OnAuthReply needs no second
        // path.
        back({BrowserResultType::Success, "status=_SUCCESS"});
      },
      [back](const std::string& error) {
        back({BrowserResultType::HttpError, error});
      });
}

}  // namespace

DESCRIBE(SignInBehavior) {}

void SignInBehavior::OnCreate() {
  // The default; browser is public, so another one can be put in its place afterwards.
  browser = LinkWithoutPage;
}

void SignInBehavior::OnSignInClicked() {
  if (std::exchange(isWaiting_, true)) return;
  // Registered before the request goes out, so that the listeners are there when the reply
  // triggers its event.
  if (GameRuns()) The<PrimeManager>().AddAmazonInfoListeners();
  browser(CMServerClient::GetBaseUrl() + "weblwa?playerId=" + PlayerID(),
          WhileAlive(this, [this](const BrowserResult& reply) { OnAuthReply(reply); }));
}

// Whoever comes back and nothing follows has closed the page. He may try again.
void SignInBehavior::OnApplicationPause(bool paused) {
  // Each pause or return cancels the running countdown, so the three seconds count from the latest
  // return.
  StopTask(givingUp_);
  if (!paused && isWaiting_) givingUp_ = StartTask(GiveUp());
}

Task SignInBehavior::GiveUp() {
  constexpr float kLongestWait = 3;
  co_await UnscaledSeconds(kLongestWait);
  isWaiting_ = false;
}

void SignInBehavior::OnAuthReply(const BrowserResult& reply) {
  // A reply that comes after GiveUp has cleared the flag is dropped here too.
  if (!std::exchange(isWaiting_, false)) return;  // it was answered before
  std::string status = reply.ResultType == BrowserResultType::Success ? StatusIn(reply.Response) : "_FAILED";
  bool isMember = EqualIgnoringCase(status, "_SUCCESS");
  // A reply without a status ends quietly: no error is shown, and the player can tap again.
  if (status.empty()) return;
  if (!isMember && !EqualIgnoringCase(status, "_NO_PRIME:")) {
    return Dialogs::ShowDialog(DialogType::Error, GameConstants::ToDescription(GameConstants::ErrorCode::E6));
  }
  if (!GameRuns()) return;  // the next login tells it
  // Both accepted statuses mean that the account is linked, but only "_SUCCESS" brings the
  // benefits.
  ThisPlayer().hasAmazonLinked = true;
  ThisPlayer().hasPrimeBenefits = isMember;
  The<PrimeManager>().PrimeEventSystem.TriggerEvent(PrimeManager::PrimeEvent::AmazonConnected);
}

}  // namespace casmora
