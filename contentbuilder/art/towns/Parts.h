// What towns are put together from, and the streets that one visits in them.
#pragma once
#include <optional>
#include <span>
#include <string>
#include <utility>
#include <vector>

#include "contentbuilder/Houses.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/scenery/Scenery.h"
#include "contentbuilder/art/shapes/Prefab.h"
#include "contentbuilder/art/shapes/Snow.h"

namespace content::towns {

inline constexpr std::string_view kArt = "resources/art";
inline constexpr std::string_view kGlow = "art/glow", kLamplight = "art/lamplight";  // materials

// ---- whole places

Prefab Town(const Lists& lists, const City& city);
Prefab Street(const City& city);  // around any house that one visits there

// ---- how people build in a city, and what they grow

const std::string& StyleIn(const City& city);
std::string PlanterOf(const City& city);
std::string HedgeOf(const land::Land& land);
int BackyardOf(const City& city, int number);
std::string TreeOf(const land::Land& land, size_t number, int shape);  // the name of one that grows there
// "home", or "neighbour" for one that is seen from afar.
Prefab Dwelling(std::string_view seen, const City& city, int number, const Vector3& at, float turn);
// Along the sides of a house that one sees from above.
void AddGalleries(Prefab& house, const City& city, const Plan& plan, int number, bool isTurned);

// ---- houses that players buy, from afar

inline constexpr const char* kUsualStyle = "wood";
std::string FarMaterial(std::string_view style, std::string_view skill, size_t color = 0);
void AddFarHouse(Prefab& house, const Lists& lists, const Plan& plan, const std::string& style = kUsualStyle,
                 int look = 0);
// The middle of what is highest on a house, unless that is the tip of a turret.
std::optional<Vector3> RidgeOf(const Plan& plan);
Prefab PriceTag(const Plan& plan);
Prefab WholeHouse(const Lists& lists, const Plan& plan);  // for lots that events add to a city
MadeFiles MakeFarHouse(const Lists& lists, const Plan& plan);

// ---- materials

MadeFiles MakeHomeMaterials();
MadeFiles MakeStyleMaterials(const std::string& style);
MadeFiles MakeStones();
MadeFiles MakeRoofsAndLights();  // bright roofs of what can be tapped, soft shadows, and light on the ground

// ---- seasons. The game shows what is called "Summer", "Snow", "Christmas" or "Halloween" while it is that.

// Whatever can be tapped keeps so much of its bright roof below the snow, and homes less.
inline constexpr SnowDepth kSnowFromAfar{.bare = 2.8f,
                                         .most = 0.4f,
                                         .thick = 0.72f,
                                         .step = 1.3f,
                                         .wave = 0.4f,
                                         .narrowest = 1.3f,  // else its edges would meet
                                         .steepest = 0.45f};
bool IsUnderSnow(std::string_view scenery);
Shape SnowOnScenery(const std::string& name);
Prefab Snow(const std::string& mesh = "");
// On all that has a shape of its own, or a mesh among those that lie under snow.
void CoverWithSnow(Prefab& thing);
Prefab Lamplight(const Vector3& at, float half, float deep);  // from windows, on the snow around them
// What belongs to summer gives way to something else as soon as there is snow or, where none falls, at
// Christmas; and at Halloween.
Prefab InSeason(const City& city, Prefab thing);
// A place that looks different in summer and, where it falls, in snow.
Prefab& AddSeasons(Prefab& scene, const City& city, const std::string& name, const std::string& summer,
                   const std::string& snow, const Vector3& at = {});
Prefab& WithoutShadows(Prefab& place);  // of what lies there
// Whoever is out in the snow has put something on, and at Halloween everybody has.
void Dress(Prefab& person, const City& city);
void LightLamps(Prefab& town);  // and all windows

// ---- lots

struct LotPlace {
  float x, z;   // of the house's middle
  bool turned;  // looks towards -z
};
LotPlace PlaceOfLot(int lot);
Prefab Lot(const Lists& lists, const City& city, int number);

// ---- people and cars

// People are larger than their doors: one wants to see their faces.
inline constexpr float kTownsman = 1.36f, kTowardsCamera = 35;

Prefab Resting(int number, const Vector3& at, float turn, float size = kTownsman);
// A component that follows a path from this point on, in units a second.
Json MoveOn(const std::string& path, int next, const Json& speed, double reach);
Prefab Car(const std::string& name, const Vector3& at, float turn);
void AddTraffic(Prefab& scenery, const City& city);

// Nobody stands in two places that one sees at once.
class Crowd {
 public:
  std::optional<int> Next(const Vector3& at, std::span<const int> of = scenery::kResting);
  void Stand(int person, const Vector3& at) { standing_.emplace_back(person, at); }

 private:
  std::vector<std::pair<int, Vector3>> standing_;
};
inline constexpr std::array kPlaying = {int(scenery::kTownspeople.size()),
                                        int(scenery::kTownspeople.size()) + 1};  // child_0 …

void AddPlazaLife(Prefab& scenery, const City& city, Crowd& crowd);
void AddStreetLife(Prefab& scenery, Prefab& summer, const City& city, Crowd& crowd);

// ---- sand

void AddSand(Shape& ground, const City& city);
void AddOases(Shape& ground, const City& city);
void AddDesertGarden(Shape& ground, const Area& area, unsigned seed);
// ---- around the house that one visits

void AddGardens(Prefab& scene, const City& city, float middle);
void AddOutlooks(Prefab& scene, float middle);
void AddDesertOutlooks(Prefab& scene);
Shape DrawDunes(std::string_view sand);  // where nothing else lies
Shape DrawVerge();
Shape DrawSideGarden();
Shape DrawSideSnow();

}  // namespace content::towns
