#include "tools/ModelHouse.h"

#include "data/Template.h"
#include "hub/ManagerScript.h"

namespace casmora {

namespace {

// Packed as in records: collection × 10000 + material × 100 + colour.
struct Surfaces {
  std::string_view room;
  int walls, floor;
};
constexpr Surfaces kSurfaces[] = {{"LR", 20302, 300},  {"KT", 201, 203},   {"BDR", 10103, 303},
                                  {"BTH", 20103, 204}, {"DR", 20304, 301}, {"LD", 20102, 4}};
constexpr Surfaces kOtherRooms{"", 20300, 300};

const Surfaces& SurfacesOf(const Room& room) {
  auto found = std::ranges::find_if(kSurfaces, [&](const Surfaces& one) {
    return room.roomName.find(fmt::format("_{}_", one.room)) != std::string::npos;
  });
  return found == std::end(kSurfaces) ? kOtherRooms : *found;
}

int BestOf(const FurnitureTypeSet& set, int stagingStyle) {
  const int last = static_cast<int>(set.collections.size()) - 1;
  if (set.setType == "Staging") return stagingStyle * 10000 + 800;
  if (set.setType == "Yard_Props") return last * 10000 + 500;
  return last > 0 ? last * 10000 + 1 : 2;
}

}  // namespace

void FurnishHouse(HouseDataInstance& house, int stagingStyle) {
  const auto layout = ManagerScript::S()->Load(house.houseTemplate);
  if (!layout) return;
  house.problemAreas.clear();
  house.needsImprovements.clear();
  for (const RenovationPtr& record : house.renovations) {
    Renovation& renovation = *record;
    const auto room = static_cast<size_t>(renovation.room), set = static_cast<size_t>(renovation.set);
    renovation.renovated = true;
    if (renovation.Element() == RenovatedElement::Furniture) {
      renovation.collection = BestOf(layout->rooms.at(room).props.at(set), stagingStyle);
    } else if (room > 0) {
      const Surfaces& surfaces = SurfacesOf(layout->roomTypes.at(room - 1));
      renovation.collection =
          renovation.Element() == RenovatedElement::Walls ? surfaces.walls : surfaces.floor;
    }
  }
}

}  // namespace casmora
