/*
 * Keeps one timer for a pending server call: starting arms it, stopping disarms it, and if it runs
 * out first the player sees the disconnect popup.
 */
#include "hub/NetworkWatchdog.h"

#include "backend/CMServerClient.h"
#include "core/ErrorCode.h"
#include "ui/Dialogs.h"

namespace casmora {

void NetworkWatchdog::StartNetworkTimeout() {
  if (CMServerClient::Instance()->networkTimeout <= 0) return;
  log::Info("Starting network timeout...");
  // A new start replaces the running timer, so the full limit counts again from here.
  StopTask(watch_);
  watch_ = StartTask(RunNetworkTimeout());
}

void NetworkWatchdog::StopNetworkTimeout() {
  if (!watch_.IsRunning()) return;
  log::Info("Stopping network timeout...");
  StopTask(watch_);
}

Task NetworkWatchdog::RunNetworkTimeout() {
  co_await UnscaledSeconds(static_cast<float>(CMServerClient::Instance()->networkTimeout));
  log::Error("Code 0 :: RunNetworkTimeout :: Server call timed out");
  Dialogs::ShowDisconnectPopup(GameConstants::ErrorCode::E0, "", "");
}

}  // namespace casmora
