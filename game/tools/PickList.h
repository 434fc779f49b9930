#pragma once
#include <functional>
#include <set>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/Text.h"
#include "ui/Rows.h"

namespace casmora {

class PickRow : public Component {
 public:
  Ref<Button> button;
  Ref<Text> label;
  Ref<RawImage> icon;  // only where things have pictures
};

// Names of which one can be chosen, with a filter above them: the template "UI/Tools/PickList".
class PickList : public Component {
 public:
  using Pick = std::function<void(size_t index)>;
  void Show(std::vector<std::string> names, Pick onPick, std::set<int> chosen = {});

  std::function<TexturePtr(const std::string& name)> picture;  // asked for rows in sight; may give none

  Ref<InputField> filter;
  Rows<PickRow> rows;

 protected:
  void OnCreate() override;

 private:
  void ShowRows();

  std::vector<std::string> names_;
  Pick onPick_;
  std::set<int> chosen_;
};

}  // namespace casmora
