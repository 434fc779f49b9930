/*
 * Signs a text with RSA over SHA-256: reads the DER key, hands the text to OpenSSL and returns the
 * raw signature, throwing when a step fails.
 */
#include "engine/crypto/Signature.h"

#include <openssl/evp.h>
#include <openssl/x509.h>

#include <memory>
#include <stdexcept>

namespace engine {

std::string SignWithRsa(std::string_view text, std::string_view privateKey) {
  auto bytes = [](std::string_view data) { return reinterpret_cast<const unsigned char*>(data.data()); };
  // d2i_AutoPrivateKey moves this pointer past what it has read, so it gets one of its own.
  const unsigned char* der = bytes(privateKey);
  const std::unique_ptr<EVP_PKEY, void (*)(EVP_PKEY*)> key(
      d2i_AutoPrivateKey(nullptr, &der, static_cast<long>(privateKey.size())), EVP_PKEY_free);
  if (!key || !EVP_PKEY_is_a(key.get(), "RSA")) throw std::runtime_error("The key is no private RSA key");
  const std::unique_ptr<EVP_MD_CTX, void (*)(EVP_MD_CTX*)> context(EVP_MD_CTX_new(), EVP_MD_CTX_free);
  std::string signature(static_cast<size_t>(EVP_PKEY_get_size(key.get())), '\0');
  // Goes in as the room there is and comes back as the length used, which resize then applies.
  size_t size = signature.size();
  if (!context || EVP_DigestSignInit(context.get(), nullptr, EVP_sha256(), nullptr, key.get()) != 1 ||
      EVP_DigestSign(context.get(), reinterpret_cast<unsigned char*>(signature.data()), &size, bytes(text),
                     text.size()) != 1)
    throw std::runtime_error("The text can't be signed");
  signature.resize(size);
  return signature;
}

}  // namespace engine
