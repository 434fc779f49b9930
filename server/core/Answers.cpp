/*
 * Stores packed answers in the table `given` and keeps only their row numbers in memory, so that
 * Find reads a single row for a call that has come before. Read fills the memory from the table;
 * Keep adds a row and lets old ones go. ofDevice_ and all_ tell of the same rows from two sides,
 * so Remember and DropOldest change both together.
 */
#include "server/core/Answers.h"

#include <algorithm>
#include <ranges>

#include "engine/base/Packing.h"
#include "engine/json/JSONObject.h"

namespace server {
namespace {

constexpr size_t kMostOfDevice = 4;  // calls come one at a time, and a few beside them
constexpr size_t kMost = 200'000;    // enough for an hour without a connection, however many are playing

}  // namespace

Answers::Answers(Database& database)
    : database_(database),
      read_(database, "SELECT body FROM given WHERE number=CAST(? AS INTEGER) AND device=? AND call=?"),
      write_(database, "INSERT INTO given(device, call, body) VALUES(?, ?, CAST(? AS BLOB))"),
      written_(database, "SELECT last_insert_rowid()"),
      drop_(database, "DELETE FROM given WHERE number=CAST(? AS INTEGER) AND device=?") {}

void Answers::Read() {
  ofDevice_.clear();
  all_.clear();
  // The order by number puts the oldest first in each queue, and DropOldest takes from the front.
  Database::Statement all(database_, "SELECT json_array(device, call, number) FROM given ORDER BY number");
  all.ForEach([this](const std::string& row) {
    const engine::JSONValue read = engine::JSONValue::Parse(row);
    auto text = [&read](size_t i) { return read.Items()[i].As<std::string>(); };
    Remember(text(0), {text(1), text(2)});
  });
}

std::optional<std::string> Answers::Find(const std::string& device, const std::string& call) {
  auto known = ofDevice_.find(device);
  if (known == ofDevice_.end()) return std::nullopt;
  const auto latestFirst = known->second | std::views::reverse;  // a former one may not have been stored
  auto given = std::ranges::find(latestFirst, call, &Given::call);
  if (given == latestFirst.end()) return std::nullopt;
  // Device and call have to match beside the number: one that stands for another row by now finds
  // nothing.
  std::vector<std::string> found = read_(given->number, device, call);
  if (found.empty()) return std::nullopt;
  return engine::Unpack(found[0]);
}

void Answers::Keep(const std::string& device, const std::string& call, const std::string& answer) {
  database_.Begin();
  write_(device, call, engine::Pack(answer));
  // last_insert_rowid() tells of the latest insert on the connection, so no other insert may come
  // between write_ and this.
  Remember(device, {call, written_().at(0)});
  // With four allowed, the fifth answer pushes out the first.
  if (ofDevice_[device].size() > kMostOfDevice) DropOldest(device);
  if (all_.size() > kMost) DropOldest(std::string(all_.begin()->second));
}

void Answers::Remember(const std::string& device, Given given) {
  const int64_t number = std::stoll(given.number);
  ofDevice_[device].push_back(std::move(given));
  all_[number] = device;  // last: DropOldest relies on what stands here
}

void Answers::DropOldest(const std::string& device) {
  auto his = ofDevice_.find(device);
  // A copy: pop_front destroys the entry, and all_ needs the number after that.
  const std::string number = his->second.front().number;
  drop_(number, device);
  his->second.pop_front();
  all_.erase(std::stoll(number));
  if (his->second.empty()) ofDevice_.erase(his);
}

}  // namespace server
