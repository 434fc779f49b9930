/*
 * Lists the props to place and those for sale, and sets one down at an anchor. That takes two
 * picks: MakePropSelection keeps the prop in the house screen's currentProp, MakeAnchorSelection
 * keeps the anchor in anchor_, and ConfirmPropSelection needs both. Show starts afresh with the
 * first owned prop and no anchor. OnUpdate widens the camera's view meanwhile, and OnDisable puts
 * it back.
 */
#include "houseui/menu/PropSelection.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "house/HouseScene.h"
#include "house/camera/HouseFlights.h"
#include "houseui/GameUIScript.h"
#include "houseui/ViewportShift.h"
#include "hub/UISoundType.h"
#include "store/AnchorUI.h"
#include "store/AnchoredPropSystem.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(PropSelection) {
  Field("list", &PropSelection::list);
  Field("content", &PropSelection::content);
  Field("propButton", &PropSelection::props);
  Field("noPropsParent", &PropSelection::noPropsParent);
  Field("dilapidatedParent", &PropSelection::dilapidatedParent);
  Field("confirmPropButton", &PropSelection::confirmPropButton);
  Action("ConfirmPropSelection", &PropSelection::ConfirmPropSelection);
}

namespace {

constexpr float kBlocked = 0.1f;  // how much is seen of a list that can't be used

GameUIScript& Screen() {
  return *GameUIScript::S();
}
AnchoredPropSystem& Decor() {
  return *AnchoredPropSystem::S();
}

// Nobody decorates a wilderness.
bool IsYardDilapidated() {
  return std::ranges::any_of(HouseScene::S()->house.rooms.at(0).sets, [](const HouseSet& set) {
    // A single dilapidated set of this type is enough to block the list.
    return set.layout->setType == "Yard_Props" && set.look.dilapidated;
  });
}

}  // namespace

// ---- The list

void PropSelection::OnCreate() {
  auto refresh = [this](const std::string&) {
    if (IsActiveAndEnabled()) Show();
  };
  if (auto* decor = AnchoredPropSystem::S()) decor->PropClaimed.Add(refresh, this);
}

void PropSelection::OnDisable() {
  // Screen, scene and camera may each be missing here, so each is tested before use.
  if (auto* screen = GameUIScript::S()) {
    screen->currentProp.clear();
  }
  const auto* scene = HouseScene::S();
  if (!scene) return;
  if (Camera* camera = Camera::Main()) camera->fieldOfView = TraitsOf(scene->flights->View()).fieldOfView;
  PropAnchors::Highlight(0, "");
}

// The garden comes into sight while the house moves aside.
void PropSelection::OnUpdate() {
  Camera* camera = Camera::Main();
  if (!HouseScene::S() || !camera) return;  // drawn by itself, or below the map
  constexpr float kWider = 0.45f;
  // The share runs from 0 at rest to 1 at full shift, where the angle is 1.45 times the usual one.
  // It is worked out from the view's own angle each time, so the factor doesn't pile up from frame
  // to frame.
  const float share = Screen().viewport->TotalCurrentShift() / ViewportShift::FullShift();
  camera->fieldOfView = TraitsOf(HouseScene::S()->flights->View()).fieldOfView * (1 + kWider * share);
}

void PropSelection::Show() {
  const std::vector<std::string> owned = Decor().PropsToPlace();
  // Forgotten before MakePropSelection runs, which would otherwise select the old anchor again.
  anchor_ = nullptr;
  const bool isBlocked = IsYardDilapidated() || PropAnchors::In(0).empty();
  // Being blocked goes before being empty, so the two notices never show together.
  noPropsParent->SetActive(owned.empty() && !isBlocked);
  dilapidatedParent->SetActive(isBlocked);
  confirmPropButton->SetActive(!isBlocked && !owned.empty());
  content->interactable = !isBlocked;
  content->alpha = isBlocked ? kBlocked : 1;
  MakePropSelection(isBlocked || owned.empty() ? "" : owned[0]);
  list->SetVerticalPosition(1);
}

void PropSelection::Fill() {
  std::vector<std::string> ids = Decor().PropsToPlace();
  std::ranges::copy(Decor().PropsForSale(), std::back_inserter(ids));
  props.Fill(ids, [this](PropButtonScript& row, const std::string& id) {
    row.Owner()->name = id;
    row.Setup(id, id == Screen().currentProp);
    SetTap(*row.button, [this, id] { Tap(id); });
    SetTap(*row.infoButton, [this, id] { LookAt(id); });
  });
}

void PropSelection::Tap(const std::string& propId) {
  // What isn't owned can only be looked at; it never becomes the current prop.
  if (!Decor().IsPropOwned(propId)) return LookAt(propId);
  PlayUISound(UISoundType::SIDEBAR_SWAP_TECHNOLOGY);
  MakePropSelection(propId);
}

void PropSelection::LookAt(const std::string& propId) {
  Hud::ShowPropDetails(*AnchoredPropSystem::FindProp(propId), "decor-menu");
}

// ---- Setting it down

void PropSelection::MakePropSelection(const std::string& propId) {
  Screen().currentProp = propId;
  Decor().newProps.RemoveNewProp(propId);
  PropAnchors::Highlight(0, propId);
  // An empty id drops the anchor too, which disables the button below.
  if (propId.empty()) anchor_ = nullptr;
  if (anchor_) anchor_->SelectAnchor(true);
  confirmPropButton->SetInteractable(anchor_.Get() != nullptr);
  if (!propId.empty()) Screen().ShowReminder(GameText("prop_anchor_reminder_text"));
  // Filled again because a row learns only in its setup whether it is the current prop.
  Fill();
}

void PropSelection::MakeAnchorSelection(AnchorProperties& anchor) {
  if (anchor_.Get() == &anchor) return;
  // The former anchor is released first, so that one at most is marked.
  if (anchor_) anchor_->SelectAnchor(false);
  anchor_ = &anchor;
  anchor.SelectAnchor(true);
  confirmPropButton->SetInteractable(true);
}

void PropSelection::ConfirmPropSelection() {
  // Prop and anchor are copied before the screen is cancelled, because OnDisable clears
  // currentProp and the prop is set down only after that.
  const std::string prop = Screen().currentProp;
  Ref<AnchorProperties> anchor = anchor_;
  if (prop.empty() || !anchor) return;
  Screen().Cancel();
  PropAnchors::Highlight(0, "");
  anchor->Get<AnchorUI>()->SpawnProp(prop);
}

}  // namespace casmora
