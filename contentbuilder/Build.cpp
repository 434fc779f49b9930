#include "contentbuilder/Build.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>

#include "contentbuilder/Bundles.h"
#include "contentbuilder/Check.h"
#include "contentbuilder/Houses.h"
#include "contentbuilder/Showcases.h"
#include "contentbuilder/Texts.h"
#include "engine/base/Strings.h"

namespace content {

namespace fs = std::filesystem;

namespace {

// Two builds into one folder would take each other's results away: the second waits for the first.
class Turn {
 public:
  explicit Turn(const fs::path& folder) {
    fs::create_directories(folder);
    file_ = open((folder / "lock").c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0644);
    if (file_ < 0 || flock(file_, LOCK_EX) != 0)
      throw std::runtime_error("can't write to " + folder.string());
  }
  ~Turn() { close(file_); }
  Turn(const Turn&) = delete;
  Turn& operator=(const Turn&) = delete;

 private:
  int file_;
};

// What the designer tools save, and the bundle of each kind.
const std::map<std::string, std::string> designFolders = {{"Templates", "templates"},
                                                          {"Neighborhoods", "neighbortexts"},
                                                          {"Cities", "city"},
                                                          {"TechTree", "spreadsheets"},
                                                          {"SpreadsheetsJSON", "spreadsheets"}};

// A designer's document takes the place of the one made from the lists.
void AddDesignerDocuments(const fs::path& folder, Documents& documents, Mistakes& mistakes) {
  Documents saved;
  for (const auto& [design, bundle] : designFolders) {
    if (!fs::exists(folder / design)) continue;
    for (const auto& entry : fs::directory_iterator(folder / design)) {
      if (entry.path().extension() != ".json") continue;
      const std::string file = bundle + "/" + entry.path().filename().string();
      CheckForm(file, saved[file] = ReadJson(entry.path()), documents, mistakes);
    }
  }
  saved.merge(documents);
  documents = std::move(saved);
}

// From afar a lot of the town looks like the house that a designer has put there, if it is one of ours.
void ShowAssignedHouses(const Documents& documents, Lists& lists) {
  const std::string ours = "House";
  for (City& city : lists.cities) {
    const Json& houses = documents.at("city/" + city.key + ".json").at(city.key).at("houses");
    for (size_t lot = 0; lot < std::min(city.houses.size(), houses.size()); ++lot) {
      const std::string name = houses[lot].at("houseTemplateFileName");
      const int plan = name.starts_with(ours) ? std::atoi(name.c_str() + ours.size()) : 0;
      if (plan > 0 && plan <= static_cast<int>(lists.plans.size())) city.houses[lot] = plan;
    }
  }
}

struct Sources {
  Lists lists;
  Documents documents;
  Mistakes mistakes;
};

Sources ReadSources(const fs::path& folder, const fs::path& design) {
  Sources sources;
  try {
    sources.lists = Lists::Load(folder / "lists");
    CheckLists(sources.lists, sources.mistakes);
    if (!sources.mistakes.lines.empty()) return sources;
    sources.documents = MakeDocuments(sources.lists);
    AddDesignerDocuments(design, sources.documents, sources.mistakes);
    if (!sources.mistakes.lines.empty()) return sources;
    CheckDocuments(sources.lists, sources.documents, sources.mistakes);
    CheckBackend(sources.lists, folder / "backend", sources.mistakes);
    CheckTexts(sources.lists, folder, sources.mistakes);
    if (sources.mistakes.lines.empty()) ShowAssignedHouses(sources.documents, sources.lists);
    CheckClips(folder / "ui", sources.mistakes);
  } catch (const std::exception& error) {
    sources.mistakes.lines.push_back(error.what());
  }
  return sources;
}

// Templates and scenes written by hand lie in the sources as the engine reads them.
void AddFolder(const fs::path& folder, const std::string& bundle, Made& made) {
  if (!fs::exists(folder)) return;
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    if (!entry.is_regular_file()) continue;
    const std::string path = fs::relative(entry.path(), folder).generic_string();
    made.Add(bundle + "/" + engine::ToLower(path), ReadFile(entry.path()));
  }
}

void AddHandwritten(const fs::path& source, Made& made) {
  AddFolder(source / "ui", std::string(packedFiles), made);
  AddFolder(source / "scenes", "scenes", made);
  if (!fs::exists(source / "world")) return;
  for (const auto& bundle : fs::directory_iterator(source / "world"))
    if (bundle.is_directory()) AddFolder(bundle.path(), bundle.path().filename(), made);
}

// Tells the house screen which skills can cover a wall or floor.
void AddCoverRoots(const Lists& lists, Made& made) {
  std::vector<Cover> covers(wallCovers.begin(), wallCovers.end());
  covers.push_back(floorCover);
  for (const Cover& cover : covers) {
    const Skill& skill = lists.SkillWithId(cover.skill);
    const Json root = {{"name", cover.object},
                       {"components",
                        {{{"type", "RenovationType"},
                          {"RenoCapabilityString", skill.capability},
                          {"requiredUnlockedID", skill.Ability(1)}}}}};
    made.Add("material-roots/" + engine::ToLower(cover.object) + ".tpl", root.dump());
  }
}

// The game stops when the content is older than the backend expects, so both take the version from one place.
std::string ContentVersion(const fs::path& source) {
  const fs::path titleData = source / "backend" / "title-data.json";
  if (!fs::exists(titleData)) return "1";
  return ReadJson(titleData).at("CurrentVersion").at("android");
}

}  // namespace

std::vector<std::string> CheckSources(const fs::path& source) {
  return ReadSources(source, source / "design").mistakes.lines;
}

BuildReport Build(const BuildFolders& folders) {
  BuildReport report;
  const Sources sources = ReadSources(folders.source, folders.design);
  report.mistakes = sources.mistakes.lines;
  if (!report.mistakes.empty()) return report;

  const Turn turn(folders.target);
  Made made;
  for (const auto& [name, document] : sources.documents) made.Add(name, document.dump());
  AddCoverRoots(sources.lists, made);
  AddHandwritten(folders.source, made);
  Recipes recipes;
  RecipeBook::AddAll(sources.lists, recipes);
  // A photograph may differ a little with those that were taken before it.
  std::ranges::sort(recipes, {}, &Recipe::name);
  report.work =
      CarryOut(recipes, ReadRows(folders.source / "lists"), ReadCode(), made, folders.target / "cache");

  Mistakes missing;
  CheckFiles(sources.lists, sources.documents, made, missing);
  report.missing = std::move(missing.lines);
  WriteFile(folders.target / "missing.txt", engine::Join(report.missing, "\n"));
  WriteTexts(sources.lists, folders.source, folders.target / "texts");
  WriteShowcases(sources.lists, folders.source, folders.target / "showcases.json");
  WriteBundles(made, ContentVersion(folders.source), folders.target);
  return report;
}

}  // namespace content
