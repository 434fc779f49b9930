/*
 * Moves a carousel frame by frame without a scene and checks where it halts, then tests the
 * camera's field of view and the sorting of web addresses. A finger's way is spread over its
 * frames with Drag and Step, Release ends it, and the row must then settle by itself exactly
 * before a display.
 */
#include <gtest/gtest.h>

#include "partnerui/CarouselMotion.h"
#include "partnerui/RavurerLandmarkInteriorCameraScript.h"
#include "partnerui/RavurerWebView.h"

namespace casmora {
namespace {

constexpr float kFrame = 1 / 60.0f, kSpacing = 4;

// Until it stands still, which it must within some seconds.
void Settle(CarouselMotion& row) {
  // 600 frames are ten seconds; Step tells when the row stands still.
  for (int frame = 0; frame < 600; ++frame)
    if (row.Step(kFrame)) return;
  FAIL() << "it still moves";
}

CarouselMotion RowAt(int index) {
  CarouselMotion row(kSpacing, 5);
  // A new row already stands before display 0.
  if (index == 0) return row;
  row.GoTo(index);
  Settle(row);
  return row;
}

TEST(CarouselTest, ComesToAHaltBeforeADisplayWhateverTheFingerDoes) {
  struct Case {
    int from;
    float way, seconds;
    int front;
  };
  // Displays are 4 apart: 1.0 is a quarter of the way and falls back, 1.6 is 40 percent and goes
  // on. A flick of 6 in 0.2 seconds makes 30 a second, which carries it past several displays to
  // the last, index 4.
  for (const Case& test : {Case{0, -1.0f, 0.5f, 0},  // too little
                           Case{0, -1.6f, 0.7f, 1},  // enough to go on
                           Case{1, 1.6f, 0.7f, 0},   // and back
                           Case{0, -6, 0.2f, 4},     // a flick as far as it goes
                           Case{4, -6, 0.2f, 4},     // no further than the last one
                           Case{0, 6, 0.2f, 0}}) {   // nor before the first
    CarouselMotion row = RowAt(test.from);
    for (float time = 0; time < test.seconds; time += kFrame) {
      row.Drag(test.way * kFrame / test.seconds, kFrame);
      row.Step(kFrame);
    }
    row.Release(test.way, test.seconds);
    Settle(row);
    EXPECT_EQ(row.Front(), test.front) << test.from << " moved by " << test.way;
    // Compared exactly, so the row has to end on the place itself and not merely near it: -16 for
    // display 4.
    EXPECT_EQ(row.Offset(), -kSpacing * static_cast<float>(test.front));
  }
}

TEST(CarouselTest, StandsStillWhenThePlayerHasTurnedBack) {
  CarouselMotion row = RowAt(2);
  row.Drag(-2, kFrame);
  row.Step(kFrame);
  row.Drag(0.5f, kFrame);
  row.Step(kFrame);
  // The finger went 2 one way and 0.5 back, which makes 1.5 in all. Which display it ends at is
  // left open, as long as it isn't between two.
  row.Release(-1.5f, 1);
  Settle(row);
  EXPECT_EQ(row.Offset(), -kSpacing * static_cast<float>(row.Front()));
}

TEST(InteriorTest, NarrowScreensSeeMoreOfTheHeight) {
  using Eye = RavurerLandmarkInteriorCameraScript;
  EXPECT_NEAR(Eye::FieldOfView(39.1f, 56, 2.165f), 39.1f, 0.01f);
  // On a straight line between the other two: (2.165 - 1.778) / (2.165 - 1.33) is 0.464, and 39.1
  // + 0.464 * 16.9 gives 46.94.
  EXPECT_NEAR(Eye::FieldOfView(39.1f, 56, 16 / 9.0f), 46.94f, 0.01f);
  EXPECT_NEAR(Eye::FieldOfView(39.1f, 56, 1.33f), 56, 0.01f);
}

TEST(InteriorTest, PagesOfThePartnerGoWhereTheyBelong) {
  using namespace RavurerWebView;
  // The empty entry must not match, though any path begins with an empty string. Case doesn't
  // count: /help also catches /Help/1.
  const std::vector<std::string> forBrowser = {"", "/help"};
  EXPECT_EQ(WayOf("https://www.ravurer.example/password", forBrowser), Way::Here);
  EXPECT_EQ(WayOf("https://www.ravurer.example/Help/1", forBrowser), Way::Browser);
  EXPECT_EQ(WayOf("https://game.example/ravurer/LoginCallback?code=1", forBrowser), Way::SignedIn);
}

}  // namespace
}  // namespace casmora
