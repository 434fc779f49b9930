/*
 * Shows the materials of a skill's levels, as a large card with its colours and as small buttons
 * in the row of levels. SkillMaterial answers for both what the material is called, how it looks
 * and whether the player has reached it. On the card, Setup fills the slots, a tap on a slot opens
 * the colours for it, and a tap on a colour equips it and closes them again. The open slot is held
 * in openSlot_, with -1 for none, and changes only in ShowColorOptions.
 */
#include "renovation/ui/SkillMaterialCard.h"

#include "core/Engine.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/MetaDataType.h"
#include "hub/Pictures.h"
#include "hub/TitleTables.h"
#include "hub/UISoundType.h"
#include "renovation/RenovationInfo.h"
#include "renovation/SkillProgress.h"
#include "selling/AppraiseManager.h"

namespace casmora {

DESCRIBE(SkillMaterialCard) {
  Field("sample", &SkillMaterialCard::sample);
  Field("paintedWall", &SkillMaterialCard::paintedWall);
  Field("paintedRoom", &SkillMaterialCard::paintedRoom);
  Field("nameText", &SkillMaterialCard::nameText);
  Field("lockedOverlay", &SkillMaterialCard::lockedOverlay);
  Field("open", &SkillMaterialCard::open);
  Field("noColors", &SkillMaterialCard::noColors);
  Field("experience", &SkillMaterialCard::experience);
  Field("slot", &SkillMaterialCard::slots);
  Field("color", &SkillMaterialCard::colors);
  Field("colorOptions", &SkillMaterialCard::colorOptions);
}

DESCRIBE(SkillLevelButton) {
  Field("sample", &SkillLevelButton::sample);
  Field("way", &SkillLevelButton::way);
  Field("button", &SkillLevelButton::button);
  Field("owned", &SkillLevelButton::owned);
  Field("locked", &SkillLevelButton::locked);
  Field("selection", &SkillLevelButton::selection);
  Field("experience", &SkillLevelButton::experience);
}

namespace {

// The index must be valid in requiredIDs and materialTypes, since at() throws otherwise. A missing
// row is no error: the callers do without it.
std::optional<RCToBCRow> RowOf(const SkillMaterial& material) {
  return The<AppraiseManager>().GetRenoPreferences({material.type->requiredIDs.at(material.index),
                                                    material.size, material.capability,
                                                    material.type->materialTypes.at(material.index)});
}

void ShowExperience(UIProgressBar& bar, const SkillMaterial& material) {
  auto needed = GetRequiredExp(material.Ability());
  bar.SetProgress(static_cast<float>(needed.Gained()), static_cast<float>(needed.total), "N0");
}

}  // namespace

std::string SkillMaterial::Ability() const {
  return GameUtility::AbilityOf(colors.skillId, colors.skillLevel);
}

// Compares the level reached with this one: at level 2, the material of level 3 is locked and that
// of level 2 is not.
bool SkillMaterial::IsLocked() const {
  return SkillProgress::Of(Ability()).level < colors.skillLevel;
}

std::string SkillMaterial::Name() const {
  auto row = RowOf(*this);
  // Falls back to the raw material type when there is no row.
  return row ? row->Name() : type->materialTypes.at(index);
}

void SkillMaterial::ShowPicture(UIImage& place) const {
  auto row = RowOf(*this);
  // Without a picture the image is left as it was.
  if (SpritePtr picture =
          GameUtility::GetSkillMaterialSprite(*type, row ? &*row : nullptr, static_cast<int>(index)))
    GameUtility::ShowMaterial(place, picture);
}

void SkillMaterialCard::Setup(const SkillMaterial& material) {
  // Must come first, because the slots below are set up from this member.
  place_ = material.colors;
  nameText->SetText(material.Name());
  material.ShowPicture(*sample);
  const SpritePtr painted = Pictures::GetLargeImages(material.Ability() + "_wall");
  // A wall picture exists only for some abilities; without one the overlay would cover the sample
  // with nothing.
  paintedRoom->SetActive(painted != nullptr);
  paintedWall->SetSprite(painted);
  const auto& colorLists = material.type->colorIDs;
  // The colour lists may be shorter than the others, and then the material simply has no colours
  // and no slots.
  colorCount_ = material.index < colorLists.size() ? static_cast<int>(colorLists[material.index].size()) : 0;
  // No more slots than colours: 3 colours with a limit of 5 give 3 slots, and 8 give 5.
  slots.Fill(static_cast<size_t>(std::min(colorCount_, The<TitleTables>().maxSwatchSlots)),
             [this](SwatchSlotButtonScript& button, size_t slot) {
               button.Setup(place_, static_cast<int>(slot), [this](int tapped) { OnSlotTapped(tapped); });
             });
  const bool isLocked = material.IsLocked();
  lockedOverlay->SetActive(isLocked);
  open->SetActive(!isLocked);
  if (isLocked) ShowExperience(*experience, material);
  // The card may have been used for another material, whose open slot and colours must not stay.
  ShowColorOptions(-1);
}

void SkillMaterialCard::OnSlotTapped(int slot) {
  PlayUISound(UISoundType::SIDEBAR_SWAP_TECHNOLOGY);
  // A second tap on the open slot closes it.
  ShowColorOptions(slot == openSlot_ ? -1 : slot);
}

void SkillMaterialCard::ShowColorOptions(int slot) {
  openSlot_ = slot;
  for (size_t i = 0; i < slots.size(); ++i) slots[i]->SetSelected(static_cast<int>(i) == slot);
  colorOptions->SetActive(slot >= 0);
  if (slot < 0) return;
  // Goes through all colours, not just the free ones; each button hides itself if its colour is in
  // a slot already.
  colors.Fill(static_cast<size_t>(colorCount_), [this, slot](SwatchColorButtonScript& button, size_t color) {
    button.Setup(place_, static_cast<int>(color));
    SetTap(*button.button, [this, slot, color] {
      // Equip reports back through a callback, and the card may be gone by then, hence WhileAlive.
      // The options close only on that report.
      place_.Equip(slot, static_cast<int>(color), WhileAlive(this, [this] { ShowColorOptions(-1); }));
    });
  });
  const SkillTreeLevelInfoItem* owned = place_.Find();
  // With 3 colours in the list and 3 equipped there is none left to choose, so the notice appears.
  noColors->SetActive(owned && owned->equipped.size() >= owned->color.size());
}

void SkillLevelButton::Setup(const SkillMaterial& material, bool isNext) {
  material.ShowPicture(*sample);
  const bool isLocked = material.IsLocked();
  owned->SetActive(!isLocked);
  // The next level is locked too, but shows its experience in place of the lock.
  locked->SetActive(isLocked && !isNext);
  experience->SetActive(isNext);
  constexpr Color kGone{0.12f, 0.69f, 0.63f, 1}, kAhead{0.87f, 0.78f, 0.64f, 1};
  // The first level has none before it, so no way leads there.
  way->SetActive(material.colors.skillLevel > 1);
  // The way to the next level counts as gone already; those beyond it are still ahead.
  way->SetColor(isLocked && !isNext ? kAhead : kGone);
  if (isNext) ShowExperience(*experience, material);
}

}  // namespace casmora
