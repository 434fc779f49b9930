/*
 * Flattens the object tree below a canvas into lists of groups, mask areas and elements in drawing
 * order, then turns those into batches of quads. Batches() collects only when the tree has
 * changed, compares alphas, fades, transforms and graphics with what it last saw, and rebuilds all
 * batches when one differs. Build() prepares each graphic's quads in its own space and emits them
 * in the outermost canvas' space. HitBy() walks the same lists backwards and needs no batches.
 * Groups and areas refer to outer ones by index, so outer ones must come first in their lists.
 */
#include "engine/ui/CanvasContent.h"

#include <glm/matrix.hpp>

#include "engine/base/Log.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Object.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Mask.h"

namespace engine {
namespace {

// How far back a quad looks for a batch of its kind: text and pictures of a long list need few calls that
// way.
constexpr size_t kBatchesLookedAt = 24;

// Rectangles that lie apart give an empty one, not one of negative size: 0 to 10 and 20 to 30 give
// x = 20 and a width of max(0, 10 - 20) = 0.
Rect Common(const Rect& a, const Rect& b) {
  float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
  return {x, y, std::max(0.0f, std::min(a.Right(), b.Right()) - x),
          std::max(0.0f, std::min(a.Top(), b.Top()) - y)};
}

// Touching an edge counts as outside. Depth plays no part.
bool IsOutside(const Bounds& bounds, const Rect& area) {
  return bounds.max.x <= area.x || bounds.min.x >= area.Right() || bounds.max.y <= area.y ||
         bounds.min.y >= area.Top();
}

// Things at other depths can cover each other from the side.
bool MayOverlap(const Bounds& a, const Bounds& b) {
  // Only two flat boxes at exactly the same depth go on to the comparison in the plane.
  if (a.min.z != b.min.z || a.max.z != b.max.z || a.min.z != a.max.z) return true;
  return a.min.x < b.max.x && b.min.x < a.max.x && a.min.y < b.max.y && b.min.y < a.max.y;
}

// The shares multiply, so two edges add up in a corner: 5 units from the left and from the bottom,
// both with a fade of 10, give 0.5 * 0.5 = 0.25. A side with no fade counts as 1, which also
// avoids a division by zero.
float FadeAt(const Vector3& point, const Rect& area, const Mask::Fade& fade) {
  auto share = [](float way, float all) { return all > 0 ? std::clamp(way / all, 0.0f, 1.0f) : 1.0f; };
  return share(point.x - area.x, fade.left) * share(area.Right() - point.x, fade.right) *
         share(point.y - area.y, fade.bottom) * share(area.Top() - point.y, fade.top);
}

// Colours change evenly between corners, so that a quad is cut where it begins to fade.
void FadeOut(std::vector<Quad>& quads, const Rect& area, const Mask::Fade& fade) {
  // Nine parts: an area from 0 to 100 that fades 10 on the left and 20 on the right is cut at 0,
  // 10, 80 and 100.
  const float x[] = {area.x, area.x + fade.left, area.Right() - fade.right, area.Right()},
              y[] = {area.y, area.y + fade.bottom, area.Top() - fade.top, area.Top()};
  std::vector<Quad> parts;
  for (const Quad& quad : quads) {
    for (int column = 0; column < 3; ++column) {
      for (int row = 0; row < 3; ++row) {
        const Rect part = {x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]};
        // A side without a fade makes a column or row of no size, which is left out.
        if (part.width > 0 && part.height > 0) AddClipped(quad, part, parts);
      }
    }
  }
  for (Quad& part : parts) {
    for (QuadCorner& corner : part.corners) corner.color.a *= FadeAt(corner.position, area, fade);
  }
  quads = std::move(parts);
}

}  // namespace

// In the element's space its plane is z = 0, so the distance solves origin.z + distance *
// direction.z = 0: from z = -10 with a direction of 2 it is 5.
std::optional<Vector2> CanvasContent::Meet(const Ray& ray, const Transform& element) {
  Matrix toLocal = element.WorldToLocal();
  Vector3 origin = TransformPoint(toLocal, ray.origin),
          direction = TransformDirection(toLocal, ray.direction);
  // A ray along the plane has no single point on it and would divide by almost zero.
  if (std::abs(direction.z) < 1e-9f) return std::nullopt;
  float distance = -origin.z / direction.z;
  // Rejects planes behind the origin and, written this way round, a distance that is not a number.
  if (!(distance >= 0)) return std::nullopt;
  return (origin + direction * distance).XY();
}

