#include "contentbuilder/Sheet.h"

#include <fmt/format.h>
#include <openssl/evp.h>

#include <algorithm>

#include "contentbuilder/Bundles.h"
#include "contentbuilder/Files.h"
#include "contentbuilder/art/Svg.h"
#include "engine/assets/Archive.h"

namespace content {

namespace {

std::string Base64(const std::string& bytes) {
  std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
  text.resize(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()),
                              reinterpret_cast<const unsigned char*>(bytes.data()),
                              static_cast<int>(bytes.size())));
  return text;
}

}  // namespace

int DrawSheet(const std::filesystem::path& target, const std::string& bundle,
              const std::filesystem::path& picture) {
  const engine::Archive archive(bundle == packedFiles ? target / "Resources"
                                                      : target / "AssetBundles" / "Android" / bundle);
  std::vector<std::string> names = archive.Files();
  std::erase_if(names, [](const std::string& name) { return !name.ends_with(".png"); });
  if (names.empty()) {
    fmt::print(stderr, "{} has no pictures\n", bundle);
    return 1;
  }
  constexpr int columns = 12, cell = 150, image = 128;
  const int rows = (static_cast<int>(names.size()) + columns - 1) / columns;
  std::string cells;
  for (int i = 0; i < static_cast<int>(names.size()); ++i) {
    const int x = i % columns * cell, y = i / columns * cell;
    const std::string label = std::filesystem::path(names[i]).stem();
    cells += fmt::format(
        "<image x='{}' y='{}' width='{}' height='{}' href='data:image/png;base64,{}'/>"
        "<text x='{}' y='{}' font-size='10' text-anchor='middle'>{}</text>",
        x + (cell - image) / 2, y + 4, image, image, Base64(*archive.Read(names[i])), x + cell / 2,
        y + cell - 6, label.substr(0, 26));
  }
  const int width = columns * cell, height = rows * cell;
  const std::string svg = fmt::format(
      "<svg xmlns='http://www.w3.org/2000/svg' width='{0}' height='{1}'>"
      "<rect width='{0}' height='{1}' fill='#9CC5B0'/>{2}</svg>",
      width, height, cells);
  WriteFile(picture, engine::EncodePng(DrawSvg(svg, width, height)));
  return 0;
}

}  // namespace content
