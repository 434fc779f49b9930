/*
 * Checks the small helpers of the core: event buses, error codes, numbers and times as players
 * read them, translated texts and string functions. Many tests are plain pairs of input and
 * expected output. GameQueries and GameTextSource are shared by the whole process, so the tests
 * that fill them assign a fresh value afterwards; otherwise later tests would call lambdas that
 * were meant for others.
 */
#include <gtest/gtest.h>
#include <numeric>

#include "core/ErrorCode.h"
#include "core/EventSystem.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GameQueries.h"
#include "core/GameText.h"
#include "core/GameTextManager.h"
#include "core/GameUtility.h"
#include "core/LocalPrefsUtil.h"
#include "core/StringExtensions.h"
#include "engine/platform/Device.h"
#include "engine/scene/Frame.h"
#include "engine/storage/Files.h"

namespace casmora {
namespace {

// Adds one letter to heard for each call, so that the string shows who was called and in what
// order. Leaves needs bus, because it takes B off the list while the bus is still triggering.
struct Receiver {
  std::string heard;
  CMEventSystem::EventSystem<Events>* bus = nullptr;

  void A() { heard += "A"; }
  void B() { heard += "B"; }
  void Throws() {
    heard += "!";
    throw std::runtime_error("on purpose");
  }
  void Leaves() {
    heard += "L";
    bus->StopListening(Events::HouseBought, this, &Receiver::B);
  }
  void Hear(const EventParam& param) { heard += param.param1; }
};

TEST(EventSystemTest, ListenersComeInOrder) {
  CMEventSystem::EventSystem<Events> bus;
  Receiver r;
  r.bus = &bus;
  auto trigger = [&] {
    bus.TriggerEvent(Events::HouseBought);
    // Hands out what was heard and empties it, so that each trigger is judged alone.
    return std::exchange(r.heard, {});
  };
  bus.StartListening(Events::HouseBought, &r, &Receiver::A);
  bus.StartListening(Events::HouseBought, &r, &Receiver::B);
  bus.StartListening(Events::HouseBought, &r, &Receiver::A);  // once only, now at the end
  EXPECT_EQ(trigger(), "BA");
  bus.StartListening(Events::HouseBought, &r, &Receiver::Throws);
  bus.StartListening(Events::HouseBought, &r, &Receiver::B);
  // B was registered again after Throws and so moved behind it: the order is A, Throws, B. The
  // exception doesn't leave TriggerEvent, but B isn't reached.
  EXPECT_EQ(trigger(), "A!") << "a listener that throws ends the trigger";
  bus.StopListening(Events::HouseBought, &r, &Receiver::Throws);
  bus.StopListening(Events::HouseBought, &r, &Receiver::A);
  bus.StopListening(Events::HouseBought, &r, &Receiver::B);
  bus.StartListening(Events::HouseBought, &r, &Receiver::Leaves);
  bus.StartListening(Events::HouseBought, &r, &Receiver::B);
  EXPECT_EQ(trigger(), "LB") << "who leaves during a trigger is still called";
  // Leaves stops B a second time here, so stopping a listener that is no longer registered must do
  // no harm.
  EXPECT_EQ(trigger(), "L");

  CMEventSystem::EventSystemWithParam<Events, EventParam> withParam;
  withParam.StartListening(Events::CollectReward, &r, &Receiver::Hear);
  // Unlike the bus without a parameter, this one keeps both registrations and calls the listener
  // twice.
  withParam.StartListening(Events::CollectReward, &r, &Receiver::Hear);
  withParam.TriggerEvent(Events::CollectReward, {.param1 = "x"});
  EXPECT_EQ(r.heard, "xx");
}

TEST(CoreTest, ErrorCodes) {
  using GameConstants::ErrorCode;
  // Without a debug build the text holds only the code; with one it also names the place and the
  // meaning.
  Device::Facts().isDebugBuild = false;
  EXPECT_EQ(GameConstants::ToDescription(ErrorCode::E58), "(Code 58)");
  EXPECT_EQ(GameConstants::ToDescription(ErrorCode::EXX), "(Code XX)");
  Device::Facts().isDebugBuild = true;
  EXPECT_EQ(GameConstants::ToDescription(ErrorCode::E0),
            "E0 : ManagerScript - RunNetworkTimeout: Server call timed out");
  EXPECT_EQ(GameConstants::ToDescription(ErrorCode::EXX), "EXX : Unused");
  Device::Facts().isDebugBuild = false;
}

TEST(CoreTest, NumbersAndTimesForPlayers) {
  struct Case {
    std::string shown, expected;
  };
  constexpr uint64_t kSecond = 1000, kMinute = 60 * kSecond, kHour = 60 * kMinute, kDay = 24 * kHour;
  using namespace GameUtility;
  // Times are in milliseconds and are cut, not rounded: 59999 is 59s. Numbers get their unit
  // before they are rounded: 999999 is still in thousands, 999.999 becomes 1000, so it reads 1000K
  // and not 1M.
  const Case cases[] = {
      {FormatNumber(999), "999"},
      {FormatNumber(1234), "1.2K"},
      {FormatNumber(-1500), "-1.5K"},
      {FormatNumber(999999), "1000K"},
      {FormatNumber(2500000), "2.5M"},
      {FormatTime(59999), "59s"},
      {FormatTime(kHour), "1h 0m"},
      {FormatTime(2 * kDay + 5 * kHour), "2d 5h"},
      {FormatTimeWithSeconds(kHour + 5 * kSecond), "1h 0m 5s"},
      {FormatTimeLong(90 * kSecond), "1 minute(s) 30 second(s)"},
      {FormatTimeLong(kHour), "1 hour(s)"},
      {GetFurnitureBaseName("BDR_Bed_A_001"), "bdr_bed"},
      {GetCollectionFurnitureName("BDR_Bed_A_001", 2), "BDR_Bed_B_002"},
  };
  for (const Case& c : cases) EXPECT_EQ(c.shown, c.expected);

  // Now is fixed at midnight UTC after 100 days. What was 14 hours before lies on the previous
  // date there and still reads Today, so the hours that have passed decide.
  GameQueries::Get().currentTime = [] { return 100 * kDay; };
  const std::pair<uint64_t, std::string> moments[] = {{50 * kHour, "2 days ago"}, {30 * kHour, "Yesterday"},
                                                      {14 * kHour, "Today"},      {5 * kHour, "5 hours ago"},
                                                      {kHour, "1 hour ago"},      {5 * kMinute, "5 mins ago"},
                                                      {30 * kSecond, "Just Now"}};
  for (const auto& [ago, text] : moments) EXPECT_EQ(FormatTimeRelativeSimple(100 * kDay - ago), text);
  GameQueries::Get() = GameQueries();

  for (int i = 0; i < 20; ++i) {
    auto numbers = PickNumbersThatAddUp(4, 20, 1, 10);
    EXPECT_EQ(std::accumulate(numbers.begin(), numbers.end(), 0), 20);
    EXPECT_GE(*std::ranges::min_element(numbers), 1);
    EXPECT_LE(*std::ranges::max_element(numbers), 10);
  }
  // Four numbers of at most 10 reach 40, so 50 is out of range and throws instead of giving a
  // wrong sum.
  EXPECT_THROW(PickNumbersThatAddUp(4, 50, 1, 10), std::invalid_argument);
}

// Runs GameTextManager on a source made of lambdas. Language and source have to be set before Add
// makes the manager, for the texts are already asked for and parsed when a test's body begins.
class TextsTest : public testing::Test {
 protected:
  TextsTest() {
    Files::SetDataFolder(std::filesystem::temp_directory_path() / "casmora-texts-test");
    LocalPrefsUtil::DeleteAll();
    World::Activate(std::make_unique<Scene>("Texts"));
    Device::Facts().language = "Portuguese";
    GameTextSource::Get().isReady = [] { return true; };
    // Answers within the call itself, so no frame has to pass. It uses asked and answer, which as
    // members are initialised before the constructor's body runs.
    GameTextSource::Get().request = [this](const std::string& language, bool,
                                           GameTextSource::Receive receive) {
      asked = language;
      receive(JSONObject::Parse(answer));
    };
    GameTextSource::Get().keep = [](const std::string&, const JSONObject& gameText) {
      GameTextManager::Instance()->ParseTextFromResponse(gameText);
    };
    texts = Object::Create("Texts")->Add<GameTextManager>();
  }
  ~TextsTest() override {
    // The request lambda holds this fixture, so it has to go before the fixture does.
    GameTextSource::Get() = GameTextSource();
    Destroy(texts->Owner());
  }

