/*
 * Plays a sale with a settled outcome: two offers are there at first, a third comes after a
 * countdown, a fourth rushes to the top, and a scripted war leaves one couple. offers_ keeps all
 * four in a fixed order, so an index into it names a couple throughout, while present_ holds
 * pointers to the same offers in the order in which the grid shows them. OnShow has to come first,
 * then the three steps in their order, each after the one before has ended, since each builds on
 * the order that present_ was left in. Sale and ShowResult take couple 0 for the winner, which is
 * true once Fight is through.
 */
#include "tutorial/firstrun/TutorialOfferUIScript.h"

#include "core/GameUtility.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "engine/assets/Assets.h"
#include "hub/UISoundType.h"
#include "selling/CMAvatarGenerator.h"
#include "tutorial/firstrun/TutorialHUDManager.h"

namespace casmora {

DESCRIBE(TutorialOfferUIScript) {
  Field("grid", &TutorialOfferUIScript::grid);
  Field("meter", &TutorialOfferUIScript::meter);
  Field("targetPrice", &TutorialOfferUIScript::targetPrice);
  Field("newNextOfferTime", &TutorialOfferUIScript::newNextOfferTime);
  Field("next", &TutorialOfferUIScript::next);
  Field("race", &TutorialOfferUIScript::race);
  Field("warResult", &TutorialOfferUIScript::warResult);
  Field("buyersLeft", &TutorialOfferUIScript::buyersLeft);
  Field("title", &TutorialOfferUIScript::title);
  Field("roof", &TutorialOfferUIScript::roof);
  Field("warEndVFX", &TutorialOfferUIScript::warEndVFX);
  Field("result", &TutorialOfferUIScript::result);
  Field("winner", &TutorialOfferUIScript::winner);
  Field("winningPrice", &TutorialOfferUIScript::winningPrice);
  Field("wantedPrice", &TutorialOfferUIScript::wantedPrice);
  Field("budgetMatch", &TutorialOfferUIScript::budgetMatch);
  Field("sizeMatch", &TutorialOfferUIScript::sizeMatch);
  Field("styleMatch", &TutorialOfferUIScript::styleMatch);
}

namespace {

using Emotion = OfferBiddingWarEmotion;
using Sound = UISoundType;

constexpr int kNeededForWar = 3;
// Measured against the target of 62,400, the first two reach it, the third doesn't and the fourth
// does. That makes two at the start and three after the rush, which are the numbers that the meter
// is given.
constexpr int kPrices[] = {63'500, 62'500, 58'000, 64'000};  // of those who come, in their order
constexpr int kFamilies[] = {3, 11, 19, 27};

constexpr int kFirstWait = 3, kNextWait = 300;                                    // seconds
constexpr float kThink = 0.875f, kTick = 0.75f, kSurprise = 0.375f, kSettle = 1;  // seconds

}  // namespace

// What a couple does when it is their turn. Without a price they give up.
struct TutorialOfferUIScript::Turn {
  // An index into offers_, not a place in present_, so it holds however the couples are sorted.
  size_t buyers;
  int price;
};

void TutorialOfferUIScript::OnShow() {
  // New offers are made each time, because Bid overwrites offerValue and the old ones would still
  // carry the prices of the war.
  offers_.clear();
  for (size_t i = 0; i < std::size(kPrices); ++i) {
    auto offer = std::make_shared<Offer>();
    offer->offerValue = kPrices[i];
    offer->familyID = kFamilies[i];
    offer->iconCode = The<CMAvatarGenerator>().GetAvatarString(2);
    offers_.push_back(std::move(offer));
  }
  // Already the best first, 63,500 before 62,500, so they needn't be sorted.
  present_ = {offers_[0], offers_[1]};
  grid->AttachAllCurrentOffersToGridLayout(present_, kTargetPrice);
  grid->SetPace(2.5f);
  targetPrice->SetText(FormatNumber(kTargetPrice, "#,###"));
  meter->Show(2, kNeededForWar, false);
  next->SetActive(true);
  warEndVFX->SetActive(false);
  ShowTime(kFirstWait);
}

void TutorialOfferUIScript::ShowTime(int seconds) const {
  newNextOfferTime->SetText(GameUtility::FormatTime(static_cast<float>(seconds) * 1000));
}

void TutorialOfferUIScript::Add(size_t buyers) {
  // Puts them last whatever they offer; the caller has to bring present_ into order afterwards.
  present_.push_back(offers_.at(buyers));
}

Task TutorialOfferUIScript::Arrange() {
  // Highest first; couples with equal offers keep their places.
  std::ranges::stable_sort(present_, std::ranges::greater(), &Offer::offerValue);
  return Settle();
}

Task TutorialOfferUIScript::Settle() {
  // The grid returns how long its cards will move, and waiting for that keeps the next step from
  // starting in the middle of it.
  co_await Seconds(grid->PerformOneAnimationCycle(present_));
}

Task TutorialOfferUIScript::Overtake(size_t buyers) {
  // The couple must be present and not yet first, as there is nothing before the first to step
  // back to. RushOffer checks this before each call.
  const auto place = std::ranges::find(present_, offers_.at(buyers)), better = std::prev(place);
  // Has to come before the swap: afterwards the same iterator points at the couple that has risen.
  grid->CardOf(*better)->emotions->UpdateEmotion(Emotion::Shock, kSurprise);
  std::iter_swap(place, better);
  return Settle();
}

// ---- Before the war

Task TutorialOfferUIScript::WaitForOffer() {
  co_await CountDown(kFirstWait);
  Add(2);
  co_await Arrange();
  CardOf(2).UpdateDisplayData();
  // Runs beside the lesson as a task of its own, so this step can end while the five minutes still
  // count down.
  countdown_ = StartTask(CountDown(kNextWait));
  co_await Seconds(kSettle);
}

Task TutorialOfferUIScript::CountDown(int seconds) {
  // From 3 it shows 3, 2 and 1 for a second each, then 0.
  for (; seconds > 0; --seconds) {
    ShowTime(seconds);
    co_await Seconds(1);
  }
  ShowTime(0);
}

Task TutorialOfferUIScript::RushOffer() {
  // Otherwise the old countdown would go on overwriting the time that is set next.
  StopTask(countdown_);
  ShowTime(kNextWait);
  // They start at the bottom and climb one place at a time instead of being sorted in: 0, 1, 2, 3
  // becomes 0, 1, 3, 2, then 0, 3, 1, 2, then 3, 0, 1, 2. That is also the order by price, as
  // 64,000 is the highest.
  Add(3);
  co_await Settle();
  while (present_.front() != offers_[3]) co_await Overtake(3);
  CardOf(3).emotions->UpdateEmotion(Emotion::Smirk);
  CardOf(3).UpdateDisplayData();
  meter->Show(kNeededForWar, kNeededForWar, true);
  co_await Seconds(kSettle);
}

// ---- The war

void TutorialOfferUIScript::ShowWar() {
  roof->SetSprite(Assets::FindSprite("UI/Sprites/UI/header_gold"));
  title->SetTextAndColor(GameText("biddingWar_header"), CMTextUIHelper::ColorType::DarkBrownText);
  grid->BeginWar();
  next->SetActive(false);
  race->SetActive(true);
  ShowBuyersLeft();
}

void TutorialOfferUIScript::ShowBuyersLeft() const {
  buyersLeft->SetText(std::to_string(present_.size()));
}

Task TutorialOfferUIScript::Fight() {
  // The war starts with 3, 0, 1, 2. The bid of 67,530 makes it 1, 3, 0, 2; after two couples give
  // up 1, 0 is left; 72,000 turns that into 0, 1, and then 1 gives up. If the turns change, couple
  // 0 must still be the last, and each bid must beat all the others present.
  static constexpr Turn kTurns[] = {{1, 67'530}, {2, 0}, {3, 0}, {0, 72'000}, {1, 0}};
  ShowWar();
  for (const Turn& turn : kTurns) {
    CardOf(turn.buyers).Highlight(true);
    CardOf(turn.buyers).emotions->UpdateEmotion(Emotion::Thinking);
    co_await Seconds(kThink);
    if (turn.price > 0) {
      co_await Bid(turn.buyers, turn.price);
    } else {
      co_await Fold(turn.buyers);
    }
  }
  CardOf(0).emotions->UpdateEmotion(Emotion::Triumph);
  title->SetText(GameText("biddingWarWon_header"));
  grid->ShowWinner();
  race->SetActive(false);
  warResult->SetActive(true);
  warEndVFX->SetActive(true);
  PlayUISound(Sound::BIDDING_WAR_END);
  co_await Seconds(3);
  co_await ShowResult();
}

Task TutorialOfferUIScript::Bid(size_t buyers, int price) {
  OfferCard& card = CardOf(buyers);
  // Set before Arrange, which sorts by this value.
  offers_[buyers]->offerValue = price;
  card.TickUpPrice(kTick);
  PlayUISound(Sound::OFFER_ADDED);
  co_await Seconds(kTick / 2);
  // present_ still has the order from before the bid, so those ahead of the bidder are the ones
  // just beaten. After Arrange the bidder would be first and nobody would be shocked.
  for (const OfferPtr& overtaken : present_) {
    if (overtaken == offers_[buyers]) break;
    grid->CardOf(overtaken)->emotions->UpdateEmotion(Emotion::Shock, kSurprise);
  }
  card.emotions->UpdateEmotion(Emotion::Smirk, 2 * kSurprise);
  card.Highlight(false);
  co_await Arrange();
  co_await Seconds(kSettle);
}

Task TutorialOfferUIScript::Fold(size_t buyers) {
  CardOf(buyers).emotions->UpdateEmotion(Emotion::Sad);
  co_await Seconds(kThink);
  // They leave present_ only; in offers_ they stay, or the indices of the others would shift.
  std::erase(present_, offers_[buyers]);
  ShowBuyersLeft();
  co_await Arrange();
  co_await Seconds(kSettle);
}

SoldHouse TutorialOfferUIScript::Sale() const {
  // Only a house made up for the result, already marked as past its war. The price is 72,000 after
  // Fight; before it, it would still be the opening offer of 63,500.
  auto house = HouseDataInstance::New();
  house->biddingWarCurrentStatus = HouseDataInstance::HouseBiddingWarStatus::WarEnd;
  return {.house = std::move(house),
          .offer = offers_.front(),
          .stars = 3,
          .price = offers_.front()->offerValue,
          .profit = TutorialHUDManager::Profit()};
}

// Why they are the right ones.
Task TutorialOfferUIScript::ShowResult() {
  result->ShowHide(true);
  winner->ShowAvatar(offers_[0]->iconCode);
  winningPrice->SetText(FormatNumber(offers_[0]->offerValue, "#,###"));
  wantedPrice->SetText(FormatNumber(kTargetPrice, "#,###"));
  budgetMatch->SetupBudgetMatch(static_cast<int>(Offer::JobCharacteristic::High), 8);
  sizeMatch->SetupSizeMatch(static_cast<int>(Offer::FamilySizeCharacteristic::SmallFamily), 1,
                            {0, 9.5f, 0, 0, 0});
  styleMatch->SetupStyleMatch(static_cast<int>(Offer::AestheticsCharacteristic::European), "SNE",
                              {{"SNE", 9}});
  // Written after SetupStyleMatch, so that these texts and icons are the ones that remain.
  for (const auto& label : {styleMatch->familyLabel, styleMatch->targetLabel})
    label->SetText(GameText("boho"));
  for (const auto& icon : {styleMatch->familyIcon, styleMatch->targetIcon})
    icon->SetSprite(Assets::FindSprite("UI/Sprites/Misc/icon_staging"));
  const Ref<OfferMatchUIScript> matches[] = {budgetMatch, sizeMatch, styleMatch};
  for (const auto& match : matches) {
    match->faces->ShowAvatar(offers_[0]->iconCode);
    // All three are prepared before the first one moves, as they are then played one after the
    // other.
    match->PrepareForAnimation();
  }
  co_await Seconds(0.5f);
  for (const auto& match : matches) co_await match->AnimateOfferMatch();
}

}  // namespace casmora
