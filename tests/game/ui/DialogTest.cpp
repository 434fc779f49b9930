/*
 * Tests the dialogs that DialogManager puts on a canvas: generic questions with their own words
 * and callbacks, and DialogUIScript for fixed situations. A test opens a dialog, lets time pass so
 * that it can come in or leave, answers it by tap or back key, and looks at what is left.
 * Callbacks write into one string, which shows whether they ran and how often.
 */
#include "backend/CMServerClient.h"
#include "backend/LoginManager.h"
#include "data/City.h"
#include "hub/Place.h"
#include "start/ManagerScript.h"
#include "tests/engine/ui/Finger.h"
#include "tests/game/ui/KitTest.h"
#include "ui/DialogManager.h"

namespace casmora {
namespace {

using DialogType = DialogUIScript::DialogType;

struct DialogTest : KitTest {
  // A member initializer can use the canvas because the KitTest part is constructed first.
  DialogManager* dialogs = canvas->Owner()->Add<DialogManager>();
  std::string calls;
};

TEST_F(DialogTest, AnAnswerMayAskTheNextQuestion) {
  // The empty button text becomes "GOT IT!". The callback opens another dialog while this one is
  // still leaving, and that second one must outlive the first.
  Ref<UIDialog> first = dialogs->CreateGenericDialog("Sell?", "Really?", "", [this] {
    calls += "yes";
    dialogs->CreateGenericDialog("Sure?", "", "SURE");
  });
  EXPECT_EQ(first->ButtonText->GetText(), "GOT IT!");
  EXPECT_FALSE(first->ButtonTwoParent->IsActiveSelf());
  Pass(0.5f);
  TapOn(*first->Button);
  first->Button->Click();  // a second tap, while it leaves
  Pass(0.5f);
  // Had the second click counted, this would read "yesyes".
  EXPECT_EQ(calls, "yes");
  ASSERT_TRUE(dialogs->IsDialogActive());
  auto* second = dialogs->GetInChildren<UIDialog>();
  EXPECT_EQ(second->TitleText->GetText(), "Sure?");
  back->Back();
  Pass(0.5f);
  EXPECT_FALSE(dialogs->IsDialogActive());
  EXPECT_FALSE(dialogs->GetInChildren<UIDialog>(true));
}

TEST_F(DialogTest, ReturnsToItsUsualLooksWhenHidden) {
  UIDialog* dialog = dialogs->CreateGenericDialog("", "", "", {}, nullptr, false, false);
  back->Back();  // without a cancel button the key does nothing
  Pass(0.5f);
  EXPECT_TRUE(dialogs->IsDialogActive());
  auto width = [](const Ref<Object>& object) { return RectTransform::Of(object.Get())->SizeDelta().x; };
  // The sum is taken before the layout changes, as the shares are measured against it. With two
  // buttons of 200 it is 400: the first one gets 280, and 200 again once the dialog is hidden.
  float both = width(dialog->ButtonOneParent) + width(dialog->ButtonTwoParent);
  dialog->SetButtonsLayout(0.7f);
  EXPECT_FLOAT_EQ(width(dialog->ButtonOneParent), both * 0.7f);
  dialog->SwitchToRawImageIcon(nullptr);
  dialog->ShowHide(false);
  Pass(0.5f);
  EXPECT_FLOAT_EQ(width(dialog->ButtonOneParent), both / 2);
  EXPECT_TRUE(dialog->IconImage->Owner()->IsActiveSelf());
}

TEST_F(DialogTest, ErrorsSayWhatTheCallerSays) {
  // The first bar ends the text, and what follows it up to the next bar is the title; "more" is
  // dropped. With the update action the title is fixed, whatever the message brings.
  const struct {
    const char* message;
    GuidePanelAdditionalAction action;
    const char *title, *text, *button;
  } cases[] = {
      {"Broken", GuidePanelAdditionalAction::none, "Error", "Broken", "TRY AGAIN"},
      {"Broken|Oh no|more", GuidePanelAdditionalAction::none, "Oh no", "Broken", "TRY AGAIN"},
      {"Old|Oh no", GuidePanelAdditionalAction::update, "UPDATE REQUIRED", "Old", "UPDATE"},
  };
  for (const auto& one : cases) {
    dialogs->ShowDialog("Error", one.message, one.action);
    auto* dialog = dialogs->GetInChildren<DialogUIScript>();
    EXPECT_EQ(dialog->guidePanelTitle->GetText(), one.title);
    EXPECT_EQ(dialog->guidePanelErrorMessage->GetText(), one.text);
    EXPECT_EQ(dialog->guidePanelErrorTryAgainButton->GetInChildren<CMTextUIHelper>()->GetText(), one.button);
  }
  dialogs->ShowDialog(DialogUIScript::DialogType::Error, "", GuidePanelAdditionalAction::none, 0,
                      [this] { calls += "next"; });
  Pass(0.5f);
  TapOn(*dialogs->GetInChildren<DialogUIScript>()->guidePanelErrorTryAgainButton);
  Pass(0.5f);
  EXPECT_EQ(calls, "next");
  EXPECT_FALSE(dialogs->IsDialogActive());
}

TEST_F(DialogTest, TheBackKeyIsNotMeantForALostConnectionThatJustAppears) {
  dialogs->ShowDialog(DialogType::Disconnect);
  Button& close = *dialogs->GetInChildren<DialogUIScript>()->guidePanelCloseButton;
  // Takes off what the button does otherwise, so that a press leaves only its mark in the string
  // and the dialog stays for the second try.
  close.onClick.RemoveAll();
  close.onClick.Add([this] { calls += "closed"; });
  // Pressed before a single frame has passed, so it must be ignored; half a second later the same
  // key has to work.
  back->Back();
  EXPECT_EQ(calls, "");
  Pass(0.5f);
  back->Back();
  EXPECT_EQ(calls, "closed");
}

TEST_F(DialogTest, EverySituationCanBeShown) {
  Object* login = Object::Create("Login");
  login->Add<LoginManager>();
  login->Add<CMServerClient>();
  Object::Create("Hub")->Add<ManagerScript>();
  Place::TravelTo(0, {});
  std::string wrong;
  // Logged errors don't fail a test by themselves, so they are gathered and compared with nothing
  // at the end.
  int listener = log::Listen([&wrong](const LogLine& line) {
    if (line.level == LogLevel::Error) wrong += line.text + "\n";
  });
  // Written out by hand: a new type is tested only when it is added here. Error is left out, as
  // the test of messages above shows it.
  for (auto type : {DialogType::Sweat,
                    DialogType::Capital,
                    DialogType::Workers,
                    DialogType::WorkersCollect,
                    DialogType::Blood,
                    DialogType::Disconnect,
                    DialogType::Maintenance,
                    DialogType::AdminChange,
                    DialogType::Facebook,
                    DialogType::WatchAd,
                    DialogType::SubmissionKey,
                    DialogType::VotingMaxSweat,
                    DialogType::SubmissionCapital,
                    DialogType::ReportVoting,
                    DialogType::JoinGuild,
                    DialogType::DownloadAssets,
                    DialogType::MiniGameTickets,
                    DialogType::PartnerRenovation,
                    DialogType::BiddingWar,
                    DialogType::RavurerAccount}) {
    SCOPED_TRACE(EnumName(type));
    // Nothing closes the dialog between rounds, so each type after the first also has to replace
    // the one before it.
    dialogs->ShowDialog(type, "Words", GuidePanelAdditionalAction::none, 12, {}, 60000);
    EXPECT_NE(dialogs->GetInChildren<DialogUIScript>()->guidePanelTitle->GetText(), "");
  }
  // The listener writes into a local string and must be gone before the test returns.
  log::StopListening(listener);
  EXPECT_EQ(wrong, "");
}

}  // namespace
}  // namespace casmora
