/*
 * Splits a text with tags into bare characters and a style index for each of them. FindTags first
 * collects the tags that are valid and paired, then ParseMarkup walks through them with a stack of
 * style indices, copying the text in between. Opening a tag derives a new style from the one on
 * top, closing it returns to the one before. Tags that were turned down are never cut out, so they
 * end up among the characters.
 */
#include "engine/text/Markup.h"

#include <charconv>

#include "engine/base/Strings.h"

namespace engine {
namespace {

constexpr size_t kLongestTag = 300;
constexpr float kLargestSize = 500;
// Style indices are stored as uint16_t, so this has to stay below 65536.
constexpr size_t kMostStyles = 60000;

struct Tag {
  std::string name, value;
  bool closes = false;
  size_t begin = 0, end = 0;
  int partner = -1;  // index of the tag that closes or opens it
};

// Used twice: ReadTag tries a tag on a scratch style to learn whether it is valid, Inner applies
// it to the real one. The style may be changed even when the result is false.
bool ReadStyle(const Tag& tag, MarkedText::Style& style) {
  const std::string& value = tag.value;
  if (tag.name == "b") {
    style.bold = true;
    return value.empty();
  }
  if (tag.name == "size") {
    // The number has to fill the whole value: "20px" stops at the p and is refused.
    auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), style.size);
    return error == std::errc() && end == value.data() + value.size() && style.size > 0 &&
           style.size <= kLargestSize;
  }
  if (tag.name == "color") {
    style.color = Color::Parse(value);
    return style.color.has_value();
  }
  return tag.name == "link" && !value.empty();
}

std::optional<Tag> ReadTag(const std::u32string& text, size_t begin) {
  size_t end = text.find(U'>', begin);
  // Also bounds the work for a lone '<' far ahead of the next '>'.
  if (end == std::u32string::npos || end - begin > kLongestTag) return std::nullopt;
  std::string inside = FromCharacters(std::u32string_view(text).substr(begin + 1, end - begin - 1));
  Tag tag;
  tag.begin = begin;
  tag.end = end + 1;
  tag.closes = inside.starts_with('/');
  if (tag.closes) inside.erase(0, 1);
  size_t equals = inside.find('=');
  tag.name = inside.substr(0, equals);
  if (equals != std::string::npos) tag.value = inside.substr(equals + 1);
  if (tag.value.size() >= 2 && tag.value.front() == '"' && tag.value.back() == '"') {
    tag.value = tag.value.substr(1, tag.value.size() - 2);
  }
  // A closing tag is a bare name; whether that name means anything shows when FindTags looks for
  // its opening tag.
  if (tag.closes) return tag.name.empty() || equals != std::string::npos ? std::nullopt : std::optional(tag);
  MarkedText::Style style;
  return ReadStyle(tag, style) ? std::optional(tag) : std::nullopt;
}

// Only tags that found their counterpart have one. A closing tag takes the nearest open one of its name; what
// was opened in between and never closed is text.
std::vector<Tag> FindTags(const std::u32string& text) {
  std::vector<Tag> tags;
  std::vector<size_t> open;
  for (size_t at = text.find(U'<'); at != std::u32string::npos; at = text.find(U'<', at + 1)) {
    auto tag = ReadTag(text, at);
    if (!tag) continue;
    size_t index = tags.size();
    if (tag->closes) {
      // In "<b>x<size=20>y</b>" the search passes over size and finds b. Both leave the open list,
      // size without a partner, so the result is a bold "x<size=20>y".
      size_t depth = open.size();
      while (depth > 0 && tags[open[depth - 1]].name != tag->name) --depth;
      if (depth == 0) continue;
      tag->partner = static_cast<int>(open[depth - 1]);
      tags[open[depth - 1]].partner = static_cast<int>(index);
      open.resize(depth - 1);
    } else {
      open.push_back(index);
    }
    tags.push_back(*tag);
  }
  // Partners are indices from before this removal and don't fit the shortened list; from here on
  // only the order of the tags counts.
  std::erase_if(tags, [](const Tag& tag) { return tag.partner < 0; });
  return tags;
}

// Styles inside of one another add up.
MarkedText::Style Inner(MarkedText::Style style, const Tag& tag, MarkedText& marked) {
  ReadStyle(tag, style);
  if (tag.name == "link") {
    style.link = static_cast<int>(marked.links.size());
    marked.links.push_back(tag.value);
  }
  return style;
}

void Append(MarkedText& marked, std::u32string_view characters, uint16_t style) {
  marked.characters += characters;
  // Fills in the new characters only; earlier ones keep their style.
  marked.styleOf.resize(marked.characters.size(), style);
}

}  // namespace

MarkedText ParseMarkup(std::string_view text) {
  std::u32string all = ToCharacters(text);
  MarkedText marked;
  marked.styles.emplace_back();
  std::vector<uint16_t> open = {0};
  size_t at = 0;
  for (const Tag& tag : FindTags(all)) {
    Append(marked, std::u32string_view(all).substr(at, tag.begin - at), open.back());
    at = tag.end;
    if (tag.closes) {
      open.pop_back();
    } else {
      if (marked.styles.size() < kMostStyles) {
        marked.styles.push_back(Inner(marked.styles[open.back()], tag, marked));
      }
      // Pushed even when no style was added, because the closing tag pops one entry in any case.
      open.push_back(static_cast<uint16_t>(marked.styles.size() - 1));
    }
  }
  Append(marked, std::u32string_view(all).substr(at), open.back());
  return marked;
}

MarkedText WithoutMarkup(std::string_view text) {
  MarkedText marked;
  marked.styles.emplace_back();
  Append(marked, ToCharacters(text), 0);
  return marked;
}

}  // namespace engine
