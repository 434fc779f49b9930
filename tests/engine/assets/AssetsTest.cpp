/*
 * Packs a handful of small files, finds them again by name and checks what becomes of damaged
 * ones. The same files pass through an archive in memory, one on disk and a loose folder, which
 * must all answer alike. AssetsTest gathers the errors logged during a test and gives each test an
 * empty folder. BundleTest also answers web requests itself and counts them, so that its tests can
 * tell a download from a bundle kept in the cache.
 */
#include <gtest/gtest.h>

#include <unistd.h>

#include "engine/assets/Archive.h"
#include "engine/assets/Bundles.h"
#include "engine/assets/FolderSet.h"
#include "engine/base/Log.h"
#include "engine/render/Image.h"
#include "engine/scene/Frame.h"
#include "engine/scene/SceneLoader.h"
#include "engine/scene/World.h"
#include "engine/storage/Files.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UIImage.h"

namespace engine {
namespace {

namespace fs = std::filesystem;

std::string Picture(int width, int height) {
  return EncodePng(Image(width, height));
}

// Names mix upper and lower case, Wood names an asset that does not exist and Self uses itself, so
// that the tests also meet these cases.
const std::map<std::string, std::string> files = {
    {"UI/Sprites/icon_Heart.png", Picture(8, 4)},
    {"UI/Sprites/panel.png", Picture(16, 16)},
    {"UI/Sprites/panel.sprite", R"({ "borders": [4, 4, 4, 4] })"},
    {"UI/Sprites/corner.sprite",
     R"({ "texture": "ui/sprites/panel", "area": [0, 12, 4, 4], "pivot": [0, 1] })"},
    {"Materials/Wood.mat",
     R"({ "shader": "Unlit", "_Color": "#FF0000", "_MainTex": "icon_heart", "_Gloss": 0.5,
                                "_Missing": "nothing", "keywords": ["_EMISSION"] })"},
    {"Data/MetaDataTable.json", "{}"},
    {"Self.tpl", R"({ "children": [ { "use": "Self" } ] })"},
    {"Card.tpl",
     R"({ "rect": { "anchor": "stretchTop", "margins": [10, 0, 30, 0] }, "components": [ "Image" ],
                      "children": [ { "name": "Icon", "at": [0, -20], "size": [64, 32], "components": [ "Image" ],
                                      "sprite": "icon_heart" } ] })"},
    {"Cards.scene", R"({ "objects": [ { "use": "Card", "name": "First" } ] })"},
};

class AssetsTest : public testing::Test {
 protected:
  AssetsTest() {
    World::Clear();
    fs::remove_all(folder);
    fs::create_directories(folder);
    // The listener writes into errors, so the destructor must stop it before the members go.
    listener_ = log::Listen([this](const LogLine& line) {
      if (line.level == LogLevel::Error) errors.push_back(line.text);
    });
  }
  ~AssetsTest() override {
    log::StopListening(listener_);
    World::Clear();
    fs::remove_all(folder);
  }

  // The process number keeps runs at the same time apart.
  fs::path folder = fs::temp_directory_path() / ("assets-test-" + std::to_string(getpid()));
  std::vector<std::string> errors;

 private:
  int listener_;
};

