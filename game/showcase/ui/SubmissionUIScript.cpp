/*
 * Runs the photo session in which the player takes a picture of each house view, stakes a wager
 * and submits the house. OnUpdate watches the camera flights: it empties shown_ while one is under
 * way and calls OnArrived after landing, which fits the camera, restores an earlier framing and
 * sets the sliders. Capturing stores picture, camera stand and pose in shots_, from which Refresh
 * derives the buttons and cells. Once each view has its picture, the wager menu leads to
 * SubmitHouse, which writes the poses into the house and sends it. SetPhotoMode must be undone on
 * leaving, and OnDisable does that.
 */
#include "showcase/ui/SubmissionUIScript.h"

#include <cmath>

#include "core/Engine.h"
#include "core/OnScreen.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "engine/render/Camera.h"
#include "house/HouseScene.h"
#include "house/HouseVisibility.h"
#include "house/camera/HouseFlights.h"
#include "houseui/HouseSale.h"
#include "houseui/HouseScreen.h"
#include "houseui/HouseViewControls.h"
#include "hub/Place.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "showcase/HousePhotos.h"
#include "showcase/ShowcasePhoto.h"
#include "showcase/VotingManager.h"
#include "ui/AnimationUtils.h"
#include "ui/ButtonSounds.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(SubmissionCriteria) {
  Field("button", &SubmissionCriteria::button);
  Field("photo", &SubmissionCriteria::photo);
  Field("icon", &SubmissionCriteria::icon);
  Field("label", &SubmissionCriteria::label);
  Field("CompleteIcon", &SubmissionCriteria::CompleteIcon);
  Field("selectedFrame", &SubmissionCriteria::selectedFrame);
}

DESCRIBE(HoldButton) {
  Field("turn", &HoldButton::turn);
  Field("pan", &HoldButton::pan);
}

DESCRIBE(SubmissionUIScript) {
  Field("criteria", &SubmissionUIScript::criteria);
  Field("UpDownSlider", &SubmissionUIScript::UpDownSlider);
  Field("TiltSlider", &SubmissionUIScript::TiltSlider);
  Field("FOVSlider", &SubmissionUIScript::FOVSlider);
  Field("closeUpControls", &SubmissionUIScript::closeUpControls);
  Field("captureArea", &SubmissionUIScript::captureArea);
  Field("leftGroupArea", &SubmissionUIScript::leftGroupArea);
  Field("rightGroupArea", &SubmissionUIScript::rightGroupArea);
  Field("desk", &SubmissionUIScript::desk);
  Field("captureFlash", &SubmissionUIScript::captureFlash);
  Field("blocker", &SubmissionUIScript::blocker);
  Field("stepper", &SubmissionUIScript::stepper);
  Field("stepperText", &SubmissionUIScript::stepperText);
  Field("CaptureButton", &SubmissionUIScript::CaptureButton);
  Field("PreviewButton", &SubmissionUIScript::PreviewButton);
  Field("submitButton", &SubmissionUIScript::submitButton);
  Field("SubmitPreview", &SubmissionUIScript::SubmitPreview);
  Field("AnteMenuPopup", &SubmissionUIScript::AnteMenuPopup);
  Action("OnCaptureButtonTapped", &SubmissionUIScript::OnCaptureButtonTapped);
  Action("OnPreviewButtonTapped", &SubmissionUIScript::OnPreviewButtonTapped);
  Action("OnSubmitButtonTapped", &SubmissionUIScript::OnSubmitButtonTapped);
  Action("OnCloseButtonTapped", &SubmissionUIScript::OnCloseButtonTapped);
  Action("SubmitHouse", &SubmissionUIScript::SubmitHouse);
  Action("Step", &SubmissionUIScript::Step);
}

