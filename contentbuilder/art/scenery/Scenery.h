// The small things of a city, each drawn once and then set up hundreds of times.
#pragma once
#include <array>
#include <string>
#include <vector>

#include "contentbuilder/art/people/Townspeople.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::scenery {

// "tree_oak_0", "person_3", "lamp", "bench", "car_2" …: with these names their meshes lie among the packed
// resources, as "art/<name>". What "person_3" puts on in winter is "warm_person_3", and at Halloween
// "costume_person_3".
std::vector<std::string> SceneryNames();
Shape DrawScenery(const std::string& name);

// These shapes of each tree are round enough to stand near, and before the sky.
inline constexpr int kNearTree = 2, kRoundTree = 3;
inline constexpr int kBackyards = 6, kShrubs = 4, kRoofGuests = 4, kVehicles = 8;
// The first stories are met at any time, the others in winter.
inline constexpr int kStoryCount = 6, kSnowStory = 6, kAllStories = 8;
inline constexpr std::string_view kPickets = "#FFFDEB";    // only they, so that they are seen in winter
inline constexpr std::string_view kLampGlass = "#FFE9A8";  // in the streets; lit in the evening
constexpr bool IsForSummer(int story) {
  return story == 0 || story == 2 || story == 3;
}
// "person_0" … in this order. Those who walk have legs of their own in town, "leg_0".
inline constexpr std::array kTownspeople = {
    people::Who::DogOwner, people::Who::Shopper,  people::Who::Mother, people::Who::Grandfather,
    people::Who::Roofer,   people::Who::Gardener, people::Who::Singer, people::Who::Neighbour,
    people::Who::Runner,   people::Who::Florist,  people::Who::Reader, people::Who::Photographer,
    people::Who::Baker};
inline constexpr std::array kWalkers = {0, 1, 2, 4, 8, 9};
inline constexpr std::array kResting = {3, 5, 6, 7, 10, 11, 12};
inline constexpr std::array kChildrenInTown = {people::Who::Girl, people::Who::Boy};
inline constexpr size_t kChildren = kChildrenInTown.size();
inline constexpr size_t kGroups = 2;  // of friends, "group_0" …

// Leaves only what can be seen of a thing that nobody walks around; it looks towards +z.
void DropBacks(Shape& shape);

Shape Snowman();

// Takes away what faces the ground and is too low for anybody to see.
void OpenBelow(Shape& shape);

// Takes the lawn away that buildings bring along, so that they stand on that of their city; with all else
// that lies flat around them, if wanted.
void TakeLawn(Shape& shape, bool withAllElse = false, float high = 0.11f);

}  // namespace content::scenery
