// One list of the fields and actions of a type, beside its code:
//
//   DESCRIBE(CurrencyDisplay) {
//     Field("amount", &CurrencyDisplay::amount);        // Ref<Text>, set in the scene
//     Field("countTime", &CurrencyDisplay::countTime);  // float
//     Action("OnTap", &CurrencyDisplay::OnTap);         // callable from scene data
//   }
//
// Scene files, templates, copies, clips and event bindings all work from it. A derived type includes the
// description of its bases. A plain struct can be described too and then be the type of a field.
#pragma once
#include <bit>
#include <cstddef>
#include <memory>
#include <nlohmann/json_fwd.hpp>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <typeindex>
#include <vector>

#include "engine/base/Curve.h"
#include "engine/base/Enum.h"
#include "engine/base/Math.h"
#include "engine/scene/Arguments.h"
#include "engine/scene/Object.h"
#include "engine/scene/Ref.h"

namespace engine {

using Json = nlohmann::ordered_json;

class Component;
class Object;

// From where a field's references are looked up while a file is read.
struct ReadContext {
  Object* object;  // that the component sits on

  // "Panel/Body" below the object or below the nearest ancestor that has it, then in its scene; "." is the
  // object itself.
  Object* Find(std::string_view path) const;
};

// How references move from a tree to its copy.
struct CopyContext {
  std::vector<std::pair<const Referable*, Referable*>> copies;  // sorted by source

  Referable* CopyOf(const Referable* source) const;  // null when it lies outside of the tree
};

// How a value is read from a file and copied. Parts of the engine add their own types by specialising it;
// Read throws a std::exception that says what is wrong with the value.
template <typename T>
struct FieldKind;

class FieldInfo {
 public:
  explicit FieldInfo(std::string name) : name(std::move(name)) {}
  virtual ~FieldInfo() = default;

  // A reference that may stay empty.
  FieldInfo& Optional() {
    optional = true;
    return *this;
  }
  // The copy of a component gets it in another way.
  FieldInfo& NotCopied() {
    copied = false;
    return *this;
  }

  virtual void Read(void* owner, const Json& value, const ReadContext& context) const = 0;
  virtual void Copy(const void* from, void* to, const CopyContext& context) const = 0;
  // References that the file leaves out take the descendant of the same name. False when there is none.
  virtual bool FillByName(void* owner, const ReadContext& context) const = 0;
  virtual bool IsEmptyReference(const void* owner) const = 0;  // or an empty list of them
  virtual bool IsNumber() const { return false; }              // then a clip can move it
  virtual double Number(const void*) const { return 0; }
  virtual void SetNumber(void*, double) const {}

  // The value as what it is; a type that is not exactly the field's gets nothing and changes nothing.
  template <typename V>
  std::optional<V> Get(const void* owner) const {
    V value{};
    if (!GetAs(typeid(V), owner, &value)) return std::nullopt;
    return value;
  }
  template <typename V>
  bool Set(void* owner, V value) const {
    return SetAs(typeid(V), owner, &value);
  }

  std::string name;
  bool optional = false, copied = true;

 protected:
  virtual bool GetAs(const std::type_info& type, const void* owner, void* value) const = 0;
  virtual bool SetAs(const std::type_info& type, void* owner, void* value) const = 0;
};

struct ActionInfo {
  std::string name;
  std::function<void(void* owner, std::span<const Argument> arguments)> call;
};

struct TypeInfo {
  std::string name;
  std::type_index type;
  const std::type_info* native;
  std::unique_ptr<Component> (*create)();  // null for plain structs and abstract components
  void* (*ownerOf)(Component&);            // the component as this type
  std::vector<std::unique_ptr<FieldInfo>> fields;
  std::vector<ActionInfo> actions;
  std::vector<const TypeInfo*> bases;  // nearest first, all of them
  mutable int active = 0;              // how many of them are on active objects now

  static const TypeInfo* Find(std::string_view name);
  static const TypeInfo* Find(std::type_index type);
  static const TypeInfo& Of(const Component& component);  // of the nearest described class
  static std::vector<const TypeInfo*> All();

