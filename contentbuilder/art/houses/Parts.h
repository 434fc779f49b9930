// What the houses that players buy are put together from, as one sees them from outside.
#pragma once
#include <optional>
#include <string_view>
#include <vector>

#include "contentbuilder/art/houses/Exteriors.h"

namespace content::houses {

using Profile = std::vector<Vector2>;  // radius and height

inline constexpr float kTowerRadius = 1.75f, kParapet = 0.7f;
inline constexpr float kBackLawn = -3.7f;  // behind the driveway
inline constexpr std::string_view kFieldStone = "#A39A8E", kStepStone = "#BFB5A6", kPorchFloor = "#E3C6A0",
                                  kOldTrim = "#E6DDCB", kAnthracite = "#46525B", kBark = "#7A6248";
inline constexpr std::string_view kShrub = "#6CA552";  // as hedges, on which snow lies in winter

struct House;
using Step = void (*)(House& house);
void WearWalls(House& house);

// Numbers in the palette and among the materials of a skill.
struct Finish {
  int color = 0, material = 0;
};

enum class ShutterPlaces { None, All, HighSides };  // the last where a porch and wings leave no room

// On the slope of the main roof towards the street or the driveway, so far down from its ridge.
struct SlopePlace {
  float along, down;
  bool isAtDrive = false;
};

// How houses of a type are built.
struct HouseStyle {
  Step draw;                  // what only this one has: roofs, porches, wings
  Finish wall, roof, siding;  // when it was new

  std::string_view accent;  // of shutters, awnings and the door from afar
  float band = 0;           // height of the siding above the plinth
  Post post = Post::Square;
  ShutterPlaces shutters = ShutterPlaces::None;
  bool hasAwnings = false;
  std::string_view trim = kTrim;  // of corners
  float corner = 0.24f;           // their width
  std::string_view fence = "fence_pickets";

  bool isModern = false;      // glass down to the floor, below a flat roof of metal
  bool hasHighEaves = false;  // low houses would be nothing but roof
  bool hasLanterns = false;   // beside the door, where others get lamps
  bool leavesPool = false;    // on its driveway; in winter a snowman stands there
  float besideDrive = 0.6f;   // room for a porch or a tower
  float sideShade = 1;        // less where the front is of dark wood

  std::vector<SlopePlace> skylights = {};  // wherever a slope would be nothing but shingles
  std::optional<float> quilt = 0.36f;      // how far aside it lies on the old roof
  std::vector<Step> wear = {WearWalls};    // what years do to its walls
  std::vector<Step> care = {};             // what grows and stands only here, once all is mended
};
const HouseStyle& StyleOf(const Plan& plan);

// A house while it is being drawn, with all that its parts have to know of each other.
struct House {
  House(const Plan& plan, bool isFar);
  bool IsForDecor(const Vector3& foot) const;  // players put some up there, and no plant may hide it

  const Plan& plan;
  const HouseStyle& style;
  const bool isFar;
  const Lot lot;
  const std::vector<WallPiece> pieces;
  const Vector3 door;
  const float width, height;  // inside
  const Area area;            // with its walls

  float eave = height;              // where the main roof shades the walls; 0 where they go on above it
  float stepsEnd = houseDepth + 1;  // where the front path begins
  bool hasSidePorch = false;
  std::vector<Area> before;      // porches and bays, which planting goes around
  std::vector<Bounds> hidden;    // where no window shows: behind bays, wings and towers
  std::vector<Bounds> lasting;   // walls that never wear
  std::optional<Vector3> tower;  // at the front corner; windows beside it keep clear of it
  std::optional<Vector3> perch;  // where storks nest
  std::optional<Roof> roof;      // where the house has a large one
  std::vector<Roof> smallRoofs;  // what stands on it
  Shape tents;                   // over its skylights, where nothing else finds room
  struct SeenWindow {
    Opening opening;
    Vector3 at;
    float turn;
  };
  std::vector<SeenWindow> windows;

  Exterior out;
};

// From the front left corner to the right, and around.
std::array<Vector3, 4> CornersOf(const Area& area, float height);
// Dark between the first two corners, as far on the picture's way to its middle, and gone at the others.
void SoftStrip(Shape& shade, const Vector3& a, const Vector3& b, const Vector3& c, const Vector3& d,
               float dark = 0.17f);
// What is there only in summer, or in winter.
Shape Only(std::string_view season, Shape shape);
Shape FlowerBed(unsigned seed, float width, float depth);

// ---- walls

void AddShell(House& house);
void AddPlinth(House& house);
void AddFoundation(House& house, const Area& area, float top);
void AddCornerBoards(House& house, const Area& area, float low, float high);
void AddBay(House& house, const Area& bay, float eave);
void ShadeWalls(House& house);
// With round edges, unless it is far away.
void AddBlock(const House& house, Shape& shape, const Vector3& min, const Vector3& max, float round);

// ---- windows and doors

inline constexpr Opening kGableWindow{0.9f, 0.9f, 0, 2};
void AddWindow(House& house, const Opening& opening, const Vector3& at, float turn = 0);
void AddWindows(House& house);
void AddAwning(House& house, const Vector3& at, float turn, float wide);
void AddDoorFrame(House& house);

// ---- porches

void AddPorch(House& house, const Area& floor, float eave, bool hasRailing = true);
void AddPost(House& house, const Vector3& foot, float height);
void AddRailing(House& house, const Vector3& from, const Vector3& to);

// ---- roofs

void AddMainRoof(House& house, Roof roof);
// Without an eave of its own, its edge goes on where that of the main roof ends. Returns where it rests.
float AddGable(House& house, Roof roof);
void AddDormer(House& house, const Vector3& foot, float width);
void LineValleys(House& house);
void LightRidge(House& house);  // so that one tells its slopes from each other in towns
void ShadeRoof(House& house);
bool IsNarrow(const Vertex* face);  // caps of ridges, and the round edges of shingles

// ---- what stands on roofs, or hangs from them

void AddStoneChimney(House& house, const Area& foot, float top);
void AddBrickChimney(House& house, const Vector3& foot, float height);
void AddRoofWindows(House& house);
void AddGutters(House& house);
void AddOldGutters(House& house);
void AddIcicles(House& house);

// ---- types of houses

void DrawCraftsman(House& house);
void DrawRanch(House& house);
void DrawColonial(House& house);
void DrawVictorian(House& house);
void DrawFarmhouse(House& house);
void DrawMachiya(House& house);
void DrawModern(House& house);
void DrawCondo(House& house);
void DrawAdobe(House& house);

// ---- on flat roofs

Shape TerraceFromAfar(float wide, float deep);
void HangPlants(House& house, const Vector3& from, const Vector3& to);
void AddHangingGarden(House& house);
void AddRoofGarden(House& house);
void AddRoofBed(House& house);
void AddRoofMeadow(House& house);

// ---- gardens

void AddGround(House& house);
void AddYard(House& house);
void AddWornYard(House& house);
void AddGardenFromAfar(House& house);
Shape DrawGrass(const Area& lot, float height, std::string_view color, bool isMown);
Shape DrawShrub(const House& house, unsigned seed, float size);
void HangLights(Shape& all, const Vector3& from, const Vector3& to, float sag);  // on a line

// ---- what climbs up walls

void AddIvy(House& house);
void AddRoses(House& house, float z);
void AddClimber(House& house);
void AddBougainvillea(House& house);

// ---- before all is mended, and afterwards

void AddNeglect(House& house);
void AddFallenPlaster(House& house);
void HangQuiltOverParapet(House& house);
void AddCare(House& house);

}  // namespace content::houses
