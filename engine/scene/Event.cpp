/*
 * Turns calls written in scene text into calls on live components. Parse checks type and action
 * while the text is read and keeps the result in one constant Text that copies share. Target
 * searches again at each Call, so a binding follows later changes of the tree. Call looks up
 * object arguments just as late, then hands over to CallAction.
 */
#include "engine/scene/Event.h"

#include <nlohmann/json.hpp>

#include "engine/base/Numbers.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

Component* OfType(const Object& object, const TypeInfo& type) {
  for (const auto& component : object.Components()) {
    if (!component->IsAlive()) continue;
    if (TypeInfo::Of(*component).IsA(type)) return component.get();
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

// Takes what stands before the next comma outside of quotes.
std::string_view TakeArgument(std::string_view& rest) {
  char quote = 0;
  size_t end = 0;
  // A comma inside quotes doesn't end the argument: from "a,b", 2 the loop stops at index 5 and
  // leaves the 2 for the next call.
  for (; end < rest.size() && (quote || rest[end] != ','); ++end) {
    if (rest[end] == quote) {
      quote = 0;
    } else if (!quote && (rest[end] == '"' || rest[end] == '\'')) {
      quote = rest[end];
    }
  }
  std::string_view taken = Trim(rest.substr(0, end));
  rest.remove_prefix(std::min(end + 1, rest.size()));
  return taken;
}

Argument ParseArgument(std::string_view text) {
  if (text == "true" || text == "false") return text == "true";
  if (auto number = ParseNumber<double>(text)) return *number;
  // A lone quote mark must not count as both start and end, hence the size check. Quotes are still
  // there in the comparison above, so a quoted "true" stays text.
  bool quoted = text.size() > 1 && (text[0] == '"' || text[0] == '\'') && text.back() == text[0];
  return std::string(quoted ? text.substr(1, text.size() - 2) : text);
}

}  // namespace

Binding Binding::Parse(std::string_view text, Object* from) {
  Text parsed;
  // Cut off before the search for colon and dot, as arguments may contain both.
  std::string_view call = text.substr(0, text.find('('));
  if (size_t colon = call.find(':'); colon != std::string_view::npos) {
    parsed.path = call.substr(0, colon);
    call.remove_prefix(colon + 1);
  }
  size_t dot = call.find('.');
  if (dot == std::string_view::npos)
    throw std::invalid_argument("\"Type.Action\" expected, not " + std::string(text));
  parsed.type = TypeInfo::Find(call.substr(0, dot));
  parsed.action = call.substr(dot + 1);
  if (!parsed.type) throw std::invalid_argument("no component type " + std::string(call.substr(0, dot)));
  if (!parsed.type->FindAction(parsed.action)) {
    throw std::invalid_argument(parsed.type->name + " has no action " + parsed.action);
  }
  if (size_t open = text.find('('); open != std::string_view::npos) {
    if (text.back() != ')') throw std::invalid_argument("missing ) in " + std::string(text));
    // For A.B(3) open is 3 and the size 6, which leaves one character; for A.B() it leaves none
    // and no argument is added.
    std::string_view rest = text.substr(open + 1, text.size() - open - 2);
    while (!rest.empty()) {
      std::string_view argument = TakeArgument(rest);
      parsed.arguments.push_back(ParseArgument(argument));
      // Grows in step with arguments, since Call reads both by one index. An argument in quotes
      // starts with the quote mark, so '@x' stays text.
      parsed.objects.emplace_back(argument.starts_with('@') ? argument.substr(1) : "");
    }
  }
  Binding binding;
  binding.from_ = from;
  binding.text_ = std::make_shared<const Text>(std::move(parsed));
  return binding;
}

void Binding::ReadOnto(std::vector<Binding>& bindings, const Json& value, const ReadContext& context) {
  if (value.is_null()) return bindings.clear();
  for (const Json& item : value.is_string() ? Json::array({value}) : value) {
    bindings.push_back(Parse(detail::ReadText(item, "\"Type.Action\" expected"), context.object));
  }
}

Component* Binding::Target() const {
  Object* from = from_.Get();
  // A named object is final: when it isn't found or lacks the type, no wider search follows.
  if (from && !text_->path.empty()) {
    Object* named = ReadContext{from}.Find(text_->path);
    return named ? OfType(*named, *text_->type) : nullptr;
  }
  // The climb leaves root at the topmost ancestor, where the search through the whole tree then
  // begins.
  Object* root = from;
  for (Object* object = from; object; object = object->Parent()) {
    if (Component* found = OfType(*object, *text_->type)) return found;
    root = object;
  }
  if (root) {
    if (Component* found = OfTypeBelow(*root, *text_->type)) return found;
  }
  for (Object* other : World::Roots()) {
    if (Component* found = OfTypeBelow(*other, *text_->type)) return found;
  }
  return nullptr;
}

void Binding::Call(std::span<const Argument> passed) const {
  Component* target = Target();
  Object* from = from_.Get();
  if (!target) {
    log::Warning("{}: nothing here answers {}.{}", from ? from->Path() : "", text_->type->name,
                 text_->action);
    return;
  }
  if (text_->arguments.empty()) {
    CallAction(*target, text_->action, passed);
    return;
  }
  // The parsed text is shared and constant, so objects are filled into a copy.
  std::vector<Argument> arguments = text_->arguments;
  for (size_t i = 0; from && i < arguments.size(); ++i) {
    if (!text_->objects[i].empty()) arguments[i] = Ref<Object>(ReadContext{from}.Find(text_->objects[i]));
  }
  CallAction(*target, text_->action, arguments);
}

// A binding made for an object inside the copied tree moves to that object's copy; when CopyOf
// gives null it keeps the original one.
Binding Binding::CopiedTo(const CopyContext& context) const {
  Binding copy = *this;
  if (auto* object = static_cast<Object*>(context.CopyOf(from_.Get()))) copy.from_ = object;
  return copy;
}

}  // namespace engine
