// Players who write to the people of the game. These read it in the stored documents, and answer with the
// message of the account's "customerSupport", with or without a present.
#include "engine/base/Log.h"
#include "server/core/Days.h"
#include "server/core/PlayerText.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

constexpr size_t kLongest = 500, kKept = 20, kMostInDay = 5;

JSONObject Write(Call& call) {
  const std::string message = WordsFrom(call, "message", 3, kLongest);
  JSONObject letters = call.documents.FindOrAdd("supportLetters", call.account.Id());
  std::vector<JSONObject> all = letters.Objects("letters");
  const auto today = std::ranges::count_if(all, [&call](const JSONObject& letter) {
    const auto time = letter.Get<int64_t>("time");
    return time > call.now - kDay && time <= call.now;  // the clock may have been ahead
  });
  Require(today < static_cast<std::ptrdiff_t>(kMostInDay), "he has written a lot today");
  all.push_back(
      {{"time", call.now}, {"language", call.request.Text("language").substr(0, 20)}, {"message", message}});
  if (all.size() > kKept) all.erase(all.begin());
  letters.Set("letters", all);
  engine::log::Info("a player has written to support");
  return Success();
}

constexpr Operation kRows[] = {{"support/write", Panel::Error, Write}};

}  // namespace

const Area kSupport(kRows);

}  // namespace server