namespace {

// Indexed by the number of the view. A 0 means that the slider moves nothing in that view, and
// ResetSliders has to avoid dividing by it.
constexpr float kLift[] = {5, 0, 1}, kTilt[] = {20, 0, 30};  // at the sliders' ends, by view
constexpr float kZoom = 1.9f;                                // so many times as near
constexpr float kCloser = 1.1f;  // than the house from the street, with the air around it

HouseScene& Scene() {
  return *HouseScene::S();
}
HouseScreen& Screen() {
  return *HouseScreen::S();
}

// The result indexes kLift, kTilt and the criteria cells, so the order of the enumerators has to
// match theirs.
size_t Number(HouseCameraType view) {
  return static_cast<size_t>(view);
}

// Stairs and the like belong to another room.
bool IsRoomOfItsOwn(int number) {
  const HouseRoom* room = Scene().house.FindRoom(number);
  return room && room->type && room->isActive && !room->tiles.empty() && room->type->linkedToRoom.empty();
}

// From this one on in steps of 1 or −1, around the end; 0 when the house has none.
int NextRoom(int from, int step) {
  const int count = static_cast<int>(Scene().house.rooms.size());
  // Goes up to count, so the starting room itself is tried last and a house with a single suitable
  // room returns to it. Without rooms the loop never runs.
  for (int i = 1; i <= count; ++i) {
    // The remainder of a negative number is negative in C++, hence the added count: from room 0 of
    // 5 with step -1, -1 % 5 is -1, and (-1 + 5) % 5 gives room 4.
    const int room = ((from + i * step) % count + count) % count;
    if (IsRoomOfItsOwn(room)) return room;
  }
  return 0;
}

Analytics::Fields FactsOf(const HouseDataInstance& house) {
  return {{"houseLvl", std::to_string(Place::CityID())},
          {"houseUniqueId", house.houseUniqueId},
          {"isSharedHouse", house.isSharedHouse ? "True" : "False"}};
}

// What a picture shows: "exterior", the number of a floor, or a room.
std::string SubjectOf(HouseCameraType view, const HouseCameraData& pose) {
  if (view == HouseCameraType::Room) return pose.roomType;
  return view == HouseCameraType::FloorPlan ? std::to_string(pose.floorLevel) : "exterior";
}

}  // namespace

// ---- Parts

void SubmissionCriteria::Setup(HouseCameraType view, std::function<void()> go) {
  label->SetText(HouseViews::NameOf(view));
  SetTap(*button, std::move(go));
  // Cells outlive a visit, so the picture of the last one is cleared here.
  SetPicture(nullptr);
}

void SubmissionCriteria::SetPicture(TexturePtr picture) {
  const bool isTaken = picture != nullptr;
  photo->SetActive(isTaken);
  icon->SetActive(!isTaken);
  CompleteIcon->SetActive(isTaken);
  photo->SetTexture(std::move(picture));
}

void SubmissionCriteria::SetSelected(bool selected) {
  selectedFrame->SetActive(selected);
}

void HoldButton::OnPointerDown(const engine::PointerEvent&) {
  isDown_ = true;
}

void HoldButton::OnPointerUp(const engine::PointerEvent&) {
  isDown_ = false;
}

// The values of turn and pan are rates, multiplied by the frame's time so that the speed doesn't
// depend on the frame rate. A flight only pauses the movement: isDown_ stays set, and a button
// still held goes on after landing.
void HoldButton::OnUpdate() {
  if (!isDown_ || !HouseScene::S() || HouseFlights::IsFlying()) return;
  HouseCamera& camera = *Scene().houseCamera;
  if (turn != 0) camera.RotateCamera(turn * Clock::Delta());
  if (pan != 0) camera.Pan(pan * Clock::Delta());
}

// ---- Coming and going

void SubmissionUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  // Any slider reframes the camera from the values of all three, so they share one handler.
  for (const Ref<Slider>& slider : {UpDownSlider, TiltSlider, FOVSlider})
    slider->onChange.Add([this](float) { Frame(); }, this);
  AddBackButton([this] { OnCloseButtonTapped(); }, true);
}

void SubmissionUIScript::OnShow() {
  if (!HouseScene::S()) return;
  const HousePtr& house = Screen().currentSaveState;
  Analytics::SendNamedEvent("Submission/startSubmission", FactsOf(*house));
  // Pictures and view are emptied before Refresh reads them. The empty shown_ also keeps the GoTo
  // at the end from returning early.
  shots_.clear();
  shown_.reset();
  isSubmitting_ = false;
  // A flash cut short on an earlier visit could still be active, and that would block capturing.
  captureFlash->SetActive(false);
  SetPhotoMode(true);
  for (HouseCameraType view : kHouseViews)
    criteria.at(Number(view))->Setup(view, [this, view] {
      PlaySound_Select();
      GoTo(view);
    });
  Refresh();
  GoTo(HouseCameraType::Exterior);
}

