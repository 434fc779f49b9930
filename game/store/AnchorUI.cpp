#include "store/AnchorUI.h"

#include "engine/assets/Assets.h"
#include "houseui/GameUIScript.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "store/AnchorProperties.h"
#include "store/AnchoredPropSystem.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(AnchorUI) {}

namespace {

using Sound = AudioManager::UISoundType;

const HousePtr& Home() {
  return ManagerScript::S()->place->VisitedHouse();
}

}  // namespace

void AnchorUI::OnClick() {
  GameUIScript& screen = *GameUIScript::S();
  auto& anchor = *Get<AnchorProperties>();
  if (!screen.currentProp.empty())
    return screen.gameSelectionUIScript->propSelection->MakeAnchorSelection(anchor);
  const PropProperties* prop = anchor.ChildProp();
  if (!prop || screen.GameSelectionUIActive()) return;
  ManagerUIScript::S()->PlaySound_Select();
  ManagerUIScript::S()->ShowPropDetails(*prop, "decor-placed");
}

void AnchorUI::SpawnProp(const std::string& propId) {
  AnchoredPropSystem::SetAnchoredProp(Home(), *Get<AnchorProperties>(), propId);
  AudioManager::Play(Sound::TASK_COMPLETE);
  if (const Object* confetti = Assets::FindTemplate("VFX/FX_Cloud_Confetti_1"))
    Instantiate(*confetti)->GetTransform()->SetPosition(GetTransform()->Position());
}

void AnchorUI::RemoveProp() {
  AnchoredPropSystem::SetAnchoredProp(Home(), *Get<AnchorProperties>(), "");
  AudioManager::Play(Sound::TASK_CANCEL);
  Get<AnchorProperties>()->PlayEffect();
}

}  // namespace casmora
