// The ground around a visited house: meadows between its street and the hills, in summer and in winter.
#pragma once
#include <array>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::houses {

// Fresher than towns are from afar, and never of one tone.
inline constexpr std::string_view kFreshGrass = "#77B85A";
Color MeadowAt(const Color& color, const Vector3& at);
// Every other stripe is more yellow, but no lighter: snow hides them.
Color Mown(const Color& color, bool isOther);
Shape DrawMeadows(std::string_view color, const Shape& relief = {});

// Groups of trees behind the lane, which shade the grass, and a way between them.
inline constexpr std::array<Vector2, 7> kGroves = {
    {{8, -25}, {0, -34}, {23, -37}, {-15, -23}, {-29, -30}, {39, -19}, {14.5f, -21}}};
Shape DrawParkWay();

// Tufts, wherever there is neither a house nor a way.
Shape DrawTufts();

// What a street is made of besides its pavement: kerbs, cool stones, and grass along its other side.
inline constexpr std::string_view kStreetStone = "#9EA3A8";
inline constexpr float kVerge = 2.2f;
Shape DrawKerbs(std::string_view verges);

// The meadows under snow, as the wind has left it: 0 to 1.
Shape DrawSnowField();
float Drift(const Vector3& at);

// Soft mounds, banks that the plough has left along the street, and where somebody went.
Shape DrawSnowDrifts();
void Footprints(Shape& all, const Vector3& from, const Vector3& to);

}  // namespace content::houses
