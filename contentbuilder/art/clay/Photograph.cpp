// The camera and the light for things of clay.
#include <algorithm>
#include <array>
#include <cmath>
#include <optional>
#include <stdexcept>

#include "contentbuilder/art/clay/Clay.h"

namespace content::clay {
namespace {

constexpr float kReach = 1.6f;  // of models, from the middle
constexpr int kCells = 64;      // along each side of the space that they fill
constexpr int kBlocks = 32, kRegions = 8;
constexpr float kCell = 2 * kReach / kCells;

float Clamp(float value) {
  return std::clamp(value, 0.f, 1.f);
}
float Rise(float from, float to, float value) {
  value = Clamp((value - from) / (to - from));
  return value * value * (3 - 2 * value);
}
Vector3 Straight(const Vector3& v) {
  return v / std::max(std::sqrt(v.Dot(v)), 1e-6f);
}
Vector3 Mix(const Vector3& a, const Vector3& b, float share) {
  return a + (b - a) * share;
}
Vector3 Squared(const Color& c) {
  return {c.r * c.r, c.g * c.g, c.b * c.b};
}

struct Found {
  const Model::Part* part = nullptr;
  const Solid* solid = nullptr;  // as much of the part's as matters there
};

// Finds out for each small part of space which solids may be the nearest there, and asks only those: first
// for regions, then for their blocks, and at last for the cells of a block.
class Space {
 public:
  explicit Space(const Model& model, bool onlyBelow = false)
      : regions_(kRegions * kRegions * kRegions),
        blocks_(kBlocks * kBlocks * kBlocks),
        cells_(kCells * kCells * kCells) {
    for (const Model::Part& part : model.parts)
      if (!onlyBelow || part.below) parts_.push_back({&part, part.solid});
  }

  // What is further away than "enough" is not looked at closely: it may be more.
  float Away(const Vector3& p, float enough = 9, Found* found = nullptr) const {
    auto Side = [](float at) { return std::clamp(int((at + kReach) * (1 / kCell)), 0, kCells - 1); };
    const int x = Side(p.x), y = Side(p.y), z = Side(p.z);
    const size_t cell = size_t((z * kCells + y) * kCells + x);
    if (!cells_[cell]) Explore(cell, x, y, z);
    const Near* near = &near_[cells_[cell]];
    if (near->least > enough) return std::min(near->least, 9.f);
    float nearest = 9;
    Found which;
    for (; near->least <= nearest; ++near) {
      const float away = (*near->found.solid)(p);
      if (away > nearest || (away == nearest && near->found.part > which.part)) continue;
      nearest = away;
      which = near->found;
    }
    if (found && which.part) *found = which;
    return nearest;
  }

  static float Outside(const Vector3& p) {
    return std::max({std::abs(p.x), std::abs(p.y), std::abs(p.z)}) - kReach;
  }

  // How far along a ray something begins. Nothing is in the way before "way".
  std::optional<float> Hit(const Vector3& from, const Vector3& along, Found& found, float way = 0) const {
    // Goes further at once where it hardly comes nearer, and back if something may have been passed over.
    float before = 0, step = 0, nearer = 1;
    for (int i = 0; i < 150 && way < 4 * kReach; ++i) {
      Vector3 p = from + along * way;
      if (float out = Outside(p); out > 0) {
        way += std::max(out, 0.01f);
        step = 0, nearer = 1;
        continue;
      }
      float away = Away(p, kCell, &found);
      if (step > before && step > before + away) {
        way += 0.9f * before - step;
        step = 0, nearer = 1;
        continue;
      }
      if (away < 0.0008f) return way;
      if (step > 0) nearer = std::clamp((before - away) / step, 0.f, 1.f);
      before = away;
      step = away * 1.8f / (1 + nearer);
      way += step;
    }
    return {};
  }

