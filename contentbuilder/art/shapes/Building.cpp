/*
 * Appends the pieces of houses to a shape that the caller owns: faces, boards, windows, shutters,
 * masonry, posts, railings and steps. Of chooses the material for what is added next, so its place
 * among the calls matters. Flat faces mostly pass through FaceToward, which settles their winding,
 * while pictures keep a fixed corner order. Where a function takes far, it draws a cheaper form
 * with fewer faces for the same measurements.
 */
#include "contentbuilder/art/shapes/Building.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content {

// The first three corners give the normal, so they must exist and not lie on one line. The corners
// are a copy because they may be reversed: a unit square listed from its lower left to the lower
// right and upper right gives (0, 0, -1), and is turned round when it should look towards +z.
void FaceToward(Shape& shape, std::vector<Vector3> corners, const Vector3& direction) {
  Vector3 normal = (corners[2] - corners[0]).Cross(corners[1] - corners[0]);
  if (normal.Dot(direction) < 0) std::reverse(corners.begin(), corners.end());
  shape.Face(corners);
}

void FrontFace(Shape& shape, const Vector2& low, const Vector2& high, float z) {
  FaceToward(shape, {{low.x, low.y, z}, {high.x, low.y, z}, {high.x, high.y, z}, {low.x, high.y, z}},
             Vector3::Forward());
}

// Corners go from the upper left to the right and down. This order also decides how the picture
// lies, so it does not pass through FaceToward, which could reverse it.
void FrontPicture(Shape& shape, const Vector2& low, const Vector2& high, float z) {
  shape.PictureQuad({low.x, high.y, z}, {high.x, high.y, z}, {high.x, low.y, z}, {low.x, low.y, z});
}

// The same order as on a wall, with the back edge as the picture's upper one.
void FloorPicture(Shape& shape, const Vector2& back, const Vector2& front, float y) {
  shape.PictureQuad({back.x, y, back.y}, {front.x, y, back.y}, {front.x, y, front.y}, {back.x, y, front.y});
}

// Needs three corners or more. The sides stand straight down from the outline, whichever way it
// runs round.
void Slab(Shape& shape, std::vector<Vector3> top, float thickness, std::string_view material,
          std::string_view edge) {
  const Vector3 down{0, -thickness, 0};
  Vector3 middle;
  for (const Vector3& corner : top) middle += corner / float(top.size());
  shape.Of(material);
  FaceToward(shape, top, Vector3::Up());
  shape.Of(edge);
  std::vector<Vector3> bottom;
  for (const Vector3& corner : top) bottom.push_back(corner + down);
  FaceToward(shape, bottom, down);
  for (size_t i = 0; i < top.size(); ++i) {
    const Vector3 &a = top[i], &b = top[(i + 1) % top.size()];
    // A side looks from the mean of the corners towards its own midpoint. On a board from -1 to 1,
    // the edge at x = 1 has its midpoint there and so looks towards +x. This holds while each side
    // faces away from the mean.
    FaceToward(shape, {a, b, b + down, a + down}, (a + b) * 0.5f - middle);
  }
}

namespace {

void LayFlat(Shape& shape, const Area& a, float height) {
  FaceToward(shape,
             {{a.left, height, a.back},
              {a.left, height, a.front},
              {a.right, height, a.front},
              {a.right, height, a.back}},
             Vector3::Up());
}

}  // namespace

void Plate(Shape& shape, const Area& area, float height, std::string_view color) {
  LayFlat(shape.Of(color), area, height);
}

void Plate(Shape& shape, const Area& area, float height, const Color& color) {
  LayFlat(shape.Of(color), area, height);
}

// The picture reaches 0.13 beyond the piece on each side, so a width of 1 gets a shade of 1.26. It
// is lifted by 0.034 above the foot.
void FootShade(Shape& shape, const Vector3& foot, float width, float depth) {
  constexpr float around = 0.13f, overRugs = 0.034f;
  const float x = width / 2 + around, z = depth / 2 + around, y = foot.y + overRugs;
  FloorPicture(shape.Of("art/soft_shadow"), {foot.x - x, foot.z - z}, {foot.x + x, foot.z + z}, y);
}

