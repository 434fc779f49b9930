#include "minigames/paintmixing/PaintMixture.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "core/GameUtility.h"
#include "minigames/paintmixing/ColorKit.h"

namespace casmora {
namespace {

using engine::Color;

struct Level {
  int primaries, secondaries;
  int least, most;  // twentieths of one paint
  int similar;      // wrong colours that are hard to tell from the right one
};
constexpr int kWhole = 20;

const Level& LevelAt(int level) {
  static constexpr std::array<Level, PaintMixture::kLastLevel> kLevels = {{{2, 0, 10, 10, 0},
                                                                           {2, 0, 6, 14, 0},
                                                                           {1, 1, 6, 14, 0},
                                                                           {3, 0, 4, 10, 0},
                                                                           {2, 1, 4, 10, 1},
                                                                           {2, 2, 4, 8, 1},
                                                                           {3, 1, 4, 8, 1},
                                                                           {3, 2, 2, 6, 3},
                                                                           {2, 3, 2, 6, 3},
                                                                           {3, 3, 2, 4, 3}}};
  return kLevels[static_cast<size_t>(std::clamp(level, 1, PaintMixture::kLastLevel) - 1)];
}

const std::vector<PaintMixture::Paint> kPrimaries = {
    {"Red", {1, 0, 0, 1}}, {"Yellow", {1, 0.92156863f, 0.015686275f, 1}}, {"Blue", {0, 0, 1, 1}}};
// Each is what the other two primaries make.
const std::vector<PaintMixture::Paint> kSecondaries = {
    {"Green", {0, 1, 0, 1}}, {"Magenta", {1, 0, 1, 1}}, {"Orange", {1, 0.65f, 0, 1}}};

struct Hue {
  float hue, saturation, value;  // 0..1
};

Hue ToHue(const Color& color) {
  const float value = std::max({color.r, color.g, color.b}),
              range = value - std::min({color.r, color.g, color.b});
  if (range <= 0) return {0, 0, value};
  float hue = color.r == value   ? (color.g - color.b) / range
              : color.g == value ? 2 + (color.b - color.r) / range
                                 : 4 + (color.r - color.g) / range;
  if (hue < 0) hue += 6;
  return {hue / 6, range / value, value};
}

Color ToColor(const Hue& from) {
  auto part = [&from](float first) {
    const float away = std::fmod(first + from.hue * 6, 6.0f);
    return from.value * (1 - from.saturation * std::clamp(std::min(away, 4 - away), 0.0f, 1.0f));
  };
  return {part(5), part(3), part(1), 1};
}

}  // namespace

void PaintMixture::Choose(int level, engine::Random& random) {
  level_ = level;
  const Level& with = LevelAt(level);
  std::vector<Paint> primaries = kPrimaries, secondaries = kSecondaries, paints;
  auto take = [&](std::vector<Paint>& from, int count) {
    for (int i = 0; i < count; ++i) {
      const int next = random.Int(0, static_cast<int>(from.size()));
      paints.push_back(from[static_cast<size_t>(next)]);
      from.erase(from.begin() + next);
    }
  };
  take(primaries, with.primaries);
  // What two primaries make is no third paint beside them yet.
  if (level <= 4 && primaries.size() == 1)
    std::erase_if(secondaries, [&](const Paint& paint) {
      const auto left = std::ranges::find(kPrimaries, primaries[0].color, &Paint::color);
      return paint.color == kSecondaries[static_cast<size_t>(left - kPrimaries.begin())].color;
    });
  take(secondaries, with.secondaries);
  const std::vector<int> shares =
      GameUtility::PickNumbersThatAddUp(static_cast<int>(paints.size()), kWhole, with.least, with.most);
  portions_.clear();
  for (size_t i = 0; i < paints.size(); ++i) portions_.push_back({paints[i], shares[i] * 100 / kWhole});
}

// A little paler and darker than the pure mixture, as paint is.
Color PaintMixture::GetCorrectCombinedColor() const {
  constexpr float colorSaturation = 0.8f;
  std::vector<Color> colors;
  std::vector<float> quantities;
  for (const Portion& portion : portions_) {
    colors.push_back(portion.paint.color);
    quantities.push_back(static_cast<float>(portion.percent) * 0.01f);
  }
  const Hue pure = ToHue(colorKit::mixColors(colors, quantities, colorKit::colorSpace::RYB,
                                             colorKit::mixingMethod::eachAsPercentOfMax));
  return ToColor({pure.hue, (3 * pure.saturation + colorSaturation) / 4, (4 * pure.value + 0.5f) / 5});
}

std::vector<Color> PaintMixture::GenerateWrongColors(int count, engine::Random& random) const {
  constexpr float similarHueVarianceIncrement = 0.1f, differentHueVarianceIncrement = 0.2f;
  constexpr float minVariance = 0.2f, maxVariance = 0.3f;
  const Hue right = ToHue(GetCorrectCombinedColor());
  float similar = similarHueVarianceIncrement, different = minVariance;
  std::vector<Color> colors;
  for (int i = 0; i < count; ++i) {
    const bool isSimilar = i < LevelAt(level_).similar;
    float& from = isSimilar ? similar : different;
    const float hue = right.hue + random.Float(from, from + 0.1f);
    from += isSimilar ? similarHueVarianceIncrement : differentHueVarianceIncrement;
    const float saturation = right.saturation + random.Float(similarHueVarianceIncrement, minVariance),
                value = right.value + random.Float(minVariance, maxVariance);
    colors.push_back(ToColor({hue - std::floor(hue), std::min(saturation, 1.0f), std::min(value, 1.0f)}));
  }
  random.Shuffle(colors);
  return colors;
}

}  // namespace casmora
