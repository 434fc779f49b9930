/*
 * A component for tests that notes each callback and action, with its object's name in front, in
 * one list shared by all witnesses. If a reaction is set, it then gets the witness and the call,
 * and may switch, destroy or throw.
 */
#pragma once
#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Event.h"

namespace engine {

using Calls = std::vector<std::string>;

// Writes down what is called on it, and can react to it.
class Witness : public Component {
 public:
  static inline Calls calls;
  static inline std::function<void(Witness&, std::string_view call)> react;  // the same for copies
  // Empties the list too, so the next check sees only later calls.
  static Calls Taken() { return std::exchange(calls, {}); }

  Ref<Object> friendObject;
  std::vector<Ref<Witness>> others;
  int number = 0;
  std::string text;
  Event<int> onKnock;

  void Knock(int value) { Note("knocked " + std::to_string(value)); }
  void Meet(Ref<Object> object, std::string how);

 protected:
  void OnCreate() override { Note("create"); }
  void OnEnable() override { Note("enable"); }
  void OnStart() override { Note("start"); }
  void OnUpdate() override { Note("update"); }
  void OnDisable() override { Note("disable"); }
  void OnDestroy() override { Note("destroy"); }

 private:
  void Note(const std::string& call);
};

}  // namespace engine