// The version matters only to a canvas with a parent, as no group can be above a root. A root
// relies on MarkStructure() alone.
bool CanvasContent::IsCollected() const {
  return collected_ && (!canvas_.Owner()->Parent() || collectedVersion_ == treeVersion_);
}

// Clearing built_ makes the next Batches() build even if no single value differs. The walk starts
// without an area, so masks above this canvas don't cut it, while groups above it do count.
void CanvasContent::Collect() {
  collected_ = true;
  built_ = false;
  collectedVersion_ = treeVersion_;
  groups_.clear();
  areas_.clear();
  elements_.clear();
  const Object* object = canvas_.Owner();
  Collect(*object, {&canvas_, CollectGroupsAbove(object->Parent()), kNone, 0});
}

// Climbs to the root before it adds anything, so that outer groups get lower indices, as Fade()
// needs. Returns the index of the nearest group.
int CanvasContent::CollectGroupsAbove(const Object* object) {
  if (!object) return kNone;
  int above = CollectGroupsAbove(object->Parent());
  const RectTransform* rect = RectTransform::Of(object);
  if (!rect || !rect->GetParts().group) return above;
  groups_.push_back({rect->parts_.group, above, 1});
  return static_cast<int>(groups_.size()) - 1;
}

// Parents are added before their children and so are drawn behind them. The surroundings are
// passed by value: what an object changes holds for its own branch, not for its siblings.
void CanvasContent::Collect(const Object& object, Around around) {
  using Role = Element::Role;
  auto add = [&](Role role, Graphic* graphic, const RectTransform* rect) {
    elements_.push_back({role, graphic, rect, around.canvas, around.group, around.area, around.maskDepth});
  };
  const RectTransform* rect = RectTransform::Of(&object);
  Graphic* maskShape = nullptr;
  if (rect) {
    const RectTransform::Parts& parts = rect->GetParts();
    if (parts.canvas && parts.canvas != &canvas_) {
      // The whole branch is left out here, not just the canvas.
      if (!parts.canvas->IsEnabled() || parts.canvas->overrideSorting) return;
      around.canvas = parts.canvas;
    }
    if (parts.group) {
      groups_.push_back({parts.group, around.group, 1});
      around.group = static_cast<int>(groups_.size()) - 1;
    }
    bool isShape = parts.mask && parts.mask->GetShape() == Mask::Shape::Image && parts.graphic;
    // The visible picture of a mask is added before the mask opens, so it isn't cut by its own
    // shape.
    if (parts.graphic && (!isShape || parts.mask->ShowsImage())) add(Role::Shown, parts.graphic, rect);
    if (isShape) {
      maskShape = parts.graphic;
      add(Role::OpensMask, maskShape, rect);
      ++around.maskDepth;
    }
    if (parts.mask) {
      areas_.push_back({rect, parts.mask, around.area, isShape, {}, {}, {}});
      around.area = static_cast<int>(areas_.size()) - 1;
    }
  }
  for (int i = 0; i < object.ChildCount(); ++i) {
    const Object& child = *object.Child(i);
    if (child.IsActiveSelf()) Collect(child, around);
  }
  // Closing comes after all children and at their depth: a first mask opens at 0, its children
  // have 1 and it closes at 1.
  if (maskShape) add(Role::ClosesMask, maskShape, rect);
}

// One pass is enough because outer groups come first: 0.5 inside of 0.5 finds the outer result
// ready and becomes 0.25.
bool CanvasContent::Fade() {
  bool changed = false;
  for (Group& group : groups_) {
    float alpha = std::clamp(group.group->alpha, 0.0f, 1.0f);
    if (group.above != kNone) alpha *= groups_[static_cast<size_t>(group.above)].alpha;
    changed |= std::exchange(group.alpha, alpha) != alpha;
  }
  return changed;
}

bool CanvasContent::FadeEdges() {
  bool changed = false;
  for (Area& area : areas_) changed |= std::exchange(area.fade, area.mask->fade) != area.mask->fade;
  return changed;
}

bool CanvasContent::NoteChanges() {
  bool changed = false;
  for (Element& element : elements_) {
    unsigned place = element.rect->Version();
    // The exchange stands first so that the new version is stored even when the graphic is old
    // anyway. The old_ mark stays set until Prepare() has rebuilt the quads.
    changed |= std::exchange(element.place, place) != place || element.graphic->old_;
  }
  return changed;
}

