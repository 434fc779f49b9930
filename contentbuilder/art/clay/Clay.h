// Small things modelled from soft solids, for icons: round at their edges, in the light of the game's houses.
//
//   Model drop;
//   drop.Add("#3EA8E0", Finish::Glass, Join(Ball({0, -0.3f, 0}, 0.6f), Ball({0, 0.4f, 0}, 0.1f), 0.5f));
//   engine::Image picture = Photograph(drop);
//
// x points right, y up, z towards the viewer; a model lies within 1.6 of the middle in each direction.
#pragma once
#include <concepts>
#include <memory>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/Math.h"
#include "engine/render/Image.h"

namespace content::clay {

using engine::Color;
using engine::Vector2;
using engine::Vector3;

// Tells how far a point lies from its surface, less than 0 inside. Any function that does so is a solid.
class Solid {
 public:
  Solid() = default;
  template <std::invocable<const Vector3&> Away>
  Solid(Away away) : form_(std::make_shared<Simple<Away>>(std::move(away))) {}
  // The second function gives what is left of it near a place.
  template <std::invocable<const Vector3&> Away, std::invocable<const Vector3&, float> Part>
  Solid(Away away, Part part)
      : form_(std::make_shared<Divided<Away, Part>>(std::move(away), std::move(part))) {}

  float operator()(const Vector3& p) const { return form_->Away(p); }
  explicit operator bool() const { return form_ != nullptr; }
  bool operator==(const Solid&) const = default;

  // The same for all points within reach of a place, without what makes no difference there.
  Solid Near(const Vector3& at, float reach) const {
    Solid part = form_->Near(at, reach);
    return part ? part : *this;
  }

 private:
  struct Form {
    virtual ~Form() = default;
    virtual float Away(const Vector3& p) const = 0;
    virtual Solid Near(const Vector3&, float) const { return {}; }
  };
  template <typename Function>
  struct Simple : Form {
    explicit Simple(Function away) : away(std::move(away)) {}
    float Away(const Vector3& p) const final { return away(p); }
    Function away;
  };
  template <typename Function, typename Part>
  struct Divided final : Simple<Function> {
    Divided(Function away, Part part) : Simple<Function>(std::move(away)), part(std::move(part)) {}
    Solid Near(const Vector3& at, float reach) const override { return part(at, reach); }
    Part part;
  };

  std::shared_ptr<const Form> form_;
};

// ---- Solids

Solid Ball(Vector3 at, float radius);
Solid Egg(Vector3 at, Vector3 radii);
Solid Box(Vector3 at, Vector3 half, float round = 0.05f);
Solid Rod(Vector3 from, Vector3 to, float thick, float thickAtEnd = -1);  // with round ends
Solid Disc(Vector3 at, float radius, float half, float round = 0.04f);    // upright, facing the viewer
Solid Ring(Vector3 at, float radius, float thick);                        // likewise

// Figures are solids without an end in z. A plate makes one as thick as twice "half", and round at its edges.
Solid Circle(Vector2 at, float radius);
Solid Field(Vector2 at, Vector2 half, float round = 0);
Solid Outline(std::vector<Vector2> corners, float round = 0);
Solid Stroke(std::vector<Vector2> points, float half);
Solid Star(int points, float outer, float inner, float round = 0);
Solid Plate(Solid figure, float half, float round = 0.04f, float z = 0);
Solid Lathe(Solid figure, Vector3 at = {});  // x is the way from a vertical axis

// ---- Changed and put together. A soft edge is about as wide as its number says.

Solid Join(Solid a, Solid b, float soft = 0);
Solid Meet(Solid a, Solid b, float soft = 0);
Solid Cut(Solid from, Solid what, float soft = 0);
Solid Grown(Solid solid, float by);
Solid Moved(Solid solid, Vector3 by);
Solid Turned(Solid solid, Vector3 degrees, Vector3 about = {});
Solid Scaled(Solid solid, Vector3 by);
Solid Mirrored(Solid solid);           // its right half on both sides
Solid Around(Solid solid, int count);  // so many about the vertical axis; the first one stands at +z

// Each point is looked up where "way" takes it, and what is found there is so many times as large.
template <std::invocable<const Vector3&> Way>
Solid Bent(Solid solid, Way way, float size = 1) {
  return {[=](const Vector3& p) { return solid(way(p)) * size; },
          [=](const Vector3& at, float reach) {
            const Solid near = solid.Near(way(at), reach / size);
            return near == solid ? Solid() : Bent(near, way, size);
          }};
}

// ---- Pictures

enum class Finish {
  Matte,   // paper, cloth, wood
  Skin,    // lets some light through
  Combed,  // hair, from the crown down
  Enamel,  // painted things
  Metal,
  Glass,  // water, lenses
  Eye,
  Glow  // gives light
};

struct Model {
  struct Paint {
    Solid figure;
    Color color;
    float soft;
  };
  struct Part {
    Solid solid;
    Color color;
    Finish finish;
    std::vector<Paint> paints = {};
    bool below = false;
    Vector3 middle = {};  // of the head, for combed hair
  };
  std::vector<Part> parts;

  void Add(std::string_view color, Finish finish, Solid solid);
  void Draw(std::string_view color, Solid figure, float soft = 0);  // flat, on the front of the last part

  // For pictures that are laid over others: what is there so far belongs to those below. It hides what lies
  // behind it, and only shadows on it are seen, and what is drawn on it from now on.
  void LayBelow();
};

// That of engine/render/Light.h, its colours squared like in the game's shaders.
struct Light {
  Vector3 sun{0.68f, 0.623f, 0.524f}, sky{0.476f, 0.533f, 0.608f}, ground{0.462f, 0.372f, 0.292f};
  float aside = 35,
        height = 48;  // degrees that the sun stands to the left of the camera, and above the ground
};

struct Pose {
  int width = 256, height = 256;  // pixels
  float turn = 24;                // degrees that it turns its front to the left, so that its right side shows
  float pitch = 14;               // of the view from above
  float lean = 0;                 // in the picture, clockwise
  engine::Rect view = {};         // what to show of the plane that faces the camera; all of it by default
  float rim = 0;                  // how bright a lamp behind it makes its right edge; below 0 the left one
  Light light = {};
};
engine::Image Photograph(const Model& model, const Pose& pose = {});

}  // namespace content::clay
