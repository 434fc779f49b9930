// Plays at random, like somebody who is impatient, uses both thumbs and doesn't read: for tours that look for
// what no tester would think of. The same seed plays the same.
#pragma once
#include <deque>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/base/Math.h"
#include "engine/base/Random.h"

namespace engine {

class Object;

class ClumsyPlayer {
 public:
  explicit ClumsyPlayer(uint64_t seed) : random_(seed) {}

  void Act();       // does something, and waits a little
  void GoAway();    // for a minute or two
  void TurnBack();  // one step towards where he came from

  // What his fingers lay on when they last came down.
  struct Press {
    std::string control;            // its path; empty when he hit none
    double seenFor = 0;             // seconds that it had been on the screen
    std::vector<std::string> read;  // all that stood on the screen
  };
  const std::vector<Press>& Presses() const { return presses_; }
  std::function<void()> beforeNext;  // before he presses something else: the time to see what came of it
  std::string Diary() const;         // the last things that he did

 private:
  struct Habit;
  static const std::vector<Habit>& Habits();

  void Tap();
  void TapTwice();
  void UseBothThumbs();
  void Drag();
  void Pinch();
  void PressBack();
  void Type();

  Vector2 ChoosePlace();  // mostly one of the controls that he sees
  void Forget();
  void Remember(Vector2 pixel);
  void Note(std::string what);
  void Play(float seconds, float frame);
  void Look();

  Random random_;
  std::map<int, double> seenSince_;  // controls on the screen, by object
  double lookedAt_ = -1;
  std::vector<Press> presses_;
  std::deque<std::string> diary_;
};

}  // namespace engine
