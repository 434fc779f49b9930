/*
 * Shows one piece of waiting news per session and settles it when the player leaves the page.
 * QueueNext picks the first eligible entry of the profile and hands it to the HUD's queue, which
 * opens the popup; Setup or SetupUnknown then fills it. The button either turns to the page with
 * the present or hides the panel, and Finish claims the present or reports the news as completed.
 * News without a known type depend on a picture from the network, whose arrival starts QueueNext
 * again.
 */
#include "ui/menus/AnnouncementPanel.h"

#include <algorithm>
#include <cctype>
#include <map>

#include "backend/operations/Reward.h"
#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/The.h"
#include "data/Profile.h"
#include "engine/base/Enum.h"
#include "engine/ui/Arrival.h"
#include "hub/Balances.h"
#include "hub/Pictures.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "hub/WebPicture.h"
#include "liveops/AnnouncementTable.h"
#include "liveops/PowerUpManager.h"
#include "progression/MissionManager.h"
#include "progression/Rewards.h"
#include "store/PrimeManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudNews.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

DESCRIBE(AnnouncementPanel) {
  // The template knows this one as "Title", though the member is called header.
  Field("Title", &AnnouncementPanel::header);
  Field("body", &AnnouncementPanel::body);
  Field("buttonText", &AnnouncementPanel::buttonText);
  Field("picture", &AnnouncementPanel::picture);
  Action("OnButtonTapped", &AnnouncementPanel::OnButtonTapped);
}

namespace {

using enum Announcement::Type;
using Type = Announcement::Type;

std::string Text(const std::string& key) {
  return GameText(key);
}

// These types have a second page, so their first tap turns the page and the second one claims.
bool HasPresent(Type type) {
  return type == multipleHouses || type == boosters;
}

// News that are younger than this version are called like their picture, which may have to be fetched first.
SpritePtr PictureOfUnknown(const std::string& key) {
  // Lives as long as the program. A key stays here from its first request on, even with a null
  // picture, so each one is fetched at most once and a failed download isn't tried again.
  static std::map<std::string, SpritePtr> fetched;
  if (SpritePtr own = Pictures::GetAnnouncementSprites(key + "_announcement")) return own;
  // The key becomes part of an address, so only letters and digits pass: "summer2" does, "a/b"
  // doesn't. An empty key would pass this test, which is why it is checked apart.
  const bool isName = std::ranges::all_of(key, [](unsigned char letter) { return std::isalnum(letter); });
  if (key.empty() || !isName) return nullptr;
  const auto [picture, isFirstTime] = fetched.try_emplace(key);
  if (isFirstTime) {
    FetchPicture(GameConstants::Setting("ANNOUNCEMENTS_URL") + key + ".png?alt=media",
                 [key](SpritePtr arrived) {
                   fetched[key] = arrived;
                   // With its picture here the news have become eligible, so the search starts
                   // once more.
                   if (arrived && GameRuns()) AnnouncementPanel::QueueNext();
                 });
  }
  return picture->second;
}

bool IsEligible(const Announcement& announcement) {
  switch (announcement.type) {
    case none:
      // Asking for the picture also starts its download. Until it arrives the news are passed over
      // and later ones get their turn.
      return PictureOfUnknown(announcement.key) != nullptr;
    case multipleHouses:
      return PlayerProgress::HouseLvl() > 0;
    case heartsLandmarkRedesign:
      // Below 95 percent of the maximum, without a division: of 100, 94 passes (1880 < 1900) and
      // 95 doesn't (1900 < 1900).
      return PlayerProgress::HouseLvl() > 0 && Balances::Sweat() * 20 < Balances::MaxSweat() * 19;
    case specialEvents:
    case boosters:
      return PlayerProfile().numHousesFlipped > 1;
    case amazonPrime:
      return The<PrimeManager>().isAmazonEnabled;
    default:
      return true;
  }
}

// Gives the entry in the profile itself, not a copy, so that QueueNext can mark it as completed.
// Null when nothing waits.
Announcement* FindWaiting() {
  auto& all = PlayerProfile().announcements;
  auto waiting =
      std::ranges::find_if(all, [](const Announcement& one) { return !one.completed && IsEligible(one); });
  return waiting == all.end() ? nullptr : &*waiting;
}

void ClaimHouses() {
  for (Announcement& news : PlayerProfile().announcements) {
    if (news.type == multipleHouses) news.completed = true;  // also when the hosts have told it
  }
  CloudStorageDataManager::CM_CollectMultipleHouseReward([](const JSONObject& answer) {
    const JSONObject reward = answer.Object("returnReward");
    // The answer may bring either part or both; an empty one is passed over.
    for (const char* part : {"capitalReward", "featureUnlockReward"}) {
      if (reward.Object(part).Count() > 0) CollectReward(reward.Object(part));
    }
    The<MissionManager>().GenerateLinearProgressMission("multipleHouse");
  });
}

void ClaimBoosters() {
  CloudStorageDataManager::CM_GrantBoostersReward([](const JSONObject& answer) {
    The<PowerUpManager>().UpdatePowerUpListsInManager(answer.Object("items"));
    Hud::MarkButton(Hud::Button::Inventory, true);
  });
}

}  // namespace

