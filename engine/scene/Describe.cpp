/*
 * Keeps the registry of described types and serves lookups, reading from JSON, copying and action
 * calls from it. Registrations fill it while static objects are built, in no fixed order across
 * source files, so bases are worked out only at the first lookup, in Complete. Fields and actions
 * are searched from the type itself outwards to its bases, and each is applied to the part of the
 * component that declared it. Values of the wrong form throw with a text saying what was expected.
 */
#include "engine/scene/Describe.h"

#include <cxxabi.h>
#include <fmt/format.h>
#include <charconv>
#include <nlohmann/json.hpp>

#include <algorithm>
#include <map>

#include "engine/scene/Component.h"
#include "engine/scene/Object.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

struct Registry {
  // Owns the descriptions; byType, the base lists and the components hold plain pointers to them,
  // so no entry is ever removed. The transparent comparison finds a string_view without building a
  // string.
  std::map<std::string, std::unique_ptr<TypeInfo>, std::less<>> byName;
  std::map<std::type_index, TypeInfo*> byType;
  bool basesKnown = false;
};

Registry& Types() {
  // Built at the first call, so a registration in any source file finds it ready, whichever runs
  // first.
  static Registry registry;
  return registry;
}

// The language's own run-time type records name the bases, so no type has to list them again.
void CollectBases(const std::type_info& type, std::vector<const TypeInfo*>& bases) {
  std::vector<const std::type_info*> direct;
  // The C++ ABI has one record class for a single plain base and another for several or virtual
  // bases; a class without bases matches neither.
  if (auto* single = dynamic_cast<const abi::__si_class_type_info*>(&type)) {
    direct.push_back(single->__base_type);
  } else if (auto* several = dynamic_cast<const abi::__vmi_class_type_info*>(&type)) {
    for (unsigned i = 0; i < several->__base_count; ++i) {
      direct.push_back(several->__base_info[i].__base_type);
    }
  }
  for (const std::type_info* base : direct) {
    auto known = Types().byType.find(*base);
    // A base that isn't described is left out, but the walk goes on through it, so its own
    // described bases are still found.
    if (known != Types().byType.end()) bases.push_back(known->second);
    CollectBases(*base, bases);
  }
}

// Has to come before any use of bases. CollectBases asks Types() instead of this function, as it
// runs in the middle of the work.
Registry& Complete() {
  Registry& registry = Types();
  if (registry.basesKnown) return registry;
  registry.basesKnown = true;
  // After a late registration everything is collected anew, since the new type may be a base of
  // known ones.
  for (auto& [name, type] : registry.byName) type->bases.clear();
  for (auto& [index, type] : registry.byType) CollectBases(*type->native, type->bases);
  return registry;
}

const std::string& NameOf(const ActionInfo& action) {
  return action.name;
}
const std::string& NameOf(const std::unique_ptr<FieldInfo>& field) {
  return field->name;
}

// Looks in the type first and then in its bases, so a derived type's item hides one of the same
// name further up. The caller needs declaredBy for ownerOf, because fields and actions work on a
// pointer to the declaring type.
template <typename Item>
const Item* FindInParts(const TypeInfo& type, std::vector<Item> TypeInfo::*items, std::string_view name,
                        const TypeInfo** declaredBy) {
  for (size_t i = 0; i <= type.bases.size(); ++i) {
    const TypeInfo* part = i == 0 ? &type : type.bases[i - 1];
    for (const Item& item : part->*items) {
      if (NameOf(item) != name) continue;
      if (declaredBy) *declaredBy = part;
      return &item;
    }
  }
  return nullptr;
}

std::vector<float> Numbers(const Json& value, size_t least, size_t most) {
  if (!value.is_array() || value.size() < least || value.size() > most) {
    throw std::invalid_argument(fmt::format("a list of {} numbers expected", most));
  }
  // Starts with zeros, so numbers left out at the end read as 0: with 2 to 3 allowed, [4, 5] gives
  // 4, 5, 0.
  std::vector<float> numbers(most);
  for (size_t i = 0; i < value.size(); ++i) {
    if (!value[i].is_number()) throw std::invalid_argument("a list of numbers expected");
    numbers[i] = value[i].get<float>();
  }
  return numbers;
}

}  // namespace

Object* ReadContext::Find(std::string_view path) const {
  if (path == ".") return object;
  // "List/Row#2" is the second child named Row in the parent of what "List/Row" finds. Counting
  // starts at 1 and covers only siblings of that name; an object without a parent has none to
  // count.
  if (size_t mark = path.rfind('#'); mark != path.npos) {
    Object* first = Find(path.substr(0, mark));
    int number = 0;
    // Without digits the number stays 0, the countdown passes below zero and nothing is found.
    std::from_chars(path.data() + mark + 1, path.data() + path.size(), number);
    for (Object* other : first && first->Parent() ? first->Parent()->Children() : std::vector<Object*>()) {
      if (other->name == first->name && --number == 0) return other;
    }
    return nullptr;
  }
  // Goes outwards one ancestor at a time, so the nearest match wins: first what lies below, then
  // the ancestor itself by name. Only at the root is the scene asked, and its answer is final.
  for (Object* from = object; from; from = from->Parent()) {
    if (Object* found = from->Child(path)) return found;
    if (from->name == path) return from;
    if (!from->Parent() && from->GetScene()) return from->GetScene()->Find(path);
  }
  return nullptr;
}

