/*
 * Builds the world-space quads of a sprite and puts them into batches. The draw size and pivot
 * give the rectangle, the sprite's area gives the texture range, and the fit decides how both are
 * cut up. Stretching is the case of one cell in the same grid that slicing uses, while repeating
 * lays out its own tiles. A picture hidden by another is wrapped in a mask made from that one's
 * quads.
 */
#include "engine/render/SpriteRenderer.h"

#include "engine/assets/Assets.h"
#include "engine/scene/Transform.h"

namespace engine {
namespace {

// Where to cut one axis, in units and on the texture.
struct Cuts {
  std::vector<std::pair<float, float>> at;  // place, texture

  static Cuts Stretched(float length, float from, float to) { return {{{0, from}, {length, to}}}; }
  static Cuts Sliced(float length, float from, float to, float low, float high, float textureLow,
                     float textureHigh) {
    // Borders that do not fit share the length in proportion. Borders 3 and 2 on length 4 shrink
    // by 0.8 to 2.4 and 1.6, so both inner cuts meet at 2.4 and the middle vanishes. The texture
    // cuts stay as they are.
    float shrink = low + high > length ? length / (low + high) : 1;
    return {{{0, from},
             {low * shrink, from + textureLow},
             {length - high * shrink, to - textureHigh},
             {length, to}}};
  }
};

}  // namespace

DESCRIBE(SpriteRenderer) {
  Field("sprite", &SpriteRenderer::sprite);
  Field("color", &SpriteRenderer::color);
  Field("size", &SpriteRenderer::size);
  Field("fit", &SpriteRenderer::fit);
  Field("pixelsPerUnit", &SpriteRenderer::pixelsPerUnit);
  Field("material", &SpriteRenderer::material);
  Field("hiddenBy", &SpriteRenderer::hiddenBy).Optional();
}

Vector2 SpriteRenderer::NaturalSize() const {
  // A sprite of 200 by 100 pixels at 100 pixels per unit is 2 by 1 units.
  return sprite ? sprite->Size() / pixelsPerUnit : Vector2{1, 1};
}

Vector2 SpriteRenderer::DrawSize() const {
  Vector2 natural = NaturalSize();
  // Each axis falls back by itself: size (3, 0) with a natural size of 2 by 1 draws 3 by 1.
  return {size.x > 0 ? size.x : natural.x, size.y > 0 ? size.y : natural.y};
}

Bounds SpriteRenderer::LocalBounds() const {
  Vector2 drawn = DrawSize(), pivot = sprite ? sprite->pivot : Vector2{0.5f, 0.5f};
  // The pivot lies on the object's origin. Drawn 2 by 1 with pivot (0.5, 0), the picture reaches
  // from (-1, 0) to (1, 1).
  Vector2 low = drawn * pivot * -1;
  return {Vector3(low), Vector3(low + drawn)};
}

std::vector<Quad> SpriteRenderer::WorldQuads() const {
  Vector2 drawn = DrawSize();
  // Cuts and tiles below count from 0 at the lower left; adding this corner brings them into the
  // object's space.
  Vector3 corner = LocalBounds().min;
  Vector2 uvFrom{0, 0}, uvTo{1, 1}, pixel{1, 1};
  if (sprite && sprite->texture) {
    // Turns pixels of the whole texture into its 0 to 1 range, since the sprite may be just a part
    // of a sheet.
    pixel = {1.0f / static_cast<float>(sprite->texture->Width()),
             1.0f / static_cast<float>(sprite->texture->Height())};
    uvFrom = sprite->area.Min() * pixel;
    uvTo = Vector2{sprite->area.Right(), sprite->area.Top()} * pixel;
  }
  Cuts across = Cuts::Stretched(drawn.x, uvFrom.x, uvTo.x), up = Cuts::Stretched(drawn.y, uvFrom.y, uvTo.y);
  if (fit == Fit::Sliced && sprite) {
    const Vector4& border = sprite->borders;  // left, bottom, right, top
    // Borders are needed twice: in units for where they are drawn, and as a share of the texture
    // for what they show. Thus they keep their size when the picture is drawn larger.
    across = Cuts::Sliced(drawn.x, uvFrom.x, uvTo.x, border.x / pixelsPerUnit, border.z / pixelsPerUnit,
                          border.x * pixel.x, border.z * pixel.x);
    up = Cuts::Sliced(drawn.y, uvFrom.y, uvTo.y, border.y / pixelsPerUnit, border.w / pixelsPerUnit,
                      border.y * pixel.y, border.w * pixel.y);
  }
  const Matrix& placement = GetTransform()->LocalToWorld();
  std::vector<Quad> quads;
  auto add = [&](float left, float bottom, float right, float top, Vector2 from, Vector2 to) {
    auto at = [&](float x, float y, float u, float v) {
      return QuadCorner{TransformPoint(placement, corner + Vector3(x, y)), {u, v}, color};
    };
    quads.push_back({{at(left, bottom, from.x, from.y), at(left, top, from.x, to.y),
                      at(right, top, to.x, to.y), at(right, bottom, to.x, from.y)}});
  };
  // Tiles are separate quads because wrapping would repeat the whole texture and not the sprite's
  // area. A length of 2.5 with tiles of 1 gives tiles at 0, 1 and 2; the last is 0.5 wide and
  // shows the left half of the area.
  if (fit == Fit::Repeat) {
    Vector2 tile = NaturalSize();
    for (float y = 0; y < drawn.y; y += tile.y) {
      for (float x = 0; x < drawn.x; x += tile.x) {
        float width = std::min(tile.x, drawn.x - x), height = std::min(tile.y, drawn.y - y);
        Vector2 shown = Vector2{width / tile.x, height / tile.y} * (uvTo - uvFrom);
        add(x, y, x + width, y + height, uvFrom, uvFrom + shown);
      }
    }
    return quads;
  }
  for (size_t row = 0; row + 1 < up.at.size(); ++row) {
    for (size_t column = 0; column + 1 < across.at.size(); ++column) {
      auto [left, u0] = across.at[column];
      auto [right, u1] = across.at[column + 1];
      auto [bottom, v0] = up.at[row];
      auto [top, v1] = up.at[row + 1];
      // Cells without width or height are left out, such as those of a border of 0 or a middle
      // squeezed away.
      if (right > left && top > bottom) add(left, bottom, right, top, {u0, v0}, {u1, v1});
    }
  }
  return quads;
}

void SpriteRenderer::AddQuads(const Camera&, std::vector<QuadBatch>& batches) const {
  QuadBatch picture{
      .texture = sprite ? sprite->texture : nullptr, .material = material, .quads = WorldQuads()};
  // The other object must be active, but whether its component is enabled is not asked.
  if (!hiddenBy || !hiddenBy->Owner()->IsActiveInHierarchy()) {
    batches.push_back(std::move(picture));
    return;
  }
  QuadBatch shape{.texture = hiddenBy->sprite ? hiddenBy->sprite->texture : nullptr,
                  .mask = QuadBatch::Mask::Push,
                  .quads = hiddenBy->WorldQuads()};
  for (Quad& quad : shape.quads) {
    // The shape must not take over the tint of the picture that lends it.
    for (QuadCorner& corner : quad.corners) corner.color = Color::White();
  }
  // Push is a copy, because Pop needs the same quads. Pop comes last so that the mask ends before
  // the next batches.
  batches.push_back(shape);
  batches.push_back(std::move(picture));  // at mask depth 0: only outside of the shape
  shape.mask = QuadBatch::Mask::Pop;
  batches.push_back(std::move(shape));
}

}  // namespace engine
