/*
 * Builds a scene or a single template object from JSON, in small steps that a caller can spread
 * over time. The work waits in queues: objects are made first, then members whose meaning depends
 * on finished objects, then component fields, and last the references that the JSON left empty. A
 * mistake is recorded with the path of its object, and the work goes on with the next piece. The
 * queues point into the parsed JSON, which therefore stays with them until the end. The result is
 * taken out after the build has reported that it is done.
 */
#include "engine/scene/SceneFile.h"

#include <algorithm>
#include <deque>
#include <nlohmann/json.hpp>

#include "engine/base/Log.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace engine {

// "Base/Label:Text.text" leads to a field, "Base:active" to a member of the object there.
struct ExposedMembers {
  // An empty path means the exposing object itself, and an empty type means that the member is a
  // word of the object or a field of whichever component has it.
  struct Target {
    std::string path, type, member;
  };
  std::map<std::string, std::vector<Target>, std::less<>> targets;
};

namespace {

// Both corners are shares of the parent, with y growing upwards. Equal values on an axis pin it to
// a line; different ones stretch it.
struct Anchor {
  std::string_view name;
  Vector2 min, max;
};

constexpr Anchor anchors[] = {
    {"center", {0.5f, 0.5f}, {0.5f, 0.5f}},
    {"left", {0, 0.5f}, {0, 0.5f}},
    {"right", {1, 0.5f}, {1, 0.5f}},
    {"top", {0.5f, 1}, {0.5f, 1}},
    {"bottom", {0.5f, 0}, {0.5f, 0}},
    {"topLeft", {0, 1}, {0, 1}},
    {"topRight", {1, 1}, {1, 1}},
    {"bottomLeft", {0, 0}, {0, 0}},
    {"bottomRight", {1, 0}, {1, 0}},
    {"stretch", {0, 0}, {1, 1}},
    {"stretchTop", {0, 1}, {1, 1}},
    {"stretchMiddle", {0, 0.5f}, {1, 0.5f}},
    {"stretchBottom", {0, 0}, {1, 0}},
    {"stretchLeft", {0, 0}, {0, 1}},
    {"stretchCenter", {0.5f, 0}, {0.5f, 1}},
    {"stretchRight", {1, 0}, {1, 1}},
};

constexpr std::string_view rectWords[] = {"anchor", "pivot", "at", "size", "margins"};

bool IsRectWord(std::string_view word) {
  return std::find(std::begin(rectWords), std::end(rectWords), word) != std::end(rectWords);
}

// Uses the reader that component fields use, but with no owner object in the context.
template <typename V>
V ReadValue(const Json& value) {
  return FieldKind<V>::Read(value, {nullptr});
}

// Takes a name from the table or four numbers in the order min x, min y, max x, max y.
// "stretchTop" gives (0, 1, 1, 1).
Vector4 ReadAnchor(const Json& value) {
  if (!value.is_string()) return ReadValue<Vector4>(value);
  for (const Anchor& anchor : anchors) {
    if (anchor.name == value.get_ref<const std::string&>()) {
      return {anchor.min.x, anchor.min.y, anchor.max.x, anchor.max.y};
    }
  }
  throw std::invalid_argument("no anchor " + value.dump());
}

// The lookup runs once and its answer is kept, even a null, so the type has to be registered
// before the first call. HasRectangle then reads a null as "no rectangle".
const TypeInfo* RectangleType() {
  static const TypeInfo* type = TypeInfo::Find("RectTransform");
  return type;
}

bool HasRectangle(const Object& object) {
  return RectangleType() && &TypeInfo::Of(*object.GetTransform()) == RectangleType();
}

// The engine's UI stands above the scene tree, so its rectangle is reached through its description.
class Rectangle {
 public:
  // Keeps a reference to the transform component, so the transform must not be replaced while this
  // helper is in use.
  explicit Rectangle(Object& object) : component_(*object.GetTransform()) {
    if (!HasRectangle(object)) throw std::invalid_argument("the object has no rectangle");
  }

