/*
 * Models what is seen in the distance: hills with fields and trees, groves, a few landmarks and a
 * lake, all with few faces. PaintedHill lays a grid of faces over a dome, lights its corners and
 * only then plants trees, as the light is meant for the ground alone. Groves are put together from
 * trees made of leafy lumps, while church and villa share one plain house. Hills and houses show
 * their front towards +z, so whoever places them has to turn them to the viewer.
 */
#include "contentbuilder/art/towns/Countryside.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/houses/Meadows.h"
#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Scenery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::towns {
namespace {

// A little less than pi, and that matters: at the foot of a hill the cosine of kPi / 2 stays just
// above zero. Rounded up, it would be negative there, and pow would return NaN.
constexpr float kPi = 3.14159f;

// A round hill of which one sees the front, towards +z. Around its top lie rings of fields.
class PaintedHill {
 public:
  PaintedHill(float wide, float tall, const Color& grass, unsigned seed, Crop crop = Crop::Groves)
      : wide_(wide), tall_(tall), grass_(grass), seed_(seed), crop_(crop) {}

  // In the innermost ring two corners of each face fall together at the top, so these faces are
  // really triangles. Light has to run while the first part holds nothing but ground. Vines and
  // wheat get groves as well, if the grass has more green than red; hills of sand stay bare.
  Shape Draw() const {
    Shape hill;
    for (int ring = 0; ring < kRings; ++ring)
      for (int side = 0; side < kSides; ++side)
        FaceToward(hill.Of(FieldAt(ring, side)),
                   {At(ring, side), At(ring, side + 1), At(ring + 1, side + 1), At(ring + 1, side)},
                   {0, 1, 0.5f});
    Light(hill);
    if (crop_ == Crop::Apples)
      AddOrchard(hill);
    else if (crop_ == Crop::Woods)
      AddWoods(hill);
    else if (grass_.g > grass_.r)
      AddGroves(hill);
    return hill;
  }

 private:
  static constexpr int kRings = 9, kSides = 24, kFieldRings = 3;

  // Angles go on a little behind the outline that one sees.
  Vector3 At(float ring, float side) const {
    constexpr float behind = 0.35f;
    // The bend depends on the ring alone, so a whole ring swings by the same angle. Borders that
    // run uphill become curved, yet neighbouring faces still share their corners.
    const float out = ring / kRings,
                bend = 0.16f * std::sin(7 * out + float(seed_)),  // no border is straight
        angle = engine::Lerp(-behind, kPi + behind, side / kSides) + bend;
    // The height falls from tall at the centre to about zero at ring 9. Rings beyond that would
    // give pow a negative base, so trees have to stay within them. The factor 0.8 makes the hill
    // less deep than wide.
    return {wide_ * out * std::cos(angle), tall_ * std::pow(std::cos(out * kPi / 2), 1.15f),
            0.8f * wide_ * out * std::sin(angle)};
  }
  Vector3 At(int ring, int side) const { return At(float(ring), float(side)); }

  // Those of one ring are wider than those above it are.
  int FieldOf(int ring, int side) const {
    // Three rings make a row of fields. With seed 2, ring 4 is in row 1 with length 5, and side 10
    // gives 10 + (10 + 3 + 2) / 5 = 13. The second part is at most 31 / 4 = 7, so the numbers of
    // two rows never meet.
    const int row = ring / kFieldRings, length = row == 0 ? 8 : 4 + int(seed_ + unsigned(row)) % 2;
    return 10 * row + (side + 3 * row + int(seed_ % 3)) / length;
  }

  Color FieldAt(int ring, int side) const {
    // These are factors for the grass, not colours, so the fields of any hill keep to its own
    // tone.
    constexpr std::array<Color, 6> crops = {{{1, 1.02f, 0.9f, 1},
                                             {1.16f, 1.07f, 0.86f, 1},
                                             {0.92f, 0.98f, 0.9f, 1},
                                             {1.06f, 1.04f, 0.94f, 1},
                                             {1.3f, 1.1f, 0.92f, 1},
                                             {0.98f, 1, 0.84f, 1}}};
    constexpr Color vines{0.92f, 0.98f, 0.82f, 1}, soil{1.34f, 1.1f, 0.9f, 1}, wheat{1.7f, 1.12f, 0.7f, 1},
        clover{1.08f, 1.04f, 0.88f, 1};
    const unsigned field = unsigned(FieldOf(ring, side));
    // Odd and even sides alternate and draw stripes up the slope. The innermost ring is left out,
    // as all stripes would run together in a point there.
    if (crop_ == Crop::Vines && ring > 0) return grass_ * (side % 2 ? vines : soil);
    if (crop_ == Crop::Wheat) return grass_ * (field % 3 == 1 ? clover : wheat);
    if (crop_ == Crop::Apples || crop_ == Crop::Woods) return grass_ * clover;
    // A step of 5 among six crops gives fields side by side different ones. Field 13 with seed 2
    // takes (65 + 1 + 2) % 6 = 2, the third.
    return grass_ * crops[(field * 5 + field / 10 + seed_) % crops.size()];
  }

