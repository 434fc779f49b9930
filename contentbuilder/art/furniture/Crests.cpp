/*
 * Builds the backs of furniture and the crowns of cupboards in the outline that belongs to a
 * style. Both entry points switch on the crest: AddBackrest makes a Backrest for the length of one
 * call, which works out shared measures once and hands over to one builder, while AddCrown sets
 * its pieces on top directly. Underneath, both use the same helpers: LineAt gives a curve between
 * -1 and 1, AddBoard turns it into a solid board, and AddFan, AddBow, AddBars and AddLog make the
 * ribs, hoops, bars and logs. Everything is appended to the caller's shape, and some helpers paint
 * in whatever colour was chosen last.
 */
#include "contentbuilder/art/furniture/Crests.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"

namespace content::furniture {
namespace {

using Crest = Craft::Crest;

constexpr std::string_view kCane = "#E3B777", kRings = "#F0D3A2";

// Heights from 0 to 1, between its ends at -1 and 1.
float LineAt(Crest crest, float x) {
  const float away = std::abs(x);
  switch (crest) {
    case Crest::Camel:
      // The cosine is down at 0 when away is 1 / 1.15, about 0.87, and the min holds it there, so
      // the hump ends in a short level shoulder.
      return 0.5f + 0.5f * std::cos(3.1416f * std::min(away * 1.15f, 1.f));
    case Crest::Swan:  // swings up to a point
      return 0.55f * std::sqrt(1 - std::pow(away, 4.f)) + 0.45f * std::pow(1 - away, 2.f);
    case Crest::Gable:
      return 1 - away;
    case Crest::Torii:
      return std::pow(away, 3.f);
    case Crest::Wave:
      // The one line that differs between left and right, as it uses x with its sign. The two
      // waves add up to 0.5 at most, which keeps it within 0 and 1.
      return 0.5f + 0.4f * std::sin(2.4f * x + 0.7f) - 0.1f * std::cos(5 * x);
    case Crest::Arches:
      return std::sqrt(std::max(1 - x * x, 0.f));
    case Crest::Wings:
      return 0.75f + 0.25f * away;
    default:  // straight, with round corners
      // Stays near 1 for most of the way and drops late: about 0.999 at 0.5, 0.78 at 0.9 and 0 at
      // the end.
      return std::pow(std::max(1 - std::pow(away, 9.f), 0.f), 0.5f);
  }
}

// Its upper edge lies between high - rise and high, following the line. A rise greater than high -
// low would take the ends of a line that reaches 0 below the foot of the board. The z of back is
// less than that of front, and at is its middle in x.
struct Board {
  float half, low, high, rise, back, front;
  float flare = 0;  // wider above
  float at = 0;
  bool hasBack = true;
};

// Ends above in the line.
void AddBoard(Shape& shape, std::string_view color, const Board& b, Crest line) {
  const int columns = b.half > 0.6f ? 14 : 10;
  auto At = [&](int column, bool isTop, float z) {
    // The sine crowds the columns at the ends, where lines such as Arches fall steeply. Of 10
    // columns the outermost takes 0.05 of the half width and one beside the middle 0.31.
    const float x = std::sin(1.5708f * (2 * float(column) / float(columns) - 1));
    return Vector3{b.at + x * (b.half + (isTop ? b.flare : 0)),
                   isTop ? b.high - b.rise * (1 - LineAt(line, x)) : b.low, z};
  };
  shape.Of(color);
  for (int i = 0; i < columns; ++i) {
    FaceToward(
        shape,
        {At(i, false, b.front), At(i + 1, false, b.front), At(i + 1, true, b.front), At(i, true, b.front)},
        {0, 0, 1});
    // Left out where something else covers the rear, as with the pad of a wide panel. There is no
    // face below in either case: the underside stays open.
    if (b.hasBack)
      FaceToward(
          shape,
          {At(i, false, b.back), At(i + 1, false, b.back), At(i + 1, true, b.back), At(i, true, b.back)},
          {0, 0, -1});
    FaceToward(shape,
               {At(i, true, b.back), At(i + 1, true, b.back), At(i + 1, true, b.front), At(i, true, b.front)},
               {0, 1, 0});
  }
  for (const int end : {0, columns})
    FaceToward(
        shape,
        {At(end, false, b.back), At(end, true, b.back), At(end, true, b.front), At(end, false, b.front)},
        {end ? 1.f : -1.f, 0, 0});
}

// Ribs that spread from the middle of its foot, each with a round end.
struct Fan {
  Vector3 foot;
  float half, high, thick;
  int ribs;
  float from = 0, share = 1;  // of the way out, and of the room that each rib has
};
void AddFan(Shape& shape, std::string_view color, std::string_view other, const Fan& f) {
  for (int rib = 0; rib < f.ribs; ++rib) {
    // The ribs share half a turn, counted from the left over the top to the right. With 7 ribs a
    // step is 0.449, so the first has its middle at 0.224.
    const float step = 3.1416f / float(f.ribs), middle = step * (float(rib) + 0.5f),
                half = step * f.share / 2;
    std::vector<Vector2> outline;
    auto Add = [&](float angle, float out) {
      outline.emplace_back(f.foot.x - std::cos(angle) * f.half * out,
                           f.foot.y + std::sin(angle) * f.high * out);
    };
    // A rib that begins away from the foot needs two inner corners. One that begins at 0 would
    // have both in the same place, so it gets a single one.
    if (f.from > 0) Add(middle + half, f.from);
    Add(middle - (f.from > 0 ? half : 0), f.from);
    for (const auto& [turn, out] :
         {std::pair{-1.f, 0.88f}, {-0.6f, 0.97f}, {0.f, 1.f}, {0.6f, 0.97f}, {1.f, 0.88f}})
      Add(middle + turn * half, out);
    // The corners were gathered clockwise as seen from the front. The other outlines given to
    // Prism here run the other way round, so these are turned about.
    std::ranges::reverse(outline);
    // Neighbours may touch when share is 1. Every second rib comes forward a little, so that their
    // edges show and the two colours stand apart.
    const float ahead = rib % 2 ? 0.012f : 0;
    shape.Of(rib % 2 ? other : color).Prism(outline, f.foot.z, f.foot.z + f.thick + ahead);
  }
}

void AddBow(Shape& shape, std::string_view color, const Vector3& foot, float half, float high, float thick) {
  constexpr int steps = 10;
  std::vector<Vector3> way;
  for (int i = 0; i <= steps; ++i) {
    const float angle = 3.1416f * float(i) / steps;
    way.push_back(foot + Vector3{-std::cos(angle) * half, std::sin(angle) * high, 0});
  }
  Tube(shape.Of(color), way, {thick / 2});
}

// Between two posts, or under a rail.
void AddBars(Shape& shape, const Back& b, int count, float wide, float high) {
  for (int i = 0; i < count; ++i) {
    const float x = b.half * (2 * (float(i) + 0.5f) / float(count) - 1);
    shape.Box({x - wide / 2, b.low, b.z + b.thick * 0.25f}, {x + wide / 2, high, b.z + b.thick * 0.75f});
  }
}

}  // namespace

// Built upright at the origin, then turned onto the nearest of three directions: up, towards +z or
// towards +x. So from has to be the lower, rear or left end, and a slanting log would be laid
// straight. The bulging ends reach 0.012 beyond from and to.
void AddLog(Shape& shape, const Vector3& from, const Vector3& to, float radius) {
  const float length = (to - from).Length();
  Shape log;
  log.Of(kOak).Lathe({}, {{radius, 0}, {radius, length}}, 8);
  log.Of(kRings).Lathe({}, {{0, -0.012f}, {radius, 0}}, 8);
  log.Lathe({0, length, 0}, {{radius, 0}, {0, 0.012f}}, 8);
  const bool isUpright = std::abs(to.y - from.y) > 0.5f * length;
  const Vector3 turn = isUpright                                 ? Vector3{}
                       : std::abs(to.z - from.z) > 0.5f * length ? Vector3{90, 0, 0}
                                                                 : Vector3{0, 0, -90};
  shape.Add(log, from, turn);
}

namespace {

// Each style builds it in its own way.
class Backrest {
 public:
  Backrest(Shape& shape, const Back& back, Crest crest)
      : shape_(shape),
        b_(back),
        crest_(crest),
        tall_(back.high - back.low),
        front_(back.z + back.thick),
        middle_(back.z + back.thick / 2),
        rise_(std::min(0.42f * tall_, 0.6f * back.half)),
        isWide_(back.half > 0.8f) {}

