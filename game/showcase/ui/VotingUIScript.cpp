/*
 * Runs the voting menu, pair after pair. SetupPair fills the columns, OnUpdate unlocks them when
 * all pictures are there, and VoteOnHouse sends the choice. TakeAnswer books the reward and starts
 * ShowResult, after which the continue button leads to the next pair or out. isReady_ and
 * hasVoted_ decide whether a vote is accepted. The server answers with new totals, so each amount
 * on the screen is a difference that must be taken before the booking.
 */
#include "showcase/ui/VotingUIScript.h"

#include <array>

#include "core/Engine.h"
#include "core/GetProfileCurrency.h"
#include "core/The.h"
#include "engine/base/Random.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/UISoundType.h"
#include "progression/Rewards.h"
#include "renovation/ReputationManager.h"
#include "showcase/EventManager.h"
#include "showcase/VotingManager.h"
#include "ui/ButtonSounds.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"

namespace casmora {

DESCRIBE(VotingUIScript) {
  Field("pictures", &VotingUIScript::pictures);
  Field("columns", &VotingUIScript::columns);
  Field("stage", &VotingUIScript::stage);
  Field("resultContinueButton", &VotingUIScript::resultContinueButton);
  Field("ProgressText", &VotingUIScript::ProgressText);
  Field("DailySetsText", &VotingUIScript::DailySetsText);
  Field("stars", &VotingUIScript::stars);
  Action("OnCloseButtonTapped", &VotingUIScript::OnCloseButtonTapped);
  Action("OnContinueButtonTapped", &VotingUIScript::OnContinueButtonTapped);
}

namespace {

constexpr std::array kPraise = {"matchupBonusBaseFeedback_header", "matchupBonusGoodFeedback_header",
                                "matchupBonusGreatFeedback_header", "matchupBonusBetterFeedback_header",
                                "matchupBonusPerfectFeedback_header"};
constexpr float kLooksAtResult = 0.5f;  // seconds

VotingManager& Votes() {
  return The<VotingManager>();
}

}  // namespace

// ---- Coming and going

void VotingUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  AddBackButton([this] { OnCloseButtonTapped(); }, true);
}

// Without a pair to vote on nothing is set up, since SetupPair needs one.
void VotingUIScript::OnShow() {
  if (!GameRuns() || !Votes().GetCurrentHousesToVote()) return;
  Hud::PutCurrencyToFront(true, true);
  Hud::HideHouseSelectionButton(true);
  pictures->Begin();
  SetupPair();
}

void VotingUIScript::OnDisable() {
  pictures->End();
  if (!Hud::Exists() || !GameRuns()) return;
  // The exchange clears the flag, so the houses are fetched once for it and not at every close.
  if (std::exchange(GetProfileCurrency::IsImportedVotingHouseDataUIShowing, false)) Votes().GetVotingHouses();
  // The reward of a finished set is booked even if the player closes the menu before the fanfare
  // appears. If it was taken already, this does nothing.
  if (fanfare_) fanfare_->Take();
  The<EventManager>().ShowEarned();
  // A tap beside the menu closes it as well. So does the scene for which the player has left.
  if (Votes().inVotingState && !std::exchange(hasLeft_, false)) Leave();
  // Cleared only now, because Leave still reads returnToHouseAfterVoting to choose where to go.
  Votes().inVotingState = Votes().returnToHouseAfterVoting = false;
  Hud::PutCurrencyToFront(false, false);
  Hud::HideHouseSelectionButton(false);
}

void VotingUIScript::OnCloseButtonTapped() {
  // Only a set that has been started and not finished asks for confirmation. Of five pairs, index
  // 0 and index 5 leave at once, while 1 to 4 show the warning.
  const bool isWithinSet =
      Votes().currentVotingHouseIndex > 0 && Votes().currentVotingHouseIndex < Votes().votingHouses.size();
  if (!isWithinSet) return Leave();
  Dialogs::CreateGenericDialog(GameText("exitVotingEarlyWarning_header"),
                               GameText("exitVotingEarlyWarning_body"), GameText("yes"),
                               WhileAlive(this, [this] { Leave(); }));
}

