// Furniture as from a toymaker: thick soft edges, much of it in the player's colour ("tint"), the rest cream,
// wood and one accent. It stands on the floor with its back to -z.
#pragma once
#include <vector>

#include "contentbuilder/Craft.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::furniture {

constexpr std::string_view kCream = "#FFF1DA", kOak = "#C08A55", kCoral = "#FF6F5E", kYellow = "#FFCB3D",
                           kTeal = "#1FB0A2", kBrass = "#D9AE55", kGunmetal = "#4A4F54";
// Nobody colours these.
constexpr std::string_view kIvory = "#F7F1E6", kBeech = "#B98152", kCoal = "#4A4643", kChrome = "#C9CED1";
constexpr std::string_view kPaleCoral = "#F7B9A8", kPaleYellow = "#FFDF8E", kPaleTeal = "#8FD0C4";

// ---- cupboards

struct Cupboard {
  float width, height, depth;
  int columns = 1, rows = 1;  // of doors or drawers
};
Shape DrawCupboard(const Cupboard& cupboard, const Craft& craft);
void AddBack(Shape& cupboard, const Vector3& low, const Vector3& high);  // of boards
Shape Dresser(const Craft& craft);
Shape Nightstand(const Craft& craft);
Shape Wardrobe(const Craft& craft);

// ---- tables and chairs

Shape Table(float width, float depth, float height, const Craft& craft);
Shape CoffeeTable(const Craft& craft);
Shape Chair(const Craft& craft);
Shape SmallChair(const Craft& craft);  // for children, painted all over
Shape Stools(const Craft& craft);
Shape Bench(const Craft& craft);

// ---- what else one needs

Shape Television(float width);
Shape TelevisionPicture(const Bounds& television);  // lies on its screen
Shape DryingRack();
Shape ClothesRail();
Shape Coats();
Shape Basket(bool tall, const Craft& craft);
Shape Towels();
Shape Bottles(const Craft& craft);  // on a stool
Shape ToyChest();
Shape UmbrellaStand();
Shape LeafyPlant(float height, std::string_view pot);

// ---- parts

float FootOf(Craft::Legs legs);  // how high it usually stands
// Below a piece, `x` and `z` from its middle.
void Legs(Shape& shape, Craft::Legs legs, float x, float z, float height, float thick);
void Wheels(Shape& shape, float x, float z, float height);  // of iron
// Rods through some points.
void Rods(Shape& shape, std::string_view color, const std::vector<Vector3>& way, float thick);
// Round, and as thick at each point as said.
void Tube(Shape& shape, const std::vector<Vector3>& way, const std::vector<float>& radii, int sides = 6);
// Lies or stands askew: cushions, books, blankets.
void Lay(Shape& shape, std::string_view color, const Vector3& size, const Vector3& at, const Vector3& turn,
         float round = 0.05f);
void PileBooks(Shape& shape, const Vector3& at);

// ---- finishes

Shape Smooth(Shape shape);              // soft boxes lose their edges
Shape Upholstered(const Shape& piece);  // the same, with finer threads than those of rugs
// Mirrors windows, as china does: all of it, or just what is of brass and steel.
Shape Glazed(Shape shape);
Shape Polished(const Shape& shape);
// What hangs on a wall, looking towards +z, loses its back: so it vanishes with its wall when one looks over
// that. A larger `least` takes the sides as well.
Shape WithoutBack(const Shape& shape, float least = -0.05f);
void TurnGrain(Part& wood);  // upright: it runs along the boards of what is tall

}  // namespace content::furniture
