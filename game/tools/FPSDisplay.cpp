#include "tools/FPSDisplay.h"

#include "backend/CMServerClient.h"
#include "backend/LoginManager.h"
#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "data/Template.h"
#include "engine/scene/SceneLoader.h"
#include "house/GameManagerScript.h"
#include "houseui/GameUIScript.h"
#include "hub/AssetBundleLoader.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "showcase/VotingManager.h"
#include "world/HouseManager.h"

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
  const auto* screen = GameUIScript::S();
  const auto* house = GameManagerScript::S();
  if (!screen || !house || !house->currentTemplate || screen->CurrentRoom() < 1) return "Exterior";
  const std::string& room =
      house->currentTemplate->roomTypes.at(static_cast<size_t>(screen->CurrentRoom()) - 1).roomName;
  return fmt::format("{} Size: {}", room, EnumName(The<HouseManager>().GetRoomSize(room)));
}

std::string VotedPair(const HouseDataInstance& first, const HouseDataInstance& second) {
  auto lot = [](const HouseDataInstance& house) {
    return fmt::format("({}, {})", house.houseOwned.x, house.houseOwned.y);
  };
  return fmt::format("Template: {} - N/H1: {} - N/H2: {} - ID1: {} - ID2: {} - ", first.houseTemplate,
                     lot(first), lot(second), first.houseUniqueId, second.houseUniqueId);
}

std::string Whereabouts() {
  const std::string& scene = SceneLoader::ActiveScene();
  if (GameRuns() && scene == "Neighborhood") return The<Place>().CityName() + " - ";
  if (!GameRuns() || scene != "House") return "";
  const auto* pair = The<VotingManager>().GetCurrentHousesToVote();
  if (The<VotingManager>().inVotingState && pair && pair->size() == 2)
    return VotedPair(*pair->at(0).houseData, *pair->at(1).houseData);
  if (The<Place>().HouseID() < 0) return "";
  return fmt::format("Template: {} - Room: {} - ", The<Place>().TemplateName(), CurrentRoom());
}

}  // namespace

void FPSDisplay::OnCreate() {
  if (instance_ || !GameConstants::IsDebugBuild()) return Destroy(Owner());
  instance_ = this;
  World::KeepAcrossScenes(Owner());
}

void FPSDisplay::OnUpdate() {
  deltaTime_ += (Clock::UnscaledDelta() - deltaTime_) * kSmoothing;
  if (deltaTime_ <= 0) return;
  label->SetText(
      fmt::format("{:.1f} ms ({:.0f} fps) {}", deltaTime_ * 1000, 1 / deltaTime_, AdditionalInfo()));
}

std::string FPSDisplay::AdditionalInfo() {
  const std::string& build = ManagerScript::CurrentAppVersion();
  std::string source = ContentSource();
  const auto* login = LoginManager::S();
  if (!login) return fmt::format("Build: {} Assets: {}", build, source);
  return fmt::format("{}Player: {} ({}) Build: {} Assets: {}", Whereabouts(), login->PlayerID(),
                     EnumName(CMServerClient::currentServerType), build, source);
}

}  // namespace casmora
