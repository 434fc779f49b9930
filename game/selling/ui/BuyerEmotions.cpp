/*
 * Shows what a buyer feels, with a face, a sound and an emoji bubble that grows and shrinks again.
 * UpdateEmotion rolls the dice and leaves one emotion pending, and OnUpdate starts it once its
 * time has come and no bubble is up. The task that shows it leaves behind the time when the mood
 * ends, and OnUpdate then brings back the resting face. A buyer who doesn't lead and has nothing
 * pending yawns after a while. Setup starts everything afresh for another avatar, while the limit
 * on voices is shared by all buyers.
 */
#include "selling/ui/BuyerEmotions.h"

#include <span>

#include "core/Engine.h"
#include "engine/base/Random.h"
#include "hub/Pictures.h"
#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(BuyerEmotions) {
  Field("faces", &BuyerEmotions::faces);
  Field("bubble", &BuyerEmotions::bubble);
  Field("emoji", &BuyerEmotions::emoji);
}

namespace {

using Emotion = OfferBiddingWarEmotion;
using enum UISoundType;
using Sounds = std::vector<UISoundType>;

// Both lists need at least one sound, since PlayEmojiSound draws an index from their size.
struct Look {
  int chance, priority;  // in percent; a higher one interrupts
  Sounds male, female;
};
// These must stand above kLooks, which copies them: objects in one file are initialized from top
// to bottom.
const Sounds kMaleSighs{EMOJI_MALE_1_SIGH_04, EMOJI_MALE_2_SIGH_02},
    kFemaleSighs{EMOJI_FEMALE_1_SIGH_01, EMOJI_FEMALE_1_SIGH_05},
    kMaleAnger{EMOJI_MALE_1_ANGRY_05, EMOJI_MALE_1_ANGRY_06},
    kFemaleAnger{EMOJI_FEMALE_1_ANGRY_03, EMOJI_FEMALE_1_ANGRY_04, EMOJI_FEMALE_2_ANGRY_02},
    kMaleYawns{EMOJI_MALE_1_SIGH_01, EMOJI_MALE_1_SIGH_02},
    kFemaleYawns{EMOJI_FEMALE_2_SIGH_01, EMOJI_FEMALE_2_SIGH_03, EMOJI_FEMALE_2_SIGH_05};

// Each emotion that is passed to UpdateEmotion needs an entry, or at throws. Shock and Sad cut
// short those of priority 0 or 1 but not each other, and Triumph cuts short all the rest.
const std::map<Emotion, Look> kLooks{
    {Emotion::Smirk,
     {50,
      1,
      {EMOJI_MALE_1_LAUGH_02, EMOJI_MALE_2_LAUGH_07, EMOJI_MALE_1_SIGH_05},
      {EMOJI_FEMALE_1_LAUGH_01, EMOJI_FEMALE_1_LAUGH_02, EMOJI_FEMALE_1_LAUGH_03}}},
    {Emotion::Shock,
     {100,
      2,
      {EMOJI_MALE_1_SCREAM_01, EMOJI_MALE_2_SCREAM_01},
      {EMOJI_FEMALE_1_SCREAM_02, EMOJI_FEMALE_2_SCREAM_02}}},
    {Emotion::Relief, {50, 1, kMaleSighs, kFemaleSighs}},
    {Emotion::Sad, {100, 2, kMaleAnger, kFemaleAnger}},
    {Emotion::Weary, {50, 1, kMaleSighs, kFemaleSighs}},
    {Emotion::Angry, {100, 1, kMaleAnger, kFemaleAnger}},
    {Emotion::Triumph, {100, 4, {EMOJI_MALE_1_LAUGH_09}, {EMOJI_FEMALE_1_LAUGH_05}}},
    {Emotion::Thinking,
     {100,
      1,
      {EMOJI_MALE_1_THINKING_01, EMOJI_MALE_1_THINKING_02, EMOJI_MALE_1_THINKING_03},
      {EMOJI_FEMALE_1_THINKING_01, EMOJI_FEMALE_1_THINKING_02, EMOJI_FEMALE_1_THINKING_03,
       EMOJI_FEMALE_1_THINKING_04, EMOJI_FEMALE_1_THINKING_05}}},
    {Emotion::Yawning, {100, 0, kMaleYawns, kFemaleYawns}},
    {Emotion::Sleepy, {100, 0, kMaleYawns, kFemaleYawns}},
};

constexpr float kFade = 0.1f, kVisible = 0.7f, kMoodStays = 1.2f;  // seconds at the usual pace
constexpr int kIdleTime = 4, kLongestIdleTime = 8;
constexpr double kVoiceTime = 1;

// More than two voices at once are noise.
std::array<double, 2> voicesEnd{};

Random& Luck() {
  return Random::Effects();
}

}  // namespace

void BuyerEmotions::Setup(const std::string& avatarCode) {
  // Ends a bubble still playing for the previous avatar before the face is changed.
  StopAllTasks();
  code_ = avatarCode;
  faces->ShowAvatar(code_);
  leads_ = false;
  ShowRestingFace();
  bubble->SetActive(false);
  pending_ = Emotion::None;
  idleEmotionPlayed_ = false;
  getsBored = true;
  UpdateNextIdleEmotionTime();
}

