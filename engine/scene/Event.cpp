#include "engine/scene/Event.h"

#include "engine/scene/World.h"

namespace engine {
namespace {

Component* OfType(const Object& object, const TypeInfo& type) {
  for (const auto& component : object.Components()) {
    if (!component->IsAlive()) continue;
    const TypeInfo& own = TypeInfo::Of(*component);
    if (&own == &type || std::find(own.bases.begin(), own.bases.end(), &type) != own.bases.end()) {
      return component.get();
    }
  }
  return nullptr;
}

Component* OfTypeBelow(const Object& object, const TypeInfo& type) {
  if (Component* found = OfType(object, type)) return found;
  for (Object* child : object.Children()) {
    if (Component* found = OfTypeBelow(*child, type)) return found;
  }
  return nullptr;
}

std::vector<Argument> ParseArguments(std::string_view text) {
  std::vector<Argument> arguments;
  Json list = Json::parse("[" + std::string(text) + "]");
  for (const Json& value : list) {
    if (value.is_boolean()) {
      arguments.emplace_back(value.get<bool>());
    } else if (value.is_number()) {
      arguments.emplace_back(value.get<double>());
    } else if (value.is_string()) {
      arguments.emplace_back(value.get<std::string>());
    } else {
      throw std::invalid_argument("an argument is a number, true, false or a text");
    }
  }
  return arguments;
}

}  // namespace

Binding Binding::Parse(std::string_view text, Object* from) {
  Binding binding;
  binding.from_ = from;
  std::string_view call = text.substr(0, text.find('('));
  if (size_t colon = call.find(':'); colon != std::string_view::npos) {
    binding.path_ = call.substr(0, colon);
    call.remove_prefix(colon + 1);
  }
  size_t dot = call.find('.');
  if (dot == std::string_view::npos) throw std::invalid_argument("\"Type.Action\" expected, not " + std::string(text));
  binding.type_ = TypeInfo::Find(call.substr(0, dot));
  binding.action_ = call.substr(dot + 1);
  if (!binding.type_) throw std::invalid_argument("no component type " + std::string(call.substr(0, dot)));
  if (!binding.type_->FindAction(binding.action_)) {
    throw std::invalid_argument(binding.type_->name + " has no action " + binding.action_);
  }
  if (size_t open = text.find('('); open != std::string_view::npos) {
    if (text.back() != ')') throw std::invalid_argument("missing ) in " + std::string(text));
    binding.arguments_ = ParseArguments(text.substr(open + 1, text.size() - open - 2));
  }
  return binding;
}

Component* Binding::Target() const {
  Object* from = from_.Get();
  if (from && !path_.empty()) {
    Object* named = ReadContext{from}.Find(path_);
    return named ? OfType(*named, *type_) : nullptr;
  }
  Object* root = from;
  for (Object* object = from; object; object = object->Parent()) {
    if (Component* found = OfType(*object, *type_)) return found;
    root = object;
  }
  if (root) {
    if (Component* found = OfTypeBelow(*root, *type_)) return found;
  }
  for (Object* other : World::Roots()) {
    if (Component* found = OfTypeBelow(*other, *type_)) return found;
  }
  return nullptr;
}

void Binding::Call(std::span<const Argument> passed) const {
  Component* target = Target();
  if (!target) {
    log::Warning("{}: nothing here answers {}.{}", from_ ? from_->Path() : "", type_->name, action_);
    return;
  }
  CallAction(*target, action_, arguments_.empty() ? passed : std::span<const Argument>(arguments_));
}

Binding Binding::CopiedTo(const CopyContext& context) const {
  Binding copy = *this;
  if (auto* object = static_cast<Object*>(context.CopyOf(from_.Get()))) copy.from_ = object;
  return copy;
}

}  // namespace engine
