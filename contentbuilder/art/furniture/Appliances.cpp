// Stoves, fridges and washing machines. They stand at a wall at z = 0, beside each other from x = 0 on.
#include "contentbuilder/Houses.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::furniture {
namespace {

// Burners go in pairs, the even one near the wall and the odd one in front of it. Four make two
// columns, at 1/4 and 3/4 of the width; six make three, at 1/6, 1/2 and 5/6. An odd count would
// leave the last column with only its back burner.
void AddBurners(Shape& shape, float left, float width, int count) {
  constexpr float y = kCounterHeight;
  for (int i = 0; i < count; ++i) {
    const float x = left + width * (float(i / 2) + 0.5f) / float((count + 1) / 2),
                z = kCounterDepth * (i % 2 ? 0.72f : 0.3f);
    shape.Of(kCoal).Lathe({x, y, z}, {{0.09f, 0}, {0.09f, 0.012f}, {0, 0.012f}}, 12);
    shape.Of("#7C7A78").Lathe({x, y, z}, {{0.045f, 0}, {0.045f, 0.018f}, {0, 0.018f}}, 10);
  }
}

void AddPot(Shape& shape, const Vector3& at) {
  shape.Of("#E4574A").Lathe(at, {{0.12f, 0}, {0.15f, 0.03f}, {0.15f, 0.15f}, {0.155f, 0.16f}}, 16);
  // The lid starts at the radius and height where the side ends, 0.155 and 0.16, so no gap shows
  // between the two colours.
  shape.Of("#F27A66").Lathe(at, {{0.155f, 0.16f}, {0.11f, 0.2f}, {0, 0.215f}}, 16);
  shape.Of(kBrass).Ball(at + Vector3{0, 0.235f, 0}, {0.03f, 0.028f, 0.03f}, 8);
  for (float side : {-1.f, 1.f})
    shape.Of("#E4574A").SoftBox(at + Vector3{side * 0.17f - 0.03f, 0.1f, -0.05f},
                                at + Vector3{side * 0.17f + 0.03f, 0.13f, 0.05f}, 0.01f);
}

void AddStove(Shape& shape, float left, float width, int burners) {
  constexpr float deep = kCounterDepth, top = kCounterHeight;
  shape.Of(kTint).SoftBox({left, 0.04f, 0.02f}, {left + width, top - 0.02f, deep}, 0.02f);
  shape.Of(kCoal).Box({left + 0.03f, top - 0.02f, 0.05f}, {left + width - 0.03f, top, deep - 0.02f});
  AddBurners(shape, left, width, burners);
  // Each layer of the oven's front stands out a little more than the one behind it: 0.012 for the
  // dark frame, 0.016 for the light, 0.028 for the loaf and 0.03 for the rack. Equal depths would
  // make the faces flicker through each other.
  shape.Of("#3A3F45").Box({left + 0.08f, 0.22f, deep}, {left + width - 0.08f, 0.62f, deep + 0.012f});
  shape.Of("#F2A24A").Box({left + 0.13f, 0.28f, deep}, {left + width - 0.13f, 0.56f, deep + 0.016f});
  const float middle = left + width / 2;  // a loaf is in its light
  shape.Of("#B4632C").Ball({middle, 0.38f, deep + 0.016f}, {0.17f, 0.09f, 0.012f}, 12);
  shape.Of("#3A3F45").Box({left + 0.13f, 0.31f, deep + 0.012f}, {left + width - 0.13f, 0.325f, deep + 0.03f});
  shape.Of(kBrass).SoftBox({left + 0.08f, 0.66f, deep + 0.03f}, {left + width - 0.08f, 0.7f, deep + 0.07f},
                           0.015f);
  for (int i = 0; i < burners; ++i)
    shape.Of(kBrass).Ball({left + width * (float(i) + 0.5f) / float(burners), 0.8f, deep + 0.015f},
                          {0.034f, 0.034f, 0.03f}, 10);
  // The pot's share of the width is the middle of a column from AddBurners: the left one of two,
  // or the middle one of three. It is lifted by 0.018, the height of a burner's inner disc, so a
  // change there has to be made here too.
  AddPot(shape, {left + width * (burners > 4 ? 0.5f : 0.25f), top + 0.018f, deep * 0.6f});
}

// What a child has drawn: home. Magnets hold it.
Shape Drawing() {
  constexpr float z = 0.012f;
  Shape drawing;
  drawing.Of("#FFFDF4").SoftBox({-0.13f, -0.17f, 0}, {0.13f, 0.17f, z}, 0.005f);
  drawing.Of("#FF7A66").Box({-0.07f, -0.1f, z}, {0.05f, 0, z + 0.004f});
  drawing.Of("#2E9FF0").Prism({{-0.09f, 0}, {-0.01f, 0.08f}, {0.07f, 0}}, z, z + 0.005f);
  drawing.Of("#6CBF4A").Box({-0.11f, -0.14f, z}, {0.11f, -0.1f, z + 0.004f});
  drawing.Of("#FFC72E").Ball({0.08f, 0.09f, z}, {0.03f, 0.03f, 0.005f}, 12);
  drawing.Of("#1FB0A2").Ball({-0.1f, 0.15f, z}, {0.026f, 0.026f, 0.016f}, 10);
  drawing.Of("#FF6F5E").Ball({0.1f, 0.15f, z}, {0.026f, 0.026f, 0.016f}, 10);
  return drawing;
}

// A large one has two doors above, and gives ice.
void AddFridge(Shape& shape, float left, float height, bool isLarge) {
  constexpr float width = 0.86f, deep = 0.84f, foot = 0.06f;
  const float right = left + width, middle = left + width / 2, split = height * 0.34f, top = height - 0.01f;
  shape.Of(kTint).SoftBox({left, 0.03f, 0.02f}, {right, height, deep - 0.04f}, 0.07f);
  // A door begins inside the body and ends 0.05 in front of `deep`. It is 0.006 narrower at each
  // side, so two doors beside each other show a seam of 0.012. The handle sits at the right edge
  // if `isOpenedRight`, which brings the handles of the upper pair together at the middle.
  auto AddDoor = [&](float x0, float x1, float y0, float y1, bool isOpenedRight = false) {
    shape.Of(kTint).SoftBox({x0 + 0.006f, y0, deep - 0.06f}, {x1 - 0.006f, y1, deep + 0.05f}, 0.045f);
    const float handle = isOpenedRight ? x1 - 0.11f : x0 + 0.07f;
    shape.Of(kBrass).SoftBox({handle, y0 + (y1 - y0) * 0.25f, deep + 0.04f},
                             {handle + 0.045f, y0 + (y1 - y0) * 0.75f, deep + 0.1f}, 0.015f);
  };
  AddDoor(left, right, foot, split);
  const float high = engine::Lerp(split, top, 0.62f);
  // The back of the sheet lies on the face of the door, at `deep` + 0.05. On a large fridge it
  // moves to the right door, as the ice is in the left one.
  shape.Add(Drawing(), {isLarge ? right - 0.15f : middle + 0.12f, high, deep + 0.05f}, {0, 0, -6});
  if (!isLarge) return AddDoor(left, right, split + 0.01f, top);
  AddDoor(left, middle, split + 0.01f, top, true);
  AddDoor(middle, right, split + 0.01f, top);
  // From 0.13 to 0.37 of the width is centred on 0.25, the middle of the left door. The panel
  // stands 0.01 out of the door's face, and the blue field another 0.004 out of the panel.
  shape.Of("#FFFDF4").SoftBox({left + width * 0.13f, height * 0.6f, deep + 0.03f},
                              {left + width * 0.37f, height * 0.79f, deep + 0.06f}, 0.015f);
  shape.Of("#6FB7CE").Box({left + width * 0.16f, height * 0.615f, deep + 0.055f},
                          {left + width * 0.34f, height * 0.735f, deep + 0.064f});
}

void AddDrum(Shape& shape, float left, bool isDryer) {
  constexpr float width = 0.62f, deep = 0.6f;
  shape.Of(kTint).SoftBox({left, 0.03f, 0.03f}, {left + width, 0.88f, deep}, 0.025f);
  shape.Of("#EDF0F0").Box({left + 0.03f, 0.74f, deep}, {left + width - 0.03f, 0.85f, deep + 0.01f});
  shape.Of("#2BA59A").Ball({left + width - 0.12f, 0.795f, deep + 0.015f}, {0.03f, 0.03f, 0.02f}, 8);
  shape.Of(kCoal).Box({left + 0.08f, 0.775f, deep + 0.01f}, {left + 0.26f, 0.82f, deep + 0.014f});
  Shape door;
  door.Of(kChrome).Lathe({}, {{0.22f, 0}, {0.22f, 0.03f}, {0.16f, 0.045f}, {0.16f, 0.02f}}, 20);
  door.Of(isDryer ? "#E7E2DA" : "#6F95A6").Lathe({}, {{0.165f, 0.025f}, {0, 0.05f}}, 20);
  // A lathe turns around the y axis, so the finished door is tipped by 90 degrees to face the
  // room.
  shape.Add(door, {left + width / 2, 0.4f, deep}, {90, 0, 0});
}

}  // namespace

