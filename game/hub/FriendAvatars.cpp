/*
 * Keeps friends' faces by player id, puts them on images and fetches those it lacks.
 */
#include "hub/FriendAvatars.h"

#include "hub/WebPicture.h"

namespace casmora {

SpritePtr FriendAvatars::GetFriendAvatar(const std::string& playerId, Ref<UIImage> image,
                                         const std::string& address) {
  if (auto face = faces_.find(playerId); face != faces_.end()) {
    if (image) image->SetSprite(face->second);
    return face->second;
  }
  if (address.empty()) return nullptr;
  // The component or the image may be gone by the time the picture comes. A failed fetch stores
  // nothing, so a later call tries again.
  FetchPicture(address, [self = Ref(this), playerId, image](const SpritePtr& face) {
    if (!self || !face) return;
    self->faces_[playerId] = face;
    if (image) image->SetSprite(face);
  });
  return nullptr;
}

void FriendAvatars::SetFriendProfilePic(const JSONObject& friendInfo) {
  auto player = friends.find(friendInfo.Text("id"));
  std::string address = friendInfo.Object("picture").Object("data").Text("url");
  // No image is given: this just fetches the face ahead.
  if (player != friends.end()) GetFriendAvatar(player->second, {}, address);
}

}  // namespace casmora
