#pragma once
#include <cstdint>
#include <vector>

#include "engine/ui/Button.h"
#include "squads/GuildTables.h"
#include "squadui/Listening.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// The player gives a part of his capital to his squad, once a season. Arrows lead through the amounts that
// suit what he has.
class GuildInvestUIScript : public MenuUIScript {
 public:
  void OnIncrementButtonTapped() { Step(1); }
  void OnDecrementButtonTapped() { Step(-1); }
  void OnSubmitButtonTapped();

  // What the table offers to a player with so much capital of his own.
  static std::vector<int64_t> AmountsFor(const GuildCapitalInvestmentData& table, int64_t capital);

  Ref<CMTextUIHelper> InvestmentAmountText, ButtonTooltipText;
  Ref<Button> IncrementButton, DecrementButton, SubmitButton;
  Ref<Object> ButtonTooltip;  // why it can't be submitted

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnShow() override;

 private:
  void Leave() { ShowHide(false); }  // the player is no longer in the squad
  void Step(int by);
  void SetInvestmentAmount();
  void SetButtonsInteractable();
  bool ValidateSubmittable();

  std::vector<int64_t> investmentAmounts_;
  size_t investmentIndex_ = 0;
  int64_t InvestmentAmount_ = 0;
  Listening listening_;
};

}  // namespace casmora
