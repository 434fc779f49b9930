#include "tutorial/TutorialUIScript.h"

#include "engine/render/Graphics.h"
#include "engine/ui/Canvas.h"
#include "hub/AudioManager.h"
#include "ui/DialogManager.h"
#include "ui/Rows.h"

namespace casmora {

DESCRIBE(TutorialUIScript) {
  Field("tutorialMainPanel", &TutorialUIScript::tutorialMainPanel);
  Field("blockPanel", &TutorialUIScript::blockPanel);
  Field("hand", &TutorialUIScript::hand);
  Field("frame", &TutorialUIScript::frame);
  Field("darkness", &TutorialUIScript::darkness);
  Field("hiddenButton", &TutorialUIScript::hiddenButton);
  Field("hint", &TutorialUIScript::hint);
  Field("hintText", &TutorialUIScript::hintText);
}

void TutorialUIScript::CoverAll(bool on) {
  Block(on);
  on ? blockPanel->SetAsLastSibling() : blockPanel->SetAsFirstSibling();
}

void TutorialUIScript::PointAt(Place place, std::function<void()> onTap, bool withFrame) {
  place_ = std::move(place);
  hand->SetActive(!withFrame);
  frame->SetActive(withFrame);
  darkness->SetActive(withFrame);
  hiddenButton->SetActive(true);
  SetTap(*hiddenButton->Get<Button>(), [this, onTap = std::move(onTap)] {
    AudioManager::Play(AudioManager::UISoundType::CLICK_EXTRA_02);
    StopPointing();  // a second tap does nothing
    onTap();
  });
  OnLateUpdate();
}

void TutorialUIScript::StopPointing() {
  place_ = {};
  for (RectTransform* part : {hand.Get(), frame.Get(), darkness.Get(), hiddenButton.Get()})
    part->SetActive(false);
}

void TutorialUIScript::ShowHint(const std::string& text) {
  hint->SetActive(!text.empty());
  if (!text.empty()) hintText->SetText(text);
}

void TutorialUIScript::OnLateUpdate() {
  const auto* dialogs = DialogManager::S();  // an error, or the way back to the network, comes first
  hand->GetCanvas()->SetEnabled(!dialogs || !dialogs->IsDialogActive());
  if (!place_) return;
  constexpr float kFramePadding = 10;
  const Rect pixels = place_();
  PlaceHand(pixels.Center());
  Cover(*frame, pixels, kFramePadding);
  Cover(*darkness, pixels, kFramePadding);
  Cover(*hiddenButton, pixels, 0);
}

// It comes from the middle of the screen when it would hang over its edge.
void TutorialUIScript::PlaceHand(Vector2 pixel) const {
  constexpr float kRight = 0.85f, kLow = 0.25f;
  const Vector2 screen = Graphics::Size();
  hand->SetPosition({pixel.x, pixel.y, 0});
  hand->SetLocalScale(
      {pixel.x > kRight * screen.x ? -1.0f : 1.0f, pixel.y < kLow * screen.y ? -1.0f : 1.0f, 1});
}

void TutorialUIScript::Cover(RectTransform& rect, const Rect& pixels, float padding) const {
  const float scale = hand->GetCanvas()->ScaleFactor();
  rect.SetPosition({pixels.Center().x, pixels.Center().y, 0});
  rect.SetSizeDelta(pixels.Size() / scale + Vector2{2 * padding, 2 * padding});
}

}  // namespace casmora
