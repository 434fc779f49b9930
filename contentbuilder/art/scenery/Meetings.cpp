// Friends who have met on the square, and who makes music for them.
#include <array>
#include <cmath>
#include <span>

#include "contentbuilder/art/scenery/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::scenery {
namespace {

// One sits on his father's shoulders and holds a balloon; an ice cream changes hands.
const std::array<std::array<Friend, 2>, kGroups> kFriends = {
    {{{{people::Who::Father,
        {},
        0,
        {.left = Vector3{-0.26f, 1.3f, 0.34f}, .right = Vector3{0.26f, 1.3f, 0.34f}, .nod = -6}},
       {people::Who::Toddler,
        {0, 1.94f, -0.24f},
        0,
        {.left = Vector3{-0.42f, 0.72f, 0.1f},
         .right = Vector3{0.42f, 0.74f, 0.1f},
         .nod = -6,
         .tilt = 8,
         .sits = true}}}},
     {{{people::Who::Grandmother,
        {-0.62f, 0, 0},
        70,
        {.right = Vector3{0.12f, 0.78f, 0.52f}, .turn = -34, .nod = -2, .tilt = 6, .lean = 9}},
       {people::Who::Boy,
        {0.42f, 0, 0.16f},
        -66,
        {.left = Vector3{-0.1f, 0.74f, 0.3f},
         .right = Vector3{0.1f, 0.74f, 0.3f},
         .turn = 34,
         .nod = -10}}}}}};

// OpenStage builds its floor from kStage, but BrassBand writes 0.22 once more in the outline of
// its platform. Change both, or the players float or sink.
constexpr float kBandstand = 0.22f, kStage = 0.24f;  // how high they are

// The order counts: BrassBand gives the first the trumpet, the second the sousaphone and the third
// the drum. A turn of 1 rather than 0 keeps TurnedToViewer from choosing another, so they look
// nearly straight ahead at what they play. Their bodies must not be turned, since the instruments
// are placed without a turn.
const std::array<Friend, 3> kBand = {
    {{people::Who::IceCreamMan,
      {-1.35f, kBandstand, 0.6f},
      0,
      {.left = Vector3{-0.1f, 1.02f, 0.56f},
       .right = Vector3{0.12f, 1.02f, 0.5f},
       .turn = 1,
       .nod = -14,
       .lean = -6}},
     {people::Who::Mover,
      {0, kBandstand, -0.5f},
      0,
      {.left = Vector3{-0.3f, 0.8f, 0.4f}, .right = Vector3{0.3f, 0.9f, 0.4f}, .turn = 1}},
     {people::Who::Painter,
      {1.35f, kBandstand, 0.6f},
      0,
      {.left = Vector3{-0.34f, 0.94f, 0.5f}, .right = Vector3{0.36f, 1.06f, 0.5f}, .turn = 1, .sway = 5}}}};

// No turn is given for their heads, so TurnedToViewer finds one: 50 - 30 = 20 for the first, and
// 50 + 25 = 75, cut to 50, for the second.
const std::array<Friend, 2> kDancers = {
    {{people::Who::Lady,
      {-1.05f, kStage, -0.4f},
      30,
      {.left = Vector3{-0.5f, 1.5f, 0.1f}, .right = Vector3{0.54f, 1.1f, 0.16f}, .tilt = 8, .sway = 9}},
     {people::Who::Baker,
      {1.05f, kStage, -0.3f},
      -25,
      {.left = Vector3{-0.72f, 1.1f, 0.16f},
       .right = Vector3{0.66f, 1.24f, 0.08f},
       .tilt = -8,
       .sway = -8,
       .stride = 0.3f}}}};
// An index into kTownspeople and into what they do in People.cpp, where number 6 plays the guitar.
// If that order changes, this must follow.
constexpr unsigned kSinger = 6;
constexpr Vector3 kSingersPlace{0, kStage, 0.75f};

void AddMusicians(Shape& shape, std::span<const Friend> musicians, people::Seen seen) {
  for (const Friend& one : musicians) AddPerson(shape, seen, one.who, one.at, one.turn, one.stance);
}

constexpr std::string_view kBrass = "#F7B52C";

// Of a trumpet or a tuba.
Shape Bell() {
  constexpr std::string_view inside = "#A9661C", rim = "#FFE39A";
  Shape bell;
  // Pairs of radius and height, turned around the y axis. The rim goes on where the brass ends at
  // 0.35, and the inside leads from the rim back to the axis, which closes the bell.
  bell.Of(kBrass).Lathe(
      {}, std::array<Vector2, 4>{{{0.05f, 0}, {0.08f, 0.26f}, {0.17f, 0.42f}, {0.35f, 0.5f}}}, 14);
  bell.Of(rim).Lathe({}, std::array<Vector2, 3>{{{0.35f, 0.5f}, {0.37f, 0.53f}, {0.31f, 0.53f}}}, 14);
  bell.Of(inside).Lathe({}, std::array<Vector2, 3>{{{0.31f, 0.53f}, {0.13f, 0.4f}, {0, 0.2f}}}, 14);
  return bell;
}

// The pipe rises 0.14 over 0.7, about 11 degrees. Tipping the bell by 78 of 90 degrees leaves it
// 12 above level, so it continues the pipe.
void AddTrumpet(Shape& s, const Vector3& player) {
  s.Of(kBrass).Beam(player + Vector3{0, 1.2f, 0.5f}, player + Vector3{0, 1.34f, 1.2f}, 0.1f, 0.1f);
  s.Add(Bell(), engine::Placement(player + Vector3{0, 1.32f, 1.1f}, engine::Quaternion::FromEuler({78, 0, 0}),
                                  Vector3::One()));
}

// Its pipe goes around the player.
void AddSousaphone(Shape& s, const Vector3& player) {
  std::array<Vector2, 7> pipe;
  // The last point falls on the first again, which closes the pipe: seven points make six sides
  // around a circle of 0.11, whose middle is 0.74 from the axis.
  for (size_t i = 0; i < pipe.size(); ++i) {
    const float angle = 6.2832f * float(i) / float(pipe.size() - 1);
    pipe[i] = {0.74f + 0.11f * std::cos(angle), 0.11f * std::sin(angle)};
  }
  Shape ring;
  ring.Of(kBrass).Lathe({}, pipe, 18);
  // The ring comes out lying flat, and 90 degrees around x set it upright.
  s.Add(ring, engine::Placement(player + Vector3{0, 0.95f, 0.1f}, engine::Quaternion::FromEuler({90, -24, 0}),
                                {1, 1, 0.84f}));
  s.Of(kBrass).Beam(player + Vector3{0.72f, 1.2f, -0.1f}, player + Vector3{0.62f, 2.5f, -0.2f}, 0.22f, 0.22f);
  s.Add(Bell(), engine::Placement(player + Vector3{0.62f, 2.4f, -0.3f},
                                  engine::Quaternion::FromEuler({48, 0, 0}), Vector3::One() * 1.9f));
}

// The skin is a little wider than the barrel and begins where that ends, so it hides the upper
// edge.
void AddDrum(Shape& s, const Vector3& player) {
  Shape barrel;
  barrel.Of("#2FA56A").Cylinder({}, 0.46f, 0.5f, 14);
  barrel.Of("#FFF6E8").Cylinder({0, 0.5f, 0}, 0.48f, 0.07f, 14);
  s.Add(barrel, player + Vector3{0, 0.36f, 0.66f});
}

// On a line between two posts.
void AddPennants(Shape& s, float wide, float high) {
  constexpr std::array pennants = {"#FF6F5E", "#FFCB3D", "#1FB0A2", "#FFFDF6", "#2E9FF0"};
  constexpr int flags = 9;
  for (float side : {-1.f, 1.f}) s.Of("#FFFDF6").Cylinder({side * wide, 0, -0.9f}, 0.07f, high, 6);
  for (int i = 0; i < flags; ++i) {
    // The line hangs as a parabola: for a width of 1.75 and a height of 2.7 it starts at x -1.75
    // and 2.7, and sags to 2.25 in the middle.
    auto At = [&](float along) {
      const float x = wide * (2 * along / flags - 1);
      return Vector3{x, high - 0.45f * (1 - x * x / wide / wide), -0.9f};
    };
    // A flag takes 0.9 of its share of the line, which leaves a gap before the next.
    const Vector3 left = At(float(i)), right = At(float(i) + 0.9f),
                  tip = (left + right) / 2 - Vector3{0, 0.5f, 0};
    // The same triangle is added twice, facing forward and back, so that a pennant can be seen
    // from both sides.
    for (float side : {-1.f, 1.f})
      FaceToward(s.Of(pennants[size_t(i) % pennants.size()]), {left, right, tip}, {0, 0, side});
  }
}

}  // namespace

