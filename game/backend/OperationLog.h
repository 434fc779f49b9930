#pragma once
#include <string>

namespace casmora {

// What becomes of an operation that nobody waits for.
void LogSuccess();
void LogFailure(const std::string& error);

}  // namespace casmora
