/*
 * Builds the meshes of things that stand in a front garden, with y pointing up and the ground at
 * 0. A function fills a Shape by choosing a colour with Of, which holds for the primitives that
 * follow, and adding boxes, balls, beams and lathed profiles. Smaller Shapes are then moved or
 * tilted into a larger one, so what is added before a tilt shares it and what is added to the
 * parent afterwards stays upright. LeftBehind picks one of nine scenes by the name of the house
 * style; the other public functions build single objects. Chance in the tree and the fence comes
 * from seeded Noise, not from a running generator, so each draw depends on its seed alone.
 */
#include "contentbuilder/art/houses/FrontGarden.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <stdexcept>

#include "contentbuilder/art/furniture/OldThings.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Scenery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::houses {
namespace {

constexpr std::string_view kWood = "#C79A66", kDarkWood = "#8A5F42", kRust = "#B4694A", kRubber = "#4A4643",
                           kCard = "#D9AE78", kPaper = "#F3EADA";

// Places a part with a full rotation, for pieces that must tip over as well as face another way.
// The angles are degrees about x, y and z, and the size is left as it is.
void Turned(Shape& all, const Shape& part, const Vector3& at, const Vector3& angles) {
  all.Add(part, engine::Placement(at, engine::Quaternion::FromEuler(angles), Vector3::One()));
}

// Its axle runs along x.
void Wheel(Shape& all, const Vector3& middle, float radius, float wide, std::string_view hub = kPaper) {
  // Lathe revolves its profile of radius and height about y, so the wheel is made lying flat, with
  // its axle upright, and the last step tips it by 90 degrees about z to bring the axle onto x.
  Shape wheel;
  wheel.Of(kRubber).Lathe({},
                          std::array<Vector2, 4>{{{radius * 0.86f, -wide / 2},
                                                  {radius, -wide * 0.3f},
                                                  {radius, wide * 0.3f},
                                                  {radius * 0.86f, wide / 2}}},
                          14);
  // Both caps come from one domed profile that bulges to 0.75 of the width at the centre. The
  // second is turned half round about x to close the lower side.
  for (float side : {-1.f, 1.f}) {
    Shape face;
    face.Of(hub).Lathe(
        {},
        std::array<Vector2, 3>{{{radius * 0.87f, wide / 2}, {radius * 0.5f, wide * 0.5f}, {0, wide * 0.75f}}},
        12);
    // Colours the cap's outer ring like the tyre. The profile has rings at 0.87 and 0.5 of the
    // radius, so a limit of 0.8 catches the first alone: for a radius of 0.87 they lie at about
    // 0.76 and 0.44, with the limit at 0.70. The distance is measured in x and z, so this has to
    // happen while the axle still points along y.
    for (Vertex& corner : face.parts[0].corners)
      if (std::hypot(corner.position.x, corner.position.z) > radius * 0.8f)
        corner.color = *Color::Parse(kRubber);
    Turned(wheel, face, {}, {side > 0 ? 0.f : 180.f, 0, 0});
  }
  Turned(all, wheel, middle, {0, 0, 90});
}

// The position is the middle of the underside, so a second box is stacked by giving it the height
// of the first as its y. The strip of tape sits 0.012 above the lid and reaches 0.01 past the
// front, which keeps its surfaces out of the planes of the box.
void Cardboard(Shape& all, const Vector3& at, const Vector3& size, float turn) {
  Shape box;
  box.Of(kCard).SoftBox({-size.x / 2, 0, -size.z / 2}, {size.x / 2, size.y, size.z / 2}, 0.03f);
  box.Of(kPaper).Box({-0.06f, size.y, -size.z / 2}, {0.06f, size.y + 0.012f, size.z / 2 + 0.01f});
  all.Add(box, at, turn);
}

// The seed starts afresh in every call and goes up before use, so the first tuft gets 4, the next
// 5 and so on. Appending a place leaves the earlier tufts as they were; inserting one in the
// middle gives new seeds to those after it.
void Grass(Shape& all, std::initializer_list<Vector3> places) {
  for (unsigned seed = 3; const Vector3& at : places)
    land::AddWildPlant(all, all, at, 0.8f, land::Wild::Grass, ++seed);
}

// He wanted to sail round the world. One side still lacks its planks.
Shape Boat() {
  // The hull is two mirrored sides of ten lengths by three rows of planks, and every corner is
  // taken from the one function At, so neighbouring planks, rim and ribs meet without extra work.
  constexpr int kParts = 10;
  constexpr float kLength = 2.4f, kKeel = 0.62f;
  Shape boat;
  // Maps hull coordinates to space. Along runs from -1 to 1 and must not leave that range, since
  // the power would then get a negative base. The width falls to 0 at both ends, where the sides
  // meet, while keel and rim rise: amidships the rim is at x 0.95 and y 1.47, at the ends at x 0
  // and y 1.87.
  auto At = [](float along, float up, float side) {  // up from the keel, 0, to the rim, 1
    const float share = std::pow(1 - along * along, 0.62f), bow = along * along;
    return Vector3{side * 0.95f * share * std::pow(up, 0.55f),
                   kKeel + 0.18f * bow + (0.85f + 0.22f * bow) * up, kLength * along};
  };
  for (float side : {-1.f, 1.f}) {
    for (int i = 0; i < kParts; ++i) {
      const float from = 2 * float(i) / kParts - 1, to = 2 * float(i + 1) / kParts - 1;
      for (int row = 0; row < 3; ++row) {
        // The gap is on the side of positive x and above the lowest row: lengths 4 to 7 in the
        // middle row and 4 to 8 in the top one. Just the planks are skipped; rim and ribs are
        // drawn outside this loop and stay visible in the hole.
        const bool isMissing = side > 0 && row > 0 && i > 3 && i < 7 + row;
        if (isMissing) continue;
        const float low = float(row) / 3, high = float(row + 1) / 3;
        const std::vector<Vector3> plank{At(from, low, side), At(to, low, side), At(to, high, side),
                                         At(from, high, side)};
        boat.Of(row == 0 ? "#2F9E96" : row == 1 && i < 6 ? "#FBF1DE" : kWood);  // the paint ran out
        // A plank has no thickness. It is one face painted outwards and the same four corners
        // again as bare wood facing inwards, because the inside shows through the gap and over the
        // rim.
        FaceToward(boat, plank, {side, 0, 0});
        boat.Of("#A97B4E");
        FaceToward(boat, plank, {-side, 0, 0});
      }
      boat.Of(kDarkWood).Beam(At(from, 1, side), At(to, 1, side), 0.1f, 0.09f);
      // Ribs stand at lengths 2, 4, 6 and 8. Two straight beams, from the keel to half height and
      // from there to the rim, follow the curve roughly, and the factor 0.97 draws them in behind
      // the planks.
      if (i % 2 == 0 && i > 0)
        for (float low : {0.f, 0.5f})
          boat.Of("#E0BB84").Beam(At(from, low, side * 0.97f), At(from, low + 0.5f, side * 0.97f), 0.09f,
                                  0.09f);
    }
  }
  for (float z : {-0.7f, 0.6f}) boat.Of("#E0BB84").Box({-0.82f, 1.22f, z}, {0.82f, 1.28f, z + 0.3f});
  boat.Of(kWood).Beam({0, 0.7f, 0.2f}, {0, 3.4f, 0.05f}, 0.12f, 0.12f);  // a mast, and the first flag
  boat.Of("#FF6F5E");
  // The flag is a single triangle, so it is added once for each side it can be seen from.
  for (float side : {-1.f, 1.f})
    FaceToward(boat, {{0, 3.35f, 0}, {0, 2.85f, 0}, {0, 3.02f, -0.85f}}, {side, 0, 0});
  // Two trestles carry the hull. Their beams end at y 0.66, and the keel at z 1.2, half way along,
  // is at 0.62 + 0.18 * 0.25 = 0.665, so changing kKeel means moving these too. The legs spread by
  // 0.25 at the ground and meet inside the beam at 0.55.
  for (float z : {-1.2f, 1.2f}) {
    boat.Of(kDarkWood).Box({-0.8f, 0.5f, z - 0.07f}, {0.8f, 0.66f, z + 0.07f});
    for (float x : {-0.62f, 0.62f})
      for (float away : {-0.25f, 0.25f}) boat.Beam({x, 0, z + away}, {x, 0.55f, z}, 0.09f, 0.09f);
  }
  boat.Add(furniture::LooseBoards(), {1.2f, 0, 1.5f}, 80, 0.9f);
  boat.Of("#D2DCE4").Cylinder({1.15f, 0, -0.2f}, 0.2f, 0.34f, 10);
  boat.Of("#2F9E96").Cylinder({1.15f, 0.33f, -0.2f}, 0.17f, 0.03f, 10);
  Grass(boat, {{-0.9f, 0, 0.3f}, {0.4f, 0, 2.2f}, {0.6f, 0, -1.9f}});
  return boat;
}

// The number decides nothing but the colour, which alternates in a pile. The brick is 0.18 high
// with its underside at 0, a size the spacing of the piles in OldCar relies on.
Shape Brick(int number) {
  Shape brick;
  brick.Of(number % 2 ? "#D98A6C" : "#C4735A").SoftBox({-0.26f, 0, -0.2f}, {0.26f, 0.18f, 0.2f}, 0.03f);
  return brick;
}

void LoseWheels(Shape& car) {
  constexpr float radius = 0.45f, axle = 0.42f, along = 1.27f, inner = 0.7f;
  TakeFaces(car, [&](const Vertex* face) {
    const Vector3 middle = (face[0].position + face[1].position + face[2].position) / 3;
    const bool isPaint = face->color.g > face->color.r + 0.1f;
    return std::abs(middle.x) > inner && !isPaint &&
           std::hypot(middle.y - axle, std::abs(middle.z) - along) < radius;
  });
}

// It was to be repaired next weekend, for years. Somebody needed its wheels, and a hen has moved in.
Shape OldCar() {
  constexpr float high = 0.34f;
  const Color old = *Color::Parse("#B99A80");
  Shape car = scenery::DrawScenery("car_3"), all;
  // This must come before the colours are faded. The old tone has more red than green, so blending
  // towards it shrinks the lead of green by which LoseWheels knows the paint, and bodywork near
  // the wheels could go with them.
  LoseWheels(car);
  for (Part& part : car.parts)
    for (Vertex& corner : part.corners) corner.color = engine::Lerp(corner.color, old, 0.3f);
  // A part of any material but the plain one is dropped whole. Doing it here leaves the rust,
  // bonnet and nest added below out of the question.
  std::erase_if(car.parts, [](const Part& part) { return part.material != kPlain; });
  // Rust patches are balls squashed to 0.03 across x, so they lie on the side of the body like
  // flat stains. A size of 0.5 gives half a height of 0.225 and half a length of 0.5.
  for (const auto& [z, size] : {std::pair{-0.1f, 0.5f}, {1.75f, 0.2f}})
    car.Of(kRust).Ball({0.94f, 0.74f, z}, {0.03f, size * 0.45f, size}, 9);
  Shape bonnet;
  // The panel begins at z 0 instead of being centred, so that the turn about x swings it around
  // its rear edge, like a hinge.
  bonnet.Of("#7FB79C").SoftBox({-0.8f, 0, 0}, {0.8f, 0.07f, 1.15f}, 0.03f);
  Turned(car, bonnet, {0, 1.05f, 0.95f}, {-48, 0, 3});
  car.Of("#4B4440").Box({-0.7f, 1.0f, 1.0f}, {0.7f, 1.07f, 1.9f});
  Shape hen;
  hen.Of("#FBF3E4").Ball({0, 0.2f, 0}, {0.2f, 0.2f, 0.28f}, 9);
  hen.Ball({0, 0.44f, 0.17f}, {0.12f, 0.15f, 0.12f}, 8);
  hen.Ball({0, 0.34f, -0.26f}, {0.08f, 0.16f, 0.1f}, 7);
  hen.Of("#EE3B37").Ball({0, 0.6f, 0.18f}, {0.035f, 0.07f, 0.08f}, 6);
  hen.Of("#F0A33C").Ball({0, 0.43f, 0.3f}, {0.04f, 0.03f, 0.07f}, 5);
  car.Of("#C9A15C").Lathe({0, 1.68f, -0.15f}, std::array<Vector2, 3>{{{0.3f, 0}, {0.42f, 0.14f}, {0, 0.1f}}},
                          10);
  // The hen joins the car before the car is tilted, and so stays in the nest whatever angle is
  // chosen below.
  car.Add(hen, {0, 1.74f, -0.15f}, 60, 1.25f);
  Turned(all, car, {0, high, 0}, {-5, 0, 4});  // one pile is lower than the others
  // The piles stand where the wheels were, 1.27 from the middle, and are added to the whole scene,
  // so they stay level under the tilted car. Steps of 0.19 leave a crack of 0.01 between bricks,
  // and the remainder shuffles the turns: -8, 16 and 4 degrees from the bottom up.
  for (float x : {-0.62f, 0.62f})
    for (float z : {-1.27f, 1.27f})
      for (int brick = 0; brick < 3; ++brick)
        Turned(all, Brick(brick), {x, 0.19f * float(brick), z}, {0, 12.f * float(brick * 2 % 3) - 8, 0});
  Grass(all, {{1.15f, 0, 1.3f}, {1.1f, 0, -0.5f}, {0.6f, 0, 2.4f}, {-0.3f, 0, 2.35f}, {1.05f, 0, -1.7f}});
  return all;
}

// The living room came out, and the van never did.
Shape Sofa() {
  Shape all;
  all.Of("#C98F86").SoftBox({-1.25f, 0.02f, -1.9f}, {1.25f, 0.05f, 1.1f}, 0.01f);
  all.Of("#F0DCC0").SoftBox({-1.05f, 0.04f, -1.7f}, {1.05f, 0.06f, 0.9f}, 0.01f);
  Shape sofa;
  sofa.Of("#4FA39B").SoftBox({-1.2f, 0.18f, -0.45f}, {1.2f, 0.5f, 0.5f}, 0.1f);
  sofa.SoftBox({-1.2f, 0.3f, -0.55f}, {1.2f, 1.15f, -0.22f}, 0.14f);
  for (float x : {-1.35f, 1.05f}) sofa.SoftBox({x, 0.18f, -0.5f}, {x + 0.32f, 0.82f, 0.5f}, 0.13f);
  // Each cushion fills one unit of width less 0.02 at either end, from -0.98 to -0.02 and from
  // 0.02 to 0.98, which leaves a seam of 0.04 in the middle.
  for (float x : {-1, 0})
    sofa.Of("#66B8AE").SoftBox({x + 0.02f, 0.45f, -0.25f}, {x + 0.98f, 0.66f, 0.52f}, 0.09f);
  sofa.Of("#F5C64A").SoftBox({0.5f, 0.64f, -0.22f}, {0.98f, 1.08f, 0.02f}, 0.08f);
  sofa.Of("#F0E3CB").SoftBox({-0.75f, 0.6f, 0.05f}, {-0.3f, 0.7f, 0.6f}, 0.04f);  // a spring found its way
  all.Add(sofa, {0, 0.04f, -1.35f}, 6);
  all.Of(kDarkWood).Cylinder({1.1f, 0, -0.5f}, 0.2f, 0.05f, 10);
  all.Cylinder({1.1f, 0, -0.5f}, 0.035f, 1.9f, 6);
  Shape shade;
  shade.Of("#F7D58A").Lathe({}, std::array<Vector2, 3>{{{0.42f, 0}, {0.26f, 0.48f}, {0, 0.48f}}}, 12);
  Turned(all, shade, {1.1f, 1.72f, -0.5f}, {0, 0, -13});
  // Its front is on the side of negative z. Placed at z 1.5, it therefore looks back at the sofa,
  // which stands at z -1.35 and faces the other way.
  Shape screen;
  screen.Of(kDarkWood).SoftBox({-0.62f, 0, -0.3f}, {0.62f, 0.46f, 0.3f}, 0.04f);
  screen.Of("#B4694A").SoftBox({-0.52f, 0.46f, -0.28f}, {0.52f, 1.24f, 0.28f}, 0.09f);
  screen.Of("#55707A").SoftBox({-0.42f, 0.56f, -0.33f}, {0.24f, 1.14f, -0.2f}, 0.07f);
  screen.Of("#F5C64A");
  for (float y : {0.98f, 0.8f}) screen.Ball({0.38f, y, -0.29f}, {0.055f, 0.055f, 0.04f}, 7);
  for (float x : {-0.4f, 0.4f}) screen.Of("#8E979C").Beam({0, 1.2f, 0}, {x, 1.85f, 0}, 0.035f, 0.035f);
  all.Add(screen, {-0.15f, 0, 1.5f}, 14);
  Cardboard(all, {1.05f, 0, 0.8f}, {0.75f, 0.6f, 0.7f}, 12);
  // Its y of 0.6 is the height of the box below.
  Cardboard(all, {1.1f, 0.6f, 0.85f}, {0.58f, 0.44f, 0.52f}, -14);
  Grass(all, {{-1.2f, 0, 0.9f}, {0.75f, 0, 2.1f}, {-1.1f, 0, 2}});
  return all;
}

// Too heavy for the stairs, and in tune with the rain.
Shape Piano() {
  Shape all, piano;
  piano.Of("#7D4B3A").SoftBox({-1.2f, 0, -0.4f}, {1.2f, 1.75f, 0.22f}, 0.06f);
  piano.SoftBox({-1.2f, 0.8f, 0.1f}, {1.2f, 0.98f, 0.72f}, 0.05f);
  for (float x : {-1.16f, 0.98f}) piano.SoftBox({x, 0, 0.5f}, {x + 0.18f, 0.85f, 0.68f}, 0.03f);
  piano.Of("#96604A").SoftBox({-1.05f, 1.12f, 0.2f}, {1.05f, 1.62f, 0.26f}, 0.02f);
  piano.Of("#6B3E30").SoftBox({-1.3f, 1.73f, -0.46f}, {1.3f, 1.83f, 0.3f}, 0.03f);
  // White keys are 0.13 wide at a spacing of 0.143. A black one straddles the gap to the next,
  // except after the third and seventh of every seven, as on a real keyboard. Key 5 is left out
  // together with its black neighbour, and key 9 sticks up to 1.12.
  for (int key = 0; key < 14; ++key) {
    const float x = -1.0f + 0.143f * float(key);
    if (key == 5) continue;
    piano.Of("#FFF8EA").Box({x, 0.97f, 0.3f}, {x + 0.13f, key == 9 ? 1.12f : 1.02f, 0.7f});
    if (key % 7 != 2 && key % 7 != 6)
      piano.Of("#3B302C").Box({x + 0.09f, 1.0f, 0.3f}, {x + 0.18f, 1.07f, 0.54f});
  }
  piano.Of(kPaper).SoftBox({-0.35f, 1.08f, 0.27f}, {0.3f, 1.56f, 0.31f}, 0.01f);
  all.Add(piano, {-0.1f, 0, -0.6f}, 14);
  all.Of("#B5443A").Lathe({0.1f, 0, 0.9f},
                          std::array<Vector2, 4>{{{0.06f, 0}, {0.06f, 0.5f}, {0.38f, 0.52f}, {0.34f, 0.66f}}},
                          12);
  all.Lathe({0.1f, 0.66f, 0.9f}, std::array<Vector2, 2>{{{0.34f, 0}, {0, 0.05f}}}, 12);
  // The turns are radians, a third of a circle apart, so the three feet stand evenly around the
  // stool.
  for (float turn : {0.f, 2.09f, 4.19f})
    all.Of("#6B3E30").Beam({0.1f, 0.25f, 0.9f},
                           {0.1f + 0.34f * std::cos(turn), 0, 0.9f + 0.34f * std::sin(turn)}, 0.07f, 0.07f);
  Shape cat;  // the audience
  cat.Of("#F4812F").Ball({0, 0.2f, 0}, {0.34f, 0.22f, 0.22f}, 9);
  cat.Ball({0.32f, 0.36f, 0.06f}, {0.19f, 0.18f, 0.18f}, 9);
  for (float z : {-0.06f, 0.17f})
    cat.Lathe({0.32f, 0.48f, z}, std::array<Vector2, 2>{{{0.07f, 0}, {0, 0.15f}}}, 4);
  cat.Beam({-0.3f, 0.16f, 0}, {-0.62f, 0.02f, 0.2f}, 0.09f, 0.09f);
  // The lid of the piano ends at 1.83, which is where the cat and the plant pot stand. Both are
  // added to the scene and not to the piano, so moving or turning the piano means placing them
  // again.
  all.Add(cat, {0.35f, 1.83f, -0.6f}, 30);
  all.Add(land::PottedPlant(4, 1.1f), {-0.95f, 1.83f, -0.45f}, 0, 0.75f);
  for (int i = 0; i < 4; ++i)
    all.Of(kPaper).Box({-0.9f + 0.5f * float(i), 0.02f, 1.5f + 0.3f * float(i % 2)},
                       {-0.58f + 0.5f * float(i), 0.035f, 1.92f + 0.3f * float(i % 2)});
  Grass(all, {{-1.2f, 0, 0.1f}, {1.2f, 0, -0.2f}, {1, 0, 1.4f}, {-1, 0, 1.3f}});
  return all;
}

// The last harvest was long ago.
Shape Tractor() {
  constexpr std::string_view kRed = "#CF5544", kTin = "#5B6468";
  Shape all;
  all.Of(kRed).SoftBox({-0.42f, 0.75f, -0.1f}, {0.42f, 1.5f, 1.85f}, 0.14f);
  all.SoftBox({-0.5f, 0.6f, -1.3f}, {0.5f, 1.0f, 0.1f}, 0.08f);
  all.Of(kRust).Ball({0.42f, 1.0f, 0.9f}, {0.03f, 0.2f, 0.4f}, 9);
  all.Of(kTin).SoftBox({-0.34f, 0.85f, 1.82f}, {0.34f, 1.38f, 1.9f}, 0.03f);
  for (float x : {-0.26f, 0.26f}) all.Of("#FFE9A8").Ball({x, 1.3f, 1.92f}, {0.13f, 0.13f, 0.06f}, 8);
  all.Of(kTin).Cylinder({0.2f, 1.45f, 0.9f}, 0.07f, 0.95f, 8);
  all.Beam({0, 1.3f, -0.05f}, {0, 1.72f, -0.35f}, 0.06f, 0.06f);
  Shape steering;
  steering.Of(kRubber).Lathe(
      {}, std::array<Vector2, 4>{{{0.22f, 0}, {0.29f, 0}, {0.29f, 0.06f}, {0.22f, 0.06f}}}, 12);
  Turned(all, steering, {0, 1.72f, -0.36f}, {-35, 0, 0});
  all.Of("#E8B448").SoftBox({-0.34f, 1.15f, -1.25f}, {0.34f, 1.27f, -0.72f}, 0.05f);
  all.SoftBox({-0.34f, 1.2f, -1.36f}, {0.34f, 1.62f, -1.22f}, 0.05f);
  // The axles are 0.02 lower than the radius, so the tyres press slightly into the ground. The
  // large wheel ends at 0.85 + 0.87 = 1.72, exactly where the mudguard above it begins.
  for (float side : {-1.f, 1.f}) {
    Wheel(all, {side * 0.86f, 0.85f, -0.85f}, 0.87f, 0.42f, "#E8B448");
    Wheel(all, {side * 0.66f, 0.42f, 1.4f}, 0.44f, 0.26f, "#E8B448");
    all.Of(kRed).SoftBox({side * 0.86f - 0.26f, 1.72f, -1.4f}, {side * 0.86f + 0.26f, 1.82f, -0.3f}, 0.04f);
  }
  for (int i = 0; i < 3; ++i)  // somebody sleeps on the seat
    all.Of(i ? "#C9A15C" : "#DDB970")
        .Ball({-0.12f + 0.12f * float(i), 1.33f, -0.98f}, {0.26f, 0.09f, 0.2f}, 8);
  Shape bird;
  bird.Of("#559FCB").Ball({0, 0.16f, 0}, {0.15f, 0.17f, 0.2f}, 8);
  bird.Ball({0, 0.34f, 0.1f}, {0.12f, 0.12f, 0.12f}, 8);
  bird.Of("#F0A33C").Ball({0, 0.33f, 0.23f}, {0.035f, 0.03f, 0.07f}, 5);
  all.Add(bird, {0.02f, 1.5f, 0.4f}, 100, 1.3f);
  Grass(all, {{1.25f, 0, 0.2f},
              {0.2f, 0, 2.2f},
              {1.2f, 0, 1.5f},
              {-0.5f, 0, 2.2f},
              {0.9f, 0, -1.95f},
              {1.3f, 0, -0.9f}});
  return all;
}

// The summer went on without them.
Shape PaddlingPool() {
  Shape all;
  // Three rings of 0.17 are stacked to a rim at 0.51. Each bulges to 1.34 at half its height and
  // comes in to 1.08 at the top.
  for (int ring = 0; ring < 3; ++ring)
    all.Of(ring % 2 ? "#FFF6E6" : "#4FB3D9")
        .Lathe({0, 0.17f * float(ring), 0.5f},
               std::array<Vector2, 4>{{{1.24f, 0}, {1.34f, 0.085f}, {1.24f, 0.17f}, {1.08f, 0.17f}}}, 22);
  // The water reaches 1.12, under the lip at 1.08, so its edge is hidden from above. It rises by
  // 0.004 to 0.384 in the middle, and the leaves at 0.388 float just clear of it.
  all.Of("#7FAF86").Lathe({0, 0.38f, 0.5f}, std::array<Vector2, 2>{{{1.12f, 0}, {0, 0.004f}}}, 20);
  for (const auto& [x, z, size] : {std::tuple{-0.6f, 0.9f, 0.2f}, {0.7f, 0.1f, 0.16f}, {-0.5f, -0.2f, 0.13f}})
    all.Of("#5F9148").Lathe({x, 0.388f, z}, std::array<Vector2, 2>{{{size, 0}, {0, 0.006f}}}, 9);
  Shape bird;  // has lost some air
  bird.Of("#FF8FA8").Lathe(
      {},
      std::array<Vector2, 6>{
          {{0.26f, 0.14f}, {0.36f, 0}, {0.58f, 0}, {0.68f, 0.15f}, {0.56f, 0.3f}, {0.34f, 0.3f}}},
      18);
  // Joins the last point of the profile above to its first, which closes the inside of the
  // swimming ring.
  bird.Lathe({}, std::array<Vector2, 2>{{{0.34f, 0.3f}, {0.26f, 0.14f}}}, 18);
  const std::array<Vector3, 6> neck = {{{0, 0.2f, 0.5f},
                                        {0, 0.62f, 0.72f},
                                        {0, 1.02f, 0.66f},
                                        {0, 1.26f, 0.84f},
                                        {0, 1.2f, 1.06f},
                                        {0, 1.0f, 1.16f}}};
  // Each beam runs from one point of the neck to the next, with a ball to round the joint where it
  // starts. The fifth is the beak, thinner and brown. The ball always switches back to pink, and
  // the head added after the loop depends on that.
  for (size_t i = 1; i < neck.size(); ++i) {
    bird.Of(i == 5 ? "#4A3728" : "#FF8FA8")
        .Beam(neck[i - 1], neck[i], i == 5 ? 0.12f : 0.2f, i == 5 ? 0.12f : 0.2f);
    bird.Of("#FF8FA8").Ball(neck[i - 1], {0.11f, 0.11f, 0.11f}, 7);
  }
  bird.Ball(neck[4], {0.17f, 0.16f, 0.2f}, 9);
  Turned(all, bird, {0.1f, 0.36f, 0.45f}, {0, 65, 7});
  Shape chair;  // fell over in a storm
  for (float x : {-0.36f, 0.36f}) {
    chair.Of(kWood).Beam({x, 0, 0.6f}, {x, 1.1f, -0.5f}, 0.07f, 0.07f);
    chair.Beam({x, 0, -0.4f}, {x, 0.75f, 0.45f}, 0.07f, 0.07f);
  }
  // Five strips of 0.14 make a cloth 0.7 wide, from -0.35 to 0.35, between the frames at 0.36 on
  // either side. The first two quads are the back, the other two the seat; each is given twice
  // with its corners in opposite order so that it shows from both sides.
  for (int i = 0; i < 5; ++i) {
    chair.Of(i % 2 ? "#FFF6E6" : "#E0A43B");
    const float x = -0.35f + 0.14f * float(i);
    chair.Quad({x, 1.05f, -0.45f}, {x + 0.14f, 1.05f, -0.45f}, {x + 0.14f, 0.4f, 0.05f}, {x, 0.4f, 0.05f});
    chair.Quad({x, 0.4f, 0.05f}, {x + 0.14f, 0.4f, 0.05f}, {x + 0.14f, 1.05f, -0.45f}, {x, 1.05f, -0.45f});
    chair.Quad({x, 0.4f, 0.05f}, {x + 0.14f, 0.4f, 0.05f}, {x + 0.14f, 0.7f, 0.42f}, {x, 0.7f, 0.42f});
    chair.Quad({x, 0.7f, 0.42f}, {x + 0.14f, 0.7f, 0.42f}, {x + 0.14f, 0.4f, 0.05f}, {x, 0.4f, 0.05f});
  }
  Turned(all, chair, {0.3f, 0.38f, -1.7f}, {0, 200, 84});
  all.Of("#FF6F5E").Ball({0.95f, 0.22f, -1.1f}, {0.24f, 0.16f, 0.24f}, 10);
  Grass(all, {{1.2f, 0, -0.9f}, {-1.1f, 0, 1.9f}, {1.1f, 0, 1.9f}, {-0.7f, 0, -1.3f}});
  return all;
}

// The lift was full.
Shape MovingPile() {
  Shape all, fridge;
  fridge.Of("#F3EEDF").SoftBox({-0.5f, 0, -0.42f}, {0.5f, 1.9f, 0.38f}, 0.1f);
  fridge.Of("#C9D6D8").Box({-0.42f, 0.1f, 0.37f}, {0.42f, 1.8f, 0.39f});
  // The door starts at x 0, its hinge, so turning it about y swings it open from the left edge of
  // the fridge. It is added to the fridge before that is turned, and keeps its place on it.
  Shape leaf;
  leaf.Of("#F3EEDF").SoftBox({0, 0.06f, -0.06f}, {0.98f, 1.86f, 0.08f}, 0.05f);
  leaf.Of("#8E979C").SoftBox({0.82f, 0.9f, 0.08f}, {0.9f, 1.4f, 0.16f}, 0.03f);
  for (const auto& [x, y, color] :
       {std::tuple{0.3f, 1.5f, "#EE5A4A"}, {0.5f, 1.3f, "#2E9FF0"}, {0.26f, 1.16f, "#FFCB3D"}})
    leaf.Of(color).Ball({x, y, 0.08f}, {0.08f, 0.08f, 0.04f}, 7);
  Turned(fridge, leaf, {-0.5f, 0, 0.4f}, {0, -38, 0});
  for (float y : {0.6f, 1.15f}) fridge.Of("#A9B8BC").Box({-0.42f, y, 0.3f}, {0.42f, y + 0.04f, 0.42f});
  fridge.Of("#7FA650").Ball({0.15f, 0.76f, 0.38f}, {0.14f, 0.11f, 0.06f}, 7);  // better not to ask
  all.Add(fridge, {0.35f, 0, -1.5f}, 18);
  Shape bed = furniture::OldMattress();
  Turned(all, bed, {-0.95f, 1, -1.3f}, {90, 0, 12});
  Cardboard(all, {0.55f, 0, 0.1f}, {0.95f, 0.7f, 0.85f}, 8);
  // The y values of this box and of the plant below, 0.7 and 0.55, are the heights of the boxes
  // they stand on. A change of either box has to be repeated there.
  Cardboard(all, {0.6f, 0.7f, 0.12f}, {0.7f, 0.55f, 0.62f}, -12);
  Cardboard(all, {-0.45f, 0, 0.35f}, {0.78f, 0.55f, 0.75f}, 24);
  all.Add(land::PottedPlant(2, 1.2f), {-0.45f, 0.55f, 0.35f}, 0, 0.9f);
  Turned(all, Bicycle(), {1.15f, 0, 0.1f}, {0, 4, 15});
  Grass(all, {{-1.1f, 0, 0.9f}, {0.1f, 0, 1.3f}, {1.2f, 0, 1.2f}});
  return all;
}

// Whoever stays long enough in the desert takes root.
Shape CactusTruck() {
  constexpr std::string_view kPaint = "#6FB3AC";
  Shape all, truck;
  truck.Of(kPaint).SoftBox({-0.92f, 0.45f, -2.2f}, {0.92f, 1.05f, 2.1f}, 0.16f);
  truck.SoftBox({-0.86f, 0.9f, -0.35f}, {0.86f, 1.95f, 0.95f}, 0.22f);
  truck.Of("#55747C").SoftBox({-0.72f, 1.2f, 0.86f}, {0.72f, 1.75f, 0.99f}, 0.05f);
  for (float side : {-1.f, 1.f}) {
    truck.Of("#55747C").SoftBox({side * 0.86f - 0.03f, 1.2f, -0.12f}, {side * 0.86f + 0.03f, 1.74f, 0.74f},
                                0.02f);
    truck.Of(kPaint).SoftBox({side * 0.84f - 0.08f, 1.0f, -2.2f}, {side * 0.84f + 0.08f, 1.38f, -0.35f},
                             0.05f);
    truck.Of("#FFE9A8").Ball({side * 0.6f, 0.82f, 2.1f}, {0.17f, 0.17f, 0.07f}, 8);
    truck.Of(kRust).Ball({side * 0.92f, 0.72f, 0.9f}, {0.03f, 0.18f, 0.4f}, 9);
    truck.Ball({side * 0.92f, 1.1f, -1.5f}, {0.03f, 0.16f, 0.3f}, 9);
    Wheel(truck, {side * 0.86f, 0.42f, 1.35f}, 0.43f, 0.26f);
    Wheel(truck, {side * 0.86f, 0.42f, -1.35f}, 0.43f, 0.26f);
  }
  truck.Of(kPaint).SoftBox({-0.84f, 1.0f, -2.24f}, {0.84f, 1.38f, -2.08f}, 0.05f);
  truck.Of("#D9B98A").Box({-0.78f, 1.0f, -2.1f}, {0.78f, 1.25f, -0.35f});
  truck.Of("#F1ECE2").SoftBox({-0.95f, 0.42f, 2.05f}, {0.95f, 0.64f, 2.22f}, 0.05f);
  // Only the truck sinks and leans. The plants are added to the scene afterwards and grow straight
  // up.
  Turned(all, truck, {0, -0.05f, 0}, {2, 0, -3});
  all.Add(land::Tree("cactus", 3), {0.1f, 1.1f, -1.0f}, 60, 0.55f);
  // The middle is 0.8 of the radius above 1.2, so the ball dips into the sand, whose top is at
  // 1.25 before the lean. For 0.3 it reaches from 1.14 to 1.74, and the flower at 1.2 + 0.54 sits
  // right on its top.
  for (const auto& [x, z, size] : {std::tuple{-0.5f, -1.6f, 0.3f}, {0.45f, -1.7f, 0.24f}}) {
    all.Of("#7FAE8E").Ball({x, 1.2f + size * 0.8f, z}, {size, size, size}, 10);
    all.Of("#FF8FA8").Ball({x, 1.2f + size * 1.8f, z}, {0.1f, 0.08f, 0.1f}, 7);
  }
  Grass(all, {{1.2f, 0, 0.4f}, {1.15f, 0, -1.9f}, {0.2f, 0, 2.5f}});
  return all;
}

// The parade went home without it.
Shape FestivalCart() {
  Shape all;
  constexpr std::string_view kLacquer = "#B5443A";
  all.Of(kDarkWood).SoftBox({-0.8f, 0.72f, -1.3f}, {0.8f, 0.88f, 0.9f}, 0.03f);
  for (float side : {-1.f, 1.f}) {
    all.Of(kLacquer).SoftBox({side * 0.76f - 0.05f, 0.88f, -1.3f}, {side * 0.76f + 0.05f, 1.2f, 0.9f}, 0.03f);
    all.Of(kDarkWood).Beam({side * 0.5f, 0.78f, 0.8f}, {side * 0.5f, 0.06f, 2.5f}, 0.09f, 0.09f);
    Wheel(all, {side * 0.95f, 0.62f, -0.2f}, 0.63f, 0.16f, "#C79A66");
    for (float z : {-1.2f, 0.8f})
      all.Of(kLacquer).Box({side * 0.72f - 0.05f, 0.9f, z - 0.05f}, {side * 0.72f + 0.05f, 2.3f, z + 0.05f});
  }
  all.Of(kDarkWood).Beam({-0.55f, 0.1f, 2.42f}, {0.55f, 0.1f, 2.42f}, 0.08f, 0.08f);
  // The roof is made with its eaves at height 0 so that it tilts about that level, and is then
  // lifted to 2.28. The posts end at 2.3 and run a little way into it. Its area repeats the
  // outline of the cart's floor.
  Shape roof;
  GableRoof(roof, roof,
            {.area = {-0.8f, -1.3f, 0.8f, 0.9f},
             .eave = 0,
             .rise = 0.5f,
             .alongX = false,
             .overhang = 0.25f,
             .gableOverhang = 0.2f,
             .gable = "#F0E3CB",
             .trim = kDarkWood,
             .material = "#5C7A94"});
  Turned(all, roof, {0, 2.28f, 0}, {0, 0, 3});
  for (const auto& [x, z, drop] :
       {std::tuple{0.9f, 0.95f, 0.f}, {0.92f, -0.2f, 0.12f}, {0.3f, 1.08f, 0.3f}}) {
    all.Of("#FF8A5C").Ball({x, 1.9f - drop, z}, {0.17f, 0.21f, 0.17f}, 10);
    all.Of("#4A3728").Cylinder({x, 2.08f - drop, z}, 0.08f, 0.05f, 8);
  }
  all.Of("#D9402F").Ball({0, 1.2f, -0.3f}, {0.4f, 0.42f, 0.38f}, 14);  // still waits for its second eye
  all.Of("#FFF6E6").Ball({0.12f, 1.28f, -0.08f}, {0.28f, 0.22f, 0.2f}, 12);
  all.Of("#33231E").Ball({0.26f, 1.32f, 0.09f}, {0.05f, 0.06f, 0.04f}, 7);
  Shape drum;
  drum.Of("#F0E3CB").Cylinder({}, 0.34f, 0.5f, 14);
  drum.Of(kLacquer).Lathe(
      {0, 0.06f, 0}, std::array<Vector2, 4>{{{0.34f, 0}, {0.42f, 0.12f}, {0.42f, 0.26f}, {0.34f, 0.38f}}},
      14);
  // Tipped by 90 degrees about z, the drum lies on its side. Its middle is 0.4 high and its widest
  // radius 0.42, so it rests on the ground.
  Turned(all, drum, {0.6f, 0.4f, 1.6f}, {0, 20, 90});
  Grass(all, {{1.2f, 0, 0.8f}, {1.2f, 0, -1}, {-0.3f, 0, 1.5f}});
  return all;
}

// Each goes on in two or three thinner ones, crooked as old wood is.
void Limb(Shape& tree, const Vector3& from, const Vector3& way, float thick, unsigned seed) {
  // Draws one limb as three tapering pieces with six sides and then calls itself for the twigs at
  // its end. The length of way is the length of the limb before it bends. For a tree 8 tall the
  // trunk starts at 0.44 and bears three limbs of 0.19, each of these two of 0.08, and those end
  // at 0.013, below the thinnest: ten limbs in all.
  constexpr int sides = 6, bends = 3;
  constexpr float thinnest = 0.06f;
  // Turns a draw from 0 to 1 into one from -1 to 1. The same seed and kind give the same answer,
  // so the kinds used here, 1 to 3, 5 to 7, 9 to 11 and 13, must not overlap, or the bends would
  // move together.
  auto Luck = [&](unsigned kind) { return 2 * Noise::Random(seed, kind) - 1; };
  const auto Ring = [](const Vector3& at, const Vector3& along, float radius, int side) {
    // Builds two directions at right angles to the limb from a fixed helper vector, which must not
    // be parallel to it. With no chance involved, the same middle, direction and radius always
    // give the same points. The angle may run on to side 6, which falls back on side 0.
    const Vector3 across = along.Cross(Vector3{0.3f, 0.2f, 1}).Normalized(),
                  other = along.Cross(across).Normalized();
    const float angle = 6.2832f * float(side) / sides;
    return at + across * (radius * std::cos(angle)) + other * (radius * std::sin(angle));
  };
  Vector3 at = from, along = way;
  float radius = thick;
  for (unsigned bend = 0; bend < bends; ++bend) {
    // Keeps the end of the previous piece, so that this one begins with the very same ring and no
    // crack opens at the bend.
    const Vector3 last = at, before = along;
    const float wider = radius;
    at = at + along / bends;
    along = along + Vector3{Luck(bend + 1), 0.25f * Luck(bend + 5), Luck(bend + 9)} * (0.22f * way.Length());
    // Three steps of 0.84 leave 0.59 of the thickness, three of 0.55 only 0.17. Limbs thinner than
    // 0.1 thus run out to a point and fall below the limit that ends the recursion.
    radius *= thick < 0.1f ? 0.55f : 0.84f;
    for (int side = 0; side < sides; ++side) {
      // The middle of the edge minus the middle of the ring points away from the wood, which tells
      // FaceToward which side is the outside.
      const Vector3 a = Ring(last, before, wider, side), b = Ring(last, before, wider, side + 1);
      FaceToward(tree, {a, b, Ring(at, along, radius, side + 1), Ring(at, along, radius, side)},
                 (a + b) * 0.5f - last);
    }
  }
  if (radius < thinnest) return;
  const int twigs = thick > 0.25f ? 3 : 2;
  // The twigs are spread evenly round a circle that starts at a random angle, and each is 0.72 as
  // long as its parent.
  const float length = 0.72f * way.Length(), turn = 3.1416f * Luck(13);
  for (int twig = 0; twig < twigs; ++twig) {
    const float angle = turn + 6.2832f * float(twig) / float(twigs);
    const Vector3 out{std::cos(angle), 0.35f, std::sin(angle)};
    // Numbers the twigs as in a tree with seven children to a node: seed 5 leads to 36, 37 and 38.
    // With at most three twigs no two limbs share a seed, so none repeats the bends of another.
    Limb(tree, at, (along.Normalized() + out * 0.85f).Normalized() * length, 0.72f * radius,
         7 * seed + unsigned(twig) + 1);
  }
}

// The origin is at the feet, which reach 0.06 below it, so a crow placed on a point of a branch
// stands slightly in the wood.
Shape Crow() {
  constexpr std::string_view kFeathers = "#3E4352";
  Shape crow;
  crow.Of(kFeathers).Ball({0, 0.24f, 0}, {0.17f, 0.18f, 0.28f}, 9);
  crow.Ball({0, 0.48f, 0.17f}, {0.14f, 0.14f, 0.15f}, 9);
  crow.Beam({0, 0.2f, -0.2f}, {0, 0.06f, -0.55f}, 0.16f, 0.05f);
  crow.Of("#E9A23B").Lathe({0, 0.4f, 0.34f}, std::array<Vector2, 2>{{{0.06f, 0}, {0, 0.12f}}}, 5);
  crow.Beam({0, 0.46f, 0.26f}, {0, 0.42f, 0.46f}, 0.07f, 0.06f);
  for (float x : {-0.11f, 0.11f}) crow.Of("#FFF6E6").Ball({x, 0.52f, 0.24f}, {0.04f, 0.045f, 0.04f}, 6);
  for (float x : {-0.06f, 0.06f}) crow.Of("#E9A23B").Beam({x, 0.1f, 0}, {x, -0.06f, 0.03f}, 0.04f, 0.04f);
  return crow;
}

}  // namespace

