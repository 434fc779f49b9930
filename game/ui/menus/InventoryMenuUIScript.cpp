/*
 * Shows the player's boosters: a row of kinds on top, and below it either the benefits now at work
 * or the four rarities of one kind. category_ decides between them, and it is empty for the
 * benefits. Taps change category_ and call Fill, which draws everything anew; changes in
 * PowerUpManager call Fill too, while OnUpdate refreshes only the row of kinds for its countdowns.
 * Using a booster is left to PowerUpUsePromptUI, and the manager's event then plays the animation.
 */
#include "ui/menus/InventoryMenuUIScript.h"

#include <array>

#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "engine/ui/Arrival.h"
#include "hub/Pictures.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "liveops/PowerUpManager.h"
#include "squads/Squad.h"
#include "ui/ButtonSounds.h"
#include "ui/effects/BoostActiveAnimationUIScript.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/menus/PowerUpUsePromptUI.h"

namespace casmora {

DESCRIBE(PowerUpInfoUI) {
  Field("button", &PowerUpInfoUI::button);
  Field("icon", &PowerUpInfoUI::icon);
  Field("selected", &PowerUpInfoUI::selected);
  Field("works", &PowerUpInfoUI::works);
  Field("timeLeftText", &PowerUpInfoUI::timeLeftText);
}

DESCRIBE(PowerUpCategoryUI) {
  Field("button", &PowerUpCategoryUI::button);
  Field("icon", &PowerUpCategoryUI::icon);
  Field("titleText", &PowerUpCategoryUI::titleText);
  Field("totalValueText", &PowerUpCategoryUI::totalValueText);
  Field("sourceText", &PowerUpCategoryUI::sourceText);
}

DESCRIBE(PowerUpButtonUI) {
  Field("button", &PowerUpButtonUI::button);
  Field("powerUpIcon", &PowerUpButtonUI::powerUpIcon);
  Field("powerUpRarityIcon", &PowerUpButtonUI::powerUpRarityIcon);
  Field("powerUpLabel", &PowerUpButtonUI::powerUpLabel);
  Field("powerUpRarityLabel", &PowerUpButtonUI::powerUpRarityLabel);
  Field("powerUpQuantity", &PowerUpButtonUI::powerUpQuantity);
  Field("inUseLabel", &PowerUpButtonUI::inUseLabel);
}

DESCRIBE(InventoryMenuUIScript) {
  // The three lists are bound under singular names, so these strings differ from the members.
  Field("kind", &InventoryMenuUIScript::kinds);
  Field("benefit", &InventoryMenuUIScript::benefits);
  Field("rarity", &InventoryMenuUIScript::rarities);
  Field("currentBenefitsParent", &InventoryMenuUIScript::currentBenefitsParent);
  Field("rarityOptionsParent", &InventoryMenuUIScript::rarityOptionsParent);
  Field("powerUpTitleText", &InventoryMenuUIScript::powerUpTitleText);
  Action("OnLootboxButtonTapped", &InventoryMenuUIScript::OnLootboxButtonTapped);
}

namespace {

using enum CMTextUIHelper::ColorType;

struct Category {
  std::string name, benefitKey;
};
// The order here is the order on the screen, in the row of kinds as well as in the benefits.
const std::array<Category, 5> kCategories = {{
    {"renovationPowerUps", "boosterBenefits_renovationTimersLabel"},
    {"offerPowerUps", "boosterBenefits_higherOffersLabel"},
    {"elbowGreasePowerUps", "boosterBenefits_elbowGreaseCollectionLabel"},
    {"cloutPowerUps", "boosterBenefits_higherCloutRewardsLabel"},
    {"miniGameTicketPowerUps", "boosterBenefits_infiniteTicketsLabel"},
}};
const std::array<std::string, 4> kRarities = {"common", "rare", "epic", "legendary"};
const Color kInactive{1, 1, 1, 0.65F};

std::string ItemText(const std::string& key) {
  return GameTexts::GetTextStatic(key, "", GameTexts::GameTextType::items);
}

// As the player has it, or one of which he has none.
PowerUp Owned(const std::string& category, const std::string& rarity) {
  for (const PowerUp& one : The<PowerUpManager>().ownedPowerUps) {
    if (one.powerUpType == category && one.powerUpRarity == rarity) return one;
  }
  // The row still needs an icon and a label when the player has none of this rarity, so the id,
  // kind and rarity are filled in.
  PowerUp none;
  none.powerUpType = category;
  none.powerUpId = PowerUp::IdOfCategory(category);
  none.powerUpRarity = rarity;
  return none;
}

std::string Percent(float share) {
  // At most one decimal: 0.125 gives "+12.5%" and 0.1 gives "+10%".
  return "+" + FormatNumber(share, "0.#%");
}

float SquadShare(const std::string& category) {
  const auto& benefits = The<PowerUpManager>().squadBenefits;
  auto benefit = benefits.find(category);
  // A kind to which the squad adds nothing counts as zero, and the callers test for more than
  // that.
  return benefit == benefits.end() ? 0 : benefit->second;
}

// Booster and squad add up.
std::string Total(const PowerUp* booster, const std::string& category) {
  // With a share from the squad the manager's multiplier is shown, because the label of the
  // booster alone would be too low.
  if (SquadShare(category) > 0) return Percent(The<PowerUpManager>().GetActiveMultiplier(category));
  if (!booster) return ItemText("boosterBenefits_off");
  // Tickets are either unlimited or not, so there is no number to show.
  return category == "miniGameTicketPowerUps" ? ItemText("boosterBenefits_on")
                                              : The<PowerUpManager>().Label(*booster);
}

std::string Sources(const PowerUp* booster, const std::string& category) {
  std::string sources;
  if (booster) sources = GameText("boosterWithRarity_label", ItemText(booster->powerUpRarity));
  if (float share = SquadShare(category); share > 0) {
    // The booster's own value is spelled out only beside a share from the squad. Alone, it already
    // stands in the total. A squad share of 0.05 ends the line with "+5%".
    if (booster) sources += " " + The<PowerUpManager>().Label(*booster) + "  ·  ";
    sources += ItemText("squadBonus_label") + " " + Percent(share);
  }
  // With neither source, the line invites the player to activate a booster.
  return sources.empty() ? ItemText("activateBooster_label") : sources;
}

}  // namespace

void InventoryMenuUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  // The manager is touched only while the game runs.
  if (!GameRuns()) return;
  PowerUpManager& powerUps = The<PowerUpManager>();
  // Passing this along ties the subscription to the menu. The same holds for the one below.
  powerUps.listsChanged.Add([this] { Fill(); }, this);
  powerUps.powerUpUsed.Add([this](const PowerUp& one) { PlayUsePowerUpAnimation(one); }, this);
}

