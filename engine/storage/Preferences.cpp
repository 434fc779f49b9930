/*
 * Gives typed access to one JSON record that all functions here share. Getters fall back to the
 * caller's default, and setters mark the record as changed only when the value differs. A frame
 * hook writes pending changes with at least a second between saves, and a handler at exit writes
 * what is left.
 */
#include "engine/storage/Preferences.h"

#include <algorithm>
#include <cstdlib>

#include "engine/base/Clock.h"
#include "engine/scene/Frame.h"
#include "engine/storage/JSONFile.h"
#include "engine/storage/PreferenceOwner.h"

namespace engine::Preferences {
namespace {

constexpr double kSecondsBetweenSaves = 1;
double savedAt = 0;

JSONFile& File() {
  static JSONFile file("preferences.json");
  return file;
}

// Every change passes through here, so the handler at exit is in place before there is anything to
// save. The static registers it once.
JSONObject& Change() {
  JSONObject& values = File().Change();
  // Registered once the file has been read: all that saving needs exists by then, and so it still does at the
  // end.
  static const int savedAtExit = std::atexit(Save);
  (void)savedAtExit;
  return values;
}

template <typename T>
T Read(std::string_view key, T otherwise) {
  const JSONObject& values = File().Read();
  if (!values.Has(key)) return otherwise;
  try {
    return values.Get<T>(key);
  } catch (const JSONError&) {
    return otherwise;
  }
}

void Write(std::string_view key, const JSONValue& value) {
  const JSONObject& values = File().Read();
  // Setting the same value in each frame therefore causes no writing.
  if (!values.Has(key) || values.Get<JSONValue>(key) != value) Change().Set(key, value);
}

// After a save at 10.0 a change at 10.2 waits until this runs at 11.0 or later, together with
// others made meanwhile.
const FrameHook saving(FrameStep::Free, [] {
  if (File().IsChanged() && Clock::UnscaledSeconds() - savedAt >= kSecondsBetweenSaves) Save();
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
  return File().Read().Has(key);
}

void Delete(std::string_view key) {
  if (Has(key)) Change().Remove(key);
}

void DeleteAll() {
  Change().Clear();
}

void SetOwner(std::string_view owner, std::span<const std::string_view> beginnings) {
  constexpr const char *kOwner = "Owner", *kAside = "OfOthers";
  const std::string before = GetText(kOwner);
  if (before == owner) return;
  JSONObject& values = Change();
  values.Set(kOwner, owner);
  // Without an earlier owner the values stay in place and belong to the new one from now on.
  if (before.empty()) return;
  JSONObject others = values.Object(kAside), left;
  for (const std::string& name : values.Names()) {
    // What has none of the beginnings belongs to the device: with "Chat" among them, "ChatColor"
    // is taken out and "Volume" stays. No beginning may fit "Owner" or "OfOthers", or these two
    // would be taken out as well.
    if (std::ranges::none_of(beginnings, [&](std::string_view begin) { return name.starts_with(begin); }))
      continue;
    left.Set(name, values.Get<JSONValue>(name));
    values.Remove(name);
  }
  others.Set(before, left);
  const JSONObject back = others.Object(owner);
  for (const auto& [name, value] : back.Members()) values.Set(name, value);
  others.Remove(owner);
}

void Save() {
  // Set before the attempt, so a save that fails is tried again after a second and not in every
  // frame.
  savedAt = Clock::UnscaledSeconds();
  File().Save();
}

void Reload() {
  File().Reload();
}

}  // namespace engine::Preferences