  void Add() {
    switch (crest_) {
      case Crest::Camel:
        return AddBetweenPosts();
      case Crest::Swan:
        // Made 0.05 lower to leave room for the ball on its point, which still reaches 0.04 above
        // the full height.
        AddPanel({b_.half, b_.low, b_.high - 0.05f, rise_, b_.z, front_});
        return shape_.Of(kBrass).Ball({0, b_.high - 0.03f, (b_.z + front_) / 2}, {0.08f, 0.07f, 0.06f}, 8);
      case Crest::Wings:
        // Narrower at the foot and wider above: with a half of 1 it goes from 0.92 to 1.06.
        return AddPanel({b_.half * 0.92f, b_.low, b_.high, rise_ * 0.3f, b_.z, front_, 0.14f * b_.half});
      case Crest::Wave:
        return AddPanel({b_.half, b_.low, b_.high, rise_ * 0.8f, b_.z, front_});
      case Crest::Shell:
        return AddShell();
      case Crest::Fan:
        return AddPeacock();
      case Crest::Arches:
        return AddArches();
      case Crest::Gable:
        return AddGable();
      case Crest::Logs:
        return AddLogs();
      case Crest::Slats:
        return AddSlats();
      case Crest::Pipes:
        return AddPipes();
      case Crest::Round:
        return AddStaves();
      case Crest::Torii:
        return AddTorii();
      default:
        return AddCushions();
    }
  }

