/*
 * Shows either a squad's tabs or the page for players without a squad, and makes each window from
 * its template when it is first opened. Showing the menu runs Setup, which closes leftover
 * screens, picks the page by isInGuild and fills it. SwitchTab then decides which of the three tab
 * windows is open. Unread counts come from ChatManager and the squad, and are counted again after
 * events, after reading and after each Setup. Listening begins in OnStart and ends in OnDestroy.
 */
#include "squadui/GuildMenuUIScript.h"

#include <cmath>

#include "core/GameConstants.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "liveops/Analytics.h"
#include "squads/ChatManager.h"
#include "squads/Squad.h"
#include "store/StorePrices.h"
#include "store/StoreUIScript_NoneDev.h"
#include "ui/ButtonSounds.h"
#include "ui/Rows.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "world/LandmarkPickerScript.h"

namespace casmora {

DESCRIBE(GuildMenuUIScript) {
  Field("inGuildParent", &GuildMenuUIScript::inGuildParent);
  Field("windows", &GuildMenuUIScript::windows);
  Field("screens", &GuildMenuUIScript::screens);
  Field("tabs", &GuildMenuUIScript::tabs);
  Field("guildChatTabNotificationIcon", &GuildMenuUIScript::guildChatTabNotificationIcon);
  Field("noGuildParent", &GuildMenuUIScript::noGuildParent);
  Field("noGuildCreateLocked", &GuildMenuUIScript::noGuildCreateLocked);
  Field("noGuildActionsCapitalBonusText", &GuildMenuUIScript::noGuildActionsCapitalBonusText);
  Field("noGuildActionsCloutBonusText", &GuildMenuUIScript::noGuildActionsCloutBonusText);
  Field("noGuildActionsWorkerBonusText", &GuildMenuUIScript::noGuildActionsWorkerBonusText);
  Field("noGuildActionsCostText", &GuildMenuUIScript::noGuildActionsCostText);
  Field("noGuildCreateButton", &GuildMenuUIScript::noGuildCreateButton);
  Action("OnSearchButtonTapped", &GuildMenuUIScript::OnSearchButtonTapped);
  Action("OnCreateButtonTapped", &GuildMenuUIScript::OnCreateButtonTapped);
}

namespace {

using GuildEvents = Squad::GuildEvents;
using GuildLeague = Squad::GuildLeague;

constexpr const char* kLeagueEnd = "UI/Menu/Guild/LeagueEndFanfare";
constexpr const char* kFounding = "createGuild";  // in the store's prices
constexpr int kHeartsShelf = 1;

Squad& Squads() {
  return PlayerSquad();
}

// "5-25"
std::string Range(float lowest, float highest) {
  return FormatNumber(lowest, "0.#") + "-" + FormatNumber(highest, "0.#");
}

// Takes fractions: 0.05 and 0.25 become "5-25" before the percent text is put around them.
std::string PercentRange(float lowest, float highest) {
  return GameText("number_percent", Range(lowest * 100, highest * 100));
}

// Both numbers become floats before the division, or the part of a day would be cut off before
// rounding: 2.6 days give 3, where whole numbers would give 2.
float Days(const GuildDivisionConstants& division) {
  return std::nearbyint(static_cast<float>(division.guildBasedWorkerDuration) /
                        static_cast<float>(GameConstants::DayMS));
}

// Not every league need have constants, so these are tried in turn and the first that has some is
// taken. Null if none of the three does.
const GuildDivisionConstants* LowestDivision() {
  for (GuildLeague league : {GuildLeague::minor3, GuildLeague::minor1, GuildLeague::minor}) {
    if (const auto* division = Squads().GetGuildDivisionConstants(league)) return division;
  }
  return nullptr;
}

}  // namespace

// ---- Windows

bool GuildWindowObject::Exists() const {
  return object_ || Hud::TemplateExists(std::string("UI/Menu/Guild/") + name_);
}

// Makes the window once and returns the same object afterwards; null if there is no template for
// it.
Object* GuildWindowObject::Make() const {
  if (object_ || !Exists()) return object_.Get();
  std::unique_ptr<Object> copy = Copy(*Assets::FindTemplate(std::string("UI/Menu/Guild/") + name_));
  // Off before it is adopted, so that it doesn't appear until SetActive shows it.
  copy->SetActive(false);
  // Noted before the move, after which the parent owns the copy and the local pointer is empty.
  object_ = copy.get();
  menu_.PlaceOf(*this).Adopt(std::move(copy));
  return object_.Get();
}

void GuildWindowObject::SetActive(bool active) const {
  // Only opening may make a window. Closing asks for what exists already, so hiding all of them at
  // once creates none.
  Object* object = active ? Make() : Made();
  if (!object) return;
  auto* menu = object->Get<MenuUIScript>();
  if (!menu) return object->SetActive(active);
  if (active) object->SetAsLastSibling();
  // A menu is told to open only while it is leaving, and to close only while its object is active,
  // so repeated calls don't start it again.
  if (active ? menu->IsLeaving() : object->IsActiveSelf()) menu->ShowHide(active);
}

// Takes CHAT, ROSTER or RANKING, in the order of the enum; NONE has no window and must not be
// passed.
const GuildWindowObject& GuildMenuUIScript::WindowOf(int tabNumber) const {
  const GuildWindowObject* all[] = {&guildChatUI, &guildRosterUI, &guildLeaderboardUI};
  return *all[tabNumber];
}

// Compares addresses, not names: the three tab windows go behind the tabs, and any other window
// goes over everything.
Object& GuildMenuUIScript::PlaceOf(const GuildWindowObject& window) const {
  for (int tab : {CHAT, ROSTER, RANKING}) {
    if (&WindowOf(tab) == &window) return *windows;
  }
  return *screens;
}

// Also closes search, properties and founding, which HideAllSubMenus leaves open when only the tab
// changes.
void GuildMenuUIScript::HideScreens() {
  HideAllSubMenus();
  guildSearchUI.SetActive(false);
  guildPropertiesUI.SetActive(false);
  guildCreateUI.SetActive(false);
}

void GuildMenuUIScript::HideAllSubMenus() {
  // A new screen has to be named here or in HideScreens, or it stays open when the menu is set up
  // again.
  const GuildWindowObject* all[] = {
      &guildNameUI,        &guildInsigniaUI,           &guildRegionUI, &guildMembersUI, &guildSettingsUI,
      &guildMemberStatsUI, &guildRecruitmentSettingsUI};
  for (const GuildWindowObject* window : all) window->SetActive(false);
}

// ---- The menu

GuildMenuUIScript* GuildMenuUIScript::S() {
  Object* menu = Hud::Get(HudMenu::Guild);
  return menu ? menu->Get<GuildMenuUIScript>() : nullptr;
}

void GuildMenuUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  if (!GameRuns()) return;  // drawn by itself
  for (int tab : {CHAT, ROSTER, RANKING}) {
    const Ref<UIHeaderTab>& header = tabs.at(static_cast<size_t>(tab));
    // A tab without a template for its window is hidden, so nobody can switch to an empty page.
    header->SetActive(WindowOf(tab).Exists());
    SetTap(*header->Button, [this, tab] {
      PlaySound_Select();
      SwitchTab(tab);
    });
  }
}

