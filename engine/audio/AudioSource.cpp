/*
 * Plays a clip and overlapping single sounds for a scene object. Each start adds an entry to
 * playing_ with its voice and its end time by the unscaled clock. OnUpdate drops the ended entries
 * and passes the current loudness to the others, while IsPlaying relies on the times alone and so
 * works without a sound device too.
 */
#include "engine/audio/AudioSource.h"

#include <algorithm>
#include <limits>

#include "engine/assets/Assets.h"
#include "engine/base/Clock.h"

namespace engine {

DESCRIBE(AudioSource) {
  Field("clip", &AudioSource::clip);
  Field("volume", &AudioSource::volume);
  Field("mute", &AudioSource::mute);
  Field("loop", &AudioSource::loop);
  Field("playOnEnable", &AudioSource::playOnEnable);
  Action("Play", &AudioSource::Play);
  Action("Stop", &AudioSource::Stop);
}

void AudioSource::Play() {
  if (!clip || !IsActiveAndEnabled()) return;
  // Only the earlier clip is stopped; sounds from PlayOnce play on.
  std::erase_if(playing_, [](const Playing& sound) {
    if (sound.isClip) AudioOutput::Get().Stop(sound.voice);
    return sound.isClip;
  });
  Start(clip, 1, true);
}

void AudioSource::PlayOnce(const SoundPtr& sound, float loudness) {
  if (sound && IsActiveAndEnabled()) Start(sound, loudness, false);
}

void AudioSource::Start(const SoundPtr& sound, float loudness, bool isClip) {
  bool forEver = isClip && loop;
  // An endless clip never reaches its end time, so only Stop or another Play removes it. PlayOnce
  // ignores loop.
  double end =
      forEver ? std::numeric_limits<double>::infinity() : Clock::UnscaledSeconds() + sound->Seconds();
  playing_.push_back({AudioOutput::Get().Play(sound, Loudness(loudness), forEver), loudness, end, isClip});
}

void AudioSource::Stop() {
  for (const Playing& sound : playing_) AudioOutput::Get().Stop(sound.voice);
  playing_.clear();
}

bool AudioSource::IsPlaying() const {
  // Compares times because ended entries stay in the list until the next OnUpdate.
  return std::ranges::any_of(playing_,
                             [](const Playing& sound) { return sound.end > Clock::UnscaledSeconds(); });
}

Task AudioSource::Fade(float toVolume, float seconds) {
  float from = volume;
  // With zero seconds the loop is skipped, and so is the division. From 1 to 0 in 2 seconds, the
  // volume is 0.75 after half a second.
  for (float time = 0; time < seconds; time += Clock::UnscaledDelta()) {
    volume = Lerp(from, toVolume, time / seconds);
    co_await NextFrame();
  }
  // The loop ends before the ratio reaches 1, so the target is set here exactly.
  volume = toVolume;
}

void AudioSource::OnEnable() {
  if (playOnEnable) Play();
}

void AudioSource::OnUpdate() {
  std::erase_if(playing_, [](const Playing& sound) { return sound.end <= Clock::UnscaledSeconds(); });
  for (const Playing& sound : playing_) AudioOutput::Get().SetVolume(sound.voice, Loudness(sound.loudness));
}

}  // namespace engine
