#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "tools/DesignerFiles.h"
#include "tools/PickList.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Chooses a document to open, or a name to save one under: the panel "Files" of a tool's window, made of the
// template "UI/Tools/FileDialog".
class FileDialog : public Component {
 public:
  // Each gets the chosen name and returns why it didn't work; the dialog stays open then.
  using Action = std::function<std::optional<std::string>(const std::string& name)>;
  static void Load(const DesignerFiles::Kind& kind, Action load);
  static void Save(const DesignerFiles::Kind& kind, const std::string& name, Action save);
  // The open document, under its name. When that has been deleted meanwhile the designer is asked first.
  static void SaveAgain(const DesignerFiles::Kind& kind, const std::string& name, std::function<void()> save);

  Ref<Text> title;
  Ref<CMTextUIHelper> acceptText;
  Ref<InputField> file;
  Ref<PickList> files;
  Ref<Button> accept, remove;

 private:
  static void Open(const DesignerFiles::Kind& kind, bool saves, const std::string& name, Action action);
  void ShowFiles();
  void Accept();
  void Remove();
  void Do(const std::string& name);
  std::optional<std::string> Existing(const std::string& name) const;  // as it is written there

  const DesignerFiles::Kind* kind_ = nullptr;
  bool saves_ = false;
  Action action_;
  std::vector<std::string> names_;
};

}  // namespace casmora
