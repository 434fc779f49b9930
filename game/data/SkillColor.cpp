/*
 * Keeps the list of skill and item colours that the player has yet to look at, in memory and in
 * the local preferences. Reading turns the stored JSON into entries and drops those that the
 * player doesn't own. Adding or removing an entry saves the whole list first and raises the update
 * event after that, so listeners find both in agreement. The lookups hand out the stored pointers
 * themselves, and removal needs exactly such a pointer.
 */
#include "data/SkillColor.h"

#include <algorithm>

#include "core/GameEvents.h"
#include "core/LocalPrefsUtil.h"
#include "core/SkillIds.h"
#include "data/SkillTreeRow.h"

namespace casmora {
namespace {

bool Contains(const std::vector<int>& colors, int color) {
  return std::ranges::find(colors, color) != colors.end();
}

// A room or a whole skill needs only its skill in the tree; a colour must also be among the owned
// ones of its level. An item is judged by its own prop if there is one, else by its skill name
// like the rest. A staging colour with neither item nor room is dropped at once.
bool IsOwned(const SkillColor& entry, const NewSkillColorData::Owned& owned) {
  if (entry.IsColor() && !entry.IsItem() && !entry.IsRoom() && entry.IsStaging()) return false;
  if (entry.IsItem()) {
    auto prop = owned.stagingProps.find(entry.itemId);
    if (prop != owned.stagingProps.end()) return Contains(prop->second.color, entry.colorIndex);
  }
  auto skill = owned.skillTree.find(entry.skillName);
  if (skill == owned.skillTree.end()) return false;
  if (!entry.IsColor() || entry.IsRoom()) return true;
  const auto& levels = skill->second.skillTreeLevelInfo;
  // Levels count from 1, the list from 0: with two levels, level 2 reads index 1, and level 3 is
  // refused here before at() would throw.
  if (entry.level > static_cast<int>(levels.size())) return false;
  return Contains(levels.at(static_cast<size_t>(entry.level - 1)).color, entry.colorIndex);
}

// The sign goes before the padding: 12 gives "012", -1 gives "-001", and 1234 keeps its four
// digits.
std::string ThreeDigits(int number) {
  return fmt::format("{}{:03}", number < 0 ? "-" : "", std::abs(number));
}

}  // namespace

SkillColor SkillColor::OfLevel(std::string skillName, int level, int colorIndex, bool isMultiLevel) {
  SkillColor color;
  color.skillName = std::move(skillName);
  color.level = level;
  color.colorIndex = colorIndex;
  color.isMultiLevel = isMultiLevel;
  return color;
}

SkillColor SkillColor::OfItem(std::string itemId, int colorIndex) {
  SkillColor color;
  color.itemId = std::move(itemId);
  color.colorIndex = colorIndex;
  return color;
}

bool SkillColor::IsStaging() const {
  return GameUtility::IsStaging(skillName);
}

std::string SkillColor::ToString() const {
  if (IsItem()) return itemId + ThreeDigits(colorIndex);
  return skillName + ThreeDigits(level) + ThreeDigits(colorIndex);
}

// A std::exception on the way costs the whole list, not just one entry: it is logged, and the
// caller gets empty data.
NewSkillColorData NewSkillColorData::Parse(const std::string& json, const Owned& owned) {
  try {
    auto data = ReadRecord<NewSkillColorData>(JSONObject::Parse(json));
    std::erase_if(data.newSkillColors_, [&](const SkillColorPtr& entry) { return !IsOwned(*entry, owned); });
    return data;
  } catch (const std::exception& error) {
    log::Error("Caught exception constructing NewSkillColorData from JSON: {}", error.what());
    return {};
  }
}

// Entries dropped while reading are gone in memory only; the stored text stays as it is until the
// next write.
NewSkillColorData NewSkillColorData::ReadFromLocalPrefs(const Owned& owned) {
  if (!LocalPrefsUtil::HasKey(LocalPrefsType::STATE_NEW_COLORS)) return {};
  std::string json = LocalPrefsUtil::GetString(LocalPrefsType::STATE_NEW_COLORS);
  log::Info("New colours: {}", json);
  return Parse(json, owned);
}

void NewSkillColorData::WriteToLocalPrefs() const {
  LocalPrefsUtil::SetString(LocalPrefsType::STATE_NEW_COLORS, WriteRecord(*this).ToText());
}

void NewSkillColorData::AddNewSkillColor(const SkillColorPtr& color) {
  std::string text = WriteRecord(*color).ToText();
  if (std::ranges::find(newSkillColors_, color) != newSkillColors_.end()) {
    log::Warning("NewColors already holds {}", text);
    return;
  }
  log::Info("NewColors gets {}", text);
  newSkillColors_.push_back(color);
  WriteToLocalPrefs();
  Raise(Events::NewSkillColorsUpdated);
}

void NewSkillColorData::RemoveNewSkillColor(const SkillColorPtr& color) {
  std::string text = WriteRecord(*color).ToText();
  // Pointers are compared, so an equal entry built anew removes nothing, and then neither the save
  // nor the event follows.
  if (std::erase(newSkillColors_, color) == 0) {
    log::Error("NewColors does not hold {}", text);
    return;
  }
  log::Info("NewColors loses {}", text);
  WriteToLocalPrefs();
  Raise(Events::NewSkillColorsUpdated);
}

// The earliest match in list order wins; null when nothing fits.
template <typename Fits>
SkillColorPtr NewSkillColorData::First(Fits fits) const {
  auto found = std::ranges::find_if(newSkillColors_, [&](const SkillColorPtr& one) { return fits(*one); });
  return found == newSkillColors_.end() ? nullptr : *found;
}

SkillColorPtr NewSkillColorData::FindNewSkillColor(const std::string& skillName, int level,
                                                   int colorIndex) const {
  return First([&](const SkillColor& one) {
    return one.skillName == skillName && one.level == level && one.colorIndex == colorIndex;
  });
}

// Level and colour are not compared, so the first entry of that skill and room is returned,
// whatever its level.
SkillColorPtr NewSkillColorData::FindNewSkillColor(const std::string& skillName,
                                                   const std::string& room) const {
  return First([&](const SkillColor& one) {
    return one.skillName == skillName && one.room == room && one.itemId.empty();
  });
}

SkillColorPtr NewSkillColorData::FindNewSkillColor(const std::string& itemId, int colorIndex) const {
  return First([&](const SkillColor& one) { return one.itemId == itemId && one.colorIndex == colorIndex; });
}

std::vector<SkillColorPtr> NewSkillColorData::FindAllNewSkillColors(const std::string& skillName,
                                                                    int level) const {
  std::vector<SkillColorPtr> found;
  std::ranges::copy_if(newSkillColors_, std::back_inserter(found), [&](const SkillColorPtr& one) {
    return one->skillName == skillName && one->level == level;
  });
  return found;
}

// "PAM01004" fits the entry of PAM01 with level 4 and colour 12, which reads "PAM01004012". An
// empty string fits every entry, so it is true unless the list is empty.
bool NewSkillColorData::ContainsPartialSkillString(const std::string& skillString) const {
  return First([&](const SkillColor& one) {
           return one.ToString().find(skillString) != std::string::npos;
         }) != nullptr;
}

}  // namespace casmora
