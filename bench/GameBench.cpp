// How long a frame takes, and how soon the game is on. Everything is measured against an empty frame. As in a
// window without a graphics card, a frame is still drawn while the next one is worked out.
#include <benchmark/benchmark.h>
#include <chrono>
#include <ctime>
#include <filesystem>

#include "backend/LocalBackend.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GetProfileCurrency.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/Template.h"
#include "engine/assets/Archive.h"
#include "engine/assets/Assets.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Frame.h"
#include "engine/scene/SceneLoader.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Button.h"
#include "house/GameManagerScript.h"
#include "house/HouseScene.h"
#include "house/camera/HouseFlights.h"
#include "houseui/HouseViewControls.h"
#include "hub/Place.h"
#include "hub/SceneChange.h"
#include "hub/TitleTables.h"
#include "showcase/HousePhotos.h"
#include "showcase/VotingManager.h"
#include "showcase/ui/VotingUIScript.h"
#include "squads/GuildManager.h"
#include "squadui/GuildChatUIScript.h"
#include "squadui/GuildLeaderboardUIScript.h"
#include "squadui/GuildMenuUIScript.h"
#include "tools/ModelHouse.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/Trips.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {
namespace {

using Time = std::chrono::steady_clock;

constexpr float kFrame = 1.0f / 60;
constexpr int kObjects = 5000;
constexpr int kWidth = 1920, kHeight = 1080;

// A game of its own for each figure.
class Game {
 public:
  explicit Game(bool isDrawn = false) {
    log::SetLevel(LogLevel::Error);
    GetProfileCurrency::silenceTutorials = true;  // no host talks over what is measured
    folder_ = std::filesystem::temp_directory_path() / fmt::format("casmora-bench-{}", getpid());
    Files::SetDataFolder(folder_);
    Preferences::Reload();
    if (isDrawn)
      Graphics::Open(Graphics::Mode::Offscreen, {.width = kWidth, .height = kHeight, .hurried = true});
    Assets::SetResources(std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources"));
    backend_ = std::make_unique<LocalBackend>("", 1);
  }
  ~Game() {
    World::Clear();
    Preferences::Save();  // not at the end of the program, without the folder
    backend_.reset();
    Graphics::Close();
    std::filesystem::remove_all(folder_);
  }

  void Frames(int count) {
    for (int i = 0; i < count; ++i) RunFrame(kFrame, Graphics::IsOpen());
  }
  // Draws the end only, which is much quicker.
  void Wait(float seconds) {
    for (float passed = 0; passed < seconds; passed += kFrame) RunFrame(kFrame, false);
    Frames(2);
  }

  // As somebody who has played before: new players begin in their first house.
  void PlayIntoCity() {
    LocalPrefsUtil::SetString(LocalPrefsType::PLAYER_ID, "test");
    SceneLoader::Load(Loading::startingScene);
    while (SceneLoader::ActiveScene() != "Neighborhood") Frames(1);
  }

  void ReturnToCity() {
    PlayIntoCity();
    Wait(4);
    if (Object* question = World::FindObject("PrivacyPolicy")) question->SetActive(false);
    Wait(2);  // the town behind it is sharp again
  }

  void TravelTo(int city, bool isWinter) {
    The<TitleTables>().titleData["Season"] = isWinter ? "winter" : "none";
    Hud::GotoNeighborhood(city, true);
    Wait(9);
  }

  void EnterFurnishedHouse() {
    NeighborhoodManagerScript::S()->GotoDebug("House05");
    FurnishHouse(*Place::VisitedHouse(), 1);
    // As the player sees it: a slow frame doesn't hold up the clock.
    for (float passed = kFrame; !HouseScene::S() || !SceneScreen::S() || !SceneScreen::S()->IsReady();) {
      const Time::time_point start = Time::now();
      RunFrame(passed, true);
      passed = std::chrono::duration<float>(Time::now() - start).count();
    }
  }

 private:
  std::filesystem::path folder_;
  std::unique_ptr<LocalBackend> backend_;
};

double MillisecondsSince(Time::time_point start) {
  return std::chrono::duration<double, std::milli>(Time::now() - start).count();
}

double EmptyFrame(bool isDrawn) {
  constexpr int kFrames = 100;
  Game game(isDrawn);
  game.Frames(kFrames);
  Time::time_point start = Time::now();
  game.Frames(kFrames);
  return MillisecondsSince(start) / kFrames;
}

// Of all threads, those of software drawing too: it hardly depends on who else uses the machine.
double ProcessorMilliseconds() {
  return static_cast<double>(std::clock()) * 1000 / CLOCKS_PER_SEC;
}

// Of this thread, which runs the game and, without a graphics card, works out all corners: no further
// processors help it.
double OwnMilliseconds() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) * 1000 + static_cast<double>(time.tv_nsec) / 1e6;
}

