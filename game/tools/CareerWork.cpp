/*
 * Decides which renovation jobs are still worth starting and remembers those given up. Begin or
 * BeginMore notes the job's name, CanPay then notes the grease its chosen look costs, and GiveUp
 * uses both to mark the job or the whole house as impossible. HasWork and Begin pass over what is
 * marked, and NextEvent tells how long waiting makes sense.
 */
#include "tools/CareerWork.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/Profile.h"
#include "house/HouseScene.h"
#include "house/camera/HouseFlights.h"
#include "houseui/menu/ConfirmStyleUIScript.h"
#include "hub/Balances.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"

namespace casmora {
namespace {

std::string NameOf(const ChecklistCard& card) {
  return fmt::format("{} {} {} {}", Checklist().LastOpenedHouseUniqueId(), card.room, card.type, card.set);
}

}  // namespace

HousePtr CareerWork::House() {
  HousePtr house = Place::CurrentCityHouse();
  return house && !house->IsEmptySlot() ? house : nullptr;
}

const std::optional<RenovationChoice>& CareerWork::ChosenLook() {
  return World::FindFirst<ConfirmStyleUIScript>(true)->PendingRenovation();
}

bool CareerWork::IsToDo(const ChecklistCard& card) const {
  return card.isShown && !card.complete && card.slot < 0 && !impossible_.contains(NameOf(card));
}

bool CareerWork::HasWork() const {
  constexpr int kLeaves = 5;
  // A careless player leaves the house in hand after 4, 9 or 14 sold ones, as 4 % 5 and 9 % 5 are
  // both 4.
  const bool isLeft = isCareless && PlayerProfile().numHousesFlipped % kLeaves == kLeaves - 1;
  if (isLeft || impossible_.contains(Checklist().LastOpenedHouseUniqueId())) return false;
  return std::ranges::any_of(Checklist().sections, [this](const ChecklistCategory& section) {
    return std::ranges::any_of(section.cards, [this](const ChecklistCard& card) { return IsToDo(card); });
  });
}

bool CareerWork::HasFreeHands() const {
  // The grease is that of the look CanPay last accepted the price of, and 0 before the first.
  return PlayerProgress::GetAvailableWorkersCount() > 0 && Balances::Sweat() >= grease_;
}

bool CareerWork::IsOver() const {
  HousePtr house = House();
  // A deadline that has passed still counts as busy until it is set back to 0.
  auto isBusy = [](const JobPtr& job) { return job->deadline != 0; };
  return house && !house->isSelling && std::ranges::none_of(house->workers, isBusy) && !HasWork();
}

bool CareerWork::Begin(const ChecklistCard& card) {
  if (!HasFreeHands() || !IsToDo(card)) return false;
  job_ = NameOf(card);
  return true;
}

bool CareerWork::BeginMore() {
  HousePtr house = House();
  if (!house || house->isSelling || !HasFreeHands()) return false;
  job_ = fmt::format("{} more in {}", house->houseUniqueId, HouseScene::S()->flights->Room());
  return !impossible_.contains(job_);
}

bool CareerWork::CanPay() {
  const auto& look = ChosenLook();
  if (!look || look->cost > Balances::Capital()) return false;
  // Noted even if the grease is short, since CanFetchGrease and NextEvent compare the balance with
  // it.
  grease_ = look->softCost;
  return look->softCost <= Balances::Sweat();
}

bool CareerWork::CanFetchGrease() const {
  return Balances::Sweat() < grease_ && The<ElbowGreaseMarket>().Waiting() > grease_;
}

// Without money he sells the house as it is. Grease grows again.
void CareerWork::GiveUp() {
  const auto& look = ChosenLook();
  // The bare id of the house closes all of it in HasWork.
  if (look && look->cost > Balances::Capital()) impossible_.insert(House()->houseUniqueId);
  // If grease is what he lacks, the job stays open for later.
  if (grease_ <= Balances::Sweat()) impossible_.insert(job_);
}

uint64_t CareerWork::NextEvent() const {
  constexpr uint64_t kGrows = 10 * GameConstants::MinuteMS;
  const uint64_t now = GameClock::Now();
  HousePtr house = House();
  if (!house) return 0;
  std::vector<uint64_t> events;
  for (const JobPtr& job : house->workers)
    if (job->deadline > now) events.push_back(job->deadline);
  // An offer that is overdue counts as due now.
  if (house->isSelling) events.push_back(std::max(house->offerSchedule.offerReleaseTime, now));
  if (Balances::Sweat() < grease_) events.push_back(now + kGrows);
  return events.empty() ? 0 : std::ranges::min(events);
}

}  // namespace casmora
