// Colours in numbers, and what comes out when they are mixed: like light (RGB), like paint (RYB: red, yellow
// and blue) or like ink (CMYK).
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"

namespace casmora::colorKit {

enum class colorSpace { RGB, RYB, CMYK };
enum class mixingMethod { spaceAveraging, colorAveraging, colorComponentAveraging, eachAsPercentOfMax };

// The parts of a colour, three or four (CMYK), up to 255 or up to 1 as the names say. Conversions answer
// three times −1 when there are too many or too few.
using Components = std::vector<float>;

Components rgb255_to_ryb255(const Components& rgb255);
Components ryb255_to_rgb255(const Components& ryb255);
Components rgb255_to_cmykFloat(const Components& rgb255);
Components cmykFloat_to_rgb255(const Components& cmykFloat);
Components rgb255_to_cmyk255(const Components& rgb255);
Components cmyk255_to_rgb255(const Components& cmyk255);

float _float_to_255(float value);
float _255_to_float(float value);
std::string _float_to_hex(float value);
std::string _255_to_hex(float value);     // two digits or more
float _hex_to_255(std::string_view hex);  // throws when it is no number
float _hex_to_float(std::string_view hex);

Components color_to_array(const Color& color);              // without alpha
Color array_to_color(const Components& colorFloat);         // black unless it has three
Components color_to_space(const Color& color, colorSpace);  // up to 255
Color space_to_color(const Components& color255, colorSpace);

// One quantity for each colour; what has none is left out. Without a list all colours count alike.
Components mixColors(const std::vector<Components>& colors, const std::vector<float>& colorQuantities,
                     mixingMethod mm);
Color mixColors(const std::vector<Color>& colors, const std::vector<float>& colorQuantities,
                colorSpace csToUse, mixingMethod mm);
Color mixColors(const std::vector<Color>& colors, colorSpace csToUse, mixingMethod mm);

Color complimentary(const Color& origColor, colorSpace csToUse);

float distBetweenColors(const Components& color1,
                        const Components& color2);  // 0 when they aren't of one kind
float distBetweenColors(const Color& color1, const Color& color2, colorSpace colorSpaceUsed);

Components colorLerp(const Components& start, const Components& end, float lerpValue);
Color colorLerp(const Color& start, const Color& end, float lerpValue, colorSpace csToUse);

}  // namespace casmora::colorKit

// How much of the way something goes in a frame so that it arrives in time.
namespace casmora::lerpKit {

enum class guideDistance {
  distBetween_Other,
  distBetween_StartAndEnd,
  distBetween_CurrAndEnd,
  distBetween_StartAndCurr
};
enum class unitOfTime { frames, seconds };
enum class updateLocation { fixedUpdate, update };

inline float distance(float a, float b) {
  return std::abs(a - b);
}
inline float distance(const Vector2& a, const Vector2& b) {
  return (a - b).Length();
}
inline float distance(const Vector3& a, const Vector3& b) {
  return (a - b).Length();
}
float distance(const Color& a, const Color& b);  // of their parts up to 255

inline constexpr float kBlackToWhite = 441.67294f;

template <typename Value>
float calcGuideDistance(const Value& start, const Value& current, const Value& end, guideDistance GD) {
  if (GD == guideDistance::distBetween_StartAndEnd) return distance(start, end);
  if (GD == guideDistance::distBetween_StartAndCurr) return distance(start, current);
  if (std::is_same_v<Value, Color> && GD == guideDistance::distBetween_Other) return kBlackToWhite;
  return distance(current, end);
}

float timeToFrames(float time, unitOfTime uot_gd, updateLocation UL);
float calcLerpVelocity(float guideDistance, float timeToTravel_GD, unitOfTime uot_gd, updateLocation UL);

// The share of the way that is left.
template <typename Value>
float calcLerpValue(const Value& current, const Value& end, float lerpVelocity_DperF) {
  const float left = distance(current, end);
  return left > 0 ? std::clamp(lerpVelocity_DperF / left, 0.0f, 1.0f) : 1;
}

}  // namespace casmora::lerpKit