  template <typename V>
  V Get(std::string_view field) const {
    return *RectangleType()->FindField(field)->Get<V>(RectangleType()->ownerOf(component_));
  }
  template <typename V>
  void Set(std::string_view field, const V& value) {
    RectangleType()->FindField(field)->Set(RectangleType()->ownerOf(component_), value);
  }

 private:
  Component& component_;
};

// Works in a fixed order, whatever the order in the file: the anchor may reset the size, so "size"
// comes after it, and margins come last because they need the final anchors and pivot. Unknown
// words are refused before anything changes, but a bad value leaves the steps before it in place.
void PlaceRectangle(Object& object, const Json& words) {
  if (!words.is_object()) throw std::invalid_argument("an object expected");
  for (const auto& [word, value] : words.items()) {
    if (!IsRectWord(word)) throw std::invalid_argument("no member " + word);
  }
  Rectangle rectangle(object);
  auto given = [&words](const char* word) { return words.find(word) != words.end(); };
  if (given("anchor")) {
    Vector4 anchor = ReadAnchor(words["anchor"]);
    rectangle.Set("anchorMin", Vector2{anchor.x, anchor.y});
    rectangle.Set("anchorMax", Vector2{anchor.z, anchor.w});
    // Unless the file says otherwise it fills what lies between its anchors.
    Vector2 size = rectangle.Get<Vector2>("sizeDelta");
    // Decided per axis. With "stretchTop" the x anchors are 0 and 1, so the width difference
    // becomes 0, while both y anchors are 1, so the height stays.
    rectangle.Set("sizeDelta", Vector2{anchor.x == anchor.z ? size.x : 0, anchor.y == anchor.w ? size.y : 0});
  }
  if (given("pivot")) rectangle.Set("pivot", ReadValue<Vector2>(words["pivot"]));
  if (given("size")) rectangle.Set("sizeDelta", ReadValue<Vector2>(words["size"]));
  if (given("at")) rectangle.Set("anchoredPosition", ReadValue<Vector3>(words["at"]));
  if (!given("margins")) return;
  Vector4 margins = ReadValue<Vector4>(words["margins"]);  // left, bottom, right, top
  Vector2 min = rectangle.Get<Vector2>("anchorMin"), max = rectangle.Get<Vector2>("anchorMax");
  Vector2 pivot = rectangle.Get<Vector2>("pivot"), size = rectangle.Get<Vector2>("sizeDelta");
  Vector3 at = rectangle.Get<Vector3>("anchoredPosition");
  // The length is relative to the span between the anchors, hence negative for positive margins.
  // Left 10, right 30 and a pivot of 0.5 give a length of -40 and a position of 10 - 20 = -10.
  auto fit = [](float low, float high, float pivotShare, float& length, float& position) {
    length = -low - high;
    position = low + length * pivotShare;
  };
  // On an axis whose anchors coincide there is no span to inset, so its margins are ignored and
  // size and position stay as they were.
  if (min.x != max.x) fit(margins.x, margins.z, pivot.x, size.x, at.x);
  if (min.y != max.y) fit(margins.y, margins.w, pivot.y, size.y, at.y);
  rectangle.Set("sizeDelta", size);
  rectangle.Set("anchoredPosition", at);
}

// The path is cut off at the first colon before the dot is looked for, so a dot within the path
// does no harm. "Base:rect.size" gives path "Base", type "rect" and member "size".
ExposedMembers::Target ParseTarget(const Json& value) {
  std::string text = ReadValue<std::string>(value);
  ExposedMembers::Target target;
  if (size_t colon = text.find(':'); colon != std::string::npos) {
    target.path = text.substr(0, colon);
    text.erase(0, colon + 1);
  }
  if (size_t dot = text.find('.'); dot != std::string::npos) {
    target.type = text.substr(0, dot);
    text.erase(0, dot + 1);
  }
  target.member = text;
  return target;
}

// The present table may be shared with other objects, so a changed copy takes its place. Names it
// already has are kept unless listed again, and then their targets are replaced as a whole. As the
// assignment comes last, a target that fails to parse leaves the old table in use.
void Expose(Object& object, const Json& members) {
  auto exposed = std::make_shared<ExposedMembers>(object.exposed ? *object.exposed : ExposedMembers());
  for (const auto& [name, value] : members.items()) {
    auto& targets = exposed->targets[name];
    targets.clear();
    for (const Json& target : value.is_array() ? value : Json::array({value})) {
      targets.push_back(ParseTarget(target));
    }
  }
  object.exposed = exposed;
}

// A word that can be carried out at once, without waiting for other objects. It throws on a bad
// value, and the caller's Attempt turns that into a mistake.
struct Word {
  std::string_view name;
  void (*apply)(Object& object, const Json& value);
};

// What a file says about an object itself.
constexpr Word words[] = {
    {"name", [](Object& object, const Json& value) { object.name = ReadValue<std::string>(value); }},
    {"tag", [](Object& object, const Json& value) { object.tag = ReadValue<std::string>(value); }},
    {"active", [](Object& object, const Json& value) { object.SetActive(ReadValue<bool>(value)); }},
    {"layer",
     [](Object& object, const Json& value) {
       // Names and numbers pass the same range check, from 0 to kCount - 1.
       int layer = value.is_string() ? Layers::Number(value.get<std::string>()) : ReadValue<int>(value);
       if (layer < 0 || layer >= Layers::kCount) throw std::invalid_argument("no layer " + value.dump());
       object.layer = layer;
     }},
    {"rect", PlaceRectangle},
    {"at",
     [](Object& object, const Json& value) {
       // Apply puts off "at" for an object with a rectangle, so this branch serves exposed targets
       // such as "Base:at".
       if (HasRectangle(object)) {
         PlaceRectangle(object, {{"at", value}});
       } else {
         object.GetTransform()->SetLocalPosition(ReadValue<Vector3>(value));
       }
     }},
    {"turn",
     [](Object& object, const Json& value) {
       // A lone number turns about z: 90 becomes (0, 0, 90).
       object.GetTransform()->SetLocalEuler(value.is_number() ? Vector3(0, 0, value.get<float>())
                                                              : ReadValue<Vector3>(value));
     }},
    {"scale",
     [](Object& object, const Json& value) {
       object.GetTransform()->SetLocalScale(value.is_number() ? Vector3::One() * value.get<float>()
                                                              : ReadValue<Vector3>(value));
     }},
    {"exposes", Expose},
};

const Word* FindWord(std::string_view name) {
  for (const Word& word : words) {
    if (word.name == name) return &word;
  }
  return nullptr;
}

// Estimates the work for the progress display by counting entries, those in "change" included. A
// root with one object that has two plain children counts 1 + 1 + 2 = 4.
int CountObjects(const Json& json) {
  int count = 1;
  if (!json.is_object()) return count;
  for (const char* list : {"objects", "children", "content", "change"}) {
    if (auto found = json.find(list); found != json.end()) {
      for (const Json& one : *found) count += CountObjects(one);
    }
  }
  return count;
}

// Without a slash rfind gives npos, and adding 1 wraps it to 0, so the whole text is returned.
// "ui/Main" gives "Main".
std::string_view BaseName(std::string_view path) {
  return path.substr(path.rfind('/') + 1);
}

}  // namespace

