#pragma once
#include <filesystem>
#include <nlohmann/json.hpp>
#include <string>
#include <string_view>

namespace content {

using Json = nlohmann::ordered_json;

std::string ReadFile(const std::filesystem::path& file);  // throws when it can't be read
void WriteFile(const std::filesystem::path& file,
               std::string_view bytes);            // whole or not at all; makes its folder
Json ReadJson(const std::filesystem::path& file);  // throws with file, line and column

}  // namespace content
