/*
 * Lists a zip's entries once on opening and then reads them by name. Read searches files_ without
 * the lock, as only the constructor fills it, but takes reading_ before it touches zip_: the
 * handle has a single current file, which threads would otherwise move under each other.
 */
#include "contentbuilder/art/shapes/Archive.h"

#include <minizip/unzip.h>

#include <array>
#include <stdexcept>

namespace content {

Archive::Archive(const std::string& path) : zip_(unzOpen64(path.c_str())) {
  if (!zip_) throw std::runtime_error("no archive " + path);
  for (int state = unzGoToFirstFile(zip_); state == UNZ_OK; state = unzGoToNextFile(zip_)) {
    std::array<char, 1024> name{};
    unz_file_pos place;
    // One byte less than the zeroed buffer holds, so that even a cut name ends in a zero.
    unzGetCurrentFileInfo64(zip_, nullptr, name.data(), name.size() - 1, nullptr, 0, nullptr, 0);
    unzGetFilePos(zip_, &place);
    files_[name.data()] = {place.pos_in_zip_directory, place.num_of_file};
  }
}

Archive::~Archive() {
  unzClose(zip_);
}

std::optional<std::string> Archive::Read(std::string_view file) const {
  auto found = files_.find(file);
  if (found == files_.end()) return {};
  std::lock_guard lock(reading_);
  unz_file_pos place{found->second.directory, found->second.number};
  unz_file_info64 info;
  if (unzGoToFilePos(zip_, &place) != UNZ_OK || unzOpenCurrentFile(zip_) != UNZ_OK) return {};
  unzGetCurrentFileInfo64(zip_, &info, nullptr, 0, nullptr, 0, nullptr, 0);
  std::string bytes(info.uncompressed_size, '\0');
  int size = unzReadCurrentFile(zip_, bytes.data(), static_cast<unsigned>(bytes.size()));
  // Closing reports a wrong checksum once everything has been read, so its result counts as much
  // as the size. An unknown name gives an empty result, but damage throws.
  bool whole = unzCloseCurrentFile(zip_) == UNZ_OK && size == static_cast<int>(bytes.size());
  if (!whole) throw std::runtime_error("damaged in its archive: " + std::string(file));
  return bytes;
}

}  // namespace content
