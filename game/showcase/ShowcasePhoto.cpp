/*
 * Keeps one picture on the device: a PNG in the data folder, and in the preferences the id of its
 * house. Find gives it back for that id alone, and errors on either way are logged.
 */
#include "showcase/ShowcasePhoto.h"

#include "core/Engine.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"

namespace casmora::ShowcasePhoto {

namespace {

constexpr const char* kHouse = "ShowcasePhoto_house";

Files::Path File() {
  return Files::DataFolder() / "showcase.png";
}

}  // namespace

// Nobody should have to submit his house again because the disk is full.
void Keep(const std::string& houseUniqueId, const Texture& picture) {
  try {
    Files::Write(File(), EncodePng(picture.Read()));
    // Comes after the file, so that a failed write doesn't claim the old picture for the new
    // house.
    Preferences::SetText(kHouse, houseUniqueId);
  } catch (const std::exception& error) {
    log::Warning("The picture of the showcase can't be kept: {}", error.what());
  }
}

TexturePtr Find(const std::string& houseUniqueId) try {
  if (houseUniqueId.empty() || Preferences::GetText(kHouse) != houseUniqueId) return nullptr;
  const auto bytes = Files::Read(File());
  return bytes ? std::make_shared<Texture>(DecodeImage(*bytes)) : nullptr;
} catch (const std::exception& error) {
  log::Warning("The picture of the showcase can't be read: {}", error.what());
  return nullptr;
}

}  // namespace casmora::ShowcasePhoto
