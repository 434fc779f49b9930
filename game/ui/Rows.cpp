/*
 * Fills a list from a sample that itself stays hidden. Copies are made only when rows are lacking
 * and are kept for later calls; if the sample's parent has a RecyclingList, that list makes and
 * shows the rows instead.
 */
#include "ui/Rows.h"

#include "engine/ui/RectTransform.h"

namespace casmora {

namespace {

constexpr float kMargin = 8;  // beside the rows of a long list, as in a short one

void SpanWidth(Object& row) {
  RectTransform* rect = RectTransform::Of(&row);
  rect->SetAnchors({0, 1}, {1, 1});
  rect->SetPivot({0.5f, 1});
  // The anchors stretch the row, so this width is relative to the parent: 300 wide gives 300 - 16
  // = 284.
  rect->SetSizeDelta({-2 * kMargin, rect->SizeDelta().y});
  rect->SetAnchoredPosition({0, 0});
}

}  // namespace

void RowObjects::Fill(size_t count, const ShowRow& show) {
  count_ = count;
  sample_->SetActive(false);
  if (RecyclingList* list = LongList()) return FillLong(*list, show);
  while (rows_.size() < count) {
    Object* row = Instantiate(*sample_, sample_->Parent());
    row->SetSiblingIndex((rows_.empty() ? sample_ : rows_.back())->SiblingIndex() + 1);
    rows_.push_back(row);
  }
  // Surplus rows are hidden, not destroyed: after five rows, Fill with 3 turns off rows 3 and 4.
  for (size_t i = 0; i < rows_.size(); ++i) {
    rows_[i]->SetActive(i < count);
    if (i < count) show(*rows_[i], i);
  }
}

RecyclingList* RowObjects::LongList() const {
  return sample_->Parent()->Get<RecyclingList>();
}

void RowObjects::FillLong(RecyclingList& list, const ShowRow& show) {
  list.rowTemplate = sample_;
  list.rowCount = [count = count_] { return static_cast<int>(count); };
  list.onNewView = SpanWidth;
  list.showRow = [show](int row, Object& view) { show(view, static_cast<size_t>(row)); };
  list.Reload();
}

Object* RowObjects::Row(size_t index) const {
  if (index >= count_) return nullptr;
  if (RecyclingList* list = LongList()) return list->ViewOf(static_cast<int>(index));
  return rows_[index].Get();
}

}  // namespace casmora
