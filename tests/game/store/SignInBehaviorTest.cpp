/*
 * Checks what the sign-in page's answer does to the account and which dialog follows, and when the
 * page may be opened again. Both tests replace the browser by a function, so no real page opens:
 * one answers inside the click, the other just counts.
 */
#include "store/SignInBehavior.h"

#include "core/The.h"
#include "hub/Account.h"
#include "start/ManagerScript.h"
#include "tests/game/backend/Screen.h"
#include "tests/game/backend/Session.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

using SignInBehaviorTest = Session;

TEST_F(SignInBehaviorTest, PageTellsHowItWent) {
  struct Case {
    BrowserResult reply;
    bool isLinked, isMember;
    DialogType dialog;
  };
  using enum BrowserResultType;
  // Status and its value are read in either case, among other fields and with a colon at the end.
  // A failed request outweighs a status of success, and an answer without any status changes
  // nothing and shows no dialog.
  for (const Case& one : {Case{{Success, "id=7&STATUS=_success"}, true, true, DialogType::None},
                          Case{{Success, "status=_NO_PRIME:"}, true, false, DialogType::None},
                          Case{{Success, "status=_FAILED"}, false, false, DialogType::Error},
                          Case{{HttpError, "status=_SUCCESS"}, false, false, DialogType::Error},
                          Case{{Success, "nothing"}, false, false, DialogType::None}}) {
    SCOPED_TRACE(one.reply.Response);
    DialogScreen dialogs;
    // Each case starts afresh, so that an account linked in one does not count in the next.
    Start();
    Object::Create("Hub")->Add<ManagerScript>();
    auto* signIn = Object::Create("SignIn")->Add<SignInBehavior>();
    signIn->browser = [&](const std::string&, const auto& back) { back(one.reply); };
    signIn->OnSignInClicked();
    EXPECT_EQ(The<Account>().hasAmazonLinked, one.isLinked);
    EXPECT_EQ(The<Account>().hasPrimeBenefits, one.isMember);
    EXPECT_EQ(dialogs.Shown(), one.dialog);
  }
}

TEST_F(SignInBehaviorTest, MayBeTriedAgainAfterThePageWasClosed) {
  Start();
  auto* signIn = Object::Create("SignIn")->Add<SignInBehavior>();
  int pages = 0;
  // Gives no answer, like a page the player simply closes.
  signIn->browser = [&](const std::string&, const auto&) { ++pages; };
  signIn->OnSignInClicked();
  signIn->OnSignInClicked();
  EXPECT_EQ(pages, 1) << "the first one is still open";
  World::NotifyPause(true);
  // Time spent in the pause does not free the button; it takes the return to the game and a wait
  // after it.
  Until([] { return false; }, 4);
  signIn->OnSignInClicked();
  EXPECT_EQ(pages, 1) << "the player is looking at it";
  World::NotifyPause(false);
  Until([] { return false; }, 4);
  signIn->OnSignInClicked();
  EXPECT_EQ(pages, 2);
}

}  // namespace
}  // namespace casmora
