#pragma once
#include "core/EventSystem.h"
#include "core/GameEvents.h"
#include "data/Renovation.h"
#include "engine/render/Particles.h"
#include "engine/ui/RectTransform.h"
#include "minigames/MiniGameData.h"
#include "minigames/frame/RushLevels.h"
#include "tutorial/Hosts.h"
#include "tutorial/LessonTarget.h"

namespace casmora {

class MiniGameRoundOverRoundController;

// Turns the levels of a game into a shorter job. A game derives from it and gives the levels; without the
// hub, in a scene that was started alone, it is played for its own sake.
class MiniGameController : public Component {
 public:
  enum class GameLevelEvent { LevelStarted, LevelCompleted, LevelFailed, GameCompleted };
  CMEventSystem::EventSystemWithParam<GameLevelEvent, int> GameLevelEventSystem;  // with the level

  virtual MiniGameType GetMiniGameType() const = 0;
  virtual const char* GetAchievementKey() const = 0;
  virtual Hosts::Outfit GetOutfit() const { return Hosts::Outfit::Default; }  // of those who explain it
  virtual int Score() const { return currentLevel; }  // of the level that is being won
  virtual std::string ScoreWords(int score) const { return std::to_string(score); }

  int CurrentLevel() const { return currentLevel; }
  int CurrentTier() const { return currentTier; }
  int MaxTier() const { return levels.MaxTier(); }
  int MaxLevel() const { return levels.MaxLevel(currentTier); }
  const RushLevels& Levels() const { return levels; }
  uint64_t RenovationDeadline() const { return renovationDeadline; }
  uint64_t Now() const;
  float JobSpeed() const;
  bool IsAdWatched() const { return isAdWatched; }
  const MiniGameData* Record() const;  // null without the hub

  void CompleteMiniGame(float share, int score);
  void OnWatchAdButtonTapped();
  void OnContinueButtonTapped();
  void OnExitButtonTapped();

  Ref<MiniGameRoundOverRoundController> RoundOverRoundController;
  Ref<ParticleSystem> confetti;

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;
  void OnApplicationPause(bool isPaused) override;

  virtual void SetUp() {}                      // tables of the hub or its own
  virtual void PrepareLevel(int /*level*/) {}  // before its plate is shown
  virtual void StartLevel(int level) = 0;
  virtual void StopPlay() = 0;
  virtual void Celebrate(uint64_t wonTime);  // a won level, and what it takes off the job

  void CompleteLevel();
  void FailLevel();

  // A board comes in from there and settles; the last one leaves while the plate of the next level is shown.
  static Task SlideIn(Ref<RectTransform> board, Vector2 from);
  static Task SlideOut(Ref<RectTransform> board, Vector2 to);

  // The hosts explain a game in several lessons, each once and in their order. Whoever gives one says so at
  // its end.
  bool IsLessonDue(int lesson, int fromTier) const;
  using Host = Hosts::Character;
  using Mood = Hosts::Expression;
  Task Say(Host host, Mood mood, const char* text) const;                          // by its name
  Task Explain(LessonTarget thing, Host host, Mood mood, const char* text) const;  // with a frame around it
  static bool IsTalking();
  // A hand taps the piece that the player should use now, or pushes it to its goal, until he has done so.
  static Task Guide(LessonTarget piece, std::optional<LessonTarget> goal, const char* hint,
                    std::function<bool()> isDone);
  void CompleteTutorial();
  float PlayTime() const;  // of this frame; none below a host or a dialog

  int currentLevel = 0;  // 0: the entry, which takes the ticket
  int currentTier = 0;
  RushLevels levels;

 private:
  void StartGame();
  void UpdateLevel(int level);
  Task AwaitNextLevel();
  void AdvanceLevel();
  void ContinueWith(int level);
  void TakeTime(int level);
  JobPtr Job() const;  // that was handed over
  MiniGameData* OwnRecord() const;
  void Update(const char* member, int value, void (*keep)(MiniGameData& record, int value));
  void CheckMiniGameAchievements() const;
  void Report(void (*event)(const std::string& game)) const;  // to the makers
  void OnAdRewarded(const EventParam& reward);
  void AskWhetherToStop();
  void GiveUp();
  void ExitGame();
  void HoldTime(bool& reason, bool holds);

  uint64_t renovationStartTime = 0, renovationDeadline = 0, renovationOriginalDeadline = 0;  // milliseconds
  int startingLevel = 1;
  bool isAdWatched = false, isLeaving_ = false;
  bool isAway_ = false, isAsked_ = false;  // both stop the time
};

}  // namespace casmora
