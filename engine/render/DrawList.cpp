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

int NumberOf(const Surface& surface) {
  auto [found, isNew] = Now().surfaceNumbers.try_emplace(surface, static_cast<int>(Now().surfaces.size()));
  if (isNew) Now().surfaces.push_back(surface);
  return found->second;
}

void FillRows(Instance& instance, const Matrix& m) {
  for (int row = 0; row < 3; ++row) {
    for (int column = 0; column < 4; ++column) {
      instance.rows[static_cast<size_t>(row * 4 + column)] = m[column][row];
    }
  }
}

unsigned MaterialVersion(const Renderer& renderer) {
  unsigned version = renderer.GetOwn().Version();
  for (const MaterialProperties& own : renderer.GetOwnOfEach()) version = std::max(version, own.Version());
  for (const MaterialPtr& material : renderer.Materials()) {
    if (material) version = std::max(version, material->Version());
  }
  return version;
}

void Tell(const DrawList::Entry& entry, bool shadow) {
  for (const auto& listener : Now().listeners) listener({entry.center, entry.half, shadow});
}

}  // namespace

struct DrawListHooks {
  FrameHook visibility{FrameStep::Layout, DrawList::UpdateVisibility, 1000};
} drawListHooks;

const DrawList::Entries& DrawList::All() {
  return Now().entries;
}
const Surface& DrawList::GetSurface(int number) {
  return Now().surfaces[static_cast<size_t>(number)];
}

void DrawList::OnChange(std::function<void(const Change&)> listener) {
  Now().listeners.push_back(std::move(listener));
}

void DrawList::Add(Drawable& drawable) {
  if (drawable.listed_ >= 0) return;
  auto entry = std::make_unique<Entry>();
  entry->drawable = &drawable;
  entry->object = drawable.Owner();
  entry->renderer = dynamic_cast<Renderer*>(&drawable);
  entry->quads = dynamic_cast<QuadDrawable*>(&drawable);
  drawable.listed_ = static_cast<int>(Now().entries.size());
  Now().entries.push_back(std::move(entry));
}

void DrawList::Remove(Drawable& drawable) {
  if (drawable.listed_ < 0) return;
  auto& entries = Now().entries;
  auto& place = entries[static_cast<size_t>(drawable.listed_)];
  if (place->renderer && !place->fresh) Tell(*place, place->castsShadow);
  if (!place->items.empty()) {
    Now().sorted.clear();
    Now().sortedIsOld = true;
  }
  std::swap(place, entries.back());
  place->drawable->listed_ = drawable.listed_;
  drawable.listed_ = -1;
  entries.pop_back();
}

void DrawList::Refresh() {
  bool materialsChanged = Now().materialVersion != MaterialProperties::LatestVersion();
  if (Now().session != gl::Session()) {  // all textures have other names now
    Now().session = gl::Session();
    for (const auto& entry : Now().entries) entry->fresh = true;
  }
  for (const auto& entry : Now().entries) {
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
  bool moved = entry.fresh || entry.placeVersion != placeVersion ||
               entry.rendererVersion != renderer.version_ || entry.castsShadow != renderer.castsShadow;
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
  RefreshItems(entry);
  Tell(entry, moved && entry.castsShadow);
}

void DrawList::RefreshItems(Entry& entry) {
  const Renderer& renderer = *entry.renderer;
  const Mesh* mesh = renderer.GetMesh().get();
  size_t count = mesh ? mesh->Parts().size() : 0;
  if (entry.items.size() != count) {
    entry.items.assign(count, {});
    Now().sorted.clear();
    Now().sortedIsOld = true;
  }
  const Matrix& placement = entry.object->GetTransform()->LocalToWorld();
  for (size_t i = 0; i < count; ++i) {
    const Material* material = renderer.GetMaterial(i).get();
    auto color = [&](std::string_view property) { return renderer.GetColor(property, i); };
    auto isOn = [&](std::string_view keyword) { return renderer.IsOn(keyword, i); };
    auto texture = [&](std::string_view property) {
      const MaterialProperties* owner = renderer.FindOwner(property, i);
      TexturePtr found = owner ? owner->GetTexture(property) : nullptr;
      return found ? found->Handle() : 0;
    };
    Color base = color("_Color");
    if (isOn("_COLOR")) base = Lerp(Color::White(), base.WithAlpha(1), base.a);  // only a tint then
    const MaterialProperties* glossOwner = renderer.FindOwner("_Gloss", i);
    float gloss = glossOwner ? glossOwner->GetFloat("_Gloss") : 0;

    Surface surface;
    surface.texture = texture("_MainTex");
    surface.lut = texture("_LutTexture");
    surface.unlit = material && material->shader != Material::Shader::Lit;
    surface.twoSided = isOn("_TWOSIDED");
    surface.cutout = isOn("_CUTOUT");
    surface.mirrored = glm::determinant(glm::mat3(placement)) < 0;
    surface.blended = base.a < 0.999f || isOn("_BLENDED");
    surface.glossy = gloss > 0;
    if (const MaterialProperties* tiled = renderer.FindOwner("_MainTex_ST", i); tiled && surface.texture) {
      Vector4 tiling = tiled->GetTiling("_MainTex");
      surface.tiling = {tiling.x, tiling.y, tiling.z, tiling.w};
    }

    DrawItem& item = entry.items[i];
    item.mesh = material && material->shader == Material::Shader::Hidden ? nullptr : mesh;
    item.part = mesh->Parts()[i];
    item.surface = NumberOf(surface);
    FillRows(item.instance, placement);
    item.instance.color = Bytes(base);
    item.instance.rim = Bytes(color("_RimColor"));
    item.instance.emission = Bytes(color("_EmissionColor").WithAlpha(gloss));

    uint64_t key =
        static_cast<uint64_t>(item.surface) << 40 | static_cast<uint64_t>(mesh->Id()) << 8 | (i & 255);
    if (!item.mesh) key = ~0ull;
    if (key != item.key) Now().sortedIsOld = true;
    item.key = key;
  }
}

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
    views.emplace_back(Frustum(camera->GetView().WorldToClip()), camera->layers);
  }
  std::vector<std::pair<Ref<Drawable>, bool>> changed;
  for (const auto& entry : Now().entries) {
    uint32_t layer = 1u << entry->object->layer;
    bool visible = std::any_of(views.begin(), views.end(), [&](const auto& view) {
      return (view.second & layer) != 0 && view.first.Touches(entry->center, entry->half);
    });
    if (visible == entry->drawable->visible_) continue;
    entry->drawable->visible_ = visible;
    changed.emplace_back(entry->drawable, visible);
  }
  for (const auto& [drawable, visible] : changed) {
    if (drawable) (visible ? drawable->onCameIntoView : drawable->onLeftView).Raise();
  }
}

}  // namespace engine
