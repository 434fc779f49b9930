// What the homes of all cities are put together from; each is seen from above and costs few triangles.
#pragma once
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "contentbuilder/art/shapes/Building.h"

namespace content::homes {

using Colors = std::vector<std::string_view>;
std::string_view Pick(const Colors& colors, int number);

using Draw = std::function<Shape(int number, bool isFar)>;
using Kinds = std::map<std::string, Draw>;
Kinds Terraces();    // in a row
Kinds Cottages();    // alone in their gardens
Kinds LocalHomes();  // as only one land builds them

inline constexpr std::string_view kCream = "#FFF3DC", kStone = "#D9C7AC", kGreen = "#5F9E4A",
                                  kBrick = "#D07558";
inline constexpr float kStorey = 2.7f;

// The texture takes that colour, and all else that is drawn keeps its own.
void Colored(Shape& home, std::string_view material, std::string_view color,
             const std::function<void(Shape&)>& draw);

void Walls(Shape& home, std::string_view material, std::string_view color, const Vector3& low,
           const Vector3& high);
void Box(Shape& home, std::string_view color, const Vector3& low, const Vector3& high);  // without its floor

struct Cover {
  std::string_view tiles, color, wall, wallColor;  // materials, and what is painted on them
};
void AddRoof(Shape& home, const Cover& cover, Roof roof);
void AddCurvedRoof(Shape& home, std::string_view color, std::string_view trim, const Area& area, float eave,
                   float rise, float overhang);

struct Sash {
  float wide = 1.15f, high = 1.55f;
  std::string_view frame = kCream, shutters = "";
};
// On a wall that looks out that way, with its lower edge at the place.
void Glaze(Shape& home, const Vector3& at, float turn, const Sash& sash, bool isFar);
// Side by side along a wall whose middle is there; one may be left out.
void GlazeRow(Shape& home, const Vector3& middle, float turn, float length, int count, const Sash& sash,
              bool isFar, int without = -1);

void Door(Shape& home, const Vector3& foot, std::string_view color, bool isFar,
          std::string_view frame = kCream);
void Flue(Shape& home, const Vector3& foot, float high, bool isFar, std::string_view color = kBrick,
          int pots = 2);

}  // namespace content::homes