TEST_F(AssetsTest, FindsByNameWithoutCase) {
  std::string packed = PackedFiles::Pack(files);
  Files::Write(folder / "packed", packed);
  for (const auto& [name, bytes] : files) {
    fs::create_directories((folder / "loose" / name).parent_path());
    Files::Write(folder / "loose" / name, bytes);
  }
  std::shared_ptr<AssetSet> sets[] = {Archive::FromBytes(packed),
                                      std::make_shared<Archive>(folder / "packed"),
                                      std::make_shared<FolderSet>(folder / "loose")};
  for (const auto& set : sets) {
    SCOPED_TRACE(typeid(*set).name());
    Assets::Mount(set);
    errors.clear();
    EXPECT_EQ(set->Files().front(), "card.tpl");
    SpritePtr heart = set->FindSprite("ui/sprites/ICON_HEART");
    ASSERT_TRUE(heart);
    // A sprite keeps the case of its file name, though it is found without regard to case.
    EXPECT_EQ(heart->name, "icon_Heart");
    EXPECT_EQ(heart->Size(), (Vector2{8, 4}));
    // The second search gives the same sprite, not a new one. The folder may be left out, but it
    // may not be wrong.
    EXPECT_EQ(set->FindSprite("icon_heart"), heart);
    EXPECT_EQ(set->FindSprite("other/icon_heart"), nullptr);
    EXPECT_EQ(set->FindSprite("panel")->borders, (Vector4{4, 4, 4, 4}));
    EXPECT_EQ(set->FindSprite("corner")->area, (Rect{0, 12, 4, 4}));
    // panel.png and panel.sprite make one sprite; the heart and the corner are the others.
    EXPECT_EQ(set->Sprites().size(), 3u);
    EXPECT_EQ(set->Texts().at(0).name, "MetaDataTable");
    EXPECT_TRUE(set->Contains("metadatatable"));

    MaterialPtr wood = set->FindMaterial("Wood");
    EXPECT_EQ(wood->shader, Material::Shader::Unlit);
    EXPECT_EQ(wood->GetColor("_Color"), (Color{1, 0, 0, 1}));
    EXPECT_EQ(wood->GetTexture("_MainTex")->Width(), 8);
    EXPECT_TRUE(wood->IsOn("_EMISSION"));
    // A missing texture is reported with its file and property, but the material still loads.
    EXPECT_EQ(errors, (std::vector<std::string>{"materials/wood.mat, _Missing: no asset nothing"}));

    errors.clear();
    // Self contains itself, so the loading must break the circle: one child remains and one error
    // tells of it.
    EXPECT_EQ(set->FindTemplate("Self")->ChildCount(), 1);
    EXPECT_EQ(errors.size(), 1u);
    Assets::Unmount(set);
  }
}

TEST_F(AssetsTest, BrokenFilesAreNamedOnceAndTheRestGoesOn) {
  auto set = Archive::FromBytes(PackedFiles::Pack({{"picture.png", "no picture"},
                                               {"nine.sprite", R"({ "texture": "none" })"},
                                               {"wood.mat", "{"},
                                               {"house.mesh", "MSH2"},
                                               {"card.tpl", R"({ "name": )"},
                                               {"pop.ogg", "silence"},
                                               {"door.controller", "[1,"},
                                               {"city.scene", R"({ "objects": )"},
                                               {"good.mat", "{}"}}));
  // SceneLoader takes no set and searches the mounted ones.
  Assets::Mount(set);
  struct Case {
    const char* file;
    std::function<bool()> isFound;
  } cases[] = {
      {"picture", [&] { return set->FindSprite("picture") != nullptr; }},
      {"nine", [&] { return set->FindSprite("nine") != nullptr; }},
      {"wood", [&] { return set->FindMaterial("wood") != nullptr; }},
      {"house", [&] { return set->FindMesh("house") != nullptr; }},
      {"card", [&] { return set->FindTemplate("card") != nullptr; }},
      {"pop", [&] { return set->FindSound("pop") != nullptr; }},
      {"door", [&] { return set->FindController("door") != nullptr; }},
      {"city", [&] { return SceneLoader::Load("city") != nullptr; }},
  };
  for (const Case& each : cases) {
    errors.clear();
    EXPECT_FALSE(each.isFound()) << each.file;
    ASSERT_EQ(errors.size(), 1u) << each.file;
    EXPECT_NE(errors[0].find(each.file), std::string::npos) << errors[0];
    EXPECT_GT(errors[0].size(), std::string(each.file).size() + 12) << errors[0];  // with a reason
  }
  errors.clear();
  // The failure was told above, and a second search fails without another error.
  EXPECT_FALSE(set->FindMaterial("wood"));
  EXPECT_TRUE(set->FindMaterial("good"));
  EXPECT_TRUE(errors.empty());
  Assets::Unmount(set);
}

