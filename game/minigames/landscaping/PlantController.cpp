/*
 * Shows one slot of the garden and turns presses on it into taps and upward swipes. Show is given
 * the plant's state each frame and eases the picture toward its size, while React starts the brief
 * effects that go with a change. The pointer methods share one static SelectedSlot, so a press
 * belongs to a single plant from the moment one takes it until it is released.
 */
#include "minigames/landscaping/PlantController.h"

#include "engine/assets/Assets.h"
#include "engine/base/Random.h"

namespace casmora {

DESCRIBE(PlantController) {
  Field("PlantParent", &PlantController::PlantParent);
  Field("reach", &PlantController::reach);
  Field("FruitObj", &PlantController::FruitObj);
  Field("Shade", &PlantController::Shade);
  Field("WateringVFX", &PlantController::WateringVFX);
  Field("WaterLoggedVFX", &PlantController::WaterLoggedVFX);
  Field("SmokeVFX", &PlantController::SmokeVFX);
  Field("thrown", &PlantController::thrown);
  Field("thrownPicture", &PlantController::thrownPicture);
}

namespace {

constexpr float kGrowTime = 0.25f;

// White ones are the most common; only weeds are purple.
constexpr std::array kFlowers = {"white", "white", "white", "white", "yellow", "pink", "blue"};

std::string PictureOf(PlantType type) {
  switch (type) {
    case PlantType::Weed:
      return "weed";
    case PlantType::Flower:
      // Picked anew at each call, four times in seven white, so it must be asked once per flower
      // and not each frame.
      return std::string("flower_") +
             kFlowers[static_cast<size_t>(Random::Effects().Int(0, kFlowers.size()))];
    case PlantType::FlowerSprout:
      return "flower_sprout";
    case PlantType::TreeSprout:
      return "tree_sprout";
    case PlantType::Tree:
      return "tree_grown";
    case PlantType::WiltedFlower:
      return "flower_wilted";
    case PlantType::WiltedTree:
      return "tree_wilted";
    case PlantType::WiltedSprout:
      return "sprout_wilted";
  }
  return "";
}

float SizeOf(const GardenPlot::Plant& plant) {
  constexpr std::array<float, GardenPlot::kMaxSize> kWeeds = {0.7f, 0.8f, 0.92f, 1.05f},
                                                    kTrees = {0.74f, 1, 1, 1};
  // Sizes start at 1 and the tables at 0. A size above kMaxSize would read past their end.
  const auto step = static_cast<size_t>(plant.size - 1);
  return plant.type == PlantType::Weed         ? kWeeds[step]
         : plant.type == PlantType::TreeSprout ? kTrees[step]
                                               : 1;
}

// How much of its picture's height it fills.
float HeightOf(PlantType type) {
  switch (type) {
    case PlantType::Flower:
      return 0.9f;
    case PlantType::Weed:
    case PlantType::Tree:
    case PlantType::WiltedTree:
      return 0.75f;
    case PlantType::FlowerSprout:
    case PlantType::TreeSprout:
      return 0.65f;
    case PlantType::WiltedFlower:
      return 0.45f;
    case PlantType::WiltedSprout:
      return 0.3f;
  }
  return 0;
}

SpritePtr Thing(const std::string& name) {
  return Assets::FindSprite("UI/Sprites/Things/" + name);
}

}  // namespace

void PlantController::Show(const std::optional<GardenPlot::Plant>& plant) {
  PlantParent->SetActive(plant.has_value());
  Shade->SetActive(plant.has_value());
  WateringVFX->SetActive(plant && plant->isWatered);
  WaterLoggedVFX->SetActive(plant && plant->isWaterLogged);
  if (!plant) {
    // Forgotten, so that the next plant here counts as new and grows from nothing.
    shown_.reset();
    return;
  }
  if (shown_ != plant->type) SetType(plant->type);
  FruitObj->SetActive(plant->hasFruit);
  const float wanted = SizeOf(*plant), step = Clock::Delta() / kGrowTime;
  // Moves by at most one step and lands exactly on the wanted size, without swinging around it. At
  // 60 frames a second a step is about 0.067.
  size_ = std::abs(wanted - size_) <= step ? wanted : size_ + std::copysign(step, wanted - size_);
  PlantParent->GetTransform()->SetLocalScale({size_, size_, 1});
  Shade->GetTransform()->SetLocalScale({size_, size_, 1});
}

// Only what comes out of the ground begins with nothing.
void PlantController::SetType(PlantType type) {
  // Both checks need the former type, so they come before shown_ is replaced. Other changes go on
  // from the size on screen.
  if (!shown_) size_ = 0;
  if (shown_ == PlantType::FlowerSprout && type == PlantType::Flower) size_ = 0.5f;
  shown_ = type;
  PlantParent->SetSprite(Thing(PictureOf(type)));
  reach->SetHeight(HeightOf(type) * PlantParent->GetRectTransform()->Height());
}

void PlantController::React(GardenPlot::Change change) {
  using enum GardenPlot::Change;
  if (change == Picked) return Throw(Thing("apple"));
  // The garden tells of this before it empties the slot, so the picture is still that of the
  // plant.
  if (change == Pulled) Throw(PlantParent->GetSprite());
  if (change == Watered) return;
  // Off and on again, to start the effect afresh even if the last one is still active.
  SmokeVFX->SetActive(false);
  SmokeVFX->SetActive(true);
}

void PlantController::Throw(SpritePtr picture) {
  thrownPicture->SetSprite(std::move(picture));
  thrown->SetActive(false);
  thrown->SetActive(true);
}

// ---- Under the finger

void PlantController::OnPointerDown(const PointerEvent&) {
  if (shown_) SelectedSlot = this;
}

void PlantController::OnPointerEnter(const PointerEvent& event) {
  // Takes up a press that began beside the plant. The first plant it meets keeps it, and as drag
  // target also gets its end.
  if (!event.IsPressed() || SelectedSlot || !shown_) return;
  SelectedSlot = this;
  event.SetDragTarget(Owner());
}

void PlantController::OnPointerUp(const PointerEvent& event) {
  if (SelectedSlot != this) return;
  // Cleared before anything is raised. OnDragEnd comes here as well, and the second call for the
  // same press then stops at the check above.
  SelectedSlot = nullptr;
  if (event.IsCancelled()) return;
  const Vector2 way = event.Position() - event.PressPosition();
  if (!event.IsDragging()) return tapped.Raise();
  // Steeper than 45 degrees: 30 aside and 50 up is a swipe, 60 aside and 50 up is not.
  if (way.y > std::abs(way.x)) swipedUp.Raise();
}

}  // namespace casmora
