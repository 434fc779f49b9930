/*
 * Shows one piece of work on the first house in stages: Show opens the menu with cost and
 * duration, ShowMaterial tells what it is made of, ShowColors offers the swatches, and Choose
 * marks one and previews it on the house. Show stores the work in work_, and the later stages look
 * up their texts, pictures and colors by it, so it has to come first. Each stage switches parts of
 * the same panel on and off and relies on what the one before left visible. Hide takes the preview
 * back and restores the camera.
 */
#include "tutorial/firstrun/TutorialRenovationPanel.h"

#include "core/GameUtility.h"
#include "core/WhileAlive.h"
#include "engine/assets/Assets.h"
#include "engine/base/Enum.h"
#include "engine/ui/LayoutGroup.h"
#include "hub/Pictures.h"
#include "hub/UISoundType.h"
#include "tutorial/firstrun/TutorialHUDManager.h"

namespace casmora {

DESCRIBE(TutorialRenovationPanel) {
  Field("menuTitle", &TutorialRenovationPanel::menuTitle);
  Field("elbowGrease", &TutorialRenovationPanel::elbowGrease);
  Field("time", &TutorialRenovationPanel::time);
  Field("materialName", &TutorialRenovationPanel::materialName);
  Field("price", &TutorialRenovationPanel::price);
  Field("materialIcon", &TutorialRenovationPanel::materialIcon);
  Field("tin", &TutorialRenovationPanel::tin);
  Field("note", &TutorialRenovationPanel::note);
  Field("levels", &TutorialRenovationPanel::levels);
  Field("startLevel", &TutorialRenovationPanel::startLevel);
  Field("endLevel", &TutorialRenovationPanel::endLevel);
  Field("lockText", &TutorialRenovationPanel::lockText);
  Field("cost", &TutorialRenovationPanel::cost);
  Field("stagingTab", &TutorialRenovationPanel::stagingTab);
  Field("material", &TutorialRenovationPanel::material);
  Field("palette", &TutorialRenovationPanel::palette);
  Field("confirmButton", &TutorialRenovationPanel::confirmButton);
  Field("color", &TutorialRenovationPanel::color);
  Field("viewport", &TutorialRenovationPanel::viewport);
}

namespace {

using Work = TutorialRenovationPanel::Work;

struct Row {
  const char *title, *material;
};
// Looked up by the number of a Work, so there must be a row for each one, in the order of the
// enum.
constexpr Row kRows[] = {{"exteriorPaint_header", "designerPaint"},
                         {"countertops_header", "butcherblock"},
                         {"staging_header", "boho"}};

constexpr size_t kSuggested = 2;  // the color that the hosts point at

constexpr float kAlone = 744, kBesideOthers = 342;  // height of what the work is made of
constexpr float kSample = 108, kLargeSample = 148;  // of a colour; few ones are larger

TutorialGameManager& House() {
  return *TutorialGameManager::S();
}

// Paint has one picture for all colors and is tinted by the caller; other work has a picture for
// each color, such as first_staging_1 for the second one of the staging.
SpritePtr PictureOf(Work work, size_t color) {
  if (work == Work::Paint) return Assets::FindSprite("UI/Sprites/Things/whitepaint");
  return Pictures::GetLargeImages(fmt::format("first_{}_{}", ToLower(EnumName(work)), color));
}

}  // namespace

void TutorialRenovationPanel::Show(Work work) {
  work_ = work;
  // Clears the choice from the work before, so HasChosen is false until a swatch is taken.
  hasChosen_ = false;
  const Row& row = kRows[static_cast<size_t>(work)];
  const auto& change = TutorialHUDManager::ChangeBy(TutorialGameManager::DeedOf(work));
  // Staging therefore opens with a general title and the note in place of the cost; ShowMaterial
  // swaps them later.
  const bool hasOtherTab = work == Work::Staging;  // where it opens, and there is nothing to do
  menuTitle->SetText(hasOtherTab ? GameText("renovate_button") : GameText(row.title));
  // ChangeBy gives what is spent as a negative change, so the sign is turned here and for the
  // price below.
  elbowGrease->SetText(std::to_string(-change.elbowGrease));
  time->SetText(GameUtility::FormatTime(TutorialGameManager::SecondsOf(work) * 1000.0f));
  materialName->SetText(GameText(row.material));
  materialIcon->SetSprite(PictureOf(work, 0));
  tin->SetActive(work == Work::Paint);
  // Paint appears in the suggested color before anything is chosen, so its list needs at least
  // three colors. White leaves the other pictures as they are.
  materialIcon->SetColor(work == Work::Paint ? House().ColorsOf(work)[kSuggested] : Color{1, 1, 1, 1});
  price->SetText(FormatNumber(-change.capital, "#,###"));
  material->SetActive(false);
  for (const auto& part : {levels, palette, confirmButton}) part->SetActive(false);
  cost->SetActive(!hasOtherTab);
  note->SetActive(hasOtherTab);
  SetActive(true);
  Get<CMAnimUIObjectScript>()->PlayObjectAppearAnim();
  PlayUISound(UISoundType::SIDEBAR_RENOVATE);
  viewport->StartShiftCamera();
}

void TutorialRenovationPanel::ShowMaterial() {
  const Row& row = kRows[static_cast<size_t>(work_)];
  menuTitle->SetText(GameText(row.title));
  note->SetActive(false);
  cost->SetActive(true);
  material->SetActive(true);
  const bool hasLevels = work_ == Work::Staging;
  // The lower height leaves room for the levels, which only staging shows; other work gets the
  // full 744.
  material->SetHeight(hasLevels ? kBesideOthers : kAlone);
  if (hasLevels) ShowLevels();
  House().Pulse(work_);
}

void TutorialRenovationPanel::ShowLevels() {
  // Fixed numbers for show, not the player's own progress: the bar goes from level 8 to 9 and the
  // text speaks of 4 houses.
  constexpr int kLevel = 8, kHousesToUnlock = 4;
  const std::string level = GameText("lvl");
  startLevel->SetText(fmt::format("{} {}", level, kLevel));
  endLevel->SetText(fmt::format("{} {}", level, kLevel + 1));
  lockText->SetText(FormatText(GameText("flip_houses_to_unlock_plural"), {kHousesToUnlock}));
  levels->SetActive(true);
}

void TutorialRenovationPanel::ShowColors() {
  // The palette takes the place of the levels, and the material shrinks for every kind of work
  // now, also where it had the full height.
  levels->SetActive(false);
  material->SetHeight(kBesideOthers);
  palette->SetActive(true);
  const std::vector<Color> colors = House().ColorsOf(work_);
  // One or two colors get swatches of 148 with a wide gap; from three on they are 108 and closer
  // together.
  const bool areFew = colors.size() <= 2;
  const float side = areFew ? kLargeSample : kSample;
  auto* grid = palette->Child("Colors")->Get<GridLayout>();
  grid->SetCellSize({side, side});
  grid->SetSpacing(areFew ? Vector2{56, 0} : Vector2{16, 12});
  color.Fill(colors.size(), [&](SwatchColorButtonScript& swatch, size_t number) {
    swatch.background->SetColor(colors[number]);
    swatch.lockImage->SetActive(false);
    swatch.selection->SetActive(false);
    // The tap comes long after this method has returned, so it captures the number by value and
    // not the local list of colors.
    SetTap(*swatch.button, [this, number] { Choose(number); });
  });
}

// May be called again with another color: the mark moves, as only the swatch with this index stays
// selected, and the new preview is requested. The index must be one of ColorsOf for this work.
void TutorialRenovationPanel::Choose(size_t chosen) {
  hasChosen_ = true;
  confirmButton->SetActive(true);
  for (size_t i = 0; i < color.size(); ++i) color[i]->selection->SetActive(i == chosen);
  PlayUISound(UISoundType::SELECT_ALT);
  // Only paint needs the tint, as its picture is the same for all colors.
  if (work_ == Work::Paint) materialIcon->SetColor(House().ColorsOf(work_)[chosen]);
  materialIcon->SetSprite(PictureOf(work_, chosen));
  House().Preview(work_, static_cast<int>(chosen));
}

void TutorialRenovationPanel::Hide() {
  // A panel that isn't open has no preview to take back and no animation to play.
  if (!Owner()->IsActiveSelf()) return;
  House().HidePreview(work_);
  viewport->ResetCamera();
  // Switched off only when the animation reports its end; doing it at once would cut the animation
  // short.
  Get<CMAnimUIObjectScript>()->PlayObjectDisappearAnim(WhileAlive(this, [this] { SetActive(false); }));
}

}  // namespace casmora
