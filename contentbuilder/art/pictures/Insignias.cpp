/*
 * Draws a badge: a base in one shape and colour with a thing in relief on it. DrawInsignia looks
 * the names up and lets the base's function add its parts to the model; it returns the Room it
 * leaves for the emblem. AddRelief then builds the thing as a model of its own, measures it with
 * Silhouette and adds a copy for each place in the group, scaled to that room. Shapes are
 * functions from a point to a distance, below zero inside, and helpers such as Edging and Wreath
 * wrap one function in another.
 */
#include "contentbuilder/art/pictures/Insignias.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <map>
#include <stdexcept>

#include "contentbuilder/art/clay/Common.h"

namespace content::pictures {

using namespace clay;

namespace {

struct Tone {
  const char *color, *dark, *trim;  // which goes with both

  // Compared as text, since equal literals need not share an address. The tone called gold has a
  // coral trim and so gets enamel.
  Finish TrimFinish() const { return trim == std::string_view(kGold) ? Metal : Enamel; }
};
// Filled at start-up, like the other maps here, so DrawInsignia must not run while statics of
// other files are still being built.
const std::map<std::string, Tone> kTones = {
    {"teal", {kTeal, "#16877C", kGold}},      {"coral", {kCoral, "#E24F41", kPaper}},
    {"gold", {"#FFC631", "#F0A51C", kCoral}}, {"purple", {kPurple, "#7C4DBB", kGold}},
    {"blue", {kBlue, "#1E7AC6", kPaper}},     {"green", {kLeaf, "#549A32", kPaper}},
    {"night", {"#43628C", "#31496C", kGold}}, {"rose", {"#FF9DB6", "#EF7898", kPaper}},
    {"cream", {"#FFF1DA", "#F0D6AC", kTeal}}, {"red", {"#E2463F", "#BE2D28", kGold}}};

struct Room {  // for the emblem
  Vector2 middle;
  float radius = 0.9f;
};

// A figure that is looked up instead of worked out anew each time.
class Table {
 public:
  // Points lie on both edges, so there is one gap fewer than points: 128 of them are 3.4 / 127 =
  // 0.027 apart. At least two are needed. All start at 9, far outside.
  explicit Table(int cells)
      : cells_(cells), cell_(2 * kEdge / float(cells - 1)), away_(size_t(cells * cells), 9.f) {}

  Vector2 Place(int i) const {
    return Vector2{float(i % cells_), float(i / cells_)} * cell_ - Vector2{kEdge, kEdge};
  }
  float& operator[](int i) { return away_[size_t(i)]; }
  int Size() const { return cells_ * cells_; }
  float Cell() const { return cell_; }

  // The lambda keeps its own copy, so the figure can outlive the table. Depth is ignored.
  Solid Figure() const {
    return [table = *this](const Vector3& p) { return table.At(p.XY()); };
  }

  static constexpr float kEdge = 1.7f;

 private:
  float At(Vector2 p) const {
    // Stopping at cells - 1.01 leaves a next column and row to read: with 128, the last start is
    // 126 and its neighbour 127. A point beyond the table gets the value at its edge.
    const float last = float(cells_) - 1.01f, x = std::clamp((p.x + kEdge) / cell_, 0.f, last),
                y = std::clamp((p.y + kEdge) / cell_, 0.f, last);
    const float* low = &away_[size_t(int(y) * cells_ + int(x))];
    const float *high = low + cells_, right = x - std::floor(x), up = y - std::floor(y);
    const float below = low[0] + (low[1] - low[0]) * right, above = high[0] + (high[1] - high[0]) * right;
    return below + (above - below) * up;
  }

