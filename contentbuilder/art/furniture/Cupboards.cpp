// Everything with doors and drawers. Their fronts tell a style from afar.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Crests.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"

namespace content::furniture {
namespace {

// A rectangle seen from the front; face is the z of its surface, and decoration grows from there
// towards +z.
struct Panel {
  float left, right, low, high, face;
};

// Of cane, in two tones that are near each other.
void Weave(Shape& shape, const Panel& p) {
  constexpr float strand = 0.1f;
  const float wide = p.right - p.left, high = p.high - p.low, below = p.face + 0.004f,
              above = p.face + 0.008f;
  FrontFace(shape.Of("#F3DDB0"), {p.left, p.low}, {p.right, p.high}, below);
  // Rounded to whole strands, so that none is cut at the edge, and at least one for tiny panels. A
  // width of 0.54 gives 5 columns of 0.108.
  const float columns = std::max(1.f, std::round(wide / strand)),
              rows = std::max(1.f, std::round(high / strand)), halfWide = wide / columns / 2,
              halfHigh = high / rows / 2;
  shape.Of("#D9B375");
  // The diamonds touch at their corners and cover half of the ground, which shows between them as
  // the second tone. They lie 0.004 ahead of it, so that the two do not share a plane.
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
class Decoration {
 public:
  // The rim gives way on low panels: one that is 0.2 high gets 0.048, so two rims leave about half
  // of it free. A panel counts as a drawer when it is more than 1.3 times as wide as high.
  // AddFronts draws the line for doors elsewhere, so a front 1.2 times as wide as high is
  // decorated like a door but has its handle in the middle.
  Decoration(Shape& shape, const Panel& panel, Craft::Front front)
      : shape_(shape),
        p_(panel),
        front_(front),
        wide_(panel.right - panel.left),
        high_(panel.high - panel.low),
        rim_(std::min(0.06f, 0.24f * high_)),
        isDrawer_(wide_ > 1.3f * high_) {}

  void Add() {
    switch (front_) {
      case Craft::Front::Framed:
      case Craft::Front::Iron:
        return AddFrame();
      case Craft::Front::Panes:
        // The frame goes first: it brings the rail on which the panes of a tall door stand, and a
        // drawer keeps the frame alone.
        AddFrame();
        if (!isDrawer_) AddPanes();
        return;
      case Craft::Front::Arched:
        return isDrawer_ ? AddFrame() : AddArch();
      case Craft::Front::Louvres:
        return AddLouvres();
      case Craft::Front::Grid:
        return AddGrid();
      case Craft::Front::Crossed:
        return AddCross();
      case Craft::Front::Cane:
        return Weave(shape_, {p_.left + rim_, p_.right - rim_, p_.low + rim_, p_.high - rim_, p_.face});
      case Craft::Front::Planks:
        return AddPlanks();
      // Fronts such as Plain, Colours and Moons stay bare; their colour and handle come from
      // ColorOf and AddHandle.
      default:
        return;
    }
  }

 private:
  // Paints in the colour chosen last, so callers choose one first. It starts 0.01 behind the face,
  // so that no gap opens below it.
  void Bar(float left, float right, float low, float high, float thick) {
    shape_.Box({left, low, p_.face - 0.01f}, {right, high, p_.face + thick});
  }

  void AddFrame() {
    const bool isIron = front_ == Craft::Front::Iron;
    FrontFace(shape_.Of(FieldOf(front_)), {p_.left + rim_, p_.low + rim_}, {p_.right - rim_, p_.high - rim_},
              p_.face + 0.003f);
    shape_.Of(isIron ? kGunmetal : kTint);
    AddPosts();
    // An iron drawer has its two posts and no bars above and below; everything else gets the full
    // frame.
    for (const float low : {p_.low, p_.high - rim_})
      if (!isIron || !isDrawer_) Bar(p_.left, p_.right, low, low + rim_, kThick);
    // Measured from the foot of the panel: on a door 2 high the rail begins at 0.84, or at 1.44
    // below panes.
    const float rail = p_.low + (front_ == Craft::Front::Panes ? kPanes : 0.42f) * high_;
    if (IsTall()) Bar(p_.left, p_.right, rail, rail + rim_, kThick);
  }
  void AddPosts() {
    Bar(p_.left, p_.left + rim_, p_.low, p_.high, kThick);
    Bar(p_.right - rim_, p_.right, p_.low, p_.high, kThick);
  }
  bool IsTall() const { return high_ > 1.5f * wide_; }

  // Of coloured glass, between bars.
  void AddPanes() {
    constexpr std::array<std::string_view, 3> glass = {kYellow, kTeal, kCoral};
    // Starts above the rail where AddFrame drew one, which it does on tall panels alone; otherwise
    // right at the height where the panes begin.
    const float low = p_.low + kPanes * high_ + (IsTall() ? rim_ : 0), top = p_.high - rim_,
                step = (wide_ - 2 * rim_) / 3;
    for (size_t i = 0; i < glass.size(); ++i) {
      const float left = p_.left + rim_ + step * float(i);
      shape_.Of(glass[i]).Box({left, low, p_.face - 0.01f}, {left + step, top, p_.face + 0.006f});
      // Skips the first pane, so the bars stand between panes and not along the posts.
      if (i) shape_.Of(kTint), Bar(left - 0.014f, left + 0.014f, low, top, 0.02f);
    }
  }

  void AddArch() {
    // Two arches on top of each other: a larger one, greyed because its light is below 1, and a
    // smaller one in the field's colour further ahead. The 0.025 between their insets remains as a
    // dark rim.
    for (const auto& [inset, light, ahead] : {std::tuple{0.04f, 0.55f, 0.004f}, {0.065f, 1.08f, 0.024f}}) {
      // A half circle where there is room, otherwise flattened so that the bend takes at most 0.6
      // of the inner height and straight sides remain below.
      const float half = wide_ / 2 - inset, round = std::min(half, (high_ - 2 * inset) * 0.6f);
      std::vector<Vector2> arch{{p_.left + inset, p_.low + inset}, {p_.right - inset, p_.low + inset}};
      for (int i = 0; i <= 8; ++i) {
        const float angle = 3.1416f * float(i) / 8;
        arch.emplace_back((p_.left + p_.right) / 2 + half * std::cos(angle),
                          p_.high - inset - round + round * std::sin(angle));
      }
      // A shape of its own, so that parts[0] holds this arch and nothing else. Greyed within the
      // cupboard, other wood of the same colour would turn dark as well.
      Shape field;
      field.Of(light < 1 ? kTint : FieldOf(front_)).Prism(arch, p_.face - 0.01f, p_.face + ahead);
      for (Vertex& corner : field.parts[0].corners)
        if (light < 1) corner.color = Grey(light);
      shape_.Add(field);
    }
  }

  void AddLouvres() {
    // At least two. A panel 0.5 high gets 3, which lie 0.14 apart. They choose no colour and so
    // take the one that AddFronts gave to the front.
    const int count = std::max(2, int(high_ / 0.13f));
    for (int i = 0; i < count; ++i) {
      const float low = p_.low + 0.04f + (high_ - 0.08f) * float(i) / float(count);
      Bar(p_.left + 0.05f, p_.right - 0.05f, low, low + 0.05f, kThick);
    }
  }

  void AddGrid() {
    constexpr float half = 0.015f;
    const int columns = std::max(2, int(wide_ / 0.3f)), rows = std::max(1, int(high_ / 0.4f));
    // Runs up to and including the last, so that the edges have bars too; the half kept free at
    // either side holds these within the panel. A width of 0.7 gives 2 columns and thus 3 bars.
    for (int i = 0; i <= columns; ++i) {
      const float x = p_.left + half + (wide_ - 2 * half) * float(i) / float(columns);
      Bar(x - half, x + half, p_.low, p_.high, half);
    }
    for (int i = 0; i <= rows; ++i) {
      const float y = p_.low + half + (high_ - 2 * half) * float(i) / float(rows);
      Bar(p_.left, p_.right, y - half, y + half, half);
    }
  }

  void AddCross() {
    shape_.Of(kTint);
    AddPosts();
    Bar(p_.left, p_.right, p_.low, p_.low + rim_, kThick);
    Bar(p_.left, p_.right, p_.high - rim_, p_.high, kThick);
    if (isDrawer_) return;
    const float middle = (p_.left + p_.right) / 2;
    // The first reach is negative, which leads its beam from the lower right to the upper left;
    // the second goes the other way.
    for (const float reach : {rim_ - wide_ / 2, wide_ / 2 - rim_})
      shape_.Beam({middle - reach, p_.low + rim_, p_.face}, {middle + reach, p_.high - rim_, p_.face}, 0.07f,
                  0.04f);
  }

  // Below iron.
  void AddPlanks() {
    const int planks = std::max(2, int(std::lround(wide_ / 0.17f)));
    shape_.Of("#7A6450");
    // The lines between planks, so one less than there are planks: a door 0.6 wide gets 4 planks
    // and 3 lines.
    for (int i = 1; i < planks; ++i) {
      const float x = p_.left + wide_ * float(i) / float(planks);
      Bar(x - 0.009f, x + 0.009f, p_.low + 0.015f, p_.high - 0.015f, 0.003f);
    }
    shape_.Of(kGunmetal);
    if (isDrawer_) return;
    for (const float at : {0.14f, 0.86f})
      Bar(p_.left, p_.left + 0.72f * wide_, p_.low + high_ * at - 0.035f, p_.low + high_ * at + 0.035f,
          0.018f);
  }

  static constexpr float kThick = 0.025f, kPanes = 0.72f;  // how high they begin

  Shape& shape_;
  const Panel p_;
  const Craft::Front front_;
  const float wide_, high_, rim_;
  const bool isDrawer_;
};

// Painted as the front is, each field in a dark groove. What is tall has two.
void AddEnds(Shape& cupboard, const Vector3& low, const Vector3& high, Craft::Front front) {
  constexpr float rim = 0.1f, groove = 0.022f, dark = 0.66f, tall = 1.3f, rail = 0.42f;
  const float middle = engine::Lerp(low.y, high.y, rail);
  // A tall end is split at 0.42 of its height, with a rim between the two: from 0.1 to 2.1 the
  // split is at 0.94, and the fields go from 0.2 to 0.89 and from 0.99 to 2.
  std::vector<Vector2> fields{{low.y + rim, high.y - rim}};
  if (high.y - low.y > tall) fields = {{low.y + rim, middle - rim / 2}, {middle + rim / 2, high.y - rim}};
  for (const float side : {-1.f, 1.f})
    for (const auto& [from, to] : fields)
      for (const auto& [color, inset, ahead] :
           {std::tuple{kTint, 0.f, 0.003f}, {FieldOf(front), groove, 0.006f}}) {
        const float x = (side < 0 ? low.x : high.x) + side * ahead, back = low.z + rim + inset,
                    end = high.z - rim - inset;
        // Kept apart until it is greyed, so that parts[0] is this one face and the rest of the
        // cupboard's wood keeps its light.
        Shape field;
        FaceToward(
            field.Of(color),
            {{x, from + inset, back}, {x, to - inset, back}, {x, to - inset, end}, {x, from + inset, end}},
            {side, 0, 0});
        for (Vertex& corner : field.parts[0].corners)
          if (inset == 0) corner.color = Grey(dark);
        cupboard.Add(field);
      }
}

}  // namespace

// Boards within a frame, where one looks over a low wall.
void AddBack(Shape& cupboard, const Vector3& low, const Vector3& high) {
  constexpr float rim = 0.07f, groove = 0.02f, wide = 0.24f, behind = 0.004f;
  const float left = low.x + rim, right = high.x - rim;
  // Whole boards that share the width, and at least two. A cupboard 1.3 wide has 1.16 within the
  // rims and gets 4 boards of 0.29.
  const int boards = std::max(2, int((right - left) / wide));
  Shape back;
  // One face that looks to -z, lying out behind the cupboard's rear. The inset works on the height
  // alone; callers take care of the sides.
  auto Field = [&](float from, float to, float inset, float light, float out) {
    Shape field;
    const float z = low.z - out;
    FaceToward(field.Of(kTint),
               {{from, low.y + inset, z},
                {to, low.y + inset, z},
                {to, high.y - inset, z},
                {from, high.y - inset, z}},
               {0, 0, -1});
    for (Vertex& corner : field.parts[0].corners) corner.color = Grey(light);
    back.Add(field);
  };
  // The dark ground comes first. The boards lie twice as far out and leave 0.02 between them,
  // where it shows as grooves.
  Field(left, right, rim, 0.6f, behind);
  for (int i = 0; i < boards; ++i) {
    const float from = engine::Lerp(left, right, float(i) / float(boards)),
                to = engine::Lerp(left, right, float(i + 1) / float(boards));
    Field(from + groove / 2, to - groove / 2, rim + groove, i % 2 ? 1.f : 0.92f, 2 * behind);
  }
  cupboard.Add(back);
}

namespace {

// Wood is deeper near the floor.
void DarkenFoot(Shape& cupboard, float height) {
  constexpr float dark = 0.96f, bright = 1.08f;
  for (Part& part : cupboard.parts)
    for (Vertex& corner : part.corners) {
      // A part has a single material, so the first corner tells whether to leave the whole part as
      // it is.
      if (part.material != kTint) break;
      const float light = std::lerp(dark, bright, std::clamp(corner.position.y / height, 0.f, 1.f));
      // Multiplied and not set, so that the greys of the ends and the back remain. From floor to
      // height the factor goes from 0.96 to 1.08 and is held there beyond.
      corner.color = corner.color * Grey(light);
    }
}

// Without an edge above: its sides run into its top.
void RoundCase(Shape& shape, const Vector3& low, const Vector3& high) {
  constexpr float round = 0.13f;
  constexpr int bends = 4;
  std::vector<Vector2> outline;
  // Goes once around, starting at the upper right and turning over the top to the left. Each
  // corner is a quarter of a circle whose middle lies 0.13 inside, and the straight sides come
  // from joining them.
  for (int corner = 0; corner < 4; ++corner)
    for (int bend = 0; bend <= bends; ++bend) {
      const float angle = 1.5708f * (float(corner) + float(bend) / bends);
      const bool isRight = corner == 0 || corner == 3, isTop = corner < 2;
      outline.emplace_back((isRight ? high.x - round : low.x + round) + round * std::cos(angle),
                           (isTop ? high.y - round : low.y + round) + round * std::sin(angle));
    }
  shape.Of(kTint).Prism(outline, low.z, high.z);
}

void AddTop(Shape& shape, const Vector3& low, const Vector3& high, const Craft& craft) {
  // Hangs over at both sides and in front but not at the rear, so that the cupboard can still
  // stand against a wall.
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
      // Wraps around after four, so any number of fronts will do.
      return gay[size_t(number) % gay.size()];
    case Craft::Front::Plain:
      // Paints fronts 1, 4, 7 and so on in the second colour.
      return craft.modern && number % 3 == 1 ? kTeal : kTint;
    default:
      return kTint;
  }
}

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
      // Half a circle in 8 steps, closed by its straight lower edge and almost flush with the
      // door. It sits 0.035 lower, so that at lies within it.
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
    // Half sizes: the bar stands upright on a door and lies level on a drawer. As it is centred on
    // the face, half of its depth is sunk into the front.
    const Vector3 half = isDoor ? Vector3{0.02f, 0.1f, 0.04f} : Vector3{0.1f, 0.02f, 0.04f};
    shape.Box(at - half, at + half);
  } else {
    shape.Ball(at + Vector3{0, 0, 0.025f}, {0.04f, 0.04f, 0.035f}, 8);
  }
}

