/*
 * Follows one worker slot of the present house from countdown to reward. OnUpdate looks the job up
 * anew and shows its time, a hold-up or its completion; a rush animates the label to the shorter
 * time. A tap on the player's own finished job starts the collection, which gives up the slot and
 * lets a task play the rewards and the experience bar. While isCollecting_ is set, updates and
 * taps are ignored, and StopCollecting has to undo the global state that a collection has taken:
 * the timerAnimating flag and, for a new level, the blocker, the back key and the action queue.
 */
#include "renovation/ui/TimeHoverUIScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/OnScreen.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/HouseData.h"
#include "data/Template.h"
#include "engine/assets/Assets.h"
#include "engine/render/Graphics.h"
#include "hub/Catalogue.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/UISoundType.h"
#include "renovation/RenovationInfo.h"
#include "renovation/RenovationManager.h"
#include "renovation/ui/JobRewards.h"
#include "squads/Squad.h"
#include "ui/AnimationUtils.h"
#include "ui/BackKey.h"
#include "ui/Dialogs.h"
#include "ui/ParticleType.h"
#include "ui/UIParticleManager.h"
#include "ui/effects/Veil.h"
#include "ui/hud/ChecklistButton.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(TimeHoverUIScript) {
  Field("progressTimer", &TimeHoverUIScript::progressTimer);
  Field("techTreeIconBG", &TimeHoverUIScript::techTreeIconBG);
  Field("techTreeIcon", &TimeHoverUIScript::techTreeIcon);
  Field("timer", &TimeHoverUIScript::timer);
  Field("completeVFX", &TimeHoverUIScript::completeVFX);
  Field("timerVFX", &TimeHoverUIScript::timerVFX);
  Field("heartRushVFX", &TimeHoverUIScript::heartRushVFX);
  Field("ravurerRushVFX", &TimeHoverUIScript::ravurerRushVFX);
  Field("collectButton", &TimeHoverUIScript::collectButton);
  Field("anim", &TimeHoverUIScript::anim);
  Field("expBar", &TimeHoverUIScript::expBar);
  Field("notification", &TimeHoverUIScript::notification);
  Action("OnTapped", &TimeHoverUIScript::OnTapped);
}

namespace {

using Sound = UISoundType;
using Rush = RenovationManager::Rush;

constexpr uint64_t kHeldUp = 1;
constexpr float kFade = 0.3f, kNewTime = 0.5f;
constexpr Vector2 kBelowTheTime{0, -80};

RenovationManager& Jobs() {
  return The<RenovationManager>();
}

uint64_t TimeLeft(const RenovationInProgress& job, uint64_t deadline) {
  uint64_t now = GameClock::Now();
  // The result is in the job's own time: 10,000 ms before the deadline, a multiplier of 2 shows
  // 20,000, which then falls by two seconds in each real one. The comparison comes first because
  // the unsigned difference would wrap after the deadline.
  return deadline > now ? static_cast<uint64_t>(static_cast<float>(deadline - now) * job.Multiplier()) : 0;
}

// Boosted jobs run visibly faster.
bool IsFast(const RenovationInProgress& job) {
  return job.Multiplier() > 1;
}

void StandBelow(RectTransform& number, const RectTransform& other) {
  constexpr float kRow = 200;
  const Vector2 at = number.AnchoredPosition(), above = other.AnchoredPosition();
  // A number is moved down only if it isn't low enough yet. With the other at y 150 the limit is
  // -50, so 100 becomes -50 while -90 stays.
  number.SetAnchoredPosition({at.x, std::min(at.y, above.y - kRow)});
}

std::string TimeText(uint64_t milliseconds, bool withSeconds) {
  return withSeconds ? GameUtility::FormatTimeWithSeconds(milliseconds)
                     : GameUtility::FormatTime(milliseconds);
}

}  // namespace

void TimeHoverUIScript::OnCreate() {
  if (!GameRuns()) return;  // drawn by itself
  Jobs().jobRushed.Add(
      [this](int slot, Rush rush) {
        if (slot == slot_ && IsActiveAndEnabled()) OnRushed(rush);
      },
      this);
}

