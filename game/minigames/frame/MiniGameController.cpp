/*
 * Runs a mini-game from its start to its exit, while a subclass supplies the play. OnStart reads
 * job, record and tier, and StartGame follows three seconds later. Then the levels go round:
 * UpdateLevel prepares and starts one, the subclass calls CompleteLevel or FailLevel, and
 * AwaitNextLevel leads to AdvanceLevel, which picks the next level or an end. Won levels shorten
 * the deadline of the job in TakeTime. A game may also run alone, without hub, job or record, so
 * Job, Record and Adverts can be null and their callers check.
 */
#include "minigames/frame/MiniGameController.h"

#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GameText.h"
#include "core/GetProfileCurrency.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/HouseData.h"
#include "engine/scene/SceneLoader.h"
#include "engine/ui/Pointer.h"
#include "hub/AudioManager.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/SceneChange.h"
#include "hub/UISoundType.h"
#include "liveops/AnalyticsManager.h"
#include "minigames/MiniGameDataStorage.h"
#include "minigames/MiniGamesManager.h"
#include "minigames/frame/MiniGameAudioManager.h"
#include "minigames/frame/MiniGameRoundOverRoundController.h"
#include "progression/AchievementManager.h"
#include "store/AdvertisementManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/TutorialDialogueSystem.h"
#include "tutorial/TutorialUIScript.h"
#include "ui/BackButtonManager.h"
#include "ui/DialogManager.h"
#include "ui/Dialogs.h"
#include "ui/UIDialog.h"
#include "ui/hud/Trips.h"

namespace casmora {

DESCRIBE(MiniGameController) {
  Field("RoundOverRoundController", &MiniGameController::RoundOverRoundController);
  Field("confetti", &MiniGameController::confetti);
}

namespace {

using AdEvent = AdvertisementManager::AdEvent;

constexpr float kBeforeStart = 3, kBetweenLevels = 4, kLeastRest = 1.5f, kSlide = 0.45f;
// Ten hours in milliseconds, 36,000,000, for when there is no job to shorten.
constexpr uint64_t kJobWithoutHouse = 10 * 3'600'000;
constexpr const char* kLeave = "MiniGameController_Exit";

AdvertisementManager* Adverts() {
  return GameRuns() ? &The<AdvertisementManager>() : nullptr;
}

void PlaySong() {
  if (auto* audio = AudioManager::S()) audio->PlaySong(AudioManager::SongType::HOUSERUSH);
}

// What a lesson lays over the game goes with the task that has shown it, also when the player leaves.
class Overlay {
 public:
  Overlay() { ui_->Show(true); }
  // A copy would hide the overlay when it goes, while the other one still needs it.
  Overlay(const Overlay&) = delete;
  ~Overlay() {
    // The overlay may be destroyed before the task that holds this.
    if (!ui_) return;
    ui_->StopPointing();
    ui_->ShowHint({});
    ui_->hintLiesLow = false;
    ui_->Show(false);
  }
  TutorialUIScript* operator->() const { return ui_.Get(); }

