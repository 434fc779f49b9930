/*
 * Draws a particle system as a graphic of the interface and can guide its particles to a counter.
 * OnCreate gives the system a hidden material and sets byHand; from then on each update steers,
 * advances the particles in unscaled time and asks for a redraw, for which BuildQuads passes on
 * their quads. Steer must come before Advance and get the same seconds, because it reckons with
 * the step that follows.
 */
#include "ui/effects/UIParticleSystem.h"

#include "core/DebugInfo.h"
#include "engine/base/Clock.h"
#include "engine/scene/World.h"
#include "hub/UISoundType.h"
#include "ui/UIParticleManager.h"
#include "ui/effects/Squash.h"

namespace casmora {

DESCRIBE(UIParticleSystem) {
  Field("flies", &UIParticleSystem::flies);
}

namespace {

using Type = UIParticleManager::PARTICLE_TYPE;

// A word in the burst's name tells what flies.
constexpr std::pair<std::string_view, Type> kWords[] = {
    {"Tear", Type::SWEAT}, {"Blood", Type::HEARTS}, {"Capital", Type::CAPITAL}, {"Star", Type::STAR}};

constexpr float kBetweenSounds = 0.07f;  // seconds

// Each kind is heard when it reaches its counter.
using Sound = UISoundType;
constexpr std::pair<std::string_view, Sound> kLandings[] = {{"Tear", Sound::SWEAT_FILL_SMALL},
                                                            {"Blood", Sound::SELECT_ALT},
                                                            {"Capital", Sound::SIDEBAR_OFFER_ADDED},
                                                            {"Star", Sound::TASK_FINISHED}};
constexpr Color kYellow{1, 0.92f, 0.016f, 1};

}  // namespace

void UIParticleSystem::OnCreate() {
  // Without a particle system beside it the component switches itself off, since Particles relies
  // on finding one.
  if (!Get<ParticleSystem>()) return SetEnabled(false);
  static const MaterialPtr hidden = std::make_shared<Material>(Material::Shader::Hidden);
  Particles().material = hidden;
  Particles().byHand = true;
  raycastTarget = false;
  TakeUsualTarget();
}

ParticleSystem& UIParticleSystem::Particles() {
  if (!particleSystem_) particleSystem_ = Get<ParticleSystem>();
  return *particleSystem_;
}

// The first word of the list found in the name decides, even if its counter is missing; capitals
// matter.
void UIParticleSystem::TakeUsualTarget() {
  for (const auto& [word, type] : kWords) {
    if (!flies || Name().find(word) == std::string::npos) continue;
    target_ = UIParticleManager::CounterOf(type);
    if (!target_ && type == Type::HEARTS)
      log::Debug("{}", DebugInfo::ColorString("BloodAnimUIObject is null!!!: " + Name(), kYellow));
    return;
  }
}

void UIParticleSystem::SetTarget(const RectTransform* counter) {
  target_ = counter;
}

void UIParticleSystem::SetTexture(TexturePtr texture) {
  Particles().sprite = nullptr;
  Particles().texture = std::move(texture);
}

void UIParticleSystem::ScaleParticleDensity(float factor) {
  if (Particles().bursts.empty()) return;
  ParticleBurst& burst = Particles().bursts.front();
  // Fractions are cut off: 5 at a factor of 0.5 becomes 2. Repeated calls multiply, and only the
  // first burst changes.
  burst.min = static_cast<int>(static_cast<float>(burst.min) * factor);
  burst.max = static_cast<int>(static_cast<float>(burst.max) * factor);
}

void UIParticleSystem::OnUpdate() {
  const float seconds = Clock::UnscaledDelta();
  sinceLanding_ += seconds;
  if (target_) Steer(seconds);
  Particles().Advance(seconds);
  Redraw();
}

// Wherever it was thrown, each falls to the counter in a curve of its own, and is there when its life ends.
void UIParticleSystem::Steer(float seconds) {
  // Worked out in each frame, so the particles also follow a counter that moves.
  const Vector3 target = GetTransform()->ToLocal(target_->WorldCenter());
  for (Particle& particle : Particles().particles) {
    // The coming step is the last of this life, so the particle lands now.
    if (particle.life <= seconds) Land();
    const Vector3 missed = target - particle.position - particle.velocity * particle.life;
    // missed is how far the particle would end from the target at its present velocity. With 0.3
    // seconds to live and steps of 0.1, the factor is about 1.67 and makes up half of it; in the
    // last step the factor is 10 and makes up the rest. This spreads the turn over the flight. A
    // life of 0 would divide by zero.
    particle.velocity += missed * (2 * seconds / (particle.life * (particle.life + seconds)));
  }
}

void UIParticleSystem::Land() {
  // Each landing hits the counter, but sounds keep their distance: five particles in one frame
  // give five hits and at most one sound.
  Squash::Of(*target_->Owner()).Hit();
  if (sinceLanding_ < kBetweenSounds) return;
  sinceLanding_ = 0;
  for (const auto& [word, sound] : kLandings)
    if (Name().find(word) != std::string::npos) return PlayUISound(sound);
}

void UIParticleSystem::BuildQuads(QuadList& quads) {
  quads.Use(Particles().DrawnTexture());
  for (const Quad& quad : Particles().FlatQuads()) quads.Add(quad);
}

}  // namespace casmora
