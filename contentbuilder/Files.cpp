/*
 * Reads and writes whole files and parses JSON, and turns a failed read, write or parse into an
 * exception that names the file.
 */
#include "contentbuilder/Files.h"

#include <unistd.h>

#include <fstream>
#include <stdexcept>

namespace content {

namespace fs = std::filesystem;

std::string ReadFile(const fs::path& file) {
  // Opened at its end, the file tells its size. If it can't be opened, the size is 0 and the read
  // below fails and throws.
  std::ifstream in(file, std::ios::binary | std::ios::ate);
  std::string bytes(in ? static_cast<size_t>(in.tellg()) : 0, '\0');
  in.seekg(0);
  if (!in.read(bytes.data(), static_cast<std::streamsize>(bytes.size())))
    throw std::runtime_error("can't read " + file.string());
  return bytes;
}

void WriteFile(const fs::path& file, std::string_view bytes) {
  if (file.has_parent_path()) fs::create_directories(file.parent_path());
  // Builds that share a cache may write the same file at once.
  const fs::path fresh = file.string() + "." + std::to_string(getpid()) + ".new";
  std::ofstream out(fresh, std::ios::binary);
  out.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  // Closing writes out what is still buffered, so a full disk shows before the rename replaces the
  // old file.
  out.close();
  if (!out) throw std::runtime_error("can't write " + file.string());
  fs::rename(fresh, file);
}

Json ReadJson(const fs::path& file) {
  try {
    return Json::parse(ReadFile(file));
  } catch (const Json::exception& error) {
    throw std::runtime_error(file.string() + ": " + error.what());
  }
}

}  // namespace content
