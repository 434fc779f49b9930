/*
 * Plays sounds through SDL_mixer: effects on numbered channels, and one song on the mixer's
 * separate music stream. Play records the sound and a fresh number at its place and hands both
 * place and number out as a Voice. SetVolume and Stop compare that number first, so an old Voice
 * can't touch a sound that has since taken its place. If the device isn't open, these calls do
 * nothing.
 */
#include "engine/audio/AudioOutput.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <string_view>

#include "engine/base/Log.h"

namespace engine {
namespace {

constexpr int kRate = 44100, kStereo = 2, kSamplesAhead = 1024;  // 23 ms

bool HasWindow() {
  const char* driver = SDL_GetCurrentVideoDriver();
  return driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
}

int MixerVolume(float volume) {
  // MIX_MAX_VOLUME is 128, so 0.5 becomes 64, and anything above 1 stays at 128.
  return static_cast<int>(std::lround(std::clamp(volume, 0.f, 1.f) * MIX_MAX_VOLUME));
}

// The stream reads the sound's own bytes without copying them, so the sound must outlive its use.
SDL_RWops* Opened(const Sound& sound) {
  return SDL_RWFromConstMem(sound.File().data(), static_cast<int>(sound.File().size()));
}

}  // namespace

AudioOutput& AudioOutput::Get() {
  static AudioOutput output;
  return output;
}

AudioOutput::AudioOutput() {
  if (!HasWindow()) return;
  open_ = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 &&
          Mix_OpenAudio(kRate, AUDIO_S16SYS, kStereo, kSamplesAhead) == 0;
  if (!open_) {
    log::Warning("no sound: {}", SDL_GetError());
    return;
  }
  Mix_AllocateChannels(kEffects);
}

AudioOutput::~AudioOutput() {
  if (!open_) return;
  Mix_HaltChannel(-1);
  // The song is freed while the mixer is still open. The sounds in places_ go after this body,
  // when nothing reads them.
  if (song_) Mix_FreeMusic(song_);
  Mix_CloseAudio();
}

AudioOutput::Voice AudioOutput::Play(const SoundPtr& sound, float volume, bool loop) {
  if (!open_) return {};
  int place = sound->IsSong() ? PlaySong(*sound, loop) : PlayEffect(*sound, loop);
  if (place < 0) {
    log::Warning("a sound can't be played: {}", Mix_GetError());
    return {};
  }
  // Replaces the former sound only after the mixer has left it. Numbers start at 1, so an unused
  // place, with 0, matches no started voice.
  places_[static_cast<size_t>(place)] = {++lastNumber_, sound};
  Voice voice{place, lastNumber_};
  SetVolume(voice, volume);
  return voice;
}

int AudioOutput::PlayEffect(const Sound& sound, bool loop) {
  // Decoded once and stored in the sound for later plays.
  if (!sound.decoded_) sound.decoded_ = Mix_LoadWAV_RW(Opened(sound), 1);
  // Channel -1 means the first free one; if all are busy, the result is -1 and Play logs it. As a
  // loop count, -1 repeats without end and 0 plays once.
  return sound.decoded_ ? Mix_PlayChannel(-1, sound.decoded_, loop ? -1 : 0) : -1;
}

int AudioOutput::PlaySong(const Sound& sound, bool loop) {
  if (song_) Mix_FreeMusic(song_);
  song_ = Mix_LoadMUS_RW(Opened(sound), 1);
  // kSong is 32, the index just after effect channels 0 to 31.
  return song_ && Mix_PlayMusic(song_, loop ? -1 : 0) == 0 ? kSong : -1;
}

void AudioOutput::SetVolume(const Voice& voice, float volume) {
  if (!IsCurrent(voice)) return;
  voice.place == kSong ? Mix_VolumeMusic(MixerVolume(volume)) : Mix_Volume(voice.place, MixerVolume(volume));
}

void AudioOutput::Stop(const Voice& voice) {
  if (!IsCurrent(voice)) return;
  voice.place == kSong ? Mix_HaltMusic() : Mix_HaltChannel(voice.place);
}

void AudioOutput::Mute(bool muted) {
  if (!open_) return;
  // Overwrites the finished mix with zeros, so positions and loops move on. The plus below turns
  // the lambda into a function pointer.
  auto silence = [](void*, Uint8* samples, int bytes) { std::fill_n(samples, bytes, Uint8{0}); };
  Mix_SetPostMix(muted ? +silence : nullptr, nullptr);
}

bool AudioOutput::IsCurrent(const Voice& voice) const {
  return open_ && voice.place >= 0 && places_[static_cast<size_t>(voice.place)].number == voice.number;
}

}  // namespace engine