 private:
  const Ref<TutorialUIScript> ui_ = InGameTutorialMainManager::S()->overlay;
};

}  // namespace

void MiniGameController::OnCreate() {
  if (auto* adverts = Adverts())
    adverts->AdEventSystem.StartListening(AdEvent::AdRewarded, this, &MiniGameController::OnAdRewarded);
}

void MiniGameController::OnDestroy() {
  // The clock's scale is shared, and a pause or an open question may have left it at 0.
  Clock::SetScale(1);
  if (auto* adverts = Adverts())
    adverts->AdEventSystem.StopListening(AdEvent::AdRewarded, this, &MiniGameController::OnAdRewarded);
}

// Nobody loses a level while the game is out of sight.
void MiniGameController::OnApplicationPause(bool isPaused) {
  HoldTime(isAway_, isPaused);
  if (isPaused) Report(AnalyticsManager::RegisterMiniGamePause);
}

// Keeps one of two reasons, isAway_ or isAsked_, and lets time run when neither holds. Who returns
// to the game while the question is open comes back to a clock that still stands.
void MiniGameController::HoldTime(bool& reason, bool holds) {
  reason = holds;
  Clock::SetScale(isAway_ || isAsked_ ? 0 : 1);
}

void MiniGameController::Report(void (*event)(const std::string& game)) const {
  if (GameRuns()) event(std::string(EnumName(GetMiniGameType())));
}

void MiniGameController::OnStart() {
  if (GameRuns()) levels = RushLevels(The<MiniGamesManager>().TitleDataTimerReductions[GetMiniGameType()]);
  renovationStartTime = Now();
  JobPtr job = Job();
  // The original deadline is kept beside the current one, because TakeTime measures each share
  // from it.
  renovationOriginalDeadline = renovationDeadline =
      job ? job->deadline : renovationStartTime + kJobWithoutHouse;
  const MiniGameData* record = Record();
  // The lowest of the recorded tier, the highest the city allows and the top one; without a record
  // the top tier is played.
  currentTier =
      record ? std::min({record->tier, RushLevels::HighestTierIn(Place::CityID()), MaxTier()}) : MaxTier();
  if (DebugUtils::IsDebugActive()) startingLevel = GetProfileCurrency::miniGameStartingLevel;
  if (auto* back = BackButtonManager::S()) {
    auto leave = [this, back] {
      // Queued anew before anything else, as the player may stay in the game and press back again.
      back->QueueBackButton(kLeave);  // it may be asked again
      OnExitButtonTapped();
    };
    back->AddBackButton(kLeave, leave, this);
    back->QueueBackButton(kLeave);
  }
  // SetUp comes last, when job, tier and starting level are known, and still ahead of the first
  // PrepareLevel.
  SetUp();
  CallLater(kBeforeStart, [this] { StartGame(); });
}

// Milliseconds, of the game's clock or, when it runs alone, of the device.
uint64_t MiniGameController::Now() const {
  return GameRuns() ? GameClock::Now() : static_cast<uint64_t>(Clock::UtcMilliseconds());
}

// Null when the game runs alone, without a house or with a slot outside its workers; an empty slot
// gives null too.
JobPtr MiniGameController::Job() const {
  if (!GameRuns() || !The<MiniGameDataStorage>().houseData) return nullptr;
  const auto& workers = The<MiniGameDataStorage>().houseData->workers;
  int slot = The<MiniGameDataStorage>().renovationIndex;
  return slot >= 0 && slot < static_cast<int>(workers.size()) ? workers[static_cast<size_t>(slot)] : nullptr;
}

float MiniGameController::JobSpeed() const {
  JobPtr job = Job();
  return job ? job->Multiplier() : 1;
}

// Points into the manager's own map, so a change through it is a change of the stored record.
MiniGameData* MiniGameController::OwnRecord() const {
  if (!GameRuns()) return nullptr;
  auto& games = The<MiniGamesManager>().MiniGames;
  auto found = games.find(GetMiniGameType());
  return found == games.end() ? nullptr : &found->second;
}

const MiniGameData* MiniGameController::Record() const {
  return OwnRecord();
}

// ---- Levels

void MiniGameController::StartGame() {
  auto keepTier = [](MiniGameData& record, int tier) { record.tier = tier; };
  // Tiers between the first and the top one are raised as soon as a game starts. currentTier
  // stays, so this game goes on at the old tier. Tier 0 has to be won first, see AdvanceLevel.
  if (currentTier > 0 && currentTier < MaxTier() && Record()) Update("tier", Record()->tier + 1, keepTier);
  // Starting at level 1, level 0 is completed here without any play: TakeTime gives its share and
  // counts the game, there is no celebration, and AwaitNextLevel goes on to level 1.
  currentLevel = startingLevel - 1;
  CompleteLevel();
}

void MiniGameController::UpdateLevel(int level) {
  currentLevel = level;
  // PrepareLevel runs before the level's animation and StartLevel after it, so the clock is set
  // while the number is shown.
  PrepareLevel(level);
  RoundOverRoundController->PlayLevelAnimation(level, [this, level] {
    GameLevelEventSystem.TriggerEvent(GameLevelEvent::LevelStarted, level);
    StartLevel(level);
  });
}

void MiniGameController::CompleteLevel() {
  StopPlay();
  // TakeTime moves the deadline, and the difference is the time won by this level; it is 0 when
  // the level has no share.
  const uint64_t before = renovationDeadline;
  TakeTime(currentLevel);
  if (currentLevel > 0) Celebrate(before - renovationDeadline);
  GameLevelEventSystem.TriggerEvent(GameLevelEvent::LevelCompleted, currentLevel);
  if (currentLevel > 0 && Record() && Record()->highestAchievementScore < Score()) {
    Update("highestScore", Score(), [](MiniGameData& record, int score) {
      // The larger value is kept, because a higher score may have been stored by the time this is
      // called.
      record.highestScore = std::max(record.highestScore, score);
      record.highestAchievementScore = std::max(record.highestAchievementScore, score);
    });
  }
  StartTask(AwaitNextLevel());
}

void MiniGameController::Celebrate(uint64_t wonTime) {
  confetti->Play();
  RoundOverRoundController->CelebrateLevel(wonTime);
}

// Long enough to enjoy it; a tap is for those who can't wait.
Task MiniGameController::AwaitNextLevel() {
  for (float time = 0; time < kBetweenLevels; time += Clock::Delta()) {
    // A press counts after 1.5 seconds, so the last tap of the level itself doesn't skip the
    // celebration.
    if (time > kLeastRest && PointerInput::Current().IsPressed()) break;
    co_await NextFrame();
  }
  AdvanceLevel();
}

void MiniGameController::FailLevel() {
  // Play stops before the event, so listeners find a clock that stands. AwaitNextLevel isn't
  // started: a lost level goes on through a button.
  StopPlay();
  GameLevelEventSystem.TriggerEvent(GameLevelEvent::LevelFailed, currentLevel);
}

void MiniGameController::AdvanceLevel() {
  const bool isTopTier = currentTier >= MaxTier();
  if (currentLevel < MaxLevel()) {
    // Below the last level the game ends early when the shortened deadline of the job has passed.
    if (Record() && Job() && Now() > renovationDeadline)
      return RoundOverRoundController->SetupGameOver(1, false);
    return UpdateLevel(currentLevel + 1);
  }
  if (isTopTier) {
    // At the top tier the last level brings the game over, from which the player may continue; any
    // level won after that leads straight to the next.
    if (currentLevel == MaxLevel()) return RoundOverRoundController->SetupGameOver(1, false);
    return UpdateLevel(currentLevel + 1);
  }
  // The first tier is left by winning all its levels, and a player without a record has no tier to
  // raise.
  if (currentTier == 0 && Record()) {
    Update("tier", Record()->tier + 1, [](MiniGameData& record, int tier) { record.tier = tier; });
  }
  GameLevelEventSystem.TriggerEvent(GameLevelEvent::GameCompleted, currentLevel);
}

// ---- Boards

Task MiniGameController::SlideIn(Ref<RectTransform> board, Vector2 from) {
  MiniGameAudioManager::Play(MiniGameAudioManager::UISoundType::SLIDE);
  board->SetActive(true);
  for (float time = 0; time < kSlide; time += Clock::Delta()) {
    // The cube makes the board fast at first and slow at the end: at half the time an eighth of
    // the way is left.
    const float left = 1 - time / kSlide;
    board->SetAnchoredPosition(from * (left * left * left));
    co_await NextFrame();
  }
  // The loop ends short of the goal, so the place is set exactly.
  board->SetAnchoredPosition({0, 0});
  MiniGameAudioManager::Play(MiniGameAudioManager::UISoundType::WOOD_LANDING);
}

Task MiniGameController::SlideOut(Ref<RectTransform> board, Vector2 to) {
  for (float time = 0; time < kSlide; time += Clock::Delta()) {
    const float share = time / kSlide;
    // The mirror of SlideIn: at half the time the board has gone an eighth of its way.
    board->SetAnchoredPosition(to * (share * share * share));
    co_await NextFrame();
  }
  board->SetActive(false);
}

// ---- Lessons

bool MiniGameController::IsLessonDue(int lesson, int fromTier) const {
  // Lessons come strictly in order: with two completed, only lesson 2 can be due, and from its
  // tier on.
  return Record() && Record()->tutorial == lesson && currentTier >= fromTier;
}

Task MiniGameController::Say(Host host, Mood mood, const char* text) const {
  std::string words = GameTexts::GetTextStatic(text, "", GameTexts::GameTextType::dialogue);
  // The hosts are told what the overlay points at when they begin, so PointAt has to come before
  // Say, as in Explain.
  co_await TutorialDialogueSystem::S()->Say(host, mood, std::move(words), Hosts::Half::Both, GetOutfit(),
                                            InGameTutorialMainManager::S()->overlay->PointsAt());
}

Task MiniGameController::Explain(LessonTarget thing, Host host, Mood mood, const char* text) const {
  const Overlay overlay;
  overlay->PointAt([thing]() mutable { return thing.Place(); }, TutorialUIScript::Sign::Frame);
  co_await Say(host, mood, text);
}

Task MiniGameController::Guide(LessonTarget piece, std::optional<LessonTarget> goal, const char* hint,
                               std::function<bool()> isDone) {
  // The place is worked out anew at each call, so the hand follows a piece that moves. Without a
  // goal, or while one of both has no place, the piece's own spot is returned.
  auto place = [piece, goal, since = Clock::Seconds()]() mutable {
    constexpr double kPeriod = 2;                   // of a hand that is held down
    constexpr float kPressed = 0.3f, kPush = 1.1f;  // seconds
    auto spot = piece.Place();
    if (spot) spot->isRound = false;
    const auto to = spot && goal ? goal->Place() : std::nullopt;
    if (!to) return spot;
    // Each round of 2 seconds starts with 0.3 of pressing, then 1.1 of pushing, and the rest at
    // the goal. At 0.85 seconds time is 0.55, half of the push.
    const float time = static_cast<float>(std::fmod(Clock::Seconds() - since, kPeriod)) - kPressed;
    const Vector2 way = (to->pixels.Center() - spot->pixels.Center()) * Ease(Easing::InOut, time / kPush);
    spot->pixels.x += way.x;
    spot->pixels.y += way.y;
    return spot;
  };
  // Lives as long as the wait below, and takes hand and hint away when isDone holds.
  const Overlay overlay;
  overlay->PointAt(std::move(place),
                   goal ? TutorialUIScript::Sign::HoldingHand : TutorialUIScript::Sign::Hand);
  if (hint) overlay->ShowHint(GameText(hint));
  overlay->hintLiesLow = true;
  co_await Until(std::move(isDone));
}

void MiniGameController::CompleteTutorial() {
  // Needs a record, which IsLessonDue has checked for its callers. The lesson stays due until the
  // callback of Update has raised the count.
  Update("tutorial", Record()->tutorial + 1,
         [](MiniGameData& record, int lessons) { record.tutorial = lessons; });
}

bool MiniGameController::IsTalking() {
  const auto* hosts = TutorialDialogueSystem::S();
  return hosts && hosts->IsSpeaking();
}

float MiniGameController::PlayTime() const {
  // Games measure their clocks with this, so a talking host or an open dialog costs no time.
  return IsTalking() || Dialogs::IsDialogActive() ? 0 : Clock::Delta();
}

// ---- What they bring

void MiniGameController::TakeTime(int level) {
  const float* share = levels.ShareOf(currentTier, level);
  // Levels without a share change no deadline.
  if (!share) return;
  // Reckoned from the start and the original deadline, not from the last result, so the shares of
  // several levels don't pile up.
  renovationDeadline = RushLevels::Shortened(renovationStartTime, renovationOriginalDeadline, *share);
  JobPtr job = Job();
  MiniGameData* record = OwnRecord();
  // Without job or record the shorter deadline stays within this game.
  if (!job || !record) return;
  MiniGameDataStorage& rushed = The<MiniGameDataStorage>();
  rushed.timerReduction = *share;
  job->deadline = renovationDeadline;
  job->isRushed = job->recentlyRushed = true;
  The<MiniGamesManager>().ReduceRenovationDeadline(rushed.houseData, rushed.renovationIndex,
                                                   rushed.renovationSkillId, GetMiniGameType(), currentTier,
                                                   level == 0);
  // Level 0 comes once at the start, so a game is counted once, however many levels follow.
  if (level != 0) return;
  ++record->playCount;
  for (const char* achievement : {"QFXP0", "QFXP1", "QFXP2", "QFXP3"})
    The<AchievementManager>().CheckAchievements(achievement);
}

void MiniGameController::Update(const char* member, int value, void (*keep)(MiniGameData&, int)) {
  CloudStorageDataManager::CM_UpdateMiniGame(std::string(EnumName(GetMiniGameType())), member, value,
                                             WhileAlive(this, [this, value, keep] {
                                               keep(*OwnRecord(), value);
                                               CheckMiniGameAchievements();
                                             }));
}

void MiniGameController::CompleteMiniGame(float share, int score) {
  if (!Record()) return;
  // Giving up before the first level passes -1.
  score = std::max(score, 0);
  auto keep = [this, score](const JSONObject& answer) {
    MiniGameData& record = *OwnRecord();
    record.highestAchievementScore = std::max(record.highestAchievementScore, score);
    CheckMiniGameAchievements();
    if (answer.Has("tickets")) RoundOverRoundController->ShowTicketBack();
  };
  // The tickets are set outside of WhileAlive: GiveUp leaves right after the call, and the balance
  // has to be updated even when the controller is gone by then. What touches the controller is in
  // keep.
  auto finish = [keep = WhileAlive(this, keep)](const JSONObject& answer) {
    if (answer.Has("tickets")) Balances::Set(Currency::Tickets, answer.Get<int64_t>("tickets"));
    keep(answer);
  };
  CloudStorageDataManager::CM_CompleteMiniGame(std::string(EnumName(GetMiniGameType())), share, score,
                                               currentTier, finish);
}

void MiniGameController::CheckMiniGameAchievements() const {
  for (const char* grade : {"0", "1"})
    The<AchievementManager>().CheckAchievements(GetAchievementKey() + std::string(grade));
}

// ---- Buttons

void MiniGameController::ContinueWith(int level) {
  // Song and level wait until the game over is hidden.
  RoundOverRoundController->HideGameOver([this, level] {
    PlaySong();
    UpdateLevel(level);
  });
}

// One lost level may be played again for an advert. When there is none he may ask again.
void MiniGameController::OnWatchAdButtonTapped() {
  auto* adverts = Adverts();
  if (isAdWatched || (adverts && adverts->IsWatchingAd)) return;
  // isAdWatched is set below, once the advert has been accepted, so a refusal leaves the button in
  // use.
  if (adverts && !adverts->WatchAd(GameConstants::RewardType::MINIGAME)) return;
  isAdWatched = true;
  RoundOverRoundController->GameOverWatchAdButton->SetActive(false);
  // Alone there is no advert, so the level begins at once; otherwise OnAdRewarded continues it.
  if (!adverts) return ContinueWith(currentLevel);
  Report(AnalyticsManager::RegisterMiniGameWatchAd);
}

void MiniGameController::OnAdRewarded(const EventParam&) {
  // The event is shared with other rewards, which must not restart a level here.
  if (Adverts()->RewardType != GameConstants::RewardType::MINIGAME) return;
  CloudStorageDataManager::CM_UpdateMiniGame(std::string(EnumName(GetMiniGameType())), "advert", 1);
  ContinueWith(currentLevel);
}

void MiniGameController::OnContinueButtonTapped() {
  Report(AnalyticsManager::RegisterMiniGameContinue);
  // After the last level at the top tier this goes one beyond MaxLevel, where AdvanceLevel no
  // longer ends the game.
  ContinueWith(currentLevel + 1);
}

void MiniGameController::OnExitButtonTapped() {
  if (isLeaving_) return;
  // During play the player is asked first, or gives up at once where no dialogs exist. isLeaving_
  // is set after these cases, since the question can be declined.
  const bool isPlaying = !RoundOverRoundController->IsShowingEnd();
  if (isPlaying && DialogManager::S()) return AskWhetherToStop();
  if (isPlaying) return GiveUp();
  isLeaving_ = true;
  if (RoundOverRoundController->GameOverContinueButton->Owner()->IsActiveSelf())
    Report(AnalyticsManager::RegisterMiniGameCollect);
  RoundOverRoundController->HideGameOver([this] { ExitGame(); });
}

void MiniGameController::AskWhetherToStop() {
  HoldTime(isAsked_, true);
  UIDialog* question = Dialogs::CreateGenericDialog(
      GameText("miniGame_leave_header"), GameText("miniGame_leave_body"), GameText("miniGame_leave_button"),
      {}, Assets::FindSprite("UI/Sprites/Things/stopwatch"), true, true, GameText("miniGame_exit"),
      WhileAlive(this, [this] { GiveUp(); }));
  // Time goes on whichever way the question is closed.
  question->AddHideListener(WhileAlive(this, [this] { HoldTime(isAsked_, false); }));
}

void MiniGameController::GiveUp() {
  // A second call must not report the game's end twice.
  if (std::exchange(isLeaving_, true)) return;
  HoldTime(isAsked_, false);
  StopPlay();
  // Waiting tasks and calls, such as the step to the next level, would otherwise go on while the
  // scene changes.
  StopAllTasks();
  CancelCalls();
  // The level in play isn't won yet: leaving in level 6 brings a score of 5 and the share before
  // level 6.
  CompleteMiniGame(levels.ShareBefore(currentTier, currentLevel), currentLevel - 1);
  Report(AnalyticsManager::RegisterMiniGameExit);
  ExitGame();
}

// Back to the room of the job. A game that was started alone begins again.
void MiniGameController::ExitGame() {
  if (!GameRuns()) {
    SceneLoader::Load(SceneLoader::ActiveScene());
  } else if (JobPtr job = Job()) {
    Hud::GoToHouseData(The<MiniGameDataStorage>().houseData, true, job->room);
  } else {
    Loading::ChangeScene("Neighborhood");
  }
}

}  // namespace casmora
