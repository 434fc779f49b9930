#include "engine/crypto/Secret.h"

#include <malloc.h>
#include <sys/prctl.h>

#include <cstdlib>
#include <mutex>
#include <new>

void engine::WipesFreedMemory::Count(int change) {
  static std::mutex one;  // the first and the last may meet
  const std::lock_guard lock(one);
  alive_ += change;
  prctl(PR_SET_DUMPABLE, IsOn() ? 0 : 1);
}

// All of C++ gets its memory here, the standard library's strings too. Inlined, it would look to the compiler
// as if memory of malloc met a delete.
[[gnu::noinline]] void* operator new(size_t size) {
  void* memory = std::malloc(size > 0 ? size : 1);
  if (!memory) throw std::bad_alloc();
  return memory;
}

void* operator new(size_t size, const std::nothrow_t&) noexcept {
  return std::malloc(size > 0 ? size : 1);
}

void operator delete(void* memory) noexcept {
  if (memory && engine::WipesFreedMemory::IsOn()) OPENSSL_cleanse(memory, malloc_usable_size(memory));
  std::free(memory);
}

void operator delete(void* memory, size_t) noexcept {
  operator delete(memory);
}
