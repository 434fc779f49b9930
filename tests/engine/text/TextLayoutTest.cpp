/*
 * Lays out short texts in boxes of known size and checks what comes out: characters without their
 * tags, glyphs with size and color, line breaks, carets, links and bounds. Character indexes count
 * the text after its tags are taken out, in reading order and not in screen order. Heights grow
 * upwards, so later lines have a smaller y. The last tests turn to the font stacks below the
 * layout, which find a glyph in a fallback when the main font lacks it.
 */
#include "engine/text/TextLayout.h"

#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/text/ArabicForms.h"

namespace engine {
namespace {

// The box is wide enough that these short samples need no care for width; only the parsing of tags
// and bytes shows.
std::string Shown(std::string_view text) {
  return FromCharacters(TextLayout(text, {}, {0, 0, 1000, 1000}).Characters());
}

// The lines of a text, seen by which characters share a height.
std::vector<std::string> Lines(std::string_view text, const TextStyle& style, float width) {
  TextLayout layout(text, style, {0, 0, width, 1000});
  std::vector<std::string> lines;
  float y = -1;
  for (int i = 0; i < layout.CharacterCount(); ++i) {
    float foot = layout.CaretBefore(i).foot.y;
    // The first character opens a line whatever y starts as. A line break character still belongs
    // to the line that it ends, which is why "one two\\n" keeps its own.
    if (lines.empty() || foot != y) lines.emplace_back();
    y = foot;
    lines.back() += FromCharacters(layout.Characters().substr(static_cast<size_t>(i), 1));
  }
  return lines;
}

// A tag counts only with a valid value and its partner. An unclosed or stray one stays visible
// while a good pair around it still works, and sizes of -5 or 99999 are refused like x. Each
// broken byte becomes one replacement character, and the bracket after the first one survives.
TEST(TextLayoutTest, TagsThatDoNotParseAreText) {
  const std::pair<const char*, const char*> cases[] = {
      {"<color=#ffffff><size=75>Hello</size></color>", "Hello"},
      {"<color=#FFFFFFB0>a</color><b>b</b><link=terms>c</link>", "abc"},
      {"<size=60><b>Ann</size>", "<b>Ann"},
      {"<size=60>Ann</b></size>", "Ann</b>"},
      {"<size=60></size></size>", "</size>"},
      {"<size=x>a</size><size=-5>b</size><size=99999>c</size>",
       "<size=x>a</size><size=-5>b</size><size=99999>c</size>"},
      {"<color=#12>a</color> 3 < 5 > 4 <", "<color=#12>a</color> 3 < 5 > 4 <"},
      {"broken \xC3( \xFF bytes", "broken \uFFFD( \uFFFD bytes"},
  };
  for (auto [text, shown] : cases) EXPECT_EQ(Shown(text), shown) << text;
}

// An inner size replaces the outer one instead of scaling it: 30, 50, 20 and back to 50 after the
// closing tag. The c keeps the red of the tag around it, as its own tag sets only a size.
TEST(TextLayoutTest, TagsInsideOfEachOtherAddUp) {
  TextLayout layout("a<size=50><color=#FF0000>b<size=20>c</size></color>d</size>", {.size = 30},
                    {0, 0, 900, 90});
  std::vector<float> sizes;
  std::vector<bool> colored;
  for (const auto& glyph : layout.Glyphs()) {
    sizes.push_back(glyph.size);
    colored.push_back(glyph.color.has_value());
  }
  EXPECT_EQ(sizes, (std::vector<float>{30, 50, 20, 50}));
  EXPECT_EQ(colored, (std::vector<bool>{false, true, true, false}));
}

TEST(TextLayoutTest, LinesBreakAsTheScriptAsks) {
  struct Case {
    const char* text;
    float width;
    std::vector<std::string> lines;
  };
  // A blank at a break stays on the upper line, and a hyphen allows a break after it. French
  // quotes and the exclamation mark hold on to their blanks, so « Casmora » ! moves down in one
  // piece. Thai writes no blanks between words, yet the break must fall between two words. A word
  // wider than the box is cut where the room ends.
  const Case cases[] = {
      {"one two\nthree", 300, {"one two\n", "three"}},
      {"sell well-known homes", 190, {"sell well-", "known ", "homes"}},
      {"Ton « Casmora » !", 240, {"Ton ", "« Casmora » !"}},
      {"あいうえ。お", 4.2f * 36, {"あいう", "え。お"}},  // no line begins with a full stop
      {"ซื้อบ้านเก่า", 140, {"ซื้อบ้าน", "เก่า"}},
      {"낡은 집을", 100, {"낡은 ", "집을"}},
      {"Unbreakable", 100, {"Unbr", "eaka", "ble"}},
  };
  for (const Case& one : cases) EXPECT_EQ(Lines(one.text, {.size = 36}, one.width), one.lines) << one.text;
}

TEST(TextLayoutTest, CentredLinesAreOfEvenLength) {
  const char* text = "Collect the finished job first!";
  TextStyle style{.size = 36};
  // Being 20 short of its full width, the text needs exactly one break. Aligned as usual, the
  // first line takes all it can and leaves "first!" alone; centred, the break moves forward to
  // balance both lines.
  float width = TextLayout::PreferredSize(text, style).x - 20;
  EXPECT_EQ(Lines(text, style, width).back(), "first!");
  style.alignment = TextAlignment::MiddleCenter;
  EXPECT_EQ(Lines(text, style, width), (std::vector<std::string>{"Collect the ", "finished job first!"}));
}

TEST(TextLayoutTest, BestFitTakesTheLargestSizeThatFits) {
  TextStyle style{.bestFit = true, .minSize = 10, .maxSize = 75};
  EXPECT_EQ(TextLayout("<size=75>SELL</size>", style, {0, 0, 400, 80}).FontSize(), 75);

  const char* longText = "<size=75>A long <size=150>translation</size> of it</size>";
  // Tags shrink along with the fitted size, measured against the maximum of 75: a tag of 75 gives
  // the fitted size itself and one of 150 gives twice that. Glyph 7 is the t of "translation",
  // since blanks have glyphs here too.
  TextLayout fitted(longText, style, {0, 0, 400, 80});
  float size = fitted.FontSize();
  EXPECT_GT(size, 10);
  EXPECT_LE(fitted.Bounds().width, 400.1f);
  EXPECT_FLOAT_EQ(fitted.Glyphs().front().size, size);
  EXPECT_FLOAT_EQ(fitted.Glyphs()[7].size, size * 2);  // "translation" shrinks by the same factor

  TextStyle larger{.size = size + 1, .markup = false};
  TextLayout next("A long translation of it", larger, {0, 0, 400, 80});
  EXPECT_LE(next.FontSize(), 75);
  // No size makes 3000 letters fit, so the search ends at the minimum instead of going below it.
  EXPECT_EQ(TextLayout(std::string(3000, 'w'), style, {0, 0, 100, 20}).FontSize(), 10);
}

TEST(TextLayoutTest, ATextFitsIntoTheSizeThatItPrefers) {
  for (const char* text : {"Market Street 25", "بيت جديد", "新しい家", "a <size=80>b</size>\nccc", ""}) {
    Vector2 size = TextLayout::PreferredSize(text, {});
    // The preferred size is handed back as the box, where a rounding error would be enough to wrap
    // or cut the text. The sizes are therefore compared exactly, also for the empty text.
    TextLayout layout(text, {.overflow = TextOverflow::Cut}, {0, 0, size.x, size.y});
    EXPECT_EQ(layout.Bounds().Size(), size) << text;
    EXPECT_FLOAT_EQ(TextLayout::PreferredSize(text, {}, size.x).y, size.y) << text;
  }
}

// The dots are the single character U+2026 and count towards the width, so letters have to give
// way to them.
TEST(TextLayoutTest, TooLongTextEndsWithDots) {
  TextStyle style{.wraps = false, .overflow = TextOverflow::Ellipsis};
  TextLayout layout("A name that is much too long", style, {0, 0, 200, 50});
  EXPECT_LE(layout.Bounds().width, 200.1f);
  EXPECT_EQ(layout.Glyphs().back().id, FontStack::Standard()->Main(false)->GlyphOf(U'\u2026'));
  EXPECT_EQ(layout.Glyphs().front().id, FontStack::Standard()->Main(false)->GlyphOf(U'A'));
}

TEST(TextLayoutTest, ArabicRunsFromTheRightAndKeepsNumbersInOrder) {
  TextLayout layout("بيت 25", {}, {0, 0, 500, 50});
  auto x = [&](int character) { return layout.CaretBefore(character).foot.x; };
  // Characters 0 to 2 are the word and 4 and 5 the digits. The word starts furthest right, the
  // number stands left of it, and within the number the 2 is still left of the 5.
  EXPECT_GT(x(0), x(1));
  EXPECT_GT(x(2), x(4));
  EXPECT_LT(x(4), x(5));
}

TEST(TextLayoutTest, JoinedFormsLookLikeThePlainText) {
  std::string plain = "مرحبا بك في المدينة", joined = JoinedForms(plain);
  EXPECT_NE(joined, plain);
  // Joining twice must change nothing more, so text that has already been through it can be passed
  // again.
  EXPECT_EQ(JoinedForms(joined), joined);
  EXPECT_EQ(JoinedForms("Hello"), "Hello");
  float width = TextLayout::PreferredSize(plain, {}).x;
  EXPECT_NEAR(TextLayout::PreferredSize(joined, {}).x, width, width * 0.02f);
}

TEST(TextLayoutTest, CapitalsChangeWhatIsDrawnNotTheText) {
  const TextStyle capitals{.capitals = true};
  // The ç shows that capitals are not limited to ASCII. The characters stay as written, while the
  // width is that of the capital text.
  const TextLayout layout("<b>Gar\u00e7on</b>, 2", capitals, {0, 0, 500, 50});
  EXPECT_EQ(FromCharacters(layout.Characters()), "Gar\u00e7on, 2");
  EXPECT_FLOAT_EQ(layout.Bounds().width, TextLayout::PreferredSize("<b>GAR\u00c7ON</b>, 2", {}).x);
}

TEST(TextLayoutTest, HeavyLettersTakeMoreRoomInEveryScript) {
  // Both styles are bold, so the named font stack alone makes the difference, and it has to do so
  // for each of the five scripts.
  const TextStyle bold{.bold = true}, heavy{.font = FontStack::Named("Quicksand Heavy"), .bold = true};
  for (const char* text : {"House", "Дом", "منزل", "家", "집"})
    EXPECT_GT(TextLayout::PreferredSize(text, heavy).x, TextLayout::PreferredSize(text, bold).x) << text;
}

TEST(TextLayoutTest, CaretsAreFoundWhereTheyStand) {
  TextLayout layout("Two lines of text\nand a third one", {}, {0, 0, 200, 300});
  // More than two lines means that at least one break comes from wrapping and not from the line
  // break character. At such a break one place could stand on either line, so CaretBefore and
  // CaretAt have to agree.
  ASSERT_GT(layout.LineCount(), 2);
  for (int place = 0; place <= layout.CharacterCount(); ++place) {
    auto caret = layout.CaretBefore(place);
    EXPECT_EQ(layout.CaretAt({caret.foot.x, caret.foot.y + caret.height / 2}), place);
  }
  // Points outside the text still give a place: far above it the first one, far below it the last.
  EXPECT_EQ(layout.CaretAt({-100, 1000}), 0);
  EXPECT_EQ(layout.CaretAt({1000, -1000}), layout.CharacterCount());
}

TEST(TextLayoutTest, LinksAreFoundUnderAPoint) {
  TextLayout layout("I accept the <link=\"terms\">terms</link> and <link=privacy>more</link>", {},
                    {0, 0, 900, 50});
  auto linkAt = [&](int character) {
    auto caret = layout.CaretBefore(character);
    // A caret stands on the edge between two characters, so the point is moved a little right and
    // up to lie on the letter itself. Character 3 is in "accept", 15 in "terms" and 23 starts
    // "more".
    return layout.LinkAt({caret.foot.x + 3, caret.foot.y + 10});
  };
  EXPECT_EQ(linkAt(3), -1);
  EXPECT_EQ(layout.Links().at(static_cast<size_t>(linkAt(15))), "terms");
  EXPECT_EQ(layout.Links().at(static_cast<size_t>(linkAt(23))), "privacy");
}

TEST(FontTest, FallbacksHelpOutAndGrow) {
  FontStackPtr fonts = FontStack::Standard();
  EXPECT_EQ(fonts->Missing(U"aßñЖبกあ中한😀"), U"");
  constexpr char32_t kRune = 0x10330;  // Gothic
  EXPECT_EQ(fonts->Missing(U"a\U00010330"), std::u32string(1, kRune));
  // Needs the Gothic font to be installed. Without it the loop adds nothing and the next check
  // fails.
  for (const std::string& path : SystemFontFiles()) {
    if (path.ends_with("NotoSansGothic-Regular.ttf")) fonts->AddFallback(Font::Open(path));
  }
  EXPECT_TRUE(fonts->Has(kRune));
  EXPECT_GT(fonts->Width(kRune, 40), 0);
}

TEST(FontTest, AMissingFontNamesItsFileAndTheRestGoesOn) {
  try {
    Font::Open("/nowhere/Fancy.ttf");
    FAIL();
  } catch (const std::runtime_error& error) {
    EXPECT_NE(std::string(error.what()).find("/nowhere/Fancy.ttf"), std::string::npos);
  }
  std::string heard;
  // The listener writes into a local string, so it has to be removed before that string goes away.
  // An unknown name is only logged, and the stack returned can still show Latin letters.
  int listening = log::Listen([&](const LogLine& line) { heard += line.text; });
  FontStackPtr other = FontStack::Named("Fancy");
  log::StopListening(listening);
  EXPECT_NE(heard.find("Fancy"), std::string::npos);
  EXPECT_TRUE(other->Has(U'a'));
}

}  // namespace
}  // namespace engine