void TimeHoverUIScript::Setup(int slot) {
  StopTask(experience_);  // the next job may begin while the last one's bar still fills
  // The task stopped above would have released the blocker and the back key at the end of its bar,
  // so that has to happen here.
  StopCollecting();
  anim->Play("Idle");
  RectTransform::Of(*anim)->SetAnchoredPosition({0, 0});
  techTreeIconBG->SetImageColor(ImageColorHelper::ImageColor::COLOR_FFFFFF);
  slot_ = slot;
  isComplete_ = false;
  // Assumed until an update sees the job running. A job that is finished when the timer appears
  // therefore turns gold without the animation and the sound, which are kept for one that ends
  // while shown.
  wasComplete_ = true;
  expBar->SetActive(false);
  completeVFX->SetActive(false);
  timerVFX->SetActive(false);
  heartRushVFX->SetActive(false);
  ravurerRushVFX->SetActive(false);
  timer->SetActive(true);
  collectButton->SetActive(true);
  Focus();
  JobPtr job = FindJob();
  // The avatar is switched off before the early return, so that an empty slot doesn't keep the
  // last job's partner.
  notification->ToggleNotificationIcon(false);
  if (!job) return;
  techTreeIcon->SetSprite(Pictures::GetTechTreeIcons(GameUtility::SkillTrainedBy(AbilityOf(*job))));
  SetupAvatar(*job);
}

JobPtr TimeHoverUIScript::FindJob() const {
  if (!GameRuns()) return nullptr;
  HousePtr house = Place::PresentHouse();
  // The slot may be -1 or beyond the house's workers, and a job with deadline 0 counts as none.
  // Callers take null as nothing to do.
  bool isThere = house && slot_ >= 0 && slot_ < static_cast<int>(house->workers.size());
  JobPtr job = isThere ? house->workers[static_cast<size_t>(slot_)] : nullptr;
  return job && job->deadline != 0 ? job : nullptr;
}

std::string TimeHoverUIScript::AbilityOf(const RenovationInProgress& job) const {
  // The house is used unchecked: call this only with a job from FindJob, which has found the
  // house. The result is empty if the layout or its collection info can't be had.
  auto layout = Catalogue::Load(Place::PresentHouse()->houseTemplate);
  auto info = layout ? GameUtility::RetrieveCollectionInfo(job, *layout) : std::nullopt;
  return info ? info->abilityID : "";
}

// In a shared house the partner's jobs show his face.
void TimeHoverUIScript::SetupAvatar(const RenovationInProgress& job) {
  if (!Place::PresentHouse()->isSharedHouse || job.IsOwnedByPlayer()) return;
  const GuildMemberData* partner = PlayerSquad().TryGetMemberData(job.playerCode);
  if (!partner) return;
  notification->SetAvatar(partner->avatarName, true);
  notification->ToggleNotificationIcon(true, UINotification::IconType::Avatar);
}

void TimeHoverUIScript::OnEnable() {
  Focus();
  JobPtr job = FindJob();
  // The flag lives on the job and is cleared as it is read, so the animation plays once and not
  // whenever the timer is enabled again.
  if (!job || !job->isRushed || !std::exchange(job->recentlyRushed, false)) return;
  // The player comes back from the game that has shortened it.
  shownTime_ = TimeLeft(*job, job->originalDeadline);
  OnRushed(Rush::MiniGame);
}

void TimeHoverUIScript::OnDisable() {
  StopCollecting();
}

void TimeHoverUIScript::StopCollecting() {
  if (isLevelUpShown_) CompleteLevelUpAction();
  // The flag is tested and cleared in one step, so a timer that isn't collecting leaves the shared
  // timerAnimating alone, which another one may have set.
  if (std::exchange(isCollecting_, false) && GameRuns()) The<OnScreen>().timerAnimating = false;
}

// ---- The time