Shape KitchenAppliances(int level) {
  const bool isLarge = level >= 3;
  Shape shape;
  // The stove's right end must stay left of the fridge: 0.06 + 0.94 = 1 before 1.05 for the large
  // pair, 0.06 + 0.82 = 0.88 before 0.98 for the small one. At level 2 the fridge is already tall
  // but still has one upper door.
  AddStove(shape, 0.06f, isLarge ? 0.94f : 0.82f, isLarge ? 6 : 4);
  AddFridge(shape, isLarge ? 1.05f : 0.98f, level < 2 ? 1.75f : 2.05f, isLarge);
  return shape;
}

Shape Hood() {
  // Four corners at a radius of 0.707 make a square with sides of 1 once it is turned by 45
  // degrees. Scaling it by `width` and `deep` then gives the hood its true measures, while its
  // heights stay as they are.
  constexpr float middle = 0.73f, width = 0.54f, foot = 1.66f, corner = 0.707f, neck = 0.24f, deep = 0.4f,
                  pipe = 0.11f, top = storeyHeight - 0.24f;  // below the moulding
  Shape square, hood;                                        // a lathe of four sides
  square.Of(kTint).Lathe({}, {{corner, 0}, {corner, 0.07f}, {neck, 0.24f}, {0, 0.24f}}, 4);
  hood.Add(square.Moved({}, 45), engine::Placement({middle, foot, deep / 2 + 0.02f}, {}, {width, 1, deep}));
  // The pipe starts inside the hood, 0.1 above its foot, where the sloping sides still hide its
  // lower end.
  hood.Of(kTint).Box({middle - pipe, foot + 0.1f, 0.02f}, {middle + pipe, top, 0.02f + 2 * pipe});
  SmoothNormals(hood, 10);
  SpreadTexture(hood.parts[0]);
  return hood;
}