void VotingUIScript::Leave() {
  // Tells OnDisable that the trip is under way, so that it doesn't start a second one.
  hasLeft_ = true;
  pictures->End();  // the next house would take the player along to its own city
  const int city = Place::OpenCity();
  Votes().returnToHouseAfterVoting ? Hud::GotoOwnedHouseInCity(city) : Hud::GotoNeighborhood(city, false);
}

// ---- A pair

void VotingUIScript::SetupPair() {
  // There is no check for null here: OnShow and OnContinueButtonTapped ask for the pair before
  // they call.
  pair_ = *Votes().GetCurrentHousesToVote();
  isReady_ = hasVoted_ = false;
  view_ = HouseCameraType::Exterior;
  resultContinueButton->SetActive(false);
  for (size_t i = 0; i < columns.size(); ++i) columns[i]->SetActive(i < pair_.size());
  for (size_t i = 0; i < pair_.size(); ++i)  // developers also look at one alone
    columns[i]->Setup(
        pair_[i], [this, i] { VoteOnHouse(i); }, [this](HouseCameraType view) { ShowView(view); });
  // The pictures may still be missing at this point. OnUpdate shows the view again once they are
  // complete.
  ShowView(view_);
  // The index counts from zero, so the first of ten pairs reads "1/10".
  ProgressText->SetText(
      fmt::format("{}/{}", Votes().currentVotingHouseIndex + 1, Votes().votingHouses.size()));
  ShowProgress();
  FitScreen();
}

// The same view of both, so that they can be compared.
void VotingUIScript::ShowView(HouseCameraType view) {
  view_ = view;
  for (size_t i = 0; i < pair_.size(); ++i) columns[i]->Show(view, pictures->Of(pair_[i]));
}

void VotingUIScript::OnUpdate() {
  FitScreen();
  // The player can go on only when the manager has its data for what follows.
  if (hasVoted_) resultContinueButton->SetInteractable(Votes().doneGettingVotingData);
  if (isReady_ || pair_.empty()) return;
  // One house without pictures keeps both columns locked, so nobody votes on a half-loaded pair.
  // Until then each frame asks the pictures to hurry; afterwards this part is skipped until the
  // next SetupPair.
  isReady_ = std::ranges::all_of(pair_, [this](const VotingHouse& house) { return pictures->Of(house); });
  if (!isReady_) return pictures->Hurry();
  ShowView(view_);
  for (const Ref<VotingColumn>& column : columns) column->SetInteractable(true);
}

// The smaller ratio makes the stage fit in both directions, with 1.1 as the upper limit. A stage
// of 1000 x 500 in a room of 800 x 600 gives 0.8 and 1.2, so 0.8 is used; in a room of 1200 x 800
// it gives 1.2 and 1.6, and is cut to 1.1.
void VotingUIScript::FitScreen() {
  const RectTransform& room = *stage->ParentRect();
  const float scale = std::min(room.Width() / stage->Width(), room.Height() / stage->Height());
  stage->SetLocalScale(Vector3(1, 1, 1) * std::min(scale, 1.1f));
}

void VotingUIScript::ShowProgress() const {
  for (size_t i = 0; i < stars.size(); ++i)
    stars[i]->SetActive(static_cast<int>(i) < Votes().correctVotesInSet);
  // The count may exceed the daily maximum; 7 of 5 still reads "5/5".
  const int most = Votes().maxDailyVoteSets;
  DailySetsText->SetText(fmt::format("{}/{}", std::clamp(Votes().dailyVoteSetsCount, 0, most), most));
}

// ---- The vote

void VotingUIScript::VoteOnHouse(size_t house) {
  // The last condition refuses a vote when a house is shown alone, as there is nothing to compare
  // it with.
  if (!isReady_ || hasVoted_ || pair_.size() < columns.size()) return;
  PlaySound_Select();
  // Set before the request goes out, so a second tap can't send another vote. The error callback
  // takes it back and unlocks the columns.
  hasVoted_ = true;
  for (const Ref<VotingColumn>& column : columns) column->SetInteractable(false);
  Votes().VoteOnHouse(
      house, WhileAlive(this, [this, house](const JSONObject& answer) { TakeAnswer(house, answer); }),
      WhileAlive(this, [this] {
        hasVoted_ = false;
        for (const Ref<VotingColumn>& column : columns) column->SetInteractable(true);
      }));
}

