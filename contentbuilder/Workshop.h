// Carries out recipes on all cores and keeps their results, so that only what changed is made again.
#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/Rows.h"

namespace content {

struct WorkReport {
  int made = 0, kept = 0;
  std::vector<std::string> failures;  // "techtreeicons/pam01.png: no icon f:paintbrush"
};

// A hash of each source file in contentbuilder/, as the program was built from it.
using Code = std::map<std::string, std::string>;
Code ReadCode();

// Adds all results to what is made already. Those that no recipe has wanted for a week leave the cache.
WorkReport CarryOut(const Recipes& recipes, const Rows& rows, const Code& code, Made& made,
                    const std::filesystem::path& cache);

}  // namespace content
