// Small stories that one finds at the corners of a town, and tells at home.
#include <array>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/scenery/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::scenery {
namespace {

void AddTable(Shape& shape, const Area& top, float height, std::string_view cloth) {
  // The cloth hangs down to 0.35 of the height and the legs reach 0.4, so their upper ends stay
  // hidden in it.
  shape.Of(cloth).SoftBox({top.left, height * 0.35f, top.back}, {top.right, height, top.front}, 0.05f);
  for (float x : {top.left + 0.12f, top.right - 0.12f})
    for (float z : {top.back + 0.12f, top.front - 0.12f})
      shape.Of("#B98152").Box({x - 0.06f, 0, z - 0.06f}, {x + 0.06f, height * 0.4f, z + 0.06f});
}

Shape LemonadeStand(people::Seen seen) {
  Shape s;
  AddTable(s, {-1.3f, -0.5f, 1.3f, 0.5f}, 1.1f, "#FFCB3D");
  // It stands out by 0.01 at the sides and 0.03 in front, so that it does not coincide with the
  // cloth.
  s.Of("#FFFDF6").Box({-1.31f, 0.42f, 0.5f}, {1.31f, 0.62f, 0.53f});
  for (float x : {-1.25f, 1.25f}) s.Of("#D99F62").Box({x - 0.06f, 0, -1.9f}, {x + 0.06f, 2.6f, -1.78f});
  s.Of("#FF6F5E").SoftBox({-1.5f, 2.2f, -1.96f}, {1.5f, 2.85f, -1.74f}, 0.06f);
  s.Of("#FFE04A");
  for (float x : {-0.8f, 0.f, 0.8f}) s.Ball({x, 2.52f, -1.72f}, {0.2f, 0.16f, 0.06f}, 8);
  s.Of("#CDEBF5").Cylinder({-0.7f, 1.1f, 0}, 0.17f, 0.44f, 9);
  // Slightly wider than the jug, 0.175 against 0.17, because the jug is a solid body that would
  // otherwise hide the lemonade.
  s.Of("#FFE04A").Cylinder({-0.7f, 1.12f, 0}, 0.175f, 0.28f, 9);
  for (float x : {-0.1f, 0.2f, 0.5f}) s.Of("#FFE04A").Cylinder({x, 1.1f, 0.1f}, 0.08f, 0.18f, 7);
  // Hands are given relative to the person, who looks towards +z before being turned. Fields that
  // a stance does not name keep their defaults.
  AddPerson(s, seen, people::Who::Girl, {-0.5f, 0.25f, -1}, 0,
            {.right = Vector3{0.42f, 1.05f, 0.16f}, .tilt = 8});
  AddPerson(s, seen, people::Who::Boy, {0.6f, 0.25f, -1}, 0, {.turn = -14});
  AddPerson(s, seen, people::Who::Lady, {0.3f, 0, 1.7f}, 180,
            {.right = Vector3{0.2f, 0.86f, 0.5f}, .nod = 6});
  return s;
}

// The new owners carry their sofa in.
Shape MovingDay(people::Seen seen) {
  Shape s;
  s.Of("#FF6F5E").SoftBox({-1.3f, 0.5f, -0.5f}, {1.3f, 0.95f, 0.5f}, 0.12f);
  s.SoftBox({-1.3f, 0.8f, -0.5f}, {1.3f, 1.5f, -0.2f}, 0.12f);
  // Each arm is 0.28 wide and starts at x, so the right one begins at 1.02 to end flush with the
  // sofa at 1.3.
  for (float x : {-1.3f, 1.02f}) s.SoftBox({x, 0.6f, -0.5f}, {x + 0.28f, 1.2f, 0.5f}, 0.1f);
  // One stance serves both carriers, as it is relative to each. Turned by 90 and 270 they face
  // each other, and hands 0.44 ahead of them come to -1.36 and 1.36, right at the ends of the
  // sofa.
  const people::Stance lifting{.left = Vector3{-0.3f, 0.66f, 0.44f},
                               .right = Vector3{0.3f, 0.66f, 0.44f},
                               .lean = -6,
                               .stride = 0.24f};
  AddPerson(s, seen, people::Who::Mover, {-1.8f, 0, 0}, 90, lifting);
  AddPerson(s, seen, people::Who::Neighbour, {1.8f, 0, 0}, 270, lifting);
  constexpr std::array cards = {"#DDA668", "#CF9656", "#E5B47A"};
  for (int i = 0; i < 5; ++i) {
    const Vector3 at{-3.2f + 0.95f * float(i % 3 % 2), i == 4 ? 0.8f : 0, 1.1f + 0.9f * float(i / 2 % 2)};
    s.Of(cards[size_t(i) % 3]).SoftBox(at, at + Vector3{0.8f, 0.75f, 0.75f}, 0.04f);
    // The tape lies 0.01 above the lid, which is at 0.75.
    s.Of("#FFF1DA").Box(at + Vector3{0.32f, 0.76f, 0}, at + Vector3{0.48f, 0.77f, 0.75f});
  }
  s.Of("#C9764F").Lathe({2.6f, 0, 1.4f}, std::array<Vector2, 3>{{{0.24f, 0}, {0.36f, 0.5f}, {0, 0.5f}}}, 9);
  s.Of("#69B04C").Ball({2.6f, 0.98f, 1.4f}, {0.5f, 0.6f, 0.5f}, 9);
  return s;
}

Shape IceCreamCart(people::Seen seen) {
  Shape s;
  s.Of("#FFF6E8").SoftBox({-0.95f, 0.45f, -0.55f}, {0.95f, 1.35f, 0.55f}, 0.12f);
  s.Of("#FF9DB6").Box({-0.97f, 0.85f, -0.57f}, {0.97f, 1.05f, 0.57f});
  // Balls pressed flat serve as wheels; their middle is as high as their radius, so they touch the
  // ground.
  for (float x : {-0.6f, 0.6f})
    for (float z : {-0.58f, 0.58f}) s.Of("#4A3728").Ball({x, 0.36f, z}, {0.36f, 0.36f, 0.08f}, 10);
  AddParasol(s, {-0.8f, 1.3f, -0.4f}, 2.1f, 1.3f, "#FF6F5E");
  // The profile begins on the axis and widens upward, which makes a cone standing on its tip; its
  // open end at 1.85 is filled by the scoop.
  s.Of("#E5A95C").Lathe({-0.65f, 1.35f, 0.1f}, std::array<Vector2, 2>{{{0, 0}, {0.2f, 0.5f}}}, 8);
  s.Of("#FF9DB6").Ball({-0.65f, 1.98f, 0.1f}, {0.25f, 0.24f, 0.25f}, 9);
  s.Of("#FFF6E8").Ball({-0.65f, 2.22f, 0.1f}, {0.19f, 0.18f, 0.19f}, 8);
  AddPerson(s, seen, people::Who::IceCreamMan, {0.3f, 0, -1.1f}, 0,
            {.left = Vector3{-0.3f, 1.16f, 0.36f}, .tilt = 8});
  AddPerson(s, seen, people::Who::Toddler, {-0.5f, 0, 1.5f}, 170,
            {.right = Vector3{0.32f, 0.92f, 0.3f}, .nod = -14});
  AddPerson(s, seen, people::Who::Grandmother, {0.5f, 0, 2}, 190, {.lean = 8});
  AddDog(s, {1.3f, 0, 2.1f}, 215, "#F1E4CE");
  return s;
}

// A family on a cloth, who all look at whoever sees the town.
Shape FamilyOnCloth(people::Seen seen) {
  // Shared by both picnics, which add their own things around the same three people. The cloth's
  // top is at 0.07, and that is where people and things on it start.
  Shape s;
  for (int i = 0; i < 16; ++i) {
    const float x = -1.6f + 0.8f * float(i % 4), z = -1.6f + 0.8f * float(i / 4);
    // Adding the row, i / 4, shifts the colours by one in each row. With four squares in a row, i
    // alone would give stripes: 0 and 4 are both even.
    s.Of((i + i / 4) % 2 ? "#FF6F5E" : "#FFFDF6").Box({x, 0.02f, z}, {x + 0.8f, 0.07f, z + 0.8f});
  }
  AddPerson(s, seen, people::Who::Florist, {-1.25f, 0.07f, 0.5f}, 80,
            {.right = Vector3{0.28f, 0.62f, 0.42f}, .tilt = 8, .sits = true});
  AddPerson(s, seen, people::Who::Mover, {-0.5f, 0.07f, -1.3f}, 35,
            {.left = Vector3{-0.44f, 0.2f, -0.2f}, .lean = -8, .sits = true});
  AddPerson(s, seen, people::Who::LittleSister, {0.9f, 0.07f, -1}, 0,
            {.right = Vector3{0.36f, 0.6f, 0.2f}, .sits = true});
  return s;
}

Shape Picnic(people::Seen seen) {
  Shape s = FamilyOnCloth(seen);
  s.Of("#C98B52").SoftBox({-0.4f, 0.07f, -0.3f}, {0.4f, 0.5f, 0.3f}, 0.06f);
  // Two beams meet at 0.86 above the basket as its handle.
  s.Of("#D99F62").Beam({-0.4f, 0.5f, 0}, {0, 0.86f, 0}, 0.07f, 0.07f);
  s.Beam({0, 0.86f, 0}, {0.4f, 0.5f, 0}, 0.07f, 0.07f);
  s.Of("#6BBF4F").Ball({0.9f, 0.24f, 0.6f}, {0.4f, 0.2f, 0.2f}, 8);
  AddParasol(s, {-1.7f, 0, -1.7f}, 3.1f, 1.6f, "#1FB0A2");
  return s;
}

// Where Christmas is warm, its presents are opened outside.
Shape ChristmasPicnic(people::Seen seen) {
  Shape s = FamilyOnCloth(seen);
  // Scaled first and decorated in its own space, so that the balls keep their size and then move
  // with the tree to its place.
  Shape fir = land::Tree("pine", 3, 6).Moved({}, 0, 0.6f);
  // Measured before anything hangs on the tree, as balls and star are placed by the height of the
  // bare fir.
  const float top = fir.Extent().max.y;
  constexpr std::array balls = {"#FF4A3C", "#FFCB3D", "#4FB4FF", "#FFFDF6"};
  for (int i = 0; i < 22; ++i) {
    // From 0.26 of the height up to 0.89, with the distance shrinking towards the tip like the
    // tree itself: about 0.27 of the height at the lowest ball, 0.04 at the highest.
    const float up = 0.26f + 0.66f * float(i) / 22, angle = 2.4f * float(i), away = 0.36f * top * (1 - up);
    fir.Of(balls[size_t(i) % balls.size()])
        .Ball({away * std::cos(angle), up * top, away * std::sin(angle)}, {0.15f, 0.15f, 0.15f}, 5);
  }
  fir.Of("#FFD94A").Ball({0, top + 0.1f, 0}, {0.24f, 0.24f, 0.24f}, 6);
  s.Add(fir, {-1.8f, 0, -1.7f});
  for (const auto& [x, z, size, paper, ribbon] :
       {std::tuple{0.f, 0.f, 0.42f, "#1FB0A2", "#FFFDF6"}, {0.95f, 0.7f, 0.32f, "#FFCB3D", "#E9453C"}}) {
    // Presents are 1.5 times their size high; the first, of 0.42, reaches from 0.07 to 0.7. Its
    // ribbon ends 0.03 higher and stands out 0.02 in front and behind, so it shows on all those
    // sides.
    s.Of(paper).SoftBox({x - size, 0.07f, z - size}, {x + size, 0.07f + 1.5f * size, z + size}, 0.04f);
    s.Of(ribbon).Box({x - 0.07f, 0.07f, z - size - 0.02f}, {x + 0.07f, 0.1f + 1.5f * size, z + size + 0.02f});
  }
  return s;
}

// A ladder, a helper, and somebody who does not want to be helped.
Shape CatInTree(people::Seen seen) {
  // The tree is scaled before anything joins it, so all that follows is placed in the story's own
  // measures.
  Shape s = land::Tree("oak", 4, 7).Moved({}, 0, 0.9f);
  Shape cat;
  cat.Of("#F4812F").Ball({0, 0.2f, 0}, {0.26f, 0.24f, 0.36f}, 8);
  cat.Ball({0, 0.5f, 0.26f}, {0.24f, 0.22f, 0.2f}, 8);
  for (float x : {-0.14f, 0.14f})
    cat.Lathe({x, 0.62f, 0.26f}, std::array<Vector2, 2>{{{0.09f, 0}, {0, 0.2f}}}, 4);
  cat.Beam({0, 0.2f, -0.34f}, {0.1f, 0.7f, -0.5f}, 0.09f, 0.09f);
  cat.Of("#33231E");
  for (float x : {-0.09f, 0.09f}) cat.Ball({x, 0.53f, 0.44f}, {0.03f, 0.045f, 0.02f}, 5);
  // The cat was built around the origin, looking towards +z; here it goes up into the tree, a
  // little turned and 1.3 times as large.
  s.Add(cat, {0.2f, 5.3f, 0.5f}, 10, 1.3f);
  for (float x : {-0.35f, 0.35f}) s.Of("#D99F62").Beam({x, 0, 3}, {x, 4.2f, 1.4f}, 0.1f, 0.1f);
  // The step is a share of the rails' length, and the numbers 4.2, 3 and 1.6 repeat their ends, so
  // rails and rungs must change together. From 0.1 to 0.98 this makes nine rungs.
  for (float step = 0.1f; step < 1; step += 0.11f)
    s.Beam({-0.35f, 4.2f * step, 3 - 1.6f * step}, {0.35f, 4.2f * step, 3 - 1.6f * step}, 0.07f, 0.07f);
  // At his height of 1.8 the ladder is at z 2.31, so he stands 0.4 before it, turned towards the
  // tree.
  AddPerson(s, seen, people::Who::Fireman, {0, 1.8f, 2.72f}, 180,
            {.left = Vector3{-0.32f, 1.2f, 0.42f},
             .right = Vector3{0.32f, 1.4f, 0.5f},
             .nod = -18,
             .stride = 0.2f});
  AddPerson(s, seen, people::Who::Lady, {1.5f, 0, 2.3f}, 215,
            {.left = Vector3{-0.2f, 0.92f, 0.4f}, .right = Vector3{0.2f, 0.92f, 0.4f}, .nod = -20});
  return s;
}

// Somebody paints the house across the street, roof first.
Shape Painter(people::Seen seen) {
  Shape s;
  // Three legs that meet in one point at 2.3 make the easel.
  for (const Vector3& foot : {Vector3{-0.6f, 0, 0.4f}, {0.6f, 0, 0.4f}, {0, 0, -0.7f}})
    s.Of("#D99F62").Beam(foot, {0, 2.3f, 0}, 0.08f, 0.08f);
  s.Of("#FFFDF6").Box({-0.8f, 0.9f, 0.3f}, {0.8f, 2, 0.38f});
  // Sky, meadow, house and roof lie in layers at 0.4, 0.4, 0.42 and 0.43, each in front of what it
  // covers.
  s.Of("#BFE3F2").Box({-0.74f, 1.3f, 0.38f}, {0.74f, 1.94f, 0.4f});
  s.Of("#8FD66B").Box({-0.74f, 0.96f, 0.38f}, {0.74f, 1.3f, 0.4f});
  s.Of("#FF6F5E").Box({-0.3f, 1.2f, 0.4f}, {0.3f, 1.5f, 0.42f});
  s.Of("#1FB0A2");
  FaceToward(s, {{-0.42f, 1.5f, 0.43f}, {0.42f, 1.5f, 0.43f}, {0, 1.82f, 0.43f}}, {0, 0, 1});
  AddPerson(s, seen, people::Who::Painter, {0.9f, 0, 1.3f}, 205,
            {.right = Vector3{0.3f, 1, 0.5f}, .tilt = 10});
  constexpr std::array paints = {"#FF6F5E", "#FFCB3D", "#1FB0A2"};
  for (int i = 0; i < 3; ++i) {
    s.Of("#D2DCE4").Cylinder({-1.2f + 0.45f * float(i), 0, 1.2f}, 0.18f, 0.3f, 8);
    // The paint ends at 0.32, above the rim of its solid tin at 0.3, or nobody would see it.
    s.Of(paints[size_t(i)]).Cylinder({-1.2f + 0.45f * float(i), 0.28f, 1.2f}, 0.15f, 0.04f, 8);
  }
  return s;
}

// Two friends, a wall of snow between them, and a snowman without a head yet.
Shape SnowFight(people::Seen seen) {
  Shape s;
  constexpr std::string_view snow = "#FBFDFE";
  // Blocks 0.62 wide every 0.64 leave narrow joints, and the odd ones are higher, like
  // battlements.
  for (int i = 0; i < 5; ++i)
    s.Of(snow).SoftBox({-1.6f + 0.64f * float(i), 0, -0.25f},
                       {-0.98f + 0.64f * float(i), i % 2 ? 0.95f : 0.65f, 0.25f}, 0.12f);
  const people::Stance throwing{.right = Vector3{0.42f, 1.1f, 0.1f}, .lean = -7, .stride = 0.3f};
  AddPerson(s, seen, people::Who::SnowGirl, {-0.6f, 0, 1.8f}, 180, throwing);
  AddPerson(s, seen, people::Who::SnowBoy, {0.5f, 0, -1.7f}, 0, throwing);
  // The first and last ball lie 0.16, their own radius, above the throwing hands: the girl's hand
  // comes to -1.02, 1.1, 1.7 after her half turn. Whoever moves a child or changes the stance must
  // move these too. The middle one is in flight over the wall.
  for (const Vector3& ball : {Vector3{-1.02f, 1.26f, 1.66f}, {0.1f, 1.9f, -0.2f}, {0.92f, 1.26f, -1.56f}})
    s.Of(snow).Ball(ball, {0.16f, 0.16f, 0.16f}, 6);
  s.Ball({2.8f, 0.55f, 0.6f}, {0.7f, 0.62f, 0.7f}, 9);
  s.Ball({2.8f, 1.4f, 0.6f}, {0.5f, 0.46f, 0.5f}, 9);
  AddPerson(s, seen, people::Who::SnowFather, {4, 0, 1.1f}, 250,
            {.left = Vector3{-0.3f, 0.86f, 0.44f}, .right = Vector3{0.3f, 0.86f, 0.44f}});
  // The father at x 4 makes the scene lopsided, so all of it shifts back by 1.4.
  return s.Moved({-1.4f, 0, 0});
}

}  // namespace

Shape DrawStory(size_t number, people::Seen seen) {
  // The order is part of the names "story_0" to "story_7" and of the rules in the header:
  // IsForSummer counts on 0, 2 and 3, and kSnowStory on SnowFight being number 6. A new story
  // therefore cannot simply go in between.
  constexpr std::array<Shape (*)(people::Seen), kAllStories> stories = {
      LemonadeStand, MovingDay, IceCreamCart, Picnic, CatInTree, Painter, SnowFight, ChristmasPicnic};
  // A number of kAllStories or more throws std::out_of_range.
  return stories.at(number)(seen);
}

}  // namespace content::scenery
