/*
 * Builds the signs of age on a house as coloured shapes: damaged roofing, quilts, bare boards and
 * bricks, a stork's nest, a broken railing and soiled wall feet. Roof pieces go through Slopes,
 * which turns roofing triangles into something that can be asked for the surface at x and z, and
 * answers with a Spot in whose directions the pieces are laid. Facade does the same for one side
 * of a house, working in flat wall coordinates. Candidates are drawn from Noise with numbered
 * seeds, tested for room and dropped if they fail, so a crowded or missing surface gets fewer
 * pieces or none. Flat layers are told apart by small lifts, and their order decides what covers
 * what.
 */
#include "contentbuilder/art/Weathering.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <optional>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Simplify.h"

namespace content {
namespace {

// A place on a roof, with the directions along its slope.
struct Spot {
  Vector3 at, up, across, down;

  // Here y counts along down, so a negative y lies uphill. The directions have unit length, so x,
  // y and lift are true distances along the slope, not distances seen from above.
  Vector3 Beside(float x, float y, float lift) const { return at + across * x + down * y + up * lift; }
};

// All that looks to the sky.
class Slopes {
 public:
  Slopes(const Shape& roofing, std::string_view material) {
    // The y of a unit normal is the cosine of the slope, so 0.5 drops what is steeper than 60
    // degrees, as well as undersides, whose normals point down.
    constexpr float steepest = 0.5f;
    const Part* part = roofing.Find(material);
    for (size_t i = 0; part && i + 2 < part->corners.size(); i += 3) {
      const Vertex* corner = &part->corners[i];
      // The normal depends on the winding of the corners; with b and c swapped, a roof would count
      // as an underside and be skipped.
      const Vector3 &a = corner[0].position, &b = corner[1].position, &c = corner[2].position,
                    up = (c - a).Cross(b - a).Normalized();
      if (up.y < steepest) continue;
      // The first corner starts the extent, so that it doesn't stretch to wherever a default one
      // lies.
      if (faces_.empty()) extent_ = {a, a};
      for (const Vector3& point : {a, b, c}) extent_.Include(point);
      faces_.push_back({a, b, c, up});
    }
  }

  const Bounds& Extent() const { return extent_; }

  // Gives the roof at a place seen from above, or nothing where there is none. Where faces lie
  // over each other the highest wins, as it is the one under the sky.
  std::optional<Spot> At(float x, float z) const {
    const Face* highest = nullptr;
    float height = 0;
    for (const Face& face : faces_) {
      if (!face.IsBelow(x, z)) continue;
      const float here = face.HeightAt(x, z);
      if (!highest || here > height) highest = &face, height = here;
    }
    if (!highest) return std::nullopt;
    const Vector3& up = highest->up;
    // Takes the upward direction out of the slope's plane and turns it round, which points
    // downhill: for up (0.6, 0.8, 0) it gives (0.48, -0.36, 0), or (0.8, -0.6, 0) at unit length.
    // On a flat roof this shrinks to nothing and could not be normalized, so Forward stands in.
    const Vector3 down = up.y > 0.999f ? Vector3::Forward() : (up * up.y - Vector3::Up()).Normalized();
    return Spot{{x, height, z}, up, down.Cross(up).Normalized(), down};
  }

  // Draws from the rectangle around all faces, so it may hit a place without roof and return
  // nothing; callers must try again with another seed. The numbers 81 and 82 keep the two draws
  // apart.
  std::optional<Spot> Anywhere(unsigned seed) const {
    return At(engine::Lerp(extent_.min.x, extent_.max.x, Noise::Random(seed, 81)),
              engine::Lerp(extent_.min.z, extent_.max.z, Noise::Random(seed, 82)));
  }

  // Whether the roof is flat so far around a place.
  bool HasRoom(const Spot& spot, float wide, float deep) const {
    constexpr float bump = 0.14f;  // as high as the caps of valleys
    for (float x : {-1.f, -0.5f, 0.f, 0.5f, 1.f})
      for (float y : {-1.f, -0.5f, 0.f, 0.5f, 1.f}) {
        const Vector3 corner = spot.Beside(x * wide, y * deep, 0);
        const std::optional<Spot> there = At(corner.x, corner.z);
        if (!there || std::abs(there->at.y - corner.y) > bump) return false;
      }
    return true;
  }

 private:
  struct Face {
    Vector3 a, b, c, up;

    bool IsBelow(float x, float z) const {
      // The sign tells on which side of an edge the place lies. It is inside if all three agree,
      // whichever way the triangle winds, and zero counts as inside so that no gap opens along
      // shared edges.
      auto Side = [&](const Vector3& from, const Vector3& to) {
        return (to.x - from.x) * (z - from.z) - (to.z - from.z) * (x - from.x);
      };
      const float first = Side(a, b), second = Side(b, c), third = Side(c, a);
      return (first >= 0 && second >= 0 && third >= 0) || (first <= 0 && second <= 0 && third <= 0);
    }
    // Solves the face's plane for y. The constructor has kept out faces with up.y below 0.5, so
    // the division stays tame. For up (0.6, 0.8, 0), one step along x from a lowers the roof by
    // 0.75.
    float HeightAt(float x, float z) const { return a.y - (up.x * (x - a.x) + up.z * (z - a.z)) / up.y; }
  };

