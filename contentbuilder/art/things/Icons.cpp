/*
 * Turns a recipe into the picture of an icon. Most icons are put together as an SVG on a square of
 * 128 units, from back to front: glow, plate, the row of things, badge and text. Things enter it
 * as embedded PNG links, which are kept after the first use, since one thing may serve many icons.
 * Two kinds of recipe leave early and never reach the SVG: "whole" and "teal".
 */
#include "contentbuilder/art/things/Icons.h"

#include <fmt/format.h>

#include <cmath>

#include "contentbuilder/art/paint/Svg.h"
#include "contentbuilder/art/shapes/Once.h"
#include "contentbuilder/art/things/Things.h"
#include "engine/base/Math.h"
#include "engine/crypto/Encoding.h"

namespace content::things {
namespace {

// Lets a recipe name one thing or a list; one name becomes a list of one. A recipe without "icon",
// or with another type there, throws.
std::vector<std::string> Row(const Json& recipe) {
  const Json& icon = recipe.at("icon");
  if (icon.is_string()) return {icon.get<std::string>()};
  return icon.get<std::vector<std::string>>();
}

std::string Number(std::string_view text) {
  // Longer text gets smaller type: 46 for one character, 40 for two, 32 for three or four, 24
  // beyond. It counts bytes, so a character outside ASCII counts more than once. The text ends at
  // x 122 and grows to the left.
  float size = text.size() < 2 ? 46 : text.size() < 3 ? 40 : text.size() < 5 ? 32 : 24;
  return fmt::format(
      R"(<text x="122" y="120" text-anchor="end" font-family="Quicksand" font-weight="700" font-size="{0}" )"
      R"(fill="#FFFFFF" stroke="#4A3728" stroke-width="7" paint-order="stroke" stroke-linejoin="round">{1}</text>)",
      size, text);
}

// From the back to the front, with each a little further down to the left.
std::string DrawRow(const std::vector<std::string>& things, float inset) {
  const float room = 128 - 2 * inset;
  const size_t count = things.size();
  if (count == 1) return ThingElement(things[0], inset, inset, room);
  // Two things without an inset are 128 * 0.68 = 87 units large, with their middles on a circle of
  // about 20 around the centre. An empty list passes through here and gives an empty row.
  const float size = room * (count == 2 ? 0.68f : count == 3 ? 0.6f : 0.52f), away = (room - size) / 2;
  std::string row;
  // Counts down because later elements cover earlier ones, so the first thing ends up in front.
  // The test comes before the decrement takes effect, which stops the unsigned index at 0.
  for (size_t i = count; i-- > 0;) {
    // The first thing is at 2.3 radians, and as y points down in an SVG, that is the lower left.
    float angle = float(i) / float(count) * 6.283f + 2.3f;
    row += ThingElement(things[i], 64 - size / 2 + away * std::cos(angle) * 1.05f,
                        64 - size / 2 + away * std::sin(angle) * 1.05f, size);
  }
  return row;
}

}  // namespace

const std::string& ThingLink(const std::string& thing) {
  // Static, since callers get a reference into it that has to outlive the call.
  static Once<std::string, std::string> links;
  return links.Get(thing, [&] { return "data:image/png;base64," + engine::ToBase64(ThingPicture(thing)); });
}

std::string ThingElement(const std::string& thing, float x, float y, float size) {
  return fmt::format(R"(<image x="{}" y="{}" width="{}" height="{}" href="{}"/>)", x, y, size, size,
                     ThingLink(thing));
}

engine::Image DrawIcon(const Json& recipe) {
  // Returns the thing as drawn; size, plate, badge and the rest have no effect then. "icon" has to
  // be a single name here, as it does for "teal".
  if (recipe.value("whole", false)) return DrawThing(recipe.at("icon"));
  const int size = recipe.value("size", kThingSize);
  auto Word = [&](const char* name) { return recipe.value(name, std::string()); };
  if (const float half = recipe.value("teal", 0.f); half > 0)
    return DrawInTeal(recipe.at("icon"), half, size);
  std::string body;
  const std::string glow = Word("glow"), plate = Word("plate");
  // The last piece needs its own delimiter: the text url(#glow)" would end an ordinary raw string.
  if (!glow.empty())
    body +=
        fmt::format(R"(<radialGradient id="glow"><stop offset="0.35" stop-color="{0}" stop-opacity="0.95"/>)"
                    R"(<stop offset="1" stop-color="{0}" stop-opacity="0"/></radialGradient>)"
                    R"-(<circle cx="64" cy="64" r="64" fill="url(#glow)"/>)-",
                    glow);
  if (!plate.empty())
    body += fmt::format(
        R"(<circle cx="64" cy="66" r="58" fill="#4A3728" fill-opacity="0.28"/>)"
        R"(<circle cx="64" cy="62" r="58" fill="{}"/>)"
        R"(<circle cx="64" cy="62" r="53" fill="none" stroke="#FFFFFF" stroke-opacity="0.35" stroke-width="4"/>)",
        plate);
  // With a plate the row gets 128 - 2 * 27 = 74 units, whose corners still lie within the plate's
  // radius of 58. A plate goes before a glow when a recipe has both.
  body += DrawRow(Row(recipe), !plate.empty() ? 27 : !glow.empty() ? 22 : 0);
  if (std::string badge = Word("badge"); !badge.empty()) body += ThingElement(badge, 70, 70, 56);
  if (std::string text = Word("text"); !text.empty()) body += Number(text);
  return DrawSvg(
      fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128">{}</svg>)", body), size,
      size);
}

}  // namespace content::things
