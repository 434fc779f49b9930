// Blend styles of the interface's effect shader, by name.
#pragma once
#include <string>
#include <string_view>

#include "core/Engine.h"
#include "engine/render/Material.h"

namespace casmora {

enum class BlendType {
  Custom,
  Opaque,
  Cutout,
  StandardAlpha,
  PremultipliedAlpha,
  StandardAdditive,
  PremultipliedAdditive,
  SoftAdditive,
  Multiplicative,
  DoubleMultiplicative,
  Dither,
};
enum class ColorBlend { Multiply, Screen, Overlay };

// Their numbers are what the shader's properties hold.
enum class BlendFactor {
  Zero,
  One,
  DstColor,
  SrcColor,
  OneMinusDstColor,
  SrcAlpha,
  OneMinusSrcColor,
  DstAlpha,
  OneMinusDstAlpha,
  SrcAlphaSaturate,
  OneMinusSrcAlpha,
};
enum class DepthTest { LessEqual = 4, Always = 8 };

namespace ExtendedMaterial {

std::string GetSrcBlendName(std::string_view name = "");
std::string GetDstBlendName(std::string_view name = "");

BlendType GetBlendType(const Material& material, BlendFactor source, BlendFactor destination);
// Returns the render type. The factors given count for the Custom style only.
std::string UpdateBlendType(BlendType blendType, Material& material, BlendFactor source,
                            BlendFactor destination, std::string_view srcBlendName = "",
                            std::string_view dstBlendName = "", bool updatesKeywords = true);

ColorBlend GetColorBlend(const Material& material);
void UpdateColorBlend(ColorBlend colorBlend, Material& material);

DepthTest GetZTest(const Material& material);
void SetZTest(DepthTest test, Material& material);
bool IsOverlay(const Material& material);
void SetOverlay(bool enabled, Material& material);

}  // namespace ExtendedMaterial
}  // namespace casmora
