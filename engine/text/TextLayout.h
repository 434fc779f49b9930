#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"
#include "engine/text/FontStack.h"

namespace engine {

struct ShapedText;

enum class TextAlignment {
  UpperLeft,
  UpperCenter,
  UpperRight,
  MiddleLeft,
  MiddleCenter,
  MiddleRight,
  LowerLeft,
  LowerCenter,
  LowerRight
};

// What happens to text that is larger than its rectangle.
enum class TextOverflow { Show, Cut, Ellipsis };

// All that decides where the characters of a text stand.
struct TextStyle {
  FontStackPtr font;  // null: the standard one
  float size = 36;
  bool bold = false;
  bool markup = true;     // <size=N>, <color=#RRGGBB>, <color=#RRGGBBAA>, <b>, <link=NAME>
  bool capitals = false;  // draws all letters as capitals; the text stays as it is
  TextAlignment alignment = TextAlignment::UpperLeft;
  bool wraps = true;
  TextOverflow overflow = TextOverflow::Show;
  float lineSpacing = 1;
  // The largest size in this range at which the text fits; the sizes of tags change by the same factor.
  bool bestFit = false;
  float minSize = 10, maxSize = 40;

  friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

// A text with the place of every glyph. Places are in the space of the rectangle that it was made for;
// "character" counts the characters that are shown, without tags.
class TextLayout {
 public:
  struct Glyph {
    const Font* font;
    unsigned id;  // of the glyph in its font
    float size;
    Vector2 origin;  // on the baseline
    int character;
    std::optional<Color> color;  // of a tag
  };

  TextLayout(std::string_view text, const TextStyle& style, const Rect& area);

  const std::vector<Glyph>& Glyphs() const { return glyphs_; }
  const std::u32string& Characters() const;
  int CharacterCount() const { return static_cast<int>(Characters().size()); }
  int LineCount() const { return static_cast<int>(lines_.size()); }
  float FontSize() const { return fontSize_; }  // the one that best fit chose
  Rect Bounds() const { return bounds_; }       // around all lines

  // Index of the link at a point; -1 when there is none.
  int LinkAt(Vector2 point) const;
  const std::vector<std::string>& Links() const;

  // A caret stands before a character, or behind the last one.
  struct Caret {
    Vector2 foot;
    float height;
  };
  Caret CaretBefore(int character) const;
  int CaretAt(Vector2 point) const;                     // the nearest place for one
  int CaretInNextLine(int character, int lines) const;  // -1 is the line above
  int LineStart(int character) const;
  int LineEnd(int character) const;
  std::vector<Rect> Selection(int first, int end) const;

  // Room that a text takes in one line, or at a given width.
  static Vector2 PreferredSize(std::string_view text, TextStyle style,
                               std::optional<float> width = std::nullopt);

 private:
  struct Line {
    int firstCluster, endCluster;  // in reading order
    float size = 0;                // of its largest character
    float width = 0;               // without blanks at its end
    float ellipsis = 0;            // width of the dots that end it
    float left = 0, baseline = 0;
  };
  // Where a cluster ended up. Those that were cut off are in no line.
  struct Box {
    float left = 0, width = 0;
    int line = -1;
  };

  float SizeOf(int cluster) const;
  float WidthOf(int cluster) const;
  bool Break(float fontSize, float tagFactor);  // false when a word had to be cut
  void EvenOut();
  void AddLine(int begin, int end);
  void ChooseSize();
  bool Fits() const;
  void CutOff();
  void Shorten(Line& line, float room);
  float Height() const;
  float LineHeight(size_t line) const;
  void Place();
  void PlaceLine(int line);
  void PlaceCluster(int cluster, int line, float& x);
  void PlaceEllipsis(const Line& line, float& x);
  int ClusterAt(int character) const;
  int LineOf(int character) const;
  int FirstCharacter(int line) const;

  TextStyle style_;
  Rect area_;
  float room_;  // width of the lines
  FontPtr main_;
  std::shared_ptr<const ShapedText> shaped_;
  float fontSize_ = 0, tagFactor_ = 1;
  Rect bounds_;
  std::vector<Line> lines_;
  std::vector<Glyph> glyphs_;
  std::vector<Box> boxes_;  // by cluster
};

}  // namespace engine
