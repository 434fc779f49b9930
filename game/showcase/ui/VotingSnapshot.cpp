/*
 * Shows one view of a house in its owner's frame and lets the player report it. Until there is a
 * picture, the image stays dark; the first one fades in. Setup has to come first, because a report
 * needs the house and the view it stores.
 */
#include "showcase/ui/VotingSnapshot.h"

#include "backend/operations/Voting.h"
#include "core/WhileAlive.h"
#include "data/Record.h"
#include "hub/UISoundType.h"
#include "showcase/Photoframer.h"
#include "ui/AnimationUtils.h"
#include "ui/Dialogs.h"

namespace casmora {

DESCRIBE(VotingSnapshot) {
  Field("button", &VotingSnapshot::button);
  Field("SnapshotImage", &VotingSnapshot::SnapshotImage);
  Field("PhotoFrame", &VotingSnapshot::PhotoFrame);
  Field("ViewText", &VotingSnapshot::ViewText);
  Field("LoadingIcon", &VotingSnapshot::LoadingIcon);
  Action("OnReportButtonTapped", &VotingSnapshot::OnReportButtonTapped);
}

namespace {

constexpr float kFadesIn = 0.25f;
constexpr Color kDark{0.2f, 0.16f, 0.12f, 1}, kBright{1, 1, 1, 1};

}  // namespace

void VotingSnapshot::Setup(const VotingHouse& house, HouseCameraType view) {
  house_ = house.houseData;
  view_ = view;
  ViewText->SetText(HouseViews::NameOf(view));
  // The frame is optional in the template. An owner without a chosen frame gets "wood", and a
  // frame without a sprite is hidden.
  if (!PhotoFrame) return;
  const SpritePtr frame =
      Photoframer::GetPhotoFrameSprite(house.photoFrame.empty() ? "wood" : house.photoFrame);
  PhotoFrame->SetActive(frame != nullptr);
  PhotoFrame->SetSprite(frame);
}

void VotingSnapshot::SetSnapshotTexture(const TexturePtr& picture, bool isBeingTaken) {
  // Asked before SetTexture, which would hide the difference. Only the step from no picture to a
  // picture fades; a picture that replaces another is bright at once.
  const bool isNew = picture && !SnapshotImage->GetTexture();
  SnapshotImage->SetTexture(picture);
  LoadingIcon->SetActive(isBeingTaken);
  SnapshotImage->SetColor(picture && !isNew ? kBright : kDark);
  if (isNew) StartTask(AnimationUtils::LerpColor(SnapshotImage, kDark, kBright, kFadesIn));
}

void VotingSnapshot::OnReportButtonTapped() {
  if (!house_) return;
  // The dialog can outlast this snapshot, hence WhileAlive around the answer.
  Dialogs::ShowDialog(DialogType::ReportVoting, "", GuidePanelAdditionalAction::none, 0,
                      WhileAlive(this, [this] { Report(); }));
}

void VotingSnapshot::Report() const {
  // The whole house record goes along with the name of the view. The thanks appear only on
  // success, and that callback captures nothing, so it may arrive after the snapshot has gone.
  CloudStorageDataManager::CM_SubmitVotingReport(house_->houseUniqueId, std::string(EnumName(view_)),
                                                 WriteRecord(*house_), [] {
                                                   Dialogs::ShowDialog(DialogType::ReportVotingSuccess);
                                                   PlayUISound(UISoundType::FANFARE_GENERIC_01);
                                                 });
}

}  // namespace casmora
