// The gardens around houses, as they are kept and as they end.
#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

#include "contentbuilder/art/houses/FrontGarden.h"
#include "contentbuilder/art/houses/Meadows.h"
#include "contentbuilder/art/houses/Panes.h"
#include "contentbuilder/art/houses/Parts.h"
#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Scenery.h"

namespace content::houses {
namespace {

// A piece of fence that is shorter than the whole: posts stay as far apart, and rails end at the last ones.
Shape Shortened(const Shape& fence, float length) {
  // The fence is taken to lie along x with its middle at 0: the test against length / 2 and the
  // scaling of the rails both count on that.
  const Bounds whole = fence.Extent();
  Shape posts, rails;
  for (const Part& part : fence.parts) {
    std::vector<Vertex>&post = posts.parts.emplace_back(Part{part.material, {}}).corners,
    &rail = rails.parts.emplace_back(Part{part.material, {}}).corners;
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
      const Vertex* face = &part.corners[i];
      const auto [from, to] = std::minmax({face[0].position.x, face[1].position.x, face[2].position.x});
      // Each triangle is sorted by its extent along x. If it is more than 2 long, or lies at an
      // end of the whole fence, it belongs to a rail; the second test catches the small faces that
      // close a rail. The rest are posts, kept only when wholly within the new length, so that no
      // post is cut through.
      if (to - from > 2 || std::abs(to) > whole.max.x - 0.01f)
        rail.insert(rail.end(), face, face + 3);
      else if (std::max(std::abs(from), std::abs(to)) <= length / 2)
        post.insert(post.end(), face, face + 3);
    }
  }
  // Rails reach 0.1 past the outer posts unless those cover too little. For a length of 4, posts
  // 3.4 wide give rails of 3.6, but a single post 0.1 wide gives 0.3, less than 0.45 * 4, so the
  // rails take the full 4.
  constexpr float beyond = 0.1f, least = 0.45f;  // where posts stand far apart, rails go on
  const Bounds kept = posts.Extent();
  const float between = kept.Size().x + 2 * beyond, reach = between > least * length ? between : length;
  // Dropping posts can leave the others off centre, so they move back to the middle, where the
  // scaled rails lie.
  for (Part& part : posts.parts)
    for (Vertex& corner : part.corners) corner.position.x -= kept.Center().x;
  for (Part& part : rails.parts)
    for (Vertex& corner : part.corners) corner.position.x *= reach / whole.Size().x;
  posts.Add(rails);
  return posts;
}

void AddLawn(House& house) {
  const Lot& lot = house.lot;
  house.out.ground.Add(DrawGrass({lot.left, kLotBack, lot.right, kLotFront}, kLawn, "#84C664", true));
  // It is dark along the walls.
  constexpr float wide = 1.3f, lift = 0.03f;
  // Entry i points away from the wall between corners i and i + 1, so the order here has to match
  // that of CornersOf.
  constexpr std::array<Vector3, 4> out = {{{0, 0, wide}, {wide, 0, 0}, {0, 0, -wide}, {-wide, 0, 0}}};
  const std::array<Vector3, 4> corners = CornersOf(house.area.Grown(0.08f), kLawn + lift);
  for (size_t i = 0; i < 4; ++i) {
    const size_t next = (i + 1) % 4;
    const Vector3 &from = corners[i], &to = corners[next];
    SoftStrip(house.out.shade, from, to, to + out[i], from + out[i]);
    // This strip starts from a single point, the corner itself, and fills the wedge between the
    // shades of two neighbouring walls.
    SoftStrip(house.out.shade, to, to, to + out[next], to + out[i]);
  }
}

// A fence on three sides of the lot, and a low one with flowers at the street, as they are kept and as they
// end.
void AddBorders(House& house) {
  constexpr float back = kLotBack + 0.2f, front = kLotFront - 0.4f, low = 0.62f, edge = kLotFront - 0.14f,
                  aside = 0.2f;
  const Lot& lot = house.lot;
  const Shape fence = scenery::DrawScenery(std::string(house.style.fence));
  const bool isOfWood = house.style.fence == "fence_pickets";
  // Sets one straight run of fence between from and to, with along as its place on the other axis.
  // Runs shorter than 0.8 are left out, and so are those where to lies before from, as a narrow
  // gap can give. The factor tall changes the height alone, so a low fence keeps the spacing of
  // its posts.
  auto Put = [&](float from, float to, float along, bool isAcross, float tall = 1) {
    const float length = to - from, middle = (from + to) / 2;
    if (length < 0.8f) return;
    const Vector3 at = isAcross ? Vector3{middle, kLawn, along} : Vector3{along, kLawn, middle};
    const auto turn = engine::Quaternion::FromEuler({0, isAcross ? 0.f : 90.f, 0});
    const engine::Matrix place = engine::Placement(at, turn, {1, tall, 1});
    const Shape piece = Shortened(fence, length);
    house.out.border.Add(piece, place);
    // Both states are filled side by side: pickets get an old counterpart of the same length,
    // other fences use the same piece twice.
    house.out.oldBorder.Add(isOfWood ? OldPickets(length) : piece, place);
  };
  const float left = lot.left + aside, right = lot.right - aside;
  for (float x : {left, right}) Put(back, front, x, false);
  Put(left, right, back, true);
  Put(left, lot.path.left - aside, edge, true, low);
  // The two margins take 0.4 off this gap, so a run that passes is just over 2 long.
  if (lot.drive.left - lot.path.right > 2.4f)  // a lone picket would look forgotten
    Put(lot.path.right + aside, lot.drive.left - aside, edge, true, low);
  Put(lot.drive.right + aside, right, edge, true, low);
  for (float side : {-1.9f, 1.9f}) {
    const Vector3 at{house.door.x + side, kLawn, kLotFront - 0.65f};
    if (!house.IsForDecor(at)) house.out.border.Add(FlowerBed(side > 0 ? 2 : 5, 1.6f, 0.65f), at);
  }
}

// They come by themselves, wherever nothing else is.
void AddDaisies(House& house) {
  const Lot& lot = house.lot;
  Shape lawn;
  for (unsigned i = 0; i < 90; ++i) {
    const float x = lot.left + 0.5f + (lot.right - lot.left - 1) * Noise::Random(i, 5),
                z = kLotBack + 0.5f + (kLotFront - kLotBack - 1) * Noise::Random(i, 6);
    // There is no lower bound for z, so the strip behind the house stays bare too. The path counts
    // only in front of the house, the drive along the whole depth of the lot.
    const bool isByHouse = x > -1.2f && x < house.width + 1.2f && z < houseDepth + 3;
    const bool isOnWay = lot.drive.IsNear(x, 0.4f) || (lot.path.IsNear(x, 0.4f) && z > houseDepth);
    if (isByHouse || isOnWay) continue;
    lawn.Of(i % 2 ? "#7FAF52" : "#8AB85A").Lathe({x, kLawn, z}, Profile{{0.2f, 0}, {0.05f, 0.16f}}, 5);
    if (i % 3 == 0) continue;  // just a tuft
    for (float side : {-0.1f, 0.12f})
      lawn.Of(i % 4 == 1 ? "#FFD95A" : "#FFFBF0")
          .Lathe({x + side, kLawn + 0.2f, z + 0.6f * side}, Profile{{0.095f, 0}, {0, 0.05f}}, 6);
  }
  house.out.yard[0].Add(Only(kInSummer, std::move(lawn)));
}

// Snow in the garden has soft blue hollows. The ways to the house lie above it.
void AddSnowDrifts(House& house) {
  // At 0.025 above the lawn the snow stays below the shade along the walls at 0.03 and the paving
  // at 0.05, so none of them share a plane.
  constexpr float step = 1, high = kLawn + 0.025f;
  constexpr Color lit{0.95f, 0.96f, 0.98f, 1}, hollow{0.73f, 0.81f, 0.95f, 1};
  static const Noise drifts(61);
  const Lot& lot = house.lot;
  Shape snow;
  snow.Of(lit);
  for (float x = lot.left; x < lot.right; x += step)
    for (float z = kLotBack; z < kLotFront; z += step) {
      // The last cell is cut at the edge of the lot, where the width need not be a whole number of
      // steps.
      const float right = std::min(x + step, lot.right), front = std::min(z + step, kLotFront);
      FaceToward(snow, {{x, high, z}, {right, high, z}, {right, high, front}, {x, high, front}},
                 Vector3::Up());
    }
  // The colour depends on the position alone, so cells that meet at a point agree there and no
  // seams show.
  for (Vertex& corner : snow.parts[0].corners) {
    const Vector3& at = corner.position;
    // Drifts stretch further along x than along z, and the share of z in the first term slants
    // them. Noise of 0.25 or less gives a full hollow, 0.5 lies 0.6 of the way to lit, and from
    // about 0.67 on all is lit.
    const float drift = drifts.At({(at.x + 100) / 4.2f + at.z / 9, (at.z + 100) / 2.8f}, 256);
    corner.color = engine::Lerp(hollow, lit, std::clamp(2.4f * drift - 0.6f, 0.f, 1.f));
  }
  house.out.yard[0].Add(Only(kInWinter, std::move(snow)));
}

// Four chairs around a table, below a parasol in the colour of the garden.
Shape Seats() {
  constexpr std::string_view white = "#F6F1E7";
  Shape seats, chair;
  chair.Of(white).SoftBox({-0.24f, 0.4f, 0.55f}, {0.24f, 0.47f, 1.0f}, 0.02f);
  chair.SoftBox({-0.24f, 0.45f, 0.96f}, {0.24f, 0.95f, 1.02f}, 0.02f);
  for (float x : {-0.2f, 0.17f})
    for (float z : {0.58f, 0.95f}) chair.Box({x, 0, z}, {x + 0.04f, 0.42f, z + 0.04f});
  // The one chair stands on the +z side with its back outwards, and quarter turns about the origin
  // bring it round the table.
  for (float turn : {0.f, 90.f, 180.f, 270.f}) seats.Add(chair, {}, turn);
  seats.Of("#B98152").Lathe({}, Profile{{0.48f, 0.68f}, {0.48f, 0.74f}, {0, 0.74f}}, 14);
  seats.Of(white).Cylinder({}, 0.035f, 2.5f, 6);
  seats.Of(kGarden).Lathe({}, Profile{{1.5f, 1.95f}, {0, 2.55f}}, 8);
  // The underside runs from the middle outwards, opposite to the cover, so that its faces look the
  // other way.
  seats.Of("#EFE6D6").Lathe({}, Profile{{0, 2.5f}, {1.5f, 1.95f}}, 8);
  return seats;
}

Shape PathLamp() {
  Shape lamp;
  lamp.Of("#4B5054").Cylinder({}, 0.035f, 0.8f, 6);
  lamp.Of("#FFE9A8").Ball({0, 0.88f, 0}, {0.13f, 0.13f, 0.13f}, 8);
  PoolOnWall(lamp, {0, 0.88f, -0.14f}, 0.8f, 0.8f, 0.6f);
  return lamp;
}

Shape StringOfLights() {
  constexpr float length = 4.4f;
  Shape lights;
  // The string starts at the origin instead of lying around it, so its place is that of the first
  // post. Its wire hangs down to 2.85 - 0.5 = 2.35 in the middle.
  for (float x : {0.f, length}) lights.Of("#8C6B4E").Cylinder({x, 0, 0}, 0.05f, 2.9f, 6);
  HangLights(lights, {0, 2.85f, 0}, {length, 2.85f, 0}, 0.5f);
  return lights;
}

// With a bench on each side, below blossoms.
Shape Pergola() {
  Shape pergola;
  for (float x : {-1.05f, 1.05f}) {
    pergola.Of("#B98152").Box({x * 0.8f - 0.1f, 0.38f, -0.62f}, {x * 0.8f + 0.1f, 0.46f, 0.62f});
    for (float z : {-0.7f, 0.7f})
      pergola.Of(kTrim).Box({x - 0.08f, 0, z - 0.08f}, {x + 0.08f, 2.5f, z + 0.08f});
    // Box without Of goes on with the part chosen last, here kTrim from the posts, so this has to
    // come after them.
    pergola.Box({x - 0.06f, 2.45f, -1.1f}, {x + 0.06f, 2.6f, 1.1f});
  }
  for (float z = -0.9f; z < 1; z += 0.36f) pergola.Of(kTrim).Box({-1.4f, 2.6f, z}, {1.4f, 2.7f, z + 0.07f});
  // Bushes go along x in steps of 0.3 and cycle through three rows in z; the ones in the row at
  // -0.5 have the second colour.
  for (int i = 0; i < 9; ++i)
    pergola.Add(Only(kInSummer, land::Bush(unsigned(i), 0.42f, i % 3 ? "#79A953" : "#E59AA8")),
                {-1.2f + 0.3f * float(i), 2.55f, float(i % 3) * 0.5f - 0.5f});
  return pergola;
}

Shape Crate() {
  Shape crate;
  crate.Of("#A98660");
  // Boards 0.16 high start 0.22 apart, which leaves gaps of 0.06. There is neither floor nor lid.
  for (float y : {0.f, 0.22f, 0.44f}) {
    crate.Box({-0.4f, y, -0.3f}, {0.4f, y + 0.16f, -0.26f});
    crate.Box({-0.4f, y, 0.26f}, {0.4f, y + 0.16f, 0.3f});
    crate.Box({-0.4f, y, -0.3f}, {-0.36f, y + 0.16f, 0.3f});
    crate.Box({0.36f, y, -0.3f}, {0.4f, y + 0.16f, 0.3f});
  }
  return crate;
}

Shape Tyre() {
  Shape tyre;
  tyre.Of("#4A4643").Lathe({}, Profile{{0.2f, 0}, {0.38f, 0}, {0.42f, 0.11f}, {0.38f, 0.22f}, {0.2f, 0.22f}},
                           12);
  return tyre;
}

Shape Barrel() {
  Shape barrel;
  // From the rim at 0.85 the profile turns inwards and down to 0.7, which gives a sunken lid.
  barrel.Of("#8D6A55").Lathe(
      {}, Profile{{0.26f, 0}, {0.32f, 0.4f}, {0.27f, 0.85f}, {0.23f, 0.85f}, {0, 0.7f}}, 10);
  return barrel;
}

// Two of its boards are gone.
Shape BrokenFence() {
  Shape fence;
  for (int i = 0; i < 9; ++i) {
    if (i == 3 || i == 6) continue;
    // Heights cycle through 0.95, 0.83 and 0.71, and as boards 3 and 6 are skipped, only the first
    // has the full height.
    fence.Of(i % 2 ? "#B5A48C" : "#A39279")
        .Box({float(i) * 0.3f, 0, 0}, {float(i) * 0.3f + 0.18f, 0.95f - 0.12f * float(i % 3), 0.05f});
  }
  // The rail keeps the colour of the last board and spans both gaps.
  fence.Box({-0.1f, 0.5f, -0.04f}, {2.7f, 0.6f, 0});
  return fence;
}

}  // namespace