  std::vector<Face> faces_;
  Bounds extent_;
};

// The corners from and to are measured across and down the slope from the spot.
void Rectangle(Shape& all, const Spot& spot, const Vector2& from, const Vector2& to, float lift) {
  FaceToward(all,
             {spot.Beside(from.x, from.y, lift), spot.Beside(to.x, from.y, lift),
              spot.Beside(to.x, to.y, lift), spot.Beside(from.x, to.y, lift)},
             spot.up);
}

// Uneven and round, a little higher in its middle.
void Blotch(Shape& all, const Spot& spot, float wide, float deep, float rise, float lift, unsigned seed) {
  constexpr unsigned corners = 9;
  auto Rim = [&](unsigned i) {
    const float angle = 6.2832f * float(i) / corners,
                reach = 0.88f + 0.16f * Noise::Random(seed, i % corners);
    return spot.Beside(wide * reach * std::cos(angle), deep * reach * std::sin(angle), lift);
  };
  for (unsigned i = 0; i < corners; ++i)
    FaceToward(all, {Rim(i), Rim(i + 1), spot.Beside(0, 0, lift + rise)}, spot.up);
}

// Looks towards +x, and down at its young.
Shape Stork() {
  constexpr std::string_view white = "#FFFDF6", black = "#3A3F48", red = "#F0633C";
  Shape bird;
  for (float z : {-0.12f, 0.12f}) bird.Of(red).Beam({0, 0, z}, {0, 0.85f, z}, 0.08f, 0.08f);
  bird.Of(white).Ball({0, 1.1f, 0}, {0.56f, 0.38f, 0.36f}, 14);
  for (float side : {-1.f, 1.f}) {
    bird.Of(white).Ball({-0.08f, 1.16f, side * 0.24f}, {0.48f, 0.28f, 0.16f}, 10);
    bird.Of(black).Ball({-0.46f, 1.02f, side * 0.2f}, {0.36f, 0.2f, 0.16f}, 10);
  }
  const Vector3 head{0.66f, 2.05f, 0};
  constexpr int rings = 8, sides = 10;
  auto Neck = [&](int ring, int side) {  // an S, thin below the head
    // From the body to the head, share runs from 0 to 1. The sine swings forward, then back, and
    // leaves the neck's middle at about x 0.46 and y 2.0, close to the middle of the head.
    const float share = float(ring) / rings, thick = engine::Lerp(0.27f, 0.15f, share),
                angle = 6.2832f * float(side) / sides;
    return Vector3{0.42f + 0.14f * std::sin(5.2f * share) + 0.16f * share + thick * std::cos(angle),
                   1.1f + 0.9f * share, thick * std::sin(angle)};
  };
  // Kept apart from the bird until its normals are smoothed, so that the smoothing deals with the
  // neck alone.
  Shape neck;
  neck.Of(white);
  for (int i = 0; i < rings; ++i)
    for (int k = 0; k < sides; ++k) {
      // Half a side further on lies the middle of the face, which is where its outward direction
      // is taken.
      const float angle = 6.2832f * (float(k) + 0.5f) / sides;
      FaceToward(neck, {Neck(i, k), Neck(i, k + 1), Neck(i + 1, k + 1), Neck(i + 1, k)},
                 {std::cos(angle), 0, std::sin(angle)});
    }
  SmoothNormals(neck, 80);
  bird.Add(neck);
  bird.Of(white);
  bird.Ball(head, {0.28f, 0.24f, 0.24f}, 12);
  Shape beak;
  beak.Of(red).Lathe({}, std::array<Vector2, 3>{{{0.13f, 0}, {0.1f, 0.25f}, {0, 0.9f}}}, 8);
  // The beak is turned on a lathe along y, with its tip at 0.9. Turning it by -112 degrees sends
  // the tip along (0.93, -0.37), forward and a little down.
  bird.Add(beak, engine::Placement(head + Vector3{0.16f, -0.03f, 0},
                                   engine::Quaternion::FromEuler({0, 0, -112}), Vector3::One()));
  for (float side : {-1.f, 1.f})
    bird.Of(black).Ball(head + Vector3{0.1f, 0.05f, side * 0.21f}, {0.06f, 0.07f, 0.05f}, 7);
  return bird;
}

// Boards show where shingles have slipped away.
void Gap(Shape& all, const Spot& spot, unsigned seed) {
  constexpr float wide = 0.85f, deep = 0.7f;
  for (int i = 0; i < 3; ++i) {
    const bool isBelow = i == 2;
    // The first two holes lie side by side in the upper row, and the third sits half a width over
    // in the row below, as shingles overlap. An odd seed leaves out the first.
    const float left = isBelow ? -0.5f * wide : (float(i) - 1) * wide, top = isBelow ? 0 : -deep;
    if (i == 0 && seed % 2) continue;
    all.Of("#49362F");
    std::vector<Vector3> hole{spot.Beside(left, top, 0.02f), spot.Beside(left + wide, top, 0.02f)};
    // From the right side round to the left, so that the corners follow the outline in order. The
    // lowest point lies at 0.6 + 0.4 of the depth, which is exactly deep below the top.
    for (float angle : {0.f, 0.8f, 1.5708f, 2.34f, 3.1416f})
      hole.push_back(spot.Beside(left + wide * (0.5f + 0.5f * std::cos(angle)),
                                 top + deep * (0.6f + 0.4f * std::sin(angle)), 0.02f));
    FaceToward(all, hole, spot.up);
    all.Of("#8A674B");
    Rectangle(all, spot, {left + 0.03f, top + 0.1f}, {left + wide - 0.03f, top + 0.2f}, 0.03f);
  }
}

// Begins at a seam, and the rain takes it along.
void Rust(Shape& all, const Spot& spot, float size, unsigned seed) {
  constexpr int drips = 7;
  all.Of("#BD8A66");
  for (int i = 0; i < drips && spot.up.y < 0.999f; ++i) {
    // Spreads the drips evenly from -size to size; with seven of them, the fourth starts at 0.
    const float x = size * (2 * float(i) / (drips - 1) - 1), half = 0.13f * size,
                length = size * (0.4f + 1.3f * Noise::Random(seed, unsigned(i)));
    FaceToward(all,
               {spot.Beside(x - half, 0, 0.02f), spot.Beside(x + half, 0, 0.02f),
                spot.Beside(x + 0.4f * half, length, 0.02f), spot.Beside(x - 0.4f * half, length, 0.02f)},
               spot.up);
  }
  all.Of("#AB7350");
  // Lies above the drips and covers their straight upper ends, so it needs the larger lift.
  Blotch(all, spot, 1.2f * size, 0.3f * size, 0, 0.028f, seed + 1);
}

void NailedSheet(Shape& all, const Spot& spot, unsigned seed) {
  constexpr std::array tins = {"#B9C2BF", "#CDB78F", "#A9B7B8"};
  const float wide = 0.62f, deep = 0.5f;
  all.Of("#7C7F78");
  // The dark sheet underneath sticks out further to the right and below than to the left and
  // above, which reads as a shadow.
  Rectangle(all, spot, {-wide - 0.04f, -deep - 0.04f}, {wide + 0.06f, deep + 0.08f}, 0.03f);
  all.Of(tins[seed % tins.size()]);
  Rectangle(all, spot, {-wide, -deep}, {wide, deep}, 0.04f);
  all.Of("#6E716B");
  for (float x : {-0.85f, 0.85f})
    for (float y : {-0.8f, 0.8f}) {
      const Vector2 nail{x * wide, y * deep}, half{0.035f, 0.035f};
      Rectangle(all, spot, nail - half, nail + half, 0.05f);
    }
}

constexpr std::string_view kHem = "#FFF3DA", kBrick = "#C4735A";
constexpr std::array kPatches = {"#E98B78", "#FBE7BE", "#7FC0B8", "#F3C564", "#8FB4DC"};

// Somebody's grandmother has sewn it. It lies on one slope, in folds, and bricks keep it from flying away.
class Quilt {
 public:
  // Samples the roof at 13 by 11 points around middle, with x and z as seen from above. It gives
  // up at the first point that doesn't fit, and then places_ stays incomplete and isWhole_ false.
  Quilt(const Slopes& slopes, const Vector2& middle, const Vector2& half) {
    constexpr float lift = 0.12f, fold = 0.06f, even = 0.97f, away = -0.1f, step = 0.5f;
    std::optional<Vector3> up;
    for (int y = 0; y <= kRows; ++y)
      for (int x = 0; x <= kColumns; ++x) {
        const float across = 2 * float(x) / kColumns - 1, along = 2 * float(y) / kRows - 1,
                    uneven = 1 + 0.07f * std::sin(5 * across + 1);
        const Vector2 at = middle + Vector2{across * half.x, along * half.y * uneven};
        const std::optional<Spot> spot = slopes.At(at.x, at.y);
        // Refuses slopes that lean towards -x or -z, and a normal that turns more than about 14
        // degrees from the point before. The first point is compared with itself and so passes.
        if (!spot || std::min(spot->up.x, spot->up.z) < away || spot->up.Dot(up.value_or(spot->up)) < even)
          return;
        // Measured along the normal, the long way from the end of one row to the start of the next
        // counts for nothing on an even slope. What remains there is the last point's own lift,
        // 0.12 to 0.24, well below step.
        if (!places_.empty() && std::abs((spot->at - places_.back()).Dot(spot->up)) > step) return;
        up = spot->up;
        const float wave = std::sin(8 * across + 2 * along);
        places_.push_back(spot->at + spot->up * (lift + fold * (1 + wave)));
      }
    isWhole_ = true;
  }

