// The whole game, from the splash screen on, against a server whose data the tests spoil and mend.
#include "backend/SignedIn.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Template.h"
#include "engine/assets/Archive.h"
#include "engine/assets/Bundles.h"
#include "engine/crypto/WebToken.h"
#include "engine/scene/SceneLoader.h"
#include "engine/ui/Text.h"
#include "hub/AssetBundleLoader.h"
#include "hub/AudioManager.h"
#include "hub/Balances.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/LoadingSceneScript.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/SceneChange.h"
#include "hub/TitleData.h"
#include "hub/UISoundType.h"
#include "liveops/NewsFeed.h"
#include "renovation/ProfileManager.h"
#include "server/Backend.h"
#include "start/ManagerScript.h"
#include "tests/engine/ui/Finger.h"
#include "tests/game/backend/Screen.h"
#include "tests/game/backend/Session.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/Hud.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

constexpr const char* kBundles = "files/AssetBundles/Android/";

// Runs the game against a server in the same process. Each request goes through Answer, which can
// fail it, answer it from files or alter what the server says. A test spoils the server by filling
// the maps below and mends it by clearing them.
class StartTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    // What Session keeps here is let go before Serve puts this fixture's own server and handler in
    // place.
    backend_ = nullptr;
    Serve();
  }
  void TearDown() override {
    // The handler goes first, so that no late request reaches Answer after its server is gone.
    Http::SetLocalHandler({});
    server_ = nullptr;  // it may still be writing into the folder
    Session::TearDown();
  }

  // A server of its own, whose answers can be spoilt on their way.
  void Serve() {
    // The old server is destroyed before a new one opens the same folder. The folder itself stays,
    // so a second call continues with the players and houses saved there.
    server_ = nullptr;
    server::Settings settings;
    settings.data = folder_ / "server";
    settings.debug = true;
    settings.seed = 1;
    // Read anew at each call: moving the device's clock moves the server's too, unless
    // serverIsAheadBy makes up for it.
    settings.clock = [this] { return Clock::UtcMilliseconds() + serverIsAheadBy; };
    server_ = std::make_unique<server::Backend>(settings);
    Http::SetLocalHandler([this](const HttpRequest& request) { return Answer(request); });
  }
  // The order sets what wins: a request is counted even if it fails, an outage hides a replaced
  // file, and a replaced file hides the server.
  HttpAnswer Answer(const HttpRequest& request) {
    std::string path = request.address.substr(std::string_view("local:/").size());
    ++timesAsked[path];
    // A count of 4 gives four failures, then answers. It goes on falling below zero, which lets
    // requests through just like zero.
    if (timesAway[path]-- > 0) return {.status = 503};
    if (auto file = files.find(path); file != files.end()) return {.status = 200, .body = file->second};
    HttpHeaders headers = request.headers;
    server::Answer answer = server_->Handle({path, {headers.begin(), headers.end()}, request.body}).answer;
    if (changeAnswer.contains(path)) {
      // The answer is a signed token, so it is opened, changed and signed again with the same key;
      // altered text would no longer match its signature. The change gets the object by value, yet
      // told shows it afterwards, because copies share their content.
      JSONObject told = JSONObject::Parse(WebToken::Open(answer.body, Key(), 0));
      changeAnswer[path](told);
      answer.body = WebToken::Sign(told.ToText(), Key());
    }
    // A request that takes a place gets the path of the file; for others the file is read into the
    // body.
    if (request.takesPlace) return {.status = answer.http, .body = answer.body, .place = answer.file};
    if (!answer.file.empty()) answer.body = *Files::Read(answer.file);
    return {.status = answer.http, .body = answer.body};
  }
  static std::string Key() { return GameConstants::Setting("SIGNING_KEY"); }

  // Both give what spoils an answer: another value in a table of the designers, or none at all; a word where
  // the saved game has a number.
  std::function<void()> Title(const std::string& name, const std::string& value = "") {
    // Nothing is spoilt until the returned function is called. Both operations are covered because
    // title data also comes when the player returns from a pause. An empty value removes the table
    // instead of leaving it blank.
    return [=, this] {
      for (const char* operation : {"getTitleData", "unpauseGame"}) {
        changeAnswer[std::string("cloudscript/userData/") + operation] = [=](JSONObject answer) {
          JSONObject title = answer.Object("data");
          value.empty() ? title.Remove(name) : title.Set(name, value);
        };
      }
    };
  }
  std::function<void()> Saved(const std::string& section, const std::string& member) {
    return [=, this] {
      // There is one change for each path, so a later call replaces an earlier one for the login.
      changeAnswer["api/login"] = [=](JSONObject answer) {
        answer.Object("player").Object("userData").Object(section).Set(member, "many");
      };
    };
  }

  static std::string PackedBundle(const std::string& name) {
    return *Files::Read(GameConstants::ContentFolder() / "AssetBundles/Android" / name);
  }
  // Starts from the real manifest each time, so changes do not add up over several calls: the last
  // call replaces what an earlier one put into files.
  void ChangeManifest(const std::function<void(BundleManifest&)>& change) {
    Bundle packed("Android", Archive::FromBytes(PackedBundle("Android")));
    BundleManifest manifest = *BundleManifest::From(packed);
    change(manifest);
    files[std::string(kBundles) + "Android"] =
        PackedFiles::Pack({{"AssetBundleManifest.json", manifest.ToText()}});
  }
  // The bundles themselves stay on the server; only their entries leave the manifest.
  void LoseBundles(const std::vector<std::string>& names) {
    ChangeManifest([&](BundleManifest& manifest) {
      for (const std::string& name : names) manifest.hashes.erase(name);
    });
  }
  // By one that is whole, but not the one that belongs to the rest.
  void ReplaceBundle(const std::string& name) {
    std::string other = PackedFiles::Pack({{"other.txt", "other"}});
    files[kBundles + name] = other;
    // The manifest gets the hash of the new content. File and manifest agree, and only what is
    // inside is wrong.
    ChangeManifest([&](BundleManifest& manifest) { manifest.hashes[name] = Hash128::Of(other); });
  }

  // Joins the text of all Text components in the world, to be searched for a message or printed
  // when a test fails.
  static std::string Texts() {
    std::string texts;
    for (Text* text : World::FindAll<Text>()) texts += text->ShownText() + "\n";
    return texts;
  }
  static bool Shows(const std::string& part) { return Texts().find(part) != std::string::npos; }

  void Begin() { SceneLoader::Load(Loading::startingScene); }
  // The HUD does not exist during the first scenes, and a loaded city may still be covered by a
  // loading scene, so all three have to be right.
  static bool IsInCity() {
    auto* hud = ManagerUIScript::S();
    return hud && hud->isCityLoaded && !Hud::LoadingScene();
  }

  Screen screen_;
  std::map<std::string, std::function<void(JSONObject answer)>> changeAnswer;  // by path
  std::map<std::string, std::string> files;                                    // instead of the real ones
  std::map<std::string, int> timesAsked, timesAway;                            // by path
  int64_t serverIsAheadBy = 0;                                                 // ms, of the device
  std::unique_ptr<server::Backend> server_;
};