void GuildMenuUIScript::OnStart() {
  if (!GameRuns()) return;
  Squads().GuildEventSystem.StartListening(GuildEvents::ChatNotificationUpdate, this,
                                           &GuildMenuUIScript::ToggleGuildChatNotification);
  Squads().GuildEventSystem.StartListening(GuildEvents::SettingsChanged, this,
                                           &GuildMenuUIScript::OnGuildSettingsChanged);
}

// The same GameRuns check and the same pairs of event and method as in OnStart, so each listener
// that was added is taken away.
void GuildMenuUIScript::OnDestroy() {
  if (!GameRuns()) return;
  Squads().GuildEventSystem.StopListening(GuildEvents::SettingsChanged, this,
                                          &GuildMenuUIScript::OnGuildSettingsChanged);
  Squads().GuildEventSystem.StopListening(GuildEvents::ChatNotificationUpdate, this,
                                          &GuildMenuUIScript::ToggleGuildChatNotification);
}

void GuildMenuUIScript::ShowHide(bool show, Callback animAction) {
  if (show && IsLeaving()) {
    // Read before Cancel and written back after it, so that a menu opened as a step of the queue
    // still counts as one.
    const bool isStep = Hud::IsDoingAction();  // of the HUD's queue, which goes on when this menu closes
    Hud::Cancel();
    HideScreens();  // that were open when it closed
    Hud::SetDoingAction(isStep);
  }
  HudMenuScript::ShowHide(show, std::move(animAction));
  if (!show) return LandmarkNavigationUI::Hide();
  LandmarkNavigationUI::Setup(LandmarkType::guildLandmark, *this);
  Analytics::SendFactsEvent("enter_guild_menu", Squads().isInGuild ? "True" : "False");
}