// Grows from the origin, with thickness and length in proportion to the height asked for. The
// normals are smoothed before the crow is added, so they are worked out from the wood alone.
Shape BareTree(float tall) {
  Shape tree;
  tree.Of("#75655F");
  Limb(tree, {}, {0.1f * tall, 0.36f * tall, 0}, 0.055f * tall, 5);
  SmoothNormals(tree, 80);
  const std::vector<Vertex>& corners = tree.parts[0].corners;
  // Finds the highest corner, the perch for the crow. The position is copied before Add changes
  // the tree, since corners refers into it. Limb always draws at least one limb, so the search
  // never runs over an empty list.
  const Vector3 top =
      std::ranges::max_element(corners, {}, [](const Vertex& at) { return at.position.y; })->position;
  tree.Add(Crow(), top, 70, 1.4f);
  return tree;
}

// Looks up the builder by the exact name and makes a new Shape on each call. An unknown name
// throws instead of giving an empty garden, so a new house style needs its entry in the table. The
// keys are views of string literals and stay valid for the whole run.
Shape LeftBehind(std::string_view houseStyle) {
  static const std::map<std::string_view, Shape (*)()> stories = {
      {"craftsman", Boat},   {"ranch", OldCar},      {"colonial", Sofa},
      {"victorian", Piano},  {"farmhouse", Tractor}, {"modern", PaddlingPool},
      {"condo", MovingPile}, {"adobe", CactusTruck}, {"machiya", FestivalCart}};
  const auto found = stories.find(houseStyle);
  if (found == stories.end())
    throw std::runtime_error("the house style " + std::string(houseStyle) + " needs a line in LeftBehind");
  return found->second();
}

