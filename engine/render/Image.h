#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Pixels in memory: RGBA, 8 bits each, the upper row first.
struct Image {
  int width = 0, height = 0;
  std::vector<uint8_t> pixels;

  Image() = default;
  Image(int width, int height)
      : width(width), height(height), pixels(static_cast<size_t>(width) * height * 4) {}
  uint8_t* At(int x, int y) { return &pixels[(static_cast<size_t>(y) * width + x) * 4]; }
  const uint8_t* At(int x, int y) const { return &pixels[(static_cast<size_t>(y) * width + x) * 4]; }
};

// PNG or JPEG. Throws a std::runtime_error that says what is wrong with the data.
Image DecodeImage(std::string_view bytes);
std::string EncodePng(const Image& image);

}  // namespace engine
