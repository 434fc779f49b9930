#include "hub/WebPicture.h"

#include "engine/net/Http.h"

namespace casmora {
namespace {

SpritePtr Decode(const HttpAnswer& answer) {
  if (!answer.IsSuccess()) throw std::runtime_error(answer.error);
  return WholePicture(std::make_shared<Texture>(DecodeImage(answer.body)));
}

}  // namespace

SpritePtr WholePicture(TexturePtr texture) {
  const Rect whole{0, 0, static_cast<float>(texture->Width()), static_cast<float>(texture->Height())};
  return std::make_shared<Sprite>(Sprite{.texture = std::move(texture), .area = whole});
}

void FetchPicture(const std::string& address, std::function<void(SpritePtr)> then) {
  Http::Get(address, [address, then = std::move(then)](const HttpAnswer& answer) {
    SpritePtr picture;
    try {
      picture = Decode(answer);
    } catch (const std::exception& error) {
      log::Error("Failed to download the picture {}: {}", address, error.what());
    }
    then(picture);
  });
}

}  // namespace casmora
