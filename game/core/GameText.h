#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"
#include "engine/base/Numbers.h"

namespace casmora {

// The game's texts in the player's language, wherever they came from.
class GameTexts {
 public:
  enum class GameTextType { game, achievement, missions, dialogue, renovation, sponsorship, items, hints };

  // For names that come with data, and for keys that mean something else in another table. A missing text is
  // looked for in the other tables, then the fallback stands in. Arguments fill "{0}", "{1}" ...
  template <typename... Args>
  static std::string GetTextStatic(std::string_view id, std::string_view fallback,
                                   GameTextType type = GameTextType::game, const Args&... args) {
    return Formatted(Find(id, fallback, type), id, {FormatValue(args)...});
  }
  // For keys in the code. Before the server has answered, the texts that were built with the game stand in.
  template <typename... Args>
  static std::string TextOf(std::string_view key, const Args&... args) {
    return Formatted(Find(key, std::nullopt, GameTextType::game), key, {FormatValue(args)...});
  }
  static bool TextExists(std::string_view id);

 private:
  static std::string Find(std::string_view id, std::optional<std::string_view> fallback, GameTextType type);
  static std::string Formatted(std::string text, std::string_view id, const std::vector<FormatValue>& args);
};

// What the player reads: the text of a key in his language. `casmora-content check` knows the keys in the
// code.
template <typename... Args>
std::string GameText(std::string_view key, const Args&... args) {
  return GameTexts::TextOf(key, args...);
}

}  // namespace casmora
