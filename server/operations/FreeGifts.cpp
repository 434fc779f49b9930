/*
 * Hands out what a player gets for free: three daily gifts in turn, mini-game tickets, the login
 * bonus and the pay for House Rush. What he has taken or opened is remembered in the private part
 * of his account, and each handler checks it before it gives anything. The marks for gifts and
 * tickets are only raised here, never set back. In House Rush, PlayHouseRush opens a game, a
 * watched advert opens one more, and CompleteHouseRush uses one up and pays elbow grease.
 */
#include <algorithm>
#include <array>

#include "server/account/Accounts.h"
#include "server/account/Missions.h"
#include "server/account/Pace.h"
#include "server/account/Prices.h"
#include "server/account/Rewards.h"
#include "server/account/Roads.h"
#include "server/account/Wallet.h"
#include "server/core/Days.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

constexpr std::array kGifts{Currency::Hearts, Currency::Capital, Currency::ElbowGrease};  // of a day, in turn

// The list and the payment both take the amount from here, so the player is paid by the same rule
// that he was shown.
int64_t GiftAmount(const Call& call, Currency currency) {
  std::string_view name = RewardName(currency);
  return ScaledGift(call, name, call.content.rewards.Object("gifts").Get<int64_t>(name));
}

// {"taken": how many of today's, "next": when the next one may be taken}
JSONObject Gifts(const Call& call) {
  return call.account.Private().Object("gifts");
}

JSONObject GetDailyGifts(Call& call) {
  std::vector<JSONObject> list;
  for (Currency currency : kGifts) {
    // The list's size before the push is this gift's place in the day. With two taken, places 0
    // and 1 are completed and place 2 is not.
    list.push_back({{"rewardType", RewardName(currency)},
                    {"rewardAmount", GiftAmount(call, currency)},
                    {"completed", list.size() < Gifts(call).Get<size_t>("taken")}});
  }
  return Success({{"heartsLandmark",
                   JSONObject{{"dailyGiftEndTime", NextMidnight(call.now)},
                              {"nextGiftTime", Gifts(call).Get<int64_t>("next")},
                              {"dailyTicketsCollected", call.account.Private().Get<bool>("ticketsCollected")},
                              {"dailyGiftsList", list}}}});
}

JSONObject CollectDailyGift(Call& call) {
  JSONObject gifts = Gifts(call);
  auto taken = gifts.Get<size_t>("taken");
  Require(taken < kGifts.size(), "all gifts of the day are taken");
  // A call may come early by up to kAhead.
  Require(gifts.Get<int64_t>("next") <= call.now + kAhead, "the next gift is not ready");
  // The number taken is also the index of the next gift, so after one gift it is the turn of
  // Capital. The check above keeps the index inside the array.
  Currency currency = kGifts[taken];
  Give(call.account, currency, GiftAmount(call, currency));
  gifts.Set("taken", taken + 1);
  // The wait counts from this moment and not from when the gift became ready, so a late visit
  // delays the ones after it.
  gifts.Set("next", call.now + call.content.title.Object("DailyGifts").Get<int64_t>("coolDownInterval"));
  JSONObject answer = Success({{"nextGiftTime", gifts.Get<int64_t>("next")},
                               {"rewardType", RewardName(currency)},
                               {std::string(RewardName(currency)), Balance(call.account, currency)}});
  if (CountDeed(call, Deed::Gift)) AddPersistentMissions(call, answer);
  return answer;
}

JSONObject CollectDailyTickets(Call& call) {
  JSONObject games = call.account.Section("miniGameData"), remembered = call.account.Private(),
             answer = Success();
  if (!remembered.Get<bool>("ticketsCollected")) {
    remembered.Set("ticketsCollected", true);
    // Tickets are filled up to the number of contractors, not added: with 5 contractors, 3 tickets
    // become 5, but 8 stay 8. A second call on the day only reports the number.
    games.Set("tickets", std::max(games.Get<int>("tickets"), call.account.Contractors()));
    if (CountDeed(call, Deed::Tickets)) AddMissions(call, answer);
  }
  answer.Set("tickets", games.Get<int>("tickets"));
  return answer;
}

