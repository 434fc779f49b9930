/*
 * Creates buyers for one house together with their offers. The constructor takes the condition,
 * the neighbourhood's weights and the stars once, so later changes to the house need a new
 * OfferMaker, whereas the offers already made are read afresh on each call. MakeOffer first draws
 * who the buyer is, because the value and the number of faces depend on it, then prices the house
 * and last picks a look. The house must outlive this object, which keeps a reference to it and
 * pointers to its renovations.
 */
#include "selling/OfferMaker.h"

#include <numeric>

#include "core/The.h"
#include "data/HousePtr.h"
#include "data/MetaData.h"
#include "engine/base/Random.h"
#include "hub/Pictures.h"
#include "hub/PlayerProgress.h"
#include "hub/TitleTables.h"
#include "liveops/Boosters.h"
#include "renovation/RenovationChecklist.h"
#include "selling/AppraiseManager.h"
#include "selling/BuyerMultipliers.h"
#include "selling/CMAvatarGenerator.h"
#include "selling/FamilyNames.h"

namespace casmora {
namespace {

constexpr float kMood = 0.01f;  // of a buyer

// Of any house, not only of the one whose checklist is open.
int StarsOf(HouseDataInstance& house) {
  RenovationChecklist checklist;
  checklist.Setup(HousePtr(HousePtr(), &house));  // looks at it without owning it
  return checklist.Stars();
}

int Draw(const std::vector<int>& weights) {
  int draw = Random::Offers().Int(0, std::accumulate(weights.begin(), weights.end(), 0));
  int kind = 0, total = 0;
  for (int weight : weights) {
    total += weight;
    if (total < draw) ++kind;
  }
  return kind;
}

// A second one that differs from the first.
int DrawOther(std::vector<int> weights, int first) {
  if (first >= std::ssize(weights)) return Draw(weights);
  weights.erase(weights.begin() + first);
  int kind = Draw(weights);
  return kind >= first ? kind + 1 : kind;
}

// Nobody wears what others do, as long as there are more clothes.
std::string DressApart(std::string faces, const std::string& others) {
  constexpr size_t kName = 9, kNumber = 7;  // "Body_M_01"
  constexpr auto kNone = std::string::npos;
  for (size_t at = faces.find("Body_"); at != kNone; at = faces.find("Body_", at + 1)) {
    const std::string first = faces.substr(at, kName), kind = first.substr(0, kNumber);
    std::string clothes = first;
    // The second test finds the same clothes earlier in this code, on the partner. If pictures 00
    // to 02 exist and others wear 01 and 02, Body_M_01 moves to 02, then past the end to 00. Back
    // at the first number everything is taken, and it is kept.
    while (others.find(clothes) != kNone || faces.find(clothes) < at) {
      clothes = fmt::format("{}{:02}", kind, std::stoi(clothes.substr(kNumber)) + 1);
      if (!Pictures::Avatars().contains(ToLower(clothes))) clothes = kind + "00";
      if (clothes == first) break;
    }
    // Old and new names are equally long, so the positions in the code stay valid for the search
    // that goes on.
    faces.replace(at, kName, clothes);
  }
  return faces;
}

}  // namespace

OfferMaker::OfferMaker(HouseDataInstance& house)
    : house_(house),
      condition_(HouseCondition::Of(house)),
      buyers_(BuyerWeights::Of(static_cast<int>(house.houseOwned.x))),
      stars_(StarsOf(house)) {}

void OfferMaker::DetermineCharacteristics(Offer& offer, const BuyerWeights& buyers) {
  offer.familySizeCharacteristics = Draw(buyers.familySize);
  offer.jobCharacteristics = Draw(buyers.job);
  offer.lifestyle1Characteristics = Draw(buyers.lifestyle);
  offer.lifestyle2Characteristics = DrawOther(buyers.lifestyle, offer.lifestyle1Characteristics);
  offer.aestheticsCharacteristics = Draw(buyers.aesthetics);
}

// Starts from the original price, adds what this buyer gives for each renovated piece, and applies
// mood and condition last. It also fills offer.score, and needs the characteristics to be drawn
// already.
int OfferMaker::GetOfferValue(Offer& offer) const {
  AppraiseManager& prices = The<AppraiseManager>();
  // Lives until the function returns, so the Appraise calls below all happen within its scope.
  AppraiseManager::Elsewhere there(prices, static_cast<int>(house_.houseOwned.x));
  AppraiseManager::Score score{1, 1, 1, 1};
  AppraiseManager::Buyer buyer{offer.familySizeCharacteristics, offer.jobCharacteristics,
                               offer.aestheticsCharacteristics};
  int64_t value = house_.originalPrice;
  for (const HouseCondition::Item& item : condition_.items)
    value += prices.Appraise(score, item.choice, buyer, item.metadata->isStaging, *item.renovation,
                             *condition_.layout);
  // A house without renovated pieces would otherwise divide by zero.
  if (!condition_.items.empty()) {
    for (float& part : score) part /= static_cast<float>(condition_.items.size());
  }
  offer.score.assign(score.begin(), score.end());
  // Up to one percent either way: at 200,000 a shift of at most 2,000. It comes before Adjust, so
  // penalties and stars apply to the shifted value.
  value += RoundHalfEven(Random::Offers().Float(-kMood, kMood) * static_cast<float>(value));
  return static_cast<int>(condition_.Adjust(value, stars_));
}

// ---- No two buyers of a house share a name or a hairdo

constexpr int kAttempts = 100;  // the content may have few of them

// Draws again while the name is taken. After the last attempt the name stays even if another buyer
// has it, so a small pool can't hang the game.
int OfferMaker::DrawFamily() const {
  int family = 0;
  auto isTaken = [&](const OfferPtr& other) { return other->familyID == family; };
  for (int i = 0; i < kAttempts; ++i) {
    family = Random::Offers().Int(0, static_cast<int>(familyNamePool.size()));
    if (std::ranges::none_of(house_.offers, isTaken)) break;
  }
  return family;
}

std::string OfferMaker::DrawFaces(int people) const {
  std::string others, faces;
  for (const OfferPtr& offer : house_.offers) others += offer->iconCode;
  for (int i = 0; i < kAttempts; ++i) {
    faces = The<CMAvatarGenerator>().GetAvatarString(people);
    // Starts with the other buyers and grows by each person checked, so the two of a couple get
    // different hair as well.
    std::string seen = others;
    bool isNew = true;
    for (const std::string& person : Split(faces, "|")) {
      for (const std::string& part : Split(person, ","))
        isNew &= !part.starts_with("Hair") || seen.find(part) == std::string::npos;
      seen += person;
    }
    if (isNew) break;
  }
  // Clothes are changed afterwards instead of being part of the redraw, which leaves the attempts
  // to the hair.
  return DressApart(std::move(faces), others);
}

// The offer is returned without being added to the house. Names and looks are compared with
// house_.offers, so the caller has to add it before the next call for the two to differ.
OfferPtr OfferMaker::MakeOffer(uint64_t startTime, uint64_t endTime) const {
  auto offer = std::make_shared<Offer>();
  offer->offerStartTime = startTime;
  offer->offerEndTime = endTime;
  offer->familyID = DrawFamily();
  DetermineCharacteristics(*offer, buyers_);
  auto value = static_cast<float>(GetOfferValue(*offer));
  OfferValued().Raise();
  // By the player's level: one below 0 uses the first rate, one beyond the table the last. An
  // empty table leaves the value alone.
  const std::vector<float>& rates = The<TitleTables>().cityOfferIncreaseRateMap;
  if (!rates.empty())
    value *= rates[std::min(static_cast<size_t>(std::max(PlayerProgress::HouseLvl(), 0)), rates.size() - 1)];
  offer->offerValue = static_cast<int>(RoundHalfEven(value));

  float bonus = BoosterMultiplier("offerPowerUps");
  // The multiplier is the share added on top, and 1 or more adds nothing. With 0.25, an offer of
  // 123,457 gets a bonus of 30,864; the sum of 154,321 is then cut to 154,320.
  if (bonus < 1) offer->offerBonus = static_cast<int>(bonus * static_cast<float>(offer->offerValue));
  offer->offerValue = (offer->offerValue + offer->offerBonus) / 10 * 10;
  // Follows the rate, the bonus and the rounding, so none of them can lift the offer for an
  // unrenovated house above its original price.
  if (condition_.items.empty()) offer->offerValue = std::min(offer->offerValue, house_.originalPrice);
  // Class 0 is one person. From class 1 on, GetAvatarString draws two faces, however large the
  // family.
  offer->iconCode = DrawFaces(offer->familySizeCharacteristics + 1);
  return offer;
}

}  // namespace casmora
