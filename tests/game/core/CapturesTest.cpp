// GCC destroys twice what a lambda copies within co_await; see the word Task in docs/game.md.
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>
#include <sstream>

#include "engine/base/SourceFile.h"

namespace {

namespace fs = std::filesystem;

// Up to its semicolon, or the bracket around it.
std::string ExpressionAt(const std::string& code, size_t start) {
  // All three kinds of brackets share one depth. A semicolon counts only at depth 0, so those in a
  // lambda's body are passed over. A closing bracket at depth 0 belongs to the code around:
  // "f(co_await g(x));" gives "co_await g(x)".
  constexpr std::string_view kOpening = "([{", kClosing = ")]}";
  size_t end = start;
  for (int depth = 0; end < code.size() && (depth > 0 || code[end] != ';'); ++end) {
    if (kOpening.find(code[end]) != std::string_view::npos) ++depth;
    if (kClosing.find(code[end]) != std::string_view::npos && --depth < 0) break;
  }
  return code.substr(start, end - start);
}

TEST(Captures, WithinCoAwaitCopyNothing) {
  // A capture list, perhaps parameters and mutable, then the brace. [], [this] and lists that
  // begin with & pass; [=], [x] and [this, x] are caught.
  const std::regex copying(R"(\[(?!this\]|&)[^\]]+\]\s*(\([^()]*\)\s*)?(mutable\s*)?\{)");
  for (const char* folder : {"engine", "game"}) {
    for (const auto& file : fs::recursive_directory_iterator(engine::SourceFile(folder))) {
      if (file.path().extension() != ".cpp") continue;
      std::stringstream text;
      text << std::ifstream(file.path()).rdbuf();
      const std::string code = text.str();
      // Going on by one character also finds a co_await within another's arguments.
      for (size_t at = code.find("co_await"); at != std::string::npos; at = code.find("co_await", at + 1)) {
        const std::string awaited = ExpressionAt(code, at);
        EXPECT_FALSE(std::regex_search(awaited, copying)) << file.path() << ": " << awaited;
      }
    }
  }
}

}  // namespace