void InventoryMenuUIScript::OnShow() {
  // The menu opens on the benefits, whatever kind was chosen last time.
  category_.clear();
  Fill();
  Analytics::SendFactsEvent("open_booster_menu");
  // Takes away the mark on the HUD's button, such as the one set when granted boosters arrive.
  Hud::MarkButton(Hud::Button::Inventory, false);
}

void InventoryMenuUIScript::OnUpdate() {
  // Unscaled time, so the countdowns go on when the game's time is slowed or stopped.
  timer_ += Clock::UnscaledDelta();
  if (timer_ < 1 || !GameRuns()) return;
  timer_ = 0;
  // Once a second is enough for the remaining times. The lower half isn't drawn again here.
  ShowKinds();
}

void InventoryMenuUIScript::Fill() {
  ShowKinds();
  currentBenefitsParent->SetActive(category_.empty());
  rarityOptionsParent->SetActive(!category_.empty());
  // Only the visible half is filled; the other one is filled when Fill next switches to it.
  category_.empty() ? SetupCurrentBenefits() : SetupRarityOptions();
}

// Behind the boosters comes what the squad adds, if there are squads yet.
void InventoryMenuUIScript::ShowKinds() {
  const bool hasSquads = Hud::Exists(HudMenu::Guild);
  // Five kinds give rows 0 to 4, and the squad, if there is one, gets row 5. That index lies
  // outside kCategories, so it must be handled before the lookup.
  kinds.Fill(kCategories.size() + (hasSquads ? 1 : 0), [this](PowerUpInfoUI& row, size_t index) {
    if (index == kCategories.size()) return ShowSquad(row);
    const Category& category = kCategories[index];
    // Null when no booster of this kind is running, which greys the icon and puts a text in place
    // of the time.
    const PowerUp* active = The<PowerUpManager>().FindActive(category.name);
    row.Owner()->name = category.name;
    row.icon->SetSprite(Pictures::GetLargeImages(PowerUp::IdOfCategory(category.name)));
    row.icon->SetColor(active ? Color::White() : kInactive);
    row.works->SetActive(active != nullptr);
    row.selected->SetActive(category_ == category.name);
    row.timeLeftText->SetTextAndColor(
        active ? GameUtility::FormatTime(PowerUpManager::TimeLeft(*active)) : ItemText("inactive_detail"),
        active ? StandardText : GreyText);
    SetTap(*row.button, [this, name = category.name, &row] {
      TogglePowerUpOptions(name);
      Arrival::Of(*row.Owner()).Come();  // a double tap doesn't undo itself
    });
  });
}