  std::string asked;
  // The key hi stands in two tables to show which one wins, and bad wants an argument that no
  // caller gives.
  std::string answer =
      R"({"versionNumber":"7","shouldUpdate":true,"language":"portuguese_brazil","helpShiftLanguageCode":"pt",)"
      R"("gameText":{"game":{"Hearts":"Corações","count":"{0} de {1}","bad":"{5}"},"missions":{"task":"Tarefa"},)"
      R"("tutorial":{"hi":"Olá"},"inGameTutorial":{"hi":"zweites"},"loadingTips":{"t1":"Dica"}},)"
      R"("gameAssetBundles":{"android":{"default":"content","119745":"special"}},"privacyPolicy":"p"})";
  GameTextManager* texts;
};

TEST_F(TextsTest, AreFoundWhereverTheyStand) {
  using Type = GameTexts::GameTextType;
  EXPECT_EQ(asked, "portuguese_brazil");
  EXPECT_TRUE(texts->TextLoaded());
  // The blank at the end of the key doesn't matter.
  EXPECT_EQ(GameTexts::GetTextStatic("Hearts ", "Hearts"), "Corações");
  EXPECT_EQ(GameTexts::GetTextStatic("task", "?"), "Tarefa") << "another table's text";
  EXPECT_EQ(GameTexts::GetTextStatic("hi", "?", Type::dialogue), "Olá") << "the first one stays";
  // For an unknown key the second argument serves as the text, and its placeholders are filled in
  // the same way.
  EXPECT_EQ(GameTexts::GetTextStatic("none", "{0} left", Type::game, 3), "3 left");
  EXPECT_EQ(GameTexts::GetTextStatic("count", "", Type::game, 2, 5), "2 de 5");
  EXPECT_EQ(GameTexts::GetTextStatic("bad", "", Type::game, 2), "{5}");
  EXPECT_EQ(texts->LoadingTips(), std::vector<std::string>{"Dica"});
  EXPECT_EQ(texts->assetURL, "special");
  EXPECT_EQ(LocalPrefsUtil::GetString(LocalPrefsType::SETTINGS_LANGUAGE_CODE), "pt");
}

TEST(StringExtensionsTest, CountWholeCharacters) {
  using namespace StringExtensions;
  // Counts are in characters, not bytes: ë takes two bytes in UTF-8, so these three characters are
  // four bytes long.
  EXPECT_EQ(GetFirst("Zoë's", 3), "Zoë");
  EXPECT_EQ(GetLast("Café", 1), "é");
  EXPECT_EQ(GetLast("ab", 2), "ab");
  EXPECT_EQ(RemoveLast("Café", 1), "Caf");
  EXPECT_EQ(RemoveLast("ab", 2), "");
  EXPECT_EQ(UppercaseFirst("été"), "Été");
  // Finds don't overlap: after the one at 0 the search goes on at 2.
  EXPECT_EQ(AllIndexesOf("aaaa", "aa"), (std::vector<size_t>{0, 2}));
  EXPECT_THROW(AllIndexesOf("a", ""), std::invalid_argument);
  // With too few arguments the whole format stays as it was, even {0}, for which there is one.
  EXPECT_EQ(SafeStringFormat("{0} and {1}", {1}), "{0} and {1}");
}

}  // namespace
}  // namespace casmora
