/*
 * Builds the showcase records out of JSON entries. ReadVotes takes what both kinds share, the
 * house and its counts; the two Read methods add the owners or the terms of the submission.
 * Exceptions from reading pass through to the caller.
 */
#include "showcase/VotingHouse.h"

#include "data/Record.h"

namespace casmora {
namespace {

VotingHouse ReadVotes(const JSONObject& entry) {
  VotingHouse house;
  house.houseData =
      std::make_shared<HouseDataInstance>(ReadRecord<HouseDataInstance>(entry.Object("houseData")));
  house.likes = entry.Get<int>("likes");
  house.dislikes = entry.Get<int>("dislikes");
  house.total = entry.Get<int>("total");
  return house;
}

}  // namespace

VotingHouse VotingHouse::Read(const JSONObject& entry) {
  VotingHouse house = ReadVotes(entry);
  house.photoFrame = entry.Text("currentFrame");
  std::vector<JSONObject> owners;
  // Stays empty for a house with one owner, which then takes the accountInfo path below.
  if (house.houseData->isSharedHouse) {
    JSONObject all = entry.Object("ownersInfo");
    for (const std::string& name : all.Names()) owners.push_back(all.Object(name));
  }
  // The second entry is the partner; with fewer than two, his fields stay empty.
  if (owners.size() > 1) {
    house.partnerUsername = owners[1].Text("username");
    house.partnerAvatarName = owners[1].Text("avatarName");
  }
  // A first owner without a name counts as unknown, and accountInfo stands in for him.
  bool isKnown = !owners.empty() && !owners[0].Text("username").empty();
  JSONObject owner = isKnown ? owners[0] : entry.Object("accountInfo");
  // The two sources spell the key differently: "username" in ownersInfo, "userName" in
  // accountInfo.
  house.username = owner.Text(isKnown ? "username" : "userName");
  house.avatarName = owner.Text("avatarName");
  return house;
}

SubmittedHouse SubmittedHouse::Read(const JSONObject& entry) {
  return {.votingHouse = ReadVotes(entry),
          .avgScore = entry.Get<float>("avgScore"),
          .houseUniqueId = entry.Text("houseUniqueId"),
          .playerId = entry.Text("playerId"),
          .timeValid = entry.Get<uint64_t>("timeValid"),
          .timestamp = entry.Get<uint64_t>("timestamp"),
          .votingEndTime = entry.Get<uint64_t>("votingEndTime"),
          .anteValue = entry.Get<int>("anteValue"),
          .isGuildEventHouse = entry.Get<bool>("isGuildEventHouse")};
}

}  // namespace casmora