// Both states share the sand and the frame in different colours. A forgotten pit gets a tipped
// bucket and grass and returns early; the other goes on to the upright bucket, the castle and its
// flag.
Shape Sandpit(bool isForgotten) {
  constexpr float half = 1.25f;
  Shape pit;
  pit.Of(isForgotten ? "#D9C79C" : "#F5DDA4").Box({-half, 0, -half}, {half, 0.14f, half});
  // The two pairs of boards overlap at the corners, so their tops are at different heights, 0.28
  // and 0.26, and do not lie in one plane.
  for (float side : {-half, half}) {
    pit.Of(isForgotten ? "#A5886A" : "#FF8A72")
        .SoftBox({side - 0.11f, 0, -half - 0.1f}, {side + 0.11f, 0.28f, half + 0.1f}, 0.04f);
    pit.Of(isForgotten ? "#8F7257" : "#FFCB3D")
        .SoftBox({-half, 0, side - 0.11f}, {half, 0.26f, side + 0.11f}, 0.04f);
  }
  Shape bucket;
  bucket.Of(isForgotten ? "#7FA3AE" : "#2E9FF0")
      .Lathe({}, std::array<Vector2, 3>{{{0.15f, 0}, {0.22f, 0.34f}, {0, 0.3f}}}, 10);
  if (isForgotten) {
    Turned(pit, bucket, {0.5f, 0.3f, 0.4f}, {0, 30, 80});
    Grass(pit, {{-0.6f, 0.1f, 0.3f}, {0.1f, 0.1f, -0.6f}, {0.9f, 0.1f, -0.8f}});
    return pit;
  }
  pit.Add(bucket, {0.75f, 0.14f, 0.6f});
  // Each tower stands on the sand at 0.14 and carries its cone at 0.14 + high. The tallest ends at
  // 0.14 + 0.75 + 0.3 = 1.19, so the flagpole below, which starts at 1.1, is stuck in its tip.
  for (const auto& [x, z, high] :
       {std::tuple{-0.45f, -0.45f, 0.5f}, {0.25f, -0.45f, 0.5f}, {-0.1f, -0.15f, 0.75f}}) {
    pit.Of("#EBCB86").Lathe({x, 0.14f, z}, std::array<Vector2, 3>{{{0.28f, 0}, {0.22f, high}, {0, high}}},
                            10);
    pit.Of("#F5DDA4").Lathe({x, 0.14f + high, z}, std::array<Vector2, 2>{{{0.25f, 0}, {0, 0.3f}}}, 10);
  }
  pit.Of("#EE5A4A").Beam({-0.1f, 1.1f, -0.15f}, {-0.1f, 1.5f, -0.15f}, 0.03f, 0.03f);
  pit.Box({-0.1f, 1.3f, -0.16f}, {0.22f, 1.5f, -0.14f});
  return pit;
}

