#pragma once
#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <limits>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <variant>
#include <vector>

#include "engine/base/Math.h"

namespace engine {

class JSONValue;
struct JSONMember;

// The game's universal carrier of data: members by name, in the order in which they were set. Copies share
// the same members, as all who hold a record's object mean the same one; Clone makes an independent one.
//
// Typed reads convert. A missing member reads as 0, false, empty text or an empty list; numbers and truth
// values may arrive as text, and numbers read as text too. A word where a number belongs throws JSONError.
class JSONObject {
 public:
  JSONObject();
  JSONObject(std::initializer_list<std::pair<std::string, JSONValue>> members);

  static JSONObject Parse(std::string_view text);  // throws JSONError with the place
  static std::optional<JSONObject> TryParse(std::string_view text);
  std::string ToText() const;  // compact
  JSONObject Clone() const;

  bool Has(std::string_view name) const;
  bool IsObject(std::string_view name) const;
  bool IsArray(std::string_view name) const;
  bool IsNull(std::string_view name) const;  // there, but null
  size_t Count() const;
  std::vector<std::string> Names() const;
  // for (const auto& [name, value] : object.Members()): the object must not get or lose members meanwhile.
  const std::vector<JSONMember>& Members() const;

  // int32_t, uint32_t, int64_t, uint64_t, float, double, bool, std::string, Vector2, Vector3, Vector4 ({"x":
  // ...}), JSONValue, JSONObject, and std::vector of these. Reading a missing JSONObject stores an empty one
  // and returns it.
  template <typename T>
  T Get(std::string_view name) const;
  std::string Text(std::string_view name) const;
  JSONObject Object(std::string_view name) const;
  std::vector<JSONObject> Objects(std::string_view name) const;  // entries that are no objects are left out

  // Setting a member again keeps its place and takes the new value.
  void Set(std::string_view name, JSONValue value);
  void Remove(std::string_view name);
  void Clear();

  friend bool operator==(const JSONObject& a, const JSONObject& b);  // by content, whatever the order

 private:
  friend class JSONValue;
  friend JSONObject ReadWhenNeeded(std::string_view text);
  struct Data;
  const JSONValue* Find(std::string_view name) const;
  void Write(std::string& out, size_t depth) const;
  [[noreturn]] static void Fail(std::string_view name, const std::exception& error);
  std::shared_ptr<Data> data_;
};

class JSONError : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Any value that a member or a list can have.
class JSONValue {
 public:
  enum class Kind { Null, Bool, Integer, Unsigned, Float, Text, Array, Object };  // Unsigned: beyond int64_t

  JSONValue() = default;
  JSONValue(std::nullptr_t) {}
  JSONValue(const char* text) : data_(std::string(text)) {}
  JSONValue(std::string text) : data_(std::move(text)) {}
  JSONValue(std::string_view text) : data_(std::string(text)) {}
  JSONValue(JSONObject object) : data_(std::move(object)) {}
  JSONValue(std::vector<JSONValue> list)
      : data_(std::make_shared<const std::vector<JSONValue>>(std::move(list))) {}
  JSONValue(const Vector2& v);
  JSONValue(const Vector3& v);
  JSONValue(const Vector4& v);
  JSONValue(float value);  // keeps the short form: 0.1f is written as 0.1
  template <typename T>
  requires std::is_arithmetic_v<T> JSONValue(T value);
  template <typename T>
  requires(!std::same_as<T, JSONValue>) JSONValue(const std::vector<T>& list)
      : JSONValue(std::vector<JSONValue>(list.begin(), list.end())) {}

  static JSONValue Parse(std::string_view text);
  std::string ToText() const;
  JSONValue Clone() const;

  Kind GetKind() const { return static_cast<Kind>(data_.index()); }
  template <typename T>
  T As() const;                                 // converts as described above
  const std::vector<JSONValue>& Items() const;  // empty when it is no list

  friend bool operator==(const JSONValue& a, const JSONValue& b);

 private:
  using List = std::shared_ptr<const std::vector<JSONValue>>;

  friend class JSONObject;
  void Write(std::string& out, size_t depth) const;
  int64_t ToInteger(int64_t lowest, int64_t highest) const;
  uint64_t ToUnsigned() const;
  double ToNumber() const;
  bool ToBool() const;
  std::string ToPlainText() const;
  JSONObject ToObject() const;
  const std::vector<JSONValue>& ToList() const;

  // In the order of Kind.
  std::variant<std::monostate, bool, int64_t, uint64_t, double, std::string, List, JSONObject> data_;
};

struct JSONMember {
  std::string name;
  JSONValue value;
};

template <typename T>
requires std::is_arithmetic_v<T> JSONValue::JSONValue(T value) {
  if constexpr (std::same_as<T, bool>) {
    data_ = value;
  } else if constexpr (std::floating_point<T>) {
    data_ = static_cast<double>(value);
  } else if (std::in_range<int64_t>(value)) {
    data_ = static_cast<int64_t>(value);
  } else {
    data_ = static_cast<uint64_t>(value);
  }
}

namespace detail {
template <typename T>
inline constexpr bool isVector = false;
template <typename T>
inline constexpr bool isVector<std::vector<T>> = true;
}  // namespace detail

template <typename T>
T JSONValue::As() const {
  if constexpr (std::same_as<T, JSONValue>) {
    return *this;
  } else if constexpr (std::same_as<T, JSONObject>) {
    return ToObject();
  } else if constexpr (std::same_as<T, std::string>) {
    return ToPlainText();
  } else if constexpr (std::same_as<T, bool>) {
    return ToBool();
  } else if constexpr (std::same_as<T, uint64_t>) {
    return ToUnsigned();
  } else if constexpr (std::integral<T>) {
    return static_cast<T>(ToInteger(std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
  } else if constexpr (std::floating_point<T>) {
    return static_cast<T>(ToNumber());
  } else if constexpr (detail::isVector<T>) {
    T list;
    list.reserve(ToList().size());
    for (const JSONValue& item : ToList()) list.push_back(item.As<typename T::value_type>());
    return list;
  } else {
    static_assert(std::same_as<T, Vector2> || std::same_as<T, Vector3> || std::same_as<T, Vector4>,
                  "a JSON value does not read as this type");
    JSONObject object = GetKind() == Kind::Null ? JSONObject() : ToObject();
    T v;
    v.x = object.Get<float>("x");
    v.y = object.Get<float>("y");
    if constexpr (!std::same_as<T, Vector2>) v.z = object.Get<float>("z");
    if constexpr (std::same_as<T, Vector4>) v.w = object.Get<float>("w");
    return v;
  }
}

template <typename T>
T JSONObject::Get(std::string_view name) const {
  if constexpr (std::same_as<T, JSONObject>) {
    return Object(name);
  } else {
    const JSONValue* value = Find(name);
    if (!value) return T();
    try {
      return value->As<T>();
    } catch (const JSONError& error) {
      Fail(name, error);
    }
  }
}

}  // namespace engine
