/*
 * Holds one loosely typed value and turns it into the parameter type of the action it reaches. The
 * constructors and Of choose the kind on the way in; As goes by the wanted type on the way out.
 * Numbers other than bool are all held as double, so a constant and a passed count read alike.
 * What fits no other kind travels as a typed address.
 */
#pragma once
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeindex>
#include <variant>

#include "engine/base/Enum.h"
#include "engine/scene/Ref.h"

namespace engine {

class Object;

// One argument of an action: a constant from scene data, or what an event passes on. An absent one reads as
// 0, false, empty or null.
class Argument {
 public:
  Argument() = default;
  Argument(std::string value) : value_(std::move(value)) {}
  Argument(const char* value) : value_(std::string(value)) {}
  Argument(Ref<Object> value) : value_(std::move(value)) {}
  template <typename T>
  requires std::is_arithmetic_v<T> Argument(T value) {
    if constexpr (std::is_same_v<T, bool>) {
      value_ = value;
    } else {
      value_ = static_cast<double>(value);
    }
  }
  // Anything else is handed on as it is, for the length of the call.
  template <typename T>
  static Argument Of(const T& value) {
    if constexpr (std::is_constructible_v<Argument, T>) {
      return Argument(value);
    } else if constexpr (std::is_enum_v<T>) {
      return Argument(static_cast<int>(value));
    } else {
      Argument argument;
      // Only the address is kept, so the value has to outlive this argument. The type goes along
      // because As could not check a bare void pointer.
      argument.value_ = Passed{typeid(T), &value};
      return argument;
    }
  }

  // The wanted type picks the branch. A held value of another kind mostly gives the default: the
  // text "5" read as int is 0.
  template <typename Parameter>
  std::remove_cvref_t<Parameter> As() const {
    using T = std::remove_cvref_t<Parameter>;
    if constexpr (std::is_same_v<T, Ref<Object>>) {
      auto* object = std::get_if<Ref<Object>>(&value_);
      return object ? *object : nullptr;
    } else if constexpr (std::is_same_v<T, Object*>) {
      return As<Ref<Object>>().Get();
    } else if constexpr (std::is_same_v<T, std::string> || std::is_same_v<T, std::string_view>) {
      auto* text = std::get_if<std::string>(&value_);
      // A string_view points into this argument's own text and ends with it.
      return text ? T(*text) : T();
    } else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) {
      // A bool is a kind of its own, which the lookup of a double below would miss; true reads as
      // 1.
      if (auto* truth = std::get_if<bool>(&value_)) return static_cast<T>(*truth);
      if constexpr (std::is_enum_v<T>) {
        if (auto* name = std::get_if<std::string>(&value_)) return NamedValue<T>(*name);
      }
      auto* number = std::get_if<double>(&value_);
      return static_cast<T>(number ? *number : 0);
    } else {
      auto* passed = std::get_if<Passed>(&value_);
      // The type must match exactly; a base class of the passed type is refused too.
      if (passed && passed->type == typeid(T)) return *static_cast<const T*>(passed->value);
      throw std::invalid_argument(std::string("the event passes no ") + typeid(T).name());
    }
  }

  friend bool operator==(const Argument&, const Argument&) = default;

 private:
  template <typename T>
  static T NamedValue(const std::string& name) {
    if (auto value = ParseEnum<T>(name, true)) return *value;
    throw std::invalid_argument("no such value: " + name);
  }

  struct Passed {
    std::type_index type;
    const void* value;
    // Compares addresses, so equal values in two places count as different.
    friend bool operator==(const Passed&, const Passed&) = default;
  };
  std::variant<std::monostate, bool, double, std::string, Ref<Object>, Passed> value_;
};

}  // namespace engine
