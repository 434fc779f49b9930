// Green things, soft and round as in a picture book.
#pragma once
#include <string_view>
#include <vector>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::land {

// Kinds: oak, maple, poplar, pine, snowPine, cypress, palm, acacia, blossom, birch, cactus. About 4 to 8
// high. On a map a detail of 5 will do, from afar 6, and before the sky 12 looks full of leaves.
Shape Tree(std::string_view kind, unsigned seed, int detail = 8);
// Of "tree_oak_0" and all others in towns.
constexpr unsigned SeedInTown(size_t shape) {
  return unsigned(shape) * 7 + 1;
}
inline constexpr std::string_view kHazyLeaf = "#8CCB98";  // far behind others
std::vector<std::string_view> LeafColors();               // of all that have a round crown
void PaintLeaves(engine::Image& palette);                 // cooler in the shade, warmer in the sun

Shape Bush(unsigned seed, float size = 1, std::string_view color = "#6CA552");
Shape Flowers(unsigned seed, float width, float depth);                       // a low bed of them
void AddPoinsettia(Shape& shape, const Vector3& at, float size, float turn);  // one red star
Shape WinterBed(unsigned seed, float width, float depth);                     // the same while they sleep
Shape FlowersFromAfar(unsigned seed, float width, float depth);  // of one colour, with few triangles
Shape Hedge(float length, float height = 0.9f);
// Cut straight, with round edges.
Shape TrimmedHedge(float length, float height);
Shape Weeds(unsigned seed, float size = 1);
enum class Wild { Grass, Dandelion, Poppy, Daisy };
void AddWildPlant(Shape& leaves, Shape& blossoms, const Vector3& at, float tall, Wild kind, unsigned seed);
Shape PottedPlant(unsigned seed, float height = 1.1f);

// What grows in groups, from its middle. Blossoms are drawn apart, since winter takes them.
void AddLavender(Shape& leaves, Shape& blossoms, const Vector3& at, const Vector3& radii, unsigned seed);
// In full bloom, some with tall spires of flowers behind them.
void AddHydrangea(Shape& leaves, Shape& blossoms, const Vector3& at, float size, unsigned seed);
// Round, with large simple flowers. Some have two smaller cushions beside them.
Shape FlowerBush(unsigned seed, const Vector3& radii, bool isLarge);
void AddFlowerTree(Shape& leaves, Shape& blossoms, const Vector3& at, float height, unsigned seed);
void AddUrn(Shape& leaves, Shape& blossoms, const Vector3& at, unsigned seed);

}  // namespace content::land
