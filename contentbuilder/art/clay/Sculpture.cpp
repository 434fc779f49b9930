/*
 * Turns a clay model, whose parts are solids that tell how far a point is from their surface, into
 * a coloured triangle mesh. For each part the body is carved out of a grid first and the painted
 * figures are laid over it next, both gathered in one shared piece that is emptied in between.
 * Without a triangle budget a piece is thinned and added at once; with one, the pieces wait until
 * the end and share it by worth. Corners are stored with x mirrored, so a solid can only be asked
 * about them after x is turned back.
 */
#include "contentbuilder/art/clay/Sculpture.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <optional>

#include "contentbuilder/art/shapes/Simplify.h"

namespace content::clay {
namespace {

using clay::Solid;

// The differences are not divided by 2e, as normalizing takes that factor out anyway.
Vector3 NormalAt(const Solid& solid, const Vector3& p) {
  constexpr float e = 0.004f;
  return Vector3{solid(p + Vector3{e, 0, 0}) - solid(p - Vector3{e, 0, 0}),
                 solid(p + Vector3{0, e, 0}) - solid(p - Vector3{0, e, 0}),
                 solid(p + Vector3{0, 0, e}) - solid(p - Vector3{0, 0, e})}
      .Normalized();
}

// Where it lies in a space, looked up at so many points in each direction.
Bounds Find(const Solid& solid, const Bounds& space, int points) {
  const Vector3 step = space.Size() / float(points - 1);
  std::optional<Bounds> found;
  for (int i = 0; i < points * points * points; ++i) {
    const Vector3 p =
        space.min + step * Vector3(float(i % points), float(i / points % points), float(i / points / points));
    // Half a cell's diagonal is the furthest a point can be from the nearest grid point, so a thin
    // solid between them is still noticed. With 29 points over 5.6 the step is 0.2 and the limit
    // about 0.173.
    if (solid(p) > step.Length() / 2) continue;
    if (!found) found = Bounds{p, p};
    found->Include(p);
  }
  if (!found) return space;
  return {found->min - step / 2, found->max + step / 2};
}

// Good for one shape only, as Make moves it out. A budget of 0 triangles means that there is none.
class Sculptor {
 public:
  Sculptor(const clay::Model& model, float detail, int triangles, bool isFine = false)
      : model_(model), detail_(detail), triangles_(triangles), isFine_(isFine) {}

  Shape Make() {
    for (const clay::Model::Part& part : model_.parts) {
      Carve(part);
      // Empties the piece before anything is drawn, so that body and drawings are thinned apart
      // from each other.
      Finish(part, false);
      // With few triangles the ground may bulge.
      float lift = isFine_ ? 0.01f : triangles_ ? 0.024f : 0.004f;
      const Color* before = nullptr;
      for (const clay::Model::Paint& paint : part.paints) {
        if (IsSoft(part, paint)) continue;
        // Later paints lie higher and cover earlier ones. In a fine shape neighbours of one colour
        // share a height: red, red, blue lie at 0.01, 0.01 and 0.014.
        if (before && !(isFine_ && paint.color == *before)) lift += isFine_ ? 0.004f : 0.002f;
        before = &paint.color;
        Lay(part.solid, clay::Grown(paint.figure, -0.1f * paint.soft), paint.color, lift,
            !isFine_                           ? 0.024f
            : part.finish == clay::Finish::Eye ? 0.011f
                                               : 0.016f);
      }
      Finish(part, true);
    }
    if (triangles_) Spread();
    return std::move(shape_);
  }

 private:
  static constexpr int kCrowd = 1000;  // with fewer triangles it is seen from afar
  static constexpr int kBlock = 5;     // points that are looked up together

  // What has no edge, like blushing cheeks, is in the colours of the corners.
  bool IsSoft(const clay::Model::Part& part, const clay::Model::Paint& paint) const {
    // Make and Blushing both ask this, so a paint is either laid as faces or mixed into the
    // corners, not both.
    return paint.soft > 0.05f && !(isFine_ && part.finish == clay::Finish::Eye);
  }

  Color Blushing(Color color, const clay::Model::Part& part, const Vector3& p) const {
    // Full colour is reached "soft" deep inside the figure: with soft 0.2, a point 0.05 inside
    // takes a quarter of it. IsSoft also keeps the divisor above 0.05.
    for (const clay::Model::Paint& paint : part.paints)
      if (IsSoft(part, paint) && p.z > 0)
        color = Mix(color, paint.color, std::clamp(-paint.figure(p) / paint.soft, 0.f, 1.f));
    return color;
  }

