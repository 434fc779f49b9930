/*
 * Wraps OpenSSL's digests, HMAC, random bytes and comparison behind strings of raw bytes. Sha1 and
 * Sha256 share Digest, and ContentHash shortens a Sha256 to a name in hex. Failures of the library
 * are thrown as std::bad_alloc.
 */
#include "engine/crypto/Hash.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <openssl/rand.h>

#include <new>

#include "engine/crypto/Encoding.h"

namespace engine {
namespace {

unsigned char* Bytes(std::string& text) {
  return reinterpret_cast<unsigned char*>(text.data());
}
const unsigned char* Bytes(std::string_view text) {
  return reinterpret_cast<const unsigned char*>(text.data());
}

std::string Digest(const EVP_MD* kind, std::string_view data) {
  // Room for the longest digest there is; `size` then tells how much of it was used.
  std::string hash(EVP_MAX_MD_SIZE, '\0');
  unsigned size = 0;
  if (!EVP_Digest(data.data(), data.size(), Bytes(hash), &size, kind, nullptr)) {
    throw std::bad_alloc();  // nothing else can go wrong
  }
  hash.resize(size);
  return hash;
}

}  // namespace

std::string Sha1(std::string_view data) {
  return Digest(EVP_sha1(), data);
}

std::string Sha256(std::string_view data) {
  return Digest(EVP_sha256(), data);
}

std::string HmacSha256(std::string_view key, std::string_view data) {
  std::string code(EVP_MAX_MD_SIZE, '\0');
  unsigned size = 0;
  if (!HMAC(EVP_sha256(), key.data(), static_cast<int>(key.size()), Bytes(data), data.size(), Bytes(code),
            &size)) {
    throw std::bad_alloc();
  }
  code.resize(size);
  return code;
}

std::string ContentHash(std::string_view data) {
  // Half of the 32 bytes, which makes the 32 hex digits.
  return ToHex(Sha256(data).substr(0, 16));
}

std::string RandomBytes(size_t count) {
  std::string bytes(count, '\0');
  // Throwing here keeps the buffer's zeros from being returned as if they were random.
  if (RAND_bytes(Bytes(bytes), static_cast<int>(count)) != 1) throw std::bad_alloc();
  return bytes;
}

bool SameSecret(std::string_view a, std::string_view b) {
  // Sizes are compared first because CRYPTO_memcmp reads the same number of bytes from both.
  return a.size() == b.size() && CRYPTO_memcmp(a.data(), b.data(), a.size()) == 0;
}

}  // namespace engine
