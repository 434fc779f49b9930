/*
 * Presents a mini-game in the house, or reminds the player of it a day later. CheckMilestoneStart
 * finds the game, reads when it was last presented and keeps the key and the kind of visit in two
 * fields. Steps relies on those fields, so the check has to come first. The last step stores a new
 * time, which decides whether there will be another visit.
 */
#include "tutorial/ingame/IG_MS_NewMiniGame.h"

#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "house/HouseScene.h"
#include "house/JobTimers.h"
#include "minigames/MiniGamesManager.h"
#include "renovation/RenovationManager.h"

namespace casmora {

DESCRIBE(IG_MS_NewMiniGame) {}

namespace {

using Outfit = Hosts::Outfit;

struct Game {
  MiniGameType type;
  LocalPrefsType lastTime;
  Outfit outfit;
  const char* words;
};

// One row for each game: its type, the key of its last tutorial, the hosts' outfit and the text. A
// game without a row is not found by LastGame, and so gets no tutorial.
constexpr Game kGames[] = {
    {MiniGameType::paintMixing, LocalPrefsType::TIME_LAST_TUTORIAL_PAINT_MIXING, Outfit::PaintMixing,
     "tutorial_paintMixingMiniGame"},
    {MiniGameType::carpentry, LocalPrefsType::TIME_LAST_TUTORIAL_CARPENTRY, Outfit::Carpentry,
     "tutorial_carpentryMiniGame"},
    {MiniGameType::concentration, LocalPrefsType::TIME_LAST_TUTORIAL_CONCENTRATION, Outfit::Concentration,
     "tutorial_stagingMiniGame"},
    {MiniGameType::jigsaw, LocalPrefsType::TIME_LAST_TUTORIAL_JIGSAW, Outfit::Concentration,
     "tutorial_jigsawPuzzleMiniGame"},
    {MiniGameType::circuit, LocalPrefsType::TIME_LAST_TUTORIAL_CIRCUIT, Outfit::Carpentry,
     "tutorial_circuitMiniGame"},
};

// Divided by 10 so that adding a day in CheckMilestoneStart can't overflow. With the full maximum
// the sum would wrap round to a small number and the reminder would be due at once.
constexpr uint64_t kNeverAgain = std::numeric_limits<uint64_t>::max() / 10;

const Game* LastGame() {
  const auto game = std::ranges::find(kGames, The<MiniGamesManager>().LastMiniGameType, &Game::type);
  return game == std::end(kGames) ? nullptr : game;
}

// What is said first depends on how many games the player knows.
const char* Greeting() {
  constexpr const char* kGreetings[] = {"tutorial_miniGameUnlocked_a", "tutorial_miniGameUnlocked_b",
                                        "tutorial_miniGameUnlocked_c", "tutorial_miniGameUnlocked_d",
                                        "tutorial_miniGameUnlocked_e"};
  // The game now presented still has time 0 and isn't counted. No known game gives the greeting
  // ending in a, two give c, and from four on it stays at e.
  const auto known = std::ranges::count_if(
      kGames, [](const Game& game) { return LocalPrefsUtil::GetULong(game.lastTime) > 0; });
  return kGreetings[std::min<size_t>(static_cast<size_t>(known), std::size(kGreetings) - 1)];
}

void ShowWays() {
  HouseScene::S()->timers->ShowRenovationRushUI(The<RenovationManager>().lastStartedRenovationIndex);
  Object* light = World::FindObject("miniGameButton/Base/sheenVFX");
  if (light) light->SetActive(true);
}

}  // namespace

bool IG_MS_NewMiniGame::CheckMilestoneStart() {
  const Game* game = LastGame();
  const auto& records = The<MiniGamesManager>().MiniGames;
  // An unknown game gets the end iterator, so the test below returns before the null pointer is
  // used.
  const auto record = game ? records.find(game->type) : records.end();
  if (!IsIn("House") || record == records.end() || record->second.tier > 0 || record->second.tutorial > 0)
    return false;
  lastTime_ = game->lastTime;
  const uint64_t last = LocalPrefsUtil::GetULong(lastTime_);
  playReminder_ = last > 0;
  // Time 0 means a first visit, which may start at once. Otherwise more than a day must have
  // passed, which after kNeverAgain doesn't happen.
  return !playReminder_ || last + GameConstants::DayMS < GameClock::Now();
}

TutorialMilestone::Step IG_MS_NewMiniGame::Explain() {
  const Game& game = *LastGame();
  return {FrameOnly("miniGameButton"), Wear(game.outfit), Say(Corvane, SERIOUS, game.words)};
}

TutorialMilestone::Script IG_MS_NewMiniGame::Steps() {
  const auto remember = [this](uint64_t time) {
    return [this, time] { LocalPrefsUtil::SetULong(lastTime_, time); };
  };
  // The reminder is the second and last visit, so it stores kNeverAgain in place of the present
  // time.
  if (playReminder_) {
    return {
        /* 0 */ {Say(Lisendra, SERIOUS, "tutorial_miniGameUnlocked_reminder")},
        /* 1 */ {ShowWays, remember(kNeverAgain)},
    };
  }
  return {
      /* 0 */ {Say(Lisendra, EXCITED, Greeting())},
      /* 1 */ {ShowWays, Freeze(1.5f)},
      /* 2 */ Explain(),
      /* 3 */
      {FrameOnly("miniGameButton"), Wear(Outfit::Default),
       Say(Lisendra, HAPPY, "tutorial_miniGameUnlocked_2")},
      /* 4 */ {remember(GameClock::Now())},
  };
}

}  // namespace casmora
