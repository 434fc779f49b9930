// The documents that designers edit: what they have saved, or else what the content was built with.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "data/Record.h"
#include "tools/FileManager.h"

namespace casmora::DesignerFiles {

struct Kind {
  std::string word;         // for questions: "Delete template?"
  Files::Path (*folder)();  // where they are saved
  std::string bundle;       // in which the built ones lie
};
extern const Kind kTemplates, kNeighborhoods, kCities, kTechTree, kSpreadsheets;

std::vector<std::string> Names(const Kind& kind);  // of all that there are, by name
bool IsSaved(const Kind& kind, const std::string& name);
std::string Read(const Kind& kind, const std::string& name);  // empty when there is none
// Returns why nothing was written.
std::optional<std::string> Write(const Kind& kind, const std::string& name, const std::string& text);
void Delete(const Kind& kind, const std::string& name);  // the built one counts again, if there is one

// A document of one record, which it holds under its own name. What can't be read is named in the log.
template <Record T>
struct Document {
  std::string name;
  T record;
};
template <Record T>
std::optional<Document<T>> Parse(const std::string& text, const std::string& name) {
  const auto document = JSONObject::TryParse(text);
  const std::vector<std::string> members = document ? document->Names() : std::vector<std::string>();
  if (members.size() == 1 && document->IsObject(members[0])) {
    if (auto record = TryReadRecord<T>(document->Object(members[0]), name))
      return Document<T>{members[0], std::move(*record)};
  } else {
    log::Error("{} can't be read", name);
  }
  return std::nullopt;
}
template <Record T>
std::optional<T> Load(const Kind& kind, const std::string& name) {
  auto document = Parse<T>(Read(kind, name), name);
  return document ? std::optional(std::move(document->record)) : std::nullopt;
}
template <Record T>
std::optional<std::string> Save(const Kind& kind, const std::string& name, const T& record) {
  return Write(kind, name, WriteDocument(name, record));
}

}  // namespace casmora::DesignerFiles
