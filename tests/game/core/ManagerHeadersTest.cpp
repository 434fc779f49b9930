// A manager gets new fields all the time. Its header is for those who belong to it: whoever only asks
// includes a small one without the class, so that a new field compiles few files.
#include <gtest/gtest.h>
#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <set>
#include <sstream>
#include <string>
#include <vector>

#include "engine/base/SourceFile.h"

namespace {

namespace fs = std::filesystem;

// Counts .cpp files that include the header directly or by way of others.
constexpr size_t kMostUsers = 30;

std::string TextOf(const fs::path& file) {
  std::stringstream text;
  // The extra line break lets patterns that begin with one match on the first line too.
  text << '\n' << std::ifstream(file).rdbuf();
  return text.str();
}

// Each source file with its text, named as it is included.
std::map<std::string, std::string> ReadSources() {
  std::map<std::string, std::string> sources;
  const fs::path root = engine::SourceFile("");
  for (const char* folder : {"game", "tests", "bench", "contentbuilder"}) {
    if (!fs::exists(root / folder)) continue;
    for (const auto& file : fs::recursive_directory_iterator(root / folder)) {
      // Files of the game lose the folder game/ from their names and the others keep theirs, as in
      // "start/ManagerScript.cpp" and "tests/game/...". Only so do the names equal what stands
      // between the quotes of an #include.
      const fs::path kind = file.path().extension(),
                     base = root / (folder == std::string("game") ? folder : "");
      if (kind == ".h" || kind == ".cpp") sources[fs::relative(file.path(), base)] = TextOf(file.path());
    }
  }
  return sources;
}

using Includers = std::map<std::string, std::vector<std::string>>;

// Turns the includes round: from a header to the files that name it. The quoted text is taken as
// written, so it leads on only if it equals a name from ReadSources.
Includers WhoIncludes(const std::map<std::string, std::string>& sources) {
  constexpr std::string_view kInclude = "\n#include \"";
  Includers includers;
  for (const auto& [name, text] : sources) {
    for (size_t at = text.find(kInclude); at != std::string::npos; at = text.find(kInclude, at + 1)) {
      const size_t from = at + kInclude.size();
      includers[text.substr(from, text.find('"', from) - from)].push_back(name);
    }
  }
  return includers;
}

// The .cpp files that a change of the header compiles anew.
size_t UsersOf(const std::string& header, const Includers& includers) {
  // Goes from the header to its includers and on to theirs. Whatever is in seen isn't opened
  // again, so a file counts once and circles come to an end. If a.h is included by b.h and c.cpp,
  // and b.h by c.cpp and d.cpp, a.h has two users.
  std::set<std::string> seen{header};
  std::vector<std::string> open{header};
  size_t users = 0;
  while (!open.empty()) {
    const std::string file = open.back();
    open.pop_back();
    if (file.ends_with(".cpp")) ++users;
    const auto more = includers.find(file);
    if (more == includers.end()) continue;
    for (const std::string& one : more->second)
      if (seen.insert(one).second) open.push_back(one);
  }
  return users;
}

// Those that the game makes at its start.
std::set<std::string> ReadManagerLists(const std::string& code) {
  std::set<std::string> names;
  // The list may run over several lines. "ManagerList<A, B>;" gives A and B.
  const std::regex list(R"(ManagerList<([\w\s,]+)>;)"), name(R"(\w+)");
  for (std::sregex_iterator one(code.begin(), code.end(), list), end; one != end; ++one) {
    const std::string all = (*one)[1];
    for (std::sregex_iterator each(all.begin(), all.end(), name); each != end; ++each)
      names.insert(each->str());
  }
  return names;
}

// All that are called so, and the services of scenes.
bool IsManager(const std::string& name, const std::string& bases, const std::string& body) {
  // Such an accessor is enough only for a class that has a base; the ending Manager or a Singleton
  // base is enough alone.
  const bool isService = body.find("static " + name + "* S()") != std::string::npos ||
                         body.find("static " + name + "* Instance()") != std::string::npos;
  return name.ends_with("Manager") || bases.find("Singleton<" + name + ">") != std::string::npos ||
         (!bases.empty() && isService);
}

TEST(ManagerHeaders, AreOnlyForThoseWhoBelongToTheManager) {
  const auto sources = ReadSources();
  const Includers includers = WhoIncludes(sources);
  // If this source isn't there under its name, at throws, and the test fails instead of going on
  // with an empty list.
  const std::set<std::string> listed = ReadManagerLists(sources.at("start/ManagerScript.cpp"));
  // Wants the class at the start of a line and its brace after it, which leaves out indented
  // classes and forward declarations. The second group holds the bases and is empty when there are
  // none.
  const std::regex declaration(R"(\n(?:class|struct) (\w+)(?: : ([^{;]*))? \{)");
  size_t managers = 0;
  for (const auto& [header, text] : sources) {
    if (!header.ends_with(".h") || header.starts_with("tests/")) continue;
    for (std::sregex_iterator one(text.begin(), text.end(), declaration), end; one != end; ++one) {
      const auto start = static_cast<size_t>(one->position());
      // Up to the first closing brace with semicolon at the start of a line, or to the end of the
      // text if there is none.
      const std::string body = text.substr(start, text.find("\n};", start) - start);
      if (!listed.contains((*one)[1]) && !IsManager((*one)[1], (*one)[2], body)) continue;
      ++managers;
      EXPECT_LE(UsersOf(header, includers), kMostUsers)
          << "files include " << header << " with " << (*one)[1];
    }
  }
  // Without this the test would pass as well if the pattern matched nothing any more.
  EXPECT_GT(managers, 50u);
}

}  // namespace
