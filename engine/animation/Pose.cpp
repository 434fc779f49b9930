/*
 * Ties the tracks of an animator state to live objects and writes their values at a given time.
 * The constructor finds each target and field once and keeps a closure for each track that found
 * something; Apply runs these in track order, so of two tracks that write the same number the
 * later wins. Closures for fields and activity refer to the curves inside the state, so the state
 * must outlive the pose. Objects and components are held as Ref and tested before each write.
 */
#include "engine/animation/Pose.h"

#include <algorithm>
#include <array>
#include <optional>
#include <set>

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"

namespace engine {
namespace {

using Parts = std::array<float, 4>;

// Which fields of the components stand behind a property, the first one that an object has.
struct Property {
  std::string_view name;
  std::vector<std::string_view> fields;
  int part = 0;
};

// The order counts, since FindProperty takes the first row that fits: "alpha" means a field of
// that name if there is one, else the fourth number of a color.
const Property properties[] = {
    {"at", {"anchoredPosition", "position"}},
    {"turn", {"rotation"}},
    {"size", {"sizeDelta", "size"}},
    {"alpha", {"alpha"}},
    {"alpha", {"color"}, 3},
    {"fill", {"fillAmount"}},
};

// A field of a component whatever its type, as up to four numbers.
struct Field {
  Ref<Component> component;
  const FieldInfo* info = nullptr;
  void* owner = nullptr;

  // Unused numbers stay zero. An empty result marks a type that can't be animated, and MoveField
  // then makes no mover.
  std::optional<Parts> Get() const {
    if (info->IsNumber()) return Parts{static_cast<float>(info->Number(owner))};
    if (auto v = info->Get<Vector2>(owner)) return Parts{v->x, v->y};
    if (auto v = info->Get<Vector3>(owner)) return Parts{v->x, v->y, v->z};
    if (auto v = info->Get<Color>(owner)) return Parts{v->r, v->g, v->b, v->a};
    if (auto v = info->Get<Quaternion>(owner)) {
      Vector3 angles = v->Euler();
      return Parts{angles.x, angles.y, angles.z};
    }
    return std::nullopt;
  }

  void Set(const Parts& p) const {
    if (info->IsNumber()) {
      info->SetNumber(owner, p[0]);
      return;
    }
    // The chain ends at the first Set that returns true, so the same numbers are offered as one
    // type after another.
    info->Set(owner, Vector2{p[0], p[1]}) || info->Set(owner, Vector3(p[0], p[1], p[2])) ||
        info->Set(owner, Color{p[0], p[1], p[2], p[3]}) ||
        info->Set(owner, Quaternion::FromEuler({p[0], p[1], p[2]}));
  }
};

// An empty type matches any living component. The owner pointer is taken for the type that
// declares the field, which may be a base of the component's own type.
std::optional<Field> FindField(const Object& object, std::string_view type, std::string_view name) {
  for (const auto& component : object.Components()) {
    const TypeInfo& own = TypeInfo::Of(*component);
    if (!component->IsAlive() || (!type.empty() && own.name != type)) continue;
    const TypeInfo* declaredBy = nullptr;
    if (const FieldInfo* info = own.FindField(name, &declaredBy)) {
      return Field{component.get(), info, declaredBy->ownerOf(*component)};
    }
  }
  return std::nullopt;
}

std::optional<Field> FindProperty(const Object& object, std::string_view name, int& part) {
  // "Type.field" bypasses the table and leaves the part as the track gave it.
  if (size_t dot = name.find('.'); dot != std::string_view::npos) {
    return FindField(object, name.substr(0, dot), name.substr(dot + 1));
  }
  for (const Property& property : properties) {
    if (property.name != name) continue;
    for (std::string_view field : property.fields) {
      if (auto found = FindField(object, "", field)) {
        // Added only on a hit: part 0 of "alpha" becomes part 3 when a color stands behind it.
        part += property.part;
        return found;
      }
    }
  }
  return FindField(object, "", name);
}

using Mover = std::function<void(float)>;

Mover MoveSprite(const ClipTrack& track, const Object& object) {
  auto field = FindField(object, "", "sprite");
  if (!field) return {};
  std::vector<std::pair<float, SpritePtr>> sprites;
  for (const auto& [time, name] : track.sprites) sprites.emplace_back(time, Assets::FindSprite(name));
  return [field = *field, sprites](float time) {
    if (!field.component) return;
    // Finds the first later picture and shows the one before it: with times 0, 0.5 and 1, time 0.7
    // shows the second. The times must rise; before the first one nothing is written.
    auto next =
        std::find_if(sprites.begin(), sprites.end(), [time](const auto& one) { return one.first > time; });
    if (next != sprites.begin()) field.info->Set(field.owner, std::prev(next)->second);
  };
}

Mover MoveField(const ClipTrack& track, const Object& object) {
  int part = track.part;
  auto field = FindProperty(object, track.property, part);
  // Having read the field once here, the closure can take the result of Get without asking again.
  if (!field || !field->Get()) return {};
  // One number turns about the view axis, or scales evenly.
  bool single = track.curves.size() == 1 && part == 0;
  if (single && track.property == "turn") part = 2;
  size_t repeats = single && track.property == "scale" ? 3 : 1;
  return [field = *field, &curves = track.curves, part, repeats](float time) {
    if (!field.component) return;
    // Starting from the present values keeps the parts that no curve moves.
    Parts parts = *field.Get();
    for (size_t i = 0; i < curves.size() * repeats; ++i) {
      size_t at = static_cast<size_t>(part) + i;
      // With one evenly scaling curve, i runs from 0 to 2 and the remainder is 0 each time, so x,
      // y and z get the same value.
      if (at < parts.size()) parts[at] = curves[i % curves.size()].At(time);
    }
    field.Set(parts);
  };
}

Mover MoveActive(const ClipTrack& track, Object& object) {
  return [object = Ref<Object>(&object), &curve = track.curves[0]](float time) {
    if (object) object->SetActive(curve.At(time) >= 0.5f);
  };
}

// A pose may be built again and again from the same state; each distinct text is logged once per
// run of the program.
void WarnOnce(std::string text) {
  static std::set<std::string> told;
  if (told.insert(text).second) log::Warning("{}", text);
}

}  // namespace

Pose::Pose(const AnimatorState& state, Object& root) {
  for (const ClipTrack& track : state.tracks) {
    Object* object = track.target.empty() ? &root : root.Child(track.target);
    Mover mover;
    if (object) {
      mover = track.property == "sprite"   ? MoveSprite(track, *object)
              : track.property == "active" ? MoveActive(track, *object)
                                           : MoveField(track, *object);
    }
    // An empty mover stands for a missing object as well as a missing field.
    if (mover) {
      movers_.push_back(std::move(mover));
    } else {
      WarnOnce(fmt::format("{}: {} finds no {} of {} to move", root.Path(), state.name, track.property,
                           track.target.empty() ? "itself" : track.target));
    }
  }
}

void Pose::Apply(float time) const {
  for (const auto& mover : movers_) mover(time);
}

}  // namespace engine