TEST_F(AssetsTest, ScenesAndTemplatesComeFromMountedSets) {
  auto set = Archive::FromBytes(PackedFiles::Pack(files));
  EXPECT_FALSE(SceneLoader::Exists("Cards"));
  Assets::Mount(set);
  SceneLoader::Load("Cards");
  RunFrame(0);
  Object* card = World::FindObject("First");
  ASSERT_TRUE(card);
  // errors[0] is read only when the check fails, and then there is one.
  EXPECT_TRUE(errors.empty()) << errors[0];
  auto* place = card->Get<RectTransform>();
  EXPECT_EQ(place->AnchorMin(), (Vector2{0, 1}));
  EXPECT_EQ(place->OffsetMin().x, 10);
  // A margin counts inward, so the right one of 30 gives an offset of -30, while the left one of
  // 10 gives 10.
  EXPECT_EQ(place->OffsetMax().x, -30);
  auto* icon = card->Child("Icon")->Get<RectTransform>();  // below a rectangle everything has one
  EXPECT_EQ(icon->AnchoredPosition(), (Vector2{0, -20}));
  EXPECT_EQ(icon->SizeDelta(), (Vector2{64, 32}));
  Assets::Unmount(set);
}

TEST_F(AssetsTest, DamagedArchivesAreRefused) {
  std::string packed = PackedFiles::Pack(files);
  // Nothing at all, the mark alone, a file cut early, one short of its last byte and one with a
  // wrong first letter must each throw, and so must four bytes of 0xff after the mark.
  for (const std::string& bytes :
       {std::string(), std::string("CBN1"), packed.substr(0, 40), packed.substr(0, packed.size() - 1),
        "X" + packed.substr(1), std::string("CBN1\xff\xff\xff\xff[]")}) {
    EXPECT_THROW(Archive::FromBytes(bytes), std::exception) << bytes.size();
  }
  EXPECT_THROW(Archive(folder / "none"), std::runtime_error);
}

class BundleTest : public AssetsTest {
 protected:
  BundleTest() {
    // The data folder lies in the folder emptied for each test, so no test finds bundles kept by
    // another.
    Files::SetDataFolder(folder / "data");
    Http::SetLocalHandler([this](const HttpRequest& request) {
      ++requests;
      // The part after the last slash chooses the bundle; what is not in served gets a 404.
      auto found = served.find(request.address.substr(request.address.rfind('/') + 1));
      if (found == served.end())
        return HttpAnswer{.outcome = HttpAnswer::Outcome::BadStatus, .status = 404, .error = "status 404"};
      return HttpAnswer{.status = 200, .body = found->second};
    });
  }
  // The handler holds this fixture and must go with it.
  ~BundleTest() override { Http::SetLocalHandler({}); }

  static std::shared_ptr<BundleRequest> Get(const std::string& address, std::optional<Hash128> hash = {}) {
    auto request = BundleRequest::Get(address, hash);
    // Five frames are enough here, and the limit lets a request that never ends fail its test
    // instead of hanging it.
    for (int frame = 0; frame < 5 && !request->IsDone(); ++frame) RunFrame(0);
    return request;
  }

  std::map<std::string, std::string> served;
  int requests = 0;
};

