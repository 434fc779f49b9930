// Old roofs: gaps, rust, and quilts over leaks.
#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <optional>

#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/houses/Patches.h"
#include "contentbuilder/art/houses/Weathering.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::houses {
namespace {

// All that looks to the sky.
class Slopes {
 public:
  // Keeps triangles of kRoof that are no steeper than 60 degrees, since the normal's y must reach
  // 0.5. This also keeps the division in HeightAt away from zero. Without such a part there are no
  // faces, and At finds nothing.
  explicit Slopes(const Shape& roofing) {
    constexpr float steepest = 0.5f;
    const Part* part = roofing.Find(kRoof);
    for (size_t i = 0; part && i + 2 < part->corners.size(); i += 3) {
      const Vertex* corner = &part->corners[i];
      const Vector3 &a = corner[0].position, &b = corner[1].position, &c = corner[2].position,
                    up = (c - a).Cross(b - a).Normalized();
      if (up.y < steepest) continue;
      if (faces_.empty()) extent_ = {a, a};
      for (const Vector3& point : {a, b, c}) extent_.Include(point);
      faces_.push_back({a, b, c, up});
    }
  }

  const Bounds& Extent() const { return extent_; }

  // Searches all faces and takes the highest one over this point, so a lower roof that runs on
  // beneath another is never hit. Nothing comes back where no face lies.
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
    // The part of straight down that lies in the slope: an up of (0, 0.8, 0.6) gives (0, -0.6,
    // 0.8). On a flat roof that would have no length, so forward stands in for it.
    const Vector3 down = up.y > 0.999f ? Vector3::Forward() : (up * up.y - Vector3::Up()).Normalized();
    return Spot{{x, height, z}, up, down.Cross(up).Normalized(), down};
  }

  // Picks a point in the rectangle around all slopes, which may lie beside the roof. Callers have
  // to expect nothing and try again.
  std::optional<Spot> Anywhere(unsigned seed) const {
    return At(engine::Lerp(extent_.min.x, extent_.max.x, Noise::Random(seed, 81)),
              engine::Lerp(extent_.min.z, extent_.max.z, Noise::Random(seed, 82)));
  }

  // Whether the roof is flat so far around a place. The caps of valleys are a little higher.
  bool HasRoom(const Spot& spot, float wide, float deep, float bump = 0.14f) const {
    // Tests 25 points of the spot's own plane, up to "wide" and "deep" to either side, so these
    // are half sizes. Each must have roof at nearly the same height; beyond an edge, over a ridge
    // or under a higher roof it fails.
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

    bool IsBelow(float x, float z) const { return IsWithin({a.x, a.z}, {b.x, b.z}, {c.x, c.z}, {x, z}); }
    // Solves the plane through a with normal up for the height.
    float HeightAt(float x, float z) const { return a.y - (up.x * (x - a.x) + up.z * (z - a.z)) / up.y; }
  };

  std::vector<Face> faces_;
  Bounds extent_;
};

// Its lower end is round, as that of all others.
void Shingle(Shape& all, const Spot& spot, const Vector2& at, const Vector2& size, float lift) {
  // The place is the upper left corner, with y running down the slope. From 0.6 of the height on,
  // the rim follows half an ellipse from right to left, whose lowest point lies at the full
  // height.
  std::vector<Vector3> rim{spot.Beside(at.x, at.y, lift), spot.Beside(at.x + size.x, at.y, lift)};
  for (float angle : {0.f, 0.5f, 1.f, 1.5708f, 2.14f, 2.64f, 3.1416f})
    rim.push_back(spot.Beside(at.x + size.x * (0.5f + 0.5f * std::cos(angle)),
                              at.y + size.y * (0.6f + 0.4f * std::sin(angle)), lift));
  FaceToward(all, rim, spot.up);
}

// The shingles that the roof's own texture shows, one by one.
class Shingles {
 public:
  static constexpr int kColumns = 3, kRows = 4;
  static constexpr Vector2 kSize{kTextureSpan / kColumns, kTextureSpan / kRows};

  // The slopes are ready before the triangles are walked, because AddFrom asks them about each
  // shingle.
  explicit Shingles(const Shape& roofing) : slopes_(roofing) {
    const Part* part = roofing.Find(kRoof);
    for (size_t i = 0; part && i + 2 < part->corners.size(); i += 3) AddFrom(&part->corners[i]);
  }

