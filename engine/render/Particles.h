#pragma once
#include <vector>

#include "engine/base/Curve.h"
#include "engine/render/Drawable.h"

namespace engine {

struct Particle {
  Vector3 position, velocity;     // in the space of the emitter, or of the world
  float size = 1;                 // before the curve over its life
  float rotation = 0, spin = 0;   // degrees, degrees a second
  float tumble = 0;               // degrees a second around its own middle
  Color color;                    // before the colours over its life
  float life = 1, totalLife = 1;  // seconds left, seconds in all

  float Age() const { return totalLife > 0 ? 1 - life / totalLife : 1; }  // 0..1
};

struct Spread {
  float min = 0, max = 0;
};

struct ParticleBurst {
  float time = 0;
  int min = 10, max = 10;
};

// Throws small pictures about. Live particles can be read and changed.
class ParticleSystem : public QuadDrawable {
 public:
  enum class Shape { Point, Box, Frame, Sphere, Circle, Cone };  // a frame is the outline of a box
  enum class Space { Local, World };

  // When
  float duration = 1;  // of one round
  bool loops = false;
  bool playsAtOnce = true;
  bool prewarm = false;  // starts as if a round were over
  bool unscaledTime = false;
  bool byHand = false;  // moves only when Advance is called
  float rate = 0;       // a second
  std::vector<ParticleBurst> bursts;
  int most = 1000;

  // Where to
  Shape shape = Shape::Cone;
  Vector3 shapeOffset;
  Vector3 shapeSize{1, 1, 1};  // whole box; diameters
  float angle = 25;            // of the cone, which opens along +y
  Space space = Space::Local;
  float gravity = 0;  // units a second, each second, downwards
  float drag = 0;     // share of the speed lost a second

  // How they begin
  Spread life{1, 1}, speed{1, 1}, size{0.2f, 0.2f}, rotation, spin;
  Spread tumble;                   // turned away from us, they are narrow and dark
  std::vector<Color> startColors;  // one of them each; white without any

  // Over their life
  Curve sizeOverLife{std::vector<CurveKey>{{0, 1}}};  // a factor
  std::vector<Color> colors;                          // evenly spread
  bool colorsOverLife = true;

  // Look
  SpritePtr sprite;           // wins over the texture
  TexturePtr texture;         // null: a soft dot
  int columns = 1, rows = 1;  // of the sheet
  int row = -1;               // -1: the whole sheet, else only this row
  float sheetCycles = 1;
  MaterialPtr material;  // "Hidden" leaves the drawing to someone else

  // Both with all emitters below it.
  void Play();
  void Stop();  // no new ones; the live ones finish
  void Clear();
  void Emit(int count);
  void Advance(float seconds);
  bool IsPlaying() const { return playing_; }
  bool HasParticles() const { return !particles.empty(); }

  std::vector<Particle> particles;

  // As they look now.
  float SizeOf(const Particle& particle) const;
  Color ColorOf(const Particle& particle) const;
  static float FacingOf(const Particle& particle);  // 1 from the front, 0 from its edge
  Rect UvOf(const Particle& particle) const;

  // Squares for the UI: in the emitter's own space, from the given one when they move in the world's.
  std::vector<Quad> FlatQuads() const;
  TexturePtr DrawnTexture() const;

  Bounds LocalBounds() const override;
  void AddQuads(const Camera& camera, std::vector<QuadBatch>& batches) const override;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnLateUpdate() override;

 private:
  void Start();
  void Step(float seconds);
  void EmitFor(float seconds);
  Particle Born() const;

  bool playing_ = false;
  float time_ = 0;
  float owed_ = 0;  // a part of the next particle
};

}  // namespace engine