// These are drawn at their own size and with their stance as written, not through AddPerson.
// DrawClothesOfFriends does likewise and has to stay in step. A group out of range throws.
Shape DrawFriends(size_t group) {
  Shape s;
  for (const Friend& one : kFriends.at(group))
    s.Add(people::DrawPerson(one.who, one.stance, people::Seen::InGroup), one.at, one.turn);
  if (group == 0) {
    // The string ends at 3.1 inside the balloon, whose lowest point is 3.4 - 0.34 = 3.06.
    s.Of("#FBF7EF").Beam({0.42f, 2.46f, -0.16f}, {0.6f, 3.1f, -0.16f}, 0.022f, 0.022f);
    s.Of("#EE3B37").Ball({0.62f, 3.4f, -0.16f}, {0.28f, 0.34f, 0.28f}, 12);
    AddDog(s, {0.34f, 0, 0.95f}, -20);
  } else {
    s.Of("#E5A95C").Lathe({0.02f, 0.74f, 0.2f}, std::array<Vector2, 2>{{{0, 0}, {0.09f, 0.24f}}}, 8);
    s.Of("#FF9DB6").Ball({0.02f, 1.02f, 0.2f}, {0.13f, 0.12f, 0.13f}, 9);
    s.Of("#FFF6E8").Ball({0.02f, 1.15f, 0.2f}, {0.1f, 0.09f, 0.1f}, 8);
  }
  return s;
}