// Switches the surroundings into photo mode and back with the same calls, so whatever is changed
// for one direction needs its counterpart for the other.
void SubmissionUIScript::SetPhotoMode(bool isOn) {
  The<VotingManager>().inSubmissionState = isOn;
  Hud::HideCurrency(isOn);
  Hud::HideHouseSelectionButton(isOn);
  Hud::HideCheckListButton(isOn, isOn);
  if (auto* screen = HouseScreen::S()) {
    screen->Cancel();
    screen->HideUI(isOn || Hud::ShowingFanfare());
  }
  // FitScreen does nothing when the side is unchanged, so the stored one is voided to make it lay
  // out and set the viewport anew on each visit.
  side_ = 0;
  if (isOn) return FitScreen();
  if (Camera* camera = Camera::Main()) camera->viewport = {0, 0, 1, 1};
}

// The house has the screen above the desk, and its picture is as high as that.
void SubmissionUIScript::FitScreen() {
  // With a height of 1000 and a desk of 300 the side is 700: the capture area becomes 700 by 700,
  // and the camera draws from 0.3 of the screen's height upwards, 0.7 high. Called on each update,
  // it follows a change of the screen's size.
  const float height = RectTransform::Of(*this)->Height(), side = height - desk->Height();
  if (side == side_) return;
  side_ = side;
  captureArea->SetSizeDelta({side, side});
  leftGroupArea->SetOffsetMax({-side / 2, 0});
  rightGroupArea->SetOffsetMin({side / 2, desk->Height()});
  Camera::Main()->viewport = {0, 1 - side / height, 1, side / height};
}

void SubmissionUIScript::OnDisable() {
  // The state flag tells whether photo mode was really entered; OnShow leaves it alone when there
  // is no house scene, and then there is nothing to undo.
  if (!Hud::Exists() || !GameRuns() || !The<VotingManager>().inSubmissionState) return;
  // Else they lie over the next visit.
  if (SubmitPreview->Owner()->IsActiveSelf()) SubmitPreview->ShowHide(false);
  if (AnteMenuPopup->Owner()->IsActiveSelf()) AnteMenuPopup->ShowHide(false);
  shots_.clear();
  SetPhotoMode(false);
  if (HouseScene::S()) Scene().flights->GoTo(UIState::Exterior);
}

// Goes back one layer at a time: first the preview, then the wager menu, then the session itself.
// The question about losing photos comes only if there are some. While a submission is under way
// the tap is ignored.
void SubmissionUIScript::OnCloseButtonTapped() {
  if (isSubmitting_) return;
  if (SubmitPreview->Owner()->IsActiveSelf()) return SubmitPreview->ShowHide(false);
  if (AnteMenuPopup->Owner()->IsActiveSelf()) return AnteMenuPopup->ShowHide(false);
  if (shots_.empty()) return ShowHide(false);
  Dialogs::CreateGenericDialog(GameText("exitSubmission_header"),
                               GameText("exitSubmission_body") + " " + GameText("photoLossWarning_body"),
                               GameText("continue"), WhileAlive(this, [this] { ShowHide(false); }));
}

// ---- Views

void SubmissionUIScript::GoTo(HouseCameraType view) {
  // In flight shown_ is empty and so equals no view.
  if (shown_ == view) return;
  HouseFlights& flights = *Scene().flights;
  if (view != HouseCameraType::Room) return flights.GoTo(HouseViews::StateFor(view));
  const auto shot = shots_.find(view);
  // A room already photographed is visited again, so that its framing can be restored. Otherwise
  // the search starts behind room 0, which is tried last.
  flights.EnterRoom(shot == shots_.end() ? NextRoom(0, 1) : shot->second.pose.roomIndex);
}

// Changes the floor on the plan and the room inside; outside, or in flight with shown_ empty, only
// the sound is played.
void SubmissionUIScript::Step(int move) {
  PlaySound_Select();
  if (shown_ == HouseCameraType::FloorPlan) return Screen().controls->MoveToFloor(move);
  if (shown_ == HouseCameraType::Room) Scene().flights->EnterRoom(NextRoom(Screen().CurrentRoom(), move));
}

// The player gets around by the buttons here, or as always: by tapping long on the house and its rooms.
void SubmissionUIScript::OnUpdate() {
  if (!HouseScene::S() || !The<VotingManager>().inSubmissionState || IsLeaving()) return;
  if (Screen().currentSaveState->isSelling) return ShowHide(false);  // his partner has listed it
  if (!AnteMenuPopup->IsLeaving() && !isSubmitting_) AnteMenuPopup->Follow(Screen().currentSaveState);
  The<OnScreen>().inMenu = OpenMenuExists(this);
  FitScreen();
  const bool isFlying = HouseFlights::IsFlying();
  blocker->SetActive(isFlying || captureFlash->Owner()->IsActiveSelf());
  // Forgetting the view makes every landing count as an arrival, even from one room to the next,
  // where the view stays the same. Until then capturing and the sliders do nothing either.
  if (isFlying) return shown_.reset();
  const UIState state = Scene().flights->View();
  const HouseCameraType view = HouseViews::OfState(state);
  // Several states can belong to one view, but pictures are taken from just one of them. Any other
  // is left by a further flight, and OnArrived waits until that has landed.
  if (state != HouseViews::StateFor(view)) return Scene().flights->GoTo(HouseViews::StateFor(view));
  if (shown_ == view) return;
  shown_ = view;
  OnArrived();
}