  const std::vector<Spot>& All() const { return all_; }
  bool HasRoom(const Spot& spot, float wide, float deep) const { return slopes_.HasRoom(spot, wide, deep); }
  // Whether nearly the whole shingle lies on one even slope. The small bump sorts out those that a
  // ridge, a valley or another roof cuts or covers.
  bool Has(const Spot& spot) const { return slopes_.HasRoom(spot, 0.45f * kSize.x, 0.4f * kSize.y, 0.04f); }
  // Looks a little over two rows further down: there the roof must have ended or lie more than 1
  // below the plane of this slope.
  bool IsAtEave(const Spot& spot) const {
    const Vector3 below = spot.Beside(0, 2.2f * kSize.y, 0);
    const std::optional<Spot> there = slopes_.At(below.x, below.z);
    return !there || there->at.y < below.y - 1;
  }

 private:
  // Finds the shingles of one triangle by going backwards from texture to space: it walks the grid
  // over the triangle's texture coordinates, and turns each middle that falls inside into a place
  // on the roof.
  void AddFrom(const Vertex* face) {
    constexpr float steepest = 0.5f, least = 0.01f;
    const Vector3 &a = face[0].position, ab = face[1].position - a, ac = face[2].position - a,
                  up = ac.Cross(ab).Normalized();
    const Vector2 &from = face[0].uv, p = face[1].uv - from, q = face[2].uv - from;
    const float area = p.x * q.y - p.y * q.x;
    // Flat triangles have no direction down, and those with hardly any texture area cannot be
    // turned back, since At divides by it.
    if (up.y < steepest || up.y > 0.999f || std::abs(area) < least) return;
    // Solves way = x * p + y * q. The same two shares, applied to ab and ac, give the point in
    // space.
    auto At = [&](const Vector2& uv) {  // shares of both sides
      const Vector2 way = uv - from;
      return Vector2{way.x * q.y - way.y * q.x, p.x * way.y - p.y * way.x} / area;
    };
    const auto [low, high] = std::minmax({from.y, face[1].uv.y, face[2].uv.y});
    const auto [left, right] = std::minmax({from.x, face[1].uv.x, face[2].uv.x});
    for (int row = int(std::floor(low * kRows)); row <= int(high * kRows); ++row)
      for (int column = int(std::floor(left * kColumns)) - 1; column <= int(right * kColumns) + 1; ++column) {
        // Odd rows lie half a shingle to the left. This holds for negative rows as well, since -1
        // % 2 is not zero.
        const float shift = row % 2 ? 0.5f : 0;
        const Vector2 share = At({(float(column) + 0.5f - shift) / kColumns, (float(row) + 0.5f) / kRows});
        if (share.x < 0 || share.y < 0 || share.x + share.y >= 1) continue;
        const Vector3 down = (up * up.y - Vector3::Up()).Normalized();
        const Spot spot{a + ab * share.x + ac * share.y, up, down.Cross(up).Normalized(), down};
        if (Has(spot)) all_.push_back(spot);
      }
  }

  const Slopes slopes_;
  std::vector<Spot> all_;
};

// As one sees it between its neighbours, darker where the next row lies over it.
void OneShingle(Shape& all, const Spot& spot, const Color& tone, float lift, float rim = 0.025f,
                std::string_view material = kRoof) {
  // A negative rim makes the shingle larger than its cell, which BareLaths uses to leave no gaps
  // between dark ones.
  const float x = Shingles::kSize.x / 2 - rim, y = Shingles::kSize.y / 2;
  Shape shingle;
  shingle.Of(material);
  FaceToward(shingle,
             {spot.Beside(-x, -y, lift), spot.Beside(x, -y, lift), spot.Beside(x, 0.2f * y - rim, lift),
              spot.Beside(0.7f * x, 0.72f * y - rim, lift), spot.Beside(0, y - rim, lift),
              spot.Beside(-0.7f * x, 0.72f * y - rim, lift), spot.Beside(-x, 0.2f * y - rim, lift)},
             spot.up);
  for (Vertex& corner : shingle.parts[0].corners) {
    // Runs from -1 at the upper edge to nearly 1 at the tip, so the light goes from 0.86 to almost
    // 1.
    const float down = (corner.position - spot.at).Dot(spot.down) / y, light = 0.93f + 0.07f * down;
    corner.color = tone * Color{light, light, light, 1};
  }
  all.Add(shingle);
}

