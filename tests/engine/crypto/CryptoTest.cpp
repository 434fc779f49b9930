/*
 * Checks hashes against known results, encodings in both directions, and the signing and opening
 * of web tokens.
 */
#include <gtest/gtest.h>

#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "engine/crypto/WebToken.h"

namespace engine {
namespace {

const std::string kKey = "0123456789ABCDEF";

TEST(Crypto, HashesMatchTheStandards) {
  EXPECT_EQ(ToHex(Sha1("abc")), "a9993e364706816aba3e25717850c26c9cd0d89d");
  EXPECT_EQ(ToHex(Sha256("abc")), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
  EXPECT_EQ(ToHex(HmacSha256("Jefe", "what do ya want for nothing?")),
            "5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843");
  // The content hash is the first half of the SHA-256 in hex.
  EXPECT_EQ(ContentHash("abc"), "ba7816bf8f01cfea414140de5dae2223");
}

TEST(Crypto, EncodingsGoBothWays) {
  // The length is given because the text holds a zero byte.
  const std::string bytes("\xfb\xff\0\x10", 4);
  EXPECT_EQ(ToBase64(bytes), "+/8AEA==");
  EXPECT_EQ(ToBase64Url(bytes), "-_8AEA");
  // Sizes 0 to 4 meet every remainder by three, and so each form of padding.
  for (size_t size = 0; size <= bytes.size(); ++size) {
    std::string part = bytes.substr(0, size);
    EXPECT_EQ(FromBase64(ToBase64(part)), part);
    EXPECT_EQ(FromBase64Url(ToBase64Url(part)), part);
    EXPECT_EQ(FromHex(ToHex(part)), part);
  }
  // The two literals join to one text with padding in its middle, which is refused.
  EXPECT_FALSE(
      FromBase64("AB=="
                 "C="));
  EXPECT_FALSE(FromBase64("A==="));
  // The plus sign belongs to the other alphabet.
  EXPECT_FALSE(FromBase64Url("AB+A"));
  EXPECT_FALSE(FromHex("0g"));
}

TEST(WebToken, SignsAsTheServerExpects) {
  EXPECT_EQ(WebToken::Sign(R"({"udid":"dev-1","serverType":"LOCAL"})", kKey),
            "eyJ0eXAiOiJqd3QiLCJhbGciOiJIUzI1NiJ9.eyJ1ZGlkIjoiZGV2LTEiLCJzZXJ2ZXJUeXBlIjoiTE9DQUwifQ."
            "QZSaNt03K3RjJLthQWLZ_b5oLWf8O3xK8uwTEdj5kzE");
  std::string answer =
      "eyJ0eXAiOiJqd3QiLCJhbGciOiJIUzI1NiJ9.eyJzdGF0dXMiOiJfU1VDQ0VTUyJ9."
      "onqHmOIFNy9AZiIvYR8N86OvRbbCfRBkkhwu2qmhBEM";
  EXPECT_EQ(WebToken::Open(answer, kKey, 0), R"({"status":"_SUCCESS"})");
  // An answer that comes as a quoted string opens as well.
  EXPECT_EQ(WebToken::Open('"' + answer + '"', kKey, 0), R"({"status":"_SUCCESS"})");
}

TEST(WebToken, RefusesWhatCannotBeTrusted) {
  const std::string good = WebToken::Sign(R"({"exp":100})", kKey);
  // exp is in seconds and the time in milliseconds, so the token holds until just before 100'000.
  EXPECT_NO_THROW(WebToken::Open(good, kKey, 99'000));
  EXPECT_THROW(WebToken::Open(good, kKey, 100'000), WebToken::Error);
  EXPECT_THROW(WebToken::Open(good, "another key", 0), WebToken::Error);
  EXPECT_THROW(WebToken::Open(good + ".x", kKey, 0), WebToken::Error);
  std::string changed = good;
  // One changed bit in the middle part no longer fits the signature.
  changed[changed.find('.') + 5] ^= 1;
  EXPECT_THROW(WebToken::Open(changed, kKey, 0), WebToken::Error);
  EXPECT_THROW(WebToken::Open("", kKey, 0), WebToken::Error);
}

}  // namespace
}  // namespace engine
