/*
 * Offers the Facebook connection once, in the second house, and leads a player who agrees to the
 * connect button. Offer() moves the stored state from 0 to kOffered and runs the milestone; the
 * answer moves it to kAnswered, whether yes or no. The answer also sets isConnecting_, by which
 * the later steps choose their way.
 */
#include "tutorial/ingame/IG_MS_Facebook.h"

#include "backend/SignedIn.h"
#include "core/LocalPrefsUtil.h"
#include "engine/assets/Assets.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "showcase/events/EventMenuUIScript.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/ingame/Places.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudFold.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(IG_MS_Facebook) {}

namespace {

constexpr auto kState = LocalPrefsType::TUTORIAL_FACEBOOK;
// 0, the value before any offer, is the third state. Offer() accepts no other, so neither an offer
// nor an answer is followed by another offer.
constexpr int kOffered = 1, kAnswered = -1;

void ShowFriends() {
  Hud::Toggle(HudMenu::Event, true);
  Hud::Get(HudMenu::Event)->Get<EventMenuUIScript>()->SwitchTab(EventMenuUIScript::kFriends);
}

}  // namespace

void IG_MS_Facebook::Offer() {
  // One sold house at house level 0 means that the player is now at the second house of the first
  // city.
  const bool isSecondHouse = SoldHouses().size() == 1 && PlayerProgress::HouseLvl() == 0;
  if (!isSecondHouse || !IsIn("House") || !OwnsHouseHere() || LocalPrefsUtil::GetInt(kState) != 0) return;
  // Stored before the milestone runs, because CheckMilestoneStart asks for this very state.
  LocalPrefsUtil::SetInt(kState, kOffered);
  if (auto* lessons = InGameTutorialMainManager::S())
    lessons->RunInGameTutorialMilestone<IG_MS_Facebook>(false);
}

bool IG_MS_Facebook::CheckMilestoneStart() {
  return LocalPrefsUtil::GetInt(kState) == kOffered && !IsConnectedToFacebook();
}

void IG_MS_Facebook::AskToConnect() {
  // Makes the callback for either button. Then() is called once, here, and both callbacks carry
  // its result, so the script goes on only when the player has answered.
  auto answer = [this, goOn = Then()](bool isYes) {
    return [this, goOn, isYes] {
      isConnecting_ = isYes;
      // A refusal is stored just like a consent, so the question doesn't return.
      LocalPrefsUtil::SetInt(kState, kAnswered);
      Analytics::LogDesignEvent(isYes ? "socialTutorial:connect:yes" : "socialTutorial:connect:no");
      if (isYes) Analytics::SendFactsEvent("tutorial_social", "connect_to_facebook");
      goOn();
    };
  };
  Dialogs::CreateGenericDialog(GameText("connectFriends_header"), GameText("connectFriends_body"),
                               GameText("connect_button"), answer(true),
                               Assets::FindSprite("UI/Sprites/Things/people_2"), true, false,
                               GameText("notNow_button"), answer(false));
}

TutorialMilestone::Script IG_MS_Facebook::Steps() {
  return {
      /* 0 */ {SayTogether(Corvane, WOW, "playerBuysSecondHouse")},
      /* 1 */ {SayTogether(Lisendra, HAPPY, "whyConnectWithFacebook")},
      /* 2 */ {[this] { AskToConnect(); }},
      /* 3 */
      {[this] {
        // After a yes there is nothing to say, so the step is passed over. SayTogether returns an
        // action, which has to be called here.
        isConnecting_ ? IncreaseStep() : SayTogether(Corvane, HAPPY, "noThanksToConnectingToFacebook")();
      }},
      /* 4 */
      {[this] {
        // A refusal ends the script here, after the reply of the step before. Otherwise the folded
        // buttons must come out first, since the frame goes around one of them.
        if (!isConnecting_) return End();
        Hud::Root()->Get<HudFold>()->Unfold();
        Frame("LeftButtons/Events")();
      }},
      /* 5 */ {ShowFriends, Freeze(1)},
      /* 6 */ {Frame("notConnected/ConnectButton")},
      /* 7 */
      {[this] {
        if (isConnecting_) Press("notConnected/ConnectButton")();
      }},
  };
}

}  // namespace casmora