  // How far all rays of a bundle can go together.
  float Clear(const Vector3& from, const Vector3& along, float radius) const {
    constexpr float least = 0.02f;
    float way = 0;
    while (way < 4 * kReach) {
      const Vector3 p = from + along * way;
      const float out = Outside(p), away = (out > radius + least ? out : Away(p, radius + kCell)) - radius;
      if (away < least) break;
      way += away * 0.9f;
    }
    return way;
  }

 private:
  struct Near {
    float least = 1e9f;  // that the part is away from any point of the cell
    Found found = {};
  };
  struct Candidate {
    const Model::Part* part;
    Solid solid;
  };

  // The way to a corner, and some more for stretched solids.
  static constexpr float Corner(float side) { return 1.1f * side * 0.866f; }
  static Vector3 Middle(float side, int x, int y, int z) {
    return Vector3{float(x) + 0.5f, float(y) + 0.5f, float(z) + 0.5f} * side - Vector3::One() * kReach;
  }

  void Explore(size_t cell, int x, int y, int z) const {
    constexpr int share = kCells / kBlocks, more = kCells / kRegions;
    const std::vector<Candidate>& region = Within(regions_, kRegions, parts_, x / more, y / more, z / more);
    const std::vector<Candidate>& block = Within(blocks_, kBlocks, region, x / share, y / share, z / share);
    constexpr float corner = Corner(kCell);
    const float farthest = Measure(block, Middle(kCell, x, y, z)) + 2 * corner;
    cells_[cell] = uint32_t(near_.size());
    for (size_t i = 0; i < block.size(); ++i)
      if (away_[i] <= farthest) near_.push_back({away_[i] - corner, {block[i].part, &block[i].solid}});
    std::ranges::sort(near_.begin() + cells_[cell], near_.end(), {}, &Near::least);
    near_.push_back({});
  }

  const std::vector<Candidate>& Within(std::vector<std::vector<Candidate>>& all, int count,
                                       const std::vector<Candidate>& around, int x, int y, int z) const {
    std::vector<Candidate>& own = all[size_t((z * count + y) * count + x)];
    if (!own.empty()) return own;
    const float side = 2 * kReach / float(count), corner = Corner(side);
    const Vector3 middle = Middle(side, x, y, z);
    const float farthest = Measure(around, middle) + 2 * corner;
    for (size_t i = 0; i < around.size(); ++i)
      if (away_[i] <= farthest) own.push_back({around[i].part, around[i].solid.Near(middle, corner)});
    return own;
  }

  // How far each one is away, and the nearest.
  float Measure(const std::vector<Candidate>& candidates, const Vector3& from) const {
    away_.clear();
    for (const Candidate& one : candidates) away_.push_back(one.solid(from));
    return away_.empty() ? 0 : *std::ranges::min_element(away_);
  }

  std::vector<Candidate> parts_;
  mutable std::vector<float> away_;
  mutable std::vector<std::vector<Candidate>> regions_;
  mutable std::vector<std::vector<Candidate>> blocks_;  // none before anybody asks
  mutable std::vector<uint32_t> cells_;  // where their parts begin, the nearest first; 0 before anybody asks
  mutable std::vector<Near> near_ = std::vector<Near>(1);  // a part behind all others ends those of a cell
};

const Vector3 kShadow{0.07f, 0.015f, 0.01f};  // laid over other pictures

class Photographer {
 public:
  Photographer(const Model& model, const Pose& pose) : space_(model), below_(model, true), pose_(pose) {
    float turn = engine::Radians(pose.turn), pitch = engine::Radians(pose.pitch),
          lean = engine::Radians(pose.lean);
    Vector3 right{std::cos(turn), 0, -std::sin(turn)},
        up{-std::sin(turn) * std::sin(pitch), std::cos(pitch), -std::cos(turn) * std::sin(pitch)};
    eye_ = {std::sin(turn) * std::cos(pitch), std::sin(pitch), std::cos(turn) * std::cos(pitch)};
    right_ = right * std::cos(lean) + up * std::sin(lean);
    up_ = up * std::cos(lean) - right * std::sin(lean);
    // A leaning thing does not take the sun along.
    float side = engine::Radians(pose.light.aside), height = engine::Radians(pose.light.height);
    auto InPicture = [&](const Vector3& v) {
      return right_ * v.x + up_ * (v.y * std::cos(pitch) - v.z * std::sin(pitch)) +
             eye_ * (v.y * std::sin(pitch) + v.z * std::cos(pitch));
    };
    sun_ =
        InPicture({-std::sin(side) * std::cos(height), std::sin(height), std::cos(side) * std::cos(height)});
    top_ = InPicture({0, 1, 0});
    above_ = Straight(top_ - sun_ * top_.Dot(sun_));
    aside_ = above_.Cross(sun_);
    behind_ = Straight(right_ * std::copysign(0.8f, pose.rim) + top_ * 0.35f - eye_ * 0.5f);
  }

