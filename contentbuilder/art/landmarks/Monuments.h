// What landmarks are put together from: bodies, domes, spires, water. All stand on a foot and look towards
// +z.
#pragma once
#include <array>
#include <span>
#include <string_view>

#include "contentbuilder/art/shapes/Building.h"

namespace content::landmarks {

constexpr std::string_view kStone = "#F3E0B9", kMarble = "#FFF4E2", kBrick = "#B9664E", kGlass = "#8FC0D2",
                           kGreen = "#7DB3A0", kSlate = "#5E93BA", kIron = "#5B666C", kGold = "#E9B949",
                           kWater = "#7CC3DB", kGrass = "#9CC56B",
                           kLit = "#FFC961";  // a window with a lamp behind it

// A plinth, walls and rows of framed windows on all sides.
void Body(Shape& s, const Vector3& foot, const Vector3& size, std::string_view color, int floors, int windows,
          std::string_view glass = kGlass);
// As bright in the shade as in the sun.
void AddLit(Shape& s, Shape panes, const Vector3& at = {}, float turn = 0);
// Glass of many colours in a pointed frame, on a wall that looks to +z before it is turned.
void StainedWindow(Shape& s, const Vector3& sill, float width, float height, float turn);
// Rows of tiles on a slope, from the two ends of its eave to those of its ridge, which may be one point.
void Tiles(Shape& s, const std::array<Vector3, 4>& slope, std::string_view color);
void TiledHipRoof(Shape& s, const Roof& roof);
void TiledPyramid(Shape& s, const Vector3& foot, float width, float height, std::string_view color);
void Pyramid(Shape& s, const Vector3& foot, float width, float depth, float height, std::string_view color);
void Dome(Shape& s, const Vector3& foot, float radius, std::string_view color, float drum = 1,
          std::string_view lantern = kGold);
// Steps, columns and a gable: half of the world's public buildings.
void Temple(Shape& s, const Vector3& foot, float width, float depth, float height, int columns,
            std::string_view color, std::string_view roof = "#E2804F");
void Spire(Shape& s, const Vector3& foot, float width, float height, float roof, std::string_view wall,
           std::string_view color, int floors = 3, std::string_view glass = "#6F8FA0");
void Clock(Shape& s, const Vector3& at, float radius, float turn);
void Lawn(Shape& s, float width, float depth, std::string_view color = kGrass);

// Round all along, so that light runs over it.
void Rope(Shape& s, std::span<const Vector3> points, float radius, std::string_view color);
// The front of a mission's church, in curves, with a thick rim. It looks to +z.
void MissionGable(Shape& s, const Vector3& foot, float half, float high, float deep);

void Lake(Shape& s, float halfWidth, float halfDepth);  // between sandy banks
void Boat(Shape& s, const Vector3& at, float turn);

void Plane(Shape& s, const Vector3& at, float turn);
void FerrisWheel(Shape& s, const Vector3& foot, float radius);
// Run down from a top, with valleys between them: each stretch of the slope, in shares of the size, has a
// colour.
void Ridges(Shape& s, const Vector3& foot, const Vector2& size, std::span<const Vector2> slope,
            std::span<const std::string_view> cover, unsigned seed);
void Mountain(Shape& s, const Vector3& foot, float radius, float height, unsigned seed);
void Statue(Shape& s, const Vector3& foot, float height, std::string_view color);
void Fountain(Shape& s, const Vector3& foot);

}  // namespace content::landmarks
