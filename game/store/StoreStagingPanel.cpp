/*
 * Shows the styles and rooms on offer as a shelf of cards, and sells them through a preview. The
 * panel filters the manager's shopOffers by its category, and refills the cards when the manager
 * raises changed or a card's time runs out, which it checks every second. A tap opens the preview
 * with its own copy of the offer, and the buy button there checks time and hearts before it calls
 * BuySkill. A purchase reaches the shelf through the manager's changed event, not through the
 * preview.
 */
#include "store/StoreStagingPanel.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/SkillTreeRow.h"
#include "engine/assets/Assets.h"
#include "hub/Abilities.h"
#include "hub/Balances.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "store/ShopOffers.h"
#include "store/StoreOfferManager.h"
#include "store/StorePurchases.h"
#include "ui/ButtonSounds.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(BuyStagingButton) {
  Field("button", &BuyStagingButton::button);
  Field("Icon", &BuyStagingButton::Icon);
  Field("StyleIcon", &BuyStagingButton::StyleIcon);
  Field("WorkerReqIcon", &BuyStagingButton::WorkerReqIcon);
  Field("StagingReqIcon", &BuyStagingButton::StagingReqIcon);
  Field("TitleText", &BuyStagingButton::TitleText);
  Field("DescriptionText", &BuyStagingButton::DescriptionText);
  Field("TimerText", &BuyStagingButton::TimerText);
  Field("DiscountText", &BuyStagingButton::DiscountText);
  Field("PriceText", &BuyStagingButton::PriceText);
  Field("WorkerReqText", &BuyStagingButton::WorkerReqText);
  Field("StagingReqText", &BuyStagingButton::StagingReqText);
  Field("TimerParent", &BuyStagingButton::TimerParent);
  Field("StyleCorner", &BuyStagingButton::StyleCorner);
  Field("DarkenCard", &BuyStagingButton::DarkenCard);
  Field("CheckmarkSprite", &BuyStagingButton::CheckmarkSprite);
  Field("CrossSprite", &BuyStagingButton::CrossSprite);
}

DESCRIBE(StoreStagingPreviewElement) {
  Field("PreviewImage", &StoreStagingPreviewElement::PreviewImage);
  Field("Text", &StoreStagingPreviewElement::Text);
}

DESCRIBE(StoreStagingPreview) {
  Field("PopoutHeaderText", &StoreStagingPreview::PopoutHeaderText);
  Field("PopoutPriceText", &StoreStagingPreview::PopoutPriceText);
  Field("roomsView", &StoreStagingPreview::roomsView);
  Field("preview", &StoreStagingPreview::previews);
  Field("BuyNowButton", &StoreStagingPreview::BuyNowButton);
  Action("OnBuyNowButtonTapped", &StoreStagingPreview::OnBuyNowButtonTapped);
}

DESCRIBE(StoreStagingPanel) {
  Field("category", &StoreStagingPanel::category);
  Field("offer", &StoreStagingPanel::offers);
}

namespace {

using Type = ShopOffer::Type;

// Also said when the server refuses a purchase, not only when the time is up.
void SayItIsOver() {
  Dialogs::CreateGenericDialog(GameText("offerOver_header"), GameText("offerOver_body"));
}

}  // namespace

// ---- One style

void BuyStagingButton::Setup(const ShopOffer& offer) {
  // Set first: CheckPrerequisites and UpdateTimer read the offer from here.
  offer_ = offer;
  TitleText->SetText(GetTitleText(offer));
  DescriptionText->SetText(GetDescriptionText(offer));
  Icon->SetSprite(GetStoreCardImage(offer));
  if (auto price = GetPrice(offer)) {
    // The old price appears only beside a lower one: 500 before and 350 now shows both, 500 and
    // 500 just one.
    DiscountText->SetActive(price->hearts < price->before);
    DiscountText->SetText(FormatNumber(price->before, "N0"));
    PriceText->SetText(FormatNumber(price->hearts, "N0"));
  }
  DarkenCard->SetActive(!offer.available);
  if (!offer.available) CheckPrerequisites();

  const std::string& skill = offer.skill.empty() ? offer.currentOffer : offer.skill;
  const bool hasStyle = offer.type != Type::construction && GameUtility::IsStaging(skill);
  StyleCorner->SetActive(hasStyle);
  // Indexed by GetCollectionBranch, so the order matters: 0 is classic, 3 european. A further
  // branch needs its name here.
  constexpr const char* kStyles[] = {"classic", "americanVintage", "contemporary", "european",
                                     "eastAsianEssential"};
  if (hasStyle)
    StyleIcon->SetSprite(Assets::FindSprite(std::string("UI/Sprites/Style Icons/icon_style_") +
                                            kStyles[GameUtility::GetCollectionBranch(skill)]));
  UpdateTimer();
}

void BuyStagingButton::CheckPrerequisites() {
  const StoreOfferManager& store = The<StoreOfferManager>();
  auto show = [this](CMTextUIHelper& line, UIImage& mark, bool isMet, const std::string& text) {
    line.SetText(text);
    mark.SetSprite(isMet ? CheckmarkSprite : CrossSprite);
  };
  // Until the title's data has been loaded this is -1, which any number of contractors meets.
  const int workers = store.stagingTimeOfferWorkersThreshold;
  show(*WorkerReqText, *WorkerReqIcon, PlayerHouses().NumberOfWorkers() >= workers,
       FormatText(GameText("contractorsRequired_detail"), {workers}));
  auto needed = store.skillPrerequisites.find(offer_.currentOffer);
  StagingReqText->SetActive(needed != store.skillPrerequisites.end());
  StagingReqIcon->SetActive(needed != store.skillPrerequisites.end());
  if (needed == store.skillPrerequisites.end()) return;
  // Abilities are looked up by the skill's id with "000" behind it. Where none is found, the bare
  // id stands in for the name.
  auto style = Abilities().find(needed->second + "000");
  const std::string name = style == Abilities().end() ? needed->second : style->second.AbilityName();
  show(*StagingReqText, *StagingReqIcon, PlayerSkills().contains(needed->second),
       FormatText(GameText("stagingStyleRequired_detail"), {name}));
}

