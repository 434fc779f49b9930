/*
 * Plays the opening of a won booster or colour through the stages Closed, Opening and Open. Setup
 * resets the stage and fills in the prize while the box is still shut. Open starts the animation,
 * and its end calls FinishOpening, which shows the name and the ways on. HideFanfare closes the
 * screen and passes on the extraAction of the content, which OnAddButtonTapped replaces with a
 * jump to the skill. Taps, timers and animations can overtake one another, so Open and
 * FinishOpening check stage_ before they act.
 */
#include "progression/LootboxUIScript.h"

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/SkillIds.h"
#include "data/ProgressionTables.h"
#include "engine/assets/Assets.h"
#include "hub/Abilities.h"
#include "hub/Catalogue.h"
#include "hub/Pictures.h"
#include "hub/UISoundType.h"
#include "liveops/PowerUpManager.h"
#include "renovation/ui/TechTreeUIScript.h"
#include "store/ShopOffers.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/AnimationUtils.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(LootboxUIScript) {
  Field("box", &LootboxUIScript::box);
  Field("boxBase", &LootboxUIScript::boxBase);
  Field("boxLid", &LootboxUIScript::boxLid);
  Field("boosterItem", &LootboxUIScript::boosterItem);
  Field("colorItem", &LootboxUIScript::colorItem);
  Field("boosterImage", &LootboxUIScript::boosterImage);
  Field("boosterGlow", &LootboxUIScript::boosterGlow);
  Field("colorImage", &LootboxUIScript::colorImage);
  Field("materialImage", &LootboxUIScript::materialImage);
  Field("sponsorIcon", &LootboxUIScript::sponsorIcon);
  Field("nameText", &LootboxUIScript::nameText);
  Field("infoText", &LootboxUIScript::infoText);
  Field("hintText", &LootboxUIScript::hintText);
  Field("nameRibbon", &LootboxUIScript::nameRibbon);
  Field("rays", &LootboxUIScript::rays);
  Field("confetti", &LootboxUIScript::confetti);
  Field("addButton", &LootboxUIScript::addButton);
  Field("continueButton", &LootboxUIScript::continueButton);
  Action("AdvanceStage", &LootboxUIScript::AdvanceStage);
  Action("OnAddButtonTapped", &LootboxUIScript::OnAddButtonTapped);
  Action("HideFanfare", &LootboxUIScript::HideFanfare);
}

namespace {

using Sound = UISoundType;

// In unscaled seconds. The hint on a crate waits just as long, so it shows up about when the first
// tap begins to count.
constexpr double kBetweenTaps = 1;
constexpr float kRaysGrow = 1.1f;
constexpr const char* kOpening = "Lootbox_Open";
constexpr const char* kOpened = "Opened";
constexpr const char* kNamed = "Named";  // the prize leaps as its name lands

// What a crate promises from outside. Those that hold only colours are all alike.
std::string RarityOf(const CrateContent& content) {
  if (!content.isAllLootBox) return "common";
  // The result becomes part of a sprite name, so a booster's rarity other than rare or epic is
  // brought down to common.
  if (const auto* powerUp = std::get_if<PowerUp>(&content.prize))
    return powerUp->powerUpRarity == "rare" || powerUp->powerUpRarity == "epic" ? powerUp->powerUpRarity
                                                                                : "common";
  return std::get<SkillColorPtr>(content.prize)->IsStaging() ? "epic" : "rare";
}

// A room that will have it, or else what is made of the material.
SpritePtr PictureFor(const SkillColor& color) {
  // The abilities are looked up by the skill name with 000 behind it, for example CAR01000 for
  // CAR01.
  auto ability = Abilities().find(color.skillName + "000");
  if (color.IsRoom() && ability != Abilities().end()) {
    // A missing picture isn't the end: without a room image the material is tried, and without
    // that the icon of the skill.
    if (SpritePtr room = GetRoomImage(ability->second.AbilityNameKey(), color.room)) return room;
  }
  SpritePtr material = Pictures::GetTechTreeIcons(
      GameUtility::GetSkillLevelMaterialName(color.skillName, color.level, color.room));
  return material ? material : Pictures::GetTechTreeIcons(color.skillName);
}

std::string DescribeColor(const SkillColor& color, bool showLevel) {
  auto ability = Abilities().find(color.skillName + "000");
  std::string name = ability == Abilities().end() ? "" : ability->second.AbilityName();
  if (color.IsRoom()) return name + " - " + GameTexts::GetTextStatic(color.room, color.room);
  return showLevel ? fmt::format("{} {} {}", name, GameText("lvl"), color.level) : name;
}

}  // namespace

