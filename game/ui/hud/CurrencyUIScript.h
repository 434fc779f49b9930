#pragma once
#include <map>
#include <string>
#include <vector>

#include "data/PricingTables.h"
#include "ui/hud/WorkersDisplay.h"
#include "ui/widgets/CurrencyDisplay.h"

namespace casmora {

// The player's balances, at the top of the screen.
class CurrencyUIScript : public Component {
 public:
  void Setup();
  void ToggleMainPanel(bool show) { mainCurrencyPanel->SetActive(show); }

  void SetCapital(int64_t amount, bool animate);
  void SetHearts(int64_t amount, bool animate) {
    heartsDisplay->SetCurrency(amount, animate, "CollectBlood");
  }
  void SetSweat(int64_t amount, bool animate);
  void SetSoftMax(int amount) { elbowGreaseDisplay->SetMax(amount); }
  void UpdateCapital();  // of the player, or of the squad in its shared house

  // The rank that his largest capital ever gives the player.
  void UpdateCapitalProgression(bool showFanfare);
  std::map<std::string, CapitalProgressionRow> capitalProgressionTable;

  SpritePtr RankIcon(int rank) const;               // from 0; the nearest that there is
  SpritePtr RankIcon(std::string_view name) const;  // null when there is none

  Ref<Object> mainCurrencyPanel;
  Ref<CurrencyDisplay> capitalDisplay, guildCapitalDisplay, elbowGreaseDisplay, heartsDisplay,
      reputationDisplay;
  Ref<Object> keyPanel;
  Ref<CMTextUIHelper> KeyText;  // how many showcases he may submit
  Ref<WorkersDisplay> workersDisplay;
  Ref<UIImage> capitalProgressionIcon;
  std::vector<SpritePtr> capitalProgressionIcons;

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  void OnGameInitialized();
  void OnReputationChanged();
  void OnSubmissionKeysChanged();
  void OnGuildSettingsChanged();

  int capitalRank_ = 0;
};

}  // namespace casmora
