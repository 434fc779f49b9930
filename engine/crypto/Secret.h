#pragma once
#include <openssl/crypto.h>

#include <atomic>
#include <string>

namespace engine {

// Overwrites a text in memory at the end of the scope, also when an exception ends it. Reserve the text's
// whole length before writing to it: a text that grows leaves its old bytes behind.
class WipeAtEnd {
 public:
  explicit WipeAtEnd(std::string& text) : text_(text) {}
  ~WipeAtEnd() { OPENSSL_cleanse(text_.data(), text_.size()); }
  WipeAtEnd(const WipeAtEnd&) = delete;
  WipeAtEnd& operator=(const WipeAtEnd&) = delete;

 private:
  std::string& text_;
};

// While one lives, all memory that anybody gives back is overwritten. For secrets that pass through hands
// which copy them: fields that players write in, texts on the screen, readers of JSON. A crash meanwhile
// leaves no picture of the memory behind.
class WipesFreedMemory {
 public:
  WipesFreedMemory() { Count(1); }
  ~WipesFreedMemory() { Count(-1); }
  WipesFreedMemory(const WipesFreedMemory&) = delete;
  WipesFreedMemory& operator=(const WipesFreedMemory&) = delete;

  static bool IsOn() { return alive_.load(std::memory_order_relaxed) > 0; }

 private:
  static void Count(int change);

  static inline std::atomic<int> alive_ = 0;
};

}  // namespace engine
