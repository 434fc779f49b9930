/*
 * Runs the real HUD from its templates, with the hub, the back key and the dialogs around it, and
 * checks how it shares the screen among menus, fanfares, popups and queued steps. Steps handed to
 * the HUD wait their turn; doingAction marks it as busy and holds the next ones back. Time moves
 * only when a test runs frames, so a test acts, lets time pass, and then looks. Assets are global,
 * which is why SetUp mounts them before the first template is looked up and TearDown takes them
 * out again.
 */
#include "backend/LoginManager.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "core/OnScreen.h"
#include "core/The.h"
#include "data/City.h"
#include "data/HouseData.h"
#include "engine/app/Hands.h"
#include "engine/assets/Archive.h"
#include "engine/assets/Assets.h"
#include "engine/assets/FolderSet.h"
#include "engine/base/Random.h"
#include "engine/base/SourceFile.h"
#include "engine/platform/Outside.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneLoader.h"
#include "engine/ui/Canvas.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "liveops/HintManager.h"
#include "liveops/HintUIManager.h"
#include "liveops/NotificationManager.h"
#include "partnershop/RavurerManager.h"
#include "renovation/ProfileManager.h"
#include "start/ManagerScript.h"
#include "store/PropProperties.h"
#include "store/StoreOfferManager.h"
#include "tests/engine/ui/Finger.h"
#include "tests/game/backend/Session.h"
#include "ui/BackButtonManager.h"
#include "ui/DialogManager.h"
#include "ui/Dialogs.h"
#include "ui/ManagerUIScript.h"
#include "ui/MenuUIScript.h"
#include "ui/UIDialog.h"
#include "ui/hud/ChecklistButton.h"
#include "ui/hud/FanfareUIScript.h"
#include "ui/hud/FlyingIconUIScript.h"
#include "ui/hud/HudMenus.h"
#include "ui/hud/HudNews.h"
#include "ui/hud/Menus.h"
#include "ui/menus/PlayerAvatarUIScript.h"

namespace casmora {
namespace {

// The real HUD over an empty scene.
class HudTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    // Static, so the archive is opened once and shared by all tests of the run.
    static const auto pictures = std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources");
    Assets::SetResources(pictures);
    Assets::Mount(templates_);
    hub_ = Object::Create("Hub")->Add<ManagerScript>();
    // One empty entry for each city, so that a city's index is within range.
    The<ProfileManager>().tableProgression.assign(Cities::cityNameIds.size(), {});
    back_ = Object::Create("Back")->Add<BackButtonManager>();
    Object* services = Object::Create("Services");
    services->Add<GameTextManager>();
    services->Add<LoginManager>()->SetEnabled(false);  // nobody signs in
    Object* dialogs = Object::Create("Dialogs");
    dialogs->Add<Canvas>();
    auto* manager = dialogs->Add<DialogManager>();
    manager->genericDialogTemplate = Assets::FindTemplate("UI/GenericDialog");
    // ChangeScene activates another scene in the middle of a test; these objects, and the pointers
    // to them, have to survive that.
    for (Object* kept : {hub_->Owner(), back_->Owner(), services, dialogs}) World::KeepAcrossScenes(kept);
    hud_ = Instantiate(*Assets::FindTemplate("UI/HUD"))->Get<ManagerUIScript>();
    hud_->isCityLoaded = true;
    Pass(0.1f);
    hud_->HideUI(false);
  }
  void TearDown() override {
    RunFrame(0.05f);  // keys that were pressed last are not the next game's
    Session::TearDown();
    Assets::Unmount(templates_);
    if (popups_) Assets::Unmount(popups_);
    Assets::SetResources(Assets::NoFiles());
  }

