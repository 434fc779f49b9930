/*
 * Turns a JSON description into a controller with its states, tracks, events and conditions.
 * Reader goes through the file and runs each piece inside Attempt, so a faulty piece becomes a
 * mistake with its place while the rest is still read. States come first, because the default, the
 * conditions and each state's follow-up refer to them by name. Within a state the members are read
 * before its length, which may depend on them. The mistakes go to the caller's list or to the log.
 */
#include "engine/animation/AnimatorController.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/base/Log.h"
#include "engine/base/Numbers.h"

namespace engine {
namespace {

// "at.y" moves only the second part of "at".
int TakePart(std::string& property) {
  size_t dot = property.rfind('.');
  // Exactly one letter must follow the last dot; otherwise the property stays whole and the part
  // is 0. "at.y" becomes "at" with part 1, and "color.b" becomes "color" with part 2.
  if (dot == std::string::npos || dot + 2 != property.size()) return 0;
  for (std::string_view letters : {"xyzw", "rgba"}) {
    if (size_t part = letters.find(property.back()); part != std::string_view::npos) {
      property.resize(dot);
      return static_cast<int>(part);
    }
  }
  return 0;
}

// The kind of JSON value decides the number of parts: one for a truth value or a number, four for
// a colour written as a string, and one to four for a list.
std::vector<float> ReadParts(const Json& value) {
  if (value.is_boolean()) return {value.get<bool>() ? 1.f : 0.f};
  if (value.is_number()) return {value.get<float>()};
  if (value.is_string()) {
    Color color = FieldKind<Color>::Read(value, {nullptr});
    return {color.r, color.g, color.b, color.a};
  }
  auto parts = FieldKind<std::vector<float>>::Read(value, {nullptr});
  if (parts.empty() || parts.size() > 4) throw std::invalid_argument("a value has one to four numbers");
  return parts;
}

// The value points into the JSON of the track, which must outlive the key.
struct Key {
  float time;
  const Json* value;
  Easing easing;
};

// [target, property, from, to, seconds, easing, start], the last two optional, or
// [target, property, [[time, value, easing], ...]].
std::vector<Key> ReadKeys(const Json& track) {
  auto easing = [](const Json& list, size_t at) {
    return at < list.size() ? FieldKind<Easing>::Read(list[at], {nullptr}) : Easing::Linear;
  };
  // Three entries mean the long form with a list of keys, since the short form has at least five.
  if (track.size() == 3) {
    std::vector<Key> keys;
    for (const Json& key : track[2]) keys.push_back({key.at(0).get<float>(), &key.at(1), easing(key, 2)});
    if (keys.empty()) throw std::invalid_argument("a track without keys");
    return keys;
  }
  if (track.size() < 5 || track.size() > 7) throw std::invalid_argument("a track has five to seven entries");
  // The start comes after the easing, so giving one requires giving both. With 2 seconds and a
  // start of 0.5, the keys lie at 0.5 and 2.5.
  float start = track.size() > 6 ? track[6].get<float>() : 0;
  // The easing goes with the second key, at the end of the movement; the first key has none to
  // read and is linear.
  return {{start, &track[2], Easing::Linear}, {start + track[4].get<float>(), &track[3], easing(track, 5)}};
}

ClipTrack ReadTrack(const Json& json) {
  ClipTrack track{.target = json.at(0), .property = json.at(1)};
  track.part = TakePart(track.property);
  std::vector<Key> keys = ReadKeys(json);
  // Sprites are names and cannot be blended, so they are kept as times with names instead of
  // curves.
  if (track.property == "sprite") {
    for (const Key& key : keys) track.sprites.emplace_back(key.time, key.value->get<std::string>());
    return track;
  }
  // The first key fixes the number of curves, one for each part, and every later key must have as
  // many. Three keys with two numbers each give two curves of three keys.
  std::vector<std::vector<CurveKey>> curves(ReadParts(*keys[0].value).size());
  for (const Key& key : keys) {
    std::vector<float> parts = ReadParts(*key.value);
    if (parts.size() != curves.size()) throw std::invalid_argument("values of different kinds");
    for (size_t i = 0; i < parts.size(); ++i) curves[i].push_back({key.time, parts[i], key.easing});
  }
  for (auto& curve : curves) track.curves.emplace_back(std::move(curve));
  return track;
}

ClipEvent ReadEvent(const Json& json) {
  ClipEvent event{.time = json.at(0), .action = json.at(1)};
  // Whatever follows the time and the action is an argument. Numbers are passed on as double, and
  // what is neither a truth value nor a number must be a string, or the event is refused.
  for (size_t i = 2; i < json.size(); ++i) {
    const Json& value = json[i];
    event.arguments.push_back(value.is_boolean()  ? Argument(value.get<bool>())
                              : value.is_number() ? Argument(value.get<double>())
                                                  : Argument(value.get<std::string>()));
  }
  return event;
}

// The latest end among curves, sprites and events: a curve up to 0.5 s and an event at 0.8 s give
// 0.8. It takes the last event as the latest, so the events must be sorted before the call.
float EndOf(const AnimatorState& state) {
  float end = 0;
  for (const ClipTrack& track : state.tracks) {
    for (const Curve& curve : track.curves) end = std::max(end, curve.Duration());
    if (!track.sprites.empty()) end = std::max(end, track.sprites.back().first);
  }
  if (!state.events.empty()) end = std::max(end, state.events.back().time);
  // Never 0, because Animator divides by the length. A state with nothing timed lasts 1 s.
  return end > 0 ? end : 1;
}

// "name" is true, "!name" is false, "name=3" is that number.
AnimatorCondition ReadCondition(std::string text, std::string state) {
  if (text.starts_with('!')) return {text.substr(1), 0, std::move(state)};
  size_t equals = text.find('=');
  if (equals == std::string::npos) return {std::move(text), 1, std::move(state)};
  // "gear=3" gives the name "gear" and the value 3; text after the sign that is not a whole number
  // is refused.
  auto value = ParseNumber<int>(std::string_view(text).substr(equals + 1));
  if (!value) throw std::invalid_argument("a whole number expected after =");
  return {text.substr(0, equals), *value, std::move(state)};
}

// Fills a controller that it only refers to, as it does the list of mistakes, so both must outlive
// it.
class Reader {
 public:
  Reader(AnimatorController& controller, std::vector<std::string>& mistakes)
      : controller_(controller), mistakes_(mistakes) {}

