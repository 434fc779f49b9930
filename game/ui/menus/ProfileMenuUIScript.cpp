/*
 * Shows the player's name, portrait, self-made look and boosters in a menu with two tabs. OnShow
 * reads everything afresh from the player's record and PowerUpManager, then opens the profile tab.
 * The two picture handlers close this menu and lead on to the popups where portrait or look is
 * changed.
 */
#include "ui/menus/ProfileMenuUIScript.h"

#include "core/GameText.h"
#include "data/PlayerFacts.h"
#include "hub/PlayerRecords.h"
#include "liveops/PowerUpManager.h"
#include "progression/RewardManager.h"
#include "ui/hud/Menus.h"

namespace casmora {

// The quoted names needn't match the members: "booster" fills boosters, for one. A renamed member
// can keep its old string.
DESCRIBE(ProfileMenuUIScript) {
  Field("profile", &ProfileMenuUIScript::profile);
  Field("inventory", &ProfileMenuUIScript::inventory);
  Field("profileTab", &ProfileMenuUIScript::profileTab);
  Field("inventoryTab", &ProfileMenuUIScript::inventoryTab);
  Field("playerAvatar", &ProfileMenuUIScript::playerAvatar);
  Field("look", &ProfileMenuUIScript::look);
  Field("noLook", &ProfileMenuUIScript::noLook);
  Field("username", &ProfileMenuUIScript::username);
  Field("booster", &ProfileMenuUIScript::boosters);
  Field("noBoosters", &ProfileMenuUIScript::noBoosters);
  Action("SwitchTab", &ProfileMenuUIScript::SwitchTab);
  Action("OnPictureTapped", &ProfileMenuUIScript::OnPictureTapped);
  Action("OnLookTapped", &ProfileMenuUIScript::OnLookTapped);
}

void ProfileMenuUIScript::OnShow() {
  const PlayerFacts& player = ThisPlayer();
  username->SetText(CMTextUIHelper::PlainText(player.userName));
  playerAvatar->SetAvatar(player.avatarName);
  look->Show(player.avatarParts);
  noLook->SetActive(player.avatarParts.empty());
  // Runs at opening and at no other time, so a booster gained or used while the menu is up shows
  // at the next opening.
  ShowBoosters();
  SwitchTab(0);
}

void ProfileMenuUIScript::SwitchTab(int tabNumber) {
  // 0 is the profile; each other number gives the inventory, so a third tab would need more than
  // this one flag.
  bool showsProfile = tabNumber == 0;
  profile->SetActive(showsProfile);
  inventory->SetActive(!showsProfile);
  profileTab->SetSelected(showsProfile);
  inventoryTab->SetSelected(!showsProfile);
}

void ProfileMenuUIScript::ShowBoosters() {
  const auto& owned = PowerUpManager::Instance()->ownedPowerUps;
  // One row for each kind owned, with the quantity as text: three of a kind read "× 3". The child
  // paths must exist in the row's template, as the results are used without a check.
  boosters.Fill(owned, [](Object& row, const PowerUp& one) {
    row.Child("Base/Icon")->Get<UIImage>()->SetSprite(RewardManager::GetRewardIcon(one.powerUpId));
    std::string name = GameText(one.powerUpId + "_name");
    row.Child("Base/Name")->Get<CMTextUIHelper>()->SetText(name);
    row.Child("Base/Rarity")->Get<CMTextUIHelper>()->SetText(GameText(one.powerUpRarity));
    row.Child("Base/Count")->Get<CMTextUIHelper>()->SetText(fmt::format("× {}", one.quantity));
  });
  noBoosters->SetActive(owned.empty());
}

void ProfileMenuUIScript::OnPictureTapped() {
  // The picker is opened from the callback of ShowHide, which captures nothing and so doesn't need
  // this menu any more.
  ShowHide(false, [] { Hud::ShowPopup("UI/AvatarPicker"); });
}

void ProfileMenuUIScript::OnLookTapped() {
  ShowHide(false, [] { Hud::ShowPopup("UI/AvatarEditor"); });
}

}  // namespace casmora
