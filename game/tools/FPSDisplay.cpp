#include "tools/FPSDisplay.h"

#include "backend/CMServerClient.h"
#include "backend/LoginManager.h"
#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "engine/scene/SceneLoader.h"
#include "hub/AssetBundleLoader.h"
#include "hub/ManagerScript.h"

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
  std::string info = fmt::format("Player: {} ({}) Build: {} Assets: {}", login->PlayerID(),
                                 EnumName(CMServerClient::currentServerType), build, source);
  const auto* hub = ManagerScript::S();
  bool isInCity = hub && SceneLoader::ActiveScene() == "Neighborhood";
  return isInCity ? hub->currentCity + " - " + info : info;
}

}  // namespace casmora
