#include "minigames/frame/LevelClockUIScript.h"

#include "core/GameText.h"
#include "minigames/frame/MiniGameAudioManager.h"

namespace casmora {

DESCRIBE(LevelClockUIScript) {
  Field("under", &LevelClockUIScript::under);
  Field("fill", &LevelClockUIScript::fill);
  Field("fuse", &LevelClockUIScript::fuse);
  Field("seconds", &LevelClockUIScript::seconds);
  Field("bonus", &LevelClockUIScript::bonus);
  Field("hourglass", &LevelClockUIScript::hourglass);
}

namespace {

constexpr std::array<Color, 3> kLayers = {Color{0.17f, 0.65f, 0.60f, 1}, Color{0.96f, 0.72f, 0.24f, 1},
                                          Color{0.95f, 0.42f, 0.36f, 1}};
constexpr float kFillsPerSecond = 30;
constexpr int kHurry = 10;

std::string SecondsWords(int seconds) {
  return std::to_string(seconds) + GameText("seconds");
}

}  // namespace

void LevelClockUIScript::Show(float remaining, float full) {
  shown_ = std::min(remaining, shown_ + kFillsPerSecond * Clock::Delta());
  const size_t layer = std::min(static_cast<size_t>(shown_ / full), kLayers.size() - 1);
  const float share = std::min(1.0f, shown_ / full - static_cast<float>(layer));
  under->SetActive(layer > 0);
  if (layer > 0) under->SetColor(kLayers[layer - 1]);
  fill->SetColor(layer == 0 && shown_ < kHurry ? kLayers.back() : kLayers[layer]);
  fill->SetFillAmount(share);
  fuse->SetAnchoredPosition({RectTransform::Of(*fill)->Width() * (share - 0.5f), 0});
  const int second = static_cast<int>(std::ceil(shown_));
  if (std::exchange(second_, second) == second) return;
  seconds->SetText(SecondsWords(second));
  if (second > kHurry || remaining <= 0) return;
  hourglass->Play("Shake");
  MiniGameAudioManager::Play(MiniGameAudioManager::UISoundType::TIMER_DOWN);
}

void LevelClockUIScript::ShowBonus(int won) {
  bonus->SetText("+" + SecondsWords(won));
  bonus->SetActive(false);
  bonus->SetActive(true);
}

}  // namespace casmora
