// Who sells in the partner's shop, and who buys there. Nobody walks around them: they stand there as
// pictures.
#pragma once
#include "engine/base/Math.h"
#include "engine/render/Image.h"

namespace content::people {

class Bust;

struct Portrait {
  engine::Image picture;
  float width, bottom, top;  // metres; the middle of its feet is at 0
};

// From a shoulder to an open hand. The elbow tells on which side.
void AddArm(Bust&, const char* skin, const char* cloth, const char* cuff, const engine::Vector3& elbow,
            const engine::Vector3& wrist);

Portrait DrawSeller();    // has no legs behind her counter
Portrait DrawCustomer();  // carries a present

}  // namespace content::people
