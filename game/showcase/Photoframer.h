#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Texture.h"

namespace casmora {

// The frames that the player has won for his showcase photos, and the one that he uses.
class Photoframer {
 public:
  static constexpr const char* TasteMakerFrameKey = "tastemakerFrame";

  // From the login or the answer to a vote. Without the key the player has no frames.
  void Initialize(const JSONObject& json);

  SpritePtr GetCurrentPhotoFrameSprite() const { return GetPhotoFrameSprite(currentFrame); }
  static SpritePtr GetPhotoFrameSprite(const std::string& name);  // null when there is none

  std::string currentFrame;
  std::vector<std::string> acquiredFrames;
};

}  // namespace casmora
