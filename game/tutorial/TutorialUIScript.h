#pragma once
#include <functional>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// What a lesson lays over the screen: a hand and a frame that point at something, a button over it that
// nobody sees, a hint, and a pane that takes all other taps.
class TutorialUIScript : public Component {
 public:
  using Place = std::function<Rect()>;  // in pixels; asked in each frame, since things and cameras move

  void Block(bool on) { blockPanel->SetActive(on); }
  bool IsBlocking() const { return blockPanel->IsActiveInHierarchy(); }
  void CoverAll(bool on);  // not even the lesson takes taps
  void PointAt(Place place, std::function<void()> onTap, bool withFrame);
  void StopPointing();
  void ShowHint(const std::string& text);  // empty: none

  Ref<Object> tutorialMainPanel, blockPanel;
  Ref<RectTransform> hand, frame, darkness, hiddenButton;
  Ref<Object> hint;
  Ref<CMTextUIHelper> hintText;

 protected:
  void OnLateUpdate() override;

 private:
  void PlaceHand(Vector2 pixel) const;
  void Cover(RectTransform& rect, const Rect& pixels, float padding) const;

  Place place_;
};

}  // namespace casmora