// Short walls get one window that widens with the wall; its panes come from a whole division, so
// lengths 4 and 5 get two and 6 and 7 get three. From 8 on there are two windows, at 2.35 to each
// side of the middle for a length of 10.
std::vector<Opening> WindowsIn(int length) {
  if (length < 4) return {{1.0f, 1.35f, 0.85f, 1}};
  if (length < 8) return {{length == 4 ? 1.3f : length == 5 ? 1.7f : 2.0f, 1.4f, 0.85f, 2 + length / 6}};
  const float away = float(length) * 0.235f;
  return {{1.5f, 1.4f, 0.85f, 2, -away}, {1.5f, 1.4f, 0.85f, 2, away}};
}

std::vector<Opening> WindowsBesideDoor(int length) {
  if (length < 5) return {};
  // The middle between the door's edge with 0.25 to spare and the wall's end. For a length of 6
  // that is (0.8 + 3) / 2 = 1.9, so a window 1 wide spans 1.4 to 2.4.
  float away = (kDoorWidth / 2 + 0.25f + float(length) / 2) / 2, width = length < 8 ? 1.0f : 1.4f;
  return {{width, 1.4f, 0.85f, length < 8 ? 1 : 2, -away}, {width, 1.4f, 0.85f, length < 8 ? 1 : 2, away}};
}

// Darker towards its lower edge, as the sky is that it mirrors.
void Pane(Shape& shape, const Vector2& low, const Vector2& high, float z) {
  constexpr GlassTones glass;
  // Drawn apart from the caller's shape, so that parts[0] holds this pane alone and the
  // recolouring below touches no other corners.
  Shape pane;
  pane.Of(glass.low);
  FrontFace(pane, low, high, z);
  // Comparing floats exactly works here because FrontFace hands high.y on unchanged.
  for (Vertex& corner : pane.parts[0].corners)
    if (corner.position.y == high.y) corner.color = Color::Parse(glass.high).value_or(Color{});
  shape.Add(pane);
}

// Drawn around x = 0, without regard to o.at, which is for whoever places the window. Depths are
// layered from the wall: glass at 0.03, bars before it and, from near, a frame up to 0.17 deep.
void Window(Shape& shape, const Opening& o, std::string_view frame, bool far) {
  float half = o.width / 2, low = o.sill, high = o.sill + o.height;
  float middle = (low + high) / 2;
  Pane(shape, {-half, low}, {half, high}, 0.03f);
  shape.Of(frame);
  const float wide = far ? 0.15f : 0.19f;
  if (far) {  // a light rim behind the glass, and bars before it
    constexpr float thin = 0.055f, before = 0.045f;
    FrontFace(shape, {-half - wide, low - wide}, {half + wide, high + wide}, 0.02f);
    FrontFace(shape, {-half, middle - thin}, {half, middle + thin}, before);
    // Windows up to 0.7 wide go without the upright bar.
    if (o.width > 0.7f) FrontFace(shape, {-thin, low}, {thin, high}, before);
    return;
  }
  constexpr float deep = 0.17f, soft = 0.05f, bar = 0.05f;
  shape.SoftBox({-half - wide, low, 0}, {-half, high, deep}, soft);
  shape.SoftBox({half, low, 0}, {half + wide, high, deep}, soft);
  shape.SoftBox({-half - wide - 0.07f, high, 0}, {half + wide + 0.07f, high + wide + 0.05f, deep + 0.05f},
                soft);
  shape.SoftBox({-half - wide - 0.05f, low - wide, 0}, {half + wide + 0.05f, low, deep + 0.1f}, soft);
  // Bars stand only between panes: three panes in a width of 2 put them at x = -0.33 and 0.33, and
  // a single pane gets none.
  for (int i = 1; i < o.panes; ++i) {
    float x = -half + o.width * float(i) / float(o.panes);
    shape.Box({x - bar, low, 0.02f}, {x + bar, high, 0.1f});
  }
  if (!o.isWhole) shape.Box({-half, middle - bar * 0.8f, 0.02f}, {half, middle + bar * 0.8f, 0.09f});
}

