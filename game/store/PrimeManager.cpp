#include "store/PrimeManager.h"

#include "backend/LoginManager.h"
#include "backend/RealtimeDBManager.h"
#include "backend/operations/Purchaser.h"
#include "core/GameTextManager.h"
#include "core/GameUtility.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "hub/AudioManager.h"
#include "hub/ManagerScript.h"
#include "hub/PlayerRecords.h"
#include "liveops/NotificationManager.h"
#include "store/AnchoredPropSystem.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"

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
  return "players/" + LoginManager::S()->PlayerCode() + "/amazonInfo/lastLogin";
}

void Tell(const char* headerKey, const char* header, const char* bodyKey, const char* body,
          SpritePtr icon = nullptr) {
  DialogManager::S()->CreateGenericDialog(
      GameTextManager::GetTextStatic(headerKey, header), GameTextManager::GetTextStatic(bodyKey, body),
      GameTextManager::GetTextStatic("amazon_gotItButton", "GOT IT!"), {}, icon, true, !icon);
}

}  // namespace

void PrimeManager::SetupTitleData(const JSONObject& amazonData) {
  JSONObject enabled = amazonData.Object("enabled");
  const std::string& platform = GameUtility::GetPlatformKey();
  isAmazonEnabled = !enabled.Has(platform) || enabled.Get<bool>(platform);
}

void PrimeManager::SetupAvailableProps(const JSONObject& userData) {
  if (!isAmazonEnabled || !userData.Has("availableProps")) return;
  primeDropOffers.clear();
  for (const JSONObject& offer : userData.Objects("availableProps"))
    primeDropOffers.push_back(ReadRecord<GiftPropOffer>(offer));
  CheckAndUpdateAvailableOffers();
  if (const GiftPropOffer* offer = CurrentOffer()) SetupPrimeDropPopup(*offer);
}

const GiftPropOffer* PrimeManager::CurrentOffer() const {
  const uint64_t now = The<ManagerScript>().currentTime;
  auto isCurrent = [now](const GiftPropOffer& offer) {
    return offer.enabled && offer.startTime < now && now < offer.endTime &&
           !The<ManagerScript>().IsPropOwned(offer.propId);
  };
  auto last = std::find_if(primeDropOffers.rbegin(), primeDropOffers.rend(), isCurrent);
  return last == primeDropOffers.rend() ? nullptr : &*last;
}

// Its reminders, and the mark on the partner's button.
void PrimeManager::CheckAndUpdateAvailableOffers() const {
  const GiftPropOffer* offer = CurrentOffer();
  if (auto* hud = ManagerUIScript::S())
    hud->badges->amazonNotification->ToggleNotificationIcon(offer && ThisPlayer().hasPrimeBenefits);
  auto* notifications = NotificationManager::Instance();
  if (!notifications) return;
  for (const Reminder& reminder : kReminders) {
    notifications->Cancel(reminder.id);
    const uint64_t now = The<ManagerScript>().currentTime;
    if (offer && offer->endTime > now + reminder.lead)
      notifications->ScheduleLocalNotification(reminder.id, offer->endTime - reminder.lead - now);
  }
}

// Each is shown by itself twice: when it is new, and on another day.
void PrimeManager::SetupPrimeDropPopup(const GiftPropOffer& offer) const {
  const uint64_t now = The<ManagerScript>().currentTime, last = LocalPrefsUtil::GetULong(kLastTime);
  const bool isNew = LocalPrefsUtil::GetString(kLastOffer) != offer.offerId || last < offer.startTime;
  if (!isNew && last + kBetweenPopups >= now) return;
  LocalPrefsUtil::SetString(kLastOffer, offer.offerId);
  LocalPrefsUtil::SetULong(kLastTime, isNew ? now : offer.endTime);
  if (auto* hud = ManagerUIScript::S()) hud->EnqueueAction([hud, offer] { hud->ShowPrimeDropPopup(offer); });
}

void PrimeManager::ClaimPropItem(const GiftPropOffer& offer, std::function<void()> success,
                                 std::function<void()> refused) {
  auto take = [self = Ref(this), propId = offer.propId, success](const JSONObject&) {
    The<AnchoredPropSystem>().AddNewOwnedProp(propId);
    if (self) self->CheckAndUpdateAvailableOffers();
    AudioManager::Play(AudioManager::UISoundType::FANFARE_GENERIC_01);
    Tell("success_header", "SUCCESS", "amazon_landing_page_successful_claim_body",
         "You have claimed your Amazon Prime Decor! Find this item in your Exterior Decor Inventory in the "
         "renovation menu!",
         Assets::FindSprite("UI/Sprites/Misc/icon_props"));
    success();
  };
  auto used = [refused](const JSONObject&) {
    Tell("amazon_prime_claimedError_header", "ALREADY CLAIMED", "amazon_prime_claimedError_body",
         "Sorry, this reward has already been claimed for this Prime Account.");
    refused();
  };
  auto noMember = [refused](const JSONObject&) {
    Tell("amazon_prime_memberError_header", "NOT A MEMBER", "amazon_prime_memberError_body",
         "You are not a Prime member. You must have an active Prime membership to claim this content.");
    refused();
  };
  CloudStorageDataManager::CM_ClaimPropItem(
      offer.offerId, offer.propId, "", {}, take, [refused](const std::string&) { refused(); }, used,
      noMember);
}

// ---- The link to the partner

void PrimeManager::AddAmazonInfoListeners() {
  if (listenerAddedTimestamp_ != 0) return;
  listenerAddedTimestamp_ = The<ManagerScript>().currentTime;
  RealtimeDBManager::AddValueChangedHandler(LastLoginPath(), [self = Ref(this)](const JSONObject& change) {
    if (self) self->OnAmazonLastLoginChanged(change.Get<uint64_t>("lastLogin"));
  });
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
}

void PrimeManager::OnAmazonLastLoginChanged(uint64_t lastLogin) const {
  if (lastLogin <= listenerAddedTimestamp_ || ThisPlayer().hasAmazonLinked) return;
  LocalPrefsUtil::DeleteKey(kLastOffer);
  LoginManager::S()->RestartGame();
}

void PrimeManager::OnDestroy() {
  if (listenerAddedTimestamp_ == 0 || !LoginManager::S()) return;
  RealtimeDBManager::RemoveAllValueChangedHandlers(LastLoginPath());
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
}

}  // namespace casmora
