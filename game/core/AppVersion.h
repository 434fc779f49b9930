/*
 * Turns a version text into numbers that can be compared, and gives the running app's version as
 * text.
 */
#pragma once
#include <array>
#include <compare>
#include <optional>
#include <string>
#include <string_view>

#include "engine/base/Numbers.h"

namespace casmora {

// "4.3.0.119745": two to four numbers. A missing part ranks below any that is there.
class AppVersion {
 public:
  // Gives nothing for one part, more than four, a part that is no number or a negative one.
  static std::optional<AppVersion> Parse(std::string_view text) {
    std::vector<std::string> parts = engine::Split(text, ".");
    if (parts.size() < 2 || parts.size() > 4) return std::nullopt;
    AppVersion version;
    for (size_t i = 0; i < parts.size(); ++i) {
      auto number = engine::ParseNumber<int>(parts[i]);
      if (!number || *number < 0) return std::nullopt;
      version.parts_[i] = *number;
    }
    return version;
  }

  static const std::string& CurrentAppVersion();
  static std::string BundleVersion();  // without the build
  static std::string BuildNumber();

  // Compares part by part from the left, so 4.10 ranks above 4.9, and "4.3" below "4.3.0" because
  // -1 is less than 0.
  friend auto operator<=>(const AppVersion&, const AppVersion&) = default;

 private:
  std::array<int, 4> parts_{-1, -1, -1, -1};
};

}  // namespace casmora
