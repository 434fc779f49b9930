/*
 * Buys each item the store has for sale and compares the price on its card, on the bill that opens
 * and in the hearts the server counts. A second test checks that the styles on offer change while
 * the game is paused. The fixture prepares the account on the server and then starts the game
 * afresh; OpenStore lists the cards by name, Bill finds whichever purchase screen is open, and
 * Hearts asks the server.
 */
#include <map>
#include <ranges>
#include <set>

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GamePhase.h"
#include "core/The.h"
#include "store/LimitedTimeOfferUI.h"
#include "store/PlatformScreens.h"
#include "store/PropButtonScript.h"
#include "store/PropDetailsUIScript.h"
#include "store/StoreItemButton.h"
#include "store/StoreStagingPanel.h"
#include "store/StoreUIScript_NoneDev.h"
#include "tests/game/world/City.h"
#include "ui/DialogManager.h"
#include "ui/hud/Menus.h"

namespace casmora {
namespace {

using CloudStorageDataManager::CallDebugFunction;

// The whole store, bought by a player who can afford it.
class CatalogueTest : public CityTest {
 protected:
  // A price as it is printed, with the button that leads on from there.
  struct Priced {
    std::string price;
    Ref<Button> button;
  };

  void SetUp() override {
    CityTest::SetUp();
    // The server is changed first and the world built anew afterwards, so that the game loads the
    // unlocked features and the balances as at any start.
    Ask(CallDebugFunction, "unlockFeatures", JSONObject());
    Ask(CallDebugFunction, "setBalances", JSONObject{{"ht", 9000}, {"sw", 0}});
    World::Clear();
    Arrive();
    ProvidePlatformScreens();
  }

  std::map<std::string, Priced> OpenStore() {
    // The bill of the last purchase may still be open, so menus are closed before the store opens.
    for (auto* menu : World::FindAll<MenuUIScript>()) menu->ShowHide(false);
    Hud::ToggleStore(0);
    std::map<std::string, Priced> cards;
    auto add = [&](const Component& card, const CMTextUIHelper& price, const Ref<Button>& button) {
      // Cards that can't be tapped are left out. The object's name is the key, so of two cards
      // with one name the later would replace the earlier.
      if (button->IsInteractable()) cards[card.Owner()->name] = {price.GetText(), button};
    };
    for (auto* card : World::FindAll<StoreItemButton>()) add(*card, *card->PriceText, card->button);
    for (auto* card : World::FindAll<BuyStagingButton>()) add(*card, *card->PriceText, card->button);
    for (auto* card : World::FindAll<PropButtonScript>()) add(*card, *card->price, card->button);
    return cards;
  }
  template <typename Menu>
  static Menu* Open() {
    // A menu on its way out is still in the world, so it is skipped; otherwise the last bill could
    // be taken for the new one.
    for (Menu* menu : World::FindAll<Menu>())
      if (!menu->IsLeaving()) return menu;
    return nullptr;
  }
  // Whichever of the three kinds has come up.
  static Priced Bill() {
    if (auto* bill = Open<Popout>()) return {bill->PriceText->GetText(), bill->PurchaseButton};
    if (auto* bill = Open<StoreStagingPreview>())
      return {bill->PopoutPriceText->GetText(), bill->BuyNowButton};
    auto* bill = Open<PropDetailsUIScript>();
    return bill ? Priced{bill->priceText->GetText(), bill->buyButton} : Priced{};
  }
  int64_t Hearts() { return Ask(CloudStorageDataManager::GetUserVirtualCurrency)->Get<int64_t>("ht"); }
};

TEST_F(CatalogueTest, AsksTheSameOnCardBillAndAccount) {
  const std::map<std::string, Priced> all = OpenStore();
  EXPECT_GE(all.size(), 25u);
  // From the last one back: a tenth of the elbow grease leaves room for half of it, and that for the rest.
  for (const auto& [id, seen] : std::views::reverse(all)) {
    SCOPED_TRACE(id);
    // The cards are gathered anew for each item, since a purchase may have changed them; from the
    // first list only the names are used.
    const std::map<std::string, Priced> cards = OpenStore();
    ASSERT_TRUE(cards.contains(id));
    const std::string price = cards.at(id).price;
    const int64_t before = Hearts();
    cards.at(id).button->Click();
    const Priced bill = Bill();
    ASSERT_TRUE(bill.button);
    EXPECT_EQ(bill.price, price);
    bill.button->Click();
    // The text of the price tells the two ways apart. "1,500" without its comma is a number, so
    // that many hearts must be gone. A text such as "$1.99" is no number: a dialog repeats the
    // price and must be confirmed, and then hearts are added.
    if (auto hearts = ParseNumber<int64_t>(Replace(price, ",", ""))) {
      EXPECT_TRUE(Until([&] { return Hearts() == before - *hearts; })) << Hearts() << " of " << before;
    } else {
      auto* box = Open<UIDialog>();
      ASSERT_TRUE(box);
      EXPECT_NE(box->MainText->GetText().find(" for " + price + "."), std::string::npos);
      box->Button->Click();
      EXPECT_TRUE(Until([&] { return Hearts() > before; }));
    }
  }
}

TEST_F(CatalogueTest, HasTheNextStylesWhenThePlayerComesBack) {
  ASSERT_TRUE(Until([this] { return The<GamePhase>().starting; }));
  OpenStore();
  auto styles = [] {
    std::set<std::string> shown;
    // A running timer marks the styles that are on offer for a limited time.
    for (auto* card : World::FindAll<BuyStagingButton>())
      if (card->TimerParent->IsActiveSelf()) shown.insert(card->Owner()->name);
    return shown;
  };
  const std::set<std::string> before = styles();
  EXPECT_EQ(before.size(), 2u);
  World::NotifyPause(true);
  // The clock moves on while the game is paused. After the return the old cards may stand for a
  // moment, so the test waits until two styles are shown that are not the same pair.
  Ask(CallDebugFunction, "moveClock", JSONObject{{"ms", 6 * GameConstants::HourMS}});
  World::NotifyPause(false);
  EXPECT_TRUE(Until([&] { return styles() != before && styles().size() == 2; }));
}

}  // namespace
}  // namespace casmora
