/*
 * Holds the one renovation that is being put together and shows its changes on the house. Setup
 * stores a choice, while UpdateColorIndex and UpdateOverwrites alter its look and end in
 * ShowOnHouse, which brings the analytics up to date before it loads the look. Accept hands the
 * choice to the renovation manager; Cancel drops it and resets that place in the house. Updates,
 * Accept and Cancel do nothing without a pending choice, but ShowOnHouse needs one.
 */
#include "houseui/menu/ConfirmStyleUIScript.h"

#include "core/GameClock.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "house/HouseScene.h"
#include "house/RenovationLooks.h"
#include "houseui/HouseScreen.h"
#include "houseui/menu/WaitingChoice.h"
#include "hub/PlayerProgress.h"
#include "renovation/RenovationManager.h"
#include "renovation/StagingOverwrites.h"
#include "selling/AppraiseManager.h"

namespace casmora {

DESCRIBE(ConfirmStyleUIScript) {
  Action("Accept", &ConfirmStyleUIScript::Accept);
}

namespace {

constexpr int kMaterial = 100;  // in a collection's number; the colour is the rest

bool IsListed(const std::vector<Vector4>& areas, const IRenovation& look) {
  // A listed area packs a place into a vector: x is the room, y the set and z the type.
  return std::ranges::any_of(areas, [&](const Vector4& area) {
    return IRenovation{
        .room = static_cast<int>(area.x), .type = static_cast<int>(area.z), .set = static_cast<int>(area.y)}
        .IsAt(look);
  });
}

}  // namespace

void ConfirmStyleUIScript::Setup(const RenovationChoice& choice) {
  const bool isSame = pendingRenovation_ && pendingRenovation_->look.IsAt(choice.look) &&
                      pendingRenovation_->abilityID == choice.abilityID;
  // Click count and first selection time carry on when the same place and ability are set up
  // again; any other choice starts a new record.
  if (!isSame) renovationAnalytics_ = {};
  pendingRenovation_ = choice;
  isModified_ = false;
}

void ConfirmStyleUIScript::UpdateColorIndex(int colorIndex) {
  if (!pendingRenovation_) return;
  IRenovation& look = pendingRenovation_->look;
  // The integer division drops the old colour and keeps the material: 203 with colour 5 becomes
  // 203 / 100 * 100 + 5 = 205.
  look.collection = look.collection / kMaterial * kMaterial + colorIndex;
  GameUtility::UpdateSameStagingStyleOverwrites(look.overwrites, pendingRenovation_->Style(), colorIndex);
  renovationAnalytics_.selectColorIndex = colorIndex;
  ++renovationAnalytics_.colorSwatchClickCount;
  ShowOnHouse();
}

void ConfirmStyleUIScript::UpdateOverwrites(const Overwrites& overwrites) {
  if (!pendingRenovation_) return;
  pendingRenovation_->look.overwrites = overwrites;
  isModified_ = true;
  const auto set = The<AppraiseManager>().GetStagingAppraisalData(pendingRenovation_->look,
                                                                  *HouseScene::S()->currentTemplate);
  // Other pieces can mean another price; without appraisal data the former cost stays.
  if (set) pendingRenovation_->cost = set->price;
  ShowOnHouse();
}

void ConfirmStyleUIScript::ShowOnHouse() {
  UpdateAnalytics();
  HouseScene::S()->looks->LoadCollections(pendingRenovation_->look, true, false);
}

void ConfirmStyleUIScript::UpdateAnalytics() {
  const RenovationChoice& choice = *pendingRenovation_;
  const HousePtr house = HouseScreen::S()->currentSaveState;
  RenovationAnalytics& told = renovationAnalytics_;
  // Zero means not set yet, so later changes keep the time of the first one.
  if (told.selectRenoTime == 0) told.selectRenoTime = GameClock::Now();
  told.overwrites = choice.look.overwrites;
  told.inCheckList = IsListed(house->needsImprovements, choice.look) ||
                     IsListed(house->problemAreas, choice.look) || GameUtility::IsStaging(choice.abilityID);
  told.renovationLevel = GameUtility::LevelOf(choice.abilityID);
  const auto room = static_cast<size_t>(choice.look.room);
  // Room 0 is the exterior and has no entry in roomTypes, so room 1 is found at index 0.
  told.roomType =
      room == 0 ? "EXTERIOR" : HouseScene::S()->currentTemplate->roomTypes.at(room - 1).StoredDisplayName();
  told.skillId = GameUtility::SkillOf(choice.abilityID);
}

void ConfirmStyleUIScript::Accept() {
  if (!pendingRenovation_) return;
  const RenovationChoice choice = *pendingRenovation_;
  const bool isStarted = The<RenovationManager>().SetRenovation(choice.look, choice.cost, choice.softCost,
                                                                choice.seconds, -1, renovationAnalytics_);
  // Of the ways to fail, only the lack of a free worker keeps the choice waiting.
  if (!isStarted && PlayerProgress::GetAvailableWorkersCount() == 0)
    HouseScreen::S()->waitingChoice->KeepForContractor();
}

void ConfirmStyleUIScript::Cancel() {
  if (!pendingRenovation_) return;
  // Copied out first: the reset destroys the choice, and the house still needs its room, type and
  // set.
  const IRenovation look = pendingRenovation_->look;
  pendingRenovation_.reset();
  renovationAnalytics_ = {};
  isModified_ = false;
  HouseScene::S()->looks->ResetCollection(look.room, look.type, look.set);
}

}  // namespace casmora
