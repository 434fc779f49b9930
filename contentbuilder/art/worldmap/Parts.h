// A map of the world as it lies on a table: a painted ground, and small models on it.
#pragma once
#include <map>
#include <string>
#include <vector>

#include "contentbuilder/Lists.h"
#include "contentbuilder/art/shapes/Shape.h"
#include "engine/render/Image.h"

namespace content::worldmap {

inline constexpr int kWidth = 3200, kHeight = 1800;  // on its canvas
// On the paper, places are counted in half of that, from the upper left.
inline constexpr int kPaperWidth = kWidth / 2, kPaperHeight = kHeight / 2;
inline constexpr float kSea = 0.06f;  // more of it on each side of the picture, as a share of the map

std::vector<std::string> Names();
std::vector<const City*> CitiesOn(const Lists& lists, const std::string& map);
Vector2 OnPaper(const City& city);

inline const Vector2 kPark{110, 66};  // half as wide and deep as that of each town, on the paper

struct Spot {
  Vector2 at;
  unsigned seed;
  const City* nearest;
  float radius = 0;  // that nothing else stands in
};

// What is where. Nothing stands on anything else.
struct Layout {
  std::vector<std::vector<Vector2>> coasts, rivers;
  std::vector<Spot> homes, peaks, rocks, hills, lakes, trees, boats;
};
Layout LayOut(const std::string& map, const std::vector<const City*>& cities);
std::vector<std::vector<Vector2>> Roads(const std::vector<const City*>& cities);

engine::Image Paint(const Layout& layout, const std::vector<const City*>& cities, int width, int height);
// White on black, as much of the paper as lies in this area.
engine::Image PaintLand(const Layout& layout, const engine::Rect& area, int width, int height);
Color ToneOf(const City& city);  // of the land around it

// As seen from so high above.
inline constexpr float kPitch = 46;
inline constexpr float kModelUnit = 10;  // of the paper, for one of the models'

// How the land rises from the sea.
class Relief {
 public:
  explicit Relief(const Layout& layout);

  Vector3 FootAt(Vector2 at) const;  // of a model
  Shape Ground(std::string_view color) const;
  // The painted paper lies on it.
  engine::Image Seen(const engine::Image& painted) const;

 private:
  float HeightAt(Vector2 at) const { return Between(heights_, at); }
  static float Between(const std::vector<float>& values, Vector2 at);
  Color Cover(const Color& painted, Vector2 at) const;

  std::vector<float> heights_, shallows_;  // the latter 1 far inland, 0 far out
};

Shape Peak(const Spot& spot);
Shape Rocks(const Spot& spot);  // of the desert
Shape Hills(const Spot& spot);
Shape Dwelling(const City& city, const std::string& style, unsigned number);
Shape Models(const Layout& layout, const std::vector<const City*>& cities, const Relief& relief);

}  // namespace content::worldmap
