#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Renderer.h"

namespace casmora {

// The street that the house stands in, as it looks in its city. Neighbours and trees that would hide the
// house from the player make room, as the walls do inside. Behind rooms there are only dim gardens, as high
// as they are, and nothing at all for whoever has walls on all sides.
class Surroundings : public Component {
 public:
  enum class Day { Own, Fine };  // as it is in the city now, or sunny and in summer

  void ShowCity(const std::string& name, Day day = Day::Own);  // also of another player's house
  size_t Hour() const;                                         // of a fine day at this house
  void Settle();                                               // at once, before a picture is taken

 protected:
  void OnStart() override;
  void OnLateUpdate() override;

 private:
  struct Thing {
    Ref<Object> object;
    Bounds bounds;
    Vector3 place;
    bool isOutside, isInside;  // when it may be seen
    std::string outlooks;      // of which it is a part: digits; none: of all
    float height = 1;          // of what isn't in the ground, as a share of its own
    std::vector<Ref<Renderer>> shady = {};
  };

  struct Paint {
    Ref<Renderer> part;
    size_t index;
    Color color, glow;
    bool isFar;  // homes of others
  };

  void Dim(const Color& veil);
  void CastShadow(const Thing& thing) const;
  void MakeRoom(float seconds);
  void ShowMorning(float share) const;

  std::string model_;
  Ref<Object> street_, sky_;
  std::vector<Ref<Object>> hours_;  // the sky's parts for each
  std::vector<Thing> things_;
  std::vector<Paint> paints_;
  Color veil_{0, 0, 0, 0};
  bool isAroundRooms_ = false;
};

}  // namespace casmora
