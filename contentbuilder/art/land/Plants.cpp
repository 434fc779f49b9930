/*
 * Builds plants out of simple bodies: lathed trunks and pots, beams, clumps of foliage, and thin
 * blades and petals, all gathered in a Shape. Sizes and turns come mostly from Between, which
 * draws a number by the seed and an index, so each use needs an index of its own. Tree picks a
 * builder by kind and passes on the detail, where 8 is the step from a far to a near form. Some
 * functions return a new Shape standing at the origin, while others add to shapes of the caller,
 * often with leaves and blossoms apart. PaintLeaves works on the palette instead, and tints the
 * columns of the colours which LeafColors lists.
 */
#include "contentbuilder/art/land/Plants.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <stdexcept>

#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::land {
namespace {

// The second argument tells draws of one seed apart. Loops add their counter to a base such as 20
// or 30, and these bases must lie further apart than the loop is long, or two sizes would change
// together.
float Between(unsigned seed, unsigned what, float low, float high) {
  return low + (high - low) * Noise::Random(seed, what);
}

// Never so light that it would become another tone: the colours between two tones are any.
Color Tone(std::string_view color, float light) {
  // Text that is no colour turns white here. The strongest channel then limits the light, so that
  // all three keep their proportions: for white the limit is 1, and a light of 1.1 changes
  // nothing.
  const Color c = Color::Parse(color).value_or(Color::White());
  light = std::min(light, 1 / std::max({c.r, c.g, c.b}));
  return {c.r * light, c.g * light, c.b * light, 1};
}

// LeafColors lists these same constants, so a change here reaches both the plants and the tinted
// palette columns.
constexpr std::string_view kPoplar = "#86AE50", kCypress = "#4C7B4B", kFir = "#4F8152", kHedgeTop = "#6CA552";

// From afar it has four sides, which the crown's shade hides.
void Trunk(Shape& shape, float height, float radius, int detail, std::string_view color = "#8A6748") {
  // Points are radius and height, from the foot up. The foot flares to one and a half radii;
  // without the middle point, as from afar, the flare becomes one straight taper.
  const std::array<Vector2, 3> outline{
      {{radius * 1.5f, 0}, {radius, height * 0.25f}, {radius * 0.8f, height}}};
  if (detail < 8)
    shape.Of(color).Lathe({}, std::array<Vector2, 2>{outline[0], outline[2]}, 4);
  else
    shape.Of(color).Lathe({}, outline, 7);
}

// Of clumps of leaves.
int SidesOf(int detail) {
  // A detail of 5 gives 8 sides, 6 and 7 give 12, 8 to 11 give 14, and from 12 on it is 18.
  return detail < 6 ? 8 : detail < 8 ? 12 : detail < 12 ? 14 : 18;
}

// The height counts from the ground, so an oak's crown is 6.0 - 1.9 = 4.1 tall. The width is
// measured from the axis, not across: clumps at the side reach out to about 1.1 times it.
struct Crown {
  const char *leaf, *trunk;
  float height, width, trunkHeight;
};
// A new entry is at once a kind for Tree and a colour for LeafColors. Its leaf must be a colour
// that parses, since the result is used without a check.
const std::map<std::string_view, Crown> kCrowns = {
    {"oak", {"#7DB84C", "#8A6748", 6.0f, 2.1f, 1.9f}},
    {"maple", {"#F0913C", "#7D5D45", 5.6f, 1.9f, 1.8f}},
    {"beech", {"#B3525C", "#7D6455", 5.8f, 2.0f, 1.8f}},
    {"blossom", {"#F9B3C8", "#7B5A4C", 4.6f, 1.9f, 1.5f}},
    {"birch", {"#B2D05C", "#E9E4DA", 6.2f, 1.5f, 2.3f}},
    {"acacia", {"#A6B25C", "#8B6A4B", 4.8f, 2.4f, 2.6f}},
    {"japaneseMaple", {"#E0573F", "#6F5244", 4.9f, 2.1f, 1.5f}},
};

// Some are a cloud of clumps, some one tall dome above two small ones, and some as wide as an umbrella.
Shape RoundTree(const Crown& crown, unsigned seed, int detail) {
  Shape tree;
  const float tall = crown.height - crown.trunkHeight, first = Between(seed, 1, 0, 6.283f),
              wide = crown.width;
  // The trunk goes on into the crown for 0.3 of its height. In an oak of the first form it ends at
  // 3.13, while the highest clump begins at 1.9 + (0.6 - 0.4) * 4.1 = 2.72, so no gap shows
  // between them.
  Trunk(tree, crown.trunkHeight + 0.3f * tall, 0.2f, detail, crown.trunk);
  // Heights here are shares of the crown's height, widths are shares of its width. Since low and
  // high count from the top of the trunk, one form fits crowns of any size.
  struct Form {
    float top, topWide, topTall, size, low, high;  // of the highest clump, and of those around it
    int around;
  };
  constexpr std::array<Form, 3> forms = {{{0.6f, 0.68f, 0.4f, 0.6f, 0.26f, 0.42f, 4},
                                          {0.54f, 0.86f, 0.46f, 0.54f, 0.2f, 0.28f, 2},
                                          {0.66f, 0.78f, 0.32f, 0.68f, 0.36f, 0.46f, 3}}};
  // SeedInTown steps by 7, which leaves 1 when divided by 3, so trees with successive numbers in a
  // town go through all three forms in turn.
  const Form& form = forms[seed % forms.size()];
  std::vector<Lump> lumps{{{0, crown.trunkHeight + form.top * tall, 0},
                           {form.topWide * wide, form.topTall * tall, form.topWide * wide}}};
  for (int i = 0; i < form.around; ++i) {
    // The clumps share the circle evenly, each moved by up to 0.12 of a step. As the size is taken
    // off the distance, a bigger clump stands further in and the outer edge stays at 1.1 widths.
    const float angle = first + 6.283f * (float(i) + Between(seed, unsigned(i) + 30, -0.12f, 0.12f)) /
                                    float(form.around),
                size = wide * form.size * Between(seed, unsigned(i) + 20, 0.9f, 1.1f),
                out = 1.1f * wide - size, high = crown.trunkHeight + tall * (i % 2 ? form.high : form.low);
    // The second limit keeps clumps flat in low crowns. An acacia's crown is 2.2 tall, so a clump
    // 1.44 wide gets 0.70 instead of 1.24 as its upward radius.
    lumps.push_back({{std::cos(angle) * out, high, std::sin(angle) * out},
                     {size, std::min(0.86f * size, 0.32f * tall), size}});
    // A branch leads to the clump pushed just above, so this must come after it. It starts below
    // the top of the trunk, and so inside it.
    if (detail >= 8 && i % 2 == 0)
      tree.Of(crown.trunk).Beam({0, 0.72f * crown.trunkHeight, 0}, lumps.back().at, 0.15f, 0.15f);
  }
  AddFoliage(tree, lumps, *Color::Parse(crown.leaf), SidesOf(detail));
  return tree;
}

// Soft skirts over each other, light on their shoulders and dark where the next one hangs over them.
Shape Conifer(unsigned seed, int detail, bool snow) {
  // Shares of the skirt's radius and height, listed from the tip down over the hem and back in
  // underneath. The light sets the colour and also how far the normal leans upward.
  struct Ring {
    float away, high, light;
  };
  constexpr std::array<Ring, 6> skirt = {{{0, 1, 1.05f},
                                          {0.46f, 0.52f, 0.6f},
                                          {0.66f, 0.33f, 1},
                                          {0.92f, 0.12f, 1.14f},
                                          {1, 0.01f, 0.9f},
                                          {0.84f, -0.07f, 0.6f}}};
  const bool isNear = detail >= 8;
  const int skirts = isNear ? 4 : 3, sides = isNear ? 14 : 8;
  Shape tree;
  Trunk(tree, 1.6f, 0.2f, detail, "#7A5A42");
  for (int i = 0; i < skirts; ++i) {
    // Skirts are counted from the ground up. For a near tree the feet lie at 0.9, 1.93, 2.97 and
    // 4.0, and the radius shrinks from about 1.75 to 0.9 while the height hardly changes, so they
    // overlap.
    const float share = float(i) / float(skirts - 1), foot = 0.9f + share * 3.1f,
                radius = (1.75f - share * 0.85f) * Between(seed, unsigned(i) + 20, 0.94f, 1.06f),
                height = 2.2f + 0.1f * share;
    auto At = [&](const Ring& ring, int side) {
      // Taking the side modulo their number makes the last corner the very same as the first,
      // which closes the seam. Odd skirts are turned by half a side, so that their edges don't
      // line up with those below.
      const float angle = 6.283f * (float(side % sides) + 0.5f * float(i % 2)) / float(sides);
      const Vector3 out{std::cos(angle), 0, std::sin(angle)};
      return Vertex{out * (ring.away * radius) + Vector3{0, foot + ring.high * height, 0},
                    (out + Vector3{0, 0.8f * (ring.light - 0.4f), 0}).Normalized(),
                    {},
                    Tone(kFir, (i == skirts - 1 ? std::max(ring.light, 0.95f) : ring.light))};
    };
    // The skirts go into the part that Trunk has made, so Trunk must come first. Their own tones
    // are set on the corners.
    std::vector<Vertex>& faces = tree.parts[0].corners;
    const bool isTop = i == skirts - 1;  // the others end below the next one
    // A lower skirt leaves out its cone above the second ring. In a near tree the lowest one thus
    // ends at 0.9 + 0.52 * 2.2 = 2.04, already within the next, whose foot is at 1.93. From afar
    // the last ring, the underside, is left out too.
    for (size_t ring = isTop ? 1 : 2; ring < (isNear ? skirt.size() : skirt.size() - 1); ++ring)
      for (int side = 0; side < sides; ++side) {
        const Vertex a = At(skirt[ring - 1], side), b = At(skirt[ring], side), c = At(skirt[ring], side + 1),
                     d = At(skirt[ring - 1], side + 1);
        faces.insert(faces.end(), {a, b, c});
        // Around the tip, a and d are the same point, so there one triangle fills the side and the
        // second would have no area.
        if (ring > 1) faces.insert(faces.end(), {a, c, d});
      }
    // The cap has to lie just outside the green. At 0.4 of the height the skirt is about 0.59
    // radii wide and the snow 0.62, and its tip stands at 1.04 heights. Changing the rings means
    // checking these numbers again.
    if (snow)
      tree.Of("#F4F8FA").Lathe({0, foot + height * 0.4f, 0},
                               std::array<Vector2, 2>{{{radius * 0.62f, 0}, {0, height * 0.64f}}}, sides);
  }
  // All heights above are before this scaling: the tip at 6.3 ends up between about 5.4 and 7.2.
  return tree.Moved({}, Between(seed, 1, 0, 360), Between(seed, 2, 0.85f, 1.15f));
}

Shape Palm(unsigned seed, int detail) {
  Shape tree;
  const float lean = Between(seed, 1, 0.3f, 0.8f);
  constexpr float high = 5.2f;
  const Vector3 top{lean, high, 0};
  tree.Of("#A98660").Lathe({}, std::array<Vector2, 3>{{{0.27f, 0}, {0.16f, 0.4f * high}, {0.13f, high}}}, 5);
  // Bends the straight trunk sideways. The shift is nothing at the foot, 0.64 of the lean at 0.4
  // of the height, and the whole lean at the top, where it meets the point the fronds start from.
  // This runs before the fronds, while the shape holds just the trunk.
  for (Vertex& corner : tree.parts[0].corners) {
    const float share = corner.position.y / high;
    corner.position.x += lean * share * (2 - share);
  }
  const bool isNear = detail >= 8;
  const int fronds = isNear ? 9 : 7;
  for (int i = 0; i < fronds; ++i) {
    const float angle = 6.283f * (float(i) + Between(seed, unsigned(i) + 9, -0.2f, 0.2f)) / float(fronds),
                lift = i % 2 ? 0.75f : 0.3f, length = Between(seed, unsigned(i) + 40, 2.1f, 2.5f);
    // The first number is a share of the frond's length, the second a height above the top of the
    // trunk in plain units. Points with a negative height hang below the top, as the tips do.
    auto At = [&](float out, float up) {
      return top + Vector3{std::cos(angle) * out * length, up, std::sin(angle) * out * length};
    };
    const Color green = Tone("#6FA24A", i % 2 ? 1.1f : 0.96f);
    if (isNear)
      AddFrond(tree,
               {{At(0, 0), At(0.36f, lift + 0.2f), At(0.74f, lift - 0.2f), At(0.98f, lift - 1.25f)},
                {0.1f, 0.42f, 0.4f, 0}},
               green);
    else
      AddFrond(tree, {{At(0, 0), At(0.5f, lift + 0.15f), At(0.98f, lift - 1.1f)}, {0.1f, 0.46f, 0}}, green);
  }
  return tree.Moved({}, Between(seed, 2, 0, 360));
}

Shape Cactus(unsigned seed) {
  Shape tree;
  auto Arm = [&](const Vector3& foot, float radius, float height) {
    tree.Of("#6E9A62").Lathe(
        foot,
        std::array<Vector2, 4>{
            {{radius, 0}, {radius, height * 0.85f}, {radius * 0.7f, height * 0.96f}, {0, height}}},
        7);
  };
  float height = Between(seed, 1, 2.8f, 4.2f);
  Arm({}, 0.32f, height);
  // The arm's foot lies 0.16 under the middle of the beam, which reaches 0.17 down, so the corner
  // is filled. An arm ends at 0.95 of the height less 0.16 at most, and so stays lower than the
  // column.
  for (float side : {-1.f, 1.f}) {
    float at = height * Between(seed, side > 0 ? 2 : 3, 0.35f, 0.55f);
    tree.Of("#67925C").Beam({0, at, 0}, {side * 0.75f, at, 0}, 0.34f, 0.34f);
    Arm({side * 0.75f, at - 0.16f, 0}, 0.21f, height * 0.4f);
  }
  return tree.Moved({}, Between(seed, 5, 0, 360));
}

}  // namespace

