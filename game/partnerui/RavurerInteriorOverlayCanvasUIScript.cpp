/*
 * Marks the buttons that lead to the places of the shop and places one pointer over the room.
 * ShowLocation and ShowPiece are told what the player sees, and ShowPiece keeps the source of that
 * piece. On each late update FindPointer turns this, the camera and the sign-in state into one
 * bubble or caret, or none, and OnLateUpdate moves it to the matching point of the screen.
 */
#include "partnerui/RavurerInteriorOverlayCanvasUIScript.h"

#include "core/GameText.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "engine/assets/Assets.h"
#include "engine/render/Camera.h"
#include "hub/PlayerRecords.h"
#include "partnershop/RavurerManager.h"
#include "partnerui/RavurerLandmarkInteriorUIScript.h"
#include "partnerui/RavurerWebView.h"
#include "ui/Dialogs.h"
#include "ui/MenuUIScript.h"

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
  return GameTexts::GetTextStatic(key, fallback);
}

}  // namespace

// ---- Ways

void LocationButton::Highlight(State state) {
  // The state is the index into looks, so the sprites must stand in the order disabled, enabled,
  // highlighted. With fewer than that, at() throws.
  state_ = state;
  plate->SetSprite(looks.at(static_cast<size_t>(state)));
}

void LocationButton::OnTap() {
  state_ == State::DISABLED ? Overlay::ShowEmptyCollectionPopup(TargetLocation) : Shop().GoTo(TargetLocation);
}

void Overlay::ShowLocation(Location location) {
  using State = LocationButton::State;
  for (const auto& button : locationButtons) {
    // The current place is highlighted even if its row is empty. A place without a row gives null
    // here and stays enabled, so only a row with no pieces disables its button.
    const auto* row = Shop().CarouselAt(button->TargetLocation);
    button->Highlight(button->TargetLocation == location ? State::HIGHLIGHTED
                      : row && row->PropCount() == 0     ? State::DISABLED
                                                         : State::ENABLED);
  }
}

void Overlay::ShowPiece(const std::string& propId) {
  // FindPointer reads source_ later, in each frame. An empty id counts as Native, so nothing is
  // looked up for it.
  source_ = propId.empty() ? PropSource::Native : SourceOf(propId);
  // The shop's location is read at this moment, so it must already be the new one when a piece is
  // shown. Among the owned pieces the first sprite is used whatever the source.
  const bool isFree = source_ != PropSource::Native && Shop().CurrentLocation() != Location::OWNED_PROPS;
  caretImage->SetSprite(caretSprites.at(isFree ? 1 : 0));
}

void Overlay::ShowEmptyCollectionPopup(Location target) {
  const std::string key = target == Location::PHYGITAL_PROPS ? "ravurer_interior_emptyPhygital_"
                                                             : "ravurer_interior_emptyCollection_";
  Dialogs::CreateGenericDialog(Text(key + "header", ""),
                               Text(key + "body1", "") + "\n" + Text(key + "body2", ""), "", {},
                               Assets::FindSprite("emoji_relief"));
}

// ---- What points into the room

Overlay::Pointer Overlay::FindPointer() const {
  constexpr float kOverBook = 0.12f;
  const Location location = Shop().CurrentLocation();
  // An empty Pointer hides all three. While the camera moves, a bubble would slide over the
  // screen, and under an open menu it would be in the way.
  if (Shop().MainCamera->IsMoving() || MenuUIScript::OpenMenuExists()) return {};
  if (location == Location::LOBBY) {
    if (ThisPlayer().hasRavurerLinked || !The<RavurerManager>().isAuthenticatedCheckoutEnabled) return {};
    return {&signInBubble, SignInBook->Position() + Vector3::Up() * kOverBook};
  }
  const auto* box = Shop().CurrentDisplayedBox();
  if (!box) return {};
  const Vector3 over = box->OverPiece();
  // Outside DECOR the caret points at whatever box is displayed. In DECOR a gift gets the claim
  // bubble, a login bonus the caret, and a Native or HPR piece nothing.
  if (location != Location::DECOR) return {&caret, over};
  if (source_ == PropSource::FreeGift) return {&claimBubble, over};
  return source_ == PropSource::LoginBonus ? Pointer{&caret, over} : Pointer();
}

void Overlay::OnLateUpdate() {
  if (!GameRuns()) return;
  const Pointer pointer = FindPointer();
  // The Pointer holds the address of one of these members, so comparing addresses switches on one
  // at most, and null switches off all.
  for (const auto* one : {&signInBubble, &claimBubble, &caret}) (*one)->SetActive(one == pointer.what);
  lobbyPanel->SetActive(Shop().CurrentLocation() == Location::LOBBY && !Shop().MainCamera->IsMoving());
  if (!pointer.what) return;
  // The viewport point is a share of the screen, so it is scaled by this canvas: 0.5 across a
  // width of 1920 gives 960.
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
