/*
 * Runs the start screen until the game can take over. OnStart chooses the picture and waits for
 * the texts, and OnUpdate then shows progress, player id and changing tips while it asks
 * IsGameReady. HandOver raises GameInitialized and sets starting_, after which OnUpdate does
 * nothing more.
 */
#include "hub/LoginMenuScript.h"

#include <algorithm>

#include "backend/SignedIn.h"
#include "core/GameEvents.h"
#include "core/GamePhase.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/render/Graphics.h"
#include "hub/AssetBundleLoader.h"
#include "hub/TitleTables.h"
#include "ui/CMTextUIHelper.h"
#include "ui/hud/Hud.h"

namespace casmora {
namespace {

// Width by height: a 16:9 screen has 1.78 and gets the phone picture, a 4:3 screen has 1.33 and
// gets the one for pads.
constexpr float kPhoneAspect = 1.55f;

}  // namespace

DESCRIBE(LoginMenuScript) {
  Field("splashScreenPhone", &LoginMenuScript::splashScreenPhone);
  Field("splashScreenPad", &LoginMenuScript::splashScreenPad);
  Field("background", &LoginMenuScript::background);
  Field("progressBar", &LoginMenuScript::progressBar);
  Field("percentageText", &LoginMenuScript::percentageText);
  Field("loadingText", &LoginMenuScript::loadingText);
  Field("playerIdDisplay", &LoginMenuScript::playerIdDisplay);
  Field("loadingTextTime", &LoginMenuScript::loadingTextTime);
}

void LoginMenuScript::OnStart() {
  Vector2 screen = Graphics::Size();
  background->SetSprite(screen.x / screen.y >= kPhoneAspect ? splashScreenPhone : splashScreenPad);
  percentageText->SetText(FormatNumber(0, "P0"));
  loadingText->SetText("");
  StartTask(ShowFirstTip());
}

Task LoginMenuScript::ShowFirstTip() {
  // The tips come with the game's texts, which may load later than this screen. Until then the
  // list is empty and ShowTip leaves the text alone.
  co_await Until([] { return GameTextManager::Instance() && GameTextManager::Instance()->TextLoaded(); });
  loadMessages_ = GameTextManager::Instance()->LoadingTips();
  ShowTip();
}

void LoginMenuScript::ShowTip() {
  if (loadMessages_.empty()) return;
  int tip = Random::Effects().Int(0, static_cast<int>(loadMessages_.size()));
  loadingText->SetText(loadMessages_[static_cast<size_t>(tip)]);
  loadingTextTimer_ = 0;
}

void LoginMenuScript::OnUpdate() {
  if (starting_) return;
  if (auto* loader = AssetBundleLoader::S()) DownloadProgress(loader->DownloadProgress());
  ShowPlayerID();
  loadingTextTimer_ += Clock::Delta();
  if (loadingTextTimer_ > loadingTextTime) ShowTip();
  if (IsGameReady()) HandOver();
}

void LoginMenuScript::ShowPlayerID() {
  if (!PlayerID().empty()) playerIdDisplay->SetText(PlayerID());
}

void LoginMenuScript::DownloadProgress(float progress) {
  // Before the sign-in the bar stays as it is, whatever the loader reports.
  if (starting_ || !IsSignedIn()) return;
  float share = std::clamp(progress, 0.0f, 1.0f);
  progressBar->SetFillAmount(share);
  // One decimal lets slow progress be seen: 0.4567 shows as 45.7 percent. A full bar shows 100
  // without one; clamp gives exactly 1 there, so the comparison holds.
  percentageText->SetText(FormatNumber(share, share == 1 ? "P0" : "P1"));
}

bool LoginMenuScript::IsGameReady() const {
  // GameRuns comes first, so that the components behind it are asked only while the game runs.
  return GameRuns() && The<GamePhase>().setupComplete && Hud::IsProfileLoaded() &&
         The<TitleTables>().workerPriceComplete;
}

void LoginMenuScript::HandOver() {
  Hud::HideUI(false);
  The<GamePhase>().starting = true;
  // Set before the event, so that those who hear it can't bring about a second handover through
  // OnUpdate.
  starting_ = true;
  Raise(Events::GameInitialized);
}

}  // namespace casmora
