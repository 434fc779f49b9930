/*
 * Runs the screen on which a designer mixes buyers, picks renovations and sees what each buyer
 * would pay. The state lives in the simulation; the widgets are filled from it, and their
 * listeners write to it and then have everything that depends on it shown again. Weights lead to
 * the statistics, while renovations and the price of the house lead to the values of the buyers.
 * WaitForContent must finish first, since it loads the prices and fills the lists that the rows
 * choose from.
 */
#include "tools/OfferSimulator.h"

#include <array>
#include <numeric>

#include "core/GamePhase.h"
#include "core/The.h"
#include "engine/base/SourceFile.h"
#include "engine/storage/Files.h"
#include "hub/Atlas.h"
#include "hub/TitleTables.h"
#include "selling/AppraiseManager.h"
#include "tools/BuyerKindTable.h"

namespace casmora {
namespace {

using Size = RenovationType::Size;

// The outer index is the group, in the order of kBuyerGroups, and the inner one is the chosen
// preset. kPresets is indexed the other way round, preset first. Each of its lists needs a weight
// for every class of its group, because the rows read them by place.
const std::array<std::vector<std::string>, 4> kPresetNames = {
    {{"Few", "Good", "Great", "OutStanding"},
     {"Average", "Middle", "Upper Mid", "Upper"},
     {"Suburb", "Rural", "Urban", "Vacation"},
     {"Conservative", "Rustic", "New Age", "Interconttinental"}}};

// Weights of each preset, by group.
const std::array<std::array<std::vector<int>, 4>, 4> kPresets = {{
    {{{600, 200, 100, 50, 50},
      {600, 200, 100, 80, 20},
      {83, 250, 83, 167, 250, 83, 83, 83, 83, 83, 167, 250},
      {500, 250, 125, 125, 0}}},
    {{{400, 300, 150, 100, 50},
      {200, 300, 300, 150, 50},
      {167, 167, 83, 83, 167, 167, 167, 83, 83, 83, 250, 167},
      {250, 500, 125, 125, 0}}},
    {{{150, 300, 200, 200, 150},
      {50, 200, 300, 300, 150},
      {83, 83, 167, 83, 83, 167, 83, 250, 250, 250, 83, 83},
      {125, 125, 500, 250, 0}}},
    {{{100, 150, 250, 300, 200},
      {20, 180, 200, 300, 300},
      {250, 83, 167, 83, 83, 167, 167, 167, 250, 83, 83, 83},
      {125, 125, 250, 500, 0}}},
}};

// Each buyer has two lifestyles; the designers' shares of them are of 166.
float PercentIn(const BuyerGroup& group) {
  return group.weights == &BuyerWeights::lifestyle ? 166 : 100;
}

// A weight of 200 in a sum of 1000 gives "20.0" of 100; a lifestyle of 250 in 1665 gives "24.9" of
// 166. Without a total there is nothing to divide by, hence the dash.
std::string ShareText(int part, int all, float of) {
  return all == 0 ? "-" : fmt::format("{:.1f}", static_cast<float>(part) / static_cast<float>(all) * of);
}

// A place outside the classes is shown as its number. A negative one becomes a huge index by the
// cast and ends there too.
std::string NameOf(size_t group, int place) {
  const auto& classes = kBuyerGroups[group].classes;
  const auto index = static_cast<size_t>(place);
  return index < classes.size() ? classes[index].name : std::to_string(place);
}

// The kinds stand in the order of kBuyerGroups, so the group serves as their index. A lifestyle is
// counted in both of a buyer's places, so the counts of that group add up to as much as twice the
// number of buyers.
int CountOf(const OfferSimulation& simulation, size_t group, int place) {
  auto belongs = [&](const Offer& buyer) {
    const std::array<int, 4> kinds = {buyer.familySizeCharacteristics, buyer.jobCharacteristics,
                                      buyer.lifestyle1Characteristics, buyer.aestheticsCharacteristics};
    return kinds[group] == place;
  };
  auto alsoLives = [&](const Offer& buyer) { return buyer.lifestyle2Characteristics == place; };
  const auto& buyers = simulation.buyers;
  const auto count = std::ranges::count_if(buyers, belongs);
  const bool isLifestyle = kBuyerGroups[group].weights == &BuyerWeights::lifestyle;
  return static_cast<int>(count + (isLifestyle ? std::ranges::count_if(buyers, alsoLives) : 0));
}

// The prices of neighbourhoods, which players get from their server.
void TakePrices() {
  const auto text = Files::Read(SourceFile("content/backend/title-data.json"));
  if (!text) throw std::runtime_error("content/backend/title-data.json is missing");
  constexpr const char* kTable = "ProblemAreasScaling";
  // Only this table is put in; the rest of the title data stays as it is. It has to be there
  // before Setup runs.
  The<TitleTables>().titleData[kTable] = JSONObject::Parse(*text).Object(kTable).ToText();
  The<AppraiseManager>().Setup();
}

}  // namespace

DESCRIBE(BuyerSlotRow) {
  Field("label", &BuyerSlotRow::label);
  Field("weight", &BuyerSlotRow::weight);
  Field("share", &BuyerSlotRow::share);
  Field("count", &BuyerSlotRow::count);
  Field("countShare", &BuyerSlotRow::countShare);
}

DESCRIBE(SimulatedRenovationRow) {
  Field("size", &SimulatedRenovationRow::size);
  Field("capability", &SimulatedRenovationRow::capability);
  Field("material", &SimulatedRenovationRow::material);
  Field("price", &SimulatedRenovationRow::price);
  Field("remove", &SimulatedRenovationRow::remove);
}

DESCRIBE(SimulatedBuyerRow) {
  Field("family", &SimulatedBuyerRow::family);
  Field("job", &SimulatedBuyerRow::job);
  Field("lifestyles", &SimulatedBuyerRow::lifestyles);
  Field("aesthetics", &SimulatedBuyerRow::aesthetics);
  Field("value", &SimulatedBuyerRow::value);
  Field("profit", &SimulatedBuyerRow::profit);
  Field("remove", &SimulatedBuyerRow::remove);
}

DESCRIBE(OfferSimulatorManager) {
  Field("preset", &OfferSimulatorManager::presets);
  Field("place", &OfferSimulatorManager::place);
  Field("housePrice", &OfferSimulatorManager::housePrice);
  Field("offerCount", &OfferSimulatorManager::offerCount);
  Field("slot", &OfferSimulatorManager::slots);
  Field("renovation", &OfferSimulatorManager::renovations);
  Field("buyer", &OfferSimulatorManager::buyers);
  Field("message", &OfferSimulatorManager::message);
  Field("renovationCount", &OfferSimulatorManager::renovationCount);
  Field("buyerCount", &OfferSimulatorManager::buyerCount);
  Action("TakeBuyers", &OfferSimulatorManager::TakeBuyers);
  Action("AddRenovation", &OfferSimulatorManager::AddRenovation);
  Action("AddOffer", &OfferSimulatorManager::AddOffer);
  Action("DeleteAllRenovations", &OfferSimulatorManager::DeleteAllRenovations);
  Action("DeleteAllOffers", &OfferSimulatorManager::DeleteAllOffers);
}

void OfferSimulatorManager::OnStart() {
  StartTask(WaitForContent());
}

Task OfferSimulatorManager::WaitForContent() {
  message->SetText("Loading the content …");
  // The tables and managers used below are filled by the game's own start, so nothing is read
  // before that is complete.
  co_await Until([] { return GameRuns() && The<GamePhase>().setupComplete; });
  TakePrices();
  capabilities_ = OfferSimulation::Capabilities();
  stagingSets_ = OfferSimulation::StagingSets();
  std::vector<std::string> names;
  for (const auto& [id, neighborhood] : Atlas::Neighborhoods()) {
    // Both lists grow together, so that the index of an option also finds its id in places_.
    places_.push_back(id);
    names.push_back(fmt::format("{}, {}", neighborhood.neighborhoodCityName, neighborhood.neighborhoodName));
  }
  place->SetOptions(names);
  place->onChange.Add(
      [this](int index) {
        simulation.neighborhoodID = places_.at(static_cast<size_t>(index));
        ShowRenovations();
      },
      this);
  for (size_t group = 0; group < presets.size(); ++group) {
    presets[group]->SetOptions(kPresetNames[group]);
    presets[group]->onChange.Add([this](int) { CharChanged(); }, this);
  }
  housePrice->onChange.Add([this](const std::string& text) { HousePriceChanged(text); }, this);
  // While somebody types, unreadable text stays in the field and the last good price counts. When
  // he leaves the field, that price replaces the text, silently, so that it isn't taken for a new
  // entry.
  housePrice->onEndEdit.Add(
      [this](const std::string&) { housePrice->SetTextSilently(std::to_string(simulation.HousePrice)); },
      this);
  message->SetText("");
  // The slots are still empty at this point, so this call leaves out the statistics. SetCharSet
  // then fills the slots and shows them.
  ShowRenovations();
  SetCharSet(0, 0, 0, 0);
}

// ---- Who looks for a house

void OfferSimulatorManager::CharChanged() {
  // All four groups are set again, so changing one preset also discards weights that were typed or
  // taken for the other groups.
  SetCharSet(presets[0]->Value(), presets[1]->Value(), presets[2]->Value(), presets[3]->Value());
}

void OfferSimulatorManager::SetCharSet(int schoolIdx, int incomeIdx, int typeIdx, int ArchitectureIdx) {
  const std::array<int, 4> chosen = {schoolIdx, incomeIdx, typeIdx, ArchitectureIdx};
  const int count = static_cast<int>(kPresets.size());
  // Checked before anything is written: one wrong index leaves all the weights as they were. The
  // choice 1, 0, 0, 2 takes group 0 from preset 1, groups 1 and 2 from preset 0, and group 3 from
  // preset 2.
  if (std::ranges::any_of(chosen, [&](int one) { return one < 0 || one >= count; }))
    return log::Error("index overflow");
  for (size_t group = 0; group < chosen.size(); ++group)
    simulation.mockNeighborhood.*kBuyerGroups[group].weights =
        kPresets[static_cast<size_t>(chosen[group])][group];
  ShowWeights();
}

void OfferSimulatorManager::TakeBuyers() {
  const BuyerWeights real = BuyerWeights::Of(simulation.neighborhoodID);
  for (const BuyerGroup& group : kBuyerGroups) {
    const std::vector<int>& known = real.*group.weights;
    std::vector<int>& weights = simulation.mockNeighborhood.*group.weights;
    for (size_t i = 0; i < group.classes.size(); ++i) {
      const int place = group.classes[i].inGame;
      // The classes here and the weights in the game can differ in order and number, so inGame
      // translates the place. A class whose place doesn't exist there gets 0: place 3 among three
      // known weights, for example.
      weights[i] = place < 0 || place >= std::ssize(known) ? 0 : known[static_cast<size_t>(place)];
    }
  }
  ShowWeights();
}

void OfferSimulatorManager::ShowWeights() {
  struct Slot {
    size_t group, place;
  };
  std::vector<Slot> all;
  // Group by group, then by place. ShowStatistics walks through the slots in the same order and
  // relies on it.
  for (size_t group = 0; group < kBuyerGroups.size(); ++group)
    for (size_t place = 0; place < kBuyerGroups[group].classes.size(); ++place) all.push_back({group, place});
  slots.Fill(all, [this](BuyerSlotRow& row, const Slot& slot) {
    const BuyerGroup& group = kBuyerGroups[slot.group];
    std::vector<int>& weights = simulation.mockNeighborhood.*group.weights;
    row.Owner()->name = group.classes[slot.place].name;
    row.label->SetText(group.classes[slot.place].name);
    row.weight->SetTextSilently(std::to_string(weights[slot.place]));
    // Rows are filled again after each change; without this they would gather one more listener
    // every time.
    row.weight->onEndEdit.RemoveAll();
    // The reference is to a vector inside the simulation, which outlives this call. Presets assign
    // new contents to that same vector, so it remains valid.
    row.weight->onEndEdit.Add([this, &weights, slot](const std::string& text) {
      // An empty field means 0. Text that can't be read, or a negative number, leaves the weight
      // alone, and ShowWeights puts the old figure back.
      const auto typed = Trim(text).empty() ? std::optional(0) : ParseNumber<int>(text);
      if (!typed || *typed < 0) message->SetText("A weight is a whole number");
      if (typed && *typed >= 0) weights[slot.place] = *typed;
      ShowWeights();
    });
    const int sum = std::accumulate(weights.begin(), weights.end(), 0);
    row.share->SetText(ShareText(weights[slot.place], sum, PercentIn(group)));
  });
  ShowStatistics();
}

// Needs one slot for every class, as ShowWeights makes them, since it takes them by a running
// index.
void OfferSimulatorManager::ShowStatistics() {
  size_t index = 0;
  const int all = static_cast<int>(simulation.buyers.size());
  for (size_t group = 0; group < kBuyerGroups.size(); ++group) {
    const bool isLifestyle = kBuyerGroups[group].weights == &BuyerWeights::lifestyle;
    for (size_t place = 0; place < kBuyerGroups[group].classes.size(); ++place) {
      BuyerSlotRow& row = *slots[index++];
      const int count = CountOf(simulation, group, static_cast<int>(place));
      row.count->SetText(std::to_string(count));
      // Lifestyles are counted twice per buyer but divided by the number of buyers, hence the
      // half. With 10 buyers there are 20 lifestyles: one that occurs 5 times shows 5 / 10 * 83 =
      // 41.5, and all together make 166, as the shares of the weights do.
      row.countShare->SetText(
          ShareText(count, all, PercentIn(kBuyerGroups[group]) * (isLifestyle ? 0.5f : 1)));
    }
  }
}

// ---- The house

void OfferSimulatorManager::HousePriceChanged(const std::string& text) {
  // An empty field counts as 0, so clearing it to type a new price brings no message.
  const auto price = Trim(text).empty() ? std::optional(0) : ParseNumber<int>(text);
  if (!price) return message->SetText("A price is a whole number");
  message->SetText("");
  simulation.HousePrice = *price;
  ReFreshOfferValue();
}

void OfferSimulatorManager::AddRenovation() {
  if (capabilities_.empty()) return log::Error("no renovation available");
  // Material and ability are left empty because ShowRenovation settles both before it asks for the
  // price.
  simulation.renovations.push_back(MaterialChoice{"", Size::Small, capabilities_.front(), ""});
  ShowRenovations();
}

void OfferSimulatorManager::DeleteAllRenovations() {
  simulation.renovations.clear();
  ShowRenovations();
}

void OfferSimulatorManager::ShowRenovations() {
  renovations.Fill(simulation.renovations.size(),
                   [this](SimulatedRenovationRow& row, size_t index) { ShowRenovation(row, index); });
  renovationCount->SetText(fmt::format("Renovations: {}", simulation.renovations.size()));
  // Comes after the rows, since showing a renovation may change its material and ability, on which
  // the values of the buyers depend.
  ReFreshOfferValue();
}

// Corrects the choice as well as showing it: staging set, material and ability are made to fit the
// capability and size. The listeners keep a reference into simulation.renovations, so whoever adds
// or removes an element there must call ShowRenovations, which replaces them.
void OfferSimulatorManager::ShowRenovation(SimulatedRenovationRow& row, size_t index) {
  SimulatedRenovation& choice = simulation.renovations[index];
  const bool isStaging = choice.renoCapability == OfferSimulation::kStaging;
  if (!isStaging) choice.stagingSet.clear();
  if (isStaging && choice.stagingSet.empty()) choice.stagingSet = stagingSets_.at(0);
  const auto materials = simulation.MaterialsFor(choice.renoCapability, choice.size);
  auto material = std::ranges::find(materials, choice.material);
  // A material that the new capability or size doesn't offer gives way to the first one that it
  // does. If there are none, begin equals end and the material becomes empty.
  if (material == materials.end()) material = materials.begin();
  choice.material = material == materials.end() ? "" : *material;
  choice.abilityID = OfferSimulation::AbilityFor(choice.renoCapability, choice.material);

  auto offer = [this](DropDown& list, const std::vector<std::string>& options, size_t value, auto choose) {
    // The old listener goes before the options change, so it can't act on an index into the new
    // list. Any choice then shows all renovations again, because a different capability also
    // changes the materials and the first list.
    list.onChange.RemoveAll();
    list.SetOptions(options);
    list.SetValueSilently(static_cast<int>(value));
    list.onChange.Add([this, choose](int chosen) {
      choose(static_cast<size_t>(chosen));
      ShowRenovations();
    });
  };
  // Staging has no size of its own, so this list offers the furnished rooms instead:
  // "BDR_5x6_Staging_South01" appears as "BDR_5x6_South01". The index still points into
  // stagingSets_, which has the full names.
  if (isStaging) {
    std::vector<std::string> rooms;
    for (const std::string& set : stagingSets_) rooms.push_back(Replace(set, "_Staging", ""));
    const auto set = std::ranges::find(stagingSets_, choice.stagingSet) - stagingSets_.begin();
    offer(*row.size, rooms, static_cast<size_t>(set),
          [this, &choice](size_t chosen) { choice.stagingSet = stagingSets_[chosen]; });
  } else {
    // The names must follow the order of the Size enum, because the index is cast to it and back.
    offer(*row.size, {"Small", "Medium", "Large", "XLarge"}, static_cast<size_t>(choice.size),
          [&choice](size_t chosen) { choice.size = static_cast<Size>(chosen); });
  }
  const auto capability = std::ranges::find(capabilities_, choice.renoCapability) - capabilities_.begin();
  offer(*row.capability, capabilities_, static_cast<size_t>(capability),
        [this, &choice](size_t chosen) { choice.renoCapability = capabilities_[chosen]; });
  // The listener takes its own copy of the materials, as the local list is gone by the time
  // somebody chooses.
  offer(*row.material, materials, static_cast<size_t>(material - materials.begin()),
        [&choice, materials](size_t chosen) { choice.material = materials[chosen]; });
  row.price->SetText(fmt::format("${}", simulation.PriceOf(choice)));
  // The index holds only until the list changes; ShowRenovations gives the remaining rows their
  // new ones.
  SetTap(*row.remove, [this, index] {
    simulation.renovations.erase(simulation.renovations.begin() + static_cast<std::ptrdiff_t>(index));
    ShowRenovations();
  });
}

// ---- The buyers

void OfferSimulatorManager::AddOffer() {
  constexpr int kMost = 1000;
  const int count = ParseNumber<int>(offerCount->GetText()).value_or(0);
  // Buyers are added to those already there, at most 1000 per tap: 5000 adds 1000. Unreadable text
  // counts as 0, and a negative number adds nobody.
  for (int i = 0; i < std::min(count, kMost); ++i) simulation.AddBuyer();
  ReFreshOfferValue();
}

void OfferSimulatorManager::DeleteAllOffers() {
  simulation.buyers.clear();
  ReFreshOfferValue();
}

void OfferSimulatorManager::ReFreshOfferValue() {
  buyers.Fill(simulation.buyers.size(),
              [this](SimulatedBuyerRow& row, size_t index) { ShowBuyer(row, index); });
  buyerCount->SetText(fmt::format("Buyers: {}", simulation.buyers.size()));
  // Before the first SetCharSet there are no slots to write the statistics into.
  if (!slots.empty()) ShowStatistics();
}

void OfferSimulatorManager::ShowBuyer(SimulatedBuyerRow& row, size_t index) {
  const Offer& buyer = simulation.buyers[index];
  row.family->SetText(NameOf(0, buyer.familySizeCharacteristics));
  row.job->SetText(NameOf(1, buyer.jobCharacteristics));
  row.lifestyles->SetText(fmt::format("{}, {}", NameOf(2, buyer.lifestyle1Characteristics),
                                      NameOf(2, buyer.lifestyle2Characteristics)));
  row.aesthetics->SetText(NameOf(3, buyer.aestheticsCharacteristics));
  const int value = simulation.ValueFor(buyer), profit = value - simulation.HousePrice;
  row.value->SetText(fmt::format("${}", value));
  // With a house for 200000 and a value of 230000 this reads "$30000 | 15.0%". A house price of 0
  // gives a dash in place of the percentage.
  row.profit->SetText(fmt::format("${} | {}%", profit, ShareText(profit, simulation.HousePrice, 100)));
  SetTap(*row.remove, [this, index] {
    simulation.buyers.erase(simulation.buyers.begin() + static_cast<std::ptrdiff_t>(index));
    ReFreshOfferValue();
  });
}

}  // namespace casmora
