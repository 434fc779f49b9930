#pragma once

namespace casmora {

// How a row of displays moves: with the finger, on after a flick, and always to a halt where one of them
// stands in front. The offset is 0 for the first one and falls towards later ones.
class CarouselMotion {
 public:
  CarouselMotion() = default;
  CarouselMotion(float spacing, int count) : spacing_(spacing), count_(count) {}

  void Drag(float way, float seconds);     // of the finger, in one frame
  void Release(float way, float seconds);  // of its whole gesture
  void GoTo(int index);
  void Stop();
  bool Step(float seconds);  // one frame; true when it has come to a halt

  float Offset() const { return offset_; }
  int Front() const;  // the number of the display in front
  bool CanMove(int direction) const;

 private:
  enum class Phase { Rest, Drag, Glide, Snap, GoTo };

  float Space(float share) const { return share * spacing_; }
  float NextSlot(int direction) const;
  float NearestSlot() const;
  void SnapTo(float slot, float speed);
  bool Halt(float slot);
  void Move(float way);

  float spacing_ = 1;
  int count_ = 0;
  Phase phase_ = Phase::Rest;
  int direction_ = 0;  // -1: later ones come
  float offset_ = 0, target_ = 0, speed_ = 0;
};

}  // namespace casmora