  // One look for each pixel, and several where neighbours differ.
  void Take(engine::Image& image) {
    view_ = pose_.view.width > 0 ? pose_.view : All();
    clear_.assign(size_t(pose_.width / kTile + 1) * size_t(pose_.height / kTile + 1), -1);
    const int width = image.width, height = image.height;
    std::vector<Seen> all(size_t(width * height));
    auto AroundPixel = [&](int x, int y) {
      Around around;
      for (int i = 0; i < 9; ++i) {
        const int right = std::clamp(x + i % 3 - 1, 0, width - 1),
                  down = std::clamp(y + i / 3 - 1, 0, height - 1);
        around[size_t(i)] = &all[size_t(down * width + right)];
      }
      return around;
    };
    // Every other one of every other row first: those between them often find there what light reaches them.
    for (const bool isBetween : {false, true})
      for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
          if ((x % 2 || y % 2) == isBetween) {
            const float right = float(x) + 0.5f, down = float(y) + 0.5f;
            all[size_t(y * width + x)] = Look(right, down, Clear(right, down), AroundPixel(x, y));
          }
    for (int i = 0; i < width * height; ++i) {
      const int x = i % width, y = i / width;
      Light light = all[size_t(i)].light;
      const Around around = AroundPixel(x, y);
      if (std::ranges::any_of(around, [&](const Seen* seen) { return light.Differs(seen->light); }))
        light = LookOften(x, y, light, around);
      uint8_t* pixel = image.At(x, y);
      // Half as many tones look the same and need a fifth less room.
      auto Byte = [&](float value) {
        return light.share > 0
                   ? uint8_t(std::min(2 * std::lround(std::sqrt(value / light.share) * 127.5f), 255l))
                   : uint8_t(0);
      };
      pixel[0] = Byte(light.color.x);
      pixel[1] = Byte(light.color.y);
      pixel[2] = Byte(light.color.z);
      pixel[3] = uint8_t(std::lround(light.share * 255));
    }
  }

 private:
  struct Light {
    Vector3 color;  // as far as it reaches into the pixel
    float share = 0;

    bool Differs(const Light& o) const {
      Vector3 d = color - o.color;
      return std::abs(d.x) + std::abs(d.y) + std::abs(d.z) + std::abs(share - o.share) > 0.12f;
    }
  };

  // How much of the sky and of the sun reaches a place.
  struct Reach {
    float open = 1, shadow = 1;
  };

  struct Seen {
    Light light;
    const Model::Part* part = nullptr;
    float way = 0;
    Vector3 at, normal;
    Reach reach = {};
  };
  using Around = std::array<const Seen*, 9>;  // a pixel and its neighbours

  Vector3 Start(Vector2 at) const { return right_ * at.x + up_ * at.y + eye_ * (1.7f * kReach); }

  Vector3 StartAt(float x, float y) const {  // in pixels
    return Start(view_.Min() + Vector2{x / float(pose_.width), 1 - y / float(pose_.height)} * view_.Size());
  }