// The drum is smoothed on its own before it joins the post, whose edges are left as they are. It
// is lathed upright and tipped about x to lie along z; its lowest point, 1.22 - 0.24 = 0.98, hides
// the end of the post at 1.05. The flag starts at x 0.24, right at its side.
Shape LetterBox() {
  Shape box;
  box.Of("#9A7B5C").Box({-0.06f, 0, -0.06f}, {0.06f, 1.05f, 0.06f});
  Shape drum;
  drum.Of("#F47D6C").Lathe(
      {},
      std::array<Vector2, 6>{
          {{0, -0.4f}, {0.17f, -0.37f}, {0.24f, -0.28f}, {0.24f, 0.28f}, {0.17f, 0.37f}, {0, 0.4f}}},
      18);
  SmoothNormals(drum, 60);
  Turned(box, drum, {0, 1.22f, 0}, {90, 0, 0});
  box.Of("#FFCB3D").Box({0.24f, 1.14f, 0.1f}, {0.29f, 1.56f, 0.2f});
  return box;
}

Shape Bicycle() {
  Shape bicycle;
  for (float z : {-0.62f, 0.62f}) {
    for (int i = 0; i < 12; ++i) {
      const float a = 0.5236f * float(i), b = a + 0.5236f;
      bicycle.Of(kRubber).Beam({0, 0.42f + 0.4f * std::cos(a), z + 0.4f * std::sin(a)},
                               {0, 0.42f + 0.4f * std::cos(b), z + 0.4f * std::sin(b)}, 0.06f, 0.06f);
    }
    bicycle.Of("#D2DCE4").Ball({0, 0.42f, z}, {0.06f, 0.09f, 0.09f}, 6);
  }
  const Vector3 pedals{0, 0.4f, -0.05f}, seat{0, 0.95f, -0.25f}, head{0, 0.95f, 0.42f};
  bicycle.Of("#2F9E96");
  // The first three tubes form the triangle of the frame, and the last two join it to the hubs,
  // whose places must match the wheels above.
  for (const auto& [from, to] : {std::pair{pedals, seat},
                                 {seat, head},
                                 {head, pedals},
                                 {pedals, Vector3{0, 0.42f, -0.62f}},
                                 {head, Vector3{0, 0.42f, 0.62f}}})
    bicycle.Beam(from, to, 0.07f, 0.07f);
  bicycle.Of(kDarkWood).SoftBox({-0.09f, 0.98f, -0.42f}, {0.09f, 1.06f, -0.12f}, 0.03f);
  bicycle.Beam({-0.28f, 1.12f, 0.36f}, {0.28f, 1.12f, 0.36f}, 0.055f, 0.055f);
  return bicycle;
}

