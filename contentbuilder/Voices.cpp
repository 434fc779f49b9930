// A throat that hums, and a mouth in front of it whose shape makes the vowel.
#include "contentbuilder/Voices.h"

#include <array>
#include <cmath>
#include <map>
#include <numbers>
#include <stdexcept>

#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/base/Strings.h"

namespace content {
namespace {

constexpr float kPi = std::numbers::pi_v<float>;

using Vowel = std::array<float, 4>;  // where the mouth resounds, in Hz
constexpr Vowel kAh{800, 1250, 2700, 3600}, kUh{620, 1180, 2500, 3500}, kOh{480, 850, 2500, 3400},
    kEh{580, 1750, 2550, 3600}, kMm{270, 1050, 2200, 3300};

struct Syllable {
  Vowel from, to;
  float pitch, end;  // as shares of the speaker's
  float seconds, pause = 0;
  float breath = 0.1f;  // share of the air that only rushes
  float growl = 0;
};
// A row with no pause runs straight into the next, which should start near the vowel and pitch it
// ended on: in "SIGH" the two meet at kAh and 1.2.
const std::map<std::string, std::vector<Syllable>, std::less<>> kUtterances{
    {"LAUGH",
     {{kAh, kAh, 1.5f, 1.35f, 0.13f, 0.055f, 0.3f},
      {kAh, kAh, 1.45f, 1.25f, 0.12f, 0.055f, 0.3f},
      {kAh, kUh, 1.3f, 1.1f, 0.12f, 0.06f, 0.3f},
      {kUh, kUh, 1.15f, 0.95f, 0.16f, 0, 0.35f}}},
    {"SIGH", {{kEh, kAh, 1, 1.2f, 0.16f, 0, 0.5f}, {kAh, kUh, 1.2f, 0.7f, 0.75f, 0, 0.5f}}},
    {"ANGRY",
     {{kOh, kUh, 0.85f, 0.95f, 0.2f, 0.03f, 0.15f, 0.7f}, {kUh, kAh, 1.05f, 0.75f, 0.4f, 0, 0.2f, 0.8f}}},
    {"THINKING", {{kMm, kMm, 0.95f, 0.85f, 0.25f, 0, 0.04f}, {kMm, kMm, 0.9f, 1.2f, 0.5f, 0, 0.04f}}},
    {"SCREAM", {{kAh, kAh, 1.5f, 2.2f, 0.18f, 0, 0.15f}, {kAh, kEh, 2.2f, 1.7f, 0.5f, 0, 0.18f}}}};

// A filter that rings at one pitch and remembers its last two outputs. Tune leaves those alone, so
// the mouth can change shape in the middle of a sound without the ringing starting over.
class Resonance {
 public:
  void Tune(float hertz, float width, int rate) {
    // The narrower the width, the closer this gets to 1 and the longer the ringing; a width above
    // 0 keeps it below 1, so the ringing dies away.
    float closeness = std::exp(-kPi * width / static_cast<float>(rate));
    second_ = -closeness * closeness;
    first_ = 2 * closeness * std::cos(2 * kPi * hertz / static_cast<float>(rate));
  }
  float Pass(float in) {
    // The first factor makes the gain 1 for a steady input, whatever the tuning.
    float out = (1 - first_ - second_) * in + first_ * last_ + second_ * beforeLast_;
    beforeLast_ = std::exchange(last_, out);
    return out;
  }

 private:
  float first_ = 0, second_ = 0, last_ = 0, beforeLast_ = 0;
};

class Speaker {
 public:
  Speaker(float pitch, float smallness, int rate, uint64_t seed)
      : pitch_(pitch), smallness_(smallness), rate_(rate), luck_(seed) {}

  // Softly from and into silence; syllables without a pause flow into each other.
  void Say(const Syllable& syllable, bool begins, bool ends, std::vector<float>& clip) {
    const auto length = static_cast<int>(syllable.seconds * static_cast<float>(rate_));
    for (int i = 0; i < length; ++i) {
      const float share = static_cast<float>(i) / static_cast<float>(length);
      constexpr int kStep = 64;
      // Also runs at i = 0, so the mouth has its shape before the first sample passes. At 48000
      // samples a second, 64 of them are about 1.3 ms.
      if (i % kStep == 0) Shape(syllable, share);
      // Rises over the first ninth and falls over the last two fifths. It acts on the air and not
      // on the result, so the mouth still rings on.
      const float loudness =
          (begins ? std::min(1.0f, share * 9) : 1) * (ends ? std::min(1.0f, (1 - share) * 2.5f) : 1);
      clip.push_back(Resound(Air(syllable, share) * loudness));
    }
    // A pause sends silence through the mouth instead of adding plain zeros, which lets the
    // resonances fade out.
    for (auto i = static_cast<int>(syllable.pause * static_cast<float>(rate_)); i > 0; --i)
      clip.push_back(Resound(0));
  }