  // The sun stands at the left.
  void Light(Shape& hill) const {
    for (Vertex& corner : hill.parts[0].corners) {
      const Vector3& at = corner.position;
      // The top gets 0.55 + 0.25 = 0.8. At the foot the +x end would get 1.3 and the other -0.2,
      // so both are clamped, to full sun and full shade.
      const float sun = std::clamp(0.55f + 0.75f * at.x / wide_ + 0.25f * at.y / tall_, 0.f, 1.f);
      corner.color = land::AsGrass(
          corner.color * engine::Lerp(Color{0.8f, 0.92f, 0.94f, 1}, Color{1.2f, 1.12f, 0.8f, 1}, sun));
      // Replaces the normals of the faces with those of a smooth, rather flat dome, so that the
      // edges of the grid do not show in the light.
      corner.normal = (Vector3{at.x / wide_, 0.9f, at.z / wide_}).Normalized();
    }
  }

  void AddGroves(Shape& hill) const {
    constexpr unsigned groves = 7, together = 5;
    constexpr std::array greens = {"#6CA552", "#7DB84C", "#93C65A"};
    Shape trees;
    for (unsigned i = 0; i < groves * together; ++i) {
      // All five trees of a grove share this number and so their place. Ten numbers for each seed
      // are enough for seven groves, so hills of different seeds do not repeat each other.
      const unsigned grove = seed_ * 10 + i / together;
      const float ring = 1 + 6 * Noise::Random(grove, 1) + 0.7f * Noise::Random(i, 3),
                  side = kSides * (0.1f + 0.8f * Noise::Random(grove, 2)) + 1.1f * float(i % together) / ring,
                  size = 1 + 0.8f * Noise::Random(i, seed_);
      Round(trees, greens[i % greens.size()], At(ring, side), size, 8);
    }
    Finish(hill, trees);
  }

  // Trees in bloom, in rows along the slope.
  void AddOrchard(Shape& hill) const {
    constexpr std::array<std::string_view, 3> crowns = {"#F9B3C8", "#7DB84C", "#F9B3C8"};
    Shape trees;
    for (int ring = 1; ring < kRings - 2; ++ring) {
      // From 5 trees on ring 1 to 15 on ring 6, so that they stand about evenly as the rings
      // widen. Top and foot stay free. The colour goes by ring: 1 and 4 are green, the others
      // pink.
      const int count = 3 + 2 * ring;
      for (int i = 0; i < count; ++i)
        Round(trees, crowns[size_t(ring) % crowns.size()],
              At(float(ring), kSides * (float(i) + 0.5f) / float(count)), 1.5f, 9);
    }
    Finish(hill, trees);
  }

  // Woods of round crowns, over the top and down its sides.
  void AddWoods(Shape& hill) const {
    constexpr std::array<std::string_view, 3> greens = {"#6FB052", "#7DB84C", "#93C65A"};
    Shape trees;
    for (unsigned i = 0; i < 46; ++i) {
      const float size = 1.9f + 1.3f * Noise::Random(i, seed_ + 3);
      // Each use of Random has its own offset to the seed, or size and place would go hand in
      // hand.
      Round(trees, greens[i % greens.size()],
            At(0.2f + 5.4f * Noise::Random(i, seed_ + 1), kSides * Noise::Random(i, seed_ + 2)), size, 9);
    }
    Finish(hill, trees);
  }

  static void Round(Shape& trees, std::string_view color, const Vector3& foot, float size, int sides) {
    // The foot is sunk by 0.3 so that no gap opens on the downhill side. The profile is widest at
    // 0.7 of the size and closes at twice the size.
    trees.Of(color).Lathe(foot - Vector3{0, 0.3f, 0},
                          std::array<Vector2, 5>{{{0.7f * size, 0},
                                                  {size, 0.7f * size},
                                                  {0.9f * size, 1.3f * size},
                                                  {0.5f * size, 1.8f * size},
                                                  {0, 2 * size}}},
                          sides);
  }

