#pragma once
#include <vector>

#include "ui/hud/WorkersDisplay.h"
#include "ui/widgets/CurrencyDisplay.h"

namespace casmora {

// The player's balances, at the top of the screen.
class CurrencyUIScript : public Component {
 public:
  void Setup();
  void ToggleMainPanel(bool show) { mainCurrencyPanel->SetActive(show); }

  void SetCapital(int64_t amount, bool animate);
  void SetBlood(int64_t amount, bool animate) { heartsDisplay->SetCurrency(amount, animate, "CollectBlood"); }
  void SetSweat(int64_t amount, bool animate);
  void SetSoftMax(int amount) { elbowGreaseDisplay->SetMax(amount); }
  void UpdateCapital();  // of the player, or of the squad in its shared house

  SpritePtr RankIcon(int rank) const;  // from 0; the nearest that there is

  Ref<Object> mainCurrencyPanel;
  Ref<CurrencyDisplay> capitalDisplay, guildCapitalDisplay, elbowGreaseDisplay, heartsDisplay,
      reputationDisplay;
  Ref<Object> keyPanel;
  Ref<CMTextUIHelper> KeyText;  // how many showcases he may submit
  Ref<WorkersDisplay> workersDisplay;
  std::vector<SpritePtr> capitalProgressionIcons;

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  void OnGameInitialized();
  void OnReputationChanged();
  void OnSubmissionKeysChanged();
  void OnGuildSettingsChanged();
  static bool IsInSharedHouse();
};

}  // namespace casmora
