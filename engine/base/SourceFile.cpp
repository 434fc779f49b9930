/*
 * Resolves project paths against the source folder fixed at build time.
 */
#include "engine/base/SourceFile.h"

namespace engine {

std::filesystem::path SourceFile(std::string_view path) {
  return std::filesystem::path(CASMORA_SOURCE_DIR) / path;
}

}  // namespace engine
