/*
 * Plans and scripts the swap of one piece of furniture for a piece of decor in a full room.
 * ChoosePieces has to succeed first, since it stores the names that AddDecor's steps look up. The
 * steps hold a pointer to the lesson and read those names when they run, so the lesson must
 * outlive its script and the names must stay as they are until the end.
 */
#include "tutorial/ingame/DecorLesson.h"

#include "core/GameUtility.h"
#include "data/Profile.h"
#include "houseui/staging/RoomFurniture.h"
#include "tutorial/ingame/Furnishing.h"

namespace casmora {

using namespace furnishing;

DecorLesson::DecorLesson()
    : AccountLesson(&Profile::stagingMixMatchLevelUpTutorial, "stagingMixMatchLevelUpTutorial") {}

bool DecorLesson::ChoosePieces(std::string_view likeDecor) {
  // Call this only when Place() holds a value, because it is dereferenced without a check.
  const RoomFurniture furniture(*Place(), false);
  if (!furniture.Root() || !furniture.IsFull()) return false;
  const auto isLike = [&](const std::string& decor) {
    return likeDecor.empty() ||
           GameUtility::GetFurnitureBaseName(decor) == GameUtility::GetFurnitureBaseName(likeDecor);
  };
  // An earlier choice must not survive, for the result below is judged by whether both names are
  // filled.
  single_.clear();
  set_.clear();
  for (const StagingItem& item : furniture.Root()->stagingItems) {
    if (!item.baseItem || !item.baseItem->IsActiveSelf()) continue;
    if (item.decorItems.empty())
      single_ = item.originalBaseItemInfo.itemName;  // the last: no room without a bed
    // The first fitting decor wins and ends the search, whereas single_ is overwritten up to the
    // last piece without decor. With bed, dresser (lamp hidden) and chair, single_ becomes the
    // chair, set_ the dresser and decor_ the lamp.
    for (size_t i = 0; i < item.decorItems.size() && set_.empty(); ++i) {
      const std::string& decor = item.originalDecorItemInfos[i].itemName;
      if (!item.decorItems[i] || item.decorItems[i]->IsActiveSelf() || !isLike(decor)) continue;
      set_ = item.originalBaseItemInfo.itemName;
      decor_ = decor;
    }
  }
  return !single_.empty() && !set_.empty();
}

TutorialMilestone::Script DecorLesson::AddDecor(Script before, Act isFull, Act hasRoom, Act praise,
                                                const std::string& chosen) {
  const auto count = [] { return Page().neighborhoodInfo->buttonBase; };
  const auto single = [this] { return Row(single_); };
  const auto remove = [] { return Page().alternatives->removeItemButton; };
  const auto set = [this] { return Row(set_); };
  const auto decor = [this] { return Row(decor_); };
  // Without a chosen name, the first alternative is read when a step asks for it, as the rows
  // depend on what was pressed before.
  const auto name = [chosen] {
    return chosen.empty() ? Page().alternatives->alternativeButtons[0]->Owner()->name : chosen;
  };
  const auto look = [name] { return Row(name()); };
  const auto place = [name] { return PlaceButton(name()); };
  const std::vector<Step> steps = {
      {Frame(count)},
      {[this] { ScrollTo(single_); }, std::move(isFull)},
      {PointAt(single)},
      {Press(single), Freeze(0.5f)},
      {PointAt(remove)},
      {Press(remove), Freeze(0.5f)},
      {[this] { ScrollTo(set_); }, std::move(hasRoom)},
      {PointAt(set)},
      {Press(set), Freeze(0.5f)},
      {[this] { ScrollTo(decor_); }, PointAt(decor)},
      {Press(decor), Freeze(0.5f)},
      {[name] { ScrollTo(name()); }, PointAt(look)},
      {Press(look), Freeze(0.5f)},
      {PointAt(place)},
      {Press(place), Freeze(0.5f)},
      {std::move(praise)},
      {[this] { Finish(); }},
  };
  before.steps.insert(before.steps.end(), steps.begin(), steps.end());
  return before;
}

void DecorLesson::Finish() {
  // Remember() merely builds the action; the second pair of parentheses runs it.
  Remember()();
}

}  // namespace casmora