// Grass is never of one green, and where somebody lives it is mown up and down.
Shape DrawGrass(const Area& lot, float height, std::string_view color, bool isMown) {
  constexpr int columns = 13, rows = 11;
  auto At = [&](int column, int row) {
    return Vector3{engine::Lerp(lot.left, lot.right, float(column) / columns), height,
                   engine::Lerp(lot.back, lot.front, float(row) / rows)};
  };
  Shape grass;
  for (int x = 0; x < columns; ++x)
    for (int z = 0; z < rows; ++z)
      FaceToward(grass.Of(color), {At(x, z), At(x + 1, z), At(x + 1, z + 1), At(x, z + 1)}, Vector3::Up());
  // Each cell adds two triangles, six corners, and the loop over x is the outer one, so corners
  // lie column by column. Corner 130 is in column 130 / 66 = 1, a light stripe. Swapping the loops
  // above would break the stripes.
  constexpr int perColumn = rows * 6;
  for (size_t i = 0; i < grass.parts[0].corners.size(); ++i) {
    Vertex& corner = grass.parts[0].corners[i];
    corner.color = MeadowAt(corner.color, corner.position);
    if (!isMown) continue;
    const bool isOther = i / perColumn % 2;
    const float light = isOther ? 1.07f : 0.93f;
    corner.color = Mown(corner.color, isOther) * Color{light, light, light, 1};
  }
  return grass;
}

