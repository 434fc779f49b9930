// Frames around the pictures of showcases. Their corners keep their size, the bars between them are
// stretched.
#include <fmt/format.h>

#include "contentbuilder/Files.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/clay/Common.h"
#include "contentbuilder/art/things/Things.h"

namespace content::pictures {

using namespace clay;

namespace {

constexpr Vector2 kHalf{1.5f, 0.9f};  // of a frame
// The view is 3.2 by 2 units, so a unit is 160 pixels. An ornament has its middle 0.27 from the
// edge of the picture and kCorner is 0.575, so it may reach 0.3 from there; the petals of Leaves
// reach 0.28. A larger one would be stretched along with the bars.
constexpr int kWidth = 512, kHeight = 320, kCorner = 92;

// On all four corners.
void AddCorners(Model& m, const char* color, Finish finish, const Solid& corner) {
  // Copies are moved, not mirrored, so houses and hearts stay upright in all corners.
  for (float x : {-1.f, 1.f})
    for (float y : {-1.f, 1.f})
      m.Add(color, finish, Moved(corner, {x * (kHalf.x - 0.17f), y * (kHalf.y - 0.17f), 0.1f}));
}

// DrawFrame calls corners without a check, so a plain frame needs this instead of null.
void Nothing(Model&) {}
void Studs(Model& m) {
  AddCorners(m, "#F0B58E", Metal, Ball({}, 0.13f));
}
void Discs(Model& m) {
  AddCorners(m, "#EDF3F7", Metal, Disc({}, 0.19f, 0.1f, 0.05f));
  AddCorners(m, kBlue, Glass, Ball({0, 0, 0.06f}, 0.1f));
}
void Stars(Model& m) {
  AddCorners(m, "#FFE07B", Metal, PuffyStar(0.25f, {0, 0, 0.04f}, 0.6f));
}
void Houses(Model& m) {
  AddCorners(m, kPurple, Enamel, Plate(HouseSign(0.27f), 0.1f, 0.05f));
  AddCorners(m, kPaper, Enamel, HeartSolid(0.1f, {0, -0.04f, 0.12f}));
}
void Leaves(Model& m) {
  // Petals are turned before AddCorners moves them, so they go around the middle of their own
  // flower.
  for (float lean : {0.f, 72.f, 144.f, 216.f, 288.f})
    AddCorners(m, kLeaf, Enamel, Turned(Egg({0, 0.15f, 0}, {0.08f, 0.13f, 0.05f}), {0, 0, lean}));
  AddCorners(m, "#FF9DB6", Enamel, Ball({0, 0, 0.06f}, 0.1f));
}
void Jewels(Model& m) {
  AddCorners(m, kGold, Metal,
             Plate(Outline({{0, 0.27f}, {0.27f, 0}, {0, -0.27f}, {-0.27f, 0}}), 0.08f, 0.03f));
  AddCorners(m, "#7CCBF2", Glass,
             Plate(Outline({{0, 0.18f}, {0.18f, 0}, {0, -0.18f}, {-0.18f, 0}}), 0.16f, 0.08f));
}

// All are of the same wood; the trim and the corners tell how precious one is.
struct Frame {
  const char *name, *trim;
  void (*corners)(Model&);
};
constexpr Frame kFrames[] = {{"wood", kPaper, Nothing},  // of who has won none yet
                             {"bronze", "#E29A6C", Studs},   {"silver", "#D3DDE4", Discs},
                             {"gold", kGold, Stars},         {"platinum", "#C9B8EA", Houses},
                             {"emerald", "#1FA97A", Leaves}, {"diamond", "#5FB8EE", Jewels}};

engine::Image DrawFrame(const Frame& frame) {
  Model m;
  // A ring between two distances from the outer edge. The trim starts at 0.18 and the wood ends at
  // 0.2, so no gap shows. The outer radius, 0.1 - from / 2, is 0.01 for the trim and would be
  // negative for a start beyond 0.2.
  auto Bars = [](float from, float to) {
    return Cut(Field({}, kHalf - Vector2{from, from}, 0.1f - from / 2),
               Field({}, kHalf - Vector2{to, to}, 0.05f));
  };
  m.Add(kWood, Enamel, Plate(Bars(0, 0.2f), 0.1f, 0.06f));
  m.Add(frame.trim, Metal, Plate(Bars(0.18f, 0.25f), 0.07f, 0.025f));
  frame.corners(m);
  return Photograph(
      m, {.width = kWidth, .height = kHeight, .turn = 0, .pitch = 0, .view = {-1.6f, -1, 3.2f, 2}});
}

void AddFrames(Recipes& recipes) {
  for (const Frame& frame : kFrames) {
    const std::string file = fmt::format("photoframes/{}", frame.name);
    // One recipe makes both files, since the borders are pixels of this very picture.
    Recipe recipe{.name = file, .code = things::kCode, .make = [=](const Made&) {
                    return MadeFiles{
                        {file + ".png", engine::EncodePng(DrawFrame(frame))},
                        {file + ".sprite", Json{{"borders", {kCorner, kCorner, kCorner, kCorner}}}.dump()}};
                  }};
    recipes.push_back(std::move(recipe));
  }
}

const RecipeBook frames{AddFrames};

}  // namespace
}  // namespace content::pictures
