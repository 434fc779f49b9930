#include "tools/city/CityPanels.h"

#include <array>

#include "core/GamePhase.h"
#include "core/The.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneLoader.h"
#include "hub/AssetManager.h"
#include "hub/ContentTables.h"
#include "tools/DesignerFiles.h"
#include "tools/Draft.h"
#include "tools/FileDialog.h"
#include "tools/ToolWindow.h"
#include "tools/city/NeighborhoodBuilderScript.h"
#include "tools/city/TechTreeToolUIScript.h"

namespace casmora {
namespace {

NeighborhoodBuilderScript& Core() {
  return *NeighborhoodBuilderScript::S();
}
ToolWindow& Window() {
  return *ToolWindow::S();
}

void Tell(const std::optional<std::string>& failure, const std::string& success = "") {
  Window().Say(failure.value_or(success));
}

// Of the neighbourhoods, in the order of the city's list; grey for a lot without one.
constexpr Color kColors[] = {{0.17f, 0.5f, 0.47f, 1},
                             {0.72f, 0.32f, 0.2f, 1},
                             {0.25f, 0.36f, 0.7f, 1},
                             {0.55f, 0.3f, 0.6f, 1},
                             {0.6f, 0.48f, 0.1f, 1}};
constexpr Color kNobody{0.45f, 0.45f, 0.45f, 1};
constexpr Color kPlain{1, 1, 1, 1}, kOn{0.45f, 0.9f, 0.5f, 1};

// How a neighbourhood names the lists of its buyers.
struct Buyers {
  const char* group;
  std::string Neighborhood::*list;
};
constexpr std::array<Buyers, 4> kBuyers = {{{"charFamilySize", &Neighborhood::charFamilySizeStr},
                                            {"charJob", &Neighborhood::charJobStr},
                                            {"charLifestyle", &Neighborhood::charLifestyleStr},
                                            {"charAesthetics", &Neighborhood::charAestheticsStr}}};

std::vector<std::string> ListsOf(const Buyers& buyers) {
  std::vector<std::string> names;
  for (const auto& [name, weights] : The<ContentTables>().neighborMap.at(buyers.group)) names.push_back(name);
  return names;
}

}  // namespace

DESCRIBE(CityToolUIScript) {
  Field("currentCity", &CityToolUIScript::currentCity);
  Field("hint", &CityToolUIScript::hint);
  Field("neighborhoods", &CityToolUIScript::neighborhoods);
  Field("houses", &CityToolUIScript::houses);
  Field("lotLabel", &CityToolUIScript::labels);
  Field("clearLots", &CityToolUIScript::clearLots);
  Action("New", &CityToolUIScript::New);
  Action("Load", &CityToolUIScript::Load);
  Action("Save", &CityToolUIScript::Save);
  Action("SaveAs", &CityToolUIScript::SaveAs);
  Action("AddNeighborhood", &CityToolUIScript::AddNeighborhood);
  Action("RemoveNeighborhood", &CityToolUIScript::RemoveNeighborhood);
  Action("EditNeighborhood", &CityToolUIScript::EditNeighborhood);
  Action("Deleting", &CityToolUIScript::Deleting);
  Action("TechTreeTool", &CityToolUIScript::TechTreeTool);
  Action("BuildTool", &CityToolUIScript::BuildTool);
}

void CityToolUIScript::OnStart() {
  StartTask(WaitForContent());
}

Task CityToolUIScript::WaitForContent() {
  Window().Say("Loading the content …");
  co_await Until([] { return GameRuns() && The<GamePhase>().setupComplete; });
  Window().Say("");
  templates_ = DesignerFiles::Names(DesignerFiles::kTemplates);
  Core().changed.Add([this] { Show(); }, this);
  Core().ResetNeighborhood(NeighborhoodBuilderScript::MapNames().at(0));
  NeighborhoodBuilderScript* city = &Core();  // which ends after this window
  Owner()->Add<Draft>()->Keep(
      "city", [city] { return city->Unsaved(); },
      [city](const std::string& unsaved) { return city->TakeUp(unsaved); });
}

// ---- What is shown

void CityToolUIScript::Show() {
  const City& city = Core().GetCity();
  const std::string& file = Core().CityFileName();
  currentCity->SetText(
      fmt::format("{}: {}, level {}", file.empty() ? "Untitled" : file, city.cityName, city.level));
  hint->SetText(isDeleting_  ? "Click on the lots that are to be free"
                : house_ < 0 ? "Choose a house, then click on its lots"
                             : "Click on the lots for " + templates_[static_cast<size_t>(house_)]);
  clearLots->TargetGraphic()->SetColor(isDeleting_ ? kOn : kPlain);
  std::vector<std::string> names;
  for (const auto& one : Core().Neighborhoods())
    names.push_back(fmt::format("{} ({})", one.record.neighborhoodName, one.file));
  neighborhoods->Show(names, [](size_t index) { Core().ChooseNeighborhood(static_cast<int>(index)); },
                      {Core().CurrentNeighborhood()});
  houses->Show(templates_,
               [this](size_t index) {
                 house_ = static_cast<int>(index);
                 isDeleting_ = false;
                 Show();
               },
               {house_});
  ShowMap();
}

void CityToolUIScript::ShowMap() {
  const City& city = Core().GetCity();
  if (shownMap_ != city.mapID) {
    if (map_) Destroy(map_.Get());
    map_ = Instantiate(*The<AssetManager>().GetMaps(city.mapID));
    shownMap_ = city.mapID;
  }
  const Object& lots = *map_->Child("Lots");
  const size_t count = std::min(city.houses.size(), static_cast<size_t>(lots.ChildCount()));
  labels.Fill(count, [&](IconUIScript& label, size_t lot) {
    const House& house = city.houses[lot];
    const auto* neighborhood = Core().NeighborhoodOf(house);
    const auto place = neighborhood ? static_cast<size_t>(neighborhood - Core().Neighborhoods().data()) : 0;
    label.SetObj(lots.Child(static_cast<int>(lot))->Child("PriceTag_center"));
    auto* text = label.GetInChildren<Text>(true);
    text->SetText(house.houseTemplateFileName.empty()
                      ? fmt::format("{}: free", lot)
                      : fmt::format("{}: {}", lot, house.houseTemplateFileName));
    text->SetColor(neighborhood ? kColors[place % std::size(kColors)] : kNobody);
  });
}

// ---- Documents

void CityToolUIScript::New() {
  Window().AskChoice("Map of the new city", NeighborhoodBuilderScript::MapNames(), [](size_t index) {
    Window().Ask("New city?\n Unsaved changes will be lost!",
                 [index] { Core().ResetNeighborhood(NeighborhoodBuilderScript::MapNames()[index]); });
  });
}

void CityToolUIScript::Load() {
  FileDialog::Load(DesignerFiles::kCities, [](const std::string& name) { return Core().LoadCity(name); });
}

void CityToolUIScript::Save() {
  const std::string& file = Core().CityFileName();
  if (file.empty()) return SaveAs();
  FileDialog::SaveAgain(DesignerFiles::kCities, file, [file] {
    const auto failure = Core().SaveCity(file);
    const bool hasFreeLots = std::ranges::any_of(
        Core().GetCity().houses, [](const House& house) { return house.houseTemplateFileName.empty(); });
    Tell(failure ? "Not saved: " + *failure : failure,
         "Saved " + file + (hasFreeLots ? ". Each lot needs a house before the content can be built" : ""));
  });
}

void CityToolUIScript::SaveAs() {
  FileDialog::Save(DesignerFiles::kCities, Core().CityFileName(),
                   [](const std::string& name) { return Core().SaveCity(name); });
}

// ---- Neighbourhoods

void CityToolUIScript::AddNeighborhood() {
  FileDialog::Load(DesignerFiles::kNeighborhoods,
                   [](const std::string& name) { return Core().AddNeighborhood(name); });
}

void CityToolUIScript::RemoveNeighborhood() {
  const int current = Core().CurrentNeighborhood();
  if (current < 0) return Tell(Core().RemoveNeighborhood());
  const std::string& name = Core().Neighborhoods()[static_cast<size_t>(current)].record.neighborhoodName;
  Window().Ask(fmt::format("Take {} out of the city? Its lots become empty.", name),
               [] { Tell(Core().RemoveNeighborhood()); });
}

void CityToolUIScript::EditNeighborhood(bool isNew) {
  if (!isNew && Core().CurrentNeighborhood() < 0) return Window().Say("Choose a neighbourhood first");
  CharacteristicsToolUIScript::Open(isNew);
}

// ---- Clicks

void CityToolUIScript::Deleting() {
  isDeleting_ = !isDeleting_;
  house_ = -1;
  Show();
}

void CityToolUIScript::OnMouseClick(Vector2 pointer) {
  const auto hit = Physics::Raycast(Camera::Main()->ScreenToRay(pointer));
  if (!hit || !map_ || hit->HitObject()->tag != "Structure") return;
  const auto lot = static_cast<size_t>(hit->HitObject()->SiblingIndex());
  if (hit->HitObject()->Parent() != map_->Child("Lots") || lot >= Core().GetCity().houses.size()) return;
  if (isDeleting_) Tell(Core().ClearHouse(lot));
  if (house_ >= 0) Tell(Core().AssignHouse(lot, templates_[static_cast<size_t>(house_)]));
}

void CityToolUIScript::OnCancel() {
  if (Window().TakeBackQuestion()) return;
  if (auto* tree = GetInChildren<TechTreeToolUIScript>()) return tree->Back();
  if (Window().IsOpen()) return Window().Cancel();
  house_ = -1;
  isDeleting_ = false;
  Show();
}

void CityToolUIScript::TechTreeTool() {
  TechTreeToolUIScript::Open();
}

void CityToolUIScript::BuildTool() {
  Window().Ask("Go to the house editor?\nWhat isn't saved waits until you come back.",
               [] { SceneLoader::Load("BuildTool"); });
}

// ---- Forms

DESCRIBE(CityForm) {
  Field("cityName", &CityForm::cityName);
  Field("level", &CityForm::level);
  Field("allowSnow", &CityForm::allowSnow);
  Action("Accept", &CityForm::Accept);
}

void CityForm::OnEnable() {
  if (!NeighborhoodBuilderScript::S()) return;  // drawn by itself
  const City& city = Core().GetCity();
  cityName->SetTextSilently(city.cityName);
  level->SetTextSilently(std::to_string(city.level));
  allowSnow->SetOnSilently(city.allowSnow);
}

void CityForm::Accept() {
  const auto number = ParseNumber<int>(level->GetText());
  const std::string name(Trim(cityName->GetText()));
  if (!number || name.empty()) return Window().Say("A city has a name and a level, which is a number");
  const bool isRenamed = name != Core().GetCity().cityName;
  Core().SetCity(name, *number, allowSnow->IsOn());
  Window().Cancel();
  if (isRenamed) Window().Say("Players read the name that content/lists/cities.json has");
}

DESCRIBE(CharacteristicsToolUIScript) {
  Field("file", &CharacteristicsToolUIScript::file);
  Field("neighborhoodName", &CharacteristicsToolUIScript::neighborhoodName);
  Field("level", &CharacteristicsToolUIScript::level);
  Field("maxHousePrice", &CharacteristicsToolUIScript::maxHousePrice);
  Field("buyers", &CharacteristicsToolUIScript::buyers);
  Action("Accept", &CharacteristicsToolUIScript::Accept);
}

void CharacteristicsToolUIScript::Open(bool isNew) {
  auto& form = *Window().Open("Neighborhood").Get<CharacteristicsToolUIScript>();
  form.isNew_ = isNew;
  NeighborhoodBuilderScript::ListedNeighborhood shown;
  shown.record.level = Core().GetCity().level;
  if (!isNew) shown = Core().Neighborhoods()[static_cast<size_t>(Core().CurrentNeighborhood())];
  form.file->SetTextSilently(shown.file);
  form.file->readOnly = !isNew;
  form.neighborhoodName->SetTextSilently(shown.record.neighborhoodName);
  form.level->SetTextSilently(std::to_string(shown.record.level));
  form.maxHousePrice->SetTextSilently(std::to_string(shown.record.maxHousePrice));
  for (size_t i = 0; i < kBuyers.size(); ++i) {
    const std::vector<std::string> lists = ListsOf(kBuyers[i]);
    const auto chosen = std::ranges::find(lists, shown.record.*kBuyers[i].list);
    form.buyers[i]->SetOptions(lists);
    form.buyers[i]->SetValueSilently(chosen == lists.end() ? 0 : static_cast<int>(chosen - lists.begin()));
  }
}

void CharacteristicsToolUIScript::Accept() {
  const std::string name(Trim(file->GetText())), shown(Trim(neighborhoodName->GetText()));
  const auto number = ParseNumber<int>(level->GetText()), price = ParseNumber<int>(maxHousePrice->GetText());
  if (name.empty() || shown.empty() || !number || !price)
    return Window().Say("It needs a file, a name, and numbers for level and price");
  Neighborhood record;
  if (!isNew_) record = Core().Neighborhoods()[static_cast<size_t>(Core().CurrentNeighborhood())].record;
  record.neighborhoodName = shown;
  record.level = *number;
  record.maxHousePrice = *price;
  for (size_t i = 0; i < kBuyers.size(); ++i) record.*kBuyers[i].list = buyers[i]->CaptionText();
  if (const auto failure = Core().SaveNeighborhood(name, record))
    return Window().Say("Not saved: " + *failure);
  Window().Cancel();
  Window().Say("Saved " + name);
}

}  // namespace casmora
