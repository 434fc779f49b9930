/*
 * Shows the partner's free decor in two places, a pop-up for one offer and a menu with a tab for
 * each. Both read the link and the membership from ThisPlayer when they are set up, and set
 * themselves up again when the link is made or ended while they are enabled. Claims go through
 * PrimeManager: the button is blocked until the answer, then the pop-up closes or offers the claim
 * again, while a tab works out its state anew.
 */
#include "store/PrimeRewardsMenuUIScript.h"

#include "backend/LoginManager.h"
#include "backend/operations/Account.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "hub/Pictures.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "store/AnchoredPropSystem.h"
#include "store/PrimeManager.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(PrimeDropPopup) {
  Field("PropImage", &PrimeDropPopup::PropImage);
  Field("LoginButton", &PrimeDropPopup::LoginButton);
  Field("ClaimButton", &PrimeDropPopup::ClaimButton);
  Field("TimerText", &PrimeDropPopup::TimerText);
  Field("DescriptionText", &PrimeDropPopup::DescriptionText);
  Field("EndTimeText", &PrimeDropPopup::EndTimeText);
  Action("OnLoginButtonTapped", &PrimeDropPopup::OnLoginButtonTapped);
  Action("OnClaimButtonTapped", &PrimeDropPopup::OnClaimButtonTapped);
}

DESCRIBE(PrimeDropTabScript) {
  Field("background", &PrimeDropTabScript::background);
  Field("headerText", &PrimeDropTabScript::headerText);
  Field("dateText", &PrimeDropTabScript::dateText);
  Field("noClaimText", &PrimeDropTabScript::noClaimText);
  Field("noClaimTooltip", &PrimeDropTabScript::noClaimTooltip);
  Field("propImage", &PrimeDropTabScript::propImage);
  Field("claimLook", &PrimeDropTabScript::claimLook);
  Field("claimLabel", &PrimeDropTabScript::claimLabel);
  Field("look", &PrimeDropTabScript::look);
  Field("memberLook", &PrimeDropTabScript::memberLook);
  Field("claimButton", &PrimeDropTabScript::claimButton);
  Field("infoButton", &PrimeDropTabScript::infoButton);
}

DESCRIBE(PrimeRewardsMenuUIScript) {
  Field("primeDropsScrollRect", &PrimeRewardsMenuUIScript::primeDropsScrollRect);
  Field("primeDropTab", &PrimeRewardsMenuUIScript::primeDropTabs);
  Field("loginWithAmazonButton", &PrimeRewardsMenuUIScript::loginWithAmazonButton);
  Field("progressionRoadTooltip", &PrimeRewardsMenuUIScript::progressionRoadTooltip);
  Field("logoutAmazonButton", &PrimeRewardsMenuUIScript::logoutAmazonButton);
  Field("primeConnectedText", &PrimeRewardsMenuUIScript::primeConnectedText);
  Action("OnLoginButtonTapped", &PrimeRewardsMenuUIScript::OnLoginButtonTapped);
  Action("OnLogoutButtonTapped", &PrimeRewardsMenuUIScript::OnLogoutButtonTapped);
  Action("OnProgressionRoadButtonTapped", &PrimeRewardsMenuUIScript::OnProgressionRoadButtonTapped);
}

namespace {

using PrimeEvent = PrimeManager::PrimeEvent;

// Without the year, its slash must go too, so the longer patterns are tried first: both MM/dd/yyyy
// and yyyy/MM/dd become MM/dd. With the bare yyyy first, a slash would be left over.
std::string Date(uint64_t moment, bool withYear) {
  std::string pattern = GameText("date_format");
  if (!withYear)
    for (const char* year : {"/yyyy", "yyyy/", "yyyy"}) pattern = Replace(pattern, year, "");
  return FormatDate(UtcTime(static_cast<int64_t>(moment)), pattern);
}

SpritePtr PictureOf(const std::string& propId) {
  // Decor without a picture of its own gets the general icon.
  SpritePtr icon = Pictures::GetTechTreeIcons(ToLower(propId) + "_icon");
  return icon ? icon : Assets::FindSprite("UI/Sprites/Misc/icon_props");
}

// While a screen is open the player may link his account, or end the link.
template <typename Screen>
void FollowLink(Screen* screen, void (Screen::*operation)(), bool follow) {
  if (!GameRuns()) return;
  for (PrimeEvent event : {PrimeEvent::AmazonConnected, PrimeEvent::AmazonDisconnected}) {
    auto& bus = The<PrimeManager>().PrimeEventSystem;
    follow ? bus.StartListening(event, screen, operation) : bus.StopListening(event, screen, operation);
  }
}

}  // namespace

// ---- The pop-up