void TimeHoverUIScript::OnUpdate() {
  JobPtr job = FindJob();
  // The countdown task writes to the same label, so the normal time waits until it is through.
  if (!job || isCollecting_ || countdown_.IsRunning()) return;
  if (isComplete_) {
    if (!Jobs().IsFinished(slot_)) Setup(slot_);  // the server heard of it late, and it goes on
    return;
  }
  if (job->hadEvent == kHeldUp) {
    progressTimer->SetText(GameText("jobEvent_label"));
  } else if (Jobs().IsFinished(slot_)) {
    Complete();
  } else {
    wasComplete_ = false;
    ShowTime(*job);
  }
}

void TimeHoverUIScript::ShowTime(const RenovationInProgress& job) {
  // Kept for OnRushed, which needs the time that the player saw last as the start of its
  // animation.
  shownTime_ = TimeLeft(job, job.deadline);
  timerVFX->SetActive(IsFast(job));
  std::string text = TimeText(shownTime_, IsFast(job));
  if (progressTimer->GetText() != text) progressTimer->SetText(text);
}

void TimeHoverUIScript::Complete() {
  isComplete_ = true;
  using enum ImageColorHelper::ImageColor;
  techTreeIconBG->SetImageColor(COLOR_GOLD);
  timerVFX->SetActive(false);
  timer->SetActive(false);
  completeVFX->SetActive(true);
  if (wasComplete_) return;
  anim->Play("Complete");
  PlayUISound(Sound::TASK_FINISHED);
}

void TimeHoverUIScript::OnRushed(Rush rush) {
  JobPtr job = FindJob();
  if (!job) return;
  heartRushVFX->SetActive(rush == Rush::Hearts);
  ravurerRushVFX->SetActive(rush == Rush::Partner);
  const uint64_t left = TimeLeft(*job, job->deadline);
  // From 600,000 down to 450,000 the saved share is 1 - 0.75 = 0.25. The condition also keeps the
  // divisor above zero, since an unsigned time that is greater than another can't be 0.
  if (shownTime_ > left) {
    float saved = 1 - static_cast<float>(left) / static_cast<float>(shownTime_);
    ShowPip("UI/AddCurrency", "-" + FormatValue(saved).ToText("P0"), kBelowTheTime);
  }
  // A second rush may come during the first one's animation; two tasks would write different times
  // to the label.
  StopTask(countdown_);
  countdown_ = StartTask(AnimateTimer(shownTime_, left, IsFast(*job)));
}

Task TimeHoverUIScript::AnimateTimer(uint64_t from, uint64_t to, bool withSeconds) {
  co_await AnimationUtils::LerpTimeText(progressTimer, static_cast<float>(from), static_cast<float>(to),
                                        kNewTime, withSeconds);
}

Object* TimeHoverUIScript::ShowPip(const char* look, const std::string& text, Vector2 at) {
  // Without the template there is no pip and the result is null. Otherwise the text goes to all
  // labels below it, and the animation is played only if the pip can be seen in the hierarchy.
  const Object* source = Assets::FindTemplate(look);
  if (!source) return nullptr;
  Object* pip = Instantiate(*source, Owner());
  pip->Get<RectTransform>()->SetAnchoredPosition(at);
  for (CMTextUIHelper* label : pip->GetAllInChildren<CMTextUIHelper>(true)) label->SetText(text);
  if (pip->IsActiveInHierarchy()) pip->GetInChildren<Animator>(true)->Play("Add");
  return pip;
}

// ---- Taps

void TimeHoverUIScript::Focus() {
  FadeTo(1);
  collectButton->SetInteractable(true);
}

void TimeHoverUIScript::Unfocus(float alpha) {
  FadeTo(alpha);
  collectButton->SetInteractable(alpha > 0);
}

void TimeHoverUIScript::FadeTo(float alpha) {
  auto* group = Get<CanvasGroup>();
  StopTask(fade_);
  // The fade starts from the present alpha and not from a fixed one, so that one broken off
  // halfway turns round without a jump.
  if (IsActiveAndEnabled()) fade_ = StartTask(AnimationUtils::LerpAlpha(group, group->alpha, alpha, kFade));
}