constexpr float kAboveRoof = 0.06f;  // which sags

// Factors on the roof's own colour, so values above 1 brighten it.
constexpr Color kPale{1.22f, 1.18f, 1.1f, 1}, kDeep{0.87f, 0.86f, 0.84f, 1};

// The sun has bleached some, and others have kept their colour, in drifts.
void UnevenTones(Shape& all, const std::vector<Spot>& shingles) {
  constexpr float least = 0.5f;
  for (unsigned i = 0; const Spot& spot : shingles) {
    const Vector3& at = spot.at;
    // Slow waves over the roof make neighbours alike, and chance breaks up their edges. A drift of
    // 0.6 and a draw of 0.9 give 0.3 + 0.52, which is pale; between -0.5 and 0.5 the shingle stays
    // as it is. Slopes that lean to the back are skipped.
    const float drift =
                    std::sin(0.9f * at.x + 1.1f * at.y + 0.5f) + std::sin(1.7f * at.y - 0.5f * at.x - at.z),
                tone = 0.5f * drift + 1.3f * (Noise::Random(++i, 87) - 0.5f);
    if (std::abs(tone) > least && spot.up.z > -0.1f)
      OneShingle(all, spot, tone > 0 ? kPale : kDeep, kAboveRoof);
  }
}

// Where the shingles of several rows have slipped away.
class BareLaths {
 public:
  // Where most of them can go, low on a slope that one sees, and clear of other damage.
  BareLaths(const std::vector<Spot>& shingles, const std::vector<Vector3>& damaged) {
    constexpr float clear = 3.6f;
    float best = 7;
    for (const Spot& middle : shingles) {
      // Only slopes that lean clearly towards +x or +z.
      if (std::max(middle.up.x, middle.up.z) < 0.3f) continue;
      float worth = -0.7f * middle.at.y;
      for (const Vector3& other : damaged) worth -= 5 * std::max(clear - (other - middle.at).Length(), 0.f);
      std::vector<Spot> gone;
      for (const Spot& spot : shingles)
        if (IsWithinReach(middle, spot)) gone.push_back(spot);
      if (worth += float(gone.size()); worth > best) best = worth, gone_ = std::move(gone), middle_ = middle;
    }
  }

  const Spot& Middle() const { return middle_; }

  // Takes those that are gone from the others.
  void Draw(Shape& all, std::vector<Spot>& shingles) const {
    constexpr std::array woods = {"#E2BC90", "#D2A678", "#EBCBA2"};
    const Vector2 half = Shingles::kSize / 2;
    // Removed from the caller's list, so that later steps neither paint nor plant anything on a
    // shingle that is no longer there. A second search has to come after this, or it would count
    // the same ones again.
    std::erase_if(shingles, [&](const Spot& spot) { return IsGone(spot); });
    for (const Spot& spot : gone_) {
      OneShingle(all, spot, *Color::Parse("#7A5140"), kAboveRoof, -0.01f, kPlain);
      // Counted from the middle, so it may be negative; adding 30 before the remainder keeps the
      // index valid. All laths of a row share a colour and join into one.
      const long row = std::lround((spot.at - middle_.at).Dot(middle_.down) / Shingles::kSize.y);
      all.Of(woods[size_t(row + 30) % woods.size()]);
      AddRectangle(all, spot, {-half.x, -0.72f * half.y}, {half.x, 0.16f * half.y}, kAboveRoof + 0.03f);
    }
  }

 private:
  static bool IsWithinReach(const Spot& middle, const Spot& spot) {
    const Vector3 away = spot.at - middle.at;
    // An ellipse, 1.75 to either side and 1.1 up and down, whose edge the sine makes ragged. The
    // limit along the normal keeps the hole on one slope.
    const float x = away.Dot(middle.across) / 1.75f, y = away.Dot(middle.down) / 1.1f;
    return std::abs(away.Dot(middle.up)) < 0.1f && x * x + y * y + 0.25f * std::sin(3 * x + 2 * y) < 1;
  }

  bool IsGone(const Spot& spot) const {
    // Comparing exactly is fine here, as gone_ holds copies from this very list.
    return std::ranges::any_of(gone_, [&](const Spot& other) { return other.at == spot.at; });
  }

