/*
 * Turns colours between RGB, RYB and CMYK, mixes them, and reckons how far apart they are and how
 * fast one moves to another. A colour with parts up to 1 is scaled to 255 by color_to_space,
 * worked on as a list of parts, and brought back by space_to_color. RGB is the hub: RYB and CMYK
 * are reached through it, not from one another. The conversions answer a list of the wrong length
 * with a marker, while text that is no hexadecimal number throws. Nothing is kept between calls.
 */
#include "minigames/paintmixing/ColorKit.h"

#include <charconv>
#include <cmath>
#include <numeric>
#include <stdexcept>

#include "engine/scene/Frame.h"

namespace casmora {
namespace colorKit {
namespace {

// No real part is negative, so a caller can tell this from a colour. The scaling helpers clamp at
// 0 and wipe the mark out, which is why a wrong count ends as black in space_to_color.
const Components kInvalid = {-1, -1, -1};

template <typename Change>
Components Each(Components parts, Change change) {
  for (float& part : parts) part = change(part);
  return parts;
}

// Rounding may lead a little out of bounds, and colours without any white to a division by 0.
Components Clean(Components parts, float most) {
  // An infinity is logged and becomes 0; a NaN becomes 0 without a word. The test for finite
  // values is needed because std::clamp alone would let a NaN through.
  return Each(std::move(parts), [most](float part) {
    if (std::isinf(part)) log::Error("is Inf or Neg Inf");
    return std::isfinite(part) ? std::clamp(part, 0.0f, most) : 0;
  });
}

float Highest(const Components& parts) {
  return *std::ranges::max_element(parts);
}

// Keeps the strength of the strongest part.
void Strengthen(Components& parts, float highest) {
  // A colour of nothing but zeros is left alone, as the division would be by 0.
  if (const float now = Highest(parts); now != 0)
    for (float& part : parts) part *= highest / now;
}

}  // namespace

// The white that all three parts share is set aside, the coloured rest is converted, and the white
// is added again at the end. What red and green have in common becomes yellow, and green that is
// left over counts as yellow and blue alike: {0, 255, 0} gives {0, 255, 255}.
Components rgb255_to_ryb255(const Components& rgb255) {
  if (rgb255.size() != 3) return kInvalid;
  const float white = *std::ranges::min_element(rgb255);
  float red = rgb255[0] - white, green = rgb255[1] - white, blue = rgb255[2] - white;
  const float highest = std::max({red, green, blue});
  float yellow = std::min(red, green);
  red -= yellow;
  green -= yellow;
  if (blue != 0 && green != 0) {
    blue *= 0.5f;
    green *= 0.5f;
  }
  Components ryb = {red, yellow + green, blue + green};
  // Comes before the white is added, because highest was measured without it. Orange {255, 166, 0}
  // stands at {89, 166, 0} here and is raised to about {137, 255, 0}.
  Strengthen(ryb, highest);
  return Clean(Each(std::move(ryb), [white](float part) { return part + white; }), 255);
}

// The way back from rgb255_to_ryb255, again without the shared white. What yellow and blue have in
// common becomes green, and yellow that is left over goes to red and green alike: {0, 255, 255}
// gives {0, 255, 0}.
Components ryb255_to_rgb255(const Components& ryb255) {
  if (ryb255.size() != 3) return kInvalid;
  const float white = *std::ranges::min_element(ryb255);
  float red = ryb255[0] - white, yellow = ryb255[1] - white, blue = ryb255[2] - white;
  const float highest = std::max({red, yellow, blue});
  float green = std::min(yellow, blue);
  yellow -= green;
  blue -= green;
  if (blue != 0 && green != 0) {
    blue *= 2;
    green *= 2;
  }
  Components rgb = {red + yellow, green + yellow, blue};
  Strengthen(rgb, highest);
  return Clean(Each(std::move(rgb), [white](float part) { return part + white; }), 255);
}

Components rgb255_to_cmykFloat(const Components& rgb255) {
  if (rgb255.size() != 3) return kInvalid;
  const float light = Highest(rgb255);
  // Black has no light to divide by, so it is answered as black ink alone.
  if (light <= 0) return {0, 0, 0, 1};
  // The inks are shares of the strongest part, and the black is what that part lacks to 255. {128,
  // 64, 0} gives 0, 0.5, 1 and about 0.5.
  return Clean({(light - rgb255[0]) / light, (light - rgb255[1]) / light, (light - rgb255[2]) / light,
                (255 - light) / 255},
               1);
}

Components cmykFloat_to_rgb255(const Components& cmykFloat) {
  if (cmykFloat.size() != 4) return kInvalid;
  // The black dims all three parts alike before the inks take their shares, which undoes
  // rgb255_to_cmykFloat.
  const float light = 255 * (1 - cmykFloat[3]);
  return Clean({light * (1 - cmykFloat[0]), light * (1 - cmykFloat[1]), light * (1 - cmykFloat[2])}, 255);
}

Components rgb255_to_cmyk255(const Components& rgb255) {
  // The count is checked here as well, because _float_to_255 would turn the −1 of the marker into
  // 0.
  return rgb255.size() == 3 ? Each(rgb255_to_cmykFloat(rgb255), _float_to_255) : kInvalid;
}

Components cmyk255_to_rgb255(const Components& cmyk255) {
  // Each keeps the number of parts, so cmykFloat_to_rgb255 still notices a wrong count.
  return cmykFloat_to_rgb255(Each(cmyk255, _255_to_float));
}

// ---- Numbers

float _float_to_255(float value) {
  return std::clamp(value * 255, 0.0f, 255.0f);
}
float _255_to_float(float value) {
  return std::clamp(value / 255, 0.0f, 1.0f);
}
std::string _float_to_hex(float value) {
  return _255_to_hex(value * 255);
}

std::string _255_to_hex(float value) {
  // Halves go to the even neighbour in the usual rounding mode: 127.5 becomes 128, thus "80". The
  // step over int32_t is there for negative values, whose direct conversion from float to unsigned
  // is undefined; −1 is written as "ffffffff".
  return fmt::format("{:02x}", static_cast<uint32_t>(static_cast<int32_t>(std::nearbyint(value))));
}

float _hex_to_255(std::string_view hex) {
  uint32_t value = 0;
  auto [end, error] = std::from_chars(hex.data(), hex.data() + hex.size(), value, 16);
  // The whole text has to be digits. An empty text, a prefix such as "0x" and a number beyond 32
  // bits are all refused.
  if (error != std::errc() || end != hex.data() + hex.size())
    throw std::invalid_argument(fmt::format("\"{}\" is no hexadecimal number", hex));
  // Read as signed before it is clamped, so "ffffffff" is −1 and gives 0, while "1ff" gives 255.
  return std::clamp(static_cast<float>(static_cast<int32_t>(value)), 0.0f, 255.0f);
}

float _hex_to_float(std::string_view hex) {
  return _hex_to_255(hex) / 255;
}

Components color_to_array(const Color& color) {
  return {color.r, color.g, color.b};
}

Color array_to_color(const Components& colorFloat) {
  // Alpha is set to 1, since color_to_array dropped it; a colour that goes through the conversions
  // comes back opaque.
  return colorFloat.size() == 3 ? Color{colorFloat[0], colorFloat[1], colorFloat[2], 1} : Color{0, 0, 0, 1};
}

Components color_to_space(const Color& color, colorSpace csToUse) {
  const Components rgb255 = Each(color_to_array(color), _float_to_255);
  if (csToUse == colorSpace::RGB) return rgb255;
  return csToUse == colorSpace::RYB ? rgb255_to_ryb255(rgb255) : rgb255_to_cmyk255(rgb255);
}

Color space_to_color(const Components& color255, colorSpace csToUse) {
  return array_to_color(Each(csToUse == colorSpace::RGB   ? color255
                             : csToUse == colorSpace::RYB ? ryb255_to_rgb255(color255)
                                                          : cmyk255_to_rgb255(color255),
                             _255_to_float));
}

// ---- Mixing

namespace {

struct Portion {
  const Components* color;
  float quantity;
};

// One after the other, by what is there already.
Components SpaceAveraging(const std::vector<Portion>& portions) {
  // A running average: each colour is blended in by its share of all that is in the mixture so
  // far. With quantities 1, 1 and 2 both blends go half way, which leaves shares of 1/4, 1/4 and
  // 1/2.
  Components mixture = *portions[0].color;
  float quantity = portions[0].quantity;
  for (size_t i = 1; i < portions.size(); ++i) {
    const float more = portions[i].quantity;
    // Skipped because with nothing in the mixture yet the share would be 0 / 0.
    if (more == 0) continue;
    mixture = colorLerp(mixture, *portions[i].color, more / (quantity + more));
    quantity += more;
  }
  return mixture;
}

// Colours that have nothing of a part may be left out of its average.
Components Averaging(const std::vector<Portion>& portions, bool skipsMissing) {
  Components mixture(portions[0].color->size(), 0);
  for (size_t part = 0; part < mixture.size(); ++part) {
    float quantity = 0;
    for (const Portion& portion : portions) {
      const float value = (*portion.color)[part];
      // Two equal portions with the values 200 and 0 give 200 when the missing part is skipped,
      // and 100 when it counts.
      if (skipsMissing && value == 0) continue;
      mixture[part] += portion.quantity * value;
      quantity += portion.quantity;
    }
    mixture[part] = quantity == 0 ? 0 : mixture[part] / quantity;
  }
  return mixture;
}

// The strongest part is at its full strength, the others keep their share of it.
Components EachAsPercentOfMax(const std::vector<Portion>& portions) {
  Components sums(portions[0].color->size(), 0);
  for (const Portion& portion : portions)
    for (size_t part = 0; part < sums.size(); ++part) sums[part] += portion.quantity * (*portion.color)[part];
  const float highest = Highest(sums);
  if (highest <= 0) return Components(sums.size(), 0);
  // The quantities needn't add up to 1, as their scale cancels out. Red {255, 0, 0} at 0.7 and
  // yellow {0, 255, 0} at 0.3 sum to 178.5 and 76.5, which gives {255, 109, 0}.
  return Each(std::move(sums), [highest](float sum) { return std::floor(sum / highest * 255); });
}

}  // namespace

Components mixColors(const std::vector<Components>& colors, const std::vector<float>& colorQuantities,
                     mixingMethod mm) {
  // One colour comes back unchanged whatever its quantity or the method. This comes before the
  // lists are compared, so it holds even when the quantities don't fit.
  if (colors.size() == 1) return colors[0];
  if (colors.empty() || colorQuantities.size() != colors.size())
    return Components(colors.empty() ? 3 : colors[0].size(), 0);
  std::vector<Portion> portions;
  // The portions point into colors and don't copy it, so they must not outlive this call.
  for (size_t i = 0; i < colors.size(); ++i) portions.push_back({&colors[i], colorQuantities[i]});
  switch (mm) {
    case mixingMethod::spaceAveraging:
      return SpaceAveraging(portions);
    case mixingMethod::colorComponentAveraging:
      return Averaging(portions, true);
    case mixingMethod::eachAsPercentOfMax:
      return EachAsPercentOfMax(portions);
    default:
      return Averaging(portions, false);
  }
}

Color mixColors(const std::vector<Color>& colors, const std::vector<float>& colorQuantities,
                colorSpace csToUse, mixingMethod mm) {
  std::vector<Components> parts;
  for (const Color& color : colors) parts.push_back(color_to_space(color, csToUse));
  return space_to_color(mixColors(parts, colorQuantities, mm), csToUse);
}

Color mixColors(const std::vector<Color>& colors, colorSpace csToUse, mixingMethod mm) {
  return mixColors(colors, std::vector<float>(colors.size(), 1), csToUse, mm);
}

// ---- Between colours

Color complimentary(const Color& origColor, colorSpace csToUse) {
  // The space decides what the opposite is: red {255, 0, 0} turns into {0, 255, 255}, which is
  // cyan in RGB but green in RYB.
  return space_to_color(Each(color_to_space(origColor, csToUse), [](float part) { return 255 - part; }),
                        csToUse);
}

float distBetweenColors(const Components& color1, const Components& color2) {
  // A 0 therefore doesn't prove that two lists are equal. The check also keeps the sum below from
  // reading past the end of a shorter second list.
  if (color1.size() != color2.size()) return 0;
  return std::sqrt(std::transform_reduce(color1.begin(), color1.end(), color2.begin(), 0.0f, std::plus(),
                                         [](float a, float b) { return (a - b) * (a - b); }));
}

float distBetweenColors(const Color& color1, const Color& color2, colorSpace colorSpaceUsed) {
  return distBetweenColors(color_to_space(color1, colorSpaceUsed), color_to_space(color2, colorSpaceUsed));
}

Components colorLerp(const Components& start, const Components& end, float lerpValue) {
  if (start.size() != end.size()) return start;
  Components between = start;
  for (size_t i = 0; i < between.size(); ++i) between[i] = Lerp(start[i], end[i], lerpValue);
  return between;
}

Color colorLerp(const Color& start, const Color& end, float lerpValue, colorSpace csToUse) {
  // The way between depends on the space. Half way from pure yellow to pure blue lies grey in RGB,
  // but a dark green in RYB.
  return space_to_color(colorLerp(color_to_space(start, csToUse), color_to_space(end, csToUse), lerpValue),
                        csToUse);
}

}  // namespace colorKit

namespace lerpKit {

float distance(const Color& a, const Color& b) {
  return colorKit::distBetweenColors(a, b, colorKit::colorSpace::RGB);
}

float timeToFrames(float time, unitOfTime uot_gd, updateLocation UL) {
  if (uot_gd == unitOfTime::frames) return time;
  // With update the length of the current frame is used, so the answer changes with the frame
  // rate: 0.5 seconds are 30 frames at 1/60 second each.
  return time / (UL == updateLocation::update ? Clock::Delta() : kFixedStep);
}

float calcLerpVelocity(float guideDistance, float timeToTravel_GD, unitOfTime uot_gd, updateLocation UL) {
  // The distance to go in each frame, which calcLerpValue then sets against the way that is left.
  // 300 in 30 frames makes 10 a frame.
  return guideDistance / timeToFrames(timeToTravel_GD, uot_gd, UL);
}

}  // namespace lerpKit
}  // namespace casmora