void TimeHoverUIScript::OnTapped() {
  JobPtr job = FindJob();
  if (!job || isCollecting_) return;
  // A running job opens the rush panel, a partner's finished job in a shared house opens a dialog
  // about it, and the rest are collected.
  if (!Jobs().IsFinished(slot_)) {
    if (auto* scene = SceneScreen::S()) scene->ShowRenovationRush(slot_);
  } else if (Place::PresentHouse()->isSharedHouse && !job->IsOwnedByPlayer()) {
    PlayUISound(Sound::SELECT_ALT);
    Dialogs::ShowDialogAbout(DialogType::PartnerRenovation, slot_);
  } else {
    CollectRenovation(*job);
  }
}

// ---- What the job has brought

void TimeHoverUIScript::CollectRenovation(const RenovationInProgress& job) {
  SceneScreen::ReturnToIdle();
  // Ability, progress, experience and star are read before the manager collects the job below, as
  // the animation needs the state from before.
  const std::string ability = AbilityOf(job);
  isStaging_ = GameUtility::IsStaging(ability);
  const SkillProgress before = SkillProgress::Of(ability);
  const int64_t experience = job.exp;
  // With 80 of 100 points, a job of 30 reaches 110 and gives a new level. A skill at level 0 or at
  // its highest level doesn't count as rising.
  const bool isLevelUp = !before.isMax && before.level > 0 && before.experience + experience >= before.needed;
  isCollecting_ = The<OnScreen>().timerAnimating = true;
  heartRushVFX->SetActive(false);
  ravurerRushVFX->SetActive(false);
  collectButton->SetActive(false);
  earnsStar_ = Jobs().checklist.CheckGetStars(job);
  // First in the queue: what the new level has opened is told afterwards.
  const bool isNews = isLevelUp && Hud::Exists();
  if (isNews) {
    Hud::EnqueuePriorityAction([self = Ref(this), before, experience] {
      // The action may run late, when the timer is gone or has been set up for another job. It
      // must then free the queue itself, because no bar will follow to do so.
      self && self->isCollecting_ ? self->ShowExpBar(before, experience, true) : Hud::SetDoingAction(false);
    });
  }
  // From here on slot_ is -1 and FindJob gives null, while the manager still receives the old
  // number.
  Jobs().CollectRenovation(std::exchange(slot_, -1));
  if (!isNews) ShowExpBar(before, experience, false);
}

void TimeHoverUIScript::ShowExpBar(const SkillProgress& before, int64_t experience, bool isLevelUp) {
  isLevelUpShown_ = isLevelUp;
  if (isLevelUp) {
    // Both locks last until CompleteLevelUpAction, which runs from the bar's callback or from
    // StopCollecting. A tap on the blocker skips the bar.
    BackKey::Enable(false);
    Hud::ToggleBlocker(true, false, false, WhileAlive(this, [this] { expBar->Skip(); }));
  }
  experience_ = StartTask(ShowExperience(before, experience));
}

// The progress is taken by value, because the task goes on after its caller has returned and a
// reference could dangle.
Task TimeHoverUIScript::ShowExperience(SkillProgress before, int64_t experience) {
  completeVFX->SetActive(false);
  anim->Play("Collected");
  if (const auto* checklist = Hud::Checklist())
    Stage::Clear(kHouseChanges + kConfettiFlies + kCoinsFly, checklist->Owner());
  co_await Seconds(isStaging_ ? kRoomFills : kHouseChanges);
  if (!Veil::IsUp()) CelebrateJob(RectTransform::Of(*this)->WorldCenter().XY(), isStaging_);
  co_await Seconds(kConfettiFlies);
  if (!Veil::IsUp()) {  // else the player reads something else by now
    ThrowRewards();
    ShowGain(experience);
  }
  co_await Seconds(kCoinsFly);
  // At level 0 the bar is neither prepared nor filled; it just comes and goes. A level-up needs a
  // level above 0, so its locks don't depend on this case.
  if (before.level > 0) expBar->Show(before);
  StandBelowOtherBars();
  expBar->SetActive(true);
  anim->Play("ShowTechTimer");
  co_await Seconds(anim->StateLength());
  if (before.level > 0)
    co_await expBar->Gain(before, experience, [this] {
      if (isLevelUpShown_) CompleteLevelUpAction();
    });
  anim->Play("HideTechTimer");
  co_await Seconds(anim->StateLength());
  // Switching off leads to OnDisable, where StopCollecting clears isCollecting_ and the shared
  // flag.
  SetActive(false);
}

