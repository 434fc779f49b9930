#pragma once
#include <deque>
#include <optional>
#include <string>

#include "backend/ServerCall.h"
#include "core/GameConstants.h"
#include "engine/net/Http.h"

namespace casmora {

// The game's way to its server. Calls go out one after the other, each signed, so that the server sees them
// in the order in which the player did things; without a connection they wait for it.
class CMServerClient : public Component {
 public:
  static CMServerClient* Instance();

  void MakeServerCall(ServerCallData call);
  void MakeServerCallNow(ServerCallData call);  // beside the queue

  void ToggleProcessServerCalls(bool process);  // stopping drops what waits
  void ClearPendingServerCalls() { serverCallQueue_.clear(); }
  void ForceProcessServerCalls();  // sends all that wait at once

  static ServerType currentServerType;
  static std::string GetBaseUrl();
  static bool IsDevelopmentServer();
  static bool ShouldLogSensitiveData();

  bool GotSessionToken() const { return gotSessionToken_; }
  bool IsCutOff() const;
  void TryAgain() { ++timesAsked_; }
  double SecondsIdle() const;

  // From the server's tables: what is tried before the player hears of a lost connection.
  int networkTimeout = 0;  // seconds; 0: the usual patience
  int networkRetries = 0;
  bool retryAll = false;

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  Task ProcessQueue();
  Task Send(ServerCallData call);
  std::optional<float> PauseAfter(const ServerCallData& call, const HttpAnswer& answer, int attempt);
  void Complete(ServerCallData& call) const;
  HttpRequest MakeRequest(const ServerCallData& call) const;
  void TakeAnswer(const ServerCallData& call, bool isNewUser, const std::string& token);
  void Fail(const ServerCallData& call, const std::string& error);

  std::deque<ServerCallData> serverCallQueue_;
  bool processServerCalls_ = true;
  bool gotSessionToken_ = false;
  bool isSending_ = false;  // one call after the other, without a pause
  double lastSent_ = 0, lastAnswer_ = 0;
  bool isCutOff_ = false;
  int timesAsked_ = 0;  // to try again
};

}  // namespace casmora
