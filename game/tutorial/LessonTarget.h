#pragma once
#include <concepts>
#include <functional>
#include <optional>

#include "core/Engine.h"

namespace casmora {

// Something that a lesson points at or presses, looked up when its step comes: the end of an object's path,
// or a function that finds an object or component.
class LessonTarget {
 public:
  LessonTarget(const char* path);
  template <std::invocable Find>
  LessonTarget(Find find) : find_([find] { return ObjectOf(find()); }) {}

  Object* Find() const { return find_(); }
  // Where the player sees it. Nothing while it isn't there, or lies beyond the screen; then it is
  // looked up again, since lists make their rows anew.
  struct Spot {
    Rect pixels;           // to tap
    Rect outline;          // of what is seen, which may be slimmer than a finger
    bool isRound = false;  // to be marked with a ring: round buttons, and what stands in the world
    bool glows = false;    // and needs no mark
    bool hasName = false;  // across its lower rim, where a ring stays open
  };
  std::optional<Spot> Place();

 private:
  static Object* ObjectOf(Object* object) { return object; }
  static Object* ObjectOf(const Component* component) { return component ? component->Owner() : nullptr; }
  template <typename T>
  static Object* ObjectOf(const Ref<T>& found) {
    return ObjectOf(found.Get());
  }

  std::function<Object*()> find_;
  Ref<Object> object_;
};

}  // namespace casmora
