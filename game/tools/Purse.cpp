#include "tools/Purse.h"

#include "core/GameUtility.h"
#include "core/The.h"
#include "engine/app/Tour.h"
#include "engine/base/Enum.h"
#include "engine/platform/Outside.h"
#include "tools/ToolWindow.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {
namespace {

constexpr double kTimeToSee = 0.2;  // seconds

// Whatever the language puts between the digits.
std::string Digits(const std::string& text) {
  std::string digits;
  std::ranges::copy_if(text, std::back_inserter(digits), [](char one) { return one >= '0' && one <= '9'; });
  return digits;
}

bool IsAsked(const engine::ClumsyPlayer::Press& press, int64_t price) {
  return press.seenFor >= kTimeToSee && std::ranges::any_of(press.read, [&](const std::string& text) {
           return Digits(text).find(std::to_string(price)) != std::string::npos;
         });
}

}  // namespace

std::string Purse::WhyPaid(const engine::ClumsyPlayer& player) {
  if (!GameRuns()) {
    isKnown_ = false;
    return {};
  }
  const Balances& balances = The<Balances>();
  std::string why;
  auto check = [&](int64_t price, const std::string& what) {
    const auto& presses = player.Presses();
    if (std::ranges::any_of(presses, [&](const auto& press) { return IsAsked(press, price); })) return;
    why = fmt::format("he pays {} of {} and wasn't asked", price, what);
    for (const auto& press : presses)
      why += fmt::format("; {} seen for {:.2f} s", press.control, press.seenFor);
  };
  for (size_t i = 0; i < kWatched.size(); ++i) {
    const int64_t now = balances.Of(kWatched[i]), before = std::exchange(held_[i], now);
    if (isKnown_ && now < before) check(before - now, std::string(EnumName(kWatched[i])));
  }
  const size_t purchases = Outside::RequestsOf(engine::Service::ConfirmPurchase).size();
  if (purchases > std::exchange(purchases_, purchases)) check(0, "money");
  isKnown_ = true;
  return why;
}

bool IsHome() {
  if (GameUtility::InBuildTool()) return !ToolWindow::S()->IsOpen();
  const auto* town = NeighborhoodManagerScript::S();
  if (!town || !town->IsSetupComplete()) return false;
  try {
    return engine::Target::Find("HUD/Map").WhyNotTappable().empty();
  } catch (const std::exception&) {
    return false;  // it is hidden
  }
}

}  // namespace casmora