// No colour may be in here twice, because PaintLeaves multiplies pixels in place and would tint
// its column a second time.
std::vector<std::string_view> LeafColors() {
  std::vector<std::string_view> colors{kPoplar, kCypress, kFir, kHedgeTop, kHazyLeaf};
  for (const auto& [kind, crown] : kCrowns) colors.emplace_back(crown.leaf);
  return colors;
}

// To be called once for a palette whose tones are already painted: it reads the lightness from the
// pixels that it then changes, so a second call would tint them again.
void PaintLeaves(engine::Image& palette) {
  constexpr Color shade{0.74f, 0.97f, 1.45f, 1}, sun{1.2f, 1.04f, 0.72f, 1};
  for (std::string_view leaf : LeafColors()) {
    const Color color = *Color::Parse(leaf);
    const int column = int(PaletteUV(color).x * float(palette.width));
    for (int row = 0; row < palette.height; ++row) {
      uint8_t* pixel = palette.At(column, row);
      // Compares the pixel's strongest channel with that of the plain leaf. Half as light counts
      // as full shade and 1.15 times as full sun; the plain tone gives (1 - 0.5) / 0.65 = 0.77, so
      // it is already fairly warm. The strongest channel is read before the loop below overwrites
      // it.
      const float most = float(std::max({pixel[0], pixel[1], pixel[2]})),
                  light = most / 255 / std::max({color.r, color.g, color.b}),
                  sunny = std::clamp((light - 0.5f) / 0.65f, 0.f, 1.f);
      const Color tint = engine::Lerp(shade, sun, sunny);
      for (float part : {tint.r, tint.g, tint.b}) {
        *pixel = uint8_t(std::lround(std::min(float(*pixel) * part, most)));
        ++pixel;
      }
    }
  }
}

