#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// A lot of a city's map.
struct House {
  std::string houseTemplateFileName;
  int neighborhoodID = -1;

  template <typename Members>
  void List(Members& members) {
    members("houseTemplateFileName", houseTemplateFileName);
    members("neighborhoodID", neighborhoodID);
  }
};

struct City {
  std::string mapID;
  std::string cityName;
  int level = 1;
  bool allowSnow = false;
  bool isEvening = false;                  // whenever one comes there, but in winter
  std::vector<std::string> neighborhoods;  // names of their documents
  std::vector<House> houses;

  template <typename Members>
  void List(Members& members) {
    members("mapID", mapID);
    members("name", cityName);
    members("level", level);
    members("allowSnow", allowSnow);
    members("isEvening", isEvening);
    members("neighborhoods", neighborhoods);
    members("houses", houses);
  }
};

struct Neighborhood {
  int neighborhoodID = -1;
  std::string neighborhoodKey;  // its document's name
  std::string neighborhoodName;
  std::string neighborhoodCityName;
  std::string neighborhoodCityNameId;
  int level = 1;
  int maxHousePrice = 0;
  // Which kinds of buyers come here: names of weight lists in the hub's neighbourhood map.
  std::string charFamilySizeStr;
  std::string charJobStr;
  std::string charLifestyleStr;
  std::string charAestheticsStr;

  template <typename Members>
  void List(Members& members) {
    members("neighborhoodID", neighborhoodID);
    members("neighborhoodName", neighborhoodName);
    members("neighborhoodCityName", neighborhoodCityName);
    members("neighborhoodCityNameId", neighborhoodCityNameId);
    if constexpr (Members::reads) {
      if (members.object.Text("level").empty()) throw std::invalid_argument("a neighbourhood without level");
    }
    members("level", level);
    members("maxHousePrice", maxHousePrice);
    members("charFamilySize", charFamilySizeStr);
    members("charJob", charJobStr);
    members("charLifestyle", charLifestyleStr);
    members("charAesthetics", charAestheticsStr);
  }
};

// Seconds that a job takes in a room of each size.
struct NeighborhoodLevelRow {
  std::string level;
  int smallRenoTimer = 0;
  int mediumRenoTimer = 0;
  int largeRenoTimer = 0;
  int xLargeRenoTimer = 0;
  float modifier = 1;

  template <typename Members>
  void List(Members& members) {
    members("Neighborhoodlevel", level);
    members("Small", smallRenoTimer);
    members("Medium", mediumRenoTimer);
    members("Large", largeRenoTimer);
    members("XLarge", xLargeRenoTimer);
    members("Modifier", modifier);
  }
};

}  // namespace casmora