 private:
  // A frame of wood around a pad.
  void AddPanel(const Board& board) {
    AddBoard(shape_, kOak, board, crest_);
    if (!b_.isSoft) return;
    const float rim = std::min(0.09f, 0.2f * b_.half);
    AddBoard(
        shape_, kTint,
        {board.half - rim, board.low + rim, board.high - rim, board.rise * (1 - rim / board.half),
         board.back - (isWide_ ? 0 : 0.015f), board.front + 0.035f, 0.7f * board.flare, board.at, !isWide_},
        crest_);
  }

  void AddBetweenPosts() {
    // Here post is half the width of a post, so the posts end exactly at the half of the back. The
    // panel runs to their middles, and top is the height that its line has at the ends.
    const float post = isWide_ ? 0.05f : 0.035f, top = b_.high - rise_ * 0.7f;
    AddPanel({b_.half - post, b_.low, b_.high, rise_ * 0.7f, b_.z, front_});
    for (const float side : {post - b_.half, b_.half - post}) {
      shape_.Of(kOak).Box({side - post, b_.low, b_.z}, {side + post, top + 0.03f, front_ + 0.02f});
      shape_.Ball({side, top + 0.03f + post, (b_.z + front_) / 2}, Vector3::One() * (1.4f * post), 8);
    }
  }

  // Solid, so that one knows it from the side too, with ribs before and behind.
  void AddShell() {
    const int ribs = isWide_ ? 7 : 5;
    std::vector<Vector2> outline;
    // Four steps to a rib, so that each bulge of the edge is met at its ends, its peak and
    // halfway: the sine gives 0, 0.71, 1, 0.71 and 0.
    const int steps = 4 * ribs;
    for (int i = 0; i <= steps; ++i) {
      const float angle = 3.1416f * float(i) / float(steps),
                  out = 0.95f + 0.05f * std::abs(std::sin(float(ribs) * angle));
      outline.emplace_back(std::cos(angle) * b_.half * out, b_.low + std::sin(angle) * tall_ * out);
    }
    shape_.Of(kTint).Prism(outline, b_.z, front_);
    AddFan(shape_, kCream, kCream,
           {{0, b_.low, b_.z - 0.02f}, b_.half * 0.86f, tall_ * 0.86f, b_.thick + 0.04f, ribs, 0.3f, 0.5f});
  }

