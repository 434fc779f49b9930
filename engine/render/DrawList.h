#pragma once
#include <array>
#include <cstdint>
#include <functional>
#include <vector>

#include "engine/render/Drawable.h"
#include "engine/render/Mesh.h"

namespace engine {

class Renderer;
class Texture;

// What the shaders read of one object, as it lies in their memory.
struct Instance {
  std::array<float, 12> rows;  // of its placement
  Vector4 tiling{1, 1, 0, 0};  // of its texture
  std::array<uint8_t, 4> color, rim;
  std::array<uint8_t, 4> emission;  // and gloss
};

// What one call can't mix.
struct Surface {
  unsigned texture = 0, lut = 0;  // handles
  bool palette = false;           // the texture has the colours of corners
  bool unlit = false, twoSided = false, cutout = false, mirrored = false, blended = false, glossy = false;
  bool light = false;  // shines on what is below it

  friend auto operator<=>(const Surface&, const Surface&) = default;
};

// A part of a mesh with its material.
struct DrawItem {
  uint64_t key = 0;  // equal ones are drawn with one call
  int surface = 0;
  const Mesh* mesh = nullptr;
  Mesh::Part part;
  Instance instance;
};

// Everything that may be drawn, with what the graphics card wants to know about it kept ready. Only what
// moved or changed is looked at again, so that thousands of still things cost next to nothing.
class DrawList {
 public:
  struct Entry {
    Drawable* drawable = nullptr;
    const Object* object = nullptr;
    Renderer* renderer = nullptr;   // either
    QuadDrawable* quads = nullptr;  // or
    bool fresh = true, castsShadow = false;
    int layer = 0;
    unsigned placeVersion = 0, rendererVersion = 0, materialVersion = 0;
    Vector3 center, half;  // of the box around it in the world
    std::vector<DrawItem> items;
    std::vector<DrawItem> closeUps;  // one an item, or none
  };
  using Entries = std::vector<std::unique_ptr<Entry>>;

  static void Add(Drawable& drawable);
  static void Remove(Drawable& drawable);

  static void Refresh();
  static const Entries& All();
  // Mesh parts, those that can share a call beside each other.
  static const std::vector<std::pair<const Entry*, const DrawItem*>>& Sorted();
  static const Surface& GetSurface(int number);

  // Where something moved, came, went or took another look: told of the place before and after.
  struct Change {
    Vector3 center, half;
    bool shadow;  // may have changed with it
  };
  static void OnChange(std::function<void(const Change&)> listener);  // for good

  // Counts changes to textures that meshes show.
  static void NoteTextureChange(unsigned handle);
  static int TextureChanges();

 private:
  friend struct DrawListHooks;
  static void Refresh(Entry& entry);
  static bool RefreshItems(Entry& entry);  // true when they are drawn in another way
  static void UpdateVisibility();
};

}  // namespace engine