  void Finish(Shape& hill, Shape& trees) const {
    // Done to the trees before they join the hill, since smoothing it all would undo the normals
    // that Light has set on the ground.
    SmoothNormals(trees, 80);
    trees.Shade(0, tall_, 0.8f);
    scenery::DropBacks(trees);
    hill.Add(trees);
  }

  float wide_, tall_;
  Color grass_;
  unsigned seed_;
  Crop crop_;
};

}  // namespace

Shape DrawHills(std::string_view color) {
  constexpr unsigned hills = 3;
  const Color grass = *Color::Parse(color);
  Shape range;
  for (unsigned i = 0; i < hills; ++i) {
    const bool isNear = i == 1;
    // Three hills share one sector, a kHillRanges-th of the circle, each in the middle of its
    // third. The middle one stands nearer and starts from a lower height, so those behind can show
    // above it.
    const float angle = 2 * kPi * (float(i) + 0.5f) / (hills * kHillRanges), away = isNear ? 112.f : 150.f,
                tall = (isNear ? 8 : 10) + 4 * Noise::Random(i, 31), wide = 29 + 8 * Noise::Random(i, 32);
    range.Add(PaintedHill(wide, tall, grass, i + 1).Draw(),
              {away * std::cos(angle), 0, away * std::sin(angle)}, -90 - engine::Degrees(angle));
  }
  return range;
}

namespace {

// A tree within a grove: x and z place its foot, wide is roughly how far the leaves reach from the
// trunk, and tall is the full height, trunk included.
struct Crown {
  std::string_view leaf;
  float x, z, wide, tall;
};

// Each kind of grove has an outline and leaves of its own.
constexpr std::string_view kLime = "#7DB84C", kGreen = "#86AE50", kGolden = "#B2D05C", kPink = "#F9B3C8";
// One list for each kind, so kGroveKinds has to grow along with it; a kind without a list would be
// an empty grove.
const std::array<std::vector<Crown>, kGroveKinds> kFarGroves = {
    {{{kLime, 0, 0, 4, 10}, {kLime, 5.6f, 1, 3, 6.8f}, {kGreen, -5, 1.5f, 3.2f, 6}},
     {{kGreen, 0, 0, 1.9f, 12}, {kGreen, 3.4f, 1, 1.6f, 9.4f}, {kPink, -3.6f, 1.6f, 2.9f, 5.8f}},
     {{kGolden, 0.5f, 1, 3.4f, 8.4f}, {kLime, -4.8f, 0, 3.2f, 6.4f}},
     {{kGreen, 0, 0, 4.4f, 9}, {kPink, 5.4f, 1.6f, 2.6f, 5.6f}, {kLime, -5.8f, 1, 3, 6.8f}}}};

// Round clumps about a large one, in light from the left.
Shape FarTree(const Crown& crown) {
  constexpr Vector3 sun{0.62f, 0.62f, 0.48f};
  const float wide = crown.wide, trunk = 0.16f * crown.tall, tall = crown.tall - trunk;
  // For a tall of 10 the trunk is 1.6 and the leaves 8.4. The large lump is centred at 6.64 and
  // reaches 3.36 up, so it ends at exactly 10.
  std::vector<land::Lump> lumps{{{0, trunk + 0.6f * tall, 0}, {0.74f * wide, 0.4f * tall, 0.74f * wide}}};
  for (const auto& [aside, high, size] :
       {Vector3{0.52f, 0.34f, 0.56f}, {-0.54f, 0.4f, 0.52f}, {0, 0.24f, 0.6f}})
    lumps.push_back({{aside * wide, trunk + high * tall, 0.42f * wide * (1 - std::abs(aside))},
                     {size * wide, 0.27f * tall, size * wide}});
  Shape tree;
  const Color leaf = *Color::Parse(crown.leaf);
  land::AddFoliage(tree, lumps, leaf, 15, true, false);
  // The leaves are the first part only because the trunk is added after this loop. The light is
  // taken from the true normal, between 0.78 and 1.26, before the normal is bent towards the sun.
  for (Vertex& corner : tree.parts[0].corners) {
    const float light = 1.02f + 0.24f * corner.normal.Dot(sun);
    corner.color = engine::Lerp(corner.color, leaf, 0.35f) * Color{light, light, light, 1};
    corner.normal = engine::Lerp(corner.normal, sun, 0.4f).Normalized();
  }
  tree.Of("#8A6748").Lathe(
      {}, std::array<Vector2, 2>{{{0.12f * wide, 0}, {0.08f * wide, trunk + 0.2f * tall}}}, 5);
  return tree;
}

}  // namespace