  static void Pass(float seconds) {
    // Time goes in whole frames of 0.05: 0.1 makes two, and a shorter wait such as 0.01 still
    // makes a full one. For a smaller step call RunFrame itself.
    for (float time = 0; time < seconds; time += 0.05f) RunFrame(0.05f);
  }
  static void ChangeScene() {
    World::Activate(std::make_unique<Scene>("Neighborhood"));
    // Activating the scene here goes past the loader, so its event is raised by hand, when the new
    // scene is already in place.
    SceneLoader::loaded.Raise("Neighborhood");
  }
  // Screens that the game may not have yet.
  void AddPopups(std::initializer_list<std::string> names) {
    // Each name becomes a small template that borrows the generic dialog: "PropDetails" is written
    // to UI/PropDetails.tpl and found as "UI/PropDetails". Call this once per test, since TearDown
    // unmounts only the set that popups_ holds.
    std::filesystem::create_directories(folder_ / "UI");
    for (const std::string& name : names) {
      Files::Write(folder_ / "UI" / (name + ".tpl"),
                   fmt::format(R"({{ "use": "UI/GenericDialog", "name": "{}" }})", name));
    }
    popups_ = std::make_shared<FolderSet>(folder_);
    Assets::Mount(popups_);
  }
  static void Ask() { Dialogs::CreateGenericDialog("Title", "Text")->ShowHide(true); }

  // One of the ways in which a player gets rid of what is on the screen.
  void CloseSomething() {
    // Int leaves out its upper bound, which the index at the end of this method relies on. So one
    // call in three presses the back key, and the others look for a button.
    if (Random::Effects().Int(0, 3) == 0) {
      Hands::KeyDown(Key::Back);
      return Hands::KeyUp(Key::Back);
    }
    std::vector<Ref<Button>> closing;
    for (Button* button : World::FindAll<Button>()) {
      static const std::set<std::string> names = {
          "CloseButton", "CancelButton", "ContinueButton", "TapOutsideCloseButton", "Yes", "No",
          "Done",        "Later",        "NotNow",         "continueButton"};
      // A button that is covered or inactive is no way out for a player, so it doesn't count. If
      // none is left, the call does nothing.
      if (names.contains(button->Name()) && button->IsActiveAndEnabled() && IsWithinReach(*button))
        closing.push_back(button);
    }
    if (!closing.empty())
      TapOn(*closing[static_cast<size_t>(Random::Effects().Int(0, static_cast<int>(closing.size())))]);
  }

  std::shared_ptr<AssetSet> templates_ = std::make_shared<FolderSet>(engine::SourceFile("content/ui"));
  std::shared_ptr<AssetSet> popups_;
  ManagerScript* hub_ = nullptr;
  BackButtonManager* back_ = nullptr;
  ManagerUIScript* hud_ = nullptr;
};

TEST_F(HudTest, ATapOpensAMenuAgainThatStillLeaves) {
  // Open, close, open, one frame apart: the third tap comes while the menu is still on its way
  // out, and the last wish must win.
  for (int tap = 0; tap < 3; ++tap) {
    hud_->menus->Flip(HudMenu::Options);
    RunFrame(0.05f);
  }
  Pass(1);
  EXPECT_TRUE(hud_->menus->IsShown("UI/Menu/OptionsMenu"));
}