// Trumpet, sousaphone and drum, on a low stage.
Shape BrassBand(people::Seen seen) {
  Shape s;
  s.Of("#7E4FB8").Lathe({}, std::array<Vector2, 3>{{{2.7f, 0}, {2.7f, 0.22f}, {0, 0.22f}}}, 20);
  s.Of("#FFC93A").Lathe({0, 0.1f, 0}, std::array<Vector2, 3>{{{2.74f, 0}, {2.78f, 0.06f}, {2.74f, 0.12f}}},
                        20);
  AddMusicians(s, kBand, seen);
  // Instruments are placed from where the players stand, so moving a player in kBand takes his
  // instrument along.
  AddTrumpet(s, kBand[0].at);
  AddSousaphone(s, kBand[1].at);
  AddDrum(s, kBand[2].at);
  return s;
}

// A song on the guitar below pennants, and two who dance to it.
Shape OpenStage(people::Seen seen) {
  constexpr float radius = 2.1f, floor = kStage;
  Shape s;
  s.Of("#FF6F5E").Lathe({}, std::array<Vector2, 3>{{{radius, 0}, {radius, floor}, {0, floor}}}, 20);
  // Both discs lie slightly above what is below them, at 0.01 and 0.03. At the same height as the
  // floor, the surfaces would flicker through each other.
  s.Of("#FFE9C4").Lathe({0, floor, 0}, std::array<Vector2, 2>{{{0.88f * radius, 0.01f}, {0, 0.015f}}}, 20);
  s.Of("#FFC93A").Lathe({0, floor, 0}, std::array<Vector2, 2>{{{0.42f * radius, 0.03f}, {0, 0.035f}}}, 12);
  AddPennants(s, 1.75f, 2.7f);
  // The singer comes with his guitar from DrawTownsman and is not made taller, unlike the dancers.
  // DrawClothesOnStage makes the same difference.
  s.Add(DrawTownsman(kSinger, seen), kSingersPlace);
  AddMusicians(s, kDancers, seen);
  return s;
}

// The counterpart of AddPerson: the same turn of the head, place and size, with an outfit instead
// of a person. If one changes and the other doesn't, clothes no longer lie on their wearers.
Shape DrawClothesOf(std::span<const Friend> people, Outfit outfit) {
  Shape s;
  for (const Friend& one : people)
    s.Add(outfit(one.who, TurnedToViewer(one.stance, one.turn)), one.at, one.turn, kTaller);
  return s;
}

Shape DrawClothesOfFriends(size_t group, Outfit outfit) {
  Shape s;
  for (const Friend& one : kFriends.at(group)) s.Add(outfit(one.who, one.stance), one.at, one.turn);
  return s;
}

Shape DrawClothesOfBand(Outfit outfit) {
  return DrawClothesOf(kBand, outfit);
}

Shape DrawClothesOnStage(Outfit outfit) {
  Shape s = DrawClothesOf(kDancers, outfit);
  // Uses the stance as it is, since DrawTownsman doesn't turn the singer to the viewer either.
  s.Add(outfit(kTownspeople[kSinger], StanceOf(kSinger)), kSingersPlace);
  return s;
}

}  // namespace content::scenery
