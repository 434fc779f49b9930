/*
 * Writes the outcome of an operation to the log, failures as errors.
 */
#include "backend/OperationLog.h"

#include "core/Engine.h"

namespace casmora {

void LogSuccess() {
  log::Info("Operation Success");
}

void LogFailure(const std::string& error) {
  log::Error("Operation failed: {}", error);
}

}  // namespace casmora
