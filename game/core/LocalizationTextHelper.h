#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "core/Engine.h"

namespace casmora {

// Texts that come with a scene of their own instead of the server's tables.
class LocalizationTextHelper : public Component {
 public:
  explicit LocalizationTextHelper(std::string_view json = "{}") : js(JSONObject::Parse(json)) {}

  std::optional<std::string> getGameText(std::string_view key) const {
    if (js.Has(key)) return js.Text(key);
    log::Error("TEXTMANAGER :: getTutorialDialogue :: JSON ERROR GETTING TUTORIAL TEXT");
    return std::nullopt;
  }

  JSONObject js;
};

}  // namespace casmora
