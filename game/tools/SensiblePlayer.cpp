/*
 * Plays the game from outside, by looking at the controls on the screen and pressing them like a
 * finger. Play repeats turns until an error, a lack of progress or its goal ends them. In each
 * turn Act tries the habits in their order and taps the first control that is wanted and within
 * reach; when nothing comes of it, Rest scrolls, waits and at last moves the clock to the next
 * event. The member idle_ links the two: it counts the turns without an action and decides when he
 * scrolls, grows bored or jumps ahead. Taps are timed in real seconds, but errands and days in the
 * game's time.
 */
#include "tools/SensiblePlayer.h"

#include <deque>
#include <map>

#include "backend/LoginManager.h"
#include "core/Cities.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "engine/app/Hands.h"
#include "engine/base/Random.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Frame.h"
#include "engine/scene/SceneLoader.h"
#include "engine/ui/Arrival.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"
#include "house/camera/HouseFlights.h"
#include "houseui/menu/SelectionButtonScript.h"
#include "houseui/menu/SelectionTabScript.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "progression/ProgressionRoadItem.h"
#include "renovation/ui/ChecklistCardScript.h"
#include "renovation/ui/TimeHoverUIScript.h"
#include "selling/OfferManager.h"
#include "selling/ui/ListHouseShowcase.h"
#include "selling/ui/OfferCard.h"
#include "selling/ui/OfferPanelUIScript.h"
#include "selling/ui/OfferUIScript.h"
#include "showcase/ui/SubmissionUIScript.h"
#include "tools/CareerDiary.h"
#include "tools/CareerWork.h"
#include "tools/TourLessons.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/Trips.h"
#include "world/CitySelectUIScript.h"
#include "world/OpenHouseUIScript.h"
#include "world/OverworldProgressBar.h"
#include "world/WorldMapCityUIScript.h"

namespace casmora {
namespace {

using engine::Target;

// In seconds: the length of one simulated frame, and the pause after a tap or before a second
// look, which makes about a dozen frames.
constexpr float kFrame = 1.0f / 30, kReads = 0.4f;
// Milliseconds of the game's clock. Bedtime and morning are offsets from the start of a day, where
// a day starts at a multiple of kDay.
constexpr uint64_t kDay = 24 * GameConstants::HourMS, kBedtime = 23 * GameConstants::HourMS,
                   kMorning = 7 * GameConstants::HourMS;

class SensiblePlayer {
 public:
  // The last city counts from 1 while house levels count from 0, so 3 ends the career at level 2.
  SensiblePlayer(std::string character, int lastCity, int days)
      : character_(std::move(character)), lastCity_(lastCity), days_(days) {
    work_.isCareless = character_ == "careless";
  }

  std::string Play();  // what stopped him, or nothing

 private:
  // Something that he taps whenever he sees it; of several he takes the first that he wants.
  struct Habit {
    // Text must match the label in full, whereas a path needs to match only at its end.
    std::string_view control;  // the end of its path, or "text:" and what stands on it
    // When it is null, a fitting control is wanted without a further question.
    bool (SensiblePlayer::*wants)(const Object& control) = nullptr;
  };
  static const std::vector<Habit>& Habits();

  // True when he tapped or is watching something happen, which sets idle_ back to 0; false sends
  // him to Rest.
  bool Act();
  bool PlayGame(const std::vector<Target>& controls);
  bool Follows(const Habit& habit, const std::vector<Target>& controls);
  void Tap(const std::string& what, Vector2 pixel);
  void Rest();
  void Scroll();
  void Swipe(Vector2 from, Vector2 step);
  void Pass(float seconds);
  void JumpTo(uint64_t time);