  bool IsWhole() const { return isWhole_; }

  // Needs a whole quilt, as At reads places_ without a check.
  Shape Draw() const {
    Shape all, sheet;
    for (int y = 0; y < kRows; ++y)
      for (int x = 0; x < kColumns; ++x) {
        const bool isHem = y == 0 || y == kRows - 1 || x == 0 || x == kColumns - 1;
        // A patch covers two by two cells, and the next row of patches starts two colours further
        // on, so equal colours don't meet above each other: at x 3 the patch is 1 for y 1, and 3
        // for y 3.
        const size_t patch = size_t((x - 1) / 2 + 2 * ((y - 1) / 2)) % kPatches.size();
        FaceToward(sheet.Of(isHem ? kHem : kPatches[patch]),
                   {At(x, y), At(x + 1, y), At(x + 1, y + 1), At(x, y + 1)}, Vector3::Up());
      }
    SmoothNormals(sheet, 80);
    all.Add(sheet);
    for (const auto& [x, y] :
         {std::pair{1, kRows - 1}, {kColumns - 1, kRows - 1}, {kColumns / 2, kRows / 2}}) {
      // Made around its own origin, then set on a grid point of the cloth. The turns come out as
      // 25, 50 and 0 degrees, so the bricks don't lie in parallel.
      Shape brick;
      brick.Of(kBrick).SoftBox({-0.28f, -0.1f, -0.16f}, {0.28f, 0.2f, 0.16f}, 0.04f);
      all.Add(brick, At(x, y), 25.f * float(x % 3));
    }
    return all;
  }

