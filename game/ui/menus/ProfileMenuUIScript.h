#pragma once
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"
#include "ui/menus/AvatarLook.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"
#include "ui/widgets/UIHeaderTab.h"

namespace casmora {

// Who the player is, and what he carries with him.
class ProfileMenuUIScript : public MenuUIScript {
 public:
  // Bound in the template
  void SwitchTab(int tabNumber);
  void OnPictureTapped();
  void OnLookTapped();

  Ref<Object> profile, inventory;
  Ref<UIHeaderTab> profileTab, inventoryTab;
  Ref<AvatarSelectButtonUIScript> playerAvatar;
  Ref<AvatarLook> look;
  Ref<Object> noLook;  // until he has put one together
  Ref<CMTextUIHelper> username;
  Rows<Object> boosters;
  Ref<Object> noBoosters;

 protected:
  void OnShow() override;

 private:
  void ShowBoosters();
};

}  // namespace casmora
