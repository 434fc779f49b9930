// What hearts buy: contractors, elbow grease, tickets, and room for colours.
#include <algorithm>
#include <array>
#include <cmath>

#include "server/account/Rewards.h"
#include "server/account/Skills.h"
#include "server/account/Squads.h"
#include "server/account/Store.h"
#include "server/account/Wallet.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

// Answers the same way whether or not the purchase went through: the game sees from the number of
// contractors and the balance of hearts what became of it. No error is thrown here.
JSONObject BuyWorker(Call& call) {
  JSONObject prices = call.content.title.Object("Workers"), houses = call.account.Section("houseData");
  // The key follows the purchases made so far and not the number of contractors: after two
  // purchases it is Worker_3.
  std::string next = fmt::format("Worker_{}", Bought(call.account, "worker") + 1);
  // Has comes first, so where the table ends nothing is taken and no missing price is read.
  if (prices.Has(next) && Take(call.account, Currency::Hearts, prices.Get<int64_t>(next))) {
    houses.Set("numberOfWorkers", std::to_string(call.account.Contractors() + 1));
    CountPurchase(call.account, "worker");
  }
  JSONObject answer = Success({{"workerNum", call.account.Contractors()},
                               {"heartsBalance", Balance(call.account, Currency::Hearts)}});
  AddStore(call, answer);
  return answer;
}

// An unknown amount or too few hearts changes nothing, and the answer then shows both balances as
// they were.
JSONObject BuySoftCurrency(Call& call) {
  struct Amount {
    std::string_view name;
    double share;
  };
  constexpr std::array<Amount, 3> kAmounts{{{"tenth", 0.1}, {"half", 0.5}, {"full", 1}}};
  constexpr double kHeartsForAnHour = 1.225;

  JSONObject row = call.content.Progression(call.account.HouseLevel());
  auto amount = std::ranges::find(kAmounts, call.request.Text("amount"), &Amount::name);
  if (amount != kAmounts.end()) {
    auto storage = row.Get<int64_t>("maxCap");
    // A balance above the storage counts as no room, so "full" then comes to 0 at a price of 0.
    int64_t room = std::max<int64_t>(0, storage - Balance(call.account, Currency::ElbowGrease));
    // "full" fills what is left, while the others are shares of the whole storage. With a storage
    // of 1000 and a balance of 700, "full" buys 300, "half" 500 and "tenth" 100.
    double bought = amount->share * static_cast<double>(amount->name == "full" ? room : storage);
    // Rounded up, so even a small amount costs a heart. 300 at a base of 100 are three hours: 3 *
    // 1.225 = 3.675, which makes 4 hearts.
    auto price =
        static_cast<int64_t>(std::ceil(bought / row.Get<double>("baseSoftPerHouse") * kHeartsForAnHour));
    if (Take(call.account, Currency::Hearts, price)) {
      GiveUpToStorage(call, std::llround(bought));
      ShareElbowGrease(call, std::llround(bought));
    }
  }
  return Success({{"sweat", Balance(call.account, Currency::ElbowGrease)},
                  {"hearts", Balance(call.account, Currency::Hearts)}});
}

JSONObject BuyMiniGameTickets(Call& call) {
  std::vector<JSONValue> levels =
      call.content.title.Object("MiniGameData").Get<std::vector<JSONValue>>("tickets");
  // Players above the last row of the table get its last row: with 10 rows, level 14 reads row 9.
  size_t level = std::min(static_cast<size_t>(call.account.HouseLevel()), levels.size() - 1);
  auto packs = levels[level].As<std::vector<JSONObject>>();
  // Unsigned, so the one comparison with the number of packs bounds it at both ends.
  auto index = call.request.Get<uint32_t>("ticketIndex");
  JSONObject games = call.account.Section("miniGameData");
  // The index has to be tested before Take, whose price is read from that very pack.
  if (index < packs.size() && Take(call.account, Currency::Hearts, packs[index].Get<int64_t>("heartsCost"))) {
    Increase(games, "tickets", packs[index].Get<int64_t>("amount") + packs[index].Get<int64_t>("bonus"));
  }
  return Success({{"tickets", games.Get<int64_t>("tickets")},
                  {"heartsBalance", Balance(call.account, Currency::Hearts)}});
}