  void AddPeacock() {
    AddFan(shape_, kCane, kOak,
           {{0, b_.low, b_.z + 0.01f},
            b_.half * 0.95f,
            tall_ * 0.95f,
            b_.thick * 0.6f,
            isWide_ ? 15 : 9,
            0.3f,
            0.62f});
    AddBow(shape_, kCane, {0, b_.low, middle_}, b_.half, tall_ - 0.02f, std::max(0.06f, b_.thick));
    // Reaches 0.42 of the way out and is thicker than the ribs, which begin at about 0.29, so it
    // hides their inner ends.
    AddFan(shape_, kTint, kTint, {{0, b_.low, b_.z}, b_.half * 0.42f, tall_ * 0.42f, b_.thick + 0.02f, 3});
  }

  // Wide ones have three, the highest in the middle.
  void AddArches() {
    const int count = isWide_ ? 3 : 1;
    // With a half of 1.2, three arches of 0.4 get their middles at -0.8, 0 and 0.8; a single one
    // keeps the whole width and stays at 0. Their rise equals their half where the back is tall
    // enough, which makes them true half circles.
    const float half = b_.half / float(count);
    for (int i = 0; i < count; ++i)
      AddPanel({half, b_.low, b_.high - (isWide_ && i != 1 ? 0.12f : 0), std::min(half, tall_ * 0.7f), b_.z,
                front_, 0, half * float(2 * i + 1 - count)});
  }

  // Planks below a roof.
  void AddGable() {
    constexpr float gap = 0.008f, eave = 0.07f;
    // Has to stay even: a plank has two upper corners, so one that lay across the middle would cut
    // off the peak.
    const int planks = isWide_ ? 8 : 4;
    const float slope = rise_ * 0.9f;
    auto TopAt = [&](float x) { return b_.high - 0.06f - slope * std::abs(x) / b_.half; };
    for (int i = 0; i < planks; ++i) {
      const float left = b_.half * (2 * float(i) / float(planks) - 1),
                  right = left + 2 * b_.half / float(planks);
      shape_.Of(kCream).Prism({{left + gap, b_.low},
                               {right - gap, b_.low},
                               {right - gap, TopAt(right)},
                               {left + gap, TopAt(left)}},
                              b_.z, front_);
    }
    const float z = (b_.z + front_) / 2, ridge = b_.high - 0.03f, half = b_.half + eave;
    for (const float side : {-1.f, 1.f})
      shape_.Of(kOak).Beam({0, ridge, z}, {side * half, ridge - slope * half / b_.half, z}, b_.thick + 0.07f,
                           0.075f);
  }

  void AddLogs() {
    // A radius, which grows with the root of the width: 0.065 for a half of 1, while a half of
    // 0.25 would give 0.0325 and is held at 0.04.
    const float thick = std::max(0.04f, 0.065f * std::sqrt(b_.half));
    for (const float side : {-b_.half, b_.half})
      AddLog(shape_, {side, b_.low, middle_}, {side, b_.high, middle_}, thick * 1.3f);
    for (const float share : {0.3f, 0.56f, 0.82f}) {
      const float y = b_.low + tall_ * share;
      AddLog(shape_, {-b_.half, y, middle_}, {b_.half, y, middle_}, thick);
    }
  }

  void AddSlats() {
    const float top = b_.high - 0.07f;
    shape_.Of(kOak);
    AddBars(shape_, {b_.half - 0.05f, b_.low, b_.high, b_.z, b_.thick}, isWide_ ? 9 : 4,
            isWide_ ? 0.1f : 0.055f, top - 0.05f);
    shape_.SoftBox({-b_.half, top - 0.14f * std::min(1.f, tall_), b_.z}, {b_.half, top, front_}, 0.015f);
    for (const float side : {-b_.half, b_.half}) {
      shape_.SoftBox({side - 0.05f, b_.low, b_.z - 0.02f}, {side + 0.05f, b_.high, front_ + 0.02f}, 0.015f);
      shape_.SoftBox({side - 0.075f, b_.high - 0.02f, b_.z - 0.04f},
                     {side + 0.075f, b_.high + 0.03f, front_ + 0.04f}, 0.015f);
    }
  }

