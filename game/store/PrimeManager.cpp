/*
 * Looks after the partner's free decor: which offer is current, its reminders and pop-up, the
 * claim, and the watch for a new account link. SetupTitleData has to come before
 * SetupAvailableProps, which does nothing while the programme is off. The latter loads the offers,
 * refreshes the button's mark and the reminders, and may queue the pop-up. CurrentOffer is worked
 * out afresh from the clock and the player's decor at each call, so these steps share no stored
 * choice that could go stale.
 */
#include "store/PrimeManager.h"

#include "backend/RealtimeDBManager.h"
#include "backend/SignedIn.h"
#include "backend/operations/Purchaser.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "data/Record.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "liveops/NotificationManager.h"
#include "progression/RewardDescription.h"
#include "store/AnchoredPropSystem.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudNews.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

constexpr auto kLastOffer = LocalPrefsType::STATE_PRIME_LAST_POPUP_OFFER;
constexpr auto kLastTime = LocalPrefsType::STATE_PRIME_LAST_POPUP_TIME;
constexpr uint64_t kBetweenPopups = 24 * GameConstants::HourMS;

struct Reminder {
  NotificationID id;
  uint64_t lead;  // before the offer's end
};
constexpr Reminder kReminders[] = {
    {NotificationID::PrimeDropEndingSoon, 7 * 24 * GameConstants::HourMS},
    {NotificationID::PrimeDropEndingVerySoon, 48 * GameConstants::HourMS},
};

std::string LastLoginPath() {
  return "players/" + PlayerCode() + "/amazonInfo/lastLogin";
}

void Tell(const char* header, const char* body, SpritePtr icon = nullptr) {
  Dialogs::CreateGenericDialog(GameText(header), GameText(body), GameText("amazon_gotItButton"), {}, icon);
}

}  // namespace

void PrimeManager::SetupTitleData(const JSONObject& amazonData) {
  JSONObject enabled = amazonData.Object("enabled");
  const std::string& platform = GameUtility::GetPlatformKey();
  // A platform that isn't listed counts as enabled; only an explicit false turns the programme
  // off.
  isAmazonEnabled = !enabled.Has(platform) || enabled.Get<bool>(platform);
}

void PrimeManager::SetupAvailableProps(const JSONObject& userData) {
  if (!isAmazonEnabled || !userData.Has("availableProps")) return;
  RecordReader(userData).Readable("availableProps", primeDropOffers, "GiftPropOffer");
  CheckAndUpdateAvailableOffers();
  if (const GiftPropOffer* offer = CurrentOffer()) SetupPrimeDropPopup(*offer);
}

// Searches from the back, so of several running offers the last in the list wins. The result
// points into primeDropOffers and must not be kept across a reload of that list.
const GiftPropOffer* PrimeManager::CurrentOffer() const {
  const uint64_t now = GameClock::Now();
  auto isCurrent = [now](const GiftPropOffer& offer) {
    return offer.enabled && offer.startTime < now && now < offer.endTime &&
           !PlayerProgress::IsPropOwned(offer.propId);
  };
  auto last = std::find_if(primeDropOffers.rbegin(), primeDropOffers.rend(), isCurrent);
  return last == primeDropOffers.rend() ? nullptr : &*last;
}

// Its reminders, and the mark on the partner's button.
void PrimeManager::CheckAndUpdateAvailableOffers() const {
  const GiftPropOffer* offer = CurrentOffer();
  Hud::MarkButton(Hud::Button::Partner, offer && ThisPlayer().hasPrimeBenefits);
  auto* notifications = NotificationManager::Instance();
  if (!notifications) return;
  for (const Reminder& reminder : kReminders) {
    // Cancelled first in any case, so that repeated checks leave no outdated reminder, nor one for
    // an offer that has been claimed.
    notifications->Cancel(reminder.id);
    const uint64_t now = GameClock::Now();
    // Also keeps the unsigned subtraction below from wrapping. With five days left, the seven-day
    // reminder is skipped and the 48-hour one is set for three days from now.
    if (offer && offer->endTime > now + reminder.lead)
      notifications->ScheduleLocalNotification(reminder.id, offer->endTime - reminder.lead - now);
  }
}

