#pragma once
#include <cstdint>
#include <filesystem>
#include <functional>
#include <optional>
#include <string>

#include "engine/base/Clock.h"
#include "engine/base/SourceFile.h"

namespace server {

// The keys are development values: a backend that others can reach gets its own.
struct Settings {
  std::filesystem::path data;  // folder of the accounts; empty keeps them in memory
  std::filesystem::path content = engine::SourceFile("content");
  // What the content builder made of it: texts, and the bundles that clients load below `files/`.
  std::filesystem::path packed = engine::SourceFile("build/content");
  std::string address = "local:/";  // how clients reach this backend, with "/" at the end
  bool IsAtHome() const { return address.starts_with("local:"); }  // in the game, with one player

  std::string signingKey = "0123456789ABCDEF";
  std::string initToken = "casmoraInitToken01";
  std::string debugToken = "debugToken";
  bool debug = false;  // debug operations, and logins without their token
  // Whoever says that he has paid is believed. Only the game's own process may do so: there is no shop yet
  // that could confirm it.
  bool hasTrialShop = false;
  // Where the friends' network tells whose a token is; AskWhoHas says how. At home the game is believed.
  std::string friendsNetwork;

  std::function<int64_t()> clock = engine::Clock::UtcMilliseconds;
  std::optional<uint64_t> seed;  // the same draws every time

  // Takes the keys, and that address, from `settings.json` in the data folder, then from the environment.
  void ReadKeys();
};

}  // namespace server
