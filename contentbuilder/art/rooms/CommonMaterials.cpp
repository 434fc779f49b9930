// Materials that all rooms share: plain colours, and light and shade that lie on walls and floors.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/furniture/Lamps.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/rooms/Parts.h"
#include "contentbuilder/art/shapes/Prefab.h"

namespace content::rooms {
namespace {

// For what the sun has bleached for years.
engine::Image DrawFadedPalette() {
  constexpr Color cream{1, 0.94f, 0.82f, 1};
  constexpr float fades = 0.42f;
  engine::Image palette = DrawPalette();
  for (int y = 0; y < palette.height; ++y)
    for (int x = 0; x < palette.width; ++x) {
      uint8_t* pixel = palette.At(x, y);
      const float light = float(std::max({pixel[0], pixel[1], pixel[2]}));
      for (float channel : {cream.r, cream.g, cream.b}) {
        *pixel = uint8_t(std::lround(engine::Lerp(float(*pixel), channel* light, fades)));
        ++pixel;
      }
    }
  return palette;
}

// Stretched below each piece of furniture.
Shape OneFootShade() {
  Shape shade;
  FloorPicture(shade.Of("art/soft_shadow"), {-0.5f, -0.5f}, {0.5f, 0.5f}, 0);
  return shade;
}

// Stands in the middle of each lamp's shade, whose outline it surrounds.
Shape OneLampGlow() {
  Shape glow;
  FrontPicture(glow.Of(furniture::kRoomLamplight), {-0.5f, -0.5f}, {0.5f, 0.5f}, 0);
  return glow;
}

// Of one colour, and at each pixel as strong as told.
engine::Image DrawLight(int width, int height, const std::array<uint8_t, 3>& color,
                        const std::function<float(int, int)>& strengthAt) {
  engine::Image image(width, height);
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) {
      uint8_t* pixel = image.At(x, y);
      std::ranges::copy(color, pixel);
      pixel[3] = uint8_t(strengthAt(x, y));
    }
  }
  return image;
}

// From -1 to 1.
Vector2 AwayFromMiddle(int x, int y, int size) {
  return {(float(x) + 0.5f) / float(size) * 2 - 1, (float(y) + 0.5f) / float(size) * 2 - 1};
}

engine::Image DrawLampOf(const std::array<uint8_t, 3>& color, float strength) {
  constexpr int size = 64;
  return DrawLight(size, size, color, [strength](int x, int y) {
    const float light = std::max(0.f, 1 - AwayFromMiddle(x, y, size).Length());
    return strength * light * light * (3 - 2 * light);
  });
}

engine::Image DrawLamplight() {
  return DrawLampOf({255, 168, 106}, 110);  // amber, on green walls too
}

engine::Image DrawRoomLamplight() {
  return DrawLampOf({237, 190, 174}, 125);  // pale, so that walls and bricks keep their own colour
}

// Around what the player is proud of: a soft glow with a breath of rays.
engine::Image DrawPride() {
  constexpr int size = 256, rays = 7;
  constexpr float strength = 230, inRays = 0.35f;
  return DrawLight(size, size, {255, 214, 110}, [](int x, int y) {
    const Vector2 away = AwayFromMiddle(x, y, size);
    const float ray = 0.5f + 0.5f * std::sin(rays * std::atan2(away.y, away.x));
    return strength * Rise(1, 0.1f, away.Length()) * (1 - inRays + inRays * ray);
  });
}

// A breath on the grass, where neighbours have their walls.
engine::Image DrawGhost() {
  return DrawLight(4, 4, {255, 255, 255}, [](int, int) { return 40.f; });
}

// From dark at the wall to clear.
engine::Image DrawShade() {
  constexpr int height = 64;
  return DrawLight(4, height, {52, 46, 66}, [](int, int y) {
    const float dark = float(y) / (height - 1);
    return 135 * dark * dark;
  });
}

// How much light twigs before the window leave there.
float BelowLeaves(const Vector2& at) {
  constexpr unsigned leaves = 15;
  constexpr float length = 0.2f, slim = 0.46f, shade = 0.5f;
  float dark = 0;
  for (unsigned leaf = 0; leaf < leaves; ++leaf) {
    const float along = Noise::Random(leaf, 75), aside = Noise::Random(leaf, 76) - 0.5f,
                turn = 6.2832f * Noise::Random(leaf, 77);
    // They hang in from the upper right corner.
    const Vector2 middle{1.05f - 0.95f * along + 0.3f * aside, 1 - 0.5f * along * along - 0.5f * aside},
        away = at - middle;
    const Vector2 own{away.x * std::cos(turn) + away.y * std::sin(turn),
                      (away.y * std::cos(turn) - away.x * std::sin(turn)) / slim};
    dark = std::max(dark, Rise(length, 0.8f * length, own.Length()));
  }
  return 1 - shade * dark;
}

// The light of a window on floor and wall, with the shadows of its cross and of a tree.
engine::Image DrawSunlight() {
  constexpr int size = 256;
  return DrawLight(size, size, {255, 222, 190}, [](int x, int y) {
    auto Bright = [](float away) {
      const float place = std::abs(away);
      return Rise(0.025f, 0.07f, place) * Rise(0.98f, 0.9f, place);
    };
    const Vector2 away = AwayFromMiddle(x, y, size), at{float(x) / size * 2 - 1, 1 - float(y) / size * 2};
    return 112 * Bright(away.x) * Bright(away.y) * BelowLeaves(at);
  });
}

