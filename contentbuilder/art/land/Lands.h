// The land around a city and how people build there. Cities of one land share all that stands outside their
// streets.
#pragma once
#include <array>
#include <string>
#include <vector>

#include "contentbuilder/art/paint/Textures.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::land {

struct BuildingStyle {
  std::vector<std::string> walls, roofs;  // colours
  std::string siding, frame;              // of gables, of windows
  Surface wall, roof;
  std::string fence = "pickets";  // pickets, wall, railings, bamboo
};

inline constexpr float kFirstPath = -66.5f, kBetweenPaths = 19;  // over the square
constexpr float PlaceOnSquare(int number) {
  return kFirstPath + kBetweenPaths * (float(number) - 0.5f);
}

struct Land {
  std::string name;
  std::string ground, patch, paving;  // colours
  std::string lawn, mown;             // of the square, in stripes
  std::vector<std::string> trees;     // kinds, the most usual one first
  int density;                        // trees outside of the streets
  std::string feature;                // river, lake, sea, mountains, mesas, fields
  std::string style = "wood";
  // What stands on the square from left to right: the squad's house, hearts, market, votes, the first
  // landmark on two places, and others or parks.
  std::string square = "ppCHMVLL";
  bool keepsLeft = false;
  std::string plaza = "stones";  // around the first landmark, or a river or beach

  float LandmarkPlace() const { return PlaceOnSquare(int(square.find('L'))) + kBetweenPaths / 2; }
  float ClubPlace() const { return PlaceOnSquare(int(square.find('C'))); }
  bool HasWater() const { return feature == "sea" || feature == "river" || feature == "lake"; }
};
const Land& LandNamed(const std::string& name);
const std::vector<Land>& Lands();

// Of the promenades and around the landmark, laid of worn stones: materials.
inline constexpr std::string_view kStones = "art/stones_", kPlazaStones = "art/stones_plaza";
inline std::string StonesOf(const Land& land) {
  return std::string(kStones) + land.name;
}

// Homes are paler from afar, so that the square with its landmark is what one sees first.
std::string Quiet(const std::string& color, float share);

const BuildingStyle& StyleNamed(const std::string& name);
std::vector<std::string> StyleNames();

// What blooms on lawns besides daisies. Nothing else has these colours, so that they can go in winter.
inline constexpr std::array<std::string_view, 2> kMeadowFlowers = {"#FFE27A", "#FFB3C4"};
Color HillColor(const Land& land, bool isFar);  // those that close the view
inline constexpr std::string_view kMountains = "#8CA095";
// The square lies in brighter light than the gardens around it.
Color Sunny(const std::string& lawn);
// Where the grass grows thick. It is the first that comes out of the snow.
Color ThickGrass(const Color& lawn);
inline constexpr std::string_view kSand = "#F0DFAE";                     // of beaches
inline constexpr std::string_view kPool = "#6CC4DE", kPond = "#5FB3CF";  // in gardens; they freeze
inline constexpr Vector2 kShadow{-1.15f, -0.37f};  // of a thing one unit high, in the light of the cities
// The nearest green that neither leaves nor hedges have, which show through the snow.
Color AsGrass(Color color);
// Large soft tones of light and shade. All that surrounds the square lies a little darker and cooler than it.
void PaintTones(Shape& ground);

void AddPlaza(Shape& shape, const Land& land);
std::vector<Area> WaterOnSquare(const Land& land);
bool IsInWater(const Land& land, float x, float z);

// Ground, streets and pavements between the lots, and the land as far as one sees.
Shape DrawLand(const Land& land, unsigned seed);

inline constexpr std::string_view kLane = "#FFDBA0", kKerb = "#FFE8BE";
std::string_view LaneOf(const Land& land);
inline constexpr float kStreetZ = 47, kStreetX = 90, kStreetHalf = 3.2f, kPavement = 1.2f;

// What was drawn last, and lies highest, comes first then, so that little is drawn below it.
void TopFirst(Shape& shape);

// The next streets, which nobody visits. What stands there throws no shadow: gardens have theirs painted on.
struct Neighbour {
  float x, z, turn;
  int kind = 0;
};
std::vector<Neighbour> Neighbours(const Land& land);
inline constexpr int kGardens = 4;  // kinds
Shape DrawGarden(int kind);
Shape DrawGardenHedges();
Shape DrawDesertGarden();
Shape RedRock(unsigned seed, float height);  // in layers, as the desert's mountains are

inline constexpr int kOutskirts = 12;  // slices; those over water are empty
Shape DrawOutskirts(const Land& land, int slice);
void AddOuterStreets(Shape& shape, const Land& land);

struct Planted {
  std::string kind;
  int shape;  // "tree_oak_0" is the first oak
  Vector3 at;
  float turn, size;
};
std::vector<Planted> Woods(const Land& land);  // between those houses and beyond

}  // namespace content::land