// Doors or drawers of a size, from the lower left corner on.
void AddFronts(Shape& cupboard, const Cupboard& c, const Craft& craft, const Vector2& corner,
               const Vector2& size, float behind, float face) {
  constexpr float gap = 0.014f;
  // Number 4 gives the second colour for a modern Plain front, since 4 % 3 is 1, where 0 would
  // leave it in the colour of the case.
  const int first = c.columns * c.rows == 1 ? 4 : 0;  // a single drawer is a painted one
  const float wide = size.x, tall = size.y;
  const bool isDoor = tall > wide;
  for (int column = 0; column < c.columns; ++column)
    for (int row = 0; row < c.rows; ++row) {
      const float left = corner.x + wide * float(column), foot = corner.y + tall * float(row);
      // The gap is taken from both neighbours, so 0.028 stays open between two fronts and shows
      // the darker board that DrawCupboard puts behind them.
      const Panel panel{left + gap, left + wide - gap, foot + gap, foot + tall - gap, face};
      // Two rows of two get the numbers 0 to 3, and so four different colours on a Colours front.
      cupboard.Of(ColorOf(craft, first + column + 2 * row))
          .SoftBox({panel.left, panel.low, behind}, {panel.right, panel.high, panel.face}, 0.02f);
      Decoration(cupboard, panel, craft.front).Add();
      // Drawers have it in the middle. Doors have it away from their hinges, so that two doors
      // meet at their handles: with doors 0.6 wide they lie at 0.51 and 0.69 from the corner.
      const float handle = !isDoor ? left + wide / 2 : column % 2 ? left + 0.09f : left + wide - 0.09f;
      AddHandle(cupboard, {handle, foot + tall * (isDoor ? 0.55f : 0.5f), face}, isDoor, craft);
    }
}

