/*
 * Turns a text into clusters of positioned glyphs, using FriBidi for direction and HarfBuzz for
 * shaping. Of parses the markup, cleans the characters and lets a Shaper fill the result, which is
 * then remembered by text, font stack and options. The Shaper goes paragraph by paragraph: it
 * finds levels and fonts for each character, cuts the paragraph into runs that agree in both and
 * in script, and shapes run after run. Character positions are the link between all parts, so
 * steps before shaping must keep styles and characters aligned.
 */
#include "engine/text/ShapedText.h"

#include <fribidi.h>
#include <hb.h>

#include <algorithm>
#include <unordered_map>

#include "engine/base/Strings.h"
#include "engine/crypto/Secret.h"
#include "engine/text/Boundaries.h"

namespace engine {
namespace {

constexpr size_t kMostRemembered = 100'000;  // bytes of text

// Spaces, digits, punctuation and combining accents belong to no script of their own and join the
// run they stand in.
bool IsRealScript(hb_script_t script) {
  return script != HB_SCRIPT_COMMON && script != HB_SCRIPT_INHERITED && script != HB_SCRIPT_UNKNOWN;
}

// Fills one ShapedText, once. Capitals exist only in its own copy of the characters; the text in
// the result keeps its letters.
class Shaper {
 public:
  Shaper(ShapedText& shaped, bool bold, bool capitals)
      : shaped_(shaped), characters_(shaped.text.characters), bold_(bold), buffer_(hb_buffer_create()) {
    if (capitals) characters_ = ToCharacters(ToUpper(FromCharacters(characters_)));
  }
  ~Shaper() { hb_buffer_destroy(buffer_); }
  // A copy would destroy the same buffer a second time.
  Shaper(const Shaper&) = delete;

  void Run() {
    auto count = static_cast<int>(characters_.size());
    levels_.resize(characters_.size());
    fonts_.resize(characters_.size());
    FindLanguage();
    // Line breaks separate paragraphs and get clusters of their own. "a\n\nb" gives the paragraph
    // 0 to 1, a new line at 1, an empty paragraph, a new line at 2, and the paragraph 3 to 4.
    for (int begin = 0; begin < count;) {
      auto end =
          static_cast<int>(std::min(characters_.find(U'\n', static_cast<size_t>(begin)), characters_.size()));
      Paragraph(begin, end);
      if (end < count) AddNewLine(end);
      begin = end + 1;
    }
  }

 private:
  char32_t At(int i) const {
    return i >= 0 && i < static_cast<int>(characters_.size()) ? characters_[static_cast<size_t>(i)] : 0;
  }

  // Chinese, Japanese and Korean share characters that each of them draws a little differently.
  void FindLanguage() {
    // Kana settles it at once, as only Japanese has it. Hangul doesn't end the search, since kana
    // may still follow; without either, the Chinese forms are used.
    const char* name = "zh-hans";
    for (char32_t c : characters_) {
      if (c >= 0x3040 && c <= 0x30FF) {
        name = "ja";
        break;
      }
      if (c >= 0xAC00 && c <= 0xD7AF) name = "ko";
    }
    language_ = hb_language_from_string(name, -1);
  }

  void FindLevels(int begin, int end) {
    // Spares most texts the bidirectional algorithm: these ranges hold no letters that run from
    // right to left. Their levels stay at the 0 that Run gave them.
    bool plain = std::all_of(characters_.begin() + begin, characters_.begin() + end,
                             [](char32_t c) { return c < 0x590 || (c >= 0x3000 && c < 0xFB00); });
    paragraphLevel_ = 0;
    if (plain) return;
    auto count = static_cast<FriBidiStrIndex>(end - begin);
    std::vector<FriBidiChar> text(characters_.begin() + begin, characters_.begin() + end);
    std::vector<FriBidiCharType> types(text.size());
    std::vector<FriBidiBracketType> brackets(text.size());
    // Neutral: the first character with a strong direction decides for the paragraph.
    FriBidiParType direction = FRIBIDI_PAR_ON;
    fribidi_get_bidi_types(text.data(), count, types.data());
    fribidi_get_bracket_types(text.data(), count, types.data(), brackets.data());
    if (!fribidi_get_par_embedding_levels_ex(types.data(), brackets.data(), count, &direction,
                                             &levels_[static_cast<size_t>(begin)])) {
      throw std::bad_alloc();
    }
    paragraphLevel_ = FRIBIDI_IS_RTL(direction) ? 1 : 0;
  }