 private:
  void Shape(const Syllable& syllable, float share) {
    for (size_t i = 0; i < mouth_.size(); ++i) {
      float hertz = std::lerp(syllable.from[i], syllable.to[i], share) * smallness_;
      mouth_[i].Tune(hertz, 60 + hertz * 0.05f, rate_);
    }
  }
  float Resound(float air) {
    constexpr float kDullness = 0.7f;  // of a mouth, which the open air takes away
    for (Resonance& one : mouth_) air = one.Pass(air);
    // A steady 1 comes out as 0.3, so quick changes, the high tones, stand out against the low
    // ones.
    return air - kDullness * std::exchange(lastAir_, air);
  }
  // Puffs from the vocal folds, never quite alike, and a hiss between them.
  float Air(const Syllable& syllable, float share) {
    constexpr float kOpening = 0.4f, kClosing = 0.16f, kWobble = 5.5f, kRattle = 31;
    time_ += 1 / static_cast<float>(rate_);
    float hertz = pitch_ * std::lerp(syllable.pitch, syllable.end, share);
    hertz *= 1 + 0.012f * std::sin(2 * kPi * kWobble * time_) + unevenness_;
    phase_ += hertz / static_cast<float>(rate_);
    if (phase_ >= 1) {
      phase_ -= 1;
      // Drawn once per cycle, so the pitch does not jump within a puff. A growl of 0.8 widens the
      // range 4.2 times, to about 5 percent either way.
      unevenness_ = luck_.Float(-0.012f, 0.012f) * (1 + 4 * syllable.growl);
    }
    float puff = 0;
    if (phase_ < kOpening) {
      puff = (1 - std::cos(kPi * phase_ / kOpening)) / 2;
    } else if (phase_ < kOpening + kClosing) {
      puff = std::cos(kPi / 2 * (phase_ - kOpening) / kClosing);
    }
    puff *= 1 - syllable.growl * (1 + std::sin(2 * kPi * kRattle * time_)) / 2.5f;
    // The change is reckoned per cycle, not per sample, so neither a higher pitch nor another rate
    // alters its size.
    const float change = (puff - std::exchange(lastPuff_, puff)) * static_cast<float>(rate_) / hertz / 8;
    return change * (1 - syllable.breath) + luck_.Float(-1, 1) * syllable.breath * (0.3f + 0.7f * puff);
  }

  const float pitch_, smallness_;
  const int rate_;
  engine::Random luck_;
  std::array<Resonance, 4> mouth_;
  float time_ = 0, phase_ = 0, lastPuff_ = 0, lastAir_ = 0, unevenness_ = 0;
};

}  // namespace

std::vector<float> Utter(std::string_view take, int rate) {
  const std::vector<std::string> words = engine::Split(std::string(take), "_");
  auto found = words.size() == 4 ? kUtterances.find(words[2]) : kUtterances.end();
  if (found == kUtterances.end()) throw std::runtime_error("nobody can utter " + std::string(take));
  const bool woman = words[0] == "FEMALE";
  const int voice = engine::ParseNumber<int>(words[1]).value_or(1),
            number = engine::ParseNumber<int>(words[3]).value_or(1);
  // For "FEMALE_2_SIGH_05" this is 3 * 1 + 1 = 4, so the pitch is 215 * 2^(4/12), about 271 Hz,
  // and the smallness 1.2. Takes 1 and 5 of a voice share pitch and length; only the seed tells
  // them apart.
  const float semitones = static_cast<float>(3 * (voice - 1) + number % 4);
  Speaker speaker((woman ? 215.0f : 118.0f) * std::exp2(semitones / 12),
                  (woman ? 1.17f : 1) + 0.03f * static_cast<float>(voice - 1), rate,
                  static_cast<uint64_t>(number));
  std::vector<float> clip;
  bool begins = true;
  for (size_t i = 0; i < found->second.size(); ++i) {
    Syllable syllable = found->second[i];
    syllable.seconds *= 0.92f + 0.05f * static_cast<float>(number % 4);
    const bool ends = syllable.pause > 0 || i + 1 == found->second.size();
    speaker.Say(syllable, begins, ends, clip);
    // The next syllable rises from silence only if this one fell to it.
    begins = ends;
  }
  return clip;
}

}  // namespace content