void AddIronFrame(Shape& cupboard, const Vector3& low, const Vector3& high) {
  constexpr float iron = 0.055f, ahead = 0.014f;
  // The frame stands out in front and at both sides, and ends flush with the case at the rear. It
  // has posts and rails at the sides but none across the front, which would cover the doors.
  const float end = high.z + ahead;
  cupboard.Of(kGunmetal);
  for (const float x : {low.x - ahead, high.x + ahead - iron}) {
    for (const float z : {low.z, end - iron}) cupboard.Box({x, low.y, z}, {x + iron, high.y, z + iron});
    for (const float y : {low.y, high.y - iron}) cupboard.Box({x, y, low.z}, {x + iron, y + iron, end});
  }
}

}  // namespace

// Stands on the floor at y = 0, centred in x and z, and looks towards +z. The case comes first,
// then what is laid on its surfaces, and shading and smoothing last. It needs at least one column
// and one row, as the front is divided by both.
Shape DrawCupboard(const Cupboard& c, const Craft& craft) {
  const bool isRound = craft.crest == Craft::Crest::Round || craft.crest == Craft::Crest::Wave,
             isIron = craft.legs == Craft::Legs::Steel;
  const float half = c.width / 2, foot = FootOf(craft.legs), in = isRound ? 0.06f : 0.04f;
  // The case ends 0.04 short of the depth to leave room for the fronts. With a depth of 0.62 it
  // ends at 0.27, and the fronts of a straight cupboard at 0.30. What high.y leaves free above is
  // filled by AddTop, or by the case itself when it is round.
  const Vector3 low{-half, foot, -c.depth / 2},
      high{half, c.height - (isRound ? 0.05f : 0.07f), c.depth / 2 - 0.04f};
  Shape cupboard;
  if (isIron)
    Wheels(cupboard, half - 0.12f, c.depth / 2 - 0.13f, foot);
  else
    Legs(cupboard, craft.legs, half - 0.08f, c.depth / 2 - 0.1f, foot, 0.1f);
  if (isRound) {
    RoundCase(cupboard, low, {half, c.height, high.z + 0.03f});
  } else {
    cupboard.Of(kTint).SoftBox(low, high, 0.03f);
    AddTop(cupboard, {-half, high.y, low.z}, {half, c.height, high.z + 0.02f}, craft);
  }
  // A round case comes 0.03 further forward than high.z, so here the board behind the fronts has
  // to as well, or the case would swallow it.
  const float face = high.z + (isRound ? 0.035f : 0.006f);
  cupboard.Of("#9C8064").Box({-half + in, foot + in, high.z - 0.01f}, {half - in, high.y - in, face});
  AddEnds(cupboard, low, high, craft.front);
  AddBack(cupboard, low, high);
  AddFronts(cupboard, c, craft, {-half + in, foot + in},
            {(c.width - 2 * in) / float(c.columns), (high.y - foot - 2 * in) / float(c.rows)}, high.z - 0.03f,
            face + 0.024f);
  if (isIron) AddIronFrame(cupboard, low, high);
  // Comes after every piece has been added, since it shades what is there by its height above the
  // floor.
  DarkenFoot(cupboard, c.height);
  cupboard = Smooth(cupboard);
  // On what is taller than wide, the wood runs upwards.
  if (c.height > c.width)
    for (Part& part : cupboard.parts)
      if (part.material == kTint) TurnGrain(part);
  return cupboard;
}

