// The whole game, from the splash screen on, against a server whose data the tests spoil and mend.
#include "engine/assets/Archive.h"
#include "engine/assets/Bundles.h"
#include "engine/crypto/WebToken.h"
#include "engine/platform/Device.h"
#include "engine/scene/SceneLoader.h"
#include "engine/ui/Text.h"
#include "hub/AssetManager.h"
#include "hub/AudioManager.h"
#include "hub/LoadingSceneScript.h"
#include "hub/ManagerScript.h"
#include "renovation/ProfileManager.h"
#include "server/Backend.h"
#include "tests/game/backend/Screen.h"
#include "tests/game/backend/Session.h"
#include "ui/ManagerUIScript.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

constexpr const char* kBundles = "files/AssetBundles/Android/";

class StartTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    backend_ = nullptr;
    std::filesystem::copy(CASMORA_SOURCE_DIR "/content/backend", folder_ / "content/backend",
                          std::filesystem::copy_options::recursive);
    title = JSONObject::Parse(*Files::Read(TitleFile()));
    Serve();
  }
  void TearDown() override {
    Http::SetLocalHandler({});
    Session::TearDown();
  }

  std::filesystem::path TitleFile() const { return folder_ / "content/backend/title-data.json"; }

  // The server starts with what it is to send now. Its accounts last.
  void Serve() {
    Http::SetLocalHandler({});
    server_ = nullptr;
    Files::Write(TitleFile(), title.ToText());
    server::Settings settings;
    settings.data = folder_ / "server";
    settings.content = folder_ / "content";
    settings.debug = true;
    settings.clock = [this] { return Clock::UtcMilliseconds() + serverIsAheadBy; };
    server_ = std::make_shared<server::Backend>(settings);
    Http::SetLocalHandler([this](const HttpRequest& request) {
      std::string path = request.address.substr(std::string_view("local:/").size());
      if (auto file = files.find(path); file != files.end())
        return HttpAnswer{.status = 200, .body = file->second};
      server::Answer answer =
          server_->Handle({path, {request.headers.begin(), request.headers.end()}, request.body}).answer;
      return HttpAnswer{.status = answer.http, .body = answer.body};
    });
  }

  // As a support desk would.
  void Patch(const JSONObject& patch) {
    std::string key = GameConstants::Setting("SIGNING_KEY");
    JSONObject request = {{"patch", patch}, {"token", GameConstants::Setting("DEBUG_TOKEN")}};
    request.Set("playerId", LoginManager::S()->PlayerID());
    request.Set("udid", Device::Id());
    JSONObject body = {{"token", WebToken::Sign(request.ToText(), key)}};
    server_->Handle({"cloudscript/debug/patchAccount", {}, body.ToText()});
  }

  static std::string PackedBundle(const std::string& name) {
    return *Files::Read(GameConstants::ContentFolder() / "AssetBundles/Android" / name);
  }
  void ChangeManifest(const std::function<void(BundleManifest&)>& change) {
    Bundle packed("Android", Archive::FromBytes(PackedBundle("Android")));
    BundleManifest manifest = *BundleManifest::From(packed);
    change(manifest);
    files[std::string(kBundles) + "Android"] =
        Archive::Pack({{"AssetBundleManifest.json", manifest.ToText()}});
  }
  // By one that is whole, but not the one that belongs to the rest.
  void ReplaceBundle(const std::string& name) {
    std::string other = Archive::Pack({{"other.txt", "other"}});
    files[kBundles + name] = other;
    ChangeManifest([&](BundleManifest& manifest) { manifest.hashes[name] = Hash128::Of(other); });
  }

  static std::string Texts() {
    std::string texts;
    for (Text* text : World::FindAll<Text>()) texts += text->ShownText() + "\n";
    return texts;
  }
  static bool Shows(const std::string& part) { return Texts().find(part) != std::string::npos; }

  void Begin() { SceneLoader::Load(LoadingSceneScript::startingScene); }
  static bool IsInCity() {
    auto* hud = ManagerUIScript::S();
    return hud && hud->isCityLoaded && !hud->LoadingScene();
  }

  Screen screen_;
  JSONObject title;                          // what designers set
  std::map<std::string, std::string> files;  // instead of the real ones
  int64_t serverIsAheadBy = 0;               // ms, of the device
  std::shared_ptr<server::Backend> server_;
};

TEST_F(StartTest, LeadsIntoTheCityWithinThreeSeconds) {
  double begin = Clock::UnscaledSeconds();
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  EXPECT_LT(Clock::UnscaledSeconds() - begin, 3);
}

