#pragma once
#include <functional>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/base/Enum.h"
#include "engine/ui/DropDown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "ui/Rows.h"

namespace casmora {

// What a developer has chosen and typed beside a button.
struct DebugInput {
  int choice = -1;
  std::string chosen;
  std::vector<std::string> texts;

  int Number(size_t field, int otherwise = 0) const {
    return ParseNumber<int>(texts.at(field)).value_or(otherwise);
  }
};

// A line of the panel: a button, with what it needs beside it. With `isOn` it is a switch.
struct DebugRow {
  std::string label;
  std::function<std::string(const DebugInput& input)> act;  // tells what it did; throws when it can't
  struct Field {
    std::string hint, text;
  };
  std::vector<Field> fields;                          // up to three
  std::function<std::vector<std::string>()> choices;  // asked whenever its page is shown
  bool* isOn = nullptr;
  std::function<std::string()> current;  // of the choices, or in the first field; asked as they are
  DebugInput last = {};                  // shown again, where nothing is current
};

struct DebugPage {
  std::string title;
  std::vector<DebugRow> rows;
  std::function<std::string()> view;  // a text below the rows, twice a second
};

template <typename E>
std::vector<std::string> EnumNames() {
  std::vector<std::string> names;
  for (int i = 0; !EnumName(static_cast<E>(i)).empty(); ++i) names.emplace_back(EnumName(static_cast<E>(i)));
  return names;
}

DebugPage PlayerPage();  // his account, on the server
DebugPage DevicePage();  // what this device keeps
DebugPage HousePage();
DebugPage WorldPage();
DebugPage SwitchPage();
DebugPage BuyersPage();
DebugPage LogPage();

class DebugLine : public Component {
 public:
  Ref<Button> go;
  Ref<Text> label;  // of a switch
  Ref<Toggle> isOn;
  Ref<DropDown> choice;
  Rows<InputField> fields;
};

// Steers a running game: a small button over every screen that opens pages of lines. GetProfileCurrency makes
// it, so players never have it. A new button is a line in one of the pages.
class DebugPanel : public Component {
 public:
  static DebugPanel& S();
  void ToggleControlPanel(bool show);
  void Say(const std::string& text) {
    if (message) message->SetText(text);  // a button may have ended the panel
  }
  void SetVisible(bool visible);  // for pictures of the game

  Ref<Button> open;
  Ref<Object> controlPanel;
  Rows<Button> pages;
  Rows<DebugLine> lines;
  Ref<Text> message, view;
  Ref<Object> lineArea, viewArea;

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  void ShowPage(size_t page);
  void ShowLine(DebugLine& line, DebugRow& row);
  void Do(const DebugLine& line, DebugRow& row);

  std::vector<DebugPage> pages_;
  size_t page_ = 0;
  float sinceView_ = 0;
};

}  // namespace casmora
