#pragma once
#include "contentbuilder/art/Shape.h"

namespace content {

Shape LibertyFigure();  // some 8 high, with her torch

}  // namespace content
