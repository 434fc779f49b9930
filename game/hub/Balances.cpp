#include "hub/Balances.h"

#include "backend/CloudStorageDataManager.h"
#include "core/GameTextManager.h"
#include "engine/assets/Assets.h"
#include "hub/ManagerScript.h"
#include "ui/ManagerUIScript.h"

namespace casmora::Balances {
namespace {

struct Words {
  const char* code;
  int64_t ManagerScript::*balance;
  const char *icon, *nameKey, *name;
};

const Words& Of(Currency currency) {
  static const Words words[] = {
      {"CH", &ManagerScript::capitalCurrency, "", "", ""},
      {"SW", &ManagerScript::sweat, "icon_tears_fill_3", "elbowGrease", "Elbow Grease"},
      {"HT", &ManagerScript::blood, "icon_heartDirty", "hearts", "Hearts"},
  };
  return words[static_cast<size_t>(currency)];
}

int64_t BalanceOf(Currency currency) {
  return ManagerScript::S()->*Of(currency).balance;
}

void Congratulate(Currency currency, std::optional<int64_t> last) {
  auto* hud = ManagerUIScript::S();
  if (!hud || !last || BalanceOf(currency) <= *last) return;
  const Words& words = Of(currency);
  std::string got = GameTextManager::GetTextStatic("got", "Got"),
              name = GameTextManager::GetTextStatic(words.nameKey, words.name);
  hud->ShowFanfare(Assets::FindSprite(std::string("UI/Sprites/Store Icons/") + words.icon),
                   fmt::format("{} {} {}!", got, BalanceOf(currency) - *last, name),
                   GameTextManager::GetTextStatic("congratulationsExclamation", "Congratulations!"));
}

}  // namespace

void Set(Currency currency, int64_t target) {
  Change(currency, target - BalanceOf(currency));
}

void Change(Currency currency, int64_t amount) {
  bool isTooMuch = currency != Currency::Capital && BalanceOf(currency) + amount < 0;
  if (!CloudStorageDataManager::serverLoggedIn || amount == 0 || isTooMuch) return;
  auto take = [](const JSONObject& balances) {
    if (auto* hub = ManagerScript::S()) hub->SetUserVirtualCurrency(balances);
  };
  auto fail = [](const std::string& error) { log::Error("Balance change failed: {}", error); };
  const char* code = Of(currency).code;
  if (amount > 0) {
    CloudStorageDataManager::AddUserVirtualCurrency(code, amount, take, fail);
  } else {
    CloudStorageDataManager::SubtractUserVirtualCurrency(code, -amount, take, fail);
  }
}

void Refresh(std::optional<int64_t> lastSweat, std::optional<int64_t> lastBlood, std::function<void()> done,
             bool animate) {
  if (!CloudStorageDataManager::serverLoggedIn) return;
  CloudStorageDataManager::GetUserVirtualCurrency([=](const JSONObject& balances) {
    auto* hub = ManagerScript::S();
    if (!hub) return;
    hub->SetUserVirtualCurrency(balances, std::nullopt, animate);
    Congratulate(Currency::Sweat, lastSweat);
    Congratulate(Currency::Blood, lastBlood);
    if (done) done();
  });
}

}  // namespace casmora::Balances
