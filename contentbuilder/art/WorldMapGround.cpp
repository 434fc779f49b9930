/*
 * Paints the ground of the world map as one SVG drawing and turns it into an image of the wanted
 * size. Paint takes the finished layout and the cities, lets the helpers write their pieces of SVG
 * text, and joins these from back to front, so their order decides what covers what. The helpers
 * share no changing state. The coasts serve as painted land, as source of the shallow water and as
 * clip for what must stay ashore. Regions divides the land among the cities, each part with the
 * tone and pattern of its land.
 */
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
  // A closed line wraps, so 0 is the last point and count + 1 the first. An open one repeats its
  // ends, which gives the outer pieces a neighbour to take their direction from.
  auto Point = [&](size_t i) {  // counts from one before the first
    if (isClosed) return points[(i + count - 1) % count];
    return points[std::clamp<size_t>(i, 1, count) - 1];
  };
  std::string path = fmt::format("M{:.0f} {:.0f}", points[0].x, points[0].y);
  // A closed line has as many pieces as points, an open one has one fewer. At least one point is
  // needed.
  for (size_t i = 1; i <= (isClosed ? count : count - 1); ++i) {
    const Vector2 a = Point(i), b = Point(i + 1), first = a + (b - Point(i - 1)) / 6,
                  second = b - (Point(i + 2) - a) / 6;
    path += fmt::format(" C{:.0f} {:.0f} {:.0f} {:.0f} {:.0f} {:.0f}", first.x, first.y, second.x, second.y,
                        b.x, b.y);
  }
  return isClosed ? path + "Z" : path;
}

// In more than its real colour, so that one land is told from the next, and with a pattern of its own.
struct Look {
  std::string_view tone, pattern;
};
// Each draws its figure twice, staggered, on the tile of 64 by 48 that Regions declares; strokes
// beyond the tile are cut off.
constexpr std::string_view kDunes = "M-4 16 q14 -13 28 0 q8 7 16 0 M36 38 q14 -13 28 0 q8 7 16 0",
                           kWheat = "M10 24 v-14 m-5 3 l5 6 l5 -6 M42 44 v-14 m-5 3 l5 6 l5 -6",
                           kFirs = "M6 20 l8 -13 l8 13 M38 43 l8 -13 l8 13",
                           kGrass = "M14 20 l-5 -8 m5 8 v-11 m0 11 l5 -8 M46 43 l-5 -8 m5 8 v-11 m0 11 l5 -8",
                           kReeds = "M6 18 h20 M12 12 h8 M38 42 h20 M44 36 h8";

const Look& LookOf(const City& city) {
  static const std::map<std::string_view, Look> looks = {
      {"prairie", {"#A9D25B", kGrass}},  {"plains", {"#F4CB50", kWheat}},  {"desert", {"#F4A564", kDunes}},
      {"mountains", {"#7CC493", kFirs}}, {"forest", {"#55A877", kFirs}},   {"coast", {"#DDDF7E", kDunes}},
      {"palms", {"#C4E27A", kGrass}},    {"riviera", {"#E4D677", kGrass}}, {"fjord", {"#6DB894", kFirs}},
      {"snowland", {"#CFE6E4", kFirs}},  {"danube", {"#B6D65E", kWheat}},  {"british", {"#78C862", kGrass}},
      {"lake", {"#93CF83", kGrass}},     {"river", {"#62BE70", kReeds}},   {"gardens", {"#BFDC8C", kGrass}}};
  // Throws for a land that isn't in the table, so a new land needs its entry here.
  return looks.at(city.land);
}

// All that is nearer to this city than to any other, with a winding border.
std::vector<Vector2> Region(const City& city, const std::vector<const City*>& cities) {
  constexpr float beyond = 200, step = 14, swing = 11;
  // Starts with a sheet 200 larger than the paper on each side, so that its winding outer border
  // stays out of sight.
  std::vector<Vector2> region = {{-beyond, -beyond},
                                 {kPaperWidth + beyond, -beyond},
                                 {kPaperWidth + beyond, kPaperHeight + beyond},
                                 {-beyond, kPaperHeight + beyond}};
  const Vector2 here = OnPaper(city);
  for (const City* other : cities) {
    // Compares addresses, so the city must be the very object that the list points to.
    if (other == &city) continue;
    const Vector2 away = OnPaper(*other) - here, middle = here + away / 2;
    // Negative on this city's side of the line halfway to the other, positive beyond it. With the
    // cities at 0,0 and 100,0 the point 20,0 gives -3000 and 70,0 gives 2000.
    auto Outside = [&](const Vector2& at) { return (at.x - middle.x) * away.x + (at.y - middle.y) * away.y; };
    std::vector<Vector2> nearer;
    for (size_t i = 0; i < region.size(); ++i) {
      const Vector2 from = region[i], to = region[(i + 1) % region.size()];
      const float start = Outside(from), end = Outside(to);
      // Cuts the region along that line: corners on the near side stay, and where an edge crosses,
      // a new corner is set. For the two points above the share is -3000 / -5000 = 0.6, which
      // lands at 20 + 0.6 * 50 = 50, halfway between the cities.
      if (start <= 0) nearer.push_back(from);
      if ((start < 0 && end > 0) || (start > 0 && end < 0))
        nearer.push_back(from + (to - from) * (start / (start - end)));
    }
    region = std::move(nearer);
  }
  std::vector<Vector2> border;
  for (size_t i = 0; i < region.size(); ++i) {
    const Vector2 from = region[i], way = region[(i + 1) % region.size()] - from;
    // An edge of 100 gets 7 pieces. Even the shortest gets one, or its corner would be lost.
    const int pieces = std::max(1, int(way.Length() / step));
    for (int piece = 0; piece < pieces; ++piece) {
      const Vector2 at = from + way * (float(piece) / float(pieces));
      // The shift depends on the place and not on the city, so the two regions at a border wind
      // the same way. It is at most 11 in each direction.
      border.push_back(
          at + Vector2{std::sin(at.y / 21 + std::sin(at.x / 47)), std::sin(at.x / 24 + std::sin(at.y / 53))} *
                   swing);
    }
  }
  return border;
}

