#pragma once
#include <optional>
#include <string>
#include <vector>

#include "server/core/Call.h"

namespace server {

// Houses that players show to each other: others vote on one for some hours. The wager is paid before, and
// settled when its owner comes for the result. While players are few, finished houses of our own stand among
// theirs.

// ---- The player's own, one a city
std::optional<JSONObject> ShowcaseIn(const Call& call, int city);  // as the game reads it
struct Submission {
  int city;
  JSONObject house, views;
  int64_t wager;
  bool paysBefore;  // an older game doesn't know that it has less to spend, and promises the wager
  std::string frame;
};
void Submit(Call& call, const Submission& submission);
struct Verdict {
  int likes = 0, total = 1;
  int64_t wager = 0, paid = 0;  // once it was only promised
};
std::optional<Verdict> EndShowcase(const Call& call, int city);  // nothing while people still vote

// ---- The one that he shares with a partner, who sees it too
std::optional<JSONObject> SharedShowcase(const Call& call);
// Both come for the result. The squad's wager is settled with the first of them who still belongs to it.
std::optional<Verdict> EndSharedShowcase(Call& call);

// ---- Other players' houses
std::vector<JSONValue> NewVoteSet(const Call& call);  // in pairs, whose order tells nothing
// The vote on the pair whose turn it is. Returns how many liked each house before.
std::vector<int> Vote(const Call& call, const std::string& liked, const std::vector<std::string>& pair);
bool IsVoteSetOver(const Account& account);

// ---- What it earns
int64_t GiveClout(const Call& call, double amount);  // returns all that the player has
bool PayVoteDay(const Call& call);                   // the bonus for all sets of a day, once
JSONObject Frames(const Account& account);           // for his pictures

}  // namespace server
