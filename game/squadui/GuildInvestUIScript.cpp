/*
 * Lets the player pick an amount of his own capital and give it to the squad. OnShow derives the
 * amounts from the table for his house level; Step moves an index through them, and
 * SetInvestmentAmount turns it into the amount. SetButtonsInteractable has to come after that,
 * since its check reads the amount, and it runs again before submitting.
 */
#include "squadui/GuildInvestUIScript.h"

#include <cmath>

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "squads/GuildManager.h"
#include "squadui/GuildMenuUIScript.h"
#include "squadui/GuildRosterUIScript.h"
#include "ui/ButtonSounds.h"

namespace casmora {

DESCRIBE(GuildInvestUIScript) {
  Field("InvestmentAmountText", &GuildInvestUIScript::InvestmentAmountText);
  Field("IncrementButton", &GuildInvestUIScript::IncrementButton);
  Field("DecrementButton", &GuildInvestUIScript::DecrementButton);
  Field("SubmitButton", &GuildInvestUIScript::SubmitButton);
  Field("ButtonTooltip", &GuildInvestUIScript::ButtonTooltip);
  Field("ButtonTooltipText", &GuildInvestUIScript::ButtonTooltipText);
  Action("OnIncrementButtonTapped", &GuildInvestUIScript::OnIncrementButtonTapped);
  Action("OnDecrementButtonTapped", &GuildInvestUIScript::OnDecrementButtonTapped);
  Action("OnSubmitButtonTapped", &GuildInvestUIScript::OnSubmitButtonTapped);
}

namespace {

using GuildEvents = Squad::GuildEvents;

GuildManager& Squads() {
  return The<GuildManager>();
}

}  // namespace

std::vector<int64_t> GuildInvestUIScript::AmountsFor(const GuildCapitalInvestmentData& table,
                                                     int64_t capital) {
  std::vector<int64_t> amounts;
  for (const GuildCapitalInvestmentPercentageData& step :
       table.maxPercentage) {  // the last one that he reaches
    // Later steps replace earlier ones, so the thresholds have to rise through the table. If none
    // is reached, the result is empty.
    if (step.capitalThreshold > capital) continue;
    amounts.clear();
    for (float share : step.amounts) {
      const auto part = static_cast<int64_t>(std::floor(share * static_cast<float>(capital)));
      // With a capital of 1000, shares of 0.25, 0.5 and 0.75 and a cap of 500, the parts 250, 500
      // and 750 become 250 and 500, as the repeated 500 is skipped. The limit by capital matters
      // for large numbers: as a float, 16777219 becomes 16777220, more than he has.
      const int64_t amount = std::min({part, table.maxCap, capital});
      if (std::ranges::find(amounts, amount) == amounts.end()) amounts.push_back(amount);
    }
  }
  return amounts;
}

void GuildInvestUIScript::OnEnable() {
  if (GameRuns())
    listening_.To(Squads().GuildEventSystem, GuildEvents::LeavingGuild, this, &GuildInvestUIScript::Leave);
}

void GuildInvestUIScript::OnDisable() {
  listening_.Stop();
}

void GuildInvestUIScript::OnShow() {
  if (!GameRuns()) return;                                    // drawn by itself
  const auto& tables = Squads().guildCapitalInvestmentDatas;  // by house level
  const auto level = static_cast<size_t>(PlayerProgress::HouseLvlClamped());
  investmentAmounts_.clear();
  // A level beyond the last table uses the last one.
  if (!tables.empty())
    investmentAmounts_ = AmountsFor(tables[std::min(level, tables.size() - 1)], Balances::OwnCapital());
  // Without amounts there is nothing to index, and size() - 1 below would wrap around.
  if (investmentAmounts_.empty()) return ShowHide(false);
  // Starts in the middle, or on the lower of the two middle ones: index 2 of five amounts, 1 of
  // four.
  investmentIndex_ = (investmentAmounts_.size() - 1) / 2;
  SetInvestmentAmount();
  SetButtonsInteractable();
}

void GuildInvestUIScript::Step(int by) {
  PlaySound_Select();
  const int last = static_cast<int>(investmentAmounts_.size()) - 1;
  // Signed here, so that stepping down from 0 gives -1 and is clamped back to 0.
  investmentIndex_ = static_cast<size_t>(std::clamp(static_cast<int>(investmentIndex_) + by, 0, last));
  SetInvestmentAmount();
  SetButtonsInteractable();
}

void GuildInvestUIScript::SetInvestmentAmount() {
  InvestmentAmount_ = investmentAmounts_.at(investmentIndex_);
  InvestmentAmountText->SetText(FormatNumber(InvestmentAmount_, "N0"));
}

void GuildInvestUIScript::SetButtonsInteractable() {
  IncrementButton->SetActive(investmentIndex_ + 1 < investmentAmounts_.size());
  DecrementButton->SetActive(investmentIndex_ > 0);
  const bool isSubmittable = ValidateSubmittable();
  SubmitButton->SetInteractable(isSubmittable);
  ButtonTooltip->SetActive(!isSubmittable);
}

// Also sets the tooltip to the reason when it returns false. An investment already made this
// season is named before a lack of capital.
bool GuildInvestUIScript::ValidateSubmittable() {
  if (Squads().currentGuild.currentSeasonStartTime < Squads().lastGuildCapitalInvestmentTimestamp) {
    ButtonTooltipText->SetText(GameText("guildInvest_done"));
    return false;
  }
  // Small holdings can yield an amount of 0: a quarter of 3 rounds down to it.
  if (InvestmentAmount_ > 0 && Balances::OwnCapital() >= InvestmentAmount_) return true;
  ButtonTooltipText->SetText(GameText("noShowcaseWager_tooltip"));
  return false;
}

void GuildInvestUIScript::OnSubmitButtonTapped() {
  PlaySound_Select();
  SetButtonsInteractable();  // he may have spent it meanwhile
  if (!SubmitButton->IsInteractable()) return;
  // Locked until the answer comes. After a failure the state is worked out anew, not simply
  // unlocked.
  SubmitButton->SetInteractable(false);
  Squads().InvestCapital(InvestmentAmount_,
                         WhileAlive(this,
                                    [this] {
                                      ShowHide(false);
                                      GuildMenuUIScript* menu = GuildMenuUIScript::S();
                                      if (menu && menu->guildRosterUI.IsActive())
                                        menu->guildRosterUI->SetupGuildSettings();
                                    }),
                         WhileAlive(this, [this] { SetButtonsInteractable(); }));
}

}  // namespace casmora
