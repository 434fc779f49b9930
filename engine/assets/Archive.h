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
  explicit Archive(const std::filesystem::path& file);  // throws a std::runtime_error when it can't be read
  explicit Archive(std::string bytes);                  // one in memory
  ~Archive() override;

  // The bytes of an archive with these files, by path.
  static std::string Pack(const std::map<std::string, std::string>& files);

  std::vector<std::string> Files() const override;
  std::optional<std::string> Read(std::string_view file) const override;

 private:
  struct Bytes;
  struct Entry {
    size_t offset, size;
  };
  void ReadIndex();

  std::unique_ptr<Bytes> bytes_;
  std::map<std::string, Entry, std::less<>> entries_;  // by lower case
};

}  // namespace engine
