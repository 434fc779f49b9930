/*
 * Fills a panel with the neighborhood's taste, the count of furniture and the gain to expect from
 * the look in the staging menu. All of it is worked out in OnShow, so a later change of the look
 * doesn't reach the panel by itself. The house scene, the screen and its save state must exist by
 * then.
 */
#include "houseui/staging/StagingDetailsUIScript.h"

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "house/HouseScene.h"
#include "houseui/HouseScreen.h"
#include "houseui/menu/GameSelectionUIScript.h"
#include "hub/Atlas.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "renovation/RenovationInfo.h"
#include "selling/AppraiseManager.h"

namespace casmora {

DESCRIBE(StagingDetailsUIScript) {
  Field("predictedGainTitleText", &StagingDetailsUIScript::predictedGainTitleText);
  Field("predictedGainText", &StagingDetailsUIScript::predictedGainText);
  Field("itemsText", &StagingDetailsUIScript::itemsText);
  Field("styleText", &StagingDetailsUIScript::styleText);
  Field("styleImage", &StagingDetailsUIScript::styleImage);
}

namespace {

// Null when no one has worked there yet.
const IRenovation* WorkAt(const IRenovation& place, const HouseDataInstance& house) {
  // Only finished work counts, and the first match is taken. The pointer leads into the house's
  // own list, so it holds only while that entry does.
  auto done = std::ranges::find_if(
      house.renovations, [&](const RenovationPtr& one) { return one->renovated && one->IsAt(place); });
  return done == house.renovations.end() ? nullptr : done->get();
}

}  // namespace

void StagingDetailsUIScript::OnShow() {
  const std::string& taste = Atlas::Neighborhoods().at(Place::NeighborhoodID()).charAestheticsStr;
  styleText->SetText(GameTexts::GetTextStatic(taste, taste));
  styleImage->SetSprite(Assets::FindSprite("UI/Sprites/Style Icons/icon_style_" + taste));

  const HouseScreen& screen = *HouseScreen::S();
  const IRenovation look = screen.gameSelectionUIScript->stagingMenu->ShownLook();
  const Template& layout = *HouseScene::S()->currentTemplate;
  const auto set = The<AppraiseManager>().GetStagingAppraisalData(look, layout);
  // Without data the old text stays. The second number is the smaller of all items and the
  // player's cap: 4 active of 12 with a cap of 8 gives 4/8.
  if (set)
    itemsText->SetText(fmt::format("{}/{}", set->activeItems,
                                   std::min(set->allItems, PlayerProgress::GetCurrentStagingItemCap())));
  const int gain =
      The<AppraiseManager>().GetPredictedGain(look, layout, WorkAt(look, *screen.currentSaveState));
  GameUtility::SetPredictedGainText(static_cast<float>(gain), predictedGainTitleText.Get(),
                                    predictedGainText.Get());
}

}  // namespace casmora
