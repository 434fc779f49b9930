#include "partnerui/RavurerInteriorOverlayCanvasUIScript.h"

#include "core/Cities.h"
#include "core/GameTextManager.h"
#include "core/StringExtensions.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "engine/assets/Assets.h"
#include "engine/render/Camera.h"
#include "hub/PlayerRecords.h"
#include "partnershop/RavurerManager.h"
#include "partnerui/RavurerLandmarkInteriorUIScript.h"
#include "partnerui/RavurerWebView.h"
#include "progression/LoginBonusManager.h"
#include "progression/ProgressionRoad.h"
#include "store/AnchoredPropSystem.h"
#include "ui/DialogManager.h"

namespace casmora {

using Overlay = RavurerInteriorOverlayCanvasUIScript;
using LocationButton = RavurerLandmarkInteriorLocationButton;
using Location = RavurerInteriorLocation;

DESCRIBE(RavurerLandmarkInteriorLocationButton) {
  Field("TargetLocation", &LocationButton::TargetLocation);
  Field("plate", &LocationButton::plate);
  Field("looks", &LocationButton::looks);
  Action("OnTap", &LocationButton::OnTap);
}

DESCRIBE(RavurerInteriorOverlayCanvasUIScript) {
  Field("locationButton", &Overlay::locationButtons);
  Field("lobbyPanel", &Overlay::lobbyPanel);
  Field("signInBubble", &Overlay::signInBubble);
  Field("claimBubble", &Overlay::claimBubble);
  Field("caret", &Overlay::caret);
  Field("caretImage", &Overlay::caretImage);
  Field("caretSprites", &Overlay::caretSprites);
  Field("SignInBook", &Overlay::SignInBook);
  Action("SignIn", &Overlay::SignIn);
  Action("Claim", &Overlay::Claim);
}

namespace {

RavurerLandmarkInteriorUIScript& Shop() {
  return *RavurerLandmarkInteriorUIScript::S();
}

std::string Text(const std::string& key, const char* fallback) {
  return GameTextManager::GetTextStatic(key, fallback);
}

bool IsGift(const std::string& propId) {
  return std::ranges::any_of(The<AnchoredPropSystem>().giftPropOffers,
                             [&](const auto& gift) { return EqualIgnoringCase(gift.propId, propId); });
}

template <typename Rewards>
bool HasProp(const Rewards& rewards, const std::string& propId) {
  return std::ranges::any_of(rewards, [&](const auto& reward) { return reward.PropId() == ToLower(propId); });
}

bool IsLoginReward(const std::string& propId) {
  auto& bonus = The<LoginBonusManager>();
  return HasProp(bonus.GetLoginBonusData(bonus.activeLoginBonusType).rewards, propId);
}

bool IsOnSomeRoad(const std::string& propId) {
  for (int city = 0; city < static_cast<int>(Cities::kCities); ++city) {
    const ProgressionRoad road = ProgressionRoad::OfHouses(city);
    if (road.Exists() && HasProp(*road.rewards, propId)) return true;
  }
  return false;
}

}  // namespace

// ---- Ways

void LocationButton::Highlight(State state) {
  state_ = state;
  plate->SetSprite(looks.at(static_cast<size_t>(state)));
}

void LocationButton::OnTap() {
  state_ == State::DISABLED ? Overlay::ShowEmptyCollectionPopup(TargetLocation) : Shop().GoTo(TargetLocation);
}

void Overlay::ShowLocation(Location location) {
  using State = LocationButton::State;
  for (const auto& button : locationButtons) {
    const auto* row = Shop().CarouselAt(button->TargetLocation);
    button->Highlight(button->TargetLocation == location ? State::HIGHLIGHTED
                      : row && row->PropCount() == 0     ? State::DISABLED
                                                         : State::ENABLED);
  }
  const auto* box = Shop().CurrentDisplayedBox();
  const bool isFree = box && location != Location::OWNED_PROPS &&
                      (IsGift(box->PropID()) || IsLoginReward(box->PropID()) || IsOnSomeRoad(box->PropID()));
  caretImage->SetSprite(caretSprites.at(isFree ? 1 : 0));
}

void Overlay::ShowEmptyCollectionPopup(Location target) {
  const std::string key = target == Location::PHYGITAL_PROPS ? "ravurer_interior_emptyPhygital_"
                                                             : "ravurer_interior_emptyCollection_";
  DialogManager::S()->CreateGenericDialog(Text(key + "header", ""),
                                          Text(key + "body1", "") + "\n" + Text(key + "body2", ""), "", {},
                                          Assets::FindSprite("emoji_relief"));
}

// ---- What points into the room

Overlay::Pointer Overlay::FindPointer() const {
  constexpr float kOverPiece = 2.5f, kOverBook = 0.5f;
  const Location location = Shop().CurrentLocation();
  if (Shop().MainCamera->IsMoving()) return {};
  if (location == Location::LOBBY) {
    if (ThisPlayer().hasRavurerLinked || !The<RavurerManager>().isAuthenticatedCheckoutEnabled) return {};
    return {&signInBubble, SignInBook->Position() + Vector3::Up() * kOverBook};
  }
  const auto* box = Shop().CurrentDisplayedBox();
  if (!box) return {};
  const Vector3 over = box->PropParent->Position() + Vector3::Up() * kOverPiece;
  if (location != Location::DECOR) return {&caret, over};
  if (IsGift(box->PropID())) return {&claimBubble, over};
  return IsLoginReward(box->PropID()) ? Pointer{&caret, over} : Pointer();
}

void Overlay::OnLateUpdate() {
  if (!GameRuns()) return;
  const Pointer pointer = FindPointer();
  for (const auto* one : {&signInBubble, &claimBubble, &caret}) (*one)->SetActive(one == pointer.what);
  lobbyPanel->SetActive(Shop().CurrentLocation() == Location::LOBBY && !Shop().MainCamera->IsMoving());
  if (!pointer.what) return;
  const Seen seen = Shop().MainCamera->Get<Camera>()->WorldToViewport(pointer.at);
  (*pointer.what)->SetAnchoredPosition(seen.point * RectTransform::Of(*this)->GetRect().Size());
}

void Overlay::SignIn() {
  RavurerWebView::Open();
}

void Overlay::Claim() {
  Shop().OpenDetails(*Shop().FeaturedProp);
}

}  // namespace casmora
