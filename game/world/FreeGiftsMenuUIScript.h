#pragma once
#include "engine/ui/Button.h"
#include "ui/CMTextUIHelper.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/widgets/ImageColorHelper.h"
#include "world/FreeGifts.h"

namespace casmora {

// One of the free gifts: a button that is golden while the gift is ready, and a time until then.
class FreeGiftRow : public Component {
 public:
  void Show(const FreeGifts::Gift& gift);

  Ref<Button> button;
  Ref<CMTextUIHelper> buttonText;
  Ref<Object> locked;
  Ref<Object> sheen, glow;  // over the button of a ready gift, and around its row

 protected:
  void OnCreate() override;

 private:
  CMTextUIHelper::ColorType readyColor_{};
};

// The menu of the hearts landmark: all that the player can have for nothing.
class FreeGiftsMenuUIScript : public HudMenuScript {
 public:
  FreeGiftsMenuUIScript() : HudMenuScript(FLAG_UI_FREEGIFTS) {}
  using HudMenuScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;

  void Setup();
  void UpdateButtonTimers();  // once a second

  // Bound in the template
  void OpenMiniGame();
  void GoToUncollectedTree();
  void ClaimTickets();
  void ShowLoginBonusMenu();
  void CollectDailyGift();

  Ref<FreeGiftRow> loginBonus, dailyGift, miniGame, trees, tickets;
  Ref<CMTextUIHelper> availableTicketsText;
  Ref<CMTextUIHelper> loginBonusDescriptionText, loginBonusRewardTitleText;
  Ref<Object> loginBonusRewardLayoutGroup, loginBonusFinished;  // the next reward, or none any more
  Ref<UIImage> loginBonusRewardIcon;
  Ref<CMTextUIHelper> loginBonusRewardText;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void UpdateLoginBonus();
  void ShowLoginBonus(const FreeGifts& gifts);
};

}  // namespace casmora
