#include "core/StartText.h"

#include "core/GameConstants.h"
#include "core/Languages.h"
#include "engine/storage/Files.h"

namespace casmora {

std::string StartText(std::string_view id, std::string_view fallback) {
  std::string language = "english";
  Guarded("language", [&] { language = ToLower(Languages::Preferred()); });  // it lies in the player's folder
  auto file = Files::Read(GameConstants::ContentFolder() / "texts" / language / "start.json");
  JSONObject texts = JSONObject::TryParse(file.value_or("")).value_or(JSONObject());
  return texts.Has(id) ? texts.Text(id) : std::string(fallback);
}

CantOpen CantOpen::Again() {
  return CantOpen(StartText("start_again", "Casmora is already open."));
}

CantOpen CantOpen::WithoutSaving(const std::filesystem::path& folder) {
  std::string text = StartText(
      "start_unsaved",
      "Your game can't be saved. Either the disk is full,\nor Casmora may not write to its folder:\n{0}");
  return CantOpen(FormatText(text, {folder.string()}));
}

}  // namespace casmora