// BuyColorSlot and EquipColor look up the colours with this and hand the same Colors to
// AddUpdated, so the answer is about the entry that they changed.
Colors Named(const Call& call) {
  return {.skill = call.request.Text("skillName"),
          .prop = call.request.Text("propId"),
          .room = call.request.Text("roomType"),
          .level = call.request.Get<int>("skillLevel")};
}

// The callers set members on what this returns and nothing writes it back: the object refers to
// the player's own record and is no copy of it.
JSONObject ColorsOf(const Call& call, const Colors& which) {
  std::optional<JSONObject> colors = FindColors(call, which);
  Require(colors.has_value(), "the player has no such skill or prop");
  return *colors;
}

JSONObject BuyColorSlot(Call& call) {
  Colors which = Named(call);
  JSONObject colors = ColorsOf(call, which), prices = call.content.title.Object("SlotData");
  // Slots are priced by their number, counted from 1: with two open, the next price is slot_3.
  int next = colors.Get<int>("unlockedSlots") + 1;
  Require(next <= prices.Get<int>("maxSlots"), "all slots are open");
  auto price = prices.Get<int64_t>(fmt::format("slot_{}", next));
  // Payment is the last condition, so that a player who is refused for another reason has paid
  // nothing.
  Require(Take(call.account, Currency::Hearts, price), "there are not enough hearts");
  colors.Set("unlockedSlots", next);
  JSONObject answer = Success({{"userVirtualCurrency", Balances(call.account)}});
  AddUpdated(call.account, which, answer);
  return answer;
}

JSONObject EquipColor(Call& call) {
  Colors which = Named(call);
  JSONObject colors = ColorsOf(call, which);
  auto color = call.request.Get<int>("color"), slot = call.request.Get<int>("slotIndex");
  Require(Contains(colors, "color", color), "the player doesn't have this colour");
  Require(slot >= 0 && slot < colors.Get<int>("unlockedSlots"), "this slot is locked");

  // This is a list of its own, so a replaced or added entry reaches the player's record only with
  // the Set below.
  std::vector<JSONObject> equipped = colors.Objects("equipped");
  JSONObject entry{{"color", color}, {"changeForFree", false}};
  // The list may be shorter than the number of open slots. A slot that it doesn't reach yet gets
  // its entry at the end.
  if (static_cast<size_t>(slot) < equipped.size()) {
    equipped[static_cast<size_t>(slot)] = entry;
  } else {
    equipped.push_back(entry);
  }
  colors.Set("equipped", equipped);
  // A colour that is in use is no longer listed among the new ones.
  Delete(colors, "newColors", color);
  JSONObject answer = Success();
  AddUpdated(call.account, which, answer);
  return answer;
}

// The same change as EquipColor at one flat price, whichever slot or colour it is. The balances
// are added to its answer, since that one knows nothing of a payment.
JSONObject EquipColorWithHearts(Call& call) {
  auto price = call.content.title.Object("SlotData").Get<int64_t>("resetColorSlot");
  Require(Take(call.account, Currency::Hearts, price), "there are not enough hearts");
  JSONObject answer = EquipColor(call);
  answer.Set("userVirtualCurrency", Balances(call.account));
  return answer;
}