  std::vector<Spot> gone_;
  Spot middle_;
};

// Somebody had a few left over from other roofs.
void OddShingles(Shape& all, const Spot& spot, unsigned seed) {
  constexpr std::array colors = {"#F08A6C", "#F6A27E", "#E67C60", "#FFE3B0"};
  constexpr Vector2 size{0.56f, 0.5f}, rim{0.02f, 0.03f};
  constexpr float course = 0.36f;
  constexpr std::array<int, 4> rows = {2, 3, 4, 3};  // from below, since each lies over the next
  // Row 0 lies lowest. Each further one moves 0.36 up the slope and 0.025 away from it, so that it
  // covers the upper ends of the last. Subtracting half the count centres rows of different
  // length.
  for (int row = 0; row < int(rows.size()); ++row)
    for (int i = 0; i < rows[size_t(row)]; ++i) {
      const Vector2 at{(float(i) - 0.5f * float(rows[size_t(row)])) * size.x, 0.36f - course * float(row)};
      const float lift = kAboveRoof + 0.03f + 0.025f * float(row);
      // The dark one is a little longer and lies beneath, so it shows as an outline around the
      // coloured one.
      Shingle(all.Of("#A8604C"), spot, at, size + Vector2{0, rim.y}, lift);
      Shingle(all.Of(colors[(size_t(3 * row + i) + seed) % colors.size()]), spot, at + Vector2{rim.x, 0},
              size - rim * 2, lift + 0.012f);
    }
}

// In plump cushions; toadstools like some of them.
void Moss(Shape& all, const Spot& spot, unsigned seed) {
  constexpr int sides = 10;
  // Radius and height of each ring, as shares of the size. The first dips just below the roof, so
  // that no gap shows under the rim.
  constexpr std::array<Vector2, 4> dome = {{{1, -0.02f}, {0.86f, 0.55f}, {0.5f, 0.92f}, {0, 1}}};
  constexpr std::array greens = {"#86AE50", "#9CBE5A", "#74A048"};
  Shape cushions;
  for (unsigned i = 0; i < 4; ++i) {
    // The first and largest cushion sits in the middle, the smaller ones around it, and the seed
    // turns the group.
    const float size = 0.62f - 0.12f * float(i), angle = 2.4f * float(i) + float(seed), away = i ? 0.62f : 0;
    auto At = [&](size_t ring, int side) {
      const float around = 2 * 3.14159f * float(side) / sides;
      return spot.Beside(away * std::cos(angle) + size * dome[ring].x * std::cos(around),
                         0.8f * (away * std::sin(angle) + size * dome[ring].x * std::sin(around)),
                         0.5f * size * dome[ring].y);
    };
    cushions.Of(greens[(i + seed) % greens.size()]);
    for (size_t ring = 1; ring < dome.size(); ++ring)
      for (int side = 0; side < sides; ++side)
        FaceToward(cushions, {At(ring - 1, side), At(ring - 1, side + 1), At(ring, side + 1), At(ring, side)},
                   spot.up);
  }
  SmoothNormals(cushions, 80);
  for (Vertex& corner : cushions.parts[0].corners) {
    // Dark where it meets the roof, and in full light from 0.2 above it.
    const float up = std::clamp((corner.position - spot.at).Dot(spot.up) / 0.2f, 0.f, 1.f),
                light = engine::Lerp(0.72f, 1, up);
    corner.color = corner.color * Color{light, light, light, 1};
  }
  all.Add(cushions);
  // Only even seeds get a toadstool. WornShingles passes the number of patches so far, so these
  // are the first and the third.
  if (seed % 2) return;
  const Vector3 foot = spot.Beside(0.1f, 0, 0.24f);
  Shape toadstool;
  toadstool.Of("#FFF3DA").Lathe({}, std::array<Vector2, 2>{{{0.07f, 0}, {0.055f, 0.26f}}}, 8);
  // The cap begins at 0.2, below the top of the stem at 0.26, so that they overlap.
  toadstool.Of("#F0503F").Lathe(
      {0, 0.2f, 0},
      std::array<Vector2, 5>{{{0.05f, 0}, {0.22f, 0.02f}, {0.19f, 0.13f}, {0.1f, 0.21f}, {0, 0.23f}}}, 12);
  SmoothNormals(toadstool, 60);
  for (const auto& [x, y] : {std::pair{0.1f, 0.1f}, {-0.1f, 0.08f}, {0.02f, -0.1f}})
    toadstool.Of("#FFF8EC").Ball({x, 0.365f, y}, {0.04f, 0.03f, 0.04f}, 6);
  all.Add(toadstool, foot, 0, 1.1f);
}

