/*
 * Keeps the ids of newly received decor as one JSON record in the local preferences. Reading
 * starts from the stored list, or from an empty one when nothing readable is there, and an add or
 * remove that alters the list writes the whole of it back at once.
 */
#include "store/NewPropData.h"

#include "core/LocalPrefsUtil.h"
#include "core/StringExtensions.h"
#include "data/Record.h"

namespace casmora {
namespace {

constexpr auto kStored = LocalPrefsType::STATE_NEW_PROPS;

}  // namespace

NewPropData NewPropData::ReadFromLocalPrefs(const std::function<bool(const std::string&)>& isOwned) {
  if (!LocalPrefsUtil::HasKey(kStored)) return {};
  auto stored = JSONObject::TryParse(LocalPrefsUtil::GetString(kStored));
  if (!stored) {
    log::Error("The stored list of new decor can't be read");
    return {};
  }
  auto data = ReadRecord<NewPropData>(*stored);
  // Only the list in memory is pruned here. The stored text keeps the dropped ids until the next
  // add or remove writes it anew.
  std::erase_if(data.newProps_, [&](const std::string& id) { return !isOwned(id); });
  return data;
}

void NewPropData::WriteToLocalPrefs() const {
  LocalPrefsUtil::SetString(kStored, WriteRecord(*this).ToText());
}

void NewPropData::AddNewProp(const std::string& propId) {
  if (ContainsNewProp(propId)) return;
  newProps_.push_back(propId);
  WriteToLocalPrefs();
}

void NewPropData::RemoveNewProp(const std::string& propId) {
  if (std::erase(newProps_, ToLower(propId)) > 0) WriteToLocalPrefs();
}

bool NewPropData::ContainsNewProp(const std::string& propId) const {
  return std::ranges::find(newProps_, ToLower(propId)) != newProps_.end();
}

}  // namespace casmora