Shape DrawGrove(size_t kind) {
  Shape grove;
  // at() throws for a kind that is out of range instead of reading past the array.
  for (const Crown& crown : kFarGroves.at(kind)) grove.Add(FarTree(crown), {crown.x, 0, crown.z});
  scenery::DropBacks(grove);
  return grove;
}

Shape DrawWoods() {
  constexpr unsigned groves = 9;
  constexpr float apart = 19;
  Shape woods;
  for (unsigned i = 0; i < groves; ++i)
    woods.Add(DrawGrove(i % kGroveKinds), {apart * (float(i) - (groves - 1) / 2.f), 0, 0});
  return woods;
}

Shape DrawHill(Crop crop) {
  constexpr float wide = 33, tall = 12;
  // The crop also sets the seed, so hills with different crops differ in their borders and trees
  // too.
  return PaintedHill(wide, tall, *Color::Parse(houses::kFreshGrass), 2 + unsigned(crop), crop).Draw();
}

namespace {

constexpr std::string_view kWhite = "#FFF6E6", kTiles = "#F0704F", kSlate = "#4F8FBF", kTimber = "#A86C44";

void House(Shape& all, const Vector3& at, const Vector3& size, std::string_view roof) {
  // Size is the full width, the height of the walls and the depth. The roof rises by 0.62 of the
  // depth, so deeper houses get higher roofs at the same pitch.
  const float x = size.x / 2, z = size.z / 2, rise = 0.62f * size.z;
  Shape house;
  house.Of(kWhite).Box({-x, 0, -z}, {x, size.y, z});
  for (float side : {-1.f, 1.f})
    FaceToward(house.Of(kWhite),
               {{side * x, size.y, -z}, {side * x, size.y, z}, {side * x, size.y + rise, 0}}, {side, 0, 0});
  for (float side : {-1.f, 1.f})
    FaceToward(house.Of(roof),
               {{-x - 0.4f, size.y - 0.3f, side * (z + 0.5f)},
                {x + 0.4f, size.y - 0.3f, side * (z + 0.5f)},
                {x + 0.4f, size.y + rise, 0},
                {-x - 0.4f, size.y + rise, 0}},
               {0, 1, side});
  for (float window : {-0.5f, 0.5f})
    house.Of(kSlate).Box({window * x - 0.5f, 0.4f * size.y, z},
                         {window * x + 0.5f, 0.8f * size.y, z + 0.06f});
  all.Add(house, at);
}

}  // namespace

// A village with the tallest of steeples.
Shape DrawChurch() {
  constexpr float half = 1.9f, high = 10.5f;
  Shape all;
  House(all, {4.6f, 0, 0}, {8, 4.2f, 5.4f}, kTiles);
  all.Of(kWhite).Box({-half, 0, -half}, {half, high, half});
  // Four sides make a square spire, with its radius measured to the corners: 1.62 * 1.9 = 3.08,
  // against 2.69 for those of the tower, so it overhangs.
  all.Of(kTiles).Lathe({0, high, 0},
                       std::array<Vector2, 3>{{{1.62f * half, 0}, {0.8f * half, 2.2f}, {0, 8.5f}}}, 4);
  all.Of("#FFCB3D").Ball({0, high + 8.7f, 0}, {0.45f, 0.45f, 0.45f}, 7);
  all.Of(kSlate).Box({-0.7f, 7, half}, {0.7f, 9.2f, half + 0.08f});
  all.Of("#FFCB3D").Ball({0, 5.2f, half}, {0.9f, 0.9f, 0.15f}, 10);
  House(all, {-8, 0, 3}, {6, 3, 4.6f}, kSlate);
  House(all, {13, 0, 3}, {6.4f, 3.2f, 4.8f}, "#F2A65A");
  House(all, {-15, 0, -1}, {6.6f, 3.4f, 5}, kTiles);
  return all;
}