void VotingUIScript::TakeAnswer(size_t liked, const JSONObject& answer) {
  const JSONObject reward = answer.Object("returnReward");
  const auto total = answer.Get<int64_t>("reputationPoints");
  // Both differences are taken before CollectReward and ChangeReputation raise the balances. With
  // 120 in hand and a total of 150 the column shows 30.
  const int64_t grease = reward.Get<int64_t>("userVirtualCurrency") - Balances::Sweat(),
                clout = total - The<ReputationManager>().CurrentReputation();
  // If the vote ends a set, the event is told of the set's clout too. With a reputation of 1000, a
  // total of 1010 and a set total of 1060, TakeClout gets 60, while the column shows 10.
  const int64_t after =
      answer.Has("voteSetReward") ? answer.Object("voteSetReward").Get<int64_t>("reputationPoints") : total;
  The<EventManager>().TakeClout(answer, after - The<ReputationManager>().CurrentReputation(),
                                answer.Has("voteSetReward"));
  CollectReward(reward);
  The<ReputationManager>().ChangeReputation(total);
  fanfare_ = nullptr;
  if (answer.Has("voteSetReward")) {
    fanfare_ = Hud::GetPopup<VotingSetRewardFanfare>("UI/VotingSetRewardFanfare");
    // This only prepares the fanfare. ShowResult opens it, and the set's reward is booked when it
    // closes.
    fanfare_->Setup(Votes().correctVotesInSet, answer.Object("voteSetReward"));
  }
  // OnDisable has already run and can't take this fanfare, so it is taken here, and no result is
  // started on a closed menu.
  if (!IsActiveAndEnabled()) {  // the player has left meanwhile
    if (fanfare_) fanfare_->Take();
    return;
  }
  // For likes of 6 and 3 and a vote for the first, the share is (6 + 1) / (9 + 1) = 0.7. Without
  // two counts it is 1 / 1, a full share.
  const auto likes = answer.Get<std::vector<int>>("housesLikesCount");
  const int own = likes.size() == 2 ? likes[liked] : 0, all = likes.size() == 2 ? likes[0] + likes[1] : 0;
  // With his own vote.
  StartTask(ShowResult(liked, static_cast<float>(own + 1) / static_cast<float>(all + 1), grease, clout));
  ShowProgress();
  for (const Ref<VotingColumn>& column : columns) column->EndVote();
}

Task VotingUIScript::ShowResult(size_t liked, float share, int64_t elbowGrease, int64_t clout) {
  // A tie is not agreement: exactly 0.5 gets neither sound nor praise.
  const bool agrees = share > 0.5f;
  if (agrees) PlayUISound(UISoundType::FANFARE_GENERIC_02);
  // The share appears on the chosen house and the earnings on the other one, which 1 - liked finds
  // because there are two columns. Negative differences are shown as 0.
  columns[1 - liked]->ShowRewards(std::max<int64_t>(elbowGrease, 0), std::max<int64_t>(clout, 0));
  const std::string praise = agrees ? PickRandomFeedbackText() : "";
  co_await columns[liked]->ShowShare(share, praise);
  co_await Seconds(kLooksAtResult);
  // The fanfare and the continue button wait until the share has been shown and looked at for half
  // a second.
  if (fanfare_) fanfare_->ShowHide(true);
  resultContinueButton->SetActive(true);
}

// Never the same twice in a row.
std::string VotingUIScript::PickRandomFeedbackText() {
  // The step is added to the last index and wraps around: from 3, a step of 4 gives 7 % 5 = 2.
  lastTextIndex_ =
      (lastTextIndex_ + static_cast<size_t>(Random::Game().Int(1, static_cast<int>(kPraise.size())))) %
      kPraise.size();
  return GameText(kPraise[lastTextIndex_]);
}

void VotingUIScript::OnContinueButtonTapped() {
  PlaySound_Select();
  if (!Votes().doneGettingVotingData) return;
  The<EventManager>().ShowEarned();
  // No further pair means that the voting is over.
  Votes().GetCurrentHousesToVote() ? SetupPair() : Leave();
}

}  // namespace casmora
