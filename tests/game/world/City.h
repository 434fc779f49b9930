// The real game, started from its content and standing in the first city.
#pragma once
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/Profile.h"
#include "engine/scene/SceneLoader.h"
#include "hub/PlayerRecords.h"
#include "hub/SceneChange.h"
#include "tests/game/backend/Session.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

class HouseManager;

class CityTest : public Session {
 protected:
  void SetUp() override;
  void TearDown() override;

  void Arrive();
  void SkipGreetings();  // they would be in the way of whoever tests with fingers

  HouseManager& Market();
};

}  // namespace casmora