double Median(std::vector<double> values) {
  std::ranges::nth_element(values, values.begin() + std::ssize(values) / 2);
  return values[values.size() / 2];
}

template <typename Run>
void Measure(benchmark::State& state, double emptyFrame, Run run) {
  const Time::time_point start = Time::now();
  const double processor = ProcessorMilliseconds(), own = OwnMilliseconds();
  for (auto _ : state) run();
  const auto runs = static_cast<double>(state.iterations());
  state.counters["processor"] = (ProcessorMilliseconds() - processor) / runs;
  state.counters["own thread"] = (OwnMilliseconds() - own) / runs;
  state.counters["empty frames"] = MillisecondsSince(start) / runs / emptyFrame;
}

class Turning : public Component {
  void OnUpdate() override { GetTransform()->Rotate(Vector3::Up(), 1); }
};

void FrameWithManyObjects(benchmark::State& state) {
  double empty = EmptyFrame(false);
  Game game;
  for (int i = 0; i < kObjects; ++i) Object::Create("Thing")->Add<Turning>();
  Measure(state, empty, [&] { game.Frames(1); });
}
BENCHMARK(FrameWithManyObjects)->Unit(benchmark::kMillisecond);

void StartIntoCity(benchmark::State& state) {
  double empty = EmptyFrame(false);
  Measure(state, empty, [] { Game().PlayIntoCity(); });
}
BENCHMARK(StartIntoCity)->Unit(benchmark::kMillisecond)->Iterations(3);

void StartToFirstPicture(benchmark::State& state) {
  double empty = EmptyFrame(true);
  Measure(state, empty, [] {
    Game game(true);
    SceneLoader::Load(Loading::startingScene);
    game.Frames(2);
    Graphics::Read();  // waits until it is drawn
  });
}
BENCHMARK(StartToFirstPicture)->Unit(benchmark::kMillisecond)->Iterations(3);

// Drawn in software when there is no graphics card.
void CityFrame(benchmark::State& state) {
  double empty = EmptyFrame(true);
  Game game(true);
  game.ReturnToCity();
  bool isMoving = state.range(0) == 1;  // nothing of the last frame can be kept then
  int moved = 0;
  Measure(state, empty, [&] {
    Transform* eye = Camera::Main()->GetTransform();
    if (isMoving) eye->SetPosition(eye->Position() + Vector3{moved++ % 400 < 200 ? 0.02f : -0.02f, 0, 0});
    game.Frames(1);
  });
}
BENCHMARK(CityFrame)->ArgName("moving")->Arg(0)->Arg(1)->Iterations(300)->Unit(benchmark::kMillisecond);

// Lamplight in New Orleans, snow in New York and Oslo.
void SeasonFrame(benchmark::State& state) {
  double empty = EmptyFrame(true);
  Game game(true);
  game.ReturnToCity();
  game.TravelTo(static_cast<int>(state.range(0)), state.range(1) == 1);
  Measure(state, empty, [&] { game.Frames(1); });
}
BENCHMARK(SeasonFrame)
    ->ArgNames({"city", "winter"})
    ->Args({8, 0})
    ->Args({7, 1})
    ->Args({16, 1})
    ->Iterations(300)
    ->Unit(benchmark::kMillisecond);

