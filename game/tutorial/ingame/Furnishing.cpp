/*
 * Answers questions about the room that is open in the house screen and finds the buttons of its
 * furnishing menu by name. Place() is the basis for the questions about the room's state, and
 * FindRow() for those about buttons. Nothing is cached, so a result holds for the moment of the
 * call and should be asked for again in a later step.
 */
#include "tutorial/ingame/Furnishing.h"

#include "core/The.h"
#include "data/HouseData.h"
#include "house/HouseScene.h"
#include "houseui/HouseScreen.h"
#include "houseui/menu/GameSelectionUIScript.h"
#include "houseui/menu/RoomAbilities.h"
#include "houseui/staging/StagingPieces.h"
#include "hub/Catalogue.h"
#include "partnershop/RavurerManager.h"

namespace casmora::furnishing {
namespace {

// Compares the names of the row objects, so those must equal the item names. The first match
// counts.
StagingItemButton* FindRow(std::string_view name) {
  const StagingPage& page = Page();
  // While the alternatives are open they are searched alone, so a piece that is listed just on the
  // page behind them isn't found.
  const auto& rows =
      page.alternatives->IsActiveAndEnabled() ? page.alternatives->alternativeButtons : page.stagingButtons;
  for (size_t i = 0; i < rows.size(); ++i)
    if (rows[i]->Owner()->name == name) return rows[i];
  return nullptr;
}

}  // namespace

StagingPage& Page() {
  return *HouseScreen::S()->gameSelectionUIScript->stagingMenu->stagingPage;
}

std::optional<IRenovation> Place() {
  const HouseScreen& screen = *HouseScreen::S();
  // Rooms count from 1; anything lower means that no room is chosen.
  if (!screen.currentSaveState || screen.CurrentRoom() < 1) return std::nullopt;
  const auto styles =
      FindStagingStyles(*screen.currentSaveState, *HouseScene::S()->currentTemplate, screen.CurrentRoom());
  return styles.empty() ? std::nullopt : std::optional(styles.front().place);
}

bool IsUntouched() {
  const auto place = Place();
  // Place() has checked currentSaveState by now, which is why it can be dereferenced next.
  if (!place || !HouseScreen::S()->currentRoomType.empty()) return false;
  const HouseDataInstance& house = *HouseScreen::S()->currentSaveState;
  // A job with deadline 0 doesn't count as work in progress, nor does a record that isn't
  // renovated count as furnished.
  return std::ranges::none_of(house.workers,
                              [&](const JobPtr& job) { return job->deadline != 0 && job->IsAt(*place); }) &&
         std::ranges::none_of(house.renovations, [&](const RenovationPtr& record) {
           return record->renovated && record->IsAt(*place);
         });
}

bool IsBedroom() {
  const auto& rooms = HouseScene::S()->currentTemplate->roomTypes;
  const auto room = static_cast<size_t>(HouseScreen::S()->CurrentRoom());
  // Room 3 is rooms[2]. A negative room turns into a huge number in the cast above and fails the
  // upper bound.
  return room > 0 && room <= rooms.size() && rooms[room - 1].roomType == "bedroom";
}

const MetaDataPropRow* Present() {
  return Catalogue::GetMetaDataPropByPropId(The<RavurerManager>().tutorialPropId);
}

std::string AboutPresent(const char* key) {
  // Needs a present: callers check Present() for null before they ask for its text.
  const std::string& id = Present()->id;
  return GameTexts::GetTextStatic(key, key, GameTexts::GameTextType::dialogue, StagingPieces::StyleNameOf(id),
                                  StagingPieces::NameOf(id));
}

Object* Row(std::string_view name) {
  const StagingItemButton* row = FindRow(name);
  return row ? row->button->Owner() : nullptr;
}

void ScrollTo(std::string_view name) {
  if (StagingItemButton* row = FindRow(name))
    Page().stagingSelectionScrollPanel->ScrollTo(*RectTransform::Of(*row));
}

Object* SecondColor(std::string_view name) {
  const StagingItemButton* row = FindRow(name);
  // Slot 1 is the second colour, so a row with fewer than two slots has none to offer.
  if (!row || row->colors->colorTypeSample->slots.size() < 2) return nullptr;
  return row->colors->colorTypeSample->slots[1]->button->Owner();
}

Object* PlaceButton(std::string_view name) {
  const StagingItemButton* row = FindRow(name);
  return row ? row->colors->Child("placeButton") : nullptr;
}

}  // namespace casmora::furnishing