// A gift of the season: it counts only while it is offered.
JSONObject CollectSeasonalColor(Call& call) {
  JSONObject gift = call.request.Object("seasonalColor"), remembered = call.account.Private(),
             answer = Success();
  // The gift counts levels from 1 and levelInfo from 0: a gift for level 3 belongs to index 2.
  Colors which{.skill = gift.Text("skill"), .level = gift.Get<int>("level") - 1};
  // A gift that isn't remembered, or one for a skill that the player lacks, is no error: the
  // answer is a bare success. In the second case the gift stays remembered.
  if (!Contains(remembered, "seasonalColors", gift) || !HasSkill(call.account, which.skill)) return answer;
  // Forgotten as it is granted, so the same call sent twice finds nothing the second time.
  Delete(remembered, "seasonalColors", gift);
  bool all = gift.Get<bool>("isMultiLevel");
  std::vector<JSONObject> levels = call.account.Section("skillTree").Object(which.skill).Objects("levelInfo");
  for (size_t level = 0; level < levels.size(); ++level) {
    if (all || static_cast<int>(level) == which.level) AddColor(levels[level], gift.Get<int>("colorIndex"));
  }
  AddUpdated(call.account, which, answer);
  return answer;
}

// The present of a lesson waits for each player.
bool IsForLesson(const Call& call, const std::string& offer, const std::string& prop) {
  // All three must match in one and the same row. The row has no dates, so unlike the offers in
  // ClaimPropItem it doesn't run out.
  return std::ranges::any_of(
      call.content.title.Object("RavurerData").Objects("ravurerProps"), [&](const JSONObject& one) {
        return one.Text("tag") == "tutorial" && one.Text("offerId") == offer && one.Text("propId") == prop;
      });
}

// Two kinds of offers count: those in the player's availableProps, while they run, and the
// presents of lessons. The latter need neither a running offer nor a membership.
JSONObject ClaimPropItem(Call& call) {
  std::string id = call.request.Text("offerId"), prop = call.request.Text("propId");
  std::vector<JSONObject> offers = call.account.document.Object("userData").Objects("availableProps");
  // The start belongs to the offer and the end doesn't: one from 1000 to 2000 is over at 2000.
  bool isRunning = std::ranges::any_of(offers, [&](const JSONObject& offer) {
    return offer.Text("offerId") == id && offer.Text("propId") == prop && offer.Get<bool>("enabled") &&
           offer.Get<int64_t>("startTime") <= call.now && offer.Get<int64_t>("endTime") > call.now;
  });
  JSONObject link = call.account.document.Object("accountInfo").Object("amazonInfo");
  const bool isForLesson = IsForLesson(call, id, prop);
  Require(isRunning || isForLesson, "this offer doesn't run");
  if (!isForLesson && IsDecorForMembers(call.content) && !link.Get<bool>("hasPrimeBenefits"))
    throw Refused("the offer is for members", "_NO_PRIME");
  // This comes after the other conditions, so that a refusal for lack of membership doesn't use up
  // the offer. Only the offer's id is remembered: a second prop under the same id counts as
  // claimed too.
  if (!AddOnce(call.account.Private(), "claimedOffers", id)) throw Refused("claimed before", "_USED");
  return Success({{"returnReward", GrantProp(call, prop)}});
}

// The operations that refuse through Require or Refused stand with Panel::Error. Those with
// Panel::Disconnect answer with the present state when nothing could be done.
constexpr Operation kRows[] = {
    {"purchaser/buyWorker", Panel::Disconnect, BuyWorker},
    {"purchaser/buySoftCurrency", Panel::Disconnect, BuySoftCurrency},
    {"purchaser/buyMiniGameTickets", Panel::Disconnect, BuyMiniGameTickets},
    {"purchaser/buyColorSlot", Panel::Error, BuyColorSlot},
    {"purchaser/equipColor", Panel::Error, EquipColor},
    {"purchaser/equipColorWithHearts", Panel::Error, EquipColorWithHearts},
    {"purchaser/collectSeasonalColor", Panel::Disconnect, CollectSeasonalColor},
    {"purchaser/claimPropItem", Panel::Error, ClaimPropItem},
};

}  // namespace

const Area kPurchaserHearts(kRows);

}  // namespace server
