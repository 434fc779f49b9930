/*
 * Reads the player's photo frames out of a JSON answer, replacing those held before, and looks up
 * frame sprites by lower-case name.
 */
#include "showcase/Photoframer.h"

#include "hub/Pictures.h"

namespace casmora {

void Photoframer::Initialize(const JSONObject& json) {
  JSONObject frames = json.Object(TasteMakerFrameKey);
  currentFrame = frames.Text("currentFrame");
  acquiredFrames = frames.Get<std::vector<std::string>>("acquiredFrames");
}

SpritePtr Photoframer::GetPhotoFrameSprite(const std::string& name) {
  return name.empty() ? nullptr : Pictures::GetPhotoFrames(ToLower(name));
}

}  // namespace casmora
