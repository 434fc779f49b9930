#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "contentbuilder/Workshop.h"

namespace content {

struct BuildFolders {
  std::filesystem::path source;  // content/
  std::filesystem::path target;  // where the finished content goes
  std::filesystem::path design;  // what the designers' tools saved
};

struct BuildReport {
  std::vector<std::string> mistakes;  // in lists, documents and the backend's data; nothing is built then
  std::vector<std::string> missing;   // pictures, objects and sounds that the game will ask for in vain
  WorkReport work;
};

std::vector<std::string> CheckSources(const std::filesystem::path& source);  // the mistakes alone
BuildReport Build(const BuildFolders& folders);

}  // namespace content
