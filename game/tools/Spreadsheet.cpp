/*
 * Shows a list of JSON rows as a table of editable text cells. Setup borrows the rows and takes
 * the columns from the first, Show picks the rows that pass the filter, and ShowRow ties the cells
 * of a picked row to the edit callback. shown_ holds indices into the borrowed rows, so a position
 * in the visible list has to be translated through it, while the callback gets the index in the
 * full content.
 */
#include "tools/Spreadsheet.h"

#include <map>
#include <numeric>

#include "engine/ui/LayoutElement.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UIImage.h"

namespace casmora {
namespace {

constexpr Color kPlain{1, 1, 1, 1}, kChanged{1, 0.92f, 0.45f, 1}, kWrong{0.9f, 0.5f, 0.5f, 1};

// Shares of a row's width.
constexpr float kUsualWidth = 1.5f;
// The numbers count relative to each other: ID, Mesh and one column missing here share a row as 2,
// 2 and 1.5 of 5.5.
const std::map<std::string, float, std::less<>> kWidths = {{"ID", 2},
                                                           {"MaterialTypes", 2},
                                                           {"RequiredIDs", 2},
                                                           {"ColorIDs", 4},
                                                           {"Levels", 2},
                                                           {"MaterialIDs", 4},
                                                           {"SuiteName", 2},
                                                           {"BaseMaterial", 2},
                                                           {"Mesh", 2},
                                                           {"RenovationMaterialIDs", 6},
                                                           {"Level", 1},
                                                           {"BaseLevel", 1},
                                                           {"ReplaceLevels", 1},
                                                           {"PieceMeal", 1},
                                                           {"IsStaging", 1},
                                                           {"ReplaceFirst", 1},
                                                           {"Size", 1}};

float WidthOf(const std::string& field) {
  const auto known = kWidths.find(field);
  return known == kWidths.end() ? kUsualWidth : known->second;
}

constexpr float kLetterWidth = 10.5f, kLineHeight = 24, kRowHeight = 44, kCellPadding = 18;
constexpr int kMostLines = 12;  // the rest is seen when the cell is edited

}  // namespace

DESCRIBE(SpreadsheetRow) {
  Field("cell", &SpreadsheetRow::cells);
}

DESCRIBE(Spreadsheet) {
  Field("titles", &Spreadsheet::titles);
  Field("row", &Spreadsheet::rows);
}

void Spreadsheet::Setup(std::vector<JSONObject>& content, Edit edit) {
  content_ = &content;
  // Needs at least one row, as at(0) throws on an empty list. A field that first turns up in a
  // later row gets no column.
  fields_ = content.at(0).Names();
  edit_ = std::move(edit);
  currentFilter_.clear();
  titles->cells.Fill(fields_, [](InputField& cell, const std::string& name) {
    cell.SetTextSilently(name);
    cell.Get<LayoutElement>()->SetFlexibleWidth(WidthOf(name));
  });
  Show();
}

void Spreadsheet::FilterContent(const std::string& words) {
  currentFilter_ = words.size() > 1 ? words : "";
  if (content_) Show();
}

bool Spreadsheet::Matches(size_t row) const {
  // The words are sought in the text of the whole row, so they may come from different columns and
  // in any order.
  const std::string text = (*content_)[row].ToText();
  return std::ranges::all_of(Split(currentFilter_, " "),
                             [&](const std::string& word) { return ContainsIgnoringCase(text, word); });
}

float Spreadsheet::HeightOf(size_t row) const {
  const float all = std::accumulate(fields_.begin(), fields_.end(), 0.0f,
                                    [](float sum, const std::string& field) { return sum + WidthOf(field); });
  // The height is estimated from the text's length. In a table 1000 wide whose shares add up to
  // 10, a column of share 2 has 1000 * 2 / 10 - 18 = 182 for text; 40 characters need 420, which
  // makes three lines and a height of 44 + 2 * 24 = 92.
  const float width = RectTransform::Of(*titles)->GetRect().width;
  int lines = 1;
  for (const std::string& field : fields_) {
    // At least one letter's width, which keeps the divisor above zero when the table is very
    // narrow.
    const float cell = std::max(width * WidthOf(field) / all - kCellPadding, kLetterWidth);
    const auto letters = static_cast<float>((*content_)[row].Text(field).size());
    lines = std::max(lines, static_cast<int>(std::ceil(letters * kLetterWidth / cell)));
  }
  return kRowHeight + kLineHeight * static_cast<float>(std::min(lines, kMostLines) - 1);
}

void Spreadsheet::Show() {
  shown_.clear();
  for (size_t row = 0; row < content_->size(); ++row)
    if (Matches(row)) shown_.push_back(row);
  // The list counts visible rows: with content rows 0, 4 and 7 shown, its row 1 is content row 4.
  GetInChildren<RecyclingList>()->rowHeight = [this](int row) {
    return HeightOf(shown_[static_cast<size_t>(row)]);
  };
  rows.Fill(shown_, [this](SpreadsheetRow& view, size_t row) { ShowRow(view, row); });
}

void Spreadsheet::ShowRow(SpreadsheetRow& view, size_t row) {
  view.Owner()->name = (*content_)[row].Text("ID");
  view.cells.Fill(fields_, [this, row](InputField& cell, const std::string& field) {
    cell.Owner()->name = field;
    cell.Get<LayoutElement>()->SetFlexibleWidth(WidthOf(field));
    // A cell may be filled again for another row, and a handler left from before would go on
    // editing the old one.
    cell.onEndEdit.RemoveAll();
    cell.SetTextSilently((*content_)[row].Text(field));
    cell.Get<UIImage>()->SetColor(kPlain);
    cell.onEndEdit.Add([this, row, field, &cell](const std::string& typed) {
      const std::string text(Trim(typed));
      if (text == (*content_)[row].Text(field)) return;
      try {
        // The colour changes after the callback has returned, so a refused text never looks
        // stored.
        edit_(row, field, text);
        cell.Get<UIImage>()->SetColor(kChanged);
      } catch (const std::exception& error) {
        cell.Get<UIImage>()->SetColor(kWrong);
        return refused.Raise(fmt::format("Invalid cell content for {}: {}", field, error.what()));
      }
      if (!Matches(row)) Show();
    });
  });
}

}  // namespace casmora
