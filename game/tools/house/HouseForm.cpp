/*
 * Shows the facts of the house being edited as text fields and a style list, refilled whenever the
 * panel is enabled, and hands them back together on Accept. In between, what is typed stays in the
 * fields and the house doesn't know of it.
 */
#include "tools/house/HouseForm.h"

#include "tools/DesignerFiles.h"
#include "tools/ToolWindow.h"
#include "tools/house/GridSystemScript.h"

namespace casmora {

namespace {

// Those of all houses: players have words for no others.
std::vector<std::string> Styles() {
  std::set<std::string> styles;
  // A file that doesn't load is passed over. The set sorts and drops doubles: "B", "A", "", "B"
  // end up as "A", "B".
  for (const std::string& file : DesignerFiles::Names(DesignerFiles::kTemplates))
    if (const auto house = DesignerFiles::Load<Template>(DesignerFiles::kTemplates, file))
      styles.insert(house->style);
  styles.erase("");
  return {styles.begin(), styles.end()};
}

}  // namespace

DESCRIBE(HouseForm) {
  Field("houseName", &HouseForm::houseName);
  Field("style", &HouseForm::style);
  Field("price", &HouseForm::price);
  Field("entrance", &HouseForm::entrance);
  Field("least", &HouseForm::least);
  Field("most", &HouseForm::most);
  Action("Accept", &HouseForm::Accept);
}

void HouseForm::OnEnable() {
  if (!GridSystemScript::S()) return;  // drawn by itself
  const GridSystemScript::Facts facts = GridSystemScript::S()->GetFacts();
  houseName->SetTextSilently(facts.houseName);
  const std::vector<std::string> styles = Styles();
  const auto own = std::ranges::find(styles, facts.style);
  style->SetOptions(styles);
  // A style that no saved house has gives -1, which stands for no choice.
  style->SetValueSilently(own == styles.end() ? -1 : static_cast<int>(own - styles.begin()));
  price->SetTextSilently(std::to_string(facts.lotPrice));
  entrance->SetTextSilently(std::to_string(facts.entranceFloor));
  // The levels are floats: 1.5 reads "1.5" here, where std::to_string would give "1.500000".
  least->SetTextSilently(fmt::format("{}", facts.startingLevels.x));
  most->SetTextSilently(fmt::format("{}", facts.startingLevels.y));
}

void HouseForm::Accept() {
  const auto lotPrice = ParseNumber<int>(price->GetText()), floor = ParseNumber<int>(entrance->GetText());
  const auto from = ParseNumber<float>(least->GetText()), to = ParseNumber<float>(most->GetText());
  // All four are checked before anything is handed over, so one bad number leaves house and panel
  // as they were.
  if (!lotPrice || !floor || !from || !to) return ToolWindow::S()->Say("Price, floor and levels are numbers");
  GridSystemScript::S()->SetFacts(
      {houseName->GetText(), style->CaptionText(), *floor, *lotPrice, {*from, *to}});
  ToolWindow::S()->Cancel();
}

}  // namespace casmora
