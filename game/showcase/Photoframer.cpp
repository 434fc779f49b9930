#include "showcase/Photoframer.h"

#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"

namespace casmora {

void Photoframer::Initialize(const JSONObject& json) {
  JSONObject frames = json.Object(TasteMakerFrameKey);
  currentFrame = frames.Text("currentFrame");
  acquiredFrames = frames.Get<std::vector<std::string>>("acquiredFrames");
}

SpritePtr Photoframer::GetPhotoFrameSprite(const std::string& name) {
  return name.empty() ? nullptr : ManagerScript::S()->assetManager->GetPhotoFrames(ToLower(name));
}

}  // namespace casmora