// Begins at a seam, and the rain takes it along.
void Rust(Shape& all, const Spot& spot, float size, unsigned seed) {
  constexpr int drips = 7;
  all.Of("#BD8A66");
  // Seven drips spread evenly from -size to size, each narrower at its lower end. A flat roof gets
  // none, as rain would run nowhere.
  for (int i = 0; i < drips && spot.up.y < 0.999f; ++i) {
    const float x = size * (2 * float(i) / (drips - 1) - 1), half = 0.13f * size,
                length = size * (0.4f + 1.3f * Noise::Random(seed, unsigned(i)));
    FaceToward(all,
               {spot.Beside(x - half, 0, 0.02f), spot.Beside(x + half, 0, 0.02f),
                spot.Beside(x + 0.4f * half, length, 0.02f), spot.Beside(x - 0.4f * half, length, 0.02f)},
               spot.up);
  }
  // Drawn last and higher than the drips, so that it covers their upper ends.
  all.Of("#AB7350");
  AddBlotch(all, spot, 1.2f * size, 0.3f * size, 0.028f, seed + 1);
}

void NailedSheet(Shape& all, const Spot& spot, unsigned seed) {
  constexpr std::array tins = {"#B9C2BF", "#CDB78F", "#A9B7B8"};
  const float wide = 0.62f, deep = 0.5f;
  all.Of("#7C7F78");
  // Reaches further to the right and down than to the left and up, which looks like a shadow under
  // the sheet.
  AddRectangle(all, spot, {-wide - 0.04f, -deep - 0.04f}, {wide + 0.06f, deep + 0.08f}, 0.03f);
  all.Of(tins[seed % tins.size()]);
  AddRectangle(all, spot, {-wide, -deep}, {wide, deep}, 0.04f);
  all.Of("#6E716B");
  for (float x : {-0.85f, 0.85f})
    for (float y : {-0.8f, 0.8f}) {
      const Vector2 nail{x * wide, y * deep}, half{0.035f, 0.035f};
      AddRectangle(all, spot, nail - half, nail + half, 0.05f);
    }
}

constexpr std::string_view kHem = "#FFF3DA", kBrick = "#C4735A";
constexpr std::array kPatches = {"#E98B78", "#FBE7BE", "#7FC0B8", "#F3C564", "#8FB4DC"};

// Somebody's grandmother has sewn it. It lies on one slope, in folds, and bricks keep it from flying away.
class Quilt {
 public:
  // Lays a grid of 13 by 11 points on the roof, row by row, and gives up at the first that does
  // not fit. Only a finished grid sets isWhole_; ask IsWhole before Draw, which reads all points.
  Quilt(const Slopes& slopes, const Vector2& middle, const Vector2& half) {
    constexpr float lift = 0.12f, fold = 0.06f, even = 0.97f, away = -0.1f, step = 0.5f;
    std::optional<Vector3> up;
    for (int y = 0; y <= kRows; ++y)
      for (int x = 0; x <= kColumns; ++x) {
        const float across = 2 * float(x) / kColumns - 1, along = 2 * float(y) / kRows - 1,
                    uneven = 1 + 0.07f * std::sin(5 * across + 1);
        const Vector2 at = middle + Vector2{across * half.x, along * half.y * uneven};
        const std::optional<Spot> spot = slopes.At(at.x, at.y);
        // Each point needs roof below it that hardly leans towards -x or -z, and a normal within
        // about 14 degrees of the one before.
        if (!spot || std::min(spot->up.x, spot->up.z) < away || spot->up.Dot(up.value_or(spot->up)) < even)
          return;
        // Measured along the normal, so that a jump to another roof with the same slope is
        // noticed. The last place already includes its lift of 0.12 to 0.24, which the limit
        // leaves room for.
        if (!places_.empty() && std::abs((spot->at - places_.back()).Dot(spot->up)) > step) return;
        up = spot->up;
        const float wave = std::sin(8 * across + 2 * along);
        places_.push_back(spot->at + spot->up * (lift + fold * (1 + wave)));
      }
    isWhole_ = true;
  }

