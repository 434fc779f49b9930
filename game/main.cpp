// The game's program.
#include <fmt/format.h>
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <optional>

#include "backend/CMServerClient.h"
#include "backend/LocalBackend.h"
#include "core/GameConstants.h"
#include "core/GetProfileCurrency.h"
#include "core/LocalPrefsUtil.h"
#include "core/StartText.h"
#include "engine/app/App.h"
#include "engine/app/MessageWindow.h"
#include "engine/app/Preview.h"
#include "engine/app/Tour.h"
#include "engine/app/Tree.h"
#include "engine/assets/Archive.h"
#include "engine/assets/Assets.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/base/SourceFile.h"
#include "engine/input/Gestures.h"
#include "engine/net/Http.h"
#include "engine/platform/Device.h"
#include "engine/platform/Outside.h"
#include "engine/render/Graphics.h"
#include "engine/scene/SceneFile.h"
#include "engine/scene/SceneLoader.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Pointer.h"
#include "hub/SceneChange.h"
#include "store/PlatformScreens.h"
#include "tools/FileManager.h"
#include "tools/Purse.h"
#include "tools/SensiblePlayer.h"
#include "tools/TourCalls.h"
#include "tools/TourCompany.h"
#include "tools/TourLessons.h"

namespace casmora {
namespace {

// Printed as it stands, so an option added to Read needs its line here too. The options --server
// and --as are read but not listed, since they belong to the further players of a tour.
constexpr const char* kHelp = R"(casmora [options]
  --data DIR             keep the player's game there
  --window WxH           size of the window
  --fullscreen
  --scene NAME           begin with another scene, such as Gallery or TableTool
  --link ADDRESS         as if the player had followed it into the game

For those who work on the game, all without a window:
  --tour FILE [--out DIR] [--size WxH]
                         play a script and write its pictures (docs/tours.md)
  --tree                 print all objects at the end of the tour
  --preview NAME --out FILE [--size WxH]
                         draw one template or scene
)";

// What the command line asks for. An empty optional means that the option wasn't given, which Run
// and the others use to choose their way. For a tour, out is handed to the tour itself; for a
// preview it is the file to write.
struct Options {
  std::optional<std::string> data, tour, preview, link, scene;
  std::optional<std::string> server, player;  // of a tour's further players
  std::string out;
  int width = 1280, height = 720;
  bool fullscreen = false, tree = false;
};

// In pixels, for width and height alike; this value itself is still allowed.
constexpr int kLargestSide = 16'384;

// A type of its own, so that main can tell a mistyped command from a failure and answer with a
// hint and another exit code.
struct WrongUse : std::runtime_error {
  using std::runtime_error::runtime_error;
};

void ReadSize(const std::string& size, Options& options) {
  auto fits = [](int side) { return side > 0 && side <= kLargestSide; };
  char more = 0;
  // The last %c catches anything after the numbers: "1280x720" reads 2 values, "1280x720p" reads 3
  // and "1280x" only 1, and the last two are refused.
  int count = std::sscanf(size.c_str(), "%dx%d%c", &options.width, &options.height, &more);
  if (count != 2 || !fits(options.width) || !fits(options.height))
    throw WrongUse("a size is like 1280x720, not " + size);
}

// Goes through the arguments once from left to right, so of an option given twice the last one
// counts.
Options Read(const std::vector<std::string>& arguments) {
  Options options;
  for (size_t i = 0; i < arguments.size(); ++i) {
    const std::string& name = arguments[i];
    // Moves the loop's own index on, so that the value isn't read as an option afterwards. With
    // "--data saves --tree" the index goes from 0 to 1 here, and the loop goes on at 2.
    auto value = [&]() -> const std::string& {
      if (++i == arguments.size()) throw WrongUse(name + " needs a value");
      return arguments[i];
    };
    if (name == "--data") {
      options.data = value();
    } else if (name == "--tour") {
      options.tour = value();
    } else if (name == "--preview") {
      options.preview = value();
    } else if (name == "--link") {
      options.link = value();
    } else if (name == "--scene") {
      options.scene = value();
    } else if (name == "--server") {
      options.server = value();
    } else if (name == "--as") {
      options.player = value();
    } else if (name == "--out") {
      options.out = value();
    } else if (name == "--size" || name == "--window") {
      // Both names set the same two fields, whether for a window or for pictures.
      ReadSize(value(), options);
    } else if (name == "--fullscreen") {
      options.fullscreen = true;
    } else if (name == "--tree") {
      options.tree = true;
    } else {
      throw WrongUse("unknown option " + name);
    }
  }
  return options;
}

void LoadResources() {
  // Comes before any of the modes, since the window's icon and the templates are read from here.
  Assets::SetResources(std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources"));
}

// All bundles at once, for whoever does without the game's start.
void MountContent() {
  for (const Files::Path& bundle : Files::List(GameConstants::ContentFolder() / "AssetBundles" / "Android")) {
    Assets::Mount(std::make_shared<Archive>(bundle));
  }
}

void Begin(const Options& options) {
  ProvidePlatformScreens();
  if (options.link) Outside::Report(News::LinkOpened, {{"address", *options.link}});
  // A scene named by the caller skips the game's starting scene, so the bundles have to be mounted
  // here.
  if (options.scene) MountContent();
  std::string scene = options.scene.value_or(Loading::startingScene);
  // The exception ends in main, which tells the user and returns 1.
  if (!SceneLoader::Load(scene)) throw std::runtime_error("the scene " + scene + " can't be loaded");
}

int Play(const Options& options) {
  // The tools have no player, and open beside the game.
  LocalBackend backend(options.scene ? Files::Path() : Files::DataFolder() / "backend",
                       [](const std::string& text) { ShowMessage("Casmora", text); });
  Http::AnswerInBackground(true);
  // Only for tools that run without a data folder of their own.
  if (options.scene && !options.data) FileManager::designFolder = SourceFile("content/design");
  const auto icon = Assets::Resources().Read("ui/sprites/things/house.png");
  // Without the picture the window gets an empty image instead of failing. The backend above is a
  // local object, so it stays alive while the app runs.
  RunApp({"Casmora", options.width, options.height, options.fullscreen,
          icon ? engine::DecodeImage(*icon) : engine::Image()},
         [&] { Begin(options); });
  return 0;
}

// Later tours in the same folder go on from there.
constexpr const char* kTourTime = "tour_time";

// A tour alone has its own server, for which the time goes by that the tour lets pass. With company all share
// one, and its time.
struct TourServer {
  // Chooses one of three servers: that of a company started here, one of its own for a tour alone,
  // or the one at the address in --server. The last two steps, real time and addresses, apply to
  // the first and the third.
  TourServer(const Options& options, Tour& tour) {
    // A tour that was given a server is itself one of the further players, and so starts no
    // company.
    if (!tour.Company().empty() && !options.server) {
      company = std::make_unique<TourCompany>(*options.tour, options.out, tour.Company());
      // Holds this, so the TourServer has to stay where it is while the tour runs.
      tour.onOther = [this](const auto& player, const auto& step, auto done) {
        company->Do(player, step, done);
      };
    }
    if (!company && !options.server) {
      // The clock starts where the last tour in this folder ended, or at kBegin when none is
      // saved. It is set before the backend is made, which then begins at that time.
      Clock::SetUtc(static_cast<int64_t>(Preferences::GetUnsigned(kTourTime, Tour::kBegin)));
      // With --data the server's folder is kept beside the saved time, so that both go on
      // together.
      own = std::make_unique<LocalBackend>(options.data ? Files::DataFolder() / "backend" : Files::Path(),
                                           tour.Seed());
      return;
    }
    KeepRealTime();
    const std::string address = options.server.value_or(company ? company->Server() : "");
    CMServerClient::currentServerType = ServerType::LOCAL;
    GameConstants::SetLocalServer(address);
    // "files/" is joined on directly, so the address has to end with a slash.
    for (const char* content : {"CASMORA_CONTENT_URL", "CASMORA_CONTENT_FALLBACK_URL"})
      setenv(content, (address + "files/").c_str(), 1);
    // The doubled braces come out as a plain {0}, left for a later step to fill. For "HELP" this
    // sets CASMORA_HELP_URL to the address followed by files/{0}/help.html. The 1 overwrites a
    // value that is already set.
    for (const auto& [setting, page] :
         {std::pair("PRIVACY_POLICY", "privacy"), {"HELP", "help"}, {"TERMS_OF_SERVICE", "terms"}}) {
      setenv(fmt::format("CASMORA_{}_URL", setting).c_str(),
             fmt::format("{}files/{{0}}/{}.html", address, page).c_str(), 1);
    }
  }

  // At most one of the two is set, and neither when --server was given.
  std::unique_ptr<LocalBackend> own;
  std::unique_ptr<TourCompany> company;
};

// Runs a script without a window and returns 0 when it went well. The server, the player's ID, the
// random seed and the tour's callbacks are all in place before Begin loads the first scene, as the
// game may use them from then on.
int PlayTour(const Options& options) {
  Tour tour(*options.tour, options.out);
  TourServer server(options, tour);
  Device::Facts().language = tour.Language();
  const std::string player = options.player.value_or(tour.Player());
  // With "new" no ID is written, and the preferences stay as they are.
  if (player != "new") LocalPrefsUtil::SetString(LocalPrefsType::PLAYER_ID, player);
  // The news don't open by themselves in the midst of it.
  LocalPrefsUtil::SetULong(LocalPrefsType::NEWS_FEED_LAST_TIMESTAMP, std::numeric_limits<uint64_t>::max());
  Random::SeedAll(tour.Seed());  // the same houses and faces each time
  tour.onCall = CallFromTour;
  tour.onLesson = FollowLesson;
  // The purse lives inside the callback and is mutable, so it keeps its state from one call to the
  // next.
  tour.onPlay = [purse = Purse()](const ClumsyPlayer& player) mutable { return purse.WhyPaid(player); };
  tour.isHome = IsHome;
  tour.onCareer = PlayCareer;
  GetProfileCurrency::silenceTutorials = !tour.HasLessons();
  Graphics::Open(Graphics::Mode::Offscreen, {"", options.width, options.height});
  Fingers::SetOverUI(PointerInput::IsOverUI);
  // A copy, because a scene named in the script takes the place of the one from the command line.
  Options start = options;
  if (!tour.Scene().empty()) start.scene = tour.Scene();
  Begin(start);
  bool isGood = true;
  // With --server the tour is led from elsewhere and counts as good here; otherwise Run tells
  // whether it succeeded.
  options.server ? FollowTour(tour) : void(isGood = tour.Run());
  // Without --data the folder is thrown away afterwards, so there is no later tour to save the
  // time for.
  if (options.data) Preferences::SetUnsigned(kTourTime, static_cast<uint64_t>(Clock::UtcMilliseconds()));
  if (options.tree) std::fputs(DescribeTree().c_str(), stdout);
  // The objects go while the graphics are still open.
  World::Clear();
  Graphics::Close();
  return isGood ? 0 : 1;
}

// Also the fields of its scripts for which it has no object.
void PrintMistakes(const std::string& templateName) {
  auto text = Assets::Resources().Read(ToLower(templateName) + ".tpl");
  // A scene has no template of that name, and then there is nothing to check.
  if (!text) return;
  std::vector<engine::FileMistake> mistakes;
  engine::ReadTemplate(templateName, *text, &mistakes);
  for (const auto& mistake : mistakes) std::printf("%s\n", mistake.Text().c_str());
}

int DrawPreview(const Options& options) {
  // A preview skips the game's start, which would otherwise mount the bundles.
  MountContent();
  Graphics::Open(Graphics::Mode::Offscreen, {"", options.width, options.height});
  std::string file = options.out.empty() ? "preview.png" : options.out;
  Files::Write(file, EncodePng(engine::DrawPreview(*options.preview, options.width, options.height)));
  PrintMistakes(*options.preview);
  World::Clear();
  Graphics::Close();
  // The file's name comes last, after any mistakes.
  std::printf("%s\n", file.c_str());
  return 0;
}

// Knows nothing of earlier ones, and leaves nothing behind.
struct NewPlayer {
  NewPlayer() {
    std::string pattern = (std::filesystem::temp_directory_path() / "casmora-XXXXXX").string();
    // mkdtemp writes the name it has found over the X's, so the pattern has to be a string of our
    // own. Each run gets a different folder.
    if (!mkdtemp(pattern.data())) throw std::runtime_error("no folder can be made at " + pattern);
    folder = pattern;
  }
  ~NewPlayer() {
    std::error_code ignored;
    // The form with an error code doesn't throw, as an exception from a destructor would end the
    // program.
    std::filesystem::remove_all(folder, ignored);
  }
  // A copy would remove the folder while the other one still uses it.
  NewPlayer(const NewPlayer&) = delete;
  NewPlayer& operator=(const NewPlayer&) = delete;

  Files::Path folder;
};

// Tours and previews leave the player's own game alone.
void ChooseDataFolder(const Options& options, std::optional<NewPlayer>& newPlayer) {
  try {
    if (options.data) return Files::SetDataFolder(*options.data);
    // Asked for here, inside the try, so that a file system error turns into the same message as
    // with --data.
    if (!options.tour && !options.preview) return void(Files::DataFolder());
    newPlayer.emplace();
    Files::SetDataFolder(newPlayer->folder);
  } catch (const std::filesystem::filesystem_error& error) {
    log::Error("{}", error.what());
    throw CantOpen::WithoutSaving(error.path1());
  }
}

int Run(const Options& options) {
  // Declared before all else and handed out by reference, so that the temporary folder is removed
  // only after the chosen mode has returned.
  std::optional<NewPlayer> newPlayer;
  // Comes first, before anything reads or writes the player's data.
  ChooseDataFolder(options, newPlayer);
  if (GameConstants::IsDebugBuild()) log::SetLevel(LogLevel::Debug);
  LoadResources();
  // Checked before the tour, so a preview wins when both are given.
  if (options.preview) return DrawPreview(options);
  return options.tour ? PlayTour(options) : Play(options);
}

// Players start the game without a terminal.
void SayWhy(const std::exception& error, const Options& options) {
  std::string title = StartText("start_title", "Casmora can't open");
  // Tours and previews run without a window, and their errors go to stderr.
  bool hasWindow = !options.tour && !options.preview;
  if (hasWindow) return ShowMessage(title, error.what());
  std::fprintf(stderr, "%s\n%s\n", title.c_str(), error.what());
}

}  // namespace
}  // namespace casmora

int main(int argc, char** argv) {
  std::vector<std::string> arguments(argv + 1, argv + argc);
  // Looked for before anything is read, so that help works beside mistaken options too.
  if (std::ranges::any_of(arguments, [](const auto& one) { return one == "--help" || one == "-h"; })) {
    std::fputs(casmora::kHelp, stdout);
    return 0;
  }
  // Lives outside the try, because SayWhy needs it. If Read throws, it still has its defaults.
  casmora::Options options;
  try {
    options = casmora::Read(arguments);
    return casmora::Run(options);
  } catch (const casmora::WrongUse& error) {
    // This handler has to stand before the general one, which would catch WrongUse as well.
    std::fprintf(stderr, "%s\nAll options: casmora --help\n", error.what());
    // 2 stands for a wrong command line, and 1 for a failure or a tour that went badly.
    return 2;
  } catch (const std::exception& error) {
    casmora::SayWhy(error, options);
    return 1;
  }
}