  bool IsA(const TypeInfo& other) const;  // itself or one of its bases
  const FieldInfo* FindField(std::string_view name, const TypeInfo** declaredBy = nullptr) const;
  const ActionInfo* FindAction(std::string_view name, const TypeInfo** declaredBy = nullptr) const;
  void CopyFields(const Component& from, Component& to, const CopyContext& context) const;
};

// Calls an action of a component; false when it has none of that name.
bool CallAction(Component& component, std::string_view name, std::span<const Argument> arguments = {});

namespace detail {

TypeInfo& Register(std::string name, const std::type_info& type, std::unique_ptr<Component> (*create)(),
                   void* (*ownerOf)(Component&));

// The value as what it should be; all throw when it is something else. Kept out of the templates below, which
// every component compiles.
bool ReadTruth(const Json& value);
double ReadNumber(const Json& value);
int64_t ReadWholeNumber(const Json& value);
std::string ReadText(const Json& value, const char* expected = "a text expected");
std::string Shown(const Json& value);
bool IsNull(const Json& value);
bool IsWholeNumber(const Json& value);
void ReadItems(const Json& list, const std::function<void(const Json& item)>& read);
void ReadMembers(const Json& object,
                 const std::function<void(const std::string& name, const Json& value)>& read);

Object* FindReference(const Json& value, const ReadContext& context);
Object* FindByName(std::string_view name, const ReadContext& context,
                   const std::function<bool(Object&)>& accepts);

template <typename T>
inline constexpr bool isReference = false;
template <typename T>
inline constexpr bool isReference<Ref<T>> = true;

template <typename T>
inline constexpr bool isShared = false;
template <typename T>
inline constexpr bool isShared<std::shared_ptr<T>> = true;

template <typename T>
inline constexpr bool isReferenceList = false;
template <typename T>
inline constexpr bool isReferenceList<std::vector<Ref<T>>> = true;

// What fields of type V have in common, wherever they lie.
template <typename V>
class ValueField : public FieldInfo {
 public:
  using FieldInfo::FieldInfo;

  void Read(void* owner, const Json& value, const ReadContext& context) const override {
    if constexpr (requires { FieldKind<V>::ReadOnto(std::declval<V>(), value, context); }) {
      V room{};
      Put(owner, FieldKind<V>::ReadOnto(See(owner, room), value, context));
    } else {
      Put(owner, FieldKind<V>::Read(value, context));
    }
  }
  void Copy(const void* from, void* to, const CopyContext& context) const override {
    V room{};
    Put(to, FieldKind<V>::Copied(See(from, room), context));
  }
  bool FillByName(void* owner, const ReadContext& context) const override {
    if constexpr (isReference<V>) {
      V found = FieldKind<V>::Named(name, context);
      if (found) Put(owner, found);
      return static_cast<bool>(found);
    } else if constexpr (isReferenceList<V>) {
      V list;
      using Item = typename V::value_type;
      while (Item found = FieldKind<Item>::Named(name + std::to_string(list.size()), context)) {
        list.push_back(found);
      }
      if (!list.empty()) Put(owner, list);
      return !list.empty();
    }
    return true;
  }
  bool IsEmptyReference(const void* owner) const override {
    V room{};
    if constexpr (isReference<V>) {
      return !See(owner, room);
    } else if constexpr (isReferenceList<V>) {
      return See(owner, room).empty();
    }
    return false;
  }
  bool IsNumber() const override { return std::is_arithmetic_v<V>; }
  double Number(const void* owner) const override {
    V room{};
    if constexpr (std::is_arithmetic_v<V>) return static_cast<double>(See(owner, room));
    return 0;
  }
  void SetNumber(void* owner, double number) const override {
    if constexpr (std::is_arithmetic_v<V>) Put(owner, static_cast<V>(number));
  }

 protected:
  bool GetAs(const std::type_info& type, const void* owner, void* value) const override {
    if (type != typeid(V)) return false;
    V room{};
    *static_cast<V*>(value) = See(owner, room);
    return true;
  }
  bool SetAs(const std::type_info& type, void* owner, void* value) const override {
    if (type != typeid(V)) return false;
    Put(owner, std::move(*static_cast<V*>(value)));
    return true;
  }

 private:
  virtual const V& See(const void* owner, V& room) const = 0;  // in its place, or copied into the room
  virtual void Put(void* owner, V value) const = 0;
};

template <typename V>
class MemberField final : public ValueField<V> {
 public:
  MemberField(std::string name, ptrdiff_t offset) : ValueField<V>(std::move(name)), offset_(offset) {}

