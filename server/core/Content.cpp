/*
 * Loads the designers' JSON tables, lays the packed prices and texts over them, and throws when
 * the tables don't fit together. The constructor does all of it in one go: first the files, then
 * ReadTexts, then Check, and last the hash that names the prices. Progression and Texts pick rows
 * without looking whether there are any, because Check and ReadTexts have made sure of it by then.
 * A new table that refers to another one by name belongs into Check as well.
 */
#include "server/core/Content.h"

#include <algorithm>
#include <array>
#include <fstream>
#include <iterator>
#include <stdexcept>

#include "engine/base/Strings.h"
#include "engine/crypto/Hash.h"
#include "engine/storage/PackedFiles.h"
#include "server/core/Call.h"

namespace server {

using engine::JSONObject;
using engine::JSONValue;

namespace {

// Without one of these the game's start-up stops.
constexpr std::array<std::string_view, 44> kRequired{
    "ProgressionTable", "RenovationTimers", "TimersModifier", "OverrideTimers", "ProblemAreasScaling",
    "OfferData", "CityOfferIncreaseRateMap", "ThreeStarBlitzValues", "Levelexp",
    "SkillProgressionColorUnlock", "CityUnlockProgression", "SlotData", "MoneyTrees", "AdsRushTime",
    "MainMissions", "BonusMissions", "WeeklyMissions", "MissionCityMultiplier", "persistentDailyMissions",
    "Achievements", "DailyGifts", "CityUnlockDialog", "HeartsPackages", "BundlesPackages", "StoreData",
    "Workers", "MiniGameData", "PowerUpStats", "AmazonData", "Share", "TasteMakerRank", "VoteData",
    "GuildData", "SpecialEvents", "FontData", "CurrentAppVersion", "CurrentVersion",
    // and these would let the backend itself pay nothing
    "HouseRush", "LoginBonus", "ProductPrices", "MultipleHouseBoost", "WorkerValueChange", "RavurerData",
    "Maintenance"};

std::string ReadText(const std::filesystem::path& file) {
  std::ifstream in(file, std::ios::binary);
  if (!in) throw std::runtime_error(fmt::format("{} can't be read", file.string()));
  return {std::istreambuf_iterator<char>(in), {}};
}

// ReadText names the file in its own error, but the parser knows only the text, so its errors get
// the path here.
JSONObject ReadFile(const std::filesystem::path& file) {
  try {
    return JSONObject::Parse(ReadText(file));
  } catch (const engine::JSONError& error) {
    throw std::runtime_error(fmt::format("{}: {}", file.string(), error.what()));
  }
}

// A designer may have changed what houses cost in a neighbourhood.
void TakeSavedPrices(const std::filesystem::path& packed, std::vector<int64_t>& prices) {
  const std::filesystem::path bundle = packed / "AssetBundles" / "Android" / "neighbortexts";
  // Without the bundle the prices from neighborhoods.json stay as they are.
  if (!std::filesystem::exists(bundle)) return;
  const engine::PackedFiles neighborhoods(bundle);
  for (const std::string& file : neighborhoods.Files()) {
    // The neighbourhood lies under a name of its own, so the first member is taken, whatever it is
    // called.
    const JSONObject document = JSONObject::Parse(*neighborhoods.Read(file)),
                     neighborhood = document.Object(document.Names().at(0));
    // Ids count from 1: id 4 changes prices[3]. Id 0 wraps around to the largest size_t, which the
    // comparison below leaves out, like ids beyond the list.
    const auto place = neighborhood.Get<size_t>("neighborhoodID") - 1;
    if (place < prices.size()) prices[place] = neighborhood.Get<int64_t>("maxHousePrice");
  }
}

void Expect(bool condition, std::string_view file, std::string_view what) {
  if (!condition) throw std::runtime_error(fmt::format("{}: {}", file, what));
}

}  // namespace

// priceBook is built from the title, so the title has to be declared before it in the class:
// members are initialized in that order.
Content::Content(const std::filesystem::path& folder, const std::filesystem::path& packed)
    : title(ReadFile(folder / "backend" / "title-data.json")), priceBook(packed, title) {
  std::filesystem::path own = folder / "backend";
  newPlayer = ReadFile(own / "new-player.json");
  testPlayer = ReadFile(own / "test-player.json");
  skills = ReadFile(own / "skills.json");
  rewards = ReadFile(own / "rewards.json");
  shop = ReadFile(own / "shop.json");
  houseRoad = ReadFile(own / "house-road.json");
  squads = ReadFile(own / "squads.json");
  sampleSquads = ReadFile(own / "sample-squads.json");
  samplePlayers = ReadFile(own / "sample-players.json");
  housePrices = ReadFile(own / "neighborhoods.json").Get<std::vector<int64_t>>("maxHousePrice");
  TakeSavedPrices(packed, housePrices);
  news = ReadFile(own / "news.json").Objects("posts");
  // Stable, so that posts of the same date keep their order from the file.
  std::ranges::stable_sort(news, std::greater(),
                           [](const JSONObject& post) { return post.Get<int64_t>("date"); });
  // This file is optional; without it there are no showcases.
  if (std::filesystem::exists(packed / "showcases.json"))
    showcases = ReadFile(packed / "showcases.json").Objects("houses");
  for (const JSONObject& city : title.Objects("MissionCityMultiplier")) cities.push_back(city.Text("id"));
  progression_ = title.Objects("ProgressionTable");
  ReadTexts(own / "texts", packed / "texts");
  // Comes after all tables are read, since it compares them with each other.
  Check();
  // The hash has to cover each source of prices: the title, the house prices with the saved ones
  // already in them, and the spreadsheets if the price book has any. The space before each price
  // keeps 12 and 34 apart from 123 and 4.
  std::string tables = title.ToText();
  for (int64_t price : housePrices) tables += fmt::format(" {}", price);
  if (!priceBook.IsEmpty()) tables += ReadText(packed / "AssetBundles" / "Android" / "spreadsheets");
  prices = engine::ContentHash(tables);
}

JSONObject Content::Progression(int houseLevel) const {
  // With five rows, level 7 gets row 4 and level -1 gets row 0. An empty table would make size() -
  // 1 wrap around; Check rules that out.
  return progression_[std::min(static_cast<size_t>(std::max(0, houseLevel)), progression_.size() - 1)];
}

JSONObject Content::Texts(std::string_view language) const {
  auto isThis = [&language](const JSONObject& texts) {
    return engine::EqualIgnoringCase(texts.Text("language"), language);
  };
  auto found = std::ranges::find_if(texts_, isThis);
  // ReadTexts has put English at the front, so the first entry is the fallback.
  return found == texts_.end() ? texts_[0] : *found;
}

// A language has a file of its own here, and a folder of the builder's with a file for each category of
// texts. English comes first: it serves all others.
void Content::ReadTexts(const std::filesystem::path& own, const std::filesystem::path& packed) {
  for (const auto& entry : std::filesystem::directory_iterator(own)) {
    std::string name = entry.path().stem().string();
    JSONObject language = ReadFile(entry.path()), categories = language.Object("gameText");
    std::error_code none;
    // The error code keeps a missing folder from throwing: the loop then has nothing to go
    // through, and the language keeps its own texts.
    for (const auto& file : std::filesystem::directory_iterator(packed / name, none)) {
      if (file.path().extension() != ".json") continue;
      // The file's name is the category: english/game.json goes over "game" in the gameText of
      // english.json. By the rules of Merge a packed text replaces the one of the same name, and a
      // null removes it.
      Merge(categories.Object(file.path().stem().string()), ReadFile(file.path()));
    }
    // The version comes from the merged texts, so a change in either source gives another one.
    JSONObject texts{{"language", name},
                     {"helpShiftLanguageCode", language.Text("code")},
                     {"versionNumber", engine::ContentHash(categories.ToText()).substr(0, 8)},
                     {"gameText", categories}};
    // The order in which a directory is listed isn't fixed, so English has to be put first here;
    // the others follow as they come.
    texts_.insert(name == "english" ? texts_.begin() : texts_.end(), texts);
  }
  Expect(!texts_.empty() && texts_[0].Text("language") == "english", "backend/texts", "there is no English");
}

// Throws at the first rule that is broken, with the file to look into. The later checks build on
// the earlier ones: housePrices, for example, is held against the cities before the event houses
// are held against housePrices.
void Content::Check() const {
  // Only looks whether the tables are there; what is in some of them is checked below.
  for (std::string_view key : kRequired)
    Expect(title.Has(key), "title-data.json", fmt::format("{} is missing", key));
  // Progression takes the last row by size() - 1, so neither list may be empty.
  Expect(!cities.empty() && progression_.size() == cities.size(), "title-data.json",
         "ProgressionTable and MissionCityMultiplier need a row for each city");
  // Five cities, for example, need exactly 15 prices.
  Expect(housePrices.size() == cities.size() * 3, "neighborhoods.json", "each city has three neighbourhoods");
  Expect(title.Object("MoneyTrees").Get<int64_t>("coolDownInterval") > 0, "title-data.json",
         "MoneyTrees.coolDownInterval must be above 0");
  Expect(texts_[0].Object("gameText").Object("game").Has("hearts"), "backend/texts/english.json",
         "the game waits for the text \"hearts\"");
  for (const std::string& city : title.Object("CityUnlockProgression").Names()) {
    Expect(std::ranges::count(cities, city) > 0, "CityUnlockProgression",
           fmt::format("there is no city {}", city));
  }
  for (const std::string& skill : skills.Names()) {
    std::string next = skills.Object(skill).Text("opens");
    // An empty name is fine: such a skill opens nothing.
    Expect(next.empty() || skills.Has(next), "skills.json",
           fmt::format("{} opens {}, which is no skill", skill, next));
  }
  // The persistent offers and those of all turns go into one list, because the same rules hold for
  // both.
  std::vector<JSONObject> offers = shop.Objects("persistent");
  for (const JSONObject& turn : shop.Objects("turns"))
    std::ranges::copy(turn.Objects("offers"), std::back_inserter(offers));
  for (const JSONObject& offer : offers) {
    // An offer may name its skill apart from its item. The skill has to be in skills.json, but the
    // price is looked up by the item.
    std::string item = offer.Text("currentOffer"), skill = offer.Has("skill") ? offer.Text("skill") : item;
    Expect(skills.Has(skill) && title.Object("StoreData").Object("storePrices").Has(item), "shop.json",
           fmt::format("{} is no skill with a price", item));
    const std::string type = offer.Text("type");
    Expect(type == "staging" || type == "construction" || type == "stagingRoom", "shop.json",
           fmt::format("{} can't have the type \"{}\"", item, type));
  }
  JSONObject gifts = shop.Object("decorGifts");
  Expect(gifts.Get<int>("days") > 0 && !gifts.Get<std::vector<std::string>>("props").empty(), "shop.json",
         "decorGifts needs props and days");
  JSONObject limited = shop.Object("limited"), weekends = limited.Object("weekend");
  // The starter offer, the city offer and one for each season of the weekend ones all have to be
  // sold as a package.
  std::vector<JSONObject> packages{limited.Object("starter"), limited.Object("city")};
  for (const std::string& season : weekends.Names()) packages.push_back(weekends.Object(season));
  for (const JSONObject& offer : packages) {
    std::string package = offer.Text("packageId");
    // A package may stand in either table, but it needs a price in ProductPrices in both cases.
    bool exists = title.Object("HeartsPackages").Has(package) || title.Object("BundlesPackages").Has(package);
    Expect(exists && title.Object("ProductPrices").Has(package), "shop.json",
           fmt::format("{} is no package with a price", package));
  }
  Expect(!houseRoad.Objects("seasons").empty(), "house-road.json", "there is no season");
  Expect(squads.Get<int>("seasonDays") > 0 && !squads.Get<std::vector<std::string>>("divisions").empty() &&
             !squads.Objects("eventHouses").empty(),
         "squads.json", "seasonDays, divisions and eventHouses are needed");
  for (const JSONObject& event : rewards.Objects("calendar")) {
    const std::string type = event.Text("type");
    // Each type in the calendar needs a ladder among the sample players, except for
    // elbowGreaseEvent.
    Expect(type == "elbowGreaseEvent" || samplePlayers.Object("ladders").Has(type), "sample-players.json",
           fmt::format("nobody made up plays for {}", type));
  }
  Expect(!samplePlayers.Get<std::vector<JSONValue>>("people").empty(), "sample-players.json",
         "there are no people");
  for (const JSONObject& house : squads.Objects("eventHouses")) {
    // Counts from 1 like the ids above: with 15 prices, 1 to 15 pass and 0 doesn't, so that
    // neighborhood - 1 is a valid place in housePrices.
    auto neighborhood = house.Get<size_t>("neighborhood");
    Expect(
        priceBook.HasHouse(house.Text("template")) && neighborhood > 0 && neighborhood <= housePrices.size(),
        "squads.json", fmt::format("there is no {}", house.ToText()));
  }
}

}  // namespace server