namespace {

// What lies on a dresser tells who uses it.
void AddTrinkets(Shape& dresser, const Vector3& at, const Craft& craft) {
  auto Turn = [&](std::string_view color, const Vector3& foot, const std::vector<Vector2>& profile) {
    Shape turned;
    turned.Of(color).Lathe(at + foot, profile, 14);
    dresser.Add(Smooth(turned));
  };
  // Chosen by the place of the crest in its enum, so putting a new one in between changes what
  // lies on the dressers of those after it.
  switch ((int(craft.crest) + 3) % 4) {
    case 0:
      PileBooks(dresser, at);
      return dresser.Add(land::PottedPlant(4, 1), at + Vector3{0.04f, 0.15f, -0.02f}, 0, 0.32f);
    case 1:  // hats
      // Two round boxes with lids. The lower one reaches 0.12 + 0.065, which is 0.185, so the
      // second begins at 0.19.
      for (const auto& [wide, low, color] : {std::tuple{0.19f, 0.f, kCoral}, {0.15f, 0.19f, kYellow}}) {
        Turn(color, {0, low, 0}, {{wide, 0}, {wide, 0.13f}});
        Turn(kCream, {0, low + 0.12f, 0}, {{wide + 0.015f, 0}, {wide + 0.015f, 0.06f}, {0, 0.065f}});
      }
      return;
    case 2:  // flowers
      Turn(kCoral, {}, {{0.06f, 0}, {0.1f, 0.08f}, {0.09f, 0.16f}, {0.05f, 0.22f}, {0.065f, 0.25f}});
      for (int i = 0; i < 5; ++i) {
        // The first flower stands higher in the middle, the other four lean out by 0.1, each 72
        // degrees on from the last.
        const float angle = 1.257f * float(i), out = i ? 0.1f : 0;
        const Vector3 head = at + Vector3{out * std::cos(angle), i ? 0.38f : 0.47f, out * std::sin(angle)};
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

// Low and wide, or a tall chest.
Cupboard DresserOf(Craft::Crest crest) {
  constexpr float width = 1.5f, depth = 0.62f;
  switch (crest) {
    case Craft::Crest::Flat:
    case Craft::Crest::Round:
      return {width, 0.8f, depth, 2, 2};
    case Craft::Crest::Wings:
    case Craft::Crest::Torii:
    case Craft::Crest::Wave:
      return {width, 0.8f, depth, 3, 2};
    case Craft::Crest::Gable:
      return {width, 1.16f, depth, 1, 3};
    case Craft::Crest::Logs:  // below shelves
      return {width, 0.84f, depth, 1, 2};
    case Craft::Crest::Pipes:
    case Craft::Crest::Slats:
      return {width, 0.84f, depth, 3, 2};
    case Craft::Crest::Arches:
      return {width, 1.16f, depth, 2, 4};
    default:
      return {width, 0.98f, depth, 2, 3};
  }
}

// Open shelves over drawers, for books, jars and plants: between boards, logs or pipes.
void AddHutch(Shape& dresser, float foot, const Craft& craft) {
  constexpr float half = 0.7f, back = -0.28f, front = 0.02f, high = 0.92f, middle = 0.46f, thick = 0.05f;
  const float top = foot + high, shelf = foot + middle;
  Shape hutch;
  for (const float x : {-half, half}) {
    if (craft.crest == Craft::Crest::Logs) {
      AddLog(hutch, {x, foot, back + 0.08f}, {x, top + 0.1f, back + 0.08f}, 0.06f);
    } else if (craft.crest == Craft::Crest::Pipes) {
      Tube(hutch.Of(kGunmetal), {{x, foot, back + 0.08f}, {x, top + 0.12f, back + 0.08f}}, {0.032f});
      Tube(hutch, {{x, foot, front - 0.04f}, {x, top, front - 0.04f}}, {0.032f});
    } else {
      hutch.Of(kTint).SoftBox({x - thick / 2, foot, back}, {x + thick / 2, top, front}, 0.015f);
    }
  }
  if (craft.crest == Craft::Crest::Slats)
    hutch.Of(kCream).Box({-half, foot, back}, {half, top, back + 0.02f});
  for (const float y : {shelf, top})
    hutch.Of(y == top ? kTint : kOak)
        .SoftBox({-half - (y == top ? 0.1f : 0), y - thick, back},
                 {half + (y == top ? 0.1f : 0), y, front + 0.03f}, 0.015f);
  dresser.Add(Smooth(hutch));
  constexpr std::array<std::string_view, 5> covers = {kCoral, kCream, kTeal, kYellow, kCoral};
  for (size_t i = 0; i < 9; ++i) {  // books on both shelves, the last one leaning
    const bool isAbove = i > 4;
    // The heights go from 0.26 to 0.365 in a mixed order and stay below the 0.41 that is free
    // under the middle shelf. Books 0 to 4 stand at the lower left and 5 to 8 at the upper right,
    // which leaves the other corners to the jars and the plant.
    const float tall = 0.26f + 0.035f * float(i * 3 % 4),
                x = isAbove ? 0.16f + 0.1f * float(i - 5) : -0.58f + 0.1f * float(i);
    Lay(dresser, covers[i % covers.size()], {0.085f, tall, 0.2f},
        {x, (isAbove ? shelf : foot) + tall / 2, back + 0.16f}, {0, 0, i == 4 ? 12.f : 0.f}, 0.012f);
  }
  dresser.Add(land::PottedPlant(4, 1), {-0.4f, shelf, back + 0.16f}, 0, 0.36f);
  Shape jar;
  jar.Of(kTeal).Lathe({0.24f, foot, back + 0.18f},
                      {{0.09f, 0}, {0.13f, 0.1f}, {0.11f, 0.2f}, {0.06f, 0.25f}, {0.075f, 0.28f}}, 14);
  jar.Of(kYellow).Lathe({0.5f, foot, back + 0.18f}, {{0.08f, 0}, {0.1f, 0.08f}, {0.08f, 0.17f}, {0, 0.18f}},
                        14);
  dresser.Add(Smooth(jar));
}

// Beside its records.
void AddRecordPlayer(Shape& dresser, const Vector3& at) {
  Shape player;
  player.Of(kOak).SoftBox({-0.27f, 0, -0.2f}, {0.27f, 0.13f, 0.2f}, 0.03f);
  player.Of(kCream).SoftBox({-0.25f, 0.12f, -0.18f}, {0.25f, 0.145f, 0.18f}, 0.01f);
  player.Of("#3A3A44").Lathe({-0.05f, 0.145f, 0}, {{0.165f, 0}, {0.165f, 0.015f}, {0, 0.016f}}, 24);
  player.Of(kCoral).Lathe({-0.05f, 0.162f, 0}, {{0.06f, 0}, {0, 0.002f}}, 16);
  Tube(player.Of(kBrass),
       {{0.19f, 0.15f, -0.13f}, {0.19f, 0.2f, -0.13f}, {0.17f, 0.2f, 0.03f}, {0.08f, 0.18f, 0.08f}},
       {0.014f});
  for (const float z : {0.06f, 0.13f}) player.Of(kCoral).Ball({0.2f, 0.155f, z}, {0.024f, 0.02f, 0.024f}, 8);
  dresser.Add(Smooth(player), at);
  for (const auto& [x, lean, sleeve, mark] : {std::tuple{-0.2f, -14.f, kTeal, kYellow},
                                              {0.16f, -11.f, kCoral, kCream},
                                              {0.5f, -14.f, kYellow, kCoral}}) {
    Shape record;
    record.Of(sleeve).SoftBox({-0.2f, 0, -0.012f}, {0.2f, 0.4f, 0.012f}, 0.008f);
    record.Of(mark).Ball({0, 0.2f, 0.012f}, {0.12f, 0.12f, 0.006f}, 12);
    dresser.Add(record, at + Vector3{x, 0, -0.2f}, {lean, 0, 0});
  }
}

// In bloom, in a large vase.
void AddBranches(Shape& dresser, const Vector3& at) {
  Shape vase;
  vase.Of(kCoral).Lathe(
      {}, {{0.08f, 0}, {0.16f, 0.1f}, {0.17f, 0.2f}, {0.07f, 0.33f}, {0.085f, 0.37f}, {0.06f, 0.37f}}, 14);
  dresser.Add(Smooth(vase), at);
  for (const auto& [x, high, z] :
       {Vector3{-0.34f, 0.86f, 0}, {-0.1f, 1.04f, -0.05f}, {0.2f, 0.92f, 0.03f}, {0.4f, 0.66f, 0}}) {
    // The branch bends at about two thirds of its height but only 0.35 of the way out, so it rises
    // steeply first and then leans.
    const Vector3 foot = at + Vector3{0, 0.34f, 0}, bend = at + Vector3{x * 0.35f, high * 0.68f, z},
                  tip = at + Vector3{x, high, z};
    Tube(dresser.Of("#7A5A44"), {foot, bend, tip}, {0.02f, 0.016f, 0.01f}, 5);
    for (int i = 0; i < 5; ++i) {
      // From 0.2 to 1 along the upper piece, so that the last blossom sits on the tip, and left
      // and right by turns.
      const float share = 0.2f + 0.2f * float(i), side = i % 2 ? 0.035f : -0.035f;
      dresser.Of(i % 2 ? "#F9D3D6" : "#FFF4EE")
          .Ball(engine::Lerp(bend, tip, share) + Vector3{side, 0.02f, 0.02f}, {0.05f, 0.045f, 0.045f}, 5);
    }
  }
}

// A table between two small chests, below a mirror with two wings; its stool stands under it.
Shape Vanity(const Craft& craft) {
  constexpr float half = 0.78f, high = 0.84f, deep = 0.31f;
  Shape vanity;
  // Drawn once and used twice. It is 0.8 high and the table top begins at 0.78, so it ends inside
  // the top. At 0.5 from the middle the two leave 0.26 free on either side, enough for the stool's
  // radius of 0.23.
  const Shape chest = DrawCupboard({0.48f, high - 0.04f, 2 * deep - 0.04f, 1, 2}, craft);
  for (const float x : {-0.5f, 0.5f}) vanity.Add(chest, {x, 0, 0});
  Shape top;
  top.Of(kCream).SoftBox({-half, high - 0.06f, -deep}, {half, high, deep + 0.02f}, 0.025f);
  top.Of(kTint).SoftBox({-0.3f, high - 0.2f, -deep + 0.04f}, {0.3f, high - 0.05f, deep - 0.04f}, 0.02f);
  top.Of(kBrass).Ball({0, high - 0.125f, deep - 0.02f}, {0.03f, 0.03f, 0.03f}, 8);
  top.Of(kCoral).Lathe({0, 0.36f, 0.16f}, {{0.2f, 0}, {0.23f, 0.04f}, {0.21f, 0.11f}, {0, 0.14f}}, 12);
  top.Of(kCream).Lathe({0, 0, 0.16f},
                       {{0.17f, 0}, {0.13f, 0.04f}, {0.05f, 0.1f}, {0.05f, 0.28f}, {0.17f, 0.37f}}, 10);
  vanity.Add(Smooth(top));
  const Shape mirror = Glazed(DresserMirror(craft));
  vanity.Add(mirror, {0, high, -0.22f}, 0, 1.05f);
  // The wings are the same mirror, narrower and lower, turned inwards by 32 degrees and standing
  // 0.1 further forward than the one in the middle.
  for (const float side : {-1.f, 1.f})
    vanity.Add(mirror, engine::Placement({side * 0.56f, high, -0.12f},
                                         engine::Quaternion::FromEuler({0, side * -32, 0}), {0.6f, 0.8f, 1}));
  return vanity;
}

}  // namespace

// A chest whose size comes from the style, with things set on its top at height. Swan has a table
// of its own instead. Hutch and record player take up the whole top and return early; the others
// have a mirror or branches on the left and trinkets on the right.
Shape Dresser(const Craft& craft) {
  if (craft.crest == Craft::Crest::Swan) return Vanity(craft);
  const Cupboard chest = DresserOf(craft.crest);
  const float height = chest.height;
  Shape dresser = DrawCupboard(chest, craft);
  if (craft.crest == Craft::Crest::Slats || craft.crest == Craft::Crest::Logs ||
      craft.crest == Craft::Crest::Pipes) {
    AddHutch(dresser, height, craft);
    return dresser;
  }
  if (craft.crest == Craft::Crest::Wings) {
    AddRecordPlayer(dresser, {-0.36f, height, 0.04f});
    return dresser;
  }
  if (craft.crest == Craft::Crest::Wave)
    AddBranches(dresser, {-0.26f, height, -0.02f});
  else
    dresser.Add(Glazed(DresserMirror(craft)), {-0.22f, height, -0.2f}, {-6, 0, 0});
  AddTrinkets(dresser, {0.46f, height, 0.02f}, craft);
  return dresser;
}

// Styles that break out of the switch are smoothed at the end. Logs returns by itself, since its
// grain is turned after smoothing, and so does the default, because DrawCupboard has already
// smoothed its result.
Shape Nightstand(const Craft& craft) {
  constexpr float high = 0.64f, wide = 0.3f;
  constexpr int sides = 20;
  Shape stand;
  auto Turn = [&](std::string_view color, const std::vector<Vector2>& profile) {
    stand.Of(color).Lathe({}, profile, sides);
  };
  switch (craft.crest) {
    case Craft::Crest::Logs: {  // a piece of a tree, as it was cut
      Turn(kTint,
           {{wide * 1.16f, 0}, {wide * 1.02f, 0.09f}, {wide * 0.94f, 0.3f}, {wide * 0.98f, high - 0.02f}});
      for (const auto& [out, color] : {std::pair{0.98f, std::string_view("#8A5F3A")},
                                       {0.88f, std::string_view("#F0D3A2")},
                                       {0.6f, std::string_view("#D9AE78")},
                                       {0.52f, std::string_view("#F0D3A2")},
                                       {0.24f, std::string_view("#D9AE78")}})
        Turn(color, {{wide * out, high - 0.02f * out}, {0, high - 0.02f * out}});
      for (Part& part : stand.parts) {
        for (Vertex& corner : part.corners) {  // with roots and furrows
          Vector3& at = corner.position;
          // Five roots. The factor swings by 0.17 at the floor and by 0.05 at the top, as low goes
          // from 1 to 0. Bark and rings are moved by the same rule, so they still fit together.
          const float around = std::atan2(at.z, at.x), low = 1 - at.y / high,
                      out = 1 + (0.05f + 0.12f * low * low) * std::cos(5 * around + 0.6f);
          at.x *= out, at.z *= out;
        }
      }
      stand = Smooth(stand);
      for (Part& part : stand.parts)
        if (part.material == kTint) TurnGrain(part);
      return stand;
    }
    case Craft::Crest::Slats: {  // for whoever reads half the night
      constexpr float half = 0.3f, deep = 0.25f;
      for (const float x : {-half + 0.04f, half - 0.04f})
        for (const float z : {-deep + 0.04f, deep - 0.04f})
          stand.Of(kTint).SoftBox({x - 0.04f, 0, z - 0.04f}, {x + 0.04f, high - 0.03f, z + 0.04f}, 0.012f);
      stand.SoftBox({-half, 0.1f, -deep}, {half, 0.15f, deep}, 0.015f);
      stand.SoftBox({-half, 0.4f, -deep}, {half, high - 0.04f, deep - 0.01f}, 0.015f);
      stand.SoftBox({-half - 0.07f, high - 0.06f, -deep - 0.03f}, {half + 0.07f, high, deep + 0.06f}, 0.02f);
      stand.Of(kTeal).SoftBox({-half + 0.09f, 0.43f, deep - 0.03f},
                              {half - 0.09f, high - 0.08f, deep + 0.012f}, 0.015f);
      stand.Of(kBrass).Ball({0, 0.49f, deep + 0.03f}, {0.035f, 0.035f, 0.03f}, 8);
      constexpr std::array<std::string_view, 5> covers = {kCoral, kCream, kTeal, kYellow, kCoral};
      // The books stand on the shelf at 0.15 and reach 0.38 at most, just below the case that
      // begins at 0.4. Each is 0.072 wide in a step of 0.08.
      for (size_t i = 0; i < covers.size(); ++i)
        stand.Of(covers[i]).SoftBox({-0.2f + 0.08f * float(i), 0.15f, -0.14f},
                                    {-0.128f + 0.08f * float(i), 0.33f + 0.025f * float(i % 3), 0.17f},
                                    0.012f);
      break;
    }
    case Craft::Crest::Arches: {  // a piece of an old column
      Shape column;
      // 40 sides for 10 flutes give four corners to each, enough to meet its ridge and its hollow.
      // It is a shape of its own, so that the foot and the rings added later stay round.
      column.Of(kCream).Lathe({}, {{0.2f, 0.1f}, {0.18f, 0.16f}, {0.17f, 0.44f}, {0.2f, 0.5f}}, 40);
      for (Vertex& corner : column.parts[0].corners) {
        Vector3& at = corner.position;
        const float out = 1 + 0.07f * std::cos(10 * std::atan2(at.z, at.x));
        at.x *= out, at.z *= out;
      }
      stand.Add(column);
      stand.Of(kCream).SoftBox({-0.26f, 0, -0.26f}, {0.26f, 0.06f, 0.26f}, 0.02f);
      Turn(kCream, {{0.25f, 0.05f}, {0.26f, 0.08f}, {0.21f, 0.12f}});
      Turn(kCoral, {{0.19f, 0.48f}, {0.25f, 0.52f}, {0.25f, 0.56f}});
      Turn(kTint,
           {{0.25f, high - 0.08f}, {0.36f, high - 0.06f}, {0.38f, high - 0.03f}, {0.36f, high}, {0, high}});
      break;
    }
    case Craft::Crest::Fan: {  // of cane, like a drum
      Turn("#E3B777", {{wide * 0.9f, 0}, {wide, 0.05f}, {wide * 0.8f, high / 2}, {wide, high - 0.08f}});
      for (int i = 0; i < 12; ++i) {
        const float from = 0.5236f * float(i), to = from + 0.9f;
        // Two strands from every starting point, one to each side, which makes them cross. They
        // pass the waist at 0.84 where the drum has 0.8, so they lie on it and not in it.
        for (const float turn : {1.f, -1.f})
          Tube(stand.Of("#B9854A"),
               {{wide * 1.01f * std::cos(from), 0.06f, wide * 1.01f * std::sin(from)},
                {wide * 0.84f * std::cos(from + turn * 0.45f), high / 2,
                 wide * 0.84f * std::sin(from + turn * 0.45f)},
                {wide * 1.01f * std::cos(from + turn * (to - from)), high - 0.08f,
                 wide * 1.01f * std::sin(from + turn * (to - from))}},
               {0.012f}, 4);
      }
      Turn(kTint,
           {{wide + 0.05f, high - 0.08f}, {wide + 0.07f, high - 0.04f}, {wide + 0.05f, high}, {0, high}});
      Turn(kTeal, {{wide * 0.92f, 0}, {wide * 0.97f, 0.02f}, {wide * 1.04f, 0.05f}, {wide * 0.98f, 0.08f}});
      break;
    }
    case Craft::Crest::Swan: {  // below a cloth that reaches the floor in folds
      constexpr int folds = 10, steps = 4 * folds;
      auto At = [&](int step, float y, float out, float deep) {
        // Four steps to a fold, so that its crest and its valley are both met. The last step comes
        // back to the first and closes the ring.
        const float angle = 6.2832f * float(step) / steps, away = out + deep * std::cos(float(folds) * angle);
        return Vector3{away * std::cos(angle), y, away * std::sin(angle)};
      };
      for (int i = 0; i < steps; ++i)
        for (const auto& [color, low, under, lowDeep, up, over, upDeep] :
             {std::tuple{kCream, 0.f, 0.37f, 0.035f, 0.12f, 0.355f, 0.03f},
              {kCoral, 0.12f, 0.355f, 0.03f, high - 0.03f, 0.3f, 0.004f}}) {
          const Vector3 a = At(i, low, under, lowDeep), c = At(i + 1, up, over, upDeep);
          FaceToward(stand.Of(color), {a, At(i + 1, low, under, lowDeep), c, At(i, up, over, upDeep)},
                     (a + c) * Vector3{1, 0, 1});
        }
      Turn(kTint, {{0.31f, high - 0.06f}, {0.33f, high - 0.03f}, {0.31f, high}, {0, high}});
      break;
    }
    default:
      return DrawCupboard({0.62f, high, 0.52f, 1, craft.modern ? 1 : 2}, craft);
  }
  return Smooth(stand);
}

namespace {

// Clothes hang between pipes, beside drawers.
Shape OpenWardrobe(const Craft& craft) {
  constexpr float half = 0.64f, deep = 0.3f, high = 2.08f, rail = 1.86f, middle = -0.08f;
  Shape frame, clothes;
  for (const float x : {-half, half}) {
    for (const float z : {-deep, deep}) Tube(frame.Of(kGunmetal), {{x, 0, z}, {x, high, z}}, {0.036f});
    Tube(frame, {{x, 0.2f, -deep}, {x, 0.2f, deep}}, {0.028f});
  }
  Tube(frame, {{-half, rail, 0}, {half, rail, 0}}, {0.026f});
  // These are the upper sides of the boards: the lower one carries the drawers, the upper one the
  // boxes.
  for (const float y : {0.24f, high})
    frame.Of(kTint).SoftBox({-half - 0.05f, y - 0.06f, -deep - 0.05f}, {half + 0.05f, y, deep + 0.05f},
                            0.02f);
  Shape wardrobe = Smooth(frame);
  wardrobe.Add(DrawCupboard({0.54f, 0.86f, 0.54f, 1, 3}, craft), {-half + 0.31f, 0.24f, 0});
  constexpr std::array<std::string_view, 6> colors = {kCoral, kCream, kTeal, kYellow, kTeal, kCream};
  for (size_t i = 0; i < colors.size(); ++i) {
    // The clothes begin at -0.026, clear of the drawers that end at -0.06, and the last ends at
    // 0.591, before the pipes. The lengths are 1.05, 1.29 and 1.17 by turns, so the longest still
    // hangs 0.26 above the lower board.
    const float x = middle + 0.1f + 0.105f * float(i), length = 1.05f + 0.12f * float(i * 2 % 3);
    clothes.Of(colors[i]).SoftBox({x - 0.046f, rail - 0.07f - length, -0.24f},
                                  {x + 0.046f, rail - 0.07f, 0.24f}, 0.04f);
    Tube(clothes.Of(kGunmetal), {{x, rail - 0.09f, 0}, {x, rail + 0.02f, 0}}, {0.012f}, 4);
  }
  // Lies on the drawers, whose top is at 0.24 + 0.86, or 1.1.
  clothes.Of(kCream).SoftBox({-half + 0.1f, 1.1f, -0.2f}, {-half + 0.5f, 1.2f, 0.2f}, 0.04f);
  clothes.Of(kCoral).SoftBox({-half + 0.12f, 1.2f, -0.19f}, {-half + 0.48f, 1.29f, 0.19f}, 0.04f);
  Lay(clothes, kYellow, {0.5f, 0.22f, 0.4f}, {-0.3f, high + 0.11f, 0}, {0, 5, 0}, 0.03f);
  Lay(clothes, kCream, {0.42f, 0.18f, 0.36f}, {0.3f, high + 0.09f, 0}, {0, -8, 0}, 0.03f);
  wardrobe.Add(Smooth(clothes));
  return wardrobe;
}

}  // namespace

Shape Wardrobe(const Craft& craft) {
  constexpr float width = 1.3f, height = 2.2f;
  if (craft.crest == Craft::Crest::Pipes) return OpenWardrobe(craft);
  Shape wardrobe = DrawCupboard({width, height, 0.7f, 2, 1}, craft);
  // The crown lies in the same depth as the case, half of 0.7 to either side. Where the style has
  // none, AddCrown has added nothing and the top is free for boxes.
  if (AddCrown(wardrobe, width / 2, height, -0.35f, 0.35f, craft)) return Smooth(wardrobe);
  Shape boxes;
  // Lay is given the middle of a thing, so half of its height is added for it to stand on the top.
  Lay(boxes, kCoral, {0.62f, 0.2f, 0.42f}, {-0.26f, height + 0.1f, 0.02f}, {0, 6, 0}, 0.03f);
  Lay(boxes, kCream, {0.42f, 0.24f, 0.36f}, {0.34f, height + 0.12f, 0.04f}, {0, -9, 0}, 0.03f);
  wardrobe.Add(Smooth(boxes));
  return wardrobe;
}

}  // namespace content::furniture
