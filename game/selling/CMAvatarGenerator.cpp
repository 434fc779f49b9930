/*
 * Builds avatar codes from numbered parts, drawing from Random::Offers(). Setup counts the
 * pictures per part and gender, and those counts bound the numbers drawn later, so it has to run
 * before a code is asked for. GetAvatarString settles how many people there are and their genders,
 * and GeneratePerson then puts one person together part by part.
 */
#include "selling/CMAvatarGenerator.h"

#include <array>

#include "engine/base/Random.h"
#include "hub/Pictures.h"

namespace casmora {
namespace {

constexpr float PROBABILITY_SAME_SEX_COUPLE = 0.25f;
constexpr std::array kParts = {"Head", "Eyes", "Body", "Accessory", "Hair", "Glasses"};

// Takes the place of a part for which no picture was counted.
constexpr const char* kNoPart = " ";

std::string PrefixOf(const std::string& bodyPart, CMAvatarGenerator::Gender gender) {
  return bodyPart + (gender == CMAvatarGenerator::Gender::Female ? "_F_" : "_M_");
}

bool IsDrawn(int percent) {
  return Random::Offers().Int(0, 100) < percent;
}

}  // namespace

void CMAvatarGenerator::Setup() {
  // Without this a second Setup would add to the old counts and lead to numbers that have no
  // picture.
  counts_.clear();
  for (const auto& [name, sprite] : Pictures::Avatars()) {
    for (const char* part : kParts) {
      for (Gender gender : {Gender::Male, Gender::Female}) {
        // Content is named in lower case.
        std::string prefix = PrefixOf(part, gender);
        // Matched in lower case but counted under the mixed-case prefix, which is the key
        // GenerateAvatarPart looks up. A prefix without pictures gets no entry.
        if (name.starts_with(ToLower(prefix))) ++counts_[prefix];
      }
    }
  }
}

std::string CMAvatarGenerator::GenerateAvatarPart(const std::string& bodyPart, Gender requiredGender) {
  std::string prefix = PrefixOf(bodyPart, requiredGender);
  auto count = counts_.find(prefix);
  if (count == counts_.end()) return kNoPart;
  // Relies on the pictures being numbered from 00 without gaps, as a count is all that is known of
  // them.
  return fmt::format("{}{:02}", prefix, Random::Offers().Int(0, count->second));
}

std::string CMAvatarGenerator::GetAvatarString(int characterNum) {
  Random& random = Random::Offers();
  auto anyGender = [&] { return static_cast<Gender>(random.Int(0, 2)); };
  if (characterNum < 2) return "1|" + GeneratePerson(anyGender());
  Gender first = Gender::Male, second = Gender::Female;
  // In a quarter of the couples one draw sets the gender of both; the others are a man followed by
  // a woman.
  if (random.Float() < PROBABILITY_SAME_SEX_COUPLE) first = second = anyGender();
  // Kept in a variable so that the first person is drawn before the second: C++ doesn't fix the
  // order in which the operands of + are evaluated.
  std::string person = GeneratePerson(first);
  return "2|" + person + GeneratePerson(second);
}

std::string CMAvatarGenerator::GeneratePerson(Gender gender) {
  std::vector<std::string> parts;
  auto add = [&](const char* part) { parts.push_back(GenerateAvatarPart(part, gender)); };
  for (const char* part : {"Head", "Body", "Hair", "Eyes"}) add(part);
  bool isWoman = gender == Gender::Female;
  // Two separate draws, so a person may get both extras, one or none.
  if (IsDrawn(isWoman ? 35 : 25)) add(isWoman ? "Accessory" : "Glasses");
  if (IsDrawn(35)) add(isWoman ? "Glasses" : "Accessory");
  return Join(parts, ",") + "|";
}

}  // namespace casmora