std::string Regions(const std::vector<const City*>& cities) {
  std::string drawn, patterned;
  for (const City* city : cities) {
    const std::string border = Curve(Region(*city, cities), true);
    const Look& look = LookOf(*city);
    // The stroke in the region's own tone closes fine seams between neighbours.
    drawn += fmt::format(R"-(<path d="{0}" fill="{1}" stroke="{1}" stroke-width="2"/>)-", border, look.tone);
    patterned += fmt::format(
        R"-(<pattern id="{0}" width="64" height="48" patternUnits="userSpaceOnUse"><path d="{1}" class="pattern"/></pattern><path d="{2}" fill="url(#{0})"/>)-",
        city->key, look.pattern, border);
  }
  // Tones first, then patterns, or the tone of one region could cover the pattern at the edge of
  // the next.
  return drawn + patterned;
}

// Darker ground below the trees.
std::string Woods(const Layout& layout) {
  std::string woods;
  for (const Spot& tree : layout.trees)
    woods += fmt::format(R"-(<ellipse cx="{:.0f}" cy="{:.0f}" rx="24" ry="16"/>)-", tree.at.x, tree.at.y);
  // The opacity belongs to the group, so overlapping spots don't grow darker.
  return fmt::format(R"-(<g fill="#2E7040" opacity=".18">{}</g>)-", woods);
}

// A few flowers.
std::string Meadows() {
  std::string drawn;
  for (unsigned i = 0; i < 150; ++i) {
    const float x = Noise::Random(i, 51) * kPaperWidth, y = Noise::Random(i, 52) * kPaperHeight;
    for (const Vector2& at : {Vector2{-6, 2}, {1, -3}, {7, 3}})
      drawn += fmt::format(R"-(<circle cx="{:.0f}" cy="{:.0f}" r="2.4" fill="{}"/>)-", x + at.x, y + at.y,
                           i % 2 ? "#FFFDF0" : "#FFE36A");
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
  // Two columns come with two rows; three columns with two or one. Seed 3 gives three by one, seed
  // 5 three by two.
  const unsigned seed = spot.seed, columns = 2 + seed % 2, rows = 2 - seed / 2 % 2 * (columns - 2);
  // The field sizes share out a fixed area, so farms stay about equally large: three columns are
  // 24 wide each, two are 36.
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
  // Largest first, each leaving a rim of the one below. The turn comes from the same seed each
  // time, so the three stay aligned.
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
// From wide to narrow, as Bands paints them in this order and the later ones lie on top.
constexpr std::array<Shallow, 3> kShallows = {{{104, "#7CC8E0"}, {62, "#98D8E8"}, {22, "#DDF5F5"}}};

// Bands along the coasts. Blurred and then cut out anew they go round each corner.
std::string Bands(const std::array<std::string, kShallows.size()>& coasts) {
  std::string bands;
  for (size_t i = 0; i < coasts.size(); ++i) {
    const Color color = *Color::Parse(kShallows[i].color);
    // The matrix drops the colour of the source, sets that of the band, and makes alpha 16 * alpha
    // - 7.5. Below about 0.47 that is nothing and above 0.53 full, so the blurred edge becomes
    // sharp again, with its corners rounded.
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
    // Clipped to the land, so just the inner 20 of its 40 show, as a darker rim.
    slopes += fmt::format(
        R"-(<path d="{}" fill="none" stroke="#3F7F4E" stroke-opacity=".22" stroke-width="40"/>)-", path);
    shore += fmt::format(R"(<path d="{}" fill="none" stroke="#F8E9BC" stroke-width="14"/>)", path);
  }
  std::string countryside =
      "<style>.furrow{stroke:#6B4A26;stroke-opacity:.2;stroke-width:2.4;stroke-linecap:round}"
      ".pattern{fill:none;stroke:#5A5A1E;stroke-opacity:.2;stroke-width:2.6;stroke-linecap:round}</style>";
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
  // The view reaches beyond the paper by kSea of its size on each side. The land is passed twice,
  // as painted shape and as clip.
  return DrawSvg(
      fmt::format(
          R"-(<svg xmlns="http://www.w3.org/2000/svg" viewBox="{} {} {} {}"><rect x="-20%" y="-20%" width="140%" height="140%" fill="#62B7D6"/>{}{}{}{}{}<clipPath id="land">{}</clipPath><g clip-path="url(#land)">{}{}{}{}{}{}</g>{}<g clip-path="url(#land)">{}{}{}</g></svg>)-",
          -kSea * kPaperWidth, -kSea * kPaperHeight, (1 + 2 * kSea) * kPaperWidth,
          (1 + 2 * kSea) * kPaperHeight, Bands(shallows), Waves(), ferries, shade, land, land,
          Regions(cities), Woods(layout), slopes, Meadows(), banks, shore, mouths, rivers, countryside, ways),
      width, height);
}

}  // namespace content::worldmap
