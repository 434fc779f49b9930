#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/ui/DropDown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "tools/OfferSimulation.h"
#include "ui/Rows.h"

namespace casmora {

// A kind of buyers: how many of them look for a house, and how many have come.
class BuyerSlotRow : public Component {
 public:
  Ref<Text> label, share, count, countShare;
  Ref<InputField> weight;
};

class SimulatedRenovationRow : public Component {
 public:
  Ref<DropDown> size, capability, material;
  Ref<Text> price;
  Ref<Button> remove;
};

class SimulatedBuyerRow : public Component {
 public:
  Ref<Text> family, job, lifestyles, aesthetics, value, profit;
  Ref<Button> remove;
};

// Shows what buyers would offer: build/casmora --scene OfferSimulator. All figures follow at once from what
// is chosen and typed.
class OfferSimulatorManager : public Component {
 public:
  void CharChanged();  // one of the presets
  void TakeBuyers();   // those of the neighbourhood whose prices count
  void SetCharSet(int schoolIdx, int incomeIdx, int typeIdx, int ArchitectureIdx);
  void AddRenovation();
  void AddOffer();
  void DeleteAllRenovations();
  void DeleteAllOffers();

  OfferSimulation simulation;

  std::vector<Ref<DropDown>> presets;  // in the order of the groups
  Ref<DropDown> place;                 // a neighbourhood, whose prices count
  Ref<InputField> housePrice, offerCount;
  Rows<BuyerSlotRow> slots;
  Rows<SimulatedRenovationRow> renovations;
  Rows<SimulatedBuyerRow> buyers;
  Ref<Text> message, renovationCount, buyerCount;

 protected:
  void OnStart() override;

 private:
  Task WaitForContent();
  void HousePriceChanged(const std::string& text);
  void ShowWeights();
  void ShowStatistics();
  void ShowRenovations();
  void ShowRenovation(SimulatedRenovationRow& row, size_t index);
  void ReFreshOfferValue();
  void ShowBuyer(SimulatedBuyerRow& row, size_t index);

  std::vector<int> places_;  // ids of neighbourhoods
  std::vector<std::string> capabilities_, stagingSets_;
};

}  // namespace casmora
