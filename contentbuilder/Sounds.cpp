/*
 * Turns packaged samples, spoken takes and MIDI scores into Ogg Vorbis files held in memory.
 * AddSounds reads the list of sounds and has SoundBook add a recipe for each; nothing is rendered
 * until the recipe's make runs. A clip is then mixed from its samples, or uttered as a voice, and
 * Finish trims, levels and fades it. A song is played by FluidSynth and goes through the same
 * steps in another order. Both end in Encode, which writes the file and clears the number that
 * would differ from run to run.
 */
#include "contentbuilder/Sounds.h"

#include <fluidsynth.h>
#include <fmt/format.h>
#include <ogg/ogg.h>
#include <sndfile.hh>

#include <algorithm>
#include <cmath>
#include <mutex>
#include <numeric>
#include <set>
#include <span>
#include <sstream>

#include "contentbuilder/Files.h"
#include "contentbuilder/Voices.h"
#include "engine/base/SourceFile.h"
#include "engine/base/Strings.h"

namespace content {

namespace fs = std::filesystem;

namespace {

const std::vector<std::string> code{"Sounds", "Voices"};
const fs::path sampleFolder = "/usr/share/sonic-pi/samples";
const fs::path songFolder = "/usr/share/games/openttd/baseset/openmsx";
const fs::path instruments = "/usr/share/sounds/sf2/TimGM6mb.sf2";

constexpr int rate = 44100;
constexpr float noteGap = 0.12f, clipLength = 1.2f, fanfareLength = 2.5f;
constexpr float softEnd = 0.4f, quickEnd = 0.01f;  // of a clip that is cut off, and of one that has ended

// Averages the channels into one: 0.2 on the left and 0.6 on the right give 0.4. Nothing is
// resampled, and MixIn counts frames at `rate`, so pitch 0 is true to a sample recorded at 44100.
std::vector<float> ReadSample(const fs::path& file) {
  SndfileHandle sound(file.string());
  if (sound.error()) throw std::runtime_error(file.string() + ": " + sound.strError());
  std::vector<float> frames(sound.frames() * sound.channels());
  sound.readf(frames.data(), sound.frames());
  std::vector<float> mono(sound.frames());
  for (size_t i = 0; i < frames.size(); ++i) mono[i / sound.channels()] += frames[i] / sound.channels();
  return mono;
}

// Higher is faster, as on a tape.
void MixIn(const std::vector<float>& sample, const Note& note, std::vector<float>& clip) {
  // Twelve semitones up give 2, so the sample lasts half as long; twelve down give 0.5.
  const double speed = std::pow(2, note.pitch / 12.0);
  size_t at = static_cast<size_t>(note.start * rate);
  for (double from = 0; from + 1 < static_cast<double>(sample.size()) && at < clip.size();
       from += speed, ++at) {
    // Between two frames the value is interpolated: at 2.25 it is three quarters of frame 2 and
    // one quarter of frame 3. The loop's condition makes sure that frame i + 1 exists. The result
    // is added, so notes may overlap, and what runs past the clip's end is dropped.
    const size_t i = static_cast<size_t>(from);
    const float share = static_cast<float>(from - static_cast<double>(i));
    clip[at] += sample[i] * (1 - share) + sample[i + 1] * share;
  }
}

// Brings all to the same loudness, measured where the clip is loudest, and never past full scale.
void Level(std::span<float> frames, float loudness) {
  constexpr size_t window = rate / 20;
  float loudest = 0, peak = 0;
  for (size_t start = 0; start < frames.size(); start += window) {
    float sum = 0;
    const auto part = frames.subspan(start, std::min(window, frames.size() - start));
    for (float f : part) {
      sum += f * f;
      peak = std::max(peak, std::abs(f));
    }
    loudest = std::max(loudest, std::sqrt(sum / static_cast<float>(part.size())));
  }
  if (peak == 0) throw std::runtime_error("is silent");
  // The smaller gain wins: with a loudness of 0.16, a loudest window of 0.08 and a peak of 0.6 it
  // is 1.5, not 2. Silence, or an empty clip, has thrown above, before it could divide by zero
  // here.
  const float gain = std::min(loudness / loudest, 0.9f / peak);
  for (float& f : frames) f *= gain;
}

// Counts from the back, so that the last value becomes 0: over a length of 4 the factors are 0.75,
// 0.5, 0.25 and 0. A clip shorter than the fade is faded from its start.
void FadeOut(std::span<float> frames, int channels, float seconds) {
  const size_t length = std::min(frames.size(), static_cast<size_t>(seconds * rate) * channels);
  for (size_t i = 0; i < length; ++i)
    frames[frames.size() - 1 - i] *= static_cast<float>(i) / static_cast<float>(length);
}

// libsndfile writes to anything that behaves like a file; here it is a text in memory.
struct MemoryFile {
  std::string bytes;
  sf_count_t at = 0;
};

// The encoder gives each sound a number at random. Without it, what is the same to the ear is so to the byte.
void ClearNumber(std::string& sound) {
  constexpr int number = 14, parts = 26;  // where these stand in the header of each page
  for (size_t at = 0; at < sound.size();) {
    auto* header = reinterpret_cast<unsigned char*>(&sound[at]);
    // Byte 26 tells how many sizes follow it, and their sum is the length of the body: sizes of
    // 255 and 10 make a header of 29 bytes, a body of 265 and a next page 294 bytes on.
    unsigned char *sizes = header + parts + 1, *body = sizes + header[parts];
    std::fill_n(header + number, 4, 0);
    ogg_page page{header, body - header, body, std::accumulate(sizes, body, 0L)};
    // The checksum covers the header too, so it is made anew once the number is cleared; decoders
    // would reject the page otherwise.
    ogg_page_checksum_set(&page);
    at += size_t(page.header_len + page.body_len);
  }
}

std::string Encode(std::span<const float> frames, int channels) {
  SF_VIRTUAL_IO io;
  io.get_filelen = [](void* f) { return static_cast<sf_count_t>(static_cast<MemoryFile*>(f)->bytes.size()); };
  io.tell = [](void* f) { return static_cast<MemoryFile*>(f)->at; };
  io.seek = [](sf_count_t to, int from, void* f) {
    auto* file = static_cast<MemoryFile*>(f);
    const sf_count_t end = static_cast<sf_count_t>(file->bytes.size());
    return file->at = to + (from == SEEK_CUR ? file->at : from == SEEK_END ? end : 0);
  };
  io.read = [](void* to, sf_count_t count, void* f) {
    auto* file = static_cast<MemoryFile*>(f);
    const sf_count_t read =
        static_cast<sf_count_t>(file->bytes.copy(static_cast<char*>(to), count, file->at));
    file->at += read;
    return read;
  };
  io.write = [](const void* from, sf_count_t count, void* f) {
    auto* file = static_cast<MemoryFile*>(f);
    // Grows the text only for a write past its end; after a seek back, bytes are overwritten in
    // place.
    file->bytes.resize(std::max<size_t>(file->bytes.size(), file->at + count));
    std::copy_n(static_cast<const char*>(from), count, file->bytes.begin() + file->at);
    file->at += count;
    return count;
  };

  // The handle has to be gone before ClearNumber runs, because closing it writes the last pages.
  // `file` stands outside the block to outlive it.
  MemoryFile file;
  {
    SndfileHandle sound(io, &file, SFM_WRITE, SF_FORMAT_OGG | SF_FORMAT_VORBIS, channels, rate);
    if (sound.error()) throw std::runtime_error(sound.strError());
    double quality = 0.4;
    sound.command(SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);
    constexpr sf_count_t block = 4096;  // the encoder keeps a whole call's frames on its stack
    // A stereo song may end in half a frame, as DropSilentEnd takes away single values; the
    // division leaves that half out.
    const sf_count_t count = static_cast<sf_count_t>(frames.size()) / channels;
    for (sf_count_t done = 0; done < count; done += block)
      sound.writef(frames.data() + done * channels, std::min(block, count - done));
  }
  ClearNumber(file.bytes);
  return std::move(file.bytes);
}

void DropSilentEnd(std::vector<float>& frames) {
  constexpr float silence = 0.001f;
  while (!frames.empty() && std::abs(frames.back()) < silence) frames.pop_back();
}

std::string Finish(std::vector<float> clip) {
  // The size tells how the clip ended. Unchanged, it was still sounding at its limit and needs the
  // long fade; shorter, it had died away and a hundredth of a second is enough.
  const size_t whole = clip.size();
  DropSilentEnd(clip);
  Level(clip, 0.16f);
  FadeOut(clip, 1, clip.size() == whole ? softEnd : quickEnd);
  return Encode(clip, 1);
}

std::string MakeClip(const std::vector<Note>& notes, float longest) {
  std::vector<float> clip(static_cast<size_t>(longest * rate));
  for (const Note& note : notes) MixIn(ReadSample(sampleFolder / (note.sample + ".flac")), note, clip);
  return Finish(std::move(clip));
}

std::string MakeSong(const fs::path& score) {
  // Ties each FluidSynth object to its delete function. They are released in reverse order,
  // player, synth, settings, as each is built on the one before.
  auto own = [](auto* thing, auto end) {
    return std::unique_ptr<std::remove_pointer_t<decltype(thing)>, decltype(end)>(thing, end);
  };
  fluid_set_log_function(FLUID_WARN, nullptr, nullptr);  // the instruments name controls that nobody turns
  auto settings = own(new_fluid_settings(), delete_fluid_settings);
  fluid_settings_setnum(settings.get(), "synth.sample-rate", rate);
  // Time passes with the frames rendered and not by the clock, so a song is made as fast as the
  // machine can.
  fluid_settings_setstr(settings.get(), "player.timing-source", "sample");
  fluid_settings_setint(settings.get(), "synth.lock-memory", 0);
  // The first one prepares what others take over as it is, were it only half done.
  static std::mutex one;
  std::unique_lock lock(one);
  auto synth = own(new_fluid_synth(settings.get()), delete_fluid_synth);
  lock.unlock();
  if (fluid_synth_sfload(synth.get(), instruments.c_str(), 1) == FLUID_FAILED)
    throw std::runtime_error("can't read " + instruments.string());
  auto player = own(new_fluid_player(synth.get()), delete_fluid_player);
  if (fluid_player_add(player.get(), score.c_str()) == FLUID_FAILED)
    throw std::runtime_error("can't read " + score.string());
  fluid_player_play(player.get());

  std::vector<float> frames;
  constexpr int block = 1024, channels = 2;
  // That is 86 blocks, about two seconds, counted down only once the player has stopped.
  for (int echo = 2 * rate / block; echo > 0;) {  // the last notes may fade away
    if (fluid_player_get_status(player.get()) != FLUID_PLAYER_PLAYING) --echo;
    frames.resize(frames.size() + block * channels);
    // Both channels share the buffer in turns: left goes to places 0, 2, 4, right to 1, 3, 5. The
    // address is taken anew for each block since resize may move the buffer.
    float* to = &frames[frames.size() - block * channels];
    fluid_synth_write_float(synth.get(), block, to, 0, channels, to, 1, channels);
  }
  Level(frames, 0.2f);
  DropSilentEnd(frames);  // the song begins again at once
  FadeOut(frames, channels, 1);
  return Encode(frames, channels);
}

class SoundBook {
 public:
  explicit SoundBook(Recipes& recipes) : recipes_(recipes) {}

