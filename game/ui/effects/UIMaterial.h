#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/ui/UIImage.h"
#include "ui/effects/ExtendedMaterial.h"

namespace casmora {

// Lets the graphic beside it glow, shimmer, dissolve or wave.
class UIMaterial : public Component, public IMaterialModifier, public IQuadModifier {
 public:
  struct Map {
    TexturePtr texture;
    Vector2 tiling{1, 1}, offset;
  };

  bool IsModified() const;
  bool HasVertexAnimation() const;
  void SetDirty();
  void UpdateRandomTimeOffset();

  MaterialPtr ModifiedMaterial(const MaterialPtr& baseMaterial) override;
  void ModifyQuads(std::vector<Quad>& quads) override;

  static void TessellateQuad(const Quad& quad, int columns, int rows, std::vector<Quad>& pieces);
  static QuadCorner Bilerp(const Quad& corners, float up, float right);

  bool animateMaterial = false;  // for effects that change with the time
  BlendType blendType = BlendType::StandardAlpha;
  BlendFactor srcBlend = BlendFactor::SrcAlpha,
              dstBlend = BlendFactor::OneMinusSrcAlpha;  // of the Custom style
  bool desaturate = false;
  ColorBlend colorBlend = ColorBlend::Multiply;
  bool mask = false;
  Map maskMap;
  bool panning = false;
  Vector4 panningSpeed;
  bool warp = false;
  Map warpMap{nullptr, {0, 0}, {}};
  Vector4 warpSpeed;
  bool randomTimeOffset = false;
  float timeOffset = 0;
  int tesselateX = 0, tesselateY = 0;  // more columns and rows in each quad, for the wave to bend
  Vector2 waveAmplitude, waveLength{1, 1}, waveSpeed;
  bool dissolve = false;
  float dissolveAmount = 0, dissolveLineSize = 0.05f;
  Color dissolveLineColor;
  Map dissolveMap;

 protected:
  void OnEnable() override { SetDirty(); }
  void OnDisable() override { SetDirty(); }
  void OnUpdate() override;

 private:
  void UpdateMaterial();
  void TellPlaceOfSprite();
  void ApplyWave(std::vector<Quad>& quads) const;

  MaterialPtr material_;
};

// Fits a moving band of light to the image that it decorates.
class SheenVFXAdjustment : public Component {
 public:
  Ref<UIImage> targetSprit;  // its parent's unless a scene has another one
  Ref<RectTransform> targetRect;
  Ref<UIImage> sheenSprit;
  Ref<RectTransform> sheenRect;  // the band

 protected:
  void OnStart() override;
  void OnUpdate() override;
};

}  // namespace casmora
