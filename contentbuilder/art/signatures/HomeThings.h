// What makes furnished rooms a home, beside their furniture. Players neither count nor colour it.
#pragma once
#include <string_view>

#include "contentbuilder/Craft.h"
#include "contentbuilder/art/furniture/RoomShell.h"

namespace content::signatures {

Shape Painted(const Shape& shape, std::string_view color);  // furniture of one colour

// ---- on floors

Shape FloorRug(float width, float depth, std::string_view color, Craft::Rug pattern = Craft::Rug::Diamonds);
Shape RingTower();  // a toy: rings on a stick, the largest below
Shape Castle();     // built of large blocks this morning, and not yet knocked over
Shape Tent();
Shape TowelBench();
Shape BreakfastTable();
Shape Groceries();  // just brought from the market
Shape Console();    // keys, letters and flowers lie on it
Shape ShoeRack();   // somebody has just come home from school
Shape BasketOfBlankets();
Shape Knitting();                    // for long evenings by the fire
Shape Pouf(std::string_view color);  // so low that nothing is hidden behind it
Shape Ottoman();                     // lower than the bed that it stands before

// ---- on shelves and tables

Shape Sunflowers();  // from the garden, in an old jug
Shape Books(float length, unsigned seed);

// ---- on walls, looking towards +z

// On the wall that one looks at, unless there is a window; `along` runs from the outer to the inner wall.
void Hang(Shape& shape, const Shape& thing, const furniture::RoomShell& shell, float along, float height);

struct Frame {
  float width, height;
  std::string_view rim, ground, mark;
};
Shape Picture(const Frame& frame);  // upright ones show flowers, others a sun over hills
Shape Gallery(std::string_view ground, std::string_view accent);  // of those who live there, over the years
Shape Clock();                                                    // it is always noon in kitchens
Shape JarShelf(float width);
Shape DishShelf(float width);  // what one eats from every day, and herbs
Shape Bunting(float width);    // little flags on a string
Shape WallLamp();              // with a warm light on the wall behind it
Shape ConsoleGlow();           // of the lamp that stands on the console

}  // namespace content::signatures
