// What years have done to the walls of rooms: paper that came off, and marks of pictures.
#include <algorithm>
#include <cmath>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/rooms/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::rooms {
namespace {

// Decides where walls have lost paper or a picture, and paints the one image that shows it. Marks
// picks places and sizes from numbers that depend on the wall alone, Dirt turns them into quads,
// and DrawDirt fills the image with four columns and two rows: damaged paper above, the mark of a
// picture below. Dirt and DrawDirt share no data but this layout, so a change to one needs the
// same change in the other.
constexpr int kMarks = 4, kPicture = 3;  // so many in a row; the last one is where a picture hung

void Paint(uint8_t* pixel, const Color& color, float cover) {
  // The clamp matters: the light of bent paper can go up to 1.06, which might not fit into a byte.
  for (const float channel : {color.r, color.g, color.b, cover})
    *pixel++ = uint8_t(std::lround(std::clamp(channel, 0.f, 1.f) * 255));
}

// The wall has kept its colour there, below a nail and within a rim of dust.
void DrawPictureMark(uint8_t* pixel, const Vector2& at) {
  constexpr Vector2 half{0.62f, 0.78f};
  // Negative inside the rectangle, whose middle lies 0.1 below that of the cell; the larger of the
  // two tells how far a point is from the edge.
  const Vector2 out{std::abs(at.x) - half.x, std::abs(at.y + 0.1f) - half.y};
  const float away = std::max(out.x, out.y), within = Rise(0.015f, -0.03f, away),
              dust = Rise(0.1f, 0.01f, std::max(away, 0.f)) * (1 - within),
              nail = Rise(0.035f, 0.02f, (at - Vector2{0.02f, 0.5f}).Length());
  Color color = engine::Lerp(Color::Parse("#8C7355").value(), Color::Parse("#FBF3E4").value(), within);
  color = engine::Lerp(color, Color::Parse("#5F5148").value(), nail);
  Paint(pixel, color, std::max({0.42f * within, 0.3f * dust, nail}));
}

// What one pixel shows: cover is its opacity, and light scales its colour. Without isPaper it is
// the ground that came to light.
struct Paper {
  float cover, light;
  bool isPaper;
};

// One upper corner has come off, and hangs down over the rest.
Paper PeeledPaper(const Noise& noise, Vector2 at, float kind) {
  constexpr Vector2 from{-0.9f, 1}, to{0.72f, -0.28f};
  constexpr float roll = 0.13f;
  // Kinds 0 and 2 come here; the second is mirrored, so its other corner hangs down.
  if (kind > 0) at.x = -at.x;
  const float length = (to - from).Length();
  // Of length one and at right angles to the fold, about 0.62 and 0.78, so it points to the upper
  // right.
  const Vector2 out{(from.y - to.y) / length, (to.x - from.x) / length};  // up, where it was
  auto Within = [&](const Vector2& place) {
    // The right edge of the damage wavers by up to 0.08 around 0.74 if the noise stays between 0
    // and 1. The result is positive to the left of that edge.
    const float ragged = 0.16f * (noise.Soft({place.y * 3 + 7 * kind, 7}, 64, 3) - 0.5f);
    return 0.74f + ragged - place.x;
  };
  // The signed distance from the fold: above it the wall is bare, below it hangs the flap.
  const float above = (at.x - from.x) * out.x + (at.y - from.y) * out.y;
  if (above > 0) {
    const float side = Within(at);
    if (side < 0) return {Rise(-0.05f, -0.03f, side), 1, true};  // its torn edge
    return {1, 1 - 0.34f * Rise(0.24f, 0, above), false};
  }
  // Mirrors the point over the fold to find where that bit of the flap once was: 0.3 below comes
  // from 0.3 above. If no paper was there, the flap ends here and only its shadow is drawn.
  const Vector2 before = at - out * (2 * above);  // on the wall
  const float side = std::min(Within(before), 1.02f - before.y);
  if (side < 0) return {0.3f * Rise(-0.16f, 0, side), 0.25f, true};  // its shadow
  // Goes from 0 at the fold to 1 at 0.13 below it; the sine lights up the paper where it rolls
  // over.
  const float bent = std::min(-above / roll, 1.f);
  return {Rise(0, 0.015f, side), 0.8f + 0.26f * std::sin(1.9f * bent) - 0.07f * Rise(0.2f, 0.8f, -above),
          true};
}

// A hole in it, with a white edge.
Paper TornPaper(const Noise& noise, const Vector2& at, float kind) {
  // Despite its name, this is large where paper is missing: high in the middle and falling
  // outwards, with noise to make it ragged. Below 0.24 nothing is drawn, then comes the white
  // edge, and from about 0.38 the hole.
  const float paper = 1.28f - 1.2f * at.Length() +
                      1.1f * (noise.Soft(at * 1.6f + Vector2{9 * kind + 5, 5}, 64, 4) - 0.5f),
              hole = Rise(0.36f, 0.4f, paper);
  if (hole < 0.5f) return {Rise(0.24f, 0.28f, paper), 1, true};
  return {1, 1 - 0.28f * Rise(0.56f, 0.4f, paper), false};
}

// Laths below the plaster.
Color DrawLaths(const Vector2& at) {
  const float row = (at.y + 1) * 5, lath = row - std::floor(row),
              board = 1 - 0.32f * Rise(0.1f, 0.02f, std::min(lath, 1 - lath));
  return Color::Parse("#BE9F78").value() * Grey(board);
}

// What somebody liked long ago: large flowers, every other row moved.
Color DrawOldestPaper(const Vector2& at) {
  constexpr float apart = 0.8f;
  // Rows below the middle are negative, and -1 % 2 is -1, which still counts as odd, so the shift
  // alternates there too.
  const float row = std::floor(at.y / apart), x = at.x / apart + (int(row) % 2 ? 0.5f : 0);
  const Vector2 away{(x - std::floor(x) - 0.5f) * apart, at.y - (row + 0.5f) * apart};
  // Five petals between 0.14 and 0.26 from the middle, and two leaves opposite each other.
  const float angle = std::atan2(away.y, away.x), length = away.Length(),
              flower = 0.2f + 0.06f * std::cos(5 * angle), leaf = 0.31f * std::abs(std::cos(angle + 0.5f));
  Color color = Color::Parse("#F7D9A0").value();
  // Each later colour covers the earlier one, so leaves lie below the petals and the heart on top.
  color = engine::Lerp(color, Color::Parse("#8DB57E").value(), Rise(0.015f, 0, length - leaf));
  color = engine::Lerp(color, Color::Parse("#E8806A").value(), Rise(0.015f, 0, length - flower));
  return engine::Lerp(color, Color::Parse("#FFE9B8").value(), Rise(0.015f, 0, length - 0.07f));
}

// The middle of a mark so wide near there, unless a door or window leaves no room for it.
std::optional<float> PlaceFor(const WallPiece& wall, float x, float wide) {
  constexpr float way = kDoorWidth / 2 + 0.15f;
  if (wall.kind == WallPiece::Kind::Door) {
    // Pushes the mark outwards until it clears the door. The inner min keeps the lower bound from
    // passing the upper one, which std::clamp does not allow; where the wall is too short, the
    // next line turns the mark down.
    const float end = float(wall.length) / 2 - kThick - wide / 2,
                beside = std::clamp(std::abs(x), std::min(way + wide / 2, end), end);
    if (beside < way + wide / 2) return std::nullopt;
    return std::copysign(beside, x);
  }
  if (wall.kind == WallPiece::Kind::Window)
    for (const Opening& window : WindowsIn(wall.length))
      if (std::abs(std::abs(x) - std::abs(window.at)) < (window.width + wide) / 2) return std::nullopt;
  return x;
}

}  // namespace

