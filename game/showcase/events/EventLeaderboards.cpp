/*
 * Fills the boards of lifetime profit and clout, for all players and for friends, with rows from
 * the event manager's data. Enabling a board, tapping its toggle and news from the manager all
 * lead to Setup, which puts titles and toggles right and starts a single wait. Once the manager is
 * done getting the boards, the wait calls the virtual Fill, and each kind of board builds its own
 * rows there. Fill reads the chosen type only then, so the last choice counts.
 */
#include "showcase/events/EventLeaderboards.h"

#include "backend/SignedIn.h"
#include "core/Cities.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "data/Profile.h"
#include "engine/ui/ScrollView.h"
#include "hub/FriendAvatars.h"
#include "hub/NativeShare.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "renovation/ReputationManager.h"
#include "ui/ButtonSounds.h"
#include "ui/Dialogs.h"

namespace casmora {

DESCRIBE(LeaderboardUIScript) {
  Field("profitTitle", &LeaderboardUIScript::profitTitle);
  Field("cloutTitle", &LeaderboardUIScript::cloutTitle);
  Field("profitToggle", &LeaderboardUIScript::profitToggle);
  Field("cloutToggle", &LeaderboardUIScript::cloutToggle);
  Action("OnToggleLeaderboardTapped", &LeaderboardUIScript::OnToggleLeaderboardTapped);
}

DESCRIBE(GlobalLeaderboardUIScript) {
  Field("list", &GlobalLeaderboardUIScript::list);
  Field("waitingForEvent", &GlobalLeaderboardUIScript::waitingForEvent);
  Field("ownTab", &GlobalLeaderboardUIScript::ownTab);
  Field("player", &GlobalLeaderboardUIScript::leaderboardTabs);
}

DESCRIBE(FriendLeaderboardTabUIScript) {
  Field("CityText", &FriendLeaderboardTabUIScript::CityText);
}

DESCRIBE(FriendLeaderboardUIScript) {
  Field("connected", &FriendLeaderboardUIScript::connected);
  Field("notConnected", &FriendLeaderboardUIScript::notConnected);
  Field("scroll", &FriendLeaderboardUIScript::scroll);
  Field("friend", &FriendLeaderboardUIScript::friendLeaderboardTabs);
  Action("ConnectToFacebook", &FriendLeaderboardUIScript::ConnectToFacebook);
  Action("InviteFriends", &FriendLeaderboardUIScript::InviteFriends);
}

namespace {

constexpr float kOwnTabHeight = 120;
// The list of all players stops this many rows short of him, and the friends' list leaves its top
// only for a row at or past this number.
constexpr int kRowsAbove = 2;  // the player's own

EventManager& Ladders() {
  return The<EventManager>();
}

}  // namespace

// ---- Both

void LeaderboardUIScript::OnCreate() {
  // The type is read anew at each call, so news refills the board that is chosen at that moment.
  if (GameRuns()) Ladders().leaderboardsChanged.Add([this] { Setup(currentLeaderboardType); }, this);
}

void LeaderboardUIScript::OnEnable() {
  if (GameRuns()) Setup(currentLeaderboardType);
}

// On a hidden board this only keeps the type and sets titles and toggles; OnEnable calls it again
// with the kept type, and the rows are filled then.
void LeaderboardUIScript::Setup(EventType leaderboardType) {
  currentLeaderboardType = leaderboardType;
  const bool isProfit = leaderboardType == EventType::profitLadderEvent;
  profitTitle->SetActive(isProfit);
  cloutTitle->SetActive(!isProfit);
  // The toggle of the board in view is locked, which is why a tap can simply switch to the other
  // type.
  profitToggle->SetInteractable(!isProfit);
  cloutToggle->SetInteractable(isProfit);
  // A call during the wait starts no second one; the running wait picks up the new type when it
  // fills.
  if (IsActiveAndEnabled() && !waiting_.IsRunning()) waiting_ = StartTask(FillWhenReady());
}

Task LeaderboardUIScript::FillWhenReady() {
  co_await Until([] { return Ladders().doneGettingLeaderboard; });
  Fill();
}

void LeaderboardUIScript::OnToggleLeaderboardTapped() {
  PlaySound_Select();
  Setup(currentLeaderboardType == EventType::cloutLadderEvent ? EventType::profitLadderEvent
                                                              : EventType::cloutLadderEvent);
}

// ---- All players

LeaderboardEntry GlobalLeaderboardUIScript::OwnEntry() const {
  return {PlayerID(), ThisPlayer().userName, ThisPlayer().avatarName, true};
}

void GlobalLeaderboardUIScript::Fill() {
  const EventType type = currentLeaderboardType;
  const GlobalLeaderboard board = Ladders().GetGlobalLeaderboard(type);
  // A negative index means that the player isn't among the listed. His own tab then appears, with
  // -1 in place of a rank.
  const bool isListed = board.playerIndex >= 0;
  ownTab->SetActive(!isListed);
  ownTab->Setup(OwnEntry(), type, -1);
  ownTab->SetPoints(type == EventType::profitLadderEvent ? PlayerProfile().overallProfit
                                                         : The<ReputationManager>().CurrentReputation());
  // Lifts the lower edge of the list to make room for the own tab, and lets it down again when the
  // tab is hidden.
  list->SetOffsetMin({list->OffsetMin().x, isListed ? 0 : kOwnTabHeight});
  waitingForEvent->SetActive(board.leaderboard.empty());

  // Shared and captured by value, so the row callback stays valid after this call however long it
  // is kept, and copying it doesn't copy the entries.
  auto entries = std::make_shared<std::vector<GlobalLeaderboardEntry>>(board.leaderboard);
  leaderboardTabs.Fill(entries->size(), [entries, type](LeaderboardTabScript& row, size_t index) {
    row.Setup((*entries)[index], type, static_cast<int>(index) + 1);
    row.SetPoints((*entries)[index].overallProfit);
  });
  // Index 10 scrolls to row 8. Index 1 would give -1 and an unlisted player -3, so both are held
  // at 0.
  list->Owner()->GetInChildren<RecyclingList>()->ScrollTo(std::max(board.playerIndex - kRowsAbove, 0));
}

// ---- Friends

void FriendLeaderboardTabUIScript::SetFriend(const FriendLeaderboardEntry& entry, EventType type,
                                             int ranking) {
  const bool isClout = type == EventType::cloutLadderEvent;
  // The picture is either a web address or the name of an avatar. An address must not pass as an
  // avatar name, so Setup gets an empty one and the picture is asked for separately below.
  const bool isAddress = entry.picture.find("://") != std::string::npos;
  Setup({entry.playerId, entry.name, isAddress ? "" : entry.picture, false}, type, ranking);
  SetPoints(isClout ? entry.overallClout : entry.overallProfit);
  CityText->SetText(GameText(entry.city) + " " +
                    (isClout ? GameText("tastemakers_detail") : GameText("flippers_detail")));
  if (isAddress) The<FriendAvatars>().GetFriendAvatar(entry.playerId, playerAvatar->avatar, entry.picture);
}

void FriendLeaderboardUIScript::Fill() {
  const bool isConnected = IsConnectedToFacebook();
  connected->SetActive(isConnected);
  notConnected->SetActive(!isConnected);
  const EventType type = currentLeaderboardType;
  // Without a friend board an empty one is used, which leaves the list without rows.
  const FriendLeaderboard board = Ladders().friendLeaderboard.value_or(FriendLeaderboard());
  const bool isClout = type == EventType::cloutLadderEvent;
  int rank = 0;
  // The callback gets no index, so the rank is counted along and depends on the rows being filled
  // in the order of the board.
  friendLeaderboardTabs.Fill(isClout ? board.cloutLeaderboard : board.profitLeaderboard,
                             [&](FriendLeaderboardTabUIScript& row, const FriendLeaderboardEntry& entry) {
                               row.SetFriend(entry, type, ++rank);
                             });
  StartTask(ScrollTo(isClout ? board.cloutLeaderboardPlayerIndex : board.profitLeaderboardPlayerIndex));
}

// The first ones are in sight anyway.
Task FriendLeaderboardUIScript::ScrollTo(int row) {
  // The rows were filled just before; a frame's wait lets the layout place them before one of them
  // is scrolled to.
  co_await NextFrame();
  scroll->StopMovement();
  // A negative row, for a player who isn't on the board, also ends here at the top, so the cast
  // below only sees valid numbers.
  scroll->SetVerticalPosition(row < kRowsAbove ? 1 : 0);
  if (row >= kRowsAbove)
    scroll->ScrollTo(*RectTransform::Of(*friendLeaderboardTabs[static_cast<size_t>(row)]));
}

void FriendLeaderboardUIScript::ConnectToFacebook() {
  PlaySound_Select();
  Dialogs::ShowDialog(DialogType::Facebook);
}

void FriendLeaderboardUIScript::InviteFriends() {
  Analytics::SendFactsEvent("invite_friends");
  Analytics::LogDesignEvent("social:inviteFriends:tapped");
  SetupNativeShare(GameText("share_casmora"));
}

}  // namespace casmora
