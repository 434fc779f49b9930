// What the signatures of styles are put together from. Those at walls look towards +z.
#pragma once
#include <array>
#include <string_view>
#include <vector>

#include "contentbuilder/art/shapes/Shape.h"
#include "contentbuilder/art/signatures/Signatures.h"

namespace content::signatures {

// Views of literals, so they stay valid for the whole run.
inline constexpr std::string_view kPaper = "#FFFDF6", kInk = "#3F3A3C", kGold = "#E8BE58", kClay = "#C9714B",
                                  kMarble = "#F4F1EC", kLeaf = "#5F9F52", kFreshLeaf = "#83BC62",
                                  kStraw = "#DCC992", kGlow = "#FFEFC2", kLemon = "#FFD84A",
                                  kSteel = "#8E979C";

using Profile = std::vector<Vector2>;
// Heights at windows count down from 0, so foot and sill are negative, with the sill 0.58 above
// the foot. kHalf + kBeside is the outer edge of the curtains, on which HangCloth and Rail both
// rely.
inline constexpr float kHalf = kSignatureWindow / 2, kBeside = 0.34f, kFoot = -2.3f, kSill = -1.72f;

// A profile lists pairs of radius and height, with the height counted from foot.
void Turn(Shape& shape, std::string_view color, const Vector3& foot, const Profile& profile, int sides = 14);
// Here the second number of a pair is the distance from middle towards the room.
void TurnAhead(Shape& shape, std::string_view color, const Vector3& middle, const Profile& profile,
               int sides = 24);
void Disc(Shape& shape, std::string_view color, const Vector3& middle, float radius, int sides = 24);
// The whole outline lies at one z. Overlapping layers need different ones, or neither is clearly
// in front.
void Flat(Shape& shape, std::string_view color, const std::vector<Vector2>& outline, float z);
// Takes limits, not a middle and a size, with the smaller one first in each pair.
void Board(Shape& shape, std::string_view color, float left, float right, float low, float high, float back,
           float front, float round = 0.02f);
// half and high are half the outer size, and wide is taken off inside it: 0.84 with the default
// leaves 0.76.
void AddFrame(Shape& art, std::string_view rim, float half, float high, float wide = 0.08f);
void AddRugDisc(Shape& rug, std::string_view color, std::string_view ring, float radius = kNookReach);
// The seat's top ends 0.08 above high, at 0.5 by default, and its radius swells to 1.05 * wide.
void AddStool(Shape& shape, const Vector3& at, std::string_view seat, std::string_view legs,
              float high = 0.42f, float wide = 0.24f);
// size is the largest radius. The cup is 1.5 times as high, 0.09 by default.
void AddCup(Shape& shape, const Vector3& foot, std::string_view color, float size = 0.06f);
void AddTeapot(Shape& shape, const Vector3& foot, std::string_view color, float size = 0.13f);
// The flame comes on top of high and adds 0.13.
void AddCandle(Shape& shape, const Vector3& foot, float high, float thick = 0.035f);
void AddMat(Shape& shape, const Vector3& at, std::string_view color, float turn = 0, float size = 0.46f);
void AddBook(Shape& shape, std::string_view color, const Vector3& at, float turn);

// ---- windows

struct Cloth {
  // Folds count from the outer edge: 0, 2 and 4 take color, 1 and 3 take other. The views own no
  // text, so it has to outlive the call to HangCloth.
  std::string_view color, other;  // of every second fold
  // The untied foot spreads a little more, to 1.04 of this.
  float wide = 0.5f;              // of each side
  // Also adds a golden band, whose size does not follow wide.
  bool isTied = false;            // back to the wall
  // Negative, as it lies below the rail. The rows of the cloth and the band scale with it.
  float foot = kFoot;
  // Colours the lowest 0.06 of the height across all folds. Empty means no hem.
  std::string_view hem = {};
};
void HangCloth(Shape& shape, const Cloth& cloth);
void Rail(Shape& shape, std::string_view color, std::string_view ends, float thick = 0.055f);
// half is half the width of the whole row, which the bows share equally.
void Swags(Shape& shape, std::string_view color, std::string_view rim, int count, float deep, float half);
// foot is a negative height, such as kSill or kFoot.
void Screens(Shape& shape, std::string_view wood, float foot);
void Louvres(Shape& shape, std::string_view color, std::string_view rim);
// deep is a positive length downwards, and the last slat can pass it.
void Slats(Shape& shape, std::string_view color, float deep, float half = kHalf + 0.05f);
void Valance(Shape& shape, std::string_view color, std::string_view other, std::string_view rim);

// ---- walls and mantelpieces

Shape GiltMirror(float half, float high);
Shape LitArrow();
Shape BricksAroundWindow();
Shape BrickBay();
Shape MoonWindow();
Shape Scroll();
Shape HillsInArch();
Shape SailingPicture();
Shape WovenSun();
Shape TilePicture();
// Colours are taken by position, from the back layer to the front one.
Shape Landscape(std::string_view rim, const std::array<std::string_view, 4>& colors);
Shape Sunburst(std::string_view rays, std::string_view other, std::string_view face);
Shape Abstract();
Shape InkCircle();
Shape Antlers();
// middle is copied and stays unchanged.
Shape OnMantel(const Shape& middle, std::string_view holders);
Shape Vases(const std::array<std::string_view, 3>& colors);
Shape Plates(const std::array<std::string_view, 3>& colors);
Shape ShipModel();

// ---- corners

Shape Harp();
Shape Bamboo();
Shape WaterBowl();
Shape Surfboards();
Shape BeachBasket();
Shape LemonTree();
Shape Blooming(std::string_view pot, std::string_view band, std::string_view petals);
Shape HangingChair();
void AddStainedShade(Shape& lamp, const Vector3& foot, float wide);
Shape StainedLamp();
Shape TallClock();
Shape TiledStove();
Shape Searchlight();
Shape Firewood();
Shape QuiltLadder();
Shape StarLamp();
Shape BalloonDog();
Shape BlossomBranch();

// ---- the floor, and who lies there

Shape TeaTable();
void AddBonsai(Shape& shape, const Vector3& foot, float size);
Shape TeaOnMats();
Shape BoatBed();
Shape WineBarrel();
Shape FloorCushions();
Shape ReadingTable();
Shape Telescope();
Shape RecordPlayer();
Shape Bicycle();
Shape CocoaOnStumps();
Shape PieOnCrate();
Shape RedHorse();
Shape SunkenHearth();
void AddPouf(Shape& shape, const Vector3& foot, std::string_view color);
Shape GameOnRug();
Shape SandGarden();
Shape OnRug(const Shape& pet, std::string_view rug);

}  // namespace content::signatures
