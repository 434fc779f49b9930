/*
 * Finds a font for each character, first in a named typeface and then in a fixed row of fallbacks.
 * Named keeps one stack per name for the whole run. Building a stack only notes file names; Opened
 * opens a file when a lookup first reaches it. Has, Missing and Width all go through For, so their
 * answers agree.
 */
#include "engine/text/FontStack.h"

#include <filesystem>
#include <map>

#include "engine/base/Log.h"

namespace engine {
namespace {

struct Files {
  const char* name;
  const char* regular;
  const char* bold;
  int face = 0;         // in a file that holds several
  float thickness = 0;  // of what is drawn heavier than the file has it
};

// The first row stands in for unknown names, so its place matters.
constexpr Files kTypefaces[] = {
    {"Quicksand", "Quicksand-Medium.ttf", "Quicksand-Bold.ttf"},
    {"Quicksand Heavy", "Quicksand-Bold.ttf", "Quicksand-Bold.ttf", 0, 0.04f},
    {"Noto Sans", "NotoSans-Regular.ttf", "NotoSans-Bold.ttf"},
};

// Characters are looked for in this order.
constexpr Files kFallbacks[] = {
    {"Latin, Greek, Cyrillic", "NotoSans-Regular.ttf", "NotoSans-Bold.ttf"},
    {"emoji", "NotoColorEmoji.ttf", "NotoColorEmoji.ttf"},
    {"Arabic", "NotoSansArabic-Regular.ttf", "NotoSansArabic-Bold.ttf"},
    {"Hebrew", "NotoSansHebrew-Regular.ttf", "NotoSansHebrew-Bold.ttf"},
    {"Thai", "NotoSansThai-Regular.ttf", "NotoSansThai-Bold.ttf"},
    {"Hindi", "NotoSansDevanagari-Regular.ttf", "NotoSansDevanagari-Bold.ttf"},
    {"Chinese, Japanese, Korean", "NotoSansCJK-Regular.ttc", "NotoSansCJK-Bold.ttc", 2},
    {"symbols", "NotoSansSymbols2-Regular.ttf", "NotoSansSymbols2-Regular.ttf"},
};

std::vector<std::string> ScanFontFolders() {
  namespace fs = std::filesystem;
  std::vector<std::string> files;
  const char* home = std::getenv("HOME");
  for (const std::string& folder : {std::string("/usr/share/fonts"), std::string("/usr/local/share/fonts"),
                                    std::string(home ? home : "") + "/.local/share/fonts"}) {
    // With an error code a missing folder gives the end iterator at once and is skipped. A step
    // that fails ends the scan of that folder without throwing.
    std::error_code error;
    for (auto at =
             fs::recursive_directory_iterator(folder, fs::directory_options::skip_permission_denied, error);
         at != fs::recursive_directory_iterator(); at.increment(error)) {
      std::string ending = at->path().extension().string();
      if (ending == ".ttf" || ending == ".otf" || ending == ".ttc") files.push_back(at->path().string());
    }
  }
  // The file system gives no fixed order. Sorted, the first match is the same one at each start.
  std::ranges::sort(files);
  return files;
}

FontPtr OpenLogged(const std::string& path, int face, float thickness = 0) {
  try {
    return Font::Open(path, face, thickness);
  } catch (const std::exception& error) {
    log::Error("{}", error.what());
    return nullptr;
  }
}

FontPtr OpenNamed(const std::string& file, int face, float thickness) {
  for (const std::string& path : SystemFontFiles()) {
    // The slash makes the whole name count: "Sans-Bold.ttf" mustn't find "NotoSans-Bold.ttf". The
    // first match settles it, even when it can't be opened.
    if (path.ends_with("/" + file)) return OpenLogged(path, face, thickness);
  }
  log::Error("font file {} is missing in the font folders", file);
  return nullptr;
}

FontPtr OpenAny() {
  for (const std::string& path : SystemFontFiles()) {
    FontPtr font = OpenLogged(path, 0);
    // A font without an "a", such as one of symbols only, would be of no use for plain text.
    if (font && font->Has(U'a')) return font;
  }
  throw std::runtime_error("this device has no font at all: install fonts-quicksand");
}

}  // namespace

const std::vector<std::string>& SystemFontFiles() {
  // Scanned once, so fonts that are installed later are found after a restart.
  static const std::vector<std::string> files = ScanFontFolders();
  return files;
}

FontStackPtr FontStack::Named(std::string_view name) {
  static std::map<std::string, FontStackPtr, std::less<>> stacks;
  auto found = stacks.find(name);
  if (found == stacks.end()) {
    // An unknown name gets an entry too, so its error is logged once and not at each request.
    found = stacks.emplace(name, FontStackPtr(new FontStack(std::string(name)))).first;
  }
  return found->second;
}

FontStack::FontStack(std::string name) : name_(std::move(name)) {
  const Files* own =
      std::ranges::find_if(kTypefaces, [&](const Files& files) { return files.name == name_; });
  if (own == std::end(kTypefaces)) {
    log::Error("no typeface {}; {} stands in", name_, kTypefaces[0].name);
    own = kTypefaces;
  }
  auto typeface = [](const Files& files, const char* regular, float thickness) {
    return Typeface{{regular, files.face, thickness}, {files.bold, files.face, thickness}};
  };
  main_ = typeface(*own, own->regular, own->thickness);
  const bool isHeavy = own->thickness > 0;
  constexpr float kShare = 0.5f;  // their bold letters are heavier already, and some are full of strokes
  for (const Files& files : kFallbacks) {
    // A heavy typeface takes the bold files of its fallbacks and half its own thickness: 0.04
    // becomes 0.02. For the others the thickness is 0 and stays so.
    fallbacks_.push_back(typeface(files, isHeavy ? files.bold : files.regular, own->thickness * kShare));
  }
}

FontPtr FontStack::Opened(const Typeface& typeface, bool bold) {
  const Face& face = bold ? typeface.bold : typeface.regular;
  if (!face.tried) {
    // Set before the attempt, so a missing file is searched for and logged only once.
    face.tried = true;
    face.font = OpenNamed(face.file, face.index, face.thickness);
  }
  // A missing bold file falls back to the regular one. The second call isn't bold, so it ends
  // there, perhaps with null.
  return face.font || !bold ? face.font : Opened(typeface, false);
}

FontPtr FontStack::Main(bool bold) const {
  if (FontPtr font = Opened(main_, bold)) return font;
  // Looked for only when the typeface has no usable file, and then shared by all stacks. If this
  // throws, the next call tries again.
  static const FontPtr any = OpenAny();
  return any;
}

// The reference outlives the local pointers, because the typefaces or the static font in Main hold
// the font as well.
const Font& FontStack::For(char32_t character, bool bold, bool picture) const {
  FontPtr main = Main(bold);
  if (!picture && main->Has(character)) return *main;
  for (const Typeface& typeface : fallbacks_) {
    FontPtr font = Opened(typeface, bold);
    // When a picture is wanted, fonts without colour pictures are passed over even if they have
    // the character.
    if (font && font->Has(character) && (!picture || font->PictureSize() > 0)) return *font;
  }
  // Without a picture the search runs once more for a plain glyph. If that fails too, the main
  // font is given although it lacks the character.
  return picture ? For(character, bold) : *main;
}

bool FontStack::Has(char32_t character) const {
  // For gives a font in any case, so that font has to be asked again.
  return For(character, false).Has(character);
}

std::u32string FontStack::Missing(std::u32string_view characters) const {
  std::u32string missing;
  std::ranges::copy_if(characters, std::back_inserter(missing), [this](char32_t c) { return !Has(c); });
  return missing;
}

void FontStack::AddFallback(FontPtr font) {
  // Marked as tried with its font in place, so Opened never looks for the path. One font serves
  // both weights, and it is asked after the fallbacks that are already there.
  Face face{font->Path(), 0, 0, font, true};
  fallbacks_.push_back({face, face});
  ++version_;
}

float FontStack::Width(char32_t character, float size, bool bold) const {
  // Widths are shares of the font size: 0.6 at size 20 gives 12.
  return For(character, bold).Width(character) * size;
}

}  // namespace engine
