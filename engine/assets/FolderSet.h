#pragma once
#include <filesystem>
#include <map>
#include <string>

#include "engine/assets/Assets.h"

namespace engine {

// A folder on disk, with everything below it.
class FolderSet final : public AssetSet {
 public:
  explicit FolderSet(std::filesystem::path folder);

  std::vector<std::string> Files() const override;
  std::optional<std::string> Read(std::string_view file) const override;
  std::string WrittenPath(std::string_view file) const override;

 private:
  std::filesystem::path folder_;
  std::map<std::string, std::string, std::less<>> files_;  // as written, by lower case
};

}  // namespace engine