// It is wider than a timer, and those beside it may have been collected as well.
void TimeHoverUIScript::StandBelowOtherBars() {
  constexpr float kRow = 104;
  const auto timers = Owner()->Parent()->GetAllInChildren<TimeHoverUIScript>();
  float y = 0;
  // The rows are tried from 0 downwards: if bars stand at 0 and -104, this one goes to -208. The
  // exact comparison of floats works because the places are whole steps of 104. y is captured by
  // reference, so the test sees the new row.
  const auto isTaken = [&](const TimeHoverUIScript* other) {
    return other != this && other->expBar->Owner()->IsActiveSelf() &&
           RectTransform::Of(*other->anim)->AnchoredPosition().y == y;
  };
  while (std::ranges::any_of(timers, isTaken)) y -= kRow;
  RectTransform::Of(*anim)->SetAnchoredPosition({0, y});
}

// Above what is new, so that it hides nothing of it; the coins burst out below.
void TimeHoverUIScript::ShowGain(int64_t experience) const {
  const auto* particles = UIParticleManager::S();
  if (!particles) return;
  constexpr float kAbove = 130, kInside = 24;  // units
  // Listed before the new number is added, or it would be told to stand below itself.
  const std::vector<Object*> others = particles->Owner()->Children();
  Object* number = Instantiate(*Assets::FindTemplate("UI/House/JobGain"), particles->Owner());
  number->Child("Amount/Number")
      ->Get<CMTextUIHelper>()
      ->SetText("+" + GameUtility::FormatNumber(static_cast<float>(experience)));
  const SpritePtr piece = PictureOfNewPiece();
  number->Child("Amount/Picture")->Get<UIImage>()->SetSprite(piece ? piece : techTreeIcon->GetSprite());
  RectTransform& place = *RectTransform::Of(number);
  const float scale = UIParticleManager::ScaleFactor();
  const Vector2 screen = Graphics::Size() / scale, from = JobRewardsPlace(*RectTransform::Of(*this)) / scale,
                half = Vector2(place.Width(), place.Height()) / 2 + Vector2(kInside, kInside);
  // The number is kept whole on the screen: at a width of 200 half.x is 100 + 24 = 124, so on a
  // screen of 1000 units x stays between 124 and 876. Upwards it is limited in the same way.
  place.SetAnchoredPosition(
      {std::clamp(from.x, half.x, screen.x - half.x), std::min(from.y + kAbove, screen.y - half.y)});
  for (const Object* other : others)  // what another job has brought just now stays readable
    if (other->name == number->name) StandBelow(place, *RectTransform::Of(other));
  number->Get<Animator>()->Play("Add");
}

void TimeHoverUIScript::ThrowRewards() {
  const auto* button = Hud::Checklist();
  if (!button) return;
  const Vector2 from = JobRewardsPlace(*RectTransform::Of(*this));
  ThrowJobRewards(from, *RectTransform::Of(*button));
  const auto earned = static_cast<size_t>(Jobs().checklist.Stars());  // the last of them is new
  // With 3 stars earned the new one flies to stars[2]. A count of 0 or one beyond the button's
  // stars has no target.
  if (!earnsStar_ || earned == 0 || earned > button->stars.size()) return;
  UIParticleManager::S()->SpawnParticle(ParticleType::STAR, from,
                                        RectTransform::Of(button->stars[earned - 1].Get()));
}

void TimeHoverUIScript::CompleteLevelUpAction() {
  // Cleared first, as both the bar's callback and StopCollecting test it; the locks are thus
  // released once.
  isLevelUpShown_ = false;
  BackKey::Enable(true);
  Hud::ToggleBlocker(false, false, false);
  Hud::SetDoingAction(false);
}

}  // namespace casmora
