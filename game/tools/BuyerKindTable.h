// The kinds of buyers as designers see them.
#pragma once
#include <array>
#include <string>
#include <vector>

#include "selling/BuyerWeights.h"

namespace casmora {

// The index within BuyerGroup::classes is not the place in the game: "Lots of kids" is the twelfth
// lifestyle here but has place 9 there, because two classes before it have -1.
struct BuyerClass {
  const char* name;
  int inGame;  // its place in the lists of the game; −1: only designers know it
};

struct BuyerGroup {
  const char* name;
  // A pointer to a member: it names which list of a BuyerWeights the group uses, and needs such an
  // object to reach the numbers.
  std::vector<int> BuyerWeights::*weights;
  std::vector<BuyerClass> classes;
};

// Test inGame for -1 before using it as an index.
inline const std::array<BuyerGroup, 4> kBuyerGroups = {{
    {"Family size",
     &BuyerWeights::familySize,
     {{"Single", 0}, {"Couple", 1}, {"Small family", 2}, {"Large family", 3}, {"Extended family", 4}}},
    {"Job",
     &BuyerWeights::job,
     {{"Young professional", 0},
      {"Blue collar", 1},
      {"White collar", 2},
      {"Executive", 3},
      {"Independent wealthy", 4}}},
    {"Lifestyle",
     &BuyerWeights::lifestyle,
     {{"Empty nester", 0},
      {"Commuter", 1},
      {"Active", -1},
      {"New family", 2},
      {"Homebody", 3},
      {"Eco", 4},
      {"Outdoorsy", 5},
      {"Social", 6},
      {"Luxury", 7},
      {"Fashionista", 8},
      {"Green thumb", -1},
      {"Lots of kids", 9}}},
    {"Aesthetics",
     &BuyerWeights::aesthetics,
     {{"Traditional", 0}, {"Primitive", 1}, {"Modern", 2}, {"International", 3}, {"East Asian", 4}}},
}};

}  // namespace casmora