  // As far as nothing is seen by any pixel of the tile.
  float Clear(float x, float y) const {
    const int column = int(x) / kTile, row = int(y) / kTile;
    float& way = clear_[size_t(row * (pose_.width / kTile + 1) + column)];
    if (way < 0)
      way = space_.Clear(
          StartAt((float(column) + 0.5f) * kTile, (float(row) + 0.5f) * kTile), -eye_,
          0.71f * kTile * std::max(view_.width / float(pose_.width), view_.height / float(pose_.height)));
    return way;
  }

  // Nothing is in the way before "clear".
  Seen Look(float x, float y, float clear, const Around& around) const {
    Found found;
    const Vector3 from = StartAt(x, y);
    const auto way = space_.Hit(from, -eye_, found, clear);
    if (!way) return {};
    Seen seen{.part = found.part, .way = *way, .at = from - eye_ * *way};
    seen.normal = Normal(seen.at, *found.solid);
    if (found.part->below) {
      seen.light = OnBelow(seen);
      return seen;
    }
    const std::optional<Reach> known = Known(seen, around);
    seen.reach = known ? *known : Find(seen);
    seen.light = {Shade(seen), 1};
    return seen;
  }

  float Pixel() const { return view_.width / float(pose_.width); }

  // Where to look from between these pixels.
  float Before(const Around& around) const {
    float least = 4 * kReach;
    for (const Seen* seen : around)
      if (seen->part) least = std::min(least, seen->way);
    return std::max(least - 3 * Pixel(), 0.f);
  }

  // What reaches the same surface on all sides of it, where that changes little.
  std::optional<Reach> Known(const Seen& seen, const Around& around) const {
    constexpr float near = 0.04f, little = 0.2f;
    Reach least, most{0, 0}, sum{0, 0};
    Vector3 aside;
    float weights = 0;
    for (const Seen* other : around) {
      const Vector3 gap = other->at - seen.at;
      const float away = gap.Dot(gap);
      if (other->part != seen.part || away > near * near || other->normal.Dot(seen.normal) < 0.96f) continue;
      const auto [open, shadow] = other->reach;
      least = {std::min(least.open, open), std::min(least.shadow, shadow)};
      most = {std::max(most.open, open), std::max(most.shadow, shadow)};
      const float weight = 1 / (away + 1e-6f);
      sum = {sum.open + open * weight, sum.shadow + shadow * weight};
      aside += gap * weight;
      weights += weight;
    }
    if (aside.Length() >= 0.5f * Pixel() * weights || most.open - least.open > little ||
        most.shadow - least.shadow > little)
      return {};
    return Reach{sum.open / weights, sum.shadow / weights};
  }

  // Shadows on the pictures below, and what is drawn there.
  Light OnBelow(Seen& seen) const {
    const Vector3 &p = seen.at, &n = seen.normal;
    float drawn = 0;
    for (const Model::Paint& paint : seen.part->paints)
      if (p.z > 0) drawn = std::max(drawn, Rise(0, -paint.soft, paint.figure(p)));
    const Vector3 start = p + n * 0.004f;
    auto Bright = [&](const Space& space) {
      return 0.05f + 0.55f * Openness(p, n, space) +
             0.68f * std::max(n.Dot(sun_), 0.f) * Shadow(start, space);
    };
    float shadow = std::clamp(1 - std::sqrt(Bright(space_) / Bright(below_)), 0.f, 0.6f) * (1 - drawn);
    if (drawn > 0) seen.reach = Find(seen);
    return {(drawn > 0 ? Shade(seen) * drawn : Vector3()) + kShadow * shadow, drawn + shadow};
  }

  // At its corners first: where they are like its middle, no edge passes through the pixel.
  Light LookOften(int x, int y, const Light& middle, const Around& around) const {
    constexpr float far = 1 / 3.f;
    Light sum = middle;
    float count = 1;
    bool isEdge = false;
    const float clear = Before(around);
    auto Add = [&](float right, float down) {
      const Light light = Look(float(x) + 0.5f + right, float(y) + 0.5f + down, clear, around).light;
      isEdge = isEdge || light.Differs(middle);
      sum = {sum.color + light.color, sum.share + light.share};
      ++count;
    };
    for (float side : {-far, far}) Add(side, -far), Add(side, far);
    if (isEdge)
      for (float side : {-far, far}) Add(side, 0), Add(0, side);
    return {sum.color / count, sum.share / count};
  }

