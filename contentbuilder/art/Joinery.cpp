/*
 * Builds furniture and small household things from boxes, lathes, beams and prisms, with variants
 * chosen by the crest, legs, front and modern flag of a Craft. Furniture stands on y 0 around the
 * origin, its front towards positive z and its back towards negative z. Colour is a state of the
 * Shape: Of chooses it and what is drawn next takes it, so some helpers rely on their caller's
 * choice. Cupboards and tables are put together first and smoothed as a whole, and the steps that
 * turn grain or show end rings follow the smoothing.
 */
#include "contentbuilder/art/Joinery.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/Bathroom.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Crests.h"
#include "contentbuilder/art/Foliage.h"
#include "contentbuilder/art/Models.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Simplify.h"

namespace content {
namespace {

// Here at is the middle of the pile's foot. Each book is 0.05 thick, so the centres lie at 0.025,
// 0.075 and 0.125 and the pile ends at 0.15, the height at which AddTrinkets sets a plant on it.
// Widths shrink from 0.3 to 0.24, and the remainder turns the books by -12, -5 and 2 degrees.
void Books(Shape& shape, const Vector3& at) {
  constexpr std::array<std::string_view, 3> colors = {kTeal, kCream, kCoral};
  for (int i = 0; i < 3; ++i) {
    Lay(shape, colors[size_t(i)], {0.3f - 0.03f * float(i), 0.05f, 0.21f},
        at + Vector3{0, 0.025f + 0.05f * float(i), 0}, {0, float(i * 37 % 30) - 12, 0}, 0.01f);
  }
}

}  // namespace

// Works on a copy, so the caller has to keep the result. All parts get new normals, but only
// tinted ones have their texture spread.
Shape Smooth(Shape shape) {
  constexpr float round = 56;  // degrees: the bevels of soft boxes melt into their sides, corners too
  SmoothNormals(shape, round);
  for (Part& part : shape.parts)
    if (part.material == kTint) SpreadTexture(part);  // threads and grain go on around edges
  return shape;
}

// Only the name of the material changes; corners and their colours stay. Parts that are tinted or
// have another material pass through untouched.
Shape Glazed(Shape shape) {
  for (Part& part : shape.parts)
    if (part.material == kPlain) part.material = kGlazed;
  return shape;
}

namespace {

// Compares only the x of the palette coordinate, so whatever shares a column with one of these
// metals counts as metal too. Comparing floats exactly works because both sides come out of the
// same function.
bool IsMetal(const Color& color) {
  constexpr std::array<std::string_view, 6> metals = {kBrass,    kGunmetal, "#E8BE58",
                                                      "#C9CED1", "#D2DCE4", "#8E979C"};
  return std::ranges::any_of(metals, [&](std::string_view metal) {
    return PaletteUV(Color::Parse(metal).value()).x == PaletteUV(color).x;
  });
}

// Metal is bright where it looks at a window, and dark beside that.
float Reflection(const Vector3& normal) {
  // The cosine has two peaks in a full turn, 0.45 radians from positive z towards positive x and
  // the point opposite. A normal straight up is clamped to 1 and gives 1.25, one along positive z
  // gives about 0.99, and one straight down about 0.51. The last line eases the share, so that
  // light changes gently near both limits.
  constexpr float dark = 0.5f, bright = 1.25f;
  const float around = 0.5f + 0.5f * std::cos(2 * std::atan2(normal.x, normal.z) - 0.9f),
              up = std::clamp(0.55f * normal.y + 0.75f * around, 0.f, 1.f);
  return engine::Lerp(dark, bright, up * up * (3 - 2 * up));
}

}  // namespace

// Splits plain parts into metal and the rest, triangle by triangle, and gathers all metal in one
// glazed part. Because metal leaves here as kGlazed and only kPlain is looked at, a second call
// does not shade it again.
Shape Polished(const Shape& shape) {
  Shape polished;
  Part metal{std::string(kGlazed), {}};
  for (const Part& part : shape.parts) {
    if (part.material != kPlain) {
      polished.parts.push_back(part);
      continue;
    }
    Part rest{part.material, {}};
    // Corners come in threes, one triangle after another, so their number must be a multiple of
    // three. The first corner's colour decides for the whole triangle, which keeps it from being
    // torn between two materials.
    for (auto corner = part.corners.begin(); corner != part.corners.end(); corner += 3) {
      const bool isMetal = IsMetal(corner->color);
      for (auto at = corner; at != corner + 3; ++at) {
        Vertex own = *at;
        // Dark metals, with red below 0.4, get half as much light again, as the plain factor would
        // hardly show on them. The factor can thus reach 1.5 * 1.25 = 1.875.
        const float light = Reflection(own.normal.Normalized()) * (own.color.r < 0.4f ? 1.5f : 1);
        if (isMetal) own.color = own.color * Color{light, light, light, 1};
        (isMetal ? metal : rest).corners.push_back(own);
      }
    }
    if (!rest.corners.empty()) polished.parts.push_back(std::move(rest));
  }
  // Metal joins a glazed part that is already there, so that the shape does not gain a second part
  // of the same material. Without metal no empty part is added.
  if (metal.corners.empty()) return polished;
  auto glazed = std::ranges::find(polished.parts, kGlazed, &Part::material);
  if (glazed == polished.parts.end())
    polished.parts.push_back(std::move(metal));
  else
    glazed->corners.insert(glazed->corners.end(), metal.corners.begin(), metal.corners.end());
  return polished;
}

// Sets four legs with their middles at plus and minus x and z, from the floor up to height. Base
// is one solid block that reaches exactly to x and z, which is why Chair and AddFrame avoid it.
// Oak or gunmetal stays chosen afterwards, and UmbrellaStand draws its rails in it without
// choosing again.
void Legs(Shape& shape, Craft::Legs legs, float x, float z, float height, float thick) {
  const float half = thick / 2;
  shape.Of(legs == Craft::Legs::Steel ? kGunmetal : kOak);
  if (legs == Craft::Legs::Base) return shape.Box({-x, 0, -z}, {x, height, z});
  for (float side : {-1.f, 1.f}) {
    for (float end : {-1.f, 1.f}) {
      const Vector3 foot{side * x, 0, end * z};
      if (legs == Craft::Legs::Turned) {
        shape.Lathe(foot,
                    std::array<Vector2, 5>{{{half * 0.6f, 0},
                                            {half * 1.2f, height * 0.3f},
                                            {half * 0.7f, height * 0.45f},
                                            {half * 1.25f, height * 0.8f},
                                            {half * 1.25f, height}}},
                    6);
      } else if (legs == Craft::Legs::Spools) {
        shape.Lathe(foot,
                    std::array<Vector2, 7>{{{half * 0.7f, 0},
                                            {half * 1.3f, height * 0.17f},
                                            {half * 0.6f, height * 0.34f},
                                            {half * 1.3f, height * 0.51f},
                                            {half * 0.6f, height * 0.68f},
                                            {half * 1.3f, height * 0.85f},
                                            {half, height}}},
                    7);
      } else if (legs == Craft::Legs::Pegs) {
        shape.Lathe(
            foot, std::array<Vector2, 3>{{{half * 0.45f, 0}, {half * 0.55f, 0}, {half * 0.95f, height}}}, 8);
      } else if (legs == Craft::Legs::Logs) {
        AddLog(shape, foot, foot + Vector3{0, height, 0}, half * 1.25f);
        // Chosen again so that the caller finds oak here as after other wooden legs, whatever
        // AddLog has drawn with.
        shape.Of(kOak);
      } else if (legs == Craft::Legs::Curved) {  // its knee and its foot look outwards
        // Side and end are each 1 or -1, so out points diagonally away from the middle and one
        // list of points serves all four corners. The way bulges out at the knee, draws in at the
        // ankle and ends above its own foot.
        const Vector3 out = Vector3{side, 0, end} * half, up{0, height, 0};
        Tube(shape,
             {foot + out * 0.6f, foot + out * 0.6f + up * 0.18f, foot - out * 0.25f + up * 0.34f,
              foot + out * 0.15f + up * 0.72f, foot + up},
             {half * 0.85f, half * 0.75f, half * 0.6f, half * 1.15f, half * 1.3f});
      } else if (legs == Craft::Legs::Splayed) {
        // The foot stays at x and z and the top moves inwards by the lean on both axes. A
        // cupboard's foot of 0.23 leans by 0.08; from a height of about 0.46 on, the limit of 0.16
        // holds, so that tall legs do not meet under the seat or plate.
        const float lean = std::min(0.35f * height, 0.16f);
        shape.Beam(foot + Vector3{0, 0.1f * thick, 0}, {side * (x - lean), height, end * (z - lean)},
                   thick * 0.7f, thick * 0.7f);
      } else {
        const float slim = legs == Craft::Legs::Steel ? half * 0.5f : half;
        shape.Box(foot - Vector3{slim, 0, slim}, foot + Vector3{slim, height, slim});
      }
    }
    // A runner on the floor joins the front and back leg of each side. It has the width of the
    // slim steel legs, so their sides are flush.
    if (legs == Craft::Legs::Steel)
      shape.Box({side * x - half * 0.5f, 0, -z}, {side * x + half * 0.5f, half, z});
  }
}

// Sweeps a ring of corners along the way and closes both ends. The way needs at least two points
// and radii at least one value; when there are fewer radii than points, the last one goes on, as
// for the handles of Basket, which pass a single one.
void Tube(Shape& shape, const std::vector<Vector3>& way, const std::vector<float>& radii, int sides) {
  auto At = [&](size_t i, int side) {
    // The direction at a point runs from its neighbour before to its neighbour after, so that
    // bends are mitred; at the ends the point itself stands in for the missing neighbour. The
    // helper axis changes when the way runs nearly along z, since a cross product with a parallel
    // axis would vanish. Rings match corner by corner as long as neighbours use the same axis, so
    // keep a way on one side of 0.8.
    const Vector3 along = (way[std::min(i + 1, way.size() - 1)] - way[i ? i - 1 : 0]).Normalized(),
                  across = along.Cross(std::abs(along.z) > 0.8f ? Vector3::Right() : Vector3::Forward())
                               .Normalized(),
                  up = across.Cross(along);
    const float angle = 6.2832f * float(side) / float(sides);
    return way[i] + (across * std::cos(angle) + up * std::sin(angle)) * radii[std::min(i, radii.size() - 1)];
  };
  for (size_t i = 1; i < way.size(); ++i)
    for (int side = 0; side < sides; ++side) {
      // The last argument is the mean offset of two opposite corners from their points on the way.
      // It leads out of the tube, and FaceToward needs it to know which side is seen.
      const Vector3 a = At(i - 1, side), c = At(i, side + 1);
      FaceToward(shape, {a, At(i - 1, side + 1), c, At(i, side)}, (a + c - way[i - 1] - way[i]) / 2);
    }
  for (const size_t end : {size_t(0), way.size() - 1}) {
    std::vector<Vector3> cap;
    for (int side = 0; side < sides; ++side) cap.push_back(At(end, side));
    // The caps look away from the tube: the last along the way, the first against it.
    FaceToward(shape, cap, end ? way[end] - way[end - 1] : way[0] - way[1]);
  }
}

// The box is made around the origin and only then turned and moved, so it turns about its own
// middle. For the same reason at is its centre and not its foot: what lies on a surface needs half
// its own height added.
void Lay(Shape& shape, std::string_view color, const Vector3& size, const Vector3& at, const Vector3& turn,
         float round) {
  Shape box;
  box.Of(color).SoftBox(size * -0.5f, size * 0.5f, round);
  shape.Add(box, engine::Placement(at, engine::Quaternion::FromEuler(turn), Vector3::One()));
}

// Keeps a triangle when the z of its flat normal is above least, which is sensible from -1 to 1.
// With 0, sides that look exactly along x or y go as well as the back; with -0.5 they stay. Parts
// keep their order and number, even when nothing is left in one.
Shape WithoutBack(const Shape& shape, float least) {
  Shape front;
  for (const Part& part : shape.parts) {
    Part& kept = front.parts.emplace_back(Part{part.material, {}});
    for (auto corner = part.corners.begin(); corner != part.corners.end(); corner += 3) {
      const Vector3 &a = corner[0].position, &b = corner[1].position, &c = corner[2].position;
      // The normal is taken from the positions and not from the corners, whose normals may be
      // smoothed and lean away from the face. The order of the two edges fits the winding of the
      // shapes; swapped, it would keep the backs. ShowEndGrain uses the same order.
      if ((c - a).Cross(b - a).Normalized().z > least)
        kept.corners.insert(kept.corners.end(), corner, corner + 3);
    }
  }
  return front;
}

namespace {

// The rectangle of one door or drawer as seen from the front; face is the z of its surface, from
// which ornaments stand out.
struct Panel {
  float left, right, low, high, face;
};

// Of cane, in two tones that are near each other.
void Weave(Shape& shape, const Panel& p) {
  // The strand is only a wish: the number of columns and rows is rounded, at least one, and the
  // cells then stretch to fill the panel. A width of 0.46 gives 5 columns of 0.092. The diamonds
  // touch at their tips and let the lighter ground show between them. Ground and diamonds lie
  // 0.004 apart, so that neither flickers through the other.
  constexpr float strand = 0.1f;
  const float wide = p.right - p.left, high = p.high - p.low, below = p.face + 0.004f,
              above = p.face + 0.008f;
  FaceToward(
      shape.Of("#F3DDB0"),
      {{p.left, p.low, below}, {p.right, p.low, below}, {p.right, p.high, below}, {p.left, p.high, below}},
      {0, 0, 1});
  const float columns = std::max(1.f, std::round(wide / strand)),
              rows = std::max(1.f, std::round(high / strand)), halfWide = wide / columns / 2,
              halfHigh = high / rows / 2;
  shape.Of("#D9B375");
  for (int column = 0; column < int(columns); ++column)
    for (int row = 0; row < int(rows); ++row) {
      const float x = p.left + halfWide * float(2 * column + 1), y = p.low + halfHigh * float(2 * row + 1);
      FaceToward(shape,
                 {{x - halfWide, y, above},
                  {x, y - halfHigh, above},
                  {x + halfWide, y, above},
                  {x, y + halfHigh, above}},
                 {0, 0, 1});
    }
}

// The fields of doors, drawers and ends are painted in a colour of the style, so that one knows white and
// brown furniture apart from afar.
std::string_view FieldOf(Craft::Front front) {
  // Decorate, AddEnds and ColorOf all ask here, which keeps doors and ends of a cupboard in one
  // colour. A style that is not listed has fields in kTint, like its wood.
  switch (front) {
    case Craft::Front::Framed:
    case Craft::Front::Iron:
    case Craft::Front::Panes:
    case Craft::Front::Arched:
    case Craft::Front::Planks:
    case Craft::Front::Crossed:
    case Craft::Front::Cane:
    case Craft::Front::Moons:
      return kTeal;
    case Craft::Front::Grid:
      return kCream;
    default:
      return kTint;
  }
}

// What is on a door or drawer tells its style from afar.
void Decorate(Shape& shape, const Panel& p, Craft::Front front) {
  // The rim is 0.06 at most and shrinks on shallow panels, so that the two rims never take more
  // than 48 percent of the height: a drawer 0.2 high gets 0.048.
  const float wide = p.right - p.left, high = p.high - p.low, z = p.face, rim = std::min(0.06f, 0.24f * high);
  // This asks for the ornament only. DrawCupboard places the handle by another test, height above
  // width, so a panel that is a little wider than high gets the ornament of a door and the handle
  // of a drawer.
  const bool isDrawer = wide > 1.3f * high;
  auto Bar = [&](float left, float right, float low, float top, float thick) {
    // Bars begin 0.01 behind the surface, so that no gap shows where they sit on it. They take the
    // colour chosen last: Louvres and Grid choose none here and so keep that of the panel, which
    // DrawCupboard drew just before.
    shape.Box({left, low, z - 0.01f}, {right, top, z + thick});
  };
  auto AddField = [&](float low, float top) {
    constexpr float ahead = 0.003f;
    FaceToward(shape.Of(FieldOf(front)),
               {{p.left + rim, low, z + ahead},
                {p.right - rim, low, z + ahead},
                {p.right - rim, top, z + ahead},
                {p.left + rim, top, z + ahead}},
               {0, 0, 1});
  };
  // Arched is framed only on drawers, as its doors get the arch further down. Crossed builds its
  // own frame and needs no field, because ColorOf already paints its whole panel.
  const bool isFramed = front == Craft::Front::Framed || front == Craft::Front::Iron ||
                        front == Craft::Front::Panes || (front == Craft::Front::Arched && isDrawer);
  if (isFramed) {
    AddField(p.low + rim, p.high - rim);
    shape.Of(front == Craft::Front::Iron ? kGunmetal : kTint);
    Bar(p.left, p.left + rim, p.low, p.high, 0.025f);
    Bar(p.right - rim, p.right, p.low, p.high, 0.025f);
    // Iron drawers have only the two upright straps; iron doors and the other framed styles get
    // rails below and above too.
    for (const float low : {p.low, p.high - rim})
      if (front != Craft::Front::Iron || !isDrawer) Bar(p.left, p.right, low, low + rim, 0.025f);
    // Only panels higher than 1.5 times their width have a rail across. With Panes it sits at 0.72
    // of the height, to carry the glass above it; otherwise at 0.42, the share that AddEnds uses
    // for its sides.
    const float rail = front == Craft::Front::Panes ? 0.72f : 0.42f;
    if (high > 1.5f * wide) Bar(p.left, p.right, p.low + rail * high, p.low + rail * high + rim, 0.025f);
  }
  if (front == Craft::Front::Panes && !isDrawer) {  // of coloured glass, between bars
    constexpr std::array<std::string_view, 3> glass = {kYellow, kTeal, kCoral};
    // The glass starts above the rail where there is one, hence the added rim, by the same test as
    // for the rail. The three panes share the width between the uprights.
    const float low = p.low + 0.72f * high + (high > 1.5f * wide ? rim : 0), top = p.high - rim,
                step = (wide - 2 * rim) / 3;
    for (int i = 0; i < 3; ++i) {
      const float left = p.left + rim + step * float(i);
      shape.Of(glass[size_t(i)]).Box({left, low, z - 0.01f}, {left + step, top, z + 0.006f});
      // The first pane has the frame on its left, so bars stand only before the second and the
      // third. The tint has to be chosen again each time, because the pane has just changed the
      // colour.
      if (i) shape.Of(kTint), Bar(left - 0.014f, left + 0.014f, low, top, 0.02f);
    }
  }
  if (front == Craft::Front::Louvres) {
    // One slat for about 0.13 of height, but at least two. A panel 0.6 high gets 4, which start
    // 0.13 apart between margins of 0.04.
    const int count = std::max(2, int(high / 0.13f));
    for (int i = 0; i < count; ++i) {
      const float low = p.low + 0.04f + (high - 0.08f) * float(i) / float(count);
      Bar(p.left + 0.05f, p.right - 0.05f, low, low + 0.05f, 0.025f);
    }
  }
  if (front == Craft::Front::Grid) {
    // Columns and rows count the gaps, so there is one bar more than that each way. A width of 0.7
    // gives 2 columns and 3 bars. The inset of 0.015 is half a bar and keeps the outermost ones
    // within the panel.
    const int columns = std::max(2, int(wide / 0.3f)), rows = std::max(1, int(high / 0.4f));
    for (int i = 0; i <= columns; ++i) {
      const float x = p.left + 0.015f + (wide - 0.03f) * float(i) / float(columns);
      Bar(x - 0.015f, x + 0.015f, p.low, p.high, 0.015f);
    }
    for (int i = 0; i <= rows; ++i) {
      const float y = p.low + 0.015f + (high - 0.03f) * float(i) / float(rows);
      Bar(p.left, p.right, y - 0.015f, y + 0.015f, 0.015f);
    }
  }
  if (front == Craft::Front::Crossed) {
    shape.Of(kTint);
    Bar(p.left, p.left + rim, p.low, p.high, 0.025f);
    Bar(p.right - rim, p.right, p.low, p.high, 0.025f);
    Bar(p.left, p.right, p.low, p.low + rim, 0.025f);
    Bar(p.left, p.right, p.high - rim, p.high, 0.025f);
    for (const float side : {-1.f, 1.f}) {
      if (isDrawer) break;
      // The sign of side swaps the ends of the beam, which gives the two diagonals. Drawers leave
      // the loop at once and keep just their frame.
      const float middle = (p.left + p.right) / 2, reach = side * (wide / 2 - rim);
      shape.Beam({middle - reach, p.low + rim, z}, {middle + reach, p.high - rim, z}, 0.07f, 0.04f);
    }
  }
  if (front == Craft::Front::Arched && !isDrawer) {
    // Two arches lie on each other: a dark one in tint, 0.004 ahead, and the painted field, 0.024
    // ahead. The field is inset by 0.025 more, and that much of the dark one shows as a line
    // around it.
    for (const auto& [inset, light, ahead] : {std::tuple{0.04f, 0.55f, 0.004f}, {0.065f, 1.08f, 0.024f}}) {
      // The arch is as high as half its width, but at most 0.6 of the inner height, so on squat
      // doors it flattens to an ellipse. The outline runs along the foot from left to right, then
      // over the arch from right to left, and so never crosses itself.
      const float half = wide / 2 - inset, round = std::min(half, (high - 2 * inset) * 0.6f);
      std::vector<Vector2> arch{{p.left + inset, p.low + inset}, {p.right - inset, p.low + inset}};
      for (int i = 0; i <= 8; ++i) {
        const float angle = 3.1416f * float(i) / 8;
        arch.emplace_back((p.left + p.right) / 2 + half * std::cos(angle),
                          p.high - inset - round + round * std::sin(angle));
      }
      // A shape of its own, so that parts[0] is sure to be this arch and the darkening cannot
      // reach the rest of the cupboard. AddEnds and AddBack do the same.
      Shape field;
      field.Of(light < 1 ? kTint : FieldOf(front)).Prism(arch, z - 0.01f, z + ahead);
      for (Vertex& corner : field.parts[0].corners)
        if (light < 1) corner.color = Color{light, light, light, 1};
      shape.Add(field);
    }
  }
  if (front == Craft::Front::Cane) Weave(shape, {p.left + rim, p.right - rim, p.low + rim, p.high - rim, z});
  if (front == Craft::Front::Planks) {  // below iron
    // The width is divided into whole planks, at least two, and a dark line is drawn between
    // neighbours only. A door 0.6 wide has 4 planks and 3 lines.
    const int planks = std::max(2, int(std::lround(wide / 0.17f)));
    shape.Of("#7A6450");
    for (int i = 1; i < planks; ++i) {
      const float x = p.left + wide * float(i) / float(planks);
      shape.Box({x - 0.009f, p.low + 0.015f, z - 0.01f}, {x + 0.009f, p.high - 0.015f, z + 0.003f});
    }
    shape.Of(kGunmetal);
    // Straps are for doors. They start at the left edge and leave the last 28 percent of the width
    // free.
    if (!isDrawer)
      for (const float at : {0.14f, 0.86f})
        Bar(p.left, p.left + 0.72f * wide, p.low + high * at - 0.035f, p.low + high * at + 0.035f, 0.018f);
  }
}

// Painted as the front is, each field in a dark groove. What is tall has two.
void AddEnds(Shape& cupboard, const Vector3& low, const Vector3& high, Craft::Front front) {
  // Draws flat fields just outside both sides of the case. Above 1.3 of height they are split
  // around 0.42, like the doors: a case from 0.15 to 2.13 has its middle near 0.98 and gets fields
  // from 0.25 to 0.93 and from 1.03 to 2.03.
  constexpr float rim = 0.1f, groove = 0.022f, dark = 0.66f, tall = 1.3f, rail = 0.42f;
  const float middle = engine::Lerp(low.y, high.y, rail);
  std::vector<Vector2> fields{{low.y + rim, high.y - rim}};
  if (high.y - low.y > tall) fields = {{low.y + rim, middle - rim / 2}, {middle + rim / 2, high.y - rim}};
  for (const float side : {-1.f, 1.f})
    for (const auto& [from, to] : fields)
      for (const auto& [color, inset, ahead] :
           {std::tuple{kTint, 0.f, 0.003f}, {FieldOf(front), groove, 0.006f}}) {
        const float x = (side < 0 ? low.x : high.x) + side * ahead, back = low.z + rim + inset,
                    end = high.z - rim - inset;
        Shape field;
        FaceToward(
            field.Of(color),
            {{x, from + inset, back}, {x, to - inset, back}, {x, to - inset, end}, {x, from + inset, end}},
            {side, 0, 0});
        for (Vertex& corner : field.parts[0].corners)
          if (inset == 0) corner.color = Color{dark, dark, dark, 1};
        cupboard.Add(field);
      }
}

}  // namespace

// Boards within a frame, where one looks over a low wall.
void AddBack(Shape& cupboard, const Vector3& low, const Vector3& high) {
  // Works on the side towards negative z. A dark ground lies 0.004 behind the case and the boards
  // another 0.004 behind that, so the ground shows only in the grooves. The piece has to be wider
  // than its two rims, 0.14 together.
  constexpr float rim = 0.07f, groove = 0.02f, wide = 0.24f, behind = 0.004f;
  const float left = low.x + rim, right = high.x - rim;
  // The count is cut to a whole number, at least two, so boards are often a little wider than
  // 0.24: between the rims of a dresser 1.5 wide lie 1.36, which makes 5 boards of 0.272.
  const int boards = std::max(2, int((right - left) / wide));
  Shape back;
  auto Field = [&](float from, float to, float inset, float light, float out) {
    Shape field;
    const float z = low.z - out;
    FaceToward(field.Of(kTint),
               {{from, low.y + inset, z},
                {to, low.y + inset, z},
                {to, high.y - inset, z},
                {from, high.y - inset, z}},
               {0, 0, -1});
    for (Vertex& corner : field.parts[0].corners) corner.color = Color{light, light, light, 1};
    back.Add(field);
  };
  Field(left, right, rim, 0.6f, behind);
  for (int i = 0; i < boards; ++i) {
    const float from = engine::Lerp(left, right, float(i) / float(boards)),
                to = engine::Lerp(left, right, float(i + 1) / float(boards));
    // Each board gives up half a groove on both sides, which leaves a whole one between two. Every
    // other board is slightly darker, so that they can be told apart.
    Field(from + groove / 2, to - groove / 2, rim + groove, i % 2 ? 1.f : 0.92f, 2 * behind);
  }
  cupboard.Add(back);
}

// Wood is deeper near the floor.
void Ground(Shape& cupboard, float height) {
  // Multiplies what is there, so the darkened grooves and boards of the ends and back keep their
  // contrast. Light goes from 0.9 at the floor to 1 at height, which must be above 0: halfway up
  // it is 0.95. Only tinted parts change, and the break leaves others at their first corner.
  constexpr float dark = 0.9f;
  for (Part& part : cupboard.parts)
    for (Vertex& corner : part.corners) {
      if (part.material != kTint) break;
      const float light = std::lerp(dark, 1.f, std::clamp(corner.position.y / height, 0.f, 1.f));
      corner.color = corner.color * Color{light, light, light, 1};
    }
}

// It runs along the boards of what is tall.
void TurnGrain(Part& wood) {
  // Swapping the texture coordinates turns the grain by a quarter. Corners whose normal points
  // mostly up or down are left out, so tops keep their grain. It reads the normals, so
  // DrawCupboard calls it after Smooth; a second call would undo the first.
  for (Vertex& corner : wood.corners)
    if (std::abs(corner.normal.Normalized().y) < 0.6f) std::swap(corner.uv.x, corner.uv.y);
}

// At both ends of a board one sees its rings, and its edges are worn bright.
void ShowEndGrain(Shape& board) {
  // The board has to run along x, as only faces towards plus or minus x count as ends. Faces along
  // no axis are taken for bevels and brightened, and everything else stays as it is.
  constexpr float fine = 2.5f, dark = 0.8f, bright = 1.2f;
  for (Part& part : board.parts) {
    if (part.material != kTint) continue;
    for (auto corner = part.corners.begin(); corner != part.corners.end(); corner += 3) {
      const Vector3 side = (corner[2].position - corner[0].position)
                               .Cross(corner[1].position - corner[0].position)
                               .Normalized();
      const bool isEnd = std::abs(side.x) > 0.95f,
                 isEdge = std::max({std::abs(side.x), std::abs(side.y), std::abs(side.z)}) < 0.95f;
      const float light = isEnd ? dark : isEdge ? bright : 1;
      for (auto at = corner; at != corner + 3; ++at) {
        // On an end the texture is laid anew from y and z, 2.5 times as dense as one repeat for
        // each kTextureSpan. That is why Table calls this after Smooth, which would spread the
        // texture over it.
        if (isEnd) at->uv = Vector2{at->position.y, at->position.z} * (fine / kTextureSpan);
        at->color = at->color * Color{light, light, light, 1};
      }
    }
  }
}

// How high the case of a cupboard stands above the floor. DrawCupboard uses one value for the legs
// and for the underside of the case, so the two always meet. For Steel it is also the height of
// the wheels with their mounts.
float FootOf(Craft::Legs legs) {
  switch (legs) {
    case Craft::Legs::Base:
      return 0.07f;
    case Craft::Legs::Splayed:
    case Craft::Legs::Pegs:
      return 0.23f;
    case Craft::Legs::Curved:
      return 0.21f;
    case Craft::Legs::Steel:
    case Craft::Legs::Spools:
      return 0.19f;
    default:
      return 0.15f;
  }
}

namespace {

// Of iron, so that one can push the whole thing through a workshop.
void Wheels(Shape& shape, float x, float z, float height) {
  constexpr float thick = 0.06f;
  // The wheel is as high as the whole foot and touches the floor. The iron block above covers the
  // upper fifth, so that wheel and case are joined.
  const float radius = height / 2;
  for (const float side : {-x, x})
    for (const float end : {-z, z}) {
      Shape wheel;
      wheel.Of(kGunmetal).Cylinder({}, radius, thick, 12);
      wheel.Of(kBrass).Cylinder({0, -0.006f, 0}, radius * 0.45f, thick + 0.012f, 8);
      // A cylinder is drawn upright from its foot. The turn by 90 degrees lays it along x, and
      // half its thickness is added so that it ends up centred on side. The brass hub sticks out
      // by 0.006 on both faces.
      shape.Add(wheel, engine::Placement({side + thick / 2, radius, end},
                                         engine::Quaternion::FromEuler({0, 0, 90}), Vector3::One()));
      shape.Of(kGunmetal).Box({side - 0.05f, height * 0.8f, end - 0.05f},
                              {side + 0.05f, height, end + 0.05f});
    }
}

// Without an edge above: its sides run into its top.
void RoundCase(Shape& shape, const Vector3& low, const Vector3& high) {
  constexpr float round = 0.13f;
  constexpr int bends = 4;
  std::vector<Vector2> outline;
  for (int corner = 0; corner < 4; ++corner)
    for (int bend = 0; bend <= bends; ++bend) {
      // Goes once around from the right: corner 0 is right and above, 1 left and above, 2 left and
      // below, 3 right and below, each a quarter turn of five points. The case must be at least
      // 0.26 wide and high, or the corners would overlap and the outline cross itself.
      const float angle = 1.5708f * (float(corner) + float(bend) / bends);
      const bool isRight = corner == 0 || corner == 3, isTop = corner < 2;
      outline.emplace_back((isRight ? high.x - round : low.x + round) + round * std::cos(angle),
                           (isTop ? high.y - round : low.y + round) + round * std::sin(angle));
    }
  shape.Of(kTint).Prism(outline, low.z, high.z);
}

// Fills the space between the case, which ends at low.y, and the full height at high.y. Slabs
// stand over at the sides and in front but never at the back, so that the piece can stand flush
// against a wall. A crest without a case of its own gets the plain slab of the default.
void AddTop(Shape& shape, const Vector3& low, const Vector3& high, const Craft& craft) {
  auto Slab = [&](std::string_view color, float over, float from, float to, float round = 0.025f) {
    shape.Of(color).SoftBox({low.x - over, from, low.z}, {high.x + over, to, high.z + over}, round);
  };
  switch (craft.crest) {
    case Craft::Crest::Camel:
      Slab(kTint, 0.01f, low.y - 0.01f, high.y - 0.03f);
      return Slab(kTint, 0.04f, high.y - 0.045f, high.y, 0.015f);
    case Craft::Crest::Swan:
      Slab(kBrass, 0.02f, low.y, high.y - 0.04f, 0.01f);
      return Slab(kCream, 0.06f, high.y - 0.055f, high.y);
    case Craft::Crest::Shell:
    case Craft::Crest::Arches:
      return Slab(kCoral, 0.06f, low.y, high.y);
    case Craft::Crest::Gable:
      return Slab(kOak, 0.06f, low.y - 0.01f, high.y);
    case Craft::Crest::Slats:
      for (const float side : {low.x, high.x})
        shape.Of(kTint).Box({side - 0.05f, low.y - 0.1f, high.z - 0.12f}, {side + 0.05f, low.y, high.z});
      return Slab(kTint, 0.13f, high.y - 0.06f, high.y, 0.015f);
    case Craft::Crest::Logs:
      Slab(kTint, 0.05f, low.y - 0.01f, high.y);
      return AddLog(shape, {low.x - 0.1f, high.y - 0.055f, high.z + 0.06f},
                    {high.x + 0.1f, high.y - 0.055f, high.z + 0.06f}, 0.055f);
    case Craft::Crest::Torii:
      Slab(kTint, 0.02f, low.y, high.y);
      // The tips rise outwards, to 0.03 above the top along their middle line. Both are measured
      // from high.x alone, so the cupboard has to be centred on x 0.
      for (const float side : {-1.f, 1.f})
        shape.Beam({side * (high.x - 0.03f), high.y - 0.04f, (low.z + high.z) / 2 + 0.02f},
                   {side * (high.x + 0.12f), high.y + 0.03f, (low.z + high.z) / 2 + 0.02f},
                   high.z - low.z + 0.06f, 0.06f);
      return;
    case Craft::Crest::Flat:
      return Slab(kTint, craft.modern ? 0 : 0.04f, low.y, high.y);
    default:
      return Slab(kTint, 0.04f, low.y, high.y);
  }
}

// Gives the colour of the whole panel; number counts through the panels and matters only to
// Colours and modern Plain. A modern dresser of 2 columns and 3 rows has the numbers 0 to 5, and
// its teal ones are 1 and 4.
std::string_view ColorOf(const Craft& craft, int number) {
  constexpr std::array<std::string_view, 4> gay = {kCream, kTint, kCoral, kYellow};
  switch (craft.front) {
    case Craft::Front::Grid:
    case Craft::Front::Crossed:
    case Craft::Front::Moons:
    case Craft::Front::Planks:
    case Craft::Front::Cane:
      return FieldOf(craft.front);
    case Craft::Front::Colours:
      return gay[size_t(number) % gay.size()];
    case Craft::Front::Plain:
      return craft.modern && number % 3 == 1 ? kTeal : kTint;
    default:
      return kTint;
  }
}

// Here at lies on the face of the panel. Grid has no handle at all, and Moons is a dark half disc
// almost level with the surface, so neither stands out like a knob.
void AddHandle(Shape& shape, const Vector3& at, bool isDoor, const Craft& craft) {
  switch (craft.front) {
    case Craft::Front::Grid:
      return;
    case Craft::Front::Cane:
      return shape.Of("#8A5A2E").Ball(at + Vector3{0, 0, 0.03f}, {0.055f, 0.055f, 0.035f}, 12);
    case Craft::Front::Colours:
      return shape.Of(kOak).Ball(at, {0.07f, 0.07f, 0.03f}, 12);
    case Craft::Front::Moons: {  // cut out for the fingers
      std::vector<Vector2> moon;
      for (int i = 0; i <= 8; ++i)
        moon.emplace_back(at.x + 0.085f * std::cos(0.3927f * float(i)),
                          at.y - 0.035f + 0.085f * std::sin(0.3927f * float(i)));
      return shape.Of("#7A6450").Prism(moon, at.z - 0.01f, at.z + 0.004f);
    }
    default:
      break;
  }
  shape.Of(craft.legs == Craft::Legs::Logs ? kGunmetal : kBrass);
  if (craft.modern) {
    // These are half sizes: the bar is 0.2 long, upright on a door and level on a drawer.
    const Vector3 half = isDoor ? Vector3{0.02f, 0.1f, 0.04f} : Vector3{0.1f, 0.02f, 0.04f};
    shape.Box(at - half, at + half);
  } else {
    shape.Ball(at + Vector3{0, 0, 0.025f}, {0.04f, 0.04f, 0.035f}, 8);
  }
}

}  // namespace

// Goes from the feet to the case, its ends and back, then to the panels with their ornaments and
// handles. Shading and smoothing have to come last, as they work on all that has been drawn.
// Columns and rows must be at least 1, because the front is divided by them.
Shape DrawCupboard(const Cupboard& c, const Craft& craft) {
  Shape cupboard;
  const bool isRound = craft.crest == Craft::Crest::Round || craft.crest == Craft::Crest::Wave;
  // The front of the case lies 0.04 behind half the depth, which leaves room for the panels.
  // Below, in is the border around them, wider on round cases.
  const float half = c.width / 2, back = -c.depth / 2, front = c.depth / 2 - 0.04f, foot = FootOf(craft.legs),
              top = c.height - (isRound ? 0.05f : 0.07f), in = isRound ? 0.06f : 0.04f;
  if (craft.legs == Craft::Legs::Steel)
    Wheels(cupboard, half - 0.12f, c.depth / 2 - 0.13f, foot);
  else
    Legs(cupboard, craft.legs, half - 0.08f, c.depth / 2 - 0.1f, foot, 0.1f);
  if (isRound) {
    RoundCase(cupboard, {-half, foot, back}, {half, c.height, front + 0.03f});
  } else {
    cupboard.Of(kTint).SoftBox({-half, foot, back}, {half, top, front}, 0.03f);
    AddTop(cupboard, {-half, top, back}, {half, c.height, front + 0.02f}, craft);
  }
  const float face = front + (isRound ? 0.035f : 0.006f);
  // A dark sheet behind the panels. It shows through the gaps of twice 0.014 between them and so
  // draws the joints.
  cupboard.Of("#7A6450").Box({-half + in, foot + in, front - 0.01f}, {half - in, top - in, face});
  AddEnds(cupboard, {-half, foot, back}, {half, top, front}, craft.front);
  AddBack(cupboard, {-half, foot, back}, {half, top, front});
  constexpr float gap = 0.014f;
  // With 4 as its number, a lone panel of modern Plain is teal, as 4 % 3 is 1; counting from 0
  // would leave it in plain tint.
  const int first = c.columns * c.rows == 1 ? 4 : 0;  // a single drawer is a painted one
  // A dresser 1.5 wide and 0.98 high on feet of 0.15 has 1.42 / 2 = 0.71 for a column and (0.91 -
  // 0.15 - 0.08) / 3 = 0.227 for a row. Row 0 is the lowest.
  const float wide = (c.width - 2 * in) / float(c.columns), high = (top - foot - 2 * in) / float(c.rows);
  for (int column = 0; column < c.columns; ++column) {
    for (int row = 0; row < c.rows; ++row) {
      const float left = -half + in + wide * float(column), low = foot + in + high * float(row);
      const Panel panel{left + gap, left + wide - gap, low + gap, low + high - gap, face + 0.024f};
      cupboard.Of(ColorOf(craft, first + column + 2 * row))
          .SoftBox({panel.left, panel.low, front - 0.03f}, {panel.right, panel.high, panel.face}, 0.02f);
      Decorate(cupboard, panel, craft.front);
      const bool door = high > wide;
      // A drawer has its handle in the middle. Doors have it near the edge that faces their
      // partner: even columns on the right, odd ones on the left, so a pair opens from the middle.
      const Vector3 handle{!door        ? left + wide / 2
                           : column % 2 ? left + 0.09f
                                        : left + wide - 0.09f,
                           low + high * (door ? 0.55f : 0.5f), panel.face};
      AddHandle(cupboard, handle, door, craft);
    }
  }
  if (craft.legs == Craft::Legs::Steel) {  // in a frame of iron
    constexpr float iron = 0.055f, ahead = 0.014f;
    const float end = front + ahead;
    cupboard.Of(kGunmetal);
    // Posts and rails stand 0.014 outside the sides and the front, so that the iron is seen in
    // front of the wood, while at the back they end level with the case.
    for (const float x : {-half - ahead, half + ahead - iron}) {
      for (const float z : {back, end - iron}) cupboard.Box({x, foot, z}, {x + iron, top, z + iron});
      for (const float y : {foot, top - iron}) cupboard.Box({x, y, back}, {x + iron, y + iron, end});
    }
  }
  // Shading goes by height alone and touches only tint. The grain is turned after smoothing, and
  // only on pieces higher than wide, whose boards stand upright.
  Ground(cupboard, c.height);
  cupboard = Smooth(cupboard);
  if (c.height > c.width)
    for (Part& part : cupboard.parts)
      if (part.material == kTint) TurnGrain(part);
  return cupboard;
}

namespace {

// How far its edge is from the middle, as a share of its half width and depth.
float EdgeAt(Craft::Crest crest, float around, bool isLow) {
  // Square gives the edge of a rounded square in this direction. A power of 2 is a circle; at 45
  // degrees 4 gives 1.19 and 12 gives 1.33, against 1.41 for sharp corners. Low tables may have a
  // freer outline than high ones, at which people sit. A value of 1 reaches half the width or
  // depth.
  const float x = std::abs(std::cos(around)), z = std::abs(std::sin(around));
  auto Square = [&](float power) { return std::pow(std::pow(x, power) + std::pow(z, power), -1 / power); };
  switch (crest) {
    case Craft::Crest::Wings:  // three round corners
      return isLow ? 0.9f + 0.1f * std::cos(3 * around - 1.5708f) : Square(2.8f);
    case Craft::Crest::Swan:
      return Square(4);
    case Craft::Crest::Shell:  // a surfboard
      return isLow ? 1 / (std::pow(x, 1.3f) + std::pow(z, 2.f)) : Square(5);
    case Craft::Crest::Wave:
      return Square(2.8f) * (0.96f + 0.04f * std::sin(3 * around + 1) + 0.03f * std::cos(5 * around));
    case Craft::Crest::Round:
      return Square(3);
    case Craft::Crest::Torii:
    case Craft::Crest::Pipes:
      return Square(12);
    default:
      return 1;
  }
}

void AddPlate(Shape& table, float width, float depth, float height, const Craft& craft) {
  constexpr int sides = 32;
  // Each entry is a share of the outline and a height below the top: the plate starts at 0.96
  // underneath, is widest from 0.06 to 0.025 below the top and draws in again to 0.97. It is 0.09
  // thick.
  constexpr std::array<Vector2, 4> rim = {{{0.96f, -0.09f}, {1, -0.06f}, {1, -0.025f}, {0.97f, 0}}};
  auto At = [&](int i, const Vector2& p) {
    // The remainder makes the last corner the same as the first, so the rim closes without a
    // crack.
    const float around = 6.2832f * (float(i % sides) + 0.5f) / sides,
                out = EdgeAt(craft.crest, around, height < 0.6f) * p.x;
    return Vector3{out * std::cos(around) * width / 2, height + p.y, out * std::sin(around) * depth / 2};
  };
  table.Of(kTint);
  for (int i = 0; i < sides; ++i) {
    // Underside and top are fans from the middle, so the outline must be visible from there all
    // around. Adding 0.04 makes the direction negative for the lower ring at -0.09 and positive
    // for the upper at 0.
    for (const Vector2& ring : {rim.front(), rim.back()})
      FaceToward(table, {{0, height + ring.y, 0}, At(i, ring), At(i + 1, ring)}, {0, ring.y + 0.04f, 0});
    for (size_t ring = 1; ring < rim.size(); ++ring)
      FaceToward(table,
                 {At(i, rim[ring - 1]), At(i + 1, rim[ring - 1]), At(i + 1, rim[ring]), At(i, rim[ring])},
                 At(i, rim[1]) * Vector3{1, 0, 1} + Vector3{0, ring == 3 ? 0.5f : 0, 0});
  }
}

// What carries the plate: between its legs, or in their place.
void AddFrame(Shape& table, float x, float z, float height, const Craft& craft) {
  const bool isLow = height < 0.6f;
  auto Ends = [&](auto&& draw) {
    for (const float side : {-x * 0.8f, x * 0.8f}) draw(side);
  };
  table.Of(kOak);
  // Cases that return bring everything that carries the table. Those that break go on to the legs
  // below: Slats adds its bars to them, and Flat does so unless it stands on a single round foot.
  switch (craft.crest) {
    case Craft::Crest::Flat:
      if (craft.legs != Craft::Legs::Base) break;
      return table.Cylinder({}, x * 0.5f, height, 16);
    case Craft::Crest::Gable:  // two crosses and a beam
      Ends([&](float side) {
        for (const float way : {-1.f, 1.f})
          table.Beam({side, 0.04f, way * z * 0.8f}, {side, height, -way * z * 0.7f}, 0.11f, 0.11f);
        table.SoftBox({side - 0.07f, 0, -z * 0.9f}, {side + 0.07f, 0.07f, z * 0.9f}, 0.015f);
      });
      return table.Beam({-x * 0.8f, height * 0.5f, 0}, {x * 0.8f, height * 0.5f, 0}, 0.1f, 0.1f);
    case Craft::Crest::Arches:  // two boards, each with a gate
      Ends([&](float side) {
        for (const float way : {-1.f, 1.f}) {
          table.SoftBox({side - 0.06f, 0, way > 0 ? z * 0.45f : -z * 0.85f},
                        {side + 0.06f, height, way > 0 ? z * 0.85f : -z * 0.45f}, 0.02f);
          table.Beam({side, height * 0.6f, way * z * 0.5f}, {side, height - 0.04f, way * z * 0.12f}, 0.1f,
                     0.1f);
        }
        table.Box({side - 0.05f, height - 0.1f, -z * 0.8f}, {side + 0.05f, height, z * 0.8f});
      });
      return;
    case Craft::Crest::Slats:  // bars at both ends
      Ends([&](float side) {
        for (int bar = -2; bar <= 2; ++bar)
          table.Box({side - 0.035f, 0.1f, 0.3f * z * float(bar) - 0.04f},
                    {side + 0.035f, height, 0.3f * z * float(bar) + 0.04f});
        table.SoftBox({side - 0.06f, 0.06f, -z * 0.8f}, {side + 0.06f, 0.15f, z * 0.8f}, 0.015f);
      });
      break;
    case Craft::Crest::Fan:  // a waisted basket
      table.Of("#E3B777").Lathe({},
                                std::array<Vector2, 5>{{{x * 0.62f, 0},
                                                        {x * 0.62f, 0.05f},
                                                        {x * 0.34f, height * 0.5f},
                                                        {x * 0.62f, height - 0.05f},
                                                        {x * 0.62f, height}}},
                                18);
      table.Of(kCoral).Lathe(
          {0, height * 0.42f, 0},
          std::array<Vector2, 3>{{{x * 0.38f, 0}, {x * 0.4f, height * 0.08f}, {x * 0.38f, height * 0.16f}}},
          18);
      return;
    case Craft::Crest::Wave:  // a pile of stones
      // Each stone is 0.4 of the height tall. They reach from 0 to 0.4, from 0.36 to 0.76 and from
      // 0.7 to 1.1, so they sink into each other and the last one into the plate. The first lies a
      // little to one side and the last to the other.
      for (const auto& [wide, low, color] :
           {std::tuple{0.66f, 0.f, "#B9A48A"}, {0.54f, 0.36f, "#CDBB9F"}, {0.44f, 0.7f, "#A8957D"}})
        table.Of(std::string_view(color))
            .Ball({(low - 0.36f) * 0.15f * x, height * (low + 0.2f), 0}, {x * wide, height * 0.2f, z * wide},
                  14);
      return;
    case Craft::Crest::Torii:  // a box with paper sides
      table.Of(kCream).Box({-x * 0.6f, 0.05f, -z * 0.6f}, {x * 0.6f, height, z * 0.6f});
      table.Of(kOak).SoftBox({-x * 0.7f, 0, -z * 0.7f}, {x * 0.7f, 0.07f, z * 0.7f}, 0.015f);
      for (int i = -2; i <= 2; ++i)
        for (const float side : {-1.f, 1.f}) {
          const float at = 0.29f * float(i);
          table.Box({at * x - 0.025f, 0.05f, side * z * 0.61f - 0.02f},
                    {at * x + 0.025f, height, side * z * 0.61f + 0.02f});
          table.Box({side * x * 0.61f - 0.02f, 0.05f, at * z - 0.025f},
                    {side * x * 0.61f + 0.02f, height, at * z + 0.025f});
        }
      return;
    default:
      break;
  }
  // A Base from Legs would be a block that fills the whole space under the plate, so it becomes
  // four posts.
  const Craft::Legs legs = craft.legs == Craft::Legs::Base ? Craft::Legs::Post : craft.legs;
  if (craft.crest == Craft::Crest::Pipes && isLow) {  // a cart
    table.Of(kGunmetal).Box({-x * 0.86f, height - 0.1f, -z * 0.86f}, {x * 0.86f, height, z * 0.86f});
    table.Of(kOak).SoftBox({-x * 0.8f, height * 0.5f - 0.03f, -z * 0.8f},
                           {x * 0.8f, height * 0.5f + 0.03f, z * 0.8f}, 0.015f);
    // The uprights start at 0.16, within the mounts of the wheels, which reach up to 0.21, and so
    // the cart hangs together.
    for (const float side : {-x * 0.7f, x * 0.7f})
      for (const float end : {-z * 0.7f, z * 0.7f})
        table.Of(kGunmetal).Box({side - 0.03f, 0.16f, end - 0.03f}, {side + 0.03f, height, end + 0.03f});
    return Wheels(table, x * 0.7f, z * 0.7f, 0.21f);
  }
  const bool isRound = craft.crest == Craft::Crest::Wings || craft.crest == Craft::Crest::Round ||
                       (craft.crest == Craft::Crest::Shell && isLow) ||
                       (craft.crest == Craft::Crest::Flat && craft.modern);
  // Rounded plates have no corners to hide legs under, so these move inwards with the smaller half
  // size. At 1.1 by 1.1 the inset is 0.231 and the legs stand 0.45 from the middle, within the
  // 0.55 of the plate; with 0.14 they would stand at 0.58, outside it.
  const float in = isRound ? 0.42f * std::min(x, z) : 0.14f;
  Legs(table, legs, x - in, z - in, height, isLow ? 0.13f : 0.15f);
  // Rails under the plate are left out on round tables, where their corners would stick out.
  if (!isRound)
    table.Of(craft.legs == Craft::Legs::Steel ? kGunmetal : kOak)
        .Box({-x + 0.12f, height - 0.12f, -z + 0.12f}, {x - 0.12f, height, z - 0.12f});
}

}  // namespace

Shape Table(float width, float depth, float height, const Craft& craft) {
  Shape table;
  // Only these tables have a rectangular board with end grain. Modern ones, Swan and Shell get a
  // plate shaped by EdgeAt.
  const bool isBoard =
      !craft.modern && craft.crest != Craft::Crest::Swan && craft.crest != Craft::Crest::Shell;
  AddFrame(table, width / 2, depth / 2, height - 0.07f, craft);
  if (isBoard)
    table.Of(kTint).SoftBox({-width / 2, height - 0.1f, -depth / 2}, {width / 2, height, depth / 2}, 0.022f);
  else
    AddPlate(table, width, depth, height, craft);
  // Smooth spreads the texture over tinted parts, so the rings on the ends have to be set after
  // it.
  table = Smooth(table);
  if (isBoard) ShowEndGrain(table);
  return table;
}

Shape CoffeeTable(const Craft& craft) {
  constexpr float height = 0.46f;
  Shape table = Table(craft.modern ? 1.1f : 1.4f, craft.modern ? 1.1f : 0.85f, height, craft);
  // The shelf is rectangular and so belongs to the tables 1.4 wide, not to modern or surfboard
  // shaped ones. It is drawn after Table has smoothed its own parts.
  if (!craft.modern && craft.crest != Craft::Crest::Shell)
    table.Of(kOak).SoftBox({-0.6f, 0.14f, -0.32f}, {0.6f, 0.19f, 0.32f}, 0.015f);
  Books(table, {-0.3f, height, 0.05f});
  Shape vase;
  vase.Of("#FFFDF8").Lathe({0.32f, height, -0.08f},
                           std::array<Vector2, 4>{{{0.06f, 0}, {0.1f, 0.1f}, {0.05f, 0.22f}, {0.07f, 0.25f}}},
                           14);
  table.Add(Glazed(vase));
  // The first leaf ball and flower are in the middle of the vase; the other four stand around it
  // in steps of 72 degrees, or 1.257 radians. They repeat the place of the vase, 0.32 and -0.08,
  // so move all three together.
  for (int i = 0; i < 5; ++i) {
    const float angle = float(i) * 1.257f, out = i ? 0.09f : 0;
    table.Of("#6FA04C").Ball({0.32f + out * std::cos(angle), height + 0.33f, -0.08f + out * std::sin(angle)},
                             {0.08f, 0.07f, 0.08f}, 5);
    table.Of(i % 2 ? kCoral : kYellow)
        .Ball({0.32f + out * 1.1f * std::cos(angle), height + 0.42f, -0.08f + out * 1.1f * std::sin(angle)},
              {0.05f, 0.045f, 0.05f}, 5);
  }
  return table;
}

Shape Chair(const Craft& craft) {
  constexpr float half = 0.27f, seat = 0.5f;
  // Only the Flat crest builds its back here, upholstered when modern and of wood otherwise. Other
  // crests leave the back to AddBackrest.
  const bool isPlain = craft.crest == Craft::Crest::Flat, isSoft = isPlain && craft.modern;
  Shape chair;
  // Legs would fill the space under the seat with one block for Base, so two side boards take its
  // place.
  if (craft.legs == Craft::Legs::Base) {
    for (const float side : {0.04f - half, half - 0.04f})
      chair.Of(kOak).SoftBox({side - 0.04f, 0, -half}, {side + 0.04f, seat - 0.05f, half}, 0.02f);
  } else {
    Legs(chair, craft.legs, half - 0.03f, half - 0.03f, seat - 0.06f, 0.08f);
  }
  chair.Of(craft.legs == Craft::Legs::Steel ? kGunmetal : kOak);
  for (float x : {-half + 0.04f, half - 0.04f})
    if (isPlain)
      chair.Box({x - 0.035f, seat - 0.06f, -half}, {x + 0.035f, isSoft ? 0.9f : 1.08f, -half + 0.07f});
  chair.SoftBox({-half, seat - 0.08f, -half}, {half, seat - 0.02f, half}, 0.02f);
  chair.Of(kTint).SoftBox({-half + 0.02f, seat - 0.03f, -half + 0.05f},
                          {half - 0.02f, seat + 0.06f, half + 0.01f}, 0.03f);
  if (isSoft) {
    chair.SoftBox({-half, seat + 0.08f, -half - 0.02f}, {half, 1.02f, -half + 0.08f}, 0.035f);
  } else if (isPlain) {
    chair.Of(kOak).SoftBox({-half, 0.96f, -half - 0.01f}, {half, 1.1f, -half + 0.07f}, 0.025f);
    for (float x : {-0.11f, 0.f, 0.11f})
      chair.Box({x - 0.025f, seat, -half + 0.01f}, {x + 0.025f, 0.98f, -half + 0.05f});
  } else {
    AddBackrest(chair, {half, seat - 0.04f, 1.18f, -half, 0.07f}, craft);
  }
  return Smooth(chair);
}

Shape Stools(const Craft& craft) {
  Shape stools;
  for (float at : {-0.5f, 0.5f}) {
    Shape stool;
    stool.Of(craft.legs == Craft::Legs::Steel ? kGunmetal : kOak);
    for (int leg = 0; leg < 4; ++leg) {
      // The two bits of leg choose the signs, so 0 to 3 give the four corners. The legs lean
      // inwards, from 0.2 at the floor to 0.12 under the seat.
      const float x = leg & 1 ? 1.f : -1.f, z = leg & 2 ? 1.f : -1.f;
      stool.Beam({x * 0.2f, 0, z * 0.2f}, {x * 0.12f, 0.68f, z * 0.12f}, 0.05f, 0.05f);
    }
    stool.SoftBox({-0.19f, 0.24f, -0.19f}, {0.19f, 0.28f, 0.19f}, 0.01f);
    stool.Of(kTint).Lathe(
        {0, 0.66f, 0},
        std::array<Vector2, 5>{{{0.17f, 0}, {0.22f, 0.03f}, {0.22f, 0.09f}, {0.17f, 0.13f}, {0, 0.14f}}}, 24);
    // A backrest is drawn for crests other than Flat; modern Flat gets a pad on an oak stem, and
    // the remaining stools have none. The comma keeps pad and stem together in one branch.
    if (craft.crest != Craft::Crest::Flat)
      AddBackrest(stool, {0.2f, 0.7f, 1.12f, -0.21f, 0.06f}, craft);
    else if (craft.modern)
      stool.SoftBox({-0.2f, 0.86f, -0.2f}, {0.2f, 1.06f, -0.14f}, 0.03f),
          stool.Of(kOak).Box({-0.03f, 0.7f, -0.19f}, {0.03f, 0.9f, -0.16f});
    stools.Add(Smooth(stool), {at, 0, 0});
  }
  return stools;
}

namespace {

// What lies on a dresser tells who uses it.
void AddTrinkets(Shape& dresser, const Vector3& at, const Craft& craft) {
  auto Turn = [&](std::string_view color, const Vector3& foot, const std::vector<Vector2>& profile) {
    Shape turned;
    turned.Of(color).Lathe(at + foot, profile, 14);
    // Smoothed on its own, because the dresser was already smoothed when DrawCupboard returned it.
    dresser.Add(Smooth(turned));
  };
  // The choice hangs on the order of the crests in their enum, so a new one in the middle changes
  // what lies on existing dressers.
  switch ((int(craft.crest) + 3) % 4) {
    case 0:
      Books(dresser, at);
      return dresser.Add(PottedPlant(4, 1), at + Vector3{0.04f, 0.15f, -0.02f}, 0, 0.32f);
    case 1:  // hats
      // The first box with its lid ends at 0.185, and the second starts at 0.19 on top of it. Lids
      // begin 0.01 below the rim, which closes the joint.
      for (const auto& [wide, low, color] : {std::tuple{0.19f, 0.f, kCoral}, {0.15f, 0.19f, kYellow}}) {
        Turn(color, {0, low, 0}, {{wide, 0}, {wide, 0.13f}});
        Turn(kCream, {0, low + 0.12f, 0}, {{wide + 0.015f, 0}, {wide + 0.015f, 0.06f}, {0, 0.065f}});
      }
      return;
    case 2:  // flowers
      Turn(kCoral, {}, {{0.06f, 0}, {0.1f, 0.08f}, {0.09f, 0.16f}, {0.05f, 0.22f}, {0.065f, 0.25f}});
      for (int i = 0; i < 5; ++i) {
        const float angle = 1.257f * float(i), out = i ? 0.1f : 0;
        const Vector3 head = at + Vector3{out * std::cos(angle), i ? 0.38f : 0.47f, out * std::sin(angle)};
        // Stems start at 0.22, below the rim of the vase at 0.25, so their lower ends are hidden.
        dresser.Of("#5FA84E").Beam(at + Vector3{0, 0.22f, 0}, head, 0.02f, 0.02f);
        dresser.Of(i % 2 ? kYellow : kCream).Ball(head, {0.062f, 0.056f, 0.062f}, 8);
      }
      return;
    default:  // scent, and jewels
      Lay(dresser, kCoral, {0.3f, 0.13f, 0.2f}, at + Vector3{0, 0.065f, 0}, {0, 10, 0}, 0.03f);
      Lay(dresser, kCream, {0.32f, 0.05f, 0.22f}, at + Vector3{0, 0.15f, 0}, {0, 10, 0}, 0.02f);
      Turn(kYellow, {-0.26f, 0, 0.04f}, {{0.05f, 0}, {0.075f, 0.06f}, {0.06f, 0.12f}, {0.02f, 0.15f}});
      dresser.Of(kBrass).Ball(at + Vector3{-0.26f, 0.18f, 0.04f}, {0.035f, 0.035f, 0.035f}, 8);
  }
}

}  // namespace

Shape Dresser(const Craft& craft) {
  constexpr float height = 0.98f;
  // The mirror and trinkets below stand on the same height. The mirror is left of the middle and
  // far back, leaning by 6 degrees, and the trinkets have the right end.
  Shape dresser = DrawCupboard({1.5f, height, 0.62f, 2, 3}, craft);
  dresser.Add(
      Glazed(DresserMirror(craft)),
      engine::Placement({-0.22f, height, -0.2f}, engine::Quaternion::FromEuler({-6, 0, 0}), Vector3::One()));
  AddTrinkets(dresser, {0.46f, height, 0.02f}, craft);
  return dresser;
}

Shape Wardrobe(const Craft& craft) {
  constexpr float width = 1.3f, height = 2.2f;
  Shape wardrobe = DrawCupboard({width, height, 0.7f, 2, 1}, craft);
  // AddCrown tells whether it has put something on top. If so the space is taken and the whole is
  // smoothed again with the crown; if not, two boxes go there, their centres half their height
  // above the top so that they rest on it.
  if (AddCrown(wardrobe, width / 2, height, -0.35f, 0.35f, craft)) return Smooth(wardrobe);
  Shape boxes;
  Lay(boxes, kCoral, {0.62f, 0.2f, 0.42f}, {-0.26f, height + 0.1f, 0.02f}, {0, 6, 0}, 0.03f);
  Lay(boxes, kCream, {0.42f, 0.24f, 0.36f}, {0.34f, height + 0.12f, 0.04f}, {0, -9, 0}, 0.03f);
  wardrobe.Add(Smooth(boxes));
  return wardrobe;
}

Shape Television(float width) {
  const float half = width / 2, height = width * 0.58f;
  Shape tv;
  tv.Of(kTint).SoftBox({-0.3f, 0, -0.12f}, {0.3f, 0.04f, 0.12f}, 0.015f);
  tv.Box({-0.06f, 0.03f, -0.05f}, {0.06f, 0.14f, 0});
  tv.SoftBox({-half, 0.1f, -0.05f}, {half, 0.1f + height, 0.04f}, 0.03f);
  // Who looks over a low wall sees its other side.
  tv.SoftBox({-0.6f * half, 0.2f, -0.13f}, {0.6f * half, 0.72f * height, 0}, 0.05f);
  for (int slot = 0; slot < 5; ++slot) {
    const float y = 0.3f + 0.075f * float(slot);
    tv.Of("#4A5560").Box({-0.4f * half, y, -0.134f}, {0.4f * half, y + 0.032f, -0.1f});
  }
  // The glass stands 0.006 ahead of the frame. TelevisionPicture lies another 0.003 ahead of it at
  // 0.049, so change these depths together.
  tv.Of("#2B3138").SoftBox({-half + 0.03f, 0.13f, 0}, {half - 0.03f, 0.07f + height, 0.046f}, 0.01f);
  return Smooth(tv);
}

// Finds its place from the bounds of a television at its own origin, whose case must be wider than
// the foot, as max.x is taken for half its width. For a width of 1.6 the picture is 0.745 to each
// side and goes from 0.155 to 0.973, which leaves 0.025 of dark glass all around.
Shape TelevisionPicture(const Bounds& television) {
  constexpr float rim = 0.055f, foot = 0.1f, ahead = 0.049f;
  const float half = television.max.x - rim, low = foot + rim, high = television.max.y - rim;
  Shape picture;
  picture.Of("art/television")
      .PictureQuad({-half, high, ahead}, {half, high, ahead}, {half, low, ahead}, {-half, low, ahead});
  // The texture is laid by position: u is 0 at positive x and 1 at negative x, v is 1 above and 0
  // below. This replaces whatever PictureQuad has set.
  for (Vertex& corner : picture.parts[0].corners)
    corner.uv = {corner.position.x > 0 ? 0.f : 1.f, corner.position.y > (low + high) / 2 ? 1.f : 0.f};
  return picture;
}

Shape DryingRack() {
  Shape rack;
  constexpr float half = 0.6f, high = 1.15f;
  rack.Of(kTint);
  for (float side : {-half, half}) {
    rack.Beam({side, 0, -0.34f}, {side, high, 0.06f}, 0.05f, 0.05f);
    rack.Beam({side, 0, 0.34f}, {side, high, -0.06f}, 0.05f, 0.05f);
  }
  constexpr std::array<std::string_view, 3> colors = {kCream, kCoral, "#8CC7D8"};
  for (int i = 0; i < 3; ++i) {
    // The middle rod is at 1.15 and the outer two at 1.03. Each cloth starts slightly above its
    // rod and hides it in its fold, and hangs 0.6 down.
    const float z = -0.2f + 0.2f * float(i), y = high - 0.12f * float(std::abs(i - 1)),
                x = 0.12f * float(i - 1);
    rack.Of(kTint).Box({-half, y - 0.02f, z - 0.02f}, {half, y + 0.02f, z + 0.02f});
    rack.Of(colors[size_t(i)])
        .SoftBox({x - 0.36f, y - 0.6f, z - 0.035f}, {x + 0.36f, y + 0.035f, z + 0.035f}, 0.02f);
  }
  return Smooth(rack);
}

Shape ClothesRail() {
  Shape rail;
  constexpr float half = 0.65f, high = 1.6f;
  rail.Of(kOak);
  for (float side : {-half, half}) {
    rail.Box({side - 0.03f, 0.04f, -0.03f}, {side + 0.03f, high, 0.03f});
    rail.SoftBox({side - 0.04f, 0, -0.26f}, {side + 0.04f, 0.07f, 0.26f}, 0.02f);
  }
  rail.Box({-half, high - 0.05f, -0.025f}, {half, high, 0.025f});
  rail.SoftBox({-half, 0.16f, -0.2f}, {half, 0.2f, 0.2f}, 0.01f);
  constexpr std::array<std::string_view, 5> colors = {kTint, kCream, kCoral, kTint, "#8CC7D8"};
  for (int i = 0; i < 5; ++i) {
    // The remainder gives lengths of 0.7, 0.94, 0.82, 0.7 and 0.94, uneven without chance. The
    // longest ends at 0.54, clear of the folded things below, which reach from the shelf at 0.2 up
    // to 0.32.
    const float x = -0.44f + 0.22f * float(i), length = 0.7f + 0.12f * float(i * 2 % 3);
    rail.Of(colors[size_t(i)])
        .SoftBox({x - 0.06f, high - 0.12f - length, -0.22f}, {x + 0.06f, high - 0.12f, 0.22f}, 0.035f);
  }
  Lay(rail, kTint, {0.4f, 0.12f, 0.3f}, {-0.3f, 0.26f, 0}, {0, 5, 0}, 0.03f);
  Lay(rail, kCream, {0.36f, 0.12f, 0.28f}, {0.25f, 0.26f, 0}, {0, -7, 0}, 0.03f);
  return Smooth(rail);
}

Shape Basket(bool tall, const Craft& craft) {
  const float high = tall ? 0.7f : 0.46f, wide = tall ? 0.29f : 0.36f;
  // How wide it is at its foot, in its middle and at its rim, and whether it has corners.
  struct Outline {
    float foot, middle, rim;
    bool isSquare = false;
  };
  // The three numbers are shares of wide. A low Shell basket with 0.36 measures 0.252 at the foot,
  // 0.389 in the middle and 0.302 at the rim.
  const Outline o = [&]() -> Outline {
    switch (craft.crest) {
      case Craft::Crest::Flat:
      case Craft::Crest::Gable:
      case Craft::Crest::Slats:
      case Craft::Crest::Torii:
        return {0.9f, 0.94f, 1, craft.crest != Craft::Crest::Flat || craft.modern};
      case Craft::Crest::Shell:
      case Craft::Crest::Fan:
      case Craft::Crest::Wave:
        return {0.7f, 1.08f, 0.84f};
      case Craft::Crest::Wings:
      case Craft::Crest::Swan:
        return {0.6f, 0.76f, 1.04f};
      case Craft::Crest::Round:
      case Craft::Crest::Pipes:
        return {0.98f, 0.98f, 0.98f};
      case Craft::Crest::Logs:
      case Craft::Crest::Arches:
        return {0.82f, 1.02f, 0.9f};
      default:
        return {0.82f, 0.92f, 1};
    }
  }();
  const int sides = o.isSquare ? 4 : 16;
  // With four sides the radius reaches to the corners, so it grows by a quarter, or square baskets
  // would look much smaller than round ones.
  const float corner = o.isSquare ? 1.25f : 1, rim = wide * o.rim * corner;
  Shape weave, basket;
  weave.Of(kTint).Lathe({},
                        std::array<Vector2, 6>{{{wide * o.foot * corner, 0},
                                                {wide * o.middle * corner, high * 0.5f},
                                                {rim, high - 0.08f},
                                                {rim + 0.04f, high - 0.06f},
                                                {rim + 0.04f, high},
                                                {rim - 0.04f, high}}},
                        sides);
  // The ribbon runs from 0.42 to 0.58 of the height, around the widest or middle ring, and stands
  // out by 0.012.
  const float band = wide * o.middle * corner + 0.012f;
  weave.Of(kCream).Lathe({0, high * 0.42f, 0}, std::array<Vector2, 2>{{{band, 0}, {band, high * 0.16f}}},
                         sides);
  weave.Of("#8A6440").Lathe({0, high - 0.05f, 0}, std::array<Vector2, 2>{{{rim, 0}, {0, 0}}}, sides);
  // A lathe of four sides has its corners on the axes; 45 degrees turn its sides to the front. The
  // handles come after the turn and sit at 0.72 of the rim, where the middle of such a side is.
  basket.Add(weave, {}, o.isSquare ? 45 : 0);
  if (craft.crest == Craft::Crest::Shell || craft.crest == Craft::Crest::Fan ||
      craft.crest == Craft::Crest::Gable)
    for (const float side : {-1.f, 1.f}) {
      const float x = side * (o.isSquare ? rim * 0.72f : rim);
      Tube(basket.Of(kOak),
           {{x, high - 0.04f, -0.11f},
            {x + side * 0.03f, high + 0.1f, -0.06f},
            {x + side * 0.03f, high + 0.1f, 0.06f},
            {x, high - 0.04f, 0.11f}},
           {0.026f}, 5);
    }
  basket.Of(kCream).Ball({-0.08f, high, 0.04f}, {wide * 0.62f, 0.12f, wide * 0.6f}, 7);
  basket.Of(kCoral).Ball({0.12f, high, -0.08f}, {wide * 0.5f, 0.15f, wide * 0.5f}, 7);
  return basket;
}

Shape Towels() {
  Shape towels;
  // It hangs on a wall at z 0, so its origin is not on the floor and the towels reach below y 0.
  towels.Of(kOak).SoftBox({-0.42f, 0.3f, 0}, {0.42f, 0.42f, 0.03f}, 0.01f);
  towels.Box({-0.4f, 0.28f, 0.09f}, {0.4f, 0.32f, 0.13f});
  for (float side : {-0.38f, 0.38f}) towels.Box({side - 0.02f, 0.28f, 0}, {side + 0.02f, 0.32f, 0.12f});
  towels.Of(kTint).SoftBox({-0.34f, -0.36f, 0.06f}, {-0.02f, 0.34f, 0.16f}, 0.03f);
  towels.Of(kCream).SoftBox({0.03f, -0.2f, 0.06f}, {0.33f, 0.34f, 0.16f}, 0.03f);
  // The stripe is larger than the towel by 0.002 at the sides and 0.003 in front, so that it shows
  // on its surface.
  towels.Of(kCoral).Box({0.028f, -0.08f, 0.058f}, {0.332f, -0.02f, 0.163f});
  return Smooth(towels);
}

Shape UmbrellaStand() {
  Shape stand;
  stand.Of(kOak).SoftBox({-0.2f, 0, -0.14f}, {0.2f, 0.06f, 0.14f}, 0.02f);
  Legs(stand, Craft::Legs::Post, 0.17f, 0.11f, 0.55f, 0.04f);
  stand.SoftBox({-0.2f, 0.5f, -0.14f}, {0.2f, 0.55f, -0.09f}, 0.01f);
  stand.SoftBox({-0.2f, 0.5f, 0.09f}, {0.2f, 0.55f, 0.14f}, 0.01f);
  constexpr std::array<std::string_view, 2> colors = {kTint, kCoral};
  for (int i = 0; i < 2; ++i) {
    Shape umbrella;
    // Rolled up, its folds held by a ribbon, below a crook of wood.
    constexpr int folds = 6;
    constexpr float wide = 0.062f, pole = 0.74f, bow = 0.06f;
    // Six thin cones in a ring around the pole make the folds, each from its own foot at 0.6 of
    // wide.
    for (int fold = 0; fold < folds; ++fold) {
      const float angle = 6.2832f * float(fold) / folds;
      const Vector3 out{0.6f * wide * std::cos(angle), 0, 0.6f * wide * std::sin(angle)};
      umbrella.Of(colors[size_t(i)])
          .Lathe(out,
                 std::array<Vector2, 5>{
                     {{0.006f, 0.04f}, {0.028f, 0.3f}, {0.036f, 0.55f}, {0.026f, 0.68f}, {0, 0.7f}}},
                 6);
    }
    umbrella.Of(kCream).Lathe({}, std::array<Vector2, 2>{{{wide + 0.01f, 0.5f}, {wide + 0.01f, 0.54f}}}, 12);
    umbrella.Of(kOak).Cylinder({}, 0.012f, pole + 0.12f, 6);
    // Half a circle of six points. It begins at the top of the pole, 0.86, which the cylinder
    // reaches as well, and ends twice the bow to the side at the same height.
    auto Crook = [&](int step) {
      const float angle = 3.1416f * float(step) / 5;
      return Vector3{bow - bow * std::cos(angle), pole + 0.12f + bow * std::sin(angle), 0};
    };
    for (int step = 0; step < 5; ++step) umbrella.Beam(Crook(step), Crook(step + 1), 0.03f, 0.03f);
    stand.Add(umbrella, {i ? 0.09f : -0.09f, 0.06f, 0}, i ? 30 : -40);
  }
  return stand;
}

Shape LeafyPlant(float height, std::string_view pot) {
  Shape plant;
  plant.Of(pot).Lathe(
      {}, std::array<Vector2, 4>{{{0.16f, 0}, {0.24f, 0.34f}, {0.27f, 0.34f}, {0.27f, 0.42f}}}, 24);
  plant.Of("#6B4C39").Lathe({0, 0.38f, 0}, std::array<Vector2, 2>{{{0.26f, 0}, {0, 0.02f}}}, 24);
  constexpr std::array<std::string_view, 3> greens = {"#4F9150", "#69AE58", "#86C468"};
  constexpr int leaves = 12;
  // The lowest hang farthest out.
  for (int leaf = 0; leaf < leaves; ++leaf) {
    // Steps of 2.4 radians, near the golden angle, keep leaves from standing straight above each
    // other. From first to last the rise grows from 0.34 to 0.96 of the space above the pot and
    // the reach falls from 0.5 to 0.2. The height must be above 0.42, the rim of the pot.
    const float share = float(leaf) / (leaves - 1), angle = 2.4f * float(leaf),
                tall = (height - 0.42f) * (0.34f + 0.62f * share), out = 0.5f - 0.3f * share,
                size = 0.8f + 0.25f * Noise::Random(unsigned(leaf), 6);
    Blade blade;
    constexpr int parts = 8;
    for (int i = 0; i <= parts; ++i) {  // a stalk that bends over, and the leaf from a quarter of it on
      // The way up peaks near t 0.7 at 0.97 and falls to 0.8 at the tip, so the leaf hangs over.
      // Until t is about 0.23 open is 0 and only the stalk of 0.014 is left; at the tip the width
      // is 0, which ends it in a point.
      const float t = float(i) / parts, away = 1.3f * std::pow(t, 1.2f), up = 2.75f * t - 1.95f * t * t,
                  open = std::max(t * 1.3f - 0.3f, 0.f);
      blade.spine.push_back({std::cos(angle) * out * away, 0.4f + up * tall, std::sin(angle) * out * away});
      blade.half.push_back(i == parts ? 0
                                      : 0.014f + 0.135f * size * std::sin(3.1416f * std::pow(open, 0.8f)));
    }
    // Whole division gives four leaves to each green, the darkest to the lowest.
    AddBlade(plant, blade, *Color::Parse(greens[size_t(leaf) * 3 / leaves]));
  }
  return plant;
}

}  // namespace content
