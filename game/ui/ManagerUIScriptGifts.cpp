// Pop-ups of the HUD that bring something new.
#include "backend/operations/Purchaser.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GamePhase.h"
#include "core/The.h"
#include "data/Profile.h"
#include "data/SkillColor.h"
#include "hub/Pictures.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "liveops/InterfaceAnalytics.h"
#include "liveops/NotificationManager.h"
#include "partnershop/RavurerManager.h"
#include "progression/RewardDescription.h"
#include "progression/RewardManager.h"
#include "renovation/ProfileManager.h"
#include "store/AnchoredPropSystem.h"
#include "store/StoreOfferManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/Dialogs.h"
#include "ui/ManagerUIScriptRunning.h"
#include "ui/MenuUIScript.h"
#include "ui/UIDialog.h"
#include "ui/hud/CrateContent.h"
#include "ui/hud/HudNews.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"

namespace casmora {
namespace {

struct Words {
  const char *header, *body;
};

constexpr Words kOptIn = {"showcaseTutorial_OptIn_header", "showcaseTutorial_OptIn"};
constexpr Words kDaily = {"dailyTutorial_Reminder_header", "dailyTutorial_Reminder"};
constexpr Words kVoting = {"votingTutorial_Reminder_header", "votingTutorial_Reminder"};
constexpr Words kShowcase = {"showcaseTutorial_Reminder_header", "showcaseTutorial_Reminder"};

constexpr Words kSquadColor = {"winter2021_seasonalSwatch_squadEvent_header",
                               "winter2021_seasonalSwatch_squadEvent_body"};
constexpr Words kGiftColor = {"winter2021_seasonalSwatch_gift_header", "winter2021_seasonalSwatch_gift_body"};

// Runs once the claim dialog is hidden: `color` is what was sent with the claim, `answer` what
// came back. The skills are updated from the answer before the box opens to show the color.
void TakeSeasonalColor(const JSONObject& color, const JSONObject& answer) {
  bool isMultiLevel = color.Get<bool>("isMultiLevel");
  auto taken = std::make_shared<SkillColor>(SkillColor::OfLevel(color.Text("skill"), color.Get<int>("level"),
                                                                color.Get<int>("colorIndex"), isMultiLevel));
  The<ProfileManager>().UpdateSkills(answer);
  NewSkillColors().AddNewSkillColor(taken);
  if (auto* notifications = NotificationManager::Instance()) {
    notifications->Cancel(NotificationID::WinterSwatchReminder);
    notifications->Cancel(NotificationID::WinterSwatchFinalReminder);
  }
  RewardManager::OpenBox({taken, CrateContent::AnimationType::Giftbox, !isMultiLevel});
}

// ---- Decor for nothing

constexpr std::string_view kUsualVariant = "a";

// The partner hands out his decor in his own shop; in lessons that is left out.
bool LeadsToPartner(const GiftPropOffer& offer) {
  // All three must hold. If one fails, as in a lesson, the pop-up's button claims the prop on the
  // spot instead of starting a trip, even if the partner lists it.
  return The<RavurerManager>().props.contains(offer.propId) && !InGameTutorialMainManager::IsInLesson() &&
         Hud::PartnerShopExists();
}

// A partner prop without an offerId gets propGift_ravurer_body, or propGift_ravurer_body_b when
// CopyVariant is "b" and the offer leads to the partner. An offerId "x" goes first and gives
// propGift_x_body. An empty variant and "a" add no ending, nor does any variant in a lesson.
std::string GiftText(const GiftPropOffer& offer, const char* part, const char* usual) {
  const RavurerManager& partner = The<RavurerManager>();
  std::string id = !offer.offerId.empty()                 ? offer.offerId
                   : partner.props.contains(offer.propId) ? "ravurer"
                                                          : "loginBonusLegacy";
  bool isUsual =
      !LeadsToPartner(offer) || partner.CopyVariant.empty() || partner.CopyVariant == kUsualVariant;
  std::string key = fmt::format("propGift_{}_{}{}", id, part, isUsual ? "" : "_" + partner.CopyVariant);
  return GameTexts::GetTextStatic(key, GameText(usual));
}

// What the player can buy for his own home.
const RavurerPropProperties* ProductOf(const PropProperties* prop) {
  // A null prop and one of another class both give null here, so callers may pass on what a search
  // returned without a check.
  const auto* product = dynamic_cast<const RavurerPropProperties*>(prop);
  bool isForSale = product && !product->ProductId.empty() && The<RavurerManager>().isNativeCheckoutEnabled &&
                   Hud::TemplateExists(kPopupFor<ProductView>);
  return isForSale ? product : nullptr;
}

// He may still claim the decor.
void OfferProduct(UIDialog& popup, const RavurerPropProperties* product, UIDialog::Callback claim) {
  constexpr float kShare = 0.62f;
  // Has to come after the claim was set on the first button: it gives that button to the purchase
  // and moves the claim to the second.
  popup.SetButtonText(GameText("prop_buy_on_ravurer_button"));
  popup.SetButtonListener([popup = Ref(&popup), product] {
    popup->ShowHide(false);
    Hud::Show(ProductView{product, "gift-prop-popup"});
  });
  popup.SetButtonTwoActive(true);
  popup.SetButtonTwoText(GameText("claim_now_button"));
  popup.SetButtonTwoInteractable(true);
  popup.SetButtonTwoListener(std::move(claim));
  popup.SetButtonsLayout(kShare);
}

// As soon as it has come.
void ShowPhoto(UIDialog& popup, const std::string& productId) {
  RavurerManager& partner = The<RavurerManager>();
  auto show = [&popup, &partner, productId](const std::string& loaded) {
    if (loaded == productId) popup.SwitchToRawImageIcon(partner.productImages.at(productId));
  };
  if (partner.productImages.contains(productId)) return show(productId);
  // Listens before it asks, so a picture that arrives during the request isn't missed. GetProducts
  // gets an empty callback because the event brings the picture.
  partner.productImageLoaded.Add(show, &popup);
  partner.GetProducts({productId}, [] {});
}

// The button is off while the claim is on its way, so a second tap can't send it twice; a failure
// turns it on again. It is the first button in every case: where OfferProduct moves the claim to
// the second, the offer leads to the partner and doesn't get here.
void ClaimProp(Ref<UIDialog> popup, const std::string& propId) {
  popup->SetButtonInteractable(false);
  AnchoredPropSystem::S()->ClaimPropItem(
      propId,
      [popup, propId](const JSONObject&) {
        auto tell = [propId] {
          if (!InGameTutorialMainManager::IsInLesson()) AnchoredPropSystem::ShowPropClaimedPopup(propId);
        };
        if (popup) popup->ShowHide(false, tell);
      },
      [popup](const std::string&) {
        if (popup) popup->SetButtonInteractable(true);
      });
}

}  // namespace

// The first flag set wins, in the order optIn, persistentDailyMission, voting: with the last two
// both true, the daily words appear. With none set it is the showcase reminder.
void Hud::ShowMissionWorkerReminder(bool optIn, bool voting, bool persistentDailyMission) {
  const Words& words = optIn ? kOptIn : persistentDailyMission ? kDaily : voting ? kVoting : kShowcase;
  Dialogs::CreateGenericDialog(GameText(words.header), GameText(words.body), "", {},
                               Assets::FindSprite("UI/Sprites/HUD/missions"));
  PlayUISound(UISoundType::FANFARE_GENERIC_01);
}

UIDialog* ManagerUIScript::ShowGiftPropPopup(const GiftPropOffer& offer) {
  const RavurerManager& partner = The<RavurerManager>();
  bool leadsToPartner = LeadsToPartner(offer);
  const bool isLesson = InGameTutorialMainManager::IsInLesson();  // its gift comes only once
  // Outside lessons a gift claimed here can always be closed, one that leads to the partner only
  // with CloseButtonEnabled. In a lesson neither can.
  bool canClose = !isLesson && (!leadsToPartner || partner.CloseButtonEnabled);
  const bool isDecor = AnchoredPropSystem::S()->PropExists(offer.propId);
  Ref<UIDialog> popup = Dialogs::CreateGenericDialog(
      GiftText(offer, "header", "propGift_header"),
      GiftText(offer, "body", isDecor ? "propGift_body" : "propGift_body2"), GameText("claim_now_button"), {},
      GetRewardIcon({.type = GameConstants::PROP, .details = {{"propId", offer.propId}}}));
  popup->ShowHideCloseButton(canClose);
  // True in one case alone: a partner offer without a close button, outside a lesson.
  popup->EnableTapOutsideToClose(!canClose && !isLesson);
  // leadsToPartner is copied, so a tap follows the choice made when the pop-up was built, even if
  // a lesson has begun since. On the partner's way nothing is claimed here: the pop-up hides, then
  // the trip starts.
  auto claim = [this, popup, propId = offer.propId, leadsToPartner] {
    InterfaceAnalytics::RegisterPropAnnoucementClicked(propId);
    if (!leadsToPartner) return ClaimProp(popup, propId);
    popup->ShowHide(false, [this] { trips->GoToRavurerInterior(RavurerInteriorLocation::DECOR); });
  };
  popup->SetButtonListener(claim);
  // Without a product the pop-up keeps its icon and its single claim button. The two switches
  // below are independent: a photo can appear without the offer to buy.
  const auto* product = leadsToPartner ? ProductOf(AnchoredPropSystem::FindProp(offer.propId)) : nullptr;
  if (product) {
    if (partner.UsePhotoRealisticProductImage) ShowPhoto(*popup, product->ProductId);
    if (partner.BuyInRealLifeButtonEnabled) OfferProduct(*popup, product, claim);
  }
  InterfaceAnalytics::RegisterPropAnnoucementShown(offer.propId);
  running_->giftPropPopup = popup;
  return popup.Get();
}

void Hud::ShowPropDetails(const PropProperties& prop, const std::string& location) {
  const auto* product = ProductOf(&prop);
  product ? Hud::Show(ProductView{product, location}) : Hud::Show(PropView{&prop, location});
}

void Hud::ShowPrimeDropPopup(const GiftPropOffer& offer) {
  if (AnchoredPropSystem::S()->PropExists(offer.propId)) {
    Hud::Present(offer);
  } else {
    log::Error("Prop with ID: {} not found in Prop Dictionary.", offer.propId);
    // No pop-up opens here whose closing would end the step, so it is ended by hand; otherwise the
    // queue would keep waiting.
    SetDoingAction(false);
  }
}

// ---- Offers for a limited time

bool ManagerUIScript::ShowLimitedTimeOfferPopup(const std::string& offerId) {
  StoreOfferManager& store = The<StoreOfferManager>();
  // Callers hand over only an id, so the offer may have left the list by now. Present is called
  // just for one that was found, and only a shown offer is marked as seen. If nothing is shown,
  // doingAction is cleared to let the queue go on.
  auto offer = std::ranges::find(store.limitedTimeOffers, offerId, &LimitedTimeOffer::offerId);
  bool isShown = offer != store.limitedTimeOffers.end() && Hud::Present(*offer);
  if (isShown) store.AddSeenLimitedTimeOffer(offerId);
  if (!isShown) doingAction = false;
  return isShown;
}

// A reminder that the player tapped may lead to an offer.
void ManagerUIScript::ProcessClickedNotification(const JSONObject& userData) {
  std::string offerId = userData.Text("OfferId");
  // Stops for a reminder without an offer or with one that can't be shown, so the flag is set only
  // when there is a pop-up whose hiding clears it.
  if (offerId.empty() || !ShowLimitedTimeOfferPopup(offerId)) return;
  processingNotificationClickedQueue = true;
  // This form of AddHideListener holds an operation once, so reminders tapped later add no second
  // listener.
  Hud::GetPopup<MenuUIScript>(kPopupFor<LimitedTimeOffer>)
      ->AddHideListener(this, &ManagerUIScript::OnNotificationPopupHidden);
}

void ManagerUIScript::OnNewLimitedTimeOfferAdded(const EventParam& param) {
  if (!GameRuns() || !PlayerProfile().doneTutorial) return;
  if (!The<GamePhase>().starting)
    return EnqueueInstantAction([this, param] { OnNewLimitedTimeOfferAdded(param); });
  if (Hud::TemplateExists(kPopupFor<LimitedTimeOffer>))
    HudNews::Enqueue([this, id = param.param1] { ShowLimitedTimeOfferPopup(id); });
}

void Hud::ShowSeasonalColorPopup(const JSONObject& seasonalColor, bool guildEvent) {
  const Words& words = guildEvent ? kSquadColor : kGiftColor;
  Ref<UIDialog> popup =
      Dialogs::CreateGenericDialog(GameText(words.header), GameText(words.body), GameText("claim_now_button"),
                                   {}, Pictures::GetLargeImages("giftbox"));
  // The color is cloned because the listener runs at a later tap, when the caller's object may
  // have ended.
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
}

}  // namespace casmora
