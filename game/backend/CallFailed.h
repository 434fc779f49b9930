#pragma once
#include <string>

#include "core/Engine.h"
#include "core/GameConstants.h"

namespace casmora {

// What went wrong between the game and its server, for the interface to show.
struct CallFailure {
  enum class Panel {
    None,
    Error,       // play goes on
    Disconnect,  // nothing more is sent until the game restarts
  };

  GameConstants::ErrorCode code;
  std::string description;  // for the makers
  std::string errorType;    // "admin", "udid", "storage", "unreadable" or nothing
  Panel panel = Panel::Disconnect;
  std::string text;  // of an error
};

inline Event<const CallFailure&> callFailed;

}  // namespace casmora
