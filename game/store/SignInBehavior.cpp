#include "store/SignInBehavior.h"

#include "backend/CMServerClient.h"
#include "backend/LoginManager.h"
#include "core/WhileAlive.h"
#include "data/PlayerFacts.h"
#include "engine/net/Http.h"
#include "hub/ManagerScript.h"
#include "hub/PlayerRecords.h"
#include "store/PrimeManager.h"
#include "ui/DialogManager.h"

namespace casmora {
namespace {

std::string StatusIn(const std::string& reply) {
  for (const std::string& member : Split(reply, "&")) {
    std::vector<std::string> parts = Split(member, "=");
    if (parts.size() == 2 && EqualIgnoringCase(parts[0], "status")) return parts[1];
  }
  return "";
}

}  // namespace

DESCRIBE(SignInBehavior) {}

void SignInBehavior::OnCreate() {
  browser = [this](const std::string& address, std::function<void(BrowserResult)> back) {
    StartTask(Open(address, std::move(back)));
  };
}

void SignInBehavior::OnSignInClicked() {
  if (std::exchange(isWaiting_, true)) return;
  browser(CMServerClient::GetBaseUrl() + "weblwa?playerId=" + LoginManager::S()->PlayerID(),
          WhileAlive(this, [this](const BrowserResult& reply) { OnAuthReply(reply); }));
}

Task SignInBehavior::Open(std::string address, std::function<void(BrowserResult)> back) {
  HttpCall page = Http::Get(address);
  co_await page.Done();
  const HttpAnswer& answer = page.Answer();
  back({answer.IsSuccess() ? BrowserResultType::Success : BrowserResultType::HttpError, answer.body});
}

void SignInBehavior::OnAuthReply(const BrowserResult& reply) {
  if (!std::exchange(isWaiting_, false)) return;  // it was answered before
  std::string status = reply.ResultType == BrowserResultType::Success ? StatusIn(reply.Response) : "_FAILED";
  bool isMember = EqualIgnoringCase(status, "_SUCCESS");
  if (status.empty()) return;
  if (!isMember && !EqualIgnoringCase(status, "_NO_PRIME:")) {
    return DialogManager::S()->ShowDialog(DialogUIScript::DialogType::Error,
                                          GameConstants::ToDescription(GameConstants::ErrorCode::E6));
  }
  ManagerScript* hub = ManagerScript::S();
  if (!hub) return;  // the next login tells it
  ThisPlayer().hasAmazonLinked = true;
  ThisPlayer().hasPrimeBenefits = isMember;
  hub->primeManager->PrimeEventSystem.TriggerEvent(PrimeManager::PrimeEvent::AmazonConnected);
}

}  // namespace casmora