  static Color Mix(const Color& a, const Color& b, float share) {
    return {engine::Lerp(a.r, b.r, share), engine::Lerp(a.g, b.g, share), engine::Lerp(a.b, b.b, share), 1};
  }

  // Much of what the grid gave lies on even ground.
  void Finish(const clay::Model::Part& part, bool isDrawn) {
    if (triangles_ && !piece_.Empty()) {
      // Measured before the piece is moved away. The square of the diagonal grows as the surface
      // does, so a piece twice as long is worth four times as much.
      const Vector3 size = piece_.Extent().Size();
      pieces_.push_back({&part, std::move(piece_), size.Dot(size) * WorthOf(part, isDrawn),
                         size.Length() < 0.4f && !isDrawn});
    } else {
      if (!piece_.Empty()) Simplify(piece_, int(piece_.Triangles()) / (isDrawn ? 2 : 4));
      shape_.Add(piece_);
    }
    piece_ = {};
  }

  // One looks into eyes that are near, and at mouths.
  float WorthOf(const clay::Model::Part& part, bool isDrawn) const {
    // An eye with a diagonal of 0.3 counts 0.63 instead of 0.09, or it would get hardly any
    // triangles beside a body.
    if (part.finish == clay::Finish::Eye && triangles_ >= kCrowd) return 7;
    if (isDrawn) return part.finish == clay::Finish::Skin ? 2.4f : 0.6f;
    return 1;
  }

  // Large pieces get most of them.
  void Spread() {
    const int fewest = isFine_ ? triangles_ / 45 : 8;
    float all = 0;
    for (const Piece& piece : pieces_) all += piece.worth;
    for (Piece& piece : pieces_) {
      if (triangles_ < kCrowd && piece.isSmall) continue;
      // With a budget of 3000, a piece worth 2 of 8 in all gets 750. The minimum may carry the sum
      // above the budget.
      Simplify(piece.shape, std::max(int(float(triangles_) * piece.worth / all), fewest));
      DropBuried(piece.shape, *piece.part);
      shape_.Add(piece.shape);
    }
  }

  // Only now: a solid keeps its form better while it is whole.
  void DropBuried(Shape& piece, const clay::Model::Part& own) const {
    // Parts are told apart by address, so "own" has to be the model's own element and not a copy.
    auto IsInAnother = [&](const Vector3& p) {
      return std::ranges::any_of(model_.parts, [&](const auto& part) {
        return &part != &own && part.solid({-p.x, p.y, p.z}) < -0.03f;
      });
    };
    auto IsHidden = [&](const Vertex* corner) {  // at ten places spread over it
      // One free place is enough to keep the face; the others may lie in different parts.
      const Vector3 a = corner[0].position, b = corner[1].position - a, c = corner[2].position - a;
      constexpr int steps = 3;
      for (int i = 0; i <= steps; ++i)
        for (int j = 0; i + j <= steps; ++j)
          if (!IsInAnother(a + b * (float(i) / steps) + c * (float(j) / steps))) return false;
      return true;
    };
    TakeFaces(piece, IsHidden);
  }

  // How much light finds its way here between the parts.
  float Openness(const Vector3& p, const Vector3& normal) const {
    float open = 1;
    for (float away : {0.1f, 0.22f, 0.42f}) {
      // Starting at "away" keeps open ground from counting as more than open. If something is 0.05
      // from the point 0.1 out, half of that step's share is lost: 0.08, or 0.06 in a fine shape.
      float near = away;
      for (const auto& part : model_.parts) near = std::min(near, part.solid(p + normal * away));
      open -= (isFine_ ? 0.12f : 0.16f) * (1 - std::max(near, 0.f) / away);
    }
    return open;
  }

  Vertex Corner(const Solid& solid, const Vector3& p, const Color& color) const {
    // Takes p as the model has it; mirroring comes last, after the normal and the light have been
    // asked of the solids.
    const Vector3 normal = NormalAt(solid, p);
    const float light = Openness(p, normal);
    return {{-p.x, p.y, p.z},
            {-normal.x, normal.y, normal.z},
            {},
            isFine_ ? Color{color.r * std::pow(light, 0.75f), color.g * std::pow(light, 1.1f),
                            color.b * std::pow(light, 1.2f), 1}  // shade on what is near stays warm
                    : Color{color.r * light, color.g * light, color.b * light, 1}};
  }

  // Hair mirrors the sky in a band around the crown.
  static void Polish(Vertex& hair) {
    // Strongest where the normal's y is 0.66, at one and a half times the colour. The second limit
    // keeps the brightest channel from passing 1: at 0.8 the factor stops at 1.25.
    const float off = (hair.normal.y - 0.66f) / 0.16f,
                light = std::min(1 + 0.5f * std::exp(-off * off),
                                 1 / std::max({hair.color.r, hair.color.g, hair.color.b}));
    hair.color = hair.color * Color{light, light, light, 1};
  }

