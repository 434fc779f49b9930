/*
 * Changes how a graphic looks in two ways: ModifiedMaterial replaces its material by an effect
 * material filled from the fields, and ModifyQuads cuts its quads into pieces and bends them in a
 * wave. Both read the fields anew at each call, so code that changes one calls SetDirty to have
 * the graphic redrawn; with animateMaterial or a wave, the update does so in each frame. The
 * second component keeps a sheen image on the same sprite as the image that it decorates.
 */
#include "ui/effects/UIMaterial.h"

#include "engine/assets/Assets.h"
#include "engine/base/Random.h"

namespace casmora {

using MapOfUIMaterial = UIMaterial::Map;

DESCRIBE(MapOfUIMaterial) {
  Field("texture", &MapOfUIMaterial::texture);
  Field("tiling", &MapOfUIMaterial::tiling);
  Field("offset", &MapOfUIMaterial::offset);
}

DESCRIBE(UIMaterial) {
  Field("animateMaterial", &UIMaterial::animateMaterial);
  Field("blendType", &UIMaterial::blendType);
  Field("srcBlend", &UIMaterial::srcBlend);
  Field("dstBlend", &UIMaterial::dstBlend);
  Field("desaturate", &UIMaterial::desaturate);
  Field("colorBlend", &UIMaterial::colorBlend);
  Field("mask", &UIMaterial::mask);
  Field("maskMap", &UIMaterial::maskMap);
  Field("panning", &UIMaterial::panning);
  Field("panningSpeed", &UIMaterial::panningSpeed);
  Field("warp", &UIMaterial::warp);
  Field("warpMap", &UIMaterial::warpMap);
  Field("warpSpeed", &UIMaterial::warpSpeed);
  Field("randomTimeOffset", &UIMaterial::randomTimeOffset);
  Field("timeOffset", &UIMaterial::timeOffset);
  Field("tesselateX", &UIMaterial::tesselateX);
  Field("tesselateY", &UIMaterial::tesselateY);
  Field("waveAmplitude", &UIMaterial::waveAmplitude);
  Field("waveLength", &UIMaterial::waveLength);
  Field("waveSpeed", &UIMaterial::waveSpeed);
  Field("dissolve", &UIMaterial::dissolve);
  Field("dissolveAmount", &UIMaterial::dissolveAmount);
  Field("dissolveLineSize", &UIMaterial::dissolveLineSize);
  Field("dissolveLineColor", &UIMaterial::dissolveLineColor);
  Field("dissolveMap", &UIMaterial::dissolveMap);
}

DESCRIBE(SheenVFXAdjustment) {
  Field("targetSprit", &SheenVFXAdjustment::targetSprit).Optional();
  Field("sheenSprit", &SheenVFXAdjustment::sheenSprit);
  Field("targetRect", &SheenVFXAdjustment::targetRect).Optional();
  Field("sheenRect", &SheenVFXAdjustment::sheenRect);
}

// One setting that differs from plain drawing is enough. srcBlend and dstBlend don't count by
// themselves, nor do the details of an effect that is switched off.
bool UIMaterial::IsModified() const {
  return blendType != BlendType::StandardAlpha || desaturate || colorBlend != ColorBlend::Multiply || mask ||
         panning || warp || dissolve || HasVertexAnimation();
}

bool UIMaterial::HasVertexAnimation() const {
  constexpr float kVisible = 0.001f;
  // Compares the square of the length: an amplitude of 0.03 gives 0.0009 and counts as still, 0.04
  // gives 0.0016 and waves.
  return waveAmplitude.x * waveAmplitude.x + waveAmplitude.y * waveAmplitude.y > kVisible;
}

void UIMaterial::SetDirty() {
  if (auto* graphic = Get<Graphic>()) graphic->Redraw();
}

void UIMaterial::OnUpdate() {
  if (animateMaterial || HasVertexAnimation()) SetDirty();
}

void UIMaterial::UpdateRandomTimeOffset() {
  timeOffset = Random::Effects().Float(0, 10000);
}

MaterialPtr UIMaterial::ModifiedMaterial(const MaterialPtr& baseMaterial) {
  if (!IsActiveAndEnabled() || !IsModified()) return baseMaterial;
  // Made once and kept, also while the component is disabled. The random offset is therefore drawn
  // once; a new one at each redraw would make the effects jump.
  if (!material_) {
    material_ = std::make_shared<Material>(Material::Shader::Effect);
    if (randomTimeOffset) UpdateRandomTimeOffset();
  }
  UpdateMaterial();
  TellPlaceOfSprite();
  return material_;
}

void UIMaterial::UpdateMaterial() {
  Material& material = *material_;
  material.SetFloat("_TimeOffset", timeOffset);
  ExtendedMaterial::UpdateBlendType(blendType, material, srcBlend, dstBlend);
  ExtendedMaterial::UpdateColorBlend(colorBlend, material);
  auto useMap = [&material](std::string_view keyword, bool on, std::string_view texture, const Map& map) {
    // Switched off explicitly too, since the kept material would otherwise go on with an effect
    // from an earlier call.
    material.Switch(keyword, on);
    if (!on) return;
    material.SetTexture(texture, map.texture);
    material.SetTiling(texture, map.tiling, map.offset);
  };
  material.Switch("DESATURATE_ON", desaturate);
  useMap("MASK_ON", mask, "_MaskMap", maskMap);
  useMap("WARP_ON", warp, "_WarpMap", warpMap);
  useMap("DISSOLVE_ON", dissolve, "_DissolveMap", dissolveMap);
  material.Switch("PANNING_ON", panning);
  if (panning) material.SetVector("_PanningSpeed", panningSpeed);
  if (warp) material.SetVector("_WarpSpeed", warpSpeed);
  // Only settings of the dissolve may follow here; those of other effects belong above this
  // return.
  if (!dissolve) return;
  material.SetFloat("_Dissolve", dissolveAmount);
  material.SetFloat("_DissolveLineSize", dissolveLineSize);
  material.SetColor("_DissolveLineColor", dissolveLineColor);
}

// Effects move within the sprite's own place on its texture.
void UIMaterial::TellPlaceOfSprite() {
  const auto* image = Get<UIImage>();
  SpritePtr sprite = image ? image->ShownSprite() : nullptr;
  // A place left from an earlier sprite would be wrong for a graphic that shows none now.
  if (!sprite || !sprite->texture) return material_->Remove("_MainTex_Rect");
  auto width = static_cast<float>(sprite->texture->Width()),
       height = static_cast<float>(sprite->texture->Height());
  const Rect& area = sprite->area;
  // In shares of the texture: a sprite of 128 by 128 at 256, 0 on a texture of 512 by 512 gives
  // 0.5, 0, 0.25, 0.25.
  material_->SetVector("_MainTex_Rect",
                       {area.x / width, area.y / height, area.width / width, area.height / height});
}

void UIMaterial::ModifyQuads(std::vector<Quad>& quads) {
  // With both counts at 0 the quads stay whole, and the wave below isn't reached either.
  if (!IsActiveAndEnabled() || quads.empty() || (tesselateX <= 0 && tesselateY <= 0)) return;
  std::vector<Quad> pieces;
  for (const Quad& quad : quads) {
    // The fields count additional pieces: 3 and 0 make four columns and one row. A negative count
    // works like 0.
    TessellateQuad(quad, std::max(tesselateX, 0) + 1, std::max(tesselateY, 0) + 1, pieces);
  }
  quads = std::move(pieces);
  if (HasVertexAnimation()) ApplyWave(quads);
}

// Adds to pieces without clearing it; columns and rows must be at least 1. Neighbours work out a
// shared corner from the same numbers, so no gaps open between them.
void UIMaterial::TessellateQuad(const Quad& quad, int columns, int rows, std::vector<Quad>& pieces) {
  auto corner = [&](int column, int row) {
    return Bilerp(quad, static_cast<float>(row) / static_cast<float>(rows),
                  static_cast<float>(column) / static_cast<float>(columns));
  };
  for (int c = 0; c < columns; ++c) {
    for (int r = 0; r < rows; ++r) {
      // Keeps the order that Bilerp unpacks: lower left, upper left, upper right, lower right.
      pieces.push_back({corner(c, r), corner(c, r + 1), corner(c + 1, r + 1), corner(c + 1, r)});
    }
  }
}

QuadCorner UIMaterial::Bilerp(const Quad& quad, float up, float right) {
  auto between = [](const QuadCorner& a, const QuadCorner& b, float share) {
    return QuadCorner{Lerp(a.position, b.position, share), Lerp(Vector3(a.uv), Vector3(b.uv), share).XY(),
                      Lerp(a.color, b.color, share)};
  };
  const auto& [lowerLeft, upperLeft, upperRight, lowerRight] = quad.corners;
  // First up along the left and right edges, then across between the two. In an upright quad of
  // 100 by 40 from 0, 0, up 0.5 and right 0.25 give 25, 20.
  return between(between(lowerLeft, upperLeft, up), between(lowerRight, upperRight, up), right);
}

void UIMaterial::ApplyWave(std::vector<Quad>& quads) const {
  auto seconds = static_cast<float>(Clock::Seconds());
  for (Quad& quad : quads) {
    for (QuadCorner& corner : quad.corners) {
      // Both shifts start from the old position; otherwise the new x would leak into the shift of
      // y. Corners that lie on each other move alike, so the pieces stay joined.
      Vector3 at = corner.position;
      // A full swing spans about 6.28 times waveLength, some 63 units for a length of 10. Neither
      // length may be 0, as both are divisors.
      corner.position.x += waveAmplitude.x * std::sin(at.y / waveLength.y + seconds * waveSpeed.y);
      corner.position.y += waveAmplitude.y * std::sin(at.x / waveLength.x + seconds * waveSpeed.x);
    }
  }
}

void SheenVFXAdjustment::OnStart() {
  Object* decorated = Owner()->Parent();
  // What the scene has set stays. Otherwise the parent must have an image and a rectangle, as both
  // are used right below.
  if (!targetSprit) targetSprit = decorated->Get<UIImage>();
  if (!targetRect) targetRect = RectTransform::Of(decorated);
  sheenSprit->SetSprite(targetSprit->ShownSprite());
  log::Debug("targetRect.sizeDelta= {} x {}", targetRect->SizeDelta().x, targetRect->SizeDelta().y);
  sheenRect->SetOffsetMin({0, 0});
  // Offsets count from the anchors: for a target 200 wide, the upper right corner goes 200 to the
  // left of its anchor.
  sheenRect->SetOffsetMax({-targetRect->Width(), 0});
}

void SheenVFXAdjustment::OnUpdate() {
  if (sheenSprit->GetSprite() != targetSprit->ShownSprite())
    sheenSprit->SetSprite(targetSprit->ShownSprite());
}

}  // namespace casmora
