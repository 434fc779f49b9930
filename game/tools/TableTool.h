#pragma once
#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/ui/DropDown.h"
#include "engine/ui/InputField.h"
#include "tools/Spreadsheet.h"

namespace casmora {

// The designers' tables as a spreadsheet: build/casmora --scene TableTool. A cell that its record can't read
// turns red, and its row is saved as it was before. Other tables keep their edits meanwhile.
class TableTool : public Component {
 public:
  void Load();  // asks first when something isn't saved
  void Save();
  void Edit(size_t row, const std::string& column, const std::string& text);  // throws with the reason

  Ref<DropDown> table;
  Ref<InputField> filter;
  Ref<Spreadsheet> sheet;

 protected:
  void OnStart() override;

 private:
  void Read();
  void Show(int kind);
  std::string Unsaved() const;  // the tables with edits; empty when all are saved
  std::optional<std::string> TakeUp(const std::string& unsaved);

  int kind_ = 0;                                   // of the table that is shown
  std::map<int, std::vector<JSONObject>> tables_;  // with what was edited, saved or not
  std::set<int> unsaved_;
};

}  // namespace casmora
