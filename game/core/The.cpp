/*
 * Throws a logic_error that names the function which found no manager.
 */
#include "core/The.h"

#include <stdexcept>
#include <string>

namespace casmora {

void running::ReportMissing(std::string_view function) {
  throw std::logic_error("No game runs: " + std::string(function));
}

}  // namespace casmora
