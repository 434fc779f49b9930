#pragma once
#include <optional>
#include <string>
#include <vector>

#include "core/Singleton.h"
#include "data/City.h"
#include "data/Record.h"

namespace casmora {

// The city that is being edited: which house stands on each lot of its map, and to which neighbourhood it
// belongs. Works without a window.
class NeighborhoodBuilderScript : public Singleton<NeighborhoodBuilderScript> {
 public:
  using Failure = std::optional<std::string>;  // why nothing has happened

  struct ListedNeighborhood {
    std::string file;
    Neighborhood record;
  };

  const City& GetCity() const { return city_; }
  const std::string& CityFileName() const { return cityFileName_; }  // empty before the first save
  const std::vector<ListedNeighborhood>& Neighborhoods() const { return neighborhoods_; }
  int CurrentNeighborhood() const { return current_; }  // in that list; −1: none
  void ChooseNeighborhood(int index);
  const ListedNeighborhood* NeighborhoodOf(const House& house) const;

  // ---- Documents
  Failure LoadCity(const std::string& filename);
  // Its neighbourhoods are saved only when the city is called otherwise than before.
  Failure SaveCity(const std::string& filename);
  // With the lots of this map, all of them empty.
  void ResetNeighborhood(const std::string& mapID);
  std::string Unsaved() const;  // the city's document; empty when it is saved
  Failure TakeUp(const std::string& unsaved);
  void SetCity(const std::string& name, int level, bool allowSnow);

  // ---- Lots
  Failure AssignHouse(size_t lot, const std::string& houseTemplate);  // in the current neighbourhood
  Failure ClearHouse(size_t lot);  // the entry stays, so later houses keep their lots

  // ---- Neighbourhoods of the city
  Failure AddNeighborhood(const std::string& file);
  Failure RemoveNeighborhood();  // the current one; its lots become empty
  // A new file gets an id of its own, higher than all others.
  Failure SaveNeighborhood(const std::string& file, Neighborhood record);

  static std::vector<std::string> MapNames();
  static size_t LotsOf(const std::string& mapID);

  Event<> changed;

 private:
  Failure Edit(const City& city, const std::string& filename);
  std::string ToText() const { return WriteDocument(cityFileName_, city_); }

  City city_;
  std::string cityFileName_;
  std::string saved_;  // the document as it was saved or loaded
  std::vector<ListedNeighborhood> neighborhoods_;
  int current_ = -1;
};

}  // namespace casmora
