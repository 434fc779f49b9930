#pragma once
#include <string>

#include "core/Engine.h"

namespace casmora {

// News about a new version, and whether the player has seen them.
struct Announcement {
  // clang-format off
  enum class Type {
    none, multipleHouses, heartsLandmarkRedesign, specialEvents, boosters, casmoraRebrand, elbowGreaseEvent,
    newOrleans, coastalAndIndustrialStaging, progressionRoadSeasonEnd, miami, worldExpansion, cloutEventBooster,
    london, cityLTO, fall2020, houseUpdate, guilds, scandinavian, bohoAndTuscanStaging, dublin, guildEvent,
    amazonPrime, swatchSlotting, lisbon, fireplaces, valencia, miniGames, marseille, winterSwatch, deepLinkHPR,
    deepLinkSeason, rustic, hamburg, staircases, craftsman, farmhouse, wallpaper, wallPaneling, swatchCrate,
    budapest, athens, naples, kyoto, sapporo,
  };
  // clang-format on

  Type type = Type::none;
  std::string key;  // the type's name; kept when this version does not know it
  bool completed = false;
  std::string build;

  template <typename Members>
  void List(Members& members) {
    members("type", key);
    if constexpr (Members::reads) members.ByName("type", type);
    members("completed", completed);
    members("build", build);
  }

  // What could be read of it, if not all.
  static Announcement Read(const JSONObject& object);
};

}  // namespace casmora