std::vector<WallMark> Marks(const WallPiece& wall, bool isBack) {
  constexpr float least = 1.1f, rail = 2.57f, smaller = 0.85f;
  std::vector<WallMark> marks;
  // Made from length, kind and side alone, so asking again gives the same marks, and walls that
  // are alike in these look alike.
  const auto seed = unsigned(wall.length * 6 + int(wall.kind) * 2 + isBack);
  auto Random = [&](unsigned what, float low, float high) {
    return low + (high - low) * Noise::Random(seed, what);
  };
  const float half = float(wall.length) / 2 - kThick;
  // At least one slot, and one for each full 1.1 of half the wall: a half of 2.4 gives two slots
  // of 2.4 each.
  const auto count = unsigned(std::max(1, int(half / 1.1f)));
  for (unsigned i = 0; i < count; ++i) {
    const bool isPicture = (seed + i) % 3 == 1;
    // The shift uses only what the mark leaves free in its slot, so neighbours never overlap.
    const float part = 2 * half / float(count), aside = Random(i * 9 + 2, -0.5f, 0.5f);
    auto Place = [&](float wide) {
      return PlaceFor(wall, -half + part * (float(i) + 0.5f) + aside * (part - wide), wide);
    };
    float wide = std::min(isPicture ? 0.95f : Random(i * 9 + 1, 1.8f, 2.5f), part);
    std::optional<float> x = Place(wide);
    // Shrinks in steps while more than 1.1 would remain: 1.8, 1.53, 1.3, 1.105, then the mark is
    // dropped. That of a picture is at most 0.95 wide and so gets a single try.
    for (; !x && smaller * wide > least; x = Place(wide)) wide *= smaller;
    if (!x) continue;
    if (isPicture) {
      marks.push_back({kPicture, true, *x, 1.25f, wide, wide});
    } else {
      // Torn paper always reaches up to the rail, so its height decides how far down it goes.
      const float tall = std::min(wide * Random(i * 9 + 3, 0.85f, 1.1f), 2.f);
      marks.push_back({(seed + i) % kMarks, false, *x, rail - tall, wide, tall});
    }
  }
  return marks;
}

