#pragma once
#include <functional>
#include <string>
#include <vector>

#include "tutorial/Hosts.h"
#include "tutorial/LessonTarget.h"
#include "tutorial/TutorialUIScript.h"

namespace casmora {

// A lesson: a table of steps, each a list of what happens then. Something of it ends the step: the player's
// tap on words or on what a hand points at, a pause, or a condition. What a step has shown goes away with the
// next; with the last one the lesson is over.
//
//   return {/* 0 */ {Say(Lisendra, HAPPY, "backToCity")},
//           /* 1 */ {PointAt("ViewButton")},
//           /* 2 */ {Press("ViewButton"), Freeze(2)},
//           /* 3 */ {[this] { ... }}};
//
// Whatever the table says, nobody stays behind the pane: when for ten seconds nothing can be tapped, the
// lesson goes to its last step.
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
  virtual bool IsFinished() const { return RequireStep && currentStep == *RequireStep; }
  virtual TutorialUIScript& Overlay() const = 0;
  const std::string& MilestoneKeyString() const;  // it is remembered by its class

  int currentStep = -1;            // −1: it doesn't run
  std::optional<int> RequireStep;  // the last one; known once it runs

 protected:
  using Character = Hosts::Character;
  using Expression = Hosts::Expression;
  using Outfit = Hosts::Outfit;
  using Half = Hosts::Half;
  using enum Hosts::Character;
  using enum Hosts::Expression;

  // The key of a text, or a function that makes the sentence when its step comes.
  class Words {
   public:
    Words(const char* key);
    template <std::invocable Make>
    Words(Make make) : make_(std::move(make)) {}
    std::string Get() const { return make_(); }

   private:
    std::function<std::string()> make_;
  };

  virtual Script Steps() = 0;
  virtual void BringIntoView() {}  // for some seconds now the player hasn't seen what he should use
  void OnUpdate() override;

  // ---- What ends a step
  Act Say(Character who, Expression face, Words words, Half half = Half::Both);
  Act SayTogether(Character who, Expression face, Words words);  // both are there
  Act PointAt(LessonTarget target);
  Act Frame(LessonTarget target);  // the same, and all else is dark
  Act Freeze(float seconds);       // nothing can be tapped meanwhile
  Act Pass(float seconds);         // the player looks around
  Act WaitUntil(std::function<bool()> condition);
  Act Next();
  // For the end of something that the step begins. It counts only once, and only while the step lasts.
  std::function<void()> Then();
  void End();  // the last step comes now

  // ---- What doesn't
  static Act Press(LessonTarget target);  // as if tapped
  Act Block();                            // nothing below the lesson can be tapped
  Act LookAround();                       // the player may, although something is pointed at
  Act Hint(const char* key);
  Act Confetti();
  Act Wear(Outfit outfit);  // the hosts, for the rest of the lesson
  // What the player uses himself; something else ends the step.
  Act FrameOnly(LessonTarget target);
  Act HandOnly(LessonTarget target);
  Act HoldAt(LessonTarget target);  // a hand that stays down

 private:
  Act Talk(Character who, Character shown, Expression face, Words words, Half half = Half::Both);
  Act Point(LessonTarget target, TutorialUIScript::Sign sign, bool takesTap);
  Task GoOnAfter(float seconds);
  Task Wait(std::function<bool()> condition);
  void GiveUp();

  std::vector<Step> steps_;  // none: it doesn't run
  int first_ = 0;
  Outfit outfit_ = Outfit::Default;
  float stuck_ = 0;  // seconds
};

}  // namespace casmora
