#pragma once
#include <memory>
#include <string>

struct Mix_Chunk;

namespace engine {

// A sound or song from a file. Short ones are decoded at their first play, songs while they play.
class Sound {
 public:
  explicit Sound(std::string file);  // the bytes of an ogg, wav or flac file; throws when they are none
  ~Sound();

  float Seconds() const { return seconds_; }
  bool IsSong() const;
  const std::string& File() const { return file_; }

 private:
  friend class AudioOutput;
  std::string file_;
  float seconds_ = 0;
  mutable Mix_Chunk* decoded_ = nullptr;
};

using SoundPtr = std::shared_ptr<const Sound>;

}  // namespace engine