// The camera comes into a room, whose walls then rise around it.
void ArriveInRoom(benchmark::State& state) {
  Game game(true);
  game.ReturnToCity();
  game.EnterFurnishedHouse();
  HouseFlights& flights = *GameManagerScript::S()->flights;
  std::vector<double> frames;
  for (auto _ : state) {
    flights.GoTo(UIState::Interior);
    game.Wait(3);
    flights.EnterRoom(1);
    for (int i = 0; i < 90; ++i) {
      const double before = ProcessorMilliseconds();
      game.Frames(1);
      frames.push_back(ProcessorMilliseconds() - before);
    }
  }
  state.counters["median"] = Median(frames);
  state.counters["slow"] = static_cast<double>(std::ranges::count_if(
                               frames, [&](double one) { return one > 2 * Median(frames); })) /
                           static_cast<double>(state.iterations());
}
BENCHMARK(ArriveInRoom)->Iterations(3)->Unit(benchmark::kMillisecond);

// A furnished house around which the camera turns: in its street, then without its roof, then from within.
// In an evening, or in snow.
void HouseFrame(benchmark::State& state) {
  double empty = EmptyFrame(true);
  Game game(true);
  game.ReturnToCity();
  if (state.range(1) > 0) game.TravelTo(static_cast<int>(state.range(1)), state.range(1) == 16);
  game.EnterFurnishedHouse();
  GameManagerScript& scene = *GameManagerScript::S();
  const auto view = static_cast<UIState>(state.range(0));
  if (TraitsOf(view).part == HousePart::Room) scene.flights->EnterRoom(1);
  scene.flights->GoTo(view);
  game.Wait(2);
  Camera::Main()->antialiased = false;
  Measure(state, empty, [&] {
    scene.houseCamera->RotateCamera(1);
    game.Frames(1);
  });
}
BENCHMARK(HouseFrame)
    ->ArgNames({"view", "city"})
    ->ArgsProduct({{static_cast<int>(UIState::Exterior), static_cast<int>(UIState::Interior),
                    static_cast<int>(UIState::Room_Inner)},
                   {0, 8, 16}})
    ->Iterations(200)
    ->Unit(benchmark::kMillisecond);

// The house of another player, built while one watches.
void BuildOtherHouse(benchmark::State& state) {
  double empty = EmptyFrame(true), longest = 0;
  Game game(true);
  game.ReturnToCity();
  game.EnterFurnishedHouse();
  GameManagerScript& scene = *GameManagerScript::S();
  game.Wait(1);  // the news come up first
  Camera::Main()->antialiased = false;
  const bool quick = false;
  Measure(state, empty, [&] {
    scene.StartTask(scene.LoadTemplateForVoting("House05", quick));
    while (scene.IsLoadingTemplateForVoting()) {
      const Time::time_point start = Time::now();
      game.Frames(1);
      longest = std::max(longest, MillisecondsSince(start));
    }
  });
  state.counters["longest frame"] = longest;
}
BENCHMARK(BuildOtherHouse)->Unit(benchmark::kMillisecond)->Iterations(3);

// While the player looks at a pair of houses, and the next ones are photographed.
void VotingFrame(benchmark::State& state) {
  double empty = EmptyFrame(true), longest = 0;
  Game game(true);
  game.ReturnToCity();
  Graphics::SetQuality({.smoothEdges = false});  // as in a window without a graphics card
  while (!The<VotingManager>().GetCurrentHousesToVote()) game.Frames(1);
  Hud::GoToVoteHouse(false);
  auto isAsked = [] {
    auto* screen = World::FindFirst<VotingUIScript>();
    return screen && screen->columns[0]->VoteButton->IsInteractable();
  };
  const Time::time_point opened = Time::now();
  while (!isAsked()) game.Frames(1);
  state.counters["first pair"] = MillisecondsSince(opened);
  double most = 0;
  Measure(state, empty, [&] {
    const Time::time_point start = Time::now();
    const double before = ProcessorMilliseconds();
    game.Frames(1);
    longest = std::max(longest, MillisecondsSince(start));
    most = std::max(most, ProcessorMilliseconds() - before);
  });
  state.counters["longest frame"] = longest;
  state.counters["most processor"] = most;

  auto* screen = World::FindFirst<VotingUIScript>();
  screen->columns[0]->VoteButton->Click();
  while (!screen->resultContinueButton->IsActiveAndEnabled()) game.Frames(1);
  const Time::time_point tapped = Time::now();
  screen->resultContinueButton->Click();
  while (!isAsked()) game.Frames(1);
  state.counters["next pair"] = MillisecondsSince(tapped);
}
BENCHMARK(VotingFrame)->Unit(benchmark::kMillisecond)->Iterations(600);

