#pragma once
#include <array>
#include <memory>
#include <string>
#include <vector>

#include "data/HouseData.h"
#include "data/Template.h"

namespace casmora {

// One thing to do in a house, or one that is done: a wall, a floor or a furniture set of a room.
struct ChecklistCard : IRenovation {
  enum class Priority { Collect, Renovating, Incomplete, Done };

  std::string skillId;  // that the work trains
  std::string roomName;
  std::string roomKind;  // "Bedroom"
  bool isStaging = false;
  int slot = -1;  // of the contractor who works on it
  bool complete = false;
  Priority priority = Priority::Incomplete;
  bool isShown = false;
  size_t renovation = 0;  // its place in the house's list
};

struct ChecklistCategory {
  std::vector<ChecklistCard> cards;  // in the order in which they are shown
  int numDone = 0, numPending = 0;   // pending: with a job
  float predictedGain = 0;           // of what is done
  std::vector<size_t> recentlyDone;  // renovations whose completion the player has not seen yet

  bool IsComplete() const { return numDone >= static_cast<int>(cards.size()); }
  bool HasActiveJobs() const;  // something to show
};

// What a house still needs, what has come of the work, and the stars that it has earned: one for each of the
// first three categories when all of it is done. Prices, job times and buyers go by these stars.
class RenovationChecklist {
 public:
  enum Section { ProblemAreas, NeedsImprovement, Staging, ExtraJobs, kSections };

  // Of this house as it is now. One that the player doesn't own has no stars.
  void Setup(const HousePtr& house);
  void ClearChecklistCardsData();

  int Stars() const { return stars_; }                  // 0 to 3
  int PreviousStars() const { return previousStars_; }  // at the setup before; -1: there was none
  bool IsBlitzActive() const { return stars_ >= kSections - 1; }
  const std::string& LastOpenedHouseUniqueId() const { return lastOpenedHouseUniqueId_; }

  bool CheckGetStars(const IRenovation& place) const;  // does work here count for a star?
  const Renovation* FindUnrenovatedProblemArea() const;

  float TotalPredictedGain() const;
  float MaxPredictedGain() const;  // from which on the bar is full

  // The player has seen this completion.
  void ForgetRecentlyDone(Section section, size_t renovation);

  std::array<ChecklistCategory, kSections> sections;
  Event<> changed;

 private:
  void AddMissingRecords();
  void Build(const Template& layout);
  void AddCard(Section section, size_t index, const std::string& skill, const Template& layout,
               bool isMended);
  int FindSlot(const Renovation& renovation) const;
  void CountStars();

  HousePtr house_;
  std::string lastOpenedHouseUniqueId_;
  int stars_ = 0, previousStars_ = -1;
};

RenovationChecklist& Checklist();  // of the player's house

}  // namespace casmora