  void AddClip(const std::string& name, std::vector<Note> notes) {
    std::set<std::string> samples;
    std::string settings;
    for (const Note& note : notes) {
      samples.insert(note.sample);
      settings += fmt::format("{} {} {};", note.sample, note.pitch, note.start);
    }
    // AddSounds passes the names from the list in lower case, so "fanfare" is found however the
    // list writes it.
    const float longest = name.find("fanfare") == std::string::npos ? clipLength : fanfareLength;
    Recipe recipe = {.name = name + ".ogg", .settings = settings, .code = code};
    for (const std::string& sample : samples) recipe.sources.push_back(sampleFolder / (sample + ".flac"));
    // Runs after this method has returned, so it holds copies of the notes and the length. The
    // file name is copied before the recipe is moved away.
    recipe.make = [=, file = recipe.name](const Made&) {
      return MadeFiles{{file, MakeClip(notes, longest)}};
    };
    recipes_.push_back(std::move(recipe));
  }

  void AddVoice(const std::string& take) {
    Recipe recipe = {.name = "audio/emoji_" + engine::ToLower(take) + ".ogg", .code = code};
    recipe.make = [=, file = recipe.name](const Made&) {
      return MadeFiles{{file, Finish(Utter(take, rate))}};
    };
    recipes_.push_back(std::move(recipe));
  }

