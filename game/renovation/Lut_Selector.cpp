/*
 * Sets the mask and one look-up texture on the material of its object's renderer, at creation and
 * whenever SetSelected is called.
 */
#include "renovation/Lut_Selector.h"

#include "engine/assets/Assets.h"
#include "engine/render/Renderer.h"

namespace casmora {

DESCRIBE(Lut_Selector) {
  Field("lutMask", &Lut_Selector::lutMask).Optional();
  Field("lutTextures", &Lut_Selector::lutTextures);
  Field("selected", &Lut_Selector::selected);
}

void Lut_Selector::OnCreate() {
  MaterialPtr base = Get<Renderer>()->GetMaterial();
  if (base && lutMask) base->SetTexture("_MainTex", lutMask);
  SetSelected(selected);
}

void Lut_Selector::SetSelected(int index) {
  selected = index;
  MaterialPtr base = Get<Renderer>()->GetMaterial();
  bool isThere = index >= 1 && index <= static_cast<int>(lutTextures.size());
  // An index out of range, as with an empty list, is logged and leaves the texture as it was.
  if (!isThere)
    return log::Error("index({}) out of bound for LUT textures array count({}) for {}", index,
                      lutTextures.size(), Name());
  // Index 1 takes lutTextures[0].
  if (base) base->SetTexture("_LutTexture", lutTextures[static_cast<size_t>(index) - 1]);
}

}  // namespace casmora
