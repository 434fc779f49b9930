/*
 * Connects the garden's rules to the plants on screen, the tallies and the level clock. Touches go
 * from a plant to the garden while the clock runs, and what they change comes back through the
 * garden's callback to React for pictures and sounds. OnUpdate moves the garden on, decides
 * between winning and failing, and then shows the garden's state in the plants and the clock.
 */
#include "minigames/landscaping/LandscapingController.h"

#include "minigames/frame/MiniGameAudioManager.h"

namespace casmora {

DESCRIBE(LandscapingController) {
  Field("PlotObj", &LandscapingController::PlotObj);
  Field("slot", &LandscapingController::slot);
  Field("flowerTally", &LandscapingController::flowerTally);
  Field("fruitTally", &LandscapingController::fruitTally);
  Field("CursorTrailObj", &LandscapingController::CursorTrailObj);
  Field("FlowerCountText", &LandscapingController::FlowerCountText);
  Field("FruitCountText", &LandscapingController::FruitCountText);
  Field("levelClock", &LandscapingController::levelClock);
}

namespace {

using Sound = MiniGameAudioManager::UISoundType;

// Between two plants on the picture of the garden, units. Nearer rows are larger, and all are bowed.
constexpr Vector2 kStep = {190, 187};
// The three rows get sizes 0.9375, 1 and 1.0625. In the middle row the outermost plants, at x =
// 570, are raised by about 24 units.
constexpr float kNearer = 0.0625f, kBow = 7.4e-5f;

}  // namespace

void LandscapingController::SetUp() {
  PlacePlants();
  // The plants are in place by now, as React looks them up by the garden's slot number.
  garden_.changed = [this](int place, GardenPlot::Change change) { React(place, change); };
  PrepareLevel(1);
}

// The nearer ones stand before the others.
void LandscapingController::PlacePlants() {
  slot.Fill(GardenPlot::kSlots, [this](PlantController& plant, size_t index) {
    const int place = static_cast<int>(index);
    // Counted from the middle: place 20 is column 3, row 1, and place 10 is the center at 0, 0.
    const auto column = static_cast<float>(place % GardenPlot::kColumns - GardenPlot::kColumns / 2);
    const auto row = static_cast<float>(place / GardenPlot::kColumns - GardenPlot::kRows / 2);
    plant.Owner()->name = "slot" + std::to_string(place);
    const float size = 1 + kNearer * row, x = column * kStep.x * size;
    RectTransform::Of(plant)->SetAnchoredPosition({x, kBow * x * x - row * kStep.y});
    RectTransform::Of(plant)->SetLocalScale({size, size, 1});
    plant.tapped.Add([this, place] {
      if (clock_.isRunning) garden_.Tap(place);
    });
    plant.swipedUp.Add([this, place] {
      if (clock_.isRunning) garden_.SwipeUp(place);
    });
  });
}

void LandscapingController::PrepareLevel(int level) {
  // Capped first, because the garden, the clock and the tallies below go by the stored level.
  gardenLevel_ = std::min(level, MaxLevel());
  garden_.Start(gardenLevel_);
  clock_.remaining = static_cast<float>(GardenPlot::LevelAt(gardenLevel_).seconds);
  fruitTally->SetActive(GardenPlot::LevelAt(gardenLevel_).fruits > 0);
  FitPlot();
  ShowTallies();
}

void LandscapingController::StartLevel(int) {
  CursorTrailObj->SetActive(true);
  clock_.isRunning = true;
}

void LandscapingController::StopPlay() {
  clock_.isRunning = false;
  CursorTrailObj->SetActive(false);
}

void LandscapingController::FitPlot() {
  const RectTransform& area = *PlotObj->ParentRect();
  // The smaller ratio, so that the plot fits both ways undistorted: 1.2 by width and 0.75 by
  // height give 0.75.
  const float size = std::min(area.Width() / PlotObj->Width(), area.Height() / PlotObj->Height());
  PlotObj->SetLocalScale({size, size, 1});
}

void LandscapingController::ShowTallies() {
  const GardenPlot::Level& level = GardenPlot::LevelAt(gardenLevel_);
  Count(*flowerTally, *FlowerCountText, garden_.Flowers(), level.flowers);
  Count(*fruitTally, *FruitCountText, garden_.Fruits(), level.fruits);
}

void LandscapingController::Count(Animator& tally, CMTextUIHelper& text, int count, int wanted) const {
  const std::string now = fmt::format("x{}/{}", count, wanted);
  // Called each frame, so without this the tally would start shaking anew each time. Preparing a
  // level changes the text as well, but the clock stands still then and nothing shakes.
  if (text.GetText() == now) return;
  text.SetText(now);
  if (clock_.isRunning) tally.Play("Shake");
}

void LandscapingController::React(int place, GardenPlot::Change change) {
  using enum GardenPlot::Change;
  slot[static_cast<size_t>(place)]->React(change);
  if (change == Watered) MiniGameAudioManager::Play(Sound::PAINT_FLOW);
  if (change == Blossomed || change == Picked) MiniGameAudioManager::Play(Sound::JIGSAW_SOLVED);
  if (change == Pulled) MiniGameAudioManager::Play(Sound::SLIDE);
  if (change == Wilted) MiniGameAudioManager::Play(Sound::WRONG_GUESS);
  if (change == BoreFruit) MiniGameAudioManager::Play(Sound::CARD_HOVER);
}

void LandscapingController::OnUpdate() {
  if (clock_.isRunning) {
    garden_.Advance(PlayTime());
    ShowTallies();
    // Looked at before the clock, so a goal reached in the last frame still wins. The tallies are
    // already up to date.
    if (garden_.IsWon()) {
      CompleteLevel();
    } else if (clock_.Pass(PlayTime())) {
      FailLevel();
    }
  }
  // Also while the clock stands, so that plants finish growing to their size on screen.
  for (int place = 0; place < GardenPlot::kSlots; ++place)
    slot[static_cast<size_t>(place)]->Show(garden_.At(place));
  levelClock->Show(clock_.remaining, static_cast<float>(GardenPlot::LevelAt(gardenLevel_).seconds));
}

}  // namespace casmora
