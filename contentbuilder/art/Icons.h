#pragma once
#include <map>
#include <string>
#include <string_view>

#include "contentbuilder/Files.h"
#include "engine/render/Image.h"

namespace content {

// Icons by name: "o:heart" is our own (Things.h), "f:red-heart" of the packaged coloured set,
// "g:paint-roller" of the one-colour set.
class IconSets {
 public:
  explicit IconSets(const std::string& folder);  // of the npm packages

  // An <svg> element that shows the icon in a square. Icons of one colour take the given one.
  std::string Element(std::string_view icon, float x, float y, float size,
                      std::string_view color = "#FFFFFF") const;

  std::string FileOf(std::string_view icon) const;

 private:
  std::string folder_;
  std::map<char, Json> sets_;
};

// Draws one entry of content/recipes/icons.json. Its words, all but "icon" as wanted:
//   icon    an icon, or a list that is laid out side by side, the first in front
//   plate   colour of a round plate below; icons of one colour are then white on it
//   tint    colour of icons of one colour
//   badge   a small second icon, lower right
//   text    a word or number, lower right
//   glow    colour of a soft light behind
//   grey    a silhouette in this colour
//   size    pixels; 256 for our own icons, else 128
engine::Image DrawIcon(const IconSets& sets, const Json& recipe);

}  // namespace content