 private:
  const V& See(const void* owner, V&) const override {
    return *reinterpret_cast<const V*>(static_cast<const char*>(owner) + offset_);
  }
  void Put(void* owner, V value) const override {
    *reinterpret_cast<V*>(static_cast<char*>(owner) + offset_) = std::move(value);
  }

  ptrdiff_t offset_;
};

// A value that is read and written through functions.
template <typename T, typename V, typename Getter, typename Setter>
class PropertyField final : public ValueField<V> {
 public:
  PropertyField(std::string name, Getter get, Setter set)
      : ValueField<V>(std::move(name)), get_(get), set_(set) {}

 private:
  const V& See(const void* owner, V& room) const override {
    return room = V((static_cast<const T*>(owner)->*get_)());
  }
  void Put(void* owner, V value) const override { (static_cast<T*>(owner)->*set_)(std::move(value)); }

  Getter get_;
  Setter set_;
};

// Types and their fields are many: what doesn't need the type T stays out of its templates.
template <typename V>
FieldInfo& AddMember(TypeInfo& type, std::string_view name, ptrdiff_t offset) {
  type.fields.push_back(std::make_unique<MemberField<V>>(std::string(name), offset));
  return *type.fields.back();
}

template <typename T>
class Describer {
 protected:
  template <typename V, typename Owner>
  FieldInfo& Field(std::string_view name, V Owner::*member) {
    V T::*here = member;
    return AddMember<V>(*type_, name, std::bit_cast<ptrdiff_t>(here));
  }

  template <typename Got, typename Owner, typename Taken, typename Setter>
  FieldInfo& Field(std::string_view name, Got (Owner::*get)() const, void (Setter::*set)(Taken)) {
    using Property = PropertyField<T, std::remove_cvref_t<Taken>, decltype(get), decltype(set)>;
    type_->fields.push_back(std::make_unique<Property>(std::string(name), get, set));
    return *type_->fields.back();
  }

  template <typename Result, typename Owner, typename... Parameters>
  void Action(std::string_view name, Result (Owner::*function)(Parameters...)) {
    AddAction<Parameters...>(name, function);
  }
  template <typename Result, typename Owner, typename... Parameters>
  void Action(std::string_view name, Result (Owner::*function)(Parameters...) const) {
    AddAction<Parameters...>(name, function);
  }

  TypeInfo* type_ = nullptr;

 private:
  template <typename... Parameters, typename Function>
  void AddAction(std::string_view name, Function function) {
    type_->actions.push_back(
        {std::string(name), [function](void* owner, std::span<const Argument> arguments) {
           Call<Parameters...>(*static_cast<T*>(owner), function, arguments,
                               std::index_sequence_for<Parameters...>());
         }});
  }

  template <typename... Parameters, typename Function, size_t... index>
  static void Call(T& owner, Function function, std::span<const Argument> given,
                   std::index_sequence<index...>) {
    (owner.*function)((index < given.size() ? given[index] : Argument()).template As<Parameters>()...);
  }
};

template <typename T, typename Description>
struct Registration {
  explicit Registration(const char* name) {
    std::unique_ptr<Component> (*create)() = nullptr;
    void* (*ownerOf)(Component&) = nullptr;
    if constexpr (std::is_base_of_v<Component, T>) {
      ownerOf = [](Component& component) -> void* { return static_cast<T*>(&component); };
      if constexpr (!std::is_abstract_v<T>) {
        create = []() -> std::unique_ptr<Component> { return std::make_unique<T>(); };
      }
    }
    Description().DescribeIn(Register(name, typeid(T), create, ownerOf));
  }
};

}  // namespace detail

#define DESCRIBE(Type)                                                                     \
  namespace {                                                                              \
  struct Type##Description final : ::engine::detail::Describer<Type> {                     \
    void DescribeIn(::engine::TypeInfo& type) {                                            \
      type_ = &type;                                                                       \
      Describe();                                                                          \
    }                                                                                      \
    [[gnu::cold]] void Describe();                                                         \
  };                                                                                       \
  const ::engine::detail::Registration<Type, Type##Description> Type##Registration{#Type}; \
  }                                                                                        \
  void Type##Description::Describe()

// Kinds of values.

template <typename T>
requires std::is_arithmetic_v<T>
struct FieldKind<T> {
  static T Read(const Json& value, const ReadContext&) {
    if constexpr (std::is_same_v<T, bool>) return detail::ReadTruth(value);
    if constexpr (std::is_integral_v<T>) return static_cast<T>(detail::ReadWholeNumber(value));
    return static_cast<T>(detail::ReadNumber(value));
  }
  static T Copied(T value, const CopyContext&) { return value; }
};