TEST_F(StartTest, LeadsIntoTheCityWithinThreeSeconds) {
  double begin = Clock::UnscaledSeconds();
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  EXPECT_LT(Clock::UnscaledSeconds() - begin, 3);
  EXPECT_TRUE(World::FindObject("Audio/Music")->Get<AudioSource>()->IsPlaying());
}

TEST_F(StartTest, StopsWithItsReasonAndBeginsAnewWhenThatIsGone) {
  const char* updating = "servers are updating";
  struct Case {
    const char* name;
    std::function<void()> spoil;
    const char* reason;
  };
  // Each case spoils one thing and names a part of the text the player must then see. Wrong
  // versions, tables and bundles read as an update, apart from the old game, which asks for a new
  // version. Content that is damaged or out of reach gives Code 3, and the three parts of the
  // saved game have codes of their own, 16 to 18.
  const Case cases[] = {
      {"old game", Title("CurrentAppVersion", "4.3.1.0"), "new version of Casmora"},
      {"maintenance", Title("Maintenance", "Back at noon."), "Back at noon."},
      {"old content", Title("CurrentVersion", "7.0"), updating},
      {"missing table", Title("Workers"), updating},
      {"missing table of the next step", Title("ProblemAreasScaling"), updating},
      {"no cities", [&] { LoseBundles({"city"}); }, updating},
      {"other bundle", [&] { ReplaceBundle("cfanfares"); }, updating},
      {"damaged bundle",
       [&] {
         // Earlier starts have already fetched this bundle, so the cache is emptied to have the
         // damaged file fetched in place of a kept copy.
         BundleCache::Clear();
         files[std::string(kBundles) + "hashcheck"] = "no archive";
       },
       "Code 3"},
      {"content out of reach", [&] { timesAway[std::string(kBundles) + "scenes"] = 100; }, "Code 3"},
      {"broken profile", Saved("profile", "largestCapital"), "Code 16"},
      {"broken houses", Saved("houseData", "numberOfWorkers"), "Code 17"},
      {"broken missions", Saved("missionProgress", "tier"), "Code 18"},
  };
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  for (const Case& one : cases) {
    SCOPED_TRACE(one.name);
    one.spoil();
    RestartGame();
    ASSERT_TRUE(Until([&] { return Shows(one.reason); })) << Texts();
    // The game must not slip past its message into the city, so it gets two seconds to try.
    EXPECT_FALSE(Until(IsInCity, 2));
    EXPECT_TRUE(Shows(one.reason)) << Texts();

    // The server is mended before the tap, because the tap starts the game anew and would
    // otherwise run into the same trouble.
    changeAnswer.clear();
    files.clear();
    timesAway.clear();
    TapOn(*DialogManager::S()->GetInChildren<DialogUIScript>()->guidePanelCloseButton);
    ASSERT_TRUE(Until(IsInCity)) << Texts();
  }
}

