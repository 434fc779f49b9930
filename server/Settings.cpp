/*
 * Fills four text settings by walking a table of names and member pointers, first from a file in
 * the data folder, then from environment variables.
 */
#include "server/Settings.h"

#include <array>
#include <cstdlib>
#include <fstream>
#include <iterator>

#include "engine/json/JSONObject.h"

namespace server {

void Settings::ReadKeys() {
  struct Key {
    const char *setting, *variable;
    std::string Settings::*value;
  };
  constexpr std::array<Key, 4> kKeys{
      {{"signingKey", "CASMORA_SIGNING_KEY", &Settings::signingKey},
       {"initToken", "CASMORA_INIT_TOKEN", &Settings::initToken},
       {"debugToken", "CASMORA_DEBUG_TOKEN", &Settings::debugToken},
       {"friendsNetwork", "CASMORA_FRIENDS_NETWORK", &Settings::friendsNetwork}}};
  engine::JSONObject file;
  if (std::ifstream in(data / "settings.json", std::ios::binary); !data.empty() && in) {
    file = engine::JSONObject::Parse(std::string(std::istreambuf_iterator<char>(in), {}));
  }
  for (const Key& key : kKeys) {
    if (file.Has(key.setting)) this->*key.value = file.Text(key.setting);
    // Comes second, so the environment wins over the file, even with an empty value. A key found
    // in neither place keeps what it had.
    if (const char* value = std::getenv(key.variable)) this->*key.value = value;
  }
}

}  // namespace server
