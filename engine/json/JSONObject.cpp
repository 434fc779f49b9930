/*
 * Holds JSON as a tree of objects and values, reads it from text and writes it back. Parsing runs
 * through Builder, which stacks the open levels and puts each finished value into the one around
 * it. An object may also carry its written text unread; Data::Read splits that into members at the
 * first look, and inner objects stay unread in turn. Copies of an object share one Data, so a
 * change through one shows in all, and Clone makes a separate tree. The To methods convert
 * leniently between kinds and throw JSONError where that fails.
 */
#include "engine/json/JSONObject.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <functional>
#include <nlohmann/json.hpp>

#include "engine/base/Numbers.h"
#include "engine/base/Strings.h"
#include "engine/json/WrittenText.h"

namespace engine {
namespace {

// Deeper data is damaged or meant to do harm. The game's own reaches about a dozen levels.
constexpr size_t kDeepest = 200;
constexpr size_t kSmallObject = 12;  // up to here a walk over the names is as fast as the index

// For error messages: quoted, and cut after 40 characters so that a whole document doesn't end up
// in one.
std::string Shown(std::string_view text) {
  constexpr size_t kMost = 40;
  std::string_view start = FirstCharacters(text, kMost);
  return fmt::format("\"{}{}\"", start, start.size() < text.size() ? "..." : "");
}

std::string NumberText(double number) {
  char text[32];
  return std::string(text, std::to_chars(text, text + sizeof text, number).ptr);
}

JSONError NoNumber(std::string_view text) {
  return JSONError(Shown(text) + " is no number");
}

// Fractions are cut off.
template <typename T>
T WholeNumber(double number) {
  constexpr double kLowest = static_cast<double>(std::numeric_limits<T>::min());
  // The first value too high, 2 to the 63rd or 64th, because a double holds it exactly, unlike the
  // highest value of T. The limits fit 64-bit types only.
  constexpr double kTooHigh = std::is_signed_v<T> ? 0x1p63 : 0x1p64;
  number = std::trunc(number);
  // Written as a negated test so that NaN, for which every comparison is false, is refused too.
  if (!(number >= kLowest && number < kTooHigh)) throw JSONError(NumberText(number) + " is out of range");
  return static_cast<T>(number);
}

void WriteText(std::string& out, std::string_view text) {
  out += '"';
  // Text before this place has been copied. Plain characters are only passed over and then copied
  // in one run when an escape or the end comes: for a"b the run "a" goes out at the quote and "b"
  // at the end.
  size_t written = 0;
  for (size_t at = 0; at < text.size();) {
    auto byte = static_cast<unsigned char>(text[at]);
    if (byte >= 0x20 && byte < 0x80 && byte != '"' && byte != '\\') {
      ++at;
      continue;
    }
    size_t start = at;
    char32_t character = NextCharacter(text, at);
    // Characters beyond ASCII stay in the run as they are. Where NextCharacter yields 0xFFFD, that
    // character is written in place of the bytes it read.
    if (byte >= 0x80 && character != 0xFFFD) continue;
    out.append(text, written, start - written);
    written = at;
    switch (character) {
      case '"':
        out += "\\\"";
        break;
      case '\\':
        out += "\\\\";
        break;
      case '\n':
        out += "\\n";
        break;
      case '\r':
        out += "\\r";
        break;
      case '\t':
        out += "\\t";
        break;
      case '\b':
        out += "\\b";
        break;
      case '\f':
        out += "\\f";
        break;
      case 0xFFFD:
        AppendCharacter(out, character);
        break;
      default:
        fmt::format_to(std::back_inserter(out), "\\u{:04x}", static_cast<unsigned>(character));
    }
  }
  out.append(text, written);
  out += '"';
}

// ---- Places in a text that Write has made: it has neither blanks nor faults

size_t EndOfString(std::string_view text, size_t at) {
  // Starts at the opening quote and returns the place behind the closing one. A backslash makes it
  // step over the character that follows: in "a\"b" it stops at 2, skips the quote at 3, finds the
  // one at 5 and returns 6.
  do {
    at = text.find_first_of("\"\\", at + 1);
    if (at == text.npos) throw JSONError("a text has no end");
  } while (text[at] == '\\' && ++at);
  return at + 1;
}

size_t EndOfValue(std::string_view text, size_t at) {
  if (text[at] == '"') return EndOfString(text, at);
  // Numbers and words end at a comma or the brace of their object. A closing bracket needn't be
  // looked for, as lists are stepped over whole below.
  if (text[at] != '{' && text[at] != '[') return std::min(text.find_first_of(",}", at), text.size());
  for (int depth = 0; at < text.size();) {
    // Braces and brackets inside a text must not count towards the depth.
    if (text[at] == '"') {
      at = EndOfString(text, at);
      continue;
    }
    const char letter = text[at++];
    if (letter == '{' || letter == '[') ++depth;
    if ((letter == '}' || letter == ']') && --depth == 0) return at;
  }
  throw JSONError("an object has no end");
}

// Takes the cheap ways first: an object is only stored as text, a text without escapes is cut out
// of its quotes and a whole number read directly. Lists, fractions, words and escaped texts go to
// the parser.
JSONValue ReadValue(std::string_view text) {
  if (text.starts_with('{')) return ReadWhenNeeded(text);
  if (text.starts_with('"') && text.find('\\') == text.npos) return text.substr(1, text.size() - 2);
  if (auto number = ParseNumber<int64_t>(text)) return *number;
  return JSONValue::Parse(text);
}

// Builds the tree while the text is read.
class Builder : public nlohmann::json_sax<nlohmann::json> {
 public:
  JSONValue result;