TEST_F(StartTest, WaitsForContentAndKeepsWhatHasArrived) {
  const std::string folder = kBundles;
  timesAway[folder + "scenes"] = 4;
  Begin();
  float progress = 0;
  // The condition is also the place of the check: each time it is asked, the progress must not
  // have fallen, even while failed requests are repeated.
  ASSERT_TRUE(Until([&progress] {
    if (auto* loader = AssetBundleLoader::S()) {
      EXPECT_GE(loader->DownloadProgress(), progress);
      progress = loader->DownloadProgress();
    }
    return IsInCity();
  })) << Texts();
  // Four failures and the answer that ended them.
  EXPECT_EQ(timesAsked[folder + "scenes"], 5);
  EXPECT_EQ(timesAsked[folder + "avatars"], 2);  // once more at the other address

  using Content = AssetBundleLoader::ContentType;
  // The same patience is needed for content asked for once the game runs: here the manifest fails
  // three times before Europe can load.
  timesAway[folder + "Android"] = 3;
  AssetBundleLoader::S()->DownloadAssetBundles(Content::Europe);
  EXPECT_TRUE(Until([] { return AssetBundleLoader::S()->IsContentDownloaded(Content::Europe); }));
}

TEST_F(StartTest, AMissingSceneLeadsToANewStart) {
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  // The reference turns empty when its manager is destroyed. Without it the wait below could end
  // at once, since the old city may still count as loaded.
  Ref<ManagerScript> first = &The<ManagerScript>();
  LoadingSceneScript::S()->LoadScene("Nowhere", LoadingScreenType::Clouds);
  ASSERT_TRUE(Until([] { return Shows("Code 3"); }));
  // A condition that is never true simply lets the game run for a second before the tap.
  Until([] { return false; }, 1);
  TapOn(*DialogManager::S()->GetInChildren<DialogUIScript>()->guidePanelCloseButton);
  EXPECT_TRUE(Until([&] { return !first && IsInCity(); }));
}

TEST_F(StartTest, BeginsAnewWhileASceneLoads) {
  Begin();
  // The wait ends in the middle of the change to Neighborhood, so the restart below meets a scene
  // that is still loading.
  ASSERT_TRUE(Until([] {
    auto* loading = LoadingSceneScript::S();
    return loading && loading->IsLoading() && loading->NextScene() == "Neighborhood";
  }));
  Ref<ManagerScript> first = &The<ManagerScript>();
  RestartGame();
  ASSERT_TRUE(Until([&] { return !first && IsInCity(); }));
}

