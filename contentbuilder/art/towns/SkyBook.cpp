// The sky over the street of a house: by day, in the evening, in the evenings of winter and on the morning
// when somebody finds a run-down house, which the game shows in their time. Clouds are painted once for the
// sun above them and once for one that sets.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <vector>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Prefab.h"

namespace content::towns {
namespace {

constexpr std::string_view kArt = "resources/art";
constexpr float kFullTurn = 6.2832f;

// Eases between 0 and 1, level at both ends: 0.25 gives 0.156, 0.5 stays 0.5, and anything outside
// is clamped first.
float Smooth(float way) {
  way = std::clamp(way, 0.f, 1.f);
  return way * way * (3 - 2 * way);
}

// ---- Clouds

// Heaps of balls, which flow into each other. The picture is twice as wide as high.
class Cloud {
 public:
  struct Heap {
    float x, y, size;
  };

  Cloud(std::span<const Heap> heaps, unsigned seed) {
    constexpr unsigned around = 26;
    constexpr float foot = 0.06f;
    // Each heap is one large ball with up to 26 small ones on it. number runs on from heap to
    // heap, since counting anew would give all heaps the same bumps.
    for (unsigned number = 0; const Heap& heap : heaps) {
      balls_.push_back({{heap.x, heap.y, 0}, heap.size});
      for (unsigned i = 0; i < around; ++i, ++number) {
        // toward leads to the viewer, and out shrinks as it grows, from 1 at 0 to 0.32 at 1. So
        // the small balls have their middles inside the large one and bulge out of it.
        const float angle = kFullTurn * Noise::Random(number, seed), toward = Noise::Random(number, seed + 1),
                    out = std::sqrt(1 - 0.9f * toward * toward);
        const Vector3 at =
            Vector3{0.8f * out * std::cos(angle), 0.8f * out * std::sin(angle), 0.72f * toward} * heap.size +
            Vector3{heap.x, heap.y, 0};
        // Small balls with a middle at 0.06 or lower are left out, which keeps them from hanging
        // below the foot.
        if (at.y > foot)
          balls_.push_back({at, heap.size * (0.24f + 0.26f * Noise::Random(number, seed + 2))});
      }
    }
  }

  struct Point {
    float cover;  // 0..1
    Vector3 normal;
  };
  Point At(float x, float y) const {
    constexpr float step = 0.014f, softFoot = 0.16f;
    // The normal comes from the slope of Height, measured 0.014 to each side: where the cloud
    // rises to the right, x is negative and the surface faces left.
    const Vector3 normal = Vector3{(Height(x - step, y) - Height(x + step, y)) / (2 * step),
                                   (Height(x, y - step) - Height(x, y + step)) / (2 * step), 1}
                               .Normalized();
    // The second factor fades the foot out: it is 0 below a wavy line between y -0.04 and 0, and
    // full from 0.16 above that line.
    return {Smooth(Thickness(x, y)) * Smooth((y + 0.02f - 0.02f * std::sin(9 * x)) / softFoot), normal};
  }

 private:
  struct Ball {
    Vector3 at;
    float radius;

    float Away(float x, float y) const { return std::hypot(x - at.x, y - at.y); }
  };

  float Height(float x, float y) const {
    constexpr float together = 38;  // the less, the more they melt
    // A soft maximum over the fronts of the balls at this point. The 1 stands for flat ground at
    // height 0, so without a ball the logarithm gives 0. One ball with its front at 0.3 gives just
    // 0.3, and two of them 0.318, which rounds off the seam.
    float sum = 1;
    for (const Ball& ball : balls_)
      if (const float away = ball.Away(x, y); away < ball.radius)
        sum += std::exp(together * (ball.at.z + std::sqrt(ball.radius * ball.radius - away * away))) - 1;
    return std::log(sum) / together;
  }

  float Thickness(float x, float y) const {
    constexpr float softRim = 0.05f;
    float sum = 0;
    // Depths inside the rims add up: 0.05 inside one ball counts as 1, and so does 0.025 inside
    // two. At clamps the sum through Smooth.
    for (const Ball& ball : balls_) sum += std::max(0.f, ball.radius - ball.Away(x, y)) / softRim;
    return sum;
  }

