#include "house/Weather.h"

#include "engine/render/Light.h"
#include "house/GameManagerScript.h"

namespace casmora {

DESCRIBE(Weather) {}

namespace {

constexpr Color kOvercast{0.72f, 0.81f, 0.88f, 1}, kEveningSky{0.44f, 0.57f, 0.84f, 1};
constexpr Vector3 kHouse{6, 0, 6};  // its middle, roughly

}  // namespace

const Weather::Light Weather::kMist{.sun = {1, 0.89f, 0.69f, 1},
                                    .strength = 1.7f,
                                    .sky = {0.5f, 0.61f, 0.74f, 1},
                                    .ground = {0.5f, 0.52f, 0.6f, 1},
                                    .haze = {0.81f, 0.87f, 0.9f, 1},
                                    .clear = 46,
                                    .hidden = 125},
    Weather::kWinterEvening{.sun = {1, 0.82f, 0.62f, 1},
                            .strength = 1.7f,
                            .sky = {0.42f, 0.55f, 0.85f, 1},
                            .ground = {0.44f, 0.52f, 0.8f, 1},
                            .haze = {0.58f, 0.68f, 0.9f, 1},
                            .clear = 60,
                            .hidden = 260,
                            .cloud = 0.75f,
                            .warmth = 0.3f};

void Weather::SetMist(float share) {
  mist_ = share;
  Shine();
}

Color Weather::SkyInstead(const Color& fair) const {
  return Lerp(isSnow_ ? kEveningSky : fair, kOvercast, mist_);
}

void Weather::OnLateUpdate() {
  if (isSnow_ != HouseScene::S()->house.isUnderSnow) Shine();
}

void Weather::Shine() {
  GameManagerScript& scene = *GameManagerScript::S();
  auto& sun = *scene.exteriorLights->GetInChildren<DirectionalLight>(true);
  auto& air = *scene.exteriorLights->GetInChildren<Ambience>(true);
  if (!fair_)
    fair_ = {sun.color,    sun.intensity, air.sky,   air.ground, air.fogColor,
             air.fogStart, air.fogEnd,    air.cloud, air.warmth};
  isSnow_ = scene.house.isUnderSnow;
  auto now = [&](auto Light::*part) {
    return Lerp((isSnow_ ? kWinterEvening : *fair_).*part, kMist.*part, mist_);
  };
  sun.color = now(&Light::sun);
  sun.intensity = now(&Light::strength);
  air.sky = now(&Light::sky);
  air.ground = now(&Light::ground);
  air.fogColor = now(&Light::haze);
  air.fogStart = now(&Light::clear);
  air.fogEnd = now(&Light::hidden);
  air.cloud = now(&Light::cloud);
  air.warmth = now(&Light::warmth);
  air.spot = kHouse;
  air.spotlight = 1;
  scene.UpdateBackground();
}

}  // namespace casmora