  void Read(const Json& file) {
    Attempt("states", [&] {
      for (const auto& [name, state] : file.at("states").items()) ReadState(name, state);
    });
    // Without a readable state a bare "Idle" is put in, so that the default index has something to
    // point at.
    if (controller_.states.empty()) controller_.states.emplace_back().name = "Idle";
    if (auto first = file.find("default"); first != file.end()) {
      // If the name is unknown, IndexOf throws before the assignment and the default stays as it
      // was.
      Attempt("default", [&] { controller_.defaultState = IndexOf(first->get<std::string>()); });
    }
    if (auto when = file.find("when"); when != file.end()) {
      for (const auto& [condition, state] : when->items()) {
        Attempt(condition, [&, &condition = condition, &state = state] {
          // Called only for its exception: a condition for an unknown state is reported and never
          // added.
          IndexOf(state.get<std::string>());
          controller_.conditions.push_back(ReadCondition(condition, state));
        });
      }
    }
    for (AnimatorState& state : controller_.states) {
      // Checked once all states are read, since a state may name one that comes after it. An
      // unknown name is reported but left in place; Animator then finds no such state and stays
      // where it is.
      if (!state.next.empty()) Attempt(state.name, [&] { IndexOf(state.next); });
    }
  }

 private:
  void ReadState(const std::string& name, const Json& json) {
    AnimatorState state;
    state.name = name;
    for (const auto& [member, value] : json.items()) {
      // Each member has its own attempt, so a faulty one is reported while the others and the
      // state itself are kept.
      Attempt(name + ", " + member,
              [&, &member = member, &value = value] { ReadMember(state, member, value); });
    }
    // Files may list events in any order. Equal times keep the order of the file, and EndOf relies
    // on the last event being the latest.
    std::stable_sort(state.events.begin(), state.events.end(),
                     [](const ClipEvent& a, const ClipEvent& b) { return a.time < b.time; });
    // Given seconds win over the computed end, whether longer or shorter. This has to wait until
    // all members are read, as EndOf looks at the tracks and events.
    state.length = json.is_object() && json.contains("seconds") ? json["seconds"].get<float>() : EndOf(state);
    controller_.states.push_back(std::move(state));
  }

  void ReadMember(AnimatorState& state, const std::string& member, const Json& value) {
    if (member == "next") {
      state.next = value;
    } else if (member == "loop") {
      state.loop = value;
    } else if (member == "tracks") {
      for (const Json& track : value) {
        // A faulty track is left out by itself, and its JSON in the message shows which one it
        // was.
        Attempt(state.name + ", " + track.dump(), [&] { state.tracks.push_back(ReadTrack(track)); });
      }
    } else if (member == "events") {
      for (const Json& event : value) {
        Attempt(state.name + ", " + event.dump(), [&] { state.events.push_back(ReadEvent(event)); });
      }
    } else if (member != "seconds") {
      throw std::invalid_argument("no such member");
    }
  }

  size_t IndexOf(const std::string& state) const {
    const AnimatorState* found = controller_.Find(state);
    if (!found) throw std::invalid_argument("no state " + state);
    // Find returns a pointer into the states vector, so its distance from the start is the index.
    return static_cast<size_t>(found - controller_.states.data());
  }

  // Ends an exception here and turns it into a line with the controller, the place and the reason,
  // so that reading goes on with the next piece.
  template <typename Call>
  void Attempt(const std::string& place, const Call& call) {
    try {
      call();
    } catch (const std::exception& error) {
      mistakes_.push_back(fmt::format("{}: {}: {}", controller_.name, place, error.what()));
    }
  }

  AnimatorController& controller_;
  std::vector<std::string>& mistakes_;
};

}  // namespace

// Gives back a controller even when there are mistakes, holding what could be read.
std::shared_ptr<const AnimatorController> AnimatorController::Read(const std::string& name, const Json& file,
                                                                   std::vector<std::string>* mistakes) {
  auto controller = std::make_shared<AnimatorController>();
  controller->name = name;
  std::vector<std::string> found;
  // With a list from the caller, found stays empty and nothing is logged; the caller then has to
  // report the mistakes.
  Reader(*controller, mistakes ? *mistakes : found).Read(file);
  for (const std::string& mistake : found) log::Error("{}", mistake);
  return controller;
}

// Compares names one by one and gives null when none fits. The pointer leads into the states
// vector, so it is valid only as long as the controller lives and its states stay unchanged.
const AnimatorState* AnimatorController::Find(std::string_view state) const {
  auto found = std::find_if(states.begin(), states.end(), [&](const auto& one) { return one.name == state; });
  return found == states.end() ? nullptr : &*found;
}

}  // namespace engine
