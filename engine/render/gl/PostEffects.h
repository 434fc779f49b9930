#pragma once

namespace engine {
class Texture;
}

namespace engine::gl {

// A soft picture is worked out on a much smaller one, which can also be drawn to begin with.
const Texture& SmallPicture(const Texture& of);
void SoftenSmallPicture(const Texture& of);
void SpreadSmallPicture(const Texture& over, float strength);
void Soften(const Texture& picture, float strength);

void DrawOverAll(bool withDepth = false);  // with the program in use
void DrawInto(const Texture& picture);     // the same, over all of that one
void Blur(const Texture& from, const Texture& to, float reach);

// Of pictures with four samples a pixel, with their depth.
void MixSamples(unsigned colors, unsigned depths);
void CopyPicture(const Texture& from);  // of the same size
void DarkenCorners(float strength);     // of the part that is being drawn

}  // namespace engine::gl
