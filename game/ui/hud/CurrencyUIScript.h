#pragma once
#include <vector>

#include "ui/hud/WorkersDisplay.h"
#include "ui/widgets/CurrencyDisplay.h"

namespace casmora {

// Its maximum is what the player can store at his level.
class ElbowGreaseDisplay : public CurrencyDisplay {
 public:
  void SetCurrency(int64_t amount, bool animate, const std::string& animationClipName) override;
};

// Fills from the rank that the player has to the next one, and tells how many showcases he may submit.
class ReputationDisplay : public CurrencyDisplay {
 public:
  void SetCurrency(int64_t amount, bool animate, const std::string& animationClipName) override;

  Ref<CMTextUIHelper> KeyText;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  void ShowKeys();
};

// The player's balances, at the top of the screen.
class CurrencyUIScript : public Component {
 public:
  void Setup();
  void ToggleMainPanel(bool show) { mainCurrencyPanel->SetActive(show); }

  void SetCapital(int64_t amount, bool animate);
  void SetBlood(int64_t amount, bool animate) { heartsDisplay->SetCurrency(amount, animate, "CollectBlood"); }
  void SetSweat(int64_t amount, bool animate) { elbowGreaseDisplay->SetCurrency(amount, animate, "Collect"); }
  void SetSoftMax(int amount);
  void UpdateCapital();  // of the player, or of the squad in its shared house

  SpritePtr RankIcon(int rank) const;  // from 0; the nearest that there is

  Ref<Object> mainCurrencyPanel;
  Ref<CurrencyDisplay> capitalDisplay, guildCapitalDisplay, elbowGreaseDisplay, heartsDisplay;
  Ref<ReputationDisplay> reputationDisplay;
  Ref<WorkersDisplay> workersDisplay;
  std::vector<SpritePtr> capitalProgressionIcons;

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  void OnGameInitialized();
  void OnReputationChanged();
  void OnGuildSettingsChanged();
  static bool IsInSharedHouse();
};

}  // namespace casmora
