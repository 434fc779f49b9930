// Finished houses on which players vote while there are few of their own.
#pragma once
#include <filesystem>

#include "contentbuilder/Lists.h"

namespace content {

// From lists/showcases.json a record for each house, as players submit theirs. The backend serves them.
void WriteShowcases(const Lists& lists, const std::filesystem::path& source,
                    const std::filesystem::path& target);

}  // namespace content