// The frame in which the player photographs his house for a showcase.
void PhotoFrame(benchmark::State& state) {
  Game game(true);
  game.ReturnToCity();
  Graphics::SetQuality({.smoothEdges = false});  // as in a window without a graphics card
  game.EnterFurnishedHouse();
  HouseFlights& flights = *GameManagerScript::S()->flights;
  const auto view = static_cast<HouseCameraType>(state.range(0));
  view == HouseCameraType::Room ? flights.EnterRoom(1) : flights.GoTo(HouseViews::StateFor(view));
  game.Wait(3);
  TexturePtr picture;
  const bool isSnap = state.range(1) == 1;  // of the player's own house, and not in the background
  auto take = [&] {
    const Time::time_point start = Time::now();
    picture = isSnap ? HousePhotos::Snap() : std::make_shared<Texture>(HousePhotos::Take());
    game.Frames(1);
    return MillisecondsSince(start);
  };
  const double before = ProcessorMilliseconds();
  state.counters["first"] = take();
  state.counters["first's processor"] = ProcessorMilliseconds() - before;
  std::vector<double> processor;
  for (auto _ : state) {
    const double start = ProcessorMilliseconds();
    take();
    processor.push_back(ProcessorMilliseconds() - start);
  }
  state.counters["processor"] = Median(processor);
  std::vector<double> idle;
  for (int i = 0; i < 30; ++i) {
    const double start = ProcessorMilliseconds();
    game.Frames(1);
    idle.push_back(ProcessorMilliseconds() - start);
  }
  state.counters["without"] = Median(idle);
}
BENCHMARK(PhotoFrame)
    ->ArgNames({"view", "own"})
    ->ArgsProduct({{0, 1, 2}, {0, 1}})
    ->Unit(benchmark::kMillisecond)
    ->Iterations(30);

void EnterHouse(benchmark::State& state) {
  Game game(true);
  game.ReturnToCity();
  Graphics::SetQuality({.smoothEdges = false});  // as in a window without a graphics card
  for (auto _ : state) {
    game.EnterFurnishedHouse();
    state.PauseTiming();
    World::FindFirst<HouseViewControls>()->Back();
    while (SceneLoader::ActiveScene() != "Neighborhood") game.Frames(1);
    game.Wait(1);
    state.ResumeTiming();
  }
}
BENCHMARK(EnterHouse)->Unit(benchmark::kMillisecond)->Iterations(3);

void MenuFrame(benchmark::State& state) {
  double empty = EmptyFrame(true);
  Game game(true);
  game.ReturnToCity();
  World::FindObject("Options")->Get<Button>()->Click();
  game.Wait(1);
  Measure(state, empty, [&] { game.Frames(1); });
}
BENCHMARK(MenuFrame)->Unit(benchmark::kMillisecond);

// A full squad whose members like to talk.
void JoinBigSquad() {
  constexpr int kMembers = 40, kMessages = 1000;
  GuildManager& squads = The<GuildManager>();
  GuildData own;
  own.guildId = "g";
  own.guildName = "Elm Street";
  for (int i = 0; i < kMembers; ++i) {
    GuildMemberData member;
    member.playerCode = std::to_string(i);
    member.username = fmt::format("Member {}", i);
    own.members.emplace(member.playerCode, member);
  }
  squads.SetupGuildData(own);
  for (int i = 0; i < kMessages; ++i) {
    GuildChatMessage message;
    message.type = GuildChatMessage::MessageType::chat;
    message.messageId = std::to_string(i);
    message.sender = std::to_string(i % kMembers);
    for (int words = 0; words <= i * 7 % 30; ++words) message.message += fmt::format("word{} ", words * i);
    squads.guildChatMessages.push_back(message);
  }
}

