// People from the chest up. Hosts, buyers, players and everybody in town are modelled alike and make the same
// faces.
#pragma once
#include <vector>

#include "contentbuilder/art/clay/Clay.h"

namespace content::people {

using namespace clay;
using enum Finish;

inline constexpr auto kLips = "#B4564C";

// Of portraits: a low sun, whose light comes back from the ground.
inline constexpr Light kGolden{
    .sun = {0.77f, 0.67f, 0.52f}, .sky = {0.54f, 0.54f, 0.55f}, .ground = {0.59f, 0.46f, 0.36f}};

enum class Eyes { Open, Wide, Smiling, Narrow, Closed, Wink };
enum class Mouth { Smile, Grin, Laugh, Beam, Flat, Sad, Wavy, Round, Smirk, Shy, Cheer, Rosy, Teeth, Tongue };
enum class Nose { Straight, Button, Long, Broad };
struct Face {
  float brow, tilt;  // how high; how much lower towards the nose
  Eyes eyes;
  Mouth mouth;
  float raised = 0;  // how much higher one of the brows is
  float aside = 0;   // how steeply the mouth rises to that side
};

struct HeadShape {
  float jaw = 0.54f, chin = 0;  // half its width; how much longer
  float chinWide = 0.18f, cheeks = 1;
  Vector2 nose = {0.08f, 0.07f};
  float ears = 1, eyes = 1, brows = 1;  // how large, how large, how bushy
  Nose form = Nose::Straight;
  float apart = 0, lids = 0, slant = 0;  // of the eyes: how much further, lower, and higher outside
  float mouth = 1;                       // how wide
};

class Bust {
 public:
  Bust(bool woman, const char* skin, const char* hair, const HeadShape& shape = {});
  explicit Bust(const char* color);  // a ball with a face

  void Blush(const char* color = nullptr);  // as it suits the skin
  void AddFreckles(const char* color);
  void AddWrinkles(const char* color);
  void Show(const Face& face);
  void Show(Eyes eyes, Mouth mouth, float aside = 0);  // without brows
  void ShowBrows(const Face& face, const char* color);
  void Dress(const char* clothes);  // from the neck down

  void AddHair(Solid solid, Finish finish = Combed) { model.Add(hair, finish, std::move(solid)); }
  // A close cap of hair that leaves the face free below a hairline, and goes down to the ears or further.
  Solid Cap(float line, float down = 0.1f, float thick = 0.07f) const;
  Solid Layer(const Solid& end, float thick) const;  // on the head, thinner towards where it ends

  Solid Torso() const;
  Solid Collar(float thick = 0.075f) const;  // open in front

  // Lines that stand out from the face: brows, lashes, wrinkles.
  void Raise(const char* color, const std::vector<Vector2>& line, float half, float halfAtEnd);
  Vector3 OnFace(Vector2 at) const;
  Vector2 EyeAt(float side) const;
  Vector3 OnChest(Vector2 at) const;

  const bool woman;
  const char* const hair;
  const float depth;  // of the eyes' middles
  const HeadShape shape;
  Solid head;
  Model model;
  const char* iris = "#8A4B22";
  Vector2 gaze;          // how far aside and up the eyes look
  bool isFine = false;   // for pictures from near: one sees the strands of the hair
  float shrug = 0;       // how far the shoulders lean to the left, in degrees, while the head stays
  bool hasLegs = false;  // the torso is that of a figure, down to its hips
  float belly = 0;       // of a figure; less than 0: broad shoulders

 private:
  Solid Upright() const;
  void Draw(Mouth mouth, float aside);
  void AddEye(float side, Eyes eyes, bool isGlad);
};

// A part of a parabola, from one side of the middle to the other.
std::vector<Vector2> Bow(Vector2 at, float half, float rise, float tilt = 0, int steps = 6);

}  // namespace content::people
