#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "house/BuiltHouse.h"
#include "house/StagingSet.h"

namespace casmora {

struct MetaDataRow;
class Disrepair;

// Puts a look onto walls, floors and furniture.
class HouseDresser {
 public:
  explicit HouseDresser(BuiltHouse& house) : house_(house) {}

  // What doesn't fit the house is left as it is, with a word in the log: false.
  bool Dress(int room, RenovatedElement element, int set, const Look& look);

  // What former owners left there, as far as it is still in sight.
  static std::vector<Ref<Object>> LeftoversIn(const HouseRoom& room);

  StagingSet::Replaced pieceReplaced;

 private:
  void PaintWalls(int room, const std::string& structure, const Look& look);
  void PaintFloor(HouseRoom& room, const std::string& structure, const Look& look);
  void ShowNeglect(const HouseRoom& room, const Look& walls, const Look& floor);
  static void ShowLeftovers(const HouseRoom& room, bool show);
  void Furnish(HouseRoom& room, HouseSet& set, const std::string& name, const Look& look);
  void Place(HouseRoom& room, HouseSet& set, const std::string& name, int collection);
  void ShowStyle(const HouseRoom& room, const Look* tried);  // or that which counts
  void DressStairs(const Look& look);
  void Paint(Object& piece, const Look& look);
  static void ShowLevels(const Object& piece, int level);
  void ShowHolidayProps(Object& yard, bool show);
  MaterialPtr AsLeft(MaterialPtr paint, const Look& look);  // by the former owners, if nobody renewed it

  BuiltHouse& house_;
  Ref<Disrepair> disrepair_;
  std::vector<Ref<Object>> holidayProps_;
};

}  // namespace casmora