// So tall that all of its sails turn above the roofs before it.
Shape DrawWindmill() {
  constexpr float high = 14.5f, reach = 5.4f;
  // The hub lies 2.6 in front of the axis, clear of the tower, whose radius at the top is 2. The
  // sails turn in that plane and do not cut into the walls.
  constexpr Vector3 hub{0, high + 0.6f, 2.6f};
  Shape all;
  all.Of(kWhite).Lathe({}, std::array<Vector2, 3>{{{3.4f, 0}, {2.6f, 0.5f * high}, {2, high}}}, 10);
  all.Of(kTiles).Lathe({0, high, 0}, std::array<Vector2, 3>{{{2.5f, 0}, {1.9f, 1.5f}, {0, 2.7f}}}, 10);
  all.Of(kTimber).Box({-0.7f, 0, 2.6f}, {0.7f, 2.4f, 3.1f});
  all.Of(kSlate).Box({-0.55f, 6.4f, 2}, {0.55f, 8, 2.6f});
  for (int sail = 0; sail < 4; ++sail) {
    const float angle = 0.6f + 1.5708f * float(sail);
    // A quarter turn from out in the same plane, so each cloth lies along one side of its beam,
    // and all four on the same side as seen in the direction of turning.
    const Vector3 out{std::cos(angle), std::sin(angle), 0}, aside{-out.y, out.x, 0};
    all.Of(kTimber).Beam(hub, hub + out * reach, 0.36f, 0.3f);
    FaceToward(all.Of(sail % 2 ? "#F0503F" : "#FFF6E6"),
               {hub + out * 1.3f, hub + out * reach, hub + out * reach + aside * 1.9f,
                hub + out * 1.3f + aside * 1.5f},
               {0, 0, 1});
  }
  all.Of(kTimber).Ball(hub, {0.6f, 0.6f, 0.5f}, 8);
  return all;
}

// On its hill, among cypresses.
Shape DrawVilla() {
  Shape all;
  House(all, {}, {11, 4.4f, 6}, kTiles);
  all.Of("#FFE0B0").Box({2, 0, -1.9f}, {5.6f, 8.4f, 1.9f});
  all.Of(kTiles).Lathe({3.8f, 8.2f, 0}, std::array<Vector2, 2>{{{3.2f, 0}, {0, 1.9f}}}, 4);
  for (const auto& [x, size] :
       {std::pair{-16.f, 1.1f}, {-12.6f, 1.3f}, {-9.2f, 1.5f}, {9.4f, 1.45f}, {13, 1.2f}})
    all.Of("#4C7B4B").Lathe(
        {x, -1, 0},
        std::array<Vector2, 4>{
            {{0.7f * size, 0}, {size, 2.4f * size}, {0.7f * size, 5 * size}, {0, 7 * size}}},
        8);
  SmoothNormals(all, 30);
  return all;
}

// A table mountain among smaller ones.
Shape DrawMesa() {
  Shape all;
  for (const auto& [x, z, tall, wide] : {std::tuple{0.f, 0.f, 17.f, 1.f},
                                         {-15.f, 3.f, 10.f, 0.8f},
                                         {16.f, 2.f, 12.f, 0.7f},
                                         {27.f, 6.f, 6.f, 1.f}})
    all.Add(land::RedRock(unsigned(tall), tall),
            engine::Placement({x, -0.5f, z}, engine::Quaternion::FromEuler({0, 9 * x, 0}), {wide, 1, wide}));
  return all;
}

// Its far shore lies below the hills.
Shape DrawLake() {
  constexpr Vector2 half{72, 36};
  constexpr int sides = 36;
  Shape all;
  for (const auto& [color, share, high] :
       {std::tuple{"#F6E4B4", 1.05f, 0.05f}, {"#7FD0E6", 1.f, 0.1f}, {"#4FB2DA", 0.86f, 0.15f}}) {
    std::vector<Vector3> rim;
    for (int i = 0; i < sides; ++i) {
      // The wave repeats three times round, a whole number, so the shore closes without a step.
      // All three layers share it, which keeps sand, shallows and deep water parallel, and each
      // lies 0.05 above the one before, so they do not flicker through each other.
      const float angle = 2 * kPi * float(i) / sides, wave = share * (1 + 0.07f * std::sin(3 * angle + 1));
      rim.push_back({half.x * wave * std::cos(angle), high, half.y * wave * std::sin(angle)});
    }
    FaceToward(all.Of(color), rim, Vector3::Up());
  }
  return all;
}

}  // namespace content::towns
