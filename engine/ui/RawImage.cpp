/*
 * Draws the chosen part of a texture as one quad over the whole rectangle, in the graphic's color.
 * Both setters store their value and call Redraw.
 */
#include "engine/ui/RawImage.h"

#include "engine/assets/Assets.h"
#include "engine/scene/Describe.h"

namespace engine {

DESCRIBE(RawImage) {
  Field("texture", &RawImage::GetTexture, &RawImage::SetTexture);
  Field("part", &RawImage::Part, &RawImage::SetPart);
}

void RawImage::SetTexture(TexturePtr texture) {
  texture_ = std::move(texture);
  Redraw();
}

void RawImage::SetPart(const Rect& part) {
  part_ = part;
  Redraw();
}

void RawImage::BuildQuads(QuadList& quads) {
  quads.Use(texture_);
  quads.Add(GetRectTransform()->GetRect(), part_, GetColor());
}

}  // namespace engine