  std::vector<Ball> balls_;
};

Color ByDay(const Vector3& normal, float height) {
  // Light comes from above and the left, and the cloud pales upwards. At height 0.12 a normal
  // straight up gives 0.7, which Smooth makes 0.78, and one straight down falls below 0 and gets
  // the full shade.
  const float light =
      0.34f + 0.36f * normal.y - 0.26f * normal.x + 0.2f * normal.z + 0.75f * (height - 0.12f);
  return engine::Lerp(Color{0.66f, 0.78f, 0.94f, 1}, Color{1, 0.995f, 0.97f, 1}, Smooth(light));
}

// The sun has set behind the hills and lights them from below.
Color InEvening(const Vector3& normal, float height) {
  constexpr Color shade{0.6f, 0.5f, 0.78f, 1}, rose{0.97f, 0.65f, 0.67f, 1}, gold{1, 0.88f, 0.66f, 1};
  // Against ByDay the signs of y and height are turned round, so low parts that face down shine.
  // The result runs from 0 to 2, up to 1 from shade to rose and then on to gold: a normal straight
  // at the viewer at height 0.2 gives 1.52, about half way from rose to gold.
  const float light =
      2 * Smooth(0.56f - 0.34f * normal.y - 0.42f * normal.x + 0.12f * normal.z - 1.5f * (height - 0.2f));
  return light < 1 ? engine::Lerp(shade, rose, light) : engine::Lerp(rose, gold, light - 1);
}

// Two of them, one above the other.
engine::Image DrawClouds(Color (*lit)(const Vector3& normal, float height)) {
  constexpr int wide = 448, high = 224;
  constexpr std::array<Cloud::Heap, 7> first = {{{-0.8f, 0.1f, 0.12f},
                                                 {-0.58f, 0.17f, 0.19f},
                                                 {-0.24f, 0.3f, 0.27f},
                                                 {0.1f, 0.24f, 0.25f},
                                                 {0.42f, 0.17f, 0.2f},
                                                 {0.7f, 0.11f, 0.14f},
                                                 {-0.05f, 0.1f, 0.2f}}},
                                       second = {{{-0.8f, 0.09f, 0.1f},
                                                  {-0.58f, 0.13f, 0.15f},
                                                  {-0.3f, 0.18f, 0.2f},
                                                  {0.04f, 0.25f, 0.25f},
                                                  {0.36f, 0.31f, 0.27f},
                                                  {0.68f, 0.14f, 0.16f},
                                                  {0.2f, 0.1f, 0.2f}}};
  engine::Image picture(wide, 2 * high);
  // row runs on through both clouds, so the second fills the lower 224 rows. AddClouds picks one
  // of the halves by uv.
  for (int row = 0; const Cloud& cloud : {Cloud(first, 1), Cloud(second, 2)}) {
    for (int y = 0; y < high; ++y, ++row)
      for (int x = 0; x < wide; ++x) {
        const float across = 1.02f * (2 * (float(x) + 0.5f) / wide - 1),
                    up = 0.72f - 0.84f * (float(y) + 0.5f) / high;
        const auto [cover, normal] = cloud.At(across, up);
        if (cover == 0) continue;
        const Color color = lit(normal, up);
        uint8_t* pixel = picture.At(x, row);
        // Both ways to light blend between colours within 0 and 1, and cover is a product of two
        // such values, so nothing wraps in the byte.
        for (float channel : {color.r, color.g, color.b, cover})
          *pixel++ = uint8_t(std::lround(255 * channel));
      }
  }
  return picture;
}

// ---- Skies

struct Sky {
  std::array<std::string_view, 5> colors;  // from the hills to what is above one's head
  std::array<std::string_view, 2> ranges;  // of hills, the farther one first
  std::string_view clouds;
  Color tint;  // of these
  float away;  // the nearest one counts
  // Also tells night from day: with 0, DrawSky leaves out the dome and the moon and hangs the
  // clouds on the near horizon.
  unsigned stars = 0;
  float size = 13, lowest = 13;  // of clouds
};

// In the order of the hours in the game's Weather: small clouds in the morning, towers at noon, and honey
// below them before the evening.
constexpr std::array<Sky, 3> kDay = {{{{"#FFF0C8", "#C4ECF2", "#6FC4F6", "#459FEB", "#2F7FD6"},
                                       {"#BFE2DC", "#A6D8B0"},
                                       "art/clouds",
                                       Color::White(),
                                       236,
                                       0,
                                       10,
                                       13},
                                      {{"#E4F6FA", "#A6DCF8", "#5FB8F4", "#3E98E8", "#2F7FD6"},
                                       {"#B4DCE8", "#9CD4B4"},
                                       "art/clouds",
                                       Color::White(),
                                       236,
                                       0,
                                       24,
                                       6},
                                      {{"#FFDCA4", "#BCE4F0", "#62B8F3", "#459FEB", "#2F7FD6"},
                                       {"#D2E0C0", "#B6D89A"},
                                       "art/clouds",
                                       {1, 0.94f, 0.9f, 1},
                                       236,
                                       0,
                                       16,
                                       8}}};
constexpr Sky kMorning{{"#FFDA94", "#B4E2F2", "#5DB4F2", "#429AE8", "#2F7FD6"},
                       {"#F4E0AE", "#DCDCA6"},
                       "art/clouds",
                       Color::White(),
                       196},
    kEvening{{"#FFE48E", "#F6B680", "#CC86AC", "#5E62B4", "#2F3F8C"},
             {"#FCC486", "#F0A294"},
             "art/clouds_evening",
             Color::White(),
             236,
             260},
    kWinterEvening{{"#FFDCC0", "#D8B4D8", "#7F93DC", "#4163BC", "#26418E"},
                   {"#E6C8D4", "#CDC6E6"},
                   "art/clouds_evening",
                   {0.94f, 0.9f, 1, 0.85f},
                   206,
                   260};

// On a wall around the street, as high as that.
Vector3 On(float angle, float height, float away) {
  return {away * std::cos(angle), height, away * std::sin(angle)};
}

constexpr float kBehindHills = 1.4f;  // clearly, since clouds and stars are never out of focus
constexpr float kClear = 22;          // from there on one sees stars

// For an away of 236 this is 214.6, in front of the dome at 330.4. It stays in front as long as
// away is above about 126.
float NearOf(const Sky& sky) {
  return 132 + 0.35f * sky.away;
}

// What is out of focus loses some of its colour.
Color Richer(const Color& color) {
  constexpr float more = 1.3f;
  // Each channel moves 1.3 times as far from the grey of the same brightness: red 0.8, green 0.6
  // and blue 0.4 have a grey of 0.638 and become 0.85, 0.59 and 0.33. A grey stays as it is.
  const float grey = 0.3f * color.r + 0.59f * color.g + 0.11f * color.b;
  auto Channel = [&](float own) { return std::clamp(grey + more * (own - grey), 0.f, 1.f); };
  return {Channel(color.r), Channel(color.g), Channel(color.b), 1};
}

Color ColorAt(const Sky& sky, float height) {
  // Whoever stands in the street sees the lower four above the hills.
  constexpr std::array<float, 5> heights = {10, 20, 31, 48, 126};
  // next ends at the first height not below the one asked for. 25.5 gives 2 and lies half way from
  // the colour at 20 to that at 31; below 10 and above 126 the outermost colours hold.
  size_t next = 0;
  while (next < heights.size() && heights[next] < height) ++next;
  const Color above = *Color::Parse(sky.colors[std::min(next, heights.size() - 1)]);
  if (next == 0 || next == heights.size()) return above;
  return engine::Lerp(*Color::Parse(sky.colors[next - 1]), above,
                      (height - heights[next - 1]) / (heights[next] - heights[next - 1]));
}

// A wall with a colour at each height.
struct Paper {
  float away;
  std::vector<std::pair<float, Color>> rows;  // from below
};

void AddPaper(Shape& shape, int sides, const std::function<Paper(float angle)>& at) {
  Shape wall;
  std::vector<Vertex>& faces = wall.parts.emplace_back(Part{"art/glow", {}}).corners;
  for (int side = 0; side < sides; ++side) {
    const float left = kFullTurn * float(side) / float(sides),
                right = kFullTurn * float(side + 1) / float(sides);
    // Rows of both edges are joined by index, so at has to return equally many for each angle. It
    // also has to give the same at 0 and after a full turn, or the wall doesn't close.
    const Paper a = at(left), b = at(right);
    auto Corner = [](const Paper& paper, float angle, size_t row) {
      const auto& [height, color] = paper.rows[row];
      return Vertex{On(angle, height, paper.away), -On(angle, 0, 1), {}, color};
    };
    for (size_t row = 1; row < a.rows.size(); ++row) {
      const Vertex lowA = Corner(a, left, row - 1), lowB = Corner(b, right, row - 1),
                   highA = Corner(a, left, row), highB = Corner(b, right, row);
      faces.insert(faces.end(), {lowA, highA, highB, lowA, highB, lowB});
    }
  }
  shape.Add(wall);
}

void AddDome(Shape& shape, const Sky& sky) {
  constexpr std::array<float, 7> heights = {-28, 10, 20, 31, 48, 126, 252};
  Paper dome{.away = sky.away * kBehindHills};
  for (float height : heights) dome.rows.emplace_back(height, ColorAt(sky, height));
  AddPaper(shape, 24, [&](float) { return dome; });
}

// The same sky once more, so near that it is out of focus with all that rises before it, and two ranges of
// hills, lighter than those that stand on the meadows. Only stars need a clear sky above them.
void AddHorizon(Shape& shape, const Sky& sky) {
  constexpr float eye = 9, eyeAway = 60;  // of whoever looks at a house from its street
  const float far = sky.away * kBehindHills, near = NearOf(sky);
  // Keeps a height where the eye sees it when the wall moves nearer, along the line from a point 9
  // high and 60 behind the middle. With an away of 236, a height of 126 on the far wall becomes
  // 91.3 on the near one, and 9 stays 9.
  auto Nearer = [&](float height, float away) {
    return eye + (height - eye) * (away + eyeAway) / (far + eyeAway);
  };
  Paper air{.away = near};
  for (float height : {-28.f, 10.f, 16.f, 21.5f, 31.f, 48.f, 126.f, 252.f}) {
    // Heights rise, so the loop can end here. The near wall then stops at what was 21.5, and over
    // it the dome and its stars show.
    if (sky.stars && height > kClear) break;
    air.rows.emplace_back(Nearer(height, near), Richer(ColorAt(sky, height)));
  }
  AddPaper(shape, 72, [&](float) { return air; });
  for (size_t range = 0; range < sky.ranges.size(); ++range) {
    const float away = near - 4.8f - 1.2f * float(range), turn = 2.6f * float(range);
    const Color hill = Richer(*Color::Parse(sky.ranges[range])),
                mist = engine::Lerp(hill, Richer(ColorAt(sky, 10)), 0.5f);
    AddPaper(shape, 160, [&](float angle) {
      // 9, 17 and 31 are whole numbers of waves per turn, so the ridge closes on itself. The sum
      // stays within 1.75, which puts the farther ridge by day between 13.7 and 18.3 before
      // Nearer.
      const float wave = std::sin(9 * angle + turn) + 0.5f * std::sin(17 * angle + 2 * turn) +
                         0.25f * std::sin(31 * angle),
                  top = Nearer((range ? 13.6f + 1.2f * wave : 16 + 1.3f * wave) - (sky.stars ? 3 : 0), away);
      return Paper{away, {{-8, mist}, {Nearer(9, away), mist}, {top, hill}}};
    });
  }
}

void AddStars(Shape& shape, const Sky& sky) {
  constexpr float low = 20, high = 120;
  Shape stars;
  for (unsigned i = 0; i < sky.stars; ++i) {
    // Squaring way gathers the stars low: 0.5 gives a height of 45 and not 70. The 4 taken off
    // away are for the dome, whose 24 flat sides come in to 327.6 at an away of 236, while the
    // stars, once DrawSky has scaled them, are at 324.8.
    const float way = Noise::Random(i, 2), angle = kFullTurn * Noise::Random(i, 1), away = sky.away - 4,
                size = 0.16f + 0.3f * std::pow(Noise::Random(i, 3), 3.f);
    const Vector3 at = On(angle, low + (high - low) * way * way, away), up{0, size, 0},
                  aside{-size * std::sin(angle), 0, size * std::cos(angle)};
    FaceToward(stars.Of("#FFF6DC"), {at - aside, at - up, at + aside, at + up}, Vector3{} - On(angle, 0, 1));
  }
  stars.parts[0].material = "art/glow";
  shape.Add(stars);
}

// A crescent over the house, as one sees it from the street, in a light of its own.
void AddMoon(Shape& shape, const Sky& sky) {
  constexpr float angle = 4.26f, height = 21.4f, size = 2.1f, inner = 0.35f, tilt = 0.5f;
  constexpr int steps = 12;
  const Vector3 middle = On(angle, height, sky.away - 5), right{std::sin(angle), 0, -std::cos(angle)};
  auto At = [&](int step, float wide) {
    // way goes from -90 to 90 degrees. The cosine is 0 at both ends, so the outer and the inner
    // arc meet in the tips, and in the middle the crescent is 0.65 of size wide.
    const float way = kFullTurn * (float(step) / steps - 0.5f) / 2, x = size * wide * std::cos(way),
                y = size * std::sin(way);
    return middle + right * (x * std::cos(tilt) - y * std::sin(tilt)) +
           Vector3{0, x * std::sin(tilt) + y * std::cos(tilt), 0};
  };
  Shape moon;
  for (int i = 0; i < steps; ++i)
    FaceToward(moon.Of("#FFF8E2"), {At(i, 1), At(i + 1, 1), At(i + 1, inner), At(i, inner)},
               Vector3{} - On(angle, 0, 1));
  moon.parts[0].material = "art/glow";
  shape.Add(moon);
}

void AddClouds(Shape& shape, const Sky& sky, float away) {
  constexpr unsigned clouds = 16;
  shape.Of(sky.clouds);
  for (unsigned i = 0; i < clouds; ++i) {
    const float angle = kFullTurn * (float(i) + 0.6f * Noise::Random(i, 33)) / clouds,
                half = sky.size + 5 * Noise::Random(i, 35), foot = sky.lowest + 6 * Noise::Random(i, 34);
    const Vector3 middle = On(angle, foot, away), aside{-half * std::sin(angle), 0, half * std::cos(angle)},
                  up{0, half, 0};
    shape.PictureQuad(middle + aside, middle - aside, middle - aside + up, middle + aside + up);
    std::vector<Vertex>& drawn = shape.parts.back().corners;
    // The last six corners are the quad just added. Even clouds get the half of the picture with
    // uv.y from 0 to 0.5, odd ones that from 0.5 to 1.
    for (size_t corner = drawn.size() - 6; corner < drawn.size(); ++corner)
      drawn[corner].uv.y = (drawn[corner].uv.y + float(i % 2)) / 2, drawn[corner].color = sky.tint;
  }
}

Shape DrawSky(const Sky& sky) {
  Shape shape, things;
  if (sky.stars) {
    AddDome(shape, sky);
    AddStars(things, sky);
    AddMoon(things, sky);
    AddClouds(things, sky, sky.away - 10);
    // Scaling from the middle pushes these out without changing how large they look from there:
    // with an away of 236, clouds at 226 come to 316.4, just before the dome at 330.4.
    shape.Add(things, {}, 0, kBehindHills);
  }
  AddHorizon(shape, sky);
  // Without stars the near wall goes on far above the hills and no dome is needed. The clouds hang
  // 3.4 in front of it, behind the hills, which begin 4.8 in front.
  if (!sky.stars) AddClouds(shape, sky, NearOf(sky) - 3.4f);
  return shape;
}

void AddSkies(Recipes& recipes) {
  for (const auto& [name, lit] : {std::pair{"clouds", &ByDay}, {"clouds_evening", &InEvening}})
    recipes.push_back(
        {.name = fmt::format("{}/{}", kArt, name), .make = [=](const Made&) {
           const std::string picture = fmt::format("art/{}_picture", name);
           return MadeFiles{
               {fmt::format("resources/{}.png", picture), engine::EncodePng(DrawClouds(lit))},
               {fmt::format("{}/{}.mat", kArt, name),
                Json{{"shader", "Unlit"}, {"_MainTex", picture}, {"keywords", {"_BLENDED"}}}.dump()}};
         }});
  recipes.push_back(
      {.name = fmt::format("{}/sky", kArt), .make = [](const Made&) {
         Prefab skies{.name = "sky"};
         // The days stand under Hour0 to Hour2 in the order of kDay; the other three skies start
         // hidden beside them.
         for (size_t hour = 0; hour < kDay.size(); ++hour)
           skies.Add(fmt::format("Hour{}", hour))
               .Add({.name = "Daylight", .shape = DrawSky(kDay[hour]), .castsShadow = false});
         for (const auto& [name, sky] :
              {std::pair{"Lamplight", &kEvening}, {"Snow", &kWinterEvening}, {"Morning", &kMorning}})
           skies.Add({.name = name, .active = false, .shape = DrawSky(*sky), .castsShadow = false});
         return WritePrefab(skies, kArt);
       }});
}

const RecipeBook skies{AddSkies};

}  // namespace
}  // namespace content::towns
