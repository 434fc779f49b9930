// People from head to foot who come near: parts from which the game puts together whoever has bought a house.
// They have the hosts' faces, hair and clothes, and all fit each other.
#pragma once
#include "contentbuilder/art/people/Clothes.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::people {

// Lips are hardly redder than the skin, and there is white on both sides of an iris, however large the eye.
void MakeUp(Bust& b);

Shape OnFigure(Bust& part, int triangles);  // what belongs to a head
Shape DrawFigureBody(bool woman, Clothes wear, const char* color);
// Of a left arm, upright from its shoulder.
Shape DrawFigureSleeve(bool woman, Clothes wear, const char* color);
Shape DrawFigureHand(const char* skin);

}  // namespace content::people
