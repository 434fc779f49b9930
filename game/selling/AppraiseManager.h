#pragma once
#include <array>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "data/City.h"
#include "data/HouseData.h"
#include "data/PricingTables.h"
#include "data/Template.h"
#include "selling/Prices.h"

namespace casmora {

struct MetaDataRow;

// What houses and renovations cost, and what they are worth to buyers. Prices are those of the current
// neighbourhood.
class AppraiseManager : public Component {
 public:
  AppraiseManager();
  ~AppraiseManager() override;
  void Setup();  // once the tables are there

  // While it lives, prices are those of another neighbourhood.
  class Elsewhere {
   public:
    Elsewhere(AppraiseManager& prices, int neighborhoodID);
    Elsewhere(const Elsewhere&) = delete;
    ~Elsewhere();

   private:
    AppraiseManager& prices_;
  };

  // ---- The price of a renovation
  // What the table says of it, with the price for rooms of this size.
  std::optional<RCToBCRow> GetRenoPreferences(const MaterialChoice& choice) const;
  std::optional<RCToBCRow> GetRenoPreferences(const std::string& abilityID, RenovationType::Size size,
                                              const std::string& renoCapability,
                                              const std::string& material) const {
    return GetRenoPreferences({abilityID, size, renoCapability, material});
  }
  float GetRenoPrice(int capitalCurrency, bool isStaging) const;  // of this base price, as a round number
  // Staging costs what its pieces cost together. 0 for what the table doesn't know.
  int GetRenoPrice(const MaterialChoice& choice, const IRenovation& renovation, const Template& layout) const;
  int GetStagingItemPrice(const std::string& itemName) const;

  // The pieces of a staging set that the player's skill lets him place, with those that he has exchanged.
  struct StagingSet {
    std::array<int, 5> branchCounters{};  // by Offer::AestheticsCharacteristic
    int price = 0;
    int activeItems = 0, allItems = 0;
  };
  std::optional<StagingSet> GetStagingAppraisalData(const IRenovation& renovation,
                                                    const Template& layout) const;

  // ---- What else a job takes
  int GetRenoTime(int neighborhoodLevel, RenovationType::Size size, const std::string& abilityID,
                  const Template& layout) const;  // in seconds
  int GetRenoSoftPrice(RenovationType::Size size, const std::string& abilityID, bool isStaging,
                       const Template& layout) const;            // in elbow grease
  int GetRenoHearts(uint64_t deadline, float multiplier) const;  // in hearts, to finish a running one now

  // ---- What buyers give for it
  struct Buyer {  // classes of Offer's characteristics
    int family = 0, job = 0, aesthetic = 0;
  };
  using Score = std::array<float, 4>;  // family, budget, none, staging
  // Adds to the score.
  int Appraise(Score& score, const MaterialChoice& choice, const Buyer& buyer, bool isStaging,
               const IRenovation& renovation, const Template& layout) const;
  // In percent of the price, for the buyers who live here.
  int GetProjectedGain(const RCToBCRow& row, const std::string& abilityID, bool isStaging) const;
  int GetStagingProjectedGain(const StagingSet& set) const;
  static float GetStagingScoreMultiplier(int matching, int active);  // pieces in the buyer's style
  // In capital. What stood there before counts when it was renovated; give none for a run-down piece.
  int GetPredictedGain(const IRenovation& renovation, const Template& layout,
                       const IRenovation* replaced = nullptr) const;
  // Rooms are priced by their size, what is outside by its own.
  static RenovationType::Size SizeOf(const IRenovation& renovation, const MetaDataRow& piece,
                                     const Template& layout);
  std::optional<RCToBCRow> CostFromCollection(const IRenovation& renovation, const Template& layout) const;

  // ---- What a house brings
  PriceRange AppraiseMinMax(const MaterialChoice& choice, const IRenovation& renovation,
                            const Template& layout) const;
  PriceRange AppraiseListingMinMax(const HouseDataInstance& house) const;
  int AppraiseSaveState(HouseDataInstance& house) const;  // also counts its elbow grease

  std::map<std::string, NeighborhoodLevelRow> tableNeighborhoodLevels;  // by level

 private:
  static std::optional<float> PriceMultiplier(const std::string& abilityID, RenovationType::Size size);
  const NeighborhoodLevelRow* FindLevel(int neighborhoodLevel) const;
  // A choice with what it costs and what the buyers here give for it, in percent more.
  struct Worth {
    int gain = 0, price = 0;
    int Value() const;
  };
  Worth WorthOf(const IRenovation& renovation, const Template& layout, bool isStaging) const;

  struct Running;
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