std::string FileMistake::Text() const {
  return fmt::format("{}: {}{}{}: {}", file, object, field.empty() ? "" : ", ", field, reason);
}

FileSources& FileSources::Get() {
  static FileSources sources;
  return sources;
}

// Everything a build needs between two calls. The queues hold raw pointers into content, so
// content must not be changed or moved once the constructor has filled the first queue.
struct SceneFile::Work {
  // A component that the file writes about, or whose references may lie among what the file adds.
  struct Written {
    Ref<Component> component;  // a transform may give way to a rectangle meanwhile
    // Empty for a component that is listed just to have its references filled.
    std::vector<const Json*> fields;
  };
  struct NewObject {
    const Json* json;
    Object* parent;
  };
  struct Member {
    Object* object;
    std::string name;
    const Json* value;
  };

  // The scene is named after the member file, so file must stay declared before scene. A root with
  // "objects" describes a scene; any other root is itself the one object to make. The total of two
  // steps per counted entry is a guess, which Progress allows for.
  Work(std::string name, Json json)
      : file(std::move(name)),
        content(std::move(json)),
        scene(std::make_unique<Scene>(std::string(BaseName(file)))) {
    bool isScene = content.is_object() && content.contains("objects");
    total = 2 * CountObjects(content);
    if (isScene) {
      for (const Json& object : content["objects"]) objects.push_back({&object, nullptr});
    } else {
      objects.push_back({&content, nullptr});
    }
  }