// Kinds with builders of their own are sorted out first, and the rest are looked up among the
// round crowns; an unknown kind throws. The seed has no effect on cypress and poplar, which look
// the same each time, and the detail has none on a cactus.
Shape Tree(std::string_view kind, unsigned seed, int detail) {
  if (kind == "pine" || kind == "snowPine") return Conifer(seed, detail, kind == "snowPine");
  if (kind == "palm") return Palm(seed, detail);
  if (kind == "cactus") return Cactus(seed);
  if (kind == "cypress" || kind == "poplar") {
    Shape tree;
    const bool isSlim = kind == "cypress";
    const float half = isSlim ? 2.5f : 3, wide = isSlim ? 0.62f : 1.05f;
    Trunk(tree, 1.2f, 0.16f, detail);
    // Two clumps over each other make one slim crown. The lower begins at 0.5, below the trunk's
    // end at 1.2; the upper ends at 0.6 + 2 * half, which is 5.6 for a cypress and 6.6 for a
    // poplar.
    AddFoliage(tree,
               {{{0, 0.5f + 0.62f * half, 0}, {wide, 0.62f * half, wide}},
                {{0, 0.6f + 1.12f * half, 0}, {0.78f * wide, 0.88f * half, 0.78f * wide}}},
               *Color::Parse(isSlim ? kCypress : kPoplar), std::min(SidesOf(detail), detail < 8 ? 10 : 14));
    return tree;
  }
  auto crown = kCrowns.find(kind);
  if (crown == kCrowns.end()) throw std::runtime_error("no tree " + std::string(kind));
  return RoundTree(crown->second, seed, detail);
}

