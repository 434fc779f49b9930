#pragma once
#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/assets/Assets.h"

namespace engine {

// Many files in one: a content bundle, or the resources packed with the program.
class Archive final : public AssetSet {
 public:
  // Both throw a std::runtime_error that says what is wrong.
  explicit Archive(const std::filesystem::path& file);
  static std::shared_ptr<Archive> FromBytes(std::string bytes);
  ~Archive() override;

  // The bytes of an archive with these files, by path.
  static std::string Pack(const std::map<std::string, std::string>& files);

  std::vector<std::string> Files() const override;
  std::optional<std::string> Read(std::string_view file) const override;
  std::string WrittenPath(std::string_view file) const override;

 private:
  struct Entry {
    std::string written;  // its path in its own letter case
    size_t offset, size;
  };
  Archive() = default;
  void ReadIndex();
  std::string ReadBytes(size_t offset, size_t size) const;

  int descriptor_ = -1;  // of its file
  std::string memory_;   // or else its bytes
  size_t size_ = 0;
  std::map<std::string, Entry, std::less<>> entries_;  // by lower case
};

}  // namespace engine
