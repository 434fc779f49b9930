// What a call to the backend costs, beside one write to the same disk.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <thread>

#include "bench/Disk.h"
#include "tests/server/Program.h"

namespace server {
namespace {

using Clock = std::chrono::steady_clock;
using Milliseconds = std::chrono::duration<double, std::milli>;

// The most frequent call: the game saves the offers for a listed house, up to once a second.
void SaveOffers(const Player& player, int64_t time) {
  // Here time is a counter and not a clock. It changes the offer with each call: 1234 gives a
  // value of 60,234.
  JSONObject offer{
      {"offerValue", 60'000 + time % 1000}, {"offerStartTime", time}, {"offerEndTime", time + 120'000}};
  player.Call("offer/updateOfferAndLegacyOffers",
              {{"houseIndex", "0"}, {"offers", std::vector{offer}}, {"lastUpdateOfferTimestamp", time}});
}

void BM_CallInMemory(benchmark::State& state) {
  Home home;
  Player player = home.NewPlayer();
  player.Call("purchaser/buyHouse", SomeHouse());
  int64_t time = 0;
  for (auto _ : state) SaveOffers(player, ++time);
}
BENCHMARK(BM_CallInMemory)->Unit(benchmark::kMillisecond);

void BM_CallOnDisk(benchmark::State& state) {
  // Measured before the calls, in a folder of its own, so that the two don't compete for the disk.
  double disk = DiskWrite();
  Folder folder;
  Home home(false, folder.path);
  Player player = home.NewPlayer();
  player.Call("purchaser/buyHouse", SomeHouse());
  int64_t time = 0;
  // Begins after the login and the purchase, which therefore don't count.
  Clock::time_point start = Clock::now();
  for (auto _ : state) SaveOffers(player, ++time);
  double each = Milliseconds(Clock::now() - start).count() / static_cast<double>(state.iterations());
  state.counters["disk writes"] = each / disk;
}
BENCHMARK(BM_CallOnDisk)->Unit(benchmark::kMillisecond);

// 200 players at casmora-server, each with so many calls a second.
void BM_Players(benchmark::State& state) {
  constexpr size_t kPlayers = 200;
  constexpr std::chrono::seconds kTime(3);
  if (!Program::IsBuilt()) return state.SkipWithError("casmora-server is not part of this build");
  Folder folder;
  Program program(folder.path);
  // With 5 calls a second this is 200 ms.
  auto pause = std::chrono::nanoseconds(std::chrono::seconds(1)) / state.range(0);
  // Each thread writes only to its own list, so no lock is needed.
  std::vector<std::vector<double>> times(kPlayers);
  for (auto _ : state) {
    std::atomic<size_t> ready = 0;
    // Declared after ready, so that the threads are joined before ready goes away. By the end of
    // the round all times are complete.
    std::vector<std::jthread> players;
    for (size_t i = 0; i < kPlayers; ++i) {
      players.emplace_back([&, i] {
        Player player{Over(program.address), "dev-" + std::to_string(i)};
        player.Login();
        player.Call("purchaser/buyHouse", SomeHouse());
        ++ready;
        ready.notify_all();
        // Nobody begins before all have logged in and bought a house. The wait returns when the
        // count is no longer what was seen, so it is compared again each time.
        for (size_t seen = ready; seen < kPlayers; seen = ready) ready.wait(seen);
        // Staggers the players over one pause: at 200 ms, player 50 begins 50 ms after he is let
        // go.
        Clock::time_point next = Clock::now() + pause * static_cast<int64_t>(i) / kPlayers,
                          end = next + kTime;
        // The next call is planned from the last plan and not from the last answer, so whoever is
        // late calls again at once until he has caught up. At 200 ms this makes 15 calls in 3
        // seconds.
        for (int64_t time = 1; next < end; ++time, next += pause) {
          std::this_thread::sleep_until(next);
          // Taken after the sleep, so a late start isn't part of the time.
          Clock::time_point start = Clock::now();
          SaveOffers(player, time);
          times[i].push_back(Milliseconds(Clock::now() - start).count());
        }
      });
    }
  }
  std::vector<double> all;
  for (const auto& one : times) all.insert(all.end(), one.begin(), one.end());
  std::ranges::sort(all);
  // With 5 calls a second there are 3000 times: this is number 1500 counted from 0, and the 99%
  // figure is number 2970.
  state.counters["median ms"] = all[all.size() / 2];
  state.counters["99% ms"] = all[all.size() * 99 / 100];
  state.counters["disk writes"] = all[all.size() / 2] / DiskWrite();
}
BENCHMARK(BM_Players)
    ->ArgName("calls a second")
    ->Arg(1)
    ->Arg(5)
    ->Iterations(1)
    ->UseRealTime()
    ->Unit(benchmark::kSecond);

}  // namespace
}  // namespace server
