/*
 * Puts homes together from simple pieces: walls, boxes, roofs, windows, doors and flues are
 * appended to the Shape passed in as home. Textured pieces are drawn into a Shape of their own,
 * painted there and then added, so the paint can't reach parts of the same material that the home
 * already has. Plain pieces use their colour as the material and skip the paint. Windows are drawn
 * around the origin, looking along +z, and then turned and moved into place; doors have no turn
 * and fit a wall that looks to +z.
 */
#include "contentbuilder/art/homes/Parts.h"

#include "contentbuilder/art/homes/Homes.h"

namespace content::homes {

// Goes round the list, so number 7 with six colours takes index 1. The list must not be empty. It
// may be a temporary, as the returned view points at the characters and not into the vector.
std::string_view Pick(const Colors& colors, int number) {
  return colors[size_t(number) % colors.size()];
}

namespace {

// Overwrites the colour of every corner in the parts of that material. The colour must be one that
// Color::Parse accepts, since its result is used unchecked.
void Paint(Shape& shape, std::string_view material, std::string_view color) {
  constexpr float lighter = 1.13f;  // joints and grain make it darker
  if (material == kPlain) return;
  for (Part& part : shape.parts)
    if (part.material == material)
      for (Vertex& corner : part.corners)
        corner.color = *Color::Parse(color) * Color{lighter, lighter, lighter, 1};
}

}  // namespace

void Colored(Shape& home, std::string_view material, std::string_view color,
             const std::function<void(Shape&)>& draw) {
  Shape part;
  draw(part.Of(material));
  Paint(part, material, color);
  home.Add(part);
}

void Walls(Shape& home, std::string_view material, std::string_view color, const Vector3& low,
           const Vector3& high) {
  Colored(home, material, color, [&](Shape& s) {
    // The colour becomes the material here, because Paint leaves kPlain alone.
    if (material == kPlain) s.Of(color);
    // Both low coordinates must be the smaller ones, or the faces would look into the house.
    for (const float x : {low.x, high.x})
      FaceToward(s, {{x, low.y, low.z}, {x, low.y, high.z}, {x, high.y, high.z}, {x, high.y, low.z}},
                 {x == low.x ? -1.f : 1.f, 0, 0});
    for (const float z : {low.z, high.z})
      FaceToward(s, {{low.x, low.y, z}, {high.x, low.y, z}, {high.x, high.y, z}, {low.x, high.y, z}},
                 {0, 0, z == low.z ? -1.f : 1.f});
  });
}

void Box(Shape& home, std::string_view color, const Vector3& low, const Vector3& high) {
  Walls(home, kPlain, color, low, high);
  FaceToward(
      home.Of(color),
      {{low.x, high.y, low.z}, {high.x, high.y, low.z}, {high.x, high.y, high.z}, {low.x, high.y, high.z}},
      Vector3::Up());
}

void AddRoof(Shape& home, const Cover& cover, Roof roof) {
  Shape roofing, gables;
  roof.material = cover.tiles;
  // A plain gable takes its colour as material, like plain walls do; Paint then returns early for
  // it.
  roof.gable = cover.wall == kPlain ? cover.wallColor : cover.wall;
  roof.isHipped ? HipRoof(roofing, roof) : GableRoof(roofing, gables, roof);
  Paint(roofing, cover.tiles, cover.color);
  Paint(gables, cover.wall, cover.wallColor);
  home.Add(roofing);
  home.Add(gables);
}

void AddCurvedRoof(Shape& home, std::string_view color, std::string_view trim, const Area& area, float eave,
                   float rise, float overhang) {
  Shape roof;
  CurvedRoof(
      roof,
      {.area = area, .eave = eave, .rise = rise, .overhang = overhang, .trim = trim, .material = kHomeTiles},
      true);
  Paint(roof, kHomeTiles, color);
  home.Add(roof);
}

void Glaze(Shape& home, const Vector3& at, float turn, const Sash& sash, bool isFar) {
  Shape window;
  const Opening opening{sash.wide, sash.high, 0};
  if (isFar) {
    Pane(window, {-sash.wide / 2, 0}, {sash.wide / 2, sash.high}, 0.04f);
    // The rim lies 0.02 behind the pane and reaches 0.17 past it, so its edge shows as a flat
    // frame.
    const float rim = 0.17f, half = sash.wide / 2 + rim;
    FaceToward(window.Of(sash.frame),
               {{-half, -rim, 0.02f},
                {half, -rim, 0.02f},
                {half, sash.high + rim, 0.02f},
                {-half, sash.high + rim, 0.02f}},
               {0, 0, 1});
  } else {
    Window(window, opening, sash.frame, true);
  }
  if (!sash.shutters.empty()) Shutters(window, opening, sash.shutters, true);
  home.Add(window, at, turn);
}

void GlazeRow(Shape& home, const Vector3& middle, float turn, float length, int count, const Sash& sash,
              bool isFar, int without) {
  const engine::Quaternion way = engine::Quaternion::FromEuler({0, turn, 0});
  // Windows sit in the middle of equal shares: length 12 and count 3 give -4, 0 and 4. Leaving one
  // out doesn't move the others.
  for (int i = 0; i < count; ++i)
    if (i != without)
      Glaze(home, middle + way * Vector3{length * ((float(i) + 0.5f) / float(count) - 0.5f), 0, 0}, turn,
            sash, isFar);
}

namespace {

// On a wall that looks to the front.
void Board(Shape& home, const Vector3& foot, float half, float high, float lift, std::string_view color) {
  const float z = foot.z + lift;
  FaceToward(home.Of(color),
             {{foot.x - half, foot.y, z},
              {foot.x + half, foot.y, z},
              {foot.x + half, foot.y + high, z},
              {foot.x - half, foot.y + high, z}},
             {0, 0, 1});
}

}  // namespace

void Door(Shape& home, const Vector3& foot, std::string_view color, bool isFar, std::string_view frame) {
  constexpr float high = 2.2f;
  if (isFar) {
    Board(home, foot, 0.85f, high + 0.28f, 0.03f, frame);
    Board(home, foot, 0.6f, high, 0.05f, color);
    return;
  }
  Box(home, frame, foot + Vector3{-0.85f, 0, 0}, foot + Vector3{0.85f, high + 0.28f, 0.1f});
  Box(home, color, foot + Vector3{-0.6f, 0, 0}, foot + Vector3{0.6f, high, 0.16f});
}

void Flue(Shape& home, const Vector3& foot, float high, bool isFar, std::string_view color, int pots) {
  // Two pots make the stack 1.6 wide, with the pots at -0.3 and 0.3.
  Box(home, color, foot + Vector3{-0.3f - 0.25f * float(pots), 0, -0.5f},
      foot + Vector3{0.3f + 0.25f * float(pots), high, 0.5f});
  for (int i = 0; i < pots && !isFar; ++i) {
    const float x = 0.6f * (float(i) - float(pots - 1) / 2);
    Box(home, "#F0AC7C", foot + Vector3{x - 0.18f, high, -0.18f},
        foot + Vector3{x + 0.18f, high + 0.5f, 0.18f});
  }
}

}  // namespace content::homes
