#include <fmt/format.h>

#include <array>
#include <map>

#include "contentbuilder/art/Lands.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Svg.h"
#include "contentbuilder/art/WorldMap.h"

namespace content::worldmap {
namespace {

// A soft line through all points.
std::string Curve(const std::vector<Vector2>& points, bool isClosed) {
  const size_t count = points.size();
  auto Point = [&](size_t i) {  // counts from one before the first
    if (isClosed) return points[(i + count - 1) % count];
    return points[std::clamp<size_t>(i, 1, count) - 1];
  };
  std::string path = fmt::format("M{:.0f} {:.0f}", points[0].x, points[0].y);
  for (size_t i = 1; i <= (isClosed ? count : count - 1); ++i) {
    const Vector2 a = Point(i), b = Point(i + 1), first = a + (b - Point(i - 1)) / 6,
                  second = b - (Point(i + 2) - a) / 6;
    path += fmt::format(" C{:.0f} {:.0f} {:.0f} {:.0f} {:.0f} {:.0f}", first.x, first.y, second.x, second.y,
                        b.x, b.y);
  }
  return isClosed ? path + "Z" : path;
}

// What grows there, in more than its real colour, so that one land is told from the next.
std::string_view ToneOf(const Land& land) {
  static const std::map<std::string_view, std::string_view> tones = {
      {"prairie", "#B9CF6E"}, {"plains", "#E6CD72"},   {"desert", "#EBC08A"}, {"mountains", "#8DBB7E"},
      {"forest", "#74B06A"},  {"coast", "#C7D77C"},    {"palms", "#D3DD84"},  {"riviera", "#D9D184"},
      {"fjord", "#7DB27A"},   {"snowland", "#BFD9B4"}, {"danube", "#B5CE6C"}, {"british", "#86C064"}};
  const auto tone = tones.find(land.name);
  return tone == tones.end() ? std::string_view(land.ground) : tone->second;
}

std::string Regions(const std::vector<const City*>& cities) {
  std::string drawn;
  for (const City* city : cities) {
    const Vector2 place = OnPaper(*city);
    drawn += fmt::format(
        R"-(<radialGradient id="{0}"><stop offset="0.35" stop-color="{1}"/><stop offset="1" stop-color="{1}" stop-opacity="0"/></radialGradient><circle cx="{2:.0f}" cy="{3:.0f}" r="280" fill="url(#{0})"/>)-",
        city->key, ToneOf(LandNamed(city->land)), place.x, place.y);
  }
  return drawn;
}

// Hills between the cities, lit from the upper left, and woods that darken the ground below their trees.
std::string Relief(const Layout& layout, const std::vector<const City*>& cities) {
  std::string lit, dim, woods;
  for (unsigned i = 0; i < 260; ++i) {
    const Vector2 at{Noise::Random(i, 55) * kPaperWidth, Noise::Random(i, 56) * kPaperHeight};
    const float wide = 30 + 38 * Noise::Random(i, 57);
    constexpr float town = 105;
    if (std::ranges::any_of(cities, [&](const City* city) { return (OnPaper(*city) - at).Length() < town; }))
      continue;
    auto Side = [&](float away) {
      return fmt::format(R"-(<ellipse cx="{:.0f}" cy="{:.0f}" rx="{:.0f}" ry="{:.0f}"/>)-",
                         at.x + away * wide, at.y + away * wide * 0.7f, wide * 0.8f, wide * 0.42f);
    };
    lit += Side(-0.2f), dim += Side(0.32f);
  }
  for (const Spot& tree : layout.trees)
    woods += fmt::format(R"-(<ellipse cx="{:.0f}" cy="{:.0f}" rx="21" ry="15"/>)-", tree.at.x, tree.at.y);
  return fmt::format(
      R"-(<filter id="soft" filterUnits="userSpaceOnUse" x="0" y="0" width="{}" height="{}"><feGaussianBlur stdDeviation="7"/></filter><g filter="url(#soft)"><g fill="#2F6B48" fill-opacity=".34">{}</g><g fill="#FFF6B0" fill-opacity=".42">{}</g><g fill="#2E7040" fill-opacity=".3">{}</g></g>)-",
      kPaperWidth, kPaperHeight, dim, lit, woods);
}

// Tufts of grass, and a few flowers.
std::string Meadows() {
  std::string drawn;
  for (unsigned i = 0; i < 620; ++i) {
    const float x = Noise::Random(i, 51) * kPaperWidth, y = Noise::Random(i, 52) * kPaperHeight;
    if (i % 3)
      drawn += fmt::format(R"-(<path d="M{:.0f} {:.0f} l-4 -6 m4 6 v-9 m0 9 l4 -6" class="tuft"/>)-", x, y);
    else
      for (const Vector2& at : {Vector2{-6, 2}, {1, -3}, {7, 3}})
        drawn += fmt::format(R"-(<circle cx="{:.0f}" cy="{:.0f}" r="2" fill="{}"/>)-", x + at.x, y + at.y,
                             i % 2 ? "#FFF6D8" : "#FFD95A");
  }
  return drawn;
}

std::string Strokes(const std::vector<std::vector<Vector2>>& lines, std::string_view look) {
  std::string drawn;
  for (const auto& line : lines)
    drawn +=
        fmt::format(R"-(<path d="{}" fill="none" stroke-linecap="round" {}/>)-", Curve(line, false), look);
  return drawn;
}

// Fields with their furrows, as seen from above at a slant.
std::string Farm(const Spot& spot) {
  constexpr std::array<const char*, 6> crops = {"#F0CB5C", "#C3D66B", "#7FB84F",
                                                "#F6E29A", "#C78F5A", "#A7CC62"};
  constexpr float gap = 2.5f;
  const unsigned seed = spot.seed, columns = 2 + seed % 2, rows = 2 - seed / 2 % 2 * (columns - 2);
  const float wide = 72.f / float(columns), deep = 70.f / float(rows);
  std::string farm = fmt::format(R"-(<g transform="translate({:.0f} {:.0f}) scale(1 0.66) rotate({:.0f})">)-",
                                 spot.at.x, spot.at.y, 15 + 55 * Noise::Random(seed, 41));
  for (unsigned i = 0; i < columns * rows; ++i) {
    const float x = float(i % columns) * (wide + gap) - 38, y = float(i / columns) * (deep + gap) - 36;
    farm += fmt::format(R"-(<rect x="{}" y="{}" width="{}" height="{}" rx="6" fill="{}"/>)-", x, y, wide,
                        deep, crops[(seed + i * (1 + seed % 5)) % crops.size()]);
    const bool isAcross = (i + seed) % 2;
    for (float row = 7; row < (isAcross ? deep : wide) - 3; row += 8)
      farm += isAcross ? fmt::format(R"-(<path d="M{} {} h{}" class="furrow"/>)-", x + 5, y + row, wide - 10)
                       : fmt::format(R"-(<path d="M{} {} v{}" class="furrow"/>)-", x + row, y + 5, deep - 10);
  }
  return farm + "</g>";
}

std::string Lake(const Spot& spot) {
  std::string lake;
  for (const auto& [grown, color] : {std::pair{7.f, "#F3E4B4"}, {3.f, "#A9DDE8"}, {-3.f, "#6FC1DC"}})
    lake += fmt::format(
        R"-(<g transform="translate({:.0f} {:.0f}) rotate({:.0f})" fill="{}"><ellipse cx="-13" rx="{}" ry="{}"/><ellipse cx="17" cy="5" rx="{}" ry="{}"/></g>)-",
        spot.at.x, spot.at.y, 40 * Noise::Random(spot.seed, 42) - 20, color, 27 + grown, 17 + grown,
        23 + grown, 12 + grown);
  return lake;
}

std::string Waves() {
  std::string waves;
  for (unsigned i = 0; i < 110; ++i) {
    waves += fmt::format(
        R"-(<path d="M{:.0f} {:.0f} q9 -8 18 0 q9 8 18 0" fill="none" stroke="#FFFFFF" stroke-opacity="0.4" stroke-width="4" stroke-linecap="round"/>)-",
        (1.1f * Noise::Random(i, 21) - 0.05f) * kPaperWidth,
        (1.1f * Noise::Random(i, 22) - 0.05f) * kPaperHeight);
  }
  return waves;
}

struct Shallow {
  int wide;
  const char* color;
};
constexpr std::array<Shallow, 3> kShallows = {{{104, "#7CC8E0"}, {62, "#98D8E8"}, {22, "#DDF5F5"}}};

// Bands along the coasts. Blurred and then cut out anew they go round each corner.
std::string Bands(const std::array<std::string, kShallows.size()>& coasts) {
  std::string bands;
  for (size_t i = 0; i < coasts.size(); ++i) {
    const Color color = *Color::Parse(kShallows[i].color);
    bands += fmt::format(
        R"-(<filter id="band{0}" filterUnits="userSpaceOnUse" x="-10%" y="-10%" width="120%" height="120%" color-interpolation-filters="sRGB"><feGaussianBlur stdDeviation="{1}"/><feColorMatrix values="0 0 0 0 {2} 0 0 0 0 {3} 0 0 0 0 {4} 0 0 0 16 -7.5"/></filter><g filter="url(#band{0})" fill="#000" stroke="#000" stroke-linejoin="round">{5}</g>)-",
        i, float(kShallows[i].wide) / 7, color.r, color.g, color.b, coasts[i]);
  }
  return bands;
}

}  // namespace

engine::Image Paint(const Layout& layout, const std::vector<const City*>& cities, int width, int height) {
  std::string land, shade, shore, slopes;
  std::array<std::string, kShallows.size()> shallows;
  for (const auto& coast : layout.coasts) {
    const std::string path = Curve(coast, true);
    for (size_t i = 0; i < kShallows.size(); ++i)
      shallows[i] += fmt::format(R"(<path d="{}" stroke-width="{}"/>)", path, kShallows[i].wide);
    shade += fmt::format(R"-(<path d="{}" fill="#CFA96B" transform="translate(0 12)"/>)-", path);
    land += fmt::format(R"(<path d="{}" fill="#A5CF70"/>)", path);
    slopes += fmt::format(
        R"-(<path d="{}" fill="none" stroke="#3F7F4E" stroke-opacity=".4" stroke-width="52" filter="url(#soft)"/>)-",
        path);
    shore += fmt::format(R"(<path d="{}" fill="none" stroke="#F8E9BC" stroke-width="14"/>)", path);
  }
  std::string countryside =
      "<style>.furrow{stroke:#6B4A26;stroke-opacity:.2;stroke-width:2.4;stroke-linecap:round}"
      ".tuft{fill:none;stroke:#2F7A46;stroke-opacity:.3;stroke-width:2;stroke-linecap:round}</style>";
  for (const auto& spots : {layout.farms, layout.fields})
    for (const Spot& spot : spots) countryside += Farm(spot);
  for (const Spot& lake : layout.lakes) countryside += Lake(lake);
  const auto roads = Roads(cities);
  const std::string banks = Strokes(layout.rivers, R"(stroke="#EFE0AE" stroke-width="17")"),
                    rivers = Strokes(layout.rivers, R"(stroke="#7CC8E0" stroke-width="11")"),
                    mouths = Strokes(layout.rivers, R"(stroke="#98D8E8" stroke-width="12")"),
                    ways = Strokes(roads, R"(stroke="#C6A977" stroke-width="15")") +
                           Strokes(roads, R"(stroke="#F8EDD4" stroke-width="11")"),
                    ferries = Strokes(roads, R"(stroke="#FFFFFF" stroke-width="6" stroke-dasharray="2 17")");
  return DrawSvg(
      fmt::format(
          R"-(<svg xmlns="http://www.w3.org/2000/svg" viewBox="{} {} {} {}"><rect x="-20%" y="-20%" width="140%" height="140%" fill="#62B7D6"/>{}{}{}{}{}<clipPath id="land">{}</clipPath><g clip-path="url(#land)">{}{}{}{}{}{}</g>{}<g clip-path="url(#land)">{}{}{}</g></svg>)-",
          -kSea * kPaperWidth, -kSea * kPaperHeight, (1 + 2 * kSea) * kPaperWidth,
          (1 + 2 * kSea) * kPaperHeight, Bands(shallows), Waves(), ferries, shade, land, land,
          Regions(cities), Relief(layout, cities), slopes, Meadows(), banks, shore, mouths, rivers,
          countryside, ways),
      width, height);
}

}  // namespace content::worldmap
