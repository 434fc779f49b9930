/*
 * Loads one sound for each UISoundType and plays it through the one instance.
 */
#include "minigames/frame/MiniGameAudioManager.h"

#include "engine/base/Enum.h"
#include "engine/base/Strings.h"

namespace casmora {

DESCRIBE(MiniGameAudioManager) {}

namespace {

Ref<MiniGameAudioManager> instance;

}  // namespace

void MiniGameAudioManager::OnCreate() {
  AudioManagerBase::OnCreate();
  instance = this;
  // An empty name ends the enum. The order makes a value the index of its sound, and CARD_HOVER
  // loads minigame_card_hover, so renaming a value changes the sound it looks for.
  for (int i = 0; !EnumName(static_cast<UISoundType>(i)).empty(); ++i) {
    UISounds.push_back(Assets::FindSound("minigame_" + ToLower(EnumName(static_cast<UISoundType>(i)))));
  }
}

void MiniGameAudioManager::Play(UISoundType sound) {
  // Silent until a manager has been created.
  if (instance) instance->PlayAudioClip(instance->UISounds.at(static_cast<size_t>(sound)));
}

}  // namespace casmora
