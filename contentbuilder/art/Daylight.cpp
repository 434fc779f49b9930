/*
 * Turns a city or a holiday into a prefab that holds a directional light and the ambience that
 * goes with it, and lays flat pictures of light or shade on the ground. Each mood is a constant
 * row of angles, colours and distances. A city's key picks the row from a table, a fallback row
 * serves cities without an entry, and one builder turns the row into components. The question
 * whether it is evening reads the same row as the daylight, so the two agree for any city.
 */
#include "contentbuilder/art/Daylight.h"

#include <map>

namespace content {
namespace {

// The views point at string literals, which live as long as the program. A colour put together at
// run time would dangle here.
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

constexpr Hour kMorning{34, 70, "#FFDFAC", 2.6f, "#7CA4DC", "#A8989C", "#D6EEF6", 165, 430, 0.46f, 0.36f},
    kAfternoon{31, 68, "#FFD698", 2.85f, "#7098DA", "#A4949C", "#E2E8F0", 175, 450, 0.5f, 0.4f},
    kSunny{27, 65, "#FFC674", 3.5f, "#6288DA", "#98849C", "#F4E0CC", 165, 430, 0.6f, 0.56f},
    kHoney{28, 66, "#FFCA7C", 3.2f, "#6C92DC", "#A08C98", "#FBE2C2", 170, 450, 0.54f, 0.48f},
    kDesert{26, 63, "#FFC27A", 3.3f, "#6480D8", "#A07C8C", "#FFC096", 190, 500, 0.46f, 0.7f, true},
    kSunset{28, 66, "#FFC074", 3, "#6490E0", "#8488AC", "#FFD2B4", 175, 480, 0.58f, 0.56f, true},
    kNeon{32, 68, "#FFC48C", 2.6f, "#6A8CE4", "#A888B4", "#F8C4D4", 170, 470, 0.42f, 0.4f, true},
    kWhiteNight{30, 66, "#FFD29C", 2.45f, "#74A0EA", "#9098D0", "#EBC9DE", 165, 450, 0.38f, 0.3f, true},
    kCityLights{34, 70, "#FFCA80", 2.45f, "#5884DA", "#7074BC", "#B4AEEC", 160, 450, 0.5f, 0.5f, true},
    kLanterns{34, 70, "#FFC070", 2.45f, "#5888D6", "#7478A8", "#C4A6E0", 160, 450, 0.5f, 0.55f, true},
    kGaslight{36, 70, "#FFCA74", 2.3f, "#4C7CC8", "#4C70B4", "#9CB4EC", 165, 450, 0.58f, 0.8f, true};

// Shared cloud and warmth of the three snow rows, so these change together. The two holiday rows
// bring their own values.
constexpr float kVeiled = 0.52f, kPale = 0.6f;

constexpr Hour kFrost{29, 71, "#FFCE88", 2.8f, "#6094DA", "#7C98CA", "#F0ECEE", 155, 400, kVeiled, kPale},
    kRosyFrost{28, 71, "#FFCA80", 2.9f, "#6096D8", "#8A98C6", "#FBE8D8", 165, 410, kVeiled, kPale},
    kBlueEvening{28, 71, "#FFCA7C", 2.9f, "#5892D8", "#7896CA", "#F8E4D8", 150, 400, kVeiled, kPale},
    kHalloween{30, 72, "#FFA84A", 1.5f, "#667CDC", "#6468BC", "#B080BC", 150, 480, 0.7f, 0.82f, true},
    kChristmas{27, 70, "#FFCA78", 3.1f, "#5890D6", "#7094C8", "#F8DCC4", 170, 480, 0.52f, 0.72f, true};

using Hours = std::map<std::string_view, Hour>;

// Hands back a reference into the table or to the fallback itself, so both must outlive the
// caller's use. They do here: the tables are static and the fallbacks are constants of the
// namespace. A temporary as the fallback would dangle.
const Hour& In(const Hours& hours, const City& city, const Hour& otherwise) {
  const auto hour = hours.find(city.key);
  return hour == hours.end() ? otherwise : hour->second;
}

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

// The sun stands at the bearing and the light looks the other way, hence the half turn: a bearing
// of 70 gives a turn of 250. Evening rows weaken the shadow to 0.8.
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

// Looks in its own table, not in that of HourOf, and falls back to kBlueEvening. None of the three
// rows it can yield has isEvening set, so the shadow keeps its full strength of 1.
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

void LayOnGround(Shape& shape, std::string_view material, const Vector3& middle, float halfWidth,
                 float halfDepth) {
  // Half extents, so the quad is twice as wide and deep as the arguments. The corners go round the
  // rectangle in order: half sizes 2 and 1 about the origin give (-2,-1), (2,-1), (2,1), (-2,1) in
  // x and z. All lie at the height of middle, which the caller has to choose.
  const Vector3 x{halfWidth, 0, 0}, z{0, 0, halfDepth};
  shape.Of(material).PictureQuad(middle - x - z, middle + x - z, middle + x + z, middle - x + z);
}

Prefab LightOnGround(const std::string& name, const Vector3& middle, float halfWidth, float halfDepth,
                     const Color& color) {
  Prefab light{.name = name, .castsShadow = false};
  LayOnGround(light.shape, "art/lamplight", middle, halfWidth, halfDepth);
  // The shape was empty and got a single material, so its only part is the first. A second
  // material in LayOnGround would stay untinted.
  for (Vertex& corner : light.shape.parts[0].corners) corner.color = color;
  return light;
}

}  // namespace content