void PrimeDropPopup::OnEnable() {
  FollowLink(this, &PrimeDropPopup::OnLinkChanged, true);
}
void PrimeDropPopup::OnDisable() {
  FollowLink(this, &PrimeDropPopup::OnLinkChanged, false);
}
void PrimeDropPopup::OnLinkChanged() {
  // Setup assigns its argument to offer_, so it gets a copy and not a reference to the field it is
  // writing.
  Setup(GiftPropOffer(offer_));
}

void PrimeDropPopup::Setup(const GiftPropOffer& offer) {
  offer_ = offer;
  // Three cases follow. Without a link there is only the login button; with a link but no
  // membership the claim button shows but can't be pressed; a member can claim.
  const bool isLinked = ThisPlayer().hasAmazonLinked, isMember = ThisPlayer().hasPrimeBenefits;
  PropImage->SetSprite(PictureOf(offer.propId));
  EndTimeText->SetText(FormatText(GameText("amazon_interstitial_body1"), {Date(offer.endTime, true)}));
  LoginButton->SetActive(!isLinked);
  ClaimButton->SetActive(isLinked);
  ClaimButton->SetInteractable(isMember);
  DescriptionText->SetText(!isLinked  ? GameText("amazon_interstitial_not_connected_body")
                           : isMember ? GameText("amazon_interstitial_connected_body")
                                      : GameText("amazon_interstitial_connected_no_prime_body"));
}

void PrimeDropPopup::OnUpdate() {
  // Before Setup has run there is no offer to count down, and a closing pop-up must not be closed
  // again.
  if (IsLeaving() || offer_.offerId.empty()) return;
  const uint64_t now = GameClock::Now();
  // Checked ahead of the timer, because endTime - now is unsigned and would wrap to a huge time
  // once the end has passed. The button is blocked so that no claim starts during closing.
  if (offer_.endTime <= now) {
    ClaimButton->SetInteractable(false);
    return ShowHide(false);
  }
  TimerText->SetText(
      FormatText(GameText("amazon_timeLeft_detail"), {GameUtility::FormatTime(offer_.endTime - now)}));
}

void PrimeDropPopup::OnLoginButtonTapped() {
  // The result isn't awaited here; a new link reaches the pop-up through OnLinkChanged.
  LoginManager::S()->LoginWithAmazon();
}

void PrimeDropPopup::OnClaimButtonTapped() {
  // Blocked until the answer, so that one offer isn't claimed twice. Success closes the pop-up,
  // and a refusal makes the button usable again.
  ClaimButton->SetInteractable(false);
  The<PrimeManager>().ClaimPropItem(offer_, WhileAlive(this, [this] { ShowHide(false); }),
                                    WhileAlive(this, [this] { ClaimButton->SetInteractable(true); }));
}

// ---- One piece

PrimeDropTabScript::State PrimeDropTabScript::CurrentState() const {
  // The order decides where several cases fit. Owned decor stays CLAIMED even after its offer has
  // ended, and the dates come before the enabled switch, so a disabled offer in the future still
  // reads COMING_SOON. For an offer from 100 to 200, the moment 99 is COMING_SOON, 100 and 200 are
  // within it, and 201 is EXPIRED.
  const uint64_t now = GameClock::Now();
  return PlayerProgress::IsPropOwned(offer_.propId) ? State::CLAIMED
         : now < offer_.startTime                   ? State::COMING_SOON
         : offer_.endTime < now                     ? State::EXPIRED
         : !offer_.enabled                          ? State::UNAVAILABLE
                                                    : State::AVAILABLE;
}

void PrimeDropTabScript::Setup(const GiftPropOffer& offer) {
  offer_ = offer;
  // An offer can name decor that this game doesn't know. Its tab is hidden, and nothing below runs
  // for it.
  const bool exists = The<AnchoredPropSystem>().PropExists(offer.propId);
  SetActive(exists);
  if (!exists) return log::Error("Prop with ID: {} not found in Prop Dictionary.", offer.propId);
  headerText->SetText(GameText("prop_" + offer.propId + "_name"));
  dateText->SetText(Date(offer.startTime, false) + " - " + Date(offer.endTime, false));
  propImage->SetSprite(PictureOf(offer.propId));
  SetTap(*claimButton, [this] { Claim(); });
  // Dereferencing the found prop relies on the PropExists check above.
  SetTap(*infoButton,
         [id = offer.propId] { Hud::ShowPropDetails(*AnchoredPropSystem::FindProp(id), "decor-menu"); });
  CheckAndUpdateState();
}

