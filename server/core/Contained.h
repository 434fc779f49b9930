#pragma once
#include <new>
#include <string_view>

#include "engine/base/Log.h"

namespace server {

// Like engine::Guarded, for the top of a thread and for what a library in C calls: nothing gets out, also
// when there is too little memory to say why. False when the work has failed.
template <typename Work>
bool Contained(std::string_view place, Work&& work) noexcept {
  try {
    work();
    return true;
  } catch (const std::exception& error) {
    try {
      engine::log::Error("{}: {}", place, error.what());
    } catch (const std::bad_alloc&) {
      // a line less
    }
    return false;
  }
}

}  // namespace server
