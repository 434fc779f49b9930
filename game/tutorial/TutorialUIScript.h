#pragma once
#include <functional>
#include <optional>

#include "engine/render/Particles.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "tutorial/LessonTarget.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// What a lesson lays over the screen: a hand or a frame at something, a button over it that nobody sees, a
// hint, and a pane that takes all other taps.
class TutorialUIScript : public Component {
 public:
  using Spot = LessonTarget::Spot;
  using Place = std::function<std::optional<Spot>()>;  // nothing while it can't be seen
  enum class Sign { Hand, HoldingHand, Frame };

  void Show(bool on) { tutorialMainPanel->SetActive(on); }
  void Block(bool on) { blockPanel->SetActive(on); }
  void CoverAll(bool on);  // not even the lesson takes taps
  // Follows the place, since things and cameras move. Without an action the player uses the thing itself.
  void PointAt(Place place, Sign sign, std::function<void()> onTap = {});
  void StopPointing();
  void ShowHint(const std::string& text);  // empty: none
  void ThrowConfetti() { confetti->Play(); }

  std::optional<Vector2> PointsAt() const;  // a pixel
  bool IsDeadEnd() const;                   // the player must use something that isn't there

  Ref<Object> tutorialMainPanel, blockPanel;
  Ref<RectTransform> hand, frame, ring, darkness, hiddenButton;  // the ring is for round things
  Ref<Object> hint;
  Ref<CMTextUIHelper> hintText;
  Ref<ParticleSystem> confetti;
  bool hintLiesLow = false;  // where nothing else is there

 protected:
  void OnLateUpdate() override;

 private:
  void Follow(const std::optional<Spot>& spot) const;
  void PlaceHand(const Spot& spot) const;
  void PlaceHint() const;
  void Cover(RectTransform& rect, const Rect& pixels, float padding) const;

  Place place_;
  Sign sign_ = Sign::Hand;
  bool takesTap_ = false;
};

}  // namespace casmora