template <typename T>
requires std::is_enum_v<T>
struct FieldKind<T> {
  static T Read(const Json& value, const ReadContext&) {
    if (detail::IsWholeNumber(value)) return static_cast<T>(detail::ReadWholeNumber(value));
    if (auto found = ParseEnum<T>(detail::ReadText(value), true)) return *found;
    throw std::invalid_argument("no such value: " + detail::Shown(value));
  }
  static T Copied(T value, const CopyContext&) { return value; }
};

#define ENGINE_PLAIN_FIELD_KIND(Type)                                           \
  template <>                                                                   \
  struct FieldKind<Type> {                                                      \
    static Type Read(const Json& value, const ReadContext& context);            \
    static Type Copied(const Type& value, const CopyContext&) { return value; } \
  };
ENGINE_PLAIN_FIELD_KIND(std::string)
ENGINE_PLAIN_FIELD_KIND(Vector2)  // [x, y]
ENGINE_PLAIN_FIELD_KIND(Vector3)  // [x, y, z] or [x, y]
ENGINE_PLAIN_FIELD_KIND(Vector4)
ENGINE_PLAIN_FIELD_KIND(Color)       // "#RRGGBB", "#RRGGBBAA" or a name
ENGINE_PLAIN_FIELD_KIND(Rect)        // [x, y, width, height]
ENGINE_PLAIN_FIELD_KIND(Quaternion)  // Euler degrees
ENGINE_PLAIN_FIELD_KIND(Curve)
#undef ENGINE_PLAIN_FIELD_KIND

template <>
struct FieldKind<Ref<Object>> {
  static Ref<Object> Read(const Json& value, const ReadContext& context) {
    return detail::FindReference(value, context);
  }
  static Ref<Object> Named(std::string_view name, const ReadContext& context) {
    return detail::FindByName(name, context, [](Object&) { return true; });
  }
  static Ref<Object> Copied(const Ref<Object>& value, const CopyContext& context);
};

template <typename T>
requires std::is_base_of_v<Component, T>
struct FieldKind<Ref<T>> {
  static Ref<T> Read(const Json& value, const ReadContext& context) {
    Object* object = detail::FindReference(value, context);
    if (!object) return nullptr;
    if (T* component = object->template Get<T>()) return component;
    throw std::invalid_argument(detail::Shown(value) + " has no component of the field's type");
  }
  static Ref<T> Named(std::string_view name, const ReadContext& context) {
    Object* found =
        detail::FindByName(name, context, [](Object& object) { return object.template Get<T>() != nullptr; });
    return found ? found->template Get<T>() : nullptr;
  }
  static Ref<T> Copied(const Ref<T>& value, const CopyContext& context) {
    Referable* copy = context.CopyOf(value.Get());
    return copy ? dynamic_cast<T*>(copy) : value.Get();
  }
};

template <typename T>
struct FieldKind<std::vector<T>> {
  static std::vector<T> Read(const Json& value, const ReadContext& context) {
    std::vector<T> list;
    detail::ReadItems(value, [&](const Json& item) { list.push_back(FieldKind<T>::Read(item, context)); });
    return list;
  }
  static std::vector<T> Copied(const std::vector<T>& value, const CopyContext& context) {
    std::vector<T> list;
    for (const T& item : value) list.push_back(FieldKind<T>::Copied(item, context));
    return list;
  }
};

// Everything else is a described struct.
template <typename T>
struct FieldKind {
  static_assert(!detail::isShared<T>, "include engine/assets/Assets.h, which tells how fields hold assets");

  static T Read(const Json& value, const ReadContext& context) {
    T record{};
    detail::ReadMembers(value, [&](const std::string& name, const Json& member) {
      const FieldInfo* field = Description().FindField(name);
      if (!field) throw std::invalid_argument("no field " + name);
      field->Read(&record, member, context);
    });
    return record;
  }
  static T Copied(const T& value, const CopyContext& context) {
    T record{};
    for (const auto& field : Description().fields) field->Copy(&value, &record, context);
    return record;
  }

 private:
  static const TypeInfo& Description() {
    if (const TypeInfo* type = TypeInfo::Find(typeid(T))) return *type;
    throw std::logic_error(std::string("not described: ") + typeid(T).name());
  }
};

}  // namespace engine
