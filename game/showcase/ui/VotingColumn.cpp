/*
 * Shows one house that is up for a vote: its owners, its place, its pictures and, after the vote,
 * its result. Setup comes first, because Show hands on the house it stores, and it leaves the
 * pictures empty and the vote button locked. The caller then supplies pictures through Show,
 * unlocks the button with SetInteractable, removes it with EndVote and brings in the share and the
 * rewards.
 */
#include "showcase/ui/VotingColumn.h"

#include "core/Cities.h"
#include "core/Engine.h"
#include "data/City.h"
#include "data/Template.h"
#include "hub/Atlas.h"
#include "ui/AnimationUtils.h"
#include "ui/Rows.h"
#include "ui/effects/BoostActiveAnimationUIScript.h"

namespace casmora {

DESCRIBE(VotingColumn) {
  Field("PlayerAvatar", &VotingColumn::PlayerAvatar);
  Field("PartnerAvatar", &VotingColumn::PartnerAvatar);
  Field("UsernameText", &VotingColumn::UsernameText);
  Field("PlaceText", &VotingColumn::PlaceText);
  Field("snapshots", &VotingColumn::snapshots);
  Field("VoteButton", &VotingColumn::VoteButton);
  Field("resultShare", &VotingColumn::resultShare);
  Field("resultRewards", &VotingColumn::resultRewards);
  Field("resultPercentageText", &VotingColumn::resultPercentageText);
  Field("resultCorrectFeedback", &VotingColumn::resultCorrectFeedback);
  Field("VotingRewardElbowGreaseText", &VotingColumn::VotingRewardElbowGreaseText);
  Field("VotingRewardReputationText", &VotingColumn::VotingRewardReputationText);
}

namespace {

constexpr float kAppears = 0.25f, kCounts = 0.6f;  // seconds

// "Ranch, Miami"
std::string PlaceOf(const HouseDataInstance& house) {
  const std::string style = GameTexts::GetTextStatic(ToLower(house.style), ToTitle(house.style));
  // The x of houseOwned serves as the neighborhood's key. If the atlas doesn't know it, the style
  // stands alone.
  const auto place = Atlas::Neighborhoods().find(static_cast<int>(house.houseOwned.x));
  if (place == Atlas::Neighborhoods().end()) return style;
  // Levels count from 1 and the city names from 0, so level 3 takes the name at index 2. Level 0
  // is raised to the first city, and a level past the names leaves only the style.
  const auto city = static_cast<size_t>(std::max(place->second.level - 1, 0));
  const auto& names = Cities::cityNameIds;
  return city < names.size() ? style + ", " + GameText(names[city]) : style;
}

// Somebody without a face gets one that stays his.
std::string AvatarOf(const std::string& avatar, const std::string& house) {
  constexpr size_t kFaces = 8;
  // The remainder is 0 to 7 and the 1 is added after it, so a hash of 21 gives female_6.
  return avatar.empty() ? fmt::format("female_{}", std::hash<std::string>()(house) % kFaces + 1) : avatar;
}

}  // namespace

void VotingColumn::Setup(const VotingHouse& house, std::function<void()> vote,
                         std::function<void(HouseCameraType)> show) {
  house_ = house;
  PlayerAvatar->SetAvatar(AvatarOf(house.avatarName, house.houseData->houseUniqueId));
  // A partner counts only with both a name and an avatar; with one of them missing, the house is
  // shown as having a single owner.
  const bool isShared = !house.partnerUsername.empty() && !house.partnerAvatarName.empty();
  PartnerAvatar->SetActive(isShared);
  if (isShared) PartnerAvatar->SetAvatar(house.partnerAvatarName);
  const std::string name = house.username.empty() ? GameText("flipper_label") : house.username;
  UsernameText->SetText(CMTextUIHelper::PlainText(isShared ? name + " & " + house.partnerUsername : name));
  PlaceText->SetText(PlaceOf(*house.houseData));
  SetTap(*VoteButton, std::move(vote));
  VoteButton->SetActive(true);
  SetInteractable(false);
  resultShare->SetActive(false);
  resultRewards->SetActive(false);
  for (const Ref<VotingSnapshot>& snapshot : snapshots) snapshot->SetSnapshotTexture(nullptr, true);
  // The view is asked for at the time of the tap, since Show can put another view into the same
  // snapshot later.
  for (size_t i = 0; i < snapshots.size(); ++i)
    SetTap(*snapshots[i]->button, [this, i, show] { show(snapshots[i]->View()); });
}

void VotingColumn::Show(HouseCameraType view, const VotingPictures::Views* pictures) {
  // The wanted view goes first and the others keep their usual order: asking for the second of
  // three gives second, first, third. There must be at least as many views as snapshots.
  std::vector<HouseCameraType> order{view};
  for (HouseCameraType other : kHouseViews)
    if (other != view) order.push_back(other);
  for (size_t i = 0; i < snapshots.size(); ++i) {
    snapshots[i]->Setup(house_, order[i]);
    // Without pictures, each snapshot gets no texture and true, as in Setup. Once the set is
    // there, the flag is false even for a view whose own picture is null.
    snapshots[i]->SetSnapshotTexture(pictures ? (*pictures)[static_cast<size_t>(order[i])] : nullptr,
                                     !pictures);
  }
}

void VotingColumn::SetInteractable(bool interactable) {
  VoteButton->SetInteractable(interactable);
}

void VotingColumn::EndVote() {
  VoteButton->SetActive(false);
}

Task VotingColumn::ShowShare(float share, std::string praise) {
  resultShare->SetActive(true);
  resultCorrectFeedback->SetText(praise);
  resultPercentageText->SetText("");
  co_await AnimationUtils::LerpAlpha(resultShare, 0, 1, kAppears);
  // Kept as a local of the coroutine, so it lives until the count is over. The count starts only
  // after the fade, which makes about 0.85 seconds in all.
  const AnimationUtils::LerpFloatAction show = [this](float value) {
    resultPercentageText->SetText(FormatNumber(value, "P0"));
  };
  co_await AnimationUtils::LerpFloatWithAction(show, 0, share, kCounts);
}

void VotingColumn::ShowRewards(int64_t elbowGrease, int64_t clout) {
  resultRewards->SetActive(true);
  VotingRewardElbowGreaseText->Owner()->Parent()->SetActive(elbowGrease > 0);  // the store may be full
  VotingRewardElbowGreaseText->SetText(fmt::format("+{}", elbowGrease));
  VotingRewardReputationText->SetText(fmt::format("+{}", clout));
  BoostActiveAnimationUIScript::ShowAt(*VotingRewardReputationText->Owner(), "cloutPowerUps");
  // Started and not awaited, so the caller goes on at once while the rewards fade in.
  StartTask(AnimationUtils::LerpAlpha(resultRewards, 0, 1, kAppears));
}

}  // namespace casmora
