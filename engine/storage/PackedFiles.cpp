/*
 * Packs files into one archive and reads them back. The layout is a start mark, a 32-bit length, a
 * JSON index of that length, and then the contents end to end. The constructors check the index
 * and turn it into a map with absolute offsets. The contents stay in the open file, or in memory
 * for FromBytes, until Read fetches them through ReadBytes.
 */
#include "engine/storage/PackedFiles.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>
#include <nlohmann/json.hpp>

#include <cstring>
#include <unordered_map>

#include "engine/base/Strings.h"

namespace engine {
namespace {

constexpr std::string_view kStart = "CBN1";
constexpr size_t kHeader = kStart.size() + sizeof(uint32_t);

}  // namespace

std::string PackedFiles::Pack(const std::map<std::string, std::string>& files) {
  nlohmann::json index = nlohmann::json::array();
  // The keys are views into the caller's strings, which stay where they are while this runs.
  std::unordered_map<std::string_view, size_t> offsets;  // equal files are stored once
  std::vector<std::string_view> stored;
  size_t end = 0;
  for (const auto& [file, bytes] : files) {
    // Known content keeps its first offset. With a="xyz", b="xyz" and c="pq" the offsets are 0, 0
    // and 3, and the end is 5. They count from the end of the index, because the index's own
    // length depends on how they are written.
    const auto [known, isNew] = offsets.try_emplace(bytes, end);
    index.push_back({file, known->second, bytes.size()});
    if (!isNew) continue;
    stored.push_back(bytes);
    end += bytes.size();
  }
  std::string list = index.dump();
  auto length = static_cast<uint32_t>(list.size());
  std::string packed(kStart);
  packed.reserve(kHeader + list.size() + end);
  // Goes out in the byte order of this machine, and ReadIndex takes it in the same way.
  packed.append(reinterpret_cast<const char*>(&length), sizeof length);
  packed += list;
  for (const std::string_view bytes : stored) packed += bytes;
  return packed;
}

PackedFiles::PackedFiles(const std::filesystem::path& file)
    : descriptor_(open(file.c_str(), O_RDONLY | O_CLOEXEC)) {
  struct stat facts {};
  if (descriptor_ < 0 || fstat(descriptor_, &facts) != 0)
    throw std::runtime_error(file.string() + " can't be read");
  size_ = static_cast<size_t>(facts.st_size);
  try {
    ReadIndex();
  } catch (const std::exception& error) {
    // The destructor doesn't run for an object whose constructor throws, so the descriptor is
    // closed here.
    close(descriptor_);
    throw std::runtime_error(file.string() + ": " + error.what());
  }
}

PackedFiles::PackedFiles(std::string bytes, size_t size) : memory_(std::move(bytes)), size_(size) {
  ReadIndex();
}

PackedFiles PackedFiles::FromBytes(std::string bytes) {
  // Taken before the move, which may leave the string empty. The braces below build the result in
  // place, as the class can't be copied.
  const size_t size = bytes.size();
  return {std::move(bytes), size};
}

PackedFiles::~PackedFiles() {
  if (descriptor_ >= 0) close(descriptor_);
}

std::string PackedFiles::ReadBytes(size_t offset, size_t size) const {
  if (descriptor_ < 0) return memory_.substr(offset, size);
  std::string bytes(size, '\0');
  for (size_t done = 0; done < size;) {
    // pread has its own offset and moves no shared file position, so reads don't disturb each
    // other. It may give less than asked, hence the loop; 0 means that the file has become
    // shorter.
    ssize_t count = pread(descriptor_, bytes.data() + done, size - done, static_cast<off_t>(offset + done));
    if (count <= 0) throw std::runtime_error("the archive can't be read any more");
    done += static_cast<size_t>(count);
  }
  return bytes;
}

void PackedFiles::ReadIndex() {
  if (size_ < kHeader) throw std::runtime_error("not an archive");
  std::string header = ReadBytes(0, kHeader);
  if (!header.starts_with(kStart)) throw std::runtime_error("not an archive");
  uint32_t length = 0;
  std::memcpy(&length, header.data() + kStart.size(), sizeof length);
  // The size is at least kHeader by now, so the subtraction can't wrap round. An archive of 100
  // bytes has room for an index of at most 92.
  if (length > size_ - kHeader) throw std::runtime_error("the archive is cut off");
  size_t start = kHeader + length, rest = size_ - start;
  for (const nlohmann::json& entry : nlohmann::json::parse(ReadBytes(kHeader, length))) {
    auto file = entry.at(0).get<std::string>();
    auto offset = entry.at(1).get<size_t>(), size = entry.at(2).get<size_t>();
    // Compared without a sum, which a huge size could overflow. With 50 bytes of content and an
    // offset of 40, a size of 10 fits and 11 doesn't.
    if (offset > rest || size > rest - offset) throw std::runtime_error("the archive is cut off");
    // Of two paths that differ only in letter case, the later one in the index wins.
    entries_[ToLower(file)] = {file, start + offset, size};
  }
}

std::vector<std::string> PackedFiles::Files() const {
  std::vector<std::string> files;
  for (const auto& [file, entry] : entries_) files.push_back(file);
  return files;
}

std::optional<std::string> PackedFiles::Read(std::string_view file) const {
  auto found = entries_.find(file);
  if (found == entries_.end()) return std::nullopt;
  return ReadBytes(found->second.offset, found->second.size);
}

std::string PackedFiles::WrittenPath(std::string_view file) const {
  auto found = entries_.find(file);
  return found == entries_.end() ? std::string(file) : found->second.written;
}

}  // namespace engine
