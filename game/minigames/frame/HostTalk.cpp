/*
 * Shows a host with his words on a stage and holds the awaiting task until the player taps.
 * isTalking_ is the link: Say sets it, the tap on next clears it, and Say then hides the stage.
 */
#include "minigames/frame/HostTalk.h"

#include "engine/assets/Assets.h"
#include "engine/base/Enum.h"
#include "hub/AudioManager.h"
#include "ui/AnimationUtils.h"
#include "ui/Rows.h"

namespace casmora {

DESCRIBE(HostTalk) {
  Field("stage", &HostTalk::stage);
  Field("portrait", &HostTalk::portrait);
  Field("speech", &HostTalk::speech);
  Field("next", &HostTalk::next);
}

Task HostTalk::Say(Host host, Mood mood, std::string words) {
  portrait->SetSprite(Assets::FindSprite(
      fmt::format("UI/Sprites/Tutorial/Expressions/{}/default/{}", EnumName(host), EnumName(mood))));
  speech->SetText(words);
  // Set before the first wait, so IsTalking holds during the portrait's entrance too.
  isTalking_ = true;
  SetTap(*next, {});  // a second tap on the last words doesn't skip these
  stage->SetActive(true);
  AudioManager::Play(AudioManager::UISoundType::DIALOGUE_POPUP);
  co_await AnimationUtils::LerpScale(portrait->GetTransform(), 0.8f, 1, 0.2f);
  // The tap works after the 0.2 seconds of the entrance, not before.
  SetTap(*next, [this] { isTalking_ = false; });
  co_await Until([this] { return !isTalking_; });
  stage->SetActive(false);
  AudioManager::Play(AudioManager::UISoundType::DIALOGUE_NEXT);
}

}  // namespace casmora
