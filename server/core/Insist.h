#pragma once
#include <chrono>
#include <new>
#include <thread>

namespace server {

// For what nobody asks for again: tries for some seconds while there is too little memory.
template <typename Work>
void Insist(const Work& work) {
  constexpr int kMostTries = 100;
  for (int tries = 1; tries < kMostTries; ++tries) {
    try {
      return work();
    } catch (const std::bad_alloc&) {
      std::this_thread::sleep_for(std::chrono::milliseconds(50));
    }
  }
  work();
}

}  // namespace server
