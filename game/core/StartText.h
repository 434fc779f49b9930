// What must be said before the server has brought the game's texts.
#pragma once
#include <filesystem>
#include <stdexcept>
#include <string>
#include <string_view>

namespace casmora {

// A text as it was built with the game, in the player's language or else in English.
std::string StartText(std::string_view id, std::string_view fallback = "");

// Why the game can't open, in words for the player.
class CantOpen : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;

  static CantOpen Again();  // it is open already
  static CantOpen WithoutSaving(const std::filesystem::path& folder);
};

}  // namespace casmora
