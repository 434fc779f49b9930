/*
 * Tests a design in two child processes: the first builds the content from the data folder, the
 * second plays a tour with the result. A failed build ends it, and its output is returned.
 */
#include "tools/TourDesign.h"

#include <filesystem>

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "engine/base/SourceFile.h"
#include "engine/platform/Process.h"
#include "engine/storage/Files.h"

namespace casmora {
namespace {

// Empty for exit code 0, otherwise the command line followed by what it printed.
std::string Run(const std::vector<std::string>& command) {
  std::string output;
  return Process(command).WaitForEnd(output) == 0 ? "" : Join(command, " ") + "\n" + output;
}

}  // namespace

std::string PlayDesign(const std::string& tour) {
  const Files::Path programs = std::filesystem::read_symlink("/proc/self/exe").parent_path(),
                    content = Files::DataFolder() / "content";
  Files::CreateFolder(content);
  if (!std::filesystem::exists(content / "cache"))  // else everything would be made anew
    std::filesystem::create_directory_symlink(GameConstants::ContentFolder() / "cache", content / "cache");
  const std::string failure = Run({programs / "casmora-content", "build", content, Files::DataFolder()});
  if (!failure.empty()) return failure;
  // env sets the variable for the child alone, so this process keeps its own content folder.
  return Run({"/usr/bin/env", "CASMORA_CONTENT=" + content.string(), programs / "casmora", "--tour",
              SourceFile(tour), "--out", Files::DataFolder() / "played"});
}

}  // namespace casmora