  // ---- Whether he wants what he sees
  bool IsBored(const Object&);
  bool IsDue(const Object& control);     // he hasn't been there for some hours
  bool IsErrand(const Object& control);  // the same, and he is in town
  bool IsOtherWay(const Object& showOrSell);
  bool IsMissing(const Object& picture);
  bool IsMissingView(const Object& button);
  bool HasPlayedEnough(const Object& exit);
  bool LikesToPlay(const Object& playOn) { return !HasPlayedEnough(playOn); }
  bool IsNoMiniGame(const Object& collect);
  bool HasTicket(const Object& game);
  bool WantsMore(const Object& renovate);
  bool IsOff(const Object& toggle);
  bool IsEmpty(const Object& field);
  bool IsFinished(const Object& bubble);
  bool IsReady(const Object& card);
  bool IsWork(const Object& card);
  bool IsOpenLook(const Object& look);
  bool IsOpenSkill(const Object& skill);
  bool CanPay(const Object&) { return work_.CanPay(); }
  bool GivesUp(const Object& exit);
  bool IsDone(const Object&) { return work_.IsOver(); }
  bool IsLookedFor(const Object& checklist);
  bool NeedsGrease(const Object&) { return work_.CanFetchGrease(); }
  bool IsGoodPrice(const Object& accept);
  bool IsBestOffer(const Object& card);
  bool IsWantedCity(const Object& city);
  bool IsElsewhere(const Object& map);
  bool IsFurtherOn(const Object& back);
  bool IsNew(const Object& sign);
  bool CanBuy(const Object& visit);
  bool CanHire(const Object& control);
  bool IsInStore(const Object& exit);
  bool IsReward(const Object& card);
  bool HasReward(const Object& road);

  // ---- What he knows
  bool IsWorthWaiting() const;  // for a better offer
  int WantedCity() const;
  void EndDay();

