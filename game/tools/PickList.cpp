/*
 * Shows names as rows, marks the chosen ones and reports a tap to whoever filled the list. Show
 * stores the names, the callback and the marks; ShowRows builds the rows from them and runs again
 * after each tap or change of the filter. Rows carry their index in the full list, so marks and
 * picks hold while the filter hides some names.
 */
#include "tools/PickList.h"

#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"

namespace casmora {

namespace {

constexpr Color kPlain{1, 1, 1, 1}, kChosen{0.6f, 0.87f, 0.83f, 1};

}  // namespace

DESCRIBE(PickRow) {
  Field("button", &PickRow::button);
  Field("label", &PickRow::label);
  Field("icon", &PickRow::icon).Optional();
}

DESCRIBE(PickList) {
  Field("filter", &PickList::filter).Optional();
  Field("row", &PickList::rows);
}

void PickList::OnCreate() {
  if (filter) filter->onChange.Add([this](const std::string&) { ShowRows(); }, this);
}

void PickList::Show(std::vector<std::string> names, Pick onPick, std::set<int> chosen) {
  names_ = std::move(names);
  onPick_ = std::move(onPick);
  // Compared before chosen_ is overwritten. Filling the list again with the same choice thus
  // leaves it scrolled where it was.
  const bool isOther = chosen_ != chosen;
  chosen_ = std::move(chosen);
  ShowRows();
  auto* list = GetInChildren<RecyclingList>();
  if (!isOther || !list || chosen_.empty()) return;
  const int first = *chosen_.begin();
  if (const Object* row = list->ViewOf(first))  // which may lie just beyond the edge
    list->GetInParents<ScrollView>()->ScrollTo(*RectTransform::Of(row));
  else
    list->ScrollTo(first);
}

void PickList::ShowRows() {
  const std::string wanted = filter ? filter->GetText() : "";
  std::vector<size_t> shown;
  for (size_t i = 0; i < names_.size(); ++i)
    if (ContainsIgnoringCase(names_[i], wanted)) shown.push_back(i);
  rows.Fill(shown, [this](PickRow& row, size_t index) {
    row.Owner()->name = names_[index];
    row.label->SetText(names_[index]);
    if (row.icon) {
      row.icon->SetTexture(picture ? picture(names_[index]) : nullptr);
      row.icon->SetActive(row.icon->GetTexture() != nullptr);
    }
    row.Get<UIImage>()->SetColor(chosen_.contains(static_cast<int>(index)) ? kChosen : kPlain);
    SetTap(*row.button, [this, index] {
      // A tap replaces the whole set, even where several names were marked.
      chosen_ = {static_cast<int>(index)};
      ShowRows();
      const Pick pick = onPick_;  // it may fill the list anew
      if (pick) pick(index);
    });
  });
}

}  // namespace casmora
