#pragma once
#include <functional>
#include <string>

#include "core/Singleton.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "tools/PickList.h"

namespace casmora {

// What the designers' windows have in common: panels of which one is open at a time, a line that tells what
// was done or why not, and questions. The template is "UI/Tools/Window".
class ToolWindow : public Singleton<ToolWindow> {
 public:
  void Say(const std::string& text);

  Object& Open(const std::string& panel);  // by its object's name; closes the one before it
  void Cancel();                           // closes it, and the question
  bool IsOpen() const;                     // the scene behind it waits then

  void Ask(const std::string& text, std::function<void()> yes, std::function<void()> no = {});
  bool TakeBackQuestion();  // as "No" does; false when there is none
  void AskName(const std::string& title, const std::string& name,
               std::function<void(const std::string& name)> accept);
  void AskChoice(const std::string& title, std::vector<std::string> choices, PickList::Pick pick);

  Ref<Object> status;  // only while there is a message
  Ref<Text> message;
  Ref<Object> panels;
  Ref<Object> question;
  Ref<Text> questionText;
  Ref<Button> yes, no;

  Ref<Text> nameTitle, choiceTitle;
  Ref<InputField> newName;
  Ref<Button> acceptName;
  Ref<PickList> choices;

 protected:
  void OnCreate() override { Cancel(); }
};

}  // namespace casmora
