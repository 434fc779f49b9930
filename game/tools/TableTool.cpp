#include "tools/TableTool.h"

#include "data/MetaData.h"
#include "data/Record.h"
#include "engine/ui/UIImage.h"
#include "hub/AssetManager.h"
#include "tools/FileManager.h"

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
                                  {"MetaDataSponsorshipTable", Checked<MetaDataSponsorshipRow>}};

constexpr Color kPlain{1, 1, 1, 1}, kChanged{1, 0.92f, 0.45f, 1}, kWrong{0.9f, 0.5f, 0.5f, 1};

}  // namespace

DESCRIBE(TableRow) {
  Field("cell", &TableRow::cells);
}

DESCRIBE(TableTool) {
  Field("table", &TableTool::table);
  Field("filter", &TableTool::filter);
  Field("message", &TableTool::message);
  Field("titles", &TableTool::titles);
  Field("row", &TableTool::rows);
  Action("Load", &TableTool::Load);
  Action("Save", &TableTool::Save);
}

void TableTool::OnStart() {
  std::vector<std::string> names;
  for (const Kind& kind : kKinds) names.push_back(kind.name);
  table->SetOptions(names);
  table->onChange.Add([this](int) { Load(); }, this);
  filter->onChange.Add([this](const std::string&) { Show(); }, this);
  Load();
}

// What designers have saved, or else what the content was built with.
void TableTool::Load() {
  const size_t kind = static_cast<size_t>(table->Value());
  const std::string& name = kKinds[kind].name;
  std::string text = FileManager::ReadJSON(FileManager::SAVE_SPREADSHEET_FOLDER_PATH(), name);
  if (text.empty()) text = Assets::FindText(name).value_or("{}");
  std::vector<JSONObject> rows = JSONObject::Parse(text).Objects(name);
  if (rows.empty()) return message->SetText(name + " has no rows");
  kind_ = kind;
  rows_ = std::move(rows);
  message->SetText(std::to_string(rows_.size()) + " rows");
  Show();
}

void TableTool::Save() {
  const std::string& name = kKinds[kind_].name;
  JSONObject document;
  document.Set(name, JSONValue(rows_));
  const auto failure =
      FileManager::WriteJSON(FileManager::SAVE_SPREADSHEET_FOLDER_PATH(), name, document.ToText());
  message->SetText(failure ? "Not saved: " + *failure : "Saved " + name);
}

void TableTool::Edit(size_t row, const std::string& column, const std::string& text) {
  JSONObject changed = rows_.at(row).Clone();
  changed.Set(column, text);
  rows_[row] = kKinds[kind_].checked(changed, rows_[row]);
}

void TableTool::Show() {
  const std::vector<std::string> columns = rows_.at(0).Names();
  titles->cells.Fill(columns, [](InputField& cell, const std::string& name) { cell.SetTextSilently(name); });
  std::vector<size_t> shown;
  for (size_t row = 0; row < rows_.size(); ++row)
    if (ContainsIgnoringCase(rows_[row].ToText(), filter->GetText())) shown.push_back(row);
  rows.Fill(shown, [this](TableRow& view, size_t row) { ShowRow(view, row); });
}

void TableTool::ShowRow(TableRow& view, size_t row) {
  view.Owner()->name = rows_[row].Text("ID");
  view.cells.Fill(rows_[0].Names(), [this, row](InputField& cell, const std::string& column) {
    cell.Owner()->name = column;
    cell.onEndEdit.RemoveAll();
    cell.SetTextSilently(rows_[row].Text(column));
    cell.Get<UIImage>()->SetColor(kPlain);
    cell.onEndEdit.Add([this, row, column, &cell](const std::string& text) {
      if (text == rows_[row].Text(column)) return;
      try {
        Edit(row, column, text);
        cell.Get<UIImage>()->SetColor(kChanged);
      } catch (const std::exception& error) {
        cell.Get<UIImage>()->SetColor(kWrong);
        message->SetText(error.what());
      }
    });
  });
}

}  // namespace casmora