TEST_F(StartTest, PlayerFindsEverythingAsHeLeftIt) {
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  std::string player = PlayerID();
  EXPECT_FALSE(AudioManager::S()->MusicMuted());
  // Two memories are tested together: the music setting is kept in the device's preferences, the
  // balances and the house on the server.
  AudioManager::S()->ToggleMusic();
  Ask(CloudStorageDataManager::CallDebugFunction, "setBalances", JSONObject{{"ch", 4711}, {"ht", 12}});
  Ask(CloudStorageDataManager::CallDebugFunction, "addHouse", JSONObject{{"price", 54000}});

  Preferences::Save();
  // Ends the game as closing it would. Reload drops preferences that were not saved, and Serve
  // starts a new server on the old folder, so what the player finds again has to come from
  // storage.
  World::Clear();
  Preferences::Reload();
  Serve();
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  EXPECT_EQ(PlayerID(), player);
  EXPECT_EQ(Balances::OwnCapital(), 4711);
  EXPECT_EQ(Balances::Hearts(), 12);
  EXPECT_EQ(Place::CurrentCityHouse()->investment, 54000);
  EXPECT_TRUE(AudioManager::S()->MusicMuted());
}

// Only the server knows how late it is; and a computer that was asleep does not say so.
TEST_F(StartTest, ClockIsRightAgainAfterAnAbsence) {
  // away is the time that truly passes; deviceIsWrongBy is an error added to the device's clock
  // alone.
  struct Case {
    const char* name;
    int64_t away, deviceIsWrongBy;
    bool isMinimized;
  };
  constexpr auto kHour = static_cast<int64_t>(GameConstants::HourMS), kDay = 24 * kHour;
  const Case cases[] = {{"an hour", kHour, 0, true},
                        {"a day", kDay, 0, true},
                        {"a month", 30 * kDay, 0, true},
                        {"asleep for a day", kDay, 0, false},
                        {"device a week late", kHour, -7 * kDay, true},
                        {"device a week early", kHour, 7 * kDay, true}};
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  Ask(CloudStorageDataManager::CallDebugFunction, "addHouse", JSONObject{});
  RestartGame();
  // RestartGame leaves the old city standing for a moment. Waiting until the game has stopped
  // keeps the next wait from accepting that city.
  ASSERT_TRUE(Until([] { return !GameRuns(); }));
  ASSERT_TRUE(Until(IsInCity));
  // Collecting now sets a fresh starting point, from which the growth in each case is measured.
  The<ElbowGreaseMarket>().CollectSoftCurrency();
  HousePtr house = Place::CurrentCityHouse();
  ASSERT_TRUE(The<HouseManager>().ListHouse(static_cast<int>(house->houseOwned.y),
                                            static_cast<int>(house->houseOwned.x)));
  uint64_t listed = GameClock::Now();
  for (const Case& one : cases) {
    SCOPED_TRACE(one.name);
    uint64_t left = GameClock::Now();
    // A computer that sleeps sends no notice of a pause, so in that case the jump of the clock is
    // the only sign.
    if (one.isMinimized) World::NotifyPause(true);
    Clock::SetUtc(Clock::UtcMilliseconds() + one.away + one.deviceIsWrongBy);
    // The server's clock follows the device's, so the error is taken off again here. For a device
    // a week late, the device moves by an hour less seven days and serverIsAheadBy grows by seven
    // days, so the server sees one hour pass.
    serverIsAheadBy -= one.deviceIsWrongBy;
    if (one.isMinimized) World::NotifyPause(false);
    auto away = static_cast<uint64_t>(one.away);
    ASSERT_TRUE(Until([&] { return GameClock::Now() >= left + away; }, 2));
    // One more second, so that a correction arriving late would still show in the checks below.
    Until([] { return false; }, 1);
    EXPECT_NEAR(static_cast<double>(GameClock::Now()),
                static_cast<double>(Clock::UtcMilliseconds() + serverIsAheadBy), 100);
    EXPECT_GT(GameClock::NextRollover(), GameClock::Now());
    // Checked in both directions: the house must still be for sale before its time is up, and no
    // longer afterwards, however the absence came about.
    EXPECT_EQ(house->isSelling, GameClock::Now() < listed + HouseManager::HOUSE_LIST_EXPIRATION_TIME);
    uint64_t seconds = (GameClock::Now() - The<ElbowGreaseMarket>().lastCollection) / 1000;
    float grown =
        The<ElbowGreaseMarket>().Rate() - static_cast<float>(The<ElbowGreaseMarket>().lastCollectionSurplus);
    // Rate includes the surplus of the last collection, which does not grow, so it was taken off
    // above. The division cuts to whole seconds, 1999 ms counting as 1, hence the tolerance.
    EXPECT_NEAR(grown, The<ElbowGreaseMarket>().collectionRate * static_cast<float>(seconds), 1);
  }
}

