#pragma once
#include <map>
#include <string>

#include "core/Engine.h"
#include "engine/render/Image.h"
#include "engine/render/Texture.h"

namespace casmora {

// Takes pictures of single pieces, far below the scene. Sits beside a camera that is switched off.
class SnapshotCamera : public Component {
 public:
  Image TakePrefabSnapshot(const Object& model, int size);  // on a clear ground
  TexturePtr PictureOf(const Object& model);                // small, and taken once for each name

  struct Framing {
    int maxWidth = 0, height = 0;  // in pixels; it is as high unless it would become too wide
    float tilt = 0, turn = 0;      // degrees, beside the usual ones
    bool keepsSide = false;        // deep things are shown from their long side otherwise
  };
  // As an icon. Throws when nothing of it can be seen.
  Image FocusAndTakeSnapshot(const Object& model, int size, const Framing& framing);

 private:
  std::map<std::string, TexturePtr> pictures_;
};

}  // namespace casmora
