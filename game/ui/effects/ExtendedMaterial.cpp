/*
 * Translates between named blend styles and the factors, depth writing and keywords of a material.
 * One table serves both ways: setting a style looks it up by type, and reading one back searches
 * by factors. Color blend and depth test are handled apart from the style, through their own
 * keywords and property.
 */
#include "ui/effects/ExtendedMaterial.h"

namespace casmora::ExtendedMaterial {
namespace {

struct Style {
  BlendType type;
  BlendFactor source, destination;
  std::string_view renderType;
  bool writesDepth;
  std::string_view keyword;  // the only one that is on
};

using enum BlendFactor;
// Apart from One with Zero, which three styles share, each pair of factors occurs once.
// GetBlendType relies on this to tell the styles apart.
constexpr Style kStyles[] = {
    {BlendType::Opaque, One, Zero, "", true, ""},
    {BlendType::Cutout, One, Zero, "TransparentCutout", true, "ALPHACUTOFF_ON"},
    {BlendType::StandardAlpha, SrcAlpha, OneMinusSrcAlpha, "Transparent", false, "ALPHABLEND_ON"},
    {BlendType::PremultipliedAlpha, One, OneMinusSrcAlpha, "Transparent", false, "ALPHAPREMULT_ON"},
    {BlendType::StandardAdditive, SrcAlpha, One, "Transparent", false, "ALPHAADDITIVE_ON"},
    {BlendType::PremultipliedAdditive, One, One, "Transparent", false, "ALPHAPREMULT_ON"},
    {BlendType::SoftAdditive, OneMinusDstColor, One, "Transparent", false, "ALPHAADDITIVE_ON"},
    {BlendType::Multiplicative, DstColor, Zero, "", true, ""},
    {BlendType::DoubleMultiplicative, DstColor, SrcColor, "Transparent", false, "ALPHABLEND_ON"},
    {BlendType::Dither, One, Zero, "TransparentCutout", true, "ALPHADITHER_ON"},
};

// Must list every keyword that a style can use, since only these are switched on or off.
constexpr std::string_view kKeywords[] = {"ALPHABLEND_ON", "ALPHAPREMULT_ON", "ALPHAADDITIVE_ON",
                                          "ALPHACUTOFF_ON", "ALPHADITHER_ON"};

// Custom is not in the table, so it falls through to the end, where the destination decides. Zero
// there means opaque with depth writing; SrcAlpha with One, for instance, is transparent, writes
// no depth and uses ALPHABLEND_ON.
Style StyleOf(BlendType type, BlendFactor source, BlendFactor destination) {
  for (const Style& style : kStyles) {
    if (style.type == type) return style;
  }
  bool transparent = destination != Zero;
  return {BlendType::Custom, source,
          destination,       transparent ? "Transparent" : "",
          !transparent,      transparent ? "ALPHABLEND_ON" : ""};
}

}  // namespace

std::string GetSrcBlendName(std::string_view name) {
  return std::string(name.empty() ? "_SrcBlend" : name);
}
std::string GetDstBlendName(std::string_view name) {
  return std::string(name.empty() ? "_DstBlend" : name);
}

BlendType GetBlendType(const Material& material, BlendFactor source, BlendFactor destination) {
  // These factors fit three styles, so the keywords decide. The table search below would stop at
  // Opaque for all of them.
  if (source == One && destination == Zero) {
    return material.IsOn("ALPHACUTOFF_ON")   ? BlendType::Cutout
           : material.IsOn("ALPHADITHER_ON") ? BlendType::Dither
                                             : BlendType::Opaque;
  }
  for (const Style& style : kStyles) {
    if (style.source == source && style.destination == destination) return style.type;
  }
  // Only factors outside the table end up here. A Custom style set with One and One reads back as
  // PremultipliedAdditive.
  return BlendType::Custom;
}

std::string UpdateBlendType(BlendType blendType, Material& material, BlendFactor source,
                            BlendFactor destination, std::string_view srcBlendName,
                            std::string_view dstBlendName, bool updatesKeywords) {
  Style style = StyleOf(blendType, source, destination);
  material.SetFloat(GetSrcBlendName(srcBlendName), static_cast<float>(style.source));
  material.SetFloat(GetDstBlendName(dstBlendName), static_cast<float>(style.destination));
  // Here depth writing and keywords stay untouched, and only Cutout and Dither report a render
  // type.
  if (!updatesKeywords) return std::string(style.renderType == "TransparentCutout" ? style.renderType : "");
  if (material.Has("_ZWrite")) material.SetFloat("_ZWrite", style.writesDepth ? 1 : 0);
  // Goes through all five, so that the keyword of the previous style goes off. An empty style
  // keyword matches none and clears them all.
  for (std::string_view keyword : kKeywords) material.Switch(keyword, keyword == style.keyword);
  return std::string(style.renderType);
}

ColorBlend GetColorBlend(const Material& material) {
  // Screen wins if both keywords are on; with neither it is Multiply.
  if (material.IsOn("COLORSCREEN_ON")) return ColorBlend::Screen;
  return material.IsOn("COLOROVERLAY_ON") ? ColorBlend::Overlay : ColorBlend::Multiply;
}

void UpdateColorBlend(ColorBlend colorBlend, Material& material) {
  material.Switch("COLORSCREEN_ON", colorBlend == ColorBlend::Screen);
  material.Switch("COLOROVERLAY_ON", colorBlend == ColorBlend::Overlay);
}

DepthTest GetZTest(const Material& material) {
  // The property may hold a number that DepthTest does not name; IsOverlay then simply answers
  // false.
  return static_cast<DepthTest>(material.GetFloat("_ZTest"));
}
void SetZTest(DepthTest test, Material& material) {
  material.SetFloat("_ZTest", static_cast<float>(test));
}
bool IsOverlay(const Material& material) {
  return GetZTest(material) == DepthTest::Always;
}
// Switching off sets LessEqual, whatever test was there before.
void SetOverlay(bool enabled, Material& material) {
  SetZTest(enabled ? DepthTest::Always : DepthTest::LessEqual, material);
}

}  // namespace casmora::ExtendedMaterial
