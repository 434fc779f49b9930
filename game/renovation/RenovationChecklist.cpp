/*
 * Sorts the renovations of one house into cards by section, with priority, predicted gain and
 * stars for complete sections. Setup rebuilds it all: it drops listed places that the layout
 * lacks, adds records for places under work, lets Build make and sort the cards, counts the stars
 * and raises the event. Cards refer to renovations and contractors by index, so they hold only as
 * long as those lists keep their order.
 */
#include "renovation/RenovationChecklist.h"

#include <numeric>

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/MetaData.h"
#include "data/Template.h"
#include "hub/Catalogue.h"
#include "hub/PlayerRecords.h"
#include "progression/MissionSteps.h"
#include "renovation/RenovationInfo.h"
#include "selling/Prices.h"

namespace casmora {
namespace {

using Priority = ChecklistCard::Priority;

// CountStars indexes this by section, so the order must follow the Section enum from ProblemAreas
// to Staging.
constexpr MissionTrigger kTriggers[] = {MissionTrigger::clearProblems, MissionTrigger::clearNeedsImprovements,
                                        MissionTrigger::clearStaging};

IRenovation PlaceOf(const Vector4& entry) {
  IRenovation place;
  place.room = static_cast<int>(entry.x);
  place.set = static_cast<int>(entry.y);
  // The sign of z isn't part of the type: {2, 1, -4} is room 2, set 1, type 4. In problem areas a
  // positive z means not mended yet.
  place.type = std::abs(static_cast<int>(entry.z));
  return place;
}

// The skill that work on this place trains, by the first material that it can have. Empty: there is nothing
// to renovate.
std::string SkillOf(const Renovation& renovation, const Template& layout) {
  IRenovation first = renovation;
  first.collection = 0;
  const MetaDataRow* row = Catalogue::GetMetaData(layout.PieceOf(first));
  int skipped = 0;
  const MetaDataType* type =
      row ? Catalogue::GetMetaDataType(row->metaTypeID, 0, row->size, skipped) : nullptr;
  if (!type) return "";
  // A run-down piece needs nothing itself; then its kind tells.
  bool isNamed = !type->requiredIDs.empty() && !type->requiredIDs.front().empty();
  const std::string& ability = isNamed ? type->requiredIDs.front() : row->requiredUnlockedID;
  if (ability.empty()) return "";
  // Walls take several skills of one family.
  return renovation.Element() == RenovatedElement::Walls ? ability.substr(0, 3) + "00"
                                                         : GameUtility::SkillOf(ability);
}

Priority PriorityOf(const Renovation& renovation, const RenovationInProgress* job) {
  // A job outweighs the flags of the record, so a renovated place that is being redone shows as
  // Renovating. A deadline equal to now still counts as running.
  if (job) return job->deadline < GameClock::Now() ? Priority::Collect : Priority::Renovating;
  if (renovation.recentlyRenovated) return Priority::Collect;
  return renovation.renovated ? Priority::Done : Priority::Incomplete;
}

// Does the house still have it? Layouts may have lost some since it was bought.
bool HasPlace(const Template& layout, const Vector4& entry) {
  IRenovation place = PlaceOf(entry);
  if (place.room < 0 || static_cast<size_t>(place.room) >= layout.rooms.size()) return false;
  // Only furniture has its set checked against the props. A negative set turns into a huge size_t
  // and fails too.
  return place.Element() != RenovatedElement::Furniture ||
         static_cast<size_t>(place.set) < layout.rooms[static_cast<size_t>(place.room)].props.size();
}

// What can be collected comes first. One pass is enough for that; the rest keeps roughly its order.
void Sort(std::vector<ChecklistCard>& cards, bool showsIncomplete) {
  // The counters are the ends of the three groups, with Done cards behind them. Renovating,
  // Incomplete, Collect becomes Collect, Incomplete, Renovating: the swap sends the first card to
  // the back.
  size_t collect = 0, renovating = 0, incomplete = 0;
  for (ChecklistCard& card : cards) {
    // Copied, and isShown set, before the swap, after which card refers to one that was already
    // visited.
    const Priority priority = card.priority;
    card.isShown = priority != Priority::Done && (showsIncomplete || priority != Priority::Incomplete);
    if (priority == Priority::Collect) {
      std::swap(card, cards[collect++]);
      ++renovating, ++incomplete;
    } else if (priority == Priority::Renovating) {
      std::swap(card, cards[renovating++]);
      ++incomplete;
    } else if (priority == Priority::Incomplete) {
      std::swap(card, cards[incomplete++]);
    }
  }
}

}  // namespace

bool ChecklistCategory::HasActiveJobs() const {
  return !recentlyDone.empty() || std::ranges::any_of(cards, &ChecklistCard::isShown);
}

void RenovationChecklist::ClearChecklistCardsData() {
  sections = {};
  stars_ = 0;
  house_ = nullptr;
  lastOpenedHouseUniqueId_.clear();
}

void RenovationChecklist::Setup(const HousePtr& house) {
  ClearChecklistCardsData();
  // A null or unowned house, or a layout that can't be loaded, leaves the checklist empty; the
  // event is raised all the same.
  auto layout = house && house->houseOwned.x > -1 ? Catalogue::Load(house->houseTemplate) : nullptr;
  if (layout) {
    house_ = house;
    lastOpenedHouseUniqueId_ = house->houseUniqueId;
    for (auto* entries : {&house->problemAreas, &house->needsImprovements})
      std::erase_if(*entries, [&](const Vector4& entry) { return !HasPlace(*layout, entry); });
    // Must precede Build, which makes cards from the renovations alone and would leave such a job
    // without one.
    AddMissingRecords();
    Build(*layout);
    CountStars();
  }
  changed.Raise();
  // Updated after the event, so that during it the earlier count is still there.
  previousStars_ = stars_;
}

// Of places that are being worked on.
void RenovationChecklist::AddMissingRecords() {
  for (const JobPtr& job : house_->workers) {
    if (job->neighborhood < 0) continue;
    auto isHere = [&](const RenovationPtr& one) { return one->IsAt(*job); };
    if (std::ranges::any_of(house_->renovations, isHere)) continue;
    auto added = std::make_shared<Renovation>();
    added->room = job->room;
    added->type = job->type;
    added->set = job->set;
    log::Warning(
        "A worker is on missing renovation in Room: {} Type: {} Set: {}. Adding to renovations array...",
        added->room, added->type, added->set);
    house_->renovations.push_back(added);
  }
}

void RenovationChecklist::Build(const Template& layout) {
  std::vector<std::string> skills;
  for (const RenovationPtr& one : house_->renovations) skills.push_back(SkillOf(*one, layout));
  // Runs parallel to the renovations and keeps each of them to one card, in the first section that
  // claims it.
  std::vector<bool> isListed(skills.size());
  auto addListed = [&](Section section, const std::vector<Vector4>& entries) {
    for (const Vector4& entry : entries) {
      IRenovation place = PlaceOf(entry);
      auto found =
          std::ranges::find_if(house_->renovations, [&](const auto& one) { return one->IsAt(place); });
      auto index = static_cast<size_t>(found - house_->renovations.begin());
      // No record matches, or the place was listed before, say as a problem area and again as
      // needing improvement.
      if (found == house_->renovations.end() || isListed[index]) continue;
      if (skills[index].empty()) {
        log::Error("Found empty renovation in Room: {}, Set: {}, Type: {}. Skipping...", place.room,
                   place.set, place.type);
        continue;
      }
      isListed[index] = true;
      // Problem areas need z at 0 or below to be complete; other sections have no such condition.
      AddCard(section, index, skills[index], layout, section != ProblemAreas || entry.z <= 0);
    }
  };
  addListed(ProblemAreas, house_->problemAreas);
  addListed(NeedsImprovement, house_->needsImprovements);
  for (size_t i = 0; i < skills.size(); ++i) {
    if (skills[i].empty() || isListed[i]) continue;
    AddCard(GameUtility::IsStaging(skills[i]) ? Staging : ExtraJobs, i, skills[i], layout, true);
  }
  // Extra jobs hide what is incomplete, so that section shows only places being worked on or ready
  // to collect.
  for (int section = 0; section < kSections; ++section)
    Sort(sections[static_cast<size_t>(section)].cards, section != ExtraJobs);
}

void RenovationChecklist::AddCard(Section section, size_t index, const std::string& skill,
                                  const Template& layout, bool isMended) {
  const Renovation& renovation = *house_->renovations[index];
  ChecklistCard card;
  static_cast<IRenovation&>(card) = renovation;
  card.renovation = index;
  card.skillId = skill;
  card.isStaging = GameUtility::IsStaging(skill);
  card.roomName = GameUtility::RoomName(layout, renovation.room);
  // Room 1 is roomTypes[0]; room 0 wraps around to a huge number and fails the check, so roomKind
  // keeps its default.
  const auto kind = static_cast<size_t>(renovation.room) - 1;
  if (kind < layout.roomTypes.size()) card.roomKind = layout.roomTypes[kind].roomType;
  card.slot = FindSlot(renovation);
  const auto* job = card.slot < 0 ? nullptr : house_->workers[static_cast<size_t>(card.slot)].get();
  card.priority = PriorityOf(renovation, job);
  // A job that has ended but isn't collected still keeps the card from being complete.
  card.complete = !job && renovation.renovated && isMended;

  ChecklistCategory& category = sections[section];
  if (job) ++category.numPending;
  category.cards.push_back(std::move(card));
  // Elsewhere a renovated place that is being redone counts as both pending and done; among extra
  // jobs it is pending alone.
  if (!renovation.renovated || (section == ExtraJobs && job)) return;
  ++category.numDone;
  category.predictedGain += static_cast<float>(PredictedGain(renovation, layout));
  if (renovation.recentlyRenovated) category.recentlyDone.push_back(index);
}

int RenovationChecklist::FindSlot(const Renovation& renovation) const {
  // A deadline of 0 marks a slot without a job, so its place is ignored.
  auto job = std::ranges::find_if(
      house_->workers, [&](const JobPtr& one) { return one->deadline != 0 && one->IsAt(renovation); });
  return job == house_->workers.end() ? -1 : static_cast<int>(job - house_->workers.begin());
}

void RenovationChecklist::CountStars() {
  // A house for practice, or one with partners, completes no missions: the server pays for the player's own.
  const bool isOwn = std::ranges::any_of(PlayerHouses().Houses(),
                                         [this](const HousePtr& own) { return own.get() == house_.get(); });
  for (int section = ProblemAreas; section <= Staging; ++section) {
    if (!sections[static_cast<size_t>(section)].IsComplete()) continue;
    ++stars_;
    if (isOwn) CheckMissionProgress(kTriggers[section]);
  }
}

bool RenovationChecklist::CheckGetStars(const IRenovation& place) const {
  auto isHere = [&](const ChecklistCard& card) { return card.IsAt(place); };
  // The range stops short of ExtraJobs, which gives no star; for this it must follow the others in
  // the enum.
  return std::ranges::any_of(sections.begin(), sections.begin() + ExtraJobs, [&](const auto& category) {
    return std::ranges::any_of(category.cards, isHere);
  });
}

const Renovation* RenovationChecklist::FindUnrenovatedProblemArea() const {
  for (const ChecklistCard& card : sections[ProblemAreas].cards) {
    // Without a house there are no cards, so house_ isn't touched here.
    const Renovation& renovation = *house_->renovations[card.renovation];
    if (!renovation.renovated) return &renovation;
  }
  return nullptr;
}

float RenovationChecklist::TotalPredictedGain() const {
  return std::accumulate(sections.begin(), sections.end(), 0.0f,
                         [](float sum, const ChecklistCategory& one) { return sum + one.predictedGain; });
}

float RenovationChecklist::MaxPredictedGain() const {
  constexpr float kShareOfPrice = 0.25f;
  // A price of 200000 gives 50000. The result never falls below 1, even without a house, so it can
  // serve as a divisor.
  return house_ ? std::max(kShareOfPrice * static_cast<float>(house_->originalPrice), 1.0f) : 1;
}

void RenovationChecklist::ForgetRecentlyDone(Section section, size_t renovation) {
  std::erase(sections[section].recentlyDone, renovation);
  // Hidden but not erased; a card with a job in its slot stays as it is.
  for (ChecklistCard& card : sections[section].cards)
    if (card.renovation == renovation && card.slot < 0) card.isShown = false;
  // Otherwise the next Setup would give the place the priority Collect again.
  if (house_ && renovation < house_->renovations.size())
    house_->renovations[renovation]->recentlyRenovated = false;
}

}  // namespace casmora