Color GetBoosterGlowColor(const std::string& rarity) {
  if (rarity == "rare") return *Color::Parse("#BAFFAA");
  if (rarity == "epic") return *Color::Parse("#EF7C6A");
  // A rarity that is neither rare nor epic, an empty one included, gets the grey.
  return *Color::Parse("#BCBCBC");
}

void LootboxUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  BlockBackButton();
}

// ---- The closed box

void LootboxUIScript::Setup(const CrateContent& content) {
  content_ = content;
  // Left over from a lesson, it would keep the last tap from closing this box. SetupTutorial
  // therefore sets it after calling Setup.
  advanceTutorial_ = {};
  stage_ = Stage::Closed;
  // Taps in the first second after Setup count for nothing.
  nextTap_ = Clock::UnscaledSeconds() + kBetweenTaps;
  for (const auto& part : {nameRibbon, confetti, addButton, continueButton}) part->SetActive(false);
  rays->SetActive(false);
  infoText->SetText("");
  // The prize is either a PowerUp held by value or a pointer to a colour. The pointer is followed
  // unchecked, so a colour must not be null.
  std::visit(
      [this]<typename Prize>(const Prize& prize) {
        if constexpr (std::is_same_v<Prize, PowerUp>)
          ShowPrize(prize);
        else
          ShowPrize(*prize);
      },
      content.prize);

  // An epic crate takes crate_epic_base and crate_epic_lid, while a present takes gift_base and
  // gift_lid whatever is in it.
  const std::string look = "UI/Sprites/Things/" + (ComesInCrate() ? "crate_" + RarityOf(content) : "gift");
  boxBase->SetSprite(Assets::FindSprite(look + "_base"));
  boxLid->SetSprite(Assets::FindSprite(look + "_lid"));
  hintText->SetText("");
  CallLater(kBetweenTaps, [this] {
    // The stage is asked when the second is over, not when the timer is set, as the box may be
    // open by then.
    if (stage_ == Stage::Closed && ComesInCrate()) hintText->SetText(GameText("crate_open_hint"));
  });
  auto landed = [this] {
    if (!ComesInCrate()) Open();
  };
  box->PlayObjectAppearAnim(WhileAlive(this, landed));
}

void LootboxUIScript::ShowPrize(const PowerUp& powerUp) {
  // Both items are switched, here and for a colour, so that a second Setup doesn't leave the
  // former prize in view.
  boosterItem->SetActive(true);
  colorItem->SetActive(false);
  boosterImage->SetSprite(Pictures::GetLargeImages(powerUp.powerUpId));
  boosterGlow->SetColor(GetBoosterGlowColor(powerUp.powerUpRarity));
  nameText->SetText(GameText(powerUp.powerUpId + "_name"));
}

void LootboxUIScript::ShowPrize(const SkillColor& color) {
  boosterItem->SetActive(false);
  colorItem->SetActive(true);
  materialImage->SetSprite(PictureFor(color));
  auto hex = Catalogue::GetMetaDataColorHex(color.skillName, color.level, color.colorIndex);
  // White stands in twice: when the catalogue has no colour, and when its text can't be parsed.
  colorImage->SetColor(Color::Parse(hex.value_or("#FFFFFF")).value_or(Color::White()));
  nameText->SetText(DescribeColor(color, content_.showLevel));
  ShowSponsor(color);
}

void LootboxUIScript::ShowSponsor(const SkillColor& color) {
  const auto* row = Catalogue::GetMetaDataSponsorship(GameUtility::AbilityOf(color.skillName, color.level));
  const bool hasBrand = row && !row->brand.empty();
  sponsorIcon->SetActive(hasBrand);
  if (hasBrand) sponsorIcon->SetSprite(Pictures::GetTechTreeIcons("sponsor_" + row->brand));
}

void LootboxUIScript::SetupTutorial(std::function<void()> advanceTutorial) {
  constexpr int kColor = 6;
  auto swatch = std::make_shared<SkillColor>(SkillColor::OfLevel("CAR01", 1, kColor));
  Setup({.prize = swatch});
  // While this is set, a tap on the open box doesn't close it, and Open passes the callback to a
  // timer. The lines below replace the colour, name and sponsor that Setup has just drawn.
  advanceTutorial_ = std::move(advanceTutorial);
  colorImage->SetColor(*Color::Parse("#3F3C3C"));
  nameText->SetText(fmt::format("{} {} {}", GameText("countertops"), GameText("lvl"), swatch->level));
  sponsorIcon->SetActive(false);
}

// ---- The stages

