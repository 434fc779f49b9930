#include "progression/LoginBonusMenuUIScript.h"

#include "core/GameTextManager.h"
#include "core/GameUtility.h"
#include "hub/AudioManager.h"
#include "hub/ManagerScript.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(LoginBonusMenuUIScript) {
  Field("days", &LoginBonusMenuUIScript::days);
  Field("descriptionText", &LoginBonusMenuUIScript::descriptionText);
  Field("endTime", &LoginBonusMenuUIScript::endTime);
  Field("endTimeText", &LoginBonusMenuUIScript::endTimeText);
  Field("confettiVfx", &LoginBonusMenuUIScript::confettiVfx);
  Field("collectButton", &LoginBonusMenuUIScript::collectButton);
}

namespace {

using LoginBonusType = LoginBonusManager::LoginBonusType;
using LoginBonusEvent = LoginBonusManager::LoginBonusEvent;
using ItemState = LoginBonusRewardTabScript::ItemState;
using Sound = AudioManager::UISoundType;

LoginBonusManager& Bonus() {
  return *ManagerScript::S()->loginBonusManager;
}

}  // namespace

void LoginBonusMenuUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  loginBonusRewardTabs_ = days->GetAllInChildren<LoginBonusRewardTabScript>(true);
  for (size_t i = 0; i < loginBonusRewardTabs_.size(); ++i) {
    loginBonusRewardTabs_[i]->button->onClick.Add([this, i] { OnCollectButtonTapped(static_cast<int>(i)); },
                                                  this);
  }
  collectButton->onClick.Add([this] { OnCollectButtonTapped(); }, this);
  if (auto* hud = ManagerUIScript::S()) hud->secondPassed.Add([this] { UpdateTimers(); }, this);
}

void LoginBonusMenuUIScript::OnEnable() {
  if (!ManagerScript::S()) return;  // drawn by itself
  Bonus().LoginBonusEventSystem.StartListening(LoginBonusEvent::DataUpdated, this,
                                               &LoginBonusMenuUIScript::ShowDays);
  ShowDays();
}

void LoginBonusMenuUIScript::OnDisable() {
  confettiVfx->SetActive(false);
  if (!ManagerScript::S()) return;
  Bonus().LoginBonusEventSystem.StopListening(LoginBonusEvent::DataUpdated, this,
                                              &LoginBonusMenuUIScript::ShowDays);
}

void LoginBonusMenuUIScript::ShowDays() {
  currentLoginBonusType_ = Bonus().activeLoginBonusType;
  const auto& rewards = Bonus().GetLoginBonusData(currentLoginBonusType_).rewards;
  for (size_t i = 0; i < loginBonusRewardTabs_.size(); ++i) {
    bool isThere = i < rewards.size();
    loginBonusRewardTabs_[i]->SetActive(isThere);
    if (isThere) loginBonusRewardTabs_[i]->Setup(rewards[i], static_cast<int>(i));
  }
  RefreshCollectState();
  UpdateTimers();
}

void LoginBonusMenuUIScript::RefreshCollectState() {
  int unlocked = Bonus().GetUnlockedCount(currentLoginBonusType_),
      collected = Bonus().GetCollectedCount(currentLoginBonusType_);
  uint64_t left = TimeLeft();
  bool endsSoon = left > 0 && left < GameConstants::DayMS;
  for (int i = 0; i < static_cast<int>(loginBonusRewardTabs_.size()); ++i) {
    ItemState state = ItemState::LOCKED;
    if (i < collected) {
      state = ItemState::COLLECTED;
    } else if (i < unlocked) {
      state = ItemState::UNLOCKED;
    } else if (i == collected && !endsSoon) {
      state = ItemState::LOCKED_NEXT;
    }
    loginBonusRewardTabs_[static_cast<size_t>(i)]->UpdateCollectState(state);
  }
  collectButton->SetInteractable(Bonus().NewUnlockedRewardExists(currentLoginBonusType_));
  std::string text =
      GameTextManager::GetTextStatic("loginBonus_subHeader", "Come back tomorrow for more rewards!");
  if (currentLoginBonusType_ == LoginBonusType::newPlayer)
    text = GameTextManager::GetTextStatic("loginBonus_newPlayer_subHeader", text);
  descriptionText->SetText(text);
}

uint64_t LoginBonusMenuUIScript::TimeLeft() const {
  uint64_t end = Bonus().GetLoginBonusData(currentLoginBonusType_).endTime,
           now = ManagerScript::S()->currentTime;
  return end > now ? end - now : 0;
}

void LoginBonusMenuUIScript::UpdateTimers() {
  if (!IsActiveAndEnabled()) return;
  endTime->SetActive(TimeLeft() > 0);
  endTimeText->SetText(GameUtility::FormatTime(TimeLeft()));
}

void LoginBonusMenuUIScript::OnCollectButtonTapped() {
  OnCollectButtonTapped(Bonus().GetCollectedCount(currentLoginBonusType_));
}

void LoginBonusMenuUIScript::OnCollectButtonTapped(int collectRewardIndex) {
  int unlocked = Bonus().GetUnlockedCount(currentLoginBonusType_);
  if (collectRewardIndex >= unlocked) {
    if (unlocked < static_cast<int>(loginBonusRewardTabs_.size()))
      loginBonusRewardTabs_[static_cast<size_t>(unlocked)]->Jiggle();
    return;
  }
  // The server gives them in their order, whichever of several was tapped.
  auto next = static_cast<size_t>(Bonus().GetCollectedCount(currentLoginBonusType_));
  Vector2 place = loginBonusRewardTabs_[next]->GetTransform()->Position().XY();
  collectButton->SetInteractable(false);
  for (LoginBonusRewardTabScript* tab : loginBonusRewardTabs_) tab->button->SetInteractable(false);
  Bonus().CollectLoginBonusReward(currentLoginBonusType_, place, WhileAlive(this, [this](bool isCollected) {
                                    RefreshCollectState();
                                    if (isCollected) AudioManager::Play(Sound::OFFER_ADDED);
                                  }));
}

}  // namespace casmora
