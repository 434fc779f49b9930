#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"

// Characters are whole ones, also beyond English.
namespace casmora::StringExtensions {

std::string GetFirst(std::string_view source, size_t count);
std::string GetLast(std::string_view source, size_t count);
std::string RemoveLast(std::string_view source, size_t count);
std::string UppercaseFirst(std::string_view source);
// One after the other, never overlapping, counted in bytes. Throws without a value.
std::vector<size_t> AllIndexesOf(std::string_view source, std::string_view value, bool ignoreCase = false);
// The source as it is when the arguments don't fit.
std::string SafeStringFormat(std::string_view source, const std::vector<FormatValue>& args);
void CopyToClipboard(const std::string& source);

}  // namespace casmora::StringExtensions
