#pragma once
#include "engine/ui/RawImage.h"
#include "showcase/VotingHouse.h"
#include "ui/Rows.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

// A city in the polling place: what the player can do there for his next showcase.
class ViewVotingSubmittedButton : public Component {
 public:
  enum class State { Locked, BuyHouse, ShowcaseHouse, InProgress, ReadyToCollect, WasShown };

  void Initialize(int cityId, const SubmittedHouse* submitted);
  void InitializeShared(const SubmittedHouse& submitted);  // which a squad's partners have there
  void ShowTime();
  State GetState() const { return state_; }

  Ref<engine::Button> Button;
  Ref<CMTextUIHelper> ButtonText, CityNameText, HouseType, AnteAmountText, TimerText, ViewReceivedText;
  Ref<UIImage> HouseIcon, AnteAmountIcon;
  SpritePtr capitalSprite, guildCapitalSprite;
  Ref<Object> AnteAmount, TimerParent, ViewReceivedObject, readyGlow, lockSign;

 private:
  void ShowSubmission(const SubmittedHouse& submitted);
  void ShowState(bool isSubmitted);

  State state_ = State::Locked;
  uint64_t votingEndTime_ = 0;
};

// The polling place: the player's showcases, one row a city, his rank among those with taste, and the way to
// other players' houses.
class ViewVotingSubmitted : public HudMenuScript {
 public:
  ViewVotingSubmitted() : HudMenuScript(FLAG_UI_POLLINGPLACE) {}
  using HudMenuScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;

  // Bound in the template
  void OnVoteButtonTapped();
  void OnCollectButtonTapped();
  void OnReputationTapped();  // to the board of all players

  Rows<ViewVotingSubmittedButton> cities;
  Ref<ViewVotingSubmittedButton> squadEvent;
  Ref<UIImage> ReputationIconImage;
  Ref<CMTextUIHelper> ReputationRankText, SubmissionKeyText;
  Ref<UIProgressBar> ReputationProgressBar, DailySetsProgressBar;
  Ref<Button> VoteNowButton, CollectButton;
  Ref<Object> VotingLockObject, ShowcaseLockObject, ownPhoto;
  Ref<RawImage> ownPicture;

 protected:
  void OnCreate() override;
  void OnShow() override;

 private:
  void ShowCities();
  void ShowOwnPhoto();
  void ShowInformation();
  void OnSecond();
  void OnCityTapped(int city);
  void Collect(int city, const SubmittedHouse& submitted);
  static void GoToHouse(int city);
  static void GoToMarket(int city);

  int secondsWithoutPairs_ = 0;
};

}  // namespace casmora