  void FindFonts(int begin, int end) {
    for (int i = begin; i < end; ++i) {
      // A change of font ends a run, so an accent or a later part of an emoji with another font
      // would be torn from its base.
      if (i > begin && ContinuesCharacter(characters_, static_cast<size_t>(i))) {
        fonts_[i] = fonts_[i - 1];
        continue;
      }
      bool picture = At(i + 1) == 0xFE0F || At(i + 1) == 0x20E3;  // asked for where there is a letter too
      fonts_[i] = &shaped_.fonts->For(At(i), bold_ || shaped_.text.StyleOf(i).bold, picture);
    }
  }

  void Paragraph(int begin, int end) {
    if (begin == end) return;
    FindLevels(begin, end);
    FindFonts(begin, end);
    hb_script_t script = HB_SCRIPT_COMMON;
    int start = begin;
    for (int i = begin; i < end; ++i) {
      hb_script_t next = hb_unicode_script(hb_unicode_funcs_get_default(), At(i));
      bool otherScript = IsRealScript(next) && IsRealScript(script) && next != script;
      // In "abc, где" the comma and the blank leave the script Latin, so the first cut comes at г:
      // runs 0 to 5 and 5 to 8.
      if (i > start && (otherScript || fonts_[i] != fonts_[start] || levels_[i] != levels_[start])) {
        Shape(start, i);
        start = i;
        script = HB_SCRIPT_COMMON;
      }
      if (IsRealScript(next)) script = next;
    }
    Shape(start, end);
  }

  void Shape(int begin, int end) {
    const Font& font = *fonts_[begin];
    bool fromRight = levels_[begin] % 2 == 1;
    hb_buffer_clear_contents(buffer_);
    // The whole text goes in with the run's range, so that letters at its ends can join as their
    // neighbours demand, and cluster numbers are positions in the whole text.
    hb_buffer_add_utf32(buffer_, reinterpret_cast<const uint32_t*>(characters_.data()),
                        static_cast<int>(characters_.size()), static_cast<unsigned>(begin), end - begin);
    hb_buffer_set_direction(buffer_, fromRight ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
    hb_buffer_set_language(buffer_, language_);
    // Fills in only what is not set yet, here the script; direction and language have to be set
    // before.
    hb_buffer_guess_segment_properties(buffer_);
    hb_shape(font.Shaper(), buffer_, nullptr, 0);

    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer_, &count);
    const hb_glyph_position_t* positions = hb_buffer_get_glyph_positions(buffer_, &count);
    int scale = 1;
    hb_font_get_scale(font.Shaper(), &scale, nullptr);
    // From the shaper's units to shares of the font size: with a scale of 1000 and a Scale() of 1,
    // an advance of 500 becomes 0.5.
    float unit = font.Scale() / static_cast<float>(scale);

    size_t firstCluster = shaped_.clusters.size();
    for (unsigned i = 0; i < count; ++i) {
      auto character = static_cast<int>(infos[i].cluster);
      // Glyphs with the same cluster number stand side by side, so a new number starts a new
      // cluster.
      if (i == 0 || infos[i].cluster != infos[i - 1].cluster) AddCluster(character, font);
      auto& cluster = shaped_.clusters.back();
      ++cluster.glyphCount;
      float advance = static_cast<float>(positions[i].x_advance) * unit;
      // Room on both sides; DrawGlyph moves the outline right by one indent. Accents without an
      // advance stay at zero, or they would push the next letter away.
      if (advance > 0) advance += 2 * font.Indent();
      cluster.advance += advance;
      shaped_.glyphs.push_back({infos[i].codepoint, advance, static_cast<float>(positions[i].x_offset) * unit,
                                static_cast<float>(positions[i].y_offset) * unit});
    }
    // The shaper lists them from left to right.
    auto first = shaped_.clusters.begin() + static_cast<ptrdiff_t>(firstCluster);
    // Only the clusters are turned round; glyphs stay from left to right, and firstGlyph still
    // points at them.
    if (fromRight) std::reverse(first, shaped_.clusters.end());
    // Needs reading order: each cluster reaches to the start of the next, the last one to the end
    // of the run. Clusters at 4 and 7 in a run that ends at 8 hold 3 and 1 characters.
    for (size_t i = firstCluster; i < shaped_.clusters.size(); ++i) {
      auto& cluster = shaped_.clusters[i];
      int next = i + 1 < shaped_.clusters.size() ? shaped_.clusters[i + 1].character : end;
      cluster.count = next - cluster.character;
    }
  }

