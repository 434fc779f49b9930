// Who sells in the partner's shop, and who buys there: facing +z, with their feet at 0.
#pragma once
#include "contentbuilder/art/Shape.h"

namespace content {

Shape DrawSeller();    // waves at whoever comes in, and has no legs behind her counter
Shape DrawCustomer();  // has both hands at the sides of something 0.44 wide

}  // namespace content