TEST_F(StartTest, StopsWithItsReasonAndBeginsAnewWhenThatIsGone) {
  const JSONObject good = title.Clone();
  const char* updating = "servers are updating";
  const JSONObject sound = {{"userData", JSONObject{{"houseData", JSONObject{{"numberOfWorkers", "2"}}}}}};
  const JSONObject broken = {{"userData", JSONObject{{"houseData", JSONObject{{"numberOfWorkers", "two"}}}}}};
  struct Case {
    const char* name;
    std::function<void()> spoil;
    const char* reason;
  };
  const Case cases[] = {
      {"old game",
       [&] {
         title.Set("CurrentAppVersion", JSONObject{{"android", "4.3.1.0"}});
       },
       "new version of Casmora"},
      {"maintenance", [&] { title.Set("Maintenance", "Back at noon."); }, "Back at noon."},
      {"old content",
       [&] {
         title.Set("CurrentVersion", JSONObject{{"android", "7.0"}});
       },
       updating},
      {"missing table", [&] { title.Remove("Workers"); }, updating},
      {"table for later", [&] { title.Remove("ProblemAreasScaling"); }, updating},
      {"other bundle", [&] { ReplaceBundle("cfanfares"); }, updating},
      {"damaged bundle", [&] { files[std::string(kBundles) + "hashcheck"] = "no archive"; }, "bundle"},
      {"broken save", [&] { Patch(broken); }, "house"},
  };
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  for (const Case& one : cases) {
    SCOPED_TRACE(one.name);
    one.spoil();
    Serve();
    LoginManager::S()->RestartGame();
    ASSERT_TRUE(Until([&] { return Shows(one.reason); })) << Texts();
    EXPECT_FALSE(Until(IsInCity, 2));
    EXPECT_TRUE(Shows(one.reason)) << Texts();

    title = good.Clone();
    files.clear();
    Patch(sound);
    Serve();
    DialogManager::S()->GetInChildren<DialogUIScript>()->guidePanelCloseButton->Click();
    ASSERT_TRUE(Until(IsInCity)) << Texts();
  }
}

TEST_F(StartTest, BeginsAnewWhileASceneLoads) {
  Begin();
  ASSERT_TRUE(Until([] { return LoadingSceneScript::S()->NextScene() == "Neighborhood"; }));
  Ref<ManagerScript> first = ManagerScript::S();
  LoginManager::S()->RestartGame();
  ASSERT_TRUE(Until([&] { return !first && IsInCity(); }));
}

TEST_F(StartTest, PlayerFindsEverythingAsHeLeftIt) {
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  std::string player = LoginManager::S()->PlayerID();
  EXPECT_FALSE(AudioManager::S()->MusicMuted());
  AudioManager::S()->ToggleMusic();
  Ask(CloudStorageDataManager::CallDebugFunction, "setBalances", JSONObject{{"ch", 4711}, {"ht", 12}});
  Ask(CloudStorageDataManager::CallDebugFunction, "addHouse", JSONObject{{"price", 54000}});

  Preferences::Save();
  World::Clear();
  Preferences::Reload();
  Serve();
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  ManagerScript& hub = *ManagerScript::S();
  EXPECT_EQ(LoginManager::S()->PlayerID(), player);
  EXPECT_EQ(hub.capitalCurrency, 4711);
  EXPECT_EQ(hub.blood, 12);
  EXPECT_EQ(hub.CurrentCityHouse()->investment, 54000);
  EXPECT_TRUE(AudioManager::S()->MusicMuted());
}

// Only the server knows how late it is; and a computer that was asleep does not say so.
TEST_F(StartTest, ClockIsRightAgainAfterAnAbsence) {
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
  Clock::SetUtc(Clock::UtcMilliseconds());
  Begin();
  ASSERT_TRUE(Until(IsInCity));
  ManagerScript& hub = *ManagerScript::S();
  hub.CollectSoftCurrency();
  ASSERT_TRUE(Until([&] { return hub.sweat > 0; }));
  for (const Case& one : cases) {
    SCOPED_TRACE(one.name);
    uint64_t left = hub.currentTime;
    if (one.isMinimized) World::NotifyPause(true);
    Clock::SetUtc(Clock::UtcMilliseconds() + one.away + one.deviceIsWrongBy);
    serverIsAheadBy -= one.deviceIsWrongBy;
    if (one.isMinimized) World::NotifyPause(false);
    auto away = static_cast<uint64_t>(one.away);
    ASSERT_TRUE(Until([&] { return hub.currentTime >= left + away; }, 2));
    Until([] { return false; }, 1);
    EXPECT_NEAR(static_cast<double>(hub.currentTime),
                static_cast<double>(Clock::UtcMilliseconds() + serverIsAheadBy), 100);
    EXPECT_GT(hub.timeNextRollover, hub.currentTime);
    uint64_t seconds = (hub.currentTime - hub.lastCollection) / 1000;
    EXPECT_FLOAT_EQ(hub.Rate(), hub.collectionRate * static_cast<float>(seconds));
  }
}

// Each of these only makes the game poorer.
TEST_F(StartTest, GoesOnWithoutSoundsAndPictures) {
  ChangeManifest([](BundleManifest& manifest) {
    for (const char* name :
         {"audio", "postcards", "announcements", "images-large", "techtreeicons", "cfanfares"}) {
      manifest.hashes.erase(name);
    }
  });
  Begin();
  ASSERT_TRUE(Until(IsInCity)) << Texts();
  AudioManager::Play(AudioManager::UISoundType::CLOSE_BACK);
  EXPECT_EQ(ManagerScript::S()->assetManager->GetPostcards("waco"), nullptr);
}

}  // namespace
}  // namespace casmora
