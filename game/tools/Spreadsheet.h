#pragma once
#include <functional>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/ui/InputField.h"
#include "ui/Rows.h"

namespace casmora {

class SpreadsheetRow : public Component {
 public:
  Rows<InputField> cells;
};

// A table whose cells can be edited. The first row tells the columns. Rows are as high as their longest text.
class Spreadsheet : public Component {
 public:
  // Stores what was typed; throws with the reason why it can't. The cell is red then until it is shown anew.
  using Edit = std::function<void(size_t row, const std::string& column, const std::string& text)>;
  void Setup(std::vector<JSONObject>& rows, Edit edit);  // which live as long as they are shown
  // Rows with all of these words, whatever their letters' case. One letter is no filter yet.
  void FilterContent(const std::string& words);

  Event<const std::string&> refused;

  Ref<SpreadsheetRow> titles;
  Rows<SpreadsheetRow> rows;

 private:
  void Show();
  void ShowRow(SpreadsheetRow& view, size_t row);
  bool Matches(size_t row) const;
  float HeightOf(size_t row) const;

  std::vector<JSONObject>* content_ = nullptr;
  std::vector<std::string> fields_;
  std::vector<size_t> shown_;
  std::string currentFilter_;
  Edit edit_;
};

}  // namespace casmora
