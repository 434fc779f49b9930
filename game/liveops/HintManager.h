#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// Short tips. The server chooses them for the player; each comes up when the game has got to where it helps.
class HintManager : public Component {
 public:
  enum class HintState { None, Activated, Read };
  struct Hint {
    std::string category, type;  // "waco" and "VisitLandmarks", "currency" and "BuyWorker" ...
    HintState state = HintState::None;
    float heldFor = 0;  // seconds for which its condition has held
  };

  void UpdateHintListInManager(const JSONObject& hintsSystem);
  int GetUnreadHintsCount() const;
  Hint* NextUnread();  // null when the player has read all
  void MarkRead(Hint& hint) { SetState(hint, HintState::Read); }

  static std::string TextOf(const Hint& hint);

  std::vector<Hint> Hints;
  Event<> unreadChanged;

 protected:
  void OnCreate() override;
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  void OnBoosterUsed();  // for a job, a sale, or the market
  void SetState(Hint& hint, HintState state);

  float timer_ = 0;
};

}  // namespace casmora
