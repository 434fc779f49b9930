#pragma once
#include "contentbuilder/art/shapes/Shape.h"

namespace content::landmarks {

Shape LibertyFigure();  // some 8 high, with her torch

}  // namespace content::landmarks
