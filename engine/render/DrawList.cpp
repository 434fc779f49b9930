/*
 * Keeps an entry for each enabled drawable and turns a renderer into draw items: one for each mesh
 * part, with an instance for the shaders, a numbered surface and a sort key. Refresh compares the
 * versions an entry last saw with the present ones and rebuilds only the entries that differ,
 * telling listeners of the box before and after. Sorted holds pointers into the entries, so
 * whatever drops or reallocates items must clear it as well. UpdateVisibility refreshes first,
 * then tests each box against the enabled cameras.
 */
#include "engine/render/DrawList.h"

#include <algorithm>
#include <glm/matrix.hpp>
#include <map>

#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/render/gl/Session.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Transform.h"

namespace engine {
namespace {

struct State {
  DrawList::Entries entries;
  std::vector<std::pair<const DrawList::Entry*, const DrawItem*>> sorted;
  bool sortedIsOld = false;
  unsigned materialVersion = 0;
  int session = 0;
  std::map<Surface, int> surfaceNumbers;
  std::vector<Surface> surfaces;
  int textureChanges = 0;
  std::vector<std::function<void(const DrawList::Change&)>> listeners;
};

// Never freed: scenes may be destroyed after all else, at the very end.
State& Now() {
  static auto* state = new State();
  return *state;
}

std::array<uint8_t, 4> Bytes(const Color& c) {
  auto byte = [](float value) {
    return static_cast<uint8_t>(std::lround(std::clamp(value, 0.0f, 1.0f) * 255));
  };
  return {byte(c.r), byte(c.g), byte(c.b), byte(c.a)};
}

// Numbers rise in order of first use. Surfaces are never taken out, so a number kept in an item or
// key goes on meaning the same surface.
int NumberOf(const Surface& surface) {
  auto [found, isNew] = Now().surfaceNumbers.try_emplace(surface, static_cast<int>(Now().surfaces.size()));
  if (isNew) Now().surfaces.push_back(surface);
  return found->second;
}

float GlossOf(const Renderer& renderer, size_t part) {
  const MaterialProperties* owner = renderer.FindOwner("_Gloss", part);
  return owner ? owner->GetFloat("_Gloss") : 0;
}

Color BaseColor(const Renderer& renderer, size_t part) {
  Color color = renderer.GetColor("_Color", part);
  // Only a tint then.
  return renderer.IsOn("_COLOR", part) ? Lerp(Color::White(), color.WithAlpha(1), color.a) : color;
}

Instance MakeInstance(const Renderer& renderer, size_t part) {
  Instance instance;
  const Matrix& placement = renderer.GetTransform()->LocalToWorld();
  // The matrix is indexed by column, then row; this lays its upper three rows one after the other.
  // Place 7 takes column 3, row 1, which is the shift along y. The last row of a placement is 0 0
  // 0 1 and is left out.
  for (int i = 0; i < 12; ++i) instance.rows[static_cast<size_t>(i)] = placement[i % 4][i / 4];
  if (const MaterialProperties* tiled = renderer.FindOwner("_MainTex_ST", part)) {
    instance.tiling = tiled->GetTiling("_MainTex");
  }
  instance.color = Bytes(BaseColor(renderer, part));
  instance.rim = Bytes(renderer.GetColor("_RimColor", part));
  // Emission needs no alpha, so gloss travels in its fourth byte.
  instance.emission = Bytes(renderer.GetColor("_EmissionColor", part).WithAlpha(GlossOf(renderer, part)));
  return instance;
}

Surface MakeSurface(const Renderer& renderer, size_t part) {
  auto texture = [&](std::string_view property) {
    const MaterialProperties* owner = renderer.FindOwner(property, part);
    TexturePtr found = owner ? owner->GetTexture(property) : nullptr;
    return found ? found->Handle() : 0;
  };
  MaterialPtr material = renderer.GetMaterial(part);
  Surface surface;
  surface.texture = texture("_MainTex");
  surface.lut = texture("_LutTexture");
  // Asked of whoever supplies the texture, so that the palette switch goes with the picture it
  // describes.
  const MaterialProperties* painted = renderer.FindOwner("_MainTex", part);
  surface.palette = painted && painted->IsOn("_PALETTE");
  surface.unlit = material && material->shader != Material::Shader::Lit;
  surface.twoSided = renderer.IsOn("_TWOSIDED", part);
  surface.cutout = renderer.IsOn("_CUTOUT", part);
  // A scale of (-1, 1, 1) has determinant -1: it turns the winding of the triangles round, so such
  // parts can't share a call with unmirrored ones.
  surface.mirrored = glm::determinant(glm::mat3(renderer.GetTransform()->LocalToWorld())) < 0;
  surface.light = renderer.IsOn("_LIGHT", part);
  surface.blended = surface.light || BaseColor(renderer, part).a < 0.999f || renderer.IsOn("_BLENDED", part);
  surface.glossy = GlossOf(renderer, part) > 0;
  return surface;
}

unsigned MaterialVersion(const Renderer& renderer) {
  unsigned version = renderer.GetOwn().Version();
  for (const MaterialProperties& own : renderer.GetOwnOfEach()) version = std::max(version, own.Version());
  for (const MaterialPtr& material : renderer.Materials()) {
    if (material) version = std::max(version, material->Version());
  }
  return version;
}

// The surface takes the high bits, then the mesh, then eight bits for the part, so sorting puts
// parts with the same surface together first. Surface 2, mesh 5, part 1 gives (2 << 40) + 1281.
uint64_t KeyOf(int surface, const Mesh& mesh, size_t part) {
  return static_cast<uint64_t>(surface) << 40 | static_cast<uint64_t>(mesh.Id()) << 8 | (part & 255);
}

void RefreshCloseUps(DrawList::Entry& entry) {
  entry.closeUps.clear();
  const Mesh* mesh = entry.renderer->GetCloseUp().get();
  // Items and close-up parts are paired by index, so a mesh with another number of parts is not
  // used at all.
  if (!mesh || mesh->Parts().size() != entry.items.size()) return;
  entry.closeUps = entry.items;
  for (size_t i = 0; i < entry.closeUps.size(); ++i) {
    DrawItem& item = entry.closeUps[i];
    item.mesh = mesh;
    item.part = mesh->Parts()[i];
    item.key = KeyOf(item.surface, *mesh, i);
  }
}

void Tell(const DrawList::Entry& entry, bool shadow) {
  for (const auto& listener : Now().listeners) listener({entry.center, entry.half, shadow});
}

}  // namespace

// The hook is registered when this object is constructed. It sits in a named struct because
// UpdateVisibility is private and DrawList makes that struct a friend.
struct DrawListHooks {
  FrameHook visibility{FrameStep::Layout, DrawList::UpdateVisibility, 1000};
} drawListHooks;

const DrawList::Entries& DrawList::All() {
  return Now().entries;
}
// The reference holds only until another surface gets a number, as the vector may then move.
const Surface& DrawList::GetSurface(int number) {
  return Now().surfaces[static_cast<size_t>(number)];
}

void DrawList::OnChange(std::function<void(const Change&)> listener) {
  Now().listeners.push_back(std::move(listener));
}

// One call adds at most 1, however many surfaces show the texture, and 0 if none does.
void DrawList::NoteTextureChange(unsigned handle) {
  Now().textureChanges +=
      std::any_of(Now().surfaces.begin(), Now().surfaces.end(),
                  [&](const Surface& surface) { return surface.texture == handle || surface.lut == handle; });
}

int DrawList::TextureChanges() {
  return Now().textureChanges;
}

void DrawList::Add(Drawable& drawable) {
  if (drawable.listed_ >= 0) return;
  // Each entry has its own allocation, so pointers to it survive when the list grows or is
  // reordered.
  auto entry = std::make_unique<Entry>();
  entry->drawable = &drawable;
  entry->object = drawable.Owner();
  // One of the two casts must succeed: Refresh takes an entry without quads for a renderer and
  // doesn't check.
  entry->renderer = dynamic_cast<Renderer*>(&drawable);
  entry->quads = dynamic_cast<QuadDrawable*>(&drawable);
  drawable.listed_ = static_cast<int>(Now().entries.size());
  Now().entries.push_back(std::move(entry));
}

void DrawList::Remove(Drawable& drawable) {
  if (drawable.listed_ < 0) return;
  auto& entries = Now().entries;
  auto& place = entries[static_cast<size_t>(drawable.listed_)];
  // A fresh entry has not been refreshed yet, so listeners have never heard of its place.
  if (place->renderer && !place->fresh) Tell(*place, place->castsShadow);
  if (!place->items.empty()) {
    // The sorted list points into this entry, which is about to be freed.
    Now().sorted.clear();
    Now().sortedIsOld = true;
  }
  // The last entry fills the gap: taking out place 2 of 5 moves the one at place 4 to 2. When the
  // entry is itself the last, the next line writes to the same drawable, so -1 must be set after
  // it.
  std::swap(place, entries.back());
  place->drawable->listed_ = drawable.listed_;
  drawable.listed_ = -1;
  entries.pop_back();
}

void DrawList::Refresh() {
  // Working out a renderer's material version walks all its materials, so it is done only when
  // some properties have changed since the last refresh.
  bool materialsChanged = Now().materialVersion != MaterialProperties::LatestVersion();
  if (Now().session != gl::Session()) {  // all textures have other names now
    Now().session = gl::Session();
    for (const auto& entry : Now().entries) entry->fresh = true;
  }
  for (const auto& entry : Now().entries) {
    // Quads have no items or versions here; their box is simply read anew each time.
    if (entry->quads) {
      Bounds bounds = entry->quads->WorldBounds();
      entry->center = bounds.Center();
      entry->half = bounds.Size() * 0.5f;
      continue;
    }
    const Renderer& renderer = *entry->renderer;
    if (entry->fresh || entry->placeVersion != entry->object->GetTransform()->Version() ||
        entry->rendererVersion != renderer.version_ || entry->castsShadow != renderer.castsShadow ||
        entry->layer != entry->object->layer ||
        (materialsChanged && entry->materialVersion != MaterialVersion(renderer))) {
      Refresh(*entry);
    }
  }
  Now().materialVersion = MaterialProperties::LatestVersion();
}

void DrawList::Refresh(Entry& entry) {
  const Renderer& renderer = *entry.renderer;
  unsigned placeVersion = entry.object->GetTransform()->Version();
  // Must be worked out before the versions below are overwritten. A change of layer or material
  // alone doesn't count as a move.
  bool moved = entry.fresh || entry.placeVersion != placeVersion ||
               entry.rendererVersion != renderer.version_ || entry.castsShadow != renderer.castsShadow;
  // The old box and the old shadow setting are still in the entry here. Something that goes from x
  // = 0 to x = 5 is reported at 0 now and at 5 at the end.
  if (moved && !entry.fresh) Tell(entry, entry.castsShadow);
  entry.fresh = false;
  entry.placeVersion = placeVersion;
  entry.rendererVersion = renderer.version_;
  entry.materialVersion = MaterialVersion(renderer);
  entry.castsShadow = renderer.castsShadow;
  entry.layer = entry.object->layer;
  Bounds bounds = renderer.WorldBounds();
  entry.center = bounds.Center();
  entry.half = bounds.Size() * 0.5f;
  bool otherLook = RefreshItems(entry);
  Tell(entry, (moved || otherLook) && entry.castsShadow);
}

bool DrawList::RefreshItems(Entry& entry) {
  const Renderer& renderer = *entry.renderer;
  const Mesh* mesh = renderer.GetMesh().get();
  size_t count = mesh ? mesh->Parts().size() : 0;
  if (entry.items.size() != count) {
    // This may reallocate the items, so the pointers in the sorted list must go at once.
    entry.items.assign(count, {});
    Now().sorted.clear();
    Now().sortedIsOld = true;
  }
  bool otherLook = false;
  for (size_t i = 0; i < count; ++i) {
    MaterialPtr material = renderer.GetMaterial(i);
    DrawItem item;
    // A hidden part keeps its item, so that indices still match the mesh parts; Sorted skips items
    // without a mesh.
    item.mesh = material && material->shader == Material::Shader::Hidden ? nullptr : mesh;
    item.part = mesh->Parts()[i];
    item.instance = MakeInstance(renderer, i);
    item.surface = NumberOf(MakeSurface(renderer, i));
    item.key = KeyOf(item.surface, *mesh, i);
    // Only these two decide order and presence in the sorted list. A new colour or placement goes
    // into the same item, which the list already points at, and needs no sorting.
    otherLook |= item.key != entry.items[i].key || item.mesh != entry.items[i].mesh;
    entry.items[i] = item;
  }
  RefreshCloseUps(entry);
  Now().sortedIsOld |= otherLook;
  return otherLook;
}

// Sorted only when asked for after a change. Items with equal keys come in no particular order.
const std::vector<std::pair<const DrawList::Entry*, const DrawItem*>>& DrawList::Sorted() {
  State& now = Now();
  if (now.sortedIsOld) {
    now.sortedIsOld = false;
    now.sorted.clear();
    for (const auto& entry : now.entries) {
      for (const DrawItem& item : entry->items) {
        if (item.mesh) now.sorted.emplace_back(entry.get(), &item);
      }
    }
    std::sort(now.sorted.begin(), now.sorted.end(),
              [](const auto& a, const auto& b) { return a.second->key < b.second->key; });
  }
  return now.sorted;
}

void DrawList::UpdateVisibility() {
  Refresh();
  std::vector<std::pair<Frustum, uint32_t>> views;
  for (const Camera* camera : Camera::Enabled()) {
    views.emplace_back(Frustum(camera->DrawnView().WorldToClip()), camera->layers);
  }
  std::vector<std::pair<Ref<Drawable>, bool>> changed;
  for (const auto& entry : Now().entries) {
    // Layer 3 gives the bit 8, to be matched with a camera's mask; layers must lie in 0..31.
    uint32_t layer = 1u << entry->object->layer;
    bool visible = std::any_of(views.begin(), views.end(), [&](const auto& view) {
      return (view.second & layer) != 0 && view.first.Touches(entry->center, entry->half);
    });
    if (visible == entry->drawable->visible_) continue;
    entry->drawable->visible_ = visible;
    changed.emplace_back(entry->drawable, visible);
  }
  // Raised only after the loop over the entries, because a handler may enable, disable or destroy
  // drawables and so change that list. The references are checked for those that are gone by now.
  for (const auto& [drawable, visible] : changed) {
    if (drawable) (visible ? drawable->onCameIntoView : drawable->onLeftView).Raise();
  }
}

}  // namespace engine
