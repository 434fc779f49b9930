/*
 * Answers the game's requests for a purchase, a share or an advert with screens of its own,
 * registered through Outside. The purchase and advert handlers return an empty object as soon as
 * their screen is up, and the outcome follows later as a call to the local form or as reported
 * news. Without a DialogManager to hold a screen, each of the three requests goes directly to the
 * local form of its service.
 */
#include "store/PlatformScreens.h"

#include <cmath>

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "engine/base/Random.h"
#include "engine/platform/LocalServices.h"
#include "engine/platform/Outside.h"
#include "hub/Pictures.h"
#include "store/StoreItem.h"
#include "ui/DialogManager.h"
#include "ui/Dialogs.h"
#include "ui/UIDialog.h"

namespace casmora {

DESCRIBE(AdvertScreen) {
  Field("Picture", &AdvertScreen::Picture);
  Field("Ring", &AdvertScreen::Ring);
  Field("Text", &AdvertScreen::Text);
  Field("Countdown", &AdvertScreen::Countdown);
}

namespace {

constexpr float kAdvertSeconds = 3;

// ---- The shop

void Decline(const std::string& product) {
  Outside::Report(News::PurchaseFailed, {{"product", product}, {"reason", "UserCancelled"}});
}

JSONObject AskBeforePurchase(const JSONObject& request) {
  const std::string product = request.Text("product");
  auto* dialogs = DialogManager::S();
  if (!dialogs) return LocalForm(Service::BuyProduct)(request);
  const StoreItem item = FindStoreItem(product);
  // Shared by both callbacks, which outlive this function. The box hides after a purchase as well
  // as after a refusal, so the buy action must set the flag before the hide listener reads it, or
  // a purchase would also be reported as cancelled.
  auto isPaid = std::make_shared<bool>(false);
  // The order is cloned because the player answers long after the caller's request has gone out of
  // reach.
  auto buy = [isPaid, order = request.Clone()] {
    *isPaid = true;
    LocalForm(Service::BuyProduct)(order);
  };
  UIDialog* box = Dialogs::CreateGenericDialog(GameText("trialShop_header"),
                                               GameText("trialShop_body", item.name, item.price),
                                               GameText("buy_button"), buy, item.icon);
  box->AddHideListener([isPaid, product] {
    if (!*isPaid) Decline(product);
  });
  return {};
}

// ---- Invitations

// They go to the clipboard, which nobody would notice.
JSONObject Share(const JSONObject& request) {
  if (DialogManager::S()) {
    Dialogs::CreateGenericDialog(GameText("inviteFriends_button"), GameText("invitationCopied_body"), "", {},
                                 Assets::FindSprite("UI/Sprites/Things/letter"));
  }
  return LocalForm(Service::Share)(request);
}

// ---- Adverts

JSONObject ShowAdvert(const JSONObject& request) {
  auto* dialogs = DialogManager::S();
  Object* screen = Assets::FindTemplate("UI/Store/Advert");
  if (!dialogs || !screen) return LocalForm(Service::ShowAdvert)(request);
  Instantiate(*screen, dialogs->Owner())->Get<AdvertScreen>()->ShowHide(true);
  return {};
}

// A look at a furnished room.
SpritePtr SomePicture() {
  constexpr const char* kPictures[] = {"room_living_3", "room_bed_3", "room_dining_3", "room_living_1"};
  // Relies on Int leaving out its upper bound: four names give 0 to 3.
  const int choice = Random::Effects().Int(0, static_cast<int>(std::size(kPictures)));
  return Pictures::GetLargeImages(kPictures[choice]);
}

}  // namespace

void ProvidePlatformScreens() {
  Outside::Provide(Service::BuyProduct, AskBeforePurchase);
  Outside::Provide(Service::Share, Share);
  Outside::Provide(Service::ShowAdvert, ShowAdvert);
  // Looks at the flag for each request, so a change of isAvailable counts at once.
  Outside::Provide(Service::IsAdvertReady, [](const JSONObject&) {
    return JSONObject{{"ready", AdvertScreen::isAvailable}};
  });
}

bool AdvertScreen::isAvailable = true;

void AdvertScreen::OnCreate() {
  MenuUIScript::OnCreate();
  AddHideListener(this, &AdvertScreen::OnHidden);
}

void AdvertScreen::OnShow() {
  left_ = kAdvertSeconds;
  if (GameRuns()) Picture->SetSprite(SomePicture());
  const auto& tips = GameTextManager::Instance()->LoadingTips();
  if (!tips.empty())
    Text->SetText(tips[static_cast<size_t>(Random::Effects().Int(0, static_cast<int>(tips.size())))]);
  Outside::Report(News::AdvertOpened);
}

void AdvertScreen::OnUpdate() {
  // While the screen closes, the reward must not be reported again.
  if (IsLeaving()) return;
  left_ -= Clock::UnscaledDelta();
  Ring->SetFillAmount(left_ / kAdvertSeconds);
  // Rounded up, so with 2.4 seconds left the ring is at 0.8 and the number still says 3. The last
  // frame can take left_ below zero, hence the lower limit.
  Countdown->SetText(std::to_string(std::max(0, static_cast<int>(std::ceil(left_)))));
  if (left_ > 0) return;
  // Reported before closing, so the reward comes ahead of AdvertClosed. Leaving early gives
  // AdvertClosed alone.
  Outside::Report(News::AdvertEarned, {{"amount", 1}, {"type", "reward"}});
  ShowHide(false);
}

void AdvertScreen::OnHidden() {
  Outside::Report(News::AdvertClosed);
  // ShowAdvert makes a new screen for each advert, so this one goes.
  Destroy(Owner());
}

}  // namespace casmora
