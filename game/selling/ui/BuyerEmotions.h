#pragma once
#include <array>

#include "selling/ui/CMAvatarMaker.h"

namespace casmora {

enum class OfferBiddingWarEmotion {
  None,
  Smirk,
  Shock,
  Relief,
  Sad,
  Weary,
  Angry,
  Triumph,
  Serious,
  Thinking,
  Yawning,
  Sleepy,
};

// How the buyers on a card feel: their faces change, a small one pops up beside them, and one hears them.
// Left alone they yawn.
class BuyerEmotions : public Component {
 public:
  using Emotion = OfferBiddingWarEmotion;

  void Setup(const std::string& avatarCode);  // others, who feel nothing yet
  // Some feelings are seen only now and then. The delay is in seconds.
  void UpdateEmotion(Emotion emotion, float delay = 0);
  void UpdateNextIdleEmotionTime();
  void Lead(bool leads);  // whoever offers the most is glad, and never bored

  float pace = 1;  // how much longer than usual all of it takes
  bool getsBored = true;

  Ref<CMAvatarMaker> faces;
  Ref<Object> bubble;
  Ref<UIImage> emoji;

 protected:
  void OnUpdate() override;
  void OnDisable() override;

 private:
  void ShowRestingFace();
  Task BrieflyShowEmotionIcon(Emotion emotion);
  bool IsInterrupted(Emotion shown) const;
  void PlayEmojiSound(Emotion emotion) const;
  bool IsFemaleVoice() const;

  std::string code_;
  Emotion pending_ = Emotion::None;
  double showTime_ = 0, idleTime_ = 0, moodEnds_ = 0;
  bool idleEmotionPlayed_ = false, leads_ = false;
};

}  // namespace casmora