  // Bent around both corners.
  void AddPipes() {
    // The cut corner shrinks on backs with a half below 0.5, to 0.08 at 0.25. The middle of the
    // pipe lies half its thickness below high, so that its upper side ends there.
    const float bend = 0.16f * std::min(1.f, b_.half * 2), thick = isWide_ ? 0.065f : 0.05f, z = middle_,
                top = b_.high - thick / 2;
    const std::array<Vector3, 6> way = {{{-b_.half, b_.low, z},
                                         {-b_.half, top - bend, z},
                                         {-b_.half + bend, top, z},
                                         {b_.half - bend, top, z},
                                         {b_.half, top - bend, z},
                                         {b_.half, b_.low, z}}};
    Shape pipes;
    pipes.Of(kGunmetal);
    for (size_t i = 1; i < way.size(); ++i) pipes.Beam(way[i - 1], way[i], thick, thick);
    if (isWide_) AddBars(pipes, b_, 7, 0.04f, top - 0.24f);
    pipes.Beam({-b_.half, top - 0.24f, z}, {b_.half, top - 0.24f, z}, thick * 0.8f, thick * 0.8f);
    shape_.Add(pipes);
    if (!isWide_)
      shape_.Of(kOak).SoftBox({-b_.half + 0.02f, top - 0.2f, b_.z - 0.01f},
                              {b_.half - 0.02f, top - 0.05f, front_}, 0.02f);
  }

  // Thin ones below a bent rail.
  void AddStaves() {
    shape_.Of(kOak);
    AddBars(shape_, {b_.half * 0.86f, b_.low, b_.high, b_.z, b_.thick}, isWide_ ? 9 : 4, 0.045f,
            b_.high - 0.1f);
    AddBoard(shape_, isWide_ ? kTint : kOak,
             {b_.half, b_.high - 0.26f * std::min(1.f, 1.5f * tall_), b_.high, 0.12f, b_.z - 0.02f,
              front_ + 0.02f},
             crest_);
  }

  // Paper behind bars, below a beam whose ends rise.
  void AddTorii() {
    const float z = middle_, top = b_.high - 0.06f, out = 0.12f * std::min(1.f, 2 * b_.half),
                in = b_.half * 0.7f;
    shape_.Of(kCream).Box({-b_.half, b_.low + 0.04f, z - 0.015f}, {b_.half, top - 0.1f, z + 0.015f});
    shape_.Of(kOak);
    AddBars(shape_, b_, isWide_ ? 8 : 3, 0.03f, top);
    for (const float side : {-b_.half, b_.half})
      shape_.Box({side - 0.035f, b_.low, b_.z}, {side + 0.035f, top, front_});
    shape_.Box({-b_.half, top - 0.15f, b_.z + 0.01f}, {b_.half, top - 0.1f, front_ - 0.01f});
    shape_.Beam({-in, top, z}, {in, top, z}, b_.thick + 0.05f, 0.08f);
    // These begin 0.01 inside the level beam, which closes the joints where they bend upwards.
    for (const float side : {-1.f, 1.f})
      shape_.Beam({side * (in - 0.01f), top, z}, {side * (b_.half + out), b_.high + 0.02f, z},
                  b_.thick + 0.05f, 0.08f);
  }

  // Two long ones, or many upright ones with round tops.
  void AddCushions() {
    constexpr int count = 7;
    // The width is part of the condition, so narrow backs skip the rolls and get the two cushions
    // below. With a half of 1.05 each roll is 0.3 wide and the first has its middle at -0.9. Being
    // turned, they are round, and are flattened to 0.75 in depth.
    for (int i = 0; i < count && isWide_; ++i) {
      const float from = b_.half * (2 * float(i) / count - 1), wide = 2 * b_.half / count,
                  middle = from + wide / 2;
      Shape roll;
      roll.Of(kTint).Lathe(
          {}, {{wide / 2, 0}, {wide / 2, tall_ - 0.16f}, {0.4f * wide, tall_ - 0.06f}, {0, tall_}}, 12);
      shape_.Add(roll, engine::Placement({middle, b_.low, middle_}, {}, {1, 1, 0.75f}));
    }
    if (isWide_) return;
    for (int row = 0; row < 2; ++row) {
      const float low = b_.low + tall_ * 0.5f * float(row);
      shape_.Of(kTint).SoftBox({-b_.half, low, b_.z}, {b_.half, low + tall_ * 0.5f - 0.01f, front_ + 0.04f},
                               0.045f);
    }
  }

