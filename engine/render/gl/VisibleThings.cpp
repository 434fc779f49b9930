#include "engine/render/gl/VisibleThings.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Camera.h"

namespace engine::gl {
namespace {

constexpr float kSmallestPixels = 0.8f;  // smaller things are left out
constexpr float kWide = 0.6f;            // of the picture's height: ground, walls of the own room

// Widens a part of the picture to all of it.
Matrix PartOf(const View& view, const Rect& part) {
  Vector2 scale = view.pixels.Size() * Vector2{1 / part.width, 1 / part.height};
  Vector2 offset = (view.pixels.Center() - part.Center()) * 2 * Vector2{1 / part.width, 1 / part.height};
  return Placement(offset, {}, {scale.x, scale.y, 1});
}

}  // namespace

void VisibleThings::Collect(const Camera& camera, const View& view, const Rect& part) {
  near_.clear();
  wide_.clear();
  clear_.clear();
  quadsByDistance_.clear();
  Frustum frustum(PartOf(view, part) * view.WorldToClip());
  Vector3 forward = view.rotation * Vector3::Forward();
  float perUnit = view.orthographic ? 1 / view.orthographicSize : 1 / std::tan(Radians(view.fieldOfView) / 2);
  // Its share of the picture's height, or 0 when it can't be seen.
  auto sizeOf = [&](const DrawList::Entry& entry, float distance) {
    bool drawn = camera.layers >> entry.object->layer & 1;
    if (!drawn || !frustum.Touches(entry.center, entry.half)) return 0.0f;
    return entry.half.Length() * perUnit / (view.orthographic ? 1 : std::max(distance, view.nearPlane));
  };
  float smallest = kSmallestPixels / view.pixels.height;

  for (auto [entry, item] : DrawList::Sorted()) {
    float distance = (entry->center - view.position).Dot(forward);
    float size = sizeOf(*entry, distance);
    if (size < smallest) continue;
    bool blended = DrawList::GetSurface(item->surface).blended;
    (blended ? clear_ : size > kWide ? wide_ : near_).push_back({item, distance});
  }
  for (const auto& entry : DrawList::All()) {
    float distance = (entry->center - view.position).Dot(forward);
    if (entry->quads && sizeOf(*entry, distance) > 0) quadsByDistance_.emplace_back(entry->quads, distance);
  }

  AddOpaque();
  blended.Clear();
  std::sort(clear_.begin(), clear_.end(),
            [](const Item& a, const Item& b) { return a.distance > b.distance; });
  for (const Item& item : clear_) blended.Add(*item.item);
  std::stable_sort(quadsByDistance_.begin(), quadsByDistance_.end(), [](const auto& a, const auto& b) {
    return a.first->order != b.first->order ? a.first->order < b.first->order : a.second > b.second;
  });
  quads.clear();
  for (auto [drawable, distance] : quadsByDistance_) quads.push_back(drawable);
}

// Near things first and what fills the background last, so that little is drawn for nothing.
void VisibleThings::AddOpaque() {
  opaque.Clear();
  auto add = [&](std::vector<Item>& items) {
    for (auto first = items.begin(); first != items.end();) {
      auto last = std::find_if(first, items.end(),
                               [&](const Item& one) { return one.item->key != first->item->key; });
      std::sort(first, last, [](const Item& a, const Item& b) { return a.distance < b.distance; });
      for (; first != last; ++first) opaque.Add(*first->item, first->distance);
    }
  };
  add(near_);
  size_t inFront = opaque.Batches().size();
  add(wide_);
  auto nearer = [](const Instances::Batch& a, const Instances::Batch& b) { return a.nearest < b.nearest; };
  auto middle = opaque.Batches().begin() + static_cast<long>(inFront);
  std::sort(opaque.Batches().begin(), middle, nearer);
  std::sort(middle, opaque.Batches().end(), nearer);
}

}  // namespace engine::gl