Shape DrawShrub(const House& house, unsigned seed, float size) {
  // From afar a single lump of 7 sides will do, too few for AddFoliage to draw leaves, and seed
  // plays no part. The lump reaches 0.15 * size below the ground, so no gap shows under it.
  if (!house.isFar) return land::Bush(seed, size, kShrub);
  Shape shrub;
  land::AddFoliage(shrub, {{{0, 0.5f * size, 0}, {size, 0.65f * size, size}}}, *Color::Parse(kShrub), 7);
  return shrub;
}

void HangLights(Shape& all, const Vector3& from, const Vector3& to, float sag) {
  constexpr int lamps = 9;
  Vector3 last = from;
  for (int i = 1; i <= lamps + 1; ++i) {
    const float share = float(i) / (lamps + 1);
    // The wire follows a parabola that is 0 at both ends and exactly sag in the middle, where 4 *
    // 0.5 * 0.5 = 1. Nine lamps need ten pieces of wire, and the last piece ends at the far post
    // without a lamp.
    const Vector3 next = engine::Lerp(from, to, share) - Vector3{0, 4 * sag * share * (1 - share), 0};
    all.Of("#4B5054").Beam(std::exchange(last, next), next, 0.04f, 0.04f);
    if (i <= lamps)
      all.Of(i % 2 ? "#FFDF8E" : "#FFF3C9").Ball(next - Vector3{0, 0.1f, 0}, {0.09f, 0.11f, 0.09f}, 5);
  }
}