// Builds the fence along x around its middle, in sections of 3.1 with the last cut to fit. For a
// length of 8 they start at -4, -0.9 and 2.2, and the last is 1.8 long. A length of 0 or less
// gives an empty Shape.
Shape OldPickets(float length) {
  constexpr float section = 3.1f, half = 0.14f, apart = 0.62f, high = 0.95f;
  // How far each section has tipped about its foot. The list is used in turn, so the sixth section
  // leans like the first.
  constexpr std::array<float, 5> falls = {-9, -84, -30, 8, -86};  // degrees
  Shape fence;
  for (size_t i = 0; float(i) * section < length; ++i) {
    const float from = float(i) * section - length / 2, long_ = std::min(section, length / 2 - from);
    Shape panel;
    for (float y : {0.25f, 0.65f})
      panel.Of("#C9BBA3").Beam({0.1f, y, 0}, {long_ - 0.1f, y - (i % 2 ? 0.06f : 0), 0}, 0.06f, 0.09f);
    // A full section has five pickets, with middles from 0.28 to 2.76. Numbering them by 7 for
    // each section keeps the numbers apart; longer sections with more than seven pickets would
    // begin to share them.
    for (unsigned picket = 0; half + float(picket) * apart < long_ - half; ++picket) {
      const unsigned number = unsigned(i) * 7 + picket;
      // One draw settles a picket's fate: below 0.12 it is missing, above 0.7 it leans by up to
      // 0.105 either way, and otherwise by 0.02. A missing one still uses up its number, so its
      // neighbours do not change.
      const float chance = Noise::Random(number, 7), lean = chance > 0.7f ? 0.7f * (chance - 0.85f) : 0.02f,
                  x = 2 * half + float(picket) * apart, top = high - 0.14f * Noise::Random(number, 8);
      if (chance < 0.12f) continue;
      panel.Of(number % 3 ? "#E9DFCB" : "#CFC2AA");
      // A picket is a flat outline with a pointed top, added once for each side. The lean shifts
      // its upper three corners and leaves the foot in place.
      for (float side : {-1.f, 1.f})
        FaceToward(panel,
                   {{x - half, 0, 0.07f},
                    {x + half, 0, 0.07f},
                    {x + half + lean, top - 0.12f, 0.07f},
                    {x + lean, top, 0.07f},
                    {x - half + lean, top - 0.12f, 0.07f}},
                   {0, 0, side});
    }
    Turned(fence, panel, {from, 0.04f, 0}, {falls[i % falls.size()], 0, 0});
  }
  // Comes last because tipping a panel turns its normals with it, and each section would otherwise
  // be lit according to how far it has fallen.
  for (Part& part : fence.parts)
    for (Vertex& corner : part.corners) corner.normal = Vector3::Up();  // lit from all sides, as the new one
  return fence;
}

}  // namespace content::houses