// Each is shown by itself twice: when it is new, and on another day.
void PrimeManager::SetupPrimeDropPopup(const GiftPropOffer& offer) const {
  const uint64_t now = GameClock::Now(), last = LocalPrefsUtil::GetULong(kLastTime);
  // The same id counts as new again when its start has moved past the last showing.
  const bool isNew = LocalPrefsUtil::GetString(kLastOffer) != offer.offerId || last < offer.startTime;
  if (!isNew && last + kBetweenPopups >= now) return;
  LocalPrefsUtil::SetString(kLastOffer, offer.offerId);
  // The second showing stores the offer's end instead of the present, which keeps the check above
  // quiet for the rest of the offer. Shown at hour 0, it is held back at hour 10, comes up again
  // at hour 25, and not a third time.
  LocalPrefsUtil::SetULong(kLastTime, isNew ? now : offer.endTime);
  // The queue may get to this much later, so only the id is kept and the offer is looked up again.
  // If it is no longer current, the HUD is released for whatever comes next.
  HudNews::Enqueue([this, id = offer.offerId] {
    const GiftPropOffer* current = CurrentOffer();
    current && current->offerId == id ? Hud::ShowPrimeDropPopup(*current) : Hud::SetDoingAction(false);
  });
}

void PrimeManager::ClaimPropItem(const GiftPropOffer& offer, std::function<void()> success,
                                 std::function<void()> refused) {
  auto take = [self = Ref(this), propId = offer.propId, success](const JSONObject&) {
    The<AnchoredPropSystem>().AddNewOwnedProp(propId);
    // CurrentOffer passes over owned decor, so the piece is recorded as owned before the mark and
    // reminders are worked out. The recording happens even if this manager is gone by then.
    if (self) self->CheckAndUpdateAvailableOffers();
    PlayUISound(UISoundType::FANFARE_GENERIC_01);
    Tell("success_header", "amazon_landing_page_successful_claim_body",
         GetRewardIcon({.type = GameConstants::PROP, .details = {{"propId", propId}}}));
    success();
  };
  auto used = [refused](const JSONObject&) {
    Tell("amazon_prime_claimedError_header", "amazon_prime_claimedError_body");
    refused();
  };
  auto noMember = [refused](const JSONObject&) {
    Tell("amazon_prime_memberError_header", "amazon_prime_memberError_body");
    refused();
  };
  // Each way to fail ends in refused, so the caller can free its button. Only the answers for a
  // used offer and a missing membership show a box from here.
  CloudStorageDataManager::CM_ClaimPropItem(
      offer.offerId, offer.propId, "", {}, take, [refused](const std::string&) { refused(); }, used,
      noMember);
}

// ---- The link to the partner

void PrimeManager::AddAmazonInfoListeners() {
  // The timestamp doubles as the sign that the listener is in place, so a second call adds none.
  if (listenerAddedTimestamp_ != 0) return;
  listenerAddedTimestamp_ = GameClock::Now();
  RealtimeDBManager::AddValueChangedHandler(LastLoginPath(), [self = Ref(this)](const JSONObject& change) {
    if (self) self->OnAmazonLastLoginChanged(change.Get<uint64_t>("lastLogin"));
  });
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
}

void PrimeManager::OnAmazonLastLoginChanged(uint64_t lastLogin) const {
  // Only a login later than the start of listening counts; an older one on record must not restart
  // the game. Nor is a restart needed when the link is already known here.
  if (lastLogin <= listenerAddedTimestamp_ || ThisPlayer().hasAmazonLinked) return;
  // Makes SetupPrimeDropPopup take the offer as new after the restart, so it comes up for the
  // linked player.
  LocalPrefsUtil::DeleteKey(kLastOffer);
  RestartGame();
}

}  // namespace casmora
