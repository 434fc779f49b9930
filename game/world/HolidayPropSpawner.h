#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// Decorations of the season and of holidays, which the server switches on. A place of its own name in the
// content has its own ones: "newyork_Winter_Props".
class HolidayPropSpawner : public Component {
 public:
  // What it has added. A second call for the same parent adds nothing.
  static std::vector<Object*> CheckAndSpawnHolidayProps(const std::string& id, Object& parent);
  static Object* SpawnProps(const std::string& propName, Object& parent);
  static bool IsUnderSnow(const std::string& city);
  // Lays it on all that is green and on roofs, or takes it away.
  static void SetSnow(const Object& things, bool isThere);
  static void LightLamps(const Object& things, bool areLit);  // also those behind windows

 protected:
  void OnStart() override;
};

}  // namespace casmora