void SubmissionUIScript::OnArrived() {
  const auto shot = shots_.find(*shown_);
  // One picture is kept per view, but there are many rooms and floors, so the old framing is used
  // only where it was made. The room number is raised to at least 0 just as on capture, or a view
  // without a room would never match.
  const bool isSamePlace = shot != shots_.end() &&
                           shot->second.pose.roomIndex == std::max(Screen().CurrentRoom(), 0) &&
                           shot->second.pose.floorLevel == Scene().visibility->CurrentFloor();
  const RectTransform& screen = *RectTransform::Of(*this);
  HouseCamera& camera = *Scene().houseCamera;
  // The order matters: fitting sets the normal field of view, which is read as the base of the
  // zoom before GoBackTo brings back the framing of the picture. Read afterwards, a zoomed view
  // would pass for the normal one. On a screen 2000 wide and 1000 high the argument is 1.1 * 0.5 =
  // 0.55.
  camera.FitInto(kCloser * screen.Height() / screen.Width());  // the picture is as wide as high
  usualView_ = camera.Get<Camera>()->fieldOfView;
  if (isSamePlace) camera.GoBackTo(shot->second.stand);
  ResetSliders();
  Refresh();
}

// ---- Framing

void SubmissionUIScript::ResetSliders() {
  const HouseCamera::Stand stand = Scene().houseCamera->WhereItStands();
  const size_t view = Number(*shown_);
  auto share = [](float value, float most) { return most > 0 ? value / most : 0; };
  // Set silently, as the handler would call Frame after the first slider and move the camera by
  // the outdated values of the other two.
  UpDownSlider->SetValueSilently(share(stand.lift, kLift[view]));
  TiltSlider->SetValueSilently(share(stand.tilt, kTilt[view]));
  // The inverse of the power in Frame: a usual view of 60 zoomed to about 43.5 is a ratio of 1.38,
  // the square root of 1.9, and so puts the slider at 0.5.
  FOVSlider->SetValueSilently(std::log(usualView_ / stand.fieldOfView) / std::log(kZoom));
}

void SubmissionUIScript::Frame() {
  if (!shown_) return;
  const size_t view = Number(*shown_);
  HouseCamera& camera = *Scene().houseCamera;
  // A power makes equal steps of the slider magnify by equal factors. At 0 the usual view stays;
  // at 1 it is divided by 1.9, so 57 becomes 30.
  camera.Get<Camera>()->fieldOfView = usualView_ / std::pow(kZoom, FOVSlider->Value());
  camera.SetFraming(UpDownSlider->Value() * kLift[view], TiltSlider->Value() * kTilt[view]);
}

// Derives the whole state of the buttons and cells from shots_ and shown_, so it has to be called
// after either has changed.
void SubmissionUIScript::Refresh() {
  for (HouseCameraType view : kHouseViews) {
    SubmissionCriteria& one = *criteria.at(Number(view));
    const auto shot = shots_.find(view);
    one.SetPicture(shot == shots_.end() ? nullptr : shot->second.picture);
    one.SetSelected(shown_ == view);
  }
  const bool isPlan = shown_ == HouseCameraType::FloorPlan, isRoom = shown_ == HouseCameraType::Room;
  closeUpControls->SetActive(!isPlan);
  // The stepper is left out where there is nothing to step through: outside, and on the plan of a
  // house whose MaxFloors is 0. Floors count from 0, hence the 1 added for the label.
  stepper->SetActive(isRoom || (isPlan && Scene().visibility->MaxFloors() > 0));
  if (isRoom)
    stepperText->SetText(Scene().house.FindRoom(Screen().CurrentRoom())->type->RoomDisplayName());
  else
    stepperText->SetText(GameText("floor_label", Scene().visibility->CurrentFloor() + 1));
  PreviewButton->SetActive(!shots_.empty());
  // The map holds one entry per view, so its size counts different views, and a retake doesn't
  // bring it nearer to the full number.
  submitButton->SetActive(shots_.size() == kHouseViews.size());
}

