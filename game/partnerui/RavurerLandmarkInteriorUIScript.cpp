/*
 * Runs the inside of the shop: sorts the partner's pieces into three rows and one featured box,
 * moves the player between them and turns touches into scrolling, travel or the checkout. Each
 * journey ends in Arrive, which takes location_ from the camera; the lamps, the overlay, the
 * reports and the meaning of a tap all follow from that value. OnUpdate compares owned_, the
 * pieces as last laid out, with what the player owns now, and lays everything out again when they
 * differ. Taps, drags and swipes are ignored while the camera is busy or a menu is open.
 */
#include "partnerui/RavurerLandmarkInteriorUIScript.h"

#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GetProfileCurrency.h"
#include "core/OnScreen.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/Layers.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/SceneChange.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "partnershop/RavurerManager.h"
#include "partnerui/RavurerInteriorOverlayCanvasUIScript.h"
#include "ui/BackKey.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"

namespace casmora {

using Shop = RavurerLandmarkInteriorUIScript;
using Location = RavurerInteriorLocation;

DESCRIBE(RavurerLandmarkInteriorUIScript) {
  Field("MainCamera", &Shop::MainCamera);
  Field("OwnedProps", &Shop::OwnedProps);
  Field("FutureProps", &Shop::FutureProps);
  Field("PhygitalProps", &Shop::PhygitalProps);
  Field("FeaturedProp", &Shop::FeaturedProp);
  Field("OpenBook", &Shop::OpenBook);
  Field("CloseBook", &Shop::CloseBook);
  Field("overlay", &Shop::overlay);
  Action("BackToNeighborhood", &Shop::BackToNeighborhood);
}

namespace {

constexpr const char* kBackKey = "RavurerLandmarkInterior";
constexpr const char* kBox = "RavurerInteriorPropBox";  // a tag
// The places that have a row. CarouselAt must return one for each of these, because the loops over
// this list use its result without a null test.
constexpr Location kRows[] = {Location::FUTURE_PROPS, Location::OWNED_PROPS, Location::PHYGITAL_PROPS};

// What the makers call it: "landmark-future".
const char* NameOf(Location location) {
  // Indexed by the number of the place, so the order has to be that of RavurerInteriorLocation. A
  // place added there needs a name here, or the read goes past the end.
  constexpr const char* kNames[] = {"", "lobby", "featured", "collection", "future", "phygital"};
  return kNames[static_cast<size_t>(location)];
}

const char* SignedIn() {
  return ThisPlayer().hasRavurerLinked ? "signed-in" : "not-signed-in";
}

bool IsOnSale(const RavurerManager::RavurerProp& prop) {
  // At endTime itself the sale is already over. A debug build can show ended pieces as well.
  return GameClock::Now() < prop.endTime ||
         (GameConstants::IsDebugBuild() && GetProfileCurrency::showAllColorsAndProps);
}

void HideHud(bool hide) {
  Hud::HideHouseSelectionButton(hide);
  Hud::HideCheckListButton(hide, hide);
  Hud::HideCurrency(hide);
}

}  // namespace

// ---- Coming and going

void Shop::OnCreate() {
  auto& gestures = *Get<GestureListener>();
  gestures.onTouchStart.Add([this](const Gesture&) { touchStart_ = Clock::UnscaledSeconds(); }, this);
  gestures.onTap.Add([this](const Gesture& gesture) { SimpleTap(gesture); }, this);
  gestures.onDrag.Add([this](const Gesture& gesture) { Drag(gesture); }, this);
  gestures.onDragEnd.Add([this](const Gesture& gesture) { SwipeEnd(gesture); }, this);
  // A row that comes to rest has a new piece in front, so the lamps, overlay and report are
  // renewed without an Arrive.
  for (const Location row : kRows) CarouselAt(row)->stopped.Add([this] { ShowDisplayed(); }, this);
  if (!GameRuns()) return;
  The<RavurerManager>().accountLinked.Add([this] { OnSignedIn(); }, this);
  BackKey::Add(
      kBackKey, [this] { BackToNeighborhood(); }, this);
}

void Shop::OnStart() {
  if (!GameRuns()) return MainCamera->SetCameraPosition(Location::LOBBY);
  Loading::HideInGameLoadingScreen(true);
  HideHud(true);
  BackKey::Queue(kBackKey);
  ShowBook();
  SetupCarousels();
  // The wish holds for one visit: the exchange puts NONE back. The rows are filled before this,
  // since Arrive looks for the piece in front.
  MainCamera->SetCameraPosition(std::exchange(defaultEntryLocation, Location::NONE));
  Arrive();
}

void Shop::BackToNeighborhood() {
  PlayUISound(UISoundType::SELECT_CITY_BUTTON);
  The<OnScreen>().inMenu = false;
  Hud::LeavePartnerShop();
}

void Shop::OnDestroy() {
  if (IsShuttingDown()) return;
  HideHud(false);
  Hud::PutCurrencyToFront(false, false);
}

// Pieces can be had for hearts too. The store, where one gets more of them, is in the city.
void Shop::ShowBalances(bool show) {
  // OnStart hid the currency together with the rest of the hud, so it has to be brought back for
  // as long as the checkout is open.
  Hud::HideCurrency(!show);
  Hud::PutCurrencyToFront(show, show);
}

// ---- What is on display

std::vector<std::string> Shop::OwnedPieces() const {
  std::vector<std::string> owned;
  // Keeps the partner's order. OnUpdate compares two such lists with !=, which would also see a
  // mere change of order as a difference.
  for (const std::string& id : The<RavurerManager>().propOrder)
    if (PlayerProgress::IsPropOwned(id)) owned.push_back(id);
  return owned;
}

void Shop::SetupCarousels() {
  const RavurerManager& partner = The<RavurerManager>();
  owned_ = OwnedPieces();
  // The first gift not yet owned takes the featured place, whether or not its endTime has passed.
  const auto gift = std::ranges::find_if(partner.propOrder, [this](const std::string& id) {
    return std::ranges::count(owned_, id) == 0 && SourceOf(id) == PropSource::FreeGift;
  });
  std::string featured = gift == partner.propOrder.end() ? "" : *gift;
  std::vector<std::string> onOffer, perks;
  // Say the order is A owned, B on sale, C an unclaimed gift, D phygital and on sale. C is
  // featured, B and D are on offer, and D stands among the perks too. With no gift, B would be
  // featured and D alone on offer. Each id in propOrder must have an entry in props, or at()
  // throws.
  for (const std::string& id : partner.propOrder) {
    if (std::ranges::count(owned_, id) > 0) continue;
    const auto& prop = partner.props.at(id);
    // Comes before the sale test, so a phygital piece stays in its row after its sale has ended.
    if (prop.IsPhygital()) perks.push_back(id);
    if (!IsOnSale(prop)) continue;
    if (featured.empty()) {
      featured = id;
    } else if (id != featured) {
      onOffer.push_back(id);
    }
  }
  FutureProps->Setup(onOffer);
  OwnedProps->Setup(owned_);
  PhygitalProps->Setup(perks);
  FeaturedProp->AssignProp(featured);
}

// The player has bought or claimed something, and sees it where it belongs now.
void Shop::SetupAgain() {
  MainCamera->FadeInAndOutWithActionInBackground([this] {
    SetupCarousels();
    const auto* row = CarouselAt(location_);
    // Whoever bought the last piece of a row would face an empty one, and is taken to the owned
    // pieces instead. The lobby has no row, so there this value speaks of the featured box, and
    // the next line leaves the lobby out.
    const bool isEmpty = row ? row->PropCount() == 0 : FeaturedProp->PropID().empty();
    if (isEmpty && location_ != Location::LOBBY) MainCamera->SetCameraPosition(Location::OWNED_PROPS);
    Arrive();
  });
}

void Shop::OnUpdate() {
  if (!GameRuns() || MenuUIScript::OpenMenuExists() || MainCamera->IsBusy()) return;
  // The lists differ until SetupCarousels renews owned_ in the background of the fade. Until then
  // the camera's IsBusy is all that holds back a second call.
  if (location_ != Location::NONE && OwnedPieces() != owned_) SetupAgain();
}

void Shop::ShowBook() {
  const bool canSignIn =
      !ThisPlayer().hasRavurerLinked && The<RavurerManager>().isAuthenticatedCheckoutEnabled;
  OpenBook->SetActive(canSignIn);
  // The closed book also stands there when signing in is switched off for the checkout, not just
  // for those who are linked.
  CloseBook->SetActive(!canSignIn);
}

void Shop::OnSignedIn() {
  ShowBook();
  if (location_ == Location::LOBBY)
    Analytics::SendFactsEvent("ravurer_checkout_sign_in_complete", "landmark-lobby_signed-in");
}

RavurerLandmarkInteriorCarouselUI* Shop::CarouselAt(Location location) const {
  if (location == Location::OWNED_PROPS) return OwnedProps.Get();
  if (location == Location::FUTURE_PROPS) return FutureProps.Get();
  if (location == Location::PHYGITAL_PROPS) return PhygitalProps.Get();
  return nullptr;
}

Shop::Box* Shop::CurrentDisplayedBox() const {
  // The featured box exists even with no piece in it. Null is returned then, so callers have one
  // test for every place.
  if (location_ == Location::DECOR) return FeaturedProp->PropID().empty() ? nullptr : FeaturedProp.Get();
  const auto* row = CarouselAt(location_);
  return row ? row->FrontBox() : nullptr;
}

std::string Shop::TrackingName() const {
  // Relies on the featured place and the rows coming after LOBBY in the enum. The checkout menu
  // looks for "landmark" and a final "phygital" in its location text, so these words are more than
  // labels.
  const bool isAtPiece = location_ > Location::LOBBY;
  return isAtPiece ? std::string("landmark-") + NameOf(location_) : "landmark";
}

// Its lamp is on, and the makers hear what the player looks at.
void Shop::ShowDisplayed() {
  for (const Location row : kRows) CarouselAt(row)->TurnLights(row == location_);
  FeaturedProp->TurnLight(location_ == Location::DECOR);
  const Box* box = CurrentDisplayedBox();
  overlay->ShowPiece(box ? box->PropID() : "");
  // The arrival and the stop of a row can both lead here for one piece, and it is reported once.
  // Looking at A, B and A again gives three reports; A, an empty place and A gives one.
  if (!box || reported_ == box->PropID()) return;
  reported_ = box->PropID();
  Analytics::SendFactsEvent("ravurer_checkout_prop_impression",
                            fmt::format("{}_{}_{}", TrackingName(), SignedIn(), reported_));
}

// ---- From place to place

// He flies to what he can see from where he stands.
void Shop::GoTo(Location location) {
  const auto* row = CarouselAt(location);
  if (MainCamera->IsBusy() || (row && row->PropCount() == 0)) return;
  const bool isFeatured = location_ == Location::DECOR;
  if (isFeatured && location == Location::DECOR) return;
  // Flights join the featured piece with the rows, and the lobby with the featured piece. Other
  // ways, such as from the lobby to a row, go through a fade.
  if ((isFeatured && row) || (location == Location::DECOR && location_ == Location::LOBBY)) {
    return MainCamera->FlyTo(location, [this] { Arrive(); });
  }
  MainCamera->FadeInAndOutWithActionInBackground([this, location] {
    MainCamera->SetCameraPosition(location);
    Arrive();
  });
}

void Shop::Arrive() {
  // Must run while location_ still names the place being left; after the next line it would be the
  // new one.
  if (auto* left = CarouselAt(location_)) left->TeleportToFront();
  location_ = MainCamera->CurrentLocation();
  if (auto* row = CarouselAt(location_)) row->InitScrolling(*MainCamera->Get<Camera>());
  ShowDisplayed();
  overlay->ShowLocation(location_);
  Analytics::SendFactsEvent(fmt::format("ravurer_landmark_{}_view", NameOf(location_)), SignedIn());
}

// ---- Fingers

bool Shop::MayTouch() const {
  return !MainCamera->IsBusy() && !MenuUIScript::OpenMenuExists();
}

void Shop::SimpleTap(const Gesture& gesture) {
  if (gesture.overUI || !MayTouch()) return;
  const auto hit = Physics::Raycast(MainCamera->Get<Camera>()->ScreenToRay(gesture.position),
                                    Physics::kEndless, Layers::Mask({"RavurerInteriorProp"}));
  if (!hit || hit->HitObject()->tag != kBox) return;
  const auto& box = *hit->HitObject()->Get<Box>();
  // A piece of the place where the player stands opens its details, and a row brings it to the
  // front as well. From the featured piece the ones on offer can be tapped too, but that only
  // leads there.
  if (box.PropType == location_) {
    if (auto* row = CarouselAt(location_)) row->ScrollTo(box);
    OpenDetails(box);
  } else if (box.PropType == Location::FUTURE_PROPS && location_ == Location::DECOR) {
    GoTo(Location::FUTURE_PROPS);
  }
}

void Shop::OpenDetails(const Box& box) {
  if (const PropProperties* prop = box.Properties()) Hud::ShowPropDetails(*prop, TrackingName());
}

void Shop::Drag(const Gesture& gesture) {
  auto* row = CarouselAt(location_);
  if (row && !gesture.overUI && MayTouch()) row->Swipe(gesture.movement.x, gesture.sinceLast);
}

// From the featured piece on to those on offer, and back.
void Shop::SwipeEnd(const Gesture& gesture) {
  if (gesture.overUI || !MayTouch()) return;
  // Negative when the finger went left. On a view 1280 pixels wide, least is 10 pixels, so a
  // slight tremble does not change the place.
  const float way = gesture.position.x - gesture.startPosition.x,
              least = MainCamera->Get<Camera>()->PixelRect().width / 128;
  if (location_ == Location::DECOR) {
    if (way <= -least) GoTo(Location::FUTURE_PROPS);
  } else if (location_ == Location::FUTURE_PROPS && way >= least && FutureProps->IsAtFront()) {
    // Called directly because GoTo would fade on this way. Away from the front of the row, the
    // same swipe goes to TouchRelease below and scrolls.
    MainCamera->FlyTo(Location::DECOR, [this] { Arrive(); });
  } else if (auto* row = CarouselAt(location_)) {
    row->TouchRelease(way, static_cast<float>(Clock::UnscaledSeconds() - touchStart_));
  }
}

}  // namespace casmora
