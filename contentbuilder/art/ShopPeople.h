// Who sells in the partner's shop, and who buys there. Nobody walks around them: they stand there as pictures.
#pragma once
#include "engine/render/Image.h"

namespace content {

struct Portrait {
  engine::Image picture;
  float width, bottom, top;  // metres; the middle of its feet is at 0
};

Portrait DrawSeller();    // has no legs behind her counter
Portrait DrawCustomer();  // carries a present

}  // namespace content