  Shape& shape_;
  // A copy, so that the measures below cannot part from it.
  const Back b_;
  const Crest crest_;
  // Members are set up in the order in which they stand here, and rise_ is worked out from tall_,
  // so tall_ has to come first.
  const float tall_, front_, middle_, rise_;
  const bool isWide_;
};

}  // namespace

void AddBackrest(Shape& shape, const Back& back, const Craft& craft) {
  Backrest(shape, back, craft.crest).Add();
}

// Returns true when the style has settled what the top looks like, even if that is to add nothing,
// and false when the caller may put something there.
bool AddCrown(Shape& shape, float half, float height, float back, float front, const Craft& craft) {
  constexpr float rise = 0.24f;
  // Begins 0.02 inside the cupboard so that no gap shows. As it rises by exactly what it stands
  // above height, a line that is 0 at its ends comes down level with the cupboard's top.
  const Board board{half, height - 0.02f, height + rise, rise, back, front};
  switch (craft.crest) {
    case Crest::Camel:
      AddBoard(shape, kTint, board, craft.crest);
      for (const float side : {-half + 0.06f, half - 0.06f})
        shape.Of(kBrass).Ball({side, height + 0.07f, front - 0.08f}, {0.06f, 0.08f, 0.06f}, 8);
      break;
    case Crest::Swan:
      AddBoard(shape, kTint, board, craft.crest);
      shape.Of(kBrass).Ball({0, height + rise + 0.03f, front - 0.06f}, {0.06f, 0.07f, 0.05f}, 8);
      break;
    case Crest::Arches:
      AddBoard(shape, kTint, board, craft.crest);
      break;
    case Crest::Wave:
      AddBoard(shape, kTint, {half, height - 0.02f, height + 0.12f, 0.12f, back, front}, craft.crest);
      break;
    case Crest::Shell:
      AddFan(shape, kTint, kCoral, {{0, height - 0.02f, front - 0.1f}, half * 0.62f, rise + 0.08f, 0.08f, 7});
      break;
    case Crest::Fan:
      AddFan(shape, kCane, kCoral, {{0, height - 0.02f, front - 0.1f}, half * 0.8f, rise + 0.1f, 0.06f, 11});
      break;
    case Crest::Logs:
      AddLog(shape, {-half - 0.1f, height + 0.06f, front - 0.08f},
             {half + 0.1f, height + 0.06f, front - 0.08f}, 0.085f);
      break;
    case Crest::Gable:
      AddBoard(shape, kTint, {half, height - 0.02f, height + rise + 0.06f, rise + 0.06f, back, front - 0.03f},
               craft.crest);
      for (const float side : {-1.f, 1.f})
        shape.Of(kCoral).Beam({0, height + rise + 0.08f, (back + front) / 2},
                              {side * (half + 0.08f), height, (back + front) / 2}, front - back + 0.06f,
                              0.07f);
      break;
    case Crest::Torii:
      shape.Of(kOak);
      for (const float side : {-1.f, 1.f})
        shape.Beam({side * half * 0.6f, height + 0.03f, (back + front) / 2},
                   {side * (half + 0.14f), height + 0.13f, (back + front) / 2}, front - back + 0.08f, 0.07f);
      // Reaches 0.61 where the slanting beams start at 0.6, so that the three run into each other.
      shape.Beam({-half * 0.61f, height + 0.03f, (back + front) / 2},
                 {half * 0.61f, height + 0.03f, (back + front) / 2}, front - back + 0.08f, 0.07f);
      break;
    case Crest::Slats:  // their edges are enough
    case Crest::Round:
      break;
    default:
      return false;
  }
  return true;
}

}  // namespace content::furniture