  // Structure first, so that everything can refer to everything; then fields; then what they leave out.
  bool Step() {
    // Does one piece of work. A later queue is touched only when the earlier ones are used up,
    // since Create can still add to them. The front entry is copied before it is popped, because
    // Create appends to the same queue; first in, first out also keeps siblings in the order of
    // the file.
    if (!objects.empty()) {
      NewObject next = objects.front();
      objects.pop_front();
      Create(*next.json, next.parent);
    } else if (nextMember < members.size()) {
      const Member& member = members[nextMember++];
      Attempt(*member.object, member.name,
              [&] { SetMember(*member.object, member.name, *member.value, true); });
    } else if (nextWritten < written.size()) {
      ReadFields(written[nextWritten++]);
    } else if (nextFilled < written.size()) {
      Fill(written[nextFilled++]);
    } else {
      return false;
    }
    ++done;
    return true;
  }

  // Makes one object, as a copy of the template named by "use" or as an empty one. Its children
  // are merely queued by Apply, so deep files cause no deep recursion here.
  void Create(const Json& json, Object* parent) {
    if (!json.is_object()) {
      Report(parent, "children", "an object expected");
      return;
    }
    auto use = json.find("use");
    const Object* source = use == json.end() ? nullptr : FindTemplate(*use);
    // Applies to objects made from nothing: beneath a rectangle they get one too, even if the file
    // does not ask for it. A copy keeps the transform of its template.
    bool flat = json.contains("rect") || (parent && HasRectangle(*parent));
    std::unique_ptr<Object> made =
        source ? Copy(*source) : Object::CreateTemplate("Object", flat ? RectangleType() : nullptr);
    Object* object = made.get();
    // A default that comes before Apply, so that a "name" in the file replaces it.
    if (&json == &content) object->name = BaseName(file);
    // The object must hang in the tree before Apply, as AddChildren walks up through its parents.
    parent ? parent->Adopt(std::move(made)) : scene->Add(std::move(made));
    Apply(json, *object);
    // An unknown template still leaves an object with the rest of its entry applied. The report
    // waits until here so that it carries the name from the file.
    if (use != json.end() && !source) Report(object, "use", "no template " + use->dump());
  }

  // Gives null when no lookup function is set, when the value is not a string or when nothing is
  // found; Create reports the three alike.
  static const Object* FindTemplate(const Json& name) {
    const auto& find = FileSources::Get().findTemplate;
    return find && name.is_string() ? find(name.get<std::string>()) : nullptr;
  }

  // Carries out what can be done now and puts off the rest. A name that is no word may be a field
  // of a component added later in the same entry, so it goes to members. Rectangle words on an
  // object with a rectangle wait as well, because SetMember lets exposed names and component
  // fields of the same name go first.
  void Apply(const Json& json, Object& object) {
    // The name first: mistakes tell it.
    if (auto name = json.find("name"); name != json.end() && name->is_string()) object.name = *name;
    for (const auto& [name, value] : json.items()) {
      Attempt(object, name, [&, &name = name, &value = value] {
        if (name == "components") {
          AddComponents(value, object);
        } else if (name == "children") {
          AddChildren(value, object);
        } else if (Object* inside = ExposedParent(object, name)) {
          AddChildren(value, *inside);
        } else if (name == "change") {
          ChangeParts(value, object);
        } else if (const Word* word = FindWord(name); word && !(HasRectangle(object) && IsRectWord(name))) {
          word->apply(object, value);
        } else if (name != "use") {
          members.push_back({&object, name, &value});
        }
      });
    }
  }

