#pragma once
#include <vector>

#include "engine/ui/ScrollView.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/menus/AvatarLook.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"
#include "ui/widgets/UIHeaderTab.h"

namespace casmora {

// Who the player is, and what he carries with him.
class ProfileMenuUIScript : public MenuUIScript {
 public:
  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;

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
  Ref<ScrollView> boosters;
  Ref<Object> booster;  // copied for each
  Ref<Object> noBoosters;

 private:
  void Setup();
  void ShowBoosters();

  std::vector<Ref<Object>> shownBoosters_;
};

}  // namespace casmora