const std::vector<QuadBatch>& CanvasContent::Batches() {
  if (!IsCollected()) Collect();
  bool changed = !std::exchange(built_, true);
  // These calls are not joined by ||, since each must store its new values even when a change is
  // already known.
  changed |= Fade();
  changed |= FadeEdges();
  changed |= NoteChanges();
  if (changed) Build();
  return batches_;
}

void CanvasContent::Build() {
  const Canvas& outermost = *canvas_.Outermost();
  const RectTransform& space = *outermost.GetRectTransform();
  Matrix worldToCanvas = space.WorldToLocal();
  for (Area& area : areas_) {
    area.own = area.clip = area.rect->RectIn(space);
    // The outer area's clip is already final here, as areas were collected from the outside in.
    if (area.above != kNone) area.clip = Common(area.clip, areas_[static_cast<size_t>(area.above)].clip);
  }
  constexpr float kEverywhere = 1e9f;
  // Away from the screen the canvas' own rectangle doesn't limit what is seen, so a huge one takes
  // its place.
  Rect visible = outermost.GetPlace() == Canvas::Place::Screen
                     ? space.GetRect()
                     : Rect{-kEverywhere, -kEverywhere, 2 * kEverywhere, 2 * kEverywhere};
  batches_.clear();
  bounds_.clear();
  for (const Element& element : elements_) {
    Prepare(*element.graphic, *element.rect);
    Emit(element, worldToCanvas * element.rect->LocalToWorld(), visible);
  }
}

void CanvasContent::Prepare(Graphic& graphic, const RectTransform& rect) {
  Vector2 size = {rect.Width(), rect.Height()};
  // Quads are in the element's own space, so moving it keeps them; only a new size or the mark
  // asks for a rebuild. A graphic that is listed again as a mask is also built just once this way.
  if (!graphic.old_ && size.x == graphic.builtSize_.x && size.y == graphic.builtSize_.y) return;
  graphic.old_ = false;
  graphic.builtSize_ = size;
  graphic.quads_.Clear();
  Guarded(graphic.Name(), [&] { graphic.BuildQuads(graphic.quads_); });
  // Starts from the graphic's own material each time, so modifiers don't pile up over rebuilds.
  // They run in component order, each on the result of the one before.
  graphic.shownMaterial_ = graphic.material_;
  for (const auto& component : graphic.Owner()->Components()) {
    if (component.get() == &graphic || !component->IsAlive() || !component->IsEnabled()) continue;
    if (auto* modifier = dynamic_cast<IMaterialModifier*>(component.get())) {
      graphic.shownMaterial_ = modifier->ModifiedMaterial(graphic.shownMaterial_);
    }
    if (auto* modifier = dynamic_cast<IQuadModifier*>(component.get())) {
      for (QuadList::Run& run : graphic.quads_.Runs()) modifier->ModifyQuads(run.quads);
    }
  }
}

void CanvasContent::Emit(const Element& element, const Matrix& m, const Rect& visible) {
  using Role = Element::Role;
  Graphic& graphic = *element.graphic;
  Color tint = graphic.tint_;
  if (element.group != kNone) tint.a *= groups_[static_cast<size_t>(element.group)].alpha;
  bool isMask = element.role != Role::Shown;
  // Mask shapes go on even when invisible, because they still have to open and close the mask.
  if (!isMask && tint.a <= 0) return;

  QuadBatch kind;
  kind.material = graphic.shownMaterial_;
  kind.maskDepth = element.maskDepth;
  Rect seen = visible;
  if (element.area != kNone) {
    const Area* area = &areas_[static_cast<size_t>(element.area)];
    seen = Common(seen, area->clip);
    // Areas with an image shape cut through the mask depth, so the clip rectangle comes from the
    // nearest area without one. For culling, the innermost clip counts whatever its kind.
    while (area && area->isShape)
      area = area->above == kNone ? nullptr : &areas_[static_cast<size_t>(area->above)];
    if (area) kind.clip = area->clip;
  }
  if (isMask) kind.mask = element.role == Role::OpensMask ? QuadBatch::Mask::Push : QuadBatch::Mask::Pop;

  for (const QuadList::Run& run : graphic.quads_.Runs()) {
    moved_.clear();
    Bounds bounds;
    for (const Quad& quad : run.quads) {
      // A quad is dropped only when all four corners are invisible and it has neither a material
      // nor a part in a mask.
      bool transparent = !kind.material && !isMask;
      Quad moved = quad;
      for (QuadCorner& corner : moved.corners) {
        Vector3 p = corner.position;
        corner.position = {m[0][0] * p.x + m[1][0] * p.y + m[2][0] * p.z + m[3][0],
                           m[0][1] * p.x + m[1][1] * p.y + m[2][1] * p.z + m[3][1],
                           m[0][2] * p.x + m[1][2] * p.y + m[2][2] * p.z + m[3][2]};
        corner.color = corner.color * tint;
        transparent &= corner.color.a <= 0;
      }
      if (transparent) continue;
      // The box starts at the first quad that is kept, so that it holds no point that isn't drawn.
      if (moved_.empty()) bounds.min = bounds.max = moved.corners[0].position;
      for (const QuadCorner& corner : moved.corners) bounds.Include(corner.position);
      moved_.push_back(moved);
    }
    // A mask is kept even out of sight, or its opening and closing could lose each other.
    if (moved_.empty() || (!isMask && IsOutside(bounds, seen))) continue;
    if (!isMask) FadeToEdges(moved_, element.area);
    kind.texture = run.texture;
    QuadBatch& batch = BatchFor(kind, bounds);
    batch.quads.insert(batch.quads.end(), moved_.begin(), moved_.end());
  }
}

