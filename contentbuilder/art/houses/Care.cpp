// Houses that somebody lives in.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/houses/FrontGarden.h"
#include "contentbuilder/art/houses/Panes.h"
#include "contentbuilder/art/houses/Parts.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Scenery.h"

namespace content::houses {
namespace {

// Draws one flat rectangle at depth lift, facing +z. The corner low has to be left of and below
// high, because the four corners are listed in that order.
void Cloth(Shape& window, std::string_view color, const Vector2& low, const Vector2& high, float lift) {
  FaceToward(window.Of(color),
             {{low.x, low.y, lift}, {high.x, low.y, lift}, {high.x, high.y, lift}, {low.x, high.y, lift}},
             {0, 0, 1});
}

// Each room has its own curtains, in the colours of the house.
void DressWindow(const House& house, Shape& window, const Opening& o, unsigned room) {
  // What is drawn at above lies 0.003 in front of the curtains; at one and the same depth the two
  // layers would flicker through each other.
  constexpr float lift = 0.044f, above = lift + 0.003f;
  constexpr std::array<std::array<std::string_view, 2>, 4> cloths = {
      {{"#FFF6E2", "#6FB7E0"}, {"#FFE9A8", "#F2B63A"}, {"#FFF6E2", "#7CC4B4"}, {"#FFDCE0", "#E9829A"}}};
  // The whole house shares one pair: number 5 gives 5 % 4 = 1, so "#FFE9A8" is light and "#F2B63A"
  // is strong.
  const auto& [light, strong] = cloths[size_t(house.plan.number) % cloths.size()];
  const float half = o.width / 2, low = o.sill + 0.02f, high = o.sill + o.height - 0.02f;
  // AddRooms passes numbers from 1 upwards, so windows 1, 4, 7 and so on get a blind.
  const bool isModern = house.style.isModern, hasBlind = room % 3 == 1;
  if (hasBlind) {
    // The blind hangs down a fifth of the opening's height, and a hem of 0.07 in the light colour
    // continues it.
    const float end = high - 0.2f * o.height;
    Cloth(window, strong, {-half, end}, {half, high}, above);
    Cloth(window, light, {-half, end - 0.07f}, {half, end}, above);
  }
  // A modern house thus has a blind alone where room % 3 is 1, nothing where it is 2, and curtains
  // where it is 0.
  if (isModern && room % 3) return;
  // narrow and wide are distances of the inner edge from the middle of the window, so the smaller
  // number leaves more cloth. In a window 1 wide that edge is 0.28 from the middle at the top, 0.4
  // at the tie and 0.35 at the bottom.
  const float tied = low + 0.42f * o.height, narrow = 0.8f * half, wide = 0.56f * half;
  for (float side : {-1.f, 1.f}) {
    // One piece of curtain between two heights, from the outer edge of the opening to an inner
    // edge that may slant. Multiplying by side mirrors it for the left half.
    auto Half = [&](float bottom, float inLow, float top, float inHigh) {
      FaceToward(window,
                 {{side * half, bottom, lift},
                  {side * inLow, bottom, lift},
                  {side * inHigh, top, lift},
                  {side * half, top, lift}},
                 {0, 0, 1});
    };
    // The colour has to be chosen again for each side, because the band drawn at the end of the
    // loop leaves the other one selected.
    window.Of(room % 3 ? strong : light);
    Half(tied, narrow, high, wide);
    Half(low, 0.7f * half, tied, narrow);
    // On the left from is the smaller of the two, on the right the larger: with half = 0.5 the
    // band spans -0.5 to -0.37 and 0.37 to 0.5. Hence min and max below, which keep the corners of
    // Cloth in order.
    const float from = side * half, to = side * (narrow - 0.03f);
    Cloth(window, room % 3 ? light : strong, {std::min(from, to), tied - 0.05f},
          {std::max(from, to), tied + 0.05f}, above);
  }
}

// The rim of the box is at y = 0 and its back at z = 0.1, so the caller places it by its rim and
// it stands clear of the wall.
void FlowerBox(Shape& shape, float width, unsigned seed) {
  shape.Of("#9A6B45").SoftBox({-width / 2, -0.24f, 0.1f}, {width / 2, 0, 0.4f}, 0.03f);
  constexpr std::array colors = {"#F2788F", "#F7C948", "#FFFFFF", "#D9649A"};
  shape.Of("#6A9C48").SoftBox({-width / 2 + 0.02f, -0.02f, 0.12f}, {width / 2 - 0.02f, 0.12f, 0.39f}, 0.06f);
  // Rounds down, so a width of 1.1 gives 5 flowers. Below 0.2 the count is zero and the loop, with
  // its division by count, doesn't run.
  int count = int(width / 0.2f);
  for (int i = 0; i < count; ++i) {
    // Each flower stands in the middle of its equal share of the width: the first of 5 on 1.1 is
    // at -0.44. The heights repeat over three steps, 0, 0.04 and 0.08, and seed shifts where they
    // begin.
    float x = (float(i) + 0.5f) / float(count) * width - width / 2,
          lift = 0.04f * float((i * 7 + int(seed)) % 3);
    shape.Of(colors[size_t(i + int(seed)) % colors.size()])
        .Ball({x, 0.13f + lift, 0.27f}, {0.07f, 0.06f, 0.07f}, 4);
  }
}

// Each window is built in its own coordinates and then placed with its position and turn. What
// belongs to the lived-in room goes to care, the lit version to lamplight. The numbers for rooms
// and boxes follow the order of house.windows, so reordering that list changes which window gets
// which curtains and flowers.
void AddRooms(House& house) {
  Shape& all = house.out.care;
  unsigned room = 0, boxes = 0;
  for (const House::SeenWindow& window : house.windows) {
    const Opening& o = window.opening;
    const bool isUpstairs = window.at.y + o.sill >= storeyHeight;
    Shape lived, evening;
    RoomBehind(lived, o, room, PaneHour::Day, 0.034f);
    RoomBehind(evening, o, room, PaneHour::Evening, 0.042f);  // shines through dusty glass too
    // Centred on the glass and reaching 1.1 beyond it on each side, so that the light spills over
    // the wall around the window.
    PoolOnWall(evening, {0, o.sill + 0.02f + o.height / 2, 0.038f}, o.width / 2 + 1.1f, o.height / 2 + 1.1f);
    house.out.lamplight.Add(evening, window.at, window.turn);
    if (!isUpstairs) {
      Shape pool;
      // Its height is measured from the ground, so it is added below with y = 0 instead of the
      // window's own height. It still takes the window's turn, which keeps it 2 in front of the
      // wall.
      PoolOnGround(pool, {0, kLawn + 0.07f, 2}, 0.7f * o.width + 1, 2.6f);
      all.Add(pool, {window.at.x, 0, window.at.z}, window.turn);
    }
    // The number goes up only here, because both calls of RoomBehind must get the same one to show
    // the same room by day and in the evening.
    DressWindow(house, lived, o, ++room);
    if (!isUpstairs && !o.isWhole) {
      const float wide = o.width + 0.1f;
      Shape flowers;
      // Raises boxes before the winter bed below reads it, so both seasons of one box use the same
      // number.
      FlowerBox(flowers, wide, ++boxes);
      lived.Add(Only(kInSummer, std::move(flowers)), {0, o.sill - 0.1f, 0});
      // The box reaches from z = 0.1 to 0.4, and 0.25 is its middle.
      lived.Add(Only(kInWinter, land::WinterBed(boxes, wide, 0.3f)), {0, o.sill - 0.25f, 0.25f});
    }
    all.Add(lived, window.at, window.turn);
  }
}

void AddDoorLamps(House& house) {
  Shape& all = house.out.care;
  const float door = house.door.x, wall = house.area.front;
  for (float side : {-1.f, 1.f}) {
    const Vector3 at{door + side * (kDoorWidth / 2 + 0.5f), 1.7f, wall + 0.18f};
    // A small shelf under the light. Its back is 0.18 behind the lamp, exactly at the wall.
    all.Of(kAnthracite).SoftBox(at - Vector3{0.11f, 0.2f, 0.18f}, at + Vector3{0.11f, -0.13f, 0.12f}, 0.02f);
    // Still in anthracite: a pointed roof that starts just below the top of the light, at 0.16
    // against 0.18.
    all.Lathe(at + Vector3{0, 0.16f, 0}, Profile{{0.17f, 0}, {0, 0.14f}}, 8);
    // A shape of its own, so that parts[0] is surely the part with the ball. The material can be
    // set only once something has been drawn, and it must not touch the other parts of care.
    Shape light;
    light.Of("#FFE9B0").Ball(at, {0.12f, 0.18f, 0.12f}, 8);
    light.parts[0].material = "art/glow";
    all.Add(light);
    PoolOnWall(house.out.lamplight, at + Vector3{0, 0, 0.1f}, 1.5f, 1.7f);
  }
  PoolOnGround(all, {door, 0.03f, wall + 1}, 2.6f, 1.6f);
  PoolOnGround(all, {door, kLawn + 0.08f, (house.stepsEnd + kLotFront) / 2}, 3, 3.4f);
}

// Trees in pots, urns and a mat, and lamplight in the porch's shade: what one sees first.
void AddWelcome(House& house) {
  const Vector3& door = house.door;
  constexpr float besideDoor = kDoorWidth / 2 + 0.55f, besideSteps = 1.3f;
  const unsigned seed = unsigned(house.plan.number);
  const float wall = house.area.front;
  PoolOnWall(house.out.welcome, {door.x, 1.35f, wall + 0.13f}, 2.4f, 1.9f, 0.42f);
  // onPorch and besideIt gather what is to be seen only in summer. They are handed on after the
  // loop, since std::move gives them away.
  Shape &porch = house.out.porch, onPorch, besideIt;
  porch.Of("#2C9C92").SoftBox({door.x - 0.55f, 0, wall + 0.3f}, {door.x + 0.55f, 0.05f, wall + 0.95f}, 0.02f);
  // The smaller mat rises 0.01 above the larger one, whose colour remains as a border.
  porch.Of("#FFE3B0").SoftBox({door.x - 0.42f, 0.03f, wall + 0.42f}, {door.x + 0.42f, 0.06f, wall + 0.83f},
                              0.01f);
  for (float side : {-1.f, 1.f}) {
    if (!house.style.isModern)  // which has some of its own
      land::AddFlowerTree(porch, onPorch, {door.x + side * besideDoor, 0, wall + 0.42f}, 1.35f, seed);
    // The comparison adds 0 on the left and 1 on the right, so the two urns get different seeds.
    land::AddUrn(house.out.planting, besideIt, {door.x + side * besideSteps, kLawn, house.stepsEnd + 0.1f},
                 seed + (side > 0));
  }
  porch.Add(Only(kInSummer, std::move(onPorch)));
  house.out.planting.Add(Only(kInSummer, std::move(besideIt)));
}

// Along the foot of the front: bushes in bloom, no two of a kind beside each other. Behind decor they are low
// and stand close to the house.
void AddPlanting(House& house) {
  constexpr float steps = 1.75f, foot = 0.6f, street = kLotFront - 1.2f, low = 0.45f, close = 0.3f;
  float right = house.area.right;
  // Parts built in front of the house may reach further right than the house itself, and the row
  // of bushes follows them.
  for (const Area& part : house.before) right = std::max(right, part.right);
  // The foremost wall at x. Each part counts 0.45 beyond its own sides, so that a bush beside its
  // corner doesn't grow into it.
  auto FrontAt = [&](float x) {
    constexpr float around = 0.45f;
    float front = house.area.front;
    for (const Area& part : house.before)
      if (x > part.left - around && x < part.right + around) front = std::max(front, part.front);
    return front;
  };
  Shape blossoms;
  float x = house.area.left + 0.5f;
  // The seed goes up for skipped places too, so a bush keeps its look whatever is left out before
  // it.
  for (unsigned seed = unsigned(house.plan.number) * 5; x < right - 0.2f; ++seed) {
    const float front = FrontAt(x);
    // Asked for the usual distance from the wall; only the answer decides whether the bush moves
    // closer.
    const bool isBehindDecor = house.IsForDecor({x, kLawn, front + foot});
    const float size = isBehindDecor ? low : seed % 4 == 1 ? 0.5f : 0.62f + 0.26f * Noise::Random(seed, 21);
    const Vector3 at{x, kLawn, front + (isBehindDecor ? close : foot)};
    // Has to come before the continue below, or a skipped place would be tried for ever. Larger
    // bushes take more room: one of size 0.5 moves x by 0.675.
    x += 1.35f * size;
    if (std::abs(at.x - house.door.x) < steps || at.z > street) continue;
    land::AddHydrangea(house.out.planting, blossoms, at, size, seed);
  }
  house.out.planting.Add(Only(kInSummer, std::move(blossoms)));
}

Shape FlowersAroundBirdBath(float radius) {
  constexpr std::array petals = {"#F2788F", "#F7C948", "#FFFFFF", "#B98AD8"};
  Shape all;
  all.Of("#7C5A43").Lathe({}, Profile{{radius, 0.05f}, {0, 0.16f}}, 14);
  for (unsigned i = 0; i < 26; ++i) {
    // Turning by 2.4 radians, close to the golden angle, spreads the flowers evenly without
    // visible rows. The distance starts at 0.42 of the radius, which leaves the middle to the
    // bath.
    const float angle = 2.4f * float(i), away = radius * (0.42f + 0.42f * Noise::Random(i, 95));
    const Vector3 foot{away * std::cos(angle), 0.08f, away * std::sin(angle)};
    all.Of("#6FA04A").Lathe(foot, Profile{{0.15f, 0}, {0.04f, 0.28f}}, 5);
    all.Of(petals[i % petals.size()]).Ball(foot + Vector3{0, 0.32f, 0}, {0.12f, 0.09f, 0.12f}, 5);
  }
  all.Of("#E8E1D3").Lathe(  // low, or it would rise behind the heads of people
      {}, Profile{{0.26f, 0.1f}, {0.15f, 0.2f}, {0.15f, 0.38f}, {0.48f, 0.54f}, {0.44f, 0.62f}}, 14);
  all.Of("#8FD0E6").Lathe({0, 0.56f, 0}, Profile{{0.44f, 0}, {0, 0.01f}}, 14);
  return all;
}

Shape FirWithLights() {
  Shape fir;
  fir.Of("#7A5A44").Cylinder({}, 0.12f, 0.4f, 7);
  for (int tier = 0; tier < 3; ++tier) {
    // Tiers start at 0.3, 0.92 and 1.54 and are 0.95 high, so each one covers the tip of the one
    // below. The last ends at 2.49, where the ball on top sits.
    const float low = 0.3f + 0.62f * float(tier), wide = 0.86f - 0.22f * float(tier);
    fir.Of("#35805A").Lathe({0, low, 0}, Profile{{0.5f * wide, 0}, {wide, 0.05f}, {0, 0.95f}}, 11);
    for (int i = 0; i < 6; ++i) {
      // Six lights 60 degrees apart, shifted by 30 for each tier. The third tier is back above the
      // first, but there the colours have changed places.
      const float angle = 1.0472f * (float(i) + 0.5f * float(tier));
      fir.Of((i + tier) % 2 ? "#FFD34E" : "#FF6F5E")
          .Ball({0.86f * wide * std::cos(angle), low + 0.16f, 0.86f * wide * std::sin(angle)},
                {0.08f, 0.09f, 0.08f}, 5);
    }
  }
  fir.Of("#FFCB3D").Ball({0, 2.5f, 0}, {0.16f, 0.18f, 0.16f}, 5);
  return fir;
}

// AddIsland and AddFamily both ask here, so that they agree about the lawn. AddFamily also relies
// on the remainder being 1 or 2 when this is false.
bool HasChildren(const House& house) {
  return house.plan.number % 3 == 0;
}

// Within a ring of stones on the lawn beside the house. In summer children need the room.
void AddIsland(House& house) {
  constexpr float radius = 0.95f;
  const Vector3 at{house.width + 2.5f, kLawn, 2.1f};
  Shape ring;
  for (int i = 0; i < 13; ++i) {
    const float angle = 6.2832f * float(i) / 13;
    ring.Of(i % 2 ? "#E6DCC8" : "#D2C6B0")
        .Ball({radius * std::cos(angle), 0.05f, radius * std::sin(angle)}, {0.2f, 0.14f, 0.2f}, 6);
  }
  Shape winter = FirWithLights();
  if (HasChildren(house)) {
    // With children the ring belongs to the winter shape and vanishes in summer; otherwise it
    // stays all year. All of it is built around the origin and moved by the same at.
    winter.Add(ring);
  } else {
    house.out.care.Add(ring, at);
    house.out.care.Add(Only(kInSummer, FlowersAroundBirdBath(radius)), at);
  }
  house.out.care.Add(Only(kInWinter, std::move(winter)), at);
}

// From the drive to the snowman.
void AddFootprints(House& house) {
  constexpr float height = kLawn + 0.035f, length = 0.17f, wide = 0.1f, turn = 40;
  constexpr int steps = 15;
  const Lot& lot = house.lot;
  const Vector3 from{lot.drive.left + 1.6f, height, 4.6f}, to{lot.right - 3.4f, height, -1.2f};
  const auto turned = engine::Quaternion::FromEuler({0, turn, 0});
  Shape prints;
  prints.Of("#B4C9E4");
  for (int step = 0; step < steps; ++step) {
    const float share = float(step) / (steps - 1);
    // The sine bends the path, by up to 0.5 to either side, and z alternates between the left and
    // the right foot.
    const Vector3 at =
        engine::Lerp(from, to, share) + Vector3{0.5f * std::sin(4 * share), 0, step % 2 ? 0.17f : -0.17f};
    std::vector<Vector3> rim;
    for (int i = 0; i < 10; ++i) {
      const float angle = 0.62832f * float(i);
      rim.push_back(at + turned * Vector3{length * std::cos(angle), 0, wide * std::sin(angle)});
    }
    FaceToward(prints, rim, Vector3::Up());
  }
  house.out.care.Add(Only(kInWinter, std::move(prints)));
}

// With a balloon and a ball, and nothing behind their heads.
Shape ChildrenAtPlay(float lawn, float size) {
  Shape all;
  all.Add(scenery::DrawScenery("near_child_0"), {lawn - 1.6f, kLawn, -0.6f}, 15, size);
  all.Add(scenery::DrawScenery("near_child_1"), {lawn - 0.25f, kLawn, -1}, 20, size);
  return all;
}

// They have the lawn behind the driveway: for children, for vegetables or for washing. In winter all of them
// build a snowman.
void AddFamily(House& house) {
  constexpr float size = 0.8f;  // people are as large as signs in towns, and doors aren't
  struct Pastime {
    const char *garden, *person;
    float turn;
  };
  constexpr std::array<Pastime, 2> pastimes = {
      {{"backyard_1", "near_person_5", 10}, {"backyard_4", "near_person_1", -40}}};
  const Lot& lot = house.lot;
  const float lawn = lot.right - 2.2f, besideDrive = lot.drive.left + 2.4f;
  // Where fewer than 3.3 lie between the drive's left edge and the lot's right edge, the place
  // beside the drive is too near the fence, and the person stands on the lawn instead.
  const bool isBehindFence = besideDrive > lot.right - 0.9f;  // as seen from the street
  Shape winter, summer;
  winter.Add(scenery::Snowman(), {lawn, kLawn, kBackLawn}, 60);
  for (const auto& [child, at, turn] : {std::tuple{0, Vector3{lawn - 1.4f, kLawn, -2.2f}, 20.f},
                                        {1, Vector3{lawn + 0.5f, kLawn, -0.7f}, 200.f}})
    for (const char* clothes : {"", "warm_"})
      winter.Add(scenery::DrawScenery(fmt::format("{}child_{}", clothes, child)), at, turn, size);
  house.out.care.Add(Only(kInWinter, std::move(winter)));
  if (!HasChildren(house)) {
    // Without children the remainder is 1 or 2, so the index is 0 or 1: house 7 takes the first
    // entry. A remainder of 0 would reach outside the array.
    const Pastime& pastime = pastimes[size_t(house.plan.number) % 3 - 1];
    summer.Add(scenery::DrawScenery(pastime.garden), {lawn, kLawn, kBackLawn + 0.3f}, 90);
    summer.Add(scenery::DrawScenery(pastime.person),
               isBehindFence ? Vector3{lawn - 0.2f, kLawn, -0.6f} : Vector3{besideDrive, kLawn, 4.3f},
               pastime.turn, size);
  } else {
    summer = ChildrenAtPlay(lawn, size);
  }
  house.out.care.Add(Only(kInSummer, std::move(summer)));
}

// Along the wall at the driveway.
void AddBedsAtWall(House& house) {
  constexpr float deep = 0.45f;
  const float x = house.area.right + 0.35f;
  house.out.care.Add(FlowerBed(7, 3.6f, deep), {x, kLawn, 2.2f}, 90);
  // A gap of more than 1 between house and drive is taken up by a porch, and the second bed would
  // stand in its way.
  const bool hasPorchThere = house.lot.drive.left - house.width > 1;
  if (!hasPorchThere) house.out.care.Add(FlowerBed(8, 4.2f, deep), {x, kLawn, 9.4f}, 90);
}

// Along the fence, beside the places for decor.
void AddBedsAtFence(House& house) {
  const Lot& lot = house.lot;
  const float room = lot.right - lot.drive.right;
  // A narrow strip stays empty. Above 2.4 there is a bed at the fence, and above 3.6 a second one
  // along the drive.
  if (room <= 2.4f) return;
  Shape& all = house.out.care;
  all.Add(FlowerBed(9, 9, 0.55f), {lot.right - 0.65f, kLawn, 9}, 90);
  if (room > 3.6f) all.Add(FlowerBed(11, 7, 0.4f), {lot.drive.right + 0.34f, kLawn, 9.6f}, 90);
  for (float z : {3.9f, 14.1f}) all.Add(land::Bush(unsigned(z), 0.8f, kShrub), {lot.right - 0.9f, kLawn, z});
}

// Stepping stones, and a ball that waits for its child.
void AddStonesAndBall(House& house) {
  const float right = house.lot.path.left - 1;
  Shape& all = house.out.care;
  for (int i = 0; i < 6; ++i)
    all.Of(i % 2 ? "#E6DCC8" : "#D8CDB8")
        .Lathe({right - 1.15f * float(i), kLawn + 0.03f, 15 + 0.35f * std::sin(float(i) * 1.3f)},
               Profile{{0.42f, 0}, {0, 0.02f}}, 9);
  all.Of("#FF6F5E").Ball({right - 2.2f, kLawn + 0.26f, 13.9f}, {0.26f, 0.26f, 0.26f}, 10);
  // The band is 0.004 wider than the ball and centred on its middle, so it shows all around.
  all.Of("#FFFBF0").Lathe({right - 2.2f, kLawn + 0.2f, 13.9f}, Profile{{0.264f, 0}, {0.264f, 0.12f}}, 12);
}

}  // namespace

// Needs a house whose walls, windows, door, steps and lot are already laid out, since the steps
// read them and add to house.out.
void AddCare(House& house) {
  constexpr std::array cars = {"car_0", "car_2", "car_5", "car_4", "car_3"};
  const Lot& lot = house.lot;
  Shape& all = house.out.care;
  AddRooms(house);
  AddGutters(house);
  if (!house.style.hasLanterns) AddDoorLamps(house);
  AddWelcome(house);
  AddPlanting(house);
  all.Add(LetterBox(), {lot.path.left - 0.45f, kLawn, kLotFront - 0.45f}, 12);
  AddBedsAtWall(house);
  // Asks for both places without checking them; AddRoses draws nothing where the wall isn't free.
  for (float z : {3.f, 9.f}) AddRoses(house, z);
  for (Step care : house.style.care) care(house);
  AddIsland(house);
  AddFootprints(house);
  AddBedsAtFence(house);
  all.Add(Only(kInSummer, Bicycle()), {lot.drive.left + 0.4f, kLawn + 0.06f, 12.6f}, -6);
  AddStonesAndBall(house);
  AddFamily(house);
  all.Add(scenery::DrawScenery(cars[size_t(house.plan.number) % cars.size()]),
          {lot.drive.Middle(), kLawn + 0.06f, 9.4f});
}

}  // namespace content::houses
