/*
 * Shrinks longer texts with zstd and restores them. Pack leaves short texts alone, so Unpack looks
 * at the first bytes to tell packed from plain and returns plain ones unchanged.
 */
#include "engine/base/Packing.h"

#include <zstd.h>
#include <zstd_errors.h>

#include <new>
#include <stdexcept>

namespace engine {
namespace {

constexpr size_t kWorthIt = 2000;
constexpr size_t kLargest = 64 << 20;
constexpr int kLevel = 1;                               // harder work gains next to nothing
// The second byte can only continue a character in UTF-8, and "(" before it starts none, so valid
// UTF-8 can't begin like this.
constexpr std::string_view kMark = "\x28\xb5\x2f\xfd";  // with which all that is packed begins; no text does

bool IsForWantOfMemory(size_t result) {
  return ZSTD_getErrorCode(result) == ZSTD_error_memory_allocation;
}

}  // namespace

std::string Pack(std::string_view text) {
  if (text.size() < kWorthIt) return std::string(text);
  std::string packed(ZSTD_compressBound(text.size()), '\0');
  const size_t size = ZSTD_compress(packed.data(), packed.size(), text.data(), text.size(), kLevel);
  if (IsForWantOfMemory(size)) throw std::bad_alloc();
  if (ZSTD_isError(size)) throw std::runtime_error(ZSTD_getErrorName(size));
  packed.resize(size);
  return packed;
}

std::string Unpack(std::string_view packed) {
  if (!packed.starts_with(kMark)) return std::string(packed);
  const auto size = ZSTD_getFrameContentSize(packed.data(), packed.size());
  // zstd reports an unknown size or a bad header as values near the top of the unsigned range, so
  // this one test refuses them too, before any memory is reserved.
  if (size > kLargest) throw std::runtime_error("a packed text is damaged");
  std::string text(size, '\0');
  const size_t unpacked = ZSTD_decompress(text.data(), text.size(), packed.data(), packed.size());
  if (IsForWantOfMemory(unpacked)) throw std::bad_alloc();
  if (unpacked != size) throw std::runtime_error("a packed text is damaged");
  return text;
}

}  // namespace engine