  bool IsBuried(const Vector3& p) const {
    return std::ranges::any_of(model_.parts, [&](const auto& part) { return part.solid(p) < -0.06f; });
  }

  void Triangle(const Vertex& a, const Vertex& b, const Vertex& c) {
    // Callers need not mind the order of corners: the face is turned until this product agrees
    // with the normals.
    const Vector3 outside = (c.position - a.position).Cross(b.position - a.position),
                  middle = (a.position + b.position + c.position) / 3;
    // With a budget, buried faces are dropped after thinning instead.
    if (!triangles_ && IsBuried({-middle.x, middle.y, middle.z})) return;
    if (piece_.parts.empty()) piece_.parts.push_back({std::string(kPlain), {}});
    std::vector<Vertex>& corners = piece_.parts[0].corners;
    if (outside.Dot(a.normal + b.normal + c.normal) > 0)
      corners.insert(corners.end(), {a, b, c});
    else
      corners.insert(corners.end(), {a, c, b});
  }

  // A corner in each cell of a grid that the surface passes, and a face across each of the grid's lines that
  // it cuts.
  void Carve(const clay::Model::Part& part) {
    constexpr Vector3 most{2.8f, 2.8f, 2.8f};
    // The second search looks only within what the first found, so its 25 points lie closer and
    // the box fits better.
    const Bounds bounds = Find(part.solid, Find(part.solid, {-most, most}, 29), 25);
    const Vector3 size = bounds.Size();
    // "detail" is the number of steps along the longest side: size 2 with detail 40 gives 0.05,
    // but with 20 it gives 0.07, the upper limit.
    const float step =
        std::clamp(std::max({size.x, size.y, size.z}) / detail_, isFine_ ? 0.014f : 0.02f, 0.07f);
    // One step of room before the solid and more than one behind it keep the surface off the
    // grid's border, where the loops below make no cells.
    const Vector3 start = bounds.min - Vector3::One() * step;
    const std::array<int, 3> count{int(size.x / step) + 4, int(size.y / step) + 4, int(size.z / step) + 4};
    // Adding next[axis] to an index goes one point further along that axis.
    const std::array<int, 3> next{1, count[0], count[0] * count[1]};
    const int all = next[2] * count[2];
    auto At = [&](int i) {
      return start + Vector3(float(i % count[0]), float(i / next[1] % count[1]), float(i / next[2])) * step;
    };
    std::vector<float> away(size_t(all), 0.f);
    std::vector<Solid> nearby;  // what is left of it in each block
    const std::array<int, 2> blocks{(count[0] + kBlock - 1) / kBlock, (count[1] + kBlock - 1) / kBlock};
    for (int z = 0; z < count[2]; z += kBlock)
      for (int y = 0; y < count[1]; y += kBlock)
        for (int x = 0; x < count[0]; x += kBlock) {
          // Nothing of the surface lies in most blocks.
          constexpr float half = 0.5f * kBlock;
          const Vector3 middle = At(x + y * next[1] + z * next[2]) + Vector3::One() * (half * step);
          // Half a block and one step more to each side is 3.5 steps, whose diagonal is 6.06; 1.75
          // times 3.5 is 6.125. So the reduced solid also holds for cells that reach into the next
          // block.
          const float reach = 1.75f * (half + 1) * step, there = part.solid(middle);
          const bool isFar = std::abs(there) > 1.5f * reach;
          // Far blocks get an entry too, since the solids are found again by block number. Their
          // points all take the middle's value, of which only the sign matters.
          const Solid& near = nearby.emplace_back(isFar ? part.solid : part.solid.Near(middle, reach));
          for (int k = z; k < std::min(z + kBlock, count[2]); ++k)
            for (int j = y; j < std::min(y + kBlock, count[1]); ++j)
              for (int i = x; i < std::min(x + kBlock, count[0]); ++i) {
                const int at = i + j * next[1] + k * next[2];
                away[size_t(at)] = isFar ? there : near(At(at));
              }
        }
    std::vector<std::optional<Vertex>> cells(away.size());
    for (int i = 0; i + next[0] + next[1] + next[2] < all; ++i) {
      Vector3 sum;
      int cuts = 0;
      for (int axis = 0; axis < 3; ++axis)
        for (int side = 0; side < 4; ++side) {
          // The four sides are the cell's parallel edges along this axis: side 3 starts one point
          // further in both other directions.
          const int from = i + side % 2 * next[(axis + 1) % 3] + side / 2 * next[(axis + 2) % 3],
                    to = from + next[axis];
          if ((away[from] < 0) == (away[to] < 0)) continue;
          // The cut lies where the distance would be 0: between -0.01 and 0.03 it is a quarter of
          // the way. The signs differ here, so the divisor is not 0.
          sum += At(from) + (At(to) - At(from)) * (away[from] / (away[from] - away[to]));
          ++cuts;
        }
      if (!cuts) continue;
      Vector3 p = sum / float(cuts);
      const Solid& near =
          nearby[size_t(i % count[0] / kBlock +
                        blocks[0] * (i / next[1] % count[1] / kBlock + blocks[1] * (i / next[2] / kBlock)))];
      // The mean of the cuts lies a little off a curved surface; two steps along the normal bring
      // it back before light and colour are taken there.
      for (int k = 0; k < 2; ++k) p -= NormalAt(near, p) * near(p);
      cells[i] = Corner(near, p, Blushing(part.color, part, p));
      if (part.finish == clay::Finish::Combed && triangles_ >= kCrowd) Polish(*cells[i]);
    }
    // Starts where i - b - c cannot fall below 0.
    for (int i = next[1] + next[2] + 1; i + next[2] < all; ++i)
      for (int axis = 0; axis < 3; ++axis) {
        if ((away[i] < 0) == (away[i + next[axis]] < 0)) continue;
        const int b = next[(axis + 1) % 3], c = next[(axis + 2) % 3];
        // Four cells share the cut edge, and each got a corner above because of it. This relies on
        // the room around the solid.
        Triangle(*cells[i], *cells[i - b], *cells[i - b - c]);
        Triangle(*cells[i], *cells[i - b - c], *cells[i - c]);
      }
  }

