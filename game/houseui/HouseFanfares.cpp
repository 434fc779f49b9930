#include "houseui/HouseFanfares.h"

#include "data/HouseData.h"
#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "house/HouseScene.h"
#include "house/camera/HouseCamera.h"
#include "hub/UISoundType.h"
#include "ui/BackKey.h"
#include "ui/hud/Hud.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(HouseFanfares) {
  Field("titleText", &HouseFanfares::titleText);
  Field("bodyText", &HouseFanfares::bodyText);
  Field("roof", &HouseFanfares::roof);
  Field("icon", &HouseFanfares::icon);
  Field("photoFrame", &HouseFanfares::photoFrame);
  Field("cheers", &HouseFanfares::cheers);
  Field("sale", &HouseFanfares::sale);
  Action("Finish", &HouseFanfares::Finish);
  Action("Hide", &HouseFanfares::Hide);
}

namespace {

using Sound = UISoundType;

constexpr const char* kBackKey = "HouseFanfares_OnBackKey";

struct Content {
  Sound sound;
  const char* icon;  // before the photo of the house
  const char* title;
  const char* body;
};
constexpr Content kContents[] = {
    {Sound::FANFARE_BUY_HOUSE, nullptr, "houseBought_header", "houseBought_body"},
    {Sound::FANFARE_GENERIC_01, "HUD/sell", "houseListed_header", "houseListed_body"},
    {Sound::BIDDING_WAR_START, "HUD/fire", "biddingWar_header", "biddingWar_body"},
    {Sound::FANFARE_SELL_HOUSE, nullptr, "houseSold_header", "houseSoldWar_body"},
    {Sound::FANFARE_SELL_HOUSE, nullptr, "houseSold_header", "houseSold_body"},
};

bool IsSale(HouseFanfare fanfare) {
  return fanfare == HouseFanfare::HouseSoldWithBiddingWar ||
         fanfare == HouseFanfare::HouseSoldWithoutBiddingWar;
}

}  // namespace

void HouseFanfares::OnEnable() {
  BackKey::Add(
      kBackKey, [this] { OnBackKey(); }, this);
}

// The player may have to leave the house meanwhile.
void HouseFanfares::OnDisable() {
  if (shown_) End();
}

void HouseFanfares::End() {
  shown_.reset();
  BackKey::Dequeue(kBackKey);
  Hud::SetShowingFanfare(false);
}

void HouseFanfares::Show(HouseFanfare fanfare) {
  shown_ = fanfare;
  const Content& content = kContents[static_cast<size_t>(fanfare)];
  titleText->SetText(GameText(content.title));
  bodyText->SetText(GameText(content.body));
  photoFrame->SetActive(true);
  icon->SetActive(content.icon != nullptr);
  if (content.icon) icon->SetSprite(Assets::FindSprite(std::string("UI/Sprites/") + content.icon));
  SetActive(true);
  PlayUISound(content.sound);
  const bool isBought = fanfare == HouseFanfare::HouseBought;  // its door opens
  if (isBought) PlayUISound(Sound::QUILLON_OPEN);
  Get<Animator>()->Play(isBought ? "Bought" : "Show");
  Hud::SetShowingFanfare(true);
  BackKey::Queue(kBackKey);
}

void HouseFanfares::ShowSale(const SoldHouse& result) {
  const bool wasWar =
      result.house->biddingWarCurrentStatus == HouseDataInstance::HouseBiddingWarStatus::WarEnd;
  const bool isGain = result.profit > 0;
  Show(wasWar ? HouseFanfare::HouseSoldWithBiddingWar : HouseFanfare::HouseSoldWithoutBiddingWar);
  photoFrame->SetActive(false);
  Get<Animator>()->Play("Sale");
  sale->Show(result);
  for (const Ref<Object>& cheer : cheers) cheer->SetActive(isGain);
  if (!isGain) {
    roof->SetSprite(Assets::FindSprite("UI/Sprites/UI/header_teal"));
    titleText->SetTextColor(CMTextUIHelper::ColorType::WhiteText_Outline);
    bodyText->SetText(GameText("houseSoldLoss_body"));
  }
}

// It can be skipped, but for a sale, which is not yet over.
void HouseFanfares::OnBackKey() {
  BackKey::Queue(kBackKey);  // until the card has gone
  if (!shown_ || !IsSale(*shown_)) Finish();
}

// It stays dark until the next panel has come, or clouds hide the house that is no longer his.
void HouseFanfares::LeaveDusk(bool stays) {
  Object* dusk = Instantiate(*Assets::FindTemplate("UI/House/Dusk"), Owner()->Parent());
  dusk->SetSiblingIndex(Owner()->SiblingIndex());
  if (stays) dusk->Get<Animator>()->Play("Stay");
}

void HouseFanfares::Finish() {
  auto* animator = Get<Animator>();
  if (!animator->IsIn("Leave")) animator->Play("Leave");
}

void HouseFanfares::Hide() {
  const auto fanfare = shown_;
  SetActive(false);
  if (fanfare) LeaveDusk(IsSale(*fanfare) && Hud::Exists());
  if (fanfare) ended.Raise(*fanfare);
}

}  // namespace casmora
