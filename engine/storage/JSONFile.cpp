/*
 * Holds a JSON object in memory as the working copy of its file. Each access compares the folder
 * it was loaded from with the current data folder and loads when they differ. Changes only set a
 * flag, which Save clears after writing.
 */
#include "engine/storage/JSONFile.h"

#include "engine/base/Log.h"

namespace engine {

const JSONObject& JSONFile::Read() {
  // The folder is empty at first, which makes the first access load. A later switch drops unsaved
  // changes.
  if (folder_.native() != Files::DataFolder().native()) Reload();
  return values_;
}

JSONObject& JSONFile::Change() {
  Read();
  changed_ = true;
  return values_;
}

void JSONFile::Save() {
  if (!changed_) return;
  Guarded(name_, [this] {
    Files::Write(folder_ / name_, values_.ToText());
    // Skipped when the write throws, so a failed save stays due.
    changed_ = false;
  });
}

void JSONFile::Reload() {
  folder_ = Files::DataFolder();
  values_ = JSONObject();
  changed_ = false;
  Files::Path file = folder_ / name_;
  log::Debug("reading {}", file.string());
  auto text = Files::Read(file);
  if (!text) return;
  try {
    values_ = JSONObject::Parse(*text);
  } catch (const JSONError& error) {
    log::Error("{}: {}", file.string(), error.what());
    Files::Path aside = file;
    aside.replace_extension(".broken.json");
    Guarded(name_, [&] { std::filesystem::rename(file, aside); });
  }
}

}  // namespace engine