void AddGround(House& house) {
  const Lot& lot = house.lot;
  if (house.isFar)
    Plate(house.out.ground, {lot.left, kLotBack, lot.right, kLotFront}, kLawn, "#9CC56B");
  else
    AddLawn(house);
  Shape& driveway = house.out.driveway;
  for (const Area& a : {Area{lot.path.left, house.stepsEnd, lot.path.right, kLotFront},
                        {lot.drive.left, 5, lot.drive.right, kLotFront}}) {
    Plate(driveway, a, kLawn + 0.05f, kPaving);
    if (house.isFar) continue;
    driveway.Of("#D9D3C7");
    // Kerbs lie just outside the paving and rise 0.03 above it.
    for (float x : {a.left - 0.1f, a.right})
      driveway.Box({x, kLawn, a.back}, {x + 0.1f, kLawn + 0.08f, a.front});
  }
}

void AddYard(House& house) {
  const float left = house.lot.left, path = house.door.x;
  // Levels count from 1 but yard from 0, so the daisies and snow in yard[0] belong to level 1. A
  // level out of range makes at() throw.
  auto Put = [&](size_t level, const Shape& shape, float x, float z, float turn = 0, float scale = 1) {
    house.out.yard.at(level - 1).Add(shape, {x, kLawn, z}, turn, scale);
  };
  if (!house.isFar) {
    AddBorders(house);
    AddDaisies(house);
    AddSnowDrifts(house);
  }
  Put(1, land::Bush(3, 1, kShrub), left + 0.9f, 13);
  for (const auto& [side, seed] : {std::pair{-1.f, 1u}, {1.f, 2u}}) {
    const float bush = path + 1.6f * side, bed = path + 1.35f * side;
    // The bush decides for its bed as well: if its place is kept for decor, that side of the door
    // gets neither.
    if (house.IsForDecor({bush, kLawn, 15.6f})) continue;
    Put(1, land::Bush(3 + 2 * seed, 0.8f, kShrub), bush, 15.6f);
    Put(2, FlowerBed(seed, 0.7f, 2.2f), bed, 14.5f);
  }
  Put(3, Seats(), left + 2.7f, 11.5f, 20);  // clear of the money tree
  // Long steps push the lamps towards the street: with stepsEnd at 14 the first pair moves from
  // 13.4 to 14.1, while the second stays at 16.
  for (float z : {13.4f, 16.f})
    for (float side : {-0.95f, 0.95f}) Put(4, PathLamp(), path + side, std::max(z, house.stepsEnd + 0.1f));
  Put(4, StringOfLights(), left + 0.5f, 11.2f, 6);
  for (float z : {-3.6f, 0.8f, 5.2f, 9.6f}) Put(5, land::Hedge(4.3f), left + 0.5f, z, 90);
  Put(5, land::Hedge(3.4f, 0.55f), left + 2.4f, 16.1f);
  Put(5, land::Tree("oak", 11, 12), left + 2.4f, -2.4f, 0, 0.85f);
  Put(5, land::Tree("blossom", 4, 12), left + 2.3f, 3.2f, 0, 0.8f);
  Put(6, Pergola(), left + 2.7f, 8.2f);
}