// What a server at home has promised by it would be as far away.
TEST_F(StartTest, BeginsAnewWhenTheClockIsSetBack) {
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  Ref<ManagerScript> first = &The<ManagerScript>();
  // The server's clock goes back together with the device's, so after the new start both have to
  // agree on the earlier time.
  Clock::SetUtc(Clock::UtcMilliseconds() - static_cast<int64_t>(GameConstants::HourMS));
  ASSERT_TRUE(Until([&] { return !first && IsInCity(); }));
  EXPECT_NEAR(static_cast<double>(GameClock::Now()), static_cast<double>(Clock::UtcMilliseconds()), 100);
}

TEST_F(StartTest, TownsLookLikeTheSeasonInWhichThePlayerComesBack) {
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  EXPECT_EQ(ReadTitleDataText("Holiday"), "christmas");
  // This moves the server's clock as well, so the title data it gives out changes with the season.
  Clock::SetUtc(Clock::UtcMilliseconds() + 100 * static_cast<int64_t>(GameConstants::DayMS));
  EXPECT_TRUE(Until(
      [] { return ReadTitleDataText("Holiday") == "none" && ReadTitleDataText("Season") == "spring"; }));
}

TEST_F(StartTest, MaintenanceStopsAPlayerWhoComesBack) {
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  // The call at the end spoils the answers at once. There is no restart here, so pausing and
  // coming back has to be enough to bring the notice.
  Title("Maintenance", "Back at noon.")();
  World::NotifyPause(true);
  World::NotifyPause(false);
  EXPECT_TRUE(Until([] { return Shows("Back at noon."); }));
}

TEST_F(StartTest, NewsComeInPagesAndAreNewOnce) {
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  NewsFeed& news = The<NewsFeed>();
  int page = 0;
  // The page is captured by reference, so the answer follows the loop: first post b with date 20
  // and 2 available, then post a with date 19 and 1 available.
  changeAnswer["cloudscript/newsFeed/getNewsFeedPosts"] = [&](JSONObject answer) {
    JSONObject post = {{"id", page == 0 ? "b" : "a"}, {"date", 20 - page}};
    answer.Set("posts", std::vector<JSONObject>{post});
    answer.Set("availableCount", 2 - page);
  };
  EXPECT_TRUE(news.IsThereNewFeedSinceLastCheck(20));
  for (; page < 2; ++page) {
    news.GetNewsFeedPosts(page, [](bool) {});
    // Asked while the first request is under way, this one must be dropped without calling back.
    news.GetNewsFeedPosts(page, [](bool) { FAIL() << "one page at a time"; });
    ASSERT_TRUE(Until([&] { return !news.IsLoading(); }));
    EXPECT_EQ(news.HasMore(), page == 0);
  }
  ASSERT_EQ(news.postsList.size(), 2u);
  // MarkSeen settles the feed as a whole, up to its newest date; MarkViewed settles a single post
  // by its id, so a stays unviewed.
  news.MarkSeen();
  EXPECT_FALSE(news.IsThereNewFeedSinceLastCheck(20));
  NewsFeed::MarkViewed("b");
  EXPECT_TRUE(NewsFeed::WasViewed("b"));
  EXPECT_FALSE(NewsFeed::WasViewed("a"));
}

// Each of these only makes the game poorer.
TEST_F(StartTest, GoesOnWithoutSoundsAndPictures) {
  LoseBundles({"audio", "postcards", "announcements", "images-large", "techtreeicons", "cfanfares"});
  Begin();
  ASSERT_TRUE(Until(IsInCity)) << Texts();
  // With its bundle gone the sound must stay silent without stopping the game, just as the
  // postcard below is null.
  PlayUISound(UISoundType::CLOSE_BACK);
  EXPECT_EQ(Pictures::GetPostcards("waco"), nullptr);
}

}  // namespace
}  // namespace casmora
