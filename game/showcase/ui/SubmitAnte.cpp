/*
 * Lets the player choose his wager as one of the shares that the city allows of the house's target
 * price, and shows what it could win. Setup comes first, since it provides the house and the
 * shares that the rest reads. A change of step or of house ends in Refresh, which works out the
 * amount again, rewrites the texts and asks ValidateSubmittable whether the submit button may
 * work.
 */
#include "showcase/ui/SubmitAnte.h"

#include <cmath>

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "selling/OfferManager.h"
#include "showcase/VotingManager.h"
#include "ui/ButtonSounds.h"

namespace casmora {

DESCRIBE(SubmitAnte) {
  Field("AnteAmountText", &SubmitAnte::AnteAmountText);
  Field("AntePreviewText", &SubmitAnte::AntePreviewText);
  Field("AnteMultiplierText", &SubmitAnte::AnteMultiplierText);
  Field("CloutText", &SubmitAnte::CloutText);
  Field("ButtonTooltipText", &SubmitAnte::ButtonTooltipText);
  Field("AnteAmountCapitalImage", &SubmitAnte::AnteAmountCapitalImage);
  Field("AntePreviewCapitalImage", &SubmitAnte::AntePreviewCapitalImage);
  Field("capitalSprite", &SubmitAnte::capitalSprite);
  Field("guildCapitalSprite", &SubmitAnte::guildCapitalSprite);
  Field("IncrementButton", &SubmitAnte::IncrementButton);
  Field("DecrementButton", &SubmitAnte::DecrementButton);
  Field("SubmitButton", &SubmitAnte::SubmitButton);
  Action("Change", &SubmitAnte::Change);
}

void SubmitAnte::Setup(const HousePtr& house) {
  house_ = house;
  index_ = 0;
  for (const Ref<UIImage>& coin : {AnteAmountCapitalImage, AntePreviewCapitalImage})
    coin->SetSprite(house->isSharedHouse ? guildCapitalSprite : capitalSprite);
  const VotingManager& voting = The<VotingManager>();
  shares_ = voting.WagersIn(Place::CityID());
  AnteMultiplierText->SetText(fmt::format("{}X", voting.potentialAnteValueMultiplier));
  CloutText->SetText(std::to_string(voting.potentialSubmissionReputationPointsReward));
  Refresh();
}

// The exchange stores the new house and hands back the old one, so an unchanged house costs no
// refresh. The chosen step stays as it was.
void SubmitAnte::Follow(const HousePtr& house) {
  if (std::exchange(house_, house) != house) Refresh();
}

void SubmitAnte::Change(int step) {
  PlaySound_Select();
  // Signed numbers let a step below zero clamp to 0 instead of wrapping round. With no shares,
  // last is -1 and the index stays 0.
  const int last = static_cast<int>(shares_.size()) - 1;
  index_ = static_cast<size_t>(std::clamp(static_cast<int>(index_) + step, 0, std::max(last, 0)));
  Refresh();
}

void SubmitAnte::Refresh() {
  const auto price = static_cast<float>(The<OfferManager>().GetTargetPrice(*house_));
  // Rounded down to whole capital: a price of 250001 and a share of 0.25 give 62500.
  amount_ = shares_.empty() ? 0 : static_cast<int>(std::floor(price * shares_[index_]));
  const int64_t best = int64_t{amount_} * The<VotingManager>().potentialAnteValueMultiplier;
  AnteAmountText->SetText(FormatNumber(amount_, "N0"));
  AntePreviewText->SetText(FormatNumber(best, "N0"));
  DecrementButton->SetInteractable(index_ > 0);
  IncrementButton->SetInteractable(index_ + 1 < shares_.size());
  SubmitButton->SetInteractable(ValidateSubmittable());
}

bool SubmitAnte::ValidateSubmittable() {
  // One job with a deadline other than 0 is enough to block the wager, and this reason goes before
  // missing capital.
  const bool isAtWork =
      std::ranges::any_of(house_->workers, [](const JobPtr& job) { return job->deadline != 0; });
  std::string why;
  if (isAtWork) {
    why = GameText("showcaseRenovationActive_tooltip");
  } else if (shares_.empty() || Balances::Capital() < amount_) {
    why = GameText("noShowcaseWager_tooltip");
  }
  ButtonTooltipText->SetText(why);
  return why.empty();
}

}  // namespace casmora
