#pragma once
#include "core/Engine.h"
#include "engine/render/Image.h"

namespace casmora {

// Takes pictures of single pieces, far below the scene. Sits beside a camera that is switched off.
class SnapshotCamera : public Component {
 public:
  Image TakePrefabSnapshot(const Object& model, int size);  // on a clear ground
};

}  // namespace casmora