  bool IsWhole() const { return isWhole_; }

  Shape Draw() const {
    Shape all, sheet;
    for (int y = 0; y < kRows; ++y)
      for (int x = 0; x < kColumns; ++x) {
        const bool isHem = y == 0 || y == kRows - 1 || x == 0 || x == kColumns - 1;
        // Within the hem, two by two cells make a patch. The index grows by 1 to the right and by
        // 2 downwards, so with five colours no patch meets its own colour at an edge.
        const size_t patch = size_t((x - 1) / 2 + 2 * ((y - 1) / 2)) % kPatches.size();
        FaceToward(sheet.Of(isHem ? kHem : kPatches[patch]),
                   {At(x, y), At(x + 1, y), At(x + 1, y + 1), At(x, y + 1)}, Vector3::Up());
      }
    SmoothNormals(sheet, 80);
    all.Add(sheet);
    // Two bricks near the corners of the last row and one in the middle.
    for (const auto& [x, y] :
         {std::pair{1, kRows - 1}, {kColumns - 1, kRows - 1}, {kColumns / 2, kRows / 2}}) {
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

}  // namespace

// The order matters. Shingles near things that lie there already go first, then two bare places
// take theirs out of the list, and only what remains is mended, toned or overgrown.
Shape WornShingles(const Shape& roofing, const std::vector<Bounds>& taken, bool isQuilted) {
  constexpr float around = 0.2f, apart = 4.6f, clear = 2.3f;
  constexpr size_t most = 3;
  const Shingles roof(roofing);
  std::vector<Spot> shingles = roof.All();
  std::erase_if(shingles, [&](const Spot& spot) {
    return std::ranges::any_of(taken, [&](const Bounds& other) {
      return std::abs(spot.at.x - other.Center().x) < other.Size().x / 2 + around &&
             std::abs(spot.at.z - other.Center().z) < other.Size().z / 2 + around;
    });
  });
  Shape all, moss;
  std::vector<Vector3> damaged;
  // The centres of these things count as damage too, so that bare places and moss keep away from
  // them.
  for (const Bounds& thing : taken) damaged.push_back(thing.Center());
  for (int i = 0; i < 2; ++i) {
    const BareLaths laths(shingles, damaged);
    laths.Draw(all, shingles);
    damaged.push_back(laths.Middle().at);
  }
  const Spot* mended = nullptr;  // as far from the others as can be
  float farthest = 0;
  for (const Spot& spot : shingles) {
    if (isQuilted || spot.up.z < -0.1f || !roof.HasRoom(spot, 1.1f, 0.9f)) continue;
    // Distances count only up to 6, so among places that are all farther away the first one wins.
    float away = 6;
    for (const Vector3& at : damaged) away = std::min(away, (at - spot.at).Length());
    if (away > farthest) mended = &spot, farthest = away;
  }
  // This pointer leads into the list, so it has to be used before the sort below moves the
  // elements.
  if (mended) OddShingles(all, *mended, 0);
  UnevenTones(all, shingles);
  std::vector<Vector3> places;
  // From the largest x + z downwards, so moss is offered first to places towards the front right.
  std::ranges::sort(shingles, std::greater(), [](const Spot& spot) { return spot.at.x + spot.at.z; });
  for (const Spot& spot : shingles) {  // it likes gutters, and no steep towers
    if (places.size() == most) break;
    if (std::max(spot.up.x, spot.up.z) < 0.2f || spot.up.y < 0.6f || !roof.IsAtEave(spot)) continue;
    if (std::ranges::any_of(places, [&](const Vector3& at) { return (at - spot.at).Length() < apart; }) ||
        std::ranges::any_of(damaged, [&](const Vector3& at) { return (at - spot.at).Length() < clear; }))
      continue;
    // Moved down the slope a little, closer to the edge.
    const Spot foot{spot.Beside(0, 0.3f, 0), spot.up, spot.across, spot.down};
    Moss(moss, foot, unsigned(places.size()));
    places.push_back(spot.at);
  }
  for (Part& part : moss.parts) part.material = kInSummer;
  all.Add(moss);
  return all;
}

// Tries seeded random places until seven are found or the tries run out; a small or crowded roof
// gets fewer. Each needs an even slope, distance from what lies there and distance from earlier
// ones.
Shape WornMetal(const Shape& roofing, const std::vector<Bounds>& taken) {
  constexpr unsigned tries = 4000, most = 7, seed = 1000;
  constexpr float apart = 2.15f, around = 0.7f;
  const Slopes slopes(roofing);
  std::vector<Vector3> places;
  Shape all;
  for (unsigned i = 0; i < tries && places.size() < most; ++i) {
    const std::optional<Spot> spot = slopes.Anywhere(seed + i);
    if (!spot || !slopes.HasRoom(*spot, 0.95f, 0.8f)) continue;
    if (std::ranges::any_of(taken, [&](const Bounds& other) {
          return std::abs(spot->at.x - other.Center().x) < other.Size().x / 2 + around &&
                 std::abs(spot->at.z - other.Center().z) < other.Size().z / 2 + around;
        }))
      continue;
    if (std::ranges::any_of(places, [&](const Vector3& at) { return (at - spot->at).Length() < apart; }))
      continue;
    const auto number = unsigned(places.size());
    // Slopes that lean to the back have a chance only in the second half of the tries, if the
    // others had no room for all seven.
    if (spot->up.z < -0.1f && i < tries / 2) continue;  // one sees the others
    // Numbers 1 and 4 become sheets, which makes two of seven; the others are rust.
    if (number % 3 == 1)
      NailedSheet(all, *spot, number);
    else
      Rust(all, *spot, 0.5f + 0.3f * Noise::Random(i, 83), i);
    places.push_back(spot->at);
  }
  return all;
}

// Wishes for a place at the given share aside and 0.24 of the depth towards +z, then tries middles
// on a grid of 0.3 for the nearest one where a whole quilt fits. If there is none, the result is
// empty.
Shape QuiltOnRoof(const Shape& roofing, float aside) {
  constexpr float step = 0.3f;
  const Slopes slopes(roofing);
  const Bounds& extent = slopes.Extent();
  const Vector3 middle = extent.Center(), size = extent.Size();
  const Vector2 wish{middle.x + aside * size.x, middle.z + 0.24f * size.z};
  // Size goes before nearness: a smaller quilt is tried only when the larger one fits nowhere
  // within reach. Half sizes go from 2 by 1.7 down to 1.1 by 0.935.
  for (float share : {1.f, 0.85f, 0.7f, 0.55f}) {
    std::optional<Quilt> best;
    float nearest = 0.8f * size.x;
    for (float x = extent.min.x; x < extent.max.x; x += step)
      for (float z = extent.min.z; z < extent.max.z; z += step) {
        const float away = std::hypot(x - wish.x, z - wish.y);
        // Checked before the quilt is built, since that asks the roof about up to 143 points.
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
  // A fall below 0 lies on top of the wall and runs back to -0.5; from 0 to 1 it hangs down in
  // front. Towards the lower edge the cloth gets 6 percent narrower and its folds deeper, and its
  // length varies by up to 16 percent.
  auto At = [&](int column, float fall) {  // from behind the wall to its lower edge
    const float across = 2 * float(column) / columns - 1, wave = 0.5f + 0.5f * std::sin(10 * across),
                length = high * (1 + 0.16f * std::sin(2.6f * across + 0.8f));
    if (fall < 0) return Vector3{across * wide / 2, 0.06f + 0.03f * wave, fall * thick};
    return Vector3{across * wide / 2 * (1 - 0.06f * fall), 0.05f - length * fall,
                   0.08f + (0.05f + 0.14f * fall) * wave};
  };
  Shape all, sheet;
  for (int column = 0; column < columns; ++column) {
    // The strips between these values: the first lies on the wall and looks up, the others look
    // forward. The last, from 0.86 on, is the hem, and the colours change at 0.5 and after every
    // second column.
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
  // Bricks lie behind the edge, on the part that rests on the wall.
  for (float x : {-0.4f, 0.05f, 0.42f})
    all.Of(kBrick).SoftBox({x * wide - 0.24f, 0.05f, -0.36f}, {x * wide + 0.24f, 0.26f, -0.06f}, 0.04f);
  return all;
}

}  // namespace content::houses