Shape Bush(unsigned seed, float size, std::string_view color) {
  Shape bush;
  // All three clumps reach a little below the ground, by 0.06 to 0.16, so that the bush doesn't
  // seem to stand on points.
  AddFoliage(bush,
             {{{0, 0.4f, -0.08f}, {0.5f, 0.46f, 0.46f}},
              {{0.46f, 0.2f, 0.14f}, {0.4f, 0.36f, 0.4f}},
              {{-0.46f, 0.22f, 0.06f}, {0.38f, 0.34f, 0.38f}}},
             *Color::Parse(color), 13);
  return bush.Moved({}, Between(seed, 3, 0, 360), size);
}

namespace {

// Earth, and a row of low cushions on it.
std::vector<Lump> Cushions(Shape& bed, unsigned seed, float width, float depth, std::string_view color) {
  constexpr float apart = 0.52f;
  bed.Of("#7C5A43").SoftBox({-width / 2, 0, -depth / 2}, {width / 2, 0.12f, depth / 2}, 0.05f);
  // Even a tiny bed gets one cushion. A width of 2 gives 4 across, 0.5 apart, each with a radius
  // of 0.28, so neighbours overlap and hide the earth between them.
  const int across = std::max(1, int(std::lround(width / apart))),
            along = std::max(1, int(std::lround(depth / apart)));
  const float wide = 0.56f * width / float(across), deep = 0.56f * depth / float(along);
  std::vector<Lump> cushions;
  for (int i = 0; i < across * along; ++i)
    cushions.push_back({{(float(i % across) + 0.5f) / float(across) * width - width / 2, 0.1f,
                         (float(i / across) + 0.5f) / float(along) * depth - depth / 2},
                        {wide, Between(seed, unsigned(i) + 50, 0.24f, 0.34f), deep}});
  AddFoliage(bed, cushions, *Color::Parse(color), 8);
  return cushions;
}

}  // namespace

Shape Flowers(unsigned seed, float width, float depth) {
  constexpr std::array colors = {"#F2788F", "#F7C948", "#FFFFFF", "#B98AD8", "#F58F5B"};
  constexpr unsigned each = 4;
  Shape bed;
  // The counter runs on through all cushions, so each blossom draws from a number of its own.
  // Cushions has put the earth and the green into the bed before the first blossom is added.
  for (unsigned s = seed * 97; const Lump& cushion : Cushions(bed, seed, width, depth, kHedgeTop))
    for (unsigned i = 0; i < each; ++i) {
      // Each blossom keeps to its own quarter of the cushion. As the distance stays below 0.7 and
      // the height completes it to length 1, the blossom sits on the surface and on its upper
      // part.
      const float turn = 1.5708f * (float(i) + Between(++s, 1, 0.2f, 0.8f)),
                  away = Between(s, 2, 0.45f, 0.7f);
      const Vector3 out{away * std::cos(turn), std::sqrt(1 - away * away), away * std::sin(turn)};
      // The draw ends at 4.99 so that cutting off the fraction gives an index from 0 to 4.
      AddBlossom(bed, cushion.at + out * cushion.radii, (out + Vector3::Up()).Normalized(),
                 Between(s, 3, 0.11f, 0.15f), *Color::Parse(colors[size_t(Between(s, 5, 0, 4.99f))]));
    }
  return bed;
}

