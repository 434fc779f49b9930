#pragma once
#include <cstdint>
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include "engine/json/JSONObject.h"
#include "server/core/PriceBook.h"

namespace server {

// The designers' tables that the backend works with: the files of content/backend, and the packed texts. What
// they name is checked here, so that a mistake shows at the start and not in the game.
class Content {
 public:
  // Throws with the file and the reason.
  Content(const std::filesystem::path& folder, const std::filesystem::path& packed);

  engine::JSONObject title;  // sent to every client
  engine::JSONObject newPlayer, testPlayer;
  std::string startVersion;  // names what new players start with
  engine::JSONObject skills, rewards, shop, houseRoad, squads, sampleSquads, samplePlayers;
  std::vector<std::string> cities;            // keys, in the order of their ids
  std::vector<int64_t> housePrices;           // by neighbourhood id, which count from 1
  std::vector<engine::JSONObject> news;       // newest first
  std::vector<engine::JSONObject> showcases;  // finished houses of our own, with whom they belong to
  PriceBook priceBook;
  std::string prices;  // names all that say what houses and work cost

  int LastCity() const { return static_cast<int>(cities.size()) - 1; }
  engine::JSONObject Progression(int houseLevel) const;  // the last row serves all above
  // {"language", "helpShiftLanguageCode", "versionNumber", "gameText"}; English for a language without texts.
  engine::JSONObject Texts(std::string_view language) const;

 private:
  void ReadTexts(const std::filesystem::path& own, const std::filesystem::path& packed);
  void Check() const;

  std::vector<engine::JSONObject> texts_, progression_;
};

}  // namespace server
