// What hangs on the walls of furnished rooms.
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Lamps.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/signatures/HomeThings.h"
#include "contentbuilder/art/signatures/Parts.h"

namespace content::signatures {

namespace {

// Handed to WithoutBack by Picture and Clock; the shelves call it without this and keep its
// default.
constexpr float kFlat = 0.05f;     // to have neither back nor sides
// Just 0.001 ahead of the ground that Picture puts at 0.06, or the two would flicker.
constexpr float kCanvas = 0.061f;  // how far ahead of their wall pictures are painted

// Places are given from -1 to 1 and stretched by half, so the bouquet fits a frame of any size.
// Layers go forward by 0.002 each: table, leaves, vase, then flowers from 0.067 to 0.075, with the
// one in petals last and in front. Flowers take their radius from the width alone, which keeps
// them round.
void PaintBouquet(Shape& frame, const Vector2& half, std::string_view petals) {
  auto At = [&](float x, float y) { return Vector2{x * half.x, y * half.y}; };
  Flat(frame, furniture::kPaleTeal, {At(-1, -1), At(1, -1), At(1, -0.55f), At(-1, -0.55f)}, kCanvas);
  Flat(frame, kLeaf, {At(0, -0.2f), At(0.75f, 0.2f), At(0, 0.75f), At(-0.75f, 0.2f)}, kCanvas + 0.002f);
  Flat(frame, furniture::kTeal, {At(-0.22f, -0.8f), At(0.22f, -0.8f), At(0.36f, -0.1f), At(-0.36f, -0.1f)},
       kCanvas + 0.004f);
  float ahead = 0.006f;
  for (const auto& [x, y, color] : {std::tuple{-0.42f, 0.14f, furniture::kCoral},
                                    {0.42f, 0.16f, kPaper},
                                    {-0.2f, 0.56f, kPaper},
                                    {0.24f, 0.58f, furniture::kCoral},
                                    {0.f, 0.3f, petals}}) {
    Disc(frame, color, {x * half.x, y * half.y, kCanvas + ahead}, 0.3f * half.x, 12);
    ahead += 0.002f;  // or they would flicker where they overlap
  }
}

// Meant for frames at least as wide as high: the sun then ends at 0.35 + 0.3 = 0.65 of the half
// width at most. It lies behind both hills, which are 0.002 and 0.004 ahead of it.
void PaintHills(Shape& frame, const Vector2& half, std::string_view sun) {
  constexpr int steps = 6;
  Disc(frame, sun, {0.35f * half.x, 0.35f * half.y, kCanvas}, 0.3f * half.y, 16);
  for (const auto& [color, high, wave, ahead] :
       {std::tuple{furniture::kPaleTeal, 0.05f, 2.2f, 0.002f}, {furniture::kTeal, -0.4f, -2.6f, 0.004f}}) {
    // Step 0 is the left edge, 3 the middle and 6 the right edge. Neighbouring strips ask for the
    // same points, so no cracks open between them.
    auto Top = [&](int step) {
      const float x = 2 * float(step) / steps - 1;
      return Vector2{x * half.x, (high + 0.2f * std::sin(wave * x)) * half.y};
    };
    for (int i = 0; i < steps; ++i)
      Flat(frame, color, {{Top(i).x, -half.y}, {Top(i + 1).x, -half.y}, Top(i + 1), Top(i)}, kCanvas + ahead);
  }
}

}  // namespace

// Leaves the shape as it was if the thing would overlap shell.bright, without telling the caller.
// The test looks at the place along the wall and not at height: a thing 0.8 wide at 1 takes 0.6 to
// 1.4. It expects the thing to be centred on its own x.
void Hang(Shape& shape, const Shape& thing, const furniture::RoomShell& shell, float along, float height) {
  const float half = thing.Extent().Size().x / 2, wall = shell.seen * (shell.half - 0.1f);
  if (AreaAround({wall, 0, along}, 0.05f, half).Overlaps(shell.bright)) return;
  shape.Add(thing, {shell.seen * (shell.half - 0.02f), height, along}, furniture::TurnAt(shell.seen));
}

// Each layer is 0.05 narrower on every side and 0.005 further ahead: rim 0.05, paper 0.055, ground
// 0.06. Both sides must be over 0.2, or nothing is left to paint on. Taller frames get a bouquet;
// wide and square ones get hills.
Shape Picture(const Frame& frame) {
  const float x = frame.width / 2, y = frame.height / 2;
  Shape picture;
  picture.Of(frame.rim).SoftBox({-x, -y, 0}, {x, y, 0.05f}, 0.015f);
  picture.Of(kPaper).Box({-x + 0.05f, -y + 0.05f, 0}, {x - 0.05f, y - 0.05f, 0.055f});
  picture.Of(frame.ground).Box({-x + 0.1f, -y + 0.1f, 0}, {x - 0.1f, y - 0.1f, 0.06f});
  (y > x ? PaintBouquet : PaintHills)(picture, {x - 0.1f, y - 0.1f}, frame.mark);
  return furniture::WithoutBack(picture, kFlat);
}

Shape Gallery(std::string_view ground, std::string_view accent) {
  Shape gallery;
  gallery.Add(Picture({0.62f, 0.78f, furniture::kOak, ground, furniture::kYellow}), {-0.42f, 0, 0});
  gallery.Add(Picture({0.46f, 0.46f, furniture::kCream, accent, furniture::kCream}), {0.22f, 0.17f, 0});
  gallery.Add(Picture({0.4f, 0.3f, furniture::kOak, "#8FD0E8", furniture::kCream}), {0.2f, -0.28f, 0});
  return gallery;
}

Shape Clock() {
  // The face is turned on an upright axis and then stood up by 90 degrees, so lift becomes the
  // distance from the wall. The hands at 0.045 stay ahead of the paper at 0.035.
  Shape disc, clock;
  for (const auto& [color, radius, lift] :
       {std::tuple{furniture::kTeal, 0.31f, 0.03f}, {kPaper, 0.25f, 0.035f}})
    disc.Of(color).Lathe({}, {{radius, lift}, {0, lift}}, 20);
  clock.Add(disc, {}, {90, 0, 0});
  clock.Of("#4A3728").Box({-0.02f, -0.02f, 0}, {0.02f, 0.18f, 0.045f});
  // Keeps the colour set for the other hand, as Of isn't called again.
  clock.Box({-0.02f, -0.02f, 0}, {0.12f, 0.02f, 0.045f});
  return furniture::WithoutBack(clock, kFlat);
}

namespace {

constexpr float kBoard = 0.06f, kOnBoard = 0.14f;  // how thick a shelf is, and how far ahead things stand

// Runs from 0 to kBoard in height, centred on x, so things stand at kBoard; kOnBoard is the middle
// of its 0.28 depth.
Shape Shelf(float width) {
  Shape shelf;
  shelf.Of(furniture::kOak).SoftBox({-width / 2, 0, 0}, {width / 2, kBoard, 0.28f}, 0.015f);
  return shelf;
}

}  // namespace

Shape JarShelf(float width) {
  constexpr std::array<std::string_view, 4> jars = {furniture::kTeal, furniture::kCream, furniture::kCoral,
                                                    furniture::kYellow};
  Shape shelf = Shelf(width);
  for (size_t i = 0; i < jars.size(); ++i) {
    // Jars stand in the middle of equal parts: a width of 1 gives -0.375, -0.125, 0.125 and 0.375.
    // The remainder makes heights of 0.13, 0.21, 0.17 and 0.13. Lids are 0.17 across, so they
    // touch if the shelf is 0.68 wide or less.
    const float x = -width / 2 + width * (float(i) + 0.5f) / float(jars.size()),
                tall = 0.13f + 0.04f * float(i * 2 % 3);
    const Vector3 foot{x, kBoard, kOnBoard};
    shelf.Of(jars[i]).Lathe(foot, {{0.075f, 0}, {0.075f, tall}, {0, tall}}, 12);
    shelf.Of("#8A5A38").Lathe(foot + Vector3{0, tall, 0}, {{0.085f, 0}, {0.085f, 0.035f}, {0, 0.035f}}, 12);
  }
  return furniture::WithoutBack(shelf);
}

Shape DishShelf(float width) {
  Shape shelf = Shelf(width);
  // Plates are 0.03 high and rise by 0.032, which leaves 0.002 between them.
  for (int plate = 0; plate < 5; ++plate)
    shelf.Of(plate % 2 ? furniture::kTeal : furniture::kCream)
        .Lathe({-width * 0.32f, kBoard + 0.032f * float(plate), kOnBoard},
               {{0.08f, 0}, {0.13f, 0.03f}, {0, 0.03f}}, 14);
  // Cups stay at -0.07 and 0.11 whatever the width, while the plates move with it; below about
  // 0.84 the two would meet.
  for (float side : {-1.f, 1.f}) {
    constexpr float tall = 0.13f;
    shelf.Of(side < 0 ? furniture::kCoral : furniture::kYellow)
        .Lathe({0.02f + 0.09f * side, kBoard, kOnBoard},
               {{0.05f, 0}, {0.07f, 0.04f}, {0.07f, tall}, {0.055f, tall}}, 12);
  }
  shelf.Add(land::PottedPlant(3, 0.9f), {width * 0.34f, kBoard, kOnBoard}, 0, 0.38f);
  return furniture::WithoutBack(shelf);
}

Shape Bunting(float width) {
  constexpr std::array<std::string_view, 4> colors = {furniture::kCoral, furniture::kYellow, furniture::kTeal,
                                                      furniture::kCream};
  Shape flags;
  // Rounds down, so flags of 0.24 get at least 0.26 each: a width of 2 holds 7. Below 0.26 there
  // are none, and the shape comes back empty.
  const int count = int(width / 0.26f);
  for (int i = 0; i < count; ++i) {
    // The string sags as a parabola, lowest in the middle at 0 and rising towards 0.3 at the ends.
    const float x = (float(i) + 0.5f) / float(count) * 2 - 1, y = 0.3f * x * x, at = x * width / 2;
    flags.Of(colors[size_t(i) % 4]);
    FaceToward(flags, {{at - 0.12f, y, 0.03f}, {at + 0.12f, y, 0.03f}, {at, y - 0.26f, 0.03f}}, {0, 0, 1});
  }
  return flags;
}

Shape WallLamp() {
  constexpr float half = 0.6f;
  Shape lamp;
  lamp.Of(furniture::kBrass).SoftBox({-0.06f, -0.2f, 0}, {0.06f, 0.04f, 0.03f}, 0.012f);
  lamp.Beam({0, -0.12f, 0.02f}, {0, -0.12f, 0.19f}, 0.045f, 0.045f);
  lamp.Cylinder({0, -0.14f, 0.19f}, 0.03f, 0.14f, 10);
  lamp.Of(furniture::kYellow).Lathe({0, -0.04f, 0.19f}, {{0.17f, 0}, {0.1f, 0.24f}}, 18);
  // These two glowing discs close the open shade below and above; the lower one is 0.165 wide
  // inside 0.17, so it doesn't cut through.
  lamp.Of(kGlow).Lathe({0, -0.04f, 0.19f}, {{0, 0.02f}, {0.165f, 0.005f}}, 18);
  lamp.Lathe({0, 0.19f, 0.19f}, {{0.1f, 0}, {0, 0.01f}}, 18);
  FrontPicture(lamp.Of(furniture::kRoomLamplight), {-half, -half}, {half, half}, 0.03f);
  return lamp;
}

Shape ConsoleGlow() {
  // The light is centred 0.36 to the side, so it reaches from -0.49 to 1.21; no lamp is drawn with
  // it.
  constexpr float lamp = 0.36f, half = 0.85f;
  Shape glow;
  FrontPicture(glow.Of(furniture::kRoomLamplight), {lamp - half, -half}, {lamp + half, half}, 0.03f);
  return glow;
}

}  // namespace content::signatures