Shape WinterBed(unsigned seed, float width, float depth) {
  Shape bed;
  for (unsigned s = seed * 61; const Lump& cushion : Cushions(bed, seed, width, depth, kFir))
    for (int i = 0; i < 2; ++i) {
      const float turn = Between(++s, 1, 0, 6.283f);
      // 0.75 and 0.66 make a direction of almost length 1, which sets the berries on the cushion's
      // surface.
      const Vector3 out{0.75f * std::cos(turn), 0.66f, 0.75f * std::sin(turn)};
      bed.Of("#EE4B40").Ball(cushion.at + out * cushion.radii, {0.07f, 0.07f, 0.07f}, 6);
    }
  return bed;
}

void AddPoinsettia(Shape& shape, const Vector3& at, float size, float turn) {
  constexpr int petals = 5;
  struct Whorl {
    std::string_view color;
    float reach, lift, turn;
  };
  // The inner star is smaller, sits higher and is turned by 0.63, half the angle between two
  // petals, so its petals show in the gaps of the outer one.
  for (const auto& [color, reach, lift, aside] :
       {Whorl{"#E5262F", 1.05f, 0.12f, 0}, {"#FF5A4C", 0.6f, 0.2f, 0.63f}})
    for (int i = 0; i < petals; ++i) {
      const float angle = turn + aside + 6.2832f * float(i) / petals;
      const Vector3 out{std::cos(angle), 0, std::sin(angle)}, across{-out.z, 0, out.x},
          heart = at + Vector3{0, lift * size, 0},
          wide = heart + (out * 0.5f + Vector3{0, 0.1f, 0}) * reach * size,
          tip = heart + (out - Vector3{0, 0.12f, 0}) * reach * size, side = across * (0.32f * reach * size);
      FaceToward(shape.Of(color), {heart, wide + side, tip, wide - side}, Vector3::Up());
    }
  shape.Of("#FFD23C").Lathe(at + Vector3{0, 0.24f * size, 0},
                            std::array<Vector2, 2>{{{0.15f * size, 0}, {0, 0.1f * size}}}, 4);
}

Shape FlowersFromAfar(unsigned seed, float width, float depth) {
  constexpr std::array colors = {"#F2788F", "#F7C948", "#FFF6EC", "#B98AD8"};
  Shape bed;
  bed.Of("#6E9E48").Box({-width / 2, 0, -depth / 2}, {width / 2, 0.3f, depth / 2});
  // Makes this the current colour, which the cones in the loop below are added to. They start at
  // 0.26, under the top of the green box at 0.3, so their open feet are hidden.
  bed.Of(colors[seed % colors.size()]);
  int across = std::max(1, int(width / 0.75f)), along = std::max(1, int(depth / 0.6f));
  for (int i = 0; i < across * along; ++i) {
    bed.Lathe({(float(i % across) + 0.5f) / float(across) * width - width / 2, 0.26f,
               (float(i / across) + 0.5f) / float(along) * depth - depth / 2},
              std::array<Vector2, 2>{{{0.34f, 0}, {0, 0.2f}}}, 6);
  }
  return bed;
}

Shape Hedge(float length, float height) {
  constexpr float half = 0.5f;
  Shape hedge;
  // The last number is the straight half without the round end: a length of 4 gives 1.5, and 0.5
  // more for the end. The clump reaches 0.2 heights below the ground and exactly to the height
  // above it.
  AddFoliage(hedge, {{{0, 0.4f * height, 0}, {half, 0.6f * height, half}, length / 2 - half}},
             *Color::Parse(kHedgeTop), 10);
  return hedge;
}

Shape TrimmedHedge(float length, float height) {
  constexpr float half = 0.52f, round = 0.26f, dark = 0.62f, above = 1.2f;  // which lies under snow in winter
  Shape hedge;
  // The box starts below the ground by the radius of its edges, so that the sides meet the ground
  // straight and the lower rounding is buried.
  hedge.Of(kHedgeTop).SoftBox({-length / 2, -round, -half}, {length / 2, height, half}, round);
  for (Vertex& corner : hedge.parts[0].corners) {
    const bool isTop = corner.normal.y > 0.5f;
    // The sides go from dark at the ground to 0.95 at the top. Buried corners count as height 0,
    // or they would come out darker still. The height must not be 0.
    const float light = isTop ? above : engine::Lerp(dark, 0.95f, std::max(corner.position.y, 0.f) / height);
    corner.color = corner.color * Color{light, light, light, 1};
  }
  return hedge;
}

