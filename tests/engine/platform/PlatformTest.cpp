/*
 * Tries what the game asks of the platform: services and news through Outside, the device's id,
 * and a web view. Ask answers through a callback in a later frame, Read returns the answer at
 * once, and news reach their listeners while frames run. The state belongs to Outside as a whole,
 * so the fixture resets it around each test. A Reset in the middle of a test plays a restart, and
 * what has to outlast it is expected to come back.
 */
#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/base/Enum.h"
#include "engine/platform/Device.h"
#include "engine/platform/Outside.h"
#include "engine/platform/WebView.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Object.h"
#include "tests/engine/storage/TemporaryFolder.h"

namespace engine {
namespace {

class OutsideTest : public testing::Test {
 protected:
  OutsideTest() { Outside::Reset(); }
  // The listeners hold a pointer to this fixture, so they have to go before its members do.
  ~OutsideTest() override { Outside::Reset(); }

  // Writes down the news with its product or id. Whichever of the two is absent reads as an empty
  // text, so one format serves all kinds of news.
  void Note(News news) {
    Outside::Listen(news, [this, news](const JSONObject& details) {
      heard += std::string(EnumName(news)) + " " + details.Text("product") + details.Text("id") + ";";
    });
  }

  TemporaryFolder folder;
  std::string heard;
};

TEST_F(OutsideTest, AnswersInALaterFrameWhileTheOwnerLives) {
  Object* object = Object::Create("Asker");
  auto* owner = object->Add<Component>();
  int answers = 0;
  auto count = [&answers](const JSONObject&) { ++answers; };
  Outside::Ask(Service::LoadAdvert, {{"unit", "u"}}, count);
  // The owner is destroyed before the answer comes, so this callback is dropped. The request
  // itself was still made, which is why two are recorded below.
  Outside::Ask(Service::LoadAdvert, {}, count, owner);
  EXPECT_EQ(answers, 0);
  Destroy(object);
  RunFrame(0.1f);
  EXPECT_EQ(answers, 1);
  ASSERT_EQ(Outside::RequestsOf(Service::LoadAdvert).size(), 2u);
  EXPECT_EQ(Outside::RequestsOf(Service::LoadAdvert)[0].Text("unit"), "u");
}

TEST_F(OutsideTest, ATestDecidesWhatComesBack) {
  Outside::Provide(Service::SignIn, [](const JSONObject&) { return JSONObject{{"error", "cancelled"}}; });
  EXPECT_EQ(Outside::Read(Service::SignIn).Text("error"), "cancelled");
  // An exception from a provided answer must not reach the caller: it comes back as the member
  // "error", like a refusal.
  Outside::Provide(Service::SignIn,
                   [](const JSONObject&) -> JSONObject { throw std::runtime_error("broken"); });
  EXPECT_EQ(Outside::Read(Service::SignIn).Text("error"), "broken");
  Outside::Reset();
  JSONObject request = {{"account", "social"}, {"permissions", std::vector<std::string>{"user_friends"}}};
  EXPECT_FALSE(Outside::Read(Service::SignIn, request).Has("error"));
  // The second sign-in adds its permission to the one granted before, and the answer lists both.
  // Signing out forgets them together.
  request.Set("permissions", std::vector<std::string>{"publish_actions"});
  EXPECT_EQ(Outside::Read(Service::SignIn, request).Get<std::vector<std::string>>("permissions"),
            (std::vector<std::string>{"user_friends", "publish_actions"}));
  Outside::Read(Service::SignOut, request);
  EXPECT_EQ(Outside::Read(Service::SignedIn, request).Count(), 0u);
}

TEST_F(OutsideTest, AnUnconfirmedPurchaseComesBackAfterARestart) {
  // Bought before anyone listens. The news is kept for the first listener and told once, however
  // many frames follow.
  Outside::Read(Service::BuyProduct, {{"product", "hearts"}});
  Note(News::Purchased);  // a purchase waits for its listener
  RunFrame(0.1f);
  RunFrame(0.1f);
  EXPECT_EQ(heard, "Purchased hearts;");

  // The restart also drops the old listener, hence the second Note. The purchase was never
  // confirmed, so it is told again; after ConfirmPurchase, a further StartPurchases brings
  // nothing.
  Outside::Reset();
  Note(News::Purchased);
  JSONObject store = Outside::Read(
      Service::StartPurchases, {{"products", std::vector<JSONObject>{{{"id", "hearts"}, {"price", 99}}}}});
  EXPECT_EQ(store.Objects("products")[0].Text("priceText"), "$0.99");
  RunFrame(0.1f);
  EXPECT_EQ(heard, "Purchased hearts;Purchased hearts;");
  Outside::Read(Service::ConfirmPurchase, {{"product", "hearts"}});
  Outside::Read(Service::StartPurchases);
  RunFrame(0.1f);
  EXPECT_EQ(heard, "Purchased hearts;Purchased hearts;");
}

TEST_F(OutsideTest, OneNotificationAnId) {
  const int64_t now = Clock::UtcMilliseconds();
  Note(News::NotificationDelivered);
  Outside::Read(Service::ScheduleNotification, {{"id", 1}, {"time", now + 1'000'000}});
  Outside::Read(Service::ScheduleNotification, {{"id", 2}, {"time", now + 1'000'000}});
  // The same id replaces the first entry, so two are pending and not three. The new time has
  // already passed, so it is delivered in the next frame, while number 2 is still more than 16
  // minutes away.
  Outside::Read(Service::ScheduleNotification, {{"id", 1}, {"time", now - 1}});
  EXPECT_EQ(Outside::Read(Service::PendingNotifications).Objects("notifications").size(), 2u);
  RunFrame(0.1f);
  RunFrame(0.1f);
  EXPECT_EQ(heard, "NotificationDelivered 1;");
  Outside::Read(Service::CancelNotification, {{"id", 2}});
  EXPECT_TRUE(Outside::Read(Service::PendingNotifications).Objects("notifications").empty());
}

TEST_F(OutsideTest, AnAdvertTakesItsTime) {
  for (News news : {News::AdvertOpened, News::AdvertEarned, News::AdvertClosed}) Note(news);
  Outside::Ask(Service::ShowAdvert);
  // The first frame only opens the advert. Reward and closing need more time, which the next frame
  // of 2 seconds gives.
  RunFrame(0.1f);
  EXPECT_EQ(heard, "AdvertOpened ;");
  RunFrame(2);
  EXPECT_EQ(heard, "AdvertOpened ;AdvertEarned ;AdvertClosed ;");
}

TEST_F(OutsideTest, OnlyWebAddressesLeaveTheGame) {
  // Two schemes that are not of the web, a word that a command line could take for an option, and
  // nothing at all.
  for (const char* address : {"file:///etc/passwd", "javascript:alert(1)", "-version", ""}) {
    EXPECT_TRUE(Outside::Read(Service::OpenAddress, {{"address", address}}).Has("error")) << address;
  }
}

TEST_F(OutsideTest, ADataFolderIsADevice) {
  std::string id = Device::Id();
  EXPECT_EQ(id.size(), 32u);
  {
    // While it lives, the inner folder takes the place of the outer one, and a new folder means a
    // new id. When it goes, the outer folder with its stored id counts again.
    TemporaryFolder other;
    EXPECT_NE(Device::Id(), id);
  }
  EXPECT_EQ(Device::Id(), id);
}

TEST_F(OutsideTest, AWebViewFollowsItsPages) {
  Http::SetLocalHandler([](const HttpRequest& request) -> HttpAnswer {
    if (request.address != "local:/shop/login?id=1") return {.status = 200, .body = "done"};
    return {
        .status = 200,
        .body =
            "<html><head><title>Sign in</title><style>b{}</style></head><body><p>Tom &amp; <b>Ann</b></p>"
            "<form action='callback?id=1'><button>Go\n on</button></form><a href=\"/help\">Help</a></body>"};
  });
  WebView view;
  view.onStarted = [&](const std::string& address) {
    heard += "started " + address + ";";
    // Stopped before the page is loaded, so no status follows "/help" in the record, and the
    // sign-in page stays with its parts. That is why Tap(1) further down still finds its button.
    if (address.ends_with("/help")) view.Stop();
  };
  view.onFinished = [&](int status, const std::string&) { heard += std::to_string(status) + ";"; };
  view.Load("local:/shop/login?id=1");
  for (int i = 0; i < 3; ++i) RunFrame(0.1f);
  EXPECT_EQ(view.Title(), "Sign in");
  // Text, button and link become one part each. The bold name joins the text around it, &amp;
  // becomes a plain sign, and the line break in the button shrinks to one space.
  ASSERT_EQ(view.Parts().size(), 3u);
  EXPECT_EQ(view.Parts()[0].text, "Tom & Ann");
  EXPECT_EQ(view.Parts()[1].text, "Go on");
  // The link "/help" starts at the root and leads to local:/help. The form's "callback?id=1"
  // replaces only the last piece of the path and leads to local:/shop/callback?id=1.
  view.Tap(2);
  for (int i = 0; i < 3; ++i) RunFrame(0.1f);
  view.Tap(1);
  for (int i = 0; i < 3; ++i) RunFrame(0.1f);
  EXPECT_EQ(heard,
            "started local:/shop/login?id=1;200;started local:/help;started local:/shop/callback?id=1;200;");
  // The fixture resets Outside but not Http, so the handler is taken away here.
  Http::SetLocalHandler({});
}

TEST(WebView, ResolvesAddresses) {
  // Each row holds a page, a link on it and the expected address. In the last one the colon stands
  // behind the question mark, so "b?u=c" must not be taken for a scheme.
  const std::string_view cases[][3] = {
      {"https://a.b/c/d?e", "f?g", "https://a.b/c/f?g"}, {"https://a.b", "f", "https://a.b/f"},
      {"https://a.b/c/d", "/f", "https://a.b/f"},        {"https://a.b/c", "//x.y/z", "https://x.y/z"},
      {"https://a.b/c?d", "?e", "https://a.b/c?e"},      {"https://a.b/c", "http://x", "http://x"},
      {"local:/a", "b?u=c:d", "local:/b?u=c:d"},
  };
  for (const auto& [page, link, result] : cases) EXPECT_EQ(ResolveAddress(page, link), result);
}

}  // namespace
}  // namespace engine