  // The first of a type that the object has from its template is changed by the first entry of that type, and
  // so on.
  void AddComponents(const Json& list, Object& object) {
    // Gathered before the first entry is handled, and new components are not put in. If a template
    // has two components of a type and the file lists three, the first two entries change those
    // and the third adds one.
    std::map<const TypeInfo*, std::vector<Component*>> present;
    for (const auto& component : object.Components()) {
      if (component->IsAlive()) present[&TypeInfo::Of(*component)].push_back(component.get());
    }
    for (const Json& entry : list) {
      // An entry is either a bare type name or an object with "type" and fields.
      const Json& typeName = entry.is_object() && entry.contains("type") ? entry["type"] : entry;
      std::string name = typeName.is_string() ? typeName.get<std::string>() : entry.dump();
      const TypeInfo* type = TypeInfo::Find(name);
      if (!type || !type->create) {
        Report(&object, "components", "no component type " + name);
        continue;
      }
      auto& same = present[type];
      Component* component = same.empty() ? object.Add(*type) : same.front();
      if (!same.empty()) same.erase(same.begin());
      WrittenOf(*component).fields.push_back(&entry);
    }
  }

  // Where "content" goes: a template exposes the children of one of its parts.
  static Object* ExposedParent(Object& object, const std::string& name) {
    if (!object.exposed) return nullptr;
    auto found = object.exposed->targets.find(name);
    bool isParent = found != object.exposed->targets.end() && found->second.front().member == "children";
    return isParent ? object.Child(found->second.front().path) : nullptr;
  }

  void AddChildren(const Json& list, Object& object) {
    if (!list.is_array()) throw std::invalid_argument("a list expected");
    for (const Json& child : list) objects.push_back({&child, &object});
    // What a template has left empty may be among them.
    for (Object* above = &object; above; above = above->Parent()) {
      // Listing them without fields is enough for Fill to visit them in the last phase, when the
      // new children exist.
      for (const auto& component : above->Components()) WrittenOf(*component);
    }
  }

  // Runs at once, while children listed in this file are still queued. The paths can therefore
  // lead to parts that came with a template copy, but not to those children.
  void ChangeParts(const Json& parts, Object& object) {
    for (const auto& [path, json] : parts.items()) {
      if (Object* part = object.Child(path)) {
        Apply(json, *part);
      } else {
        Report(&object, "change", "no object " + path);
      }
    }
  }

  // Tries exposed names, then the first living component with such a field, then the rectangle. A
  // field that exists but rejects the value throws, which ends the search. If one of several
  // exposed targets fails, those after it are skipped.
  void SetMember(Object& object, const std::string& name, const Json& value, bool exposedToo) {
    if (exposedToo && object.exposed) {
      if (auto found = object.exposed->targets.find(name); found != object.exposed->targets.end()) {
        for (const auto& target : found->second) SetExposed(object, target, value);
        return;
      }
    }
    for (const auto& component : object.Components()) {
      if (component->IsAlive() && ReadField(*component, name, value)) return;
    }
    if (!IsRectWord(name) || !HasRectangle(object))
      throw std::invalid_argument("nothing here has such a member");
    // The double braces make a JSON object with one member, as PlaceRectangle expects.
    PlaceRectangle(object, {{name, value}});
  }

