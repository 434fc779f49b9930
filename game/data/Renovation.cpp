/*
 * Converts renovations to and from their stored text, strictly for finished ones and forgivingly
 * for jobs under way. Both rely on WholeNumber: when it finds no number, SetCollectionsText
 * throws, while ReadLenient falls back to another value. The rest tells whose job it is and copies
 * a job without its times.
 */
#include "data/Renovation.h"

#include <charconv>

#include "core/GameQueries.h"

namespace casmora {
namespace {

template <typename Number>
std::optional<Number> WholeNumber(std::string_view text) {
  Number number{};
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  // Overflow, an empty text and leftovers as in "12a" all give nothing.
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  return number;
}

}  // namespace

std::string Renovation::CollectionsText() const {
  return fmt::format("{}{}|{}", renovated ? "" : "d", collection, originalCollection);
}

void Renovation::SetCollectionsText(std::string text) {
  std::vector<std::string> parts = Split(text, "|");
  std::string& first = parts[0];
  // For "d12|7" the d means not renovated; the mark is then cut off, leaving 12, with 7 as the
  // original. An x counts as renovated even next to a d.
  renovated = first.find('d') == std::string::npos || first.find('x') != std::string::npos;
  if (first.find_first_of("dx") != std::string::npos) first.erase(0, 1);
  auto now = WholeNumber<int>(first);
  if (!now) throw std::invalid_argument("no collection in \"" + text + "\"");
  collection = *now;
  if (parts.size() == 2) originalCollection = JSONValue(parts[1]).As<int>();
}

bool RenovationInProgress::IsOwnedByPlayer() const {
  return playerCode.empty() || playerCode == GameQueries::Get().playerCode();
}

RenovationInProgress RenovationInProgress::StyleCopy() const {
  RenovationInProgress copy;
  // Copies the base part only, so deadlines, counters and playerCode keep their defaults.
  static_cast<IRenovation&>(copy) = *this;
  copy.neighborhood = neighborhood;
  copy.house = house;
  copy.multiplier = multiplier;
  return copy;
}

void RenovationInProgress::ReadLenient(const JSONObject& object) {
  auto time = WholeNumber<uint64_t>(object.Text("deadLines"));
  // Each deadline stands in for the other: "abc" with an originalDeadline of 500 gives 500, and
  // without an originalDeadline both take the time from "deadLines".
  deadline = time ? *time : object.Get<uint64_t>("originalDeadline");
  originalDeadline = object.Has("originalDeadline") ? object.Get<uint64_t>("originalDeadline") : deadline;
  std::string text = object.Text("collection");
  if (text.find('x') != std::string::npos) text.erase(0, 1);
  collection = WholeNumber<int>(text).value_or(0);
}

}  // namespace casmora
