#pragma once
#include <string>

#include "core/Engine.h"

namespace casmora {

enum class AfterChange { Nothing, GotoTown };  // where houses have changed, the town has to be built anew

// Has the server change the player's account, and goes on with what it answers. Tells what the panel shows.
std::string CallDebugFunction(const std::string& function, const JSONObject& with, AfterChange after);

}  // namespace casmora
