#pragma once
#include <cstdint>
#include <string>

#include "engine/animation/Animator.h"
#include "engine/ui/Button.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/ImageColorHelper.h"

namespace casmora {

// A counter of the player's money, hearts and so on. A change can count up or down over a second, with the
// difference popping out of the icon.
class CurrencyDisplay : public Component {
 public:
  void Setup();
  virtual void SetCurrency(int64_t amount, bool animate = false, const std::string& animationClipName = "");
  void SetCurrencyDisplayed(int64_t amount);  // without a change of the amount that it stands for
  int64_t GetCurrencyDisplayed() const { return currencyDisplayed; }
  void SetMin(int64_t amount);
  void SetMax(int64_t amount);
  void SetShowMaxText(bool show);
  void SetInteractable(bool interactable);
  void ToggleNotificationIcon(bool show);

  void UpdateText();
  void UpdateFill();
  void ShowPip(int64_t amount, int64_t currentAmount);

  Ref<Animator> CurrencyAnimator;  // its child "Icon" is where the difference comes from
  Ref<Button> CurrencyButton;
  Ref<CMTextUIHelper> CurrencyText;
  Ref<UIImage> CurrencyImage, FillImage;
  Ref<Object> AddMoreImage;
  Ref<ImageColorHelper> BarBackgroundColor, IconBackgroundColor;
  Ref<Object> NotificationIcon;
  bool showMaxText = false;

 protected:
  void OnDisable() override;  // who overrides this calls it too

  int64_t currencyInternal = 0;  // what it stands for
  int64_t currencyDisplayed = 0;
  int64_t currencyMax = 1, currencyMin = 0;

 private:
  Task UpdateCurrencyOverTime(int64_t startAmount, int64_t endAmount, float time);
  bool CanAnimate() const;

  TaskHandle counting_;
};

}  // namespace casmora
