#pragma once
#include <optional>

#include "server/core/Call.h"

namespace server {

// A house as the request describes it.
JSONObject NewHouse(const JSONObject& request, int64_t price);
// The one that the caller buys. Nobody has worked on it yet, and its style is one that others know.
JSONObject BoughtHouse(const Call& call, int64_t price);
JSONObject EmptyLot();  // a city in which the player owns no house
bool IsOwned(const JSONObject& house);

// The caller's house in this city; an empty lot when he has none there.
JSONObject HouseIn(const Account& account, int city);
void SetHouseIn(const Account& account, int city, const JSONObject& house);

// The house that the call is about: `houseIndex` is its city. Nothing when it is gone, which the game may
// learn later than we do.
std::optional<JSONObject> FindHouse(const Call& call);

// What the house has of a place is named by two numbers, "d10100|100": as it looks, and as it did before.
bool IsRunDown(const JSONObject& renovation);   // the letter: nobody has worked there yet
bool IsReadable(const JSONObject& renovation);  // by the game

// The lists that a request brings for a house. An entry without what the game needs to read it back is
// refused: it would make all houses unreadable.
std::vector<JSONObject> Renovations(const JSONObject& request);
std::vector<JSONObject> Offers(const JSONObject& request);

// Throws for what the game couldn't read: it reads a house as a whole or not at all, and partners would lose
// sight of theirs.
void RequireReadable(const JSONObject& house);

JSONObject NeutralSchedule();  // of offers, when none is due
JSONObject EmptyJob();
// The job in the contractor slot `renovationIndex` of the call. There are as many slots as contractors.
JSONObject JobOf(const Call& call, const JSONObject& house);
void SetJobOf(const Call& call, JSONObject house, const JSONObject& job);
bool IsRunning(const JSONObject& job);
// What a job is, wherever its contractor stands in the list. The game makes the same name.
std::string NameOfJob(const JSONObject& job, const std::string& player);
bool HasFreeContractor(const Call& call, const JSONObject& house);  // for the call's slot

// Where work changes a house, in whatever room.
inline std::string PlaceOf(const std::string& type, const std::string& set) {
  return type + "/" + set;
}

// Of the job in the call's slot: the skill that was named when it began.
std::string SkillOfJob(const Call& call);
void SetSkillOfJob(const Call& call, const std::string& skill);

}  // namespace server
