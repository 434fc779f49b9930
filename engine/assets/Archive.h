#pragma once
#include <utility>

#include "engine/assets/Assets.h"
#include "engine/base/Packing.h"
#include "engine/storage/PackedFiles.h"

namespace engine {

// The assets of a content bundle, or of the resources packed with the program.
class Archive final : public AssetSet {
 public:
  // Both throw a std::runtime_error that says what is wrong.
  explicit Archive(const std::filesystem::path& file) : files_(file) {}
  static std::shared_ptr<Archive> FromBytes(std::string bytes) {
    return std::shared_ptr<Archive>(new Archive(Bytes{std::move(bytes)}));
  }

  std::vector<std::string> Files() const override { return files_.Files(); }
  std::optional<std::string> Read(std::string_view file) const override {
    auto bytes = files_.Read(file);
    return bytes ? Unpack(*bytes) : bytes;
  }
  std::string WrittenPath(std::string_view file) const override { return files_.WrittenPath(file); }

 private:
  struct Bytes {
    std::string text;
  };
  explicit Archive(Bytes bytes) : files_(PackedFiles::FromBytes(std::move(bytes.text))) {}

  PackedFiles files_;
};

}  // namespace engine
