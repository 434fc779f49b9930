// Carries out recipes on all cores and keeps their results, so that only what changed is made again.
#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "contentbuilder/Recipe.h"

namespace content {

struct WorkReport {
  int made = 0, kept = 0;
  std::vector<std::string> failures;  // "techtreeicons/pam01.png: no icon f:paintbrush"
};

// Adds all results to what is made already. Results that no recipe wants any more leave the cache. Another
// basis, a text, makes everything anew.
WorkReport CarryOut(const Recipes& recipes, const std::string& basis, Made& made,
                    const std::filesystem::path& cache);

}  // namespace content
