/*
 * Writes the smoothed frame time, the build and the source of the content into a label, and adds
 * the place, player and server once there is a player ID. The first instance in a debug build
 * stays across scenes; a second one, or one in another build, destroys its owner on creation. The
 * text is put together anew on each update, and only the frame time carries over from one to the
 * next.
 */
#include "tools/FPSDisplay.h"

#include "backend/CMServerClient.h"
#include "backend/SignedIn.h"
#include "core/AppVersion.h"
#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "data/Template.h"
#include "engine/scene/SceneLoader.h"
#include "house/HouseScene.h"
#include "houseui/ShownHouse.h"
#include "hub/AssetBundleLoader.h"
#include "hub/Place.h"
#include "showcase/VotingManager.h"
#include "world/RoomNames.h"

namespace casmora {

DESCRIBE(FPSDisplay) {
  Field("label", &FPSDisplay::label);
}

namespace {

constexpr float kSmoothing = 0.1f;

std::string ContentSource() {
  const auto* texts = GameTextManager::Instance();
  const auto* loader = AssetBundleLoader::S();
  return !texts || !loader || loader->loadStreamingAssets ? "StreamingAssets" : texts->assetURL;
}

std::string CurrentRoom() {
  const auto* house = HouseScene::S();
  // Rooms count from 1 here and anything lower is outside, so room 1 is roomTypes[0].
  if (!house || !house->currentTemplate || ShownRoom() < 1) return "Exterior";
  const std::string& room =
      house->currentTemplate->roomTypes.at(static_cast<size_t>(ShownRoom()) - 1).roomName;
  return fmt::format("{} Size: {}", room, EnumName(RoomSizeOf(room)));
}

std::string VotedPair(const HouseDataInstance& first, const HouseDataInstance& second) {
  auto lot = [](const HouseDataInstance& house) {
    return fmt::format("({}, {})", house.houseOwned.x, house.houseOwned.y);
  };
  return fmt::format("Template: {} - N/H1: {} - N/H2: {} - ID1: {} - ID2: {} - ", first.houseTemplate,
                     lot(first), lot(second), first.houseUniqueId, second.houseUniqueId);
}

std::string WherePlayerIs() {
  const std::string& scene = SceneLoader::ActiveScene();
  if (GameRuns() && scene == "Neighborhood") return Place::CityName() + " - ";
  if (!GameRuns() || scene != "House") return "";
  const auto* pair = The<VotingManager>().GetCurrentHousesToVote();
  // A pair being voted on goes before the house of Place, and it needs exactly two entries since
  // both are read below.
  if (The<VotingManager>().inVotingState && pair && pair->size() == 2)
    return VotedPair(*pair->at(0).houseData, *pair->at(1).houseData);
  if (Place::HouseID() < 0) return "";
  return fmt::format("Template: {} - Room: {} - ", Place::TemplateName(), CurrentRoom());
}

}  // namespace

void FPSDisplay::OnCreate() {
  if (instance_ || !GameConstants::IsDebugBuild()) return Destroy(Owner());
  instance_ = this;
  World::KeepAcrossScenes(Owner());
}

void FPSDisplay::OnUpdate() {
  // Each frame moves the value a tenth of the way to the newest time: at 20 ms, one frame of 50 ms
  // shows as 23 ms. It starts from 0, so the first frames read too fast.
  deltaTime_ += (Clock::UnscaledDelta() - deltaTime_) * kSmoothing;
  // Keeps the division below from dividing by zero.
  if (deltaTime_ <= 0) return;
  label->SetText(
      fmt::format("{:.1f} ms ({:.0f} fps) {}", deltaTime_ * 1000, 1 / deltaTime_, AdditionalInfo()));
}

std::string FPSDisplay::AdditionalInfo() {
  const std::string& build = AppVersion::CurrentAppVersion();
  std::string source = ContentSource();
  if (PlayerID().empty()) return fmt::format("Build: {} Assets: {}", build, source);
  return fmt::format("{}Player: {} ({}) Build: {} Assets: {}", WherePlayerIs(), PlayerID(),
                     EnumName(CMServerClient::currentServerType), build, source);
}

}  // namespace casmora
