/*
 * Paints the flat ground of a map by writing SVG text and turning it into pixels. Each helper
 * returns a fragment in paper coordinates, with y growing downwards, and Paint joins them from
 * back to front: first the sea with its shallows, then the land, clipped to the coasts. The
 * regions around the cities are the exception, as they are drawn and blurred as a small picture
 * first and then embedded as an image. The fragments share the ids "wood" and "land", which Paint
 * defines, so Woods works just inside that drawing.
 */
#include <fmt/format.h>

#include <array>
#include <map>
#include <tuple>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/paint/Colors.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/paint/Svg.h"
#include "contentbuilder/art/worldmap/Parts.h"
#include "engine/crypto/Encoding.h"

namespace content::worldmap {
namespace {

// A soft line through all points.
std::string Curve(const std::vector<Vector2>& points, bool isClosed) {
  // The points must not be empty, as the first is read at once.
  const size_t count = points.size();
  // Point(1) is the first point. Before it a closed line gives its last point, while an open line
  // repeats its end, which lets it run out without a bend from beyond.
  auto Point = [&](size_t i) {  // counts from one before the first
    if (isClosed) return points[(i + count - 1) % count];
    return points[std::clamp<size_t>(i, 1, count) - 1];
  };
  std::string path = fmt::format("M{:.1f} {:.1f}", points[0].x, points[0].y);
  // Each stretch becomes a cubic Bezier whose handles are a sixth of the way between the
  // neighbours on both sides, so that two stretches meet in one direction. For an open line
  // through x = 0, 60 and 120 the first stretch has its handles at 0 + 60 / 6 = 10 and 60 - 120 /
  // 6 = 40. A closed line has one stretch more, back to its start.
  for (size_t i = 1; i <= (isClosed ? count : count - 1); ++i) {
    const Vector2 a = Point(i), b = Point(i + 1), first = a + (b - Point(i - 1)) / 6,
                  second = b - (Point(i + 2) - a) / 6;
    path += fmt::format(" C{:.1f} {:.1f} {:.1f} {:.1f} {:.1f} {:.1f}", first.x, first.y, second.x, second.y,
                        b.x, b.y);
  }
  return isClosed ? path + "Z" : path;
}

// In more than its real colour, so that one land is told from the next.
std::string_view ToneNameOf(const City& city) {
  static const std::map<std::string_view, std::string_view> tones = {
      {"prairie", "#8FC246"}, {"plains", "#D2C048"},   {"desert", "#F2A65C"}, {"mountains", "#55A878"},
      {"forest", "#368E5E"},  {"coast", "#C3D05C"},    {"palms", "#A2D058"},  {"riviera", "#D6C456"},
      {"fjord", "#4A9F7B"},   {"snowland", "#B4D9DE"}, {"danube", "#98C548"}, {"british", "#55AF49"},
      {"lake", "#6CBA66"},    {"river", "#42A75A"},    {"gardens", "#9ECB68"}};
  // Throws for a land that is not in the table, so a new land needs a tone here.
  return tones.at(city.land);
}

// All that is nearer to this city than to any other, with a winding border.
std::vector<Vector2> Region(const City& city, const std::vector<const City*>& cities) {
  constexpr float beyond = 200, step = 14, swing = 11;
  // Starts with a rectangle larger than the paper and cuts off, for each other city, the half that
  // is nearer to that one.
  std::vector<Vector2> region = {{-beyond, -beyond},
                                 {kPaperWidth + beyond, -beyond},
                                 {kPaperWidth + beyond, kPaperHeight + beyond},
                                 {-beyond, kPaperHeight + beyond}};
  const Vector2 here = OnPaper(city);
  for (const City* other : cities) {
    if (other == &city) continue;
    const Vector2 away = OnPaper(*other) - here, middle = here + away / 2;
    // Below zero on this city's side of the line midway between the two, above zero on the
    // other's. With this city at x = 0 and the other at 100, a point at x = 70 gives (70 - 50) *
    // 100 = 2000 and is cut off. For two cities at one place it is zero everywhere, and nothing is
    // cut.
    auto Outside = [&](const Vector2& at) { return (at.x - middle.x) * away.x + (at.y - middle.y) * away.y; };
    std::vector<Vector2> nearer;
    for (size_t i = 0; i < region.size(); ++i) {
      const Vector2 from = region[i], to = region[(i + 1) % region.size()];
      const float start = Outside(from), end = Outside(to);
      if (start <= 0) nearer.push_back(from);
      // Where an edge crosses the line a new corner is set: from -1000 to 3000 it lies at a
      // quarter of the edge. The signs are compared strictly, since a corner exactly on the line
      // was already kept above and would come twice.
      if ((start < 0 && end > 0) || (start > 0 && end < 0))
        nearer.push_back(from + (to - from) * (start / (start - end)));
    }
    region = std::move(nearer);
  }
  std::vector<Vector2> border;
  for (size_t i = 0; i < region.size(); ++i) {
    const Vector2 from = region[i], way = region[(i + 1) % region.size()] - from;
    // An edge of 100 is cut into 7 pieces. Its far end is left out, as the next edge begins there.
    const int pieces = std::max(1, int(way.Length() / step));
    for (int piece = 0; piece < pieces; ++piece) {
      // The shift depends on the place alone, at most 11 each way, so the regions on both sides of
      // a border bend alike.
      const Vector2 at = from + way * (float(piece) / float(pieces));
      border.push_back(
          at + Vector2{std::sin(at.y / 21 + std::sin(at.x / 47)), std::sin(at.x / 24 + std::sin(at.y / 53))} *
                   swing);
    }
  }
  return border;
}

// A patch of light or shade here and there.
std::string Grass() {
  std::string patches;
  for (unsigned i = 0; i < 44; ++i)
    patches += fmt::format(R"-(<ellipse cx="{:.0f}" cy="{:.0f}" rx="{:.0f}" ry="{:.0f}" fill="{}"/>)-",
                           kPaperWidth * Noise::Random(i, 51), kPaperHeight * Noise::Random(i, 52),
                           90 + 90 * Noise::Random(i, 53), 46 + 50 * Noise::Random(i, 54),
                           i % 2 ? "#FFFBD0" : "#6CC04E");
  // fill-opacity counts for each ellipse by itself, so patches that overlap grow stronger; opacity
  // on the group would flatten them.
  return fmt::format(R"-(<g fill-opacity=".2">{}</g>)-", patches);
}

engine::Image DrawPart(const engine::Rect& area, std::string_view drawn, int width, int height) {
  return DrawSvg(fmt::format(R"-(<svg xmlns="http://www.w3.org/2000/svg" viewBox="{} {} {} {}">{}</svg>)-",
                             area.x, area.y, area.width, area.height, drawn),
                 width, height);
}

// They blend into each other. Blurring them as a small picture is much faster.
std::string Regions(const std::vector<const City*>& cities) {
  // The margin must match the one in Region, so that the land's colours reach the edge of this
  // picture. A cell of 4 leaves a sixteenth of the pixels to blur.
  constexpr int beyond = 200, cell = 4, reach = 7;
  constexpr engine::Rect area{-beyond, -beyond, kPaperWidth + 2 * beyond, kPaperHeight + 2 * beyond};
  std::string drawn;
  // The stroke in the region's own colour covers thin gaps where two winding borders do not quite
  // meet.
  for (const City* city : cities)
    drawn += fmt::format(R"-(<path d="{0}" fill="{1}" stroke="{1}" stroke-width="9"/>)-",
                         Curve(Region(*city, cities), true), ToneNameOf(*city));
  engine::Image soft = DrawPart(area, drawn + Grass(), int(area.width) / cell, int(area.height) / cell);
  for (int pass = 0; pass < 2; ++pass) soft = Blurred(soft, 1, reach);
  // Stretched back over the full area and embedded as text, the picture can be clipped together
  // with the rest of the land.
  return fmt::format(R"-(<image x="{}" y="{}" width="{}" height="{}" href="data:image/png;base64,{}"/>)-",
                     area.x, area.y, area.width, area.height, engine::ToBase64(engine::EncodePng(soft)));
}

// Darker ground below the trees.
std::string Woods(const Layout& layout) {
  std::string woods;
  for (const Spot& tree : layout.trees)
    if (tree.nearest->land != "desert")
      woods += fmt::format(R"-(<ellipse cx="{:.0f}" cy="{:.0f}" rx="32" ry="22"/>)-", tree.at.x, tree.at.y);
  return fmt::format(R"-(<g fill="url(#wood)">{}</g>)-", woods);
}

// Flowers in small groups.
std::string Meadows() {
  constexpr std::array colors = {"#FFFFFF", "#FFE45C", "#FF9FB4"};
  std::string meadows;
  // The five flowers of a group share the place drawn from i and the colour, and each adds a small
  // offset of its own. 5 * i + flower gives each flower another number: the third of group 3 has
  // 17.
  for (unsigned i = 0; i < 50; ++i)
    for (unsigned flower = 0; flower < 5; ++flower)
      meadows += fmt::format(R"-(<circle cx="{:.1f}" cy="{:.1f}" r="1.7" fill="{}"/>)-",
                             kPaperWidth * Noise::Random(i, 61) + 30 * Noise::Random(5 * i + flower, 62),
                             kPaperHeight * Noise::Random(i, 63) + 17 * Noise::Random(5 * i + flower, 64),
                             colors[i % colors.size()]);
  return meadows;
}

std::string Strokes(const std::vector<std::vector<Vector2>>& lines, std::string_view look) {
  std::string drawn;
  for (const auto& line : lines)
    drawn +=
        fmt::format(R"-(<path d="{}" fill="none" stroke-linecap="round" {}/>)-", Curve(line, false), look);
  return drawn;
}

// They begin where they end in the sea or in others, and grow narrow towards their springs, with wide and
// narrow stretches in between.
std::string Rivers(const Layout& layout, float share, std::string_view look) {
  std::string drawn;
  for (const std::vector<Vector2>& river : layout.rivers) {
    std::vector<Vector2> banks[2];
    for (size_t i = 0; i < river.size(); ++i) {
      // The direction is taken between the neighbours on both sides, and at the ends from the one
      // there is. A river needs two points or more, and these neighbours must differ, or the
      // divisions here and below fail.
      const Vector2 way = river[std::min(i + 1, river.size() - 1)] - river[i > 0 ? i - 1 : 0],
                    aside{-way.y / way.Length(), way.x / way.Length()};
      // up runs from 0 at the mouth to 1 at the spring. With a share of 1, halfway up the half
      // width is 9.25 * 0.8 = 7.4 in a narrow stretch and 9.25 * 1.3 = 12 in a wide one. The first
      // x shifts the stretches, so that rivers differ.
      const float up = float(i) / float(river.size() - 1),
                  pool = std::max(0.f, std::sin(0.9f * float(i) + river[0].x)),
                  half = share * (14 - 9.5f * up) * (0.8f + 0.5f * pool);
      for (int side : {0, 1}) banks[side].push_back(river[i] + aside * (side ? -half : half));
    }
    // The second bank is added backwards, so the outline goes up one side and comes down the other
    // instead of crossing itself.
    banks[0].insert(banks[0].end(), banks[1].rbegin(), banks[1].rend());
    drawn += fmt::format(R"-(<path d="{}" {}/>)-", Curve(banks[0], true), look);
  }
  return drawn;
}

// So much larger than their water.
std::string Lakes(const Layout& layout, float grown, std::string_view color) {
  // Two ellipses that overlap, tilted by up to 20 degrees either way. The tilt comes from the
  // lake's seed, so shore, water and shallow centre, drawn in separate calls, lie exactly on each
  // other. The smallest radius is 12, so grown has to stay above -12.
  std::string lakes;
  for (const Spot& lake : layout.lakes)
    lakes += fmt::format(
        R"-(<g transform="translate({:.0f} {:.0f}) rotate({:.0f})" fill="{}"><ellipse cx="-13" rx="{}" ry="{}"/><ellipse cx="17" cy="5" rx="{}" ry="{}"/></g>)-",
        lake.at.x, lake.at.y, 40 * Noise::Random(lake.seed, 42) - 20, color, 27 + grown, 17 + grown,
        23 + grown, 12 + grown);
  return lakes;
}

std::string Waves() {
  std::string waves;
  for (unsigned i = 0; i < 110; ++i) {
    // The places run from 5% before the paper to 5% beyond it, so waves also reach into the sea
    // margin.
    waves += fmt::format(
        R"-(<path d="M{:.0f} {:.0f} q9 -8 18 0 q9 8 18 0" fill="none" stroke="#FFFFFF" stroke-opacity="0.4" stroke-width="4" stroke-linecap="round"/>)-",
        (1.1f * Noise::Random(i, 21) - 0.05f) * kPaperWidth,
        (1.1f * Noise::Random(i, 22) - 0.05f) * kPaperHeight);
  }
  return waves;
}

std::string Coasts(const Layout& layout, std::string_view look) {
  std::string drawn;
  for (const auto& coast : layout.coasts)
    drawn += fmt::format(R"-(<path d="{}" {}/>)-", Curve(coast, true), look);
  return drawn;
}

// Wide here and narrow there.
std::string Beach(const Layout& layout, float wider, std::string_view color) {
  std::string beach;
  // With the same noise in each call, a beach with a larger wider surrounds the narrower one
  // evenly.
  const Noise width(9);
  for (const auto& coast : layout.coasts)
    for (size_t i = 0; i < coast.size(); ++i)
      for (const float way : {0.f, 0.33f, 0.67f}) {
        const Vector2 at = coast[i] * (1 - way) + coast[(i + 1) % coast.size()] * way;
        beach += fmt::format(R"-(<circle cx="{:.1f}" cy="{:.1f}" r="{:.1f}"/>)-", at.x, at.y,
                             wider + 9 + 26 * width.At(at / 70, 64));
      }
  return fmt::format(R"-(<g fill="{}">{}</g>)-", color, beach);
}

// The road leads around the park of each town.
std::string Parks(const std::vector<const City*>& cities, float wider, std::string_view color) {
  std::string parks;
  // An empty color stands for the tone of the city's own land.
  for (const City* city : cities)
    parks += fmt::format(R"-(<ellipse cx="{:.0f}" cy="{:.0f}" rx="{}" ry="{}" fill="{}"/>)-",
                         OnPaper(*city).x, OnPaper(*city).y, kPark.x + wider, kPark.y + wider,
                         color.empty() ? ToneNameOf(*city) : color);
  return parks;
}

}  // namespace

Color ToneOf(const City& city) {
  return Color::Parse(ToneNameOf(city)).value_or(Color{});
}

engine::Image PaintLand(const Layout& layout, const engine::Rect& area, int width, int height) {
  return DrawPart(area, Coasts(layout, R"(fill="#FFF")"), width, height);
}

engine::Image Paint(const Layout& layout, const std::vector<const City*>& cities, int width, int height) {
  // The roads are drawn twice: dotted on the sea, and solid on the land that later covers the
  // dots. So a road changes its look right at the shore.
  const auto roads = Roads(cities);
  // The stroke lies half inside the coast, so a width of 100 shows 50 of shallow water. The calls
  // below go from wide to narrow, or the wider bands would hide the others.
  auto Around = [&](std::string_view color, int wide) {
    return Coasts(layout, fmt::format(R"(fill="{0}" stroke="{0}" stroke-width="{1}")", color, wide));
  };
  const std::string
      sea = Waves() +
            fmt::format(R"-(<g opacity=".45">{}</g><g opacity=".6">{}</g>)-", Around("#6FDDE6", 100),
                        Around("#93ECE9", 60)) +
            Around("#F4FFFC", 27) + Around("#B4F3EC", 19) +
            Strokes(roads, R"(stroke="#FFFFFF" stroke-width="9" stroke-dasharray="1 20")") +
            Around("#E8CB8E", 5),
      land =
          Regions(cities) + Woods(layout) + Meadows() + Beach(layout, 4, "#D5DC86") +
          fmt::format(R"-(<g opacity=".55">{}{}</g>)-",
                      Rivers(layout, 1,
                             R"(fill="#DDE28E" stroke="#DDE28E" stroke-width="8" stroke-linejoin="round")"),
                      Lakes(layout, 4, "#DDE28E")) +
          Beach(layout, 0, "#FBE2A8") + Rivers(layout, 1, R"(fill="#68C8DC")") + Lakes(layout, 0, "#68C8DC") +
          Rivers(layout, 0.5f, R"(fill="#86DBE4")") + Lakes(layout, -6, "#86DBE4") +
          Strokes(roads, R"(stroke="#F3E2A4" stroke-width="13")") + Parks(cities, 5, "#F3E2A4") +
          Parks(cities, -7, "") +
          fmt::format(R"-(<g opacity=".6">{}</g><g opacity=".5">{}</g>)-", Parks(cities, -7, "#C9F07A"),
                      Parks(cities, -20, "#F4FFB0"));
  // The origin is negative by the sea margin. DrawMap photographs the same width and MapObject
  // spreads the sprite over it, so kSea has to mean the same in all three.
  return DrawPart(
      {-kSea * kPaperWidth, -kSea * kPaperHeight, (1 + 2 * kSea) * kPaperWidth,
       (1 + 2 * kSea) * kPaperHeight},
      fmt::format(
          R"-(<radialGradient id="wood"><stop stop-color="#2F8A45" stop-opacity=".3"/><stop offset="1" stop-color="#2F8A45" stop-opacity="0"/></radialGradient>{}<clipPath id="land">{}</clipPath><g clip-path="url(#land)">{}</g>)-",
          sea, Coasts(layout, ""), land),
      width, height);
}

}  // namespace content::worldmap