// From the tap to the picture: when the menu was open before, and the first time.
void OpenSquadMenu(benchmark::State& state) {
  Game game(true);
  game.ReturnToCity();
  Graphics::SetQuality({.smoothEdges = false});  // as in a window without a graphics card
  game.Wait(0.2f);                               // the town has been seen like that
  JoinBigSquad();
  auto open = [&] {
    const Time::time_point start = Time::now();
    Hud::Open(HudMenu::Guild, static_cast<SquadTab>(state.range(0)));
    game.Frames(1);
    return MillisecondsSince(start);
  };
  auto close = [&] {
    GuildMenuUIScript::S()->ShowHide(false);
    game.Wait(1);
  };
  state.counters["first time"] = open();
  close();
  for (auto _ : state) {
    open();
    state.PauseTiming();
    close();
    state.ResumeTiming();
  }
}
BENCHMARK(OpenSquadMenu)
    ->ArgName("tab")
    ->DenseRange(GuildMenuUIScript::CHAT, GuildMenuUIScript::RANKING)
    ->Unit(benchmark::kMillisecond)
    ->Iterations(10);

// A thousand messages fly past, two in a frame.
void SquadChatFrame(benchmark::State& state) {
  const double empty = EmptyFrame(true);
  Game game(true);
  game.ReturnToCity();
  Graphics::SetQuality({.smoothEdges = false});  // as in a window without a graphics card
  JoinBigSquad();
  Hud::Open(HudMenu::Guild, SquadTab::CHAT);
  game.Wait(1);
  std::vector<double> frames, processor;
  Measure(state, empty, [&] {
    const Time::time_point start = Time::now();
    const double before = ProcessorMilliseconds();
    GuildMenuUIScript::S()->guildChatUI->guildChatScrollRect->SetVerticalPosition(
        static_cast<float>(frames.size()) / static_cast<float>(state.max_iterations));
    game.Frames(1);
    frames.push_back(MillisecondsSince(start));
    processor.push_back(ProcessorMilliseconds() - before);
  });
  state.counters["median"] = Median(frames);  // others may use the processors too
  state.counters["processor"] = Median(processor);
}
BENCHMARK(SquadChatFrame)->Unit(benchmark::kMillisecond)->Iterations(450);

// A thousand squads fly past, two in a frame.
void LeagueBoardFrame(benchmark::State& state) {
  constexpr int kSquads = 1000, kLast = 990;
  double empty = EmptyFrame(true);
  Game game(true);
  game.ReturnToCity();
  GuildData own;
  own.guildId = "g";
  GuildManager& squads = The<GuildManager>();
  squads.SetupGuildData(own);
  Hud::Open(HudMenu::Guild, SquadTab::RANKING);
  game.Wait(1);  // the server's boards are there
  squads.capitalLeaderboard.leaderboard.resize(kSquads);
  for (int i = 0; i < kSquads; ++i) {
    GuildGlobalLeaderboardEntry& entry = squads.capitalLeaderboard.leaderboard[static_cast<size_t>(i)];
    entry.guild.guildName = entry.playerId = fmt::format("Squad {}", i);
  }
  GuildLeaderboardUIScript& window = *GuildMenuUIScript::S()->guildLeaderboardUI.Get();
  window.OnToggleLeaderboardTapped();
  game.Frames(2);
  int row = 0;
  Measure(state, empty, [&] {
    window.list->ScrollTo(row = (row + 2) % kLast);
    game.Frames(1);
  });
}
BENCHMARK(LeagueBoardFrame)->Unit(benchmark::kMillisecond)->Iterations(400);

// While one of the mini-games is played.
void MiniGameFrame(benchmark::State& state, const char* scene, float seconds) {
  double empty = EmptyFrame(true);
  Game game(true);
  game.ReturnToCity();
  SceneLoader::Load(scene);
  game.Wait(seconds);
  for (Camera* camera : World::FindAll<Camera>()) camera->antialiased = false;
  Measure(state, empty, [&] { game.Frames(1); });
}
BENCHMARK_CAPTURE(MiniGameFrame, PaintMixing, "PaintMixing", 14)
    ->Iterations(200)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(MiniGameFrame, Landscaping, "Landscaping", 30)
    ->Iterations(200)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(MiniGameFrame, Circuit, "Circuit", 14)->Iterations(200)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(MiniGameFrame, Concentration, "Concentration", 14)
    ->Iterations(200)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(MiniGameFrame, JigsawPuzzle, "JigsawPuzzle", 14)
    ->Iterations(200)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(MiniGameFrame, Carpentry, "Carpentry", 10)->Iterations(200)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(MiniGameFrame, HouseRush, "HouseRush", 10)->Iterations(200)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace casmora