 private:
  static constexpr int kColumns = 12, kRows = 10;

  const Vector3& At(int x, int y) const { return places_[size_t(y * (kColumns + 1) + x)]; }

  std::vector<Vector3> places_;
  bool isWhole_ = false;
};

constexpr float kBoard = 0.4f;  // as high as those that walls are first made of

// One side of a house.
class Facade {
 public:
  // Keeps the triangles that look out within about 8 degrees of the given turn. A turn of 0 looks
  // along Forward, and across_ is turned with it.
  Facade(const Shape& walls, std::string_view material, float turn)
      : turn_(turn),
        out_(engine::Quaternion::FromEuler({0, turn, 0}) * Vector3::Forward()),
        across_(engine::Quaternion::FromEuler({0, turn, 0}) * Vector3::Right()) {
    constexpr float straight = 0.99f;
    const Part* part = walls.Find(material);
    for (size_t i = 0; part && i + 2 < part->corners.size(); i += 3) {
      const Vertex* corner = &part->corners[i];
      const Vector3 &a = corner[0].position, &b = corner[1].position, &c = corner[2].position;
      if ((c - a).Cross(b - a).Normalized().Dot(out_) < straight) continue;
      if (faces_.empty()) extent_ = {Flat(a), Flat(a)};
      for (const Vector3& point : {a, b, c}) extent_.Include(Flat(point));
      faces_.push_back({Flat(a), Flat(b), Flat(c)});
    }
  }

  // Somewhere on it, if so much of the wall around is even.
  std::optional<Vector3> Anywhere(float wide, float high, unsigned seed) const {
    // The height is rounded to whole boards, so that peeled boards meet the joints of the wall:
    // 1.3 becomes 1.2.
    const float x = engine::Lerp(extent_.min.x, extent_.max.x, Noise::Random(seed, 84)),
                y = kBoard *
                    std::round(engine::Lerp(extent_.min.y, extent_.max.y, Noise::Random(seed, 85)) / kBoard);
    const std::optional<float> depth = DepthAt(x, y);
    if (!depth) return std::nullopt;
    // Nine points over the wanted size must have the same depth as the middle. A point without
    // wall has no depth, which counts as different, so pieces don't hang over edges or steps.
    for (float right : {-0.5f, 0.f, 0.5f})
      for (float up : {-0.5f, 0.f, 0.5f})
        if (DepthAt(x + right * wide, y + up * high) != depth) return std::nullopt;
    // Undoes Flat: the directions are at right angles and of unit length, so the three parts
    // simply add up.
    return across_ * x + out_ * *depth + Vector3{0, y, 0};
  }

  float Turn() const { return turn_; }

 private:
  // In these coordinates x runs along the wall, y is the height and z the distance outwards, so a
  // place on the wall can be tested in x and y alone.
  Vector3 Flat(const Vector3& at) const { return {at.Dot(across_), at.y, at.Dot(out_)}; }

  std::optional<float> DepthAt(float x, float y) const {
    std::optional<float> depth;
    for (const auto& [a, b, c] : faces_) {
      auto Side = [&](const Vector3& from, const Vector3& to) {
        return (to.x - from.x) * (y - from.y) - (to.y - from.y) * (x - from.x);
      };
      const float first = Side(a, b), second = Side(b, c), third = Side(c, a);
      const bool isHere =
          (first >= 0 && second >= 0 && third >= 0) || (first <= 0 && second <= 0 && third <= 0);
      // Where walls stand one behind another, the outermost counts. The depth of one corner serves
      // for the whole triangle, since the constructor took only faces that are nearly straight.
      if (isHere) depth = std::max(depth.value_or(a.z), std::round(a.z * 100) / 100);
    }
    return depth;
  }

