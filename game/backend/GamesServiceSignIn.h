#pragma once
#include <string>

#include "core/Engine.h"

namespace casmora {

// The player's account at the platform's games service. It keeps one short text for the game, which brings
// his progress back on a new device.
class GamesServiceSignIn {
 public:
  static void Initialize() {  // at every start of the game
    numAttempts_ = 0;
    gotResponse_ = false;
  }
  static void SignIn(bool forcePrompt);
  static void SignOut();                              // until the player asks for it again
  static bool GotResponse() { return gotResponse_; }  // signed in, or given up

  static const std::string& GetSaveData() { return saveData_; }
  static void SetSaveData(const std::string& text);

 private:
  static void ReadSave();
  static void Fail(const std::string& reason);

  static constexpr int maxAttempts = 5;
  static inline bool gotResponse_ = false;
  static inline std::string saveData_;
  static inline int numAttempts_ = 0;
};

// One entry in that text: who the player is.
struct KeyChainBinding {
  struct Identity {
    std::string playerId, accountToken;
  };
  static Identity Get();  // empty when there is none
  static void Set(const Identity& identity);
  static void Delete() { GamesServiceSignIn::SetSaveData(""); }
  // Only beside its own player.
  static void AddAccountToken(const std::string& playerId, const std::string& accountToken);
};

}  // namespace casmora