// Others may remove the player, or disband his squad, while he looks at it.
void GuildMenuUIScript::OnGuildSettingsChanged() {
  // Compares the page on screen with the squad's state, and sets up only when they differ. Other
  // changes of settings pass by, as a full Setup would throw the player back to the roster tab.
  if (IsActiveAndEnabled() && inGuildParent->IsActiveSelf() != Squads().isInGuild) Setup();
}

// A request for a tab is dropped when the player has no squad, since the tabs aren't shown then.
void GuildMenuUIScript::Setup(const SquadTab& tab) {
  if (Squads().isInGuild) SwitchTab(static_cast<int>(tab));
}

void GuildMenuUIScript::Setup() {
  if (!GameRuns()) return;
  HideScreens();
  noGuildParent->SetActive(!Squads().isInGuild);
  inGuildParent->SetActive(Squads().isInGuild);
  Squads().isInGuild ? SetupInGuild() : SetupNoGuild();
  Squads().GuildEventSystem.TriggerEvent(GuildEvents::ChatNotificationUpdate);  // the season may be seen now
  // From OnStart on, the event above leads here as well; the direct call makes sure of the badges
  // before that. Counting twice is harmless, because the second time nothing has grown and no
  // badge is nudged.
  ToggleGuildChatNotification();
}

// ---- In a squad

void GuildMenuUIScript::SetupInGuild() {
  SwitchTab(ROSTER);
  if (!Squads().isNewSeason) return;
  // Cleared before the fanfare is queued, so a second Setup doesn't queue it again.
  Squads().isNewSeason = false;  // seen is it only when it was on the screen
  Hud::EnqueuePriorityAction(WhileAlive(this, [this] { ToggleGuildLeagueEndFanfare(true); }), true);
}

void GuildMenuUIScript::SwitchTab(int tabNumber) {
  // Set first, because MarkMessagesRead at the end goes by it.
  SelectedTab = tabNumber;
  HideAllSubMenus();
  for (int tab : {CHAT, ROSTER, RANKING}) {
    if (tab != tabNumber) WindowOf(tab).SetActive(false);
    tabs.at(static_cast<size_t>(tab))->SetSelected(tab == tabNumber);
  }
  WindowOf(tabNumber).SetActive(true);
  if (tabNumber == CHAT) MarkMessagesRead();
}

// It reads both leagues from the squad manager.
void GuildMenuUIScript::ToggleGuildLeagueEndFanfare(bool show) {
  // This runs as a step of the HUD's queue, which waits for something to close. Without the
  // template the step has to be ended by hand.
  if (!Hud::TemplateExists(kLeagueEnd)) {
    Hud::SetDoingAction(false);  // nothing will close
  } else if (show) {
    Hud::ShowPopup(kLeagueEnd);
  } else {
    Hud::GetPopup<MenuUIScript>(kLeagueEnd)->ShowHide(false);
  }
}

// ---- Unread messages

void GuildMenuUIScript::MarkMessagesRead() {
  // Messages count as read only while the menu is active with the chat tab selected.
  if (!IsActiveAndEnabled() || SelectedTab != CHAT) return;
  using enum ChatManager::Conversation;
  ChatManager& chat = The<ChatManager>();
  if (chat.onScreen == Partner) chat.MarkMessagesRead();
  // Inside this method Squad is the conversation and not the class. Only the conversation on
  // screen is marked, so the other keeps its count.
  if (chat.onScreen == Squad) Squads().MarkMessagesRead();
  ToggleGuildChatNotification();
}