// ---- Pictures

void SubmissionUIScript::OnCaptureButtonTapped() {
  // The running flash, about 0.4 seconds long, also keeps a second tap from taking another
  // picture.
  if (!shown_ || captureFlash->Owner()->IsActiveSelf()) return;
  StartTask(Flash());
  const HousePtr& house = Screen().currentSaveState;
  const Transform& eye = *Scene().houseCamera->GetTransform();
  const Vector3 turn = eye.Euler();
  HouseCameraData pose{.position = eye.Position(),
                       .rotation = {Wrapped(turn.x), Wrapped(turn.y), Wrapped(turn.z)},
                       .fieldOfView = Scene().houseCamera->Get<Camera>()->fieldOfView,
                       .floorLevel = Scene().visibility->CurrentFloor(),
                       .roomIndex = std::max(Screen().CurrentRoom(), 0)};
  if (*shown_ == HouseCameraType::Room)
    pose.roomType = Scene().house.FindRoom(pose.roomIndex)->type->RoomDisplayName();
  // Replaces an earlier picture of the same view. The stand serves to bring the camera back here
  // in OnArrived, while the pose is what SubmitHouse writes into the house.
  shots_[*shown_] = {HousePhotos::Snap(), Scene().houseCamera->WhereItStands(), pose};
  Analytics::Fields facts = FactsOf(*house);
  facts.emplace_back("roomType", SubjectOf(*shown_, pose));
  Analytics::SendNamedEvent("Submission/takePhoto", facts);
  PlayUISound(UISoundType::CAMERA_SHUTTER_BUTTON);
  Refresh();
}

Task SubmissionUIScript::Flash() {
  captureFlash->SetActive(true);
  co_await AnimationUtils::LerpAlpha(captureFlash, 0, 1, 0.08f);
  co_await AnimationUtils::LerpAlpha(captureFlash, 1, 0, 0.3f);
  // Needed for more than the look: while this object is active, the blocker stays up and capturing
  // is refused.
  captureFlash->SetActive(false);
}

void SubmissionUIScript::OnPreviewButtonTapped() {
  PlaySound_Select();
  std::map<HouseCameraType, TexturePtr> pictures;
  for (const auto& [view, shot] : shots_) pictures[view] = shot.picture;
  SubmitPreview->ShowHide(true);
  SubmitPreview->SetupContent(pictures, [this](HouseCameraType view) { GoTo(view); });
}

// ---- The wager

void SubmissionUIScript::OnSubmitButtonTapped() {
  PlaySound_Select();
  AnteMenuPopup->ShowHide(true);
  AnteMenuPopup->Setup(Screen().currentSaveState);
}

void SubmissionUIScript::SubmitHouse() {
  if (isSubmitting_ || !AnteMenuPopup->ValidateSubmittable()) return;
  // Besides refusing a second submission, this holds back the close button and keeps OnUpdate from
  // calling Follow on the wager menu until an answer resets it.
  isSubmitting_ = true;
  AnteMenuPopup->SubmitButton->SetInteractable(false);
  const HousePtr& house = Screen().currentSaveState;  // after news of a partner it is another one
  // Poses from an earlier submission are dropped first, so that the house carries only those of
  // the pictures just taken when it is handed over.
  house->houseVotingCameraData.clear();
  for (const auto& [view, shot] : shots_) HouseViews::Keep(*house, view, shot.pose);
  The<VotingManager>().SubmitHouse(house, AnteMenuPopup->AnteAmount(),
                                   WhileAlive(this,
                                              [this] {
                                                isSubmitting_ = false;
                                                if (IsLeaving()) return;  // he couldn't stay in the house
                                                // Must come before the menu is hidden: OnDisable
                                                // empties shots_, and at() throws when the exterior
                                                // is no longer there. The house is asked for again,
                                                // as the one captured at the tap may have been
                                                // replaced meanwhile.
                                                ShowcasePhoto::Keep(
                                                    Screen().currentSaveState->houseUniqueId,
                                                    *shots_.at(HouseCameraType::Exterior).picture);
                                                AnteMenuPopup->ShowHide(false);
                                                ShowHide(false, [] { Screen().sale->ListHouse(); });
                                              }),
                                   WhileAlive(this, [this] {
                                     // After a failure only the wager menu closes. The session and
                                     // its pictures stay, so the player can submit again without
                                     // retaking them.
                                     isSubmitting_ = false;
                                     AnteMenuPopup->ShowHide(false);
                                   }));
}

}  // namespace casmora
