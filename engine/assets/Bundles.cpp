/*
 * Gets a content bundle from the cache, from beside the program or from a server, and mounts it so
 * that its assets are found. Get picks the source: files on disk go through Open, the rest through
 * GoOn and TakeAnswer, and both ways end in TakeFiles, which builds the Bundle, or in Fail. A
 * download with a hash is checked against it before it is opened and kept. The cache has a folder
 * for each bundle name and in it a file for each hash, so versions can lie side by side until
 * DropOtherVersions is called.
 */
#include "engine/assets/Bundles.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/assets/Archive.h"
#include "engine/base/Log.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "engine/storage/Files.h"

namespace engine {
namespace {

constexpr std::string_view kFileAddress = "file://";

bool IsScene(const std::string& file) {
  return file.ends_with(".scene");
}

std::filesystem::path CacheFolder() {
  return Files::DataFolder() / "Bundles";
}

// Names come from a server: only plain ones become files.
std::optional<std::filesystem::path> CachePlace(std::string_view name) {
  // A name such as "props.v2" or "../props" fails here; its bundle can still be loaded but gets no
  // place in the cache. The parameter is unsigned because isalnum must not be given a negative
  // value.
  bool plain = !name.empty() && std::ranges::all_of(name, [](unsigned char c) {
    return std::isalnum(c) || c == '-' || c == '_';
  });
  return plain ? std::optional(CacheFolder() / name) : std::nullopt;
}

// The hash is the file name, so a bundle without one is neither looked for nor kept.
std::optional<std::filesystem::path> CachedFile(std::string_view name, const std::optional<Hash128>& hash) {
  auto place = CachePlace(name);
  return place && hash ? std::optional(*place / hash->ToText()) : std::nullopt;
}

// Disks forget, and a bundle with some wrong bytes may still open.
std::optional<std::filesystem::path> IntactFile(std::string_view name, const Hash128& hash) {
  if (!BundleCache::Has(name, hash)) return std::nullopt;
  auto file = CachedFile(name, hash);
  auto bytes = Files::Read(*file);
  if (bytes && Hash128::Of(*bytes) == hash) return file;
  log::Warning("The kept copy of the bundle {} is damaged and comes anew.", name);
  // With an error code a failed removal doesn't throw, and Get turns to the address either way.
  std::error_code none;
  std::filesystem::remove(*file, none);
  return std::nullopt;
}

}  // namespace

// ContentHash has to give 32 hex digits, since value() throws when Parse returns nothing.
Hash128 Hash128::Of(std::string_view contents) {
  return Parse(ContentHash(contents)).value();
}

std::optional<Hash128> Hash128::Parse(std::string_view text) {
  auto raw = FromHex(text);
  Hash128 hash;
  // 32 digits give the 16 bytes that fit; 30 give 15 and are refused. The array can't grow, so
  // this check must come before the copy.
  if (!raw || raw->size() != hash.bytes.size()) return std::nullopt;
  std::copy(raw->begin(), raw->end(), hash.bytes.begin());
  return hash;
}

std::string Hash128::ToText() const {
  return ToHex({reinterpret_cast<const char*>(bytes.data()), bytes.size()});
}

Bundle::Bundle(std::string name, std::shared_ptr<AssetSet> files)
    : name_(std::move(name)), files_(std::move(files)) {
  Assets::Mount(files_);
}

void Bundle::Unload() {
  // Clearing the flag here makes a second call do nothing, such as the destructor's after an
  // explicit Unload.
  if (!std::exchange(loaded_, false)) return;
  Assets::Unmount(files_);
  // Files() and the path lists dereference files_ unchecked, so an empty set takes its place, not
  // null.
  files_ = Assets::NoFiles();
}

std::vector<std::string> Bundle::AssetPaths() const {
  std::vector<std::string> paths = files_->Files();
  std::erase_if(paths, IsScene);
  return paths;
}

std::vector<std::string> Bundle::ScenePaths() const {
  std::vector<std::string> paths = files_->Files();
  std::erase_if(paths, std::not_fn(IsScene));
  return paths;
}

bool Bundle::Contains(std::string_view asset) const {
  return files_->Contains(asset);
}

std::optional<BundleManifest> BundleManifest::From(const Bundle& bundle) {
  auto text = bundle.Files().FindText(kAsset);
  // Parsing without exceptions turns broken JSON into a discarded value, which is no object, just
  // like the null used for a missing text. Both end at the next check.
  Json list = text ? Json::parse(*text, nullptr, false) : Json();
  if (!list.is_object()) return std::nullopt;
  BundleManifest manifest;
  for (const auto& [name, value] : list.items()) {
    auto hash = Hash128::Parse(value.is_string() ? value.get<std::string>() : "");
    // One entry without a valid hash rejects the whole manifest, so callers never get a partial
    // list.
    if (!hash) return std::nullopt;
    manifest.hashes[name] = *hash;
  }
  return manifest;
}

std::string BundleManifest::ToText() const {
  Json list = Json::object();
  for (const auto& [name, hash] : hashes) list[name] = hash.ToText();
  return list.dump(1);
}

std::vector<std::string> BundleManifest::Names() const {
  std::vector<std::string> names;
  for (const auto& [name, hash] : hashes) names.push_back(name);
  return names;
}

std::optional<Hash128> BundleManifest::HashOf(std::string_view name) const {
  auto found = hashes.find(name);
  return found == hashes.end() ? std::nullopt : std::optional(found->second);
}

std::shared_ptr<BundleRequest> BundleRequest::Get(std::string address, std::optional<Hash128> hash) {
  // A shared_ptr must own the request before GoOn is called, because that uses shared_from_this.
  std::shared_ptr<BundleRequest> request(new BundleRequest);
  // "a/b/props" gives "props". Without a slash, npos + 1 wraps to 0 and the whole address is the
  // name.
  request->name_ = address.substr(address.rfind('/') + 1);
  request->address_ = address;
  request->hash_ = hash;
  auto kept = hash ? IntactFile(request->name_, *hash) : std::nullopt;
  if (kept) {
    request->Open(*kept);
  } else if (address.starts_with(kFileAddress)) {
    // Packaged with the program: read where it lies.
    request->Open(address.substr(kFileAddress.size()));
  } else {
    request->GoOn();
  }
  return request;
}

// Serves the first attempt too, while begun_ is still empty. Pending makes IsDone false again, so
// Done also waits for a repeated attempt. The callback's shared pointer keeps the request alive
// until the answer comes.
void BundleRequest::GoOn() {
  constexpr float kPatience = 20;  // for a connection that is dead without saying so
  result_ = Result::Pending;
  call_ =
      Http::Send({.address = address_, .longestSilence = kPatience, .takesPlace = true, .begun = begun_},
                 [request = shared_from_this()](const HttpAnswer& answer) { request->TakeAnswer(answer); });
}

// A file whose size can't be read counts as a ConnectionError; one that is there but doesn't open
// as an archive becomes a ProtocolError in TakeFiles.
void BundleRequest::Open(const std::filesystem::path& file) {
  std::error_code error;
  size_ = static_cast<int64_t>(std::filesystem::file_size(file, error));
  if (error) {
    Fail(Result::ConnectionError, file.string() + ": " + error.message());
    return;
  }
  TakeFiles([&file] { return std::make_shared<Archive>(file); });
}

void BundleRequest::TakeAnswer(const HttpAnswer& answer) {
  using Outcome = HttpAnswer::Outcome;
  constexpr int kNothingLeft = 416;
  if (!answer.place.empty()) return Open(answer.place);  // packaged with the program too
  size_ = static_cast<int64_t>(answer.body.size());
  // Without a hash there is nothing to compare, and the body of a successful answer is taken as it
  // is.
  const bool isOther = answer.IsSuccess() && hash_ && Hash128::Of(answer.body) != *hash_;
  if (!begun_.empty() && (isOther || answer.status == kNothingLeft)) {  // its parts don't fit together
    // An empty begun_ makes GoOn ask for the whole file. It also closes this branch to the next
    // answer, so a second mismatch fails below instead of starting over forever.
    begun_.clear();
    GoOn();
  } else if (!answer.IsSuccess()) {
    // Parts are kept only with a hash, which can later show whether they fit together. A shorter
    // beginning never replaces a longer one: with 300 bytes kept, 200 change nothing and 500 are
    // taken.
    if (hash_ && answer.begun.size() > begun_.size()) begun_ = answer.begun;
    size_ = static_cast<int64_t>(begun_.size());
    constexpr int kBadGateway = 502, kGatewayTimeout = 504;  // the server behind it can't be reached
    // The range takes in 503 as well; a 404 is a ProtocolError.
    const bool isLost = answer.outcome == Outcome::NoConnection ||
                        (answer.status >= kBadGateway && answer.status <= kGatewayTimeout);
    Fail(isLost ? Result::ConnectionError : Result::ProtocolError, answer.error);
  } else if (isOther) {
    Fail(Result::ProtocolError, "what arrived is not what the manifest lists");
  } else {
    // A body with a hash gets here only after it matched, so nothing else is written under that
    // name.
    if (auto file = CachedFile(name_, hash_)) {
      // A full disk costs the next start some time, not this one its content.
      Guarded("bundle cache", [&] {
        Files::CreateFolder(file->parent_path());
        Files::Write(*file, answer.body);
      });
    }
    TakeFiles([&answer] { return Archive::FromBytes(answer.body); });
  }
}

// Calls open before it returns, so the callers' lambdas may capture their arguments by reference.
// The result becomes Ok only once bundle_ is set; an exception from either step leaves bundle_ as
// it was.
void BundleRequest::TakeFiles(const std::function<std::shared_ptr<AssetSet>()>& open) {
  try {
    bundle_ = std::make_shared<Bundle>(name_, open());
    result_ = Result::Ok;
  } catch (const std::exception& error) {
    Fail(Result::ProtocolError, error.what());
  }
}

void BundleRequest::Fail(Result result, std::string error) {
  error_ = std::move(error);
  result_ = result;
}

// A failed request is done too and reports 1, so GetResult has to tell success from failure.
float BundleRequest::Progress() const {
  return IsDone() ? 1 : call_.Progress();
}
int64_t BundleRequest::BytesReceived() const {
  return IsDone() ? size_ : call_.BytesReceived();
}

Wait BundleRequest::Done() const {
  return Until([request = shared_from_this()] { return request->IsDone(); });
}

namespace BundleCache {

// Tells only that the file exists; IntactFile compares its bytes.
bool Has(std::string_view name, const Hash128& hash) {
  auto file = CachedFile(name, hash);
  std::error_code none;
  return file && std::filesystem::exists(*file, none);
}

void DropOtherVersions(std::string_view name, const Hash128& keep) {
  auto place = CachePlace(name);
  std::error_code none;
  if (!place || !std::filesystem::exists(*place, none)) return;
  Guarded("bundle cache", [&] {
    for (const auto& file : Files::List(*place)) {
      // File names are hash texts, so no file has to be read. If the version to keep isn't there,
      // all listed files go.
      if (file.filename() != keep.ToText()) Files::Delete(file);
    }
  });
}

void Clear() {
  std::error_code none;
  std::filesystem::remove_all(CacheFolder(), none);
}

}  // namespace BundleCache
}  // namespace engine
