/*
 * Picks the language the game speaks. A choice stored in the preferences wins over the device's
 * language, which goes through a table from the device's name to the game's own. A device language
 * without a row gives English.
 */
#include "core/Languages.h"

#include <map>

#include "core/LocalPrefsUtil.h"
#include "engine/base/Strings.h"
#include "engine/platform/Device.h"

namespace casmora {
namespace {

// By the device's name for a language; all others get English.
const std::map<std::string, std::string, std::less<>> kLanguageOfDevice = {
    {"Arabic", "Arabic"},
    {"Chinese", "Chinese_Mandarin_Simplified"},
    {"ChineseSimplified", "Chinese_Mandarin_Simplified"},
    {"ChineseTraditional", "Chinese_Mandarin_Traditional"},
    {"French", "French"},
    {"German", "German"},
    {"Indonesian", "Indonesian"},
    {"Italian", "Italian"},
    {"Japanese", "Japanese"},
    {"Korean", "Korean"},
    {"Norwegian", "Norwegian"},
    {"Portuguese", "Portuguese_Brazil"},
    {"Russian", "Russian"},
    {"Spanish", "Spanish_castilian"},
    {"Swedish", "Swedish"},
    {"Turkish", "Turkish"},
};

}  // namespace

// A stored choice comes back in lower case, while a device's language keeps its capitals, as in
// "Chinese_Mandarin_Simplified". StartText lowers the result before it compares.
std::string Languages::Preferred() {
  std::string chosen = LocalPrefsUtil::GetString(LocalPrefsType::SETTINGS_LANGUAGE);
  if (!chosen.empty()) return engine::ToLower(chosen);
  auto known = kLanguageOfDevice.find(engine::Device::Facts().language);
  return known == kLanguageOfDevice.end() ? "English" : known->second;
}

}  // namespace casmora
