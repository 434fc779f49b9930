/*
 * Collects the texts of each language by category and id and writes one file per category.
 * MakeTexts lays them down in layers: first what the lists name, then the typed English texts,
 * then those typed in the language itself. Achievements and missions come last, because they fill
 * typed general texts from those layers with names and numbers. Names both translates and keeps a
 * record of what it was asked for, which EnglishNames hands out.
 */
#include "contentbuilder/Texts.h"

#include <fmt/format.h>

#include "contentbuilder/Tables.h"
#include "engine/base/Strings.h"

namespace content {

namespace fs = std::filesystem;
using engine::ToLower;

namespace {

// The game finds a name's text by the name itself: "Weather Guard" is under "weatherguard".
std::string KeyOf(const std::string& name) {
  return ToLower(engine::Replace(name, " ", ""));
}

using Values = std::vector<std::pair<std::string, std::string>>;  // what stands for "{name}"

std::string Fill(std::string text, const Values& values) {
  for (const auto& [name, value] : values) text = engine::Replace(text, name, value);
  return text;
}

// What things of the lists are called in one language.
class Names {
 public:
  explicit Names(const fs::path& file) {
    if (fs::exists(file)) translated_ = ReadJson(file);
  }

  // Notes the request before looking it up, so asked also holds names with no translation; those
  // come back in English.
  std::string operator()(const std::string& english) {
    asked.insert(english);
    return translated_.value(english, english);
  }
  // For a phrase with names in it. Only the phrase is translated.
  std::string operator()(const std::string& english, const Values& values) {
    // The phrase is looked up with its placeholders still in it, so names.json has to list "{item}
    // Set" as such; the values come in translated by their own calls.
    return Fill((*this)(english), values);
  }

  std::set<std::string> asked;

