#include "world/LandmarkPickerScript.h"

#include "core/Engine.h"
#include "core/GameEvents.h"
#include "core/GlobalEventSystem.h"
#include "core/The.h"
#include "engine/ui/Arrival.h"
#include "ui/BackKey.h"
#include "ui/hud/HudBadges.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/Menus.h"
#include "world/Landmarks.h"

namespace casmora {

DESCRIBE(LandmarkButtonScript) {
  Field("landmarkType", &LandmarkButtonScript::landmarkType);
  Field("button", &LandmarkButtonScript::button);
  Field("icon", &LandmarkButtonScript::icon);
  Field("notification", &LandmarkButtonScript::notification);
}

DESCRIBE(LandmarkPickerScript) {
  Field("sidebarAnimUIObject", &LandmarkPickerScript::sidebarAnimUIObject);
  Field("backgroundTap", &LandmarkPickerScript::backgroundTap);
  Field("notification", &LandmarkPickerScript::notification);
  Field("landmarks", &LandmarkPickerScript::landmarks);
  Action("OnToggleButtonTapped", &LandmarkPickerScript::OnToggleButtonTapped);
}

DESCRIBE(LandmarkNavigationUI) {
  Field("left", &LandmarkNavigationUI::left);
  Field("right", &LandmarkNavigationUI::right);
}

namespace {

constexpr const char* kNavigation = "UI/World/LandmarkNavigation";
constexpr const char* kBackKey = "LandmarkPickerScript_ToggleSidebar";

}  // namespace

// ---- One landmark

void LandmarkButtonScript::OnCreate() {
  button->onClick.Add([this] { Landmarks::GoToLandmark(landmarkType); }, this);
  if (HudBadges* badges = Hud::Badges()) {
    badges->landmarkChanged.Add(
        [this](LandmarkType landmark) {
          if (landmark == landmarkType) UpdateNotification();
        },
        this);
  }
}

void LandmarkButtonScript::Show(LandmarkType landmark) {
  landmarkType = landmark;
  SetActive(Landmarks::IsLandmarkUnlocked(landmark));
  icon->SetSprite(Landmarks::IconOf(landmark));
  UpdateNotification();
}

bool LandmarkButtonScript::IsNotificationActive() const {
  const HudBadges* badges = Hud::Badges();
  return badges && Owner()->IsActiveSelf() && badges->Of(landmarkType).show;
}

void LandmarkButtonScript::UpdateNotification() {
  if (const HudBadges* badges = Hud::Badges())
    notification->ToggleNotificationIcon(badges->Of(landmarkType).show, badges->Of(landmarkType).iconType);
}

// ---- All of them

void LandmarkPickerScript::OnCreate() {
  if (auto* bus = GlobalEventSystem::Instance())
    bus->EventSystem.StartListening(Events::FeatureUnlocked, this,
                                    &LandmarkPickerScript::UpdateUnlockedLandmarks);
  if (HudBadges* badges = Hud::Badges()) {
    badges->landmarkChanged.Add([this](LandmarkType) { UpdatePickerNotification(); }, this);
    badges->squadWrote.Add([this] { notification->PlayNotificationNudgeAnim(); }, this);
  }
  for (const auto& landmark : landmarks)
    landmark->button->onClick.Add([this] { ToggleSidebar(false); }, this);
  sidebarAnimUIObject->SetActive(false);
  backgroundTap->SetActive(false);
  BackKey::Add(
      kBackKey, [this] { ToggleSidebar(false); }, backgroundTap->Get<Button>());
}

void LandmarkPickerScript::OnStart() {
  if (GameRuns()) UpdateUnlockedLandmarks();
}

void LandmarkPickerScript::OnDestroy() {
  if (auto* bus = GlobalEventSystem::Instance())
    bus->EventSystem.StopListening(Events::FeatureUnlocked, this,
                                   &LandmarkPickerScript::UpdateUnlockedLandmarks);
}

void LandmarkPickerScript::UpdateUnlockedLandmarks() {
  bool isAnyOpen = false;
  for (size_t i = 0; i < landmarks.size(); ++i) {
    landmarks[i]->Show(static_cast<LandmarkType>(i));
    isAnyOpen |= landmarks[i]->Owner()->IsActiveSelf();
  }
  SetActive(isAnyOpen);
  UpdatePickerNotification();
}

void LandmarkPickerScript::UpdatePickerNotification() {
  notification->ToggleNotificationIcon(
      std::ranges::any_of(landmarks, &LandmarkButtonScript::IsNotificationActive));
}

void LandmarkPickerScript::ToggleSidebar(bool show) {
  expanded_ = show;
  backgroundTap->SetActive(show);
  if (show) {
    BackKey::Queue(kBackKey);
    sidebarAnimUIObject->SetActive(true);
    sidebarAnimUIObject->PlayObjectAppearAnim();
    for (const auto& landmark : landmarks) landmark->UpdateNotification();  // they sleep while it is closed
  } else {
    sidebarAnimUIObject->PlayObjectDisappearAnim([this] {
      if (!expanded_) sidebarAnimUIObject->SetActive(false);
    });
  }
  Arrival::Of(*Owner()).Come();  // a double tap doesn't undo itself
}

// ---- From one to the next

LandmarkNavigationUI* LandmarkNavigationUI::Find() {
  return Hud::GetPopup<LandmarkNavigationUI>(kNavigation);
}

void LandmarkNavigationUI::Setup(LandmarkType landmark, const Component& menu) {
  constexpr float kBeyondTheEdge = 80;
  LandmarkNavigationUI* bar = Find();
  if (!bar || !SceneScreen::S() || landmark >= LandmarkType::Count) return;
  int place = static_cast<int>(landmark);
  bar->SetActive(true);
  bar->Owner()->SetAsLastSibling();
  Arrival::Of(*bar->Owner()).Come();  // two quick taps lead to the next landmark, not past it
  const float side = RectTransform::Of(menu)->Width() / 2 + kBeyondTheEdge;
  for (const auto& [button, x] : {std::pair{&bar->left, -side}, {&bar->right, side}}) {
    RectTransform& rect = *RectTransform::Of(**button);
    rect.SetAnchoredPosition({x, rect.AnchoredPosition().y});
  }
  bar->left->Show(static_cast<LandmarkType>((place + Landmarks::kCount - 1) % Landmarks::kCount));
  bar->right->Show(static_cast<LandmarkType>((place + 1) % Landmarks::kCount));
}

void LandmarkNavigationUI::Hide() {
  if (LandmarkNavigationUI* bar = Find()) bar->SetActive(false);
}

}  // namespace casmora
