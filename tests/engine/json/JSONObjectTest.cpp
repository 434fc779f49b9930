/*
 * Covers reading, changing and writing JSON objects. Most tests go from text to object and back to
 * text, which shows order, digits and escapes at once. Copies share their members and Clone
 * separates them, so a change through one copy, or through a nested object, shows in the others.
 * Bad text and impossible conversions have to end in JSONError or an empty TryParse.
 */
#include "engine/json/JSONObject.h"

#include <gtest/gtest.h>

#include "engine/json/WrittenText.h"

namespace engine {
namespace {

TEST(JSONObject, KeepsOrderAndEveryDigit) {
  // The two long numbers are the ends of the unsigned and the signed 64-bit range. A double would
  // round the first one up to 18446744073709551616.
  const std::string text =
      R"({"z":1,"a":[true,null,-2.5,[],{}],"big":18446744073709551615,"low":-9223372036854775808,"t":"é\n\u0001\"\\😀"})";
  JSONObject object = JSONObject::Parse(text);
  EXPECT_EQ(object.ToText(), text);
  EXPECT_EQ(object.Get<uint64_t>("big"), 18446744073709551615u);
  // Widened to a double, 0.1f would print as 0.10000000149011612.
  object.Set("z", 0.1f);  // keeps its place and stays short
  object.Remove("a");
  EXPECT_TRUE(object.ToText().starts_with(R"({"z":0.1,"big":)"));
}

TEST(JSONObject, CanBeReadWhenNeeded) {
  // The string "}\"{" holds braces and an escaped quote, so whoever skips a nested value by
  // counting brackets has to recognise strings too.
  const std::string text =
      R"({"a":{"x":{"y":[1,{"z":"}\"{"}]},"t":"é\"\\","n":-12,"r":0.1,"big":18446744073709551615},"b":{},"\"":[],"c":null})";
  const JSONObject whole = JSONObject::Parse(text), record = ReadWhenNeeded(text);
  EXPECT_EQ(record.ToText(), text);
  EXPECT_EQ(record.Object("a").Text("t"), "é\"\\");
  // Reading one member must not change how the rest is written.
  EXPECT_EQ(record.ToText(), text);
  EXPECT_EQ(record.Clone(), whole);
  EXPECT_EQ(record, whole);
  // The record is const, yet Object hands out the shared nested object, and changes made through
  // it have to appear in the text.
  record.Object("b").Set("new", 1);
  record.Object("a").Clear();
  EXPECT_EQ(record.ToText(), R"({"a":{},"b":{"new":1},"\"":[],"c":null})");
  // The first 30 bytes end inside the array "y". The error may come from either of the two calls.
  EXPECT_THROW(ReadWhenNeeded(text.substr(0, 30)).Count(), JSONError);
}

TEST(JSONObject, ReadsConvert) {
  JSONObject o = JSONObject::Parse(
      R"({"number":" -12 ","real":"2.75","time":1700000000123,"yes":"TRUE","one":1,"list":["1",2],)"
      R"("nested":{"a":1},"v":{"x":1,"y":"2.5"},"none":null,"word":"many","huge":5000000000})");
  EXPECT_EQ(o.Get<int>("number"), -12);
  EXPECT_EQ(o.Get<int>("real"), 2);
  EXPECT_FLOAT_EQ(o.Get<float>("real"), 2.75f);
  EXPECT_EQ(o.Text("time"), "1700000000123");
  EXPECT_TRUE(o.Get<bool>("yes") && o.Get<bool>("one"));
  EXPECT_EQ(o.Get<std::vector<int>>("list"), (std::vector{1, 2}));
  EXPECT_EQ(o.Text("nested"), R"({"a":1})");
  EXPECT_EQ(o.Get<Vector2>("v"), (Vector2{1, 2.5f}));
  // A null and an absent member read alike, as the zero or empty value of the type.
  for (const char* missing : {"none", "missing"}) {
    EXPECT_EQ(o.Get<int64_t>(missing), 0);
    EXPECT_EQ(o.Text(missing), "");
    EXPECT_FALSE(o.Get<bool>(missing));
    EXPECT_TRUE(o.Get<std::vector<std::string>>(missing).empty());
  }
  EXPECT_THROW(o.Get<int>("word"), JSONError);
  EXPECT_THROW(o.Get<float>("word"), JSONError);
  EXPECT_THROW(o.Get<bool>("word"), JSONError);
  // 5000000000 is above the largest int, 2147483647, and must not be wrapped. The next line
  // refuses -12 as unsigned for the same reason.
  EXPECT_THROW(o.Get<int>("huge"), JSONError);
  EXPECT_THROW(o.Get<uint64_t>("number"), JSONError);
  EXPECT_THROW(o.Object("list"), JSONError);
}

TEST(JSONObject, AMissingObjectIsStoredAndShared) {
  JSONObject record;
  // Copied while still empty, the copy nevertheless sees the object that Object("profile") creates
  // and stores a line later.
  JSONObject copy = record;
  record.Object("profile").Set("name", "Ann");
  EXPECT_EQ(copy.ToText(), R"({"profile":{"name":"Ann"}})");
  JSONObject own = record.Clone();
  own.Object("profile").Set("name", "Bob");
  EXPECT_EQ(record.Object("profile").Text("name"), "Ann");
}

TEST(JSONObject, FindsAmongThousandsThroughEveryChange) {
  JSONObject object;
  for (int i = 0; i < 5000; ++i) object.Set("key" + std::to_string(i), i);
  // Five names go (0, 1000, 2000, 3000 and 4000) and one comes back, which leaves 4996. A name set
  // again after its removal goes to the end.
  for (int i = 0; i < 5000; i += 1000) object.Remove("key" + std::to_string(i));
  object.Set("key1000", -1);
  EXPECT_EQ(object.Count(), 4996u);
  EXPECT_EQ(object.Get<int>("key4999"), 4999);
  EXPECT_EQ(object.Names().back(), "key1000");
  EXPECT_FALSE(object.Has("key0"));
  EXPECT_EQ(object, JSONObject::Parse(object.ToText()));
}

TEST(JSONObject, BadTextIsAnErrorWithItsPlace) {
  for (const char* text : {"", "{", "[1]", "{\"a\":1}x", "{\"a\":\"\xff\"}", "{\"a\":1e999}"}) {
    EXPECT_FALSE(JSONObject::TryParse(text)) << text;
  }
  // So deep a nesting has to be refused before recursion uses up the stack.
  EXPECT_FALSE(JSONObject::TryParse("{\"a\":" + std::string(100000, '[')));
  try {
    JSONObject::Parse("{\"a\":1,\n\"b\":oops}");
    FAIL();
  } catch (const JSONError& error) {
    EXPECT_TRUE(std::string_view(error.what()).starts_with("parse error at line 2, column 5"))
        << error.what();
  }
  JSONObject loop;
  loop.Set("self", loop);
  EXPECT_THROW(loop.ToText(), JSONError);
  // Takes the object out of itself again before it is destroyed.
  loop.Clear();
}

}  // namespace
}  // namespace engine
