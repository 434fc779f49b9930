/*
 * Models a sign from a base, a colour and an emblem, and photographs it. Shapes are functions that
 * give the distance from a point to their surface, negative inside, so they can be joined, cut,
 * turned and scaled before anything is drawn. A base brings its outline, its darker marks and the
 * room for the emblem. The outline is put into a table first, because rim and plate both ask it
 * again and again. The emblem is a complete model of a thing, which AddRelief measures, shrinks
 * and flattens onto the plate.
 */
#include "contentbuilder/art/Insignias.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <map>
#include <stdexcept>

#include "contentbuilder/art/things/Common.h"

namespace content {
namespace {

struct Base {
  Solid figure, marks;  // its outline, and what is drawn on it in a darker tone
  Vector2 middle;       // of the room for the emblem
  // DrawInsignia gives the emblem a radius of 1.1 times this: 0.84 becomes 0.924.
  float room = 0.8f;
};

// Half an ellipse in 20 steps of 9 degrees, from the upper left through the lowest point at top -
// deep to the upper right.
std::vector<Vector2> Bowl(float half, float top, float deep) {
  std::vector<Vector2> edge;
  for (int i = 0; i <= 20; ++i) {
    const float angle = float(i) * 0.15708f;
    edge.push_back({-half * std::cos(angle), top - deep * std::sin(angle)});
  }
  return edge;
}

Solid Rays(int count) {
  Solid ray = Outline({{0, 0}, {-0.2f, 2}, {0.2f, 2}}), rays = ray;
  for (int i = 1; i < count; ++i) rays = Join(rays, Turned(ray, {0, 0, 360 * float(i) / float(count)}));
  return rays;
}

// The stripes lie evenly around the middle: four of them sit at -1.5, -0.5, 0.5 and 1.5 steps. A
// step of {0.44, 0.44} turns them by 45 degrees.
Solid Stripes(Vector2 step, float half, int count) {  // across their step
  const float turn = std::atan2(step.y, step.x) * 57.29578f;
  Solid stripes;
  for (int i = 0; i < count; ++i) {
    const Vector2 at = step * (float(i) - float(count - 1) / 2);
    const Solid stripe = Moved(Turned(Field({}, {half, 3}), {0, 0, turn}), {at, 0});
    // An empty solid can't be called, so the first stripe is taken as it is and not joined.
    stripes = stripes ? Join(stripes, stripe) : stripe;
  }
  return stripes;
}

Base Shield() {
  std::vector<Vector2> edge{{0.92f, 0.84f}, {0, 1.06f}, {-0.92f, 0.84f}};
  // The bowl starts at the left, where the three points above end, so the outline goes round once
  // without crossing itself.
  for (Vector2 point : Bowl(0.92f, 0.1f, 1.14f)) edge.push_back(point);
  return {Outline(edge, 0.04f), Field({0.6f, 0}, {0.6f, 2}), {0, 0.06f}, 0.84f};
}

Base Crest() {
  return {Outline({{0.94f, 0.98f},
                   {0.46f, 0.82f},
                   {0, 1.08f},
                   {-0.46f, 0.82f},
                   {-0.94f, 0.98f},
                   {-0.92f, -0.3f},
                   {-0.6f, -0.82f},
                   {0, -1.14f},
                   {0.6f, -0.82f},
                   {0.92f, -0.3f}},
                  0.05f),
          Stripes({0.44f, 0.44f}, 0.13f, 4),
          {0, 0.02f},
          0.84f};
}

Base Round() {
  return {Circle({}, 1.06f), Cut(Circle({}, 0.94f), Circle({}, 0.86f)), {}, 0.8f};
}

Base Hexagon() {
  std::vector<Vector2> edge;
  for (int i = 0; i < 6; ++i)
    edge.push_back(Vector2{std::sin(float(i) * 1.0472f), std::cos(float(i) * 1.0472f)} * 1.08f);
  return {Outline(edge, 0.08f), Field({0, -1}, {2, 1}), {}, 0.82f};
}

Base Home() {
  return {HouseSign(1.3f), Stripes({0, 0.3f}, 0.03f, 9), {0, -0.14f}, 0.72f};
}

Base Banner() {
  return {Outline({{-0.88f, 1.02f}, {0.88f, 1.02f}, {0.88f, -1.12f}, {0, -0.78f}, {-0.88f, -1.12f}}, 0.06f),
          Join(Field({0, 0.92f}, {2, 0.08f}), Stroke({{-1.2f, -1.02f}, {0, -0.56f}, {1.2f, -1.02f}}, 0.07f)),
          {0, 0.14f},
          0.78f};
}

Base Gear() {
  Solid edge = Circle({}, 0.96f);
  for (int i = 0; i < 9; ++i)
    edge = Join(edge, Turned(Field({0, 0.96f}, {0.19f, 0.19f}, 0.06f), {0, 0, 40 * float(i)}), 0.04f);
  return {edge, Circle({}, 0.84f), {}, 0.76f};
}

Base Blossom() {
  Solid edge = Circle({}, 0.8f);
  for (int i = 0; i < 8; ++i)
    edge =
        Join(edge, Circle(Vector2{std::sin(float(i) * 0.7854f), std::cos(float(i) * 0.7854f)} * 0.76f, 0.36f),
             0.04f);
  return {edge, Rays(8), {}, 0.78f};
}

Base Diamond() {
  const Solid left = Field({-1, 0}, {1, 2}), low = Field({0, -1}, {2, 1});
  // Left without low is the upper left quarter, low without left the lower right one, so the dark
  // quarters face each other across the middle.
  return {Outline({{0, 1.14f}, {1.14f, 0}, {0, -1.14f}, {-1.14f, 0}}, 0.08f),
          Join(Cut(left, low), Cut(low, left)),
          {},
          0.74f};
}

// A door with a round top.
Base Arch() {
  // The box ends at 0.2, at the height where the circle is widest, so that the sides run on
  // straight.
  return {Join(Circle({0, 0.2f}, 0.94f), Field({0, -0.45f}, {0.94f, 0.65f}, 0.1f)),
          Stripes({0.47f, 0}, 0.03f, 3),
          {0, -0.02f},
          0.8f};
}

Base Sun() {
  return {Star(12, 1.18f, 0.98f, 0.05f), Circle({}, 0.86f), {}, 0.78f};
}

Base Heart() {
  std::vector<Vector2> edge;
  for (int i = 0; i < 40; ++i) {
    const float t = float(i) * 0.15708f, side = std::sin(t);
    // The well-known heart curve in 40 steps. It reaches from about -17 to 11.9 in height, so 2.5
    // brings it to the middle, and 0.07 makes it 1.12 wide to each side.
    edge.push_back(Vector2{16 * side * side * side, 13 * std::cos(t) - 5 * std::cos(2 * t) -
                                                        2 * std::cos(3 * t) - std::cos(4 * t) + 2.5f} *
                   0.07f);
  }
  return {Outline(edge, 0.06f), Field({-1, 0}, {1, 2}), {0, 0.2f}, 0.7f};
}

const std::map<std::string, Base (*)()> kBases = {
    {"shield", Shield},   {"crest", Crest},   {"round", Round}, {"hexagon", Hexagon},
    {"house", Home},      {"banner", Banner}, {"gear", Gear},   {"blossom", Blossom},
    {"diamond", Diamond}, {"arch", Arch},     {"sun", Sun},     {"heart", Heart}};

struct Tone {
  const char *color, *dark, *rim;
};
const std::map<std::string, Tone> kTones = {
    {"teal", {kTeal, "#17958A", kPaper}},     {"coral", {kCoral, "#E8584A", kPaper}},
    {"gold", {kGold, "#F2B42A", kPaper}},     {"purple", {kPurple, "#8457C2", kPaper}},
    {"blue", {kBlue, "#2385D2", kPaper}},     {"green", {kLeaf, "#5EA73A", kPaper}},
    {"night", {"#43628C", "#385276", kGold}}, {"rose", {"#FF9DB6", "#F585A2", kPaper}},
    {"cream", {"#FFF1DA", "#F3DDB8", kTeal}}, {"red", {"#E2463F", "#C9352F", kGold}}};

// Another thing in relief, in its own colours: its outline fills a circle.
struct Relief {
  Vector3 at = {};
  float radius = 0.7f, deep = 0.21f;  // how far its middle stands out
};

// A figure that is looked up instead of worked out anew each time.
class Table {
 public:
  // The cells cover a square from -kEdge to kEdge, with points on both edges, hence cells - 1
  // gaps. They start at 9, which is farther than anything on the sign.
  explicit Table(int cells)
      : cells_(cells), cell_(2 * kEdge / float(cells - 1)), away_(size_t(cells * cells), 9.f) {}