  // A square that the thing fills, but for a little room.
  engine::Rect All() const {
    constexpr int steps = 150;
    constexpr float reach = 1.5f * kReach, step = 2 * reach / steps;
    Vector2 least{9, 9}, most{-9, -9};
    auto Widen = [&](int column, int row) {
      const Vector2 at{float(column) * step - reach, float(row) * step - reach};
      Found found;
      if (!space_.Hit(Start(at), -eye_, found)) return false;
      least = {std::min(least.x, at.x), std::min(least.y, at.y)};
      most = {std::max(most.x, at.x), std::max(most.y, at.y)};
      return true;
    };
    // From both sides as far as the thing; what lies between them is of no account.
    for (int row = 0; row < steps; ++row) {
      int left = 0, right = steps - 1;
      while (left < steps && !Widen(left, row)) ++left;
      while (right > left && !Widen(right, row)) --right;
    }
    if (most.x < least.x) throw std::runtime_error("there is nothing to photograph");
    float side = (std::max(most.x - least.x, most.y - least.y) + step) * 1.06f;
    Vector2 corner = (least + most) / 2 - Vector2{side, side} / 2;
    return {corner.x, corner.y, side, side};
  }

  Vector3 Normal(const Vector3& p, const Solid& solid) const {
    constexpr float e = 0.002f;
    Vector3 sum;
    for (const Vector3& k : {Vector3{1, -1, -1}, {-1, -1, 1}, {-1, 1, -1}, {1, 1, 1}})
      sum += k * solid(p + k * e);
    return Straight(sum);
  }

  float Shadow(const Vector3& p, const Space& space) const {
    float light = 1, way = 0.03f;
    while (way < 2.4f) {
      if (Space::Outside(p + sun_ * way) > 0) break;
      float away = space.Away(p + sun_ * way, std::max(0.12f * way, kCell));
      light = std::min(light, 0.5f + 0.5f * away / (0.12f * way));
      if (light < 0.02f) break;
      way += std::clamp(away, std::max(0.03f, 0.05f * way), 0.4f);
    }
    light = Clamp(light);
    return light * light * (3 - 2 * light);
  }

  // How much of the sky a point sees; corners are dark.
  float Openness(const Vector3& p, const Vector3& n, const Space& space) const {
    float closed = 0, weight = 1;
    for (float way : {0.04f, 0.1f, 0.2f, 0.34f, 0.52f}) {
      closed += std::max(way - space.Away(p + n * way, way), 0.f) * weight / way;
      weight *= 0.72f;
    }
    return std::clamp(1 - closed * 0.42f, 0.2f, 1.f);  // never black
  }

  // What shiny things reflect: sky and ground …
  Vector3 Land(const Vector3& direction) const {
    return Mix(pose_.light.ground, pose_.light.sky * 1.45f, Rise(-0.4f, 0.5f, direction.Dot(top_)));
  }
  // … metal a whole workshop: its warm floor, a dark band, and a bright ceiling …
  static float Hall(float up) {
    constexpr Vector2 tones[] = {{-1, 0.95f},   {-0.6f, 1},   {-0.3f, 0.4f}, {-0.08f, 0.72f},
                                 {0.24f, 1.2f}, {0.5f, 1.9f}, {0.75f, 1.3f}, {1, 1.05f}};
    size_t i = 1;
    while (i + 1 < std::size(tones) && tones[i].x < up) ++i;
    return tones[i - 1].y + (tones[i].y - tones[i - 1].y) * Rise(tones[i - 1].x, tones[i].x, up);
  }
  // … and a window with four panes, where the sun stands.
  float Window(const Vector3& direction) const {
    if (direction.Dot(sun_) <= 0) return 0;
    float x = std::abs(direction.Dot(aside_)), y = std::abs(direction.Dot(above_));
    constexpr float soft = 0.05f;
    return Rise(0.27f + soft, 0.27f, x) * Rise(0.3f + soft, 0.3f, y) * Rise(0.015f, 0.015f + soft, x) *
           Rise(0.015f, 0.015f + soft, y);
  }

