/*
 * Reads what a call brings, and changes JSON records in place. Amount and Record throw Refused for
 * input that doesn't fit; ParseFromOutside returns nothing instead and leaves the refusal to its
 * caller. The functions that change a record take it by value, but the copy shares its members
 * with the caller's object, so the change shows there.
 */
#include "server/core/Call.h"

#include <algorithm>

namespace server {
namespace {

constexpr int kDeepest = 32;  // the game's own records reach about a dozen levels

// Counts down by one for each step inwards and stops below 0, which bounds its own recursion too.
// With levels 1, {"a":{"b":1}} is too deep: the object in a gets 0, the number in b gets -1.
bool IsDeeperThan(int levels, const JSONValue& value) {
  auto isDeeper = [levels](const JSONValue& inner) { return IsDeeperThan(levels - 1, inner); };
  if (levels < 0) return true;
  if (value.GetKind() != JSONValue::Kind::Object) return std::ranges::any_of(value.Items(), isDeeper);
  return std::ranges::any_of(value.As<JSONObject>().Members(), isDeeper, &engine::JSONMember::value);
}

}  // namespace

int64_t Call::Amount(std::string_view name) const {
  auto amount = request.Get<int64_t>(name);
  // 0 and kLargestAmount itself still pass.
  if (amount < 0 || amount > kLargestAmount) throw Refused(fmt::format("{} can't be {}", name, amount));
  return amount;
}

JSONObject Call::Record(std::string_view name) const {
  if (request.IsObject(name) || !request.Has(name)) return request.Object(name);
  // Not the parser's own words: they would bring the record into the log.
  std::optional<JSONObject> record = ParseFromOutside(request.Text(name));
  if (!record) throw Refused(fmt::format("{} is no record", name));
  return *record;
}

JSONObject Success(std::initializer_list<std::pair<std::string, JSONValue>> members) {
  JSONObject answer{{"status", "_SUCCESS"}};
  for (const auto& [name, value] : members) answer.Set(name, value);
  return answer;
}

bool Contains(const JSONObject& object, std::string_view list, const JSONValue& entry) {
  return std::ranges::count(object.Get<std::vector<JSONValue>>(list), entry) > 0;
}

void Append(JSONObject object, std::string_view list, JSONValue entry) {
  auto entries = object.Get<std::vector<JSONValue>>(list);
  entries.push_back(std::move(entry));
  object.Set(list, std::move(entries));
}

bool AddOnce(JSONObject object, std::string_view list, const JSONValue& entry) {
  if (Contains(object, list, entry)) return false;
  Append(object, list, entry);
  return true;
}

void Delete(JSONObject object, std::string_view list, const JSONValue& entry) {
  auto entries = object.Get<std::vector<JSONValue>>(list);
  // All equal entries go; when there is none, the record isn't touched.
  if (std::erase(entries, entry)) object.Set(list, std::move(entries));
}

void Increase(JSONObject object, std::string_view number, int64_t by) {
  object.Set(number, object.Get<int64_t>(number) + by);
}

std::optional<JSONObject> ParseFromOutside(std::string_view text) {
  std::optional<JSONObject> object = JSONObject::TryParse(text);
  if (object && IsDeeperThan(kDeepest, *object)) return std::nullopt;
  return object;
}

// {"a":{"x":1},"b":2} with the patch {"a":{"y":3},"b":null} becomes {"a":{"x":1,"y":3}}.
void Merge(JSONObject target, const JSONObject& patch) {
  for (const auto& [name, value] : patch.Members()) {
    if (value.GetKind() == JSONValue::Kind::Null) {
      target.Remove(name);
    } else if (value.GetKind() == JSONValue::Kind::Object && target.IsObject(name)) {
      Merge(target.Object(name), value.As<JSONObject>());
    } else {
      // Without the clone both records would share what is nested in the value, and a later change
      // to one would show in the other.
      target.Set(name, value.Clone());
    }
  }
}

// What the target has stays, even if `values` has another kind of value there; it looks further
// inside only where both have an object.
void Complete(JSONObject target, const JSONObject& values) {
  for (const auto& [name, value] : values.Members()) {
    if (!target.Has(name)) {
      target.Set(name, value.Clone());
    } else if (value.GetKind() == JSONValue::Kind::Object && target.IsObject(name)) {
      Complete(target.Object(name), value.As<JSONObject>());
    }
  }
}

}  // namespace server
