#pragma once
#include <string>

// What the whole game hears of. Who listens does so with GlobalEventSystem.h.
namespace casmora::CMEventSystem {

enum class Events {
  None,
  GetCurrentServerTime,
  HeartsChanged,
  HouseBought,
  NewCityEntered,
  HouseSold,
  NewEvent,
  NewMiniEvent,
  SweatChanged,
  RenovationStarted,
  RenovationCollected,
  HouseListed,
  SweatCollected,
  RenovationReadyToCollect,
  GameInitialized,
  PowerUpUsed,
  SkillLevelUp,  // with the skill's id, "STG00" for every staging skill, and the new level
  NewDailyMission,
  CollectReward,  // with the reward's type
  OpenHouseSelected,
  HouseEntered,
  CameraAutoMoveStarted,
  CameraAutoMoveComplete,
  CameraPositionedInView,
  VotingTemplatesLoaded,
  ReputationChanged,
  SubmissionKeysChanged,
  HouseSubmitted,
  SubmissionRewardCollected,
  NewLimitedTimeOfferAdded,  // with the offer's id
  JoinGuild,
  FeatureUnlocked,
  DynamicLinkReceived,
  IdleStateUpdated,  // param4: idle or not
  NewSkillColorsUpdated,
  RavurerLoginStatusUpdated,
};

struct EventParam {
  std::string param1;
  int param2 = 0;
  float param3 = 0;
  bool param4 = false;
};

// They do nothing when the game is quitting.
void Raise(Events event);
void Raise(Events event, const EventParam& param);

}  // namespace casmora::CMEventSystem

namespace casmora {

using CMEventSystem::EventParam;
using CMEventSystem::Events;

}  // namespace casmora
