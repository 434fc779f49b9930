#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>

#include "core/Engine.h"

namespace casmora {

using Overwrites = std::map<std::string, std::string>;  // staging item → what the player chose instead

// What a renovation works on: a furniture set, a wall or a floor of one room.
enum class RenovatedElement { Furniture = 1, Walls = 2, Floors = 3 };

// A finished renovation and one under way look alike to prices and catalogue.
struct IRenovation {
  int room = 0;
  int type = 0;
  int set = -1;
  int collection = 0;  // collection × 10000 + material × 100 + colour
  Overwrites overwrites;
  std::string roomType;

  RenovatedElement Element() const { return static_cast<RenovatedElement>(type); }
  bool IsAt(const IRenovation& other) const {  // works on the same wall, floor or set
    return room == other.room && type == other.type && set == other.set;
  }
};

struct Renovation : IRenovation {
  enum class CheckListType { None, ProblemAreas, NeedsImprovment, Staging, Extra };

  int originalCollection = 0;
  bool renovated = false;  // false for what the house was generated with
  bool recentlyRenovated = false;
  CheckListType currentCheckListType = CheckListType::None;

  template <typename Members>
  void List(Members& members) {
    members("r", room);
    members("t", type);
    members("s", set);
    std::string collections = CollectionsText();
    members("c", collections);
    if constexpr (Members::reads) SetCollectionsText(collections);
    members.WhenFilled("o", overwrites);
    members.WhenFilled("rt", roomType);
  }

 private:
  std::string CollectionsText() const;  // "d12|7": not renovated yet, collection, the one before
  void SetCollectionsText(std::string text);
};

using RenovationPtr = std::shared_ptr<Renovation>;

// A contractor's slot: empty, or busy with a job.
struct RenovationInProgress : IRenovation {
  int neighborhood = -1;
  int house = 0;
  int numRenoAdsWatched = 0;
  uint64_t deadline = 0;  // 0: no job
  uint64_t originalDeadline = 0;
  uint64_t renovationTime = 0;
  uint64_t hadEvent = 0;  // 0: is being collected, 1: the server holds it up, 2: was rushed, above: runs
  int exp = 0;
  std::string playerCode;  // who started it in a shared house
  float multiplier = 1;
  bool isRushed = false;
  bool recentlyRushed = false;

  float Multiplier() const { return std::clamp(multiplier, 1.0f, 64.0f); }
  bool IsOwnedByPlayer() const;            // squad partners can't collect each other's jobs
  RenovationInProgress StyleCopy() const;  // what is built where, without the job's times and counters

  template <typename Members>
  void List(Members& members) {
    members.AsText("neighborhood", neighborhood);
    members.AsText("house", house);
    members.AsText("room", room);
    members.AsText("type", type);
    members.AsText("set", set);
    if constexpr (Members::reads) {
      members("multiplier", multiplier);
      ReadLenient(members.object);
    } else {
      members.AsText("multiplier", Multiplier());
      members.AsText("collection", collection);
    }
    members("overwrites", overwrites);
    members("roomType", roomType);
    members.AsText("numRenoAdsWatched", numRenoAdsWatched);
    if constexpr (!Members::reads) {
      members.AsText("deadLines", deadline);
      members.AsText("originalDeadline", originalDeadline);
    }
    members.AsText("isRushed", isRushed);
    members.AsText("renovationTime", renovationTime);
    members.AsText("hadEvents", hadEvent);
    members.AsText("exp", exp);
    members("playerCode", playerCode);
  }

 private:
  void ReadLenient(
      const JSONObject& object);  // a bad deadline or collection must not cost the player the house
};

using JobPtr = std::shared_ptr<RenovationInProgress>;

struct RefundData {
  int clearState = 0;
  std::string donatorID;
  std::string donateeID;
  int index = 0;
  int donatorIndex = -1;

  template <typename Members>
  void List(Members& members) {
    members("clearAll", clearState);
    members("donatorID", donatorID);
    members("donateeID", donateeID);
    members("index", index);
    members("donatorIndex", donatorIndex);
  }
};

}  // namespace casmora