  // What is drawn on the front of a solid lies on it like a transfer.
  void Lay(const Solid& solid, const Solid& figure, const Color& color, float lift, float step) {
    auto OnSolid = [&](const Vector2& at) {
      // Falls from the front towards the solid, each time by the distance still left, and settles
      // "lift" above it; a step too far is taken back by the next.
      Vector3 p{at, 1.2f};
      for (int i = 0; i < 30; ++i) p.z -= solid(p) - lift;
      return Corner(solid, p, color);
    };
    for (float x = -1; x < 1; x += step)
      for (float y = -1.2f; y < 1.2f; y += step) {
        // The square's corners are only 0.71 steps from its middle, so none of them can be inside
        // the figure.
        if (figure({x + step / 2, y + step / 2, 0}) > step) continue;
        const std::array<Vector2, 4> square{{{x, y}, {x + step, y}, {x + step, y + step}, {x, y + step}}};
        std::vector<Vertex> inside;
        for (size_t i = 0; i < 4; ++i) {
          Vector2 a = square[i], b = square[(i + 1) % 4];
          float from = figure({a, 0}), to = figure({b, 0});
          if (from < 0) inside.push_back(OnSolid(a));
          if ((from < 0) == (to < 0)) continue;
          // Cutting from the same end gives exactly the same point in both squares, so no gap
          // opens between them.
          if (i > 1) std::swap(a, b), std::swap(from, to);  // as the square beside this one does
          inside.push_back(OnSolid(a + (b - a) * (from / (from - to))));
        }
        const bool isBeside = std::ranges::any_of(inside, [&](const Vertex& corner) {
          const Vector3& at = corner.position;  // a figure may be larger than the solid
          return solid({-at.x, at.y, at.z}) > 2 * lift;
        });
        if (isBeside) continue;
        // The corners were gathered in order around the square, so a fan fills them; fewer than
        // three give no face.
        for (size_t i = 2; i < inside.size(); ++i) Triangle(inside[0], inside[i - 1], inside[i]);
      }
  }

  // Only referred to, as are the parts in pieces_, so the model must outlive this.
  const clay::Model& model_;
  const float detail_;
  const int triangles_;
  const bool isFine_;
  Shape shape_, piece_;
  struct Piece {
    const clay::Model::Part* part;
    Shape shape;
    float worth;  // how much it gets of all triangles
    bool isSmall;
  };
  std::vector<Piece> pieces_;  // of a model with few of them
};

}  // namespace

Shape Sculpture(const clay::Model& model, float detail, int triangles) {
  return Sculptor(model, detail, triangles).Make();
}

// Here the budget comes before the detail, the other way round than in Sculpture.
Shape FineSculpture(const clay::Model& model, int triangles, float detail) {
  return Sculptor(model, detail, triangles, true).Make();
}

}  // namespace content::clay
