/*
 * Watches an automatic player for payments that no button announced. WhyPaid compares balances and
 * purchase requests with those of its previous call, and looks for each amount in the texts of the
 * presses that may have caused it. An empty answer means that nothing is amiss. IsHome tells
 * separately whether the player is at a place from which he can go on.
 */
#include "tools/Purse.h"

#include "backend/CallPace.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "engine/app/Tour.h"
#include "engine/base/Enum.h"
#include "engine/base/Numbers.h"
#include "engine/platform/Outside.h"
#include "hub/Place.h"
#include "store/StoreItem.h"
#include "tools/ToolWindow.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {
namespace {

constexpr double kTimeToSee = 0.2;  // seconds

bool IsDigit(const std::string& text, size_t at) {
  return at < text.size() && text[at] >= '0' && text[at] <= '9';
}

// As a number of its own: 400 isn't in "1,400".
bool Shows(const std::string& text, const std::string& price) {
  auto isMark = [&](size_t at) { return at < text.size() && (text[at] == ',' || text[at] == '.'); };
  for (size_t at = text.find(price); at != std::string::npos; at = text.find(price, at + 1)) {
    const size_t end = at + price.size();
    // At the start of the text, at - 1 wraps round to a huge number, which both helpers reject as
    // out of range. A mark counts only with a digit beyond it, so 400 is found in "Pay 400." as
    // well.
    const bool goesOnBefore = IsDigit(text, at - 1) || (isMark(at - 1) && IsDigit(text, at - 2)),
               goesOnBehind = IsDigit(text, end) || (isMark(end) && IsDigit(text, end + 1));
    if (!goesOnBefore && !goesOnBehind) return true;
  }
  return false;
}

bool IsAsked(const engine::ClumsyPlayer::Press& press, const std::string& price) {
  return press.seenFor >= kTimeToSee &&
         std::ranges::any_of(press.read, [&](const std::string& text) { return Shows(text, price); });
}

}  // namespace

std::string Purse::WhyPaid(const engine::ClumsyPlayer& player) {
  if (!GameRuns()) {
    isKnown_ = false;
    return {};
  }
  // What the server answers now was asked for by what he pressed before.
  std::vector<engine::ClumsyPlayer::Press> presses = std::exchange(unanswered_, {});
  presses.insert(presses.end(), player.Presses().begin(), player.Presses().end());
  std::string why;
  auto check = [&](const std::string& price, std::string_view what) {
    if (std::ranges::any_of(presses, [&](const auto& press) { return IsAsked(press, price); })) return;
    why = fmt::format("he pays {} of {} and wasn't asked", price, what);
    for (const auto& press : presses)
      why += fmt::format("; {} seen for {:.2f} s", press.control, press.seenFor);
  };
  // After a change of purse the old figures belong to other balances, so this call only records
  // the new ones.
  if (std::exchange(isSquads_, Balances::PaysFromSquad()) != Balances::PaysFromSquad()) isKnown_ = false;
  for (size_t i = 0; i < kWatched.size(); ++i) {
    const int64_t now = Balances::Of(kWatched[i]), before = std::exchange(held_[i], now);
    // A fall from 5000 to 4600 looks for 400.
    if (isKnown_ && now < before) check(engine::FormatNumber(before - now, "N0"), EnumName(kWatched[i]));
  }
  const auto purchases = Outside::RequestsOf(engine::Service::ConfirmPurchase);
  if (purchases.size() > std::exchange(purchases_, purchases.size()))
    check(FindStoreItem(purchases.back().Text("product")).price, "money");
  // Presses are carried over to the next call only while SecondsIdle is 0; otherwise they are
  // dropped.
  if (SecondsIdle() == 0) unanswered_ = std::move(presses);
  isKnown_ = true;
  return why;
}

bool IsHome() {
  // While building, only an open tool window keeps him from being home; the map isn't asked for.
  if (GameUtility::InBuildTool()) return !ToolWindow::S() || !ToolWindow::S()->IsOpen();
  const auto* town = NeighborhoodManagerScript::S();
  const bool canGoOn = town ? town->IsSetupComplete() : GameRuns() && Place::IsInSharedHouse();  // by the map
  if (!canGoOn) return false;
  try {
    return engine::Target::Find("HUD/Map").WhyNotTappable().empty();
  } catch (const std::exception&) {
    return false;  // it is hidden
  }
}

}  // namespace casmora
