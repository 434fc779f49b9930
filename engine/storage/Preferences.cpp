#include "engine/storage/Preferences.h"

#include <cstdlib>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/json/JSONObject.h"
#include "engine/scene/Frame.h"
#include "engine/storage/Files.h"

namespace engine::Preferences {
namespace {

constexpr double kSecondsBetweenSaves = 1;

struct Store {
  Files::Path file;
  JSONObject values;
  bool changed = false;
  double savedAt = 0;
};

void Load(Store& store) {
  store = {.file = Files::DataFolder() / "preferences.json", .savedAt = Clock::UnscaledSeconds()};
  auto text = Files::Read(store.file);
  if (!text) return;
  try {
    store.values = JSONObject::Parse(*text);
  } catch (const JSONError& error) {
    log::Error("{}: {}", store.file.string(), error.what());
    Files::Path aside = store.file;
    aside.replace_extension(".broken.json");
    Guarded("preferences", [&] { std::filesystem::rename(store.file, aside); });
  }
}

// Follows the data folder when a test or a tour chooses another one.
Store& Current() {
  static Store store;
  if (store.file.parent_path() != Files::DataFolder()) {
    Load(store);
    static const int savedAtExit = std::atexit(Save);
    (void)savedAtExit;
  }
  return store;
}

template <typename T>
T Read(std::string_view key, T otherwise) {
  const JSONObject& values = Current().values;
  if (!values.Has(key)) return otherwise;
  try {
    return values.Get<T>(key);
  } catch (const JSONError&) {
    return otherwise;
  }
}

void Write(std::string_view key, const JSONValue& value) {
  Store& store = Current();
  if (store.values.Has(key) && store.values.Get<JSONValue>(key) == value) return;
  store.values.Set(key, value);
  store.changed = true;
}

const FrameHook saving(FrameStep::Free, [] {
  Store& store = Current();
  if (store.changed && Clock::UnscaledSeconds() - store.savedAt >= kSecondsBetweenSaves) Save();
});

}  // namespace

int GetInt(std::string_view key, int otherwise) {
  return Read(key, otherwise);
}
float GetFloat(std::string_view key, float otherwise) {
  return Read(key, otherwise);
}
std::string GetText(std::string_view key, std::string_view otherwise) {
  return Read(key, std::string(otherwise));
}
uint64_t GetUnsigned(std::string_view key, uint64_t otherwise) {
  return Read(key, otherwise);
}

void SetInt(std::string_view key, int value) {
  Write(key, value);
}
void SetFloat(std::string_view key, float value) {
  Write(key, value);
}
void SetText(std::string_view key, std::string_view value) {
  Write(key, value);
}
void SetUnsigned(std::string_view key, uint64_t value) {
  Write(key, std::to_string(value));
}

bool Has(std::string_view key) {
  return Current().values.Has(key);
}

void Delete(std::string_view key) {
  if (!Has(key)) return;
  Current().values.Remove(key);
  Current().changed = true;
}

void DeleteAll() {
  Current().values.Clear();
  Current().changed = true;
}

void Save() {
  Store& store = Current();
  if (!store.changed) return;
  store.savedAt = Clock::UnscaledSeconds();
  Guarded("preferences", [&store] {
    Files::Write(store.file, store.values.ToText());
    store.changed = false;
  });
}

void Reload() {
  Load(Current());
}

}  // namespace engine::Preferences
