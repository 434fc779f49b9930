/*
 * Checks sealing on two levels. The content encryption runs alone with a fixed key and start
 * value, so its output can be compared byte for byte, and whole tokens are sealed for a
 * certificate and opened with the private key of the same identity. On both levels the plain text
 * has to come back. A foreign key, an empty certificate or one changed bit has to end in
 * SealedToken::Error, not in a text.
 */
#include "engine/crypto/SealedToken.h"

#include <gtest/gtest.h>

#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"

namespace engine {
namespace {

// The example of RFC 7518, appendix B.1.
TEST(SealedToken, ContentMatchesTheStandard) {
  const std::string key = *FromHex("000102030405060708090a0b0c0d0e0f101112131415161718191a1b1c1d1e1f");
  const std::string start = *FromHex("1af38c2dc2b96ffdd86694092341bc04");
  const std::string header = "The second principle of Auguste Kerckhoffs";
  const std::string plain =
      "A cipher system must not be required to be secret, and it must be able to fall into the hands of the "
      "enemy without inconvenience";
  SealedToken::Content content = SealedToken::SealContent(plain, key, start, header);
  EXPECT_EQ(ToHex(content.ciphertext),
            "c80edfa32ddf39d5ef00c0b468834279a2e46a1b8049f792f76bfe54b903a9c9"
            "a94ac9b47ad2655c5f10f9aef71427e2fc6f9b3f399a221489f16362c7032336"
            "09d45ac69864e3321cf82935ac4096c86e133314c54019e8ca7980dfa4b9cf1b"
            "384c486f3a54c51078158ee5d79de59fbd34d848b3d69550a67646344427ade5"
            "4b8851ffb598f7f80074b9473c82e2db");
  EXPECT_EQ(ToHex(content.tag), "652c3fa36b0a7c5b3219fab3a30bc1c4");
  EXPECT_EQ(SealedToken::OpenContent(content, key, start, header), plain);
}

TEST(SealedToken, OnlyTheOwnerOpensItAndOnlyUnchanged) {
  const SealedToken::Identity owner = SealedToken::MakeIdentity("Owner"),
                              other = SealedToken::MakeIdentity("Other");
  const std::string token = SealedToken::Seal("a secret", {{"kid", "k1"}}, owner.certificate);
  EXPECT_EQ(SealedToken::Open(token, owner.privateKey), "a secret");
  // The same text, header and certificate give another token each time, so no test can compare a
  // whole token with a fixed string.
  EXPECT_NE(SealedToken::Seal("a secret", {{"kid", "k1"}}, owner.certificate), token);
  EXPECT_THROW(SealedToken::Open(token, other.privateKey), SealedToken::Error);
  EXPECT_THROW(SealedToken::Seal("a secret", {}, ""), SealedToken::Error);

  for (size_t part = 0; part < 5; ++part) {
    std::vector<std::string> parts = Split(token, ".");
    // The bit is flipped in the decoded bytes, not in the letters, so the part stays valid
    // base64url and the refusal has to come from Open's checks. This needs each of the five parts
    // to hold at least one byte.
    std::string bytes = *FromBase64Url(parts[part]);
    bytes[bytes.size() / 2] ^= 1;
    parts[part] = ToBase64Url(bytes);
    EXPECT_THROW(SealedToken::Open(fmt::format("{}", fmt::join(parts, ".")), owner.privateKey),
                 SealedToken::Error)
        << "part " << part;
  }
}

}  // namespace
}  // namespace engine
