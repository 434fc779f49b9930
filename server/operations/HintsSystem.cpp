/*
 * Keeps the state of each hint in the account's "hintsSystem" section, filed by type and then by
 * id, and hands the whole section back when the game asks for it.
 */
#include "server/operations/Operations.h"

namespace server {
namespace {

JSONObject UpdateHintState(Call& call) {
  call.account.Section("hintsSystem")
      .Object(call.request.Text("type"))
      .Set(call.request.Text("id"), call.request.Text("state"));
  return Success();
}

JSONObject GetHintList(Call& call) {
  return Success({{"hintsSystem", call.account.Section("hintsSystem")}});
}

constexpr Operation kRows[] = {
    {"hintsSystem/updateHintState", Panel::Disconnect, UpdateHintState},
    {"hints/getHintList", Panel::Disconnect, GetHintList},
};

}  // namespace

const Area kHintsSystem(kRows);

}  // namespace server