Shape Dirt(const WallPiece& wall, bool isBack) {
  // Slightly in front of the wall's surface, so that the two do not share a plane.
  constexpr float z = kThick + 0.012f;
  Shape dirt;
  for (const auto& [kind, isPicture, x, low, wide, tall] : Marks(wall, isBack)) {
    Shape one;
    one.Of("wall_dirt")
        .PictureQuad({x - wide / 2, low, z}, {x - wide / 2, low + tall, z}, {x + wide / 2, low + tall, z},
                     {x + wide / 2, low, z});
    for (Vertex& corner : one.parts[0].corners)
      corner.uv = {(float(kind) + corner.uv.y) / kMarks, (float(!isPicture) + corner.uv.x) / 2};
    dirt.Add(one);
  }
  return dirt;
}

// Above paper that came off the wall, below the mark of a picture, each on a clear ground.
engine::Image DrawDirt() {
  constexpr int size = 256;
  engine::Image image(size * kMarks, size * 2);
  const Noise noise(21);
  for (int y = 0; y < image.height; ++y) {
    for (int x = 0; x < image.width; ++x) {
      // Measures from the middle of the pixel, from -1 to 1 within its cell and with y upwards, as
      // the drawing functions expect.
      const Vector2 at{(float(x % size) + 0.5f) / size * 2 - 1, 1 - (float(y % size) + 0.5f) / size * 2};
      const int kind = x / size;
      uint8_t* pixel = image.At(x, y);
      if (y >= size) {
        // Only the last cell of the lower row is used; the other three stay as the image began.
        if (kind == kPicture) DrawPictureMark(pixel, at);
        continue;
      }
      // Odd kinds are holes down to the laths, even ones peeled corners with older paper behind.
      // Column 3 holds torn paper in this row, so it can be used by both sorts of marks.
      const Paper paper = kind % 2 ? TornPaper(noise, at, float(kind)) : PeeledPaper(noise, at, float(kind));
      const Color color = (paper.isPaper ? Color::Parse("#F8F0E1").value()
                           : kind % 2    ? DrawLaths(at)
                                         : DrawOldestPaper(at)) *
                          Grey(paper.light);
      Paint(pixel, color, paper.cover);
    }
  }
  return image;
}

}  // namespace content::rooms