// What one sees of it in towns: a low fence, shrubs and flowers before the house.
void AddGardenFromAfar(House& house) {
  constexpr float high = 0.55f, front = kLotFront - 0.5f;
  const Lot& lot = house.lot;
  Shape& all = house.out.pillars;
  for (const auto& [from, to] : {std::pair{lot.left + 0.4f, lot.path.left - 0.2f},
                                 {lot.path.right + 0.2f, lot.drive.left - 0.2f},
                                 {lot.drive.right + 0.2f, lot.right - 0.4f}}) {
    if (to - from > 0.8f)
      all.Of(scenery::kPickets).Box({from, kLawn, front - 0.07f}, {to, kLawn + high, front + 0.07f});
  }
  // The row runs from 1.4 inside the left edge to 1.6 left of the door, in a slight zigzag, and
  // the number of the house varies the sizes.
  for (unsigned i = 0; i < 5; ++i)
    all.Add(DrawShrub(house, i, 0.5f + 0.4f * Noise::Random(i, unsigned(house.plan.number))),
            {lot.left + 1.4f + (house.door.x - 3 - lot.left) * float(i) / 4, kLawn,
             front - 0.9f - 0.5f * float(i % 2)});
  all.Add(land::FlowersFromAfar(unsigned(house.plan.number), 2.4f, 0.7f),
          {house.door.x - 2.3f, kLawn, front - 0.8f});
}

