/*
 * Keeps the bytes of a sound file and asks libsndfile how long it lasts. The constructor opens
 * them through kReading, whose callbacks move a Reader over the string, and closes them at once;
 * no samples are decoded here. The length alone tells songs from effects.
 */
#include "engine/audio/Sound.h"

#include <SDL_mixer.h>
#include <sndfile.h>

#include <algorithm>
#include <cstring>
#include <stdexcept>

namespace engine {
namespace {

constexpr float kLongestEffect = 15;  // seconds; decoded, that is 2.5 MB

struct Reader {
  const std::string& bytes;
  sf_count_t place = 0;

  sf_count_t Size() const { return static_cast<sf_count_t>(bytes.size()); }
  static Reader& Of(void* context) { return *static_cast<Reader*>(context); }
};

SF_VIRTUAL_IO kReading = {
    .get_filelen = [](void* context) { return Reader::Of(context).Size(); },
    .seek =
        [](sf_count_t offset, int from, void* context) {
          Reader& reader = Reader::Of(context);
          sf_count_t start = from == SEEK_CUR ? reader.place : from == SEEK_END ? reader.Size() : 0;
          // Kept within the file: of 100 bytes, 10 before SEEK_END is 90, 10 after it stays 100.
          return reader.place = std::clamp<sf_count_t>(start + offset, 0, reader.Size());
        },
    .read =
        [](void* target, sf_count_t count, void* context) {
          Reader& reader = Reader::Of(context);
          count = std::clamp<sf_count_t>(count, 0, reader.Size() - reader.place);
          std::memcpy(target, reader.bytes.data() + reader.place, static_cast<size_t>(count));
          reader.place += count;
          return count;
        },
    .write = [](const void*, sf_count_t, void*) -> sf_count_t { return 0; },
    .tell = [](void* context) { return Reader::Of(context).place; },
};

}  // namespace

Sound::Sound(std::string file) : file_(std::move(file)) {
  Reader reader{file_};
  SF_INFO facts{};
  SNDFILE* opened = sf_open_virtual(&kReading, SFM_READ, &facts, &reader);
  // Without a handle, libsndfile tells the error of the last failed open.
  if (!opened) throw std::runtime_error(std::string("no sound: ") + sf_strerror(nullptr));
  sf_close(opened);
  // A frame has a sample for each channel, so 66150 frames at 44100 are 1.5 seconds, mono or
  // stereo.
  seconds_ = static_cast<float>(static_cast<double>(facts.frames) / facts.samplerate);
}

Sound::~Sound() {
  if (decoded_) Mix_FreeChunk(decoded_);
}

bool Sound::IsSong() const {
  return seconds_ > kLongestEffect;
}

}  // namespace engine
