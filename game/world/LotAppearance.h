#pragma once
#include "data/HouseData.h"

namespace casmora {

struct Template;

// Gives a lot of the city's map the outside of a house: the pieces that it has, in their colours, run-down
// where it needs work.
void GenerateLotAppearance(const HouseDataInstance& house, Object& lot);

// The whole house on the lot of a city's map, in all its detail: as the player's record has it, or without
// one run-down, as those find it who visit it to buy it.
Object* BuildHouse(const Template& layout, Object& lot, const HouseDataInstance* record);

void SetRim(Object& object, const Color& color);  // the edges of all its parts glow
Color Pulsing(const Color& color);                // brighter and fainter as time goes by

}  // namespace casmora