namespace {

// Five petals around a golden eye.
void AddFlower(Shape& shape, const Vector3& at, const Vector3& facing, float size, const Color& color) {
  constexpr int petals = 5;
  // The facing must have length 1. Crossed with a direction close to its own it would give almost
  // nothing to normalize, so flowers that look nearly straight up use another axis.
  const Vector3 side =
                    facing.Cross(std::abs(facing.y) > 0.9f ? Vector3::Right() : Vector3::Up()).Normalized(),
                up = facing.Cross(side);
  // Turns are counted in petals, so 5 is a full circle; the lift goes along the facing. Petals
  // start at 0.16, bend back to -0.12 at the tip, and the eye lies over them at 0.24.
  auto At = [&](float turn, float away, float lift) {
    const float angle = 6.2832f * turn / petals;
    return at + (side * (away * std::cos(angle)) + up * (away * std::sin(angle)) + facing * lift) * size;
  };
  Shape flower;
  for (int i = 0; i < petals; ++i) {
    const float turn = float(i);
    FaceToward(flower.Of(color),
               {At(turn, 0, 0.16f), At(turn - 0.42f, 0.72f, 0.08f), At(turn, 1, -0.12f),
                At(turn + 0.42f, 0.72f, 0.08f)},
               facing);
  }
  // All petals get one normal, so that the flower is lit as a flat disc. It is built in a shape of
  // its own so that this can't touch what the caller already has.
  for (Vertex& corner : flower.parts[0].corners) corner.normal = facing;
  FaceToward(
      flower.Of("#FFC93C"),
      {At(0, 0.3f, 0.24f), At(1, 0.3f, 0.24f), At(2, 0.3f, 0.24f), At(3, 0.3f, 0.24f), At(4, 0.3f, 0.24f)},
      facing);
  shape.Add(flower);
}

Vector3 Toward(float angle) {
  return {std::cos(angle), 0, std::sin(angle)};
}

// Soft blades that bend over.
void AddGrass(Shape& leaves, const Vector3& at, float tall, unsigned seed, unsigned blades) {
  constexpr std::array<std::string_view, 3> greens = {"#8FBE50", "#A9C958", "#7DB84C"};
  for (unsigned i = 0; i < blades; ++i) {
    // Every third blade stands steeper, with less reach and more height. The turn of 2.4 from
    // blade to blade is close to the golden angle, so they don't form rows.
    const bool isInner = i % 3 == 0;
    const float reach = tall * (isInner ? 0.42f : 0.72f),
                high = tall * (isInner ? 0.9f : 0.6f) * Between(seed + 7 * i, 53, 0.85f, 1.15f);
    const Vector3 out = Toward(2.4f * float(i) + float(seed)) * reach, up{0, high, 0};
    AddBlade(leaves,
             {{at + out * 0.08f, at + out * 0.2f + up * 0.6f, at + out * 0.48f + up * 0.95f,
               at + out * 0.84f + up * 0.95f, at + out * 1.15f + up * 0.66f},
              {0.04f * tall, 0.075f * tall, 0.085f * tall, 0.06f * tall, 0}},
             *Color::Parse(greens[(seed + i) % greens.size()]));
  }
}

// Broad leaves around a few stalks.
void AddRosette(Shape& leaves, const Vector3& at, float tall, unsigned seed) {
  constexpr unsigned count = 5;
  for (unsigned i = 0; i < count; ++i) {
    const float reach = tall * (i % 2 ? 0.72f : 0.5f), high = tall * (i % 2 ? 0.3f : 0.5f);
    const Vector3 out = Toward(6.283f * float(i) / count + float(seed)) * reach, up{0, high, 0};
    AddFrond(leaves,
             {{at + out * 0.08f, at + out * 0.4f + up * 0.9f, at + out * 0.75f + up,
               at + out * 0.98f + up * 0.75f, at + out * 1.08f + up * 0.5f},
              {0.05f * tall, 0.15f * tall, 0.2f * tall, 0.14f * tall, 0}},
             *Color::Parse(i % 2 ? "#7DB84C" : "#8FC455"));
  }
}

}  // namespace

Shape Weeds(unsigned seed, float size) {
  Shape weeds;
  AddGrass(weeds, {}, 0.62f * size, seed, 5);
  return weeds;
}

void AddWildPlant(Shape& leaves, Shape& blossoms, const Vector3& at, float tall, Wild kind, unsigned seed) {
  auto Stalk = [&](const Vector3& to) {
    AddBlade(leaves, {{at, to}, {0.025f, 0.025f}}, *Color::Parse("#7DB84C"));
  };
  // Grass and dandelions return early; what follows the two is for poppies and daisies, which
  // differ in colour alone.
  if (kind == Wild::Grass) return AddGrass(leaves, at, tall, seed, 8);
  if (kind == Wild::Dandelion) {
    AddRosette(leaves, at, tall, seed);
    for (const float side : {-1.f, 1.f}) {
      const Vector3 head =
          at + Toward(float(seed)) * (0.2f * side * tall) + Vector3{0, tall * (side > 0 ? 0.95f : 0.7f), 0};
      Stalk(head);
      if (seed % 4 == 0 && side > 0)  // gone to seed
        blossoms.Of("#FBF8EE").Ball(head, {0.16f, 0.16f, 0.16f}, 8);
      else
        blossoms.Of("#FFD034").Lathe(
            head, std::array<Vector2, 4>{{{0.06f, -0.05f}, {0.18f, 0}, {0.13f, 0.08f}, {0, 0.11f}}}, 8);
    }
    return;
  }
  const Lump cushion{{0, 0.05f * tall, 0}, {0.56f * tall, 0.46f * tall, 0.56f * tall}};
  Shape green;
  AddFoliage(green, {cushion}, *Color::Parse("#7DB84C"), 13);
  // The cushion is equally wide both ways, so turning the leaves doesn't move the surface from
  // which the flower heads are measured below.
  leaves.Add(green, at, 70 * float(seed));
  const Color petals = *Color::Parse(kind == Wild::Daisy ? "#FFFDF6" : "#FF7058");
  for (int i = 0; i < 5; ++i) {
    const Vector3 out = (Toward(2.4f * float(i) + float(seed)) * (i ? 0.75f : 0.1f) + Vector3{0, 0.8f, 0})
                            .Normalized(),
                  head = at + cushion.at + out * cushion.radii + Vector3{0, (i % 2 ? 0.06f : 0.2f) * tall, 0};
    Stalk(head);
    AddFlower(blossoms, head, out, 0.19f, petals);
  }
}

