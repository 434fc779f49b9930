#pragma once
#include <string>
#include <vector>

#include "data/HouseData.h"
#include "data/PricingTables.h"
#include "data/Template.h"

namespace casmora {

struct MetaDataRow;
struct MetaDataType;

// Runs a house down: every surface gets a worn look, some become problem areas that a buyer must renovate,
// some need improvement. All follows from the seed, as long as nobody else draws meanwhile and nobody changes
// the order of the draws.
class StartingCondition {
 public:
  StartingCondition(const Template& layout, ProblemAreasScalingRow limits, HouseDataInstance& house);
  void Draw(bool exteriorOnly);

  // For designers: these skills are problems in every house.
  static inline std::vector<std::string> forceProblemAreas;

 private:
  // A skill that is a problem in this house, somewhere.
  struct Problem {
    std::string skill;
    enum class State { NotMet, Met, Placed } state = State::NotMet;
    Vector4 place{};  // where it was met last
    bool keepsLook = false;
  };
  struct Candidate {
    Vector4 place;
    bool losesLook = false;
  };
  struct Piece {
    const MetaDataRow* row = nullptr;
    const MetaDataType* type = nullptr;
  };

  void SetLimits();
  void ChooseProblems();
  void DrawSurface(int room, RenovatedElement element);
  void DrawFurniture(int room, int set);
  Renovation Look(int room, int set, RenovatedElement element) const;
  void Add(Renovation look);

  static Piece FindPiece(const std::string& name, int number, int& skipped);
  static int FindSurface(const std::vector<StructureCollection>& collections, bool fromTheEnd, int& skipped);
  static int FindFurniture(const std::vector<FurnitureCollection>& collections);

  // True when the dice have made this place the problem of its skill.
  bool PlaceProblem(const std::string& skill, const Vector4& place);
  bool IsCandidate(const std::string& skill) const;
  void PlaceTheRest();
  void ChooseImprovements();
  void RemoveLook(const Vector4& place);
  bool IsLinked(int room) const;

  const Template& layout_;
  ProblemAreasScalingRow limits_;
  HouseDataInstance& house_;
  std::vector<Problem> problems_;
  std::vector<Candidate> candidates_;
};

}  // namespace casmora
