// What is found in a house that nobody has lived in for long: tired and dusty, never disgusting.
#pragma once
#include <array>
#include <string_view>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::furniture {

inline constexpr std::array<std::string_view, 2> kGreyWood = {"#A5886A", "#8F7257"};

Shape Bucket();  // below the leak
Shape LooseBoards();
Shape FallenCeiling();  // and the chair that it hit
Shape FallenBath();     // from upstairs, as full as it was
Shape FadedRug();
Shape TornPaperStrips();
Shape OldBox();
Shape Sweepings();        // and the broom that somebody left beside them
Shape FloorWeeds();       // that have found a gap
Shape BrokenFloor();      // around its middle, so wide: 0.9
Shape SplitPlanks();      // that stick up from it
Shape LeaningCupboard();  // looks towards +z; somebody still waits in it
Shape SheetedArmchair();
Shape SheetedTable();
Shape OldMattress();
Shape DirtyDishes();  // on a counter
Shape RubberDuck();
Shape Puddle();  // where it swims
// Half of them have come off the wall. Reaches along x, and looks towards +z.
Shape BrokenTiles(float width, unsigned seed);
Shape ForgottenLaundry();
Shape UnreadLetters();

// Across a corner below the ceiling, so wide to each side; looks towards +z and hangs down from its upper
// edge.
Shape Cobweb(float reach);

}  // namespace content::furniture
