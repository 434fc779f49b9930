/*
 * Runs the window that the tools share: a status line, panels of which one is open at a time, and
 * a yes-or-no question that leaves an open panel as it is. AskName and AskChoice build on Open and
 * hand their result to a callback. Callbacks run after the closing, so they can open the next
 * panel or ask the next question without having it closed under them.
 */
#include "tools/ToolWindow.h"

#include "ui/Rows.h"

namespace casmora {

DESCRIBE(ToolWindow) {
  Field("status", &ToolWindow::status);
  Field("message", &ToolWindow::message);
  Field("panels", &ToolWindow::panels);
  Field("question", &ToolWindow::question);
  Field("questionText", &ToolWindow::questionText);
  Field("yes", &ToolWindow::yes);
  Field("no", &ToolWindow::no);
  Field("nameTitle", &ToolWindow::nameTitle);
  Field("choiceTitle", &ToolWindow::choiceTitle);
  Field("newName", &ToolWindow::newName);
  Field("acceptName", &ToolWindow::acceptName);
  Field("choices", &ToolWindow::choices);
  Action("Open", &ToolWindow::Open);
  Action("Cancel", &ToolWindow::Cancel);
}

void ToolWindow::Say(const std::string& text) {
  message->SetText(text);
  status->SetActive(!text.empty());
}

Object& ToolWindow::Open(const std::string& panel) {
  Cancel();
  Say("");  // it was about the step before
  Object* wanted = panels->Child(panel);
  // The panel before is closed by now, so a wrong name leaves none open.
  if (!wanted) throw std::invalid_argument("the tool has no panel " + panel);
  wanted->SetActive(true);
  panels->SetActive(true);  // which also keeps clicks from what lies behind
  for (PickList* list : wanted->GetAllInChildren<PickList>())
    if (list->filter) list->filter->SetText("");  // it was for another list
  return *wanted;
}

void ToolWindow::Cancel() {
  // Each panel is switched off by itself, or an old one would reappear when their parent is
  // switched on for another.
  for (Object* panel : panels->Children()) panel->SetActive(false);
  panels->SetActive(false);
  question->SetActive(false);
}

bool ToolWindow::IsOpen() const {
  return question->IsActiveSelf() || panels->IsActiveSelf();
}

void ToolWindow::Ask(const std::string& text, std::function<void()> answer, std::function<void()> refuse) {
  questionText->SetText(text);
  question->SetActive(true);
  SetTap(*no, [this, refuse = std::move(refuse)] {
    TakeBackQuestion();
    // The refusal is optional, and calling an empty std::function would throw. The answer below is
    // called unchecked, so it must be given.
    if (refuse) refuse();
  });
  SetTap(*yes, [this, answer = std::move(answer)] {
    question->SetActive(false);
    answer();
  });
}

bool ToolWindow::TakeBackQuestion() {
  // Read before hiding, to tell the caller whether there was a question. The refusal callback
  // isn't run from here; the tap on "No" does that.
  const bool wasAsked = question->IsActiveSelf();
  question->SetActive(false);
  return wasAsked;
}

void ToolWindow::AskName(const std::string& title, const std::string& name,
                         std::function<void(const std::string& name)> accept) {
  Open("Name");
  nameTitle->SetText(title);
  newName->SetTextSilently(name);
  SetTap(*acceptName, [this, accept = std::move(accept)] {
    const std::string chosen(Trim(newName->GetText()));
    // Blanks alone count as no name, and the panel stays open for another try. From "  Loft " the
    // callback gets "Loft".
    if (chosen.empty()) return Say("Type a name first");
    Cancel();
    accept(chosen);
  });
}

void ToolWindow::AskChoice(const std::string& title, std::vector<std::string> names, PickList::Pick pick) {
  Open("Choice");
  choiceTitle->SetText(title);
  choices->Show(std::move(names), [this, pick = std::move(pick)](size_t index) {
    Cancel();
    pick(index);
  });
}

}  // namespace casmora
