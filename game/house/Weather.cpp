/*
 * Lights the house and its haze anew in each frame. OnLateUpdate takes the light of the current
 * Ambience into own_, or outside mixes it from the hour, snow, evening and dawn. What is seen,
 * shown_, fades from before_ to own_ when the Ambience changes, and Shine writes it back into that
 * Ambience. SkyInstead mixes a sky colour by the same rules, with the snow and evening that
 * OnLateUpdate noted last.
 */
#include "house/Weather.h"

#include "engine/base/Curve.h"
#include "house/GameManagerScript.h"
#include "house/Surroundings.h"
#include "house/camera/HouseCamera.h"

namespace casmora {

DESCRIBE(Weather) {}

namespace {

constexpr Color kDawnSky{0.56f, 0.8f, 0.98f, 1}, kEveningSky{1, 0.78f, 0.68f, 1},
    kWinterSky{0.44f, 0.57f, 0.84f, 1};
constexpr Vector3 kHouse{6, 0, 6}, kStage{6, 0, 14};  // its middle, roughly, and where it is celebrated
constexpr float kOnStage = 0.4f;  // so much of the sun a cloud takes around a house that is celebrated

// References, not copies: reading them makes a Light, assigning to them changes the sun and the
// air. Their order has to be that of Light's members, of the list in Between and of the one in
// Shine, or values land in the wrong place.
auto PartsOf(Ambience& air) {
  auto& sun = *air.Get<DirectionalLight>();
  return std::tie(sun.color, sun.intensity, air.sky, air.ground, air.fogColor, air.fogStart, air.fogEnd,
                  air.cloud, air.warmth, air.front);
}

}  // namespace

// A fresh morning, noon below large clouds, and late golden light. The sun shines from the side of the front,
// so that shadows lie on the lawn for all to see.
const std::array<Weather::Hour, kDayHours> Weather::kHours = {{{{.sun = {1, 0.91f, 0.7f, 1},
                                                                 .strength = 2.7f,
                                                                 .sky = {0.48f, 0.6f, 0.78f, 1},
                                                                 .ground = {0.8f, 0.72f, 0.72f, 1},
                                                                 .haze = {0.82f, 0.95f, 0.95f, 1},
                                                                 .clear = 120,
                                                                 .hidden = 620,
                                                                 .cloud = 0.62f,
                                                                 .warmth = 0.22f},
                                                                36,
                                                                150},
                                                               {{.sun = {1, 0.92f, 0.72f, 1},
                                                                 .strength = 2.6f,
                                                                 .sky = {0.5f, 0.62f, 0.82f, 1},
                                                                 .ground = {0.8f, 0.72f, 0.73f, 1},
                                                                 .haze = {0.78f, 0.92f, 1, 1},
                                                                 .clear = 120,
                                                                 .hidden = 620,
                                                                 .cloud = 0.62f,
                                                                 .warmth = 0.2f},
                                                                42,
                                                                154},
                                                               {{.sun = {1, 0.87f, 0.62f, 1},
                                                                 .strength = 2.8f,
                                                                 .sky = {0.48f, 0.59f, 0.8f, 1},
                                                                 .ground = {0.82f, 0.71f, 0.7f, 1},
                                                                 .haze = {0.94f, 0.93f, 0.84f, 1},
                                                                 .clear = 120,
                                                                 .hidden = 640,
                                                                 .cloud = 0.62f,
                                                                 .warmth = 0.22f},
                                                                33,
                                                                150}}};

// Dawn is mixed in by its share, while the evenings replace the hour's light outright. Under snow
// kWinterEvening is taken, whether or not it is evening.
const Weather::Light Weather::kDawn{.sun = {1, 0.86f, 0.6f, 1},
                                    .strength = 2.6f,
                                    .sky = {0.45f, 0.57f, 0.82f, 1},
                                    .ground = {0.9f, 0.77f, 0.7f, 1},
                                    .haze = {1, 0.93f, 0.8f, 1},
                                    .clear = 150,
                                    .hidden = 800,
                                    .cloud = 0.66f,
                                    .warmth = 0.18f},
    Weather::kEvening{.sun = {1, 0.74f, 0.48f, 1},
                      .strength = 2.0f,
                      .sky = {0.47f, 0.57f, 0.84f, 1},
                      .ground = {0.5f, 0.5f, 0.74f, 1},
                      .haze = {0.78f, 0.52f, 0.68f, 1},
                      .clear = 126,
                      .hidden = 172,
                      .cloud = 0.42f,
                      .warmth = 0.38f},
    Weather::kWinterEvening{.sun = {1, 0.82f, 0.56f, 1},
                            .strength = 1.9f,
                            .sky = {0.42f, 0.58f, 0.8f, 1},
                            .ground = {0.48f, 0.56f, 0.8f, 1},
                            .haze = {0.68f, 0.76f, 0.94f, 1},
                            .clear = 84,
                            .hidden = 230,
                            .cloud = 0.5f,
                            .warmth = 0.36f};

void Weather::SetDawn(float share) {
  dawn_ = share;
  GameManagerScript::S()->UpdateBackground();
}

// Goes in two stretches that meet at kForenoon. Up to there the sky leaves snow or evening for a
// fair one with a fixed touch of dawn: at half of kForenoon it is halfway. Beyond it only the dawn
// grows, until at 1 the sky is kDawnSky. On a fair day both stretches together are a plain mix by
// dawn_.
Color Weather::SkyInstead(const Color& fair) const {
  const Color later = isSnow_      ? kWinterSky
                      : isEvening_ ? kEveningSky
                                   : fair,
              morning = Lerp(fair, kDawnSky, std::max(dawn_, kForenoon));
  return Lerp(later, morning, std::min(dawn_ / kForenoon, 1.0f));
}

void Weather::OnLateUpdate() {
  constexpr float kChangesIn = 0.5f;  // seconds
  const GameManagerScript& scene = *GameManagerScript::S();
  const bool isOutside = scene.exteriorLights->IsActiveSelf();
  if (Ambience* air = Ambience::Current(); air != air_.Get()) {
    // Fades only from one Ambience to another; the first, or one after none, shows at once.
    share_ = air_ ? 0 : 1;
    // Gives the old Ambience its unmixed light back before air_ and own_ change. Otherwise a later
    // return would read a half-faded light as its own.
    if (air_) Shine(own_);
    before_ = shown_;
    air_ = air;
    if (!air) return;
    // Has to be read before Shine below writes into the new Ambience for the first time.
    own_ = std::make_from_tuple<Light>(PartsOf(*air));
  }
  if (!air_) return;
  if (isSnow_ != scene.house.isUnderSnow || isEvening_ != scene.house.isEvening) {
    isSnow_ = scene.house.isUnderSnow;
    isEvening_ = scene.house.isEvening;
    // The dawn stays as it is; this is for the background, which depends on snow and evening too.
    SetDawn(dawn_);
  }
  if (isOutside) {
    // Outside, the hour's light takes the place of what was read from the Ambience, and the sun
    // turns to the hour's height and bearing without a fade.
    const auto& [fair, height, bearing] = kHours[Get<Surroundings>()->Hour()];
    air_->GetTransform()->SetLocalRotation(Quaternion::FromEuler({height, bearing, 0}));
    const Light later = isSnow_      ? kWinterEvening
                        : isEvening_ ? kEvening
                                     : fair,
                morning = Between(fair, kDawn, std::max(dawn_, kForenoon));
    // The same two stretches as in SkyInstead, so that light and sky change together.
    own_ = Between(later, morning, std::min(dawn_ / kForenoon, 1.0f));
  }
  share_ = std::min(share_ + Clock::Delta() / kChangesIn, 1.0f);
  // At the end own_ is taken as it is, since Between would give a light without haze distances of
  // its own.
  shown_ = share_ < 1 ? Between(before_, own_, share_) : own_;
  // Only raises a cloud below kOnStage: 0.62 stays, while 0.2 becomes 0.3 when Admires() is 0.5.
  // As own_ is left alone, this doesn't add up over the frames.
  shown_.cloud = Lerp(shown_.cloud, std::max(shown_.cloud, kOnStage), scene.houseCamera->Admires());
  Shine(shown_);
  // Must follow Shine, which puts the spot back on the house. Halfway it lies at {6, 0, 10}.
  air_->spot = Lerp(kHouse, kStage, std::clamp(scene.houseCamera->Admires(), 0.0f, 1.0f));
}

// Where there is no haze, it lies beyond all that one sees.
Weather::Light Weather::Between(Light a, Light b, float share) {
  constexpr float kBeyond = 900;
  // A hidden of 0 means no haze. Mixed as a plain number it would draw the haze close to the eye
  // midway, so that side gets far distances and the other's colour, which keeps the tint steady.
  // Half of it with 120 and 640 gives 510 and 1220. The lights come by value because they are
  // changed here.
  for (auto [clear, hazy] : {std::pair{&a, &b}, {&b, &a}})
    if (clear->hidden == 0) clear->haze = hazy->haze, clear->clear = kBeyond, clear->hidden = 2 * kBeyond;
  return {Lerp(a.sun, b.sun, share),       Lerp(a.strength, b.strength, share),
          Lerp(a.sky, b.sky, share),       Lerp(a.ground, b.ground, share),
          Lerp(a.haze, b.haze, share),     Lerp(a.clear, b.clear, share),
          Lerp(a.hidden, b.hidden, share), Lerp(a.cloud, b.cloud, share),
          Lerp(a.warmth, b.warmth, share), Lerp(a.front, b.front, share)};
}

// Needs an air_, which both calls in OnLateUpdate make sure of. Spot and clearing are no part of a
// Light, so they are reset each time.
void Weather::Shine(const Light& light) const {
  constexpr float kNoClearing = -20;
  PartsOf(*air_) = std::tie(light.sun, light.strength, light.sky, light.ground, light.haze, light.clear,
                            light.hidden, light.cloud, light.warmth, light.front);
  air_->clearing = kNoClearing;
  air_->spot = kHouse;
  air_->spotlight = 1;
}

}  // namespace casmora
