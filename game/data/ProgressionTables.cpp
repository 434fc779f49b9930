/*
 * Derives text keys and display names from table rows, and cuts an achievement's type, category,
 * tier and level out of its id, splitting at the first digit and taking the level from the last
 * three characters.
 */
#include "data/ProgressionTables.h"

#include "core/GameQueries.h"
#include "core/GameText.h"

namespace casmora {
namespace {

constexpr const char* kDigits = "0123456789";

}  // namespace

std::string Ability::AbilityNameKey() const {
  std::string key = Replace(abilityName, " ", "");
  if (!key.empty()) key.replace(0, 1, ToLower(key.substr(0, 1)));
  return key;
}

std::string Ability::AbilityName() const {
  return GameQueries::Get().inGame() ? GameTexts::GetTextStatic(AbilityNameKey(), abilityName) : abilityName;
}

std::string Achievement::Name() const {
  return GameTexts::GetTextStatic(id + "_name", id, GameTexts::GameTextType::achievement);
}

std::string Achievement::Description() const {
  return GameTexts::GetTextStatic(id + "_description", id, GameTexts::GameTextType::achievement);
}

std::string Achievement::GetAchievementType() const {
  size_t digit = id.find_first_of(kDigits);
  // For "HSLD0001" the first digit is at 4, giving "HSLD". An id without digits is returned whole,
  // as npos takes everything, and so is one that starts with a digit.
  return digit == 0 ? id : id.substr(0, digit);
}

std::string Achievement::GetCategory() const {
  size_t digit = id.find_first_of(kDigits);
  return digit == 0 || digit == std::string::npos ? id : id.substr(0, digit + 1);
}

int Achievement::GetTier() const {
  size_t digit = id.find_first_of(kDigits);
  return digit == std::string::npos ? 0 : id[digit] - '0';
}

int Achievement::GetLevel() const {
  if (id.size() < 5) return 0;
  std::string last = id.substr(id.size() - 3);
  // The end of "HSLD0001" is "001", so the level is 1; an end that is not all digits gives 0.
  return last.find_first_not_of(kDigits) == std::string::npos ? std::stoi(last) : 0;
}

}  // namespace casmora