void Shutters(Shape& shape, const Opening& o, std::string_view color, bool far) {
  // The shutters begin where the frame ends, so 0.15 and 0.19 must match the frame widths in
  // Window. A window 1 wide gets shutters of 0.36, and from about 1.39 on they stay at 0.5.
  float width = std::min(0.5f, o.width * 0.36f), from = o.width / 2 + (far ? 0.15f : 0.19f);
  if (far) {  // one board behind the window
    const float away = from + width;
    // At 0.009 it lies behind the far window's rim at 0.02, which covers its middle, so one face
    // shows as two shutters.
    FrontFace(shape.Of(color), {-away, o.sill - 0.15f}, {away, o.sill + o.height + 0.15f}, 0.009f);
    return;
  }
  for (float side : {-1.f, 1.f}) {
    // On the left side away is smaller than near, hence the min and max wherever a box needs its
    // lower corner first.
    float near = side * from, away = side * (from + width);
    shape.Of(color).SoftBox({std::min(near, away), o.sill - 0.05f, 0},
                            {std::max(near, away), o.sill + o.height + 0.05f, 0.09f}, 0.03f);
    Color dark = Color::Parse(color).value_or(Color::White()) * Color{0.84f, 0.84f, 0.84f, 1};
    shape.Of(dark);
    // Two raised panels, from 0.08 to 0.46 and from 0.54 to 0.92 of the window's height.
    for (float row : {0.08f, 0.54f}) {
      shape.Box({std::min(near, away) + 0.08f, o.sill + o.height * row, 0.05f},
                {std::max(near, away) - 0.08f, o.sill + o.height * (row + 0.38f), 0.105f});
    }
  }
}

void LayStones(Shape& shape, const Vector3& from, const Vector3& along, float high, const Vector3& out,
               const Masonry& stones) {
  constexpr float joint = 0.02f, round = 0.05f, lift = 0.045f;
  const float length = along.Length();
  const Vector3 way = along / length;
  // The row height is adjusted to fill the wall exactly: 0.9 with rows of 0.25 gives 3.6, so four
  // rows of 0.225. Even a very low wall gets one row.
  const int rows = std::max(1, int(std::lround(high / stones.row)));
  const float row = high / float(rows);
  // The seed depends on where the wall starts, so walls at different places tend to differ. It is
  // made positive first, as converting a negative float to unsigned is undefined.
  unsigned seed = unsigned(std::abs(from.x * 7 + from.z * 13) + 11);
  for (int number = 0; number < rows; ++number) {
    const float low = row * float(number) + joint, top = row * float(number + 1) - joint;
    for (float at = 0; at < length - 0.01f;) {
      float next = at + engine::Lerp(stones.least, stones.most, Noise::Random(++seed, 1));
      // Odd rows start with a short stone, so that their joints do not stand above those of the
      // row below.
      if (at == 0 && number % 2) next = at + 0.6f * stones.least;
      // A rest too short for a stone goes to this one. With the default stones that is below
      // 0.228, so in a wall of 2 a stone that would end at 1.8 ends at 2. It also cuts a stone
      // that would pass the end, and so must come after the two choices above.
      if (length - next < 0.6f * stones.least) next = length;
      // One outline of the stone, shrunk by in and moved off the wall by away. The joint is kept
      // on both sides, which leaves 0.04 between neighbours.
      auto Rim = [&](float in, float away) {
        const float left = at + joint + in, right = next - joint - in;
        auto At = [&](float x, float y) { return from + way * x + Vector3{0, y, 0} + out * away; };
        return std::array{At(left, low + in), At(right, low + in), At(right, top - in), At(left, top - in)};
      };
      const std::array<Vector3, 4> foot = Rim(0, 0.005f), face = Rim(round, lift);
      Shape stone;
      // The factor stays just below 4, so that even a random value of 1 gives index 3.
      stone.Of(stones.colors[size_t(Noise::Random(seed, 2) * 3.99f)]);
      FaceToward(stone, {face.begin(), face.end()}, out);
      for (size_t i = 0; i < 4; ++i) {
        const size_t other = (i + 1) % 4;
        // The face is smaller than the foot, so these sides slope and partly look outwards; that
        // is what lets out decide their winding.
        FaceToward(stone, {foot[i], foot[other], face[other], face[i]}, out);
      }
      SmoothNormals(stone, 80);
      shape.Add(stone);
      at = next;
    }
  }
}