// Goes from the innermost mask outwards, each cutting the parts left by the one before. Fades
// follow a mask's own edges, not the common clip.
void CanvasContent::FadeToEdges(std::vector<Quad>& quads, int index) const {
  while (index != kNone) {
    const Area& area = areas_[static_cast<size_t>(index)];
    if (area.fade != Mask::Fade()) FadeOut(quads, area.own, area.fade);
    index = area.above;
  }
}

// Looks back for a batch to join, passing over others only while the new quads can't overlap them.
// Text, a picture and more text beside the picture need two batches; text on top of the picture
// needs a third.
QuadBatch& CanvasContent::BatchFor(const QuadBatch& kind, const Bounds& bounds) {
  auto fits = [&kind](const QuadBatch& batch) {
    return batch.texture == kind.texture && batch.material == kind.material && batch.clip == kind.clip &&
           batch.maskDepth == kind.maskDepth && batch.mask == QuadBatch::Mask::None;
  };
  // With 30 batches this is 6, so the indices 29 down to 6 are tried.
  size_t last = batches_.size() > kBatchesLookedAt ? batches_.size() - kBatchesLookedAt : 0;
  for (size_t i = batches_.size(); i > last && kind.mask == QuadBatch::Mask::None; --i) {
    if (fits(batches_[i - 1])) {
      // The box must grow along, since later quads are tested against it.
      bounds_[i - 1].Include(bounds);
      return batches_[i - 1];
    }
    // Quads must not move across the opening or closing of a mask, which changes how they are cut.
    if (batches_[i - 1].mask != QuadBatch::Mask::None || MayOverlap(bounds_[i - 1], bounds)) break;
  }
  bounds_.push_back(bounds);
  return batches_.emplace_back(kind);
}

// The nearest canvas decides for the element, but every group around it has a say. Alpha isn't
// asked, so faded elements still take input.
bool CanvasContent::TakesInput(const Element& element) const {
  if (element.role == Element::Role::ClosesMask || !element.graphic->raycastTarget) return false;
  if (!element.canvas->takesInput) return false;
  for (int i = element.group; i != kNone; i = groups_[static_cast<size_t>(i)].above) {
    if (!groups_[static_cast<size_t>(i)].group->blocksInput) return false;
  }
  return true;
}

// Tests rectangles, not quads, each in its own space, so turned elements work too. A point outside
// of any mask around an element rules that one out, and the search goes on behind it.
Graphic* CanvasContent::HitBy(const Ray& ray) {
  if (!IsCollected()) Collect();
  auto isHit = [&ray](const RectTransform& rect) {
    std::optional<Vector2> point = Meet(ray, rect);
    return point && rect.GetRect().Contains(*point);
  };
  for (auto element = elements_.rbegin(); element != elements_.rend(); ++element) {
    if (!TakesInput(*element) || !isHit(*element->rect)) continue;
    bool cut = false;
    for (int i = element->area; i != kNone && !cut; i = areas_[static_cast<size_t>(i)].above) {
      cut = !isHit(*areas_[static_cast<size_t>(i)].rect);
    }
    if (!cut) return element->graphic;
  }
  return nullptr;
}

}  // namespace engine