void InventoryMenuUIScript::ShowSquad(PowerUpInfoUI& row) {
  const bool isMember = PlayerSquad().isInGuild;
  row.Owner()->name = "squad";
  row.icon->SetSprite(Assets::FindSprite("UI/Sprites/HUD/squads"));
  row.icon->SetColor(isMember ? Color::White() : kInactive);
  row.works->SetActive(isMember);
  // The squad has no rarities to open below, so its row is never the selected one.
  row.selected->SetActive(false);
  row.timeLeftText->SetTextAndColor(ItemText(isMember ? "squadBonus_active" : "squadBonus_join"),
                                    StandardText);
  SetTap(*row.button, [this, isMember] {
    PlaySound_Select();
    // The menu closes first and the squad screen opens afterwards. Members land on the ranking,
    // others on the general screen.
    ShowHide(false, [isMember] {
      isMember ? Hud::Open(HudMenu::Guild, SquadTab::RANKING) : Hud::Toggle(HudMenu::Guild, true);
    });
  });
}

void InventoryMenuUIScript::TogglePowerUpOptions(const std::string& category) {
  // A tap on the chosen kind closes it again and brings back the benefits.
  category_ = category_ == category ? "" : category;
  PlaySound_Select();
  Fill();
}

void InventoryMenuUIScript::SetupCurrentBenefits() {
  powerUpTitleText->SetText(ItemText("boosterBenefits_header"));
  benefits.Fill(kCategories, [this](PowerUpCategoryUI& row, const Category& category) {
    const PowerUp* booster = The<PowerUpManager>().FindActive(category.name);
    // A share from the squad is enough for green, even without a booster.
    const bool works = booster || SquadShare(category.name) > 0;
    row.icon->SetSprite(Pictures::GetLargeImages(PowerUp::IdOfCategory(category.name)));
    row.titleText->SetText(ItemText(category.benefitKey));
    row.totalValueText->SetTextAndColor(Total(booster, category.name), works ? GreenText : GreyText);
    row.sourceText->SetText(Sources(booster, category.name));
    // This list is visible only while category_ is empty, so the tap opens the rarities of the
    // kind.
    SetTap(*row.button, [this, name = category.name] { TogglePowerUpOptions(name); });
  });
}

void InventoryMenuUIScript::SetupRarityOptions() {
  powerUpTitleText->SetText(ItemText(PowerUp::IdOfCategory(category_) + "_name"));
  // At most one booster per kind is looked at here, so at most one of the four rows is in use.
  const PowerUp* active = The<PowerUpManager>().FindActive(category_);
  rarities.Fill(kRarities, [&](PowerUpButtonUI& row, const std::string& rarity) {
    const PowerUp owned = Owned(category_, rarity);
    // The one in use can be tapped even when none is left: with quantity 0 and the same rarity,
    // canTap is still true. An unused rarity needs at least one in stock.
    const bool isInUse = active && active->powerUpRarity == rarity, canTap = isInUse || owned.quantity > 0;
    row.Owner()->name = rarity;
    row.powerUpIcon->SetSprite(Pictures::GetLargeImages(owned.powerUpId));
    row.powerUpIcon->SetColor(canTap ? Color::White() : kInactive);
    row.powerUpRarityIcon->SetSprite(Pictures::GetLargeImages("booster_" + rarity));
    row.powerUpLabel->SetText(The<PowerUpManager>().Label(owned));
    row.powerUpRarityLabel->SetText(ItemText(rarity));
    row.powerUpQuantity->SetText(fmt::format("× {}", owned.quantity));
    row.inUseLabel->SetActive(isInUse);
    row.button->SetInteractable(canTap);
    // The booster is copied into the tap, because the pointer and the local copy may be gone by
    // then. The active one is preferred, as it is the one that is running.
    SetTap(*row.button, [shown = isInUse ? *active : owned, isInUse] {
      PlaySound_Select();
      PowerUpUsePromptUI::Prompt(shown, isInUse);
    });
  });
}

void InventoryMenuUIScript::PlayUsePowerUpAnimation(const PowerUp& powerUp) {
  // Placed under the HUD's popup root rather than in this menu, so it isn't part of the menu's own
  // objects.
  Object* popup = Instantiate(*Assets::FindTemplate("UI/BoostActivePopup"), Hud::PopupRoot());
  popup->Get<BoostActiveAnimationUIScript>()->PlayAnimation(Pictures::GetLargeImages(powerUp.powerUpId));
  PlayUISound(UISoundType::FANFARE_GENERIC_02);
}

void InventoryMenuUIScript::OnLootboxButtonTapped() {
  constexpr int kCrates = 6;
  Hud::Cancel();
  Hud::ToggleStore(kCrates);
}

}  // namespace casmora