// A random walk over what can happen to the HUD. Two rules must hold: a step that was asked for
// begins exactly once, and the HUD is never busy for long with nothing on the screen that could be
// closed.
TEST_F(HudTest, WhateverTheOrderNothingIsLostAndNothingStaysInTheWay) {
  // The fixed seed repeats the same walk at each run. CloseSomething draws from the same numbers,
  // so another draw anywhere changes all that follows.
  Random::Effects().Seed(7);
  const PropProperties* bench = hud_->Owner()->Add<PropProperties>();
  int asked = 0, begun = 0, framesInVain = 0;
  auto enqueue = [&](std::function<void()> step, bool overMenus) {
    ++asked;
    // Counted before the step runs, so that the one that throws has begun as well. The step is
    // copied, because it runs long after enqueue has returned.
    auto counted = [&begun, step] {
      ++begun;
      step();
    };
    // Int gives 0 or 1 here, so about half of the steps are urgent.
    Random::Effects().Int(0, 2) ? hud_->EnqueueAction(counted, overMenus)
                                : hud_->EnqueuePriorityAction(counted, overMenus);
  };
  // Only what goes through a queue is counted. Fanfares, toggles, Cancel and the change of scene
  // are there to disturb it.
  const std::function<void()> doings[] = {
      [&] { enqueue(Ask, false); },
      [&] { enqueue([this] { hud_->ToggleOptionsMenu(true); }, true); },
      [&] { enqueue([this] { hud_->menus->ShowPopup("UI/AppRating"); }, false); },
      [&] { enqueue([] { throw std::runtime_error("a broken step"); }, false); },
      [&] { enqueue([this] { hud_->ToggleGuildMenu(true); }, false); },  // may not exist
      [&] {
        ++asked;
        hud_->EnqueueInstantAction([&] { ++begun; });
      },
      [&] { hud_->ShowFanfare(nullptr, "Body", "Title", false, UISoundType::DIALOGUE_NEXT, [&] { Ask(); }); },
      [&] { hud_->ShowCapitalProgressionFanfare(0, 1, 0, 1500, "Rank"); },
      [&] { hud_->ShowVideoFanFare(nullptr, Ask, "Body", "Title"); },
      [&] { enqueue([this] { hud_->ShowGiftPropPopup({.offerId = "gift", .propId = "bench"}); }, false); },
      [&] { enqueue([] { Hud::ShowPrimeDropPopup({.propId = "unknown"}); }, false); },
      [&] { enqueue([] { Hud::Present(ShopOffer()); }, false); },  // may not exist either
      [&] { enqueue([] { Hud::Open(HudMenu::Guild, SquadTab::RANKING); }, false); },
      [&] { enqueue([bench] { Hud::Show(PropView{bench}); }, false); },
      [&] { Hud::Prepare(SkillNews()); },
      [&] { hud_->ToggleOptionsMenu(true); },
      [&] { hud_->HideFanfare(); },
      [&] { hud_->Cancel(); },
      [&] { ChangeScene(); },
  };
  constexpr int kDoings = static_cast<int>(std::size(doings));
  for (int step = 0; step < 4000; ++step) {
    // With 19 doings the dice has 152 values: 19 of them do something, 38 close something, and the
    // other 95 just let a frame pass. Closing is twice as likely as doing, so the screen gets
    // cleared now and then.
    int dice = Random::Effects().Int(0, 8 * kDoings);
    if (dice < kDoings) {
      doings[dice]();
    } else if (dice < 3 * kDoings) {
      CloseSomething();
    }
    RunFrame(0.05f);
    bool isWaitingForNothing = hud_->doingAction && !hud_->ShowingFanfare() &&
                               !MenuUIScript::OpenMenuExists() && !Dialogs::IsDialogActive();
    // Short gaps are normal while one thing leaves and the next comes. Only 60 such frames in a
    // row, three seconds, count as stuck.
    framesInVain = isWaitingForNothing ? framesInVain + 1 : 0;
    ASSERT_LT(framesInVain, 60) << "after " << begun << " steps";
  }
  // Closes something at each poll, since the remaining steps can't begin while an earlier one
  // keeps the screen.
  auto isOver = [&] {
    CloseSomething();
    return begun == asked && !hud_->doingAction && !hud_->ShowingFanfare() && !MenuUIScript::OpenMenuExists();
  };
  EXPECT_TRUE(Until(isOver, 600)) << begun << " of " << asked << ", busy " << hud_->doingAction
                                  << ", fanfare " << hud_->ShowingFanfare();
  // Guards against a walk that tries too little. Of 4000 rounds about 500 do something, and 11 of
  // the 19 doings are counted, which makes about 290.
  EXPECT_GT(asked, 100);
}

// The three are handed over in the reverse of the order in which they must come: the instant step
// writes c, the urgent one b, and the fanfare, asked for last, writes a when it is tapped away.
TEST_F(HudTest, UrgentStepsComeFirstAndFanfaresBeforeAll) {
  std::string order;
  hud_->ToggleOptionsMenu(true);
  hud_->EnqueueInstantAction([&] { order += "c"; });
  hud_->EnqueuePriorityAction([&] {
    order += "b";
    // This step opens nothing whose closing would free the HUD, so it does that itself; otherwise
    // c would go on waiting.
    hud_->doingAction = false;
  });
  hud_->ShowFanfare(nullptr, "", "", false, UISoundType::DIALOGUE_NEXT, [&] { order += "a"; });
  Pass(1);
  EXPECT_EQ(order, "");
  TapOn(*hud_->fanfare->continueButton);
  Pass(1);
  EXPECT_EQ(order, "a") << "the urgent step waits for the menu, and the other one for that";
  hud_->ToggleOptionsMenu(false);
  Pass(1);
  EXPECT_EQ(order, "abc");
}

