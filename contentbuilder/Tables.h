// Words that several tables, texts and pictures share.
#pragma once
#include <string>

namespace content {

constexpr int stagingLevels = 9;
constexpr const char* stagingSkill = "STG00";  // levels up with every staged room, whatever its style

std::string Roman(int number);  // up to 9

// A level of a staging style as the price table calls it: "level ix (bed)".
std::string StagingMaterialType(int level, const std::string& roomWord);

}  // namespace content
