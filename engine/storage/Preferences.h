#pragma once
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// Small things that stay on the device from one start to the next, by a key that counts letter case. Changes
// reach the disk within a second, at the end of the program, and at once with Save.
namespace Preferences {

// The default when there is nothing under this key, or something of another kind.
int GetInt(std::string_view key, int otherwise = 0);
float GetFloat(std::string_view key, float otherwise = 0);
std::string GetText(std::string_view key, std::string_view otherwise = {});
uint64_t GetUnsigned(std::string_view key, uint64_t otherwise = 0);  // kept as decimal text

void SetInt(std::string_view key, int value);
void SetFloat(std::string_view key, float value);
void SetText(std::string_view key, std::string_view value);
void SetUnsigned(std::string_view key, uint64_t value);

bool Has(std::string_view key);
void Delete(std::string_view key);
void DeleteAll();
void Save();

void Reload();  // reads the data folder's file as a new start of the program would

}  // namespace Preferences

}  // namespace engine