  int cells_;
  float cell_;
  std::vector<float> away_;
};

// This is for flat figures, since it samples them at a single depth. The figure is asked 16384
// times here; afterwards a look costs the same however many corners the outline has.
Solid Tabled(const Solid& figure) {
  Table table(128);
  for (int i = 0; i < table.Size(); ++i) table[i] = figure(Vector3(table.Place(i)));
  return table.Figure();
}

// Along the edge of a figure, from so far inside to so far outside.
Solid Edging(const Solid& figure, float inside, float outside) {
  // With 0.05 and 0.14, middle is 0.045 and half 0.095, so the band is where the figure gives
  // -0.05 to 0.14.
  const float middle = (outside - inside) / 2, half = (outside + inside) / 2;
  return [=](const Vector3& p) { return std::abs(figure(p) - middle) - half; };
}

// What stands at the top, so many times around the middle.
Solid Wreath(const Solid& one, int count) {
  const float step = 6.28319f / float(count);
  return [=](const Vector3& p) {
    const float away = std::hypot(p.x, p.y);
    float angle = std::atan2(p.x, p.y);
    // Folds the angle, counted from the top, into the sector there: with six, 70 degrees become
    // 10. What reaches beyond half a step is cut off at the border. Near it a neighbour can be
    // closer than the one measured, so the distance is understated by a tenth.
    angle -= step * std::round(angle / step);
    return one({away * std::sin(angle), away * std::cos(angle), p.z}) * 0.9f;
  };
}

Solid Stripes(float apart, float half, bool upright) {
  return [=](const Vector3& p) {
    const float at = (upright ? p.x : p.y) / apart;
    return std::abs(at - std::round(at)) * apart - half;
  };
}

// A face that rises a little towards its middle.
Solid Domed(const Solid& figure) {
  return Meet(Plate(figure, 0.24f, 0.04f), Ball({0, 0, -4.76f}, 5), 0.02f);
}

// ---- Each base is built in its own way, of its own material

// Enamel in two tones within a thick frame.
Room Shield(Model& m, const Tone& tone) {
  std::vector<Vector2> edge{{0.92f, 0.86f}, {0, 1.06f}, {-0.92f, 0.86f}};
  // Half an ellipse in 20 steps of 9 degrees, from the left side past the tip at -1.08 to the
  // right, going round the same way as the three points at the top.
  for (int i = 0; i <= 20; ++i) {
    const float angle = float(i) * 0.15708f;
    edge.push_back({-0.92f * std::cos(angle), 0.06f - 1.14f * std::sin(angle)});
  }
  const Solid figure = Tabled(Outline(edge, 0.04f));
  m.Add(tone.color, Enamel, Domed(figure));
  m.Draw(tone.dark, Field({1, 0}, {1, 2}), 0.01f);
  m.Add(tone.trim, tone.TrimFinish(), Plate(Edging(figure, 0.05f, 0.14f), 0.27f, 0.08f));
  return {{0, 0.04f}, 0.92f};
}

// Chevrons amid a laurel wreath.
Room Crest(Model& m, const Tone& tone) {
  const Solid figure = Tabled(Outline({{0.84f, 0.94f},
                                       {0.42f, 0.8f},
                                       {0, 1.06f},
                                       {-0.42f, 0.8f},
                                       {-0.84f, 0.94f},
                                       {-0.84f, -0.3f},
                                       {-0.56f, -0.78f},
                                       {0, -1.1f},
                                       {0.56f, -0.78f},
                                       {0.84f, -0.3f}},
                                      0.06f));
  m.Add(tone.color, Enamel, Domed(figure));
  m.Draw(
      tone.dark,
      [](const Vector3& p) {
        // The value is the same along lines that rise by 0.8 to both sides. 0.48 is 0.62 / sqrt(1
        // + 0.8 * 0.8), which turns it into distance across the slant, so chevrons are 0.24 wide.
        const float at = (p.y - std::abs(p.x) * 0.8f) / 0.62f;
        return std::abs(at - std::round(at)) * 0.48f - 0.12f;
      },
      0.01f);
  m.Add(tone.trim, tone.TrimFinish(), Plate(Edging(figure, 0.04f, 0.1f), 0.27f, 0.06f));
  Solid leaves;
  for (int i = 0; i < 5; ++i) {
    const float angle = -0.55f + 0.36f * float(i);
    const Vector3 at{1.08f * std::cos(angle), 1.08f * std::sin(angle) - 0.06f, 0};
    // 57.3 turns radians into degrees. Each leaf turns around its own middle: along the circle,
    // less 24 degrees so that it leans out of it.
    const Solid leaf = Turned(Egg(at, {0.14f, 0.3f, 0.1f}), {0, 0, 57.3f * angle - 24}, at);
    leaves = leaves ? Join(leaves, leaf) : leaf;
  }
  m.Add(kLeaf, Enamel, Mirrored(leaves));
  return {{0, 0.02f}, 0.86f};
}

// A dish with a rope around it.
Room Round(Model& m, const Tone& tone) {
  m.Add(tone.color, Enamel, Domed(Circle({}, 1)));
  m.Draw(tone.dark, Edging(Circle({}, 0.86f), 0.035f, 0.035f), 0.01f);
  m.Add(tone.trim, tone.TrimFinish(), [](const Vector3& p) {
    const float out = std::hypot(p.x, p.y) - 1.02f, up = p.z - 0.08f, away = std::hypot(out, up) - 0.155f;
    if (away > 0.1f) return away;
    // Grooves are up to 0.06 deep. 18 and 3 must be whole numbers, or the strands would not meet
    // where an angle jumps from pi to -pi. The 0.7 allows for their steep sides.
    return (away + 0.03f - 0.03f * std::cos(18 * std::atan2(p.x, p.y) + 3 * std::atan2(out, up))) * 0.7f;
  });
  return {{}, 0.9f};
}

// Facets within a frame of steel, with a bolt at each corner.
Room Hexagon(Model& m, const Tone& tone) {
  std::vector<Vector2> edge;
  for (int i = 0; i < 6; ++i)
    edge.push_back(Vector2{std::sin(float(i) * 1.0472f), std::cos(float(i) * 1.0472f)} * 1.08f);
  const Solid figure = Tabled(Outline(edge, 0.06f));
  m.Add(tone.color, Enamel, Domed(figure));
  // 1.155 / 2 is the tangent of 30 degrees, so the wedge is 60 degrees wide, and three of them
  // darken every other facet.
  m.Draw(tone.dark, Wreath(Outline({{0, 0}, {-1.155f, 2}, {1.155f, 2}}), 3), 0.01f);
  m.Add(kSteel, Metal, Plate(Edging(figure, 0.07f, 0.12f), 0.25f, 0.05f));
  m.Add(kGold, Metal, Wreath(Egg({0, 1.07f, 0.24f}, {0.11f, 0.11f, 0.1f}), 6));
  return {{}, 0.9f};
}

// Boards below a roof.
Room Home(Model& m, const Tone& tone) {
  m.Add(tone.dark, Enamel, Box({0.6f, 0.8f, -0.04f}, {0.15f, 0.34f, 0.13f}, 0.04f));
  m.Add(tone.color, Enamel,
        Plate(Tabled(Outline({{0.9f, -1.02f}, {0.9f, 0.2f}, {0, 1}, {-0.9f, 0.2f}, {-0.9f, -1.02f}}, 0.05f)),
              0.2f, 0.04f));
  m.Draw(tone.dark, Stripes(0.34f, 0.025f, false), 0.01f);
  m.Add(tone.trim, Enamel,
        Plate(Tabled(Stroke({{-1.13f, 0.1f}, {0, 1.08f}, {1.13f, 0.1f}}, 0.15f)), 0.3f, 0.07f));
  return {{0, -0.24f}, 0.84f};
}

// Cloth that hangs from a rod.
Room Banner(Model& m, const Tone& tone) {
  const Solid figure = Tabled(
                  Outline({{-0.9f, 1}, {0.9f, 1}, {0.9f, -1.16f}, {0, -0.84f}, {-0.9f, -1.16f}}, 0.04f)),
              cloth = Plate(figure, 0.1f, 0.05f);
  m.Add(tone.color, Matte, [=](const Vector3& p) {
    // Waves grow downwards: 0.035 high at the rod, 0.095 at the lowest tips. On a slanting surface
    // the measured distance is too long, hence the 0.8.
    return cloth({p.x, p.y, p.z - 0.06f - 0.07f * std::cos(7 * p.x) * (0.9f - 0.4f * p.y)}) * 0.8f;
  });
  m.Draw(tone.trim, Stroke({{-1.2f, -1.07f}, {0, -0.64f}, {1.2f, -1.07f}}, 0.08f), 0.01f);
  m.Add(kWood, Matte, Rod({-1.06f, 1.02f, 0.1f}, {1.06f, 1.02f, 0.1f}, 0.11f));
  m.Add(kGold, Metal, Mirrored(Ball({1.08f, 1.02f, 0.1f}, 0.17f)));
  return {{0, 0.08f}, 0.88f};
}

// Of metal, around a dish.
Room Gear(Model& m, const Tone& tone) {
  Solid edge = Circle({}, 0.98f);
  for (int i = 0; i < 9; ++i)
    edge = Join(edge, Turned(Field({0, 0.98f}, {0.2f, 0.19f}, 0.06f), {0, 0, 40 * float(i)}), 0.04f);
  const bool isGolden = tone.TrimFinish() == Metal;
  m.Add(isGolden ? kGold : kSteel, Metal, Plate(Tabled(edge), 0.18f, 0.06f));
  m.Add(tone.dark, Enamel, Disc({0, 0, 0.1f}, 0.87f, 0.12f));
  m.Add(tone.color, Enamel, Disc({0, 0, 0.1f}, 0.78f, 0.15f));
  return {{}, 0.86f};
}

Room Blossom(Model& m, const Tone& tone) {
  m.Add(tone.color, Enamel, Wreath(Egg({0, 0.78f, 0}, {0.37f, 0.4f, 0.2f}), 8));
  m.Add(tone.trim, tone.TrimFinish(), Disc({0, 0, 0.1f}, 0.84f, 0.14f, 0.06f));
  m.Add(tone.dark, Enamel, Disc({0, 0, 0.1f}, 0.75f, 0.16f));
  return {{}, 0.86f};
}

// Four tiles within a frame.
Room Diamond(Model& m, const Tone& tone) {
  std::vector<Vector2> edge;
  for (int i = 0; i < 48; ++i) {
    const float x = std::cos(float(i) * 0.1309f), y = std::sin(float(i) * 0.1309f);
    // 0.769 is 1 / 1.3, so the edge is where the powers of 1.3 of both sides add up to that of
    // 1.14. It lies 1.14 out at the corners and 0.95 on the diagonals, where straight sides would
    // give 0.81.
    edge.push_back(Vector2{x, y} *
                   (1.14f / std::pow(std::pow(std::abs(x), 1.3f) + std::pow(std::abs(y), 1.3f), 0.769f)));
  }
  const Solid figure = Tabled(Outline(edge, 0.03f));
  m.Add(tone.color, Enamel, Domed(figure));
  // Below zero where x and y differ in sign, so the tiles at the top left and bottom right are
  // dark.
  m.Draw(
      tone.dark,
      [](const Vector3& p) { return std::copysign(std::min(std::abs(p.x), std::abs(p.y)), p.x * p.y); },
      0.01f);
  m.Add(tone.trim, tone.TrimFinish(), Plate(Edging(figure, 0.05f, 0.11f), 0.26f, 0.07f));
  m.Add(kGold, Metal, Wreath(Ball({0, 1.16f, 0.1f}, 0.19f), 4));
  return {{}, 0.86f};
}

// A door in a wall of stones.
Room Arch(Model& m, const Tone& tone) {
  const Solid figure = Tabled(Join(Circle({0, 0.18f}, 0.88f), Field({0, -0.44f}, {0.88f, 0.62f})));
  m.Add(tone.color, Enamel, Plate(figure, 0.16f));
  m.Draw(tone.dark, Stripes(0.42f, 0.025f, true), 0.01f);
  m.Add("#F6E6CB", Matte, Plate(Edging(figure, 0.03f, 0.22f), 0.25f, 0.06f));
  m.Draw(
      "#C9A87C",
      [](const Vector3& p) {
        // Joints are a 16th of a turn apart around the arch and 0.42 apart down the walls. Both
        // counts are 0 at a height of 0.18, so the two patterns meet in a joint.
        const float up = p.y - 0.18f, at = up > 0 ? std::atan2(up, std::abs(p.x)) / 0.3927f : up / 0.42f;
        return std::abs(at - std::round(at)) * 0.42f - 0.022f;
      },
      0.01f);
  return {{0, -0.02f}, 0.84f};
}

// A rosette, as winners get it.
Room Sun(Model& m, const Tone& tone) {
  const Solid tail =
      Turned(Outline({{-0.24f, 0}, {0.24f, 0}, {0.24f, -1.42f}, {0, -1.26f}, {-0.24f, -1.42f}}), {0, 0, 24});
  m.Add(tone.dark, Matte, Plate(Tabled(Mirrored(tail)), 0.07f, 0.04f, -0.1f));
  m.Add(tone.color, Matte, Wreath(Egg({0, 0.84f, 0}, {0.17f, 0.34f, 0.2f}), 20));
  m.Add(tone.trim, tone.TrimFinish(), Disc({0, 0, 0.1f}, 0.86f, 0.15f, 0.06f));
  m.Add(kPaper, Enamel, Disc({0, 0, 0.1f}, 0.76f, 0.17f));
  return {{}, 0.86f};
}

// A cushion with a seam.
Room Heart(Model& m, const Tone& tone) {
  std::vector<Vector2> edge;
  for (int i = 0; i < 80; ++i) {
    const float t = float(i) * 0.07854f, side = std::sin(t);
    edge.push_back(Vector2{16 * side * side * side, 13 * std::cos(t) - 5 * std::cos(2 * t) -
                                                        2 * std::cos(3 * t) - std::cos(4 * t) + 2.5f} *
                   0.068f);
  }
  const Solid figure = Tabled(Outline(edge, 0.06f));
  m.Add(tone.trim, tone.TrimFinish(), Plate(Grown(figure, 0.13f), 0.12f, 0.1f));
  m.Add(tone.color, Matte, Plate(figure, 0.26f, 0.2f));
  m.Draw(
      tone.trim,
      [=](const Vector3& p) {
        return std::max(std::abs(figure(p) + 0.15f) - 0.022f, 0.04f * std::cos(40 * std::atan2(p.x, p.y)));
      },
      0.01f);
  return {{0, 0.16f}, 0.84f};
}

const std::map<std::string, Room (*)(Model&, const Tone&)> kBases = {
    {"shield", Shield},   {"crest", Crest},   {"round", Round}, {"hexagon", Hexagon},
    {"house", Home},      {"banner", Banner}, {"gear", Gear},   {"blossom", Blossom},
    {"diamond", Diamond}, {"arch", Arch},     {"sun", Sun},     {"heart", Heart}};

// Where emblems lie within their room, and how large they are.
struct Copy {
  // Here x and y are shares of the room's radius, as is size, but z is in units of the model.
  Vector3 at = {};
  float size = 1;
  bool isMirrored = false;
};
const std::map<std::string, std::vector<Copy>> kGroups = {
    {"", {{}}},
    {"crossed", {{.at = {0, 0, -0.05f}, .isMirrored = true}, {.at = {0, 0, 0.08f}}}},
    {"three", {{{0, 0.42f, 0}, 0.66f}, {{-0.46f, -0.3f, 0.08f}, 0.62f}, {{0.46f, -0.3f, 0.08f}, 0.62f}}},
    {"family", {{{-0.16f, 0.16f, 0}, 0.86f}, {{0.52f, -0.46f, 0.14f}, 0.54f}}}};

// What one sees of a model from the front: its middle, and how far it reaches from there.
struct Silhouette {
  explicit Silhouette(const Model& model) {
    Table outline(48);
    Vector3 least{9, 9, 9}, most{-9, -9, -9};
    // Goes through the model in layers. The outline keeps the least distance over all depths,
    // which gives the shape as seen from the front.
    for (float z = -1.6f; z < 1.6f; z += outline.Cell())
      for (int i = 0; i < outline.Size(); ++i) {
        const Vector3 p(outline.Place(i), z);
        float away = 9;
        for (const Model::Part& part : model.parts) away = std::min(away, part.solid(p));
        outline[i] = std::min(outline[i], away);
        // Without this tolerance of half a cell, a thing thinner than a cell of 0.072 could slip
        // between the points.
        if (away > outline.Cell() / 2) continue;
        least = {std::min(least.x, p.x), std::min(least.y, p.y), std::min(least.z, p.z)};
        most = {std::max(most.x, p.x), std::max(most.y, p.y), std::max(most.z, p.z)};
      }
    middle = (least + most) / 2;
    behind = middle.z - least.z;
    // Area stands for how compact a thing is. A disc of radius 1 ends with a reach of 1.14 and so
    // is drawn smaller; a rod of 2 by 0.2 ends with about 0.88, and its tips go past the room's
    // radius.
    float area = 0;
    for (int i = 0; i < outline.Size(); ++i) {
      if (outline[i] >= outline.Cell() / 2) continue;
      reach = std::max(reach, (outline.Place(i) - middle.XY()).Length());
      area += outline.Cell() * outline.Cell();
    }
    // Slender ones may reach further.
    reach = std::max(0.88f * reach, 1.14f * std::sqrt(area / 3.1416f));
  }

