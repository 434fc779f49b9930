// Towns change with the seasons and at night by changing the picture of all colours (Shape.h).
#include <algorithm>
#include <cmath>
#include <map>
#include <set>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/scenery/Scenery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/towns/HolidayParts.h"

namespace content::towns {
namespace {

float Brightest(const Color& color) {
  return std::max({color.r, color.g, color.b});
}

// How much of a colour lies under snow: all of lawns and fields, of hedges what is light.
float SnowOnFields(const Color& c) {
  const bool isGreen = c.g > c.r && c.b <= 0.82f * c.g, isHedge = c.r < 0.7f * c.g;
  if (isGreen) return isHedge ? std::clamp((c.g - 0.5f) / 0.2f, 0.12f, 1.f) : 1;
  const bool isGolden = c.g > 0.86f * c.r && c.r >= c.g, isPale = c.b >= 0.63f * c.r;
  return isGolden && !isPale && c.b > 0.44f * c.r ? 1 : 0;
}

int ColumnOf(const engine::Image& palette, const Color& color) {
  return int(PaletteUV(color).x * float(palette.width));
}
int ColumnOf(const engine::Image& palette, std::string_view color) {
  return ColumnOf(palette, *Color::Parse(color));
}

// Behind windows and in the streets. What is half see-through shines by itself.
void LightLamps(engine::Image& palette) {
  constexpr uint8_t shining = 128;
  const GlassTones panes;
  for (const auto& [lamp, light] : {std::pair{panes.low, Color{1, 0.56f, 0.2f, 1}},
                                    {panes.high, {1, 0.88f, 0.5f, 1}},
                                    {scenery::kLampGlass, {1, 0.9f, 0.6f, 1}}}) {
    for (int y = 0; y < palette.height; ++y) {
      uint8_t* pixel = palette.At(ColumnOf(palette, lamp), y);
      const float strength = std::min(1.6f * float(std::max({pixel[0], pixel[1], pixel[2]})), 255.f);
      for (float channel : {light.r, light.g, light.b}) *pixel++ = uint8_t(std::lround(channel * strength));
      *pixel = shining;
    }
  }
}

// How light the fields of the lands are that have this tone.
std::map<int, float> Fields(const engine::Image& palette) {
  std::map<int, std::pair<float, int>> found;
  for (const land::Land& land : land::Lands()) {
    Shape field;
    Plate(field, {0, 0, 1, 1}, 0, land.ground);
    const float light = Brightest(*Color::Parse(land.ground));
    for (float x = 0; x < 100; x += 5)
      for (float z = 0; z < 80; z += 4) {
        Shape piece = field.Moved({x, 0, z});
        land::PaintTones(piece);
        auto& [sum, count] = found[ColumnOf(palette, piece.parts[0].corners[0].color)];
        sum += light, ++count;
      }
  }
  std::map<int, float> lights;
  for (const auto& [tone, sum] : found) lights[tone] = sum.first / float(sum.second);
  return lights;
}

// Where the palette has colours that winter treats in a way of their own.
struct Columns {
  explicit Columns(const engine::Image& palette);

  std::map<int, float> leaves, fields;  // and how light they are
  std::set<int> covered;                // all under snow
  std::set<int> thawed;                 // where the first grass comes out of it
  std::set<int> frozen;
  int pickets, lane, kerb;
};

Columns::Columns(const engine::Image& palette)
    : fields(Fields(palette)),
      covered{ColumnOf(palette, land::LandNamed("snowland").patch),  // lavender
              ColumnOf(palette, land::kSand), ColumnOf(palette, land::kMountains)},
      frozen{ColumnOf(palette, land::kPool), ColumnOf(palette, land::kPond)},
      pickets(ColumnOf(palette, scenery::kPickets)),
      lane(ColumnOf(palette, land::kLane)),
      kerb(ColumnOf(palette, land::kKerb)) {
  for (std::string_view leaf : land::LeafColors()) {
    float& light = leaves[ColumnOf(palette, leaf)];
    light = std::max(light, Brightest(*Color::Parse(leaf)));
  }
  for (std::string_view flower : land::kMeadowFlowers) covered.insert(ColumnOf(palette, flower));
  for (const land::Land& land : land::Lands()) {
    for (const bool isFar : {false, true}) covered.insert(ColumnOf(palette, land::HillColor(land, isFar)));
    for (const std::string& lawn : {land.ground, land.lawn})
      thawed.insert(ColumnOf(palette, land::ThickGrass(*Color::Parse(lawn))));
  }
  for (const land::Land& land : land::Lands()) {
    for (const std::string& lawn : {land.ground, land.patch, land.lawn, land.mown})
      thawed.erase(ColumnOf(palette, lawn));
    for (const std::string& lawn : {land.lawn, land.mown}) thawed.erase(ColumnOf(palette, land::Sunny(lawn)));
  }
}

// Green leaves turn to those of firs, red ones stay as berries do, and fences are seen before the snow.
Color InWinter(const Color& color, int column, const Columns& columns) {
  const float light = Brightest(color), white = std::min(1.f, 0.48f + 0.76f * light);
  if (column == columns.pickets) return {0.78f * light, 0.64f * light, 0.49f * light, 1};
  if (column == columns.kerb && light > 0.97f) return {0.88f, 0.93f, 1, 1};
  if (column == columns.lane && light > 0.97f) return {0.96f, 0.86f, 0.74f, 1};  // cleared, between low banks
  if (columns.frozen.contains(column)) return {0.8f * light, 0.91f * light, 0.97f * light, 1};

  // The less light, the bluer.
  Color snow{std::pow(white, 0.9f), 0.985f * std::pow(white, 0.85f), 0.95f * std::pow(white, 0.5f), 1};
  float cover = columns.covered.contains(column) ? 1 : SnowOnFields(color);
  Color below = color;
  if (const auto leaf = columns.leaves.find(column); leaf != columns.leaves.end()) {
    cover = std::clamp((light / leaf->second - 0.92f) / 0.1f, 0.f, 1.f);
    snow = {0.97f, 0.98f, 1, 1};
    if (color.g >= color.r) below = Color{0.26f, 0.86f, 0.6f, 1} * Color{light, light, light, 1};
  }
  if (columns.thawed.contains(column)) cover = 0.93f;
  if (const auto field = columns.fields.find(column); field != columns.fields.end() && cover > 0.9f) {
    constexpr Color hollow{0.85f, 0.92f, 1, 1}, crest{1, 0.985f, 0.95f, 1};  // of soft drifts
    snow = engine::Lerp(hollow, crest, std::clamp((light / field->second - 0.91f) / 0.07f, 0.f, 1.f));
  }
  return engine::Lerp(below, snow, cover);
}

}  // namespace

engine::Image WinterPalette(bool areLit) {
  engine::Image palette = DrawPalette();
  const Columns columns(palette);
  for (int y = 0; y < palette.height; ++y)
    for (int x = 0; x < palette.width; ++x) {
      uint8_t* pixel = palette.At(x, y);
      const Color shown = InWinter({pixel[0] / 255.f, pixel[1] / 255.f, pixel[2] / 255.f, 1}, x, columns);
      for (float channel : {shown.r, shown.g, shown.b}) *pixel++ = uint8_t(std::lround(channel * 255));
    }
  if (areLit) LightLamps(palette);
  return palette;
}

engine::Image EveningPalette(bool areLit) {
  engine::Image palette = DrawPalette();
  land::PaintLeaves(palette);
  if (areLit) LightLamps(palette);
  return palette;
}

}  // namespace content::towns
