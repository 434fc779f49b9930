/*
 * Writes the text for two pages of the panel: how buyers value the house at hand, and the latest
 * log lines. OfferDebug and DebugOutPut sign up for events when they are made and sign off when
 * they are destroyed. Appraisals are summed as they arrive, and the end of an offer turns the sums
 * into one queued entry, which Buyers prints. The pages' view functions share ownership of these
 * collectors, so they live as long as the views do.
 */
#include "tools/DebugViews.h"

#include "core/The.h"
#include "data/Profile.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "selling/BuyerMultipliers.h"
#include "selling/OfferManager.h"
#include "tools/DebugPanel.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

constexpr size_t kLines = 20, kOffers = 6, kLongestLine = 700;

// Whom this house would please.
std::string Characteristics(HouseDataInstance& house) {
  The<HouseManager>().DetermineSaveStateCharacteristics(house);
  // Halved, held between 0 and 4 and rounded down, so an average of 7 gives 3.5 and then budget 3.
  const auto budget = static_cast<int>(std::floor(std::clamp(house.averageBudget * 0.5f, 0.0f, 4.0f)));
  return fmt::format(
      "Budget: {}   Family: {}   Style: {}\n", EnumName(static_cast<Offer::JobCharacteristic>(budget)),
      EnumName(static_cast<Offer::FamilySizeCharacteristic>(house.familyStyle)), house.stagingStyle);
}

std::string Market(const HouseDataInstance& house) {
  const OfferManager& offers = The<OfferManager>();
  std::string text = fmt::format("Target Price: {} - Price Cap: {}\n", offers.GetTargetPrice(house),
                                 offers.war.GetMaxOffer(house));
  for (const OfferPtr& offer : house.offers)
    text +=
        fmt::format("  {}   {} - {} - {}   odds in a war {} %\n", offer->offerValue,
                    EnumName(static_cast<Offer::JobCharacteristic>(offer->jobCharacteristics)),
                    EnumName(static_cast<Offer::FamilySizeCharacteristic>(offer->familySizeCharacteristics)),
                    EnumName(static_cast<Offer::AestheticsCharacteristic>(offer->aestheticsCharacteristics)),
                    offers.war.GetBiddingChance(house, *offer));
  return text + fmt::format("Bidding war: {}, viewed {}\n", EnumName(house.biddingWarCurrentStatus),
                            PlayerProfile().numOfBiddingWarViews);
}

std::string Buyers(const OfferDebug& offers) {
  // The house is asked for only while the game runs; otherwise the null leads to the message
  // below.
  const HousePtr house = GameRuns() ? Place::PresentHouse() : nullptr;
  if (!house || house->IsEmptySlot()) return "There is no house here";
  std::string text = Characteristics(*house) + Market(*house);
  for (const auto& values : offers.offerValuesQueue)
    text += fmt::format("Valued with Budget: {:.1f}  Staging: {:.1f}  Family: {:.1f}  Reno Cost: {}\n",
                        values.budgetMultiplier, values.stagingMultiplier, values.familyMultiplier,
                        values.renoCost);
  return text;
}

}  // namespace

// Both handlers capture this object, so their handles are kept for the destructor to remove them.
OfferDebug::OfferDebug()
    : appraised_(Appraised().Add(
          [this](const Appraisal& one) { AddOfferData(one.budget, one.staging, one.family, one.cost); })),
      valued_(OfferValued().Add([this] { SetValues(); })) {}

OfferDebug::~OfferDebug() {
  Appraised().Remove(appraised_);
  OfferValued().Remove(valued_);
}

void OfferDebug::AddOfferData(float budget, float staging, float family, int renoCost) {
  if (!showInfo) return;
  sums_.budgetMultiplier += budget;
  sums_.stagingMultiplier += staging;
  sums_.familyMultiplier += family;
  sums_.renoCost += renoCost;
  ++count_;
}

void OfferDebug::SetValues() {
  if (!showInfo) return;
  // At least 1, so an offer without appraisals gives zeros and no division by zero. Budgets of 1
  // and 2 average to 1.5, while costs of 300 and 500 are kept as their sum, 800.
  const auto count = static_cast<float>(std::max(count_, 1));
  if (offerValuesQueue.size() == kOffers) offerValuesQueue.pop_front();
  offerValuesQueue.push_back({sums_.budgetMultiplier / count, sums_.stagingMultiplier / count,
                              sums_.familyMultiplier / count, sums_.renoCost});
  sums_ = {};
  count_ = 0;
}

DebugOutPut::DebugOutPut()
    : listener_(log::Listen([this](const LogLine& line) {
        Add(line.level == LogLevel::Error ? "ERROR: " + line.text : line.text);
      })) {}

DebugOutPut::~DebugOutPut() {
  log::StopListening(listener_);
}

// Log lines may come from other threads while the panel reads, hence the lock here and in Text.
// The "ERROR: " in front counts towards the 700 characters.
void DebugOutPut::Add(const std::string& line) {
  std::lock_guard lock(mutex_);
  outputs_.push_front(line.substr(0, kLongestLine));
  if (outputs_.size() > kLines) outputs_.pop_back();
}

std::string DebugOutPut::Text() const {
  std::lock_guard lock(mutex_);
  std::string text;
  for (const std::string& line : outputs_) text += line + "\n";
  return text;
}

DebugPage BuyersPage() {
  auto offers = std::make_shared<OfferDebug>();
  // The switch points into the object that the view function keeps alive, so the row must not
  // outlive that view. With no action behind it, the switch just flips showInfo.
  return {"Buyers", {{"Collect what new offers are made of", {}, {}, {}, &offers->showInfo}}, [offers] {
            return Buyers(*offers);
          }};
}

DebugPage LogPage() {
  auto lines = std::make_shared<DebugOutPut>();
  // Collecting starts when the page is built and goes on while the panel is closed. Having no
  // rows, the page hides the line area.
  return {"Log", {}, [lines] { return lines->Text(); }};
}

}  // namespace casmora