  void AddSong(const std::string& name, const std::string& score) {
    const fs::path source = songFolder / (score + ".mid");
    Recipe recipe = {.name = "audio/" + name + ".ogg",
                     .sources = {source, instruments},
                     .code = code,
                     .standsAlone = true};
    recipe.make = [=, file = recipe.name](const Made&) { return MadeFiles{{file, MakeSong(source)}}; };
    recipes_.push_back(std::move(recipe));
  }

 private:
  Recipes& recipes_;
};

const RecipeBook sounds{AddSounds};

}  // namespace

std::vector<Note> ReadNotes(const std::string& line) {
  std::vector<Note> notes;
  std::istringstream words(line);
  bool isBare = false, together = false;  // the last sample has no pitch yet; the next one starts with it
  for (std::string word; words >> word;) {
    if (word == "&") {
      together = true;
      continue;
    }
    const bool isPitch = word[0] == '+' || word[0] == '-';
    if (isPitch && notes.empty()) throw std::runtime_error("\"" + line + "\" begins without a sample");
    // The first pitch belongs to the note that its sample has already made; later ones add notes.
    // "perc_till elec_chime +0 +5" gives perc_till at 0 seconds, then elec_chime at pitch 0 after
    // 0.12 and at pitch 5 after 0.24.
    if (isPitch && isBare) {
      notes.back().pitch = std::stoi(word);
    } else {
      // After "&" the start of the note before is taken over. In front of the first note "&"
      // changes nothing.
      const float start = notes.empty() ? 0 : notes.back().start + (together ? 0 : noteGap);
      notes.push_back({isPitch ? notes.back().sample : word, isPitch ? std::stoi(word) : 0, start});
    }
    isBare = !isPitch;
    together = false;
  }
  return notes;
}

void AddSounds(Recipes& recipes) {
  const Json list = ReadJson(engine::SourceFile("content/recipes/sounds.json"));
  SoundBook book(recipes);
  book.AddClip("resources/ui/boot/splash", ReadNotes(list.at("splash")));
  for (const auto& [name, notes] : list.at("interface").items())
    book.AddClip("audio/" + engine::ToLower(name), ReadNotes(notes));
  for (const std::string take : list.at("voices")) book.AddVoice(take);
  for (const auto& [name, notes] : list.at("minigames").items())
    book.AddClip("audio/minigame_" + engine::ToLower(name), ReadNotes(notes));
  for (const auto& [name, score] : list.at("songs").items())
    book.AddSong("song_" + engine::ToLower(name), score);
}

}  // namespace content
