#include "contentbuilder/Sheet.h"

#include <fmt/format.h>

#include <algorithm>
#include <atomic>
#include <stdexcept>
#include <thread>
#include <vector>

#include "contentbuilder/Bundles.h"
#include "contentbuilder/Files.h"
#include "contentbuilder/art/paint/Svg.h"
#include "contentbuilder/art/things/Things.h"
#include "engine/assets/Archive.h"
#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"

namespace content {
namespace {

struct Picture {
  std::string name, png;
};

std::vector<Picture> Packed(const std::filesystem::path& target, const std::string& bundle,
                            const std::string& word) {
  const engine::Archive archive(bundle == packedFiles ? target / "Resources"
                                                      : target / "AssetBundles" / "Android" / bundle);
  std::vector<Picture> pictures;
  for (const std::string& name : archive.Files())
    if (name.ends_with(".png") && engine::ContainsIgnoringCase(name, word))
      pictures.push_back({std::filesystem::path(name).stem(), *archive.Read(name)});
  return pictures;
}

std::vector<Picture> Photographed(const std::string& word) {
  std::vector<Picture> pictures;
  for (const std::string& name : things::ThingNames())
    if (engine::ContainsIgnoringCase(name, word)) pictures.push_back({name, ""});
  std::atomic<size_t> next = 0;
  std::vector<std::jthread> threads;
  for (unsigned n = 0; n < std::thread::hardware_concurrency(); ++n)
    threads.emplace_back([&] {
      for (size_t i; (i = next++) < pictures.size();)
        pictures[i].png = engine::EncodePng(things::DrawThing(pictures[i].name));
    });
  threads.clear();  // waits for them
  return pictures;
}

constexpr int kSmall = 48;

engine::Image DrawCell(const Picture& picture, int size) {
  const int row = kSmall + 4, third = size / 3;
  const std::string link = "data:image/png;base64," + engine::ToBase64(picture.png);
  std::string small;
  int x = 0;
  for (const char* ground : {"#FFFFFF", "#8FC05A", "#4A3728"}) {
    small +=
        fmt::format("<rect x='{}' y='{}' width='{}' height='{}' fill='{}'/>", x, size, third, row, ground);
    small += fmt::format("<image x='{}' y='{}' width='{}' height='{}' href='{}'/>", x + (third - kSmall) / 2,
                         size + 2, kSmall, kSmall, link);
    x += third;
  }
  return DrawSvg(fmt::format("<svg xmlns='http://www.w3.org/2000/svg' width='{0}' height='{1}'>"
                             "<rect width='{0}' height='{1}' fill='#FFF4E2'/>"
                             "<image width='{0}' height='{0}' href='{2}'/>{3}"
                             "<text x='{4}' y='{5}' font-size='11' text-anchor='middle'>{6}</text></svg>",
                             size, size + row + 16, link, small, size / 2, size + row + 12,
                             picture.name.substr(0, size_t(size) / 6)),
                 size, size + row + 16);
}

}  // namespace

void DrawSheet(const std::filesystem::path& target, const std::string& bundle,
               const std::filesystem::path& picture, const std::string& word) {
  const std::vector<Picture> pictures =
      bundle == "things" ? Photographed(word) : Packed(target, bundle, word);
  if (pictures.empty()) throw std::runtime_error(bundle + " has no such pictures");
  const int count = int(pictures.size()), size = count > 40 ? 150 : 300,
            columns = std::min(count, count > 40 ? 16 : 6), height = size + kSmall + 20;
  engine::Image sheet(columns * size, (count + columns - 1) / columns * height);
  for (int i = 0; i < count; ++i) {
    const engine::Image cell = DrawCell(pictures[size_t(i)], size);
    for (int y = 0; y < height; ++y)
      std::copy_n(cell.At(0, y), size * 4, sheet.At(i % columns * size, i / columns * height + y));
  }
  WriteFile(picture, engine::EncodePng(sheet));
}

}  // namespace content
