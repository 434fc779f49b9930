/*
 * Walks through a SQLite file page by page, without following its trees, and takes rows from what
 * looks like a leaf of a table. Pages reads whole pages, Bytes cuts values from the front of one
 * and throws std::out_of_range when too little is left, ReadRow gathers a row that spans pages,
 * and Split cuts it into columns. That exception drops a damaged cell while the walk goes on.
 */
#include "server/core/LooseRows.h"

#include <algorithm>
#include <cstdint>
#include <fstream>
#include <stdexcept>
#include <string_view>

namespace server {
namespace {

// As SQLite writes them: https://sqlite.org/fileformat2.html
constexpr size_t kPage = 4096, kMostInLeaf = kPage - 35, kLeastInLeaf = (kPage - 12) * 32 / 255 - 23;
constexpr char kLeafOfTable = 0x0d;

class Bytes {
 public:
  explicit Bytes(std::string_view left) : left_(left) {}

  std::string_view Take(size_t count) {
    if (count > left_.size()) throw std::out_of_range("damaged row");
    std::string_view taken = left_.substr(0, count);
    left_.remove_prefix(count);
    return taken;
  }
  uint64_t Number(size_t size) {
    uint64_t number = 0;
    for (char byte : Take(size)) number = number << 8 | static_cast<uint8_t>(byte);
    return number;
  }
  // Seven bits a byte, as long as the eighth is set; a ninth byte has all of its bits.
  uint64_t Packed() {
    uint64_t number = 0;
    for (int i = 0; i < 8; ++i) {
      const uint64_t byte = Number(1);
      number = number << 7 | (byte & 0x7f);
      if (byte < 0x80) return number;
    }
    return number << 8 | Number(1);
  }
  bool IsEmpty() const { return left_.empty(); }

 private:
  std::string_view left_;
};

class Pages {
 public:
  explicit Pages(const std::filesystem::path& file)
      : file_(file, std::ios::binary), count_(std::filesystem::file_size(file) / kPage) {}

  size_t Count() const { return count_; }
  std::string Read(size_t number) {  // from 1
    if (number == 0 || number > count_) throw std::out_of_range("no page of the file");
    std::string page(kPage, '\0');
    // A read that failed leaves the stream in a state in which the next seek would do nothing.
    file_.clear();
    file_.seekg(static_cast<std::streamoff>((number - 1) * kPage));
    file_.read(page.data(), kPage);
    return page;
  }

 private:
  std::ifstream file_;
  size_t count_;
};

// The end of a long row lies in pages of its own, each with the number of the next.
std::string ReadRow(Pages& pages, Bytes& cell, size_t size) {
  if (size <= kMostInLeaf) return std::string(cell.Take(size));
  if (size > pages.Count() * kPage) throw std::out_of_range("damaged row");
  // What stays in the leaf is chosen so that the rest fills whole pages of 4092 bytes: of 5000
  // bytes 908 stay. For 4100 bytes `usual` is 4100, more than the 4061 that a leaf takes, so only
  // 489 stay.
  const size_t usual = kLeastInLeaf + (size - kLeastInLeaf) % (kPage - 4);
  std::string row(cell.Take(usual <= kMostInLeaf ? usual : kLeastInLeaf));
  // Each page adds to the row, so that even a chain that runs in a circle comes to an end.
  for (uint64_t next = cell.Number(4); row.size() < size;) {
    const std::string page = pages.Read(next);
    Bytes rest(page);
    next = rest.Number(4);
    row += rest.Take(std::min(size - row.size(), kPage - 4));
  }
  return row;
}

// First the kinds of all values, then these. Texts and the like are all that we store beside the number.
LooseRow Split(std::string_view row, uint64_t number) {
  Bytes measure(row);
  const uint64_t head = measure.Packed();
  Bytes values(row), kinds(values.Take(head));
  kinds.Packed();
  LooseRow split;
  while (!kinds.IsEmpty()) {
    constexpr uint64_t kNothing = 0, kShortest = 12;
    // From 12 on a kind tells the length: 23 is a text of (23 - 12) / 2 = 5 bytes.
    const uint64_t kind = kinds.Packed();
    if (kind != kNothing && kind < kShortest) throw std::out_of_range("no row of ours");
    split.push_back(kind == kNothing ? std::nullopt
                                     : std::optional<std::string>(values.Take((kind - kShortest) / 2)));
  }
  // SQLite keeps an integer primary key in front of the row and stores nothing in its column.
  if (!split.empty()) split[0] = std::to_string(number);
  return split;
}

}  // namespace

void ForEachLooseRow(const std::filesystem::path& file, size_t columns,
                     const std::function<void(const LooseRow&)>& then) {
  Pages pages(file);
  for (size_t i = 1; i <= pages.Count(); ++i) {
    const std::string page = pages.Read(i);
    if (page[0] != kLeafOfTable) continue;
    Bytes head(page);
    head.Take(3);
    // At most 1024 cells: their places, two bytes each after the first eight, then end within the
    // page.
    const uint64_t count = std::min<uint64_t>(head.Number(2), kPage / 4);
    head.Take(3);
    for (uint64_t at = 0; at < count; ++at) {
      LooseRow row;
      try {
        Bytes cell(page);
        cell.Take(head.Number(2));
        const uint64_t size = cell.Packed(), number = cell.Packed();
        row = Split(ReadRow(pages, cell, size), number);
      } catch (const std::out_of_range&) {
        continue;  // this one is lost
      }
      // Outside the try, so that what `then` throws isn't taken for a damaged row. Rows with
      // another number of columns belong to other tables.
      if (row.size() == columns) then(row);
    }
  }
}

}  // namespace server
