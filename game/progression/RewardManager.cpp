/*
 * Applies a granted reward to the player's local state and shows it. CollectReward is the way in:
 * it picks a handler by reward type, applies nested extra rewards by calling itself, and then
 * tells the reward bus and the global events. Handlers write to shared singletons such as the
 * profile, the balances and the missions, and they do so before queueing a box, so that the
 * display never decides whether something is owned. The rest of the code finds pictures for reward
 * types.
 */
#include "progression/RewardManager.h"

#include <map>

#include "core/Cities.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/Profile.h"
#include "data/SkillColor.h"
#include "engine/assets/Assets.h"
#include "hub/Balances.h"
#include "hub/Pictures.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "liveops/PowerUpManager.h"
#include "minigames/MiniGamesManager.h"
#include "progression/MissionManager.h"
#include "progression/Rewards.h"
#include "renovation/ProfileManager.h"
#include "showcase/EventManager.h"
#include "store/AnchoredPropSystem.h"
#include "store/StoreOfferManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/ParticleType.h"
#include "ui/UIParticleManager.h"
#include "ui/hud/CrateContent.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"

namespace casmora {
namespace {

using GameConstants::Feature;
using ExtraAction = std::function<void()>;

// Only a colour grant passes a colour index; the other handlers leave it at -1.
bool UpdateSkills(const JSONObject& reward, int color = -1) {
  return The<ProfileManager>().UpdateSkills(reward, color);
}

// The list gets its own copy, so the caller's colour may go out of scope or change afterwards.
void MarkNew(const SkillColor& color) {
  NewSkillColors().AddNewSkillColor(std::make_shared<SkillColor>(color));
}

// A whole skill is marked by an entry in which only the skill name is set and the other fields
// keep their defaults.
void MarkNewSkill(const std::string& skill) {
  SkillColor color;
  color.skillName = skill;
  MarkNew(color);
}

// A mission that teaches a feature, and tells of itself.
void BeginMission(const std::string& mission, bool isVoting) {
  // When no mission is generated, nothing is saved and no reminder is queued.
  if (!The<MissionManager>().GenerateTutorialMission(mission)) return;
  The<MissionManager>().SaveMissionProgressToCloud();
  Hud::EnqueuePriorityAction([isVoting] { Hud::ShowMissionWorkerReminder(false, isVoting, false); }, true);
}

// Takes over every skill in the reply, then the mission progress. The tutorial mission is begun
// last, so that it is generated on top of that progress and saved together with it.
void UnlockTier2(const JSONObject& reward) {
  JSONObject skills = reward.Object("unlockedSkills");
  for (const std::string& name : skills.Names()) {
    MarkNewSkill(name);
    The<ProfileManager>().SetSkill(name, ReadRecord<SkillTreeRow>(skills.Object(name)));
  }
  The<MissionManager>().TakeMissionProgress(reward);
  BeginMission("TUT00002", false);
}

// The reply's map replaces the player's unlocks as a whole: a feature that is absent from it is no
// longer in the profile. Unlocks and skills are updated before the event is raised, so listeners
// find the new state.
void CollectFeature(const std::string& name, const JSONObject& reward) {
  std::map<std::string, bool> unlocks;
  JSONObject features = reward.Object("featureUnlocks");
  for (const std::string& feature : features.Names()) unlocks[feature] = features.Get<bool>(feature);
  PlayerProfile().featureUnlocks = std::move(unlocks);
  UpdateSkills(reward);
  Raise(Events::FeatureUnlocked);
  if (auto* lessons = InGameTutorialMainManager::S()) lessons->RunInGameTutorialMilestone();
  // The extra steps depend on the name of the granted feature, not on the map of unlocks, so a
  // feature that was unlocked earlier does not run them again.
  auto feature = ParseEnum<Feature>(name);
  if (feature == Feature::specialEvents) The<EventManager>().CheckEvents(false);
  if (feature == Feature::tier2Skills) UnlockTier2(reward);
  if (feature == Feature::pollingPlace) BeginMission("TUT00001", true);
}

CrateContent::AnimationType BoxOf(bool isCrate) {
  return isCrate ? CrateContent::AnimationType::Lootbox : CrateContent::AnimationType::Giftbox;
}

// The inventory is updated from "items", while "newPowerUp" serves only as the prize that the box
// displays.
void CollectBooster(const JSONObject& reward, const ExtraAction& extraAction) {
  if (auto* powerUps = PowerUpManager::Instance())
    powerUps->UpdatePowerUpListsInManager(reward.Object("items"));
  const bool isCrate = reward.Text("lootboxType") == GameConstants::LOOTBOX_ALL;
  RewardManager::OpenBox({.prize = ReadRecord<PowerUp>(reward.Object("newPowerUp")),
                          .animation = BoxOf(isCrate),
                          .isAllLootBox = isCrate,
                          .extraAction = extraAction});
  Hud::EnqueueInstantAction([] { Hud::MarkButton(Hud::Button::Inventory, true); });
}

void CollectColor(const JSONObject& reward, const ExtraAction& extraAction) {
  auto color = std::make_shared<SkillColor>(ReadRecord<SkillColor>(reward));
  // A colour that belongs to neither a room nor an item belongs to a skill level.
  const bool isOfLevel = !color->IsRoom() && !color->IsItem();
  auto& skills = The<ProfileManager>().skillTree;
  auto skill = skills.find(color->skillName);
  // Levels count from 1 and the list from 0, so level 3 is entry 2. Level 0 would wrap to a huge
  // index, which the bounds check below turns away.
  size_t level = static_cast<size_t>(color->level - 1);
  if (isOfLevel && skill != skills.end() && level < skill->second.skillTreeLevelInfo.size()) {
    // The colour goes into both lists, the one of all colours of the level and the one of its new
    // colours.
    skill->second.skillTreeLevelInfo[level].color.push_back(color->colorIndex);
    skill->second.skillTreeLevelInfo[level].newColors.push_back(color->colorIndex);
  }
  MarkNew(*color);
  const bool isAllLootBox = reward.Text("lootboxType") == GameConstants::LOOTBOX_ALL;
  UpdateSkills(reward, color->colorIndex);
  // Any named loot box gives the crate animation here, whereas a booster needs the one type that
  // holds everything. The level is shown only for a colour of a single skill level.
  RewardManager::OpenBox({.prize = color,
                          .animation = BoxOf(!reward.Text("lootboxType").empty()),
                          .showLevel = isOfLevel && !color->isMultiLevel,
                          .isAllLootBox = isAllLootBox,
                          .extraAction = extraAction});
}

void CollectCity(const JSONObject& reward) {
  The<ProfileManager>().OpenNextCity();
  // The level is compared after the next city has been opened. With 8 as the highest available
  // city, level 9 sets the flag for an unknown city, while level 8 records the entry and shows the
  // new city on the map. The store data is set up in both cases.
  if (PlayerProgress::HouseLvl() > Cities::HIGHEST_AVAILABLE_CITY_ID) {
    LocalPrefsUtil::SetBool(LocalPrefsType::STATE_UNLOCKED_UNKNOWN_CITY, true);
  } else {
    LocalPrefsUtil::SetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY, 1);
    Hud::ShowNewCityOnMap(!InGameTutorialMainManager::IsInLesson());
  }
  The<StoreOfferManager>().SetupStoreData(reward.Object("store"));
}

void CollectSkill(const JSONObject& reward) {
  std::string name = reward.Text("skillName");
  // A skill that is already in the tree keeps its entry and is not marked as new again; the
  // general skill update still runs.
  if (!The<ProfileManager>().skillTree.contains(name)) {
    MarkNewSkill(name);
    The<ProfileManager>().SetSkill(name, ReadRecord<SkillTreeRow>(reward.Object("skillValue")));
  }
  UpdateSkills(reward);
}

void CollectWorker(const JSONObject& reward) {
  HouseData& houses = PlayerHouses();
  // The amount is added to the present count: 3 workers and an amount of 1 give 4. The display is
  // refreshed after the count is stored.
  houses.SetNumberOfWorkers(houses.NumberOfWorkers() + reward.Get<int>("amount"));
  Hud::UpdateDisplayWorkers();
  The<ProfileManager>().SetLevel();
}

void CollectProp(const JSONObject& reward) {
  if (auto* props = AnchoredPropSystem::S()) props->AddNewOwnedProp(reward.Text("propId"));
  UpdateSkills(reward);
}

// Handlers that need nothing but the reply, by reward type. Boosters, colours and currency are
// absent because they also need the particle source or the closing action. A new kind of the
// simple sort needs just one entry here.
const std::map<std::string, std::function<void(const JSONObject&)>, std::less<>>& Grants() {
  static const std::map<std::string, std::function<void(const JSONObject&)>, std::less<>> grants = {
      {GameConstants::FEATURE,
       [](const JSONObject& reward) { CollectFeature(reward.Text("rewardSubType"), reward); }},
      {GameConstants::TICKET,
       [](const JSONObject& reward) {
         // A reply without "tickets" leaves the balance as it is, since reading a missing number
         // must not overwrite it.
         if (reward.Has("tickets")) Balances::Set(Currency::Tickets, reward.Get<int>("tickets"));
       }},
      {GameConstants::CITY, CollectCity},
      {GameConstants::SKILL, CollectSkill},
      {GameConstants::ROOM, [](const JSONObject& reward) { UpdateSkills(reward); }},
      {GameConstants::WORKER, CollectWorker},
      {GameConstants::PROP, CollectProp},
  };
  return grants;
}

}  // namespace

