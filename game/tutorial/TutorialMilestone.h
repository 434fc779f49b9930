#pragma once
#include <concepts>
#include <functional>
#include <limits>
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "tutorial/TutorialDialogueSystem.h"
#include "tutorial/TutorialUIScript.h"

namespace casmora {

// Something that a lesson points at or presses, looked up when its step comes: the end of an object's path,
// or a function that finds an object or component.
class LessonTarget {
 public:
  LessonTarget(const char* path);
  template <std::invocable Find>
  LessonTarget(Find find)
      : find_([find] {
          auto found = find();
          if constexpr (requires { found->Owner(); }) {
            return found ? found->Owner() : nullptr;
          } else {
            return static_cast<Object*>(found);
          }
        }) {}

  Object* Find() const { return find_(); }

 private:
  std::function<Object*()> find_;
};

// A lesson: a table of steps, each a list of what happens then. Something of it ends the step: the player's
// tap on words or on what a hand points at, a pause, or a condition. What a step has shown goes away with the
// next.
//
//   return {/* 0 */ {Say(Lisendra, HAPPY, "backToCity")},
//           /* 1 */ {PointAt("ViewButton")},
//           /* 2 */ {Press("ViewButton"), Freeze(2)},
//           /* 3 */ {[this] { ... }}};
class TutorialMilestone : public Component {
 public:
  using Act = std::function<void()>;
  using Step = std::vector<Act>;
  struct Script {
    Script(std::initializer_list<Step> steps, int first = 0) : steps(steps), first(first) {}
    std::vector<Step> steps;
    int first;  // number of the first step; what comes before 0 is a prologue
  };

  virtual void Init();
  virtual void IncreaseStep();
  virtual bool IsFinished() const { return currentStep == RequireStep; }

  static constexpr int kLast = std::numeric_limits<int>::max();
  int currentStep = -1;     // −1: it doesn't run
  int RequireStep = kLast;  // with this one it is over

 protected:
  using Character = TutorialDialogueSystem::Character;
  using Expression = TutorialDialogueSystem::Expression;
  using enum TutorialDialogueSystem::Character;
  using enum TutorialDialogueSystem::Expression;

  virtual Script Steps() = 0;
  virtual TutorialUIScript& Overlay() const = 0;

  // ---- What ends a step
  Act Say(Character who, Expression face, const char* key);
  Act SayTogether(Character who, Expression face, const char* key);  // both are there
  Act PointAt(LessonTarget target);
  Act Frame(LessonTarget target);  // in place of the hand
  Act Freeze(float seconds);       // nothing can be tapped meanwhile
  Act WaitUntil(std::function<bool()> condition);
  Act Next();

  // ---- What doesn't
  static Act Press(LessonTarget target);  // as if tapped
  Act Block();                            // nothing below the lesson can be tapped
  Act Hint(const char* key);

 private:
  Act Talk(Character who, Character shown, Expression face, const char* key);
  Act Point(LessonTarget target, bool withFrame);
  Task Pause(float seconds);
  Task Wait(std::function<bool()> condition);
  void GiveUp(const char* why);

  std::vector<Step> steps_;
  int first_ = 0;
};

}  // namespace casmora
