/*
 * Lays pages of buttons, switches and fields over a running game and runs the action behind the
 * one that is used. OnStart builds the pages once, and ShowPage refills the widgets from them. A
 * tap leads to Do, which gathers what the widgets hold, keeps it in the row and shows the action's
 * answer or error. The tap handlers keep references to the rows, so rows must not be added or
 * removed once a page has been shown.
 */
#include "tools/DebugPanel.h"

#include "core/GetProfileCurrency.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {
namespace {

constexpr Color kPlain{1, 1, 1, 1}, kChosen{0.6f, 0.87f, 0.83f, 1};
constexpr float kViewPause = 0.5f;  // seconds
constexpr float kShortField = 180, kLongField = 560;

}  // namespace

DESCRIBE(DebugLine) {
  Field("go", &DebugLine::go);
  Field("label", &DebugLine::label);
  Field("isOn", &DebugLine::isOn);
  Field("choice", &DebugLine::choice);
  Field("field", &DebugLine::fields);
}

DESCRIBE(DebugPanel) {
  Field("open", &DebugPanel::open);
  Field("controlPanel", &DebugPanel::controlPanel);
  Field("page", &DebugPanel::pages);
  Field("line", &DebugPanel::lines);
  Field("message", &DebugPanel::message);
  Field("view", &DebugPanel::view);
  Field("lineArea", &DebugPanel::lineArea);
  Field("viewArea", &DebugPanel::viewArea);
}

DebugPanel& DebugPanel::S() {
  return *GetProfileCurrency::S()->GetInChildren<DebugPanel>();
}

void DebugPanel::OnStart() {
  pages_ = {PlayerPage(), HousePage(), WorldPage(), SwitchPage(), DevicePage(), BuyersPage(), LogPage()};
  SetTap(*open, [this] { ToggleControlPanel(!controlPanel->IsActiveSelf()); });
  ToggleControlPanel(false);
}

void DebugPanel::ToggleControlPanel(bool show) {
  controlPanel->SetActive(show);
  if (show) ShowPage(page_);
}

void DebugPanel::SetVisible(bool visible) {
  Get<Canvas>()->SetEnabled(visible);
}

void DebugPanel::ShowPage(size_t page) {
  page_ = page;
  // The tabs are filled again with the lines, because their colours depend on the page chosen just
  // above.
  pages.Fill(pages_.size(), [this](Button& tab, size_t index) {
    tab.Owner()->name = pages_[index].title;
    tab.GetInChildren<CMTextUIHelper>(true)->SetText(pages_[index].title);
    tab.GetInChildren<UIImage>()->SetColor(index == page_ ? kChosen : kPlain);
    SetTap(tab, [this, index] { ShowPage(index); });
  });
  DebugPage& shown = pages_[page];
  lines.Fill(shown.rows.size(), [&](DebugLine& line, size_t index) { ShowLine(line, shown.rows[index]); });
  lineArea->SetActive(!shown.rows.empty());
  lineArea->Get<ScrollView>()->SetVerticalPosition(1);
  viewArea->SetActive(static_cast<bool>(shown.view));
  // Counts the pause as already over, so a new page gets its view text at the next update and not
  // half a second later.
  sinceView_ = kViewPause;
  Say("");
}

void DebugPanel::ShowLine(DebugLine& line, DebugRow& row) {
  line.Owner()->name = row.label;
  line.go->SetActive(!row.isOn);
  line.isOn->SetActive(row.isOn != nullptr);
  line.label->SetActive(row.isOn != nullptr);
  line.label->SetText(row.label);
  line.go->GetInChildren<CMTextUIHelper>(true)->SetText(row.label);
  line.choice->SetActive(static_cast<bool>(row.choices));
  const std::string current = row.current ? row.current() : row.last.chosen;
  if (row.choices) {
    const std::vector<std::string> choices = row.choices();
    line.choice->SetOptions(choices);
    // Case is ignored: with the choices Low and High, a current "HIGH" gives 1. A value that is
    // not among them gives 0.
    const auto chosen = std::ranges::find(choices, ToLower(current), ToLower);
    line.choice->SetValueSilently(
        chosen == choices.end() ? 0 : static_cast<int>(chosen - choices.begin()));  // it had another row's
  }
  const float width = row.fields.size() == 1 ? kLongField : kShortField;
  line.fields.Fill(row.fields, [width](InputField& field, const DebugRow::Field& shown) {
    RectTransform::Of(field)->SetSizeDelta({width, RectTransform::Of(field)->SizeDelta().y});
    field.Owner()->name = shown.hint;
    field.placeholder->Get<Text>()->SetText(shown.hint);
    field.SetTextSilently(shown.text);
  });
  // Later texts win: first the row's defaults, then what was typed last time, then the current
  // value in the first field. A row with a current value but no choices therefore needs at least
  // one field.
  for (size_t i = 0; i < row.last.texts.size(); ++i) line.fields[i]->SetTextSilently(row.last.texts[i]);
  if (row.current && !row.choices) line.fields[0]->SetTextSilently(current);
  SetTap(*line.go, [this, &line, &row] { Do(line, row); });
  // Goes before the silent set and the early return, or a listener from the line's former row
  // would still write to that row's switch.
  line.isOn->onChange.RemoveAll();
  if (!row.isOn) return;
  line.isOn->SetOnSilently(*row.isOn);
  line.isOn->onChange.Add([this, &line, &row](bool isOn) {
    *row.isOn = isOn;
    if (row.act) Do(line, row);
  });
}

void DebugPanel::Do(const DebugLine& line, DebugRow& row) {
  DebugInput input;
  if (row.choices) input = {line.choice->Value(), line.choice->CaptionText(), {}};
  for (size_t i = 0; i < row.fields.size(); ++i) input.texts.push_back(line.fields[i]->GetText());
  // Kept before the action runs, so that the input is shown again even if the action throws.
  row.last = input;
  try {
    Say(row.act(input));
  } catch (const std::exception& error) {
    Say(error.what());
  }
}

void DebugPanel::OnUpdate() {
  sinceView_ += Clock::UnscaledDelta();
  if (!controlPanel->IsActiveSelf() || !pages_[page_].view || sinceView_ < kViewPause) return;
  sinceView_ = 0;
  view->SetText(pages_[page_].view());
}

}  // namespace casmora