// A binary search, which relies on the pairs being sorted by source address.
Referable* CopyContext::CopyOf(const Referable* source) const {
  auto place =
      std::lower_bound(copies.begin(), copies.end(), source,
                       [](const auto& pair, const Referable* wanted) { return pair.first < wanted; });
  return place != copies.end() && place->first == source ? place->second : nullptr;
}

const TypeInfo* TypeInfo::Find(std::string_view name) {
  auto& types = Complete().byName;
  auto found = types.find(name);
  return found == types.end() ? nullptr : found->second.get();
}

const TypeInfo* TypeInfo::Find(std::type_index type) {
  auto& types = Complete().byType;
  auto found = types.find(type);
  return found == types.end() ? nullptr : found->second;
}

// The first call must come while the component's real class is alive: during construction or
// destruction typeid names only the class whose constructor or destructor is running. The answer
// is then remembered.
const TypeInfo& TypeInfo::Of(const Component& component) {
  if (component.type_) return *component.type_;
  const std::type_info& native = typeid(component);
  const TypeInfo* type = Find(native);
  if (!type) {
    // Its own class is not described, so the nearest described base stands in for it.
    std::vector<const TypeInfo*> described;
    CollectBases(native, described);
    type = described.front();  // at least Component
  }
  return *(component.type_ = type);
}

std::vector<const TypeInfo*> TypeInfo::All() {
  std::vector<const TypeInfo*> all;
  for (const auto& [name, type] : Complete().byName) all.push_back(type.get());
  return all;
}

bool TypeInfo::IsA(const TypeInfo& other) const {
  // Comparing addresses is enough, as each type has one description, and bases already holds the
  // distant ones.
  return this == &other || std::find(bases.begin(), bases.end(), &other) != bases.end();
}

const FieldInfo* TypeInfo::FindField(std::string_view wanted, const TypeInfo** declaredBy) const {
  auto* field = FindInParts(*this, &TypeInfo::fields, wanted, declaredBy);
  return field ? field->get() : nullptr;
}

const ActionInfo* TypeInfo::FindAction(std::string_view wanted, const TypeInfo** declaredBy) const {
  return FindInParts(*this, &TypeInfo::actions, wanted, declaredBy);
}

void TypeInfo::CopyFields(const Component& from, Component& to, const CopyContext& context) const {
  // With two bases, i runs 2, 1, 0: the farther base, the nearer base, then the type itself.
  for (size_t i = bases.size() + 1; i-- > 0;) {  // what a derived type sets counts
    const TypeInfo* part = i == 0 ? this : bases[i - 1];
    if (part->fields.empty()) continue;
    // The cast is there only because ownerOf takes a non-const component; the source is just read.
    // Each part asks for its own pointer, since with several bases their addresses can differ.
    const void* source = part->ownerOf(const_cast<Component&>(from));
    void* target = part->ownerOf(to);
    for (const auto& field : part->fields) {
      if (field->copied) field->Copy(source, target, context);
    }
  }
}

// Missing arguments read as absent ones and surplus ones are ignored. What the conversion or the
// action throws reaches the caller.
bool CallAction(Component& component, std::string_view name, std::span<const Argument> arguments) {
  const TypeInfo* declaredBy = nullptr;
  const ActionInfo* action = TypeInfo::Of(component).FindAction(name, &declaredBy);
  if (!action) return false;
  action->call(declaredBy->ownerOf(component), arguments);
  return true;
}

