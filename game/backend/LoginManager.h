#pragma once
#include <functional>
#include <map>
#include <string>

#include "backend/CloudStorageUserAccountInfo.h"
#include "data/ProgressionTables.h"

namespace casmora {

// Signs the player in at every start, and remembers who he is: in memory, on the device, and with his games
// account.
class LoginManager : public Component {
 public:
  static LoginManager* S();

  const std::string& PlayerID() const { return playerId_; }
  void SetPlayerID(const std::string& id);
  const std::string& PlayerCode() const { return playerCode_; }
  void SetPlayerCode(const std::string& code);
  const std::string& FacebookID() const { return facebookId_; }
  void SetFacebookID(const std::string& id);
  const std::string& AppleID() const { return appleId_; }
  void SetAppleID(const std::string& id);
  const std::string& AccountToken() const { return accountToken_; }
  void SetAccountToken(const std::string& token);
  void RestoreIdentity();  // from where it is kept, when it is not known
  void ForgetIdentity();   // the next login makes a new account

  bool IsConnectedToFacebook() const;
  bool IsConnectedToApple() const;
  bool IsConnectedToGoogle() const;

  // What content to download depends on, also before the hub exists.
  int NumHousesFlipped() const;
  int HouseLvl() const;
  bool IsInGuild() const;
  std::string LastServerUpdate() const;
  void TakeProgress(const JSONObject& userData);

  void SignInGooglePlayGames(bool forcePrompt);
  void SignInWithApple();
  // He has signed in with an account whose game is that player's. Nobody loses his present game unasked; who
  // has no name yet has none.
  void AskBeforeOpening(const std::string& playerId, std::function<void()> open, std::function<void()> stay);
  void LoginWithAmazon();  // the retailer's members get decor
  void RestartGame();
  void FacebookLinkRestartGame(const std::string& oldPlayerId);
  void ProcessNewPlayerCreatedAdId();

  bool LoginDone() const { return loginDone_; }  // the whole game waits for it
  std::map<std::string, std::string> titleData;
  CloudStorageUserAccountInfo accountInfo;
  std::map<std::string, HouseProgressionRoadGeneralTierInfo> houseProgressionRoadGeneralInfo;
  int numHousesFlippedToDownloadAssetBundle = 0;

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  Task Road();
  Task SignInGames(bool forcePrompt);
  Task RestartWhen(std::function<bool()> isAnswered);
  void TakeTitleData(const std::map<std::string, std::string>& data);
  void ReportDeferredLink();
  const class Profile* LoadedProfile() const;

  std::string playerId_, playerCode_, facebookId_ = "0", appleId_ = "0", accountToken_;
  int numHousesFlipped_ = 0, houseLvl_ = 0;
  bool isInGuild_ = false;
  std::string lastServerUpdate_;
  bool loginDone_ = false;
};

}  // namespace casmora
