#pragma once
#include <map>
#include <string>

#include "core/Engine.h"
#include "engine/ui/UIImage.h"

namespace casmora {

// The faces of the player's friends, each fetched once.
class FriendAvatars : public Component {
 public:
  // Gives a known face at once. Another one comes from the address, and then appears on the image.
  SpritePtr GetFriendAvatar(const std::string& playerId, Ref<UIImage> image = {},
                            const std::string& address = "");

  // What the social network tells about a friend: {"id", "picture": {"data": {"url"}}}.
  void SetFriendProfilePic(const JSONObject& friendInfo);
  std::map<std::string, std::string> friends;  // player ids, by their ids in the network

 private:
  std::map<std::string, SpritePtr> faces_;  // by player id
};

}  // namespace casmora
