// The documents that the game keeps on the device, and the seasons of the house road.
#include "server/account/Roads.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

JSONObject LatestVersion(Call& call) {
  bool isRoad = call.request.Text("infoType") == "HouseProgressionRoad";
  return Success(
      {{"latestVersion",
        isRoad ? HouseRoad(call) : call.content.Texts(call.request.Text("language")).Object("gameText")}});
}

JSONObject UpdateSeason(Call& call) {
  return Success({{"houseProgressionRoadUserGeneralInfo",
                   call.account.Section("houseProgressionRoad").Object("generalInfo")},
                  {"latestHouseProgressionRoad", HouseRoad(call)},
                  {"isSeasonEnded", TakeSeasonEnded(call.account)}});
}

constexpr Operation kRows[] = {
    {"localStoreInfo/latestVersion", Panel::Disconnect, LatestVersion},
    {"progressionRoad/updateHouseProgressionRoadSeason", Panel::Disconnect, UpdateSeason},
};

}  // namespace

const Area kProgressionRoad(kRows);

}  // namespace server
