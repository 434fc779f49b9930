/*
 * Takes one signed-in player through the privacy policy dialog, from the consent switch and a page
 * that fails to load to refusal, return and acceptance. The steps share one dialog and one stored
 * answer, so each relies on the state that the last one left. A second dialog at the end shows
 * that the acceptance is remembered.
 */
#include "backend/GDPRManager.h"

#include "core/GameTextManager.h"
#include "core/LocalPrefsUtil.h"
#include "tests/engine/ui/Finger.h"
#include "tests/game/backend/Screen.h"
#include "tests/game/backend/Session.h"

namespace casmora {
namespace {

using GDPRManagerTest = Session;

TEST_F(GDPRManagerTest, NobodyGetsPastThePrivacyPolicy) {
  Screen screen;
  SignIn();
  Object::Create("Texts")->Add<GameTextManager>();
  auto show = [&] {
    return Instantiate(*Assets::FindTemplate("UI/PrivacyPolicy"), screen.canvas.Get())->Get<GDPRManager>();
  };
  // Must be stored before the dialog is made, for the header expected below belongs to an update.
  LocalPrefsUtil::SetInt(LocalPrefsType::PRIVACY_POLICY, 1);
  GDPRManager* consent = show();
  auto isAsking = [&] { return consent->gdprAnimUIObject->Owner()->IsActiveSelf(); };
  ASSERT_TRUE(Until(isAsking));
  EXPECT_EQ(consent->headerText->GetText(), "POLICY UPDATE");
  EXPECT_TRUE(Until([&] { return consent->pageText->GetText().find("Casmora") != std::string::npos; }));

  EXPECT_FALSE(consent->yesButton->IsInteractable());
  consent->termsOfServiceToggle->SetOn(true);
  EXPECT_TRUE(consent->yesButton->IsInteractable());

  const std::string address =
      std::exchange(GameTextManager::Instance()->privacyPolicyURL, "local:/files/nowhere.html");
  consent->ShowPolicy();
  EXPECT_TRUE(Until([&] { return consent->tryAgainButton->IsActiveSelf(); }));
  EXPECT_FALSE(consent->yesButton->IsInteractable()) << "nobody accepts what he couldn't read";
  GameTextManager::Instance()->privacyPolicyURL = address;
  consent->ShowPolicy();
  EXPECT_TRUE(Until([&] { return consent->yesButton->IsInteractable(); }));

  // The condition never holds, so this just lets a second of game time pass before the tap.
  Until([] { return false; }, 1);
  TapOn(*consent->noButton);
  EXPECT_FALSE(isAsking());
  EXPECT_FALSE(GDPRManager::IsLatestPrivacyPolicyAccepted());
  Until([] { return false; }, 1);
  TapOn(*consent->returnPanel->GetInChildren<Button>());
  EXPECT_TRUE(Until(isAsking));

  Until([] { return false; }, 1);
  TapOn(*consent->yesButton);
  EXPECT_TRUE(GDPRManager::IsLatestPrivacyPolicyAccepted());
  EXPECT_TRUE(OnTopOf(*consent->yesButton)) << "a second quick tap meets what lies behind";
  EXPECT_TRUE(Until([&] { return !isAsking(); }));
  // `isAsking` holds `consent` by reference and so looks at the new dialog from here on.
  consent = show();
  EXPECT_FALSE(Until(isAsking, 1)) << "once is enough";
}

}  // namespace
}  // namespace casmora
