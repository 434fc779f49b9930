#pragma once
#include <string>
#include <vector>

#include "engine/ui/DropDown.h"
#include "engine/ui/Toggle.h"
#include "tools/PickList.h"
#include "tools/ToolInput.h"
#include "world/IconUIScript.h"

namespace casmora {

// The window of the city editor: build/casmora --scene NeighborhoodTool. On the left the city's
// neighbourhoods, on the right the houses. A click on a lot puts the chosen house there; without one it does
// nothing.
class CityToolUIScript : public Component, public ITool {
 public:
  void New();
  void Load();
  void Save();
  void SaveAs();
  void AddNeighborhood();
  void RemoveNeighborhood();
  void EditNeighborhood(bool isNew);
  void Deleting();  // clicks clear lots, until a house is chosen or it is pressed again
  void TechTreeTool();
  void BuildTool();

  void OnMouseMove(Vector2) override {}
  void OnMouseClick(Vector2 pointer) override;
  void OnCancel() override;

  Ref<Text> currentCity, hint;
  Ref<PickList> neighborhoods, houses;
  Rows<IconUIScript> labels;  // one over each lot
  Ref<Button> clearLots;

 protected:
  void OnStart() override;

 private:
  Task WaitForContent();
  void Show();
  void ShowMap();

  Ref<Object> map_;
  std::string shownMap_;
  std::vector<std::string> templates_;
  int house_ = -1;  // chosen to be placed
  bool isDeleting_ = false;
};

class CityForm : public Component {
 public:
  void Accept();

  Ref<InputField> cityName, level;
  Ref<Toggle> allowSnow;

 protected:
  void OnEnable() override;
};

// A neighbourhood: its name, its prices, and who looks for a house there.
class CharacteristicsToolUIScript : public Component {
 public:
  static void Open(bool isNew);
  void Accept();

  Ref<InputField> file, neighborhoodName, level, maxHousePrice;
  std::vector<Ref<DropDown>> buyers;  // family size, job, lifestyle, aesthetics

 private:
  bool isNew_ = false;
};

}  // namespace casmora