namespace detail {

bool ReadTruth(const Json& value) {
  if (!value.is_boolean()) throw std::invalid_argument("true or false expected");
  return value.get<bool>();
}

double ReadNumber(const Json& value) {
  if (!value.is_number()) throw std::invalid_argument("a number expected");
  return value.get<double>();
}

int64_t ReadWholeNumber(const Json& value) {
  // Goes by how the number is written: 3 is accepted, 3.0 is not.
  if (!value.is_number_integer()) throw std::invalid_argument("a whole number expected");
  return value.get<int64_t>();
}

std::string ReadText(const Json& value, const char* expected) {
  if (!value.is_string()) throw std::invalid_argument(expected);
  return value.get<std::string>();
}

bool IsNull(const Json& value) {
  return value.is_null();
}

bool IsWholeNumber(const Json& value) {
  return value.is_number_integer();
}

void ReadItems(const Json& list, const std::function<void(const Json& item)>& read) {
  if (!list.is_array()) throw std::invalid_argument("a list expected");
  for (const Json& item : list) read(item);
}

void ReadMembers(const Json& object,
                 const std::function<void(const std::string& name, const Json& value)>& read) {
  if (!object.is_object()) throw std::invalid_argument("an object expected");
  // Json is the ordered kind, so members arrive in the order of the file.
  for (const auto& [name, value] : object.items()) read(name, value);
}

std::string Shown(const Json& value) {
  return value.dump();
}

TypeInfo& Register(std::string name, const std::type_info& type, std::unique_ptr<Component> (*create)(),
                   void* (*ownerOf)(Component&)) {
  Registry& registry = Types();
  // Makes the next lookup collect the bases again, now with this type.
  registry.basesKnown = false;
  auto info = std::make_unique<TypeInfo>(TypeInfo{name, type, &type, create, ownerOf, {}, {}, {}});
  // Taken before the pointer moves into the map; the description itself stays where it is.
  TypeInfo& added = *info;
  // The name is the one written in DESCRIBE, so two types written alike clash even in different
  // namespaces. A throw from a static registration ends the program at its start.
  if (!registry.byName.emplace(name, std::move(info)).second) {
    throw std::logic_error("described twice: " + name);
  }
  registry.byType[type] = &added;
  return added;
}

// Null and an empty text both mean no reference; a path that leads nowhere is an error.
Object* FindReference(const Json& value, const ReadContext& context) {
  if (value.is_null()) return nullptr;
  if (!value.is_string()) throw std::invalid_argument("the path of an object expected");
  std::string path = value.get<std::string>();
  if (path.empty()) return nullptr;
  if (Object* found = context.Find(path)) return found;
  throw std::invalid_argument("no object " + path);
}

// The list doubles as the queue of a breadth-first search, so a child is tried before any
// grandchild. The starting object itself never matches. An object of the right name that accepts
// refuses is passed over, but its children are still searched.
Object* FindByName(std::string_view name, const ReadContext& context,
                   const std::function<bool(Object&)>& accepts) {
  std::vector<Object*> found = {context.object};
  for (size_t i = 0; i < found.size(); ++i) {  // nearest first
    if (i > 0 && SameName(found[i]->name, name, true) && accepts(*found[i])) return found[i];
    // Goes by index, because adding children may move the list's memory.
    for (int child = 0; child < found[i]->ChildCount(); ++child) found.push_back(found[i]->Child(child));
  }
  return nullptr;
}

}  // namespace detail

std::string FieldKind<std::string>::Read(const Json& value, const ReadContext&) {
  if (!value.is_string()) throw std::invalid_argument("a text expected");
  return value.get<std::string>();
}

Vector2 FieldKind<Vector2>::Read(const Json& value, const ReadContext&) {
  auto n = Numbers(value, 2, 2);
  return {n[0], n[1]};
}

Vector3 FieldKind<Vector3>::Read(const Json& value, const ReadContext&) {
  auto n = Numbers(value, 2, 3);
  return {n[0], n[1], n[2]};
}

Vector4 FieldKind<Vector4>::Read(const Json& value, const ReadContext&) {
  auto n = Numbers(value, 4, 4);
  return {n[0], n[1], n[2], n[3]};
}

Rect FieldKind<Rect>::Read(const Json& value, const ReadContext&) {
  auto n = Numbers(value, 4, 4);
  return {n[0], n[1], n[2], n[3]};
}

Quaternion FieldKind<Quaternion>::Read(const Json& value, const ReadContext&) {
  auto n = Numbers(value, 3, 3);
  return Quaternion::FromEuler({n[0], n[1], n[2]});
}

Curve FieldKind<Curve>::Read(const Json& value, const ReadContext& context) {
  if (value.is_string()) return Curve(FieldKind<Easing>::Read(value, context));
  if (!value.is_array()) throw std::invalid_argument("an easing or a list of keys expected");
  std::vector<CurveKey> keys;
  for (const Json& key : value) {
    if (!key.is_array() || key.size() < 2 || key.size() > 3 || !key[0].is_number() || !key[1].is_number()) {
      throw std::invalid_argument("a key is [time, value] or [time, value, easing]");
    }
    // A key of two parts gets the linear easing.
    Easing easing = key.size() == 3 ? FieldKind<Easing>::Read(key[2], context) : Easing::Linear;
    keys.push_back({key[0].get<float>(), key[1].get<float>(), easing});
  }
  return Curve(std::move(keys));
}

Color FieldKind<Color>::Read(const Json& value, const ReadContext&) {
  if (value.is_string()) {
    if (auto color = Color::Parse(value.get<std::string>())) return *color;
  }
  // Reached both by a value that is no text and by a text that names no colour.
  throw std::invalid_argument("a colour such as \"#2BA59A\" expected");
}

// A reference into the copied tree moves to the matching copy; one to an object outside keeps its
// target, and an empty one stays empty.
Ref<Object> FieldKind<Ref<Object>>::Copied(const Ref<Object>& value, const CopyContext& context) {
  Referable* copy = context.CopyOf(value.Get());
  return copy ? static_cast<Object*>(copy) : value.Get();
}

}  // namespace engine