  void SetExposed(Object& from, const ExposedMembers::Target& target, const Json& value) {
    Object* object = target.path.empty() ? &from : from.Child(target.path);
    if (!object) throw std::invalid_argument("no object " + target.path);
    if (target.type == "rect") {
      PlaceRectangle(*object, {{target.member, value}});
    } else if (!target.type.empty()) {
      for (const auto& component : object->Components()) {
        bool fits = component->IsAlive() && TypeInfo::Of(*component).name == target.type;
        if (fits && ReadField(*component, target.member, value)) return;
      }
      throw std::invalid_argument("no field " + target.type + "." + target.member);
    } else if (const Word* word = FindWord(target.member)) {
      word->apply(*object, value);
    } else {
      // Exposed names are left out when the target is the same object. Otherwise an object
      // exposing "text" as plain "text" would look itself up without end.
      SetMember(*object, target.member, value, object != &from);
    }
  }

  // False means that there is no such field; a value that does not fit throws instead. The field
  // may come from a base class, so the owner address is asked of the type that declares it.
  static bool ReadField(Component& component, const std::string& name, const Json& value) {
    const TypeInfo* declaredBy = nullptr;
    const FieldInfo* field = TypeInfo::Of(component).FindField(name, &declaredBy);
    if (field) field->Read(declaredBy->ownerOf(component), value, {component.Owner()});
    return field != nullptr;
  }

  // Each field has its own Attempt, so a bad one does not keep the others from being read. An
  // entry that is a bare type name has nothing to read.
  void ReadFields(const Written& item) {
    if (!item.component) return;
    for (const Json* fields : item.fields) {
      if (!fields->is_object()) continue;
      for (const auto& [name, value] : fields->items()) {
        if (name == "type") continue;
        const std::string& type = TypeInfo::Of(*item.component).name;
        Attempt(*item.component->Owner(), type + "." + name, [&, &name = name, &value = value] {
          if (!ReadField(*item.component, name, value)) throw std::invalid_argument("no such field");
        });
      }
    }
  }

  // Visits empty references that the file does not mention. One that the file sets to null counts
  // as given and stays empty, and one whose value failed has already been reported.
  template <typename Visit>
  static void ForEachEmptyReference(const Written& item, const Visit& visit) {
    if (!item.component) return;
    const TypeInfo& type = TypeInfo::Of(*item.component);
    // Index 0 is the type itself and i stands for bases[i - 1]. The owner address is asked anew
    // for each, as a base can lie elsewhere within the component.
    for (size_t i = 0; i <= type.bases.size(); ++i) {
      const TypeInfo* part = i == 0 ? &type : type.bases[i - 1];
      void* owner = part->ownerOf(*item.component);
      for (const auto& field : part->fields) {
        if (!field->IsEmptyReference(owner)) continue;
        bool given = std::any_of(item.fields.begin(), item.fields.end(), [&field](const Json* fields) {
          return fields->is_object() && fields->contains(field->name);
        });
        if (!given) visit(*field, owner);
      }
    }
  }

  // Comes after all fields have been read, so that what the file gives takes precedence. Without
  // children there is nothing to look among.
  void Fill(const Written& item) {
    if (!item.component) return;
    Object* object = item.component->Owner();
    if (object->ChildCount() == 0) return;
    ForEachEmptyReference(item,
                          [&](const FieldInfo& field, void* owner) { field.FillByName(owner, {object}); });
  }

  // The position offered to emplace counts only if the component is new; otherwise the stored one
  // is used. The returned reference holds until the next call, which may make the vector grow.
  Written& WrittenOf(Component& component) {
    auto [place, added] = index.emplace(&component, written.size());
    if (added) written.push_back({&component, {}});
    return written[place->second];
  }

  // What the call changed before it threw stays changed.
  template <typename Call>
  void Attempt(const Object& object, const std::string& field, const Call& call) {
    try {
      call();
    } catch (const std::exception& error) {
      Report(&object, field, error.what());
    }
  }

  // A null object, as for a bad entry at the top of a scene, gives an empty path.
  void Report(const Object* object, std::string field, std::string reason) {
    mistakes.push_back({file, object ? object->Path() : "", std::move(field), std::move(reason)});
  }