  bool null() override { return Add({}); }
  bool boolean(bool value) override { return Add(value); }
  bool number_integer(int64_t value) override { return Add(value); }
  bool number_unsigned(uint64_t value) override { return Add(value); }
  bool number_float(double value, const std::string&) override { return Add(value); }
  bool string(std::string& value) override { return Add(std::move(value)); }
  bool binary(nlohmann::json::binary_t&) override { return false; }
  bool start_object(size_t) override { return Open(true); }
  bool start_array(size_t) override { return Open(false); }
  bool end_object() override { return Close(); }
  bool end_array() override { return Close(); }
  bool key(std::string& name) override {
    // Waits in its own level until the value is complete; objects and lists opened meanwhile have
    // levels, and names, of their own.
    open_.back().name = std::move(name);
    return true;
  }
  bool parse_error(size_t, const std::string&, const nlohmann::detail::exception& error) override {
    std::string_view reason = error.what();
    reason.remove_prefix(std::min(reason.size(), reason.find("] ") + 2));  // the library's own error number
    throw JSONError(std::string(reason));
  }

 private:
  struct Level {
    std::optional<JSONObject> object;  // else a list
    std::vector<JSONValue> list;
    std::string name;  // of the member that comes next
  };

  bool Open(bool isObject) {
    // Allows 200 open levels, the same as Write, whose depth starts at 1. So what could be parsed
    // can be written again.
    if (open_.size() >= kDeepest) throw JSONError("nested too deeply");
    open_.emplace_back();
    if (isObject) open_.back().object.emplace();
    return true;
  }
  bool Close() {
    // The level has to leave the stack before Add runs, which then finds the surrounding level on
    // top, or none when this was the outermost value.
    Level level = std::move(open_.back());
    open_.pop_back();
    return Add(level.object ? JSONValue(*std::move(level.object)) : JSONValue(std::move(level.list)));
  }
  bool Add(JSONValue value) {
    if (open_.empty()) {
      result = std::move(value);
    } else if (Level& level = open_.back(); level.object) {
      // Set, not a plain append: when a name comes twice, the later value wins and keeps the place
      // of the first.
      level.object->Set(level.name, std::move(value));
    } else {
      level.list.push_back(std::move(value));
    }
    return true;
  }

  std::vector<Level> open_;
};

}  // namespace

struct JSONObject::Data {
  std::string unread;  // while nobody has looked into the object; the rest is empty then
  std::vector<JSONMember> members;
  // Positions in `members` by the hash of the name, open addressing; empty for a small object.
  std::vector<uint32_t> index;

