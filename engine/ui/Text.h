#pragma once
#include <limits>
#include <optional>
#include <string>

#include "engine/text/TextLayout.h"
#include "engine/ui/Graphic.h"

namespace engine {

// A label. Its colour and that of a tag: the tag's wins, the label's alpha fades both.
class Text : public Graphic, public ILayoutSize {
 public:
  const std::string& GetText() const { return text_; }
  void SetText(std::string text);  // the same text again costs nothing
  std::string ShownText() const;   // without tags

  const FontStackPtr& GetFont() const { return style_.font; }
  float FontSize() const { return style_.size; }
  bool IsBold() const { return style_.bold; }
  bool Capitals() const { return style_.capitals; }
  TextAlignment Alignment() const { return style_.alignment; }
  bool Wraps() const { return style_.wraps; }
  TextOverflow Overflow() const { return style_.overflow; }
  float LineSpacing() const { return style_.lineSpacing; }
  void SetFont(FontStackPtr font) { Change(style_.font, std::move(font)); }
  void SetFontSize(float size) { Change(style_.size, size); }
  void SetBold(bool bold) { Change(style_.bold, bold); }
  void SetCapitals(bool capitals) { Change(style_.capitals, capitals); }
  void SetAlignment(TextAlignment alignment) { Change(style_.alignment, alignment); }
  void SetWraps(bool wraps) { Change(style_.wraps, wraps); }
  void SetOverflow(TextOverflow overflow) { Change(style_.overflow, overflow); }
  void SetLineSpacing(float spacing) { Change(style_.lineSpacing, spacing); }

  // Off for what players write.
  bool HasMarkup() const { return style_.markup; }
  void SetMarkup(bool markup) { Change(style_.markup, markup); }

  // Instead of the font size: the largest one in a range at which the text fits.
  bool BestFit() const { return style_.bestFit; }
  float MinSize() const { return style_.minSize; }
  float MaxSize() const { return style_.maxSize; }
  void SetBestFit(bool bestFit) { Change(style_.bestFit, bestFit); }
  void SetMinSize(float size) { Change(style_.minSize, size); }
  void SetMaxSize(float size) { Change(style_.maxSize, size); }

  // For text that appears bit by bit. Tags don't count.
  static constexpr int kAllCharacters = std::numeric_limits<int>::max();
  int VisibleCharacters() const { return visible_; }
  void SetVisibleCharacters(int count);
  int CharacterCount() const { return Layout().CharacterCount(); }

  // The link under a pixel of the screen; -1 when there is none.
  int LinkAt(Vector2 pixel) const;

  // As it stands in the rectangle now.
  const TextLayout& Layout() const;
  LayoutSize GetLayoutSize(Axis axis) const override;

 protected:
  void BuildQuads(QuadList& quads) override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend struct TextResolution;

  template <typename T>
  void Change(T& value, T to) {
    if (value == to) return;
    value = std::move(to);
    Changed();
  }
  void Changed();
  float PixelsPerUnit() const;
  void AddEffects(QuadList& quads);

  std::string text_;
  TextStyle style_;
  int visible_ = kAllCharacters;

  mutable std::optional<TextLayout> layout_;
  mutable Rect layoutArea_;
  mutable int layoutFonts_ = 0;    // version of the fonts that it was made with
  mutable int layoutVersion_ = 0;  // rises with every new one

  // The glyphs that are shown are as fine as the screen showed them when they were chosen.
  float pixelsPerUnit_ = 0;
  unsigned place_ = 0;  // version of the transform when that was last checked
  bool moved_ = false;
  size_t listed_ = 0;
};

}  // namespace engine
