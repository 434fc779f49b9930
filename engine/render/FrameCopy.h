#pragma once
#include <cstddef>
#include <cstdint>

namespace engine {

// The pixels of a frame, for windows without a graphics card. Whoever reads a texture there waits for all
// that has been asked for, of the next frame too; a copy is written together with the last drawing and is
// there as soon as its own frame is done.
class FrameCopy {
 public:
  static bool IsPossible();

  FrameCopy(int width, int height);
  ~FrameCopy();
  FrameCopy(const FrameCopy&) = delete;
  FrameCopy& operator=(const FrameCopy&) = delete;

  void Take();                // of the frame that is bound, which may still be drawn then
  bool Wait(double seconds);  // whether it is there

  int Width() const { return width_; }
  int Height() const { return height_; }
  const uint32_t* Row(int fromTop) const {  // 0xAARRGGBB
    return pixels_ + static_cast<ptrdiff_t>(height_ - 1 - fromTop) * width_;
  }

 private:
  int width_, height_;
  unsigned buffer_ = 0;
  const uint32_t* pixels_ = nullptr;
  void* taken_ = nullptr;
};

}  // namespace engine
