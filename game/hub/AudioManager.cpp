/*
 * Plays one song at a time and short sounds over it, muted by two settings kept in the local
 * preferences. LoadAudio sorts the clips into two lists whose places are the enumerators' values,
 * and a request looks its clip up there. Until LoadAudio has run both lists are empty, so a sound
 * or song asked for earlier is dropped, not put off. Songs go through one fading task on the music
 * source, while short sounds go to the first idle source. The first manager created serves all
 * scenes.
 */
#include "hub/AudioManager.h"

#include <algorithm>

#include "core/GameUtility.h"
#include "core/LocalPrefsUtil.h"
#include "engine/scene/SceneLoader.h"

namespace casmora {
namespace {

// Used once to fade out and once to fade in, so going from one song to another takes about a
// second.
constexpr float kFadeSeconds = 0.5f;

Ref<AudioManager> instance;

// Clips are named as the enumerators are. A missing one stays silent.
template <typename Name>
std::vector<SoundPtr> InOrder(const char* prefix,
                              const std::vector<std::pair<std::string, SoundPtr>>& clips) {
  // Counts up from 0 until a value has no name, so the enumerators must follow one another without
  // a gap. A missing clip still takes its place as null, or all later sounds would move down by
  // one. FOR_SALE, for example, has the value 2 and looks for "song_for_sale".
  std::vector<SoundPtr> sounds;
  for (int i = 0; !EnumName(static_cast<Name>(i)).empty(); ++i) {
    std::string name = prefix + ToLower(EnumName(static_cast<Name>(i)));
    auto found = std::ranges::find(clips, name, &std::pair<std::string, SoundPtr>::first);
    if (found == clips.end()) log::Warning("There is no sound {}", name);
    sounds.push_back(found == clips.end() ? nullptr : found->second);
  }
  return sounds;
}

}  // namespace

struct AudioManager::Running {
  std::vector<SoundPtr> backgroundMusic, uiSounds;
  SoundPtr song;  // that plays, or will when the one before has faded
  // The level a new song rises to. OnCreate takes it from the source before a fade can have
  // changed the volume there.
  float originalMusicVolume = 0.5f;
  // The fade under way. ChangeTo stops it before starting the next, or two tasks would pull at the
  // same volume.
  TaskHandle change;
};

AudioManager::AudioManager() : running_(std::make_unique<Running>()) {}
AudioManager::~AudioManager() = default;

DESCRIBE(AudioManagerBase) {}

DESCRIBE(AudioManager) {}

DESCRIBE(AudioComponent) {
  Action("PlaySound_Select", &AudioComponent::PlaySound_Select);
  Action("PlaySound_Click", &AudioComponent::PlaySound_Click);
  Action("PlaySound_Click_Locked", &AudioComponent::PlaySound_Click_Locked);
  Action("PlaySound_Toggle", &AudioComponent::PlaySound_Toggle);
  Action("PlaySound_Close", &AudioComponent::PlaySound_Close);
}

void AudioManagerBase::SetMusicEnabled(bool enabled) {
  LocalPrefsUtil::SetBool(LocalPrefsType::SETTINGS_MUSIC, enabled);
}
void AudioManagerBase::SetSFXEnabled(bool enabled) {
  LocalPrefsUtil::SetBool(LocalPrefsType::SETTINGS_SFX, enabled);
}
bool AudioManagerBase::IsMusicEnabled() {
  return LocalPrefsUtil::GetBool(LocalPrefsType::SETTINGS_MUSIC, true);
}
bool AudioManagerBase::IsSFXEnabled() {
  return LocalPrefsUtil::GetBool(LocalPrefsType::SETTINGS_SFX, true);
}

void AudioManagerBase::OnCreate() {
  // A child that is absent gives null, which is why the methods below test music and loopSFX
  // before use.
  auto source = [this](const char* name) { return Child(name) ? Child(name)->Get<AudioSource>() : nullptr; };
  music = source("Music");
  loopSFX = source("loopSFX");
  if (Object* sounds = Child("SFX")) {
    for (AudioSource* one : sounds->GetAll<AudioSource>()) sfx.push_back(one);
  }
}

void AudioManagerBase::OnStart() {
  if (music) music->mute = !IsMusicEnabled();
  if (loopSFX) loopSFX->mute = !IsSFXEnabled();
  for (const auto& source : sfx) source->mute = !IsSFXEnabled();
}

void AudioManagerBase::ToggleMusic() {
  if (!music) return;
  // The source is flipped first and the setting then saved from it, so both agree afterwards.
  music->mute = !music->mute;
  SetMusicEnabled(!music->mute);
}

void AudioManagerBase::ToggleSFX() {
  // loopSFX stands for all effects here: its new state is copied to the others and saved. Without
  // it nothing is toggled, and SFXMuted answers true.
  if (!loopSFX) return;
  loopSFX->mute = !loopSFX->mute;
  for (const auto& source : sfx) source->mute = loopSFX->mute;
  SetSFXEnabled(!loopSFX->mute);
}

bool AudioManagerBase::MusicMuted() const {
  return !music || music->mute;
}
bool AudioManagerBase::SFXMuted() const {
  return !loopSFX || loopSFX->mute;
}

void AudioManagerBase::PauseSounds(bool pause) {
  // Ending the pause reads the setting again, so what the player has switched off stays silent.
  if (music) music->mute = pause || !IsMusicEnabled();
  if (loopSFX) loopSFX->mute = pause || !IsSFXEnabled();
}

// A button and what it does may both ask for the same click, which would be twice as loud.
void AudioManagerBase::PlayAudioClip(const SoundPtr& clip) {
  // The exchange notes this frame and hands back the one noted before. Asked twice in frame 100, a
  // clip passes the first time and is turned away the second, as 100 is already noted. The frame
  // is noted even if no source turns out to be idle.
  if (!clip || std::exchange(lastAsked_[clip.get()], Clock::Frame()) == Clock::Frame()) return;
  auto idle = std::ranges::find_if(sfx, [](const Ref<AudioSource>& source) { return !source->IsPlaying(); });
  if (idle != sfx.end()) (*idle)->PlayOnce(clip);
}

AudioManager* AudioManager::S() {
  return instance.Get();
}

void PlayUISound(UISoundType sound) {
  if (instance) instance->PlayUISound(sound);
}

void AudioManager::OnCreate() {
  // Leaving before the base's OnCreate keeps a second manager from replacing the instance or
  // adding another scene handler.
  if (instance) return Destroy(Owner());  // that of the first lessons plays on
  AudioManagerBase::OnCreate();
  instance = this;
  World::KeepAcrossScenes(Owner());
  if (music) running_->originalMusicVolume = music->volume;
  SceneLoader::loaded.Add(
      [this](const std::string& scene) {
        // Enabling is separate from mute, so the player's setting survives a mini-game.
        if (loopSFX) loopSFX->SetEnabled(!GameUtility::IsMiniGameScene(scene));
      },
      this);
}

void AudioManager::LoadAudio(const std::vector<std::pair<std::string, SoundPtr>>& clips) {
  running_->backgroundMusic = InOrder<SongType>("song_", clips);
  running_->uiSounds = InOrder<UISoundType>("", clips);
}

void AudioManager::PlayUISound(UISoundType sound) {
  size_t place = static_cast<size_t>(sound);
  // A clip that was missing is null in the list; it passes this test and is dropped by
  // PlayAudioClip.
  if (place < running_->uiSounds.size()) PlayAudioClip(running_->uiSounds[place]);
}

void AudioManager::PlaySong(SongType song) {
  size_t place = static_cast<size_t>(song);
  if (place < running_->backgroundMusic.size()) ChangeTo(running_->backgroundMusic[place]);
}

void AudioManager::StopSong() {
  ChangeTo(nullptr);
}

void AudioManager::ChangeTo(SoundPtr song) {
  // Compares with the song last asked for, not with the clip in the source, so asking again during
  // a fade does not start it anew.
  if (!music || running_->song == song) return;
  running_->song = song;
  StopTask(running_->change);
  running_->change = StartTask(ChangeSong(song));
}

Task AudioManager::ChangeSong(SoundPtr next) {
  // If song A is asked for again while it fades out for B, the clip is still A: this block is
  // skipped and A just rises to full volume. With no clip yet there is nothing to fade out, and a
  // null song leaves the source empty.
  if (music->clip != next) {
    if (music->clip) co_await music->Fade(0, kFadeSeconds);
    music->Stop();
    music->clip = next;
    music->volume = 0;
    music->Play();
  }
  co_await music->Fade(running_->originalMusicVolume, kFadeSeconds);
}

}  // namespace casmora
