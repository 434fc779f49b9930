#include "tools/TableTool.h"

#include <set>

#include "data/MetaData.h"
#include "data/MetaDataType.h"
#include "data/Record.h"
#include "tools/DesignerFiles.h"

namespace casmora {
namespace {

// A row as its record writes it. Throws when the record can't read it.
template <typename Row>
JSONObject Checked(const JSONObject& row, const JSONObject& before) {
  const Row record = ReadRecord<Row>(row);
  if constexpr (std::is_same_v<Row, MetaDataType>) {
    if (auto reason = record.WhyInvalid(ReadRecord<Row>(before))) throw std::invalid_argument(*reason);
  }
  JSONObject written = WriteRecord(record);
  for (const std::string& name : written.Names()) {  // the tables shout their flags
    const std::string text = written.Text(name);
    if (text == "True" || text == "False") written.Set(name, ToUpper(text));
  }
  return written;
}

struct Kind {
  std::string name;
  JSONObject (*checked)(const JSONObject& row, const JSONObject& before);
};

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
  std::set<std::string> ids;
  for (const JSONObject& row : rows) {
    const std::string id = row.Text("ID");
    if (!ids.insert(id).second) return fmt::format("{}: two rows are called {}", kind.name, id);
    try {
      kind.checked(row, row);
    } catch (const std::exception& error) {
      return fmt::format("{}: the row {} can't be read: {}", kind.name, id, error.what());
    }
  }
  return rows.empty() ? kind.name + " has no rows" : "";
}

}  // namespace

DESCRIBE(TableTool) {
  Field("table", &TableTool::table);
  Field("filter", &TableTool::filter);
  Field("message", &TableTool::message);
  Field("sheet", &TableTool::sheet);
  Action("Load", &TableTool::Load);
  Action("Save", &TableTool::Save);
}

void TableTool::OnStart() {
  std::vector<std::string> names;
  for (const Kind& kind : kKinds) names.push_back(kind.name);
  table->SetOptions(names);
  table->onChange.Add([this](int kind) { tables_.contains(kind) ? Show(kind) : Load(); }, this);
  filter->onChange.Add([this](const std::string& words) { sheet->FilterContent(words); }, this);
  sheet->refused.Add([this](const std::string& reason) { message->SetText(reason); }, this);
  Load();
}

// What designers have saved, or else what the content was built with.
void TableTool::Load() {
  const Kind& kind = KindAt(table->Value());
  const std::string& name = kind.name;
  const auto document = JSONObject::TryParse(DesignerFiles::Read(DesignerFiles::kSpreadsheets, name));
  std::vector<JSONObject> rows = document ? document->Objects(name) : std::vector<JSONObject>();
  if (std::string reason = WhyUnreadable(kind, rows); !reason.empty()) {
    table->SetValueSilently(kind_);
    return message->SetText(reason);
  }
  tables_[table->Value()] = std::move(rows);
  Show(table->Value());
}

void TableTool::Show(int kind) {
  kind_ = kind;
  std::vector<JSONObject>& rows = tables_.at(kind);
  message->SetText(std::to_string(rows.size()) + " rows");
  filter->SetTextSilently("");
  sheet->Setup(rows, [this](size_t row, const std::string& column, const std::string& text) {
    Edit(row, column, text);
  });
}

void TableTool::Save() {
  const std::string& name = KindAt(kind_).name;
  if (tables_[kind_].empty()) return message->SetText(name + " is not loaded yet.");
  JSONObject document;
  document.Set(name, JSONValue(tables_[kind_]));
  const auto failure = DesignerFiles::Write(DesignerFiles::kSpreadsheets, name, document.ToText());
  message->SetText(failure ? "Not saved: " + *failure : "Saved " + name);
}

void TableTool::Edit(size_t row, const std::string& column, const std::string& text) {
  JSONObject& before = tables_.at(kind_).at(row);
  JSONObject changed = before.Clone();
  changed.Set(column, text);
  before = KindAt(kind_).checked(changed, before);
}

}  // namespace casmora