  static constexpr uint32_t kFree = ~0u;

  // The entry of this name, or the free one where it belongs.
  uint32_t& Slot(std::string_view name) {
    // The index size is a power of two, so the mask keeps the hash and the steps after it inside.
    // The search ends because Add leaves at least half of the entries free.
    size_t mask = index.size() - 1;
    size_t at = std::hash<std::string_view>()(name) & mask;
    while (index[at] != kFree && members[index[at]].name != name) at = (at + 1) & mask;
    return index[at];
  }
  // The pointer holds only until members are added or removed, since both can move them in memory.
  JSONMember* Find(std::string_view name) {
    if (index.empty()) {
      auto found = std::ranges::find(members, name, &JSONMember::name);
      return found == members.end() ? nullptr : &*found;
    }
    uint32_t position = Slot(name);
    return position == kFree ? nullptr : &members[position];
  }
  // Doesn't look whether the name exists; Set does that first. With 13 members the index is built
  // with 64 entries, and the 33rd member, over half of that, has it rebuilt with 128.
  void Add(std::string_view name, JSONValue value) {
    members.push_back({std::string(name), std::move(value)});
    if (members.size() > std::max(kSmallObject, index.size() / 2)) {
      Reindex();
    } else if (!index.empty()) {
      Slot(name) = static_cast<uint32_t>(members.size() - 1);
    }
  }
  // Whoever needs the members comes through here, so that an unread text is split first.
  Data& Read() {
    if (!unread.empty()) ReadMembers();
    return *this;
  }
  void ReadMembers() {
    // Moved out first, which marks the object as read. The text must stay alive in this local, as
    // the pieces below only point into it.
    const std::string written = std::exchange(unread, {});
    const std::string_view text = written;
    // Starts behind the opening brace and ends at once for "{}". In {"a":1} the name runs from 1
    // to the colon at 4, the value from 5 to 6, and the next place, 7, is the end.
    for (size_t at = 1; at < text.size() && text[at] == '"';) {
      const size_t colon = EndOfString(text, at), end = EndOfValue(text, colon + 1);
      Add(ReadValue(text.substr(at, colon - at)).As<std::string>(),
          ReadValue(text.substr(colon + 1, end - colon - 1)));
      at = end + 1;
    }
  }
  // Builds the index anew from the members. Needed after a removal as well, because later members
  // move up and their stored positions no longer fit. Up to 12 members it stays empty and Find
  // walks over the names.
  void Reindex() {
    index.clear();
    if (members.size() <= kSmallObject) return;
    size_t size = 64;
    while (size < members.size() * 3) size *= 2;
    index.assign(size, kFree);
    for (size_t i = 0; i < members.size(); ++i) Slot(members[i].name) = static_cast<uint32_t>(i);
  }
};

JSONObject::JSONObject() : data_(std::make_shared<Data>()) {}

JSONObject::JSONObject(std::initializer_list<std::pair<std::string, JSONValue>> members) : JSONObject() {
  for (const auto& [name, value] : members) Set(name, value);
}

// Nothing is checked here: the text must be an object as Write makes it, without blanks. An empty
// text gives an empty object.
JSONObject ReadWhenNeeded(std::string_view text) {
  JSONObject unread;
  unread.data_->unread = text;
  return unread;
}

JSONObject JSONObject::Parse(std::string_view text) {
  JSONValue value = JSONValue::Parse(text);
  if (value.GetKind() != JSONValue::Kind::Object) throw JSONError(Shown(text) + " is no object");
  return value.As<JSONObject>();
}

// Also gives nothing for sound JSON of another kind, such as a list.
std::optional<JSONObject> JSONObject::TryParse(std::string_view text) {
  try {
    return Parse(text);
  } catch (const JSONError&) {
    return std::nullopt;
  }
}

std::string JSONObject::ToText() const {
  std::string text;
  Write(text, 1);
  return text;
}

void JSONObject::Write(std::string& out, size_t depth) const {
  // Objects share their data, so one can be put inside itself; the limit turns that endless
  // descent into an error.
  if (depth > kDeepest) throw JSONError("an object is nested too deeply or contains itself");
  // An object nobody has looked into goes out as it came in, without being split.
  if (!data_->unread.empty()) {
    out += data_->unread;
    return;
  }
  out += '{';
  for (const JSONMember& member : Members()) {
    if (&member != Members().data()) out += ',';
    WriteText(out, member.name);
    out += ':';
    member.value.Write(out, depth + 1);
  }
  out += '}';
}

JSONObject JSONObject::Clone() const {
  if (!data_->unread.empty()) return JSONObject::Parse(data_->unread);
  JSONObject copy;
  copy.data_->members.reserve(Count());
  for (const JSONMember& member : Members())
    copy.data_->members.push_back({member.name, member.value.Clone()});
  // The positions stay right because the members were copied in the same order.
  copy.data_->index = data_->index;
  return copy;
}

bool JSONObject::Has(std::string_view name) const {
  return Find(name) != nullptr;
}

bool JSONObject::IsObject(std::string_view name) const {
  const JSONValue* value = Find(name);
  return value && value->GetKind() == JSONValue::Kind::Object;
}

bool JSONObject::IsArray(std::string_view name) const {
  const JSONValue* value = Find(name);
  return value && value->GetKind() == JSONValue::Kind::Array;
}

bool JSONObject::IsNull(std::string_view name) const {
  const JSONValue* value = Find(name);
  return value && value->GetKind() == JSONValue::Kind::Null;
}

size_t JSONObject::Count() const {
  return data_->Read().members.size();
}

std::vector<std::string> JSONObject::Names() const {
  std::vector<std::string> names;
  for (const JSONMember& member : Members()) names.push_back(member.name);
  return names;
}

const std::vector<JSONMember>& JSONObject::Members() const {
  return data_->Read().members;
}

std::string JSONObject::Text(std::string_view name) const {
  return Get<std::string>(name);
}

JSONObject JSONObject::Object(std::string_view name) const {
  JSONMember* member = data_->Read().Find(name);
  if (!member || member->value.GetKind() == JSONValue::Kind::Null) {
    JSONObject empty;
    // A missing or null member is created, so that what the caller writes into the result appears
    // in this object. The temporary copy shares the data, which lets a const method do this.
    JSONObject(*this).Set(name, empty);
    return empty;
  }
  try {
    return member->value.As<JSONObject>();
  } catch (const JSONError& error) {
    Fail(name, error);
  }
}

std::vector<JSONObject> JSONObject::Objects(std::string_view name) const {
  std::vector<JSONObject> objects;
  const JSONValue* list = Find(name);
  if (!list) return objects;
  // A member that is no list gives no items and thus an empty result; items that aren't objects
  // are left out.
  for (const JSONValue& item : list->Items()) {
    if (item.GetKind() == JSONValue::Kind::Object) objects.push_back(item.As<JSONObject>());
  }
  return objects;
}

void JSONObject::Set(std::string_view name, JSONValue value) {
  if (JSONMember* member = data_->Read().Find(name)) {
    member->value = std::move(value);
  } else {
    data_->Add(name, std::move(value));
  }
}

void JSONObject::Remove(std::string_view name) {
  if (std::erase_if(data_->Read().members,
                    [name](const JSONMember& member) { return member.name == name; })) {
    data_->Reindex();
  }
}

void JSONObject::Clear() {
  // The unread text has to go too, or the next look would bring the old members back.
  data_->unread.clear();
  data_->members.clear();
  data_->index.clear();
}

// The order of members doesn't matter. As names are unique, equal counts and a match for each
// member of one side are enough.
bool operator==(const JSONObject& a, const JSONObject& b) {
  if (a.data_ == b.data_) return true;
  if (a.Count() != b.Count()) return false;
  return std::ranges::all_of(a.Members(), [&b](const JSONMember& member) {
    const JSONValue* other = b.Find(member.name);
    return other && member.value == *other;
  });
}

const JSONValue* JSONObject::Find(std::string_view name) const {
  const JSONMember* member = data_->Read().Find(name);
  return member ? &member->value : nullptr;
}

// Puts the member's name before the reason, as in: level: "x" is no number.
void JSONObject::Fail(std::string_view name, const std::exception& error) {
  throw JSONError(fmt::format("{}: {}", name, error.what()));
}

JSONValue::JSONValue(const Vector2& v) : JSONValue(JSONObject{{"x", v.x}, {"y", v.y}}) {}
JSONValue::JSONValue(const Vector3& v) : JSONValue(JSONObject{{"x", v.x}, {"y", v.y}, {"z", v.z}}) {}
JSONValue::JSONValue(const Vector4& v)
    : JSONValue(JSONObject{{"x", v.x}, {"y", v.y}, {"z", v.z}, {"w", v.w}}) {}

// Goes through the shortest text of the float, so that 0.1f is kept as 0.1 and not as
// 0.10000000149, which would show when written. Infinity and NaN are taken over directly.
JSONValue::JSONValue(float value) {
  char text[32];
  char* end = std::to_chars(text, text + sizeof text, value).ptr;
  double number = value;
  if (std::isfinite(value)) std::from_chars(text, end, number);
  data_ = number;
}

JSONValue JSONValue::Parse(std::string_view text) {
  Builder builder;
  // The result isn't looked at, because Builder reports faults in the text by throwing from
  // parse_error.
  nlohmann::json::sax_parse(text.begin(), text.end(), &builder);
  return std::move(builder.result);
}

std::string JSONValue::ToText() const {
  std::string text;
  Write(text, 1);
  return text;
}

void JSONValue::Write(std::string& out, size_t depth) const {
  auto add = [&out](auto number) { fmt::format_to(std::back_inserter(out), "{}", number); };
  switch (GetKind()) {
    case Kind::Null:
      out += "null";
      break;
    case Kind::Bool:
      out += std::get<bool>(data_) ? "true" : "false";
      break;
    case Kind::Integer:
      add(std::get<int64_t>(data_));
      break;
    case Kind::Unsigned:
      add(std::get<uint64_t>(data_));
      break;
    case Kind::Float: {
      double number = std::get<double>(data_);
      // JSON has no way to write infinity or NaN, so they become null and are read back as that.
      out += std::isfinite(number) ? NumberText(number) : "null";
      break;
    }
    case Kind::Text:
      WriteText(out, std::get<std::string>(data_));
      break;
    case Kind::Object:
      std::get<JSONObject>(data_).Write(out, depth);
      break;
    case Kind::Array:
      if (depth > kDeepest) throw JSONError("a list is nested too deeply or contains itself");
      out += '[';
      for (const JSONValue& item : Items()) {
        if (&item != Items().data()) out += ',';
        item.Write(out, depth + 1);
      }
      out += ']';
  }
}

JSONValue JSONValue::Clone() const {
  if (GetKind() == Kind::Object) return std::get<JSONObject>(data_).Clone();
  // Other kinds hold their value themselves, so a plain copy is enough. Lists are held through a
  // pointer and need their items cloned one by one.
  if (GetKind() != Kind::Array) return *this;
  std::vector<JSONValue> copies;
  copies.reserve(Items().size());
  for (const JSONValue& item : Items()) copies.push_back(item.Clone());
  return copies;
}

// Other kinds give one shared empty list, so callers can loop without asking for the kind first.
const std::vector<JSONValue>& JSONValue::Items() const {
  static const std::vector<JSONValue> none;
  const List* list = std::get_if<List>(&data_);
  return list ? **list : none;
}

bool operator==(const JSONValue& a, const JSONValue& b) {
  using Kind = JSONValue::Kind;
  auto isNumber = [](const JSONValue& v) {
    return v.GetKind() >= Kind::Integer && v.GetKind() <= Kind::Float;
  };
  // Numbers of different kinds are compared as doubles, so 1 equals 1.0. Otherwise the kind must
  // match: the text "1" isn't the number 1.
  if (a.GetKind() != b.GetKind()) return isNumber(a) && isNumber(b) && a.ToNumber() == b.ToNumber();
  // Compares the items, since data_ holds only a pointer to them.
  if (a.GetKind() == Kind::Array) return a.Items() == b.Items();
  return a.data_ == b.data_;
}

int64_t JSONValue::ToInteger(int64_t lowest, int64_t highest) const {
  int64_t number = 0;
  switch (GetKind()) {
    case Kind::Null:
      return 0;
    case Kind::Bool:
      return std::get<bool>(data_);
    case Kind::Integer:
      number = std::get<int64_t>(data_);
      break;
    case Kind::Float:
      number = WholeNumber<int64_t>(std::get<double>(data_));
      break;
    case Kind::Text: {
      const std::string& text = std::get<std::string>(data_);
      // Tried as a whole number first: by way of a double, integers above 2 to the 53rd could lose
      // their last digits.
      if (auto whole = ParseNumber<int64_t>(text)) {
        number = *whole;
      } else if (auto real = ParseNumber<double>(text)) {
        number = WholeNumber<int64_t>(*real);
      } else {
        throw NoNumber(text);
      }
      break;
    }
    default:
      throw NoNumber(ToPlainText());
  }
  // The bounds come from the caller, so a number that wouldn't fit the type it wants is refused,
  // not cut.
  if (number < lowest || number > highest) throw JSONError(fmt::format("{} is out of range", number));
  return number;
}

uint64_t JSONValue::ToUnsigned() const {
  if (GetKind() == Kind::Unsigned) return std::get<uint64_t>(data_);
  if (GetKind() == Kind::Float) return WholeNumber<uint64_t>(std::get<double>(data_));
  if (GetKind() == Kind::Text) {
    if (auto whole = ParseNumber<uint64_t>(std::get<std::string>(data_))) return *whole;
  }
  // What remains follows the rules of ToInteger; the lower bound of 0 refuses negative numbers.
  return static_cast<uint64_t>(ToInteger(0, std::numeric_limits<int64_t>::max()));
}

double JSONValue::ToNumber() const {
  switch (GetKind()) {
    case Kind::Null:
      return 0;
    case Kind::Bool:
      return std::get<bool>(data_);
    case Kind::Integer:
      return static_cast<double>(std::get<int64_t>(data_));
    case Kind::Unsigned:
      return static_cast<double>(std::get<uint64_t>(data_));
    case Kind::Float:
      return std::get<double>(data_);
    case Kind::Text:
      if (auto number = ParseNumber<double>(std::get<std::string>(data_))) return *number;
      [[fallthrough]];
    default:
      throw NoNumber(ToPlainText());
  }
}

bool JSONValue::ToBool() const {
  if (GetKind() == Kind::Bool) return std::get<bool>(data_);
  // Relies on the order of Kind, in which null and the numbers come before Text. Null is thus
  // false and a number other than 0 true.
  if (GetKind() < Kind::Text) return ToNumber() != 0;
  std::string text = ToPlainText();
  std::string_view word = Trim(text);
  if (EqualIgnoringCase(word, "true")) return true;
  if (EqualIgnoringCase(word, "false")) return false;
  throw JSONError(Shown(text) + " is neither true nor false");
}

// Unlike ToText it gives a text without quotes and escapes, null as nothing and truth values with
// a capital letter. Lists and objects still come out as JSON.
std::string JSONValue::ToPlainText() const {
  switch (GetKind()) {
    case Kind::Null:
      return {};
    case Kind::Bool:
      return std::get<bool>(data_) ? "True" : "False";
    case Kind::Float:
      return NumberText(std::get<double>(data_));
    case Kind::Text:
      return std::get<std::string>(data_);
    default:
      return ToText();
  }
}

JSONObject JSONValue::ToObject() const {
  if (const JSONObject* object = std::get_if<JSONObject>(&data_)) return *object;
  throw JSONError(Shown(ToPlainText()) + " is no object");
}

const std::vector<JSONValue>& JSONValue::ToList() const {
  // Null passes for an empty list, whereas ToObject refuses it.
  if (GetKind() != Kind::Array && GetKind() != Kind::Null) {
    throw JSONError(Shown(ToPlainText()) + " is no list");
  }
  return Items();
}

}  // namespace engine