void BuyerEmotions::Lead(bool leads) {
  // While a bubble is up the face belongs to its emotion. The new resting face then appears when
  // the mood ends.
  if (std::exchange(leads_, leads) != leads && !bubble->IsActiveSelf()) ShowRestingFace();
}

void BuyerEmotions::ShowRestingFace() {
  faces->ShowMood(leads_ ? "smirk" : "");
}

void BuyerEmotions::UpdateEmotion(Emotion emotion, float delay) {
  // The draw runs from 1 to 99, so a chance of 100 always passes, and one of 50 passes for 1 to
  // 50. A failed roll leaves an emotion that is already pending in place, while a successful one
  // replaces it whatever its priority.
  if (kLooks.at(emotion).chance < Luck().Int(1, 100)) return;
  pending_ = emotion;
  showTime_ = Clock::Seconds() + delay;
  UpdateNextIdleEmotionTime();
}

void BuyerEmotions::UpdateNextIdleEmotionTime() {
  // The first wait is 4 seconds, later ones are 4 to 7, as the upper bound is excluded. All are
  // stretched by the pace.
  int wait = idleEmotionPlayed_ ? Luck().Int(kIdleTime, kLongestIdleTime) : kIdleTime;
  idleTime_ = Clock::Seconds() + static_cast<float>(wait) * pace;
}

void BuyerEmotions::OnUpdate() {
  if (code_.empty()) return;  // nobody is there yet
  const double now = Clock::Seconds();
  if (pending_ == Emotion::None && getsBored && !leads_ && now >= idleTime_) {
    // Set before UpdateEmotion, which plans the next idle time and draws a random wait once this
    // is true.
    idleEmotionPlayed_ = true;
    UpdateEmotion(Luck().Int(0, 2) == 1 ? Emotion::Sleepy : Emotion::Yawning);
  }
  if (bubble->IsActiveSelf()) return;
  if (pending_ != Emotion::None && now >= showTime_) {
    // The slot is emptied as the task starts, so the emotion neither starts twice nor counts as
    // its own interruption.
    StartTask(BrieflyShowEmotionIcon(std::exchange(pending_, Emotion::None)));
  } else if (moodEnds_ != 0 && now >= moodEnds_) {
    moodEnds_ = 0;
    ShowRestingFace();
  }
}

void BuyerEmotions::OnDisable() {
  // A bubble left active would keep OnUpdate from starting another emotion.
  bubble->SetActive(false);
}

bool BuyerEmotions::IsInterrupted(Emotion shown) const {
  // The delay isn't considered: a pending emotion of higher priority ends the bubble at once, and
  // then still waits for its own time.
  return pending_ != Emotion::None && kLooks.at(pending_).priority > kLooks.at(shown).priority;
}

Task BuyerEmotions::BrieflyShowEmotionIcon(Emotion emotion) {
  const std::string name = ToLower(EnumName(emotion));
  const auto& pictures = Pictures::Emojis();
  auto picture = pictures.find("emoji_" + name);
  // Without a picture the emoji stays empty, but the face and the sound still come.
  emoji->SetSprite(picture == pictures.end() ? nullptr : picture->second);
  faces->ShowMood(name);
  PlayEmojiSound(emotion);
  bubble->SetActive(true);
  // Grows until 0.1, stays until 0.8 and is gone at 0.9. Time advances by the frame divided by the
  // pace, so at a pace of 2 this takes 1.8 seconds.
  const Curve size(
      {{0, 0}, {kFade, 1, Easing::OutBack}, {kFade + kVisible, 1}, {2 * kFade + kVisible, 0, Easing::In}});
  for (float time = 0; time < size.Duration(); time += Clock::Delta() / pace) {
    if (time > kFade && IsInterrupted(emotion)) break;
    bubble->GetTransform()->SetLocalScale(Vector3::One() * size.At(time));
    co_await NextFrame();
  }
  bubble->SetActive(false);
  moodEnds_ = Clock::Seconds() + kMoodStays * pace;
}

void BuyerEmotions::PlayEmojiSound(Emotion emotion) const {
  const double now = Clock::Seconds();
  // A slot is free when its second is over. An end more than a second ahead can't come from the
  // present clock, so it is taken as left over from before the clock started again: 500 when it is
  // now 3, for instance.
  auto free =
      std::ranges::find_if(voicesEnd, [now](double end) { return end <= now || end > now + kVoiceTime; });
  if (free == voicesEnd.end()) return;
  *free = now + kVoiceTime;
  const Look& look = kLooks.at(emotion);
  const Sounds& sounds = IsFemaleVoice() ? look.female : look.male;
  PlayUISound(sounds[static_cast<size_t>(Luck().Int(0, static_cast<int>(sounds.size())))]);
}

// Of a couple now one speaks, now the other.
bool BuyerEmotions::IsFemaleVoice() const {
  std::vector<std::string> people = Split(code_, "|");
  if (people.size() < 2) return false;
  // The code is split into a leading number and the heads after it. A "2" with two heads is a
  // couple, and either head is drawn with equal chance. Otherwise the first head decides, and a
  // code without one gets the male voice.
  const bool isCouple = people[0] == "2" && people.size() > 2;
  return people[isCouple && Luck().Int(0, 2) == 1 ? 2 : 1].starts_with("Head_F");
}

}  // namespace casmora
