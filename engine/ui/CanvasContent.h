#pragma once
#include <optional>
#include <vector>

#include "engine/render/Quads.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"

namespace engine {

struct Ray;

// What one canvas shows and where it takes input, kept until something of it changes.
class CanvasContent {
 public:
  explicit CanvasContent(const Canvas& canvas) : canvas_(canvas) {}

  void MarkStructure() { collected_ = false; }
  // Groups above a canvas fade it too, but it isn't told of their changes.
  static void NoteTreeChange() { ++treeVersion_; }
  const std::vector<QuadBatch>& Batches();
  Graphic* HitBy(const Ray& ray);

  // Where a ray meets the plane of an element, in its space.
  static std::optional<Vector2> Meet(const Ray& ray, const Transform& element);

 private:
  static constexpr int kNone = -1;

  // Groups and masks know the one around them by its index.
  struct Group {
    const CanvasGroup* group;
    int above;
    float alpha;  // of all together
  };
  struct Area {
    const RectTransform* rect;
    const Mask* mask;
    int above;
    bool isShape;
    Rect own, clip;  // the latter is that of all together
    Mask::Fade fade;
  };
  // In drawing order.
  struct Element {
    enum class Role { Shown, OpensMask, ClosesMask } role;
    Graphic* graphic;
    const RectTransform* rect;
    const Canvas* canvas;
    int group, area, maskDepth;
    unsigned place = 0;  // version of its transform when it was built
  };
  struct Around {
    const Canvas* canvas;
    int group, area, maskDepth;
  };

  bool IsCollected() const;
  void Collect();
  int CollectGroupsAbove(const Object* object);
  void Collect(const Object& object, Around around);
  bool Fade();         // true when an alpha has changed
  bool FadeEdges();    // true when those of a mask have changed
  bool NoteChanges();  // true when any element has changed
  void Build();
  static void Prepare(Graphic& graphic, const RectTransform& rect);
  void Emit(const Element& element, const Matrix& toCanvas, const Rect& visible);
  void FadeToEdges(std::vector<Quad>& quads, int area) const;
  QuadBatch& BatchFor(const QuadBatch& kind, const Bounds& bounds);
  bool TakesInput(const Element& element) const;

  const Canvas& canvas_;
  bool collected_ = false;
  bool built_ = false;  // the batches show what was collected; a look for taps collects, too
  unsigned collectedVersion_ = 0;
  static inline unsigned treeVersion_ = 0;
  std::vector<Group> groups_;
  std::vector<Area> areas_;
  std::vector<Element> elements_;
  std::vector<QuadBatch> batches_;
  std::vector<Bounds> bounds_;  // of each batch
  std::vector<Quad> moved_;     // for a moment
};

}  // namespace engine