// Bare earth, weeds, and what the last owners left behind.
void AddWornYard(House& house) {
  constexpr float spots[][3] = {
      {1.5f, 14.2f, 1.4f}, {4.5f, 10, 1.1f}, {8, 15.2f, 1.6f}, {19, 14.6f, 1.3f}, {3, 3, 1.5f}};
  const float left = house.lot.left;
  Shape& yard = house.out.wornYard;
  for (const auto& [x, z, size] : spots)
    yard.Of("#B7A06C").Lathe({left + x, kLawn + 0.012f, z}, Profile{{size, 0}, {0, 0.01f}}, 9);
  // Multiplying by 37 modulo the prime 97 scatters the weeds without repeating an x, and gives the
  // same places each time. For i = 3 that is 111 % 97 = 14, so 14 / 97 of the way across. The view
  // from afar takes the first 14 of the same 40.
  for (unsigned i = 0; i < (house.isFar ? 14u : 40u); ++i) {
    const float x = left + 0.6f + 2 * kLotHalfWidth * float((i * 37) % 97) / 97 * 0.96f,
                z = kLotBack + 1 + float((i * 53) % 89) / 89 * 20;
    // Weeds that would grow inside the house are not dropped, as daisies are, but moved to a band
    // before it.
    const bool isInHouse = x > -1.2f && x < house.width + 1.2f && z < houseDepth + 2.8f && z > -1;
    yard.Add(land::Weeds(i, 0.7f + 0.12f * float(i % 6)),
             {x, kLawn, isInHouse ? houseDepth + 3.2f + float(i % 4) * 0.3f : z});
  }
  yard.Add(Crate(), {left + 3.5f, kLawn, 14.6f}, 25);
  yard.Add(Crate(), {left + 4.2f, kLawn, 13.9f}, 70);
  // The second tyre lies on the first, whose height is 0.22, and a little askew.
  for (const Vector3& at : {Vector3{left + 5.4f, kLawn, 15.2f}, {left + 5.5f, kLawn + 0.22f, 15.1f}})
    yard.Add(Tyre(), at);
  yard.Add(Barrel(), {house.width - 1.2f, kLawn, houseDepth + 1.5f});
  yard.Add(BrokenFence(), {left + 0.4f, kLawn, 15.9f}, 4);
}

}  // namespace content::houses