TEST_F(BundleTest, ArriveAreCheckedAndKept) {
  std::string bytes = PackedFiles::Pack(files);
  served["images"] = bytes;
  Hash128 hash = Hash128::Of(bytes), other = Hash128::Of("other");
  EXPECT_EQ(Hash128::Parse(hash.ToText()), hash);

  auto request = Get("local:/Android/images", hash);
  ASSERT_EQ(request->GetResult(), BundleRequest::Result::Ok) << request->Error();
  EXPECT_EQ(request->BytesReceived(), static_cast<int64_t>(bytes.size()));
  BundlePtr bundle = request->GetBundle();
  EXPECT_EQ(bundle->Name(), "images");
  EXPECT_TRUE(bundle->Contains("ICON_heart"));
  EXPECT_EQ(bundle->ScenePaths(), (std::vector<std::string>{"cards.scene"}));
  EXPECT_EQ(bundle->AssetPaths().size(), files.size() - 1);
  // The bundle answers without being mounted by hand. After Unload the search finds nothing more,
  // but a sprite already held stays whole.
  SpritePtr heart = Assets::FindSprite("icon_heart");
  bundle->Unload();
  EXPECT_EQ(heart->Size(), (Vector2{8, 4}));
  EXPECT_EQ(Assets::FindSprite("icon_heart"), nullptr);

  EXPECT_EQ(Get("local:/Android/images", hash)->GetResult(), BundleRequest::Result::Ok);
  EXPECT_EQ(requests, 1);  // the second time from the cache
  fs::path kept = Files::DataFolder() / "Bundles" / "images" / hash.ToText();
  // Eight bytes are replaced by eight, so the size still fits and only the hash tells. The bundle
  // is then fetched again and the kept copy mended.
  Files::Write(kept, std::string(bytes).replace(bytes.size() / 2, 8, "damaged!"));
  EXPECT_EQ(Get("local:/Android/images", hash)->GetResult(), BundleRequest::Result::Ok);
  EXPECT_EQ(requests, 2);
  EXPECT_EQ(Files::Read(kept), bytes);
  BundleCache::DropOtherVersions("images", hash);
  EXPECT_TRUE(BundleCache::Has("images", hash));
  // Every version but the named one is dropped, and here that includes the kept one.
  BundleCache::DropOtherVersions("images", other);
  EXPECT_FALSE(BundleCache::Has("images", hash));

  // The server sends the same bytes, which do not match this hash; that and a 404 are protocol
  // errors, while a file that is not there is a connection error.
  EXPECT_EQ(Get("local:/Android/images", other)->GetResult(), BundleRequest::Result::ProtocolError);
  EXPECT_EQ(Get("local:/Android/none", hash)->GetResult(), BundleRequest::Result::ProtocolError);
  EXPECT_EQ(Get("file://" + (folder / "none").string())->GetResult(), BundleRequest::Result::ConnectionError);
  EXPECT_FALSE(BundleCache::Has("..", hash));
  EXPECT_FALSE(BundleCache::Has(std::string(300, 'a'), hash));  // the disk refuses to look for it
}

TEST_F(BundleTest, ComesWholeWhenItsPartsDoNotFit) {
  const std::string bytes = PackedFiles::Pack(files);
  Http::SetLocalHandler([&](const HttpRequest& request) {
    using Outcome = HttpAnswer::Outcome;
    // The first answer breaks off after 19 bytes that do not belong to the bundle.
    if (++requests == 1) return HttpAnswer{.outcome = Outcome::NoConnection, .begun = "of an older version"};
    // The second request hands back those 19 bytes and gets the rest appended: the size fits, the
    // hash does not. The third must therefore begin empty, which gives the whole bundle.
    return HttpAnswer{.status = 200, .body = request.begun + bytes.substr(request.begun.size())};
  });
  auto request = Get("local:/Android/images", Hash128::Of(bytes));
  EXPECT_EQ(request->GetResult(), BundleRequest::Result::ConnectionError);
  request->GoOn();
  while (!request->IsDone()) RunFrame(0);
  EXPECT_EQ(request->GetResult(), BundleRequest::Result::Ok) << request->Error();
  EXPECT_EQ(requests, 3);
}

TEST_F(BundleTest, TheManifestListsThem) {
  BundleManifest manifest;
  manifest.hashes = {{"scenes", Hash128::Of("b")}, {"audio", Hash128::Of("a")}};
  // A file address is read from disk and does not reach the handler, which would answer 404.
  Files::Write(folder / "Android", PackedFiles::Pack({{"AssetBundleManifest.json", manifest.ToText()}}));
  auto read = BundleManifest::From(*Get("file://" + (folder / "Android").string())->GetBundle());
  ASSERT_TRUE(read);
  EXPECT_EQ(read->Names(), (std::vector<std::string>{"audio", "scenes"}));
  EXPECT_EQ(read->HashOf("scenes"), Hash128::Of("b"));
  EXPECT_EQ(read->HashOf("none"), std::nullopt);
}

}  // namespace
}  // namespace engine
