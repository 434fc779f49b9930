#pragma once
#include <array>
#include <map>

#include "core/Engine.h"
#include "engine/render/Texture.h"
#include "showcase/HouseViews.h"
#include "showcase/VotingHouse.h"

namespace casmora {

// The pictures of the houses that the player votes on. One house after the other is built in the scene behind
// the voting screen, ahead of the player, so slowly that he doesn't notice.
class VotingPictures : public Component {
 public:
  using Views = std::array<TexturePtr, kHouseViews.size()>;

  void Begin();                               // in the scene of a house, which nobody sees meanwhile
  void End();                                 // the player leaves it
  const Views* Of(const VotingHouse& house);  // null while they are taken
  void Hurry();                               // the player waits; to be said in each frame
  static void ShowStreetOf(const HouseDataInstance& house);  // of its own city, in the scene

 private:
  Task TakeAll();
  Task Photograph(HousePtr house);
  HousePtr Next() const;
  void ForgetOld();

  std::map<std::string, Views> pictures_;  // by the house's unique id
  HousePtr standing_;                      // in the scene
  TaskHandle work_;
  bool isUrgent_ = false;
};

}  // namespace casmora