  // Paint only shows that there is one.
  float Gloss(const Vector3& n) const {
    const float straight = std::max(n.Dot(Straight(sun_ + eye_)), 0.f);
    return 0.3f * std::pow(straight, 14.f) + 0.7f * Rise(0.965f, 1, straight);
  }

  // Hair lies in strands, which run down from the crown and a little aside.
  static Vector3 Combed(const Vector3& p, const Vector3& n) {
    const float angle = std::atan2(p.x, p.z + 0.12f), away = std::hypot(p.x, p.z + 0.12f),
                strand = std::sin(13 * angle + 2.2f * std::sin(3 * p.y + 2 * angle)) +
                         0.5f * std::sin(31 * angle + 4 * p.y);
    return Straight(n + Vector3{std::cos(angle), 0, -std::sin(angle)} *
                            (0.14f * strand * Rise(0.1f, 0.45f, away)));
  }

  // The band of light across them.
  float Sheen(const Vector3& p, const Vector3& n) const {
    const Vector3 around{p.z + 0.12f, 0, -p.x}, strand = Straight(n.Cross(around)),
                                                half = Straight(sun_ + eye_);
    const float along = strand.Dot(half);
    return std::pow(std::max(1 - along * along, 0.f), 9.f) * Rise(0, 0.5f, n.Dot(half));
  }

  static Vector3 ColorAt(const Vector3& p, const Model::Part& part) {
    Vector3 color = Squared(part.color);
    for (const Model::Paint& paint : part.paints)
      if (p.z > 0) color = Mix(color, Squared(paint.color), Rise(0, -paint.soft, paint.figure(p)));
    return color;
  }

  // Warm light that comes from behind and only reaches edges.
  Vector3 Rim(const Seen& seen) const {
    const Vector3 &p = seen.at, &n = seen.normal;
    const Model::Part& part = *seen.part;
    const float edge = Rise(0.35f, 0.95f, 1 - n.Dot(eye_)) * Rise(0, 0.6f, n.Dot(behind_));
    if (edge == 0 || part.finish == Finish::Glow) return {};
    constexpr float reach = 0.3f;  // locks of hair stand in each other's way
    const float free = Rise(0.06f, 0.2f, space_.Away(p + behind_ * reach, reach));
    return (Squared(part.color) * 0.9f + Vector3{0.36f, 0.26f, 0.14f}) *
           (edge * free * std::abs(pose_.rim) * seen.reach.open);
  }

  // Hair catches light with its strands.
  static Vector3 Facing(const Seen& seen) {
    return seen.part->finish == Finish::Combed ? Combed(seen.at - seen.part->middle, seen.normal)
                                               : seen.normal;
  }

  Reach Find(const Seen& seen) const {
    const Vector3 n = Facing(seen);
    const bool isLit = n.Dot(sun_) > 0 || seen.part->finish == Finish::Skin;
    return {Openness(seen.at, n, space_), isLit ? Shadow(seen.at + n * 0.004f, space_) : 0};
  }

  Vector3 Shade(const Seen& seen) const {
    Vector3 light = Lit(seen);
    if (pose_.rim != 0) light += Rim(seen);
    return {Clamp(light.x), Clamp(light.y), Clamp(light.z)};
  }

