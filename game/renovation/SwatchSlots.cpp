/*
 * Tells what each colour slot of a skill level, a staging piece or a kind of room shows, and lets
 * the player buy slots and fill them. Find picks the record for the place, and the queries look it
 * up afresh instead of keeping it. Buy and Equip don't touch that record: they send a request and
 * block the screen, and TakeAnswer stores the server's hearts and skills before the caller's
 * callback runs. Slots count from 0 and skill levels from 1.
 */
#include "renovation/SwatchSlots.h"

#include <algorithm>

#include "backend/operations/Purchaser.h"
#include "core/DebugMode.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "data/SkillColor.h"
#include "engine/assets/Assets.h"
#include "hub/Balances.h"
#include "hub/Catalogue.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "renovation/ProfileManager.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"

namespace casmora {
namespace {

bool Contains(const std::vector<int>& colors, int color) {
  return std::ranges::find(colors, color) != colors.end();
}

void Ask(const char* title, const std::string& body, std::function<void()> confirmed) {
  Dialogs::CreateGenericDialog(GameText(title), body, GameText("continue"), std::move(confirmed),
                               Assets::Resources().FindSprite("UI/Sprites/Store Icons/icon_heartDirty"));
}

// False when the player has too few hearts, which he is told.
bool CanPay(int price) {
  if (Balances::Hearts() >= price) return true;
  Dialogs::ShowDialogAbout(DialogType::Blood, price - Balances::Hearts());
  return false;
}

// Until the answer is there nothing can be tapped, so that nobody pays twice.
void WaitForAnswer(bool isWaiting) {
  Hud::ToggleBlocker(isWaiting, isWaiting, false);
}

// The skills are updated before done runs, so that it can redraw from the new records. It may be
// empty.
auto TakeAnswer(std::function<void()> done) {
  return [done = std::move(done)](const JSONObject& answer) {
    WaitForAnswer(false);
    if (answer.Has("userVirtualCurrency")) Balances::Take(answer.Object("userVirtualCurrency"));
    The<ProfileManager>().UpdateSkills(answer);
    if (done) done();
  };
}

// The blocker has to go here as well, or the screen would stay locked; the caller's callback isn't
// run.
void TakeFailure(const std::string&) {
  WaitForAnswer(false);
}

}  // namespace

// A room comes first, then a piece with a record of its own, then the skill's level. Null means no
// record. The pointer leads into ProfileManager's data, so it shouldn't be kept beyond an answer
// that updates the skills.
const SkillTreeLevelInfoItem* SwatchSlots::Find() const {
  const ProfileManager& profiles = The<ProfileManager>();
  auto own = profiles.stagingProps.find(ToLower(itemId));
  if (roomType.empty() && own != profiles.stagingProps.end()) return &own->second;
  auto skill = profiles.skillTree.find(skillId);
  if (skill == profiles.skillTree.end()) return nullptr;
  if (!roomType.empty()) {
    const auto& rooms = skill->second.skillTreeRoomInfo;
    auto room = rooms.find(roomType);
    return room == rooms.end() ? nullptr : &room->second;
  }
  const auto& levels = skill->second.skillTreeLevelInfo;
  // Level 0 wraps to a huge index and so fails the range check.
  auto level = static_cast<size_t>(skillLevel) - 1;
  return level < levels.size() ? &levels[level] : nullptr;
}

SwatchSlots::Slot SwatchSlots::StateOf(int slot) const {
  if (DebugUtils::ShowsAllColors()) return Slot::Color;
  const SkillTreeLevelInfoItem* colors = Find();
  if (!colors) return Slot::Hidden;
  const int equipped = static_cast<int>(colors->equipped.size());
  // With 4 unlocked slots and 2 equipped colours, 0 and 1 are Color, 2 is NextEmpty, 3 is Empty, 4
  // is ForSale if it has a price, and the rest are Hidden.
  if (slot < colors->unlockedSlots) {
    if (slot < equipped) return Slot::Color;
    return slot == equipped ? Slot::NextEmpty : Slot::Empty;
  }
  return slot == colors->unlockedSlots && PriceOf(slot) > 0 ? Slot::ForSale : Slot::Hidden;
}

int SwatchSlots::ColorIn(int slot) const {
  if (DebugUtils::ShowsAllColors()) return slot;
  const SkillTreeLevelInfoItem* colors = Find();
  bool isFilled = colors && slot >= 0 && slot < static_cast<int>(colors->equipped.size());
  return isFilled ? colors->equipped[static_cast<size_t>(slot)].color : -1;
}

int SwatchSlots::SlotOf(int color) const {
  if (DebugUtils::ShowsAllColors()) return color;
  const SkillTreeLevelInfoItem* colors = Find();
  if (!colors) return -1;
  auto slot = std::ranges::find(colors->equipped, color, &SkillTreeEquippedItem::color);
  return slot == colors->equipped.end() ? -1 : static_cast<int>(slot - colors->equipped.begin());
}

// More slots are sold for levels and pieces, not for rooms.
int SwatchSlots::PriceOf(int slot) const {
  if (!roomType.empty()) return 0;
  // The costs are keyed from 1: slot 2 looks up 3. No entry gives 0, which StateOf takes as not
  // for sale.
  auto price = The<TitleTables>().swatchSlotCosts.find(slot + 1);
  return price == The<TitleTables>().swatchSlotCosts.end() ? 0 : price->second;
}

bool SwatchSlots::Owns(int color) const {
  const SkillTreeLevelInfoItem* colors = Find();
  return DebugUtils::ShowsAllColors() || (colors && Contains(colors->color, color));
}

bool SwatchSlots::IsEquipped(int color) const {
  return SlotOf(color) >= 0;
}

bool SwatchSlots::IsNew(int color) const {
  return color >= 0 && Find() && FindNews(color);
}

SkillColorPtr SwatchSlots::FindNews(int color) const {
  const NewSkillColorData& news = NewSkillColors();
  if (!itemId.empty()) return news.FindNewSkillColor(itemId, color);
  if (roomType.empty()) return news.FindNewSkillColor(skillId, skillLevel, color);
  // A room that is new itself has no colour.
  const SkillColorPtr found = news.FindNewSkillColor(skillId, roomType);
  // A negative colorIndex announces the room itself and matches whichever colour is asked for.
  return found && (found->colorIndex < 0 || found->colorIndex == color) ? found : nullptr;
}

// With its first colour a new skill, style or kind of room has been seen too.
void SwatchSlots::MarkAsSeen(int color) const {
  // News of a piece goes only with its own colour. For the skill, news that isn't a colour goes
  // with any; its colours go when level and number match, or all at once when a room is shown.
  auto isSeen = [&](const SkillColor& one) {
    if (one.IsItem()) return one.itemId == itemId && one.colorIndex == color;
    if (one.skillName != skillId) return false;
    if (one.IsRoom()) return one.room == roomType && (one.colorIndex < 0 || one.colorIndex == color);
    const bool isOfLevel = itemId.empty() && one.level == skillLevel && one.colorIndex == color;
    return !one.IsColor() || !roomType.empty() || isOfLevel;
  };
  NewSkillColorData& news = NewSkillColors();
  // Goes through a copy, as removing would change the list under the loop.
  for (const SkillColorPtr& one : std::vector(news.NewSkillColors()))
    if (isSeen(*one)) news.RemoveNewSkillColor(one);
}

bool SwatchSlots::IsNewsFor(int slot) const {
  if (StateOf(slot) != Slot::NextEmpty) return IsNew(ColorIn(slot));
  // An empty slot has no colour to ask about, so it counts as news while an owned colour that
  // isn't equipped is new. NextEmpty implies a record, so Find isn't null.
  return std::ranges::any_of(Find()->color, [&](int color) { return !IsEquipped(color) && IsNew(color); });
}

Color SwatchSlots::Shown(int color) const {
  const MetaDataPropRow* decor = itemId.empty() ? nullptr : Catalogue::GetMetaDataPropByPropId(itemId);
  // A negative colour turns into a huge index and falls through to the skill's colours, as does
  // one beyond the piece's own list. What can't be parsed shows as white.
  auto index = static_cast<size_t>(color);
  std::optional<std::string> code = decor && index < decor->colorIDs.size()
                                        ? std::optional(decor->colorIDs[index])
                                        : Catalogue::GetMetaDataColorHex(skillId, skillLevel, color);
  return Color::Parse(code.value_or("")).value_or(Color{1, 1, 1, 1});
}

int SwatchSlots::FreeSlots(const SkillTreeLevelInfoItem& colors) {
  const int equipped = static_cast<int>(colors.equipped.size()),
            owned = static_cast<int>(colors.color.size());
  // 4 unlocked slots, 3 owned colours and 2 equipped leave 1, since a slot without a colour to put
  // in doesn't count.
  return std::max(std::min(colors.unlockedSlots, owned) - equipped, 0);
}

int SwatchSlots::FreeSlots() const {
  const SkillTreeLevelInfoItem* colors = Find();
  return colors ? FreeSlots(*colors) : 0;
}

void SwatchSlots::Buy(int slot, std::function<void()> done) const {
  const SkillTreeLevelInfoItem* colors = Find();
  if (!colors || StateOf(slot) != Slot::ForSale) return;
  // Another slot would stay empty: with 3 slots and 3 colours the player gets an explanation
  // instead of an offer.
  if (colors->unlockedSlots >= static_cast<int>(colors->color.size())) {
    Dialogs::CreateGenericDialog(GameText("swatch_noUnlockedSwatches_header"),
                                 GameText("swatch_noUnlockedSwatches_body"));
    return;
  }
  const int price = PriceOf(slot);
  // The callback holds a copy of this object, because the dialog can outlast the one that opened
  // it.
  Ask("swatch_purchase_slot_popup_header", GameText("swatch_purchase_slot_popup_description", price),
      [place = *this, price, done = std::move(done)] {
        // Checked on confirming, as the hearts may have changed since the dialog opened.
        if (!CanPay(price)) return;
        WaitForAnswer(true);
        CloudStorageDataManager::CM_BuyColorSlot(place.skillId, place.skillLevel - 1, place.itemId,
                                                 TakeAnswer(done), TakeFailure);
      });
}

// In the season's free time, for a new colour or an empty slot; a room's style never costs anything.
bool SwatchSlots::IsFree(int slot, int color) const {
  return !roomType.empty() || GameClock::Now() < ThisPlayer().swatchSeasonFreeResetEndTime ||
         Contains(Find()->newColors, color) || StateOf(slot) != Slot::Color;
}

void SwatchSlots::Equip(int slot, int color, std::function<void()> done) const {
  // Find is tested by itself because Owns is also true without a record when all colours are
  // shown, and IsFree dereferences the record.
  if (!Find() || !Owns(color)) return;
  if (IsFree(slot, color)) {
    WaitForAnswer(true);
    return CloudStorageDataManager::CM_EquipColor(skillId, skillLevel - 1, itemId, slot, color, roomType,
                                                  TakeAnswer(std::move(done)), TakeFailure);
  }
  const int price = The<TitleTables>().resetSwatchSlotCost;
  Ask("swatch_reset_slot_popup_header", GameText("swatch_reset_slot_popup_description", price),
      [place = *this, slot, color, price, done = std::move(done)] {
        if (!CanPay(price)) return;
        WaitForAnswer(true);
        // No roomType is sent, because rooms are free and never get this far.
        CloudStorageDataManager::CM_EquipColorWithHearts(place.skillId, place.skillLevel - 1, place.itemId,
                                                         slot, color, TakeAnswer(done), TakeFailure);
      });
}

}  // namespace casmora
