// Records name their members once; reading and writing both follow from that list:
//
//   struct Renovation {
//     int room = 0;
//     std::string collection;
//
//     template <typename Members>
//     void List(Members& members) {
//       members("r", room);
//       members("c", collection);
//     }
//   };
//
//   Renovation one = ReadRecord<Renovation>(object);  // throws when a value is plainly wrong
//   JSONObject object = WriteRecord(one);
//
// A missing member reads as 0, false, empty text, an empty list or a record with its defaults.
#pragma once
#include <concepts>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "core/Engine.h"
#include "engine/base/Strings.h"

namespace casmora {

class RecordReader;
class RecordWriter;

template <typename T>
concept Record = requires(T record, RecordReader& reader) {
  record.List(reader);
};

template <Record T>
T ReadRecord(const JSONObject& object);
template <Record T>
JSONObject WriteRecord(const T& record);

// Nothing instead of a throw; with the record's name it is logged too.
template <Record T>
std::optional<T> TryReadRecord(const JSONObject& object, std::string_view recordName = "") {
  try {
    return ReadRecord<T>(object);
  } catch (const std::exception& error) {
    if (!recordName.empty()) {
      log::Error("Caught exception constructing {} from JSON: {}", recordName, error.what());
    }
    return std::nullopt;
  }
}

// The text of {name: record}: how documents of one record are kept.
template <Record T>
std::string WriteDocument(std::string_view name, const T& record) {
  JSONObject document;
  document.Set(name, WriteRecord(record));
  return document.ToText();
}

// Names by which maps keep their order, as the game often takes the first one that fits.
template <typename T>
using NamedList = std::vector<std::pair<std::string, T>>;

namespace detail {

template <typename T>
inline constexpr bool isPointer = false;
template <typename T>
inline constexpr bool isPointer<std::shared_ptr<T>> = true;

template <typename T>
inline constexpr bool isList = false;
template <typename T>
inline constexpr bool isList<std::vector<T>> = true;

template <typename T>
inline constexpr bool isMap = false;
template <typename T>
inline constexpr bool isMap<std::map<std::string, T>> = true;
template <typename T>
inline constexpr bool isMap<NamedList<T>> = true;

template <typename T>
T FromJSON(const JSONValue& value) {
  if constexpr (Record<T>) {
    return ReadRecord<T>(value.As<JSONObject>());
  } else if constexpr (isPointer<T>) {
    return std::make_shared<typename T::element_type>(FromJSON<typename T::element_type>(value));
  } else if constexpr (isMap<T>) {
    T map;
    JSONObject object = value.As<JSONObject>();
    for (const std::string& name : object.Names()) {
      using Item = std::remove_cvref_t<decltype(map.begin()->second)>;
      map.insert(map.end(), {name, FromJSON<Item>(object.Get<JSONValue>(name))});
    }
    return map;
  } else if constexpr (isList<T>) {
    T list;
    for (const JSONValue& item : value.Items()) list.push_back(FromJSON<typename T::value_type>(item));
    return list;
  } else if constexpr (std::is_enum_v<T>) {
    return static_cast<T>(value.As<int>());
  } else {
    return value.As<T>();
  }
}

template <typename T>
JSONValue ToJSON(const T& value) {
  if constexpr (Record<T>) {
    return WriteRecord(value);
  } else if constexpr (isPointer<T>) {
    return value ? ToJSON(*value) : JSONValue();
  } else if constexpr (isMap<T>) {
    JSONObject object;
    for (const auto& [name, item] : value) object.Set(name, ToJSON(item));
    return object;
  } else if constexpr (isList<T>) {
    std::vector<JSONValue> list;
    for (const auto& item : value) list.push_back(ToJSON(item));
    return list;
  } else if constexpr (std::is_enum_v<T>) {
    return JSONValue(static_cast<int>(value));
  } else {
    return JSONValue(value);
  }
}

template <typename T>
std::vector<T> FromCell(const std::string& cell, std::string_view separator, bool keepsEmpty) {
  std::vector<T> list;
  for (const std::string& item : Split(cell, separator)) {
    if (keepsEmpty || !item.empty()) list.push_back(JSONValue(item).As<T>());
  }
  return list;
}

template <typename T>
std::string ToCell(const std::vector<T>& list, std::string_view separator) {
  std::vector<std::string> items;
  for (const T& item : list) items.push_back(JSONValue(item).template As<std::string>());
  return Join(items, separator);
}

}  // namespace detail

class RecordReader {
 public:
  static constexpr bool reads = true;
  explicit RecordReader(const JSONObject& object) : object(object) {}