void LootboxUIScript::AdvanceStage() {
  const double now = Clock::UnscaledSeconds();
  if (now < nextTap_ || IsLeaving()) return;
  // Just a tap that counts moves the limit: one taken at 10.0 shuts out the taps before 11.0, and
  // those don't prolong the wait.
  nextTap_ = now + kBetweenTaps;
  switch (stage_) {
    case Stage::Closed:
      return Open();
    case Stage::Opening:
      // The stage isn't changed here. Jumping to this state ends the animation that Open waits
      // for, and FinishOpening then runs as it does without a tap.
      box->currentAnimator->Play(kOpened);
      return;  // which ends the wait for it
    case Stage::Open:
      if (!advanceTutorial_) HideFanfare(false);
  }
}

void LootboxUIScript::Open() {
  // A present can be tapped while it still appears. The call at the end of its entrance then finds
  // the stage changed and does nothing.
  if (stage_ != Stage::Closed) return;
  stage_ = Stage::Opening;
  hintText->SetText("");
  rays->SetActive(true);
  StartTask(AnimationUtils::LerpAlpha(rays, 0, 1, kRaysGrow));
  PlayUISound(Sound::FANFARE_GENERIC_01);
  box->PlayObjectCustomAnim(kOpening, WhileAlive(this, [this] { FinishOpening(); }), kOpened);
  constexpr float kLidFlies = 1.05f, kLesson = 6;
  // A new Setup may have closed the box again before the lid flies, and then the confetti stays
  // off.
  CallLater(kLidFlies, [this] { confetti->SetActive(stage_ != Stage::Closed); });
  // The 6 seconds run from the start of the opening, not from the moment the prize is shown.
  if (advanceTutorial_) CallLater(kLesson, advanceTutorial_);
}

void LootboxUIScript::FinishOpening() {
  // An end that arrives when the box was set up anew, or is already open, changes nothing.
  if (stage_ != Stage::Opening) return;
  stage_ = Stage::Open;
  nameRibbon->SetActive(true);
  StartTask(LandName());
  box->currentAnimator->Play(kNamed);
  confetti->SetActive(true);  // also for those who didn't wait for the lid
  const auto* powerUp = std::get_if<PowerUp>(&content_.prize);
  // A colour has no such text and keeps the empty one from Setup.
  if (powerUp) infoText->SetText(PowerUpManager::S()->ShortDescription(*powerUp));
  if (advanceTutorial_) return;
  // A new colour invites the player to his skills. Staging has none of its own there.
  const auto* color = std::get_if<SkillColorPtr>(&content_.prize);
  const bool leadsOn = color && ComesInCrate() && !InGameTutorialMainManager::IsInLesson();
  // A colour from a crate gets the add button and the hint when its skill can be shown, and the
  // continue button without a hint when it is staging or the tech tree isn't there. A booster, a
  // present or a running lesson gets the hint alone.
  const bool hasSkill = leadsOn && !(*color)->IsStaging() && Hud::Exists(HudMenu::TechTree);
  addButton->SetActive(hasSkill);
  continueButton->SetActive(leadsOn && !hasSkill);
  if (!leadsOn || hasSkill) hintText->SetText(GameText("crate_continue_hint"));
}

Task LootboxUIScript::LandName() {
  Transform* ribbon = nameRibbon->GetTransform();
  // The ribbon drops from 1.7 to 0.9, springs to 1.06 and rests at 1. Each step begins at the size
  // where the one before ended, so that it doesn't jump.
  co_await AnimationUtils::LerpScale(ribbon, 1.7f, 0.9f, 0.12f);
  co_await AnimationUtils::LerpScale(ribbon, 0.9f, 1.06f, 0.1f);
  co_await AnimationUtils::LerpScale(ribbon, 1.06f, 1, 0.12f);
}

void LootboxUIScript::OnAddButtonTapped() {
  // It needs a colour as the prize, since std::get throws for a booster. FinishOpening shows the
  // button for colours alone.
  const std::string skill = std::get<SkillColorPtr>(content_.prize)->skillName;
  // This takes the place of the action that came with the content. It holds a copy of the skill
  // name and not the screen, so it doesn't depend on the screen still being there.
  content_.extraAction = [skill] {
    Hud::Toggle(HudMenu::TechTree, true);
    if (Object* skills = Hud::Get(HudMenu::TechTree))
      skills->Get<TechTreeUIScript>()->ScrollToSkill(skill, true);
  };
  HideFanfare(false);
}

void LootboxUIScript::HideFanfare(bool skipExtraAction) {
  if (IsLeaving()) return;
  // Taking the action out leaves it empty, so it can't run twice. When it is skipped it is dropped
  // for good.
  auto next = std::exchange(content_.extraAction, {});
  ShowHide(false, skipExtraAction ? Callback() : std::move(next));
}

}  // namespace casmora
