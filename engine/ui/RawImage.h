#pragma once
#include "engine/ui/Graphic.h"

namespace engine {

// A texture, also one that a camera draws into.
class RawImage : public Graphic {
 public:
  const TexturePtr& GetTexture() const { return texture_; }
  void SetTexture(TexturePtr texture);
  const Rect& Part() const { return part_; }  // in shares of the texture; more than 1 repeats it
  void SetPart(const Rect& part);

 protected:
  void BuildQuads(QuadList& quads) override;

 private:
  TexturePtr texture_;
  Rect part_{0, 0, 1, 1};
};

}  // namespace engine
