/*
 * Turns the hour a city is known for into a prefab that lights the town. Tables name an Hour by
 * the key of the city, In looks it up or falls back on a common one, and Light writes its values
 * into a sun and an ambience. Daylight and IsEvening ask the same table, so lit lamps agree with
 * the light of the day. The lights for Christmas and Halloween skip the tables and are the same
 * for any city. LightOnGround stands apart: it makes a flat patch of colour, not a light
 * component.
 */
#include "contentbuilder/art/towns/Daylight.h"

#include <map>

#include "contentbuilder/art/shapes/Building.h"

namespace content::towns {
namespace {

// The constants below fill this by position, so a field put in or moved here shifts their values.
// isEvening comes last and may be left out.
struct Hour {
  float height, bearing;  // of the sun, in degrees
  std::string_view sun;
  float strength;
  std::string_view sky, ground;  // what shines into the shade, from above and from below
  std::string_view haze;
  float clear, hidden;  // how far one sees
  float cloud;          // takes so much of its sun from all but the square
  float warmth;         // comes back there from bright stones, and in the evening from lamps
  bool isEvening = false;
};

// Those that end in true count as evenings, which lights the lamps and softens the shadows; the
// first four leave it out and are hours of the day.
constexpr Hour kMorning{34, 70, "#FFDFAC", 2.9f, "#6C97D9", "#9E919E", "#D6EEF6", 165, 430, 0.54f, 0.42f},
    kAfternoon{31, 68, "#FFD698", 3.1f, "#628BD7", "#9A8B9C", "#E2E8F0", 175, 450, 0.58f, 0.46f},
    kSunny{27, 65, "#FFCA7E", 3.3f, "#567DD6", "#8F7C9C", "#F4E0CC", 165, 430, 0.68f, 0.66f},
    kHoney{28, 66, "#FFCA7C", 3.4f, "#5E85D7", "#968498", "#FBE2C2", 170, 450, 0.61f, 0.52f},
    kDesert{27, 63, "#FFCE88", 3.6f, "#5590E4", "#A08C96", "#FFDCAE", 190, 500, 0.52f, 0.6f, true},
    kSunset{28, 66, "#FFC074", 3.3f, "#5985DC", "#7E80AC", "#FFCDAE", 175, 480, 0.6f, 0.62f, true},
    kNeon{32, 68, "#FFC48C", 2.8f, "#5F80E0", "#9C7CB2", "#F8BCD0", 170, 470, 0.5f, 0.48f, true},
    kWhiteNight{30, 66, "#FFD29C", 2.6f, "#6894E5", "#868ECE", "#E8C2DB", 165, 450, 0.47f, 0.4f, true},
    kCityLights{34, 70, "#FFCA80", 2.6f, "#4F7AD5", "#686DB8", "#AEA9EA", 160, 450, 0.56f, 0.6f, true},
    kLanterns{34, 70, "#FFC070", 2.6f, "#507ED1", "#6C72A4", "#BE9FDE", 160, 450, 0.56f, 0.65f, true},
    kGaslight{36, 70, "#FFCA74", 2.5f, "#4068BE", "#4264AC", "#8CA4E4", 165, 450, 0.68f, 0.88f, true};

// Cloud and warmth that the three ordinary winter hours have in common.
constexpr float kVeiled = 0.63f, kPale = 0.62f;

constexpr Hour kFrost{29, 71, "#FFDE9C", 2.8f, "#4F8ED3", "#6C90C3", "#DAE0F1", 155, 400, kVeiled, kPale},
    kRosyFrost{28, 71, "#FFDC98", 2.8f, "#4F8ED2", "#778FC0", "#EADAE2", 165, 410, kVeiled, kPale},
    kBlueEvening{28, 71, "#FFDC98", 2.8f, "#498BD1", "#698EC3", "#DAD8E6", 150, 400, kVeiled, kPale},
    kHalloween{30, 72, "#FFA84A", 1.5f, "#4E62CC", "#5050AC", "#8C64B0", 150, 480, 0.8f, 0.95f, true},
    kChristmas{27, 70, "#FFDC98", 2.9f, "#4888CE", "#648BC1", "#D8D0DA", 170, 480, 0.65f, 0.66f, true};

using Hours = std::map<std::string_view, Hour>;

// Hands out a reference to the entry or to the fallback itself, so both have to outlive the call.
// The static tables and the constants above do; a temporary would not.
const Hour& In(const Hours& hours, const City& city, const Hour& otherwise) {
  const auto hour = hours.find(city.key);
  return hour == hours.end() ? otherwise : hour->second;
}

// Cities that are not listed get kAfternoon, such as Chicago, which has an entry for winter but
// none here.
const Hour& HourOf(const City& city) {
  static const Hours hours = {{"waco", kSunny},           {"kansas_city", kSunny},
                              {"phoenix", kDesert},       {"salt_lake_city", kMorning},
                              {"san_diego", kSunset},     {"new_york", kCityLights},
                              {"new_orleans", kGaslight}, {"miami", kNeon},
                              {"lisbon", kHoney},         {"valencia", kMorning},
                              {"marseille", kMorning},    {"oslo", kWhiteNight},
                              {"athens", kHoney},         {"naples", kSunset},
                              {"kyoto", kLanterns}};
  return In(hours, city, kAfternoon);
}

// The bearing says where the sun stands, and the light has to look the other way: kMorning at 70
// gives a turn of 250, tilted by 34. Shadows have a strength of 0.8 in the evening and 1 by day.
Prefab Light(const std::string& name, const Hour& hour) {
  return {.name = name,
          .turn = hour.bearing + 180,
          .tilt = hour.height,
          .components = {{{"type", "DirectionalLight"},
                          {"color", hour.sun},
                          {"intensity", hour.strength},
                          {"shadow", hour.isEvening ? 0.8f : 1}},
                         {{"type", "Ambience"},
                          {"sky", hour.sky},
                          {"ground", hour.ground},
                          {"fogColor", hour.haze},
                          {"fogStart", hour.clear},
                          {"fogEnd", hour.hidden},
                          {"clearing", 18.0f},
                          {"cloud", hour.cloud},
                          {"warmth", hour.warmth}}}};
}

}  // namespace

Prefab Daylight(const City& city) {
  return Light("Daylight", HourOf(city));
}

bool IsEvening(const City& city) {
  return HourOf(city).isEvening;
}

// A table of its own, with kBlueEvening for cities that are not in it. IsEvening does not look
// here but at the ordinary hour, so New York counts as evening with snow as well.
Prefab WinterLight(const City& city) {
  static const Hours hours = {
      {"kansas_city", kFrost}, {"salt_lake_city", kRosyFrost}, {"chicago", kFrost}, {"new_york", kRosyFrost},
      {"london", kRosyFrost},  {"budapest", kRosyFrost},       {"sapporo", kFrost}};
  return Light("WinterLight", In(hours, city, kBlueEvening));
}

Prefab SnowyChristmasLight() {
  return Light("ChristmasLight", kChristmas);
}

Prefab HalloweenLight() {
  return Light("HalloweenLight", kHalloween);
}

Prefab LightOnGround(const std::string& name, const Vector3& middle, float halfWidth, float halfDepth,
                     const Color& color) {
  Prefab light{.name = name, .castsShadow = false};
  LayOnGround(light.shape, "art/lamplight", middle, halfWidth, halfDepth);
  // The colour goes into the corners and not into a material, so patches of different colours can
  // share art/lamplight. LayOnGround must come first, as it makes the part whose corners are
  // coloured here.
  for (Vertex& corner : light.shape.parts[0].corners) corner.color = color;
  return light;
}

}  // namespace content::towns