JSONObject CheckLoginBonus(Call& call) {
  // The bonus moves on before the answer is put together, so the answer shows the new state.
  AdvanceLoginBonus(call);
  return Success({{"titleDataLoginBonus", LoginBonusTable(call)},
                  {"userDataLoginBonus", call.account.Profile().Object("loginBonus")}});
}

// House Rush pays once for each game that was opened. The lesson's own game is paid before any is, and counts
// as the day's; the one that the game reports right after it is the lesson's again. An advert buys one more
// of either.
JSONObject PlayHouseRush(Call& call) {
  JSONObject rush = call.account.Profile().Object("houseRush"),
             plays = call.account.Private().Object("houseRush");
  JSONObject answer = Success();
  bool isNew = rush.Get<int64_t>("nextPlayTime") <= call.now + kAhead;
  if (isNew || plays.Get<bool>("lessonPaid")) {
    // This also forgets "lessonPaid", so the report that follows the lesson is let through only
    // once. If the day's game isn't due, it opens 0 games, since the lesson has been paid.
    plays.Clear();
    plays.Set("open", isNew ? 1 : 0);
    plays.Set("adWatched", false);
    if (isNew) rush.Set("nextPlayTime", call.now + kDay);
    if (CountDeed(call, Deed::HouseRush)) AddMissions(call, answer);
  }
  answer.Set("nextPlayTime", rush.Get<int64_t>("nextPlayTime"));
  return answer;
}

JSONObject HouseRushAdWatched(Call& call) {
  JSONObject plays = call.account.Private().Object("houseRush"), answer = Success();
  // Without "open" no game has been reported yet, so there is nothing to add to. Each opening
  // allows one advert, and a refused one still gets a plain success.
  if (plays.Has("open") && !plays.Get<bool>("adWatched") && HadTimeFor(call, Pastime::WatchAdvert)) {
    plays.Set("adWatched", true);
    Increase(plays, "open");
    CountAdvert(call, answer);
  }
  return answer;
}

JSONObject CompleteHouseRush(Call& call) {
  JSONObject profile = call.account.Profile(), plays = call.account.Private().Object("houseRush");
  bool isLesson = !profile.Get<bool>("houseRushTutorialDone");
  if (isLesson) {
    profile.Set("houseRushTutorialDone", true);
    profile.Object("houseRush").Set("nextPlayTime", call.now + kDay);
    plays.Set("lessonPaid", true);
  } else if (plays.Get<int>("open") > 0) {
    Increase(plays, "open", -1);
  } else {
    // With no open game the answer is a success with the unchanged balance, so a report sent twice
    // isn't paid twice.
    return Success({{"elbowGrease", Balance(call.account, Currency::ElbowGrease)}});
  }
  // A reported 5 counts as 2. The table is keyed by the number as text, in the row of the newest
  // city.
  int lines = std::clamp(call.request.Get<int>("houseRushStatus"), 0, 2);
  JSONObject rewards = call.content.title.Object("HouseRush").Object("rewards").Object(NewestCity(call));
  GiveUpToStorage(call, rewards.Get<int64_t>(std::to_string(lines)));
  // The balance is read after the payment, because the storage may have had no room for all of it.
  return Success({{"elbowGrease", Balance(call.account, Currency::ElbowGrease)}});
}

constexpr Operation kRows[] = {
    {"freeGifts/getDailyGifts", Panel::Disconnect, GetDailyGifts},
    {"freeGifts/collectDailyGift", Panel::Error, CollectDailyGift},
    {"freeGifts/collectDailyTickets", Panel::Error, CollectDailyTickets},
    {"freeGifts/checkAndUpdateLoginBonus", Panel::Disconnect, CheckLoginBonus},
    {"freeGifts/playHouseRush", Panel::Disconnect, PlayHouseRush},
    {"freeGifts/houseRushMiniGameAdWatched", Panel::Disconnect, HouseRushAdWatched},
    {"freeGifts/houseRushMiniGameComplete", Panel::Disconnect, CompleteHouseRush},
};

}  // namespace

const Area kFreeGifts(kRows);

}  // namespace server
