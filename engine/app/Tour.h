// Plays a script against the real game, as a player would: docs/tours.md lists the steps.
#pragma once
#include <functional>
#include <map>
#include <nlohmann/json.hpp>
#include <optional>
#include <string>

#include "engine/app/ClumsyPlayer.h"
#include "engine/base/Math.h"
#include "engine/scene/Describe.h"

namespace engine {

class Tour {
 public:
  // UTC of the first frame of tours and tests: a Wednesday at seven, hours before the game's day rolls over.
  static constexpr int64_t kBegin = 1'797'404'400'000;

  // Throws when the file is no tour. Without a folder it takes no pictures.
  Tour(const std::string& file, std::string pictureFolder);

  const std::string& Player() const { return player_; }
  const std::string& Language() const { return language_; }  // of the device
  const std::string& Scene() const { return scene_; }        // to begin with; empty: as players do

  // True when every step held. A failed one is printed with its reason and the visible texts, and drawn.
  bool Run();
  std::string Try(const Json& step);  // one step: why it failed, or nothing

  // What "call" does: an operation of the game with its members; it reports through the function when it is
  // done.
  using Done = std::function<void(const std::string& error)>;
  std::function<void(const std::string& operation, const Json& members, Done done)> onCall;
  // What "lesson" does: asked in each frame, it taps what the lesson wants from the player, and tells what is
  // still missing to its end, or to one of its steps. After each tap a clumsy player does something of his
  // own.
  std::function<std::string(const std::string& lesson, std::optional<int> step, ClumsyPlayer* clumsy)>
      onLesson;
  bool HasLessons() const { return hasLessons_; }  // they come up as for players
  // What "career" does: somebody who thinks plays on. Tells what stopped him, or nothing.
  std::function<std::string(const Json& step)> onCareer;
  // What a step of another "player" does: he is told it, and reports like "call".
  std::function<void(const std::string& player, const Json& step, Done done)> onOther;
  const std::map<std::string, std::string>& Company() const {
    return company_;
  }  // the others, and who they are
  // What "play" asks after all that the clumsy player does: what the game may not have done to him. And
  // whether he has found back to where he can begin anything.
  std::function<std::string(const ClumsyPlayer& player)> onPlay;
  std::function<bool()> isHome;
  uint64_t Seed() const { return seed_; }  // of all luck

 private:
  struct StepKind;
  static const std::vector<StepKind>& Kinds();

  void Do(const Json& step);
  void Wait(const Json& step);
  void Gone(const Json& step);
  void Tap(const Json& step);
  void Drag(const Json& step);
  void Pinch(const Json& step);
  void Type(const Json& step);
  void Press(const Json& step);
  void Check(const Json& step);
  void Pass(const Json& step);
  void Call(const Json& step);
  void Lesson(const Json& step);
  void Picture(const Json& step);
  void Other(const Json& step);
  void Play(const Json& step);
  void Career(const Json& step);

  void Frames(float seconds);
  // Plays on until it holds; throws with the reason when it does not within the time.
  void Until(float seconds, const std::function<std::string()>& whatIsMissing);
  void SavePicture(const std::string& name);

  Json steps_;
  bool hasLessons_ = false;
  std::map<std::string, std::string> company_;
  uint64_t seed_ = 1;
  std::string player_ = "new", language_ = "English", scene_;
  std::string pictureFolder_;
};

// Where to find things on the screen: by the end of an object's path, by "text:" and a part of a visible
// label, or as a point of the screen or the scene.
struct Target {
  Object* object = nullptr;
  Vector2 pixel;

  static Target Find(const Json& description);  // throws with the reason
  std::string WhyNotTappable() const;           // empty when a tap would reach it
};

std::vector<std::string> VisibleTexts();
std::vector<Target> VisibleControls();

}  // namespace engine
