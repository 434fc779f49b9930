#pragma once
#include <filesystem>
#include <string_view>

namespace engine {

// A file or folder of the project that the program was built from: SourceFile("content/lists").
std::filesystem::path SourceFile(std::string_view path);

}  // namespace engine