  Vector2 Place(int i) const {
    return Vector2{float(i % cells_), float(i / cells_)} * cell_ - Vector2{kEdge, kEdge};
  }
  float& operator[](int i) { return away_[size_t(i)]; }
  int Size() const { return cells_ * cells_; }
  float Cell() const { return cell_; }

  Solid Figure() const {
    // The figure takes the table along by value and so outlives it. It ignores z and is thus
    // endless in depth.
    return [table = *this](const Vector3& p) { return table.At(p.XY()); };
  }

  static constexpr float kEdge = 1.7f;

 private:
  float At(Vector2 p) const {
    // Stops just short of the last point, so that there is a neighbour to the right and above to
    // blend with: with 160 cells, x is at most 158.99, which reads columns 158 and 159. Points
    // outside get the value at the edge.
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

Solid Tabled(const Solid& figure) {
  Table table(160);
  for (int i = 0; i < table.Size(); ++i) table[i] = figure(Vector3(table.Place(i)));
  return table.Figure();
}

// What one sees of a model from the front: its middle, and how far it reaches from there.
struct Silhouette {
  // Steps through the model in slices and keeps the smallest distance over the depth for each
  // place. What lies beyond 1.7 to the side or 1.6 in depth isn't seen. With 60 cells that makes
  // 56 slices of 3600 points, each asked of every part, so a finer table soon costs much more.
  explicit Silhouette(const Model& model) {
    Table outline(60);
    Vector3 least{9, 9, 9}, most{-9, -9, -9};
    for (float z = -1.6f; z < 1.6f; z += outline.Cell())
      for (int i = 0; i < outline.Size(); ++i) {
        const Vector3 p(outline.Place(i), z);
        float away = 9;
        for (const Model::Part& part : model.parts) away = std::min(away, part.solid(p));
        outline[i] = std::min(outline[i], away);
        // Within half a cell counts as touched, else thin parts could slip through between the
        // points.
        if (away > outline.Cell() / 2) continue;
        least = {std::min(least.x, p.x), std::min(least.y, p.y), std::min(least.z, p.z)};
        most = {std::max(most.x, p.x), std::max(most.y, p.y), std::max(most.z, p.z)};
      }
    middle = (least + most) / 2;
    behind = middle.z - least.z;
    for (int i = 0; i < outline.Size(); ++i)
      if (outline[i] < outline.Cell() / 2) reach = std::max(reach, (outline.Place(i) - middle.XY()).Length());
  }

  Vector3 middle;
  // The reach starts above zero because AddRelief divides by it.
  float reach = 0.1f, behind = 0;
};

void AddRelief(Model& m, const std::string& thing, const Relief& relief) {
  Model model;
  Pose pose;
  Things::All().at(thing).make(model, pose);
  for (Model::Part& part : model.parts) {
    // The thing's own pose isn't used for the photograph, so its lean has to be turned into the
    // shapes and into the paint on them.
    part.solid = Turned(part.solid, {0, 0, -pose.lean});
    for (Model::Paint& paint : part.paints) paint.figure = Turned(paint.figure, {0, 0, -pose.lean});
  }
  const Silhouette seen(model);
  // A thing with reach 1.1 and half depth 0.5 for a radius of 0.88 gets size 0.8 and thickness
  // 0.525, and its middle then stands out by 0.21. A flat thing with half depth 0.2 would need
  // 1.31 and is held at 0.8.
  const float size = relief.radius / seen.reach, thick = std::min(0.8f, relief.deep / (size * seen.behind));
  // Moves the middle to the origin first, as scaling works from there, and then so far forward
  // that the back lies at relief.at.
  auto Put = [&](Solid solid, float flat) {
    return Moved(Scaled(Moved(std::move(solid), -seen.middle), {size, size, size * flat}),
                 relief.at + Vector3{0, 0, seen.behind * size * flat});
  };
  for (Model::Part part : model.parts) {
    part.solid = Put(part.solid, thick);
    // Paint is made smaller but not flattened.
    for (Model::Paint& paint : part.paints) paint.figure = Put(paint.figure, 1);
    m.parts.push_back(std::move(part));
  }
}

template <typename Value>
const Value& Find(const std::map<std::string, Value>& all, const std::string& name) {
  const auto found = all.find(name);
  if (found == all.end()) throw std::runtime_error("no base or colour " + name + " for insignias");
  return found->second;
}

}  // namespace

engine::Image DrawInsignia(const Insignia& insignia) {
  Base base = Find(kBases, insignia.base)();
  base.figure = Tabled(base.figure);
  const Tone& tone = Find(kTones, insignia.color);
  Model m;
  // The same outline, grown by 0.11, shows around the plate as its rim.
  m.Add(tone.rim, Enamel, Plate(Grown(base.figure, 0.11f), 0.15f, 0.08f));
  m.Add(tone.color, Enamel, Plate(base.figure, 0.2f, 0.05f));
  m.Draw(tone.dark, base.marks, 0.01f);
  AddRelief(m, insignia.emblem, {.at = {base.middle, 0.24f}, .radius = 1.1f * base.room});
  return Photograph(m, {.width = 256, .height = 256, .turn = 14, .pitch = 8});
}

}  // namespace content