  template <typename T>
  void operator()(std::string_view name, T& member) {
    if constexpr (Record<T> || detail::isMap<T>) {
      member = detail::FromJSON<T>(object.Object(name));  // stores an empty one when it is missing
    } else if constexpr (detail::isList<T> || detail::isPointer<T> || std::is_enum_v<T>) {
      member = object.Has(name) ? detail::FromJSON<T>(object.Get<JSONValue>(name)) : T();
    } else {
      member = object.Get<T>(name);
    }
  }

  // Numbers and truth values that the server keeps as text.
  template <typename T>
  void AsText(std::string_view name, T& member) {
    (*this)(name, member);
  }

  // Keeps the member's default when the object does not have it.
  template <typename T>
  void WhenPresent(std::string_view name, T& member) {
    if (object.Has(name)) (*this)(name, member);
  }

  // Left out of the written object while it is empty.
  template <typename T>
  void WhenFilled(std::string_view name, T& member) {
    (*this)(name, member);
  }

  // An enumerator's name in exact letters, or its number; anything else keeps the default.
  template <typename E>
  void ByName(std::string_view name, E& member) {
    std::string text = object.Text(name);
    if (auto found = ParseEnum<E>(text)) {
      member = *found;
    } else if (!text.empty() && text.find_first_not_of("0123456789") == text.npos) {
      member = static_cast<E>(std::stoi(text));
    }
  }

  // A list that goes on without the elements that can't be read.
  template <typename T>
  void Readable(std::string_view name, std::vector<T>& list, std::string_view recordName) {
    list.clear();
    for (const JSONObject& item : object.Objects(name)) {
      if (auto record = TryReadRecord<T>(item, recordName)) list.push_back(std::move(*record));
    }
  }

  // "a,b,c" in one text, as the designers' tables hold lists.
  template <typename T>
  void Commas(std::string_view name, std::vector<T>& list, bool keepsEmpty = true) {
    list = detail::FromCell<T>(object.Text(name), ",", keepsEmpty);
  }

  // "a,b|c,d": a list of lists. An empty text holds none.
  void Groups(std::string_view name, std::vector<std::vector<std::string>>& groups) {
    groups.clear();
    if (object.Text(name).empty()) return;
    for (const std::string& group : Split(object.Text(name), "|")) groups.push_back(Split(group, ","));
  }

  const JSONObject object;
};

class RecordWriter {
 public:
  static constexpr bool reads = false;

  template <typename T>
  void operator()(std::string_view name, const T& member) {
    object.Set(name, detail::ToJSON(member));
  }

  template <typename T>
  void AsText(std::string_view name, const T& member) {
    if constexpr (std::is_same_v<T, bool>) {
      object.Set(name, member ? "True" : "False");
    } else {
      object.Set(name, detail::ToJSON(member).template As<std::string>());
    }
  }

  template <typename T>
  void WhenPresent(std::string_view name, const T& member) {
    (*this)(name, member);
  }

  template <typename T>
  void WhenFilled(std::string_view name, const T& member) {
    if (!member.empty()) (*this)(name, member);
  }

  template <typename E>
  void ByName(std::string_view name, const E& member) {
    object.Set(name, EnumName(member));
  }

  template <typename T>
  void Readable(std::string_view name, const std::vector<T>& list, std::string_view) {
    (*this)(name, list);
  }

  template <typename T>
  void Commas(std::string_view name, const std::vector<T>& list, bool = true) {
    object.Set(name, detail::ToCell(list, ","));
  }

  void Groups(std::string_view name, const std::vector<std::vector<std::string>>& groups) {
    std::vector<std::string> cells;
    for (const auto& group : groups) cells.push_back(detail::ToCell(group, ","));
    object.Set(name, detail::ToCell(cells, "|"));
  }

  JSONObject object;
};

template <Record T>
T ReadRecord(const JSONObject& object) {
  T record;
  RecordReader reader(object);
  record.List(reader);
  return record;
}

template <Record T>
JSONObject WriteRecord(const T& record) {
  RecordWriter writer;
  const_cast<T&>(record).List(writer);  // a writer only looks
  return writer.object;
}

}  // namespace casmora
