#include "ui/menus/ProfileMenuUIScript.h"

#include "core/GameTextManager.h"
#include "hub/Account.h"
#include "hub/ManagerScript.h"
#include "liveops/PowerUpManager.h"
#include "progression/RewardManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(ProfileMenuUIScript) {
  Field("profile", &ProfileMenuUIScript::profile);
  Field("inventory", &ProfileMenuUIScript::inventory);
  Field("profileTab", &ProfileMenuUIScript::profileTab);
  Field("inventoryTab", &ProfileMenuUIScript::inventoryTab);
  Field("playerAvatar", &ProfileMenuUIScript::playerAvatar);
  Field("look", &ProfileMenuUIScript::look);
  Field("noLook", &ProfileMenuUIScript::noLook);
  Field("username", &ProfileMenuUIScript::username);
  Field("boosters", &ProfileMenuUIScript::boosters);
  Field("booster", &ProfileMenuUIScript::booster);
  Field("noBoosters", &ProfileMenuUIScript::noBoosters);
  Action("SwitchTab", &ProfileMenuUIScript::SwitchTab);
  Action("OnPictureTapped", &ProfileMenuUIScript::OnPictureTapped);
  Action("OnLookTapped", &ProfileMenuUIScript::OnLookTapped);
}

void ProfileMenuUIScript::ShowHide(bool show, Callback animAction) {
  MenuUIScript::ShowHide(show, std::move(animAction));
  if (show) Setup();
}

void ProfileMenuUIScript::Setup() {
  const ManagerScript& hub = *ManagerScript::S();
  username->SetText(CMTextUIHelper::PlainText(hub.account->userName));
  playerAvatar->SetAvatar(hub.account->avatarName);
  look->Show(hub.account->avatarParts);
  noLook->SetActive(hub.account->avatarParts.empty());
  ShowBoosters();
  SwitchTab(0);
}

void ProfileMenuUIScript::SwitchTab(int tabNumber) {
  bool showsProfile = tabNumber == 0;
  profile->SetActive(showsProfile);
  inventory->SetActive(!showsProfile);
  profileTab->SetSelected(showsProfile);
  inventoryTab->SetSelected(!showsProfile);
}

void ProfileMenuUIScript::ShowBoosters() {
  for (const auto& row : std::exchange(shownBoosters_, {})) Destroy(row.Get());
  const auto& owned = PowerUpManager::Instance()->ownedPowerUps;
  for (const PowerUp& one : owned) {
    Object* row = Instantiate(*booster, boosters->content->Owner());
    row->SetActive(true);
    row->Child("Base/Icon")->Get<UIImage>()->SetSprite(RewardManager::GetRewardIcon(one.powerUpId));
    row->Child("Base/Name")
        ->Get<CMTextUIHelper>()
        ->SetText(GameTextManager::GetTextStatic(one.powerUpId + "_name", "BOOSTER"));
    row->Child("Base/Count")->Get<CMTextUIHelper>()->SetText(fmt::format("× {}", one.quantity));
    shownBoosters_.push_back(row);
  }
  noBoosters->SetActive(owned.empty());
}

void ProfileMenuUIScript::OnPictureTapped() {
  ShowHide(false, [] { ManagerUIScript::S()->ShowAvatarMenu(); });
}

void ProfileMenuUIScript::OnLookTapped() {
  ShowHide(false, [] { ManagerUIScript::S()->menus->ShowPopup("UI/AvatarEditor"); });
}

}  // namespace casmora