  std::string character_;
  int lastCity_, days_;
  CareerWork work_;
  struct Market {
    int seen = 0;
    int64_t capital = 0;  // that he had then
  };
  // An entry holds only as long as he is no richer than he was then; see WantedCity and CanBuy.
  std::map<int, Market> tooDear_;            // houses that he couldn't pay, by city
  // In real seconds and by the object's id, with the oldest first. Follows drops entries older
  // than a minute.
  std::map<int, std::deque<double>> taps_;   // when, by control
  std::map<std::string, uint64_t> visited_;  // the same in the game's time, which jumps
  // Set by the tap on miniGameButton, in real seconds. HasPlayedEnough measures from here.
  double gameBegan_ = 0;
  CareerDiary diary_;
  // Real seconds at the start of the present day; EndDay sets it anew after the restart.
  double awakeSince_ = Clock::UnscaledSeconds();
  // Turns in a row in which Act returned false. Every threshold on it is in turns, not in seconds.
  int idle_ = 0;
  // The fixed seed gives the same row of random numbers in each run.
  Random luck_{1};
};

bool IsIn(std::string_view scene) {
  return SceneLoader::ActiveScene() == scene;
}

bool IsMiniGame() {
  constexpr std::string_view kGames[] = {"PaintMixing", "Carpentry", "Concentration", "JigsawPuzzle",
                                         "Landscaping", "Circuit",   "HouseRush"};
  return std::ranges::any_of(kGames, IsIn);
}

// Not below another panel, nor beyond the edge of its list.
bool IsReachable(const Target& control) {
  // Asks what lies foremost at the pixel and which selectable thing would take the press there. If
  // that isn't the control itself, a tap would go to something else.
  const Object* front = PointerInput::ObjectAt(control.pixel);
  const auto* taken = front ? front->GetInParents<Selectable>() : nullptr;
  return taken && taken->Owner() == control.object && taken->CanInteract();
}

// Changes with whatever he brings about.
std::string WhatHeHas() {
  // Play compares these texts to see whether he gets on. A house without any work done gives 0 and
  // no house gives -1, so buying one counts as a change too.
  if (!GameRuns()) return {};
  HousePtr house = CareerWork::House();
  return fmt::format("{} {} {} {} {}", Balances::OwnCapital(), Balances::Sweat(), Balances::Hearts(),
                     house ? house->renosDone : -1, house ? house->offers.size() : 0);
}

template <typename Script>
const Script* Find(const Object& control) {
  // Goes upward from the control, so that a button deep in a card or panel leads to the script
  // which knows what it is about.
  return control.GetInParents<Script>();
}

// ---- What he does

const std::vector<SensiblePlayer::Habit>& SensiblePlayer::Habits() {
  using S = SensiblePlayer;
  // The order is the priority, since Act stops at the first habit that leads to something. Popups
  // come first because they cover the rest, and the buttons that close a panel come last, so that
  // he uses what a panel offers before he leaves it. A new habit must stand above those that would
  // take him away from it.
  static const std::vector<Habit> habits = {
      // ---- What lies over everything
      {"TermsOfServiceToggle", &S::IsOff},
      {"InputField", &S::IsEmpty},
      {"female_2"},
      {"text:ACCEPT", &S::IsGoodPrice},
      {"text:CONFIRM"},
      {"text:COLLECT", &S::IsNoMiniGame},
      {"text:CLAIM"},
      {"text:CLAIM NOW"},
      {"text:YES"},
      {"text:BUY"},
      {"text:PLAY ON", &S::LikesToPlay},
      {"text:CONTINUE"},
      {"text:Let's go!"},
      {"text:GOT IT!"},
      {"text:NEXT HOUSE"},
      {"text:JOIN"},
      {"AnnouncementPanel/Panel/Content/button"},
      {"LootboxFanfare/Shade"},
      {"giftButton"},
      {"backgroundTap"},
      {"Board/ladder"},
      {"speedUpBiddingWarButtonObject"},
      {"skipBiddingWarButtonObject"},
      {"ActiveCard/Base", &S::IsBestOffer},
      {"VoteButton"},
      {"ExitButton", &S::HasPlayedEnough},
      {"text:EXIT", &S::HasPlayedEnough},

      // ---- His house
      {"Icon/collectButton", &S::IsFinished},
      {"miniGameButton", &S::HasTicket},
      {"confirmRenoPanel", &S::CanPay},
      {"", &S::IsOpenLook},
      {"", &S::IsOpenSkill},
      {"SelectionMenu/Panel/exitButton", &S::GivesUp},
      {"", &S::IsReady},
      {"", &S::IsWork},
      {"previewListingButton", &S::IsDone},
      {"SwitchButton", &S::IsOtherWay},
      {"ShowcaseButton"},
      {"ListButton"},
      {"AnteMenuPopup/Panel/Content/SubmitButton"},
      {"submitButton"},
      {"CaptureButton", &S::IsMissing},
      {"", &S::IsMissingView},

      // ---- The towns
      {"", &S::IsReward},
      {"CityProgress", &S::HasReward},
      {"", &S::IsWantedCity},
      {"Panel/previous", &S::IsFurtherOn},
      {"Panel/next", &S::IsElsewhere},
      {"Postcards", &S::IsElsewhere},
      {"Left/Map", &S::IsElsewhere},
      {"RenovationStationLandmarkLabel/Icon/Sign", &S::NeedsGrease},
      {"LeftButtons/Missions", &S::IsErrand},
      {"achievementsTab", &S::IsDue},
      {"LeftButtons/Squads", &S::IsErrand},
      {"noGuildParent/Actions/SearchButton"},
      {"Content/Elm Street"},
      {"guildJoinButton"},
      {"PurchaseButton", &S::CanHire},
      {"Worker/Base", &S::CanHire},
      {"Balances/ElbowGrease", &S::CanHire},
      {"HeartLandmarkLabel/Icon/Sign", &S::IsErrand},
      {"VotingBuildingLandmarkLabel/Icon/Sign", &S::IsErrand},
      {"VoteNowButton", &S::IsDue},
      {"Visit", &S::CanBuy},
      {"buyButton"},
      {"previewButton"},
      {"Icon/Image", &S::IsNew},
      {"Checklist/ChecklistButton", &S::IsLookedFor},
      {"setRenovationButton", &S::WantsMore},
      {"Views/ViewButton", &S::NeedsGrease},
      {"text:NOT NOW"},
      {"text:NO"},
      {"CloseButton", &S::IsBored},
      {"StoreButton", &S::IsInStore},
      {"closeButton", &S::IsBored},
      {"CancelButton", &S::IsBored},
  };
  return habits;
}

// Returns an empty text when the days are used up or the city is reached, and otherwise the reason
// with the last steps from the diary.
std::string SensiblePlayer::Play() {
  constexpr double kPatience = 300, kLongestPlay = 3600;  // seconds
  std::string wrong;
  // An error logged anywhere in the game ends the career at the next check of the loop. If several
  // come within one turn, the last one is reported.
  const int listening = log::Listen([&wrong](const LogLine& line) {
    if (line.level == LogLevel::Error) wrong = line.text;
  });
  double changed = Clock::UnscaledSeconds();
  std::string state;
  // The level is asked only while the game runs, as there is none to ask for during login or a
  // restart.
  while (wrong.empty() && days_ > 0 && !(GameRuns() && PlayerProgress::HouseLvl() + 1 >= lastCity_)) {
    if (std::string now = WhatHeHas(); now != state) {
      state = std::move(now);
      changed = Clock::UnscaledSeconds();
    }
    // Five minutes of real time without any change in WhatHeHas. Tapping about without an effect
    // on it doesn't count as progress.
    if (Clock::UnscaledSeconds() > changed + kPatience) wrong = "he gets no further";
    const bool isTired = Clock::UnscaledSeconds() > awakeSince_ + kLongestPlay;
    // The day ends after an hour of real play or after 23:00 on the game's clock, whichever comes
    // first.
    if (GameRuns() && (isTired || GameClock::Now() % kDay > kBedtime)) EndDay();
    Act() ? void(idle_ = 0) : Rest();
  }
  // The listener writes to a local variable of this method, so it must be gone before the method
  // returns.
  log::StopListening(listening);
  return wrong.empty() ? wrong : wrong + "\n" + diary_.LastSteps();
}

bool SensiblePlayer::Act() {
  // A lesson goes before all habits, because he should tap what it points at and nothing else.
  if (auto place = WhereLessonPoints()) {
    Tap("what the lesson shows", *place);
    return true;
  }
  // A lesson that points at nothing is given time to go on by itself. After 15 idle turns he
  // follows his habits in spite of it, lest he wait forever.
  if (!CurrentLesson().empty() && idle_ < 15) return false;
  if (HouseFlights::IsFlying()) return false;
  const std::vector<Target> controls = engine::VisibleControls();
  // One control still on its way in is enough to hold him back. Returning true keeps idle_ at 0,
  // so a slow menu doesn't make him bored.
  const bool isMoving = std::ranges::any_of(
      controls, [](const Target& control) { return !engine::Arrival::IsOver(*control.object); });
  if (isMoving) {  // he looks at a menu before he decides that it has nothing for him
    Pass(kReads);
    return true;
  }
  // Both steps stop at the first success, so a turn has at most one tap. Random play gets its
  // chance only when no habit applied.
  return std::ranges::any_of(Habits(), [&](const Habit& habit) { return Follows(habit, controls); }) ||
         (IsMiniGame() && PlayGame(controls));
}

// False outside the mini-games. PLAY ON and the exits ask opposite questions, so he plays on for a
// minute and then leaves.
bool SensiblePlayer::HasPlayedEnough(const Object&) {
  constexpr double kEnough = 60;  // seconds
  return IsMiniGame() && Clock::UnscaledSeconds() > gameBegan_ + kEnough;
}

// He is no master of them: he tries this and that.
bool SensiblePlayer::PlayGame(const std::vector<Target>& controls) {
  diary_.Learn(std::string(SceneLoader::ActiveScene()));
  if (controls.empty()) return false;
  // One draw for each turn: if it hits something unsuitable, the turn is lost and he rests instead
  // of drawing again.
  const Target& control = controls[static_cast<size_t>(luck_.Int(0, static_cast<int>(controls.size())))];
  const std::string path = control.object->Path();
  // The shortened ending fits both exitButton and ExitButton. Leaving is left to the habits, which
  // wait until he has played enough.
  if (path.ends_with("loseButton") || path.ends_with("xitButton") || !IsReachable(control)) return false;
  Tap(path, control.pixel);
  return true;
}

// True also when he merely waits for an earlier tap to take effect. Habits further down then get
// no turn, so he doesn't tap something else in the meantime.
bool SensiblePlayer::Follows(const Habit& habit, const std::vector<Target>& controls) {
  constexpr std::string_view kText = "text:";
  for (const Target& control : controls) {
    const std::string path = control.object->Path();
    if (habit.control.starts_with(kText)) {
      const auto* label = control.object->GetInChildren<Text>();
      if (!label || label->ShownText() != habit.control.substr(kText.size())) continue;
    } else if (!path.ends_with(habit.control)) {
      continue;
    }
    // This is asked before reach and earlier taps are checked, and some questions also note
    // something: CanBuy, for one, counts a look at each refusal.
    if (habit.wants && !(this->*habit.wants)(*control.object)) continue;
    if (!IsReachable(control)) continue;
    // What has had no effect lately won't have any now.
    constexpr size_t kOften = 12;
    // In seconds. A control tapped 12 times within the last 60 is passed over until the oldest of
    // these taps has aged out; one tapped less than 2.5 ago makes him wait.
    constexpr double kLately = 60, kTakesEffect = 2.5;
    auto& taps = taps_[control.object->Id()];
    while (!taps.empty() && taps.front() < Clock::UnscaledSeconds() - kLately) taps.pop_front();
    if (taps.size() >= kOften) continue;
    if (!taps.empty() && taps.back() > Clock::UnscaledSeconds() - kTakesEffect) {
      Pass(kReads);
      return true;
    }
    taps.push_back(Clock::UnscaledSeconds());
    // Noted under the same path that IsDue looks up, so errands rest for some hours after the tap.
    if (GameRuns()) visited_[path] = GameClock::Now();
    if (path.ends_with("miniGameButton")) gameBegan_ = Clock::UnscaledSeconds();
    Tap(path, control.pixel);
    return true;
  }
  return false;
}

// Frames run between press and release and again afterwards, so that the game sees two separate
// events. If the tap has put the focus into a text field, he fills it at once.
void SensiblePlayer::Tap(const std::string& what, Vector2 pixel) {
  diary_.Tap(what);
  Hands::Press(MouseButton::Left, pixel);
  Pass(2 * kFrame);
  Hands::Release(MouseButton::Left, pixel);
  Pass(2 * kFrame);
  if (TextInput::Focused()) Hands::Type("Ann");
  Pass(kReads);
}

// Runs whole frames and so rounds up: any time above 0 costs at least one frame.
void SensiblePlayer::Pass(float seconds) {
  for (float time = 0; time < seconds; time += kFrame) RunFrame(kFrame);
}

// First he looks whether anything comes up by itself.
void SensiblePlayer::Rest() {
  // From the sixth idle turn on, each further one may jump to the next event. In a mini-game he
  // never jumps, and a next event of 0 means that there is nothing to wait for.
  constexpr int kLooks = 6;
  Scroll();
  Pass(1);
  if (++idle_ < kLooks || !GameRuns()) return;
  const uint64_t next = IsMiniGame() ? 0 : work_.NextEvent();
  if (next > 0) JumpTo(next);
}

// What he looks for may stand further down, or further on in one of the rows.
void SensiblePlayer::Scroll() {
  // The first idle turn only waits. After that, odd counts swipe the list in the middle of the
  // screen and even counts swipe the rows.
  if (idle_ == 0) return;
  auto listAt = [](Vector2 pixel) {
    const Object* object = PointerInput::ObjectAt(pixel);
    return object ? object->GetInParents<ScrollView>() : nullptr;
  };
  const Vector2 screen = Graphics::Size(), middle = screen * 0.5f;
  if (idle_ % 2 == 1) {
    if (listAt(middle)) Swipe(middle, {0, 0.03f * screen.y});
    return;
  }
  // The places are gathered before the first swipe, because each swipe runs frames in which the
  // lists may change. A row counts only if it is itself what lies at its centre, not when
  // something covers it.
  std::vector<Vector2> rows;
  for (const ScrollView* list : World::FindAll<ScrollView>()) {
    const Vector2 place = RectTransform::Of(*list)->WorldCenter().XY();
    if (list->horizontal && listAt(place) == list) rows.push_back(place);
  }
  for (const Vector2 row : rows) Swipe(row, {-0.03f * screen.x, 0});
}

// Moves by one step in each of ten frames, so a step of 0.03 of the screen makes a swipe over 30
// percent of it. The release is at the last point reached.
void SensiblePlayer::Swipe(Vector2 from, Vector2 step) {
  constexpr int kSteps = 10;
  Hands::Press(MouseButton::Left, from);
  for (int i = 1; i <= kSteps; ++i) {
    Hands::Move(from + step * static_cast<float>(i));
    RunFrame(kFrame);
  }
  Hands::Release(MouseButton::Left, from + step * kSteps);
}

// As if the device had slept meanwhile.
void SensiblePlayer::JumpTo(uint64_t time) {
  // The maximum keeps the unsigned difference from wrapping round when the time has already
  // passed; he then waits just the extra second. An event 90 minutes away gives 5,401,000 ms,
  // which lands a second behind it.
  const uint64_t wait = std::max(time, GameClock::Now()) - GameClock::Now() + 1000;
  diary_.Wait(wait);
  log::Info("He waits for {} min", wait / GameConstants::MinuteMS);
  Clock::SetUtc(Clock::UtcMilliseconds() + static_cast<int64_t>(wait));
  Pass(1);
}

// ---- Questions

// Buyers take their time.
bool SensiblePlayer::IsBored(const Object& exit) {
  // Any action sets idle_ back, so each further panel takes five idle turns of its own before he
  // closes it.
  constexpr int kAfter = 5;
  return idle_ >= kAfter && !exit.GetInParents<OfferUIScript>();
}

bool SensiblePlayer::IsDue(const Object& control) {
  constexpr uint64_t kHours = 4 * GameConstants::HourMS;
  // A path that he has never tapped is entered with time 0 and so counts as long ago.
  return GameClock::Now() > visited_[control.Path()] + kHours;
}

bool SensiblePlayer::IsErrand(const Object& control) {
  return IsIn("Neighborhood") && IsDue(control);
}

// It would take the prize of a round that he can still play.
bool SensiblePlayer::IsNoMiniGame(const Object&) {
  return !IsMiniGame();
}

bool SensiblePlayer::HasTicket(const Object&) {
  return Balances::Tickets() > 0 && character_ != "careless";
}

// The eager one improves every second house beyond what it needs.
bool SensiblePlayer::WantsMore(const Object&) {
  // An odd number of sold houses means that he is at his second, fourth and so on. BeginMore comes
  // last so that it is called only when the rest holds.
  return character_ == "eager" && PlayerProfile().numHousesFlipped % 2 == 1 && work_.BeginMore();
}

bool SensiblePlayer::IsOff(const Object& toggle) {
  return !toggle.Get<Toggle>()->IsOn();
}

bool SensiblePlayer::IsEmpty(const Object& field) {
  auto* input = field.Get<InputField>();
  return input && input->GetText().empty();
}

// ---- His house

bool SensiblePlayer::IsFinished(const Object& bubble) {
  auto* job = Find<TimeHoverUIScript>(bubble);
  return job && job->completeVFX->IsActiveSelf();
}

bool SensiblePlayer::IsReady(const Object& card) {
  auto* shown = card.Get<ChecklistCardScript>();
  return shown && shown->completeVFX->IsActiveSelf();
}

bool SensiblePlayer::IsWork(const Object& card) {
  auto* shown = card.Get<ChecklistCardScript>();
  // Begin decides whether he takes up this card's work, and the tap follows only if it agrees.
  return shown && work_.Begin(shown->Card());
}

bool SensiblePlayer::IsOpenLook(const Object& look) {
  auto* card = Find<SelectionButtonScript>(look);
  // The script is found from other controls inside the same card too, so the control must be the
  // very button that chooses the look.
  return card && !CareerWork::ChosenLook() && card->button->Owner() == &look &&
         card->open->IsActiveInHierarchy();
}

bool SensiblePlayer::IsOpenSkill(const Object& skill) {
  auto* tab = Find<SelectionTabScript>(skill);
  return tab && tab->button->Owner() == &skill && !tab->lockedIcon->IsActiveInHierarchy() &&
         !tab->completedIcon->IsActiveInHierarchy() && !tab->inProgressIcon->IsActiveInHierarchy();
}

bool SensiblePlayer::GivesUp(const Object& exit) {
  // When he can't pay, he leaves at once; when he can, only after he has grown bored.
  if (work_.CanPay() && !IsBored(exit)) return false;  // the button only hasn't come into sight yet
  work_.GiveUp();
  return true;
}

// Opens the checklist without a house, during a sale, when a worker's time is up, when there is
// work for free hands, or when all is done. Otherwise it would only show what he is waiting for.
bool SensiblePlayer::IsLookedFor(const Object&) {
  HousePtr house = CareerWork::House();
  if (!house) return true;
  // A deadline of 0 isn't a time that has passed, so such a job doesn't count as ready.
  auto isReady = [](const JobPtr& job) { return job->deadline != 0 && job->deadline <= GameClock::Now(); };
  if (house->isSelling || std::ranges::any_of(house->workers, isReady)) return true;
  Checklist().Setup(house);
  return (work_.HasWork() && work_.HasFreeHands()) || work_.IsOver();
}

// ---- The sale

bool SensiblePlayer::IsWorthWaiting() const {
  if (!GameRuns()) return false;
  HousePtr house = Place::PresentHouse();
  if (!house || !house->isSelling) return false;
  constexpr size_t kSomeOffers = 3;
  if (character_ == "careless" && house->offers.size() >= kSomeOffers) return false;
  const uint64_t interval = OfferManager::GetOfferBaseTime(Place::CityID());
  return house->biddingWarCurrentStatus != BiddingWar::Status::WarEnd &&
         house->listExpiration > GameClock::Now() + 2 * interval;
}

bool SensiblePlayer::IsGoodPrice(const Object& accept) {
  if (IsWorthWaiting()) return false;
  const auto* offer = Find<OfferPanelUIScript>(accept);
  // The profit is noted now, while the panel still shows it. An ACCEPT outside an offer panel is
  // taken without a note.
  if (offer) diary_.Sell(offer->newOfferProfit->GetText());
  return true;
}

bool SensiblePlayer::IsBestOffer(const Object& control) {
  auto* card = Find<OfferCard>(control);
  return card && card->Rank() == 0 && !IsWorthWaiting();
}

// He shows a house now and then.
bool SensiblePlayer::IsOtherWay(const Object& control) {
  // The switch is tapped only when it stands differently from his wish. He wishes for the showcase
  // if its button hasn't been tapped for some hours, and for the sale otherwise.
  auto* showcase = Find<ListHouseShowcase>(control);
  if (!showcase) return false;
  const bool wants = character_ != "careless" && IsDue(*showcase->ShowcaseButton->Owner());
  return showcase->IsOn() != wants;
}

// Works together with IsMissingView: he takes the picture if the selected view lacks one. When it
// has one, the next habit selects a view that is still without.
bool SensiblePlayer::IsMissing(const Object& camera) {
  const auto& views = Find<SubmissionUIScript>(camera)->criteria;
  return std::ranges::any_of(views, [](const auto& view) {
    return view->selectedFrame->IsActiveSelf() && !view->photo->Owner()->IsActiveSelf();
  });
}

bool SensiblePlayer::IsMissingView(const Object& button) {
  auto* view = Find<SubmissionCriteria>(button);
  return view && !view->photo->Owner()->IsActiveSelf();
}

// ---- The town

// His newest one, unless he has a house elsewhere or can't pay any there.
int SensiblePlayer::WantedCity() const {
  const auto& houses = PlayerHouses().Houses();
  for (size_t city = 0; city < houses.size(); ++city)
    if (!houses[city]->IsEmptySlot()) return static_cast<int>(city);
  int newest = PlayerProgress::HouseLvlClamped();
  // Three refusals are needed, and his capital must not have grown since. Noted at 10,000, the
  // city is avoided at 10,000 or less and tried again at 10,001.
  auto isTooDear = [this](int city) {
    constexpr int kLooks = 3;
    auto market = tooDear_.find(city);
    return market != tooDear_.end() && market->second.seen >= kLooks &&
           market->second.capital >= Balances::OwnCapital();
  };
  while (newest > 0 && isTooDear(newest)) --newest;
  return newest;
}

bool SensiblePlayer::IsWantedCity(const Object& control) {
  // The same question serves two screens: first the postcards, then the labels on the world map.
  if (auto* postcards = Find<CitySelectUIScript>(control))
    return postcards->postcards[static_cast<size_t>(WantedCity())] == &control;
  auto* city = Find<WorldMapCityUIScript>(control);
  return city && city->cityButton->Owner() == &control && city->cityIndex == WantedCity();
}

bool SensiblePlayer::IsElsewhere(const Object& button) {
  const bool isMap = button.name == "Map";
  // The map's button is left alone while the map is open, since he is already where it leads.
  return WantedCity() != Place::CityID() && !(isMap && Hud::IsMapOpen());
}

bool SensiblePlayer::IsFurtherOn(const Object&) {
  // As this habit stands before the one for the next card, he goes back when he is too far on, and
  // forward otherwise.
  return Place::CityID() > WantedCity();
}

bool SensiblePlayer::IsNew(const Object&) {
  return !CareerWork::House() && WantedCity() == Place::CityID();
}

bool SensiblePlayer::CanBuy(const Object& visit) {
  // The factor leaves him money for the work: a house for 12,500 needs 15,625 in hand, or 14,375
  // for the careless one.
  const double kWithWork = character_ == "careless" ? 1.15 : 1.25;
  auto* card = Find<OpenHouseUIScript>(visit);
  if (!card) return true;  // his own
  std::string price = card->priceText->GetText();
  // Drops the currency sign and separators. The zero put in front below keeps the conversion from
  // throwing when no digit is left.
  std::erase_if(price, [](char c) { return c < '0' || c > '9'; });
  const auto needed = static_cast<int64_t>(std::stod("0" + price) * kWithWork);
  if (needed <= Balances::OwnCapital()) return true;
  Market& market = tooDear_[Place::CityID()];
  // Being richer than at the last note starts the count anew, so old refusals don't weigh against
  // what he can pay now.
  if (Balances::OwnCapital() > market.capital) market = {.capital = Balances::OwnCapital()};
  ++market.seen;
  return false;
}

bool SensiblePlayer::IsInStore(const Object& exit) {
  const auto* hud = ManagerUIScript::S();
  return hud && hud->StoreUIOpen() && IsBored(exit);
}

// Another contractor is the best that hearts can buy.
bool SensiblePlayer::CanHire(const Object& control) {
  // The balance leads to the store, so it isn't wanted once the store is open. Without a price
  // there is nobody left to hire.
  const bool isWayThere = control.name == "ElbowGrease";
  const std::optional<int> price = PlayerProgress::GetNextWorkerPrice();
  return price && *price <= Balances::Hearts() && IsIn("Neighborhood") &&
         !(isWayThere && ManagerUIScript::S()->StoreUIOpen());
}

bool SensiblePlayer::IsReward(const Object& card) {
  using State = ProgressionRoadItem::ProgressionRoadItemState;
  auto* reward = card.Get<ProgressionRoadItem>();
  return reward && (reward->State() == State::UNLOCKED || reward->State() == State::UNLOCKED_NEXT);
}

bool SensiblePlayer::HasReward(const Object& road) {
  auto* bar = road.Get<OverworldProgressBar>();
  return bar && bar->NotificationBadgeObject->IsActiveInHierarchy();
}

// The diary closes the day before the clock moves on. At 23:30 he jumps to 7:00 next morning, and
// after an early end at 15:00 likewise. The restart comes after the jump, so the game starts at
// the new time.
void SensiblePlayer::EndDay() {
  diary_.EndDay();
  JumpTo((GameClock::Now() / kDay + 1) * kDay + kMorning);
  LoginManager::S()->RestartGame();
  awakeSince_ = Clock::UnscaledSeconds();
  --days_;
}

}  // namespace

// The characters "careless" and "eager" change his choices; any other name plays the plain way.
// Without a number of its own, the step gets 400 days and a last city that asks for a level one
// above the highest available city.
std::string PlayCareer(const engine::Json& step) {
  return SensiblePlayer(step["career"].get<std::string>(),
                        step.value("city", Cities::HIGHEST_AVAILABLE_CITY_ID + 2), step.value("days", 400))
      .Play();
}

}  // namespace casmora