// Redraws the time left and tells whether the offer still runs; a false makes the panel refresh.
bool BuyStagingButton::UpdateTimer() {
  TimerParent->SetActive(!offer_.isPersistent);
  const uint64_t now = GameClock::Now();
  if (now < offer_.expireTime) TimerText->SetText(GameUtility::FormatTime(offer_.expireTime - now));
  return StoreOfferManager::IsRunning(offer_);
}

// ---- The shelf

void StoreStagingPanel::OnCreate() {
  if (!GameRuns()) return;  // designers look at it alone
  // The panel switches itself off when it has nothing to show, and UpdateTimers then does nothing;
  // changed is what brings it back.
  The<StoreOfferManager>().changed.Add([this] { Refresh(); }, this);
  Hud::EachSecond([this] { UpdateTimers(); }, this);
  Refresh();
}

void StoreStagingPanel::UpdateTimers() {
  if (!IsActiveAndEnabled()) return;
  bool isAnyOver = false;
  // The |= calls UpdateTimer on each card even after one is over, so that all the clocks move.
  // Refresh waits until after the loop because it refills the cards being walked through.
  for (size_t i = 0; i < offers.size(); ++i) isAnyOver |= !offers[i]->UpdateTimer();
  if (isAnyOver) Refresh();
}

// More rooms are offered for the styles that the player has.
void StoreStagingPanel::Refresh() {
  std::vector<ShopOffer> running;
  std::ranges::copy_if(The<StoreOfferManager>().shopOffers, std::back_inserter(running),
                       [this](const ShopOffer& offer) {
                         // A room that the player can't have yet is left out; other kinds stay on
                         // the shelf, darkened and with what they need.
                         const bool isShown = offer.available || offer.type != Type::stagingRoom;
                         return offer.type == category && isShown && StoreOfferManager::IsRunning(offer);
                       });
  SetActive(!running.empty());
  offers.Fill(running, [](BuyStagingButton& card, const ShopOffer& offer) {
    card.Owner()->name = offer.currentOffer;
    card.Setup(offer);
    // Copies the offer, since running ends with this method while the tap comes later.
    SetTap(*card.button, [offer] { ShowPreview(offer); });
  });
}

void StoreStagingPanel::ShowPreview(const ShopOffer& offer) {
  PlaySound_Select();
  auto* preview = Hud::GetPopup<StoreStagingPreview>("UI/Store/StagingPreview");
  preview->Setup(offer);
  preview->ShowHide(true);
  Analytics::SendNamedEvent("Store_Purchase/purchaseStoreView",
                            {{"eventName", "purchase_staging_view"}, {"eventId", offer.currentOffer}});
}

// ---- The preview

void StoreStagingPreview::Setup(const ShopOffer& offer) {
  offer_ = offer;
  PopoutHeaderText->SetText(GetTitleText(offer));
  const OfferPrice price = GetPrice(offer).value_or(OfferPrice());
  PopoutPriceText->SetText(FormatNumber(price.hearts, "N0"));
  BuyNowButton->SetInteractable(offer.available);

  struct Picture {
    SpritePtr image;
    std::string room;
  };
  const std::string key = GetOfferLocalizationKey(offer);
  std::vector<std::string> kinds{"bathroom", "livingRoom", "bedroom", "diningRoom", "kitchen", "laundryRoom"};
  if (!offer.roomType.empty()) kinds = {offer.roomType};
  std::vector<Picture> pictures;
  for (const std::string& room : kinds)
    if (SpritePtr image = GetRoomImage(key, room)) pictures.push_back({image, room});
  if (pictures.empty()) pictures.push_back({GetStoreCardImage(offer), ""});  // it changes the house outside
  previews.Fill(pictures, [&](StoreStagingPreviewElement& shown, const Picture& picture) {
    shown.PreviewImage->SetSprite(picture.image);
    std::string text = GetTitleText(offer);
    // The room is named only when the offer isn't tied to one kind, giving the title, " - " and
    // the room; otherwise the title alone does.
    if (!picture.room.empty() && offer.roomType.empty()) text += " - " + GameText(picture.room);
    shown.Text->SetText(text);
  });
  roomsView->SetHorizontalPosition(0.5f);
}

void StoreStagingPreview::OnBuyNowButtonTapped() {
  if (IsLeaving()) return;
  // The time is checked again, as the preview may have stood open past the offer's end.
  if (!StoreOfferManager::IsRunning(offer_)) return ShowHide(false, SayItIsOver);
  // A price of 300 against 120 hearts misses 180, which the dialog is told; zero or less means
  // that there is enough.
  const int64_t missing = GetPrice(offer_).value_or(OfferPrice()).hearts - Balances::Hearts();
  if (missing > 0) {
    return ShowHide(false, [missing] { Dialogs::ShowDialogAbout(DialogType::Blood, missing); });
  }
  // Blocks a second tap, which would send a second order before the answer is in.
  BuyNowButton->SetInteractable(false);
  // The answer may come when the preview is gone; WhileAlive keeps it from reaching a dead popup.
  BuySkill(offer_, WhileAlive(this, [this](bool isBought) {
             ShowHide(false, isBought ? Callback() : Callback(SayItIsOver));
           }));
}

}  // namespace casmora
