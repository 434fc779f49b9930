/*
 * Handles taps on a decor place and the menu of pieces that could go there. While a piece is being
 * chosen, a tap offers the place to the selection; otherwise it opens the details of the piece
 * standing there. A row tapped in the menu leads back to SpawnProp(), which, like RemoveProp(),
 * changes the visited house through AnchoredPropSystem.
 */
#include "store/AnchorUI.h"

#include "core/Engine.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "engine/assets/Assets.h"
#include "houseui/HouseScreen.h"
#include "houseui/menu/GameSelectionUIScript.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "store/AnchorProperties.h"
#include "store/AnchoredPropSystem.h"
#include "ui/ButtonSounds.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(AnchorUI) {}

DESCRIBE(AnchorMenu) {
  Field("propButton", &AnchorMenu::props);
}

namespace {

using Sound = UISoundType;

const HousePtr& Home() {
  return Place::VisitedHouse();
}

}  // namespace

bool AnchorUI::MayChangeGarden() {
  // Home() is tested first because the last condition reads through it.
  return Home() && IsInOwnHouse() && !Home()->isSelling;
}

void AnchorUI::OnClick() {
  HouseScreen& screen = *HouseScreen::S();
  auto& anchor = *Get<AnchorProperties>();
  if (!screen.currentProp.empty())
    return screen.gameSelectionUIScript->propSelection->MakeAnchorSelection(anchor);
  const PropProperties* prop = anchor.ChildProp();
  // A tap on a free place does nothing here, nor does one while the game selection is open.
  if (!prop || screen.GameSelectionUIActive()) return;
  PlaySound_Select();
  Hud::ShowPropDetails(*prop, "decor-placed");
}

void AnchorUI::OpenMenu() {
  auto* menu = Hud::GetPopup<AnchorMenu>("UI/House/AnchorMenu");
  menu->Setup(*this);
  menu->ShowHide(true);
}

void AnchorUI::SpawnProp(const std::string& propId) {
  // SetAnchoredProp() reads the house at once, so there must be a visited house when this is
  // called; the same goes for RemoveProp().
  AnchoredPropSystem::SetAnchoredProp(Home(), *Get<AnchorProperties>(), propId);
  PlayUISound(Sound::TASK_COMPLETE);
  if (const Object* confetti = Assets::FindTemplate("VFX/FX_Cloud_Confetti_1"))
    Instantiate(*confetti)->GetTransform()->SetPosition(GetTransform()->Position());
}

void AnchorUI::RemoveProp() {
  AnchoredPropSystem::SetAnchoredProp(Home(), *Get<AnchorProperties>(), "");
  PlayUISound(Sound::TASK_CANCEL);
  Get<AnchorProperties>()->PlayEffect();
}

// ---- Its menu

std::vector<std::string> AnchorMenu::ChoicesFor(const AnchorProperties& anchor) {
  const PropProperties* present = anchor.ChildProp();
  std::vector<std::string> ids = AnchoredPropSystem::S()->PropsToPlace();
  // The piece that already stands here is left out, as choosing it would change nothing.
  std::erase_if(ids, [&](const std::string& id) { return present && present->ID == id; });
  return ids;
}

void AnchorMenu::Setup(AnchorUI& anchor) {
  props.Fill(ChoicesFor(*anchor.Get<AnchorProperties>()), [&](PropButtonScript& row, const std::string& id) {
    row.Owner()->name = id;
    row.Setup(id, false);
    // The handler keeps its own copy of the id and a reference to the place that it tests on the
    // tap, since the place may be gone by then. Taps on a menu that is already leaving are
    // dropped.
    SetTap(*row.button, [this, id, place = Ref(&anchor)] {
      if (IsLeaving()) return;
      ShowHide(false);
      if (place) place->SpawnProp(id);
    });
  });
}

}  // namespace casmora
