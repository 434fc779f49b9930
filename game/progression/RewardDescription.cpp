/*
 * Turns a table's reward description into what a screen needs to show it: a picture, a pair of
 * labels with a preferred one, and a price in hearts. Each of the three functions branches on the
 * reward type and falls back to the subtype. Props take a detour through the catalogue, since
 * their pictures and texts are filed under the row's id. Nothing here changes the player's state.
 */
#include "progression/RewardDescription.h"

#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/PowerUp.h"
#include "engine/assets/Assets.h"
#include "hub/Catalogue.h"
#include "hub/Pictures.h"
#include "progression/RewardManager.h"
#include "store/StorePrices.h"

namespace casmora {
namespace {

using Type = GameTexts::GameTextType;

// By which pictures and texts know a prop.
std::string PropName(const RewardTitleData& reward) {
  // A prop that the catalogue does not know keeps its own id as name, so the lookups that follow
  // still have a key.
  const MetaDataPropRow* row = Catalogue::GetMetaDataPropByPropId(reward.PropId());
  return row ? row->id : reward.PropId();
}

// For a prop "chair" this tries "prop_chair_shortName" first, and reads "prop_chair_name" only
// when that text does not exist.
std::string PropText(const std::string& prop) {
  std::string key = "prop_" + prop;
  if (GameTexts::TextExists(key + "_shortName")) return GameText(key + "_shortName");
  return GameTexts::GetTextStatic(key + "_name", prop);
}

// A single booster shows its rarity in place of a number; from 2 upwards the formatted amount is
// shown.
std::string BoosterAmount(const RewardTitleData& reward, const std::string& amount) {
  if (reward.amount > 1) return amount;
  std::string rarity = reward.details.Text("rarity");
  return GameTexts::GetTextStatic(rarity, ToUpper(rarity), Type::items);
}

}  // namespace

// The tests run from special to general: the line for everything that is not a prop ends the
// search, so what follows it handles props only.
SpritePtr GetRewardIcon(const RewardTitleData& reward) {
  if (reward.type == GameConstants::TICKET) return RewardManager::GetRewardIcon(reward.type);
  if (reward.type == GameConstants::BOOSTER)
    return RewardManager::GetRewardIcon(PowerUp::IdOfCategory(reward.subType));
  if (reward.type == GameConstants::CITY) return RewardManager::GetRewardIcon("city_card_" + reward.subType);
  if (reward.type != GameConstants::PROP)
    return RewardManager::GetRewardIcon(reward.subType.empty() ? reward.type : reward.subType);
  // Picture names are lower case: a prop named "Chair" is looked for as "chair_icon", then as
  // "chair", and then gets the general picture of its type.
  const std::string name = ToLower(PropName(reward));
  SpritePtr icon = Pictures::GetTechTreeIcons(name + "_icon");
  if (!icon) icon = Pictures::GetTechTreeIcons(name);  // furniture
  return icon ? icon : RewardManager::GetRewardIcon(reward.type);
}

// The two lambdas settle which label stands alone when there is room for one: the name for kinds
// where the number says little, the amount for the rest.
RewardText GetRewardText(const RewardTitleData& reward) {
  auto ofType = [](std::string label, std::string amount = "") {
    return RewardText{label, std::move(amount), label};
  };
  auto ofAmount = [](std::string label, const std::string& amount) {
    return RewardText{std::move(label), amount, amount};
  };
  std::string amount = FormatNumber(reward.amount, "N0");
  if (reward.type == GameConstants::COLOR) return ofType(GameText("colorLootbox"));
  if (reward.type == GameConstants::TOKEN) return ofType(GameText("exclusive_swatch_label"));
  if (reward.type == GameConstants::TICKET) return ofAmount(GameText("quickFix_label"), amount);
  if (reward.type == GameConstants::PROP) return ofType(PropText(PropName(reward)));
  if (reward.type == GameConstants::BOOSTER) {
    return ofType(GameText(PowerUp::IdOfCategory(reward.subType) + "_name"), BoosterAmount(reward, amount));
  }
  std::string label = GameTexts::GetTextStatic(reward.subType, reward.subType);
  // These kinds come singly, so the amount label stays empty and the name is the text.
  bool isOne = reward.type == GameConstants::CITY || reward.type == GameConstants::LOOTBOX ||
               reward.type == GameConstants::FEATURE;
  return isOne ? ofType(label) : ofAmount(label, amount);
}

int GetHeartsValue(const RewardTitleData& reward) {
  const auto& prices = StorePrices();
  // Props are priced by the id in their details, everything else by subtype.
  auto price =
      prices.find(reward.type == GameConstants::PROP ? reward.details.Text("propId") : reward.subType);
  return price == prices.end() ? 0 : price->second;
}

}  // namespace casmora