  Vector3 Lit(const Seen& seen) const {
    const Model::Part& part = *seen.part;
    const Vector3 &p = seen.at, color = ColorAt(p, part), n = Facing(seen);
    const float facing = std::max(n.Dot(eye_), 0.f), away = 1 - facing, rim = away * away * away;
    const auto [open, shadow] = seen.reach;
    const float toSun = n.Dot(sun_), sunny = std::max(toSun, 0.f) * shadow;
    // Light that reaches a corner has been thrown about by the thing itself and has its colour.
    auto Tinted = [&](float own) { return std::pow(open, 1 + 0.9f * (1 - own) - 0.5f * own); };
    const Vector3 tinted{Tinted(color.x), Tinted(color.y), Tinted(color.z)};
    const Vector3 sky =
        Mix(pose_.light.ground, pose_.light.sky, n.Dot(top_) * 0.5f + 0.5f) * (1 + rim * 0.35f);
    const Vector3 mirrored = n * (2 * n.Dot(eye_)) - eye_, land = Land(mirrored) * open;
    const Vector3 white{1, 0.98f, 0.94f}, window = white * (Window(mirrored) * open);

    Vector3 light = color * (sky * tinted + pose_.light.sun * sunny);
    switch (part.finish) {
      case Finish::Matte:
        return light + pose_.light.sky * (rim * 0.12f * open);
      case Finish::Combed:
        return light + pose_.light.sky * (rim * 0.12f * open) +
               (color * 0.55f + Vector3{0.03f, 0.022f, 0.014f}) * (Sheen(p - part.middle, n) * shadow * open);
      case Finish::Skin: {
        // Light comes out again a little further on, red the furthest.
        auto Beyond = [&](float far) {
          return std::max((toSun + far) / (1 + far), 0.f) * (0.25f * far + (1 - 0.25f * far) * shadow);
        };
        const float shine = std::pow(std::max(n.Dot(Straight(sun_ + eye_)), 0.f), 7.f) * shadow;
        return color * (sky * tinted * 1.08f +
                        pose_.light.sun * Vector3{Beyond(0.7f), Beyond(0.4f), Beyond(0.3f)}) +
               pose_.light.sky * (rim * 0.14f * open) + Vector3{0.024f, 0.019f, 0.015f} * shine;
      }
      case Finish::Eye:
        // Bright behind glasses and below a fringe too.
        return (light + color * pose_.light.sun * (0.7f * (std::max(toSun, 0.f) - sunny))) * 1.05f +
               land * (0.02f + 0.25f * rim) + window * 0.3f;
      case Finish::Enamel:
        return light * 1.05f + land * (0.02f + 0.25f * rim) + white * (0.27f * Gloss(n) * open * shadow);
      case Finish::Metal: {
        // Flat faces show some of it too, as if they were a little bent.
        const float hall = Hall(mirrored.Dot(top_) + 0.2f * p.Dot(top_ - right_)) * (0.4f + 0.6f * open);
        const Vector3 deep = color * Mix(Vector3::One(), color * color, std::clamp(1.2f - hall, 0.f, 1.f));
        return light * 0.34f + deep * (0.8f * std::min(hall, 1.1f)) +
               white * (0.62f * std::max(hall - 1.1f, 0.f) * open) + window * 0.5f;
      }
      case Finish::Glass: {
        // The sun goes through and lights the far side from within.
        float through = Clamp(0.45f - 0.75f * n.Dot(sun_));
        return light * 0.85f + Vector3{part.color.r, part.color.g, part.color.b} * (through * 0.75f) +
               land * (0.05f + 0.45f * rim) + window * 0.75f;
      }
      case Finish::Glow:
        return color * (0.75f + 0.35f * facing);
    }
    return light;
  }

  Space space_, below_;
  Pose pose_;
  engine::Rect view_;
  static constexpr int kTile = 8;
  mutable std::vector<float> clear_;  // of each tile; less than 0 before anybody asks
  Vector3 right_, up_, eye_, sun_, top_, aside_, above_, behind_;
};

}  // namespace

engine::Image Photograph(const Model& model, const Pose& pose) {
  engine::Image image(pose.width, pose.height);
  Photographer(model, pose).Take(image);
  return image;
}

}  // namespace content::clay
