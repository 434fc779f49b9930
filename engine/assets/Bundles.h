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
#include "engine/net/Http.h"
#include "engine/scene/Task.h"

namespace engine {

// Of a bundle's bytes; its text form is 32 digits 0-9, a-f.
struct Hash128 {
  std::array<uint8_t, 16> bytes{};

  static Hash128 Of(std::string_view contents);
  static std::optional<Hash128> Parse(std::string_view text);
  std::string ToText() const;
  friend bool operator==(const Hash128&, const Hash128&) = default;
};

// The names in it are found through Assets too, until it is unloaded.
class Bundle {
 public:
  Bundle(std::string name, std::shared_ptr<AssetSet> files);
  ~Bundle() { Unload(); }

  const std::string& Name() const { return name_; }
  std::vector<std::string> AssetPaths() const;  // in lower case, with extension, sorted; without the scenes
  std::vector<std::string> ScenePaths() const;
  bool Contains(std::string_view asset) const;  // by path or base name, without case and extension

  // Single assets by path or base name, without case; empty after its unloading.
  AssetSet& Files() const { return *files_; }

  // Pictures, sounds and the like live on as long as somebody holds them. Templates go.
  void Unload();

 private:
  std::string name_;
  std::shared_ptr<AssetSet> files_;
  bool loaded_ = true;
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

// A bundle on its way. It goes on when nobody holds it.
class BundleRequest : public std::enable_shared_from_this<BundleRequest> {
 public:
  enum class Result { Pending, Ok, ConnectionError, ProtocolError };

  // With a hash it comes from the cache when that version is there undamaged; otherwise what arrives must
  // have that hash, and is kept. Without one it is always fetched anew. Files beside the program are read
  // where they lie, as trusted as the program. The last part of the address is the bundle's name.
  static std::shared_ptr<BundleRequest> Get(std::string address, std::optional<Hash128> hash = {});

  // After a connection error. Of a bundle with a hash the server sends only what is still missing.
  void GoOn();

  float Progress() const;  // below 0 before it starts, then 0..1
  int64_t BytesReceived() const;
  bool IsDone() const { return result_ != Result::Pending; }
  Wait Done() const;
  Result GetResult() const { return result_; }
  const std::string& Error() const { return error_; }
  const std::string& Address() const { return address_; }
  const BundlePtr& GetBundle() const { return bundle_; }  // null after an error

 private:
  BundleRequest() = default;
  void Open(const std::filesystem::path& file);
  void TakeFiles(const std::function<std::shared_ptr<AssetSet>()>& open);
  void Fail(Result result, std::string error);
  void TakeAnswer(const HttpAnswer& answer);

  std::string address_, name_, error_;
  std::optional<Hash128> hash_;
  std::string begun_;  // as far as it came before the connection broke
  Result result_ = Result::Pending;
  int64_t size_ = 0;
  BundlePtr bundle_;
  HttpCall call_;
};

// Bundles that have arrived, in the data folder. Where it can't be used, they come anew at each start.
namespace BundleCache {

bool Has(std::string_view name, const Hash128& hash);
void DropOtherVersions(std::string_view name, const Hash128& keep);
void Clear();

}  // namespace BundleCache

}  // namespace engine