void AnnouncementPanel::QueueNext() {
  static bool wasShown = false;
  if (wasShown || !FindWaiting()) return;
  HudNews::Enqueue([] {
    // Looked up again, because time may pass in the queue: a lesson may have begun, or another
    // queued call may have shown its news already.
    Announcement* next = InGameTutorialMainManager::IsInLesson() ? nullptr : FindWaiting();
    if (wasShown || !next || !Hud::Show(next->type)) {
      // No popup came up, so the queue's turn has to be given back here.
      Hud::SetDoingAction(false);
      return;
    }
    // The type alone says nothing about unknown news. The key from the profile brings their texts
    // and picture, and it replaces the name that Setup stored for the server.
    if (next->type == none) Hud::GetPopup<AnnouncementPanel>(kPopupFor<Type>)->SetupUnknown(next->key);
    wasShown = next->completed = true;
  });
}

void AnnouncementPanel::OnCreate() {
  MenuUIScript::OnCreate();
  // Leaving goes through the button, so that Finish gets to claim or report.
  BlockBackButton();
}

void AnnouncementPanel::Setup(const Type& type) {
  const AnnouncementLook* look = AnnouncementLook::Of(type);
  // These three are set before the look is checked, so that nothing is left over from earlier news
  // when a type has no look.
  type_ = type;
  key_ = EnumName(type);
  showsPresent_ = false;
  if (!look) return;
  SpritePtr sprite = Pictures::GetAnnouncementSprites(look->picture);
  // The announcement pictures come first, the large images are the fallback.
  picture->SetSprite(sprite ? sprite : Pictures::GetLargeImages(look->picture));
  header->SetText(Text(look->text + "_header"));
  body->SetText(Text(look->text + "_body"));
  buttonText->SetText(Text(type == heartsLandmarkRedesign ? "heartsLandmarkAnnouncementButton" : "continue"));
}

void AnnouncementPanel::SetupUnknown(const std::string& key) {
  key_ = key;
  // The key "newPets" becomes "announcementNewPets", to which "_header" and "_body" are added. A
  // missing text leaves its place empty.
  const std::string text = "announcement" + ToUpper(key.substr(0, 1)) + key.substr(1);
  picture->SetSprite(PictureOfUnknown(key));
  header->SetText(GameTexts::GetTextStatic(text + "_header", ""));
  body->SetText(GameTexts::GetTextStatic(text + "_body", ""));
  buttonText->SetText(Text("continue"));
}

void AnnouncementPanel::ShowPresent() {
  showsPresent_ = true;
  Arrival::Of(*Owner()).Come();
  if (type_ == boosters) {
    header->SetText(Text("boosterRewardHeader"));
    body->SetText(Text("boosterRewardBody"));
    return buttonText->SetText(Text("boosterRewardButton"));
  }
  header->SetText(Text("bonusCapitalHeader"));
  // This amount is only for display. What the player really gets comes with the server's answer in
  // ClaimHouses.
  body->SetText("+" + FormatNumber(The<TitleTables>().multipleHouseBoost, "N0"));
  buttonText->SetText(Text("collect"));
  picture->SetSprite(Pictures::GetAnnouncementSprites("moneybox_512x512"));
}

void AnnouncementPanel::OnButtonTapped() {
  // A tap while the panel is on its way out would otherwise run Finish a second time.
  if (IsLeaving()) return;
  if (HasPresent(type_) && !showsPresent_) return ShowPresent();
  ShowHide(false, [this] { Finish(); });
}

void AnnouncementPanel::Finish() {
  switch (type_) {
    case multipleHouses:
      // The claims return at once, so these two types don't reach the general report at the end.
      return ClaimHouses();
    case boosters:
      return ClaimBoosters();
    case progressionRoadSeasonEnd:
    case deepLinkHPR:
    case deepLinkSeason:
      return;  // shown for a moment's reason, not from the list
    case heartsLandmarkRedesign:
      if (auto* town = NeighborhoodManagerScript::S())
        town->OnFreeGiftsButtonTapped();
      else
        Hud::Toggle(HudMenu::FreeGifts, true);
      break;
    default:
      break;
  }
  // For known types this is the name of the enum value, for unknown ones the key from the profile.
  CloudStorageDataManager::CM_CompleteAnnouncement(key_);
}

}  // namespace casmora