Shape LaundryAppliances(int level) {
  Shape shape;
  AddDrum(shape, 0.05f, false);
  AddDrum(shape, 0.72f, true);
  // Each level keeps what the ones before it had. The board lies just above both machines, which
  // end at 0.88, and spans them from 0.05 to 1.34 with a little to spare. The basket of level 4
  // stands on it at 0.93, so it relies on the board being there.
  if (level >= 2) shape.Of(kBeech).Box({0.02f, 0.89f, 0.02f}, {1.38f, 0.93f, 0.64f});
  if (level >= 3) {
    shape.Of(kTint).Box({0.02f, 1.5f, 0.02f}, {1.38f, 1.55f, 0.3f});
    shape.Of("#FBF3E4").SoftBox({0.15f, 1.55f, 0.05f}, {0.5f, 1.75f, 0.27f}, 0.04f);
    shape.Of("#7E9AA6").SoftBox({0.6f, 1.55f, 0.05f}, {0.95f, 1.7f, 0.27f}, 0.04f);
  }
  if (level >= 4)
    shape.Of(kBeech).Lathe({1.15f, 0.93f, 0.3f}, {{0.13f, 0}, {0.17f, 0.2f}, {0.15f, 0.2f}}, 12);
  return shape;
}

}  // namespace content::furniture