// The front, right and left sides are each laid as a wall of their own, looking away from the
// pillar.
void LayStones(Shape& shape, const Area& foot, float low, float high, const Masonry& stones) {
  LayStones(shape, {foot.left, low, foot.front}, {foot.Width(), 0, 0}, high - low, {0, 0, 1}, stones);
  LayStones(shape, {foot.right, low, foot.back}, {0, 0, foot.Depth()}, high - low, {1, 0, 0}, stones);
  LayStones(shape, {foot.left, low, foot.back}, {0, 0, foot.Depth()}, high - low, {-1, 0, 0}, stones);
}

void PorchPost(Shape& shape, const Vector3& foot, float height, Post kind, std::string_view color, bool far) {
  int sides = far ? 6 : 12;
  if (kind == Post::Tapered) {
    // The pier, its cap and the head take up 1.18, so a tapered post needs to be higher than that.
    float pier = 1.0f;
    shape.Of("#A89C8C").Box(foot + Vector3{-0.3f, 0, -0.3f}, foot + Vector3{0.3f, pier, 0.3f});
    if (!far)
      LayStones(shape, Area{foot.x - 0.3f, foot.z - 0.3f, foot.x + 0.3f, foot.z + 0.3f}, foot.y,
                foot.y + pier);
    shape.Of("#D6CEC0").Box(foot + Vector3{-0.35f, pier, -0.35f}, foot + Vector3{0.35f, pier + 0.08f, 0.35f});
    Shape post;  // a square post that narrows upwards is a lathe of four sides
    post.Of(color).Lathe({}, std::array<Vector2, 2>{{{0.3f, pier + 0.08f}, {0.2f, height - 0.1f}}}, 4);
    SmoothNormals(post, 10);
    // Built around the origin and only here moved to its foot, with its corners turned by 45
    // degrees.
    shape.Add(post, foot, 45);
    shape.Of(color).Box(foot + Vector3{-0.2f, height - 0.1f, -0.2f}, foot + Vector3{0.2f, height, 0.2f});
    return;
  }
  if (kind == Post::Square) {
    shape.Of(color).Box(foot + Vector3{-0.11f, 0, -0.11f}, foot + Vector3{0.11f, height, 0.11f});
    if (!far) shape.Box(foot + Vector3{-0.16f, height - 0.16f, -0.16f}, foot + Vector3{0.16f, height, 0.16f});
    return;
  }
  shape.Of(color);
  if (kind == Post::Round) {
    shape.Lathe(foot, std::array<Vector2, 2>{{{0.2f, 0.12f}, {0.16f, height - 0.14f}}}, sides);
  } else {
    // Heights in this profile rise only if the post is higher than 2.1, as 1.5 is followed by
    // height - 0.6. Its ends lie inside the base and head drawn below, which hide them.
    shape.Lathe(foot,
                std::array<Vector2, 8>{{{0.09f, 0.1f},
                                        {0.09f, 0.7f},
                                        {0.13f, 0.78f},
                                        {0.07f, 0.95f},
                                        {0.1f, 1.5f},
                                        {0.07f, height - 0.6f},
                                        {0.12f, height - 0.45f},
                                        {0.08f, height - 0.1f}}},
                far ? 4 : 8);
  }
  float wide = kind == Post::Round ? 0.25f : 0.13f;
  shape.Box(foot + Vector3{-wide, 0, -wide}, foot + Vector3{wide, 0.12f, wide});
  shape.Box(foot + Vector3{-wide, height - 0.14f, -wide}, foot + Vector3{wide, height, wide});
}

