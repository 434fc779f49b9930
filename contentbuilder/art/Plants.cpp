/*
 * Turns the kind of a plant, a seed and a level of detail into a mesh of balls, lathed profiles,
 * beams and single faces, with the colours written into its corners. What varies from plant to
 * plant is drawn through Between from the seed, and each draw has a number of its own. Tree picks
 * the builder by name, and looks up the round ones in a table of crowns. The builders work around
 * the origin with the ground at height 0, and those that turn or scale the plant do so last, on
 * the finished shape.
 */
#include "contentbuilder/art/Plants.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <stdexcept>

#include "contentbuilder/art/Noise.h"

namespace content {
namespace {

// The number in "what" keeps the draws of one seed apart: two properties that share it would vary
// together. A draw of 0.25 between 0 and 360 gives 90.
float Between(unsigned seed, unsigned what, float low, float high) {
  return low + (high - low) * Noise::Random(seed, what);
}

// Never so light that it would become another tone: the colours between two tones are any.
Color Tone(std::string_view color, float light) {
  // A colour that can't be parsed becomes white instead of stopping the build.
  const Color c = Color::Parse(color).value_or(Color::White());
  // The brightest channel may just reach 1. For #F9B3C8 that is 249/255, so light is held to about
  // 1.02. Black divides by zero, which gives infinity, and light stays as it was.
  light = std::min(light, 1 / std::max({c.r, c.g, c.b}));
  return {c.r * light, c.g * light, c.b * light, 1};
}

// A ball of leaves: not quite even, lit from above, dark where it meets the branches.
void Leaves(Shape& shape, const Vector3& center, const Vector3& radii, std::string_view color, unsigned seed,
            int detail) {
  // Built around the origin and moved only at the end, so that a corner's position is also its
  // direction from the middle.
  Shape ball;
  ball.Of(Color::White()).Ball({}, radii, detail);
  Noise noise(seed);
  for (Part& part : ball.parts) {
    for (Vertex& corner : part.corners) {
      // Measured in mean radii, so that bumps have the same proportions on small and large balls.
      // The 5 added below keeps both noise coordinates above zero, however uneven the radii are.
      Vector3 direction = corner.position / (radii.x + radii.y + radii.z) * 3;
      float bump = noise.At({direction.x * 1.4f + 5 + direction.y, direction.z * 1.4f + 5}, 64);
      // A bump of 0.5 leaves the corner where it is; 0 draws it in by 6 percent and 1 pushes it
      // out by as much.
      corner.position = corner.position * (0.94f + 0.12f * bump);
      // About -1 at the bottom and 1 at the top, so that the light goes from about 0.67 to 1.07
      // before Tone caps it.
      float height = corner.position.y / radii.y;
      corner.color = Tone(color, 0.87f + 0.2f * height + 0.06f * (bump - 0.5f));
    }
  }
  shape.Add(ball, engine::Placement(center, {}, Vector3::One()));
}

constexpr std::string_view kPoplar = "#86AE50", kCypress = "#4C7B4B", kFir = "#4F8152", kHedge = "#5F9148",
                           kHedgeTop = "#6CA552";

// Each pair of the profile is a radius and a height. A trunk 2.7 high with radius 0.2 narrows from
// 0.3 on the ground to 0.2 at 0.675 and 0.12 at its end.
void Trunk(Shape& shape, float height, float radius, std::string_view color = "#8A6748") {
  shape.Of(color).Lathe(
      {}, std::array<Vector2, 3>{{{radius * 1.5f, 0}, {radius, height * 0.25f}, {radius * 0.6f, height}}}, 6);
}

// The height is that of the whole tree, trunk included; the leaves share what is left above
// trunkHeight.
struct Crown {
  const char *leaf, *trunk;
  float height, width, trunkHeight;
};
const std::map<std::string_view, Crown> kCrowns = {
    {"oak", {"#7DB84C", "#8A6748", 6.0f, 2.1f, 1.9f}},
    {"maple", {"#F0913C", "#7D5D45", 5.6f, 1.9f, 1.8f}},
    {"beech", {"#B3525C", "#7D6455", 5.8f, 2.0f, 1.8f}},
    {"blossom", {"#F9B3C8", "#7B5A4C", 4.6f, 1.9f, 1.5f}},
    {"birch", {"#B2D05C", "#E9E4DA", 6.2f, 1.5f, 2.3f}},
    {"acacia", {"#A6B25C", "#8B6A4B", 4.8f, 2.4f, 2.6f}},
    {"japaneseMaple", {"#E0573F", "#6F5244", 4.0f, 1.7f, 1.3f}},
};

// Three balls around the trunk and a large one on top, as on the game's icons.
Shape RoundTree(const Crown& crown, unsigned seed, int detail) {
  Shape tree;
  // The trunk goes on for 0.8 into the leaves, so that no gap shows between the balls.
  Trunk(tree, crown.trunkHeight + 0.8f, 0.2f, crown.trunk);
  // 6.283 is a full turn and 2.094 a third of one: the three balls stay evenly spread, whichever
  // way the first one points.
  const float tall = crown.height - crown.trunkHeight, first = Between(seed, 1, 0, 6.283f);
  for (int i = 0; i < 3; ++i) {
    const float angle = first + float(i) * 2.094f,
                size = crown.width * Between(seed, unsigned(i) + 20, 0.5f, 0.6f);
    Leaves(tree,
           {std::cos(angle) * crown.width * 0.5f, crown.trunkHeight + tall * (0.3f + 0.05f * float(i)),
            std::sin(angle) * crown.width * 0.5f},
           {size, std::min(size, tall * 0.36f), size}, crown.leaf, seed + unsigned(i), detail);
  }
  // Half the height of the top ball, so its crest lies at the height of the tree. For the oak: 4.1
  // * 0.36 = 1.476, a middle at 4.524 and a crest at 6.
  const float top = tall * 0.36f;
  Leaves(tree, {0, crown.height - top, 0}, {crown.width * 0.66f, top, crown.width * 0.66f}, crown.leaf,
         seed + 9, detail + 1);
  return tree;
}

Shape Conifer(unsigned seed, int detail, bool snow) {
  Shape tree;
  Trunk(tree, 1.6f, 0.18f, "#7A5A42");
  constexpr int layers = 4;
  for (int i = 0; i < layers; ++i) {
    // The layers start at 0.9, 2, 3.1 and 4.2, while each is about 2 high, so every one but the
    // last runs into the next. Their radius shrinks from 1.7 to 0.74.
    const float share = float(i) / layers, foot = 0.9f + share * 4.4f, radius = 1.7f * (1 - share * 0.75f),
                height = 2.3f - share * 0.5f, shade = 0.3f;
    const Color tips = Tone(kFir, 1.1f), inner = Tone(kFir, 0.76f + 0.05f * float(i));
    // Light where the twigs end, and dark below the next layer.
    Shape layer;
    const std::array<Vector2, 3> twigs{{{radius, 0}, {radius * (1 - shade), height * shade}, {0, height}}};
    // Only the last layer is closed to a tip. The others stop at the second ring, as the rest
    // would lie inside the layer above.
    layer.Lathe({0, foot, 0}, std::span(twigs).first(i + 1 < layers ? 2 : 3), detail);
    // The ring is found by an exact comparison, so the sum must be formed as Lathe forms it: foot
    // plus the height in the profile.
    for (Vertex& corner : layer.parts[0].corners)
      corner.color = corner.position.y == foot + twigs[1].y ? inner : tips;
    tree.Add(layer);
    if (!snow) continue;
    tree.Of("#F4F8FA").Lathe({0, foot + height * 0.42f, 0},
                             std::array<Vector2, 2>{{{radius * 0.6f, 0}, {0, height * 0.6f}}}, detail);
  }
  // A dark core, without which one could look through the open tops of the lower layers.
  tree.Of(Tone(kFir, 0.76f)).Lathe({}, std::array<Vector2, 2>{{{1.2f, 1.5f}, {0.55f, 4.6f}}}, detail);
  return tree.Moved({}, Between(seed, 1, 0, 360), Between(seed, 2, 0.85f, 1.15f));
}

Shape Palm(unsigned seed, int detail) {
  Shape tree;
  Vector3 at;
  // Only x and z shrink from piece to piece, so the trunk bends back to upright while each of the
  // five pieces rises by 1.05.
  Vector3 lean{Between(seed, 1, -0.16f, 0.16f), 1, Between(seed, 2, -0.16f, 0.16f)};
  for (int i = 0; i < 5; ++i) {
    Vector3 next = at + lean * 1.05f;
    tree.Of(Tone("#A98660", i % 2 ? 0.92f : 1))
        .Beam(at, next, 0.3f - 0.03f * float(i), 0.3f - 0.03f * float(i));
    at = next;
    lean.x *= 0.6f;
    lean.z *= 0.6f;
  }
  // Here the detail is the number of fronds, and not how finely they are cut.
  int fronds = detail;
  for (int i = 0; i < fronds; ++i) {
    float angle = float(i) / float(fronds) * 6.283f + Between(seed, unsigned(i) + 9, -0.2f, 0.2f);
    Vector3 out{std::cos(angle), 0, std::sin(angle)}, side{-out.z, 0, out.x};
    // A frond climbs 0.45 on its first 1.2, then drops to 0.5 below its root at 2.2.
    Vector3 from = at, bend = at + out * 1.2f + Vector3{0, 0.45f, 0},
            tip = at + out * 2.2f - Vector3{0, 0.5f, 0};
    tree.Of(Tone("#6FA24A", i % 2 ? 0.9f : 1.05f));
    // Seen from above and from below.
    for (float s : {1.f, -1.f}) {
      Vector3 wide = side * (0.34f * s), low{0, -0.12f, 0};
      // Each face is given twice with its corners in opposite order, since a face shows from one
      // side only.
      tree.Quad(from, bend, bend + wide + low, from + wide * 0.3f);
      tree.Quad(from + wide * 0.3f, bend + wide + low, bend, from);
      tree.Face(std::array{bend, tip, bend + wide + low});
      tree.Face(std::array{bend + wide + low, tip, bend});
    }
  }
  tree.Of("#8C6A42").Ball(at + Vector3{0.15f, -0.15f, 0}, {0.16f, 0.18f, 0.16f}, 5);
  return tree;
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
  for (float side : {-1.f, 1.f}) {
    // Draws 2 and 3 give the two arms different heights. An arm starts at most at 0.55 of the stem
    // and is 0.4 of it long, so it ends below the top.
    float at = height * Between(seed, side > 0 ? 2 : 3, 0.35f, 0.55f);
    tree.Of("#67925C").Beam({0, at, 0}, {side * 0.75f, at, 0}, 0.34f, 0.34f);
    // The foot lies 0.16 below the middle of the side branch, which is 0.34 thick, so that the arm
    // grows out of it without a step.
    Arm({side * 0.75f, at - 0.16f, 0}, 0.21f, height * 0.4f);
  }
  return tree.Moved({}, Between(seed, 5, 0, 360));
}

}  // namespace

// The views point at string literals, which last as long as the program, so callers may keep them.
std::vector<std::string_view> LeafColors() {
  std::vector<std::string_view> colors{kPoplar, kCypress, kFir, kHedgeTop};
  for (const auto& [kind, crown] : kCrowns) colors.emplace_back(crown.leaf);
  return colors;
}

// An unknown kind throws, so that a misspelt name can't pass as an empty shape. The cactus takes
// no notice of the detail.
Shape Tree(std::string_view kind, unsigned seed, int detail) {
  if (kind == "pine" || kind == "snowPine") return Conifer(seed, detail, kind == "snowPine");
  if (kind == "palm") return Palm(seed, detail);
  if (kind == "cactus") return Cactus(seed);
  if (kind == "cypress" || kind == "poplar") {
    Shape tree;
    bool slim = kind == "cypress";
    Trunk(tree, 1.2f, 0.16f);
    // Half the height of the crown, which begins 0.6 above the ground: the trunk of 1.2 ends
    // within it.
    float half = slim ? 2.5f : 3.0f;
    Leaves(tree, {0, half + 0.6f, 0}, {slim ? 0.62f : 1.05f, half, slim ? 0.62f : 1.05f},
           slim ? kCypress : kPoplar, seed, detail);
    return tree;
  }
  auto crown = kCrowns.find(kind);
  if (crown == kCrowns.end()) throw std::runtime_error("no tree " + std::string(kind));
  return RoundTree(crown->second, seed, detail);
}

Shape Bush(unsigned seed, float size, std::string_view color) {
  Shape bush;
  // All three balls reach a little below the ground, this one to 0.38 - 0.45 = -0.07, so that none
  // seems to float.
  Leaves(bush, {0, 0.38f, 0}, {0.55f, 0.45f, 0.55f}, color, seed, 7);
  Leaves(bush, {0.42f, 0.27f, 0.12f}, {0.38f, 0.32f, 0.38f}, color, seed + 1, 6);
  Leaves(bush, {-0.38f, 0.25f, -0.1f}, {0.36f, 0.3f, 0.36f}, color, seed + 2, 6);
  return bush.Moved({}, Between(seed, 3, 0, 360), size);
}

Shape Flowers(unsigned seed, float width, float depth) {
  Shape bed;
  bed.Of("#7C5A43").SoftBox({-width / 2, 0, -depth / 2}, {width / 2, 0.12f, depth / 2}, 0.05f);
  constexpr std::array colors = {"#F2788F", "#F7C948", "#FFFFFF", "#B98AD8", "#F58F5B"};
  // Never less than one plant, however small the bed. A width of 1 has room for three.
  int across = std::max(1, int(width / 0.32f)), along = std::max(1, int(depth / 0.32f));
  for (int i = 0; i < across * along; ++i) {
    // Beds with neighbouring seeds draw different numbers as long as they have no more than 97
    // flowers.
    unsigned s = seed * 97 + unsigned(i);
    Vector3 at{(float(i % across) + 0.5f) / float(across) * width - width / 2 + Between(s, 1, -0.08f, 0.08f),
               0.1f,
               (float(i / across) + 0.5f) / float(along) * depth - depth / 2 + Between(s, 2, -0.08f, 0.08f)};
    float height = Between(s, 3, 0.16f, 0.3f);
    bed.Of(Tone("#6FA04A", Between(s, 4, 0.85f, 1.1f)))
        .Lathe(at, std::array<Vector2, 2>{{{0.13f, 0}, {0.04f, height}}}, 4);
    // The range ends at 4.99 because the cast cuts off the fraction: the index stays within the
    // five colours.
    bed.Of(colors[size_t(Between(s, 5, 0, 4.99f))])
        .Ball(at + Vector3{0, height + 0.04f, 0}, {0.1f, 0.08f, 0.1f}, 4);
  }
  return bed;
}

Shape WinterBed(unsigned seed, float width, float depth) {
  constexpr float apart = 0.4f;
  Shape bed;
  bed.Of("#7C5A43").SoftBox({-width / 2, 0, -depth / 2}, {width / 2, 0.12f, depth / 2}, 0.05f);
  const int across = std::max(1, int(width / apart)), along = std::max(1, int(depth / apart));
  for (int i = 0; i < across * along; ++i) {
    const unsigned s = seed * 61 + unsigned(i);
    const Vector3 at{(float(i % across) + 0.5f) / float(across) * width - width / 2, 0.16f,
                     (float(i / across) + 0.5f) / float(along) * depth - depth / 2};
    const float size = Between(s, 1, 0.16f, 0.22f);
    bed.Of("#4F9468").Ball(at, {size, size, size}, 6);
    // Berries 0, 3, 6 and so on are white, the others red.
    bed.Of(i % 3 ? "#EE4B40" : "#F7FBFF").Ball(at + Vector3{0.04f, size, 0.05f}, {0.07f, 0.07f, 0.07f}, 5);
  }
  return bed;
}

Shape FlowersFromAfar(unsigned seed, float width, float depth) {
  constexpr std::array colors = {"#F2788F", "#F7C948", "#FFF6EC", "#B98AD8"};
  Shape bed;
  bed.Of("#6E9E48").Box({-width / 2, 0, -depth / 2}, {width / 2, 0.3f, depth / 2});
  // One colour for the whole bed, chosen by the seed; the cones start at 0.26, hidden within the
  // green box that ends at 0.3.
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
  Shape hedge;
  hedge.Of(kHedge).SoftBox({-length / 2, 0, -0.35f}, {length / 2, height, 0.35f}, 0.12f);
  hedge.Shade(0, height, 0.7f);
  // After Shade, or the top would be darkened with the rest. A normal above 0.9 is within some 26
  // degrees of straight up, which leaves out the rounded edges.
  for (Vertex& corner : hedge.parts[0].corners)
    if (corner.normal.y > 0.9f) corner.color = Tone(kHedgeTop, 1.1f);  // light enough for snow to lie on
  return hedge;
}

Shape Weeds(unsigned seed, float size) {
  Shape weeds;
  // The draws for angle, distance, height and colour lie 20 apart, so nine blades never share one.
  for (unsigned i = 0; i < 9; ++i) {
    float angle = Between(seed, i, 0, 6.283f), away = Between(seed, i + 20, 0, 0.35f);
    Vector3 foot{std::cos(angle) * away, 0, std::sin(angle) * away};
    Vector3 tip =
        foot + Vector3{std::cos(angle) * 0.25f, Between(seed, i + 40, 0.35f, 0.8f), std::sin(angle) * 0.25f};
    Vector3 side{-std::sin(angle) * 0.06f, 0, std::cos(angle) * 0.06f};
    weeds.Of(Tone(i % 3 ? "#A3A25A" : "#C2AE6A", Between(seed, i + 60, 0.8f, 1.1f)));
    weeds.Face(std::array{foot - side, foot + side, tip});
    weeds.Face(std::array{foot + side, foot - side, tip});
  }
  return weeds.Moved({}, 0, size);
}

Shape PottedPlant(unsigned seed, float height) {
  Shape plant;
  plant.Of("#C9764F").Lathe(
      {}, std::array<Vector2, 4>{{{0.17f, 0}, {0.25f, 0.36f}, {0.28f, 0.36f}, {0.28f, 0.44f}}}, 10);
  plant.Of("#6B4C39").Lathe({0, 0.4f, 0}, std::array<Vector2, 2>{{{0.27f, 0}, {0, 0.02f}}}, 10);
  // Leaves begin inside the pot: with a height of 1 their middle is at 0.72 and they reach down to
  // 0.37, below the soil. The height has to be well above 0.4.
  Leaves(plant, {0, 0.42f + (height - 0.4f) / 2, 0}, {0.32f, (height - 0.4f) / 2 + 0.05f, 0.32f}, "#69A04C",
         seed, 7);
  return plant;
}

}  // namespace content
