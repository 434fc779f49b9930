/*
 * Loads the designers' tables, lets a spreadsheet edit them, checks edits against the table's
 * record type and writes whole tables back. The index in kKinds ties it together: it is the
 * drop-down's value, the key in tables_ and unsaved_, and kind_ for the table on show. Read
 * replaces a table's rows from its file, Show lends them to the sheet, Edit changes them in place,
 * and Save or the draft turns them into text. While a newly chosen table is being read, the
 * drop-down is ahead of kind_ until Show catches up or a refusal puts it back.
 */
#include "tools/TableTool.h"

#include "data/MetaData.h"
#include "data/MetaDataType.h"
#include "data/Record.h"
#include "tools/DesignerFiles.h"
#include "tools/Draft.h"
#include "tools/ToolWindow.h"

namespace casmora {
namespace {

// A row as its record writes it. Throws when the record can't read it.
template <typename Row>
JSONObject Checked(const JSONObject& row, const JSONObject& before) {
  // The row goes through its record and back, so what gets stored is the record's spelling, which
  // may differ from what was typed.
  const Row record = ReadRecord<Row>(row);
  if constexpr (std::is_same_v<Row, MetaDataRow>) ParseRoomSize(row.Text("Size"));  // the game takes any
  if constexpr (std::is_same_v<Row, MetaDataType>) {
    // An edit is judged against the row as it was; on loading, a row is judged against itself.
    if (auto reason = record.WhyInvalid(ReadRecord<Row>(before))) throw std::invalid_argument(*reason);
  }
  JSONObject written = WriteRecord(record);
  for (const std::string& name : written.Names()) {  // the tables shout their flags
    // This looks at the values alone, so a text that is exactly True becomes TRUE as well,
    // whatever its column.
    const auto value = written.Get<JSONValue>(name);
    if (value == "True" || value == "False") written.Set(name, ToUpper(written.Text(name)));
  }
  return written;
}

struct Kind {
  std::string name;
  // A plain function pointer hides the record type, so tables of different records fit in one
  // list.
  JSONObject (*checked)(const JSONObject& row, const JSONObject& before);
};

// The order is that of the drop-down. Files and drafts go by name instead, so they don't depend on
// it.
const std::vector<Kind> kKinds = {{"MetaDataTable", Checked<MetaDataRow>},
                                  {"MetaDataTypeTable", Checked<MetaDataType>},
                                  {"MetaDataPropTable", Checked<MetaDataPropRow>},
                                  {"MetaDataBuilderTable", Checked<MetaDataBuilderRow>},
                                  {"MetaDataStarterTable", Checked<MetaDataStarterRow>},
                                  {"MetaDataSponsorshipTable", Checked<MetaDataSponsorshipRow>}};

const Kind& KindAt(int index) {
  return kKinds.at(static_cast<size_t>(index));
}

// Nothing is shown of a table that could only be saved in part.
std::string WhyUnreadable(const Kind& kind, const std::vector<JSONObject>& rows) {
  // Gives the first problem found, or an empty text when the table is fine.
  std::set<std::string> ids;
  for (const JSONObject& row : rows) {
    const std::string id = row.Text("ID");
    if (!ids.insert(id).second) return fmt::format("{}: two rows are called {}", kind.name, id);
    try {
      // Run for its exceptions; the result is dropped, so loaded rows keep their spelling until
      // they are edited.
      kind.checked(row, row);
    } catch (const std::exception& error) {
      return fmt::format("{}: the row {} can't be read: {}", kind.name, id, error.what());
    }
  }
  // The sheet takes its columns from the first row, so an empty table can't be shown. A file that
  // isn't JSON ends here too, as Read then passes no rows.
  return rows.empty() ? kind.name + " has no rows" : "";
}

void Say(const std::string& text) {
  ToolWindow::S()->Say(text);
}

}  // namespace

DESCRIBE(TableTool) {
  Field("table", &TableTool::table);
  Field("filter", &TableTool::filter);
  Field("sheet", &TableTool::sheet);
  Action("Load", &TableTool::Load);
  Action("Save", &TableTool::Save);
}

void TableTool::OnStart() {
  std::vector<std::string> names;
  for (const Kind& kind : kKinds) names.push_back(kind.name);
  table->SetOptions(names);
  // A table that was read before is shown from memory, with its edits; reading it again would drop
  // them.
  table->onChange.Add([this](int kind) { tables_.contains(kind) ? Show(kind) : Read(); }, this);
  filter->onChange.Add([this](const std::string& words) { sheet->FilterContent(words); }, this);
  sheet->refused.Add(Say, this);
  // Read replaces the chosen table's rows and clears its unsaved mark, so it has to come before a
  // draft is taken up.
  Read();
  Owner()->Add<Draft>()->Keep(
      "tables", [this] { return Unsaved(); }, [this](const std::string& unsaved) { return TakeUp(unsaved); });
}

void TableTool::Load() {
  if (!unsaved_.contains(kind_)) return Read();
  ToolWindow::S()->Ask("Load table?\n Unsaved changes will be lost!", [this] { Read(); });
}

// What designers have saved, or else what the content was built with.
void TableTool::Read() {
  const Kind& kind = KindAt(table->Value());
  const std::string& name = kind.name;
  const auto document = JSONObject::TryParse(DesignerFiles::Read(DesignerFiles::kSpreadsheets, name));
  std::vector<JSONObject> rows = document ? document->Objects(name) : std::vector<JSONObject>();
  if (std::string reason = WhyUnreadable(kind, rows); !reason.empty()) {
    // The old table is still on show and its rows are untouched, so the drop-down goes back to it.
    table->SetValueSilently(kind_);
    return Say(reason);
  }
  // A std::map never moves its elements, so the sheet's pointer to one table survives the reading
  // of another.
  tables_[table->Value()] = std::move(rows);
  unsaved_.erase(table->Value());
  Show(table->Value());
}

void TableTool::Show(int kind) {
  // Set before the sheet is filled, because Edit and Save work on whatever kind_ says.
  kind_ = kind;
  std::vector<JSONObject>& rows = tables_.at(kind);
  Say(std::to_string(rows.size()) + " rows");
  // Setup drops the sheet's filter, so the field has to be emptied to agree with it.
  filter->SetTextSilently("");
  sheet->Setup(rows, [this](size_t row, const std::string& column, const std::string& text) {
    Edit(row, column, text);
  });
}

void TableTool::Save() {
  const std::string& name = KindAt(kind_).name;
  const auto shown = tables_.find(kind_);
  // Happens when the first Read was refused: kind_ is 0 then, but tables_ has nothing under it.
  if (shown == tables_.end()) return Say(name + " is not loaded yet.");
  JSONObject document;
  document.Set(name, JSONValue(shown->second));
  const auto failure = DesignerFiles::Write(DesignerFiles::kSpreadsheets, name, document.ToText());
  // After a failed write the mark stays, so Load still asks and the draft still holds the edits.
  if (!failure) unsaved_.erase(kind_);
  Say(failure ? "Not saved: " + *failure : "Saved " + name);
}

std::string TableTool::Unsaved() const {
  JSONObject tables;
  // Whole tables go in, not single edits: with 0 and 2 unsaved, the text has all rows of
  // MetaDataTable and MetaDataPropTable.
  for (int kind : unsaved_) tables.Set(KindAt(kind).name, JSONValue(tables_.at(kind)));
  return unsaved_.empty() ? "" : tables.ToText();
}

std::optional<std::string> TableTool::TakeUp(const std::string& unsaved) {
  const auto tables = JSONObject::TryParse(unsaved);
  if (!tables) return "the file can't be read";
  for (int i = 0; i < static_cast<int>(kKinds.size()); ++i) {
    if (!tables->Has(KindAt(i).name)) continue;
    std::vector<JSONObject> rows = tables->Objects(KindAt(i).name);
    if (std::string reason = WhyUnreadable(KindAt(i), rows); !reason.empty()) return reason;
    tables_[i] = std::move(rows);
    unsaved_.insert(i);
  }
  if (unsaved_.empty()) return "it has none of the tables";
  // The set is sorted, so this is the first unsaved table in the drop-down's order.
  table->SetValueSilently(*unsaved_.begin());
  Show(table->Value());
  return std::nullopt;
}

void TableTool::Edit(size_t row, const std::string& column, const std::string& text) {
  std::vector<JSONObject>& rows = tables_.at(kind_);
  JSONObject& before = rows.at(row);
  // The work is done on a copy, so a throw further down leaves the table as it was.
  JSONObject changed = before.Clone();
  changed.Set(column, text);
  changed = KindAt(kind_).checked(changed, before);
  const std::string id = changed.Text("ID");
  // Compared after the check, with the id as it will be stored. The row itself is told apart by
  // its address, or it would clash with its own id.
  if (std::ranges::any_of(
          rows, [&](const JSONObject& other) { return &other != &before && other.Text("ID") == id; }))
    throw std::invalid_argument("another row is called " + id);
  before = std::move(changed);
  unsaved_.insert(kind_);
}

}  // namespace casmora
