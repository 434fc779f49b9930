/*
 * Shows a long column of rows with few objects, which wander from rows that leave the view to rows
 * that come into it. Reload has to run first: it turns the row heights into tops_, the running
 * sums on which the later lookups rest. From then on ShowVisible compares the scroll place with
 * tops_ in each late update, puts objects that are out of range into spare_ and lets Show fill the
 * gaps from there.
 */
#include "engine/ui/RecyclingList.h"

#include "engine/scene/Describe.h"
#include "engine/ui/ScrollView.h"

namespace engine {

DESCRIBE(RecyclingList) {
  Field("rowTemplate", &RecyclingList::rowTemplate);
  Field("spacing", &RecyclingList::spacing);
}

ScrollView* RecyclingList::Scroll() const {
  ScrollView* scroll = GetInParents<ScrollView>();
  return scroll && scroll->content && rowTemplate ? scroll : nullptr;
}

// Negative while the content is pulled down from the view's upper edge. Scroll() must not be null
// here; the public methods check that first.
float RecyclingList::Above() const {
  ScrollView::Span span = Scroll()->Along(Axis::Vertical);
  return span.min + span.size - (span.viewMin + span.viewSize);
}

void RecyclingList::SetAbove(float height) {
  Scroll()->Move(Axis::Vertical, height - Above());
}

void RecyclingList::Reload() {
  ScrollView* scroll = Scroll();
  if (!scroll) return;
  int count = rowCount ? rowCount() : 0;
  float usualHeight = RectTransform::Of(rowTemplate.Get())->Height();
  tops_.assign(1, 0);
  // Each entry includes the gap after its row: three rows of 100 with spacing 10 give 0, 110, 220,
  // 330 and a content height of 320.
  for (int row = 0; row < count; ++row) {
    tops_.push_back(tops_.back() + (rowHeight ? rowHeight(row) : usualHeight) + spacing);
  }
  // Read before the height changes, because a new height can shift the upper edge.
  float above = Above();
  scroll->content->SetHeight(std::max(0.0f, tops_.back() - spacing));
  SetAbove(above);
  // A list that became shorter may now end above the view's lower edge.
  if (scroll->movement != ScrollView::Movement::Free) {
    scroll->Move(Axis::Vertical, scroll->Along(Axis::Vertical).WayBack());
  }
  // With every object spare, ShowVisible fills all its rows anew. What it leaves over is switched
  // off afterwards, so reused objects stay on throughout.
  for (auto& [row, view] : std::exchange(shown_, {})) {
    if (view) spare_.push_back(view);
  }
  ShowVisible();
  for (const Ref<Object>& view : spare_) {
    if (view) view->SetActive(false);
  }
}

void RecyclingList::Refresh() {
  if (!showRow) return;
  // Goes through a copy, so that showRow may cause changes to shown_.
  for (auto& [row, view] : std::map(shown_)) {
    if (view) showRow(row, *view);
  }
}

void RecyclingList::ScrollTo(int row) {
  if (!Scroll() || row < 0 || row >= Rows()) return;
  Scroll()->StopMovement();
  SetAbove(tops_[static_cast<size_t>(row)]);
  if (Scroll()->movement != ScrollView::Movement::Free) {
    Scroll()->Move(Axis::Vertical, Scroll()->Along(Axis::Vertical).WayBack());
  }
  ShowVisible();
}

// The last row that begins at or above this depth: tops of 0, 110, 220 and a depth of 110 give 1.
// A negative depth gives -1 and one past the end gives Rows(), so the caller limits both.
int RecyclingList::RowAt(float depth) const {
  auto next = std::upper_bound(tops_.begin(), tops_.end(), depth);
  return static_cast<int>(next - tops_.begin()) - 1;
}

void RecyclingList::ShowVisible() {
  if (Rows() == 0) return;
  float above = Above();
  // One more on each side: the list may move once more before it is drawn.
  int first = std::max(0, RowAt(above) - 1);
  int last = std::min(Rows() - 1, RowAt(above + Scroll()->View().Height()) + 1);
  for (auto shown = shown_.begin(); shown != shown_.end();) {
    // An entry whose object is gone is dropped too, and its row gets another one.
    if (shown->first >= first && shown->first <= last && shown->second) {
      ++shown;
      continue;
    }
    if (shown->second) {
      shown->second->SetActive(false);
      spare_.push_back(shown->second);
    }
    shown = shown_.erase(shown);
  }
  for (int row = first; row <= last; ++row) {
    if (!shown_.contains(row)) Show(row);
  }
}

void RecyclingList::Show(int row) {
  std::erase(spare_, nullptr);
  Object* view = nullptr;
  if (spare_.empty()) {
    view = Instantiate(*rowTemplate, Scroll()->content->Owner());
    RectTransform* rect = RectTransform::Of(view);
    // Hangs from the content's upper edge, so that a row's place is just its top with a minus.
    rect->SetAnchors({rect->AnchorMin().x, 1}, {rect->AnchorMax().x, 1});
    rect->SetPivot({rect->Pivot().x, 1});
    view->SetActive(true);
    if (onNewView) onNewView(*view);
  } else {
    view = spare_.back().Get();
    spare_.pop_back();
    view->SetActive(true);
  }
  // Entered before showRow runs, so that ViewOf finds the row from in there.
  shown_[row] = view;
  RectTransform* rect = RectTransform::Of(view);
  float top = tops_[static_cast<size_t>(row)], next = tops_[static_cast<size_t>(row) + 1];
  rect->SetAnchoredPosition({rect->AnchoredPosition().x, -top});
  rect->SetHeight(next - top - spacing);
  if (showRow) showRow(row, *view);
}

Object* RecyclingList::ViewOf(int row) const {
  auto found = shown_.find(row);
  return found == shown_.end() ? nullptr : found->second.Get();
}

int RecyclingList::RowOf(const Object& view) const {
  for (const auto& [row, shown] : shown_) {
    if (shown && view.IsBelow(*shown)) return row;
  }
  return -1;
}

void RecyclingList::OnLateUpdate() {
  if (Scroll()) ShowVisible();
}

}  // namespace engine
