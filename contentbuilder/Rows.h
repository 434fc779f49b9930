// The lists as recipes are keyed by them: row by row, without what changes no picture, model or sound.
#pragma once
#include <filesystem>
#include <map>
#include <string>

namespace content {

// Text of each row by its name: "items/BDR_Bed", "styles/SCL01", "plans/House01". A recipe names the rows
// that it reads by how their names begin.
using Rows = std::map<std::string, std::string>;

Rows ReadRows(const std::filesystem::path& lists);

}  // namespace content