  std::string file;
  Json content;
  std::unique_ptr<Scene> scene;  // never live here, so nothing runs
  std::deque<NewObject> objects;
  std::vector<Member> members;
  std::vector<Written> written;
  std::unordered_map<const Component*, size_t> index;
  // Positions instead of removal: index refers to places in written, and EmptyReferences goes
  // through the whole list after the build.
  size_t nextMember = 0, nextWritten = 0, nextFilled = 0;
  int done = 0, total = 1;
  std::vector<FileMistake> mistakes;
};

SceneFile::SceneFile(std::string name, Json content)
    : work_(std::make_unique<Work>(std::move(name), std::move(content))) {}

// Defined here, where Work is complete, because the unique_ptr needs that to delete it.
SceneFile::~SceneFile() = default;

// Returns true only when a step finds nothing left to do. With exactly five pieces left, Build(5)
// does them and returns false, and the next call returns true.
bool SceneFile::Build(int steps) {
  while (steps-- > 0) {
    if (!work_->Step()) {
      work_->done = work_->total;
      return true;
    }
  }
  return false;
}

// The total is an estimate, so it is capped. One object without components but with five put-off
// members has a total of 2 and takes 6 steps.
float SceneFile::Progress() const {
  return std::min(1.f, static_cast<float>(work_->done) / static_cast<float>(work_->total));
}

// Leaves no scene behind, so it can be called once, and not together with TakeTemplate, which
// needs the scene.
std::unique_ptr<Scene> SceneFile::TakeScene() {
  return std::move(work_->scene);
}

std::unique_ptr<Object> SceneFile::TakeTemplate() {
  return work_->scene->TakeFirst();
}

const std::vector<FileMistake>& SceneFile::Mistakes() const {
  return work_->mistakes;
}

// Meant for after the build, as Fill may still supply references until then. Components without an
// entry in this file are passed over, and so are optional fields.
std::vector<FileMistake> SceneFile::EmptyReferences() const {
  std::vector<FileMistake> empty;
  for (const auto& item : work_->written) {
    if (item.fields.empty()) continue;
    Work::ForEachEmptyReference(item, [&](const FieldInfo& field, void*) {
      if (field.optional) return;
      std::string name = TypeInfo::Of(*item.component).name + "." + field.name;
      empty.push_back(
          {work_->file, item.component->Owner()->Path(), name, "nothing of that name to refer to"});
    });
  }
  return empty;
}

namespace {

// Mistakes go to the caller's list if there is one and to the log otherwise. Empty references are
// looked for only in the first case.
std::unique_ptr<SceneFile> BuildAtOnce(std::string_view name, std::string_view text,
                                       std::vector<FileMistake>* mistakes) {
  std::unique_ptr<SceneFile> file;
  std::vector<FileMistake> found;
  try {
    // The last two arguments make the parser throw on errors and skip comments. If it throws, file
    // stays null and the error is recorded.
    file = std::make_unique<SceneFile>(std::string(name), Json::parse(text, nullptr, true, true));
    file->Build();
    found = file->Mistakes();
    if (mistakes) {
      auto empty = file->EmptyReferences();
      found.insert(found.end(), empty.begin(), empty.end());
    }
  } catch (const std::exception& error) {
    found.push_back({std::string(name), "", "", error.what()});
  }
  if (mistakes) {
    mistakes->insert(mistakes->end(), found.begin(), found.end());
  } else {
    for (const FileMistake& mistake : found) log::Error("{}", mistake.Text());
  }
  return file;
}

}  // namespace

// Null when the text cannot be parsed. Mistakes within the object's entry are reported, and the
// object is still returned with whatever could be applied.
std::unique_ptr<Object> ReadTemplate(std::string_view name, std::string_view text,
                                     std::vector<FileMistake>* mistakes) {
  auto file = BuildAtOnce(name, text, mistakes);
  return file ? file->TakeTemplate() : nullptr;
}

}  // namespace engine
