/*
 * Plays silent clips and checks by the seconds passed when they end, overlap and fade.
 */
#include <gtest/gtest.h>

#include "engine/audio/AudioSource.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Object.h"

namespace engine {
namespace {

// Silence of some seconds as a wav file.
SoundPtr Silence(int seconds) {
  constexpr uint32_t kRate = 8000;
  std::string file;
  auto add = [&file](const char* text) { file += text; };
  auto number = [&file](uint32_t value, int bytes) {
    for (int i = 0; i < bytes; ++i) file += static_cast<char>(value >> 8 * i);
  };
  const uint32_t size = kRate * static_cast<uint32_t>(seconds);
  // Eight bits in one channel make a byte per sample, so the bytes per second equal the rate; 36
  // counts the header after the size field.
  add("RIFF"), number(36 + size, 4), add("WAVEfmt "), number(16, 4), number(1, 2), number(1, 2);
  number(kRate, 4), number(kRate, 4), number(1, 2), number(8, 2), add("data"), number(size, 4);
  // Eight-bit samples in a wav file are unsigned, with silence in the middle at 0x80.
  return std::make_shared<Sound>(file + std::string(size, '\x80'));
}

class AudioTest : public testing::Test {
 protected:
  ~AudioTest() override { Destroy(object); }

  Object* object = Object::Create("Music");
  AudioSource* source = object->Add<AudioSource>();
};

TEST_F(AudioTest, EndsWithItsClipAlsoWithoutALoudspeaker) {
  source->Play();
  EXPECT_FALSE(source->IsPlaying());
  source->clip = Silence(2);
  source->Play();
  RunFrame(1.5f);
  EXPECT_TRUE(source->IsPlaying());
  // Playing again starts over: 1.5 seconds later the clip of 2 still sounds, and a further second
  // ends it.
  source->Play();
  RunFrame(1.5f);
  EXPECT_TRUE(source->IsPlaying());
  RunFrame(1);
  EXPECT_FALSE(source->IsPlaying());
  source->loop = true;
  source->Play();
  RunFrame(100);
  EXPECT_TRUE(source->IsPlaying());
  source->SetEnabled(false);
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(AudioTest, SoundsOverlap) {
  source->PlayOnce(Silence(1));
  source->PlayOnce(Silence(3));
  RunFrame(2);
  EXPECT_TRUE(source->IsPlaying());
  RunFrame(2);
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(AudioTest, FadesToTheExactVolume) {
  // The fade starts from volume 1 and passes 0.6 halfway; once over, it must leave exactly 0.2 and
  // no rounding error.
  source->StartTask(source->Fade(0.2f, 1));
  RunFrame(0.5f);
  EXPECT_FLOAT_EQ(source->volume, 0.6f);
  RunFrame(0.6f);
  EXPECT_EQ(source->volume, 0.2f);
}

TEST(Sound, RefusesOtherFiles) {
  EXPECT_THROW(Sound(""), std::runtime_error);
  EXPECT_THROW(Sound("RIFF, but a letter"), std::runtime_error);
}

}  // namespace
}  // namespace engine
