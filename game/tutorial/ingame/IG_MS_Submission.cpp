/*
 * Leads the player through a showcase with a house taken from the assets: its work is finished for
 * him, it is listed, three pictures are taken, it is submitted, and he ends at the voting landmark
 * in town. Steps relies on the house and the city that Init stores. Its entries are mostly
 * functions, so popups and buttons are looked up when a step runs and not while the list is built.
 * The photo steps share one popup, opened at step 19, and LeaveHouse puts that popup in order
 * before the way back to the city.
 */
#include "tutorial/ingame/IG_MS_Submission.h"

#include "backend/operations/UserData.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "engine/animation/Animator.h"
#include "engine/scene/SceneLoader.h"
#include "houseui/HouseSale.h"
#include "houseui/HouseScreen.h"
#include "hub/AssetManager.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "liveops/Analytics.h"
#include "renovation/Jobs.h"
#include "renovation/RenovationChecklist.h"
#include "showcase/ui/SubmissionUIScript.h"
#include "tutorial/ingame/Places.h"
#include "ui/hud/ChecklistButton.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/Menus.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/Trips.h"

namespace casmora {

DESCRIBE(IG_MS_Submission) {}

namespace {

using namespace places;

constexpr const char *kShow = "UI/SubmitHouse", *kStars = "UI/BlitzMode";
constexpr const char* kSell = "previewListingButton";

// Sends nothing yet, but returns an action for a step. It keeps the pointer and not the text, so
// the event must outlive the script, as a string literal does.
auto Tell(const char* event) {
  return [event] { Analytics::SendFactsEvent("showcase_tutorial", event); };
}

// The popup must exist when this is called, because the result is dereferenced without a test.
SubmissionUIScript& Photos() {
  return *Hud::GetPopup<SubmissionUIScript>(kShow);
}
// The value of the view is the index into criteria, so both must keep the same order.
Ref<Button> Slot(HouseCameraType view) {
  return Photos().criteria.at(static_cast<size_t>(view))->button;
}

// While the player tries how the camera moves
void LockButtons(bool locked) {
  const SubmissionUIScript& photos = Photos();
  // The sliders are left out: steps 20 and 22 wait for the player to move them while these buttons
  // don't react.
  for (HouseCameraType view : kHouseViews) Slot(view)->SetInteractable(!locked);
  photos.CaptureButton->SetInteractable(!locked);
  photos.PreviewButton->SetInteractable(!locked);
  photos.submitButton->SetInteractable(!locked);
  photos.Owner()->Child("CloseButton")->Get<Button>()->SetInteractable(!locked);
}

// How the player moves the camera
auto ShowFingers(const char* gesture) {
  // A string_view makes the comparison below compare the text; two plain pointers would be
  // compared by address.
  return [gesture = std::string_view(gesture)] {
    Object& fingers = *Photos().Owner()->Child("captureArea/Fingers");
    fingers.SetActive(true);
    // Set for each gesture, so that nothing remains from the one before: Pan at step 30 shows
    // Left, Swipe at step 31 hides it again.
    fingers.Child("Left")->SetActive(gesture != "Swipe");
    fingers.Get<Animator>()->Play(gesture);
  };
}
void HideFingers() {
  Photos().Owner()->Child("captureArea/Fingers")->SetActive(false);
}

auto IsMoved(Ref<Slider> SubmissionUIScript::*slider) {
  // The first call stores the value of the slider and therefore gives false; later calls compare
  // with it. If the slider starts at 0.5, it gives false at 0.5 and true at 0.6. The start belongs
  // to this one closure, so a new call of IsMoved begins afresh.
  return [slider, before = std::optional<float>()]() mutable {
    const float now = (Photos().*slider)->Value();
    if (!before) before = now;
    return now != *before;
  };
}

void OpenPhotos() {
  HouseScreen::S()->sale->Close();
  Hud::ShowPopup(kShow);
}

bool HasArrived(std::string_view scene) {
  // The name of the scene is not enough, since its screen may not be ready yet. S() is tested
  // before IsReady is asked of it, so this can be polled while no screen exists.
  return SceneLoader::ActiveScene() == scene && !Hud::LoadingScene() && SceneScreen::S() &&
         SceneScreen::S()->IsReady();
}

}  // namespace

// Until then not even the house for practice can be shown.
bool IG_MS_Submission::CheckMilestoneStart() {
  return PlayerProgress::IsShowcaseFeatureUnlocked();
}

void IG_MS_Submission::Init() {
  // Kept for LeaveHouse, which has to bring the player back to this city after the trip to the
  // practice house.
  startingCityId_ = Place::CityID();
  house_ = The<AssetManager>().GetFakeHouse("SubmissionTutorial");
  // Without a house the jobs are passed over here, and step 0 ends the lesson instead of
  // travelling.
  if (house_) {
    // Deadlines other than 0 are moved to an hour from now, so these jobs are still running when
    // step 4 frames the timer. A deadline of 0 stays as it is.
    for (const JobPtr& job : house_->workers)
      if (job->deadline != 0) job->deadline = GameClock::Now() + GameConstants::HourMS;
  }
  Hud::Cancel();
  InGameTutorialMilestone::Init();
}

// As if the contractor had just been ready
void IG_MS_Submission::FinishWork() {
  for (const RenovationPtr& renovation : house_->renovations) renovation->renovated = true;
  // This turns the sign, so it must happen only once for a house: 3 becomes -3, and a second call
  // would make it 3 again.
  for (Vector4& area : house_->problemAreas) area.z = -area.z;  // it is mended
  // Each job is replaced by a new one in the same place, so the number of workers stays the same.
  for (JobPtr& job : house_->workers) job = std::make_shared<RenovationInProgress>();
  // The checklist and the listeners come after the changes above, so that they are handed the
  // house in its finished state.
  Checklist().Setup(house_);
  JobNews().jobsChanged.Raise(house_);
}

void IG_MS_Submission::LeaveHouse() {
  // Steps 45 and 51 both call this. After step 45 the player is in town, so the second call
  // returns here.
  if (!IsIn("House") || !house_) return;
  // Undoes the lock of step 20, which the script holds through all the photo steps. Buttons and
  // fingers belong to the popup, so they are dealt with before the trip begins.
  LockButtons(false);
  HideFingers();
  Hud::GotoNeighborhood(startingCityId_, false);
}

TutorialMilestone::Script IG_MS_Submission::Steps() {
  using enum HouseCameraType;
  // Photos() can't be called while the list is built, as the popup opens only at step 19. These
  // helpers therefore return functions that find the button later.
  const auto slot = [](HouseCameraType view) { return [view] { return Slot(view); }; };
  const auto capture = [] { return Photos().CaptureButton; };
  // Goes straight to the handler and not through the button, which the script has locked since
  // step 20.
  const auto take = [] { Photos().OnCaptureButtonTapped(); };
  const auto showStars = [](bool show) {
    return [show] { Hud::GetPopup<MenuUIScript>(kStars)->ShowHide(show); };
  };
  const auto building = [] { return Building(LandmarkType::votingLandmark); };
  // Step 0 waits until the house is ready, because steps 3 and 11 use its SceneScreen. Step 3
  // needs at least one worker and must come before step 5, where FinishWork swaps the jobs, and
  // with them their rooms, for new ones. Step 20 locks the buttons only after step 19 has opened
  // the popup. Step 45 waits for the town in the same way as step 0, since the steps after it call
  // Town().
  return {
      /* 0 */
      {Tell("start_tutorial"), [this] { house_ ? Hud::GoToHouseData(house_, true) : End(); }, Block(),
       WaitUntil([] { return HasArrived("House"); })},
      /* 1 */ {SayTogether(Corvane, WOW, "showcaseTutorial_Intro")},
      /* 2 */ {Say(Lisendra, SERIOUS, "showcaseTutorial_3StarIntro")},
      /* 3 */ {[this] { SceneScreen::S()->GoToRoom(house_->workers.front()->room, -1); }, Freeze(2.5f)},
      /* 4 */ {Frame("TimerHover(Clone)/anim/Icon")},
      /* 5 */ {[this] { FinishWork(); }, Freeze(1)},
      /* 6 */ {Tell("three_star_blitz_collect"), showStars(true), Freeze(2)},
      /* 7 */ {Say(Corvane, HAPPY, "showcaseTutorial_3StarBlitz")},
      /* 8 */ {PointAt("BlitzMode/Panel/Content/Confirm")},
      /* 9 */ {showStars(false), Freeze(1)},
      /* 10 */ {SayTogether(Lisendra, SERIOUS, "showcaseTutorial_3StarOutro")},
      /* 11 */ {[] { SceneScreen::S()->GoToRoom(0, -1); }, Freeze(1)},
      /* 12 */ {Frame([] { return Hud::Checklist()->checklistButton; })},
      /* 13 */ {[] { Hud::ToggleChecklist(true); }, Freeze(1.5f)},
      /* 14 */ {Frame(kSell)},
      /* 15 */ {Tell("house_list"), Press(kSell), Freeze(2)},
      /* 16 */ {Say(Lisendra, HAPPY, "showcaseTutorial_NewListModal")},  // Corvane is in the picture
      /* 17 */ {Say(Lisendra, HAPPY, "showcaseTutorial_ExteriorIntro")},
      /* 18 */ {Frame("SwitchButton")},
      /* 19 */ {Tell("house_showcase"), OpenPhotos, Freeze(2)},
      /* 20 */
      {[] { LockButtons(true); }, Hint("showcaseTutorial_ExteriorTilt"),
       FrameOnly([] { return Photos().TiltSlider; }), WaitUntil(IsMoved(&SubmissionUIScript::TiltSlider))},
      /* 21 */ {Hint("showcaseTutorial_ExteriorTilt"), Pass(2)},
      /* 22 */
      {Hint("showcaseTutorial_ExteriorPedestal"), FrameOnly([] { return Photos().UpDownSlider; }),
       WaitUntil(IsMoved(&SubmissionUIScript::UpDownSlider))},
      /* 23 */ {Hint("showcaseTutorial_ExteriorPedestal"), Pass(2)},
      /* 24 */ {Hint("showcaseTutorial_ExteriorZoomRotate"), ShowFingers("Pinch"), Pass(5)},
      /* 25 */ {HideFingers, Hint("showcaseTutorial_ExteriorSnap"), Frame(capture)},
      /* 26 */ {Tell("exterior_capture"), take, Freeze(1.5f)},
      /* 27 */ {[] { Slot(FloorPlan)->onClick.Raise(); }, Freeze(2)},
      /* 28 */ {Say(Lisendra, HAPPY, "showcaseTutorial_FloorPlanIntro")},
      /* 29 */ {Hint("showcaseTutorial_FloorPlanZoom"), ShowFingers("Pinch"), Pass(5)},
      /* 30 */ {Hint("showcaseTutorial_FloorPlanDrag"), ShowFingers("Pan"), Pass(5)},
      /* 31 */ {Hint("showcaseTutorial_FloorPlanRotate"), ShowFingers("Swipe"), Pass(5)},
      /* 32 */ {HideFingers, Hint("showcaseTutorial_FloorPlanSnap"), Frame(capture)},
      /* 33 */ {Tell("floor_plan_capture"), take, Freeze(1.5f)},
      /* 34 */ {Hint("showcaseTutorial_EnterInterior"), Frame(slot(Room))},
      /* 35 */ {Tell("enter_room"), [] { Slot(Room)->onClick.Raise(); }, Freeze(2.5f)},
      /* 36 */ {Say(Corvane, SERIOUS, "showcaseTutorial_InteriorIntro")},
      /* 37 */ {Hint("showcaseTutorial_InteriorSnap"), Frame(capture)},
      /* 38 */ {Tell("interior_capture"), take, Freeze(1.5f)},
      /* 39 */ {Frame([] { return Photos().PreviewButton; })},
      /* 40 */ {Tell("enter_showcase_gallery"), [] { Photos().OnPreviewButtonTapped(); }, Freeze(1.5f)},
      /* 41 */ {Say(Corvane, HAPPY, "showcaseTutorial_Gallery")},
      /* 42 */
      {[] { Photos().SubmitPreview->ShowHide(false); }, Frame([] { return Photos().submitButton; })},
      /* 43 */ {Tell("set_wager"), [] { Photos().OnSubmitButtonTapped(); }, Freeze(1.5f)},
      /* 44 */ {Say(Corvane, HAPPY, "showcaseTutorial_Submit")},
      /* 45 */
      {[this] { LeaveHouse(); }, Block(), WaitUntil([] { return HasArrived("Neighborhood"); })},
      /* 46 */ {Freeze(0.5f)},
      /* 47 */ {Say(Lisendra, HAPPY, "showcaseTutorial_PollingPlace")},
      /* 48 */ {[] { Town().FlyToLandmark(LandmarkType::votingLandmark); }, PointAt(building)},
      /* 49 */
      {Tell("enter_polling_place"), [] { Town().Cancel(); },
       [] { Hud::Toggle(HudMenu::VotingSubmitted, true); }, Freeze(2)},
      /* 50 */ {SayTogether(Corvane, WOW, "showcaseTutorial_Outro")},
      /* 51 */
      {[this] { LeaveHouse(); }, [] { Hud::Toggle(HudMenu::VotingSubmitted, false); },
       [] { CloudStorageDataManager::UpdateTutorial("submissionTutorial"); }, Tell("end_tutorial")},
  };
}

}  // namespace casmora
