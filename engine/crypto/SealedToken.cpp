/*
 * Makes and opens encrypted tokens in the compact form of JWE, with RSA-OAEP for the key and
 * A128CBC-HS256 for the content. Seal draws a fresh content key, encrypts and tags the payload
 * with it and wraps it for the owner of a certificate; Open goes the other way with the private
 * key. The five parts between the points are header, wrapped key, start vector, ciphertext and
 * tag. SealContent and OpenContent do the symmetric half alone, for callers that already have a
 * key. Each failed step throws Error through Need.
 */
#include "engine/crypto/SealedToken.h"

#include <openssl/evp.h>
#include <openssl/rsa.h>
#include <openssl/x509.h>

#include <memory>

#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "engine/crypto/Secret.h"

namespace engine::SealedToken {
namespace {

// The content key is two keys in one: its first half signs in Tag, its second half encrypts in
// Aes.
constexpr size_t kKeySize = 32, kHalfKey = 16, kStartSize = 16, kTagSize = 16;
constexpr long kTenYears = 10L * 365 * 24 * 60 * 60;

template <auto free>
struct Free {
  void operator()(auto* thing) const { free(thing); }
};
using PublicOrPrivateKey = std::unique_ptr<EVP_PKEY, Free<EVP_PKEY_free>>;
using KeyContext = std::unique_ptr<EVP_PKEY_CTX, Free<EVP_PKEY_CTX_free>>;
using CipherContext = std::unique_ptr<EVP_CIPHER_CTX, Free<EVP_CIPHER_CTX_free>>;
using Certificate = std::unique_ptr<X509, Free<X509_free>>;

unsigned char* Bytes(std::string& text) {
  return reinterpret_cast<unsigned char*>(text.data());
}
const unsigned char* Bytes(std::string_view text) {
  return reinterpret_cast<const unsigned char*>(text.data());
}

// The condition is worked out before the call, so the long chains passed in depend on && to stop
// at the first step that fails.
void Need(bool worked, const char* otherwise) {
  if (!worked) throw Error(otherwise);
}

std::string Aes(bool encrypt, std::string_view input, std::string_view key, std::string_view start) {
  CipherContext context(EVP_CIPHER_CTX_new());
  // Padding adds 1 to 16 bytes, a whole block when the input already fills its last one: 32 bytes
  // become 48.
  std::string output(input.size() + kStartSize, '\0');
  int size = 0, rest = 0;
  // When decrypting, the final step also checks the padding and fails if it is wrong.
  Need(context &&
           EVP_CipherInit_ex(context.get(), EVP_aes_128_cbc(), nullptr, Bytes(key), Bytes(start), encrypt) &&
           EVP_CipherUpdate(context.get(), Bytes(output), &size, Bytes(input),
                            static_cast<int>(input.size())) &&
           EVP_CipherFinal_ex(context.get(), Bytes(output) + size, &rest),
       "The content has no valid form");
  // Cuts off the unused room; after decrypting this removes the padding as well.
  output.resize(static_cast<size_t>(size + rest));
  return output;
}

std::string Tag(std::string_view ciphertext, std::string_view key, std::string_view start,
                std::string_view header) {
  std::string signedText = fmt::format("{}{}{}", header, start, ciphertext);
  // The header's length in bits closes the signed text as eight bytes, highest first: 50
  // characters are 400 bits, six zero bytes and then 01 90. It fixes where the header ends, so
  // characters can't move between it and the start vector unnoticed.
  const uint64_t headerBits = header.size() * 8;
  for (int shift = 56; shift >= 0; shift -= 8) signedText += static_cast<char>(headerBits >> shift);
  // The tag is the first half of the HMAC's 32 bytes.
  return HmacSha256(key.substr(0, kHalfKey), signedText).substr(0, kTagSize);
}

// `begin` sets the context up for encrypting or decrypting and must run first, because the padding
// settings apply to an operation already begun. SHA-1 in both places is what the name "RSA-OAEP"
// stands for in a JWE header; another digest would make tokens that other readers of this format
// can't open.
KeyContext WithPadding(EVP_PKEY* key, int (*begin)(EVP_PKEY_CTX*)) {
  KeyContext context(EVP_PKEY_CTX_new(key, nullptr));
  Need(context && begin(context.get()) > 0 &&
           EVP_PKEY_CTX_set_rsa_padding(context.get(), RSA_PKCS1_OAEP_PADDING) > 0 &&
           EVP_PKEY_CTX_set_rsa_oaep_md(context.get(), EVP_sha1()) > 0 &&
           EVP_PKEY_CTX_set_rsa_mgf1_md(context.get(), EVP_sha1()) > 0,
       "This is no RSA key");
  return context;
}

std::string WrapKey(std::string_view contentKey, std::string_view certificate) {
  // d2i_X509 moves the pointer it is given, hence a separate variable.
  const unsigned char* der = Bytes(certificate);
  Certificate owner(d2i_X509(nullptr, &der, static_cast<long>(certificate.size())));
  Need(owner != nullptr, "The certificate can't be read");
  // The certificate only lends its public key, so nothing here frees it.
  KeyContext context = WithPadding(X509_get0_pubkey(owner.get()), EVP_PKEY_encrypt_init);
  size_t size = 0;
  // Without an output buffer the call only reports the size needed; the second call encrypts.
  Need(EVP_PKEY_encrypt(context.get(), nullptr, &size, Bytes(contentKey), contentKey.size()) > 0,
       "The key can't be wrapped");
  std::string wrapped(size, '\0');
  Need(EVP_PKEY_encrypt(context.get(), Bytes(wrapped), &size, Bytes(contentKey), contentKey.size()) > 0,
       "The key can't be wrapped");
  wrapped.resize(size);
  return wrapped;
}

// A random key where the wrapped one is bad: the tag then refuses the token, and nobody learns from the
// answer which of the two was wrong.
std::string UnwrapKey(std::string_view wrapped, std::string_view privateKey) {
  const unsigned char* der = Bytes(privateKey);
  PublicOrPrivateKey key(d2i_AutoPrivateKey(nullptr, &der, static_cast<long>(privateKey.size())));
  Need(key != nullptr, "The private key can't be read");
  KeyContext context = WithPadding(key.get(), EVP_PKEY_decrypt_init);
  // Decrypting needs room for as many bytes as the RSA key has, 256 for 2048 bits, though the
  // content key is only 32.
  std::string contentKey(static_cast<size_t>(EVP_PKEY_get_size(key.get())), '\0');
  WipeAtEnd wipe(contentKey);
  size_t size = contentKey.size();
  // The result is kept instead of going through Need, which would throw and so tell a bad key
  // apart from a bad tag.
  const bool opened =
      EVP_PKEY_decrypt(context.get(), Bytes(contentKey), &size, Bytes(wrapped), wrapped.size()) > 0;
  return opened && size == kKeySize ? contentKey.substr(0, kKeySize) : RandomBytes(kKeySize);
}

std::string Decoded(std::string_view part) {
  if (auto bytes = FromBase64Url(part)) return *std::move(bytes);
  throw Error("Invalid token encoding");
}

// OpenSSL's writers are called twice, for the length and then for the bytes. The second call moves
// `out` forward, so `der` is returned and not the pointer.
template <typename Thing>
std::string ToDer(Thing* thing, int (*write)(const Thing*, unsigned char**)) {
  const int size = write(thing, nullptr);
  Need(size > 0, "No DER form");
  std::string der(static_cast<size_t>(size), '\0');
  unsigned char* out = Bytes(der);
  write(thing, &out);
  return der;
}

}  // namespace

Identity MakeIdentity(const std::string& name) {
  PublicOrPrivateKey key(EVP_RSA_gen(2048));
  Certificate certificate(X509_new());
  Need(key && certificate, "No new key");
  X509* x509 = certificate.get();
  X509_NAME* subject = X509_get_subject_name(x509);
  // The certificate signs itself: issuer and subject are the same name, and the key that signs is
  // the one it carries. Signing comes last because the signature covers all the fields set before
  // it.
  Need(X509_set_version(x509, X509_VERSION_3) && ASN1_INTEGER_set(X509_get_serialNumber(x509), 1) &&
           X509_gmtime_adj(X509_getm_notBefore(x509), 0) &&
           X509_gmtime_adj(X509_getm_notAfter(x509), kTenYears) &&
           X509_NAME_add_entry_by_txt(subject, "CN", MBSTRING_UTF8, Bytes(std::string_view(name)), -1, -1,
                                      0) &&
           X509_set_issuer_name(x509, subject) && X509_set_pubkey(x509, key.get()) &&
           X509_sign(x509, key.get(), EVP_sha256()),
       "No new certificate");
  // Both in DER: the certificate is what Seal takes, the private key what Open takes.
  return {ToDer<X509>(x509, i2d_X509), ToDer<EVP_PKEY>(key.get(), i2d_PrivateKey)};
}

std::string Seal(std::string_view payload, const JSONObject& header, std::string_view certificate) {
  JSONObject whole{{"alg", "RSA-OAEP"}, {"enc", "A128CBC-HS256"}};
  for (const auto& [name, value] : header.Members()) whole.Set(name, value);
  // The tag covers the encoded header, so this very text must also go into the token. Open
  // likewise passes the first part on undecoded, since writing the JSON again could give other
  // bytes.
  const std::string headerText = ToBase64Url(whole.ToText());
  std::string key = RandomBytes(kKeySize);
  WipeAtEnd wipe(key);
  const std::string start = RandomBytes(kStartSize);
  const Content content = SealContent(payload, key, start, headerText);
  return fmt::format("{}.{}.{}.{}.{}", headerText, ToBase64Url(WrapKey(key, certificate)), ToBase64Url(start),
                     ToBase64Url(content.ciphertext), ToBase64Url(content.tag));
}

std::string Open(std::string_view token, std::string_view privateKey) {
  const std::vector<std::string> parts = Split(token, ".");
  // Split keeps empty parts, so a token with an empty field still counts five.
  Need(parts.size() == 5, "A sealed token has five parts");
  auto header = JSONObject::TryParse(Decoded(parts[0]));
  // Exactly one pair of algorithms is accepted, so the token has no say in how it is opened.
  Need(header && header->Text("alg") == "RSA-OAEP" && header->Text("enc") == "A128CBC-HS256",
       "Invalid token header");
  std::string key = UnwrapKey(Decoded(parts[1]), privateKey);
  WipeAtEnd wipe(key);
  return OpenContent({Decoded(parts[3]), Decoded(parts[4])}, key, Decoded(parts[2]), parts[0]);
}

Content SealContent(std::string_view plain, std::string_view key, std::string_view start,
                    std::string_view header) {
  // The sizes are checked before anything else because Aes hands OpenSSL bare pointers, and it
  // reads 16 bytes from each.
  Need(key.size() == kKeySize && start.size() == kStartSize, "Wrong size of key or start vector");
  std::string ciphertext = Aes(true, plain, key.substr(kHalfKey), start);
  // The tag is made over the ciphertext, not the plain text, so that OpenContent can check it
  // without decrypting.
  std::string tag = Tag(ciphertext, key, start, header);
  return {std::move(ciphertext), std::move(tag)};
}

std::string OpenContent(const Content& content, std::string_view key, std::string_view start,
                        std::string_view header) {
  Need(key.size() == kKeySize && start.size() == kStartSize, "Wrong size of key or start vector");
  // This must come before Aes: a changed ciphertext is then refused here, and its padding is not
  // looked at, so the answer says nothing about the content.
  Need(SameSecret(Tag(content.ciphertext, key, start, header), content.tag), "The token was changed");
  return Aes(false, content.ciphertext, key.substr(kHalfKey), start);
}

}  // namespace engine::SealedToken
