// casmora-content: makes the game's content from its sources.
#include <fmt/format.h>

#include <chrono>
#include <cstdio>
#include <string_view>

#include "contentbuilder/Build.h"
#include "contentbuilder/Sheet.h"
#include "contentbuilder/art/pictures/ObjectSheet.h"
#include "engine/base/SourceFile.h"

namespace {

// Printed to the error stream when main recognises no command. Keep it in step with the word
// counts main tests, since nothing ties the two together.
constexpr std::string_view usage =
    R"(casmora-content build [FOLDER [DESIGN]]
                                    makes what changed; FOLDER is where the finished content goes, DESIGN has
                                    the documents of the designers' tools
casmora-content check               looks for mistakes in the sources
casmora-content sheet BUNDLE FILE [WORD]
                                    draws the pictures of a bundle onto one, to look at: all of them, or those
                                    with the word in their names; "things" are the models of our icons
casmora-content sheet FOLDER        draws materials, furniture, houses, rooms and cities into pictures there
)";

// The heading finishes the sentence begun by the count, as in "3 mistakes:". An empty list prints
// nothing, so callers need no check of their own. Of 25 lines the first 20 are shown, followed by
// "… and 5 more".
void Print(std::string_view heading, const std::vector<std::string>& lines) {
  constexpr size_t most = 20;
  if (lines.empty()) return;
  fmt::print("{} {}:\n", lines.size(), heading);
  for (size_t i = 0; i < std::min(lines.size(), most); ++i) fmt::print("  {}\n", lines[i]);
  if (lines.size() > most) fmt::print("  … and {} more\n", lines.size() - most);
}

int Build(const content::BuildFolders& folders) {
  // A steady clock, so that setting the system's time during a build cannot distort the seconds
  // shown.
  const auto start = std::chrono::steady_clock::now();
  const content::BuildReport report = content::Build(folders);
  const std::chrono::duration<double> time = std::chrono::steady_clock::now() - start;
  Print("mistakes, nothing was built", report.mistakes);
  Print("recipes failed", report.work.failures);
  Print("things are missing, all listed in missing.txt", report.missing);
  // Returns before the line that calls the content ready, since nothing was built.
  if (!report.mistakes.empty()) return 1;
  fmt::print("Content is ready: {} recipes made anew, {} kept, {:.1f} s\n", report.work.made,
             report.work.kept, time.count());
  // Failed recipes make the exit status 1 even though the summary is printed. Missing things are
  // only listed and leave the status at 0.
  return report.work.failures.empty() ? 0 : 1;
}

int Check(const std::filesystem::path& source) {
  const std::vector<std::string> mistakes = content::CheckSources(source);
  Print("mistakes", mistakes);
  return mistakes.empty() ? 0 : 1;
}

}  // namespace

// The exit status is 0 for success, 1 for mistakes, failed recipes or an exception, and 2 for a
// command line that fits no form.
int main(int count, char** arguments) {
  // Leaves out the program's own name, so words[0] is the command.
  const std::vector<std::string> words(arguments + 1, arguments + count);
  const std::filesystem::path source = engine::SourceFile("content"),
                              target = engine::SourceFile("build/content"), design = source / "design";
  try {
    // Each form is recognised by its exact number of words, so a known command with a word too
    // many ends at the usage text.
    if (words.size() == 1 && words[0] == "build") return Build({source, target, design});
    if (words.size() == 2 && words[0] == "build") return Build({source, words[1], design});
    if (words.size() == 3 && words[0] == "build") return Build({source, words[1], words[2]});
    if (words.size() == 1 && words[0] == "check") return Check(source);
    // The comma drops whatever the drawing call gives back and returns 0; only an exception makes
    // a sheet command fail.
    if ((words.size() == 3 || words.size() == 4) && words[0] == "sheet")
      return content::DrawSheet(target, words[1], words[2], words.size() == 4 ? words[3] : ""), 0;
    if (words.size() == 2 && words[0] == "sheet") return content::pictures::DrawObjectSheets(target, words[1]), 0;
  } catch (const std::exception& error) {
    fmt::print(stderr, "{}\n", error.what());
    return 1;
  }
  fmt::print(stderr, "{}", usage);
  return 2;
}
