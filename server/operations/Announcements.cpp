/*
 * Marks announcements in the player's profile as completed and pays out the power-ups that the one
 * about boosters brings.
 */
#include "server/account/Claims.h"
#include "server/account/PowerUps.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

JSONObject GeneralAnnouncement(Call& call) {
  // Every announcement of the type is marked, and an unknown type changes nothing yet succeeds
  // too.
  for (JSONObject announcement : call.account.Profile().Objects("announcements")) {
    if (announcement.Text("type") == call.request.Text("announcement")) announcement.Set("completed", true);
  }
  return Success();
}

JSONObject BoosterReward(Call& call) {
  constexpr int kBoosters = 3;
  // When there is nothing to take, the reply still lists the items, without new ones.
  if (TakeAnnouncement(call, "boosters")) {
    for (int i = 0; i < kBoosters; ++i) GainPowerUp(call, "common");
  }
  return Success({{"items", Items(call.account)}});
}

constexpr Operation kRows[] = {
    {"announcements/generalAnnouncement", Panel::Disconnect, GeneralAnnouncement},
    {"announcements/boosterReward", Panel::Disconnect, BoosterReward},
};

}  // namespace

const Area kAnnouncements(kRows);

}  // namespace server
