#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Describe.h"
#include "engine/text/Font.h"

namespace engine {

class FontStack;
using FontStackPtr = std::shared_ptr<FontStack>;

// A typeface as labels name it, with an ordered list of fonts that help out where it has no glyph. The list
// grows at run time. Files open when a text first needs them.
class FontStack {
 public:
  // "Quicksand". Always the same stack for a name; a missing typeface is logged and replaced by another one.
  static FontStackPtr Named(std::string_view name);
  static FontStackPtr Standard() { return Named("Quicksand"); }

  const std::string& Name() const { return name_; }
  bool Has(char32_t character) const;  // with its fallbacks
  // Glyphs are drawn when a text first shows them, so what is not missing is there at once.
  std::u32string Missing(std::u32string_view characters) const;
  void AddFallback(FontPtr font);
  FontPtr Fallback(int index) const { return Opened(fallbacks_.at(static_cast<size_t>(index)), false); }

  // Width of one character of a text.
  float Width(char32_t character, float size, bool bold = false) const;

  FontPtr Main(bool bold) const;
  // Pictures wins over letters for characters that exist as both. Without any glyph, the main font.
  const Font& For(char32_t character, bool bold, bool picture = false) const;
  int Version() const { return version_; }  // rises with every new fallback

 private:
  // A file that is opened at its first use.
  struct Face {
    std::string file;
    int index = 0;
    float thickness = 0;
    mutable FontPtr font;
    mutable bool tried = false;
  };
  struct Typeface {
    Face regular, bold;
  };

  explicit FontStack(std::string name);
  static FontPtr Opened(const Typeface& typeface, bool bold);

  std::string name_;
  Typeface main_;
  std::vector<Typeface> fallbacks_;
  int version_ = 0;
};

// Paths of all font files of this device.
const std::vector<std::string>& SystemFontFiles();

// In scene data a font is its name.
template <>
struct FieldKind<FontStackPtr> {
  static FontStackPtr Read(const Json& value, const ReadContext&) {
    return FontStack::Named(detail::ReadText(value, "the name of a font expected"));
  }
  static FontStackPtr Copied(const FontStackPtr& value, const CopyContext&) { return value; }
};

}  // namespace engine
