// The square in the middle of each city, and what is still free of it.
#pragma once
#include <bitset>
#include <optional>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Prefab.h"

namespace content::towns {

Prefab Landmarks(const City& city);  // all that stands there for good

Prefab Path(const std::string& name, const std::vector<Vector3>& points);  // for what moves by itself

inline constexpr Vector3 kGoldenHouse{76, 0, 0};  // which events add

// Beds of flowers lie on both sides of every other path.
inline constexpr Vector2 kFlowerBed{4, 1.3f};  // their size
std::vector<Vector2> FlowerBeds(const City& city);

// Nothing stands before the landmark, unless it is too small to hide it.
class Square {
 public:
  explicit Square(const City& city, bool hidesSight = false);

  // The free place nearest to this one; from now on it is taken.
  std::optional<Vector2> Take(const Vector2& wish, float radius);

 private:
  static constexpr int kWidth = 336, kDepth = 52;  // cells of half a unit

  void Block(const Area& area);
  void Block(const Prefab& thing, const Matrix& placement);
  bool IsFree(const Vector2& at, float radius) const;

  std::bitset<size_t(kWidth) * kDepth> taken_;
};

}  // namespace content::towns
