// Who sells in the partner's shop, and who buys there. Nobody walks around them: they stand there as
// pictures.
#pragma once
#include "contentbuilder/art/Bust.h"

namespace content {

struct Portrait {
  engine::Image picture;
  float width, bottom, top;  // metres; the middle of its feet is at 0
};

// From a shoulder to an open hand. The elbow tells on which side.
void AddArm(Bust&, const char* skin, const char* cloth, const char* cuff, const Vector3& elbow,
            const Vector3& wrist);

Portrait DrawSeller();    // has no legs behind her counter
Portrait DrawCustomer();  // carries a present

}  // namespace content
