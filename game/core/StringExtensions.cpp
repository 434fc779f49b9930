/*
 * Cuts, searches and formats text, and copies it to the clipboard. Cutting counts characters, so
 * none is split in the middle, while AllIndexesOf gives places in bytes; the two kinds of number
 * must not be mixed.
 */
#include "core/StringExtensions.h"

#include <stdexcept>

#include "engine/base/Strings.h"
#include "engine/platform/Outside.h"

namespace casmora::StringExtensions {

std::string GetFirst(std::string_view source, size_t count) {
  return std::string(FirstCharacters(source, count));
}

std::string GetLast(std::string_view source, size_t count) {
  std::u32string all = ToCharacters(source);
  return all.size() <= count ? std::string(source) : FromCharacters(all.substr(all.size() - count));
}

std::string RemoveLast(std::string_view source, size_t count) {
  size_t length = ToCharacters(source).size();
  return length <= count ? "" : GetFirst(source, length - count);
}

// The rest starts after all bytes of the first character, which in "über" are two.
std::string UppercaseFirst(std::string_view source) {
  std::string first = GetFirst(source, 1);
  return ToUpper(first) + std::string(source.substr(first.size()));
}

std::vector<size_t> AllIndexesOf(std::string_view source, std::string_view value, bool ignoreCase) {
  if (value.empty()) throw std::invalid_argument("the string to find may not be empty");
  std::string text = ignoreCase ? ToLower(source) : std::string(source);
  std::string wanted = ignoreCase ? ToLower(value) : std::string(value);
  std::vector<size_t> places;
  // Going on behind the whole match keeps the places apart: "aa" in "aaaa" is found at 0 and 2,
  // not at 1. An empty value would never move on, hence the throw above.
  for (size_t at = text.find(wanted); at != std::string::npos; at = text.find(wanted, at + wanted.size()))
    places.push_back(at);
  return places;
}

std::string SafeStringFormat(std::string_view source, const std::vector<FormatValue>& args) {
  try {
    return FormatText(source, args);
  } catch (const std::exception& error) {
    log::Warning("{}", error.what());
    return std::string(source);
  }
}

void CopyToClipboard(const std::string& source) {
  Outside::Ask(Service::CopyText, {{"text", source}});
}

}  // namespace casmora::StringExtensions