Shape PottedPlant(unsigned seed, float height) {
  Shape plant;
  plant.Of("#C9764F").Lathe(
      {}, std::array<Vector2, 4>{{{0.17f, 0}, {0.25f, 0.36f}, {0.28f, 0.36f}, {0.28f, 0.44f}}}, 20);
  plant.Of("#6B4C39").Lathe({0, 0.4f, 0}, std::array<Vector2, 2>{{{0.27f, 0}, {0, 0.02f}}}, 20);
  // The foliage spans from the rim at 0.44 to 0.04 above the given height, which must be more than
  // 0.4 for the radii to be positive.
  const float half = (height - 0.4f) / 2;
  AddFoliage(plant,
             {{{0, 0.44f + half, 0}, {0.32f, half, 0.32f}},
              {{0.1f, 0.36f + half, 0.12f}, {0.27f, 0.7f * half, 0.27f}},
              {{-0.12f, 0.4f + half, -0.08f}, {0.26f, 0.66f * half, 0.26f}}},
             *Color::Parse("#69A04C"), 11);
  return plant.Moved({}, Between(seed, 1, 0, 360));
}

void AddLavender(Shape& leaves, Shape& blossoms, const Vector3& at, const Vector3& radii, unsigned seed) {
  constexpr std::array<std::string_view, 3> petals = {"#9B7BE6", "#B795E0", "#8C6CDC"};
  constexpr float apart = 0.235f;
  Shape cushion;
  AddFoliage(cushion, {{{0, 0, 0}, {0.86f * radii.x, 0.55f * radii.y, 0.86f * radii.z}}},
             *Color::Parse("#7DB84C"), 12);
  leaves.Add(cushion, at);
  // The number follows from the area: radii of 0.6 each give 15 spikes. A very small patch gets
  // none, and the loop doesn't run.
  const auto spikes = unsigned(radii.x * radii.z * 2.4f / (apart * apart));
  Shape heads;
  for (unsigned i = 0; i < spikes; ++i) {
    // The root spreads the spikes evenly over the area; without it they would crowd in the middle.
    const float away = std::sqrt((float(i) + 0.5f) / float(spikes)), turn = 2.4f * float(i) + float(seed),
                high = radii.y * Between(i, seed, 0.46f, 0.6f);
    const Vector3 out{away * std::cos(turn), 0, away * std::sin(turn)},
        foot = at + out * radii * 0.9f + Vector3{0, 0.46f * radii.y * std::sqrt(1 - 0.9f * away * away), 0};
    heads.Of(petals[i % petals.size()])
        .Lathe(foot,
               std::array<Vector2, 4>{{{0.045f, 0}, {0.09f, 0.3f * high}, {0.07f, 0.72f * high}, {0, high}}},
               4);
  }
  // The heads are smoothed while still by themselves, so normals of blossoms added earlier stay as
  // they are.
  SmoothNormals(heads, 100);
  blossoms.Add(heads);
}

namespace {

constexpr std::array<std::string_view, 5> kBlooms = {"#F2719A", "#8AA2F4", "#FFFBF4", "#F9AFC8", "#B98AE0"};

// Round heads of flowers, as close as they grow, on what looks up.
void AddHeads(Shape& blossoms, const Vector3& at, const Lump& lump, int heads, float size, unsigned seed) {
  const std::string_view bloom = kBlooms[seed % kBlooms.size()];
  for (int i = 0; i < heads; ++i) {
    // Equal steps in height cover equal areas of a ball, so the heads are spread evenly. Of 12,
    // the first is at 0.96 and the last at about -0.01, just past the widest line.
    const float up = 1 - 1.05f * (float(i) + 0.5f) / float(heads), wide = std::sqrt(1 - up * up),
                angle = 2.4f * float(i) + float(seed);
    const Vector3 out{wide * std::cos(angle), up, wide * std::sin(angle)};
    AddBlossom(blossoms, at + lump.at + out * lump.radii, out, size, Tone(bloom, i % 3 ? 1 : 0.9f));
  }
}

// Delphiniums and foxgloves, taller than what stands before them: whorls of flowers, which get smaller.
void AddSpires(Shape& blossoms, const Vector3& at, float size, unsigned seed) {
  constexpr std::array<std::array<std::string_view, 2>, 3> petals = {
      {{"#8AA2F4", "#6F8FF0"}, {"#F9AFC8", "#F2719A"}, {"#B98AE0", "#9B7BE6"}}};
  constexpr int whorls = 5;
  Shape spires;
  for (int i = 0; i < 3; ++i) {
    const float high = size * (i % 2 ? 1.2f : 0.86f);
    const Vector3 foot = at + Vector3{0.36f * float(i - 1) * size, 0.7f * size, -0.3f * size};
    for (int whorl = 0; whorl < whorls; ++whorl) {
      // Whorls begin 0.2 of the height apart but are 0.28 tall, so each covers the tip of the one
      // below. The width falls from 0.16 to about 0.08.
      const float share = float(whorl) / whorls, wide = 0.16f * (1 - 0.62f * share);
      spires.Of(petals[seed % petals.size()][size_t(whorl % 2)])
          .Lathe(foot + Vector3{0, share * high, 0},
                 std::array<Vector2, 3>{{{0.5f * wide, 0}, {wide, 0.1f * high}, {0, 0.28f * high}}}, 6);
    }
  }
  SmoothNormals(spires, 100);
  blossoms.Add(spires);
}

}  // namespace

