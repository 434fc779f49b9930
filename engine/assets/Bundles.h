// Content bundles: archives that the game gets from a server or from a packaged folder.
#pragma once
#include <array>
#include <cstdint>
#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/assets/Assets.h"

namespace engine {

// Of a bundle's bytes; its text form is 32 digits 0-9, a-f.
struct Hash128 {
  std::array<uint8_t, 16> bytes{};

  static Hash128 Of(std::string_view contents);
  static std::optional<Hash128> Parse(std::string_view text);
  std::string ToText() const;
  friend bool operator==(const Hash128&, const Hash128&) = default;
};

class Bundle {
 public:
  Bundle(std::string name, std::shared_ptr<AssetSet> files);  // its names lead there from now on

  const std::string& Name() const { return name_; }
  std::vector<std::string> AssetPaths() const;  // in lower case, sorted; scenes are listed apart
  std::vector<std::string> ScenePaths() const;
  bool Contains(std::string_view asset) const;  // by path or base name, without case

  // By path or base name, without case.
  AssetSet& Assets() const { return *files_; }

  enum class Objects { Keep, Destroy };  // templates and the like that were loaded from it
  void Unload(Objects objects);
  bool IsLoaded() const { return files_ != nullptr; }

 private:
  std::string name_;
  std::shared_ptr<AssetSet> files_;
};

using BundlePtr = std::shared_ptr<Bundle>;

// All bundle names in their fixed order, each with the hash of its contents.
class BundleManifest {
 public:
  static constexpr std::string_view kAsset = "AssetBundleManifest";

  static std::optional<BundleManifest> From(const Bundle& bundle);
  std::string ToText() const;  // as the bundle holds it

  std::vector<std::string> Names() const;
  std::optional<Hash128> HashOf(std::string_view name) const;

  std::map<std::string, Hash128, std::less<>> hashes;
};

// A bundle on its way.
class BundleRequest {
 public:
  enum class Result { Pending, Ok, ConnectionError, ProtocolError };

  // With a hash it comes from the cache when that version is there, is verified against it otherwise, and then
  // kept. Without one it is always fetched anew.
  static std::shared_ptr<BundleRequest> Get(std::string address, std::optional<Hash128> hash = {});
  ~BundleRequest();

  float Progress() const;  // below 0 before it starts, then 0..1
  int64_t BytesReceived() const;
  bool IsDone() const { return result_ != Result::Pending; }
  Result GetResult() const { return result_; }
  const std::string& Error() const { return error_; }
  const BundlePtr& GetBundle() const { return bundle_; }  // null when its contents can't be read

 private:
  struct Transfer;
  BundleRequest() = default;

  Result result_ = Result::Pending;
  std::string error_;
  BundlePtr bundle_;
  std::unique_ptr<Transfer> transfer_;
};

// Bundles on disk, a folder each version.
namespace BundleCache {

void SetFolder(std::filesystem::path folder);
bool Has(std::string_view name, const Hash128& hash);
void DropOtherVersions(std::string_view name, const Hash128& keep);
void Clear();

}  // namespace BundleCache

}  // namespace engine
