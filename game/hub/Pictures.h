#pragma once
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/render/Texture.h"

// The content's pictures by name; null when there is none.
namespace casmora::Pictures {

using Sprites = std::map<std::string, engine::SpritePtr, std::less<>>;

// Small ones, all at hand.
const Sprites& Images();
const Sprites& Emojis();
const Sprites& Avatars();
const Sprites& GuildInsignias();
const Sprites& WorldFlags();

// Large ones, read when they are asked for.
engine::SpritePtr GetLargeImages(std::string_view name);
engine::SpritePtr GetTechTreeIcons(std::string_view name);
engine::SpritePtr GetAnnouncementSprites(std::string_view name);
engine::SpritePtr GetPostcards(std::string_view name);
engine::SpritePtr GetPhotoFrames(std::string_view name);
engine::SpritePtr GetHouseRushImages(std::string_view name);
std::vector<engine::SpritePtr> GetHouseRushIcons(std::string_view prefix);

}  // namespace casmora::Pictures