// With nothing open, the back key brings up the question whether to quit. The fanfare asked for
// meanwhile must wait until the second press has closed it.
TEST_F(HudTest, NewsWaitUntilThePlayerHasSaidWhetherHeQuits) {
  auto goBack = [] {
    Hands::KeyDown(Key::Back);
    Hands::KeyUp(Key::Back);
    Pass(1);
  };
  ChangeScene();
  goBack();
  hud_->ShowFanfare(nullptr, "", "");
  Pass(1);
  EXPECT_FALSE(hud_->ShowingFanfare());
  goBack();
  EXPECT_TRUE(hud_->ShowingFanfare());
}

TEST_F(HudTest, OneThingThatIsNewComesUpAtEachArrival) {
  std::string shown;
  Ref<UIDialog> open;
  auto show = [&](char name) {
    shown += name;
    open = DialogManager::S()->CreateGenericDialog("News", "");
    open->ShowHide(true);
  };
  // The news gets a second to come up, is closed, and gets another second to leave, so that
  // nothing is left open at the next arrival.
  auto arrive = [&] {
    ChangeScene();
    HudNews::OnArrival();
    Pass(1);
    if (open) open->ShowHide(false);
    Pass(1);
  };
  HudNews::Enqueue([&] { show('a'); });
  // Shows nothing and frees the HUD at once, so it doesn't use up an arrival: the second one goes
  // on to b.
  HudNews::Enqueue([this] { hud_->doingAction = false; });  // out of date by then
  HudNews::Enqueue([&] { show('b'); });
  HudNews::Enqueue([&] { show('c'); });
  Pass(1);
  EXPECT_EQ(shown, "") << "nobody has arrived";
  arrive();
  EXPECT_EQ(shown, "a");
  arrive();
  EXPECT_EQ(shown, "ab");
  // An ordinary step takes the third arrival, and c keeps its place for the fourth.
  hud_->EnqueueAction([&] { show('!'); });
  arrive();
  EXPECT_EQ(shown, "ab!") << "what must be seen takes their place";
  arrive();
  EXPECT_EQ(shown, "ab!c");
}

TEST_F(HudTest, TappedReminderLeadsToItsOfferOnce) {
  AddPopups({"LimitedTimeOfferPopup"});
  std::string opened = "gone";
  Outside::Provide(Service::NotificationPermission, [](const JSONObject&) {
    return JSONObject{{"status", "Allowed"}};
  });
  // Reads the variable at each call, so changing it below is like tapping another reminder. The
  // data is JSON written as text within JSON, and has to be parsed a second time.
  Outside::Provide(Service::OpenedNotification, [&](const JSONObject&) {
    return JSONObject{{"id", 1}, {"data", JSONObject{{"OfferId", opened}}.ToText()}};
  });
  Object::Create("Notifications")->Add<NotificationManager>();
  // Only "hearts" is on offer, so the first reminder, "gone", leads nowhere.
  The<StoreOfferManager>().limitedTimeOffers = {{.offerId = "hearts"}};
  int begun = 0;
  hud_->EnqueueInstantAction([&] { ++begun; });
  Pass(1);
  EXPECT_EQ(begun, 1) << "an offer that is over holds nothing up";

  opened = "hearts";
  Pass(1);
  EXPECT_TRUE(hud_->processingNotificationClickedQueue);
  hud_->EnqueueInstantAction([&] { ++begun; });
  Pass(1);
  EXPECT_EQ(begun, 1);
  // The service still gives the same reminder after this. That the flag below is false shows it
  // isn't followed again, and the step held back can begin.
  Hud::GetPopup<MenuUIScript>("UI/LimitedTimeOfferPopup")->ShowHide(false);
  Pass(1);
  EXPECT_EQ(begun, 2);
  EXPECT_FALSE(hud_->processingNotificationClickedQueue);
  // The providers refer to locals of this test and must not outlive it.
  Outside::Reset();
}

