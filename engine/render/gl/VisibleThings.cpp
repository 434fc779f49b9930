/*
 * Picks what a camera can see and puts it in drawing order. CollectMeshes sorts the draw list's
 * items into solid and blended ones; the solid ones go through AddOpaque and AddPieces, nearest
 * end first and without the unseen pieces of large meshes, the blended ones from far to near.
 * CollectQuads does the same job for quads on its own and shares no results with it.
 */
#include "engine/render/gl/VisibleThings.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Camera.h"
#include "engine/render/MeshPieces.h"

namespace engine::gl {
namespace {

constexpr float kSmallestPixels = 0.8f;  // smaller things are left out
constexpr float kCloseUp = 0.050f;       // where a unit takes this share of the picture's half height

// Widens a part of the picture to all of it.
Matrix PartOf(const View& view, const Rect& part) {
  // For a picture 800 wide and its left part of 400, the scale is 2 and the offset 1, so clip x
  // from -1..0 becomes -1..1.
  Vector2 scale = view.pixels.Size() * Vector2{1 / part.width, 1 / part.height};
  Vector2 offset = (view.pixels.Center() - part.Center()) * 2 * Vector2{1 / part.width, 1 / part.height};
  return Placement(offset, {}, {scale.x, scale.y, 1});
}

// Gives the upright box around a turned one without visiting its corners: on each axis, the
// absolute factors times the half size are the farthest that any corner reaches.
Bounds Placed(const Bounds& bounds, const Instance& instance) {
  const Vector3 center = bounds.Center(), half = bounds.Size() * 0.5f;
  auto along = [&](size_t row) {
    const float* r = &instance.rows[row * 4];
    const float middle = r[0] * center.x + r[1] * center.y + r[2] * center.z + r[3];
    const float reach = std::abs(r[0]) * half.x + std::abs(r[1]) * half.y + std::abs(r[2]) * half.z;
    return std::pair(middle - reach, middle + reach);
  };
  const auto [left, right] = along(0);
  const auto [bottom, top] = along(1);
  const auto [front, back] = along(2);
  return {{left, bottom, front}, {right, top, back}};
}

}  // namespace

void VisibleThings::CollectMeshes(const Camera& camera, const View& view, const Rect& part) {
  solid_.clear();
  clear_.clear();
  Frustum frustum(PartOf(view, part) * view.WorldToClip());
  Vector3 forward = view.rotation * Vector3::Forward();
  float perUnit = view.orthographic ? 1 / view.orthographicSize : 1 / std::tan(Radians(view.fieldOfView) / 2);
  // Its share of the picture's height, or 0 when it can't be seen.
  auto sizeOf = [&](const DrawList::Entry& entry, float distance) {
    bool drawn = camera.layers >> entry.object->layer & 1;
    if (!drawn || !frustum.Touches(entry.center, entry.half)) return 0.0f;
    // The near plane as the least distance avoids dividing by zero, or by a negative number for
    // things whose middle lies behind the eye.
    return entry.half.Length() * perUnit / (view.orthographic ? 1 : std::max(distance, view.nearPlane));
  };
  // From its middle to its back.
  auto depthOf = [&](const DrawList::Entry& entry) {
    return std::abs(forward.x) * entry.half.x + std::abs(forward.y) * entry.half.y +
           std::abs(forward.z) * entry.half.z;
  };
  // With a field of view of 60 degrees perUnit is about 1.73, so close-ups are used up to a
  // distance of about 35.
  auto isNear = [&](float distance) {
    return perUnit > kCloseUp * (view.orthographic ? 1 : std::max(distance, view.nearPlane));
  };
  float smallest = kSmallestPixels / view.pixels.height;

  for (auto [entry, item] : DrawList::Sorted()) {
    float distance = (entry->center - view.position).Dot(forward);
    float size = sizeOf(*entry, distance);
    if (size < smallest) continue;
    // Close-ups are found by the item's own index, so closeUps must be as long as items and in the
    // same order.
    if (!entry->closeUps.empty() && isNear(distance)) item = &entry->closeUps[item - entry->items.data()];
    if (DrawList::GetSurface(item->surface).blended) {
      clear_.push_back({item, distance});
    } else {
      // Solid things are measured to their back and blended ones to their middle.
      solid_.push_back({item, distance + depthOf(*entry)});
    }
  }
  AddOpaque(frustum);
  blended.Clear();
  std::sort(clear_.begin(), clear_.end(),
            [](const Item& a, const Item& b) { return a.distance > b.distance; });
  for (const Item& item : clear_) blended.Add(*item.item);
}

void VisibleThings::CollectQuads(const Camera& camera, const View& view) {
  quadsByDistance_.clear();
  const Frustum frustum(view.WorldToClip());
  const Vector3 forward = view.rotation * Vector3::Forward();
  for (const auto& entry : DrawList::All()) {
    const bool drawn = entry->quads && camera.layers >> entry->object->layer & 1;
    if (!drawn || entry->half.Length() == 0 || !frustum.Touches(entry->center, entry->half)) continue;
    quadsByDistance_.emplace_back(entry->quads, (entry->center - view.position).Dot(forward));
  }
  std::stable_sort(quadsByDistance_.begin(), quadsByDistance_.end(), [](const auto& a, const auto& b) {
    // The given order comes before distance, and within one order the farthest is drawn first. The
    // sort is stable, so ties keep the order of the list and don't flicker.
    return a.first->order != b.first->order ? a.first->order < b.first->order : a.second > b.second;
  });
  quads.clear();
  for (auto [drawable, distance] : quadsByDistance_) quads.push_back(drawable);
}

// What ends first is drawn first: things before their wall, walls before the garden behind them, and at last
// the ground below all. So little is drawn for nothing.
void VisibleThings::AddOpaque(const Frustum& frustum) {
  opaque.Clear();
  for (auto first = solid_.begin(); first != solid_.end();) {
    // Relies on equal keys standing next to each other. Sorting stays within such a run, so that
    // its items can still share a batch.
    auto last =
        std::find_if(first, solid_.end(), [&](const Item& one) { return one.item->key != first->item->key; });
    std::sort(first, last, [](const Item& a, const Item& b) { return a.distance < b.distance; });
    for (; first != last; ++first) AddPieces(*first, frustum);
  }
  std::sort(opaque.Batches().begin(), opaque.Batches().end(),
            [](const Instances::Batch& a, const Instances::Batch& b) { return a.nearest < b.nearest; });
}

// The ground is as large as the town, and most of it out of sight.
void VisibleThings::AddPieces(const Item& item, const Frustum& frustum) {
  const DrawItem& all = *item.item;
  Mesh::Part seen{all.part.first, 0};
  bool isDivided = false;
  auto addSeen = [&] {
    if (seen.count > 0) opaque.Add(all, seen, item.distance);
  };
  for (const MeshPiece& piece : all.mesh->Pieces()) {
    const Mesh::Part& part = piece.part;
    if (part.first < all.part.first || part.first >= all.part.first + all.part.count) continue;
    isDivided = true;
    const Bounds bounds = Placed(piece.bounds, all.instance);
    if (!frustum.Touches(bounds.Center(), bounds.Size() * 0.5f)) continue;
    // Visible pieces that follow each other in the mesh grow into one part; a gap ends it. Pieces
    // 0..30 and 30..60 become a single part of 60.
    if (part.first != seen.first + seen.count) {
      addSeen();
      seen = {part.first, 0};
    }
    seen.count += part.count;
  }
  // A mesh without pieces in this range is added whole, while one whose pieces are all out of
  // sight adds nothing.
  isDivided ? addSeen() : opaque.Add(all, item.distance);
}

}  // namespace engine::gl