void Railing(Shape& shape, const Vector3& from, const Vector3& to, std::string_view color, bool far,
             float height) {
  Vector3 along = to - from;
  float length = along.Length();
  if (length < 0.3f) return;
  shape.Of(color);
  shape.Beam(from + Vector3{0, height, 0}, to + Vector3{0, height, 0}, 0.12f, 0.08f);
  shape.Beam(from + Vector3{0, 0.14f, 0}, to + Vector3{0, 0.14f, 0}, 0.07f, 0.07f);
  // The rounding down keeps gaps at 0.24 or a little more: a length of 2.5 gives ten gaps of 0.25.
  // Bars stand only between the ends, so there are nine. From afar just the two rails remain.
  int bars = far ? 0 : int(length / 0.24f);
  for (int i = 1; i < bars; ++i) {
    Vector3 at = from + along * (float(i) / float(bars));
    shape.Box(at + Vector3{-0.025f, 0.14f, -0.025f}, at + Vector3{0.025f, height, 0.025f});
  }
}

void Steps(Shape& shape, const Vector3& top, float width, float drop, std::string_view color) {
  // The ground counts as the last step and is not drawn: a drop of 0.5 gives three, so two boxes,
  // a third and two thirds of the way down. A drop below about 0.25 draws none.
  int count = std::max(1, int(std::lround(drop / 0.17f)));
  shape.Of(color);
  for (int i = 0; i < count - 1; ++i) {
    float high = top.y - drop * float(i + 1) / float(count);
    // Each box reaches from the ground to its own height and back to top.z, so the lower ones pass
    // below the higher ones and leave no holes.
    shape.Box({top.x - width / 2, top.y - drop, top.z},
              {top.x + width / 2, high, top.z + 0.3f * float(i + 1)});
  }
}

void AddParasol(Shape& shape, const Vector3& foot, float height, float wide, std::string_view color) {
  // The colour must be one that Color::Parse understands, as the result is used unchecked.
  const Color cloth = *Color::Parse(color), lighter = engine::Lerp(cloth, Color::White(), 0.3f);
  shape.Of("#FFFDF6").Cylinder(foot, 0.06f, height, 6);
  for (int i = 0; i < 8; ++i) {
    // 0.7854 is an eighth of a full turn; a + 0.39 below is the panel's middle, where it looks
    // outwards.
    const float a = float(i) * 0.7854f, b = a + 0.7854f;
    shape.Of(i % 2 ? lighter : cloth);
    const Vector3 top = foot + Vector3{0, height + 0.25f, 0},
                  out{std::cos(a + 0.39f), 1, std::sin(a + 0.39f)};
    const std::vector<Vector3> panel{top,
                                     foot + Vector3{std::cos(a) * wide, height - 0.4f, std::sin(a) * wide},
                                     foot + Vector3{std::cos(b) * wide, height - 0.4f, std::sin(b) * wide}};
    FaceToward(shape, panel, out);
    // The same panel once more, looking inwards, so that the cloth is also seen from below.
    FaceToward(shape, panel, -out);
  }
}

void LayOnGround(Shape& shape, std::string_view material, const Vector3& middle, float halfWidth,
                 float halfDepth) {
  const Vector3 x{halfWidth, 0, 0}, z{0, 0, halfDepth};
  // Corners in the order of FloorPicture: back left, back right, front right, front left.
  shape.Of(material).PictureQuad(middle - x - z, middle + x - z, middle + x + z, middle - x + z);
}

}  // namespace content
