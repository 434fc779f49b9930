/*
 * Moves and draws the particles of an emitter. Each late update, or a call by hand, goes through
 * Advance, which cuts the time into short steps; a step moves the living, removes the dead and,
 * while playing, lets new ones be born. The current look is worked out from a particle's age only
 * when asked for, so the particles themselves keep their starting size and colour. Drawing turns
 * them into squares, either facing a camera or flat in the emitter's own space.
 */
#include "engine/render/Particles.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/assets/Assets.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Transform.h"

namespace engine {
namespace {

constexpr float kLongestStep = 0.1f;

// A range whose max is not above its min gives min and uses up no random number.
float In(const Spread& range) {
  return range.max > range.min ? Random::Effects().Float(range.min, range.max) : range.min;
}

// Draws from the cube around the sphere until a point falls inside, which about half of them do.
// This fills the sphere evenly, without crowding at the corners or the middle.
Vector3 InSphere() {
  for (;;) {
    Random& random = Random::Effects();
    float x = random.Float(-1, 1), y = random.Float(-1, 1), z = random.Float(-1, 1);
    if (x * x + y * y + z * z <= 1) return {x, y, z};
  }
}

Vector3 OnCircle() {
  float angle = Random::Effects().Float(0, 2 * std::numbers::pi_v<float>);
  return {std::cos(angle), 0, std::sin(angle)};
}

// All along the sides of a rectangle, as shares of its size.
Vector3 OnFrame(float width, float height) {
  Random& random = Random::Effects();
  const float along = random.Float(-0.5f, 0.5f), side = random.Float() < 0.5f ? -0.5f : 0.5f;
  // Picks the pair of sides by its share of the outline, so that points lie equally dense all
  // along. With width 3 and height 1, three quarters land on the top and bottom.
  return random.Float(0, width + height) < width ? Vector3(along, side, 0) : Vector3(side, along, 0);
}

Image SoftDot() {
  constexpr int size = 64;
  Image image(size, size);
  for (int y = 0; y < size; ++y) {
    for (int x = 0; x < size; ++x) {
      // The middle of 64 pixels lies between the 31st and 32nd, counted from 0, hence 31.5.
      float radius = std::hypot(static_cast<float>(x) - 31.5f, static_cast<float>(y) - 31.5f) / 32;
      float alpha = std::clamp(1 - radius, 0.0f, 1.0f);
      uint8_t* pixel = image.At(x, y);
      pixel[0] = pixel[1] = pixel[2] = 255;
      // A smooth curve without an edge at the middle or the rim: halfway out, alpha 0.5 gives 0.25
      // * 2 = 0.5, stored as 127.
      pixel[3] = static_cast<uint8_t>(alpha * alpha * (3 - 2 * alpha) * 255);
    }
  }
  return image;
}

// Takes half sides, and gives the corners clockwise from the lower left. The picture is turned
// first and then laid along right and up, so a shortened right narrows it sideways whatever its
// rotation.
Quad Square(const Vector3& center, const Vector3& right, const Vector3& up, float degrees, const Rect& uv,
            const Color& color) {
  float c = std::cos(Radians(degrees)), s = std::sin(Radians(degrees));
  Vector3 x = right * c + up * s, y = up * c - right * s;
  return {{{center - x - y, {uv.x, uv.y}, color},
           {center - x + y, {uv.x, uv.Top()}, color},
           {center + x + y, {uv.Right(), uv.Top()}, color},
           {center + x - y, {uv.Right(), uv.y}, color}}};
}

}  // namespace

DESCRIBE(Spread) {
  Field("min", &Spread::min);
  Field("max", &Spread::max);
}

DESCRIBE(ParticleBurst) {
  Field("time", &ParticleBurst::time);
  Field("min", &ParticleBurst::min);
  Field("max", &ParticleBurst::max);
}

DESCRIBE(ParticleSystem) {
  Field("duration", &ParticleSystem::duration);
  Field("loops", &ParticleSystem::loops);
  Field("playsAtOnce", &ParticleSystem::playsAtOnce);
  Field("prewarm", &ParticleSystem::prewarm);
  Field("unscaledTime", &ParticleSystem::unscaledTime);
  Field("byHand", &ParticleSystem::byHand);
  Field("rate", &ParticleSystem::rate);
  Field("bursts", &ParticleSystem::bursts);
  Field("most", &ParticleSystem::most);
  Field("shape", &ParticleSystem::shape);
  Field("shapeOffset", &ParticleSystem::shapeOffset);
  Field("shapeSize", &ParticleSystem::shapeSize);
  Field("angle", &ParticleSystem::angle);
  Field("space", &ParticleSystem::space);
  Field("gravity", &ParticleSystem::gravity);
  Field("drag", &ParticleSystem::drag);
  Field("life", &ParticleSystem::life);
  Field("speed", &ParticleSystem::speed);
  Field("size", &ParticleSystem::size);
  Field("rotation", &ParticleSystem::rotation);
  Field("spin", &ParticleSystem::spin);
  Field("tumble", &ParticleSystem::tumble);
  Field("startColors", &ParticleSystem::startColors);
  Field("sizeOverLife", &ParticleSystem::sizeOverLife);
  Field("colors", &ParticleSystem::colors);
  Field("colorsOverLife", &ParticleSystem::colorsOverLife);
  Field("sprite", &ParticleSystem::sprite);
  Field("texture", &ParticleSystem::texture);
  Field("columns", &ParticleSystem::columns);
  Field("rows", &ParticleSystem::rows);
  Field("row", &ParticleSystem::row);
  Field("sheetCycles", &ParticleSystem::sheetCycles);
  Field("material", &ParticleSystem::material);
  Action("Play", &ParticleSystem::Play);
  Action("Stop", &ParticleSystem::Stop);
  Action("Clear", &ParticleSystem::Clear);
  Action("Emit", &ParticleSystem::Emit);
}

void ParticleSystem::OnEnable() {
  QuadDrawable::OnEnable();
  if (playsAtOnce) Start();
}

// Particles don't outlive the disabling: they vanish at once, unlike after Stop.
void ParticleSystem::OnDisable() {
  QuadDrawable::OnDisable();
  playing_ = false;
  Clear();
}

void ParticleSystem::OnLateUpdate() {
  if (!byHand) Advance(unscaledTime ? Clock::UnscaledDelta() : Clock::Delta());
}

// Begins the round again for an emitter that is already playing, while its living particles stay.
void ParticleSystem::Play() {
  for (ParticleSystem* system : Owner()->GetAllInChildren<ParticleSystem>()) system->Start();
}

void ParticleSystem::Stop() {
  for (ParticleSystem* system : Owner()->GetAllInChildren<ParticleSystem>()) system->playing_ = false;
}

void ParticleSystem::Clear() {
  particles.clear();
}

void ParticleSystem::Start() {
  playing_ = true;
  time_ = owed_ = 0;
  // Needs playing_ set and the time at zero first, since steps give birth only while playing. A
  // round of 5 seconds is run through here in about 50 steps, within this one call.
  if (prewarm && loops) Advance(duration);
}

// 0.25 seconds become steps of 0.1, 0.1 and 0.05. Zero or less does nothing.
void ParticleSystem::Advance(float seconds) {
  // In short steps, so that what a long frame owes does not appear all in one place.
  for (; seconds > 0; seconds -= kLongestStep) Step(std::min(seconds, kLongestStep));
}

// New particles come last, so they are first shown where they were born, with their whole life
// ahead.
void ParticleSystem::Step(float seconds) {
  Vector3 pull(0, -gravity * seconds, 0);
  // Gravity points down in the world, so for particles kept in the emitter's space it has to be
  // turned back by the emitter's rotation.
  if (space == Space::Local && gravity != 0) pull = GetTransform()->Rotation().Inverse() * pull;
  // Stops at 0, as a strong drag would otherwise turn the particles round: a drag of 20 over 0.1
  // seconds would give -1.
  float kept = std::max(1 - drag * seconds, 0.0f);
  for (Particle& particle : particles) {
    particle.life -= seconds;
    particle.velocity = (particle.velocity + pull) * kept;
    particle.position += particle.velocity * seconds;
    particle.rotation += particle.spin * seconds;
  }
  std::erase_if(particles, [](const Particle& particle) { return particle.life <= 0; });
  if (playing_) EmitFor(seconds);
}

void ParticleSystem::EmitFor(float seconds) {
  float from = time_, to = std::min(time_ + seconds, duration);
  for (const ParticleBurst& burst : bursts) {
    // A burst belongs to the step that begins at its time, not to the one that ends there, so
    // neighbouring steps don't both fire it. Only the step that reaches the end of the round also
    // takes a burst set at exactly that time.
    bool due = burst.time >= from && (burst.time < to || (to >= duration && burst.time <= duration));
    // The upper bound of Int is exclusive, so 1 is added to let max itself occur.
    if (due) Emit(Random::Effects().Int(burst.min, burst.max + 1));
  }
  // Carries the fraction over to the next step: a rate of 25 owes 2.5 after 0.1 seconds, so 2 are
  // born now and 3 in the next step.
  owed_ += rate * (to - from);
  Emit(static_cast<int>(owed_));
  // Whole particles are struck off even if there was no room for them, so none pile up to burst
  // out later.
  owed_ -= std::floor(owed_);
  time_ += seconds;
  if (time_ < duration) return;
  // Without loops the emitter ends here, while the living particles go on to their end.
  playing_ = loops;
  time_ = duration > 0 ? std::fmod(time_, duration) : 0;
}

// Also works when the emitter isn't playing. Whatever would exceed the limit is dropped.
void ParticleSystem::Emit(int count) {
  for (int i = 0; i < count && static_cast<int>(particles.size()) < most; ++i) particles.push_back(Born());
}

// Places are first chosen in a shape of size 1 around the origin, then stretched by shapeSize and
// shifted. The direction is not stretched, so a flat shape does not bend the flight.
Particle ParticleSystem::Born() const {
  Random& random = Random::Effects();
  Vector3 place, direction = Vector3::Up();
  switch (shape) {
    case Shape::Point:
      direction = InSphere().Normalized();
      break;
    case Shape::Box:
      place = {random.Float(-0.5f, 0.5f), random.Float(-0.5f, 0.5f), random.Float(-0.5f, 0.5f)};
      break;
    case Shape::Frame:
      place = OnFrame(shapeSize.x, shapeSize.y);
      break;
    case Shape::Sphere:
      // Half of the unit sphere, so that shapeSize means diameters.
      place = InSphere() * 0.5f;
      direction = place.Normalized();
      break;
    case Shape::Circle:
      direction = OnCircle();
      // The root spreads them evenly over the area. Without it they would crowd in the middle: a
      // random 0.25 gives half the radius, and that inner disc is a quarter of the area.
      place = direction * (std::sqrt(random.Float()) * 0.5f);
      break;
    case Shape::Cone: {
      // One number sets both place and lean: in the middle particles fly straight up, at the rim
      // at the full angle. With angle 25 and out 0.5 they lean by 12.5 degrees.
      float out = std::sqrt(random.Float());
      Vector3 side = OnCircle();
      place = side * (out * 0.5f);
      direction = side * std::sin(Radians(angle) * out) + Vector3::Up() * std::cos(Radians(angle) * out);
      break;
    }
  }
  Particle particle;
  particle.position = shapeOffset + place * shapeSize;
  particle.velocity = direction * In(speed);
  particle.size = In(size);
  particle.rotation = In(rotation);
  particle.spin = In(spin);
  particle.tumble = In(tumble);
  particle.life = particle.totalLife = In(life);
  if (!startColors.empty()) {
    particle.color = startColors[static_cast<size_t>(random.Int(0, static_cast<int>(startColors.size())))];
  }
  // Done once at birth, so particles in the world stay behind when the emitter moves on. Their
  // speed is turned but not scaled.
  if (space == Space::World) {
    const Matrix& placement = GetTransform()->LocalToWorld();
    particle.position = TransformPoint(placement, particle.position);
    particle.velocity = GetTransform()->Rotation() * particle.velocity;
  }
  return particle;
}

float ParticleSystem::SizeOf(const Particle& particle) const {
  return particle.size * sizeOverLife.At(particle.Age());
}

// The back counts like the front, hence the absolute value. With a tumble of 180, a particle is
// edge-on after half a second and full again after one.
float ParticleSystem::FacingOf(const Particle& particle) {
  return std::abs(std::cos(Radians(particle.tumble * (particle.totalLife - particle.life))));
}

Color ParticleSystem::ColorOf(const Particle& particle) const {
  constexpr float darkest = 0.75f;
  const float light = Lerp(darkest, 1.f, FacingOf(particle));
  // Only the colour darkens, down to three quarters when edge-on; alpha stays.
  const Color own = particle.color * Color{light, light, light, 1};
  if (!colorsOverLife || colors.empty()) return own;
  // Three colours at age 0.75 give 1.5, halfway between the second and the third. At the end of
  // life both neighbours are the last colour.
  float at = std::clamp(particle.Age(), 0.0f, 1.0f) * static_cast<float>(colors.size() - 1);
  size_t before = static_cast<size_t>(at), after = std::min(before + 1, colors.size() - 1);
  return own * Lerp(colors[before], colors[after], at - static_cast<float>(before));
}

Rect ParticleSystem::UvOf(const Particle& particle) const {
  Rect whole{0, 0, 1, 1};
  if (sprite && sprite->texture) {
    Vector2 pixel{1.0f / static_cast<float>(sprite->texture->Width()),
                  1.0f / static_cast<float>(sprite->texture->Height())};
    // The area of a sprite is in pixels, while quads need shares of the texture.
    whole = {sprite->area.x * pixel.x, sprite->area.y * pixel.y, sprite->area.width * pixel.x,
             sprite->area.height * pixel.y};
  }
  int frames = row < 0 ? columns * rows : columns;
  if (frames <= 1 && rows <= 1) return whole;
  // An age of 1 would wrap round to the first frame just before the end; staying below it holds
  // the last one for a single cycle.
  float played = std::clamp(particle.Age(), 0.0f, 0.9999f) * sheetCycles;
  int frame = static_cast<int>((played - std::floor(played)) * static_cast<float>(frames));
  // On a sheet of 4 by 2, age 0.6 gives 0.6 * 8 = 4.8, so frame 4: first column, second row from
  // the top. A chosen row beyond the sheet becomes its last one.
  int column = frame % columns, fromTop = row < 0 ? frame / columns : std::min(row, rows - 1);
  float width = whole.width / static_cast<float>(columns), height = whole.height / static_cast<float>(rows);
  return {whole.x + width * static_cast<float>(column),
          whole.Top() - height * static_cast<float>(fromTop + 1), width, height};
}

TexturePtr ParticleSystem::DrawnTexture() const {
  if (sprite) return sprite->texture;
  if (texture) return texture;
  static TexturePtr dot;
  // One dot serves all emitters. It is made again if it has no handle although graphics are open
  // by now.
  if (!dot || (dot->Handle() == 0 && Graphics::IsOpen())) dot = std::make_shared<Texture>(SoftDot());
  return dot;
}

std::vector<Quad> ParticleSystem::FlatQuads() const {
  std::vector<Quad> quads;
  quads.reserve(particles.size());
  // Only places are brought back into the emitter's space; sizes are used as they are.
  Matrix toLocal = space == Space::World ? GetTransform()->WorldToLocal() : Matrix(1);
  for (const Particle& particle : particles) {
    float half = SizeOf(particle) / 2;
    quads.push_back(Square(TransformPoint(toLocal, particle.position), {half * FacingOf(particle), 0, 0},
                           {0, half, 0}, particle.rotation, UvOf(particle), ColorOf(particle)));
  }
  return quads;
}

Bounds ParticleSystem::LocalBounds() const {
  if (particles.empty()) return {};
  // Starts at a particle rather than at the origin, which the bounds need not contain.
  Bounds bounds{particles[0].position, particles[0].position};
  for (const Particle& particle : particles) {
    float half = SizeOf(particle) / 2;
    bounds.Include(
        {particle.position - Vector3(half, half, half), particle.position + Vector3(half, half, half)});
  }
  return space == Space::World ? Around(bounds, GetTransform()->WorldToLocal()) : bounds;
}

void ParticleSystem::AddQuads(const Camera& camera, std::vector<QuadBatch>& batches) const {
  if (particles.empty()) return;
  bool local = space == Space::Local;
  const Matrix& placement = GetTransform()->LocalToWorld();
  // Sizes follow the x scale alone, so an uneven scale moves local particles apart but does not
  // distort their squares.
  float scale = GetTransform()->LossyScale().x;
  Quaternion view = camera.GetTransform()->Rotation();
  // The squares lie along the camera's own axes, so they face it from wherever it looks.
  Vector3 right = view * Vector3::Right(), up = view * Vector3::Up();
  QuadBatch batch{.texture = DrawnTexture(), .material = material};
  batch.quads.reserve(particles.size());
  for (const Particle& particle : particles) {
    float half = SizeOf(particle) / 2 * scale;
    Vector3 center = local ? TransformPoint(placement, particle.position) : particle.position;
    batch.quads.push_back(Square(center, right * (half * FacingOf(particle)), up * half, particle.rotation,
                                 UvOf(particle), ColorOf(particle)));
  }
  batches.push_back(std::move(batch));
}

}  // namespace engine