// Loops of wool, a metre of them, that lighten and darken the rug below.
engine::Image DrawPile() {
  constexpr int size = 256, rows = 18;
  constexpr float neutral = 0.5f, depth = 0.14f, uneven = 0.045f;
  engine::Image image(size, size);
  for (int y = 0; y < size; ++y) {
    for (int x = 0; x < size; ++x) {
      const Vector2 at{float(x) * rows / size, float(y) * rows / size};
      const int row = int(at.y);
      const float along = at.x + 0.5f * float(row % 2);
      const Vector2 own{2 * (along - std::floor(along)) - 1, 2 * (at.y - float(row)) - 1};
      const float loop = std::max(0.f, 1 - own.Length() * own.Length() * 0.8f),
                  tone = Noise::Random(unsigned(std::floor(along)) % rows, unsigned(row)) - 0.5f,
                  light = neutral + depth * (loop - 0.62f) + uneven * tone - 0.03f * own.y;
      uint8_t* pixel = image.At(x, y);
      pixel[0] = pixel[1] = pixel[2] = uint8_t(std::lround(255 * light)), pixel[3] = 255;
    }
  }
  return image;
}

// What of it is seen on its way there, with dust in it. Its edges are soft.
engine::Image DrawSunbeam() {
  constexpr int size = 128, motes = 46;
  constexpr float air = 112, mote = 190;
  return DrawLight(size, size, {255, 240, 202}, [](int x, int y) {
    auto Place = [](int at) { return (float(at) + 0.5f) / size; };
    const float inside = Rise(0, 0.34f, std::min(Place(y), 1 - Place(y))) * Rise(0, 0.05f, Place(x));
    float alpha = air * inside;
    for (unsigned i = 0; i < motes; ++i) {
      const Vector2 at{size * (0.1f + 0.85f * Noise::Random(i, 71)),
                       size * (0.2f + 0.6f * Noise::Random(i, 72))};
      const float radius = 0.8f + 0.9f * Noise::Random(i, 73),
                  away = std::hypot(float(x) - at.x, float(y) - at.y);
      alpha = std::max(alpha, mote * inside * Rise(radius + 0.7f, radius - 0.4f, away));
    }
    return alpha;
  });
}

engine::Image DrawPlainPalette() {
  engine::Image palette = DrawPalette();
  land::PaintLeaves(palette);
  return palette;
}

// Each has a picture of its own.
struct Material {
  std::string_view name, shader;
  std::vector<std::string> keywords;
  engine::Image (*draw)();
};

MadeFiles MakeCommonMaterials() {
  static const std::vector<Material> materials = {{"palette", "Lit", {"_PALETTE"}, DrawPlainPalette},
                                                  {"palette_faded", "Lit", {"_PALETTE"}, DrawFadedPalette},
                                                  {"wall_dirt", "Lit", {"_BLENDED"}, DrawDirt},
                                                  {"ghost", "Unlit", {"_BLENDED"}, DrawGhost},
                                                  {"sunbeam", "Unlit", {"_BLENDED"}, DrawSunbeam},
                                                  {"pride", "Unlit", {"_BLENDED", "_TWOSIDED"}, DrawPride},
                                                  {"shade", "Unlit", {"_LIGHT"}, DrawShade},
                                                  {"sunlight", "Unlit", {"_LIGHT"}, DrawSunlight},
                                                  {"lamplight", "Unlit", {"_LIGHT"}, DrawLamplight},
                                                  {"room_lamplight", "Unlit", {"_LIGHT"}, DrawRoomLamplight},
                                                  {"pile", "Unlit", {"_LIGHT"}, DrawPile}};
  MadeFiles files{WriteMesh(OneLampGlow(), "resources/art", "lamp_glow"),
                  WriteMesh(OneFootShade(), "resources/art", "foot_shade")};
  auto Write = [&](std::string_view path, const Json& material) {
    files.emplace_back(fmt::format("resources/{}.mat", path), material.dump());
  };
  for (const auto& [name, shader, keywords, draw] : materials) {
    const std::string path = fmt::format("art/{}", name), picture = path + "_picture";
    files.emplace_back(fmt::format("resources/{}.png", picture), engine::EncodePng(draw()));
    Write(path, {{"shader", shader}, {"_MainTex", picture}, {"keywords", keywords}});
  }
  const std::string palette = "art/palette_picture";
  Write(kGlazed, {{"shader", "Lit"}, {"_MainTex", palette}, {"_Gloss", 0.8}, {"keywords", {"_PALETTE"}}});
  Write("art/ceiling", {{"shader", "Unlit"}, {"_MainTex", palette}, {"keywords", {"_PALETTE"}}});
  Write("art/daylight", {{"shader", "Unlit"}, {"keywords", {"_LIGHT"}}});
  return files;
}

const RecipeBook common{[](Recipes& recipes) {
  recipes.push_back({.name = "common materials", .make = [](const Made&) { return MakeCommonMaterials(); }});
}};

}  // namespace

Prefab ShadeBelow(const Vector3& at, float width, float depth) {
  return {.name = "Shade",
          .layer = "Furniture",
          .at = at,
          .scale = {width, 1, depth},
          .mesh = "art/foot_shade",
          .materials = {"art/soft_shadow"},
          .castsShadow = false};
}

Prefab LampGlow(const Vector3& at, const Vector2& size, float turn, float tilt) {
  return {.name = "Glow",
          .layer = "Furniture",
          .at = at,
          .turn = turn,
          .tilt = tilt,
          .scale = {size.x, size.y, 1},
          .mesh = "art/lamp_glow",
          .materials = {std::string(furniture::kRoomLamplight)},
          .castsShadow = false};
}

}  // namespace content::rooms
