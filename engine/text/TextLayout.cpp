#include "engine/text/TextLayout.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <utility>

#include "engine/text/ShapedText.h"

namespace engine {
namespace {

constexpr float kTolerance = 0.05f;  // a text fits into the size that it asked for
constexpr float kNoLimit = 1e9f;
constexpr char32_t kEllipsis = U'\u2026';

// Left, middle or right, and top, middle or bottom, as 0, 0.5 or 1.
float ShareLeft(TextAlignment alignment) {
  return static_cast<float>(static_cast<int>(alignment) % 3) / 2;
}
float ShareAbove(TextAlignment alignment) {
  return static_cast<float>(static_cast<int>(alignment) / 3) / 2;
}

// From reading order to the order on the screen: every stretch that runs from right to left is turned round,
// inner ones first.
void Reorder(std::vector<int>& order, const std::vector<ShapedText::Cluster>& clusters) {
  auto level = [&](int cluster) { return clusters[static_cast<size_t>(cluster)].level; };
  int highest = 0;
  for (int cluster : order) highest = std::max<int>(highest, level(cluster));
  for (int depth = highest; depth > 0; --depth) {
    auto isInside = [&](int cluster) { return level(cluster) >= depth; };
    for (auto at = order.begin(); at != order.end();) {
      auto begin = std::find_if(at, order.end(), isInside);
      at = std::find_if_not(begin, order.end(), isInside);
      std::reverse(begin, at);
    }
  }
}

}  // namespace

TextLayout::TextLayout(std::string_view text, const TextStyle& style, const Rect& area)
    : style_(style), area_(area), room_(area.width) {
  if (!style_.font) style_.font = FontStack::Standard();
  main_ = style_.font->Main(style_.bold);
  shaped_ = ShapedText::Of(text, style_.font, style_.bold, style_.markup, style_.capitals);
  boxes_.resize(shaped_->clusters.size());
  glyphs_.reserve(shaped_->glyphs.size());
  if (style_.bestFit) {
    ChooseSize();
  } else {
    Break(style_.size, 1);
  }
  EvenOut();
  if (style_.overflow != TextOverflow::Show) CutOff();
  Place();
}

Vector2 TextLayout::PreferredSize(std::string_view text, TextStyle style, std::optional<float> width) {
  if (style.bestFit) style.size = style.maxSize;
  style.bestFit = false;
  style.overflow = TextOverflow::Show;
  style.wraps = width.has_value();
  return TextLayout(text, style, {0, 0, width.value_or(0), 0}).Bounds().Size();
}

const std::u32string& TextLayout::Characters() const {
  return shaped_->text.characters;
}
const std::vector<std::string>& TextLayout::Links() const {
  return shaped_->text.links;
}

float TextLayout::SizeOf(int cluster) const {
  float tagged = shaped_->text.StyleOf(shaped_->clusters[static_cast<size_t>(cluster)].character).size;
  return tagged > 0 ? tagged * tagFactor_ : fontSize_;
}

float TextLayout::WidthOf(int cluster) const {
  return shaped_->clusters[static_cast<size_t>(cluster)].advance * SizeOf(cluster);
}

bool TextLayout::Break(float fontSize, float tagFactor) {
  fontSize_ = fontSize;
  tagFactor_ = tagFactor;
  lines_.clear();
  float room = style_.wraps ? room_ + kTolerance : kNoLimit;
  auto count = static_cast<int>(shaped_->clusters.size());
  bool wordsAreWhole = true;
  int begin = 0, chance = 0;  // where the last word began
  float width = 0;
  for (int i = 0; i < count; ++i) {
    const auto& cluster = shaped_->clusters[static_cast<size_t>(i)];
    if (cluster.mayBreakBefore) chance = i;
    float more = WidthOf(i);
    if (cluster.isNewLine || (width + more > room && !cluster.isBlank)) {
      bool hasWhole = cluster.isNewLine || chance > begin;
      wordsAreWhole = wordsAreWhole && hasWhole;
      int end = cluster.isNewLine ? i + 1 : hasWhole ? chance : std::max(i, begin + 1);
      AddLine(begin, end);
      begin = chance = end;
      width = 0;
      i = end - 1;
      continue;
    }
    width += more;
  }
  if (begin < count || count == 0 || shaped_->clusters.back().isNewLine) AddLine(begin, count);
  return wordsAreWhole;
}

// No single word is left over in the last line of a centred text: as narrow as the same lines allow.
void TextLayout::EvenOut() {
  size_t lines = lines_.size();
  if (!style_.wraps || lines < 2 || ShareLeft(style_.alignment) != 0.5f) return;
  constexpr float kPrecision = 4;
  float tooNarrow = area_.width / 2;
  while (room_ - tooNarrow > kPrecision) {
    float wide = std::exchange(room_, (room_ + tooNarrow) / 2);
    if (Break(fontSize_, tagFactor_) && lines_.size() == lines) continue;
    tooNarrow = std::exchange(room_, wide);
  }
  Break(fontSize_, tagFactor_);
}

void TextLayout::AddLine(int begin, int end) {
  Line line{.firstCluster = begin, .endCluster = end};
  float width = 0;
  for (int i = begin; i < end; ++i) {
    const auto& cluster = shaped_->clusters[static_cast<size_t>(i)];
    if (!cluster.isNewLine || i == begin) line.size = std::max(line.size, SizeOf(i));
    width += WidthOf(i);
    if (!cluster.isBlank && !cluster.isNewLine) line.width = width;
  }
  if (line.size == 0) line.size = fontSize_;
  lines_.push_back(line);
}

void TextLayout::ChooseSize() {
  auto fitsAt = [this](float size) { return Break(size, size / style_.maxSize) && Fits(); };
  if (fitsAt(style_.maxSize)) return;
  int fits = static_cast<int>(std::ceil(std::min(style_.minSize, style_.maxSize)));  // or is the end of it
  int tooLarge = static_cast<int>(std::ceil(style_.maxSize));
  while (fits + 1 < tooLarge) {
    int middle = (fits + tooLarge) / 2;
    (fitsAt(static_cast<float>(middle)) ? fits : tooLarge) = middle;
  }
  Break(static_cast<float>(fits), static_cast<float>(fits) / style_.maxSize);
}

// The empty strips above the letters of the first line and below those of the last one may stick out.
bool TextLayout::Fits() const {
  float height = Height() - (main_->Ascent() - main_->InkAbove()) * lines_.front().size -
                 (main_->Descent() - main_->InkBelow()) * lines_.back().size;
  if (height > area_.height + kTolerance) return false;
  return std::ranges::all_of(lines_,
                             [this](const Line& line) { return line.width <= area_.width + kTolerance; });
}

float TextLayout::LineHeight(size_t line) const {
  float spacing = line == 0 ? 1 : style_.lineSpacing;
  return (main_->Ascent() + main_->Descent()) * lines_[line].size * spacing;
}

float TextLayout::Height() const {
  float height = 0;
  for (size_t i = 0; i < lines_.size(); ++i) height += LineHeight(i);
  return height;
}

void TextLayout::CutOff() {
  size_t all = lines_.size();
  float emptyBelow = main_->Descent() - main_->InkBelow();
  while (lines_.size() > 1 && Height() - emptyBelow * lines_.back().size > area_.height + kTolerance) {
    lines_.pop_back();
  }
  for (Line& line : lines_) {
    bool textFollows = lines_.size() < all && &line == &lines_.back();
    if (!textFollows && line.width <= area_.width + kTolerance) continue;
    if (style_.overflow == TextOverflow::Ellipsis) {
      line.ellipsis = style_.font->For(kEllipsis, style_.bold).Width(kEllipsis) * line.size;
    }
    Shorten(line, area_.width + kTolerance - line.ellipsis);
  }
}

void TextLayout::Shorten(Line& line, float room) {
  int end = line.firstCluster;
  line.width = 0;
  while (end < line.endCluster && line.width + WidthOf(end) <= room) line.width += WidthOf(end++);
  line.endCluster = end;
}

void TextLayout::Place() {
  float top = area_.Top() - (area_.height - Height()) * ShareAbove(style_.alignment);
  float y = top, left = kNoLimit, right = -kNoLimit;
  for (size_t i = 0; i < lines_.size(); ++i) {
    Line& line = lines_[i];
    y -= LineHeight(i);
    line.baseline = y + main_->Descent() * line.size;
    float width = line.width + line.ellipsis;
    line.left = area_.x + (area_.width - width) * ShareLeft(style_.alignment);
    left = std::min(left, line.left);
    right = std::max(right, line.left + width);
    PlaceLine(static_cast<int>(i));
  }
  bounds_ = {left, y, right - left, top - y};
}

void TextLayout::PlaceLine(int index) {
  const Line& line = lines_[static_cast<size_t>(index)];
  const auto& clusters = shaped_->clusters;
  if (line.firstCluster == line.endCluster && line.ellipsis == 0) return;

  int end = line.endCluster;  // blanks at the end of a line stick out
  while (end > line.firstCluster && (clusters[static_cast<size_t>(end) - 1].isBlank ||
                                     clusters[static_cast<size_t>(end) - 1].isNewLine)) {
    --end;
  }
  std::vector<int> order(static_cast<size_t>(end - line.firstCluster));
  std::iota(order.begin(), order.end(), line.firstCluster);
  Reorder(order, clusters);

  bool fromRight = line.firstCluster < line.endCluster &&
                   clusters[static_cast<size_t>(line.firstCluster)].paragraphLevel % 2 == 1;
  float x = line.left;
  if (fromRight) PlaceEllipsis(line, x);
  for (int cluster : order) PlaceCluster(cluster, index, x);
  if (!fromRight) PlaceEllipsis(line, x);
  for (int cluster = end; cluster < line.endCluster; ++cluster) {
    if (fromRight) {
      float before = cluster == end ? line.left : boxes_[static_cast<size_t>(cluster) - 1].left;
      x = before - WidthOf(cluster);
    }
    PlaceCluster(cluster, index, x);
  }
}

void TextLayout::PlaceCluster(int index, int line, float& x) {
  const auto& cluster = shaped_->clusters[static_cast<size_t>(index)];
  const auto& style = shaped_->text.StyleOf(cluster.character);
  float size = SizeOf(index), baseline = lines_[static_cast<size_t>(line)].baseline;
  boxes_[static_cast<size_t>(index)] = {x, WidthOf(index), line};
  for (int i = cluster.firstGlyph; i < cluster.firstGlyph + cluster.glyphCount; ++i) {
    const auto& glyph = shaped_->glyphs[static_cast<size_t>(i)];
    if (!cluster.isBlank) {
      glyphs_.push_back({cluster.font,
                         glyph.id,
                         size * cluster.font->Scale(),
                         {x + glyph.x * size, baseline + glyph.y * size},
                         cluster.character,
                         style.color});
    }
    x += glyph.advance * size;
  }
}

void TextLayout::PlaceEllipsis(const Line& line, float& x) {
  if (line.ellipsis == 0) return;
  const Font& font = style_.font->For(kEllipsis, style_.bold);
  int last = line.endCluster > line.firstCluster
                 ? shaped_->clusters[static_cast<size_t>(line.endCluster) - 1].character
                 : 0;
  glyphs_.push_back({&font, font.GlyphOf(kEllipsis), line.size, {x, line.baseline}, last, std::nullopt});
  x += line.ellipsis;
}

int TextLayout::LinkAt(Vector2 point) const {
  for (size_t i = 0; i < boxes_.size(); ++i) {
    const Box& box = boxes_[i];
    int link = shaped_->text.StyleOf(shaped_->clusters[i].character).link;
    if (link < 0 || box.line < 0 || point.x < box.left || point.x >= box.left + box.width) continue;
    const Line& line = lines_[static_cast<size_t>(box.line)];
    float below = line.baseline - main_->Descent() * line.size;
    if (point.y >= below && point.y < line.baseline + main_->Ascent() * line.size) return link;
  }
  return -1;
}

int TextLayout::ClusterAt(int character) const {
  auto after = std::ranges::upper_bound(shaped_->clusters, character, {}, &ShapedText::Cluster::character);
  return static_cast<int>(after - shaped_->clusters.begin()) - 1;
}

int TextLayout::FirstCharacter(int line) const {
  auto first = static_cast<size_t>(lines_[static_cast<size_t>(line)].firstCluster);
  return first < shaped_->clusters.size() ? shaped_->clusters[first].character : CharacterCount();
}

int TextLayout::LineOf(int character) const {
  int line = LineCount() - 1;
  while (line > 0 && FirstCharacter(line) > character) --line;
  return line;
}

int TextLayout::LineStart(int character) const {
  return FirstCharacter(LineOf(character));
}

int TextLayout::LineEnd(int character) const {
  int line = LineOf(character);
  return line + 1 < LineCount() ? FirstCharacter(line + 1) - 1 : CharacterCount();
}

TextLayout::Caret TextLayout::CaretBefore(int character) const {
  character = std::clamp(character, 0, CharacterCount());
  const Line& line = lines_[static_cast<size_t>(LineOf(character))];
  Caret caret{{line.left, line.baseline - main_->Descent() * line.size},
              (main_->Ascent() + main_->Descent()) * line.size};
  if (line.firstCluster == line.endCluster) return caret;

  int index = std::min(ClusterAt(character), line.endCluster - 1);
  const auto& cluster = shaped_->clusters[static_cast<size_t>(index)];
  const Box& box = boxes_[static_cast<size_t>(index)];
  float passed =
      std::min(1.0f, static_cast<float>(character - cluster.character) / static_cast<float>(cluster.count));
  if (cluster.isNewLine) passed = 0;
  caret.foot.x = box.left + box.width * (cluster.level % 2 == 1 ? 1 - passed : passed);
  return caret;
}

int TextLayout::CaretAt(Vector2 point) const {
  int line = 0;
  while (line + 1 < LineCount()) {
    const Line& here = lines_[static_cast<size_t>(line)];
    if (point.y >= here.baseline - main_->Descent() * here.size) break;
    ++line;
  }
  int first = FirstCharacter(line), best = first;
  float nearest = kNoLimit;
  for (int character = first; character <= LineEnd(first); ++character) {
    float distance = std::abs(CaretBefore(character).foot.x - point.x);
    if (distance >= nearest) continue;
    nearest = distance;
    best = character;
  }
  return best;
}

int TextLayout::CaretInNextLine(int character, int lines) const {
  int line = LineOf(character) + lines;
  if (line < 0) return 0;
  if (line >= LineCount()) return CharacterCount();
  return CaretAt({CaretBefore(character).foot.x, lines_[static_cast<size_t>(line)].baseline});
}

std::vector<Rect> TextLayout::Selection(int first, int end) const {
  std::vector<Rect> parts;
  for (size_t i = 0; i < boxes_.size(); ++i) {
    const Box& box = boxes_[i];
    int character = shaped_->clusters[i].character;
    if (box.line < 0 || character < first || character >= end) continue;
    const Line& line = lines_[static_cast<size_t>(box.line)];
    float below = line.baseline - main_->Descent() * line.size;
    if (!parts.empty() && parts.back().y == below) {
      Rect& part = parts.back();
      float right = std::max(part.Right(), box.left + box.width);
      part.x = std::min(part.x, box.left);
      part.width = right - part.x;
    } else {
      parts.push_back({box.left, below, box.width, (main_->Ascent() + main_->Descent()) * line.size});
    }
  }
  return parts;
}

}  // namespace engine