TEST_F(HudTest, QuestionMayFollowOnAnother) {
  // The next question is asked while the first one closes, and must not be swept away with it.
  Dialogs::CreateGenericDialog("First", "")->ShowHide(false, Ask);
  Pass(2);
  EXPECT_TRUE(Dialogs::IsDialogActive());
}

TEST_F(HudTest, DecorLeadsToItsProductWhereThePartnerSellsIt) {
  AddPopups({"PropDetails", "RavurerNativeCheckout"});
  auto* product = Object::Create("Sofa")->Add<RavurerPropProperties>();
  // A reference to the manager's own flag, so that setting it in the loop changes what the HUD
  // goes by.
  bool& isOpen = The<RavurerManager>().isNativeCheckoutEnabled;
  const struct {
    const char* productId;
    bool isPartnerOpen, leadsToProduct;
  } cases[] = {{"sofa-1", true, true}, {"sofa-1", false, false}, {"", true, false}};
  // The product is shown only if the decor has a product id and the partner is open; if either is
  // missing, the plain details come instead. Exactly one of the two views may show.
  for (const auto& one : cases) {
    product->ProductId = one.productId;
    isOpen = one.isPartnerOpen;
    Hud::ShowPropDetails(*product, "decor-menu");
    Pass(0.5f);
    EXPECT_EQ(Hud::IsShowing<ProductView>(), one.leadsToProduct);
    EXPECT_EQ(Hud::IsShowing<PropView>(), !one.leadsToProduct);
    // Closes whichever of the two came up and waits, so that the next case doesn't find the popup
    // of the last one.
    for (const char* path : {kPopupFor<ProductView>, kPopupFor<PropView>}) {
      if (auto* shown = Hud::GetPopup<MenuUIScript>(path)) shown->ShowHide(false);
    }
    Pass(1);
  }
}

TEST_F(HudTest, IconFliesFromAHouseInSightToItsBalance) {
  Object::Create("Camera")->Add<Camera>()->isMain = true;
  auto count = [] { return World::FindAll<FlyingIconUIScript>().size(); };
  // The camera looks along positive z, so -10 lies behind it and 10 in front. A point behind has
  // no sensible place on the screen, and no icon may start there.
  hud_->ShowGetSweatAnimation({0, 0, -10});
  Pass(0.1f);
  EXPECT_EQ(count(), 0u) << "behind the camera";
  hud_->ShowGetSweatAnimation({0, 0, 10});
  // Short enough to catch the icon in flight; afterwards it must remove itself.
  Pass(0.2f);
  ASSERT_EQ(count(), 1u);
  EXPECT_TRUE(Until([&] { return count() == 0; }));
}

TEST_F(HudTest, BackdropStaysUntilTheLastMenuIsClosed) {
  hud_->ToggleOptionsMenu(true);
  // Stands for a second open menu. The backdrop depends on both, so closing the options alone must
  // not take it away.
  hud_->menus->AddUIFlag(FLAG_UI_GUILD);
  hud_->ToggleOptionsMenu(false);
  Pass(1);
  EXPECT_TRUE(hud_->menus->IsBackdropShown());
  hud_->menus->RemoveUIFlag(FLAG_UI_GUILD);
  hud_->HideMenu(true, true);
  // Looked at before another frame runs: the state changes at once, and only the picture takes
  // time to fade.
  EXPECT_FALSE(hud_->menus->IsBackdropShown());
  EXPECT_FALSE(The<OnScreen>().inMenu);
  // A tiny frame, as Pass would run a longer one. The fading backdrop is still there, but it must
  // no longer catch taps.
  RunFrame(0.01f);
  EXPECT_TRUE(hud_->menus->menu->IsActiveAndEnabled()) << "it fades";
  EXPECT_FALSE(hud_->menus->menu->Get<CanvasGroup>()->blocksInput);
  Pass(1);
  EXPECT_FALSE(hud_->menus->menu->IsActiveAndEnabled());
}

