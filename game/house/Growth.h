#pragma once
#include <optional>
#include <string>
#include <vector>

#include "house/BuiltHouse.h"

namespace casmora {

// New things come one after another, the largest last. Furniture falls into its place, bounces and settles;
// what is built in, or hangs, grows. At last all of them hop in a wave.
class Growth {
 public:
  // All that stands in a room now, and outside what stands in the yard.
  static std::vector<Ref<Object>> ThingsIn(const HouseRoom& room);

  struct Pride {
    std::string name;
    Bounds bounds;
  };
  // Of all that wasn't there. Returns the largest, around which the others cheer.
  std::optional<Pride> Begin(const HouseRoom& room, const std::vector<Ref<Object>>& before);
  void Greet(const HouseRoom& room, float pause);  // its furniture comes after it, the largest first
  void CheerTogether();                            // once all rooms are furnished
  void Update(float seconds);
  void End(const Object& room);  // at once: its things are about to be changed

 private:
  struct Thing {
    Ref<Object> object;
    Vector3 size, place, foot;
    Bounds bounds;
    float volume = 0;
    bool hops = false, falls = false, isLight = false;  // which only lies on the walls
    bool isNew = false;                                 // and shines
    float above = 0;                                    // its place, when it comes
    float age = 0;                                      // below 0 while it waits for its turn
    float cheers = 0;                                   // at this age, since all are there
  };
  static Thing Describe(Object& thing, int floor);
  static float EndOf(const Thing& thing);
  static void Show(const Thing& thing);

  std::vector<Thing> things_;
};

}  // namespace casmora
