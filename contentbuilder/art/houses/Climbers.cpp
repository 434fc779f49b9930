// What climbs up the walls of houses, left alone or cared for.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/houses/Parts.h"
#include "contentbuilder/art/paint/Noise.h"

namespace content::houses {
namespace {

// Against a wall that looks that way: soft, and darker towards its rim.
void Leaf(Shape& shape, const Vector3& at, float turn, float size, float lean) {
  // A fan of six triangles around a raised middle. FaceToward makes them, and the new corners are
  // then given softer normals and darker rims. A colour has to be selected before the call.
  constexpr size_t corners = 6;
  const auto wall = engine::Quaternion::FromEuler({0, turn, 0});
  const Vector3 out = wall * Vector3::Forward(), top = at + out * (0.35f * size);
  std::array<Vector3, corners> rim;
  for (size_t i = 0; i < corners; ++i) {
    // The first corner is at -90 degrees and reaches further than the rest, so the leaf has a tip
    // that hangs down. lean swings it by 0.3 radians for each unit.
    const float angle = 1.0472f * float(i) - 1.5708f, reach = size * (i == 0 ? 1.25f : 0.85f),
                tilt = 0.3f * lean;
    rim[i] = at + wall * Vector3{reach * std::cos(angle + tilt), reach * std::sin(angle + tilt), 0};
  }
  for (size_t i = 0; i < corners; ++i) FaceToward(shape, {rim[i], rim[(i + 1) % corners], top}, out);
  // Relies on the triangles having gone into the part with the plain material. Without such a part
  // the search returns the end, which must not be dereferenced.
  std::vector<Vertex>& drawn = std::ranges::find(shape.parts, kPlain, &Part::material)->corners;
  // Six triangles with three corners each: the last 18 entries are this leaf, and the leaves
  // before it stay as they are.
  for (size_t i = drawn.size() - 3 * corners; i < drawn.size(); ++i) {
    // The exact comparison works because top was passed on unchanged.
    const float dark = drawn[i].position == top ? 1 : 0.84f;
    // Bends the normals outwards from the middle, by about 23 degrees at the shorter corners, so
    // that the light falls on the leaf as on something round.
    drawn[i].normal = (out + (drawn[i].position - at) * (0.5f / size)).Normalized();
    drawn[i].color = drawn[i].color * Color{dark, dark, dark, 1};
  }
}

// Of fir, with a bow; looks towards +z.
Shape Wreath() {
  constexpr float radius = 0.46f;
  Shape wreath;
  for (int i = 0; i < 14; ++i) {
    const float angle = 6.2832f * float(i) / 14;
    const Vector3 at{radius * std::cos(angle), radius * std::sin(angle), 0.04f};
    wreath.Of(i % 2 ? "#3F8A63" : "#35775A").Ball(at, {0.17f, 0.17f, 0.12f}, 6);
    // Berries sit on balls 0, 3, 6, 9 and 12.
    if (i % 3 == 0) wreath.Of("#EE4B40").Ball(at + Vector3{0, 0, 0.12f}, {0.06f, 0.06f, 0.05f}, 5);
  }
  for (float side : {-1.f, 1.f})
    wreath.Of("#EE4B40").Ball({side * 0.17f, -radius, 0.17f}, {0.17f, 0.11f, 0.06f}, 6);
  return wreath;
}

}  // namespace

// Climbs the corner by the street, and the one behind it.
void AddIvy(House& house) {
  const Area& area = house.area;
  Shape& all = house.out.neglect;
  const float front = area.front + 0.04f, side = area.right + 0.04f;
  // What is free between the corner and the door, less 0.45. The ivy in front spreads no further
  // than this, even where 3.2 would be its usual width.
  const float beforeDoor = area.right - house.door.x - kDoorWidth / 2 - 0.45f;
  auto At = [&](bool isFront, float share, float high) {  // of the way that it has gone along the wall
    const float along = share * (isFront ? std::min(3.2f, beforeDoor) : 3.2f);
    return isFront ? Vector3{area.right - along, high, front} : Vector3{side, high, area.back + along};
  };
  // Stems and leaves both use this, so they share one ragged outline. The result is a share of the
  // house's height that falls off away from the corner: 0.85 at root 0, and never above 0.95.
  auto Reach = [&](float root) {  // how high it has come there
    return (0.35f + 0.6f * std::abs(std::sin(root * 8 + 1))) * (1 - 0.5f * root);
  };
  for (bool isFront : {false, true}) {
    for (float root : {0.03f, 0.12f, 0.3f, 0.5f, 0.75f}) {
      // The stems end at 0.85 of the reach, so that leaves cover their tips.
      const float tall = 0.85f * Reach(root);
      Vector3 from = At(isFront, root, kLawn);
      for (float up : {0.4f * tall, 0.7f * tall, tall}) {
        // Stems lean back towards the corner as they rise. The leaves below repeat the formula for
        // along, and changing just one of them would part leaves from stems.
        const Vector3 to = At(isFront, root * (1 - 0.4f * up), up * house.height);
        all.Of(kBark).Beam(from, to, 0.05f, 0.05f);
        from = to;
      }
    }
  }
  for (unsigned i = 0; i < 130; ++i) {
    // Leaves low on the wall may grow larger, since the random part of the size shrinks with
    // height.
    const float root = Noise::Random(i, 41), up = Noise::Random(i, 42) * Reach(root),
                along = root * (1 - 0.4f * up), size = 0.24f + 0.16f * (1 - up) * Noise::Random(i, 43);
    const bool isFront = i % 2;
    all.Of(i % 3 ? "#5F8F4B" : isFront ? "#7FB05E" : "#4F7D40");
    Leaf(all, At(isFront, along, up * house.height + 0.1f), isFront ? 0.f : 90.f, size, float(i % 5) - 2);
  }
}

// On a trellis, where the wall at the driveway is free.
void AddRoses(House& house, float z) {
  constexpr float half = 1.1f, high = 2.3f;
  const float wall = house.area.right + 0.05f;
  // A window counts if it is in the side wall, on the ground floor and less than 2 from the middle
  // of the trellis.
  const bool hasWindow = std::ranges::any_of(house.windows, [&](const House::SeenWindow& window) {
    return window.at.x > house.width - 0.2f && window.at.y < 1 && std::abs(window.at.z - z) < 2;
  });
  const bool hasTower = house.tower && z + half > house.tower->z - kTowerRadius;
  // Leaves without drawing, so callers may try any place along the wall.
  if (hasWindow || hasTower || house.hasSidePorch) return;
  Shape& all = house.out.care;
  all.Of(kTrim);
  for (float away : {-half, -half / 3, half / 3, half})
    all.Beam({wall, 0, z + away}, {wall, high, z + away}, 0.07f, 0.07f);
  for (float y : {0.5f, 1.1f, 1.7f, 2.3f})
    all.Beam({wall, y, z - half - 0.1f}, {wall, y, z + half + 0.1f}, 0.07f, 0.07f);
  Shape roses;
  for (unsigned i = 0; i < 70; ++i) {
    const float up = Noise::Random(i, 71),
                away = (2 * Noise::Random(i, 72) - 1) * half * (1 - 0.35f * up * up);
    const Vector3 at{wall + 0.06f, high * up, z + away};
    roses.Of(i % 3 ? "#5F9148" : "#7DB04F");
    Leaf(roses, at, 90, 0.17f + 0.08f * Noise::Random(i, 73), float(i % 5));
    // One leaf in four carries a blossom, and the two colours take turns: 4 is pink, 8 is pale, 12
    // is pink.
    if (i % 4 == 0)
      roses.Of(i % 8 ? "#F2788F" : "#FFF1DA").Ball(at + Vector3{0.07f, 0.05f, 0.1f}, {0.07f, 0.1f, 0.1f}, 5);
  }
  // The trellis went straight to care and stays all year; only leaves and blossoms are tied to
  // summer.
  all.Add(Only(kInSummer, std::move(roses)));
  Shape lights;
  for (int i = 0; i <= 8; ++i) {
    const float share = float(i) / 8;
    // Nine lights on a sagging chain, from 2.3 at the ends down to 1.85 in the middle. The wreath
    // reaches up to 1.68 and so hangs clear below it.
    lights.Of(i % 2 ? "#FFD34E" : "#FF7A62")
        .Ball({wall + 0.1f, high - 0.45f * std::sin(3.1416f * share), z + half * (2 * share - 1)},
              {0.07f, 0.09f, 0.07f}, 5);
  }
  lights.Add(Wreath(), {wall + 0.08f, 1.05f, z}, 90);
  all.Add(Only(kInWinter, std::move(lights)));
}

// Along the wall above a porch, where a long side would be bare: roses, and in winter twigs with lights.
void AddClimber(House& house) {
  constexpr float belt = 3.72f, corner = 0.7f, end = 9.8f;
  constexpr unsigned leaves = 190;
  const float wall = house.area.right + 0.05f, rise = belt - kLawn, length = rise + end - corner;
  // Turns a share of the whole length into a point: first up the corner until rise is used up,
  // then along the wall. A share of 1 ends at z = 9.8.
  auto At = [&](float share) {
    const float way = share * length;
    return way < rise ? Vector3{wall, kLawn + way, corner + 0.16f * std::sin(3 * way)}
                      : Vector3{wall, belt + 0.12f * std::sin(2.2f * way), corner + way - rise};
  };
  // The random numbers depend on i alone, so twigs and leaves are in the same places in both
  // seasons. What differs is the colours and whether blossoms or lights sit among them.
  for (bool isWinter : {false, true}) {
    Shape twigs;
    for (int i = 0; i < 24; ++i) twigs.Of(kBark).Beam(At(float(i) / 24), At(float(i + 1) / 24), 0.06f, 0.06f);
    for (unsigned i = 0; i < leaves; ++i) {
      // Leaves scatter 0.39 around the root but only 0.05 at the far end, so the plant thins out.
      const float share = Noise::Random(i, 91), reach = 0.34f * (1.15f - share);
      const Vector3 at = At(share) + Vector3{0.04f, reach * (2 * Noise::Random(i, 92) - 1),
                                             reach * (2 * Noise::Random(i, 93) - 1)};
      twigs.Of(isWinter ? "#3F8A63" : i % 3 ? "#5F9148" : "#7DB04F");
      Leaf(twigs, at, 90, 0.15f + 0.08f * Noise::Random(i, 94), float(i % 5));
      if (i % 4) continue;
      twigs.Of(isWinter ? (i % 8 ? "#FFD34E" : "#FF7A62") : i % 8 ? "#F2788F" : "#FFF1DA");
      twigs.Ball(at + Vector3{0.1f, 0.04f, 0.08f},
                 isWinter ? Vector3{0.07f, 0.08f, 0.07f} : Vector3{0.09f, 0.11f, 0.11f}, 5);
    }
    house.out.care.Add(Only(isWinter ? kInWinter : kInSummer, std::move(twigs)));
  }
}

// Up the wall beside the porch, and over the edge of its roof.
void AddBougainvillea(House& house) {
  constexpr float post = 2.75f, roof = 3.1f, out = 2.35f;
  const float x = house.door.x + post, wall = house.area.front;
  // Two stretches climb the wall, the third goes out over the roof and the fourth runs along its
  // edge. The loop below chooses by these positions, so a new point means changing its comparisons
  // too.
  const std::array<Vector3, 5> way = {{{x + 0.35f, kLawn + 0.2f, wall + 0.25f},
                                       {x + 0.2f, 1.5f, wall + 0.2f},
                                       {x, roof, wall + 0.35f},
                                       {x - 0.1f, roof, wall + out},
                                       {x - 2.7f, roof, wall + out}}};
  Shape twigs, leaves, blossoms;
  for (size_t part = 1; part < way.size(); ++part) {
    const Vector3 along = way[part] - way[part - 1];
    twigs.Of(kBark).Beam(way[part - 1], way[part], 0.09f, 0.09f);
    // Density stays the same on long and short stretches: the last one, 2.6 long, gets 109.
    const auto count = unsigned(along.Length() * 42);
    for (unsigned i = 0; i < count; ++i) {
      // Stretches get number ranges 400 apart, so their leaves don't repeat one pattern as long as
      // none has more than 400.
      auto Random = [&](unsigned number) { return Noise::Random(i + 400 * unsigned(part), number); };
      const bool isAtSide = part == 3, isBlossom = i % 5 < 2;
      // This out is the distance from the twig and hides the constant of the same name. Blossoms
      // get 0.08 more, to lie over the leaves.
      const float share = Random(31), out = 0.3f * Random(34) + (isBlossom ? 0.08f : 0),
                  aside = part < 3 ? 0.64f * Random(32) - 0.32f : 0,
                  hanging = part == 4 ? 0.34f * (1 + std::sin(17 * share)) : 0,  // over the roof's edge
          up = 0.44f * Random(33) - 0.22f - hanging * Random(36);
      // The third stretch runs along z, so its leaves move away from it in x; for the others, away
      // is towards the street.
      const Vector3 at =
          way[part - 1] + along * share + (isAtSide ? Vector3{out, up, 0} : Vector3{aside, up, out});
      Shape& drawn = isBlossom ? blossoms : leaves;
      drawn.Of(isBlossom ? (i % 3 ? "#EE4E9B" : "#FA8CC4") : i % 2 ? "#5F9F45" : "#86BF55");
      Leaf(drawn, at, 70 * Random(35) + (isAtSide ? 50.f : -20.f), 0.13f + 0.05f * Random(37), float(i % 7));
    }
  }
  house.out.porch.Add(twigs);
  house.out.porch.Add(leaves);
  house.out.porch.Add(Only(kInSummer, std::move(blossoms)));
}

}  // namespace content::houses
