#include "ui/effects/UIParticleSystem.h"

#include "core/DebugInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/scene/World.h"
#include "hub/UISoundType.h"
#include "ui/UIParticleManager.h"

namespace casmora {

DESCRIBE(UIParticleSystem) {
  Field("speed", &UIParticleSystem::speed);
  Field("time", &UIParticleSystem::time);
  Field("moveToTarget", &UIParticleSystem::moveToTarget);
}

namespace {

using Type = UIParticleManager::PARTICLE_TYPE;

// A word in the burst's name tells what flies.
constexpr std::pair<std::string_view, Type> kWords[] = {
    {"Tear", Type::SWEAT}, {"Blood", Type::HEARTS}, {"Capital", Type::CAPITAL}, {"Star", Type::STAR}};

constexpr float kLongestStagger = 0.35f;        // seconds
constexpr float kArc = 0.3f, kLaterArc = 0.8f;  // of the way aside, for the first and the last
constexpr float kArrived = 14;                  // units
constexpr float kBetweenLandings = 0.07f;       // seconds from one sound to the next

// Each kind is heard when it reaches its counter.
using Sound = UISoundType;
constexpr std::pair<std::string_view, Sound> kLandings[] = {{"Tear", Sound::SWEAT_FILL_SMALL},
                                                            {"Blood", Sound::SELECT_ALT},
                                                            {"Capital", Sound::SIDEBAR_OFFER_ADDED},
                                                            {"Star", Sound::TASK_FINISHED}};
constexpr Color kYellow{1, 0.92f, 0.016f, 1};

}  // namespace

void UIParticleSystem::OnCreate() {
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

void UIParticleSystem::TakeUsualTarget() {
  for (const auto& [word, type] : kWords) {
    if (Name().find(word) == std::string::npos) continue;
    RectTransform* target = UIParticleManager::CounterOf(type);
    if (!target && type == Type::HEARTS)
      log::Debug("{}", DebugInfo::ColorString("BloodAnimUIObject is null!!!: " + Name(), kYellow));
    if (target) target_ = target->WorldCenter().XY() / UIParticleManager::ScaleFactor();
    moveToTarget = moveToTarget && target;
    return;
  }
}

void UIParticleSystem::SetTarget(std::optional<Vector2> pixel) {
  moveToTarget = pixel.has_value();
  if (pixel) target_ = *pixel / UIParticleManager::ScaleFactor();
}

void UIParticleSystem::SetTexture(TexturePtr texture) {
  Particles().sprite = nullptr;
  Particles().texture = std::move(texture);
}

void UIParticleSystem::ScaleParticleDensity(float factor) {
  if (Particles().bursts.empty()) return;
  ParticleBurst& burst = Particles().bursts.front();
  burst.min = static_cast<int>(static_cast<float>(burst.min) * factor);
  burst.max = static_cast<int>(static_cast<float>(burst.max) * factor);
}

void UIParticleSystem::OnUpdate() {
  float seconds = Clock::UnscaledDelta();
  timer_ += seconds;
  Particles().Advance(seconds);
  if (moveToTarget && speed != 0) MoveParticles(seconds);
  Redraw();
}

// Each sets out a little later than the one before, which draws the swarm apart. They fly in an arc: first to
// the side, then up or down.
void UIParticleSystem::MoveParticles(float seconds) {
  auto& particles = Particles().particles;
  if (staggeredTimers_.size() != particles.size()) {
    staggeredTimers_.resize(particles.size());
    for (float& delay : staggeredTimers_) delay = Random::Effects().Float(0, kLongestStagger);
  }
  float scale = GetTransform()->LocalScale().x;
  Vector3 target((target_ - GetRectTransform()->AnchoredPosition()) / (scale != 0 ? scale : 1));
  for (size_t i = 0; i < particles.size(); ++i) {
    Vector3 way = target - particles[i].position;
    if (timer_ <= time + staggeredTimers_[i]) continue;
    const float aside = Lerp(kArc, kLaterArc, staggeredTimers_[i] / kLongestStagger);
    const Vector3 arc(0, std::copysign(aside * way.x, -way.y), 0);
    particles[i].position += (way + arc) * std::clamp(seconds * speed, 0.0f, 1.0f);
    if (way.Length() <= kArrived) Land(i);
  }
}

// It vanishes in the counter, which jumps by itself.
void UIParticleSystem::Land(size_t particle) {
  Particles().particles[particle].life = 0;
  if (timer_ - lastLanding_ < kBetweenLandings) return;
  lastLanding_ = timer_;
  for (const auto& [word, sound] : kLandings)
    if (Name().find(word) != std::string::npos) return PlayUISound(sound);
}

void UIParticleSystem::BuildQuads(QuadList& quads) {
  quads.Use(Particles().DrawnTexture());
  for (const Quad& quad : Particles().FlatQuads()) quads.Add(quad);
}

}  // namespace casmora
