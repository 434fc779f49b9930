/*
 * Draws the clock of a level as a bar, a number and a ticking hourglass. Show is meant for each
 * frame: it moves shown_ towards the real time and derives the rest from it, while ShowBonus
 * announces won seconds.
 */
#include "minigames/frame/LevelClockUIScript.h"

#include "core/GameText.h"
#include "engine/assets/Assets.h"
#include "minigames/frame/MiniGameAudioManager.h"

namespace casmora {

DESCRIBE(LevelClockUIScript) {
  Field("under", &LevelClockUIScript::under);
  Field("fill", &LevelClockUIScript::fill);
  Field("seconds", &LevelClockUIScript::seconds);
  Field("bonus", &LevelClockUIScript::bonus);
  Field("hourglass", &LevelClockUIScript::hourglass);
}

namespace {

constexpr std::array kLayers = {"teal", "gold", "coral"};
constexpr float kFillsPerSecond = 30, kShortest = 0.06f;  // so that its ends stay round
constexpr int kHurry = 10;

SpritePtr Look(const char* color) {
  return Assets::FindSprite(std::string("UI/Sprites/UI/pill_") + color);
}

std::string SecondsWords(int seconds) {
  return std::to_string(seconds) + GameText("seconds");
}

}  // namespace

void LevelClockUIScript::Show(float remaining, float full) {
  // Gains fill up at 30 seconds per second, so 60 take two seconds; losses show at once.
  shown_ = std::min(remaining, shown_ + kFillsPerSecond * Clock::Delta());
  // 83 of 60 seconds give layer 1 and a share of 23 / 60: a gold bar of 38 percent over a full
  // teal one. From the third layer on the share stays capped at 1.
  const size_t layer = std::min(static_cast<size_t>(shown_ / full), kLayers.size() - 1);
  const float share = std::min(1.0f, shown_ / full - static_cast<float>(layer));
  under->SetActive(layer > 0);
  if (layer > 0) under->SetSprite(Look(kLayers[layer - 1]));
  fill->SetSprite(Look(layer == 0 && shown_ < kHurry ? kLayers.back() : kLayers[layer]));
  RectTransform::Of(*fill)->SetAnchors({0, 0}, {std::max(share, kShortest), 1});
  const int second = static_cast<int>(std::ceil(shown_));
  // The rest runs once for each new number, or the hourglass would shake and tick in every frame.
  // Starting at -1, second_ lets the first call through.
  if (std::exchange(second_, second) == second) return;
  seconds->SetText(SecondsWords(second));
  const bool isFilling = shown_ < remaining;
  // Ticks from 10 down to 1, but not while the bar still fills up past these numbers.
  if (isFilling || second > kHurry || remaining <= 0) return;
  hourglass->Play("Shake");
  MiniGameAudioManager::Play(MiniGameAudioManager::UISoundType::TIMER_DOWN);
}

void LevelClockUIScript::ShowBonus(int won) {
  bonus->SetText("+" + SecondsWords(won));
  bonus->SetActive(false);
  // Off and on, so that a bonus still in sight is activated anew.
  bonus->SetActive(true);
}

}  // namespace casmora
