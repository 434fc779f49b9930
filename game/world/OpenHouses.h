#pragma once
#include <vector>

#include "data/City.h"

namespace casmora {

// Which houses of a city are for sale: three, each from a block of five lots of its own, until the day ends.
// The player's house is never among them, and the first nine lots belong to friends.
class OpenHouses {
 public:
  OpenHouses(const City& city, const std::vector<int>& neighborhoodIDs);

  const std::vector<int>& Houses() const { return chosen_; }  // as lots, ascending
  bool Contains(int house) const { return std::ranges::find(chosen_, house) != chosen_.end(); }
  bool IsNew() const { return isNew_; }  // some were drawn just now

 private:
  bool IsHere(float neighborhood) const;
  void KeepEarlier();
  void OfferFirstHouses();
  void DrawMissing();
  int Draw(int block) const;  // -1 when nothing in the block can be sold
  std::vector<int> SoldHere() const;

  const City& city_;
  const std::vector<int>& neighborhoodIDs_;
  Vector2 own_;
  std::vector<int> chosen_;
  bool isNew_ = false;
};

}  // namespace casmora