RewardManager::RewardBus& RewardManager::RewardEventSystem() {
  // Created on first use, so a subscriber may register at any time, even during static
  // initialisation.
  static RewardBus bus;
  return bus;
}

std::string RewardManager::CollectReward(const JSONObject& reward, std::optional<Vector2> particleSource,
                                         const ExtraAction& extraAction) {
  std::string type = reward.Text("rewardType"), subtype = reward.Text("rewardSubType");
  // With neither type nor subtype there is nothing to collect: extras are not looked at and no
  // event is raised.
  if (type.empty() && subtype.empty()) return type;
  if (type == GameConstants::CURRENCY) {
    // Without a balance the old one stays.
    if (reward.Has("userVirtualCurrency"))
      CollectCurrency(subtype, reward.Get<int64_t>("userVirtualCurrency"), particleSource);
  } else if (type == GameConstants::BOOSTER) {
    CollectBooster(reward, extraAction);
  } else if (type == GameConstants::COLOR ||
             (type == GameConstants::TOKEN && subtype == GameConstants::COLOR)) {
    // A token counts as a colour only with the colour subtype. Other tokens go on to the table,
    // which has no entry for them, so they change nothing but are still announced.
    CollectColor(reward, extraAction);
  } else if (auto grant = Grants().find(type); grant != Grants().end()) {
    grant->second(reward);
  }
  // Extras are collected without a source or an action, so they fly no particles and the closing
  // action is tied to the outer reward alone. Their events come before the outer one's.
  for (const JSONObject& extra : reward.Objects("returnExtraRewards")) CollectReward(extra);
  RewardEventSystem().TriggerEvent(RewardEvent::RewardCollected, {type, subtype, reward});
  EventParam param;
  param.param1 = type;
  Raise(Events::CollectReward, param);
  // Currency is reported by its subtype, which tells the caller which balance was meant.
  return type == GameConstants::CURRENCY ? subtype : type;
}