TEST_F(HudTest, TheSceneWaitsUntilTheLastMenuIsClosed) {
  hud_->ToggleOptionsMenu(true);
  Pass(1);
  UIDialog* question = Dialogs::CreateGenericDialog("Sure?", "");
  Pass(1);
  question->ShowHide(false);
  // Asked at once and again a second later, because the question could release the scene either
  // when it begins to close or when it is gone. The options menu below must hold it both times.
  EXPECT_TRUE(The<OnScreen>().inMenu);
  Pass(1);
  EXPECT_TRUE(The<OnScreen>().inMenu);
  hud_->ToggleOptionsMenu(false);
  Pass(1);
  EXPECT_FALSE(The<OnScreen>().inMenu);
}

TEST_F(HudTest, MainButtonLeadsToWhatComesNext) {
  using enum ChecklistButton::ChecklistState;
  // Shared with the player's records, so the changes below reach the button without setting the
  // houses again.
  auto house = std::make_shared<HouseDataInstance>();
  PlayerHouses().SetHouses({house});
  Place::TravelTo(0, {});
  // The cases build on each other and must stay in this order. At "sold" the house is still listed
  // and has an offer, so that case also shows that ownership is asked first: {-1, -1} means
  // nobody's, and both the offers and the badge go.
  const struct {
    const char* situation;
    std::function<void()> change;
    ChecklistButton::ChecklistState face;
    bool hasBadge;
  } cases[] = {
      {"no house", [] {}, BuyHouse, false},
      {"a house",
       [&] {
         house->houseOwned = {1, 9};
       },
       Checklist, false},
      {"a finished job", [&] { hud_->checklist->SetRenovationCompleteButtonNotification(true); }, Checklist,
       true},
      {"it is collected", [&] { hud_->checklist->SetRenovationCompleteButtonNotification(false); }, Checklist,
       false},
      {"listed", [&] { house->isSelling = true; }, Offers, false},
      {"an offer", [&] { house->offers.push_back(std::make_shared<Offer>()); }, Offers, true},
      {"sold",
       [&] {
         house->houseOwned = {-1, -1};
       },
       BuyHouse, false},
  };
  for (const auto& one : cases) {
    one.change();
    hud_->checklist->UpdateState();
    EXPECT_EQ(hud_->checklist->State(), one.face) << one.situation;
    EXPECT_EQ(hud_->checklist->checklistNotification->AlertIcon->Owner()->IsActiveInHierarchy(), one.hasBadge)
        << one.situation;
  }
}

TEST_F(HudTest, ShorterNamesOfFacesComeFirst) {
  // Alphabetically "female_10" comes before "female_2", as in the list given here. Length decides
  // only among names of the same kind: "female_10" is longer than "male_1" and still comes before
  // it.
  EXPECT_EQ(
      PlayerAvatarUIScript::InOrder({"female_1", "female_10", "female_2", "male_1", "male_10", "male_2"}),
      (std::vector<std::string>{"female_1", "female_2", "female_10", "male_1", "male_2", "male_10"}));
}

TEST_F(HudTest, HintsAreReadOneAfterTheOther) {
  HintManager& hints = The<HintManager>();
  hints.UpdateHintListInManager(
      JSONObject::Parse(R"({"currency": {"BuyWorker": "activated", "FullElbowGrease": "activated"}})"));
  ASSERT_EQ(hints.GetUnreadHintsCount(), 2);
  hud_->Owner()->GetInChildren<HintUIManager>(true)->OnHintsButtonClicked();
  // One click starts the whole row. A hint counts as read as soon as it is shown, so the count is
  // 1 with the first dialog and 0 with the second; tapping the last one opens nothing more.
  for (int unread : {1, 0}) {
    Pass(1);
    // Looked up anew in each round, as the next hint may come in another dialog.
    auto* dialog = World::FindFirst<UIDialog>();
    ASSERT_TRUE(dialog && Dialogs::IsDialogActive());
    EXPECT_EQ(hints.GetUnreadHintsCount(), unread);
    TapOn(*dialog->Button);
  }
  Pass(1);
  EXPECT_FALSE(Dialogs::IsDialogActive());
}

}  // namespace
}  // namespace casmora
