/*
 * Takes a congratulation card through showing, hiding and hidden. ShowFanfare fills it by type,
 * puts it on the back key and starts its entrance; HideFanfare starts its exit, and OnHidden then
 * tells the HUD that the card is gone. isHiding_ links these steps, because a new fanfare may
 * arrive while the old one still leaves. Continue callbacks are kept apart from hiding, in a list
 * that its own actions run or clear.
 */
#include "ui/hud/FanfareUIScript.h"

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "liveops/InterfaceAnalytics.h"
#include "squads/Squad.h"
#include "ui/BackButtonManager.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(FanfareUIScript) {
  Field("fanfare", &FanfareUIScript::fanfare);
  Field("titleText", &FanfareUIScript::titleText);
  Field("bodyText", &FanfareUIScript::bodyText);
  Field("continueButton", &FanfareUIScript::continueButton);
  // The first four optional fields are used by FillNews alone, the last four by FillRank alone, so
  // a card needs only the set for its own type of fanfare.
  Field("icon", &FanfareUIScript::icon).Optional();
  Field("tavikAndOslen", &FanfareUIScript::tavikAndOslen).Optional();
  Field("guildsButton", &FanfareUIScript::guildsButton).Optional();
  Field("closeButton", &FanfareUIScript::closeButton).Optional();
  Field("currentProgressionIcon", &FanfareUIScript::currentProgressionIcon).Optional();
  Field("newProgressionIcon", &FanfareUIScript::newProgressionIcon).Optional();
  Field("currentValueText", &FanfareUIScript::currentValueText).Optional();
  Field("updatedValueText", &FanfareUIScript::updatedValueText).Optional();
  Action("HideFanfare", &FanfareUIScript::HideFanfare);
  Action("CallContinueCallback", &FanfareUIScript::CallContinueCallback);
  Action("ClearContinue", &FanfareUIScript::ClearContinue);
  Action("OnGuildsButtonTapped", &FanfareUIScript::OnGuildsButtonTapped);
  Action("PlaySound_Fanfare_Activated", &FanfareUIScript::PlaySound_Fanfare_Activated);
}

namespace {

constexpr const char* kBackKey = "FanfareUIScript_HideFanfare";
constexpr float kLongestHide = 2;

}  // namespace

void FanfareUIScript::ShowFanfare(const HudQueues::FanfareData& data) {
  // If the last fanfare is still leaving, its OnHidden now finds false and returns, and so can't
  // switch off the card that is being filled here.
  isHiding_ = false;
  sound_ = data.fanfareSound;
  titleText->SetText(data.fanfareTitleText);
  bodyText->SetText(data.fanfareBodyText);
  data.type == HudQueues::FanfareData::FanfareType::CAPITAL ? FillRank(data) : FillNews(data);

  if (BackButtonManager* back = BackButtonManager::S()) {
    back->AddBackButton(
        kBackKey, [this] { HideFanfare(); }, this);
    back->QueueBackButton(kBackKey);
  }
  fanfare->SetActive(true);
  fanfare->Get<CMAnimUIObjectScript>()->PlayObjectAppearAnim();
  PlaySound_Fanfare_Activated();
}

void FanfareUIScript::FillNews(const HudQueues::FanfareData& data) {
  icon->SetSprite(data.fanfareSprite);
  icon->SetActive(data.fanfareSprite != nullptr);
  tavikAndOslen->SetActive(data.fanfareShowTavikOslen);
  closeButton->SetActive(data.fanfareShowClose);
  guildsButton->SetActive(data.fanfareShowGuildsButton && Hud::Exists(HudMenu::Guild));
  // Added to the list, not put in place of what is there: closing a card leaves its callback
  // waiting for the next continue.
  if (data.fanfareCallback) continueCallbacks_.push_back(data.fanfareCallback);
}

void FanfareUIScript::FillRank(const HudQueues::FanfareData& data) {
  currentProgressionIcon->SetSprite(data.fanfareSprite);
  newProgressionIcon->SetSprite(data.fanfareSprite2);
  currentValueText->SetText(FormatNumber(data.value, "#,###"));
  updatedValueText->SetText(FormatNumber(data.value2, "#,###"));
  InterfaceAnalytics::CapitalRankUp(data.fanfareBodyText);
}

void FanfareUIScript::HideFanfare() {
  // The back key and a button may both ask; the second request would start the exit again.
  if (isHiding_) return;
  isHiding_ = true;
  if (BackButtonManager* back = BackButtonManager::S()) back->DequeueBackButton(kBackKey);
  fanfare->Get<CMAnimUIObjectScript>()->PlayObjectDisappearAnim([this] { OnHidden(); }, kLongestHide);
}

void FanfareUIScript::OnHidden() {
  if (!isHiding_) return;  // the next one shows already
  isHiding_ = false;
  fanfare->SetActive(false);
  // Comes after the card is switched off, so the HUD doesn't count it as gone while it is still
  // active.
  Hud::SetShowingFanfare(false);
}

void FanfareUIScript::CallContinueCallback() {
  // The list is emptied before the first callback runs, so one that adds another leaves it for the
  // next time and doesn't change the list being walked.
  for (const auto& callback : std::exchange(continueCallbacks_, {})) Guarded("fanfare", callback);
}

void FanfareUIScript::OnGuildsButtonTapped() {
  Hud::Cancel();
  // A member lands on the ranking tab; anybody else gets the guild menu without a chosen tab.
  if (PlayerSquad().isInGuild) return Hud::Open(HudMenu::Guild, SquadTab::RANKING);
  Hud::Toggle(HudMenu::Guild, true);
}

}  // namespace casmora