bool RewardManager::ComesInBox(std::string_view rewardType) {
  return rewardType == GameConstants::BOOSTER || rewardType == GameConstants::COLOR ||
         rewardType == GameConstants::TOKEN;
}

void RewardManager::OpenBox(const CrateContent& content) {
  // The content is captured by copy because a queued action can run after the caller's object is
  // gone. During a lesson the box opens at once instead of waiting in the queue.
  auto open = [content] { Hud::Show(content); };
  InGameTutorialMainManager::IsInLesson() ? open() : Hud::EnqueuePriorityAction(open);
}

// The balance is the new total, not a gain. It is set before the particles fly, and without a
// source it changes silently. A currency outside the table has no balance stored here; it gets a
// star at most, given a source and a particle manager.
void RewardManager::CollectCurrency(const std::string& currency, int64_t balance,
                                    std::optional<Vector2> particleSource) {
  static const std::map<std::string, Currency, std::less<>> kCurrencies = {
      {GameConstants::CAPITAL, Currency::Capital},
      {GameConstants::ELBOWGREASE, Currency::Sweat},
      {GameConstants::HEARTS, Currency::Hearts}};
  auto known = kCurrencies.find(currency);
  if (known != kCurrencies.end()) {
    Balances::Set(known->second, balance);
    if (particleSource) Balances::Fly(known->second, *particleSource);
  } else if (auto* particles = particleSource ? UIParticleManager::S() : nullptr) {
    // The source is divided by the scale factor: at a factor of 2, the point (400, 200) becomes
    // (200, 100).
    particles->SpawnParticle(ParticleType::STAR, *particleSource / UIParticleManager::ScaleFactor());
  }
}

// Looks in three places in turn: sprites by asset path, announcement sprites, and then the large
// images under the given name. Only the colour type is renamed on the way, to the picture of its
// loot box.
SpritePtr RewardManager::GetRewardIcon(const std::string& rewardType) {
  static const std::map<std::string, const char*> kBuiltIn = {
      {"ticket", "UI/Sprites/Store Icons/icon_ticket_1"},
      {"hearts", "UI/Sprites/Store Icons/icon_heart"},
      {"prop", "UI/Sprites/Misc/icon_props"},
      {"capital", "UI/Sprites/Misc/icon_capital"},
  };
  static const std::map<std::string, const char*> kAnnounced = {{"worker", "icon_worker2"},
                                                                {"firstBooster", "icon_boosters"}};
  if (auto icon = kBuiltIn.find(rewardType); icon != kBuiltIn.end()) return Assets::FindSprite(icon->second);
  if (auto icon = kAnnounced.find(rewardType); icon != kAnnounced.end())
    return Pictures::GetAnnouncementSprites(icon->second);
  return Pictures::GetLargeImages(rewardType == GameConstants::COLOR ? GameConstants::LOOTBOX_COLOR
                                                                     : rewardType);
}

// Lets callers collect a reward without including the manager's header and what it pulls in. The
// defaults are declared in both headers and have to stay equal.
std::string CollectReward(const JSONObject& reward, std::optional<Vector2> particleSource,
                          const std::function<void()>& extraAction) {
  return RewardManager::CollectReward(reward, particleSource, extraAction);
}

}  // namespace casmora