void GuildMenuUIScript::ToggleGuildChatNotification() {
  // Two of the badges live in the chat's window, which may not be made yet; they are then null,
  // while the tab's own badge still gets its count. With 3 messages from the partner and 8 from
  // the squad, the tab shows "9+" for 11.
  const Object* chat = guildChatUI.Made();
  auto badge = [chat](const char* name) {
    Object* found = chat ? chat->FindDescendant(name) : nullptr;
    return found ? found->Get<UINotification>() : nullptr;
  };
  const int partner = The<ChatManager>().GuildChatCurrentUnreadChatChannelMessageCount(),
            squad = Squads().guildChatUnreadMessageCount;
  ShowCount(guildChatTabNotificationIcon.Get(), partner + squad, unreadMessageCountTotal_);
  ShowCount(badge("guildChatSquadNotificationIcon"), squad, unreadGuildChatMessageCount_);
  ShowCount(badge("guildChatPartnerNotificationIcon"), partner, unreadChatChannelMessageCount_);
}

void GuildMenuUIScript::ShowCount(UINotification* badge, int count, int& shown) {
  // Compares with the old count and stores the new one in the same step, before the badge is
  // checked. A count that grows while there is no badge is therefore remembered, and doesn't cause
  // a nudge later. From 2 to 3 nudges, from 3 to 0 hides the icon.
  const bool hasGrown = count > std::exchange(shown, count);
  if (!badge) return;
  badge->ToggleNotificationIcon(count > 0, UINotification::IconType::Text);
  badge->SetText(GuildChatUnreadMessageNotificationText(count));
  if (hasGrown && IsActiveAndEnabled()) badge->PlayNotificationNudgeAnim();
}

std::string GuildMenuUIScript::GuildChatUnreadMessageNotificationText(int count) {
  return count > 9 ? "9+" : std::to_string(count);
}

// ---- Without a squad

void GuildMenuUIScript::SetupNoGuild() {
  ShowBenefits();
  ShowPrice(*noGuildCreateButton, *noGuildActionsCostText);
  const bool isLocked = !PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::guildCreation);
  noGuildCreateLocked->SetActive(isLocked);
  // Must follow ShowPrice, which switches the button on whenever there is a price. The lock only
  // ever switches it off.
  if (isLocked) noGuildCreateButton->SetInteractable(false);
}

void GuildMenuUIScript::ShowPrice(Button& button, CMTextUIHelper& text) {
  const auto& prices = StorePrices();
  const auto price = prices.find(kFounding);
  button.SetInteractable(price != prices.end());
  text.SetText(price == prices.end() ? "~" : FormatNumber(price->second, "N0"));
}

void GuildMenuUIScript::ShowBenefits() {
  const auto *lowest = LowestDivision(),
             *highest = Squads().GetGuildDivisionConstants(GuildLeague::champions);
  std::string capital = "~", clout = "~", days = "~";
  // Both ends are needed for a range, so if either division is unknown all three texts keep the
  // placeholder.
  if (lowest && highest) {
    capital = PercentRange(lowest->guildBasedOfferPowerUp, highest->guildBasedOfferPowerUp);
    clout = PercentRange(lowest->guildBasedCloutPowerUp, highest->guildBasedCloutPowerUp);
    // Days rounds each end first, so 3 and 7 days read "3-7".
    days = Range(Days(*lowest), Days(*highest));
  }
  noGuildActionsCapitalBonusText->SetText(capital);
  noGuildActionsCloutBonusText->SetText(clout);
  noGuildActionsWorkerBonusText->SetText(
      fmt::format("+1 {} {}", GameText("for"), GameText("daysLong", days)));
}

void GuildMenuUIScript::OnSearchButtonTapped() {
  PlaySound_Select();
  guildSearchUI.SetActive(true);
  Analytics::SendFactsEvent("enter_search_guild");
}

void GuildMenuUIScript::OnCreateButtonTapped() {
  PlaySound_Select();
  const auto& prices = StorePrices();
  const auto price = prices.find(kFounding);
  // With a price of 500 and 320 hearts, 180 are missing and the store opens instead of the
  // founding screen. Zero or less means that the player can pay. An unknown price counts as
  // nothing missing here; it is ShowPrice that switches the button off then.
  const int64_t missing = price == prices.end() ? 0 : price->second - Balances::Hearts();
  if (missing > 0) {
    Hud::ToggleStore(kHeartsShelf);  // which leads back here
    // The store is opened first, since the offer is made by the store's own script. Returning here
    // also keeps the founding event from being sent.
    return StoreUIScript_NoneDev::S()->OfferHearts(missing, kFounding);
  }
  guildCreateUI.SetActive(true);
  Analytics::SendFactsEvent("enter_create_guild");
}

}  // namespace casmora