  Vector3 middle;
  float reach = 0.1f, behind = 0;
};

// Things in relief, in their own colours.
void AddRelief(Model& m, const std::string& thing, const Room& room, const std::vector<Copy>& copies) {
  constexpr float front = 0.2f, deep = 0.25f;  // of the base; how far the middle stands out
  Model model;
  Pose pose;
  Things::All().at(thing)(model, pose);
  // The thing's own lean is built into its shape, because DrawInsignia photographs with another
  // pose. Drawings have to turn along, or they would slip on the solid, and all this must precede
  // the measuring.
  for (Model::Part& part : model.parts) {
    part.solid = Turned(part.solid, {0, 0, -pose.lean});
    for (Model::Paint& paint : part.paints) paint.figure = Turned(paint.figure, {0, 0, -pose.lean});
  }
  const Silhouette seen(model);
  for (const Copy& copy : copies) {
    // Deep things are flattened until their middle stands out by 0.25: with size 0.9 and behind
    // 0.5, thick is 0.25 / 0.45 = 0.56. The limit of 0.8 keeps shallow ones from being stretched.
    const float size = copy.size * room.radius / seen.reach,
                thick = std::min(0.8f, deep / (size * seen.behind));
    // By this height the back of the thing rests on the front of the base, before the copy's own z
    // is added.
    const Vector3 at = Vector3(room.middle, front + seen.behind * size * thick) +
                       Vector3{copy.at.x * room.radius, copy.at.y * room.radius, copy.at.z};
    // The order matters: once its middle is at the origin, a thing can be mirrored and scaled in
    // place, and it is moved last.
    auto Put = [&](Solid solid, float flat) {
      solid = Moved(std::move(solid), -seen.middle);
      if (copy.isMirrored)
        solid = Bent(std::move(solid), [](const Vector3& p) { return Vector3{-p.x, p.y, p.z}; });
      return Moved(Scaled(std::move(solid), {size, size, size * flat}), at);
    };
    for (Model::Part part : model.parts) {
      part.solid = Put(part.solid, thick);
      for (Model::Paint& paint : part.paints) paint.figure = Put(paint.figure, 1);
      m.parts.push_back(std::move(part));
    }
  }
}

template <typename Value>
const Value& Find(const std::map<std::string, Value>& all, const std::string& name) {
  // The result refers into the map, so the map has to outlive it, as the static ones here do.
  const auto found = all.find(name);
  if (found == all.end()) throw std::runtime_error("no base, colour or group " + name + " for insignias");
  return found->second;
}

}  // namespace

// The base goes first, since the relief needs the room it returns. A base, colour or group that
// isn't in its map ends the drawing with an exception. The slight turn and pitch let the relief
// show its depth.
engine::Image DrawInsignia(const Insignia& insignia) {
  Model m;
  const Room room = Find(kBases, insignia.base)(m, Find(kTones, insignia.color));
  AddRelief(m, insignia.emblem, room, Find(kGroups, insignia.group));
  return Photograph(m, {.width = 224, .height = 224, .turn = 14, .pitch = 8});
}

}  // namespace content::pictures
