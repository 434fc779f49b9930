// The goals of the designers' tables, and those that the player has.
#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "data/MissionProgress.h"

namespace casmora {

// What happens in the game and moves missions on. Tables name it.
enum class MissionTrigger {
  undefined,
  buyHouse,
  renovation,  // with the level that was reached, the ability that was needed, and the experience missing now
  sellHouse,
  clearProblems,
  clearNeedsImprovements,
  clearStaging,
  tutorial,
  voting,
  showcase,
  landmark,  // with the sponsor whose page was opened
};

struct MissionRow {
  std::string id;  // the first letters tell the kind
  int heartsReward = 0, capitalReward = 0;
  MissionTrigger actionTrigger = MissionTrigger::undefined;
  std::string threshold;

  template <typename Members>
  void List(Members& members) {
    members("hearts", heartsReward);
    members("capital", capitalReward);
    members.ByName("action", actionTrigger);
    members("threshold", threshold);
  }
};

// Of a day or a week. What they count stands in the server's books.
struct DailyMissionRow {
  std::string id;
  int hearts = 0, capital = 0;
  float multiplier = 1;
  std::vector<std::string> quantityRange;  // lowest, highest, and what counts

  int MinQuantity() const;
  std::string SkillName() const { return quantityRange.size() > 2 ? quantityRange[2] : ""; }

  template <typename Members>
  void List(Members& members) {
    members("hearts", hearts);
    members("capital", capital);
    members("multiplier", multiplier);
    members.Commas("quantityRange", quantityRange);
  }
};

struct MissionCityMultiplierRow {
  std::string id;
  float quantityMultiplier = 0, materialMultiplier = 0, cityBasedMultiplier = 0;

  template <typename Members>
  void List(Members& members) {
    members("id", id);
    members("quantityMultiplier", quantityMultiplier);
    members("materialMultiplier", materialMultiplier);
    members("cityBasedMultiplier", cityBasedMultiplier);
  }
};

// One of the goals that lead the player on.
struct Mission {
  enum class Kind {  // in the order of the menu
    Tier1Skill,
    Tier2Skill,
    Tier3Skill,
    Capital,
    Task,
    MultipleHouses,
    Tutorial,
    Voting,
    Showcase,
  };
  static constexpr size_t kIdLength = 8;
  static std::optional<Kind> KindOf(std::string_view id);

  Mission(const MissionRow& row, bool unlocked) : row(row), kind(*KindOf(row.id)), unlocked(unlocked) {}

  bool IsOfSkill() const { return kind <= Kind::Tier3Skill; }
  std::string Skill() const { return row.id.substr(3); }
  std::string Entry() const;  // as the progress lists name it
  std::string Description() const { return Text("_description"); }
  std::string FullDescription() const { return Text("_full_description"); }

  MissionRow row;
  Kind kind;
  bool unlocked;  // a skill to be learned; others are to be used

 private:
  std::string Text(std::string_view part) const;
};

// One of the day's or the week's.
struct MissionDaily {
  DailyMissionRow row;
  DailyMissionProgress state;

  bool IsVisit() const { return !LandmarkOf(row.id).empty(); }
  static std::string_view LandmarkOf(std::string_view id);  // the sponsor whose page it counts; mostly none
  std::string Description() const;
  std::string FullDescription() const;  // with what is still to do, or all that was

  // The server pays by the same sum.
  int CalculateReward(bool hearts) const;
};

}  // namespace casmora
