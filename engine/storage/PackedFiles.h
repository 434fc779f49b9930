#pragma once
#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Many files in one, by path and without regard to case: a content bundle, or the resources packed with the
// program.
class PackedFiles {
 public:
  // Both throw a std::runtime_error that says what is wrong.
  explicit PackedFiles(const std::filesystem::path& file);
  static PackedFiles FromBytes(std::string bytes);
  PackedFiles(const PackedFiles&) = delete;
  PackedFiles& operator=(const PackedFiles&) = delete;
  ~PackedFiles();

  static std::string Pack(const std::map<std::string, std::string>& files);  // gives the bytes

  std::vector<std::string> Files() const;  // in lower case, sorted
  std::optional<std::string> Read(std::string_view file) const;
  std::string WrittenPath(std::string_view file) const;  // in its own letter case

 private:
  struct Entry {
    std::string written;
    size_t offset, size;
  };
  PackedFiles(std::string bytes, size_t size);
  void ReadIndex();
  std::string ReadBytes(size_t offset, size_t size) const;

  int descriptor_ = -1;  // of its file
  std::string memory_;   // or else its bytes
  size_t size_ = 0;
  std::map<std::string, Entry, std::less<>> entries_;  // by lower case
};

}  // namespace engine