  float turn_;
  Vector3 out_, across_;
  std::vector<std::array<Vector3, 3>> faces_;
  Bounds extent_;
};

// It hangs by its last nail.
void LooseBoard(Shape& all, float wide) {
  // A wall put in the terms of a roof: what Spot calls up points out of the wall, and its down
  // points upwards. So y in Rectangle and Beside grows with height here.
  const Spot wall{{}, Vector3::Forward(), Vector3::Right(), Vector3::Up()};
  all.Of("#54443A");
  Rectangle(all, wall, {-wide / 2, 0.02f}, {wide / 2, kBoard - 0.02f}, 0.016f);
  all.Of("#94745A");
  for (float x : {-0.32f, 0.05f, 0.38f})
    Rectangle(all, wall, {x * wide, 0.02f}, {x * wide + 0.1f, kBoard - 0.02f}, 0.02f);
  Shape board;
  // The board reaches from -wide to 0, which puts the origin at its upper right corner. Turning it
  // there by 24 degrees drops the left end: for a width of 1.3 by about 0.53.
  board.Of("#C3B29A").SoftBox({-wide, -0.32f, 0.03f}, {0, 0, 0.09f}, 0.015f);
  board.Of("#5B5048").Ball({-0.1f, -0.16f, 0.09f}, {0.03f, 0.03f, 0.02f}, 5);
  all.Add(board, engine::Placement({wide / 2, kBoard - 0.04f, 0}, engine::Quaternion::FromEuler({0, 0, 24}),
                                   Vector3::One()));
}

// Boxes that merely share a border don't touch.
bool Touch(const Bounds& a, const Bounds& b) {
  return a.min.x < b.max.x && b.min.x < a.max.x && a.min.y < b.max.y && b.min.y < a.max.y &&
         a.min.z < b.max.z && b.min.z < a.max.z;
}

}  // namespace

// Each board has lost its own, in long tongues with torn ends. What is left of the paint is so thick that its
// upper edge shades the wood.
Shape PeeledPaint(float wide, float high, unsigned seed) {
  constexpr float thick = 0.03f, joint = 0.035f;
  constexpr unsigned teeth = 4;  // at each end of a board
  constexpr std::array woods = {"#C2AC90", "#B5A088", "#CBB79B"};
  const Spot wall{{}, Vector3::Forward(), Vector3::Right(), Vector3::Up()};
  // Half the number of boards, rounded, and at least one: a height of 1.8 gives 2, so four boards
  // from -0.8 to 0.8. The middle of the patch thus falls on a joint.
  const int rows = std::max(1, int(high / kBoard / 2 + 0.5f));
  const float torn = std::min(0.17f, 0.15f * wide);
  Shape all;
  for (int row = -rows; row < rows; ++row) {
    // Tells the boards of one patch apart. Numbers of neighbouring seeds don't meet as long as a
    // patch has no more than 20 boards.
    const unsigned number = 20 * seed + unsigned(row + rows);
    // The middle of the board, as a share from -1 to 1, makes the patch narrower towards its top
    // and bottom: at 0.75 the usual half width shrinks to about 0.78 of that in the middle.
    const float low = float(row) * kBoard, up = (float(row) + 0.5f) / float(rows),
                usual = 0.5f * wide * std::sqrt(1 - 0.7f * up * up),
                aside = 0.3f * wide * (Noise::Random(number, 13) - 0.5f);
    // Where the tongue ends on one side at a given tooth. The reach is shared by the whole end and
    // the tear differs from tooth to tooth; both layers ask for the same numbers, so their
    // outlines agree.
    auto End = [&](float side, unsigned tooth) {
      const float reach = usual * (0.6f + 0.4f * Noise::Random(number, side < 0 ? 11 : 12));
      return aside + side * (reach - torn * Noise::Random(number, tooth + (side < 0 ? 20 : 30)));
    };
    auto Layer = [&](std::string_view color, float in, float lift) {
      all.Of(color);
      for (unsigned tooth = 0; tooth < teeth; ++tooth) {
        // Cuts the board into four strips that share their corners. With in above zero the left
        // end moves inwards and the last strip stops short of the board's top, so the darker layer
        // beneath shows there as shade.
        const float from = low + kBoard * float(tooth) / teeth,
                    to = std::min(low + kBoard * float(tooth + 1) / teeth, low + kBoard - in);
        FaceToward(all,
                   {wall.Beside(End(-1, tooth) + in, from, lift), wall.Beside(End(1, tooth), from, lift),
                    wall.Beside(End(1, tooth + 1), to, lift), wall.Beside(End(-1, tooth + 1) + in, to, lift)},
                   wall.up);
      }
    };
    Layer("#8A7562", 0, 0.012f);
    Layer(woods[number % woods.size()], thick, 0.018f);
    all.Of("#8A7562");
    Rectangle(all, wall, {End(-1, 0), low}, {End(1, 0), low + joint}, 0.024f);
  }
  return all;
}

Shape PeeledWalls(const Shape& walls, std::string_view material, const std::vector<Bounds>& openings) {
  constexpr unsigned tries = 300;
  Shape all;
  for (float turn : {0.f, 90.f, 180.f, 270.f}) {
    const Facade facade(walls, material, turn);
    // Starts with the openings, so that nothing covers a window or door, and grows by each piece
    // placed on this side.
    std::vector<Bounds> taken = openings;
    const unsigned most = turn < 180 ? 4 : 2;  // who comes along the street sees two sides
    for (unsigned i = 0, done = 0; i < tries && done < most; ++i) {
      // The step of 300 per degree keeps the seeds of the four sides apart, as i stays below it.
      const unsigned seed = i + 300 * unsigned(turn);
      // The second piece on a side is a loose board. It stays so through failed tries, since done
      // grows only when something is placed.
      const bool isBoard = done == 1;
      const float size = engine::Lerp(3.2f, 1.2f, float(i) / tries),  // the largest that finds room
          wide = isBoard ? 1.5f : size * (1.5f + Noise::Random(seed, 86)),
                  high = isBoard ? 1.2f : size * (0.6f + 0.6f * Noise::Random(seed, 87));
      const std::optional<Vector3> at = facade.Anywhere(wide, high, seed);
      if (!at) continue;
      const bool isAcross = turn == 0 || turn == 180;
      // The box lies along x for sides that look along z, and along z for the others. Its 0.3 to
      // either side of the wall lets it meet openings that lie a little deeper or further out.
      const Vector3 half{isAcross ? wide / 2 : 0.3f, high / 2, isAcross ? 0.3f : wide / 2};
      const Bounds place{*at - half, *at + half};
      // This comes after the search for even wall, which knows nothing of openings or earlier
      // pieces.
      if (std::ranges::any_of(taken, [&](const Bounds& other) { return Touch(other, place); })) continue;
      Shape patch;
      if (isBoard)
        LooseBoard(patch, 1.3f);
      else
        patch = PeeledPaint(wide, high, seed);
      all.Add(patch, *at, turn);
      taken.push_back(place);
      ++done;
    }
  }
  return all;
}

// A stork has built it from all that lay around, and two who are always hungry wait in it.
Shape StorkNest() {
  constexpr std::array twigs = {"#B07F4F", "#CFA068", "#946845"};
  constexpr float radius = 1.15f;
  Shape nest;
  nest.Of("#946845").Lathe(
      {}, std::array<Vector2, 4>{{{0.5f, -0.7f}, {0.95f * radius, 0}, {0.95f * radius, 0.3f}, {0, 0.25f}}},
      14);
  for (unsigned i = 0; i < 36; ++i) {
    const unsigned row = i % 3;
    // Twelve twigs to a ring, 30 degrees apart, with each higher ring turned on by 12 degrees so
    // that the twigs don't stand in columns.
    const float angle = 0.5236f * (float(i / 3) + 0.4f * float(row)),
                reach = radius * (0.86f + 0.07f * float(row)), lean = 0.1f * (Noise::Random(i, 3) - 0.5f);
    const Vector3 at{reach * std::cos(angle), 0.19f * float(row) - 0.08f, reach * std::sin(angle)},
        along{-0.4f * std::sin(angle), lean, 0.4f * std::cos(angle)};
    // The colours repeat after five twigs while the rings repeat after three, so the colours mix.
    // With i % 3 alone, a whole ring would have one colour.
    nest.Of(twigs[i % 5 % twigs.size()]).Beam(at - along, at + along, 0.2f, 0.2f);
  }
  for (const auto& [x, z] : {std::pair{0.7f, 0.3f}, {0.25f, 0.72f}}) {  // they look up
    const Vector3 head{x, 0.72f, z};
    nest.Of("#EDE6D8").Ball(head, {0.27f, 0.32f, 0.27f}, 10);
    nest.Of("#FF9A3C").Ball(head + Vector3{0.14f, 0.2f, 0.14f}, {0.17f, 0.17f, 0.17f}, 8);
    nest.Of("#B8402F").Ball(head + Vector3{0.2f, 0.28f, 0.2f}, {0.11f, 0.11f, 0.11f}, 7);
    for (const Vector3& eye : {Vector3{0.27f, 0.04f, 0.04f}, {0.04f, 0.04f, 0.27f}})
      nest.Of("#3A2C26").Ball(head + eye * 0.95f, {0.05f, 0.06f, 0.05f}, 6);
  }
  // The stork stands at the back, and the turn brings its look from +x towards the young at +x and
  // +z.
  nest.Add(Stork(), {-0.35f, 0.25f, -0.3f}, -28);
  return nest;
}

Shape WornRoof(const Shape& roofing, std::string_view material, bool isMetal) {
  constexpr unsigned tries = 400, most = 7, seed = 1000;
  constexpr float apart = 2.7f;
  const Slopes slopes(roofing, material);
  std::vector<Vector3> places;
  Shape all;
  // Ends after 7 pieces or 400 tries, whichever comes first, so a small roof simply gets fewer.
  for (unsigned i = 0; i < tries && places.size() < most; ++i) {
    const std::optional<Spot> spot = slopes.Anywhere(seed + i);
    if (!spot || !slopes.HasRoom(*spot, 1.1f, 0.9f)) continue;
    if (std::ranges::any_of(places, [&](const Vector3& at) { return (at - spot->at).Length() < apart; }))
      continue;
    const auto number = unsigned(places.size());
    // Slopes that lean towards -z take a piece only when its number is 0, 3 or 6. A skipped place
    // doesn't use up the number, so the next piece waits for a better slope; a roof that has no
    // other gets a single piece.
    if (spot->up.z < -0.1f && number % 3) continue;  // one sees the others
    if (!isMetal)
      Gap(all, *spot, number);
    else if (number % 3 == 1)
      NailedSheet(all, *spot, number);
    else
      Rust(all, *spot, 0.5f + 0.3f * Noise::Random(i, 83), i);
    places.push_back(spot->at);
  }
  return all;
}

Shape QuiltOnRoof(const Shape& roofing, std::string_view material, float aside) {
  constexpr float step = 0.3f;
  const Slopes slopes(roofing, material);
  const Bounds& extent = slopes.Extent();
  const Vector3 middle = extent.Center(), size = extent.Size();
  // The quilt would like to lie aside from the middle by that share of the roof's width, and
  // towards +z.
  const Vector2 wish{middle.x + aside * size.x, middle.z + 0.24f * size.z};
  // Size goes before place: a smaller quilt is tried only if the larger fits nowhere near enough.
  for (float share : {1.f, 0.85f, 0.7f, 0.55f}) {
    std::optional<Quilt> best;
    float nearest = 0.8f * size.x;
    for (float x = extent.min.x; x < extent.max.x; x += step)
      for (float z = extent.min.z; z < extent.max.z; z += step) {
        const float away = std::hypot(x - wish.x, z - wish.y);
        // The distance is asked first, because building a Quilt looks up the roof as many as 143
        // times. As nearest shrinks with each find, fewer and fewer places need that.
        if (away > nearest) continue;
        if (const Quilt quilt(slopes, {x, z}, {2 * share, 1.7f * share}); quilt.IsWhole())
          best = quilt, nearest = away;
      }
    if (best) return best->Draw();
  }
  return {};
}

Shape HangingQuilt(float wide, float high) {
  constexpr int columns = 14;
  constexpr float thick = 0.5f, hem = 0.14f;
  // A fall of -1 is the end behind the wall, 0 the wall's edge and 1 the lower hem. Neighbouring
  // strips ask for the same points and therefore meet without gaps.
  auto At = [&](int column, float fall) {  // from behind the wall to its lower edge
    const float across = 2 * float(column) / columns - 1, wave = 0.5f + 0.5f * std::sin(10 * across),
                length = high * (1 + 0.16f * std::sin(2.6f * across + 0.8f));
    if (fall < 0) return Vector3{across * wide / 2, 0.06f + 0.03f * wave, fall * thick};
    // Further down, the cloth gets narrower by up to 6 percent and its folds grow from 0.05 to
    // 0.19 deep. The length varies by 16 percent, so the lower edge hangs crooked.
    return Vector3{across * wide / 2 * (1 - 0.06f * fall), 0.05f - length * fall,
                   0.08f + (0.05f + 0.14f * fall) * wave};
  };
  Shape all, sheet;
  for (int column = 0; column < columns; ++column) {
    // The strips are uneven: a short one just past the edge rounds the bend, and the last is the
    // hem.
    const std::array<float, 6> falls = {-1, 0, 0.1f, 0.5f, 1 - hem, 1};
    for (size_t i = 1; i < falls.size(); ++i)
      FaceToward(
          sheet.Of(i + 1 == falls.size() ? kHem
                                         : kPatches[(size_t(column / 2) + 2 * (i / 4)) % kPatches.size()]),
          {At(column, falls[i - 1]), At(column + 1, falls[i - 1]), At(column + 1, falls[i]),
           At(column, falls[i])},
          i == 1 ? Vector3::Up() : Vector3::Forward());
  }
  SmoothNormals(sheet, 80);
  all.Add(sheet);
  for (float x : {-0.4f, 0.05f, 0.42f})
    all.Of(kBrick).SoftBox({x * wide - 0.24f, 0.05f, -0.36f}, {x * wide + 0.24f, 0.26f, -0.06f}, 0.04f);
  return all;
}

Shape BrokenRailing(const Vector3& from, const Vector3& to, std::string_view color) {
  constexpr float high = 0.9f, low = 0.14f, apart = 0.24f, sags = 0.12f, leans = 0.2f;
  const Vector3 along = to - from, way = along.Normalized(), up{0, high, 0}, foot{0, low, 0};
  const int bars = int(along.Length() / apart);
  Shape all;
  // Too short for a bar between its ends, so there is no railing at all; this also covers from and
  // to at the same place.
  if (bars < 2) return all;
  // The upper rail is broken a little past its middle and hangs 0.12 lower there, while the lower
  // rail stays straight.
  const Vector3 middle = from + along * 0.55f + up - Vector3{0, sags, 0};
  all.Of(color).Beam(from + up, middle, 0.12f, 0.08f);
  all.Beam(middle, to + up, 0.12f, 0.08f);
  all.Beam(from + foot, to + foot, 0.07f, 0.07f);
  for (int i = 1; i < bars; ++i) {
    // Below 0.4 the bar is missing, and above 0.85 its top leans along the railing. Mixing in the
    // number of bars gives railings of different lengths different gaps.
    const float luck = Noise::Random(unsigned(i), unsigned(bars) + 90);
    if (luck < 0.4f) continue;
    const Vector3 at = from + along * (float(i) / float(bars)), aside = way * (luck > 0.85f ? leans : 0);
    // The tops are lowered by half the sag, a middle way between the rail's ends and its lowest
    // point.
    all.Beam(at + foot, at + aside + up - Vector3{0, 0.5f * sags, 0}, 0.05f, 0.05f);
  }
  return all;
}

// Changes the shape in place and measures height from the shape's own zero, so it must come before
// the shape is moved up or down. At 0.6 the red is multiplied by 0.9, and from 1.2 upwards nothing
// changes. A second call would soil it again.
void SoilFeet(Shape& shape) {
  constexpr Color soiled{0.8f, 0.75f, 0.66f, 1};
  constexpr float high = 1.2f;
  for (Part& part : shape.parts)
    for (Vertex& corner : part.corners)
      corner.color =
          corner.color * engine::Lerp(soiled, Color::White(), std::clamp(corner.position.y / high, 0.f, 1.f));
}

Shape BareBricks(float wide, float high, unsigned seed) {
  constexpr float row = 0.19f, brick = 0.44f, joint = 0.035f;
  constexpr std::array bricks = {"#C4785A", "#B5674C", "#D08B69"};
  Shape all;
  const Spot wall{{}, Vector3::Forward(), Vector3::Right(), Vector3::Up()};
  all.Of("#FBF1DF");  // the plaster's edge, still fresh
  Blotch(all, wall, 0.58f * wide, 0.58f * high, 0, 0.012f, seed);
  all.Of("#A98A74");
  // The same seed gives the same rim as the plaster below, so a border of even look stays visible
  // around it.
  Blotch(all, wall, 0.52f * wide, 0.52f * high, 0, 0.02f, seed);
  for (int i = 0; float(i) * row < 0.84f * high; ++i) {
    // Rows shorten towards the top and bottom like an oval, with a little chance added. For a low
    // patch, up can pass 1 in the last row, and the maximum keeps the root from a negative number.
    const float low = float(i) * row - 0.42f * high, up = (low + row / 2) / (0.5f * high),
                half = 0.42f * wide * std::sqrt(std::max(0.f, 1 - up * up)) +
                       0.08f * Noise::Random(seed, unsigned(i));
    // Odd rows start half a brick further on, so the joints don't run through. Bricks begin far
    // outside and are cut to the row's width, which keeps the pattern regular whatever the width
    // is.
    for (float left = -wide + (i % 2 ? brick / 2 : 0); left < half; left += brick) {
      const float from = std::max(left, -half), to = std::min(left + brick - joint, half);
      // Drops slivers, and also the bricks that lie wholly outside, for which to is less than
      // from.
      if (to - from < 0.1f) continue;
      // Adding wide makes the number count from zero, as it must before it becomes unsigned. The
      // factor 2.99 keeps the index at 2 or below for a draw of up to 1.
      all.Of(bricks[size_t(Noise::Random(seed + unsigned(i), unsigned((left + wide) * 10)) * 2.99f)]);
      Rectangle(all, wall, {from, low}, {to, low + row - joint}, 0.03f);
    }
  }
  all.Of("#8F7D6B");  // cracks run on from it
  for (float side : {-1.f, 1.f}) {
    Vector3 from{side * 0.42f * wide, side * 0.34f * high, 0.012f};
    for (unsigned i = 0; i < 4; ++i) {
      // As side also turns the height, the right crack climbs and the left one descends. Steep and
      // shallow steps take turns, as a crack does that follows the joints.
      const Vector3 to = from + Vector3{side * (0.1f + 0.16f * Noise::Random(seed, i + 30)),
                                        side * (i % 2 ? 0.07f : 0.24f), 0};
      all.Beam(from, to, 0.035f, 0.02f);
      from = to;
    }
  }
  return all;
}

}  // namespace content