 private:
  Json translated_ = Json::object();
};

Json GameNames(const Lists& lists, Names& names) {
  Json texts;
  for (const char* craft : {"Staging", "Painting", "Carpentry", "Electrical", "Specialty"})
    texts[ToLower(craft)] = names(craft);
  for (const City& city : lists.cities) texts[city.key] = names(city.name);
  for (const Skill& skill : lists.skills) texts[KeyOf(skill.name)] = names(skill.name);
  for (const Style& style : lists.styles) texts[KeyOf(style.name)] = names(style.name);
  for (const Plan& plan : lists.plans) texts[ToLower(plan.style)] = names(engine::ToTitle(plan.style));
  for (const RoomKind& room : lists.rooms) {
    texts[ToLower(room.type)] = names(room.name);
    if (!room.swap.id.empty()) texts[ToLower(room.swap.type)] = names(room.swap.name);
  }
  for (const Item& item : lists.items)
    for (const Style& style : lists.styles)
      texts[ToLower(fmt::format("prop_{}_name", item.ObjectName(style)))] =
          names("{style} {item}", {{"{style}", names(style.name)}, {"{item}", names(item.name)}});
  return texts;
}

Json RenovationNames(const Lists& lists, Names& names) {
  Json texts;
  for (const Skill& skill : lists.skills) {
    texts[KeyOf(skill.name)] = names(skill.name);
    // Levels count from 1 and looks from 0, so 5 levels with 3 looks give 15 names.
    for (int level = 1; level <= static_cast<int>(skill.levels.size()); ++level)
      for (int look = 0; look < static_cast<int>(skill.looks.size()); ++look) {
        const std::string type = skill.MaterialType(level, look);
        texts[KeyOf(type)] = names(type);
      }
  }
  for (const Style& style : lists.styles) texts[KeyOf(style.name)] = names(style.name);
  for (int level = 1; level <= stagingLevels; ++level) {
    const std::string name = fmt::format("Level {}", Roman(level));
    texts[KeyOf(name)] = names(name);
  }
  for (const RoomKind& room : lists.rooms) {
    texts[ToLower(room.type)] = names(room.name);
    if (!room.swap.id.empty()) texts[ToLower(room.swap.type)] = names(room.swap.name);
  }
  for (const Item& item : lists.items) {
    texts[ToLower(item.Base()) + "_name"] = names(item.name);
    texts[ToLower(item.Base()) + "_set_name"] = names("{item} Set", {{"{item}", names(item.name)}});
  }
  return texts;
}

// Landmarks keep their own names everywhere.
Json LandmarkTexts(const Lists& lists, Names& names) {
  Json texts;
  for (const Landmark& landmark : lists.landmarks) {
    const std::string key = ToLower(landmark.object);
    texts[key + "_name"] = landmark.name;
    texts[key + "_description"] = names(landmark.text);
    texts[key + "_url"] = "";
  }
  return texts;
}

// How to get a skill: by work with another one, for hearts, or both.
void AddLocks(const Lists& lists, Names& names, Json& texts) {
  // With a teacher, the sale text written first is replaced by one that names the teacher, and
  // only then is there an unlock text. The sale phrase lands in asked either way.
  auto add = [&](const std::string& skill, const std::string& teacher, const char* sale) {
    const std::string key = ToLower(fmt::format("skillTree_{}", skill));
    texts[key + "_purchase_tooltip"] = names(sale);
    if (teacher.empty()) return;
    const Values values = {{"{other}", names(teacher)}};
    // The no-break space keeps "level" and "3" on one line. It is part of the phrase, so the key
    // in names.json needs it too.
    texts[key + "_purchase_tooltip"] = names("{other} level\u00a03 or store.", values);
    texts[key + "_unlock_tooltip"] = names("Raise {other} to level 3.", values);
  };
  for (const Skill& skill : lists.skills) {
    auto teacher = std::ranges::find(lists.skills, skill.id, &Skill::successor);
    add(skill.id, teacher == lists.skills.end() ? "" : teacher->name, "For sale in the store.");
  }
  for (const Style& style : lists.styles) {
    // For a style the teacher is given as the craft "Staging", not as the style that leads to it.
    const bool isTaught =
        std::ranges::find(lists.styles, style.skill, &Style::successor) != lists.styles.end();
    add(style.skill, isTaught ? "Staging" : "", "Now and then in the store.");  // they take turns
  }
}

// As the game writes numbers in this language.
std::string Grouped(const std::string& number, const Json& gameTexts) {
  const std::string mark = gameTexts.at("number_thousands");
  std::string text = number;
  // Goes from the end to the front, so a mark put in does not move the places still to come:
  // "1234567" gets marks at 4 and 1 and, with a comma, becomes "1,234,567". Three digits or fewer
  // stay as they are.
  for (int at = static_cast<int>(text.size()) - 3; at > 0; at -= 3)
    text.insert(static_cast<size_t>(at), mark);
  return text;
}

// A general text serves all goals of a kind: "rth_description" is that of "RTHPAM01", "hsld0_name" of
// "HSLD0003".
void AddGoal(const std::string& id, const std::vector<std::string>& kinds, const Values& values,
             const Json& typed, Json& texts) {
  // Each part is looked for on its own, and the first kind that has it wins, so kinds must run
  // from the closest to the most general. A goal may take its name from one kind and its
  // description from another.
  for (const char* part : {"_name", "_description", "_full_description"})
    for (const std::string& kind : kinds) {
      const std::string key = ToLower(kind) + part;
      if (!typed.contains(key)) continue;
      texts[ToLower(id) + part] = Fill(typed[key], values);
      break;
    }
  if (!texts.contains(ToLower(id) + "_description")) throw std::runtime_error("no text describes " + id);
}

Json AchievementTexts(const Json& titleData, const Json& gameTexts, const Json& typed) {
  Json texts;
  // The first five letters are the kind and the rest is the level: "HSLD0003" gives "HSLD0" and 3.
  // An id with no number after them makes std::stoi throw.
  for (const auto& [id, row] : titleData.at("Achievements").items())
    AddGoal(id, {id.substr(0, 5)},
            {{"{level}", Roman(std::stoi(id.substr(5)))},
             {"{amount}", Grouped(std::to_string(row.at("achievement").get<int64_t>()), gameTexts)}},
            typed, texts);
  return texts;
}

// Whom or what a mission is about: a skill, a city, a style of houses.
std::string SubjectOf(const Lists& lists, const Json& names, const std::string& id,
                      const std::string& threshold) {
  const std::string last = id.substr(3);
  for (const Skill& skill : lists.skills)
    if (skill.id == last) return names.at(KeyOf(skill.name));
  for (const Style& style : lists.styles)
    if (style.skill == last) return names.at(KeyOf(style.name));
  if (id.starts_with("SUB") || id.starts_with("FLP")) {  // the one counts cities from 0, the other from 1
    // After "SUB" the number 2 means cities[2], after "FLP" it means cities[1]. A 0 after "FLP"
    // wraps to a huge value, fails the test below and falls through to the threshold.
    const size_t city = std::stoul(last) - (id.starts_with("FLP") ? 1 : 0);
    if (city < lists.cities.size()) return names.at(lists.cities[city].key);
  }
  return names.value(ToLower(threshold), engine::ToTitle(threshold));
}

Json MissionTexts(const Lists& lists, const Json& names, const Json& titleData, const Json& typed) {
  Json texts;
  for (const char* table : {"MainMissions", "BonusMissions", "WeeklyMissions", "persistentDailyMissions"})
    for (const auto& [id, row] : titleData.at(table).items()) {
      // A range of three parts or more outranks the threshold, and its third part counts: "1,5,20"
      // gives "20".
      std::vector<std::string> range = engine::Split(row.value("quantityRange", ""), ",");
      const std::string threshold = range.size() > 2 ? range[2] : row.value("threshold", "");
      // From narrow to wide: for "RTHPAM01" a text under "rthpam01" comes before one under "rthp",
      // and that before "rth".
      AddGoal(id, {id, id.substr(0, 4), id.substr(0, 3)},
              {{"{name}", SubjectOf(lists, names, id, threshold)}, {"{amount}", Grouped(threshold, names)}},
              typed, texts);
    }
  return texts;
}

void AddTyped(const fs::path& folder, Json& texts) {
  for (const auto& entry : fs::directory_iterator(folder)) {
    if (entry.path().filename() == namesFile) continue;
    const std::string category = entry.path().stem();
    const Json typed = ReadJson(entry.path());
    // Lowered like the ids made from the lists, or a typed text would stand beside the made one
    // and not replace it. Values that are not strings are passed over.
    for (const auto& [id, text] : typed.items())
      if (text.is_string()) texts[category][ToLower(id)] = text;
  }
}

Json ListTexts(const Lists& lists, Names& names) {
  Json texts = {{"game", GameNames(lists, names)},
                {"renovations", RenovationNames(lists, names)},
                {"sponsorship", LandmarkTexts(lists, names)}};
  AddLocks(lists, names, texts["game"]);
  return texts;
}

}  // namespace

std::set<std::string> EnglishNames(const Lists& lists) {
  Names names("");
  ListTexts(lists, names);
  return names.asked;
}

Json MakeTexts(const Lists& lists, const fs::path& source, const std::string& language) {
  Names names(source / "texts" / language / namesFile);
  Json texts = ListTexts(lists, names);
  // English goes in for each language, so a text not yet typed elsewhere still shows in English.
  AddTyped(source / "texts" / "english", texts);
  if (language != "english") AddTyped(source / "texts" / language, texts);
  const Json titleData = ReadJson(source / "backend" / "title-data.json");
  // Here the typed general texts turn into the final ones: the result replaces the category it was
  // read from, so general entries like "hsld0_name" do not reach the files. "game" has to hold
  // "number_thousands" by now, or Grouped throws.
  texts["achievements"] = AchievementTexts(titleData, texts["game"], texts["achievements"]);
  texts["missions"] = MissionTexts(lists, texts["game"], titleData, texts["missions"]);
  return texts;
}

void WriteTexts(const Lists& lists, const fs::path& source, const fs::path& target) {
  for (const auto& folder : fs::directory_iterator(source / "texts")) {
    const std::string language = folder.path().filename();
    const Json texts = MakeTexts(lists, source, language);
    for (const auto& [category, entries] : texts.items())
      WriteFile(target / language / (category + ".json"), entries.dump(1));
  }
}

}  // namespace content
