#include "renovation/ui/SkillMaterialCard.h"

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/MetaDataType.h"
#include "engine/assets/Assets.h"
#include "hub/TitleTables.h"
#include "hub/UISoundType.h"
#include "renovation/RenovationInfo.h"
#include "renovation/SkillProgress.h"
#include "selling/AppraiseManager.h"

namespace casmora {

DESCRIBE(SkillMaterialCard) {
  Field("picture", &SkillMaterialCard::picture);
  Field("sample", &SkillMaterialCard::sample);
  Field("nameText", &SkillMaterialCard::nameText);
  Field("levelText", &SkillMaterialCard::levelText);
  Field("lockedOverlay", &SkillMaterialCard::lockedOverlay);
  Field("open", &SkillMaterialCard::open);
  Field("noColors", &SkillMaterialCard::noColors);
  Field("experience", &SkillMaterialCard::experience);
  Field("layoutElement", &SkillMaterialCard::layoutElement);
  Field("slot", &SkillMaterialCard::slots);
  Field("color", &SkillMaterialCard::colors);
  Field("colorOptions", &SkillMaterialCard::colorOptions);
}

namespace {

constexpr float kLocked = 136, kClosed = 272, kOpen = 432;  // heights
constexpr Vector2 kSmall{320, 114}, kLarge{368, 250};       // of the picture

}  // namespace

void SkillMaterialCard::Setup(const Material& material) {
  place_ = material.colors;
  const MetaDataType& type = *material.type;
  const std::string& ability = type.requiredIDs.at(material.index);
  auto row = The<AppraiseManager>().GetRenoPreferences(
      {ability, material.size, material.capability, type.materialTypes.at(material.index)});
  nameText->SetText(row ? row->Name() : type.materialTypes[material.index]);
  levelText->SetText(fmt::format("{} {}", GameText("level"), place_.skillLevel));
  if (SpritePtr picture =
          GameUtility::GetSkillMaterialSprite(type, row ? &*row : nullptr, static_cast<int>(material.index)))
    GameUtility::ShowMaterial(*sample, picture);
  colorCount_ =
      material.index < type.colorIDs.size() ? static_cast<int>(type.colorIDs[material.index].size()) : 0;
  slots.Fill(static_cast<size_t>(std::min(colorCount_, The<TitleTables>().maxSwatchSlots)),
             [this](SwatchSlotButtonScript& button, size_t slot) {
               button.Setup(place_, static_cast<int>(slot), [this](int tapped) { OnSlotTapped(tapped); });
             });
  ShowLock(GameUtility::AbilityOf(place_.skillId, place_.skillLevel));
  ShowColorOptions(-1);
}

void SkillMaterialCard::ShowLock(const std::string& ability) {
  const bool isLocked = SkillProgress::Of(ability).level < place_.skillLevel;
  lockedOverlay->SetActive(isLocked);
  open->SetActive(!isLocked);
  const Vector2 size = isLocked ? kSmall : kLarge;
  picture->SetPreferredWidth(size.x);
  picture->SetPreferredHeight(size.y);
  Get<UIImage>()->SetSprite(
      Assets::FindSprite(isLocked ? "UI/Sprites/UI/panel_cream" : "UI/Sprites/UI/panel_white"));
  if (!isLocked) return;
  auto needed = GetRequiredExp(ability);
  experience->SetProgress(static_cast<float>(needed.Gained()), static_cast<float>(needed.total), "N0");
}

void SkillMaterialCard::OnSlotTapped(int slot) {
  PlayUISound(UISoundType::SIDEBAR_SWAP_TECHNOLOGY);
  ShowColorOptions(slot == openSlot_ ? -1 : slot);
}

void SkillMaterialCard::ShowColorOptions(int slot) {
  openSlot_ = slot;
  for (size_t i = 0; i < slots.size(); ++i) slots[i]->SetSelected(static_cast<int>(i) == slot);
  colorOptions->SetActive(slot >= 0);
  layoutElement->SetPreferredHeight(lockedOverlay->IsActiveSelf() ? kLocked : slot >= 0 ? kOpen : kClosed);
  if (slot < 0) return;
  colors.Fill(static_cast<size_t>(colorCount_), [this, slot](SwatchColorButtonScript& button, size_t color) {
    button.Setup(place_, static_cast<int>(color));
    SetTap(*button.button, [this, slot, color] {
      place_.Equip(slot, static_cast<int>(color), WhileAlive(this, [this] { ShowColorOptions(-1); }));
    });
  });
  const SkillTreeLevelInfoItem* owned = place_.Find();
  noColors->SetActive(owned && owned->equipped.size() >= owned->color.size());
}

}  // namespace casmora
