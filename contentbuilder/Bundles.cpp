/*
 * Sorts the made files into archives by the part of their names before the first slash, and tells
 * a bundle's kind from its name. Files for the program itself go into one archive, the others into
 * an archive per bundle, whose hash is noted as it is written. From these hashes come first the
 * hash table, which is a bundle too, and then the manifest, so the order of writing matters. Last
 * of all, files in the bundle folder that the new manifest doesn't name are removed.
 */
#include "contentbuilder/Bundles.h"

#include <array>
#include <map>
#include <set>

#include "contentbuilder/Files.h"
#include "engine/assets/Bundles.h"
#include "engine/base/Packing.h"
#include "engine/storage/PackedFiles.h"

namespace content {

namespace fs = std::filesystem;

namespace {

// The order decides, as KindOf() takes the first word that fits: "images-large" must stand before
// "images", or it would never be found.
constexpr std::array<std::string_view, 33> kinds = {"shared",
                                                    "neighborhood",
                                                    "floor",
                                                    "furniture",
                                                    "images-large",
                                                    "images",
                                                    "material",
                                                    "texture",
                                                    "wall",
                                                    "photoframes",
                                                    "emoji",
                                                    "avatar",
                                                    "guild-insignias",
                                                    "worldflags",
                                                    "techtreeicons",
                                                    "postcard",
                                                    "worldmap",
                                                    "scenes",
                                                    "lottypes",
                                                    "templates",
                                                    "cfanfares",
                                                    "city",
                                                    "audio",
                                                    "neighbortexts",
                                                    "hashcheck",
                                                    "house-rush",
                                                    "spreadsheets",
                                                    "neighbor-map",
                                                    "anchoredpropsystem",
                                                    "houselod",
                                                    "fake-houses",
                                                    "lut-mat",
                                                    "announcements"};

constexpr const char* platform = "Android";  // the only one that the game asks for
constexpr const char* hashBundle = "hashcheck";

using Files = std::map<std::string, std::string>;

std::string HashTable(const engine::BundleManifest& manifest, const std::string& version) {
  Json names = Json::array(), hashes = Json::array();
  // Names and hashes go into two lists in step: the hash at a position belongs to the name at the
  // same position.
  for (const auto& [name, hash] : manifest.hashes) {
    names.push_back(name);
    hashes.push_back(hash.ToText());
  }
  return Json{{hashBundle, {{"version", version}, {"names", names}, {"hash", hashes}}}}.dump();
}

}  // namespace

std::string_view KindOf(std::string_view bundle) {
  for (std::string_view kind : kinds)
    if (bundle.find(kind) != std::string_view::npos) return kind;
  return {};
}

void WriteBundles(const Made& made, const std::string& version, const fs::path& folder) {
  std::map<std::string, Files> bundles;
  for (const auto& [name, bytes] : made.All()) {
    // Only the first slash divides: "scenes/a/b.json" becomes the file "a/b.json" in the bundle
    // "scenes".
    const size_t slash = name.find('/');
    bundles[name.substr(0, slash)][name.substr(slash + 1)] = bytes;
  }
  // Creates an empty entry when no file is meant for the program, so Resources is written in any
  // case.
  Files& own = bundles[std::string(packedFiles)];
  for (auto& [name, bytes] : own)
    if (!name.ends_with(".png")) bytes = engine::Pack(bytes);  // pictures are packed already
  WriteFile(folder / "Resources", engine::PackedFiles::Pack(own));
  // What the program carries must not appear among the asset bundles too. From here on the
  // reference own is no longer valid.
  bundles.erase(std::string(packedFiles));

  const fs::path target = folder / "AssetBundles" / platform;
  engine::BundleManifest manifest;
  auto write = [&](const std::string& bundle, const Files& files) {
    // The hash is taken of the very bytes that go to disk, so it changes whenever a file in the
    // bundle does.
    const std::string archive = engine::PackedFiles::Pack(files);
    WriteFile(target / bundle, archive);
    manifest.hashes[bundle] = engine::Hash128::Of(archive);
  };
  for (const auto& [bundle, files] : bundles) write(bundle, files);
  Files hashTable, list;
  // The table can't hold its own hash, so it is made once all other bundles are written. Writing
  // it adds its hash to the manifest, which therefore has to come after it.
  hashTable["hashcheck.json"] = HashTable(manifest, version);
  write(hashBundle, hashTable);
  list["AssetBundleManifest.json"] = manifest.ToText();
  WriteFile(target / platform, engine::PackedFiles::Pack(list));

  // The manifest file is spared by name, because it has no entry in itself.
  for (const auto& entry : fs::directory_iterator(target))
    if (const std::string name = entry.path().filename(); name != platform && !manifest.hashes.contains(name))
      fs::remove(entry.path());
}

}  // namespace content