  void AddCluster(int character, const Font& font) {
    shaped_.clusters.push_back(
        {.character = character,
         .count = 1,
         .font = &font,
         .firstGlyph = static_cast<int>(shaped_.glyphs.size()),
         .glyphCount = 0,
         .advance = 0,
         .level = static_cast<uint8_t>(levels_[character]),
         .paragraphLevel = paragraphLevel_,
         .isBlank = IsBlank(At(character)),
         .isNewLine = false,
         .mayBreakBefore = MayBreakBefore(characters_, static_cast<size_t>(character))});
  }

  // Has no glyphs and no advance; the font is there because each cluster carries one.
  void AddNewLine(int character) {
    AddCluster(character, *shaped_.fonts->Main(bold_));
    shaped_.clusters.back().isNewLine = true;
  }

  ShapedText& shaped_;
  std::u32string characters_;  // as they are drawn
  bool bold_;
  hb_buffer_t* buffer_;
  hb_language_t language_ = nullptr;
  // One entry per character, like fonts_.
  std::vector<FriBidiLevel> levels_;
  std::vector<const Font*> fonts_;
  uint8_t paragraphLevel_ = 0;
};

// Control characters take no room.
void Clean(std::u32string& characters) {
  // Put in place of the character instead of erasing it, because styleOf is indexed by position.
  constexpr char32_t kNothing = 0x200B;
  for (char32_t& c : characters) {
    if (c == U'\t') c = U' ';
    if (c < U' ' && c != U'\n') c = kNothing;
  }
}

}  // namespace

std::shared_ptr<const ShapedText> ShapedText::Of(std::string_view text, const FontStackPtr& fonts, bool bold,
                                                 bool markup, bool capitals) {
  static std::unordered_map<std::string, std::shared_ptr<const ShapedText>> remembered;
  static size_t rememberedSize = 0;
  // The version is part of the key: after a new fallback, texts are shaped again and can use its
  // glyphs.
  std::string key =
      fmt::format("{}/{}/{}{}{}/{}", fonts->Name(), fonts->Version(), bold, markup, capitals, text);
  auto found = remembered.find(key);
  if (found != remembered.end()) return found->second;

  auto shaped = std::make_shared<ShapedText>();
  // Done before parsing, so that both letters get a style entry.
  const std::string letters = capitals ? Replace(text, "ß", "ss") : std::string(text);  // two capitals
  shaped->text = markup ? ParseMarkup(letters) : WithoutMarkup(letters);
  shaped->fonts = fonts;
  Clean(shaped->text.characters);
  Shaper(*shaped, bold, capitals).Run();
  // Leaves before the map gets the text or its key.
  if (WipesFreedMemory::IsOn()) return shaped;  // it may be a secret
  rememberedSize += key.size();
  // Everything is dropped at once; texts still in use live on through their shared pointers. The
  // count restarts with the entry about to be added.
  if (rememberedSize > kMostRemembered) {
    remembered.clear();
    rememberedSize = key.size();
  }
  remembered[std::move(key)] = shaped;
  return shaped;
}

}  // namespace engine