void AddHydrangea(Shape& leaves, Shape& blossoms, const Vector3& at, float size, unsigned seed) {
  constexpr float head = 0.135f;
  const std::vector<Lump> lumps = {
      {{0, 0.5f * size, -0.04f}, {0.56f * size, 0.58f * size, 0.52f * size}},
      {{0.44f * size, 0.3f * size, 0.1f}, {0.42f * size, 0.42f * size, 0.42f * size}},
      {{-0.42f * size, 0.32f * size, 0.08f}, {0.42f * size, 0.4f * size, 0.42f * size}}};
  Shape green;
  AddFoliage(green, lumps, *Color::Parse(kHedgeTop), 11);
  leaves.Add(green, at);
  for (size_t i = 0; i < lumps.size(); ++i) AddHeads(blossoms, at, lumps[i], i ? 7 : 12, head, seed);
  // An urn asks for a size of 0.5 and so gets no spires.
  if (size > 0.6f && seed % 3 != 1) AddSpires(blossoms, at, size, seed);
}

Shape FlowerBush(unsigned seed, const Vector3& radii, bool isLarge) {
  constexpr std::array<std::string_view, 4> blooms = {"#FF8FB4", "#FFFDF6", "#C79BEE", "#FFB199"};
  constexpr float petals = 0.15f, golden = 2.4f;
  std::vector<Lump> lumps = {{{0, 0.3f * radii.y, 0}, radii}};
  if (isLarge)
    for (float side : {-1.f, 1.f})
      lumps.push_back({{0.72f * side * radii.x, 0.14f * radii.y, 0.2f * side * radii.z}, radii * 0.7f});
  Shape bush;
  AddFoliage(bush, lumps, *Color::Parse(kHedgeTop), 11);
  const Color bloom = *Color::Parse(blooms[seed % blooms.size()]);
  for (const Lump& lump : lumps) {
    // Tells the main cushion by its address, which holds as long as the list doesn't change within
    // this loop.
    const int flowers = &lump == &lumps[0] ? 5 : 3;
    for (int i = 0; i < flowers; ++i) {
      const float up = 0.95f - 0.55f * float(i) / float(flowers), wide = std::sqrt(1 - up * up),
                  angle = golden * float(i) + float(seed) + 4 * lump.at.x;
      const Vector3 out{wide * std::cos(angle), up, wide * std::sin(angle)};
      // On a squashed ball the surface faces along the direction divided by the radii, not along
      // the direction itself. No radius may be 0, and AddFlower needs the result at length 1.
      AddFlower(bush, lump.at + out * lump.radii,
                Vector3{out.x / lump.radii.x, out.y / lump.radii.y, out.z / lump.radii.z}.Normalized(),
                petals * (i % 2 ? 0.84f : 1), bloom);
    }
  }
  return bush;
}

void AddFlowerTree(Shape& leaves, Shape& blossoms, const Vector3& at, float height, unsigned seed) {
  constexpr std::array<std::string_view, 3> glazes = {"#2FA69B", "#F2B33D", "#4C8FC4"};
  // The ball's middle lies one radius below the height, so its top is exactly there. For a height
  // of 2 the ball spans 1 to 2, and the stem ends at 1.46, inside it.
  const float crown = 0.25f * height;
  const Lump ball{{0, height - crown, 0}, {crown, crown, crown}};
  Shape tree;
  tree.Of(glazes[seed % glazes.size()])
      .Lathe(
          {},
          std::array<Vector2, 5>{{{0.16f, 0}, {0.25f, 0.3f}, {0.29f, 0.32f}, {0.29f, 0.4f}, {0.2f, 0.38f}}},
          14);
  tree.Of("#8A6748").Cylinder({0, 0.36f, 0}, 0.04f, height - crown - 0.4f, 6);
  AddFoliage(tree, {ball}, *Color::Parse(kHedgeTop), 12, false, false);
  leaves.Add(tree, at);
  // The seed given here is itself the choice of bloom, the first or the third of kBlooms.
  AddHeads(blossoms, at, ball, 18, 0.085f, seed % 2 ? 0 : 2);
}

void AddUrn(Shape& leaves, Shape& blossoms, const Vector3& at, unsigned seed) {
  Shape urn;
  urn.Of("#E9E0D0").Lathe({},
                          std::array<Vector2, 7>{{{0.24f, 0},
                                                  {0.24f, 0.08f},
                                                  {0.13f, 0.16f},
                                                  {0.3f, 0.42f},
                                                  {0.36f, 0.44f},
                                                  {0.36f, 0.52f},
                                                  {0.2f, 0.5f}}},
                          14);
  leaves.Add(urn, at);
  // At this height the lowest leaves begin around 0.34, inside the urn, whose rim is at 0.52.
  AddHydrangea(leaves, blossoms, at + Vector3{0, 0.38f, 0}, 0.5f, seed);
}

}  // namespace content::land
