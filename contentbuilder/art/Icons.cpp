/*
 * Builds an icon as SVG text from a recipe and turns it into pixels. DrawIcon stacks glow, plate,
 * icons, badge and text in that order, and what comes later covers what came before. The icons
 * come from IconSets, which reads the packaged sets when it is made and puts our own things in as
 * embedded PNG pictures. Those pictures are kept in a cache that is shared by the whole program
 * and guarded by a mutex.
 */
#include "contentbuilder/art/Icons.h"

#include <fmt/format.h>

#include <cmath>
#include <map>
#include <mutex>
#include <vector>

#include "contentbuilder/art/Svg.h"
#include "contentbuilder/art/Things.h"
#include "engine/base/Math.h"
#include "engine/crypto/Encoding.h"

namespace content {
namespace {

constexpr struct {
  char letter;
  const char* file;
} kSets[] = {{'f', "@iconify-json/fluent-emoji-flat/icons.json"},
             {'g', "@iconify-json/game-icons/icons.json"}};

// A recipe may give one name or a list. A list needs at least one name, since DrawIcon looks at
// the first.
std::vector<std::string> Names(const Json& recipe) {
  const Json& icon = recipe.at("icon");
  if (icon.is_string()) return {icon.get<std::string>()};
  return icon.get<std::vector<std::string>>();
}

std::string Number(std::string_view text) {
  // Longer text gets smaller letters, counted in bytes: "5" has size 46, "12" has 40, "x100" has
  // 32. It ends at x = 122 and grows to the left.
  float size = text.size() < 2 ? 46 : text.size() < 3 ? 40 : text.size() < 5 ? 32 : 24;
  return fmt::format(
      R"(<text x="122" y="120" text-anchor="end" font-family="Quicksand" font-weight="700" font-size="{0}" )"
      R"(fill="#FFFFFF" stroke="#4A3728" stroke-width="7" paint-order="stroke" stroke-linejoin="round">{1}</text>)",
      size, text);
}

// From the back to the front, with each a little further down to the left.
std::string Row(const IconSets& sets, const std::vector<std::string>& icons, float inset,
                std::string_view color) {
  float room = 128 - 2 * inset;
  size_t count = icons.size();
  if (count == 1) return sets.Element(icons[0], inset, inset, room, color);
  // Several icons stand on a ring and overlap. Two of them in a room of 120 are 81.6 wide, with
  // their middles about 20 away from the centre.
  float size = room * (count == 2 ? 0.68f : count == 3 ? 0.6f : 0.52f);
  std::string row;
  // Runs backwards so that the first icon is drawn last and lies in front; at 2.3 radians it sits
  // lower left, as y points down in SVG.
  for (size_t i = count; i-- > 0;) {
    float angle = float(i) / float(count) * 6.283f + 2.3f, away = (room - size) / 2;
    float x = 64 - size / 2 + away * std::cos(angle) * 1.05f,
          y = 64 - size / 2 + away * std::sin(angle) * 1.05f;
    row += sets.Element(icons[i], x, y, size, color);
  }
  return row;
}

// A photographed thing as a link that holds it; each is photographed once.
std::string Picture(const std::string& thing) {
  static std::mutex mutex;
  static std::map<std::string, std::string> pictures;
  {
    // The lock is not held while a thing is drawn, so other threads can go on meanwhile. Two that
    // ask for the same new thing at once both draw it, and the later picture replaces the earlier
    // one.
    std::lock_guard lock(mutex);
    if (auto known = pictures.find(thing); known != pictures.end()) return known->second;
  }
  std::string picture =
      "data:image/png;base64," + engine::ToBase64(engine::EncodePng(DrawThing(thing, kThingSize)));
  std::lock_guard lock(mutex);
  return pictures[thing] = picture;
}

}  // namespace

IconSets::IconSets(const std::string& folder) : folder_(folder) {
  for (const auto& set : kSets) sets_[set.letter] = ReadJson(folder + "/" + set.file);
}

// Our own "o:" icons have no file in these sets, so asking for one throws.
std::string IconSets::FileOf(std::string_view icon) const {
  for (const auto& set : kSets) {
    if (icon.starts_with(set.letter)) return folder_ + "/" + set.file;
  }
  throw std::runtime_error("no icon set for " + std::string(icon));
}

std::string IconSets::Element(std::string_view icon, float x, float y, float size,
                              std::string_view color) const {
  if (icon.starts_with("o:")) {
    return fmt::format(R"(<image x="{}" y="{}" width="{}" height="{}" href="{}"/>)", x, y, size, size,
                       Picture(std::string(icon.substr(2))));
  }
  // An empty name becomes a blank, which is no set, and so ends in the same error as an unknown
  // icon.
  auto set = sets_.find(icon.empty() ? ' ' : icon[0]);
  std::string name(icon.size() > 2 ? icon.substr(2) : "");
  if (set == sets_.end() || !set->second.at("icons").contains(name))
    throw std::runtime_error("no icon " + std::string(icon));
  const Json& drawing = set->second.at("icons").at(name);
  // The size of the drawing itself comes first, then that of its set, then 16.
  auto Side = [&](const char* side) { return drawing.value(side, set->second.value(side, 16)); };
  // The colour reaches those parts of the drawing that are painted with currentColor; parts with a
  // fill of their own keep it.
  return fmt::format(R"(<svg x="{}" y="{}" width="{}" height="{}" viewBox="0 0 {} {}" color="{}">{}</svg>)",
                     x, y, size, size, Side("width"), Side("height"), color,
                     drawing.at("body").get<std::string>());
}

engine::Image DrawIcon(const IconSets& sets, const Json& recipe) {
  std::string body;
  auto Word = [&](const char* name) { return recipe.value(name, std::string()); };
  if (std::string glow = Word("glow"); !glow.empty()) {
    body +=
        fmt::format(R"(<radialGradient id="glow"><stop offset="0.35" stop-color="{0}" stop-opacity="0.95"/>)"
                    R"(<stop offset="1" stop-color="{0}" stop-opacity="0"/></radialGradient>)"
                    R"-(<circle cx="64" cy="64" r="64" fill="url(#glow)"/>)-",
                    glow);
  }
  std::string plate = Word("plate"), tint = Word("tint");
  if (!plate.empty()) {
    body += fmt::format(
        R"(<circle cx="64" cy="66" r="58" fill="#4A3728" fill-opacity="0.28"/>)"
        R"(<circle cx="64" cy="62" r="58" fill="{}"/>)"
        R"(<circle cx="64" cy="62" r="53" fill="none" stroke="#FFFFFF" stroke-opacity="0.35" stroke-width="4"/>)",
        plate);
  }
  // A tint wins; without one, icons are white on a plate and brown without a plate.
  std::string color = !tint.empty() ? tint : plate.empty() ? "#6B4F3A" : "#FFFFFF";
  bool own = Names(recipe)[0].starts_with("o:");  // their pictures have room around them already
  // The plate decides before the glow. An inset of 27 leaves 74 of the 128 units for the icons, 22
  // leaves 84, and 4 leaves 120.
  float inset = !plate.empty() ? 27 : !Word("glow").empty() ? 22 : own ? 0 : 4;
  body += Row(sets, Names(recipe), inset, color);
  if (std::string badge = Word("badge"); !badge.empty()) body += sets.Element(badge, 70, 70, 56, color);
  if (std::string text = Word("text"); !text.empty()) body += Number(text);
  int size = recipe.value("size", own ? kThingSize : 128);
  engine::Image image = DrawSvg(
      fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" )"
                  R"(viewBox="0 0 128 128">{}</svg>)",
                  body),
      size, size);
  if (std::string grey = Word("grey"); !grey.empty()) {
    engine::Color flat = engine::Color::Parse(grey).value_or(engine::Color{});
    // Four bytes a pixel: the colour is replaced and the fourth, the alpha, stays, which keeps the
    // outline and its soft edges.
    for (size_t i = 0; i < image.pixels.size(); i += 4) {
      image.pixels[i] = uint8_t(flat.r * 255);
      image.pixels[i + 1] = uint8_t(flat.g * 255);
      image.pixels[i + 2] = uint8_t(flat.b * 255);
    }
  }
  return image;
}

}  // namespace content