void PrimeDropTabScript::CheckAndUpdateState() {
  using ImageColor = ImageColorHelper::ImageColor;
  const State state = CurrentState();
  const bool isOpen = state == State::AVAILABLE;
  claimButton->SetActive(isOpen);
  // Claim blocks the button, and this is where it is freed after the answer.
  claimButton->SetInteractable(true);
  noClaimText->SetActive(!isOpen);
  noClaimTooltip->SetActive(state == State::UNAVAILABLE);
  // Decor that is still to be had, now or later, keeps the lighter background.
  background->SetImageColor(isOpen || state == State::COMING_SOON ? ImageColor::COLOR_F5F5F5
                                                                  : ImageColor::COLOR_B1B1B1);
  switch (state) {
    case State::AVAILABLE:
      return ShowWhoMayClaim();
    case State::COMING_SOON:
      return noClaimText->SetText(GameText("amazon_comingSoon"));
    case State::CLAIMED:
      return noClaimText->SetText(GameText("amazon_claimed_label"));
    case State::EXPIRED:
      return noClaimText->SetText(GameText("amazon_expired_label"));
    case State::UNAVAILABLE:
      return noClaimText->SetText(GameText("amazon_unavailable_label"));
  }
}

// Gold is for members.
void PrimeDropTabScript::ShowWhoMayClaim() {
  using enum CMTextUIHelper::ColorType;
  // Only the look differs. A player without the membership can press the button too, and learns of
  // the refusal from the box that ClaimPropItem shows.
  const bool isMember = ThisPlayer().hasPrimeBenefits;
  claimLook->SetSprite(isMember ? memberLook : look);
  claimLabel->SetTextColor(isMember ? DarkBrownText : WhiteText_Outline);
}

void PrimeDropTabScript::Claim() {
  claimButton->SetInteractable(false);
  // One callback serves both outcomes, since the state is worked out from ownership. ClaimPropItem
  // records the piece before it reports success, so the tab then turns to CLAIMED; after a refusal
  // the button comes back.
  auto refresh = WhileAlive(this, [this] { CheckAndUpdateState(); });
  The<PrimeManager>().ClaimPropItem(offer_, refresh, refresh);
}

// ---- All of them

void PrimeRewardsMenuUIScript::OnEnable() {
  FollowLink(this, &PrimeRewardsMenuUIScript::Setup, true);
}
void PrimeRewardsMenuUIScript::OnDisable() {
  FollowLink(this, &PrimeRewardsMenuUIScript::Setup, false);
}

void PrimeRewardsMenuUIScript::OnShow() {
  PlayUISound(UISoundType::WINDOW_POPUP_MEDIUM);
  progressionRoadTooltip->SetActive(false);
  Setup();
}

// Runs at each showing and at each change of the link, so it sets both sides of every switch and
// never counts on the earlier look.
void PrimeRewardsMenuUIScript::Setup() {
  const bool isLinked = ThisPlayer().hasAmazonLinked;
  loginWithAmazonButton->SetActive(!isLinked);
  logoutAmazonButton->SetActive(isLinked);
  // A logout tap has blocked it, and the same menu may be used for a later link.
  logoutAmazonButton->SetInteractable(true);
  primeConnectedText->SetActive(isLinked && ThisPlayer().hasPrimeBenefits);

  const std::vector<GiftPropOffer>& offers = The<PrimeManager>().primeDropOffers;
  // The tabs follow the order of the offers, which the index further down depends on.
  primeDropTabs.Fill(offers, [](PrimeDropTabScript& tab, const GiftPropOffer& offer) {
    tab.Owner()->name = offer.propId;
    tab.Setup(offer);
  });
  // Finds the first offer in list order that hasn't ended, so the menu opens past the old ones.
  // With ends at 10, 20 and 30 and the time at 15, it scrolls to the tab with index 1. When all
  // have ended, the list stays where it is.
  auto next = std::ranges::find_if(
      offers, [](const GiftPropOffer& offer) { return offer.endTime > GameClock::Now(); });
  if (next == offers.end()) return;
  PrimeDropTabScript* tab = primeDropTabs[static_cast<size_t>(next - offers.begin())];
  primeDropsScrollRect->ScrollTo(*RectTransform::Of(*tab));
}

void PrimeRewardsMenuUIScript::OnLoginButtonTapped() {
  LoginManager::S()->LoginWithAmazon();
}

void PrimeRewardsMenuUIScript::OnLogoutButtonTapped() {
  logoutAmazonButton->SetInteractable(false);
  // Only a failure has to free the button here. A link that has ended shows through Setup, which
  // listens for AmazonDisconnected.
  auto offerAgain =
      WhileAlive(this, [this](const std::string&) { logoutAmazonButton->SetInteractable(true); });
  CloudStorageDataManager::UnlinkAmazon({}, offerAgain);
}

void PrimeRewardsMenuUIScript::OnProgressionRoadButtonTapped() {
  // At house level 0 the road isn't opened. A tap shows the tooltip instead, the next one hides
  // it, and this menu stays.
  if (PlayerProgress::HouseLvl() == 0)
    return progressionRoadTooltip->SetActive(!progressionRoadTooltip->IsActiveSelf());
  ShowHide(false, [] { Hud::Toggle(HudMenu::ProgressionRoad, true); });
}

}  // namespace casmora
